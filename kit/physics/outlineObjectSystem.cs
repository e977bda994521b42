/*
 * Swaps the shaders of an object's materials to outline it or make it transparent, and puts the
 * old ones back. setOutlineState and setTransparencyState record what is wanted and pass it on to
 * Show, which alone writes to the materials. The outline lasts as long as it has users, namely the
 * players in the list and one flag for calls without a player, while transparency is a plain
 * switch. The materials and their own look are gathered once, at the latest when an effect is
 * first to be seen.
 */
namespace Qorvel;

/// <summary>Draws a line around its object while somebody could use or take it, and can make it see-through.</summary>
public class outlineObjectSystem : Behaviour
{
    public bool useOutlineEnabled = true;
    public string shaderOutlineWidthName = "_Outline", shaderOutlineColorName = "_OutlineColor";
    public bool useCustomOutlineValues;
    public float customOutlineWidth = .05f;
    /// <summary>
    /// As bytes this is 255, 235, 4: a yellow.
    /// </summary>
    public Color customOutlineColor = new(1, .92156863f, .015686275f);
    public bool useCustomShader;
    public Shader customShader;
    /// <summary>Seconds of real time for which it shows when it is only asked for once.</summary>
    public float customActiveDuration = 2;

    public bool useTransparencyActive = true;
    public bool useCustomTransparencyValues;
    public float customAlphaTransparency;

    /// <summary>All that is seen of the thing hangs on it; the component's own object when empty.</summary>
    public SceneObject meshParent;
    public bool ignoreParticles, ignoreLineRenderer;
    /// <summary>With all that hangs on them.</summary>
    public bool useMeshesToIgnore;
    public List<Transform> meshesToIgnore = [];
    public bool useCustomMeshList;
    public List<Transform> customMeshList = [];
    public bool showDebugPrint;

    [RunTime] public bool outlineActive, transparencyActive, outlineTemporaryActive;
    /// <summary>The characters that have a line drawn around it at present.</summary>
    [RunTime] public List<playerController> playerControllerList = [];

    List<Look> looks;
    /// <summary>
    /// Kept apart from the list, from which empty entries are removed on each call.
    /// </summary>
    bool outlinedForNobody;
    Shader outline, seeThrough;
    float width, alpha;
    Color color;
    Routine temporalStateCoroutine;

    public SceneObject getMeshParent() => meshParent != null ? meshParent : meshParent = SceneObject;
    public bool isOutlineActive() => outlineActive;
    public bool isTransparencyActive() => transparencyActive;

    /// <summary>Stays until the last one who asked for it lets go.</summary>
    public void setOutlineState(bool state, Shader shaderToApply, float shaderOutlineWidth, Color shaderOutlineColor, playerController newPlayerController)
    {
        // Removing first keeps a player from being listed twice and drops those destroyed. With A
        // and B listed, A letting go leaves one entry and the line stays; when B goes too, it
        // ends.
        playerControllerList.RemoveAll(known => known == null || known == newPlayerController);
        if (newPlayerController == null) outlinedForNobody = state;
        else if (state) playerControllerList.Add(newPlayerController);

        bool wanted = outlinedForNobody || playerControllerList.Count > 0;
        // A second user changes nothing visible: shader, width and colour of the one who switched
        // it on stay.
        if (wanted == outlineActive) return;

        // Recorded even when outlines are turned off, so isOutlineActive tells what is wanted, not
        // what is drawn.
        outlineActive = wanted;
        if (!useOutlineEnabled) return;
        Log.If(showDebugPrint, $"setting outline active state {wanted}");

        if (wanted)
        {
            outline = useCustomShader ? customShader : shaderToApply;
            (width, color) = useCustomOutlineValues ? (customOutlineWidth, customOutlineColor) : (shaderOutlineWidth, shaderOutlineColor);
        }
        Show();
    }

    public void enableCustomOutlineState() => setOutlineState(true, customShader, customOutlineWidth, customOutlineColor, null);
    public void disableCustomOutlineState() => setOutlineState(false, customShader, customOutlineWidth, customOutlineColor, null);

    public void enableCustomOutlineStateTemporaly()
    {
        if (SceneObject.Active) StartRoutine(ref temporalStateCoroutine, Steps());

        IEnumerator<Wait> Steps()
        {
            // A call during a running period finds the line already there and just waits afresh.
            if (!outlineTemporaryActive) enableCustomOutlineState();
            outlineTemporaryActive = true;
            yield return Wait.RealSeconds(customActiveDuration);
            disableCustomOutlineState();
            outlineTemporaryActive = false;
        }
    }

    public void stopUpdateTemporalStateCoroutine() => StopRoutine(ref temporalStateCoroutine);

    public void setTransparencyState(bool state, Shader shaderToApply, float alphaValue)
    {
        if (state == transparencyActive) return;

        transparencyActive = state;
        if (!useTransparencyActive) return;
        Log.If(showDebugPrint, $"setting transparency active state {state}");

        // The values of a switching-off call are ignored; Show goes back to the stored look.
        if (state) (seeThrough, alpha) = (shaderToApply, useCustomTransparencyValues ? customAlphaTransparency : alphaValue);
        Show();
    }

    /// <summary>For good: whatever happens to the thing now, nobody uses it any more.</summary>
    public void disableOutlineAndRemoveUsers()
    {
        playerControllerList.Clear();
        outlineActive = transparencyActive = outlinedForNobody = false;
        Show();
        // From here on the two setters still note their state but return before Show.
        useOutlineEnabled = useTransparencyActive = false;
    }

    /// <summary>Takes note of all that is seen of the thing, once.</summary>
    public void storeRenderElements()
    {
        // The look found now is what Show later restores, so this must come before the first swap
        // of shaders. Renderers added afterwards aren't covered.
        if (looks != null) return;

        looks = [];
        foreach (var renderer in getMeshParent().GetAllBelow<Renderer>(inactiveToo: true))
        {
            // The custom list is compared with the renderer's own transform; its children need
            // entries of their own.
            if (useCustomMeshList && !customMeshList.Contains(renderer.Transform) || ignoreParticles && renderer is Particles
                || ignoreLineRenderer && renderer is LineRenderer) continue;
            if (useMeshesToIgnore && checkChildsObjectsToIgnore(renderer.Transform)) continue;

            foreach (var material in renderer.OwnMaterials)
                if (material != null) looks.Add(new(renderer, material, material.Shader, material.Color.A));
        }
    }

    public bool checkChildsObjectsToIgnore(Transform transformToCheck) =>
        meshesToIgnore.Exists(ignored => ignored != null && transformToCheck.IsBelow(ignored));

    // whoever is only switched off comes back as itself
    protected override void OnDisable()
    {
        // Drops the request that the routine would have ended; those of players remain.
        if (outlineTemporaryActive) disableCustomOutlineState();
        outlineTemporaryActive = false;
    }

    void Show()
    {
        // Transparency goes before the outline: with both on, the materials get the see-through
        // shader, and once it ends the outline returns. An effect without a shader counts as off.
        bool clear = transparencyActive && useTransparencyActive && seeThrough != null, lined = outlineActive && useOutlineEnabled && outline != null;
        if (clear || lined) storeRenderElements();
        if (looks == null) return;

        foreach (var (renderer, material, shader, opacity) in looks)
        {
            if (renderer == null) continue;

            material.Shader = clear ? seeThrough : lined ? outline : shader;
            // Changes the opacity alone and leaves the rest of the colour as it is now.
            material.Color = material.Color.WithAlpha(clear ? alpha : opacity);
            if (clear) material.SetFloat("_TransparentAmount", alpha);
            else if (lined)
            {
                material.SetFloat(shaderOutlineWidthName, width);
                material.SetColor(shaderOutlineColorName, color);
            }
        }
    }

    /// <summary>A material, and what it looks like by itself.</summary>
    sealed record Look(Renderer Renderer, Material Material, Shader Shader, float Opacity);
}
