/*
 * Refits a vehicle in place. buildVehicle exchanges the meshes part by part, renames the objects,
 * tells the hub and at last hands over the settings. That last step can also be run alone, through
 * adjustVehicleSettingsFromEditor, without touching meshes or names.
 */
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
        // Comes first, so that the hub's setVehicleParts below runs with the new meshes in place.
        foreach (var part in vehiclePartInfoList) part.Build();
        // The name "Buggy" makes "Buggy Controller", "Buggy Camera" and, for this object, plain
        // "Buggy".
        if (vehicle != null) vehicle.Name = vehicleName + " Controller";
        if (vehicleCamera != null) vehicleCamera.Name = vehicleName + " Camera";
        SceneObject.Name = vehicleName;
        if (mainVehicleHUDManager is { } hub)
        {
            hub.setVehicleName(vehicleName);
            hub.setVehicleParts();
            Log.Info("New Vehicle Build: " + hub.getVehicleName());
        }
        // Outside the test for a hub, so settings are handed over without one too.
        adjustVehicleSettingsFromEditor();
    }

    public void adjustVehicleSettingsFromEditor()
    {
        foreach (var setting in vehicleSettingsInfoList) setting.HandOver();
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
            // A part in use is exchanged only if a template waits; a part not in use gets null for
            // its new mesh, whatever the template.
            if (!useVehiclePart || newVehicleMesh != null)
            {
                currentVehicleMesh = Refit.Exchange(currentVehicleMesh, extraVehiclePartMeshesList, useVehiclePart ? newVehicleMesh : null, vehicleMeshParent);
                // The template is used up, so a second build keeps the mesh made by the first.
                newVehicleMesh = null;
            }
            // Called on each build, even if the mesh stayed as it was.
            if (useVehiclePart ? useEventOnUseVehiclePartEnabled : useEventOnUseVehiclePartDisabled)
                (useVehiclePart ? eventOnUseVehiclePartEnabled : eventOnUseVehiclePartDisabled).Call();
        }
    }

    public class vehicleSettingsInfo : Refit.Setting;
}
