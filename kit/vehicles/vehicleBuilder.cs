namespace Qorvel;

/// <summary>Makes a new vehicle from a finished one: other meshes for its parts, and other settings.</summary>
public class vehicleBuilder : Behaviour
{
    public string vehicleName = "";
    public SceneObject vehicle, vehicleCamera;
    public vehicleHUDManager mainVehicleHUDManager;
    public List<vehiclePartInfo> vehiclePartInfoList = [];
    public List<vehicleSettingsInfo> vehicleSettingsInfoList = [];

    public void setVehicleName(string newName) => vehicleName = newName;

    public void buildVehicle()
    {
        foreach (var part in vehiclePartInfoList) part.Build();
        if (vehicle != null) vehicle.Name = vehicleName + " Controller";
        if (vehicleCamera != null) vehicleCamera.Name = vehicleName + " Camera";
        SceneObject.Name = vehicleName;
        if (mainVehicleHUDManager is { } hub)
        {
            hub.setVehicleName(vehicleName);
            hub.setVehicleParts();
            Log.Info("New Vehicle Build: " + hub.getVehicleName());
        }
        adjustVehicleSettingsFromEditor();
    }

    public void adjustVehicleSettingsFromEditor()
    {
        foreach (var setting in vehicleSettingsInfoList)
        {
            if (setting.useBoolState) setting.eventToSetBoolState.Call(setting.boolState);
            if (setting.useFloatValue) setting.eventToSetFloatValue.Call(setting.floatValue);
        }
    }

    public class vehiclePartInfo
    {
        public string Name = "";
        /// <summary>Otherwise nothing is left of it.</summary>
        public bool useVehiclePart = true;
        public Transform vehicleMeshParent;
        public SceneObject currentVehicleMesh;
        /// <summary>A template; without one the part stays as it is.</summary>
        public SceneObject newVehicleMesh;
        /// <summary>What goes together with the present mesh.</summary>
        public List<SceneObject> extraVehiclePartMeshesList = [];
        public bool useEventOnUseVehiclePartEnabled, useEventOnUseVehiclePartDisabled;
        public EventList eventOnUseVehiclePartEnabled = new(), eventOnUseVehiclePartDisabled = new();

        internal void Build()
        {
            if (!useVehiclePart || newVehicleMesh != null)
            {
                // the vehicle is asked for its parts in the same frame
                currentVehicleMesh?.DestroyNow();
                foreach (var extra in extraVehiclePartMeshesList) extra?.DestroyNow();
                extraVehiclePartMeshesList.Clear();
                currentVehicleMesh = null;
                if (useVehiclePart)
                {
                    currentVehicleMesh = newVehicleMesh.Clone(vehicleMeshParent.Position, vehicleMeshParent.Rotation, vehicleMeshParent);
                    currentVehicleMesh.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
                }
                newVehicleMesh = null;
            }
            if (useVehiclePart ? useEventOnUseVehiclePartEnabled : useEventOnUseVehiclePartDisabled) (useVehiclePart ? eventOnUseVehiclePartEnabled : eventOnUseVehiclePartDisabled).Call();
        }
    }

    public class vehicleSettingsInfo
    {
        public string Name = "";
        public bool useBoolState, boolState;
        public EventList<bool> eventToSetBoolState = new();
        public bool useFloatValue;
        public float floatValue;
        public EventList<float> eventToSetFloatValue = new();
    }
}
