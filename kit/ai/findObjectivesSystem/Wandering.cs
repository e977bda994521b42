/*
 * Sends a character from one random place to the next, with a rest before each.
 * DecideWhetherToWander settles whether it starts out as a wanderer, and OnFrame then drives
 * checkWanderState. The flag waitingToCalculateNextWanderPosition divides the two phases: while it
 * is set the rest runs, until SetOut looks for ground that the navigation accepts; while it is
 * clear the character walks, until RestBeforeNextPlace begins the next rest. An enemy in sight or
 * a partner breaks the cycle off.
 */
namespace Qorvel;

/// <summary>Walks to random places, for whoever has no patrol.</summary>
public partial class findObjectivesSystem
{
    public class wanderingInfo
    {
        public string Name = "";
        public bool isCurrentState;
        public EventList eventOnWanderPositionReached = new();
    }

    public bool wanderEnabled;
    // from the first number to the second
    public Vector2 delaySecondsToWanderToRandomPositionRange;
    public Vector2 wanderPositionRange;
    public bool useMaxDistanceToWanderFromInitialPosition;
    public float maxDistanceToWanderFromInitialPosition;
    public bool wanderAlwaysFartherFromInitialPosition;
    /// <summary>The ground.</summary>
    public int layerMaskToRaycastToWander;
    public bool useCustomMovementSpeedOnWonder;
    public float movementSpeedOnWander;
    public bool useRandomMovementSpeedOnWander;
    public Vector2 randomRangeMovementSpeedOnWander;

    public bool useEventOnWanderPositionReached;
    public EventList eventOnWanderPositionReached = new();
    public bool useEventsOnInterruptWanderState;
    public EventList eventsOnInterruptWanderState = new();
    public bool useEventsOnWanderingInfoListOnPositionReached;
    public List<wanderingInfo> wanderingInfoList = [];

    /// <summary>
    /// wanderStateActive is set with the first rest and stays set through the walks until
    /// disableWanderValues clears it.
    /// </summary>
    [RunTime] public bool wanderStatePaused, wanderStateActive;
    [RunTime] public wanderingInfo currentWanderingInfo;

    bool originalWanderEnabled, waitingToCalculateNextWanderPosition, checkingIfWanderPositionReached;
    Vector3 startPosition;
    float lastTimeWanderPositionCalculated, currentWaitTimeToCalculateNextWanderPosition, lastWanderPositionDistance;

    public void setWanderEnabledState(bool state) => wanderEnabled = state;
    public void setOriginalWanderEnabled() => wanderEnabled = originalWanderEnabled;

    public void setWanderStatePaused(bool state)
    {
        // The pause leaves the flags and the clock of the rest alone: a rest of 5 s begun at 10
        // and paused from 12 to 20 is over at the first check after the pause.
        wanderStatePaused = state;
        Log.Info($"{state}");
    }

    /// <summary>Where several have the name, the last one counts.</summary>
    public void setWanderingInfoState(string stateName)
    {
        foreach (var info in wanderingInfoList)
        {
            info.isCurrentState = info.Name == stateName;
            if (info.isCurrentState) currentWanderingInfo = info;
        }
    }

    /// <summary>One frame of an idle mind: waits a while, then goes to the next place.</summary>
    public void checkWanderState()
    {
        if (!wanderEnabled || wanderStatePaused || checkingNoiseActive || runningAwayFromPosition || turnBasedCombatActionActive) return;

        // An enemy leaves wanderEnabled set, so wandering resumes once onSpotted is false. A
        // partner without an enemy clears it, and then it takes a setter such as
        // setOriginalWanderEnabled to bring wandering back.
        if (onSpotted || partnerFound)
        {
            if (wanderStateActive) disableWanderValues();
            if (!onSpotted) wanderEnabled = false;
            return;
        }

        if (waitingToCalculateNextWanderPosition)
        {
            if (Time.Now > lastTimeWanderPositionCalculated + currentWaitTimeToCalculateNextWanderPosition) SetOut();
        }
        // a place beside a wall is reached where no path leads nearer
        else if (!AINavMeshManager.isFollowingTarget() || AINavMeshManager.IsAtEndOfPath) RestBeforeNextPlace();
    }

    public void disableWanderValues()
    {
        // With checkingIfWanderPositionReached cleared, the next rest calls no event of arrival,
        // as the walk was broken off.
        waitingToCalculateNextWanderPosition = checkingIfWanderPositionReached = wanderStateActive = false;
        lastTimeWanderPositionCalculated = Time.Now;
        if (useCustomMovementSpeedOnWonder) AINavMeshManager.disableCustomNavMeshSpeed();
    }

    public void checkIfInterruptWanderState()
    {
        if (!wanderEnabled) return;

        if (wanderStateActive) disableWanderValues();
        // Reached for an enabled wanderer even before its first rest, when there are no values to
        // clear.
        checkIfUseEventsOnInterruptWanderState();
    }

    public void checkIfUseEventsOnInterruptWanderState()
    {
        if (useEventsOnInterruptWanderState) eventsOnInterruptWanderState.Call();
    }

    public void disableWanderState()
    {
        // This has to come first: it does nothing once wanderEnabled is false, and the events
        // would not be called.
        checkIfInterruptWanderState();
        wanderEnabled = false;
    }

    /// <summary>Whoever walks a patrol doesn't wander.</summary>
    void DecideWhetherToWander()
    {
        // This has to precede the next line. The cleared flag is then remembered as the original
        // one, so setOriginalWanderEnabled doesn't send a patrolling character wandering.
        if (AIPatrolManager != null && !AIPatrolManager.isPatrolPaused() && AIPatrolManager.SceneObject.ActiveInScene) wanderEnabled = false;
        (originalWanderEnabled, startPosition) = (wanderEnabled, AITransform.Position);
    }

    void RestBeforeNextPlace()
    {
        lastTimeWanderPositionCalculated = Time.Now;
        currentWaitTimeToCalculateNextWanderPosition = Chance.Range(delaySecondsToWanderToRandomPositionRange);
        waitingToCalculateNextWanderPosition = wanderStateActive = true;
        AINavMeshManager.removeTarget();
        // False before the first place has been found and after an interruption, when the
        // character rests without having arrived anywhere.
        if (!checkingIfWanderPositionReached) return;

        if (useEventOnWanderPositionReached) eventOnWanderPositionReached.Call();
        if (!useEventsOnWanderingInfoListOnPositionReached) return;

        // Without an earlier call of setWanderingInfoState the entry flagged in the list is taken,
        // and the last of several, as there. It is then kept, so changing the flags alone has no
        // further effect.
        currentWanderingInfo ??= wanderingInfoList.FindLast(info => info.isCurrentState);
        currentWanderingInfo?.eventOnWanderPositionReached.Call();
    }

    void SetOut()
    {
        waitingToCalculateNextWanderPosition = false;
        // When no attempt finds a place, the wait is already over and the rest has removed the
        // target, so the next check begins another rest with a newly drawn length.
        for (int i = 0; i < Attempts; i++)
        {
            if (!FindPlaceToWander(out var ground)) continue;

            lastWanderPositionDistance = Vector3.Distance(ground.Point, HomePosition);
            // The target lies 0.3 off the ground along its normal: above level ground at height 2
            // it is at 2.3.
            GoToPlace(ground.Point + ground.Normal * .3f);
            AINavMeshManager.setTargetType(false, true);
            AINavMeshManager.setPatrolState(false);
            if (useCustomMovementSpeedOnWonder)
                AINavMeshManager.enableCustomNavMeshSpeed(useRandomMovementSpeedOnWander
                    ? Chance.Range(randomRangeMovementSpeedOnWander) : movementSpeedOnWander);
            else AINavMeshManager.disableCustomNavMeshSpeed();
            checkingIfWanderPositionReached = true;
            return;
        }
    }

    /// <summary>
    /// A character with a parent has its home at the parent's present position, so the home moves
    /// along with the parent.
    /// </summary>
    Vector3 HomePosition => AIParent == null ? startPosition : AIParent.Position;

    bool FindPlaceToWander(out Hit ground)
    {
        ground = default;
        if (wanderAlwaysFartherFromInitialPosition && Vector3.Distance(AITransform.Position, HomePosition) < lastWanderPositionDistance) return false;

        var place = Chance.InCircle * Chance.Range(wanderPositionRange);
        Vector3 offset = new(place.X, 0, place.Y), center = AITransform.Position;
        // The limit changes the centre too. With a maximum of 5, an offset of 8 is cut to 5 and
        // counted from home; without the flag the full 8 are counted from where the character
        // stands.
        if (useMaxDistanceToWanderFromInitialPosition) (offset, center) = (offset.ClampLength(maxDistanceToWanderFromInitialPosition), HomePosition);
        var point = clampPositionTo2_5dMode(center + offset);
        if (!Physics.Ray(point + Vector3.Up * 2, Vector3.Down, out ground, LongDistance, layerMaskToRaycastToWander, triggers: false)) return false;
        // not onto a box or a car, but where it stands
        if (ground.Body != null && !Physics.Ray(ground.Point, Vector3.Down, out ground, LongDistance, layerMaskToRaycastToWander, triggers: false))
            return false;

        // A refusal by the navigation counts as a failed attempt, and SetOut tries another place.
        return AINavMeshManager.updateCurrentNavMeshPath(ground.Point);
    }
}
