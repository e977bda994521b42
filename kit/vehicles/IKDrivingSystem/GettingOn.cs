/*
 * Takes characters on board, lets them off, and keeps track of those who are near.
 * startOrStopVehicle turns a request into a Passage through Toggle and starts it with Go. The
 * overrides add what this vehicle does along the way: whether an action is played, braking,
 * collisions, cameras, HUD state and the events of the seat. checkTriggerInfo keeps the two lists
 * of those nearby, which are also used when a seat is given up or the vehicle is wrecked.
 */
namespace Qorvel;

/// <summary>Takes characters on board and lets them off.</summary>
public partial class IKDrivingSystem
{
    /// <summary>Seconds for which somebody who wants to get off waits for the vehicle to stop, and the speed that counts as none.</summary>
    const float Patience = 20, AtRest = .1f;

    /// <summary>Seconds after which he gets off what only creeps on, and how many metres a second that is.</summary>
    const float Hesitates = 3, Creeps = 1.5f;

    public bool sendPlayersEnterExitTriggerToEvent;
    public EventList<SceneObject> eventToSendPlayersEnterTriggerToEvent = new(), eventToSendPlayersExitTriggerToEvent = new();

    /// <summary>Those who are near enough to get on.</summary>
    [RunTime] public List<usingDevicesSystem> usingDevicesManagerDetectedList = [];
    /// <summary>
    /// Holds also characters without a usingDevicesSystem, who can't be in the list above.
    /// </summary>
    [RunTime] public List<SceneObject> passengersInsideTrigger = [];

    /// <param name="getsOn">By default whoever is on board gets off, and anybody else on.</param>
    /// <returns>Whether somebody has taken or left the driver's seat.</returns>
    public bool startOrStopVehicle(SceneObject passenger, Transform passengerParent, Vector3 normal, Vector3 nextPosition, bool? getsOn = null)
    {
        // With an empty list nobody can be moved, so only the camera is set back.
        if (passengerGameObjectList.Count == 0)
        {
            vehicleCameraManager?.setCameraPosition(false);
            vehicleCameraManager?.changeCameraDrivingState(false, false);
            return false;
        }
        if (Toggle(passenger, passengerParent, normal, nextPosition, getsOn) is not { } passage) return false;

        // Read before Go, which may change both, because the result depends on how things stood at
        // the start.
        bool wasClimbing = passage.Info.enterExitActionInProcess, wasRiding = passage.Rider.isRiding;
        // If Go succeeds, a driver who gets on counts at once, but one who gets off counts only if
        // he was really riding; breaking off while still climbing in gives false.
        if (Go(passage)) return passage.Drives && (passage.GetsOn || wasRiding);

        if (passage.GetsOn && HUDManager != null) HUDManager.ignoreSettingPassengerStateActive = true;
        // If Go gives false, a driver getting on has not taken his seat yet. One getting off
        // reports true, unless an action of entering or leaving was already in process.
        return passage.Drives && !passage.GetsOn && !wasClimbing;
    }

    /// <summary>
    /// Only colliders with a playerController count. A character is listed once however often he
    /// enters, and the events are raised only if passengersInsideTrigger really changes.
    /// </summary>
    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        if (col?.Get<playerController>() is not { } who) return;

        var (character, hands) = (col.SceneObject, col.Get<usingDevicesSystem>());
        if (isEnter)
        {
            // Asked only on the way in, so somebody who loses the permission while inside is still
            // removed when he leaves.
            if (!who.canGetOnVehicles) return;

            // Whoever is driving keeps his own vehicle as the current one when he passes near this
            // one.
            if (!who.driving) hands?.setCurrentVehicle(vehicle);
            if (hands != null && !usingDevicesManagerDetectedList.Contains(hands)) usingDevicesManagerDetectedList.Add(hands);
            if (passengersInsideTrigger.Contains(character)) return;

            passengersInsideTrigger.Add(character);
            if (sendPlayersEnterExitTriggerToEvent) eventToSendPlayersEnterTriggerToEvent.Call(character);
            return;
        }
        hands?.removeCurrentVehicle(vehicle);
        usingDevicesManagerDetectedList.Remove(hands);
        if (passengersInsideTrigger.Remove(character) && sendPlayersEnterExitTriggerToEvent) eventToSendPlayersExitTriggerToEvent.Call(character);
    }

    public void getOffFromVehicle()
    {
        if (isVehicleBeingDriven() && currentPassengerDriverComponents?.mainPlayerComponentsManager?.mainUsingDevicesSystem is { } hands)
            hands.useCurrentDevice(vehicle);
    }

    public void getOffFromVehicleToDriverAI()
    {
        if (currentDriverIsAI() && getcurrentDriver() is { } driver) Qorvel_Utils.getOffFromVehicleToDriverAI(driver.Transform);
    }

    protected override void Toggled(Passage passage)
    {
        // Spares only a driver who is getting on: a player who takes or leaves a passenger's seat
        // closes the menu too.
        if (passage.IsPlayer && !(passage.Drives && passage.GetsOn) && controlsMenuOpened) openOrCloseControlsMenu(false);
        if (passage is { GetsOn: false, Drives: true, IsPlayer: true }) StepBack(passage.Rider);
        (passage.Info.isPassengerAI, var seat) = (!passage.IsPlayer, passage.Seat);
        // One passage can raise two events: for a player who gets on, eventOnGetOn and then
        // eventOnGetOnPlayer, each behind its own switch.
        if (seat.useEventOnGetOnOff) (passage.GetsOn ? seat.eventOnGetOn : seat.eventOnGetOff).Call();
        if (!passage.IsPlayer && seat.useEventOnGetOnOffAI) (passage.GetsOn ? seat.eventOnGetOnAI : seat.eventOnGetOffAI).Call();
        if (passage.IsPlayer && seat.useEventOnGetOnOffPlayer) (passage.GetsOn ? seat.eventOnGetOnPlayer : seat.eventOnGetOffPlayer).Call();
    }

    /// <summary>Whoever sees himself from behind on foot does so as soon as he leaves the cockpit.</summary>
    void StepBack(passengerComponents rider)
    {
        // Leaves the view alone if the vehicle isn't seen from the cockpit, the rider has no
        // camera, or he sees through his own eyes on foot too.
        if (vehicleCameraManager is not { isFirstPerson: true } view || CameraOf(rider) is not { } rig || rig.isFirstPersonActive()
            || rig.isFullBodyAwarenessActive()) return;

        // Takes the first enabled view that isn't first person. If the views are cockpit, a
        // disabled outer one and an enabled outer one, that is index 2; if there is none,
        // FindIndex gives -1 and the view stays.
        if (view.vehicleCameraStates.FindIndex(static other => other is { enabled: true, firstPersonCamera: false }) is >= 0 and var behind)
            view.changeCameraPositionByIndex(behind);
    }

    protected override bool GoesByAction(Passage passage)
    {
        // An action takes time and needs a character on the spot, so wrecks, vehicles being
        // emptied and remote drivers go without one.
        if (!passage.Info.useActionSystemToEnterExitSeat || vehicleDestroyed || isBeingEmptied || HUDManager is { allowsNoTime: true } || IsRemote(passage)
            || passage.Rider.playerControllerManager == null) return false;
        if (!HasWayThroughDoor(passage)) return false;
        if (CameraOf(passage.Rider) is not { } rig) return true;
        if (rig.is2_5ViewActive()) return false;

        // Getting on by action is ruled out in first person. Getting off is allowed with full body
        // awareness, or if the vehicle's camera isn't in the cockpit.
        return passage.GetsOn ? !rig.isFirstPersonActive() : rig.isFullBodyAwarenessActive() || vehicleCameraManager is not { isFirstPerson: true };
    }

    protected override void BeginBraking() => HUDManager?.startBrakeVehicleToStopCompletely();
    protected override void EndBraking() => HUDManager?.endBrakeVehicleToStopCompletely();
    /// <summary>
    /// After 20 seconds he gets off at any speed. Until then the controller may refuse, and the
    /// vehicle has to stand or, after 3 seconds, creep: at 1 metre a second he waits about 3
    /// seconds, at 2 the full 20.
    /// </summary>
    protected override bool HasStopped(float waited) => waited > Patience
        || (Speed < AtRest || waited > Hesitates && Velocity.Length() < Creeps) && HUDManager?.mainVehicleController is not { MayBeLeft: false };

    protected override void LetPass(Passage passage) => HUDManager?.LetPass(passage.Who);

    protected override void Arrived(Passage passage)
    {
        if (HUDManager == null) return;

        if (passage.GetsOn) HUDManager.setPassengerState(passage.Drives);
        else HUDManager.updatePassengersInVehicleCheckState();
    }

    protected override void LeftSeat(bool drove)
    {
        if (HUDManager == null) return;

        // a vehicle without its driver is driven no longer
        if (drove && HUDManager.isBeingDriven) HUDManager.setPassengerState(true);
        else HUDManager.updatePassengersInVehicleCheckState();
    }

    protected override void LookAsJumper(Passage passage)
    {
        if (CameraOf(passage.Rider) is not { } rig) return;

        if (resetCameraRotationWhenGetOff) LookAhead(rig);
        else LookAsVehicle(rig);
        checkCameraTranslation(false, passage.Rider);
    }

    /// <summary>
    /// Concerns only a driving player in cockpit view whose own free camera has full body
    /// awareness. Other cases return before anything changes, so LooksHimself is set only once the
    /// view has been given back to him.
    /// </summary>
    protected override void LookAsClimber(Passage passage)
    {
        if (!passage.IsPlayer || !passage.Drives || vehicleCameraManager is not { isFirstPerson: true } || CameraOf(passage.Rider) is not { } rig
            || !rig.isFullBodyAwarenessActive() || !rig.isCameraTypeFree()) return;

        TakeViewBack(passage, isRemote: false);
        MoveView(passage);
        passage.LooksHimself = true;
    }

    protected override void Forget(IKDrivingInformation seat)
    {
        // Read before the base class forgets the seat, since the passenger may be gone from it
        // afterwards.
        var passenger = seat.vehicleSeatInfo.currentPassenger;
        base.Forget(seat);
        // without a body that can be felt he couldn't tell that he has left the space around it
        if (passenger != null && passengersInsideTrigger.Contains(passenger) && IsOutOfReach(passenger.Transform.Position))
            checkTriggerInfo(passenger.Get<Collider>(), false);
        if (HUDManager is { interactionDisabledOnVehicle: true } && passenger != null && passenger.Get<usingDevicesSystem>() is { } hands) Forget(hands);
    }

    /// <summary>
    /// Measured from the collider's nearest point and not from its centre, so a long vehicle is in
    /// reach along its whole length. Without a collider every place is out of reach.
    /// </summary>
    bool IsOutOfReach(Vector3 place) => mainCollider == null || Vector3.Distance(mainCollider.ClosestPoint(place), place) > Slim;

    /// <summary>It can't be used any more.</summary>
    void Forget(usingDevicesSystem hands)
    {
        hands.removeDeviceFromList(vehicle);
        hands.removeCurrentVehicle(vehicle);
        hands.iconButtonCanBeShown = false;
    }

    bool IsRemote(Passage passage) => !checkIfNotDrivenRemotely(passage.IsPlayer);
}
