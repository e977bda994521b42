using static Qorvel.IKDrivingSystem;

namespace Qorvel;

/// <summary>Getting on and off, at once or by an action.</summary>
public abstract partial class riderSeats
{
    /// <summary>Somebody who gets on or off, and all that this depends on.</summary>
    protected sealed class Passage
    {
        public SceneObject Who;
        public passengerComponents Rider;
        public IKDrivingInformation Seat;
        public bool GetsOn;
        /// <summary>What he hangs on while he rides.</summary>
        public Transform Parent;
        /// <summary>Up, and the place on which he gets off.</summary>
        public Vector3 Normal, Place;
        /// <summary>An action brought him there.</summary>
        public bool ByAction;
        /// <summary>He has his own view back, though he hasn't left yet.</summary>
        public bool LooksHimself;
        /// <summary>He has changed his mind on the way to the door.</summary>
        public bool TurnsBack;
        /// <summary>By whose door he gets in, if not by his own.</summary>
        public seatInfo Through;

        public seatInfo Info => Seat.vehicleSeatInfo;
        public seatInfo ByDoorOf => Through ?? Info;
        public bool IsPlayer => Rider.playerControllerManager is { usedByAI: false };
        public bool Drives => Info.isDriverSeat;
    }

    /// <summary>Brings a character into the state in which he rides, or out of it.</summary>
    protected abstract void Switch(Passage passage);
    protected abstract bool GoesByAction(Passage passage);
    protected virtual void Toggled(Passage passage) { }

    /// <summary>Takes somebody off at once, where there is room: he dies, or his seat vanishes.</summary>
    public override void letGo(SceneObject passenger)
    {
        if (getIKVehiclePassengerInfo(passenger) is not { } seat || RecordOf(passenger) is not { } rider) return;

        StopRoutine(ref rider.actionSystemCoroutine);
        var place = PlaceToGetOff(seat.vehicleSeatInfo);
        seat.vehicleSeatInfo.seatIsFree = true;
        GiveUp(new() { Who = passenger, Rider = rider, Seat = seat, Normal = Normal, Place = place.Same(Nowhere) ? passenger.Transform.Position : place });
    }

    /// <returns>Null for somebody who isn't on board.</returns>
    protected Passage Toggle(SceneObject passenger, Transform parent, Vector3 normal, Vector3 place, bool? getsOn = null)
    {
        if (getIKVehiclePassengerInfo(passenger) is not { } seat || RecordOf(passenger) is not { } rider) return null;

        // the seat of somebody who is climbing out counts as free
        bool isFree = seat.vehicleSeatInfo.seatIsFree;
        if (getsOn == true && !isFree) return null;

        Passage passage = new() { Who = passenger, Rider = rider, Seat = seat, GetsOn = getsOn ?? isFree, Parent = parent, Normal = normal, Place = place };
        passage.Info.seatIsFree = !passage.GetsOn;
        (seat.adjustPassengerPositionActive, seat.disableIKOnPassengerSmoothly) = (true, false);
        seat.currentDriveIkWeightValue = 1;
        EndActionFlags(rider);
        Log.If(showDebugPrint, $"passenger is getting on {passage.GetsOn}");
        Log.If(showDebugPrint, $"is driver seat {passage.Drives}");
        if (passage.Drives) currentPassengerDriverComponents = rider;
        rider.passengerOnDriverSeat = passage.Drives;
        Toggled(passage);
        return passage;
    }

    /// <returns>Whether it is done; otherwise an action has begun.</returns>
    protected bool Go(Passage passage)
    {
        var rider = passage.Rider;
        StopRoutine(ref rider.actionSystemCoroutine);
        StopWalking(rider);
        if (passage.GetsOn && rider.isRiding)
        {
            // the vehicle hadn't come to rest yet, and he stays where he sits
            EndBraking();
            passage.Info.enterExitActionInProcess = false;
            return true;
        }
        if (!BeginsInside && GoesByAction(passage))
        {
            rider.actionSystemCoroutine = StartRoutine(Climb(passage));
            return false;
        }
        // whatever he was about to do is over
        if (passage.Info.enterExitActionInProcess) rider.mainPlayerComponentsManager?.mainPlayerActionSystem?.stopAllActions();
        passage.Info.enterExitActionInProcess = false;
        if (passage.GetsOn) Switch(passage);
        else if (rider.isRiding) GetOffAtOnce(passage);
        else Forget(passage.Seat);
        return true;
    }

    void GetOffAtOnce(Passage passage)
    {
        var speed = Velocity;
        if (speed.Length() > Safely) LetPass(passage);
        Switch(passage);
        if (speed.Length() <= Safely || passage.Rider.playerControllerManager is not { } who || !IsHigh(who)) return;

        FallFree(who);
        who.mainRigidbody.Velocity = speed;
        who.momentum = speed.OnPlane(who.Transform.Up);
    }

    static void EndActionFlags(passengerComponents rider)
    {
        if (rider.playerControllerManager is not { } who) return;

        who.actionToGetOnVehicleActive = who.actionToGetOffFromVehicleActive = false;
        who.currentTemporaVehicle = null;
    }

    /// <summary>Whether he had arrived in his seat or not, he has nothing to do with it any more.</summary>
    void GiveUp(Passage passage)
    {
        var (info, rider) = (passage.Info, passage.Rider);
        StopWalking(rider);
        EndActionFlags(rider);
        if (info.enterExitActionInProcess)
        {
            info.enterExitActionInProcess = false;
            rider.mainPlayerComponentsManager?.mainPlayerActionSystem?.stopAllActions();
            if (rider.playerControllerManager is { } who) who.setExtraCharacterVelocity(default);
        }
        info.seatIsFree = true;
        passage.GetsOn = false;
        bool drove = rider.isRiding && passage.Drives;
        if (rider.isRiding) Switch(passage);
        else
        {
            if (passage.Who != null) HangOn(rider, rider.home);
            if (rider.mainPlayerComponentsManager?.mainUsingDevicesSystem is { } hands)
            {
                hands.setUseDeviceButtonEnabledState(true, this);
                hands.iconButtonCanBeShown = true;
            }
            Forget(passage.Seat);
        }
        rider.passengerOnDriverSeat = false;
        LeftSeat(drove);
    }

    /// <summary>Somebody has left it whom nobody asked.</summary>
    protected virtual void LeftSeat(bool drove) { }

    static void HangOn(passengerComponents rider, Transform parent) => rider.currentPassenger.Transform.SetParent(parent == null ? null : parent);
}
