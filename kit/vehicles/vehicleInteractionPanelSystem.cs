/*
 * Follows the device that usingDevicesSystem has found and, when it is a vehicle with seats,
 * offers two keys for getting in. OnPhysicsStep passes each new device to
 * setCurrentVehicleDetected, which keeps its seats in currentIKDrivingSystem and switches the
 * general use button off. The two input methods check that state, hand the player to the seats and
 * then call Forget, which clears it and switches the button on again. While the same vehicle stays
 * in reach, ShowSeats refreshes the panels in each physics step.
 */
namespace Qorvel;

/// <summary>Shows a player on foot which seats of the vehicle beside him are free, and puts him into one.</summary>
public class vehicleInteractionPanelSystem : Behaviour
{
    /// <summary>Seconds after getting off in which nobody gets on again.</summary>
    const float Pause = .3f;

    public bool vehicleInteractionEnabled = true;
    public string enterVehicleAsDriverInputName = "Enter Vehicle As Driver", enterVehicleAsPassengerInputName = "Enter Vehicle As Passenger";
    public bool showDebugPrint;
    public playerController mainPlayerController;
    public usingDevicesSystem mainUsingDevicesSystem;
    public playerInputManager mainPlayerInputManager;

    /// <summary>One for each seat beside the driver's.</summary>
    public List<SceneObject> vehicleSeatsAvailableIconList = [];
    public SceneObject vehicleDriverIconPanel, vehiclePassengerIconPanel;
    public Label vehicleDriverText, vehiclePassengerText;
    /// <summary>Shown while there is room.</summary>
    public SceneObject vehicleFullPanel;

    [RunTime] public bool vehicleDetected;
    [RunTime] public SceneObject currentVehicleGameObject;
    [RunTime] public IKDrivingSystem currentIKDrivingSystem;

    /// <summary>
    /// Compared with the device in reach, so that detection runs on a change and not in each step.
    /// It is noted for things that are no vehicles as well.
    /// </summary>
    SceneObject previousDeviceDetected;

    protected override void OnPhysicsStep()
    {
        if (!vehicleInteractionEnabled || mainPlayerController is null || mainUsingDevicesSystem is null) return;

        if (mainPlayerController.driving || !mainUsingDevicesSystem.anyDeviceDetected())
        {
            // Asks for vehicleDetected first, so the use button is handed back once and not in
            // every step spent driving or away from devices.
            if (vehicleDetected) Forget();
            return;
        }
        if (mainUsingDevicesSystem.objectToUse is var device && device != previousDeviceDetected)
        {
            previousDeviceDetected = device;
            setCurrentVehicleDetected(device);
        }
        // somebody else may take a seat, or leave it
        else if (currentIKDrivingSystem != null) ShowSeats();
    }

    protected override void OnDisable()
    {
        if (vehicleDetected) Forget();
    }

    /// <summary>These two keys stand for the one with which other things are used.</summary>
    public void setCurrentVehicleDetected(SceneObject vehicle)
    {
        if (!vehicleInteractionEnabled) return;

        (currentVehicleGameObject, vehicleDetected) = (vehicle, false);
        // Clears the last vehicle and gives the use button back before looking at the new object.
        // Going from a car straight to a door therefore leaves the door usable.
        currentIKDrivingSystem = null;
        mainUsingDevicesSystem?.setUseDeviceButtonEnabledState(true, this);
        if (vehicle == null || !applyDamage.isVehicle(vehicle)) return;

        vehicleDetected = true;
        // Looks on the object itself first, then on the vehicle it belongs to, since the device
        // found may be a mere part. Without seats vehicleDetected stays true, but MayGetOn is
        // false and the use button stays on.
        if ((vehicle.Get<vehicleHUDManager>() ?? applyDamage.getVehicle(vehicle)?.Get<vehicleHUDManager>())?.getIKDrivingSystem() is not { } seats) return;

        currentIKDrivingSystem = seats;
        // The driver's seat has its own icon and is left out here: with 4 seats, icons 0 to 2 are
        // shown and any further ones hidden.
        for (int i = 0; i < vehicleSeatsAvailableIconList.Count; i++) vehicleSeatsAvailableIconList[i]?.Active = i < seats.getVehicleSeatsAmount() - 1;
        ShowSeats();
        mainUsingDevicesSystem.setUseDeviceButtonEnabledState(false, this);
    }

    public void inputEnterOnVehicleAsDriver()
    {
        // Comes before MayGetOn, because a player on his way in already has a seat and would be
        // refused there; the key press is used up by turning back.
        if (TurnsBack()) return;
        if (!MayGetOn || currentIKDrivingSystem.isVehicleBeingDriven()) return;

        // A last time of -1 or less skips the pause. After getting off at 10.0, presses before
        // 10.3 are dropped.
        if (mainPlayerController.getLastTimeDriving() is > -1 and var left && Time.Now < left + Pause)
        {
            Log.If(showDebugPrint, "trying to enter again on vehicle after getting off in a short amount of time, cancelling");
            return;
        }
        currentIKDrivingSystem.setDriverExternally(mainPlayerController.SceneObject);
        Forget();
    }

    /// <summary>That key leads out again as well.</summary>
    public void inputEnterOnVehicleAsPassenger()
    {
        if (!vehicleInteractionEnabled || mainPlayerController is null) return;

        if (TurnsBack()) return;
        // While he is driving, vehicleDetected has been cleared, so the vehicle comes from the
        // player and not from currentVehicleGameObject.
        if (mainPlayerController.driving) Use(mainPlayerController.getCurrentVehicle());
        else if (MayGetOn && !currentIKDrivingSystem.arePassengerSeatsFull())
        {
            currentIKDrivingSystem.setPassengerExternally(mainPlayerController.SceneObject);
            Forget();
        }
    }

    /// <summary>Whoever is still on his way in stays out.</summary>
    bool TurnsBack()
    {
        // A vehicle in currentTemporaVehicle while driving is still false marks the time of
        // climbing in.
        if (!vehicleInteractionEnabled || mainPlayerController is not { driving: false, currentTemporaVehicle: { } vehicle }) return false;

        Use(vehicle);
        return true;
    }

    void Use(SceneObject vehicle)
    {
        if (vehicle == null) return;

        // The list is emptied first and the vehicle set next, so that the use call meets this
        // vehicle and not another device in reach.
        mainUsingDevicesSystem.clearDeviceList();
        mainUsingDevicesSystem.setCurrentVehicle(vehicle);
        mainUsingDevicesSystem.useCurrentDevice(vehicle);
    }

    /// <summary>
    /// The null test has to stand before isVehicleFull and IsClimbingIn, both of which read
    /// currentIKDrivingSystem.
    /// </summary>
    bool MayGetOn => vehicleInteractionEnabled && vehicleDetected && currentIKDrivingSystem != null && !mainPlayerController.driving
        && !currentIKDrivingSystem.isVehicleFull() && !IsClimbingIn;
    /// <summary>
    /// The seats already hold an entry for this player, so a second press must not give him another
    /// seat.
    /// </summary>
    bool IsClimbingIn => currentIKDrivingSystem.getIKVehiclePassengerInfo(mainPlayerController.SceneObject) is not null;

    /// <summary>
    /// Needs currentIKDrivingSystem to be set; both callers see to that.
    /// </summary>
    void ShowSeats()
    {
        var seats = currentIKDrivingSystem;
        vehiclePassengerIconPanel?.Active = !seats.arePassengerSeatsFull();
        vehicleDriverIconPanel?.Active = !seats.isVehicleBeingDriven();
        vehicleFullPanel?.Active = !seats.isVehicleFull() && !IsClimbingIn;
        ShowKey(vehicleDriverText, enterVehicleAsDriverInputName);
        ShowKey(vehiclePassengerText, enterVehicleAsPassengerInputName);
    }

    /// <summary>
    /// Clearing previousDeviceDetected makes a vehicle that is still in reach count as new in the
    /// next step on foot, so its panels are set up again.
    /// </summary>
    void Forget()
    {
        (vehicleDetected, currentVehicleGameObject) = (false, null);
        currentIKDrivingSystem = null;
        previousDeviceDetected = null;
        mainUsingDevicesSystem.setUseDeviceButtonEnabledState(true, this);
    }

    void ShowKey(Label label, string action)
    {
        // An action without a key name leaves the label's text as it was.
        if (label != null && mainPlayerInputManager.LabelOf(action) is { Length: > 0 } key) label.Text = key;
    }
}
