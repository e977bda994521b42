namespace Qorvel;

/// <summary>Lets the character become a ball, or another thing that one drives, and himself again.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class playerSphereModeSystem : Behaviour
{
    public bool sphereModeEnabled;
    public string defaultVehicleStateName = "Sphere";
    public List<vehicleInfo> vehicleInfoList = [];
    public bool showDebugPrint;

    public playerController playerManager;
    public gravitySystem gravityManager;
    public usingDevicesSystem usingDevicesManager;
    public overrideElementControlSystem mainOverrideElementControlSystem;

    [RunTime] public bool usingSphereMode;

    public void setSphereModeActiveState(bool state) { }
    public void toggleSphereModeActiveState() { }
    public void setCurrentVehicleInfo(string newVehicleInfoName) { }

    /// <summary>What he can become.</summary>
    public class vehicleInfo
    {
        public string Name = "";
        public bool playerVisibleInVehicle, adjustVehicleParentToPlayerPosition;
        public bool ejectPlayerWhenDestroyed = true;
        public bool controlWithOverrideSystem;
        public bool setVehicleRotationWheGetOn = true;
        public bool resetCameraRotationWhenGetOn, destroyVehicleOnStopUse;
        public SceneObject vehiclePrefab;
        public bool useEventOnVehicleInfoState;
        public EventList eventOnVehicleInfoState = new();
        public bool useEventOnVehicleDestroyed;
        public EventList eventOnVehicleDestroyed = new();

        [RunTime] public bool isCurrentVehicle;
        [RunTime] public SceneObject currentVehicleObject;
    }
}
