namespace Qorvel;

/// <summary>A beam to balance on: whoever steps onto it or lands on it walks along it.</summary>
public class walkOnBalanceTriggerSystem : WayVolume
{
    public bool movementZoneActive = true;
    public simpleWaypointSystem mainSimpleWaypointSystem;
    public bool setPlayerAsChild = true;
    /// <summary>Takes along whoever is on it; this object when there is none.</summary>
    public Transform playerParentTransform;
    /// <summary>Says of the beam whether one leaves its end with a jump.</summary>
    public bool setJumpOnEndState, jumpOnEndState;
    /// <summary>Gives way to the weight of whoever is on it; null for one that is firm.</summary>
    public BendingBeam bends;

    protected override bool IsOn => movementZoneActive;

    protected override bool Enter(playerComponentsManager who)
    {
        if (who.walkOnBalanceExternaControllerBehavior is not walkOnBalanceSystem walker) return false;

        Offer(walker);
        return true;
    }

    protected override void Stay(playerComponentsManager who)
    {
        if (checkOnTriggerEnter && who.walkOnBalanceExternaControllerBehavior is walkOnBalanceSystem { movementSystemActive: false } walker) Offer(walker);
    }

    void Offer(walkOnBalanceSystem walker)
    {
        if (walker.movementSystemActive) return;

        playerParentTransform ??= Transform;
        (walker.setPlayerAsChildActive, walker.playerParentTransform) = (setPlayerAsChild, playerParentTransform);
        walker.setCurrentWaypoint(mainSimpleWaypointSystem);
        walker.bends = bends;
        if (setJumpOnEndState) walker.jumpOnEndState = jumpOnEndState;
        walker.setMovementSystemActivestate(true);
    }

    protected override bool Leave(playerComponentsManager who)
    {
        if (who.walkOnBalanceExternaControllerBehavior is not walkOnBalanceSystem walker) return false;
        if (walker.currentSimpleWaypointSystem != mainSimpleWaypointSystem) return true;

        walker.setMovementSystemActivestate(false);
        walker.setPlayerAsChildActive = false;
        walker.playerParentTransform = null;
        walker.bends = null;
        walker.setCurrentWaypoint(null);
        walker.jumpOnEndState = true;
        return true;
    }
}
