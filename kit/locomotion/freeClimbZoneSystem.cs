namespace Qorvel;

/// <summary>Has those look for a surface who come near, and says of the one that it sits on how it may be climbed.</summary>
public class freeClimbZoneSystem : WayVolume
{
    public bool climbZoneActive = true;
    /// <summary>Whoever comes looks for a surface.</summary>
    public bool activateClimbCheckOnTriggerEnter = true;
    public bool stopClimbOnTriggerExit;
    /// <summary>He takes hold of it at once.</summary>
    public bool activateClimbStateAutomaticallyOnEnter, climbAutomaticallyOnlyIfPlayerOnAir;
    public bool ignoreSurfaceToClimbEnabled;
    /// <summary>The key may take hold of it whatever its tag is.</summary>
    public bool allowClimbSurfaceOnInputEnabled;
    /// <summary>Whoever holds on to it slides down.</summary>
    public bool activateAutoSlideDownOnSurface;
    public bool movementInputDisabledOnSurface;

    public void setIgnoreSurfaceToClimbEnabledState(bool state) => ignoreSurfaceToClimbEnabled = state;

    protected override bool IsOn => climbZoneActive;

    protected override bool Enter(playerComponentsManager who)
    {
        if (who.freeClimbSystemBehavior is not freeClimbSystem climber) return false;

        climber.zonesAround.Add(this);
        if (activateClimbCheckOnTriggerEnter)
        {
            climber.setCheckIfDetectClimbActiveState(true);
            climber.climbStateActivatedByInput = false;
        }
        if (activateClimbStateAutomaticallyOnEnter && !climber.climbActive && !(climbAutomaticallyOnlyIfPlayerOnAir && who.mainPlayerController.playerOnGround))
            climber.activateGrabSurface();
        return true;
    }

    protected override bool Leave(playerComponentsManager who)
    {
        if (who.freeClimbSystemBehavior is not freeClimbSystem climber) return false;

        climber.zonesAround.Remove(this);
        if (stopClimbOnTriggerExit && climber.zonesAround.Count == 0) climber.setCheckIfDetectClimbActiveState(false);
        return true;
    }
}
