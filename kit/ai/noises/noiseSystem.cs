namespace Qorvel;

/// <summary>Something that is heard, when it is told to sound or when it hits something.</summary>
public class noiseSystem : Behaviour
{
    static readonly Vector3 aboveGround = new(0, 0.3f, 0);

    public bool useNoise;
    public float noiseRadius;
    public bool activateNoiseAtStart;
    /// <summary>Is heard once.</summary>
    public bool enableOnlyUsedByPlayer;
    public bool useNoisePositionOffset;
    public Vector3 noisePositionOffset;

    public bool useNoiseDetection;
    public int noiseDetectionLayer;
    public float noiseDecibels = 1;
    /// <summary>Even who can't hear notices it.</summary>
    public bool forceNoiseDetection;
    /// <summary>For what listeners do about it; -1 for a plain noise.</summary>
    public int noiseID = -1;

    public bool useNoiseMesh = true;
    public float noiseExpandSpeed;

    public bool usedOnRigidbody;
    /// <summary>The harder it hits, the wider it is heard, up to a limit in metres.</summary>
    public bool useRigidbodyCollisionSpeed;
    public float collisionNoiseMultiplier = 1, maxCollisionSpeedValue;

    /// <summary>What it hit last.</summary>
    [RunTime] public SceneObject impactObject;

    protected override void OnStart()
    {
        if (activateNoiseAtStart) activateNoise();
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (!useNoise || !usedOnRigidbody) return;

        setimpactObject(contact.Other?.SceneObject);
        if (!IsSoft(impactObject))
            MakeNoise(useRigidbodyCollisionSpeed ? MathF.Min(maxCollisionSpeedValue, contact.RelativeVelocity.Length() * collisionNoiseMultiplier) : 0);
    }

    public void activateNoise() => MakeNoise(0);
    public void activateNoiseExternally() => activateNoise();
    public void setimpactObject(SceneObject newObject) => impactObject = newObject;
    public void setUseNoiseState(bool state) => useNoise = state;
    public Vector3 getNoisePosition() => Transform.Position + (useNoisePositionOffset ? noisePositionOffset : Vector3.Zero);

    /// <summary>Cloth and the like swallow it.</summary>
    static bool IsSoft(SceneObject surface) =>
        decalManager.checkIfHasDecalImpact(surface) is >= 0 and var kind && decalManager.Instance is { } table && !table.surfaceUseNoise(kind);

    void MakeNoise(float extraRadius)
    {
        if (!useNoise) return;

        var position = getNoisePosition();
        if (useNoiseDetection)
            applyDamage.sendNoiseSignal(noiseRadius + extraRadius, position, noiseDetectionLayer, noiseDecibels, forceNoiseDetection, noiseID);
        if (useNoiseMesh)
            Qorvel_Utils.Manager<noiseMeshSystem>()?.addNoiseMesh(noiseRadius + extraRadius, position + aboveGround, noiseExpandSpeed + 2 * extraRadius);
        if (enableOnlyUsedByPlayer) useNoise = false;
    }
}
