namespace Qorvel;

/// <summary>Takes characters on board and lets them off.</summary>
public partial class IKDrivingSystem
{
    public bool playerVisibleInVehicle = true;
    public bool hidePlayerWeaponsWhileDriving;
    public bool hidePlayerFromNPCs;
    public bool drawFireWeaponIfCarryingPreviously = true, drawMeleeWeaponIfCarryingPreviously = true;
    /// <summary>The animation from which a body finds back onto its feet.</summary>
    public int resetAnimatorDrivingStateID = 666777;

    public bool vehicleCanBeStolen, checkIfStealerSelectingDriverSeat;
    public bool useRemoteEventsOnPreviuosDriverOnSteal;
    public List<string> remoteEventsOnPreviuosDriverOnStealList = [];

    public bool useEventOnDriverGetOn;
    public EventList<SceneObject> eventOnDriverGetOn = new();
    public bool useEventOnDriverGetOff;
    public EventList<SceneObject> eventOnDriverGetOff = new();
    public bool sendPlayersEnterExitTriggerToEvent;
    public EventList<SceneObject> eventToSendPlayersEnterTriggerToEvent = new(), eventToSendPlayersExitTriggerToEvent = new();
    public bool useRemoteEventsOnPassengers;
    public List<string> remoteEventNameListGetOn = [], remoteEventNameListGetOff = [];

    public override void setPlayerVisibleInVehicleState(bool state) => playerVisibleInVehicle = state;

    /// <summary>Gives who isn't on board a seat, and who is a place to get off.</summary>
    /// <returns>Zero for a seat; (-1, -1, -1) when there is none, or no place.</returns>
    public Vector3 getPassengerGetOffPosition(SceneObject passenger) => new(-1);
    /// <returns>Whether it was the driver's seat.</returns>
    public bool startOrStopVehicle(SceneObject passenger, Transform passengerParent, Vector3 normal, Vector3 nextPosition) => false;
    public void checkTriggerInfo(Collider col, bool isEnter) { }
    public void setDriverExternally(SceneObject currentDriver) { }
    public void setPassengerExternally(SceneObject currentPassenger) { }
    public void setPlayerToStartGameOnThisVehicle(SceneObject newPlayer) { }
    public void getOffFromVehicle() { }
    public void getOffFromVehicleToDriverAI() { }
}
