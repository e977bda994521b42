namespace Qorvel;

/// <summary>Has whoever comes by in the air hold on to a wall.</summary>
public class autoGrabLedgeTriggerSystem : WayVolume
{
    public bool ledgeZoneActive = true;
    /// <summary>Where his hands lie, and looking at the wall.</summary>
    public Transform ledgeTransform;

    protected override bool IsOn => ledgeZoneActive;
    protected override bool Enter(playerComponentsManager who) => Tell(who, true);
    protected override bool Leave(playerComponentsManager who) => Tell(who, false);

    bool Tell(playerComponentsManager who, bool isEnter)
    {
        if (who.mainClimbLedgeSystem is not { } ledges) return false;

        ledges.activateGrabToSurfaceActionExternally(isEnter, isEnter ? ledgeTransform : null);
        return true;
    }
}
