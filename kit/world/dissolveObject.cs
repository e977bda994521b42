/*
 * Raises a shader value on an object's materials step by step and finally removes the object.
 * activateDissolve finds the whole character or vehicle behind what was hit, storeRenderElements
 * prepares and remembers the materials, and the routine Steps does the rest until Remove. The
 * materials list ties them together: Steps writes the share to it, and cancelDissolve uses it to
 * give back the shaders. Nothing dissolves until found is set.
 */
namespace Qorvel;

/// <summary>Lets a character, a vehicle or a thing dissolve into nothing, and then takes it away.</summary>
public class dissolveObject : Behaviour
{
    public bool dissolveObjectEnabled = true;
    /// <summary>Seconds until it begins, and until nothing is left.</summary>
    public float dissolveDelay, timeToDestroyObject = 0.9f;
    /// <summary>The share that goes in a second.</summary>
    public float dissolveSpeed = 0.2f;

    /// <summary>Their own, when empty.</summary>
    public Shader shaderToApply;
    public Texture dissolveTexture;
    public Color dissolveColor;
    public float dissolveColorAlpha;
    public string dissolveShaderFieldName = "_Amount", dissolveShaderTextureFieldName = "_DissolveTexture";
    public string dissolveShaderColorFieldName = "_DissolveColor", dissolveShaderAlphaColorFieldName = "_DissolveColorAlpha";

    /// <summary>These dissolve instead of what is hit.</summary>
    public bool useGameObjectList;
    public List<SceneObject> gameObjectList = [];

    /// <summary>How much of it has gone. The next one goes on from there.</summary>
    [RunTime] public float currentFadeValue;
    [RunTime] public SceneObject objectToDissolve;
    [RunTime] public bool ignoreDissolveObjectEnabled;

    /// <summary>
    /// Each material with the shader it had before, for cancelDissolve to put back.
    /// </summary>
    readonly List<(Material Material, Shader Before)> materials = [];
    /// <summary>
    /// Once true it stays so over further activations, until cancelDissolve clears it. While it is
    /// false, Steps only waits.
    /// </summary>
    bool found;
    float activatedAt;
    Routine dissolving;

    /// <summary>Its place can't do without it: nothing takes it away for good.</summary>
    public static bool Spares(SceneObject thing) => thing.Get<dissolveObject>() is { dissolveObjectEnabled: false };

    public void activateDissolve(SceneObject newObject)
    {
        if (!dissolveObjectEnabled || ignoreDissolveObjectEnabled) return;

        objectToDissolve = newObject;
        if (newObject != null)
        {
            // A hit on a part leads to the whole character or vehicle. Anything else counts only
            // if it has a Body itself.
            var whole = applyDamage.getCharacterOrVehicle(newObject);
            found |= whole != null || newObject.Get<Body>() is not null;
            if (whole != null) objectToDissolve = whole;
        }
        if (found && objectToDissolve != null)
        {
            objectToDissolve.Get<outlineObjectSystem>()?.disableOutlineAndRemoveUsers();
            storeRenderElements();
        }
        activatedAt = Time.Now;
        StartRoutine(ref dissolving, Steps());
    }

    /// <summary>
    /// Gives back the shaders and sets the amount to 0, but currentFadeValue keeps its value, and
    /// so do the texture and colours set on the materials.
    /// </summary>
    public void cancelDissolve()
    {
        found = false;
        foreach (var (material, before) in materials)
        {
            material.Shader = before;
            material.SetFloat(dissolveShaderFieldName, 0);
        }
        materials.Clear();
        stopDissolveCoroutine();
    }

    /// <summary>It stays as far gone as it is.</summary>
    public void stopDissolveCoroutine() => StopRoutine(ref dissolving);

    public void setDissolveObjectEnabledState(bool state) => dissolveObjectEnabled = state;
    public void setIgnoreDissolveObjectEnabledState(bool state) => ignoreDissolveObjectEnabled = state;

    void storeRenderElements()
    {
        materials.Clear();
        // With the list in use, the object that was hit doesn't change its look, though it still
        // has to be found for anything to begin.
        foreach (var thing in useGameObjectList ? gameObjectList : [objectToDissolve])
        {
            if (thing == null) continue;

            foreach (var shown in thing.GetAllBelow<Renderer>())
            {
                if (shown is Particles) continue;

                // others of its kind stay whole
                foreach (var material in shown.OwnMaterials)
                {
                    if (material is null) continue;

                    // Noted before the next step changes the shader, or cancelDissolve would put
                    // back the wrong one.
                    materials.Add((material, material.Shader));
                    if (shaderToApply != null) material.Shader = shaderToApply;
                    if (dissolveTexture != null) material.SetTexture(dissolveShaderTextureFieldName, dissolveTexture);
                    material.SetColor(dissolveShaderColorFieldName, dissolveColor);
                    material.SetFloat(dissolveShaderAlphaColorFieldName, dissolveColorAlpha);
                }
            }
        }
    }

    IEnumerator<Wait> Steps()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            // Delay and end both count from activatedAt, so the delay eats into the time: with a
            // delay of 0.5 and an end at 0.9, 0.4 seconds are left to dissolve.
            if (!found || Time.Now <= activatedAt + dissolveDelay) continue;

            currentFadeValue += Time.FrameTime * dissolveSpeed;
            // Past 1 the materials keep the last value they were given.
            if (currentFadeValue <= 1)
                foreach (var (material, _) in materials) material.SetFloat(dissolveShaderFieldName, currentFadeValue);
            // Time alone decides the end, not the share. At a speed of 0.2, 0.9 seconds bring it
            // only to about 0.18 before the object is taken away.
            if (Time.Now <= activatedAt + timeToDestroyObject) continue;

            Remove();
            yield break;
        }
    }

    void Remove()
    {
        // If the object has already gone, the listed ones stay too.
        if (objectToDissolve == null) return;

        if (useGameObjectList)
            foreach (var thing in gameObjectList)
                if (thing != null) thing.Destroy();

        // The listed objects don't replace this one: it goes as well. Vehicles and characters are
        // taken away by their own components, anything else directly.
        if (applyDamage.isVehicle(objectToDissolve)) applyDamage.getVehicleHUDManager(objectToDissolve)?.destroyVehicleAtOnce();
        else if (objectToDissolve.Get<playerController>() is { } character) character.destroyCharacterAtOnce();
        else objectToDissolve.Destroy();
    }
}
