namespace Qorvel;

/// <summary>Reaches from a rope to where one can leap to it; its middle is what he leaps at.</summary>
public class climbRopeTriggerMatchSystem : WayVolume
{
    public bool movementZoneActive = true;
    public climbRopeTriggerSystem mainClimbRopeTriggerSystem;

    protected override bool IsOn => movementZoneActive;

    protected override bool Enter(playerComponentsManager who)
    {
        if (who.climbRopeExternaControllerBehavior is not climbRopeSystem climber) return false;

        climber.addClimbRopeTriggerMatchSystem(this);
        return true;
    }

    protected override bool Leave(playerComponentsManager who)
    {
        if (who.climbRopeExternaControllerBehavior is not climbRopeSystem climber) return false;

        climber.removeClimbRopeTriggerMatchSystem(this);
        return true;
    }
}
