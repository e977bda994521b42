using static Qorvel.IKDrivingSystem;

namespace Qorvel;

/// <summary>Base of what seats characters: who sits where, and what is remembered of him until he gets off.</summary>
public abstract partial class riderSeats : mainRiderSystem
{
    /// <summary>Where two seats are as good, the first one is taken.</summary>
    public List<IKDrivingInformation> IKVehiclePassengersList = [];
    /// <summary>A player gets on as the driver where nobody drives.</summary>
    public bool playerIsAlwaysDriver = true;
    public bool startGameInThisVehicle;
    public SceneObject playerForVehicle;

    public bool playerVisibleInVehicle = true;
    public bool hidePlayerWeaponsWhileDriving;
    public bool drawFireWeaponIfCarryingPreviously = true, drawMeleeWeaponIfCarryingPreviously = true;
    /// <summary>The animation from which a body finds back onto its feet.</summary>
    public int resetAnimatorDrivingStateID = 666777;

    public bool useEventOnDriverGetOn;
    public EventList<SceneObject> eventOnDriverGetOn = new();
    public bool useEventOnDriverGetOff;
    public EventList<SceneObject> eventOnDriverGetOff = new();
    public bool useRemoteEventsOnPassengers;
    public List<string> remoteEventNameListGetOn = [], remoteEventNameListGetOff = [];
    public bool showDebugPrint;

    /// <summary>In the order in which they got on.</summary>
    [RunTime] public List<SceneObject> passengerGameObjectList = [];
    [RunTime] public List<passengerComponents> passengerComponentsList = [];
    /// <summary>The last one who took the driver's seat.</summary>
    [RunTime] public passengerComponents currentPassengerDriverComponents;

    public override void setPlayerVisibleInVehicleState(bool state) => playerVisibleInVehicle = state;

    public int getVehicleSeatsAmount() => IKVehiclePassengersList.Count;
    public bool isVehicleFull() => passengerGameObjectList.Count == IKVehiclePassengersList.Count;
    public IKDrivingInformation getIKVehiclePassengerInfo(SceneObject passenger) =>
        passenger == null ? null : IKVehiclePassengersList.Find(s => s.vehicleSeatInfo?.currentPassenger == passenger);

    /// <summary>Somebody steers it.</summary>
    protected abstract bool IsDriven { get; }
    protected abstract Body Weight { get; }
    /// <summary>What stands in the way of those who get off, and what they stand on.</summary>
    protected abstract int Obstacles { get; }
    /// <summary>Where up is for the vehicle, however it lies.</summary>
    protected abstract Vector3 Normal { get; }

    /// <summary>Without a sign in the unit in which the vehicle shows it.</summary>
    protected virtual float Speed => Velocity.Length();
    protected Vector3 Velocity => Weight == null ? default : Weight.Velocity;

    protected override void OnDisable()
    {
        // whoever still sits in it must not go with it; its own characters may
        if (SceneObject is { ActiveInScene: true }) return;

        foreach (var passenger in passengerGameObjectList.ToArray())
            if (passenger != null && StaysBehind(passenger)) letGo(passenger);
    }

    protected override void OnFrame()
    {
        // who has ceased to exist while he sat in it needs no seat any more
        if (passengerGameObjectList.FindIndex(static passenger => passenger == null) is >= 0 and var gone) Miss(gone);
    }

    void Miss(int gone)
    {
        var who = passengerGameObjectList[gone];
        if (IKVehiclePassengersList.Find(seat => ReferenceEquals(seat.vehicleSeatInfo?.currentPassenger, who)) is { } seat)
            GiveUp(new() { Who = who, Rider = passengerComponentsList[gone], Seat = seat, Normal = Normal });
    }

    protected virtual bool StaysBehind(SceneObject passenger) => passenger.Get<playerController>() is { usedByAI: false };

    passengerComponents RecordOf(SceneObject passenger) =>
        passengerGameObjectList.IndexOf(passenger) is >= 0 and var index ? passengerComponentsList[index] : null;
}
