/*
 * Lets characters mount and dismount a creature or simple vehicle, on top of the seat handling in
 * riderSeats. currentRiderGameObject names whom the next call concerns, so it has to be set before
 * setRiderState, addOrRemovePassengerToVehicle or startOrStopVehicle. The first two end in the
 * third, which picks a place to get off, lets Toggle decide between on and off, and hands the
 * passage to Go. Switch applies a passage to the rider's body, input, senses, animation and
 * camera, and GetDown sets him on his feet. isBeingDriven tells whether somebody drives, while
 * riderActive keeps setRiderState from repeating itself.
 */
using static Qorvel.IKDrivingSystem;

namespace Qorvel;

/// <summary>The seats of a creature or a simple vehicle, whose rider keeps his own camera.</summary>
public class QorvelSimpleRiderSystem : riderSeats
{
    /// <summary>Metres above the vehicle at which somebody is thrown off.</summary>
    const float Thrown = 3;

    public string vehicleName = "";
    /// <summary>Metres that others keep away.</summary>
    public float vehicleRadius = 3;
    public SceneObject vehicleGameObject, customVehicleGameObject;
    /// <summary>What riders hang on.</summary>
    public Transform passengerParent;
    public Body mainVehicleRigidbody;
    public inputActionManager mainInputActionManager;
    /// <summary>The seat, if the list has none.</summary>
    public IKDrivingInformation IKRiderInfo = new();
    public int obstacleLayer = Layers.Everything;
    public bool disablePlayerHUDEnabled = true;
    public bool resetCameraRotationWhenGetOff;
    /// <summary>
    /// Forget then casts a ray for the ground, instead of leaving the rider's ground state as it
    /// was.
    /// </summary>
    public bool checkIfDriverIsOnGroundOnGetOff;

    /// <summary>The rider controls something else from its back.</summary>
    public bool objectUseOverrideSystem;
    public objectToOverrideSystem mainObjectToOverrideSystem;

    // who rides, if nobody says so
    public bool setCurrentPlayerManually, searchPlayerOnSceneIfNotAssigned = true;

    /// <summary>Whoever gets off stands as his mount did.</summary>
    public bool changeDriverGravityWhenGetsOff = true;
    /// <summary>
    /// While Normal equals regularGravity, GetDown leaves the rider's own gravity alone.
    /// </summary>
    public Vector3 regularGravity = Vector3.UnitY, currentNormal = Vector3.UnitY;
    /// <summary>Degrees.</summary>
    public float minAngleDifferenceToRegularGravityToChangeWhenGetOff = 40;
    /// <summary>
    /// Normal then follows the up axis of the vehicle's body, and currentNormal counts only if
    /// there is no body.
    /// </summary>
    public bool checkVehicleUpDirectionForGravityOnGetOff;

    public bool useEventOnStartGame;
    public float delayToActivateEventsOnStart;
    public EventList eventOnStartGame = new();

    /// <summary>Somebody was told to ride.</summary>
    [RunTime] public bool riderActive;
    /// <summary>
    /// Whom the next toggle concerns, not necessarily who sits in the saddle: getOffFromVehicle
    /// therefore puts the driver here first.
    /// </summary>
    [RunTime] public SceneObject currentRiderGameObject;
    [RunTime] public bool isBeingDriven;
    /// <summary>
    /// Set once FindPlayer has found somebody; setRiderState then doesn't search again.
    /// </summary>
    [RunTime] public bool playerAssignedProperly;
    /// <summary>Where the next one gets off; unset at zero.</summary>
    [RunTime] public Vector3 customPassengerPosition;
    /// <summary>The next one gets on without climbing.</summary>
    [RunTime] public bool enteringOnVehicleFromDistance;

    protected override bool IsDriven => isBeingDriven;
    protected override Body Weight => mainVehicleRigidbody;
    protected override int Obstacles => obstacleLayer;
    protected override Vector3 Normal => checkVehicleUpDirectionForGravityOnGetOff && getCustomVehicleTransform() is { } body ? body.Up : currentNormal;
    protected override bool HidesHud => disablePlayerHUDEnabled;
    /// <summary>
    /// Null when nobody drives or the driver lacks one of these components, so the methods that get
    /// a driver off also use it as their guard.
    /// </summary>
    usingDevicesSystem DriversHands => isBeingDriven ? currentPassengerDriverComponents?.mainPlayerComponentsManager?.mainUsingDevicesSystem : null;

    protected override void OnStart()
    {
        // Comes before base.OnStart, so that the seat is already in the list when the base class
        // starts.
        AddSaddle();
        if (useEventOnStartGame) StartRoutine(Tell());
        base.OnStart();

        IEnumerator<Wait> Tell()
        {
            // At zero or below the routine doesn't wait at all.
            if (delayToActivateEventsOnStart > 0) yield return Wait.Seconds(delayToActivateEventsOnStart);
            eventOnStartGame.Call();
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // what he controlled is gone, or he has let go of it
        if (objectUseOverrideSystem && isBeingDriven
            && currentPassengerDriverComponents.mainPlayerComponentsManager?.mainOverrideElementControlSystem is { playerComponentsPaused: false })
            letGo(currentPassengerDriverComponents.currentPassenger);
    }

    void AddSaddle()
    {
        // Adds only to an empty list, so it can be called again without doubling the seat;
        // setRiderState does so in case it is called before OnStart.
        if (IKVehiclePassengersList.Count == 0 && IKRiderInfo.vehicleSeatInfo != null) IKVehiclePassengersList.Add(IKRiderInfo);
    }

    public override SceneObject getVehicleGameObject() => vehicleGameObject;
    /// <summary>
    /// The first call stores vehicleGameObject as the custom one if none was set, so a later change
    /// of vehicleGameObject no longer shows here.
    /// </summary>
    public override Transform getCustomVehicleTransform() => (customVehicleGameObject ??= vehicleGameObject)?.Transform;
    public override void setEnteringOnVehicleFromDistanceState(bool state) => enteringOnVehicleFromDistance = state;
    public override void setCurrentPassenger(SceneObject passenger) => currentRiderGameObject = passenger;
    /// <remarks>Bound by this name in scenes.</remarks>
    public void getRiderGameObject(SceneObject newRider) => currentRiderGameObject = newRider;

    /// <summary>Has the character that was named last mount or dismount.</summary>
    public void setRiderState(bool state)
    {
        // startOrStopVehicle toggles and ignores its argument, so this test is what keeps a second
        // setRiderState(true) from putting the rider off again.
        if (state == riderActive) return;
        if (currentRiderGameObject == null)
        {
            if (!playerAssignedProperly && FindPlayer() == null)
                Log.Warning("WARNING: no player controller has been assigned to the mission. Make sure to use a trigger to activate the mission or assign "
                    + "the player manually");
            return;
        }

        riderActive = state;
        Log.If(showDebugPrint, $"setting rider active state{state}");
        AddSaddle();
        startOrStopVehicle(state);
    }

    /// <summary>The button of somebody who stands before it.</summary>
    public void activateDevice()
    {
        if (!vehicleOnlyForOnePlayer) addOrRemovePassengerToVehicle();
    }

    public void addOrRemovePassengerToVehicle()
    {
        // A full vehicle turns away newcomers only; whoever already sits on it has to get through
        // here to get off.
        if (isVehicleFull() && !passengerGameObjectList.Contains(currentRiderGameObject)) return;

        startOrStopVehicle(true);
        // Follows the driver's seat and not the call: a passenger who climbs on while nobody
        // drives leaves it false.
        riderActive = isBeingDriven;
    }

    /// <param name="state">Not asked: whoever rides gets off, anybody else on.</param>
    public void startOrStopVehicle(bool state)
    {
        var place = getPassengerGetOffPosition(currentRiderGameObject);
        if (getIKVehiclePassengerInfo(currentRiderGameObject) is not { } seat)
        {
            Log.If(showDebugPrint, "Warning: the passenger wasn't found on the vehicle when trying to enter and get its index info");
            return;
        }
        // nobody has to stay on its back
        if (place.Same(Nowhere) || place == default) place = getGetOffPosition(seat);
        // A place set by ejectCharacterFromVehicle beats both others and is cleared in the same
        // step, so it serves one dismount only.
        if (customPassengerPosition != default) (place, customPassengerPosition) = (customPassengerPosition, default);

        if (Toggle(currentRiderGameObject, passengerParent, Normal, place) is not { } passage) return;

        // Passengers leave the flag as it is. It changes before Go, so whatever runs in there
        // already finds the new state in DriversHands and getCurrentDriver.
        if (passage.Drives) isBeingDriven = passage.GetsOn;
        Log.If(showDebugPrint, $"{passage.GetsOn} {passage.Drives} {isBeingDriven}");
        Go(passage);
        // Cleared only after Toggle and Go, because GoesByAction reads it to skip the climbing.
        enteringOnVehicleFromDistance = false;
    }

    public override void setDriverExternally(SceneObject currentDriver)
    {
        if (currentDriver == null) return;

        currentRiderGameObject = currentDriver;
        // A human on a vehicle for one player goes through setRiderState, which keeps riderActive
        // in step; AI characters and shared vehicles take the way of the base class.
        if (vehicleOnlyForOnePlayer && currentDriver.Get<playerController>() is { usedByAI: false }) setRiderState(true);
        else base.setDriverExternally(currentDriver);
    }

    public void stopDriveVehicleExternally() => getOffFromVehicle();

    public void getOffFromVehicle()
    {
        if (DriversHands is not { } hands) return;

        Log.If(showDebugPrint, "activating get off input action");
        // The field may still name somebody else, such as a passenger who got on last; without
        // this the dismount would concern him.
        currentRiderGameObject = currentPassengerDriverComponents.currentPassenger;
        // to whoever was told to ride it, its button means nothing
        if (vehicleOnlyForOnePlayer) setRiderState(false);
        else UseVehicle(hands);
    }

    public void inputGetOffFromVehicle() => getOffFromVehicle();

    public void ejectCharacterFromVehicle()
    {
        if (DriversHands == null) return;

        // Has to be set before getOffFromVehicle, which uses it up. With passengerParent upright
        // at a height of 2, the rider lands at 2 + 3 = 5. The guard above keeps the place from
        // being stored without a driver and then moving the next one who gets off.
        customPassengerPosition = passengerParent.Position + passengerParent.Up * Thrown;
        getOffFromVehicle();
    }

    public void killCharacterOnVehicle()
    {
        // Held here because the seat may have forgotten its driver after the ejection.
        // DriversHands being set proves that he and his mainPlayerComponentsManager exist.
        var driver = currentPassengerDriverComponents;
        if (DriversHands == null) return;

        ejectCharacterFromVehicle();
        driver.mainPlayerComponentsManager.mainHealth?.killCharacter();
    }

    public void checkDriverHeadMeshOnCameraViewChange(bool state)
    {
        if (isBeingDriven) currentPassengerDriverComponents?.playerControllerManager?.changeHeadScale(state);
    }

    public SceneObject getCurrentDriver() => isBeingDriven ? currentPassengerDriverComponents?.currentPassenger : null;
    public bool isBeingDrivenActive() => isBeingDriven;
    public string getVehicleName() => vehicleName;
    public float getVehicleRadius() => vehicleRadius;
    public void setChangeDriverGravityWhenGetsOffState(bool state) => changeDriverGravityWhenGetsOff = state;
    public void setCurrentNormal(Vector3 newNormal) => currentNormal = newNormal;

    /// <summary>
    /// A rider named by hand replaces playerForVehicle on each call; otherwise one that is already
    /// set stays. The result is null if nobody is named and the search is off or finds nobody.
    /// </summary>
    protected override SceneObject WhoBeginsInside() =>
        setCurrentPlayerManually || playerForVehicle == null ? playerForVehicle = currentRiderGameObject ?? FindPlayer() : playerForVehicle;

    /// <summary>
    /// The climbing animation needs a seat that asks for it and a rider with a playerController.
    /// First person rules it out only for getting on; getting off still goes by action.
    /// </summary>
    protected override bool GoesByAction(Passage passage) =>
        passage.Info.useActionSystemToEnterExitSeat && !enteringOnVehicleFromDistance && !objectUseOverrideSystem
            && passage.Rider.playerControllerManager != null
        && !(passage.GetsOn && CameraOf(passage.Rider)?.isFirstPersonActive() == true);

    protected override void LookAsJumper(Passage passage)
    {
        if (resetCameraRotationWhenGetOff && CameraOf(passage.Rider) is { } rig) LookAhead(rig);
    }

    protected override void LeftSeat(bool drove)
    {
        // Both flags fall together, or the next setRiderState(true) would return at once. A
        // passenger who leaves changes neither.
        if (drove) isBeingDriven = riderActive = false;
    }

    /// <summary>
    /// Applies one passage in either direction. Riders without a playerController take the short
    /// branch: they sit or stand, isRiding is set and the seat is forgotten. For the others Forget
    /// comes after GetDown and SwitchLooks, which still work with the seat's passage.
    /// </summary>
    protected override void Switch(Passage passage)
    {
        var (rider, on) = (passage.Rider, passage.GetsOn);
        if (rider.playerControllerManager is not { } who || who == null)
        {
            if (on) Sit(passage);
            else if (passage.Who != null) StandBeside(passage);
            rider.isRiding = on;
            if (!on) Forget(passage.Seat);
            return;
        }

        var (hub, rig) = (rider.mainPlayerComponentsManager, CameraOf(rider));
        SwitchBody(passage, vehicleName, vehicleGameObject?.Transform, objectUseOverrideSystem);
        who.usingGeneralDriveRiderSystem = on;
        PutAwayThrownWeapon(passage);
        // Only a player in the driver's seat switches the vehicle's input; AI riders and
        // passengers leave it alone.
        if (passage.IsPlayer && passage.Drives) mainInputActionManager?.enableOrDisableInput(on, passage.Who);
        TellDriver(passage, passage.Who);
        SwitchSenses(passage, false);
        if (on)
        {
            // he may have jumped onto its back
            who.setOriginalAirIDValue();
            who.updateAirIDAnimatorID();
            who.setOnGroundAnimatorIDValue(true);
            if (!objectUseOverrideSystem) Sit(passage);
            if (passage.Drives && rig != null && !objectUseOverrideSystem) LookAhead(rig);
            hub?.mainUsingDevicesSystem?.KeepOnly(vehicleGameObject);
            if (passage.Seat.useAnimationActionIDOnDriveIdle) hub?.mainPlayerActionSystem?.setNewActionIDExternally(passage.Seat.animationActionID);
        }
        else
        {
            who.currentTemporaVehicle = null;
            // A seat that set its own idle action is left through resetAnimatorDrivingStateID, any
            // other with 0.
            hub?.mainPlayerActionSystem?.setNewActionIDExternally(passage.Seat.useAnimationActionIDOnDriveIdle ? resetAnimatorDrivingStateID : 0);
            if (!objectUseOverrideSystem) GetDown(passage, hub?.mainGravitySystem, rig);
            hub?.mainUsingDevicesSystem?.setDrivingState(false);
            hub?.mainUsingDevicesSystem?.removeCurrentVehicle(vehicleGameObject);
        }
        SwitchLooks(passage);
        // Climbing by action or controlling another object leaves the animator alone here;
        // otherwise it is brought up to date at once.
        if (!on) Forget(passage.Seat);
        else if (!passage.ByAction && !objectUseOverrideSystem) who.updateAnimatorExternally();
        CallPassenger(passage);
        if (!objectUseOverrideSystem || mainObjectToOverrideSystem == null) return;

        // The player is handed over before control is switched, so that he is in place when it
        // starts. A driver who gets on passes true, and false when he gets off.
        mainObjectToOverrideSystem.currentPlayer = passage.Who;
        mainObjectToOverrideSystem.setOverrideControlExternally(on && passage.Drives);
    }

    protected override void Forget(IKDrivingInformation seat)
    {
        // Read before base.Forget, after which the seat may no longer name its passenger.
        var who = seat.vehicleSeatInfo.currentPassenger?.Get<playerController>();
        base.Forget(seat);
        if (who == null) return;

        who.setLastTimeFalling();
        if (!checkIfDriverIsOnGroundOnGetOff) return;

        // One ray answers for both the state and the animator, so the two can't disagree. The
        // animator's override is lifted before the real value is written.
        bool stands = who.checkIfPlayerOnGroundWithRaycast();
        who.disableOverrideOnGroundAnimatorValue();
        who.setOnGroundState(stands);
        who.setOnGroundAnimatorIDValue(stands);
    }

    /// <summary>
    /// Sets the rider beside the mount, settles which way is up for him, then turns him and his
    /// camera to it. Without a gravity system of his own, up is the world's Y axis.
    /// </summary>
    void GetDown(Passage passage, gravitySystem own, playerCamera rig)
    {
        StandBeside(passage);
        var up = own == null ? Vector3.UnitY : own.getCurrentNormal();
        // He takes over the mount's gravity only if it isn't the regular one and differs enough
        // from his own. On a wall with Normal (1, 0, 0) and his own up (0, 1, 0) the angle is 90,
        // above 40, so it changes; at 30 degrees he keeps his.
        if (own != null && changeDriverGravityWhenGetsOff && !Normal.Same(regularGravity)
            && Vector3.Angle(Normal, up) > minAngleDifferenceToRegularGravityToChangeWhenGetOff)
        {
            own.setNormal(Normal);
            up = own.getCurrentNormal();
        }
        Upright(passage.Who.Transform, up);
        DrawWeaponsAgain(passage.Rider);
        if (rig == null) return;

        // After an action the camera stays where it is; otherwise it jumps to the place along with
        // the rider.
        if (!passage.ByAction) rig.playerCameraTransform.Position = passage.Place;
        Upright(rig.playerCameraTransform, up);
        if (resetCameraRotationWhenGetOff) LookAhead(rig);
    }

    /// <summary>
    /// With the search off it returns null and touches nothing; a search that fails also clears
    /// currentRiderGameObject.
    /// </summary>
    SceneObject FindPlayer()
    {
        if (!searchPlayerOnSceneIfNotAssigned) return null;

        currentRiderGameObject = Qorvel_Utils.findMainPlayerOnScene();
        playerAssignedProperly = currentRiderGameObject != null;
        return currentRiderGameObject;
    }
}
