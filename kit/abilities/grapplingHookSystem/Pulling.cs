namespace Qorvel;

/// <remarks>Being pulled to the hook.</remarks>
public partial class grapplingHookSystem
{
    /// <summary>Metres from the hook where it ends.</summary>
    public float minDistanceToAttract = .5f;
    /// <summary>Metres that are left to somebody whom it has caught.</summary>
    public float leastDistanceToCharacters = 2;
    // metres a second
    public float regularMovementSpeed = 6, increasedMovementSpeed;
    /// <summary>Metres a second by which he can steer; forwards along his up, if that is wanted.</summary>
    public float inputMovementMultiplier = 3;
    public bool useVerticalMovementOnHook, ignoreBackWardsMovementOnHook;
    /// <summary>The share of the way to another speed, for each second.</summary>
    public float airControlAmount = 20;
    public bool addVerticalFallingSpeed;
    public float verticalFallingSpeed;

    public bool rotatePlayerTowardTargetDirection;
    public float rotatePlayerSpeed;
    /// <summary>Degrees.</summary>
    public float minAngleDifferenceToRotatePlayer;

    /// <summary>It ends if he hasn't come so many metres nearer in so many seconds.</summary>
    public bool checkIfObjectStuck = true;
    public float timeToStopHookIfStuck = 2, minDistanceToCheckStuck = 1;

    /// <summary>He flies on, so many times as fast as he was pulled, within a limit in metres a second.</summary>
    public bool applySpeedOnHookStop;
    public float extraForceOnHookStopMultiplier = 4, maxForceToApplyOnHookStop = 40, extraSpeedOnHookStopMultiplier = 1;

    /// <summary>Until the hook lets go.</summary>
    [RunTime] public bool ignoreApplySpeedOnHookStopTemporally;

    Vector3 offset, lastVelocityAdded, steering;
    float lastTimeObjectMoving, lastDistanceToObject;
    bool arrives;

    public void setIgnoreApplySpeedOnHookStopTemporallyState(bool state)
    {
        if (grapplingHookActive) ignoreApplySpeedOnHookStopTemporally = state;
    }

    void Pull()
    {
        var who = mainPlayerController;
        var way = HookPoint + offset - Middle;
        float distance = way.Length(), ends = hooked is { attractPlayerEnabled: true, useCustomForceAttractionValues: true }
            ? hooked.customMinDistanceToStopAttractObject : HoldsSomebody ? MathF.Max(leastDistanceToCharacters, minDistanceToAttract) : minDistanceToAttract;
        if (distance <= ends)
        {
            removeHook();
            return;
        }

        way /= distance;
        float ahead = who.verticalInput;
        steering = Vector3.Cross(playerTransform.Up, way) * who.horizontalInput
            + (useVerticalMovementOnHook ? playerTransform.Up * ahead : way * (ignoreBackWardsMovementOnHook ? MathF.Max(0, ahead) : ahead));
        steering *= inputMovementMultiplier;
        lastVelocityAdded = way * (increaseSpeedActive ? increasedMovementSpeed : regularMovementSpeed) + steering;
        if (addVerticalFallingSpeed) lastVelocityAdded -= playerTransform.Up * verticalFallingSpeed;
        SetSpeed(Vector3.Blend(who.mainRigidbody.Velocity, lastVelocityAdded, Time.FrameTime * airControlAmount));
        Face(way);

        if (!arrives && distance < initialDistanceToTarget * minDistancePercentageToUseHookEndAction) Arrive();
        EndIfStuck(distance);
    }

    bool HoldsSomebody => holdsOn != null && applyDamage.isCharacter(holdsOn.SceneObject);

    void SetSpeed(Vector3 speed) => mainRigidbody.Velocity = mainPlayerController.currentVelocity = speed;

    /// <summary>Turns him to the hook; out of his own eyes he looks where he likes.</summary>
    void Face(Vector3 way)
    {
        if (!rotatePlayerTowardTargetDirection || mainPlayerController.fullBodyAwarenessActive) return;

        var level = way.OnPlane(playerTransform.Up);
        float angle = level.Length() < .05f ? 0 : Vector3.SignedAngle(playerTransform.Forward, level, playerTransform.Up);
        if (MathF.Abs(angle) > minAngleDifferenceToRotatePlayer)
            playerTransform.Turn(playerTransform.Up, angle * MathF.Min(1, .5f * rotatePlayerSpeed * Time.FrameTime));
    }

    void EndIfStuck(float distance)
    {
        if (!checkIfObjectStuck) return;

        if (lastTimeObjectMoving == 0) (lastTimeObjectMoving, lastDistanceToObject) = (Time.Now, distance);
        if (Time.Now <= lastTimeObjectMoving + timeToStopHookIfStuck) return;

        bool isStuck = lastDistanceToObject <= distance + minDistanceToCheckStuck;
        (lastTimeObjectMoving, lastDistanceToObject) = (Time.Now, distance);
        if (!isStuck) return;

        Log.If(showDebugPrint, $"position hasn't changed in {timeToStopHookIfStuck} time, stop hook");
        removeHook();
    }

    /// <summary>Whoever was pulled flies on. A swing has its own speed already.</summary>
    void ThrowOn()
    {
        var who = mainPlayerController;
        bool flies = applySpeedOnHookStop && !useSwingForcesActive && !ignoreApplySpeedOnHookStopTemporally
            && hooked is not { ignoreApplySpeedOnHookStopOnPlayer: true } && !HoldsSomebody && who.IsOnHisFeet && !who.IsHeld;
        ignoreApplySpeedOnHookStopTemporally = false;
        var push = (lastVelocityAdded * extraForceOnHookStopMultiplier).ClampLength(maxForceToApplyOnHookStop);
        if (flies) who.externalForce(push * extraSpeedOnHookStopMultiplier);
        if (hooked is { resetPlayerSpeedOnHookStop: true } || HoldsSomebody && !useSwingForcesActive) who.setPlayerVelocityToZero();
        lastVelocityAdded = default;
    }
}
