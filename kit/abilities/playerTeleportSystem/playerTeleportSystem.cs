namespace Qorvel;

/// <summary>Takes a character to another place, at once or in a swift glide: where he looks while he holds the key, or wherever others say.</summary>
public partial class playerTeleportSystem : abilityInfo
{
    /// <summary>Whoever steers meanwhile breaks it off, and may be pushed on in its direction at so many metres a second.</summary>
    public bool stopTeleportIfMoving, addForceIfTeleportStops;
    public float forceIfTeleportStops;

    public playerController mainPlayerController;
    public playerCamera mainPlayerCamera;
    public gravitySystem mainGravitySystem;
    public timeBullet mainTimeBullet;

    /// <summary>A disabled ability that is given back is as it was before.</summary>
    bool wasEnabled;

    bool InSpace => mainPlayerController?.isPlayerMovingOn3dWorld() ?? true;
    bool IsBusy => mainPlayerController is { isDead: true } or { gamePaused: true } || (mainPlayerAbilitiesSystem?.playerIsBusy() ?? false);
    bool IsSteered => stopTeleportIfMoving && currentTeleportHookTarget == null && (mainPlayerController?.isPlayerUsingInput() ?? false);

    // a menu that stands the game still hides the key's release
    protected override void OnFrame()
    {
        if (searchingForTeleport && (IsBusy || IsSteered)) BreakOff();
        else if (teleportInProcess && mainPlayerController is { isDead: true }) resumeIfTeleportActive();
        else if (teleportInProcess && IsSteered)
        {
            var way = (currentTeleportPosition - mainPlayerController.Transform.Position).Normalized;
            resumeIfTeleportActive();
            if (addForceIfTeleportStops) mainPlayerController.addExternalForce(way * forceIfTeleportStops);
        }
    }

    protected override void OnDisable() => BreakOff();

    public override void enableAbility()
    {
        teleportingEnabled |= wasEnabled;
        wasEnabled = false;
    }

    public override void disableAbility()
    {
        wasEnabled |= teleportingEnabled;
        stopTeleportInProcess();
        teleportingEnabled = false;
    }

    public override void deactivateAbility() => stopTeleportInProcess();

    public override void useAbilityPressDown()
    {
        holdTeleport();
        checkUseEventOnUseAbility();
    }

    public override void useAbilityPressUp()
    {
        releaseTeleport();
        disableAbilityCurrentActiveFromPressState();
    }

    /// <summary>The next press begins anew.</summary>
    void BreakOff()
    {
        stopTeleportInProcess();
        Rest();
    }

    /// <summary>Neither looks for a place nor goes on.</summary>
    public void stopTeleportInProcess()
    {
        EndSearch();
        stopTeleporting();
        setTeleportEndState();
    }
}
