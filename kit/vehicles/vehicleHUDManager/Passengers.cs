/*
 * Moves characters in and out of the vehicle and keeps isBeingDriven in step with who holds the
 * wheel. A button press sets currentPassenger and reaches activateDevice, which may first pull out
 * an AI driver and then has addOrRemovePassengerToVehicle ask the seats for a place and seat or
 * release the character. setPassengerState and SetDriven pass the result on to events and
 * controls. manualStartOrStopVehicle and ejectFromVehicle are shorter ways in and out. Those who
 * have jumped off are let through the vehicle's colliders for a second.
 */
namespace Qorvel;

/// <summary>Getting on and off, and being thrown out.</summary>
public partial class vehicleHUDManager
{
    public Transform passengersParent;
    /// <summary>Half of the room that whoever walks round it leaves free.</summary>
    public Vector3 halfSize;
    /// <summary>Who may get on.</summary>
    public int layerForPassengers;
    public bool canEjectFromVehicle;
    public float ejectPassengerForce = 10;

    /// <summary>
    /// Covers getting on, getting off and being destroyed. The repair event and the two events for
    /// passengers and vehicle state are called regardless.
    /// </summary>
    public bool useEventsOnStateChanged;
    public EventList eventOnGetOn = new(), eventOnGetOff = new(), eventOnDestroyed = new(), eventOnFixDestroyedVehicle = new();
    public EventList passengerGettingOnOffEvent = new(), changeVehicleStateEvent = new();
    public bool useEventToSendPassenger;
    public EventList<SceneObject> eventToSendPassengerOnGetOn = new(), eventToSentPassengerOnGetOff = new();
    public bool useEventsToCheckIfVehicleUsedByAIOnPassengerEnterExit;
    public EventList eventToCheckIfVehicleUsedByAIOnPassengerEnter = new(), eventToCheckIfVehicleUsedByAIOnPassengerExit = new();

    /// <summary>Who is using the vehicle right now.</summary>
    [RunTime] public SceneObject currentPassenger;
    /// <summary>
    /// A stored answer, right only after updatePassengersInVehicleCheckState has run; that is why
    /// methods refresh it before they rely on it.
    /// </summary>
    [RunTime] public bool passengersOnVehicle;
    [RunTime] public bool interactionDisabledOnVehicle;
    /// <summary>Somebody is climbing in; the seats tell when he has arrived.</summary>
    [RunTime] public bool ignoreSettingPassengerStateActive;
    /// <summary>
    /// Set while an AI driver is being pulled out, so that his own pass through activateDevice
    /// doesn't start another theft.
    /// </summary>
    [RunTime] public bool stealingVehicleActive;
    /// <summary>Nobody can climb in or out on his own feet now.</summary>
    [RunTime] public bool allowsNoTime;
    [RunTime] public List<SceneObject> previousPassengerGameObjectList = [];

    Routine letPassengersPass;

    public void setCurrentPassenger(SceneObject passenger) => currentPassenger = passenger;
    public SceneObject getCurrentDriver() => IKDrivingManager?.getcurrentDriver();
    public bool currentDriverIsAI() => IKDrivingManager?.currentDriverIsAI() ?? false;
    public void getOffFromVehicleToDriverAI() => IKDrivingManager?.getOffFromVehicleToDriverAI();
    public bool isVehicleFull() => IKDrivingManager?.isVehicleFull() ?? false;
    /// <summary>
    /// Without seats this is an empty list, so callers can count and search it without a null
    /// check.
    /// </summary>
    public List<SceneObject> getPassengerGameObjectList() => IKDrivingManager?.passengerGameObjectList ?? [];
    public void updatePassengersInVehicleCheckState() => passengersOnVehicle = getPassengerGameObjectList().Count > 0;
    public void setIgnoreSettingPassengerStateActiveState(bool state) => ignoreSettingPassengerStateActive = state;
    public bool isForcingPassengersToGetOffOnVehicleDestroyedActive() => IKDrivingManager?.isForcingPassengersToGetOffOnVehicleDestroyedActive() ?? false;
    public bool isInteractionDisabledOnVehicle() => interactionDisabledOnVehicle;

    /// <summary>The present passenger pressed the button: whoever is on board gets off, anybody else on.</summary>
    public void activateDevice()
    {
        if (IKDrivingManager is { vehicleCanBeStolen: true })
        {
            // the driver who is pulled out comes through here as well
            if (!stealingVehicleActive) PullOutDriver();
            stealingVehicleActive = false;
        }
        addOrRemovePassengerToVehicle();
    }

    public void addOrRemovePassengerToVehicle()
    {
        if (IKDrivingManager is not { } seats) return;

        var passenger = currentPassenger;
        // Has to be settled before startOrStopVehicle, which changes who is on board. A full
        // vehicle turns away newcomers but still lets its passengers off.
        bool getsOn = !IsOnBoard(passenger);
        if (getsOn && isVehicleFull()) return;

        bool wasDriven = isBeingDriven;
        if (usedByAI && isBeingDriven)
        {
            // With only the AI driving, isBeingDriven is cleared because setPassengerState flips
            // it. A newcomer on the driver's seat then turns false into true; without this step he
            // would turn true into false and stop the vehicle.
            updatePassengersInVehicleCheckState();
            // whoever gets on may take the wheel
            if (!passengersOnVehicle) isBeingDriven = false;
        }
        disableUnlockedCursor();
        var place = seats.getPassengerGetOffPosition(passenger);
        // The seats answer with -1 on every axis when there is no place to get on or off. Nobody
        // has moved yet, so putting isBeingDriven back is enough.
        if (place == -Vector3.One)
        {
            isBeingDriven = wasDriven;
            return;
        }

        bool onDriverSeat = seats.startOrStopVehicle(passenger, passengersParent, CurrentNormal, place);
        // whoever only rides along leaves the wheel to the AI
        if (getsOn && wasDriven && seats.getIKVehiclePassengerInfo(passenger) is { vehicleSeatInfo.isDriverSeat: false }) isBeingDriven = true;
        // When somebody is still climbing in, this step is left to a later call to
        // setPassengerState. The flag holds for one change of passengers and is then cleared.
        if (!ignoreSettingPassengerStateActive) setPassengerState(onDriverSeat);
        ignoreSettingPassengerStateActive = false;

        if (usedByAI && useEventsToCheckIfVehicleUsedByAIOnPassengerEnterExit)
            TellAI(getsOn || getPassengerGameObjectList().Exists(other => other != passenger));
        if (useEventToSendPassenger) (getsOn ? eventToSendPassengerOnGetOn : eventToSentPassengerOnGetOff).Call(passenger);
    }

    /// <summary>Somebody has got on or off.</summary>
    public void setPassengerState(bool passengerOnDriverSeat)
    {
        updatePassengersInVehicleCheckState();
        passengerGettingOnOffEvent.Call();
        // Flips the state, so this must be called once for each change on the driver's seat; a
        // second call would undo the first.
        if (passengerOnDriverSeat) SetDriven(!isBeingDriven);
        TellDriven(isBeingDriven);
        // This also applies when somebody gets on or off a vehicle that nobody drives.
        if (!isBeingDriven && mainVehicleController is { vehicleControllerSettings.autoBrakeOnGetOff: true } controls) controls.activateAutoBrakeOnGetOff();
    }

    /// <summary>Has one passenger get on or off at once, wherever he is.</summary>
    public void manualStartOrStopVehicle(bool state, SceneObject passenger)
    {
        // Getting on is refused when there is no place, but getting off never is. The place is
        // only tested here; the seats are given the passenger's own position instead.
        if (IKDrivingManager is not { } seats || state && !IsOnBoard(passenger) && seats.getPassengerGetOffPosition(passenger) == -Vector3.One) return;

        TellDriven(state);
        disableUnlockedCursor();
        // Stands only during the call to the seats, and has to be cleared right after it or later
        // passengers would be hurried too.
        allowsNoTime = true;
        bool onDriverSeat = seats.startOrStopVehicle(passenger, passengersParent, CurrentNormal,
            passenger == null ? default : passenger.Transform.Position, state);
        allowsNoTime = false;
        updatePassengersInVehicleCheckState();
        // Unlike setPassengerState this sets a given state, so a repeated call doesn't switch the
        // controls back.
        if (onDriverSeat && isBeingDriven != state) SetDriven(state);
    }

    public void ejectFromVehicle()
    {
        TellDriven(false);
        disableUnlockedCursor();
        // The passengers are noted before they are thrown out, while the seats still list them.
        foreach (var passenger in getPassengerGameObjectList())
            if (!previousPassengerGameObjectList.Contains(passenger)) previousPassengerGameObjectList.Add(passenger);
        StartRoutine(ref letPassengersPass, LetPassengersPass());
        IKDrivingManager?.ejectVehiclePassengersOnSelfDestruct(ejectPassengerForce);
        passengerGettingOnOffEvent.Call();
        passengersOnVehicle = false;
        if (isBeingDriven) SetDriven(false);
    }

    public void ejectFromVehicleWithFreeFloatingMode()
    {
        // The mode has to be set first, because ejectFromVehicle throws the passengers out at
        // once.
        IKDrivingManager?.setActivateFreeFloatingModeOnEjectEnabledState(true);
        ejectFromVehicle();
    }

    public void setUsedByAIState(bool state)
    {
        if (usedByAI == state) return;

        usedByAI = state;
        // If the AI is switched on while the vehicle is already driven, or off while it stands
        // idle, nothing has to change but the flag.
        if (state != isBeingDriven) activaAIVehicle();
    }

    public void setUsedByAIStateWithoutActivatingDrvingState(bool state) => usedByAI = state;

    public void setVehicleInteractionTriggerState(bool state)
    {
        // Without a reach collider nothing can be switched, and interactionDisabledOnVehicle keeps
        // its value.
        if (IKDrivingManager?.mainCollider is not { } reach) return;

        reach.Enabled = state;
        interactionDisabledOnVehicle = !state;
    }

    /// <summary>Takes a player's camera to the vehicle's present view.</summary>
    public void setPlayerCameraParentAndPosition(Transform mainCamera, playerCamera playerCameraManager)
    {
        IKDrivingManager?.setPlayerCameraParentAndPosition(mainCamera, playerCameraManager);
        if (weaponsManager is { weaponsEnabled: true } && vehicleCameraManager?.currentState is { } view)
            weaponsManager.getCameraInfo(view.cameraTransform, view.useRotationInput);
    }

    /// <summary>Somebody is near enough to get on, or no longer.</summary>
    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        // A wreck takes no passengers, and objects on other layers don't count as somebody who may
        // get on.
        if (!destroyed && col != null && Layers.Has(layerForPassengers, col.SceneObject.Layer)) IKDrivingManager?.checkTriggerInfo(col, isEnter);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (IsReach(Physics.TouchedWith)) checkTriggerInfo(other, true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (IsReach(Physics.TouchedWith)) checkTriggerInfo(other, false);
    }

    /// <summary>
    /// Touches on the vehicle's other colliders are turned away. If the touched collider or the
    /// reach isn't known, the touch counts.
    /// </summary>
    bool IsReach(Collider own) => own == null || IKDrivingManager?.mainCollider is not { } reach || own == reach;
    bool IsOnBoard(SceneObject character) => getPassengerGameObjectList().Contains(character);
    /// <summary>
    /// Without a gravity manager, up is the world's Y axis.
    /// </summary>
    Vector3 CurrentNormal => vehicleGravitymanager == null ? Vector3.UnitY : vehicleGravitymanager.getCurrentNormal();

    /// <summary>Has an AI driver make room for whoever wants his seat.</summary>
    void PullOutDriver()
    {
        updatePassengersInVehicleCheckState();
        if (!passengersOnVehicle || !isBeingDriven || getCurrentDriver() is not { } driver) return;

        Log.Info("checking to drive vehicle");
        // Kept aside because the driver's way out changes currentPassenger; it is put back at the
        // end so that addOrRemovePassengerToVehicle seats the right one.
        var stealer = currentPassenger;
        // a passenger who gets off steals nothing
        if (stealer == null || IsOnBoard(stealer)) return;

        // With this check on, the theft goes ahead only if the seat nearest the newcomer is the
        // driver's. If the driver sits on 0 and the nearest is 2, he stays, and the newcomer is
        // treated as an ordinary passenger.
        if (IKDrivingManager.checkIfStealerSelectingDriverSeat &&
            (IKDrivingManager.getDriverSeatPassengerIndex() is var index
                && (index == -1 || index != IKDrivingManager.getClosestSeatToPassengerIndexWithoutStateCheck(stealer))))
        {
            Log.Info("not selecting driver seat, so not stealing result active");
            Log.Info("passenger different from driver");
            return;
        }
        Log.Info("passenger different from driver");
        // A human driver is never pulled out; only one whose controller is run by the AI gives up
        // his seat.
        if (driver.Get<playerController>() is not { usedByAI: true }) return;

        Log.Info("making previous driver to get off");
        // his seat has to be free by now
        stealingVehicleActive = allowsNoTime = true;
        Qorvel_Utils.getOffFromVehicleToDriverAI(driver.Transform);
        allowsNoTime = false;
        if (IKDrivingManager.useRemoteEventsOnPreviuosDriverOnSteal)
            Qorvel_Utils.activateRemoteEvents(IKDrivingManager.remoteEventsOnPreviuosDriverOnStealList, driver);
        currentPassenger = stealer;
    }

    /// <summary>The AI takes the wheel, or lets go of it.</summary>
    void activaAIVehicle()
    {
        updatePassengersInVehicleCheckState();
        // With people on board and the vehicle driven, the wheel isn't taken from them.
        if (passengersOnVehicle && isBeingDriven) return;

        SetDriven(!isBeingDriven);
    }

    void TellAI(bool anyoneOnBoard)
    {
        if (anyoneOnBoard)
        {
            eventToCheckIfVehicleUsedByAIOnPassengerEnter.Call();
            return;
        }
        eventToCheckIfVehicleUsedByAIOnPassengerExit.Call();
        // The last one has left and nobody drives, so the AI takes over again.
        if (!isBeingDriven) activaAIVehicle();
    }

    void SetDriven(bool state)
    {
        isBeingDriven = state;
        // Called even when the state stays the same; the controls, though, are switched only if
        // they disagree with it.
        changeVehicleStateEvent.Call();
        // the controls only know how to switch
        if (mainVehicleController is { } controls && controls.isDrivingActive() != state) controls.changeVehicleState();
    }

    void TellDriven(bool state)
    {
        if (useEventsOnStateChanged) (state ? eventOnGetOn : eventOnGetOff).Call();
    }

    /// <summary>Whoever has jumped off isn't run over by what he left.</summary>
    internal void LetPass(SceneObject passenger)
    {
        if (!previousPassengerGameObjectList.Contains(passenger)) previousPassengerGameObjectList.Add(passenger);
        StartRoutine(ref letPassengersPass, LetPassengersPass());
    }

    IEnumerator<Wait> LetPassengersPass()
    {
        // After one second the same colliders are made solid again for everybody on the list,
        // including those from earlier exits.
        SetPassing(true);
        yield return Wait.Seconds(1);
        SetPassing(false);
    }

    void SetPassing(bool state)
    {
        foreach (var passenger in previousPassengerGameObjectList)
        {
            if (passenger == null) continue;

            ignoreCollisionWithSolidVehicleColliderList(passenger.Get<Collider>(), state);
            // The limbs of a ragdoll have colliders of their own, which would still hit the
            // vehicle if only the main one were let through.
            foreach (var limb in passenger.Get<ragdollActivator>()?.getBodyColliderList() ?? []) ignoreCollisionWithSolidVehicleColliderList(limb, state);
        }
    }
}
