/*
 * Lets a character rise through a platform from below, and drop through it from above on request,
 * by switching off collisions between the platform and that one body. The trigger callbacks keep
 * one passengersInfo for each character inside. OnCome opens the way from below, OnFrame follows
 * heights and input to open or close it, and OnLeave restores the collision. While a drop is under
 * way the character's ground check is paused, and whichever of OnFrame or OnLeave ends the drop
 * resumes it.
 */
namespace Qorvel;

/// <summary>Lets characters through from below, and those who want to through from above.</summary>
/// <remarks>Its trigger is larger than the platform, so that whoever passes through is within it all the way.</remarks>
public class oneWayPlatformSystem : Threshold
{
    public List<string> tagToCheck = [];
    public bool ignoreCollisionOnTop, ignoreCollisionOnBottom;
    // who wants to drop pushes the stick down, crouches, or does both
    public bool playerNeedsToCrouchToIgnore, useOnlyCrouchToIgnore, useOnlyMoveInputDownToIgnore;
    public Collider platformCollider;
    public Transform platformTransform;
    public bool showDebugPrint;

    [RunTime] public List<passengersInfo> passengersInfoList = [];

    public class passengersInfo
    {
        public playerController playerControllerManager;
        public bool ignoringPlayerColliderFromTop, ignoringPlayerColliderFromBottom;
    }

    /// <summary>
    /// A tagged collider without a playerController yields null, just like one with the wrong tag.
    /// </summary>
    protected override SceneObject WhoseIs(Collider part) => tagToCheck.Contains(part.Tag) ? part.Get<playerController>()?.SceneObject : null;

    protected override void OnCome(SceneObject who)
    {
        passengersInfo passenger = new() { playerControllerManager = who.Get<playerController>() };
        passengersInfoList.Add(passenger);
        // Whoever enters at or above the platform's height keeps his collision, so he can land on
        // it. The assignment in the argument sets the flag and passes true in one step.
        if (ignoreCollisionOnBottom && !IsAbove(passenger.playerControllerManager)) Pass(passenger, passenger.ignoringPlayerColliderFromBottom = true);
        Log.If(showDebugPrint, "player added on the list");
    }

    protected override void OnLeave(SceneObject who)
    {
        // The entry goes before the null check, so a character destroyed inside doesn't stay in
        // the list that OnFrame walks through.
        int at = passengersInfoList.FindIndex(p => p.playerControllerManager?.SceneObject == who);
        var passenger = passengersInfoList[at];
        passengersInfoList.RemoveAt(at);
        Log.If(showDebugPrint, "player removed");
        if (who == null) return;

        Pass(passenger, false);
        if (passenger.ignoringPlayerColliderFromTop) passenger.playerControllerManager.setcheckOnGroundStatePausedState(false);
    }

    protected override void OnFrame()
    {
        foreach (var passenger in passengersInfoList)
        {
            var who = passenger.playerControllerManager;
            if (passenger.ignoringPlayerColliderFromBottom && IsAbove(who))
            {
                Pass(passenger, passenger.ignoringPlayerColliderFromBottom = false);
                Log.If(showDebugPrint, "ignoring player collider ended");
            }
            // The drop becomes a pass from below: the collision stays off, and only the ground
            // check resumes. The branch above restores the collision once he has risen over the
            // platform again, or OnLeave does.
            if (passenger.ignoringPlayerColliderFromTop && IsBelow(who))
            {
                // the volume may reach down to the ground, where he stands and leaps up again
                (passenger.ignoringPlayerColliderFromTop, passenger.ignoringPlayerColliderFromBottom) = (false, true);
                who.setcheckOnGroundStatePausedState(false);
            }
            // The flag from the top lets a drop begin only once, though he is still above for the
            // first frames of it.
            if (!ignoreCollisionOnTop || passenger.ignoringPlayerColliderFromTop || !IsAbove(who) || !WantsDown(who)) continue;

            Pass(passenger, passenger.ignoringPlayerColliderFromTop = true);
            who.setcheckOnGroundStatePausedState(true);
            Log.If(showDebugPrint, "condition to ignore collision from the top activated");
        }
    }

    bool IsAbove(playerController who) => who.Transform.Position.Y >= platformTransform.Position.Y;

    /// <summary>
    /// Without a main collider he counts as below at once, so that the pause of his ground check
    /// ends. Otherwise his whole body must have cleared the underside.
    /// </summary>
    bool IsBelow(playerController who) => who.mainCollider == null || who.mainCollider.Bounds.Max.Y < platformCollider.Bounds.Min.Y;

    /// <summary>
    /// And binds tighter than or: the stick down suffices unless crouching is required too, and
    /// crouching alone suffices only with useOnlyCrouchToIgnore.
    /// </summary>
    bool WantsDown(playerController who) =>
        who.axisValues.Y < 0 && (useOnlyMoveInputDownToIgnore || !playerNeedsToCrouchToIgnore || who.crouching) || who.crouching && useOnlyCrouchToIgnore;

    void Pass(passengersInfo passenger, bool state)
    {
        if (passenger.playerControllerManager.mainCollider is { } body) Physics.Ignore(platformCollider, body, state);
    }
}
