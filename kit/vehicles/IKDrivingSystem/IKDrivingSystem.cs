namespace Qorvel;

/// <summary>The seats of a vehicle, and who sits in them.</summary>
public partial class IKDrivingSystem : mainRiderSystem
{
    /// <summary>Where two seats are as good, the first one is taken.</summary>
    public List<IKDrivingInformation> IKVehiclePassengersList = [];
    public bool playerIsAlwaysDriver = true;
    /// <summary>Who uses it steers from where he stands.</summary>
    public bool canBeDrivenRemotely;
    public bool startGameInThisVehicle;
    public SceneObject playerForVehicle;
    public bool showDebugPrint;

    // the vehicle's other parts
    public SceneObject vehicle, vehicelCameraGameObject;
    public bool useCustomVehicleGameObject;
    public SceneObject customVehicleGameObject;
    public vehicleHUDManager HUDManager;
    public vehicleCameraController vehicleCameraManager;
    public vehicleWeaponSystem currentVehicleWeaponSystem;
    public vehicleGravityControl vehicleGravityManager;
    public inputActionManager actionManager;
    public Collider mainCollider;

    /// <summary>In the order in which they got on.</summary>
    [RunTime] public List<SceneObject> passengerGameObjectList = [];
    [RunTime] public List<passengerComponents> passengerComponentsList = [];
    /// <summary>The last one who took the driver's seat.</summary>
    [RunTime] public passengerComponents currentPassengerDriverComponents;
    [RunTime] public bool passengersOnVehicle;

    public override SceneObject getVehicleCameraGameObject() => vehicleCameraManager?.SceneObject;
    public override vehicleGravityControl getVehicleGravityControl() => vehicleGravityManager;
    public override SceneObject getVehicleGameObject() => vehicle;
    public override Transform getCustomVehicleTransform() => (useCustomVehicleGameObject && customVehicleGameObject != null ? customVehicleGameObject : vehicle)?.Transform;

    public vehicleHUDManager getHUDManager() => HUDManager;
    public Collider getMainCollider() => mainCollider;
    public List<SceneObject> getPassengerGameObjectList() => passengerGameObjectList;

    public int getVehicleSeatsAmount() => IKVehiclePassengersList.Count;
    public bool isVehicleFull() => passengerGameObjectList.Count == IKVehiclePassengersList.Count;
    public bool isVehicleEmpty() => passengerGameObjectList.Count == 0 || !passengersOnVehicle;
    public bool arePassengerSeatsFull() => !IKVehiclePassengersList.Exists(seat => seat.vehicleSeatInfo is { seatIsFree: true, isDriverSeat: false });
    public bool isVehicleBeingDriven() => HUDManager?.isBeingDriven ?? false;

    /// <returns>Whoever sits in the first driver's seat that is taken, or else in any seat.</returns>
    public SceneObject getcurrentDriver()
    {
        if (hidePlayerFromNPCs) return null;

        var seat = IKVehiclePassengersList.Find(s => s.vehicleSeatInfo is { isDriverSeat: true } info && info.currentPassenger != null)
            ?? IKVehiclePassengersList.Find(s => s.vehicleSeatInfo is { } info && info.currentPassenger != null);
        return seat?.vehicleSeatInfo.currentPassenger;
    }

    public bool currentDriverIsAI() =>
        IKVehiclePassengersList.Exists(s => s.vehicleSeatInfo is { isDriverSeat: true, isPassengerAI: true } info && info.currentPassenger != null);
    public IKDrivingInformation getIKVehiclePassengerInfo(SceneObject passenger) => passenger == null ? null : IKVehiclePassengersList.Find(s => s.vehicleSeatInfo?.currentPassenger == passenger);
    /// <returns>-1 without one.</returns>
    public int getDriverSeatPassengerIndex() => IKVehiclePassengersList.FindIndex(s => s.vehicleSeatInfo is { isDriverSeat: true });

    /// <summary>Free or not; the earlier one of two as near.</summary>
    /// <returns>-1 without seats.</returns>
    public int getClosestSeatToPassengerIndexWithoutStateCheck(SceneObject passenger)
    {
        var nearest = IKVehiclePassengersList.MinBy(s => Vector3.DistanceSquared(s.vehicleSeatInfo.seatTransform.Position, passenger.Transform.Position));
        return IKVehiclePassengersList.IndexOf(nearest);
    }

    public void setCanBeDrivenRemotelyState(bool state) => canBeDrivenRemotely = state;
    public bool getCanBeDrivenRemotelyValue() => canBeDrivenRemotely;
}
