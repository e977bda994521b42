using static Qorvel.IKDrivingSystem;

namespace Qorvel;

/// <summary>Who gets which seat.</summary>
public abstract partial class riderSeats
{
    /// <summary>The game may begin with somebody in it.</summary>
    [RunTime] public bool checkIfPlayerStartInVehicle;
    // for the one who gets on next
    [RunTime] public bool getDriverPosition, getOnlyPassengerSeatActive;

    /// <summary>Instead of a place to get off.</summary>
    protected static readonly Vector3 Nowhere = new(-1);

    int firstSeat = -1;

    protected override void OnStart() => StartRoutine(Begin());

    /// <summary>Gives who isn't on board a seat, and who is a place to get off.</summary>
    /// <returns>Zero for a seat; (-1, -1, -1) when there is none, or no place.</returns>
    public Vector3 getPassengerGetOffPosition(SceneObject passenger)
    {
        if (passenger == null) return Nowhere;
        if (getIKVehiclePassengerInfo(passenger) is { } taken) return PlaceToGetOff(taken.vehicleSeatInfo);

        int index = SitsElsewhere(passenger) ? -1 : ChooseSeat(passenger);
        if (index < 0) return Nowhere;

        Take(IKVehiclePassengersList[index], passenger);
        return default;
    }

    /// <returns>The first driver's seat, free or not; -1 without one.</returns>
    public int getDriverSeatPassengerIndex() => IKVehiclePassengersList.FindIndex(s => s.vehicleSeatInfo is { isDriverSeat: true });

    /// <summary>On board already, with somebody who follows him and sits down beside him; or null.</summary>
    SceneObject LeaderOf(SceneObject passenger) =>
        passenger.Get<findObjectivesSystem>() is { partnerFound: true, partner: { } leader } && passengerGameObjectList.Contains(leader) ? leader : null;

    /// <returns>The free one that is nearest and that he may take, or -1.</returns>
    public int getClosestSeatToPassengerIndex(SceneObject passenger)
    {
        bool mayDrive = !getOnlyPassengerSeatActive && passenger?.Get<playerController>() is { canDrive: true };
        // somebody may still be climbing out of one
        return Nearest(passenger, seat => seat.seatIsFree && seat.currentPassenger == null && (mayDrive || !seat.isDriverSeat));
    }

    public int getClosestSeatToPassengerIndexWithoutStateCheck(SceneObject passenger) => Nearest(passenger, static _ => true);

    /// <summary>Has somebody get on as the driver, from wherever he is. An AI walks there first.</summary>
    public virtual void setDriverExternally(SceneObject currentDriver)
    {
        getDriverPosition = true;
        GetOnFromAfar(currentDriver);
        getDriverPosition = false;
    }

    public void setPassengerExternally(SceneObject currentPassenger)
    {
        bool always = playerIsAlwaysDriver;
        (playerIsAlwaysDriver, getOnlyPassengerSeatActive) = (false, true);
        GetOnFromAfar(currentPassenger);
        (playerIsAlwaysDriver, getOnlyPassengerSeatActive) = (always, false);
    }

    /// <param name="seat">In which he sat as a passenger, if it is one of them.</param>
    public void setPlayerToStartGameOnThisVehicle(SceneObject newPlayer, int seat = -1)
    {
        playerForVehicle = newPlayer;
        firstSeat = seat;
        (startGameInThisVehicle, checkIfPlayerStartInVehicle) = (true, false);
    }

    protected virtual SceneObject WhoBeginsInside() => playerForVehicle;

    /// <summary>Whoever is found in it as the game begins doesn't climb in.</summary>
    protected bool BeginsInside => !checkIfPlayerStartInVehicle && startGameInThisVehicle;

    IEnumerator<Wait> Begin()
    {
        yield return Wait.Seconds(.01f);
        if (BeginsInside)
        {
            if (WhoBeginsInside() is { } player && player != null) setDriverExternally(player);
            else Log.Warning("Warning: assign the player to drive this car in the field Player For Vehicle in IK Driving System inspector");
        }
        checkIfPlayerStartInVehicle = true;
        firstSeat = -1;
    }

    /// <summary>In another vehicle, or on his way into it.</summary>
    bool SitsElsewhere(SceneObject passenger) =>
        passenger.Get<playerController>() is { } who && (who.driving ? who.currentVehicle : who.currentTemporaVehicle) is { } other
        && other != getVehicleGameObject();

    int ChooseSeat(SceneObject passenger)
    {
        if (passenger == playerForVehicle && firstSeat >= 0 && firstSeat < IKVehiclePassengersList.Count
            && IKVehiclePassengersList[firstSeat].vehicleSeatInfo is { seatIsFree: true, currentPassenger: null }) return firstSeat;

        bool drives = getDriverPosition;
        if (passenger.Get<playerController>() is not { } who) Log.Warning("WARNING: player not found");
        else if (!who.usedByAI && playerIsAlwaysDriver)
        {
            if (IsDriven) Log.If(showDebugPrint, "vehicle is already being driven, setting new character as passenger");
            else
            {
                Log.If(showDebugPrint, "vehicle is not being driven, setting new character as driver");
                if (!who.canGetOnVehicles) return -1;

                drives = true;
            }
        }
        // somebody may be climbing into it
        int index = drives ? getDriverSeatPassengerIndex() : -1;
        return index >= 0 && IKVehiclePassengersList[index].vehicleSeatInfo is { seatIsFree: true, currentPassenger: null } ? index
            : getClosestSeatToPassengerIndex(passenger);
    }

    int Nearest(SceneObject passenger, Predicate<seatInfo> isWanted)
    {
        if (passenger == null) return -1;

        int nearest = -1;
        float least = float.PositiveInfinity;
        var wish = (LeaderOf(passenger) ?? passenger).Transform.Position;
        for (int i = 0; i < IKVehiclePassengersList.Count; i++)
        {
            if (IKVehiclePassengersList[i].vehicleSeatInfo is not { seatTransform: { } place } seat || !isWanted(seat)) continue;

            float distance = Vector3.DistanceSquared(place.Position, wish);
            if (distance < least) (nearest, least) = (i, distance);
        }
        return nearest;
    }

    void Take(IKDrivingInformation seat, SceneObject passenger)
    {
        OneShape.PutOff(passenger);
        seat.vehicleSeatInfo.currentPassenger = passenger;
        passengerGameObjectList.Add(passenger);
        passengerComponents rider = new()
        {
            currentPassenger = passenger, mainPlayerComponentsManager = passenger.Get<playerComponentsManager>(),
            playerControllerManager = passenger.Get<playerController>()
        };
        passengerComponentsList.Add(rider);
        PassengersChanged();
        rider.mainPlayerComponentsManager?.mainGravitySystem?.CancelTurn();
        rider.home = passenger.Transform.Parent;
        if (rider.playerControllerManager is not { } who) return;

        who.Claims.Take(this, Claim.Shape);
        // a platform that carries him would do so in the vehicle as well
        if (who.playerSetAsChildOfParent)
        {
            who.setPlayerAndCameraParent(null);
            rider.home = passenger.Transform.Parent;
        }
        rider.carryingFireWeaponsPrevioulsy = rider.mainPlayerComponentsManager?.mainPlayerWeaponsManager is { } weapons && weapons.isUsingWeapons();
        rider.carryingMeleeWeaponsPreviously = who.playerUsingMeleeWeapons;
        rider.previousPlayerStatusID = who.playerStatusID;
        rider.previousIdleID = who.currentIdleID;
        rider.previousStrafeID = who.currentStrafeID;
        SetPosture(who, 0, 0, 0);
    }

    /// <summary>He is on board no longer.</summary>
    protected virtual void Forget(IKDrivingInformation seat)
    {
        var info = seat.vehicleSeatInfo;
        int index = passengerGameObjectList.FindIndex(passenger => ReferenceEquals(passenger, info.currentPassenger));
        info.currentPassenger = null;
        info.seatIsFree = true;
        info.enterExitActionInProcess = info.currentlyOnFirstPerson = false;
        if (index < 0) return;

        var rider = passengerComponentsList[index];
        if (rider.playerControllerManager != null) rider.playerControllerManager.Claims.GiveBack(this, Claim.Shape);
        // that of a weapon went with it
        if (rider.playerControllerManager is { } who && who != null && (who.playerUsingMeleeWeapons || !rider.carryingMeleeWeaponsPreviously))
            SetPosture(who, rider.previousPlayerStatusID, rider.previousIdleID, rider.previousStrafeID);
        passengerGameObjectList.RemoveAt(index);
        passengerComponentsList.RemoveAt(index);
        PassengersChanged();
        rider.mainPlayerComponentsManager?.mainFindObjectivesSystem?.leftVehicle();
        if (rider.mainPlayerComponentsManager?.mainUsingDevicesSystem is not { } hands) return;

        // it may be far away by now
        hands.removeDeviceFromList(getVehicleGameObject());
        hands.checkIfSetOriginalShaderToPreviousDeviceFound(getVehicleGameObject());
        hands.usingDevicePreviously = false;
        hands.lookAround();
    }

    protected virtual void PassengersChanged() { }

    static void SetPosture(playerController who, int status, float idle, int strafe)
    {
        who.playerStatusID = status;
        who.setCurrentIdleIDValueFloat(idle);
        who.currentStrafeID = strafe;
        who.updatePlayerStatusIDOnAnimator();
        who.updateIdleIDOnAnimator();
        who.updateStrafeIDOnAnimator();
    }

    void GetOnFromAfar(SceneObject character)
    {
        if (character == null || getVehicleGameObject() is not { } vehicle || character.Get<usingDevicesSystem>() is not { } hands) return;

        if (character.Get<playerSphereModeSystem>() is { usingSphereMode: true } shape && shape.currentObjectToControl != vehicle) shape.TurnBack();
        if (character.Get<playerController>() is { usedByAI: true })
        {
            Qorvel_Utils.setAICharacterOnVehicle(vehicle, character);
            return;
        }
        UseVehicle(hands);
    }

    /// <summary>Wherever its user is, and whatever else is in his reach.</summary>
    protected void UseVehicle(usingDevicesSystem hands)
    {
        var vehicle = getVehicleGameObject();
        hands.clearDeviceList();
        hands.addDeviceToList(vehicle);
        hands.updateClosestDeviceList();
        hands.setCurrentVehicle(vehicle);
        hands.useCurrentDevice(vehicle);
    }
}
