/*
 * Keeps the HUD panel of the vehicle a player uses, switches named parts of the player's own HUD,
 * and passes menu commands on to the vehicle. setCurrentVehicleHUD stores the vehicle and its
 * manager together; the damage, refill and infinite-stat commands reach that manager through
 * Driven, which is null unless the vehicle is being driven and not destroyed. The list of keys is
 * made in two steps: setControlList builds a line for each action to be shown, and
 * openOrCloseControlsMenu later finds the action again by the line's name to refresh its key. A
 * list must therefore be built before the menu has lines to show.
 */
namespace Qorvel;

/// <summary>What a driver sees of the vehicle's health, fuel and speed, and which parts of a player's own HUD are shown meanwhile.</summary>
public class playerHUDManager : Behaviour
{
    /// <summary>
    /// Each must equal the Name of an entry in HUDElementInfoList, or the calls that use it change
    /// nothing.
    /// </summary>
    public string playerHUDName = "Player Info", playerBarsName = "Player Bars", playerModeName = "Player Mode";
    public List<HUDElementInfo> HUDElementInfoList = [];
    public SceneObject playerHUD, vehicleHUD;
    public SceneObject freeInteractionDeviceCursor;
    /// <summary>A list of what the vehicle's keys do, and the line that is copied for each.</summary>
    public SceneObject vehicleControlsMenu, vehicleControlsMenuElement;
    public vehicleHUDElements hudElements = new();

    [RunTime] public SceneObject currentVehicle;
    [RunTime] public vehicleHUDManager currentVehicleHUDManager;
    /// <summary>
    /// The lines built by setControlList, which destroys them at its next call. Each bears its
    /// action's name, by which its key is looked up later.
    /// </summary>
    [RunTime] public List<SceneObject> actionList = [];
    [RunTime] public bool fingerPressingTouchPanel;

    /// <summary>The vehicle that the player drives and that obeys him.</summary>
    vehicleHUDManager Driven => currentVehicleHUDManager is { destroyed: false, isBeingDriven: true } vehicle && vehicle != null ? vehicle : null;

    protected override void OnStart()
    {
        if (vehicleControlsMenu == null) return;

        // so that it has been laid out once
        vehicleControlsMenu.Active = true;
        vehicleControlsMenu.Active = false;
    }

    public vehicleHUDElements getHudElements() => hudElements;
    public SceneObject getVehicleCursor() => hudElements.vehicleCursor;

    /// <summary>
    /// Null clears both fields. A vehicle without a vehicleHUDManager is still stored, but the
    /// commands further down then have nothing to act on.
    /// </summary>
    public void setCurrentVehicleHUD(SceneObject vehicle) =>
        (currentVehicle, currentVehicleHUDManager) = (vehicle, vehicle == null ? null : vehicle.Get<vehicleHUDManager>());

    public void enableOrDisableVehicleHUD(bool state) => vehicleHUD?.Active = state;
    public void setFreeInteractionDeviceCursorActiveState(bool state) => freeInteractionDeviceCursor?.Active = state;
    public void setTouchingMenuPanelState(bool state) => fingerPressingTouchPanel = state;
    public bool isFingerPressingTouchPanel() => fingerPressingTouchPanel;

    // parts of the player's own HUD, by name

    public void enableOrDisableHUD(bool state) => enableOrDisableHUDElement(playerHUDName, state, false);
    public void enableOrDisablePlayerBars(bool state) => enableOrDisableHUDElement(playerBarsName, state, false);
    public void enableOrDisablePlayerMode(bool state) => enableOrDisableHUDElement(playerModeName, state, false);
    public void enableHUDElement(string elementName) => enableOrDisableHUDElement(elementName, true, false);
    public void disableHUDElement(string elementName) => enableOrDisableHUDElement(elementName, false, false);
    public void enableOrDisableHUDFromEditor(bool state) => enableOrDisableHUDElement(playerHUDName, state, true);
    public void enableOrDisablePlayerBarsFromEditor(bool state) => enableOrDisableHUDElement(playerBarsName, state, true);
    public void enableOrDisablePlayerModeFromEditor(bool state) => enableOrDisableHUDElement(playerModeName, state, true);
    public void enableHUDElementFromEditor(string elementName) => enableOrDisableHUDElement(elementName, true, true);
    public void disableHUDElementFromEditor(string elementName) => enableOrDisableHUDElement(elementName, false, true);

    /// <param name="usedFromEditor">Decides for good whether the part is shown at all.</param>
    public void enableOrDisableHUDElement(string elementName, bool state, bool usedFromEditor)
    {
        foreach (var element in HUDElementInfoList)
        {
            // A part that was switched off from the editor ignores plain calls. After
            // disableHUDElementFromEditor("X"), enableHUDElement("X") skips it here, and only an
            // editor call with true shows it again. The loop goes on after a match, so entries
            // that share a name switch together.
            if (element.Name != elementName || !usedFromEditor && !element.HUDElementEnabled) continue;

            if (usedFromEditor) element.HUDElementEnabled = state;
            element.HUDElementGameObject?.Active = state;
        }
    }

    /// <summary>
    /// Tells whether the part may be shown, not whether it is visible: after disableHUDElement it
    /// is still true. An unknown name gives false.
    /// </summary>
    public bool isHUDElementEnabled(string elementName) => HUDElementInfoList.Exists(element => element.Name == elementName && element.HUDElementEnabled);

    // the list of keys

    /// <summary>Writes down what the vehicle's keys do.</summary>
    public void setControlList(inputActionManager manager)
    {
        // The old lines go before the check for null, so a call without a manager leaves the list
        // empty.
        foreach (var line in actionList) line.Destroy();
        actionList.Clear();
        if (vehicleControlsMenuElement is not { } template || manager == null) return;

        // Template and menu are active only while the lines are copied and the bar is set. Both
        // end inactive, so a menu that was open is closed by this.
        template.Active = true;
        vehicleControlsMenu?.Active = true;
        foreach (var group in manager.multiAxesList)
            foreach (var action in group.axes)
                if (action.showInControlsMenu) actionList.Add(Line(template, action));
        if (vehicleControlsMenu?.GetBelow<ScrollBar>() is { } bar) bar.Value = 1;
        vehicleControlsMenu?.Active = false;
        template.Active = false;
    }

    public void openOrCloseControlsMenu(bool state)
    {
        vehicleControlsMenu?.Active = state;
        // Without an input manager the menu still opens, with the keys that Line wrote.
        if (!state || inputManager.Instance is not { } table) return;

        // as the device in hand calls them
        foreach (var line in actionList)
            if (table.ActionCalled(line.Name) != null && line.Transform.Children is [_, var key, ..])
                key.SceneObject.GetBelow<Label>()?.Text = table.LabelOf(line.Name);
    }

    /// <summary>
    /// Asks the vehicle's riding system to close the menu rather than hiding it here. It doesn't go
    /// through Driven, so it also reaches a vehicle that nobody drives any more.
    /// </summary>
    public void closeControlsMenu() => currentVehicleHUDManager?.IKDrivingManager?.openOrCloseControlsMenu(false);

    // what menus and tests do to the vehicle that is driven

    public void destroyCurrentVehicle() => Driven?.destroyVehicle();
    /// <summary>
    /// Driven is evaluated anew at each call. If it is null the amount is dropped, not kept for the
    /// next vehicle.
    /// </summary>
    public void damageCurrentVehicle(float amount) => Driven?.damageVehicle(amount);
    public void takeEnergyCurrentVehicle(float amount) => Driven?.removeEnergy(amount);
    public void takeFuelCurrentVehicle(float amount) => Driven?.removeFuel(amount);
    public void giveHealthCurrentVehicle(float amount) => Driven?.getHealth(amount);
    public void giveEnergyCurrentVehicle(float amount) => Driven?.getEnergy(amount);
    public void giveFuelCurrentVehicle(float amount) => Driven?.getFuel(amount);
    public void setInfiniteHealthCurrentVehicleState(bool state) => Driven?.setInvencibleState(state);
    public void setInfiniteEnergyCurrentVehicleState(bool state) => Driven?.setInfiniteEnergyState(state);
    public void setInfiniteFuelCurrentVehicleState(bool state) => Driven?.setInfiniteFuelState(state);

    public void setInfiniteStatCurrentVehicleState(bool state)
    {
        setInfiniteHealthCurrentVehicleState(state);
        setInfiniteEnergyCurrentVehicleState(state);
        setInfiniteFuelCurrentVehicleState(state);
    }

    /// <summary>
    /// Relies on the order of the template's children: the first holds the label for the action's
    /// name, the second the one for its key. A missing child or label is passed over.
    /// </summary>
    static SceneObject Line(SceneObject template, ActionCaller.Axes action)
    {
        var line = template.Clone(template.Transform.Position, Quaternion.Identity, template.Transform.Parent);
        (line.Name, line.Transform.LocalScale) = (action.Name, Vector3.One);
        var parts = line.Transform.Children;
        if (parts.Count > 0 && parts[0].SceneObject.GetBelow<Label>() is { } name) name.Text = action.Name;
        // Taken from the action's own keyButton; opening the menu overwrites it where the input
        // manager knows the action.
        if (parts.Count > 1 && parts[1].SceneObject.GetBelow<Label>() is { } key) key.Text = inputManager.Readable(KeyLabels.Of(action.keyButton));
        return line;
    }

    public class HUDElementInfo
    {
        public string Name = "";
        /// <summary>
        /// Changed only by calls with usedFromEditor; plain calls read it and switch just the
        /// object.
        /// </summary>
        public bool HUDElementEnabled = true;
        public SceneObject HUDElementGameObject;
    }

    /// <summary>The parts of the panel that every vehicle fills.</summary>
    public class vehicleHUDElements
    {
        /// <summary>
        /// Handed out through getHudElements; nothing in this class writes their values.
        /// </summary>
        public Slider vehicleHealth, vehicleBoost, vehicleFuel, vehicleAmmo;
        public Label weaponName, ammoInfo, currentSpeed;
        public SceneObject healthContent, energyContent, ammoContent, fuelContent, speedContent, vehicleCursor;
        public Texture defaultVehicleCursor;
        public Color defaultVehicleCursorColor;
        public Vector2 defaultVehicleCursorSize;
    }
}
