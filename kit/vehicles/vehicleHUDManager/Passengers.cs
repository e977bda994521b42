namespace Qorvel;

/// <summary>Getting on and off, and being thrown out.</summary>
public partial class vehicleHUDManager
{
    public Transform passengersParent;
    /// <summary>Who may get on.</summary>
    public int layerForPassengers;
    public bool canEjectFromVehicle;
    public bool canUnlockCursor;

    public bool useEventsOnStateChanged;
    public EventList eventOnGetOn = new(), eventOnGetOff = new(), eventOnDestroyed = new(), eventOnFixDestroyedVehicle = new();
    public EventList passengerGettingOnOffEvent = new(), changeVehicleStateEvent = new();
    public bool useEventToSendPassenger;
    public EventList<SceneObject> eventToSendPassengerOnGetOn = new(), eventToSentPassengerOnGetOff = new();
    public bool useEventsToCheckIfVehicleUsedByAIOnPassengerEnterExit;
    public EventList eventToCheckIfVehicleUsedByAIOnPassengerEnter = new(), eventToCheckIfVehicleUsedByAIOnPassengerExit = new();

    /// <summary>Who is using the vehicle right now.</summary>
    [RunTime] public SceneObject currentPassenger;
    [RunTime] public bool passengersOnVehicle;
    [RunTime] public bool cursorUnlocked, interactionDisabledOnVehicle;
    /// <summary>Somebody is climbing in; the seats tell when he has arrived.</summary>
    [RunTime] public bool ignoreSettingPassengerStateActive;

    public void activateDevice() { }
    public void setCurrentPassenger(SceneObject passenger) => currentPassenger = passenger;
    public SceneObject getCurrentDriver() => IKDrivingManager?.getcurrentDriver();
    public bool currentDriverIsAI() => IKDrivingManager?.currentDriverIsAI() ?? false;
    public bool isVehicleFull() => IKDrivingManager?.isVehicleFull() ?? false;
    public List<SceneObject> getPassengerGameObjectList() => IKDrivingManager?.passengerGameObjectList ?? [];
    public void setPassengerState(bool passengerOnDriverSeat) { }
    public void ejectFromVehicle() { }
    public void setUsedByAIState(bool state) { }
    public void setVehicleInteractionTriggerState(bool state) { }
    public void setPlayerCameraParentAndPosition(Transform mainCamera, playerCamera playerCameraManager) { }
    public void setUnlockCursorState(bool state) { }
    public void disableUnlockedCursor() { }
}
