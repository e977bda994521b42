/*
 * Ties the general seat handling of riderSeats to one vehicle, by answering its questions about
 * speed, size, gravity and obstacles from the vehicle's HUD and gravity managers. Most of these
 * answers have a fallback, so a vehicle without those managers counts as standing still and
 * undriven. The rest are lookups over the seat list and the passenger list that the base class
 * supplies, such as who drives and whether a seat is free. PassengersChanged keeps
 * passengersOnVehicle in step with the passenger list, and OnStart saves the remote-driving
 * setting that is restored whenever somebody gets off.
 */
namespace Qorvel;

/// <summary>The seats of a vehicle with controls, a camera and a health of its own.</summary>
public partial class IKDrivingSystem : riderSeats
{
    /// <summary>Who uses it steers from where he stands.</summary>
    public bool canBeDrivenRemotely;

    // the vehicle's other parts
    public SceneObject vehicle, vehicelCameraGameObject;
    public bool useCustomVehicleGameObject;
    public SceneObject customVehicleGameObject;
    public vehicleHUDManager HUDManager;
    public vehicleCameraController vehicleCameraManager;
    public vehicleWeaponSystem currentVehicleWeaponSystem;
    public vehicleGravityControl vehicleGravityManager;
    public inputActionManager actionManager;
    /// <summary>The space around it from which one gets on.</summary>
    public Collider mainCollider;

    public bool hidePlayerFromNPCs;

    // what becomes of an AI driver whose seat somebody else wants
    public bool vehicleCanBeStolen, checkIfStealerSelectingDriverSeat;
    public bool useRemoteEventsOnPreviuosDriverOnSteal;
    public List<string> remoteEventsOnPreviuosDriverOnStealList = [];

    /// <summary>
    /// Derived from the passenger list in PassengersChanged, so a change made directly here lasts
    /// until that runs again.
    /// </summary>
    [RunTime] public bool passengersOnVehicle;

    protected override bool IsDriven => isVehicleBeingDriven();
    protected override Body Weight => HUDManager?.mainRigidbody;
    /// <summary>
    /// Without a HUD manager the ground and the free places are tested against everything, not
    /// against nothing.
    /// </summary>
    protected override int Obstacles => HUDManager?.layer ?? Layers.Everything;
    protected override Vector3 Normal => vehicleGravityManager == null ? Vector3.UnitY : vehicleGravityManager.getCurrentNormal();
    protected override Vector3 HalfSize => HUDManager?.halfSize ?? default;
    /// <summary>
    /// Made positive, so that reversing at -40 counts as 40 against speed limits.
    /// </summary>
    protected override float Speed => MathF.Abs(HUDManager?.getCurrentSpeed() ?? 0);
    protected override bool HidesHud => HUDManager is { disablePlayerHUDEnabled: true };

    protected override void OnStart()
    {
        actionManager?.setInputManager();
        // Saved before the base class starts, because Switch puts this value back after a rider
        // gets off, whatever setCanBeDrivenRemotelyState has set meanwhile.
        originalCanBeDrivenRemotelyValue = canBeDrivenRemotely;
        base.OnStart();
    }

    public override SceneObject getVehicleCameraGameObject() => vehicleCameraManager?.SceneObject;
    public override vehicleGravityControl getVehicleGravityControl() => vehicleGravityManager;
    public override SceneObject getVehicleGameObject() => vehicle;
    /// <summary>
    /// The brackets let the null test cover both choices: a custom object that is switched on but
    /// not set falls back to the vehicle, and without either the result is null.
    /// </summary>
    public override Transform getCustomVehicleTransform() =>
        (useCustomVehicleGameObject && customVehicleGameObject != null ? customVehicleGameObject : vehicle)?.Transform;
    public override void setTriggerToDetect(Collider newCollider) => HUDManager?.checkTriggerInfo(newCollider, true);

    public vehicleHUDManager getHUDManager() => HUDManager;
    public Collider getMainCollider() => mainCollider;
    public List<SceneObject> getPassengerGameObjectList() => passengerGameObjectList;

    /// <summary>
    /// Either sign is enough: an empty list, or a cleared flag although the list still has entries.
    /// </summary>
    public bool isVehicleEmpty() => passengerGameObjectList.Count == 0 || !passengersOnVehicle;
    /// <summary>
    /// Driver's seats don't count. A vehicle that has no passenger seats is therefore full, even
    /// when its driver's seat is free.
    /// </summary>
    public bool arePassengerSeatsFull() => !IKVehiclePassengersList.Exists(seat => seat.vehicleSeatInfo is { seatIsFree: true, isDriverSeat: false });
    public bool isVehicleBeingDriven() => HUDManager?.isBeingDriven ?? false;

    /// <returns>Whoever sits in the first driver's seat that is taken, or else in any seat.</returns>
    public SceneObject getcurrentDriver()
    {
        // A hidden player is reported as no driver at all, and so is anybody else on board while
        // this is set.
        if (hidePlayerFromNPCs) return null;

        // With an empty driver's seat and a passenger in the back, the first search finds nothing
        // and the second returns that passenger, so the result needn't be somebody who drives.
        var seat = IKVehiclePassengersList.Find(s => s.vehicleSeatInfo is { isDriverSeat: true } info && info.currentPassenger != null)
            ?? IKVehiclePassengersList.Find(s => s.vehicleSeatInfo is { } info && info.currentPassenger != null);
        return seat?.vehicleSeatInfo.currentPassenger;
    }

    /// <summary>
    /// Unlike getcurrentDriver, this doesn't fall back to other seats: an AI in a passenger seat
    /// alone gives false.
    /// </summary>
    public bool currentDriverIsAI() =>
        IKVehiclePassengersList.Exists(s => s.vehicleSeatInfo is { isDriverSeat: true, isPassengerAI: true } info && info.currentPassenger != null);

    public void setCanBeDrivenRemotelyState(bool state) => canBeDrivenRemotely = state;
    public bool getCanBeDrivenRemotelyValue() => canBeDrivenRemotely;
    /// <param name="isPlayer">Only players can drive from afar.</param>
    public bool checkIfNotDrivenRemotely(bool isPlayer) => !isPlayer || !canBeDrivenRemotely;

    protected override void PassengersChanged() => passengersOnVehicle = passengerGameObjectList.Count > 0;
}
