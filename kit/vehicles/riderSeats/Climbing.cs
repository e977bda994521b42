/*
 * Takes a passenger through getting in, getting out or jumping off, as a coroutine that runs over
 * many frames. Climb picks one of these from the passage, the seat's action flag and the vehicle's
 * speed, starts the seat's action, then asks each frame whether the climb must be given up. It
 * ends in Switch and Arrived when all went well, otherwise in GiveUp. The seat's
 * enterExitActionInProcess ties separate requests together: a wish to get off while it is set
 * calls the climb back. Subclasses hook in through the empty virtual methods.
 */
using static Qorvel.IKDrivingSystem;

namespace Qorvel;

/// <summary>Climbing in and out, and jumping off.</summary>
public abstract partial class riderSeats
{
    /// <summary>Metres from the vehicle at which a climber is left behind: on his way there, and beside it.</summary>
    const float FarthestOnTheWay = 20, FarthestBeside = 5;

    /// <summary>Metres a second at which one stays on his feet, and what each one above costs.</summary>
    const float Safely = 4, Scrapes = 2.5f;

    /// <summary>Metres of air below somebody who falls instead of rolling.</summary>
    const float High = 4;

    /// <summary>Seconds for which he lies still after that.</summary>
    const float Lies = .1f;

    /// <summary>Turns in radians for each metre on which somebody falls who has jumped off.</summary>
    const float Rolls = .5f;

    /// <summary>What his body does when the climbing ends early.</summary>
    const string OnFeet = "Grounded";

    /// <summary>
    /// Called only for somebody who waits for the vehicle to stop; HasStopped is then asked once a
    /// frame with the seconds waited so far, beginning at zero.
    /// </summary>
    protected virtual void BeginBraking() { }
    /// <summary>
    /// Also called for a jumper, for whom BeginBraking was not called just before, so an override
    /// has to bear an end without a beginning.
    /// </summary>
    protected virtual void EndBraking() { }
    /// <summary>The vehicle has come to rest, or nobody waits for it any longer.</summary>
    protected virtual bool HasStopped(float waited) => true;
    /// <summary>Somebody has jumped, and his view comes back to him.</summary>
    protected virtual void LookAsJumper(Passage passage) { }
    /// <summary>Somebody climbs out, and may see it out of his own eyes.</summary>
    protected virtual void LookAsClimber(Passage passage) { }
    /// <summary>Somebody who has jumped is in the way of the vehicle.</summary>
    protected virtual void LetPass(Passage passage) { }
    /// <summary>The climbing is over and he sits, or stands beside it.</summary>
    protected virtual void Arrived(Passage passage) { }

    /// <summary>
    /// Needs a rider with a playerController, which is used unchecked throughout; the components
    /// manager and its action system may be null, and those steps then drop out.
    /// </summary>
    IEnumerator<Wait> Climb(Passage passage)
    {
        var info = passage.Info;
        var rider = passage.Rider;
        var who = passage.Rider.playerControllerManager;
        var actions = rider.mainPlayerComponentsManager?.mainPlayerActionSystem;
        // Has to be read before the flag is set below: a climb still in process together with a
        // wish to get off means turning back, not climbing out.
        bool turnsBack = info.enterExitActionInProcess && !passage.GetsOn, jumps = false;
        if (info.enterExitActionInProcess)
            Log.Info(turnsBack ? "character was entering on vehicle, but that is going to be cancelled" : "character entering from vehicle already in process");
        // Set before the first yield, so a request that comes while he walks or waits already
        // finds the climb in process.
        info.enterExitActionInProcess = true;
        passage.ByAction = true;
        if (turnsBack)
        {
            info.eventToCancelActionEnterAndExit.Call();
            actions?.stopMovePlayerToPositionTargetCoroutine();
            who.playerCrossFadeInFixedTime(OnFeet);
            foreach (var step in BackThroughDoor(passage)) yield return step;
            GiveUp(passage);
            yield break;
        }

        if (passage.GetsOn)
        {
            // whoever falls on the way there doesn't arrive
            who.currentTemporaVehicle = getVehicleGameObject();
            // Hands first, then the walk, and only then the seat's action: each loop runs to its
            // end before the next begins.
            foreach (var step in EmptyHands(rider)) yield return step;
            foreach (var step in WalkToDoor(passage)) yield return step;
            // WalkToDoor sets this when the player pushes against the way he held before; no
            // action has been started yet, so there is none to deactivate.
            if (passage.TurnsBack)
            {
                GiveUp(passage);
                yield break;
            }
            StartIn(passage);
        }
        else
        {
            // At exactly the minimum speed he still waits for the vehicle to stop; only above it
            // does he jump.
            jumps = Speed > info.minSpeedToJumpOffFromVehicle;
            if (jumps) EndBraking();
            else
            {
                BeginBraking();
                for (float waited = 0; !HasStopped(waited); waited += Time.FrameTime) yield return Wait.Frame;
                EndBraking();
            }
            StartOut(passage, jumps);
            if (!jumps) LookAsClimber(passage);
        }
        actions?.playCurrentAnimation();
        if (jumps)
        {
            actions?.stopMovePlayerToPositionTargetCoroutine();
            var (seat, beside) = (info.seatTransform, DoorOf(info) ?? Beside(info, info.getOffPlace));
            // Both ends are read anew each frame, so the path moves along with the vehicle. With a
            // delay of .5 s he is halfway at .25 s; with a delay of zero the loop is skipped and
            // nothing is divided by it.
            for (float since = 0; since < info.delayToStartJumpOff; since += Time.FrameTime)
            {
                who.setExtraCharacterVelocity(Velocity);
                passage.Who.Transform.Position = Vector3.Lerp(seat.Position, beside.Position, since / info.delayToStartJumpOff);
                yield return Wait.Frame;
            }
            who.setExtraCharacterVelocity(default);
            // The home is the parent he had when Take gave him the seat.
            HangOn(rider, rider.home);
            LetPass(passage);
            if (passage.IsPlayer && passage.Drives && CameraOf(rider)?.isCameraTypeFree() == true) LookAsJumper(passage);
        }

        bool isBeside = false;
        // who has jumped is beside it by now, and falls
        while (!jumps && who.actionActive || actions is { walkingToDirectionActive: true })
        {
            // isBeside lives outside the loop because MustGiveUp flips it once and has to find it
            // flipped in later frames.
            if (MustGiveUp(passage, actions, ref isBeside))
            {
                CancelClimb(passage, isBeside);
                yield break;
            }
            yield return Wait.Frame;
        }

        who.setExtraCharacterVelocity(default);
        actions?.stopMovePlayerToPositionTargetCoroutine();
        // The same choice as at the start: in by the action of the door he used, which may belong
        // to another seat, out by that of his own seat.
        ActionOf(passage.GetsOn ? passage.ByDoorOf : info, passage.GetsOn, jumps)?.setPlayerActionDeactivate(passage.Who);
        EndActionFlags(rider);
        info.enterExitActionInProcess = false;
        // Read before Switch and Arrived, so that Tumble gets the speed at which he left, whatever
        // those two change.
        var speed = Velocity;
        Switch(passage);
        Arrived(passage);
        if (jumps) Tumble(rider, speed);
    }

    /// <summary>Whoever changes his mind with a leg in the vehicle draws it out again.</summary>
    IEnumerable<Wait> BackThroughDoor(Passage passage)
    {
        const float takes = .3f;

        var who = passage.Who.Transform;
        // Somebody still outside the box has no leg to draw out and stays where he is.
        if (getVehicleGameObject()?.Transform is not { } vehicle || !IsWithin(vehicle.ToLocalPoint(who.Position))) yield break;

        var doors = IKVehiclePassengersList.Select(static seat => DoorOf(seat.vehicleSeatInfo)).OfType<Transform>();
        if (doors.MinBy(door => Vector3.DistanceSquared(door.Position, who.Position)) is not { } nearest) yield break;

        // Kept in the vehicle's own space, so that the start of the path travels with a moving
        // vehicle just as the door does.
        var from = vehicle.ToLocalPoint(who.Position);
        for (float since = 0; since < takes; since += Time.FrameTime)
        {
            who.Position = Vector3.Lerp(vehicle.ToWorldPoint(from), nearest.Position, since / takes);
            yield return Wait.Frame;
        }
        // The loop ends before the full share is reached, so the last bit is set here.
        who.Position = nearest.Position;
    }

    /// <summary>
    /// Height doesn't count. With the default HalfSize of zero nobody is within, and
    /// BackThroughDoor does nothing.
    /// </summary>
    bool IsWithin(Vector3 place) => MathF.Abs(place.X) < HalfSize.X && MathF.Abs(place.Z) < HalfSize.Z;

    /// <summary>He goes on as fast as the vehicle, and rolls until the ground has stopped him.</summary>
    static void Tumble(passengerComponents rider, Vector3 speed)
    {
        if (rider.mainPlayerComponentsManager?.mainRagdollActivator is not { } limbs || speed.Length() < Safely) return;

        var who = rider.playerControllerManager;
        // up there nothing scrapes him yet, and he may have wings
        if (IsHigh(who))
        {
            FallFree(who);
            who.addExternalForce(speed);
            return;
        }
        limbs.pushCharacterWithoutForceXAmountOfTime(Lies);
        if (limbs.isRagdollActive())
        {
            // head over heels
            var (hips, spin) = (limbs.getHipsRigidbody().Transform.Position, Vector3.Cross(Vector3.UnitY, speed) * Rolls);
            // Each limb gets the speed of a turning rigid body. At 10 m/s the spin is 5 rad/s, so
            // a limb a metre above the hips starts at 15 m/s and one a metre below at 5.
            foreach (var limb in limbs.getBodyRigidbodyList()) limb.Velocity = speed + Vector3.Cross(spin, limb.Transform.Position - hips);
        }
        else who.externalForce(speed);
        // Harm grows from zero at the safe speed: 10 m/s costs (10 - 4) * 2.5 = 15.
        applyDamage.Hurt(rider.currentPassenger, new((speed.Length() - Safely) * Scrapes, speed.Normalized, rider.currentPassenger.Transform.Position)
        {
            IsConstant = true, SearchesWeakSpot = false, IgnoresShield = true, CanBeBlocked = false,
        });
    }

    /// <summary>
    /// The ray begins a metre above his position, so as not to start in the ground, and is a metre
    /// longer for it: it still reaches High below him.
    /// </summary>
    static bool IsHigh(playerController who) =>
        !Physics.Ray(who.Transform.Position + who.Transform.Up, -who.Transform.Up, High + 1, who.layer, triggers: false);

    static void FallFree(playerController who)
    {
        who.disableOverrideOnGroundAnimatorValue();
        who.setPlayerOnGroundState(false);
        who.setLastTimeFalling();
    }

    /// <summary>
    /// Getting on outweighs jumping. The result is null for a seat without such an action, so
    /// callers have to check.
    /// </summary>
    static actionSystem ActionOf(seatInfo seat, bool getsOn, bool jumps) =>
        getsOn ? seat.actionSystemToEnterVehicle : jumps ? seat.actionSystemToJumpOffFromVehicle : seat.actionSystemToExitVehicle;

    protected static playerCamera CameraOf(passengerComponents rider) => rider.playerControllerManager?.getPlayerCameraManager();

    void StartIn(Passage passage)
    {
        var who = passage.Rider.playerControllerManager;
        passage.Info.eventOnActionToEnter.Call();
        var action = passage.ByDoorOf.actionSystemToEnterVehicle;
        // Only a goal that is one of this vehicle's seats is changed to his own, since the door
        // may be that of the seat beside; any other goal stays.
        if (action is { actionInfoList: [{ matchTargetTransform: { } goal } info, ..] }
            && IKVehiclePassengersList.Exists(seat => seat.vehicleSeatInfo.seatTransform == goal))
        {
            info.matchTargetTransform = passage.Info.seatTransform;
            // For 1.5 m, a duration of 2 s and a delay of .5 s this gives .6 * 1.5 / 1.5 = .6. The
            // floor of .1 keeps the divisor above zero when the delay uses up the animation.
            info.movingPlayerToPositionTargetSpeed = .6f * Vector3.Distance(passage.Info.seatTransform.Position, passage.Who.Transform.Position)
                / MathF.Max(info.animationDuration - info.movingPlayerToPositionTargetDelay, .1f);
        }
        action?.setPlayerActionActive(passage.Who);
        who.actionToGetOnVehicleActive = true;
        if (passage.Rider.mainPlayerComponentsManager?.mainUsingDevicesSystem is { } hands) hands.iconButtonCanBeShown = false;
    }

    /// <summary>He gets his body back, though he is still in the seat.</summary>
    void StartOut(Passage passage, bool jumps)
    {
        var who = passage.Rider.playerControllerManager;
        passage.Info.eventOnActionToExit.Call();
        ActionOf(passage.Info, false, jumps)?.setPlayerActionActive(passage.Who);
        (passage.Seat.adjustPassengerPositionActive, passage.Seat.disableIKOnPassengerSmoothly) = (false, true);
        passage.Rider.mainPlayerComponentsManager?.mainPlayerActionSystem?.setNewActionIDExternally(resetAnimatorDrivingStateID);
        // Climb steers him through his controller from here on, so it has to be running and his
        // body free to move.
        who.Enabled = true;
        who.setUsingDeviceState(false, this);
        who.setAnimatorState(true);
        if (who.mainRigidbody is { } body) body.IsKinematic = false;
        who.actionToGetOffFromVehicleActive = true;
        passage.Rider.mainPlayerComponentsManager?.mainUsingDevicesSystem?.setUseDeviceButtonEnabledState(false, this);
    }

    /// <summary>
    /// Asked once a frame, and not a mere question: it also fastens him to the vehicle once his
    /// walk is over and keeps him at its speed.
    /// </summary>
    bool MustGiveUp(Passage passage, playerActionSystem actions, ref bool isBeside)
    {
        // Without a parent the distance counts as zero, so only speed can end the climb.
        float away = passage.Parent == null ? 0 : Vector3.Distance(passage.Who.Transform.Position, passage.Parent.Position);
        bool onTheWay = actions is { walkingToDirectionActive: true } or { rotatingTowardFacingDirection: true }, tooFar = false;
        if (passage.GetsOn && !isBeside)
        {
            // The limit shrinks on arrival: 10 m away is fine while he walks, but too far as soon
            // as he counts as beside it.
            if (onTheWay) tooFar = away > FarthestOnTheWay;
            else
            {
                isBeside = true;
                HangOn(passage.Rider, getVehicleGameObject().Transform);
                passage.Rider.mainPlayerComponentsManager?.mainUsingDevicesSystem?.setUseDeviceButtonEnabledState(false, this);
            }
        }
        if (isBeside) passage.Rider.playerControllerManager.setExtraCharacterVelocity(Velocity);
        // Comes after the fastening and the velocity, which are needed even for a seat whose climb
        // is never cancelled.
        if (!passage.Info.cancelActionEnterExitVehicleIfSpeedTooHigh) return false;

        // Velocity counts in any direction, sliding and falling included. Somebody getting out is
        // never beside it in this sense, so only this speed can stop him.
        bool tooFast = Velocity.Length() > passage.Info.minSpeedToCancelActionEnterExitVehicle, leftBehind = isBeside && away > FarthestBeside;
        if (tooFast) Log.Info("Vehicle too fast, stopping the action");
        if (leftBehind) Log.Info("Too far from vehicle, cancelling");
        return tooFar || tooFast || leftBehind;
    }

    /// <summary>
    /// isBeside only chooses which remote event is called; the rest is the same for both.
    /// </summary>
    void CancelClimb(Passage passage, bool isBeside)
    {
        var info = passage.Info;
        Log.Info("CANCELLING");
        passage.Rider.playerControllerManager.playerCrossFadeInFixedTime(OnFeet);
        passage.ByDoorOf.actionSystemToEnterVehicle?.setPlayerActionDeactivate(passage.Who);
        Log.Info($"Cancelling action outside of vehicle {!isBeside}");
        passage.Rider.mainPlayerComponentsManager?.mainRemoteEventSystem?.callRemoteEvent(isBeside ? info.remoteEventToCancelActionEnterExitInsideVehicle
            : info.remoteEventToCancelActionEnterExitOutsideVehicle);
        info.eventToCancelActionEnterAndExit.Call();
        GiveUp(passage);
    }
}
