namespace Qorvel;

/// <summary>A weapon that moves things from afar. Whoever puts it away, gives it away or dies lets go of all that it holds.</summary>
public abstract class forceWeapon : Behaviour
{
    /// <summary>Seconds until what was let go can touch its holder again.</summary>
    const float AfterDrop = .5f;

    /// <summary>The weapon that it belongs to.</summary>
    public playerWeaponSystem mainPlayerWeaponSystem;
    // of whoever carries that; found in his hub
    public playerController playerControllerManager;
    public playerCamera playerCameraManager;
    public Transform mainCameraTransform;

    passedThings passed;
    float meetsAgainAt;

    protected SceneObject bearer => playerControllerManager == null ? SceneObject : playerControllerManager.SceneObject;
    protected bool isInHand => Specials.IsInHand(mainPlayerWeaponSystem) && playerControllerManager is not { isDead: true };
    protected Transform eyes => mainCameraTransform == null ? Transform : mainCameraTransform;

    protected Vector3 looksFrom => Specials.LookFrom(bearer, eyes);

    protected override void OnPhysicsStep()
    {
        if (passed is { None: false } && Time.Now >= meetsAgainAt) passed.Release(IsHeld, atOnce: false);
    }

    protected override void OnDisable() => passed?.Release(IsHeld, atOnce: true);

    protected abstract bool IsHeld(Collider part);

    protected static bool IsPartOf(Collider part, SceneObject thing) => thing != null && (part.SceneObject == thing || part.Transform.IsBelow(thing.Transform));

    /// <summary>The weapon may have come to somebody else since.</summary>
    protected void FindBearer()
    {
        if (Specials.BearerOf(mainPlayerWeaponSystem) is not { } hub) return;

        (playerControllerManager, playerCameraManager) = (hub.mainPlayerController, hub.mainPlayerCamera);
        mainCameraTransform = Specials.EyesOf(mainPlayerWeaponSystem) ?? mainCameraTransform;
    }

    protected bool Look(out Hit hit, float length, int layers) =>
        Physics.Ray(looksFrom, eyes.Forward, out hit, length, layers, triggers: false) && !IsOwn(hit.SceneObject);

    protected bool IsOwn(SceneObject found) => found == bearer || found.Transform.IsBelow(bearer.Transform);

    /// <summary>Where things are held, so far ahead. Who is seen from above or from the side has them where he looks.</summary>
    protected Vector3 HoldPoint(ref float distance, float size = 0)
    {
        if (playerCameraManager is not ({ using2_5ViewActive: true } or { useTopDownView: true }) || playerCameraManager.lookCameraDirection is not { } look)
            return looksFrom + eyes.Forward * (distance + size);

        distance = 0;
        return look.Position + eyes.Forward * (playerCameraManager.using2_5ViewActive ? 0 : size);
    }

    /// <summary>It passes through its holder, and for a moment after it was let go.</summary>
    protected void PassThrough(SceneObject thing)
    {
        if (playerControllerManager != null) (passed ??= new(playerControllerManager)).Add(thing);
    }

    protected void MeetAgainSoon()
    {
        if (passed is { None: false }) meetsAgainAt = Time.Now + AfterDrop;
    }
}
