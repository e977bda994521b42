namespace Qorvel;

/// <summary>Throws whoever comes onto it upwards or onto a target, or lets him jump higher by his own key.</summary>
public class jumpPlatform : Threshold
{
    /// <summary>Metres of a flight for each second that it takes.</summary>
    const float FlightSpeed = 20;

    /// <summary>Metres above a target to which a flight rises at least, to come down onto it.</summary>
    const float Clears = .8f;

    /// <summary>Seconds until somebody who was thrown is surely in the air.</summary>
    const float LeavesGround = .2f;

    /// <summary>Metres a second that a wall takes from whoever flies against it.</summary>
    const float Stopped = 6;

    public bool platformEnabled = true;
    /// <summary>How hard it throws; on the way to a target, 1 reaches it.</summary>
    public float jumpForce;
    public bool useWithPlayer, useWithNPC, useWithVehicles, useWithAnyRigidbody;
    public bool useKeyToJumpWithPlayer, useKeyToJumpWithVehicles;
    public string playerTag = "Player", friendTag = "friend", enemyTag = "enemy", vehicleTag = "vehicle";
    public bool useParableLaunch;
    public Transform targetPosition;
    public bool playJumpPlatformAnimation = true;
    public string platformAnimation = "";
    public ClipPlayer mainAnimation;
    public bool useRemoteEventOnObjectsFound;
    public List<string> removeEventNameList = [];

    readonly List<playerController> jumpingHigher = [];
    readonly List<vehicleHUDManager> vehiclesJumpingHigher = [];

    protected override void OnStart()
    {
        if (playJumpPlatformAnimation) mainAnimation ??= Get<ClipPlayer>();
    }

    protected override void OnFrame()
    {
        if (platformEnabled && playJumpPlatformAnimation && mainAnimation is { } clips && !clips.IsPlaying(platformAnimation)) clips.Play(platformAnimation);
    }

    /// <summary>A body, or the thing or somebody that it is a part of.</summary>
    protected override SceneObject WhoseIs(Collider part) =>
        part.Get<Body>() != null ? part.SceneObject
            : part.Get<parentAssignedSystem>()?.getAssignedParent() ?? applyDamage.getCharacterOrVehicle(part.SceneObject);

    protected override void OnCome(SceneObject who)
    {
        if (!platformEnabled) return;

        if (IsWantedCharacter(who.Tag)) ThrowCharacter(who);
        else ThrowThing(who);
    }

    protected override void OnLeave(SceneObject who)
    {
        if (who?.Get<playerController>() is { } character && jumpingHigher.Remove(character)) character.useJumpPlatformWithKeyButton(false, jumpForce);
        if (who?.Get<vehicleHUDManager>() is { } vehicle && vehiclesJumpingHigher.Remove(vehicle)) vehicle.useJumpPlatformWithKeyButton(false, jumpForce);
    }

    public void setPlatformEnabledState(bool state) => platformEnabled = state;

    public void checkRemoteEventsOnObjectFound(SceneObject objectToCheck)
    {
        if (!useRemoteEventOnObjectsFound || objectToCheck.Get<remoteEventSystem>() is not { } events) return;

        foreach (string name in removeEventNameList) events.callRemoteEvent(name);
    }

    /// <summary>The speed that leads from one place to the other against gravity.</summary>
    public Vector3 getParableSpeed(Vector3 origin, Vector3 target)
    {
        var way = target - origin;
        float seconds = way.Length() / FlightSpeed, gravity = Physics.Gravity.Length(), rise = Vector3.Dot(way, Transform.Up);
        // straight up to a ledge he would fly past it
        if (rise > 0) seconds = MathF.Max(seconds, MathF.Sqrt(2 * (rise + Clears) / gravity) + MathF.Sqrt(2 * Clears / gravity));
        return seconds > 0 ? way / seconds + Transform.Up * (seconds * gravity / 2) : Vector3.Zero;
    }

    bool IsWantedCharacter(string tag) => tag == playerTag && useWithPlayer || (tag == friendTag || tag == enemyTag) && useWithNPC;

    void ThrowCharacter(SceneObject thing)
    {
        if (thing.Get<playerController>() is not { driving: false } who) return;
        if (useKeyToJumpWithPlayer)
        {
            jumpingHigher.Add(who);
            who.useJumpPlatformWithKeyButton(true, jumpForce);
            return;
        }

        if (!who.firstPersonActive) thing.Get<playerComponentsManager>()?.mainPlayerStatesManager?.checkPlayerStates();
        if (useParableLaunch) who.StartRoutine(Fly(who, getParableSpeed(thing.Transform.Position, targetPosition.Position) * jumpForce));
        else who.useJumpPlatform(Transform.Up * jumpForce, ForceMode.Impulse);
        checkRemoteEventsOnObjectFound(thing);
    }

    /// <summary>Keeps somebody on the way to the target, whatever he weighs and wherever he steers, until he lands or something stops him.</summary>
    static IEnumerator<Wait> Fly(playerController who, Vector3 speed)
    {
        who.setIgnoreInputOnAirControlActiveState(true);
        who.useJumpPlatform(speed, ForceMode.VelocityChange);
        for (float passed = 0; passed < LeavesGround || !who.playerOnGround; passed += Time.FrameTime)
        {
            who.mainRigidbody.Velocity = who.currentVelocity = speed;
            yield return Wait.PhysicsStep;

            if (who == null) yield break;
            // his own jump with which he leaves the ground adds nothing
            if (who.isDead || passed >= LeavesGround && Vector3.Distance(who.mainRigidbody.Velocity, speed) > Stopped) break;

            speed += Physics.Gravity * Time.FrameTime;
        }
        while (who != null && !who.isDead && !who.playerOnGround) yield return Wait.PhysicsStep;
        // he stands where he was to land, instead of running it out
        who?.setPlayerVelocityToZero();
        who.setIgnoreInputOnAirControlActiveState(false);
    }

    void ThrowThing(SceneObject thing)
    {
        if (thing.Get<grabbedObjectState>() is { } held) Qorvel_Utils.dropObject(held.getCurrentHolder(), thing);
        // it would hold on to the ground
        thing.Get<sphereController>()?.preventSnapToGround();
        if (useWithVehicles && thing.Tag == vehicleTag && thing.Get<vehicleHUDManager>() is { } vehicle) ThrowVehicle(vehicle);
        else if (useWithAnyRigidbody && thing.Get<Body>() is { } body)
        {
            if (useParableLaunch) body.Velocity = getParableSpeed(thing.Transform.Position, targetPosition.Position) * jumpForce;
            else body.AddForce(Transform.Up * (jumpForce / 2), ForceMode.VelocityChange);
        }
        checkRemoteEventsOnObjectFound(thing);
    }

    void ThrowVehicle(vehicleHUDManager vehicle)
    {
        if (useKeyToJumpWithVehicles)
        {
            vehiclesJumpingHigher.Add(vehicle);
            vehicle.useJumpPlatformWithKeyButton(true, jumpForce);
        }
        else if (useParableLaunch) vehicle.useJumpPlatformParable(getParableSpeed(vehicle.Transform.Position, targetPosition.Position) * jumpForce);
        else vehicle.useJumpPlatform(Transform.Up * jumpForce);
    }
}
