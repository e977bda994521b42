namespace Qorvel;

/// <summary>A lift: it shuts its doors, takes whoever is inside to another floor, and opens them again.</summary>
public partial class elevatorSystem : Carrier
{
    /// <summary>Metres and degrees from the floor at which it has been reached, and seconds after which it counts as reached all the same.</summary>
    const float Near = .02f, Late = .5f;

    public bool elevatorSystemEnabled = true;
    public List<floorInfo> floors = [];
    /// <summary>Where it stands, or is going to.</summary>
    public int currentFloor;
    /// <summary>Metres a second.</summary>
    public float elevatorSpeed = 20;
    /// <summary>The cabin's own; each floor may have another one before the shaft.</summary>
    public SceneObject insideElevatorDoor;
    public bool useEventsOnMoveStartAndEnd;
    public EventList eventOnMoveStart = new(), eventOnMoveEnd = new();
    public mapObjectInformation mapObjectInformationManager;
    public bool changeIconFloorWhenMoving;

    [RunTime] public bool moving;
    /// <summary>It goes as soon as the doors are shut.</summary>
    [RunTime] public bool closingDoors;
    /// <summary>The last one who called it found the door locked where it stands.</summary>
    [RunTime] public bool lockedElevator;
    /// <summary>1 up, -1 down.</summary>
    [RunTime] public int currentDirectionToMove = 1;
    [RunTime] public int previousFloorIndex;
    [RunTime] public doorSystem insideElevatorDoorSystem;

    /// <summary>Whoever rode in it has arrived by the time that he goes on with the game.</summary>
    [Kept] int Stands
    {
        get => currentFloor;
        set
        {
            if (floors.ElementAtOrDefault(value) is not { floorPosition: { } place }) return;

            currentFloor = value;
            Transform.SetLocalPose(place.LocalPosition, place.LocalRotation);
        }
    }

    Routine elevatorMovement;
    bool shutsBehind;

    public class floorInfo
    {
        public string name = "";
        /// <summary>On its button in the cabin.</summary>
        public int floorNumber;
        /// <summary>Beside the lift, below the same object.</summary>
        public Transform floorPosition;
        /// <summary>Calls the lift from here.</summary>
        public SceneObject floorButton;
        public SceneObject outsideElevatorDoor;
        [RunTime] public doorSystem outsideElevatorDoorSystem;
        public bool useEventsOnMoveStartAndEnd;
        public EventList eventOnMoveStart = new(), eventOnMoveEnd = new();
    }

    /// <summary>Also while it shuts.</summary>
    public bool doorsClosed => insideElevatorDoorSystem is not { } door || (door.moving ? door.exit : door.isDoorClosed());

    protected override void OnEnable()
    {
        // it was put away between two floors
        if (moving) StartRoutine(ref elevatorMovement, moveElevator());
    }

    protected override void OnStart()
    {
        mapObjectInformationManager ??= Get<mapObjectInformation>();
        insideElevatorDoorSystem ??= insideElevatorDoor?.Get<doorSystem>();
    }

    protected override void OnFrame()
    {
        if (shutsBehind && !moving && !closingDoors) shutsBehind = IsEmpty && !AllShut(currentFloor);
        if (!closingDoors || !AllShut(previousFloorIndex)) return;

        closingDoors = false;
        StartRoutine(ref elevatorMovement, moveElevator());
    }

    public void setElevatorSystemEnabledState(bool state) => elevatorSystemEnabled = state;

    public void nextFloor()
    {
        if (elevatorSystemEnabled) GoFromWithin(currentFloor + 1);
    }

    public void previousFloor()
    {
        if (elevatorSystemEnabled) GoFromWithin(currentFloor - 1);
    }

    /// <summary>There and back, by turns.</summary>
    public void moveBetweenTwoPositions()
    {
        if (!elevatorSystemEnabled) return;

        GoFromWithin(currentFloor + currentDirectionToMove);
        currentDirectionToMove = -currentDirectionToMove;
    }

    public bool goToNumberFloor(int floorNumber) => elevatorSystemEnabled && floorNumber != currentFloor && GoFromWithin(floorNumber);

    /// <summary>Comes to whoever pressed a floor's button; where it stands already, its doors open or shut.</summary>
    public void callElevator(SceneObject button)
    {
        if (!elevatorSystemEnabled || moving || button == null) return;

        int called = floors.FindIndex(floor => floor.floorButton == button);
        if (called < 0) return;

        lockedElevator = LandingDoor(closingDoors ? previousFloorIndex : currentFloor) is { locked: true };
        if (lockedElevator) return;

        if (called != currentFloor) Go(called);
        else if (!closingDoors) openOrCloseElevatorDoors();
    }

    /// <remarks>Never before an empty shaft.</remarks>
    public void openOrCloseElevatorDoors()
    {
        if (moving || closingDoors) return;

        shutsBehind = false;
        insideElevatorDoorSystem?.changeDoorsStateByButton();
        LandingDoor(currentFloor)?.openOrCloseElevatorDoor();
    }

    public void checkEventsOnMove(bool state)
    {
        if (useEventsOnMoveStartAndEnd) (state ? eventOnMoveStart : eventOnMoveEnd).Call();
    }

    bool GoFromWithin(int floor)
    {
        if (!inside || moving || floor < 0 || floor >= floors.Count || !CanShut(insideElevatorDoorSystem)
            || !CanShut(LandingDoor(closingDoors ? previousFloorIndex : currentFloor))) return false;

        Go(floor);
        return true;
    }

    void Go(int floor)
    {
        // whoever changes his mind before the doors are shut hasn't moved yet
        if (!closingDoors) previousFloorIndex = currentFloor;
        (currentFloor, closingDoors) = (floor, true);
    }

    static bool CanShut(doorSystem door) => door is null || door.isDoorClosed() || !door.locked && !door.disableDoorOpenCloseAction;

    /// <summary>Tells the doors again and again: whoever stands in one may keep it open for a while.</summary>
    bool AllShut(int floor) => Shut(insideElevatorDoorSystem, isLanding: false) & Shut(LandingDoor(floor), isLanding: true);

    static bool Shut(doorSystem door, bool isLanding)
    {
        if (door == null || door.isDoorClosed()) return true;

        if (door.isDoorOpened()) Turn(door, isLanding);
        return false;
    }

    static void Turn(doorSystem door, bool isLanding)
    {
        if (isLanding) door.openOrCloseElevatorDoor();
        else door.changeDoorsStateByButton();
    }

    doorSystem LandingDoor(int floor)
    {
        if (floor < 0 || floor >= floors.Count) return null;

        var info = floors[floor];
        return info.outsideElevatorDoorSystem ??= info.outsideElevatorDoor?.Get<doorSystem>();
    }

    IEnumerator<Wait> moveElevator()
    {
        moving = true;
        var floor = floors[currentFloor];
        var goal = floor.floorPosition;
        var start = Transform.LocalPosition;
        bool turns = Quaternion.Angle(goal.LocalRotation, Quaternion.Identity) > 0 || Quaternion.Angle(Transform.LocalRotation, Quaternion.Identity) > 0;
        float seconds = elevatorSpeed > 0 ? Vector3.Distance(Transform.Position, goal.Position) / elevatorSpeed : 0;
        // also when somebody outside has called it
        setAllPlayersParent(Transform);
        checkEventsOnMove(true);
        if (floor.useEventsOnMoveStartAndEnd) floor.eventOnMoveStart.Call();

        float passed = 0;
        do
        {
            yield return Wait.Frame;
            passed += Time.FrameTime;
            float share = seconds > 0 ? Math.Min(passed / seconds, 1) : 1;
            Transform.LocalPosition = Vector3.Lerp(start, goal.LocalPosition, share);
            if (turns) Transform.LocalRotation = Quaternion.Blend(Transform.LocalRotation, goal.LocalRotation, share);
        }
        while (passed <= seconds + Late
            && (Vector3.Distance(Transform.LocalPosition, goal.LocalPosition) > Near || Quaternion.Angle(Transform.LocalRotation, goal.LocalRotation) > Near));
        yield return Wait.Frame;

        moving = false;
        setAllPlayersParent(null);
        if (insideElevatorDoorSystem is { } door && door.isDoorClosed()) Turn(door, isLanding: false);
        if (LandingDoor(currentFloor) is { } landing && landing.isDoorClosed()) Turn(landing, isLanding: true);
        if (changeIconFloorWhenMoving) mapObjectInformationManager?.changeMapObjectIconFloorByPosition();
        checkEventsOnMove(false);
        if (floor.useEventsOnMoveStartAndEnd) floor.eventOnMoveEnd.Call();
    }
}
