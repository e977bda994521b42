namespace Qorvel;

/// <summary>The seats of a creature or a simple vehicle, whose rider keeps his own camera.</summary>
public class QorvelSimpleRiderSystem : mainRiderSystem
{
    public string vehicleName = "";
    /// <summary>Metres that others keep away.</summary>
    public float vehicleRadius = 3;
    public SceneObject vehicleGameObject, customVehicleGameObject;
    public Transform passengerParent;
    public Body mainVehicleRigidbody;
    public inputActionManager mainInputActionManager;
    public List<IKDrivingSystem.IKDrivingInformation> IKVehiclePassengersList = [];
    public bool playerIsAlwaysDriver = true;
    public bool playerVisibleInVehicle = true;
    public bool hidePlayerWeaponsWhileDriving;
    public bool startGameInThisVehicle;
    public SceneObject playerForVehicle;

    [RunTime] public bool isBeingDriven;
    [RunTime] public List<SceneObject> passengerGameObjectList = [];

    public override SceneObject getVehicleGameObject() => vehicleGameObject;
    public override void setPlayerVisibleInVehicleState(bool state) => playerVisibleInVehicle = state;
    public override Transform getCustomVehicleTransform() => (customVehicleGameObject ??= vehicleGameObject)?.Transform;

    /// <summary>Has the character that was named last mount or dismount.</summary>
    public void setRiderState(bool state) { }
    public void setDriverExternally(SceneObject currentDriver) { }
    public void getOffFromVehicle() { }
    public SceneObject getCurrentDriver() => null;
    public bool isBeingDrivenActive() => isBeingDriven;
    public bool isVehicleFull() => false;
    public void setPlayerToStartGameOnThisVehicle(SceneObject newPlayer) { }
    public string getVehicleName() => vehicleName;
    public float getVehicleRadius() => vehicleRadius;
}
