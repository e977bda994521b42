namespace Qorvel;

/// <summary>Slows down what it is put on, tints it meanwhile, and goes when that is over: see <see cref="slowObject"/>.</summary>
public class slowObjectsColor : Behaviour
{
    public string setNormalVelocityString = "setNormalVelocity", setReducedVelocityString = "setReducedVelocity",
        setCanMoveAIStateString = "setCanMoveAIState", setOverrideAnimationSpeedActiveStateString = "setOverrideAnimationSpeedActiveState";

    [RunTime] public Color slowColor;
    [RunTime] public float slowDownDuration, slowValue;

    /// <summary>The shares of the time in which it is slow, and in which it comes back; and a pace so slow that it stands.</summary>
    const float Slow = .8f, Standstill = .09f;

    readonly List<(Material Material, Color Own)> parts = [];
    slowObject manager;
    float timer;
    bool isTinted, isStored, comesBack, slows;

    bool Stands => slowValue < Standstill;

    public void startSlowObject(bool useSlowObjectColor, Color newSlowColor, float newSlowValue, float newSlowDownDuration, slowObject newSlowObject)
    {
        if (newSlowObject is null) return;

        // who stood and only goes slowly now has to be able to
        if (slows && Stands) Hold(false);
        isTinted = useSlowObjectColor;
        (slowColor, slowDownDuration) = (newSlowColor, newSlowDownDuration);
        manager = newSlowObject;
        slowValue = manager.useCustomSlowSpeed ? manager.customSlowSpeed : newSlowValue;
        timer = 0;
        comesBack = false;
        slows = true;
        manager.checkEventOnReducedSpeed();
        SceneObject.SendBelow(setReducedVelocityString, slowValue);
        if (Stands) Hold(true);
        if (isTinted && !isStored) FindParts();
    }

    protected override void OnFrame()
    {
        timer += Time.FrameTime;
        if (isTinted)
            foreach (var (material, own) in parts) material.Color = Color.Lerp(material.Color, comesBack ? own : slowColor, Math.Clamp(timer, 0, 1));
        if (!comesBack && timer >= Slow * slowDownDuration) (comesBack, timer) = (true, timer - Slow * slowDownDuration);
        if (comesBack && timer >= (1 - Slow) * slowDownDuration) this.Destroy();
    }

    // however it ends
    protected override void OnDisable()
    {
        if (!slows) return;

        slows = false;
        foreach (var (material, own) in parts) material.Color = own;
        SceneObject.SendBelow(setNormalVelocityString);
        if (Stands) Hold(false);
        if (manager != null) manager.checkEventOnRegularSpeed();
        if (!IsDestroyed) this.Destroy();
    }

    void Hold(bool state)
    {
        SceneObject.SendBelow(setCanMoveAIStateString, !state);
        SceneObject.SendBelow(setOverrideAnimationSpeedActiveStateString, state);
    }

    void FindParts()
    {
        isStored = true;
        foreach (var renderer in SceneObject.GetAllBelow<Renderer>())
        {
            if (manager.useMeshesToIgnore && manager.checkChildsObjectsToIgnore(renderer.Transform)) continue;

            foreach (var material in renderer.OwnMaterials)
                if (material != null) parts.Add((material, material.Color));
        }
    }
}
