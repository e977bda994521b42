namespace Qorvel;

/// <summary>A rope to climb: whoever comes against it takes hold.</summary>
public class climbRopeTriggerSystem : WayVolume
{
    public bool movementZoneActive = true;
    public Transform bottomTransform, topTransform;
    /// <summary>It takes along whoever is on it.</summary>
    public bool setPlayerAsChild = true;
    /// <summary>What he moves with; this object when there is none.</summary>
    public Transform playerParentTransform;
    /// <summary>Chooses another movement of the animator on this rope.</summary>
    public bool setNewClimbActionID;
    public int newClimbActionID;
    /// <summary>Gives way to the weight of whoever is on it; null for one that hangs still.</summary>
    public SwingingRope swing;

    protected override bool IsOn => movementZoneActive;

    protected override bool Enter(playerComponentsManager who)
    {
        if (who.climbRopeExternaControllerBehavior is not climbRopeSystem climber) return false;
        // whoever is on a rope passes others by
        if (!climber.movementSystemActive && climber.ComesTo(this)) GiveTo(climber);
        return true;
    }

    /// <summary>Whoever stands beside it may make up his mind.</summary>
    protected override void Stay(playerComponentsManager who)
    {
        if (who.mainPlayerController is { playerOnGround: true } && who.climbRopeExternaControllerBehavior is climbRopeSystem { movementSystemActive: false })
            Enter(who);
    }

    public void GiveTo(climbRopeSystem climber)
    {
        if (climber is null) return;

        playerParentTransform ??= Transform;
        climber.setCurrentClimbRopeTriggerSystem(this);
        climber.setSetPlayerAsChildStateState(setPlayerAsChild, playerParentTransform);
        climber.setTransformElements(bottomTransform, topTransform);
        if (setNewClimbActionID) climber.setNewClimbActionID(newClimbActionID);
        climber.setMovementSystemActivestate(true);
    }

    protected override bool Leave(playerComponentsManager who)
    {
        if (who.climbRopeExternaControllerBehavior is not climbRopeSystem climber) return false;
        if (climber.currentClimbRopeTriggerSystem != this) return true;

        climber.setMovementSystemActivestate(false);
        climber.setSetPlayerAsChildStateState(false, null);
        climber.setTransformElements(null, null);
        climber.setOriginalClimbActionID();
        return true;
    }
}
