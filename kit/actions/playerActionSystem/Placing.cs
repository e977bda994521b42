/*
 * Turns the character, steps him onto an exact spot, slides him along a direction, carries him
 * onto a place that may move and brings a thing into his hand, as the current record asks. Play
 * runs TurnToFacing and StepOntoSpot inside its own routine, so stopping that routine stops them
 * too, while Slide, MoveOnto and TakeInHand are routines of their own beside the animation. A Way
 * times these movements, except the turn, which steers the controller until the angle is small
 * enough. The public flags tell the rest of the class what is under way, so whoever stops a
 * routine early has to clear the flag it raised.
 */
namespace Qorvel;

/// <summary>How the character comes to the place of an action: it turns, and takes the last step onto the exact spot.</summary>
public partial class playerActionSystem
{
    /// <summary>Metres and degrees from which on something counts as being there.</summary>
    const float Near = .01f, NearDegrees = .2f;

    /// <summary>Seconds after which whoever can't turn begins as he stands.</summary>
    const float LongestTurn = 5;

    [RunTime] public bool rotatingTowardFacingDirection;
    [RunTime] public bool usePositionToAdjustPlayerActive;
    /// <summary>
    /// While movingPlayerToPositionTargetActive is true, GoOn leaves out LeadBody, so that MoveOnto
    /// and the animation's root position don't both place the body.
    /// </summary>
    [RunTime] public bool movePlayerOnDirectionActive, movingPlayerToPositionTargetActive;

    Routine movePlayerCoroutine, movePlayerToTargetCoroutine, objectParentCoroutine;
    /// <summary>Whose thing lies in his hand, and goes back where it was.</summary>
    actionSystem lends;

    bool InFullBodyView => mainPlayerCamera is { fullBodyAwarenessActive: true };

    public bool isRotatingTowardFacingDirection() => rotatingTowardFacingDirection;
    public bool isUsePositionToAdjustPlayerActive() => usePositionToAdjustPlayerActive;

    /// <summary>A way that takes as long as its speed asks for; whoever blends by its share from where he is arrives gently.</summary>
    sealed class Way(float distance, float speed, float patience)
    {
        /// <summary>
        /// A speed of zero or less gives a duration of 0, so Share is 1 and the first step asks for
        /// the goal itself. 2 metres at a speed of 4 take .5 seconds.
        /// </summary>
        readonly float duration = speed > 0 ? distance / speed : 0;
        float passed;

        /// <summary>
        /// The part of the time that is gone, not of the way covered; it grows past 1 while the
        /// patience runs. Blended from the current place at shares .25, .5 and .75, a way of 1
        /// metre has .75, .375 and then about .09 left.
        /// </summary>
        public float Share => duration > 0 ? passed / duration : 1;
        /// <summary>
        /// Patience ends a loop whose goal is never quite reached: a duration of .5 with a patience
        /// of .3 is over after .8 seconds.
        /// </summary>
        public bool IsOver => passed > duration + patience;
        public void GoOn() => passed += Time.FrameTime;
    }

    /// <summary>The eyes in a body turn with it.</summary>
    void Face(Quaternion rotation)
    {
        playerTransform.Rotation = rotation;
        if (InFullBodyView) mainPlayerCamera.setPlayerCameraTransformRotation(rotation);
    }

    static void PutOnGround(Transform place, actionSystem.actionInfo info, float above)
    {
        // The ray starts 1 metre above the place and is 2 long, so it finds ground up to 1 metre
        // higher or lower. Without a hit the place stays put; with one, the transform itself is
        // moved, not a copy.
        if (place != null && Physics.Ray(place.Position + Vector3.Up, Vector3.Down, out var ground, 2, info.layerForRaycast))
            place.Position = ground.Point + Vector3.Up * above;
    }

    IEnumerable<Wait> TurnToFacing(actionSystem.actionInfo info)
    {
        if (!info.setPlayerFacingDirection || info.playerFacingDirectionTransform is not { } goal || InFullBodyView && info.ignoreSetPlayerFacingDirectionOnFBA)
            yield break;

        if (info.adjustFacingDirectionBasedOnPlayerPosition && info.facingDirectionPositionTransform is { } seen)
        {
            // The goal is moved onto the character first, so that the look runs from him to the
            // point seen. Flattening it onto the plane of his up direction keeps him from tilting
            // towards something higher or lower.
            goal.Position = playerTransform.Position;
            goal.Rotation = Quaternion.Look((seen.Position - goal.Position).OnPlane(playerTransform.Up), playerTransform.Up);
        }
        if (info.adjustRotationAtOnce)
        {
            Face(goal.Rotation);
            yield break;
        }

        rotatingTowardFacingDirection = true;
        LeaveStrafeMode();
        float latest = Time.Now + LongestTurn;
        // The goal may be destroyed during a wait, hence the null check on each pass; the time
        // limit lets the action go on when something holds him.
        while (goal != null && Time.Now < latest)
        {
            float angle = Vector3.SignedAngle(playerTransform.Forward, goal.Forward, playerTransform.Up);
            if (MathF.Abs(angle) <= info.minRotationAngle) break;

            // The size of the turn follows the angle but stays between the two amounts, and
            // CopySign gives the side back. With limits of .2 and 1, an angle of 90 degrees (about
            // 1.57 radians) gives 1, and -5 degrees (about .09) gives -.2, so the last bit doesn't
            // crawl.
            float turn = MathF.Max(MathF.Min(MathF.Abs(angle) * Maths.Radians, info.maxRotationAmount), info.minRotationAmount);
            mainPlayerController.setOverrideTurnAmount(MathF.CopySign(turn, angle), true);
            yield return Wait.Frame;
        }
        // Reached by arrival, lost goal and timeout alike, so the controller gets its own steering
        // back in these cases.
        mainPlayerController.setOverrideTurnAmount(0, false);
        if (!info.pauseStrafeState) ReturnToStrafeMode();
        rotatingTowardFacingDirection = false;
    }

    /// <summary>Null where he stays where he is.</summary>
    Transform SpotOf(actionSystem.actionInfo info) =>
        info.usePositionToAdjustPlayer && (!info.usePositionToAdjustPlayerOnlyOnFBA || InFullBodyView) ? info.positionToAdjustPlayer : null;

    IEnumerable<Wait> StepOntoSpot(actionSystem.actionInfo info)
    {
        if (SpotOf(info) is not { } spot) yield break;

        // Has to come before the position is read below, or he would step to the height the spot
        // had before.
        if (info.useRaycastToAdjustPositionToAdjustPlayer) PutOnGround(spot, info, .01f);
        usePositionToAdjustPlayerActive = true;
        // Read once: a spot that moves during the step isn't followed, unlike the goal of
        // MoveOnto.
        var (position, rotation) = (spot.Position, spot.Rotation);
        float distance = Vector3.Distance(playerTransform.Position, position);
        // A distance of 0 would give a share of 1 and snap the rotation. Counting it as 1 lets a
        // pure turn take 1 / speed seconds.
        Way way = new(distance == 0 ? 1 : distance, info.adjustPlayerPositionSpeed, .3f);
        do
        {
            yield return Wait.Frame;
            way.GoOn();
            playerTransform.Position = Vector3.Blend(playerTransform.Position, position, way.Share);
            Face(Quaternion.Blend(playerTransform.Rotation, rotation, way.Share));
        }
        while (!way.IsOver && !IsThere(playerTransform.Position, position, playerTransform.Rotation, rotation));
        usePositionToAdjustPlayerActive = false;
    }

    /// <summary>
    /// Place and rotation must both fit. TakeInHand uses it with local poses, so both sides of a
    /// comparison must be in the same space.
    /// </summary>
    static bool IsThere(Vector3 position, Vector3 goal, Quaternion rotation, Quaternion goalRotation) =>
        Vector3.Distance(position, goal) < Near && Quaternion.Angle(rotation, goalRotation) < NearDegrees;

    /// <summary>A slide along the ground, until something is in the way.</summary>
    IEnumerator<Wait> Slide(actionSystem.actionInfo info)
    {
        const float Chest = 1, BeforeWalls = .6f;

        movePlayerOnDirectionActive = true;
        var (start, up) = (playerTransform.Position, playerTransform.Up);
        var direction = info.movePlayerDirection;
        if (MathF.Abs(mainPlayerController.hitAngle) > 1)
        {
            // Measures the slope around his right axis from just above the feet, and falls back on
            // the controller's angle if no ground is hit. The direction is still local here, so
            // tilting it around x has to happen before it is turned into a world direction.
            float slope = Physics.Ray(start + up * .1f, -up, out var ground, 3, info.movePlayerOnDirectionLayermask)
                ? Vector3.SignedAngle(up, ground.Normal, playerTransform.Right) : mainPlayerController.hitAngle;
            direction = Quaternion.Euler(slope, 0, 0) * direction;
        }
        direction = playerTransform.ToWorldDirection(direction);
        float length = info.movePlayerOnDirectionRaycastDistance;
        // The slide ends .6 before a wall seen at chest height: a wall at 2 leaves 1.4. A wall at
        // .4 would leave -.2, which becomes 0, and then the loop below doesn't run at all.
        if (Physics.Ray(start + up * Chest, direction, out var wall, length, info.movePlayerOnDirectionLayermask))
            length = MathF.Max(wall.Distance - BeforeWalls, 0);

        var goal = start + direction * length;
        Way way = new(Vector3.Distance(start, goal), info.movePlayerOnDirectionSpeed, .3f);
        bool arrived = length == 0;
        while (!arrived)
        {
            yield return Wait.Frame;
            way.GoOn();
            if (info.usePhysicsForceOnMovePlayer)
            {
                playerTransform.Position = Vector3.MoveTowards(playerTransform.Position, goal, info.physicsForceOnMovePlayer * Time.FrameTime);
                if (mainRigidbody is { } body) mainPlayerController.currentVelocity = body.Velocity;
                arrived = way.Share >= info.physicsForceOnMovePlayerDuration
                    || info.checkIfPositionReachedOnPhysicsForceOnMovePlayer && Vector3.Distance(playerTransform.Position, goal) < Near;
            }
            else
            {
                playerTransform.Position = Vector3.Blend(playerTransform.Position, goal, way.Share);
                arrived = way.IsOver || Vector3.Distance(playerTransform.Position, goal) < Near;
            }
        }
        movePlayerOnDirectionActive = false;
    }

    /// <summary>
    /// A stopped routine doesn't reach its last line, so the flag is cleared here.
    /// </summary>
    public void stopMovePlayerOnDirectionCorotuine()
    {
        StopRoutine(ref movePlayerCoroutine);
        movePlayerOnDirectionActive = false;
    }

    /// <summary>Onto a place that may itself be moving.</summary>
    public void movePlayerToPositionTarget(Transform targetTransform)
    {
        // Ends an earlier move first, so that two don't pull at him; a null target therefore just
        // stops what was going on.
        stopMovePlayerToPositionTargetCoroutine();
        if (targetTransform != null) StartRoutine(ref movePlayerToTargetCoroutine, MoveOnto(targetTransform, currentActionInfo));
    }

    public void stopMovePlayerToPositionTargetCoroutine()
    {
        StopRoutine(ref movePlayerToTargetCoroutine);
        movingPlayerToPositionTargetActive = false;
    }

    IEnumerator<Wait> MoveOnto(Transform goal, actionSystem.actionInfo info)
    {
        // Hides the class's Near: this move is content with .07 instead of .01.
        const float Near = .07f;

        movingPlayerToPositionTargetActive = true;
        // Without a record the speed is 0, so the first step puts him on the goal.
        Way way = new(Vector3.Distance(playerTransform.Position, goal.Position), info?.movingPlayerToPositionTargetSpeed ?? 0, 1);
        if (info is { movingPlayerToPositionTargetDelay: > 0 and var delay }) yield return Wait.Seconds(delay);
        // seen from there, or a fast one would leave him behind
        var left = goal == null ? Vector3.Zero : goal.ToLocalPoint(playerTransform.Position);
        while (goal != null && !way.IsOver && left.Length() >= Near)
        {
            yield return Wait.Frame;
            if (goal == null) break;

            way.GoOn();
            // What shrinks is his offset in the goal's space. If 1 is left and the share is .25,
            // .75 remains, wherever the goal has gone meanwhile.
            left = Vector3.Blend(left, Vector3.Zero, way.Share);
            playerTransform.Position = goal.ToWorldPoint(left);
        }
        movingPlayerToPositionTargetActive = false;
    }

    public void checkSetObjectParent()
    {
        if (currentActionInfo is not { setObjectParent: true, objectToSetParent: not null } info) return;

        // The earlier thing goes back first, because lends remembers a single owner and TakeInHand
        // may overwrite it.
        GiveBackThing();
        StartRoutine(ref objectParentCoroutine, TakeInHand(currentActionSystem, info));
    }

    public void stopCheckSetObjectParent() => StopRoutine(ref objectParentCoroutine);

    IEnumerator<Wait> TakeInHand(actionSystem action, actionSystem.actionInfo info)
    {
        if (info.waitTimeToParentObject > 0) yield return Wait.Seconds(info.waitTimeToParentObject);

        var (thing, reference) = (info.objectToSetParent, info.bonePositionReference);
        if (info.resetObjectPositionAndParentAfterAction) lends = action;
        // Pose and parent are noted before SetParent changes them; afterwards the way back would
        // be lost.
        action.setObjectToSetParentInfo(thing, thing.LocalPosition, thing.LocalAngles, thing.Parent);
        var hold = info.useMountPoint ? Qorvel_Utils.getMountPointTransformByName(info.mountPointName, playerTransform) : null;
        thing.SetParent(hold ?? mainAnimator?.GetBone(info.boneParent));
        var (position, rotation) = reference is null ? (Vector3.Zero, Quaternion.Identity) : (reference.LocalPosition, reference.LocalRotation);

        // Measured after the change of parent, so the distance is in the space of the hand.
        Way way = new(Vector3.Distance(thing.LocalPosition, position), info.setObjectParentSpeed, 1);
        while (thing != null && !way.IsOver && !IsThere(thing.LocalPosition, position, thing.LocalRotation, rotation))
        {
            yield return Wait.Frame;
            way.GoOn();
            thing.SetLocalPose(Vector3.Blend(thing.LocalPosition, position, way.Share), Quaternion.Blend(thing.LocalRotation, rotation, way.Share));
        }
    }

    void GiveBackThing()
    {
        // The routine is stopped first, or it would go on moving the thing after it was put back.
        // If lends is null, the thing stays where it is.
        stopCheckSetObjectParent();
        if (lends != null) lends.checkResetObjectPositionAndParentAfterAction();
        lends = null;
    }
}
