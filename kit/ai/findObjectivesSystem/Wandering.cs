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

    [RunTime] public bool wanderStatePaused, wanderStateActive;
    [RunTime] public wanderingInfo currentWanderingInfo;

    public void setWanderEnabledState(bool state) => wanderEnabled = state;
    public void setOriginalWanderEnabled() { }
    public void setWanderStatePaused(bool state) { }
    public void setWanderingInfoState(string stateName) { }
    public void disableWanderState() { }
}
