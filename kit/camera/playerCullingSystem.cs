namespace Qorvel;

/// <summary>Dissolves a body that the camera comes too near to, so that it never fills the picture.</summary>
public class playerCullingSystem : Behaviour
{
    public bool cullingSystemEnabled = true;
    /// <summary>From the camera to the character; from here on it dissolves.</summary>
    public float minDistanceToApplyShader = 1;
    /// <summary>Shares a second by which it follows.</summary>
    public float slerpCullingSpeed = 1;
    public Shader cullingShader;
    public string transparentAmountName = "_TransparentAmount";
    public bool setStippleSize;
    public float stippleSize;
    public string stippleSizeName = "_StippleSize";

    /// <summary>What is seen of the body: objects by themselves, and those with all that hangs on them.</summary>
    public List<SceneObject> playerGameObjectList = [], playerGameObjectWithChildList = [];
    public Transform playerTransform, cameraTransform;
    public playerCamera mainPlayerCamera;

    [RunTime] public bool pauseCullingState;
    [RunTime] public bool cullingActive;
    /// <summary>What is left of the body, and what is to be left.</summary>
    [RunTime] public float currentCullingValue = 1, cullingAmountToApply = 1;

    /// <summary>Seconds after which it looks what the body has taken into its hands.</summary>
    const float LooksAgain = .15f;

    readonly List<(Renderer Renderer, Material Material, Shader Shader)> looks = [];
    float lookedAt;

    public void setPauseCullingState(bool state) => pauseCullingState = state;
    public void setCullingSystemEnabledState(bool state)
    {
        cullingSystemEnabled = state;
        if (!state) Show(false);
    }

    public void storePlayerRenderer()
    {
        clearRendererList();
        TakeNote();
        Log.Info($"Total amount of {looks.Select(look => look.Renderer).Distinct().Count()} render found");
    }

    /// <summary>Of what isn't known yet.</summary>
    void TakeNote()
    {
        lookedAt = Time.Now;
        List<Renderer> parts = [.. playerGameObjectList.Where(part => part != null).Select(part => part.Get<Renderer>())];
        foreach (var part in playerGameObjectWithChildList)
            if (part != null) parts.AddRange(part.GetAllBelow<Renderer>(inactiveToo: true));
        var known = looks.Select(static look => look.Renderer).ToHashSet();
        foreach (var part in parts.Distinct())
            if (part != null && !known.Contains(part))
                foreach (var material in part.OwnMaterials)
                    if (material != null) looks.Add((part, material, material.Shader));
    }

    /// <summary>The body is itself again.</summary>
    public void clearRendererList()
    {
        Show(false);
        looks.Clear();
    }

    protected override void OnDisable() => Show(false);

    /// <summary>After the camera has found its place.</summary>
    protected override void OnAfterFrame()
    {
        if (!cullingSystemEnabled || cullingShader == null || playerTransform == null || cameraTransform == null) return;

        float distance = Vector3.Distance(playerTransform.Position, cameraTransform.Position);
        float nearest = Nearest;
        bool near = !pauseCullingState && distance < nearest && IsSeenFromBehind;
        cullingAmountToApply = near ? distance / nearest : 1;
        float before = currentCullingValue;
        currentCullingValue = Maths.Lerp(before, cullingAmountToApply, Maths.Approach(slerpCullingSpeed, Time.FrameTime));
        if (cullingAmountToApply == 1 && currentCullingValue > .99f) currentCullingValue = 1;

        // it comes back gradually, too
        bool wanted = near || currentCullingValue < 1 && !pauseCullingState && IsSeenFromBehind;
        if (wanted != cullingActive) Show(wanted);
        if (!wanted) return;

        if (Time.Now > lookedAt + LooksAgain)
        {
            int known = looks.Count;
            TakeNote();
            foreach (var (_, material, _) in looks.Skip(known)) Dissolve(material);
        }
        if (currentCullingValue == before) return;

        foreach (var (_, material, _) in looks) material.SetFloat(transparentAmountName, currentCullingValue);
    }

    /// <summary>Over the shoulder of who aims the camera means to be near, and only a wall brings it nearer.</summary>
    float Nearest => mainPlayerCamera is { playerAiming: true, currentState: { } aims }
        ? MathF.Min(minDistanceToApplyShader, aims.camPositionOffset.Length() * .9f) : minDistanceToApplyShader;

    /// <summary>
    /// Vehicles have views of their own, and from one of them a driver sees his hands. A camera that has left its rig is meant to be near: before a
    /// mirror, or at his gun.
    /// </summary>
    bool IsSeenFromBehind => mainPlayerCamera == null || cameraTransform.IsBelow(mainPlayerCamera.Transform)
        && mainPlayerCamera is { firstPersonActive: false, fullBodyAwarenessActive: false }
        && mainPlayerCamera.isCameraTypeFree() && mainPlayerCamera.playerControllerManager is not { driving: true };

    void Show(bool dissolved)
    {
        if (dissolved == cullingActive) return;

        cullingActive = dissolved;
        if (!dissolved) (currentCullingValue, lookedAt) = (1, 0);
        // he may have changed his clothes
        if (dissolved) TakeNote();
        foreach (var (_, material, shader) in looks)
        {
            // whoever has become somebody else meanwhile stays so
            if (!dissolved && material.Shader != cullingShader) continue;

            if (dissolved) Dissolve(material);
            else material.Shader = shader;
        }
        if (!dissolved) looks.Clear();
    }

    void Dissolve(Material material)
    {
        material.Shader = cullingShader;
        // as much as there was of him the last time is still written there
        material.SetFloat(transparentAmountName, currentCullingValue);
        if (setStippleSize) material.SetFloat(stippleSizeName, stippleSize);
    }
}
