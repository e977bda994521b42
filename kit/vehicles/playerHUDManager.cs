namespace Qorvel;

/// <summary>What a driver sees of the vehicle's health, fuel and speed, and which parts of a player's own HUD are shown meanwhile.</summary>
public class playerHUDManager : Behaviour
{
    public string playerHUDName = "Player Info", playerBarsName = "Player Bars", playerModeName = "Player Mode";
    public List<HUDElementInfo> HUDElementInfoList = [];
    public SceneObject playerHUD, vehicleHUD;
    public SceneObject freeInteractionDeviceCursor;
    public SceneObject vehicleControlsMenu, vehicleControlsMenuElement;
    public vehicleHUDElements hudElements = new();

    [RunTime] public SceneObject currentVehicle;
    [RunTime] public vehicleHUDManager currentVehicleHUDManager;
    [RunTime] public bool fingerPressingTouchPanel;

    public void setCurrentVehicleHUD(SceneObject vehicle) { }
    public void enableOrDisableVehicleHUD(bool state) { }
    public void enableOrDisableHUD(bool state) { }
    public void enableOrDisableHUDElement(string elementName, bool state, bool usedFromEditor) { }
    public void setFreeInteractionDeviceCursorActiveState(bool state) { }
    public void setControlList(inputActionManager manager) { }
    public void openOrCloseControlsMenu(bool state) { }
    public vehicleHUDElements getHudElements() => hudElements;
    public SceneObject getVehicleCursor() => hudElements.vehicleCursor;

    public class HUDElementInfo
    {
        public string Name = "";
        public bool HUDElementEnabled = true;
        public SceneObject HUDElementGameObject;
    }

    /// <summary>The parts of the panel that every vehicle fills.</summary>
    public class vehicleHUDElements
    {
        public Slider vehicleHealth, vehicleBoost, vehicleFuel, vehicleAmmo;
        public Label weaponName, ammoInfo, currentSpeed;
        public SceneObject healthContent, energyContent, ammoContent, fuelContent, speedContent, vehicleCursor;
        public Texture defaultVehicleCursor;
        public Color defaultVehicleCursorColor;
        public Vector2 defaultVehicleCursorSize;
    }
}
