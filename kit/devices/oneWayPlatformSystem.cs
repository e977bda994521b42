namespace Qorvel;

/// <summary>Lets characters through from below, and those who want to through from above.</summary>
/// <remarks>Its trigger is larger than the platform, so that whoever passes through is within it all the way.</remarks>
public class oneWayPlatformSystem : Behaviour
{
    public List<string> tagToCheck = [];
    public bool ignoreCollisionOnTop, ignoreCollisionOnBottom;
    // who wants to drop pushes the stick down, crouches, or does both
    public bool playerNeedsToCrouchToIgnore, useOnlyCrouchToIgnore, useOnlyMoveInputDownToIgnore;
    public Collider platformCollider;
    public Transform platformTransform;
    public bool showDebugPrint;

    [RunTime] public List<passengersInfo> passengersInfoList = [];

    public class passengersInfo
    {
        public playerController playerControllerManager;
        public bool ignoringPlayerColliderFromTop, ignoringPlayerColliderFromBottom;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!tagToCheck.Contains(other.SceneObject.Tag) || other.Get<playerController>() is not { } who || passengersInfoList.Exists(p => p.playerControllerManager == who)) return;

        passengersInfo passenger = new() { playerControllerManager = who };
        passengersInfoList.Add(passenger);
        if (ignoreCollisionOnBottom && !IsAbove(who)) Pass(passenger, passenger.ignoringPlayerColliderFromBottom = true);
        Tell("player added on the list");
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Get<playerController>() is { } who && passengersInfoList.Find(p => p.playerControllerManager == who) is { } passenger) Forget(passenger);
    }

    protected override void OnFrame()
    {
        while (passengersInfoList.Find(p => p.playerControllerManager is not { IsOnHisFeet: true }) is { } fallen) Forget(fallen);
        foreach (var passenger in passengersInfoList)
        {
            var who = passenger.playerControllerManager;
            if (passenger.ignoringPlayerColliderFromBottom && IsAbove(who))
            {
                Pass(passenger, passenger.ignoringPlayerColliderFromBottom = false);
                Tell("ignoring player collider ended");
            }
            if (!ignoreCollisionOnTop || passenger.ignoringPlayerColliderFromTop || !WantsDown(who)) continue;

            Pass(passenger, passenger.ignoringPlayerColliderFromTop = true);
            who.setcheckOnGroundStatePausedState(true);
            Tell("condition to ignore collision from the top activated");
        }
    }

    protected override void OnDisable()
    {
        while (passengersInfoList.Count > 0) Forget(passengersInfoList[^1]);
    }

    bool IsAbove(playerController who) => who.Transform.Position.Y >= platformTransform.Position.Y;

    bool WantsDown(playerController who) =>
        who.axisValues.Y < 0 && (useOnlyMoveInputDownToIgnore || !playerNeedsToCrouchToIgnore || who.crouching) || who.crouching && useOnlyCrouchToIgnore;

    void Forget(passengersInfo passenger)
    {
        passengersInfoList.Remove(passenger);
        Tell("player removed");
        if (passenger.playerControllerManager == null) return;

        Pass(passenger, false);
        if (passenger.ignoringPlayerColliderFromTop) passenger.playerControllerManager.setcheckOnGroundStatePausedState(false);
    }

    void Pass(passengersInfo passenger, bool state)
    {
        if (passenger.playerControllerManager.mainCollider is { } body) Physics.Ignore(platformCollider, body, state);
    }

    void Tell(string text)
    {
        if (showDebugPrint) Log.Info(text);
    }
}
