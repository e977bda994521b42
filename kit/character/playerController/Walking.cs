/*
 * Turns the player's input into a movement along the ground and sets its pace and grip. In a
 * physics step TakeCameraInput chooses the forward and right directions, MoveAlong makes moveInput
 * from them, and LimitMoveInput passes it on as currentMoveInput or stops it before an obstacle.
 * Once the ground has been checked, onGroundVelocity and ChooseFriction act on that. walkSpeed
 * scales the movement, and setWalkSpeedValue keeps it within the cap of a carried load.
 * TellWalkAndRun runs in the frame instead and reports starts and stops.
 */
namespace Qorvel;

/// <summary>Moving on the ground: the direction from the camera, the pace, and obstacles ahead.</summary>
public partial class playerController
{
    /// <summary>From 0 to 1; up to a half is walking.</summary>
    public float walkSpeed = 1;
    public bool increaseWalkSpeedEnabled;
    public float increaseWalkSpeedValue = 1;
    public bool holdButtonToKeepIncreasedWalkSpeed;

    /// <summary>
    /// In first person this one decides even under free fire; the free fire setting counts only
    /// outside it.
    /// </summary>
    public bool canMoveWhileAimFirstPerson = true;
    public bool canMoveWhileAimThirdPerson = true;
    public bool canMoveWhileFreeFireOnThirdPerson = true;

    public bool useObstacleDetectionToAvoidMovement;
    public float obstacleDetectionToAvoidMovementRaycastDistance = .5f;
    public float obstacleDetectionRaycastDistanceRightAndLeft = .1f;
    public float obstacleDetectionRaycastHeightOffset;
    public int obstacleDetectionToAvoidMovementLayermask;

    public PhysicsMaterial zeroFrictionMaterial;
    public PhysicsMaterial highFrictionMaterial;

    public bool useEventsOnWalk;
    public EventList eventOnWalkStart = new();
    public EventList eventOnWalkEnd = new();
    public bool useEventsOnRun;
    public EventList eventOnRunStart = new();
    public EventList eventOnRunEnd = new();

    [RunTime] public Vector3 currentForwardDirection, currentRightDirection;
    [RunTime] public bool obstacleToAvoidMovementFound;
    [RunTime] public bool physicMaterialAssigmentPaused;

    /// <summary>No movement, because the character aims.</summary>
    bool movementInputIgnoredOnAimActive;
    Vector3 lastForwardDirection, lastRigthDirection;
    bool ignoreCameraDirectionOnMovement, useForwardDirectionForCameraDirection, useRightDirectionForCameraDirection;
    /// <summary>Gives the directions in place of the camera; null for none.</summary>
    Transform directionGiver;
    /// <summary>What the walking speed goes back to: the designer's, or the one that the player toggled to.</summary>
    float normalWalkSpeed;
    bool toggleWalkRunState, increaseWalkSpeedActive;
    bool toldOfInput;

    /// <summary>Metres towards a wall in which he meets it, and by which he is slimmer there: along it he goes on.</summary>
    const float Presses = .08f, Slim = .07f;
    /// <summary>The cosine between a wall and the way, from which on he glides along it.</summary>
    const float Straight = -.8f;
    bool highFrictionMaterialActive;

    public Vector3 getCurrentForwardDirection() => currentForwardDirection;
    public Vector3 getCurrentRightDirection() => currentRightDirection;
    public Vector3 getMoveInputDirection() => currentMoveInput;

    /// <summary>Keeps the directions that the camera gives now.</summary>
    public void setIgnoreCameraDirectionOnMovementState(bool state)
    {
        if (state)
            (lastForwardDirection, lastRigthDirection) = ((playerCameraTransform ?? playerTransform).Forward, (mainCameraTransform ?? playerTransform).Right);
        ignoreCameraDirectionOnMovement = state;
    }

    public void setUseForwardDirectionForCameraDirectionState(bool state) => useForwardDirectionForCameraDirection = state;
    public void setUseRightDirectionForCameraDirectionState(bool state) => useRightDirectionForCameraDirection = state;
    public void overrideMainCameraTransformDirection(Transform newDirection, bool state) => directionGiver = state ? newDirection : null;

    public void inputToggleWalkAndRun()
    {
        if (runInputPaused || playerIsBusy() || !canMove) return;

        toggleWalkRunState = !toggleWalkRunState;
        sprintEnabled = !toggleWalkRunState && original.sprintEnabled;
        increaseWalkSpeedValue = 1;
        // Half is the fastest pace that still counts as walking. Going through the setter below
        // keeps a load's cap: capped at .3, he stays at .3 and gets .5 when he puts it down.
        normalWalkSpeed = toggleWalkRunState ? .5f : original.walkSpeed;
        setOriginalWalkSpeed();
    }

    public void inputSetIncreaseMovementSpeedState(bool state)
    {
        if (!MayAct || !increaseWalkSpeedEnabled || runInputPaused) return;
        // Without holding, the release is ignored and each press flips the state: first press on,
        // release nothing, second press back to normalWalkSpeed.
        if (!holdButtonToKeepIncreasedWalkSpeed)
        {
            if (!state) return;

            state = !increaseWalkSpeedActive;
        }
        increaseWalkSpeedActive = state;
        setIncreaseMovementSpeedState(state);
    }

    public void setIncreaseMovementSpeedState(bool state) => setWalkSpeedValue(state ? increaseWalkSpeedValue : normalWalkSpeed);
    public void setWalkSpeedValue(float newValue)
    {
        newValue = Math.Clamp(newValue, 0, 1);
        // While something is carried, the wished pace is remembered beside the capped one: .9
        // under a cap of .4 walks at .4 and returns to .9 afterwards.
        if (withoutLoad != null) withoutLoad = newValue;
        walkSpeed = MathF.Min(newValue, withLoad);
    }

    /// <summary>Whoever carries something is no faster than this; put down, it leaves him whatever else slows him.</summary>
    public void SlowByLoad(float most)
    {
        withLoad = most;
        // Only the first load stores the free pace. From 1, a cap of .5 and then one of .3 leave 1
        // stored and .3 walked; storing anew would keep the slowed .5.
        withoutLoad ??= walkSpeed;
        walkSpeed = MathF.Min(withoutLoad.Value, most);
    }

    public void PutLoadDown()
    {
        if (withoutLoad is not { } free) return;

        (withoutLoad, withLoad) = (null, 1);
        walkSpeed = free;
    }

    float? withoutLoad;
    float withLoad = 1;
    public void setWalkByDefaultState(bool state) => walkSpeed = state ? .5f : 1;
    public void setAnimatorGeneralMovementSpeed(float newValue, bool setOriginalValue) => setWalkSpeedValue(setOriginalValue ? normalWalkSpeed : newValue);
    public void setOriginalWalkSpeed() => setWalkSpeedValue(normalWalkSpeed);
    public void setIncreaseWalkSpeedValue(float newValue) => (increaseWalkSpeedValue, increaseWalkSpeedActive) = (newValue, newValue < normalWalkSpeed);
    public void setIncreaseWalkSpeedEnabled(bool state) => (increaseWalkSpeedEnabled, increaseWalkSpeedActive) = (state, false);
    public void setOriginalIncreaseWalkSpeedEnabledValue() => setIncreaseWalkSpeedEnabled(original.increaseWalkSpeedEnabled);

    public void setUseObstacleDetectionToAvoidMovementState(bool state) => useObstacleDetectionToAvoidMovement = state;
    public bool isObstacleToAvoidMovementFound() => obstacleToAvoidMovementFound;

    public void setHighFrictionMaterial() => SetFriction(true);
    public void setZeroFrictionMaterial() => SetFriction(false);
    public void setPhysicMaterialAssigmentPausedState(bool state) => physicMaterialAssigmentPaused = state;

    void TellWalkAndRun()
    {
        // Only a change between input and none is told, with the pace as it is at that moment.
        if (!useEventsOnWalk && !useEventsOnRun || playerUsingInput == toldOfInput) return;

        toldOfInput = playerUsingInput;
        Log.Info($"playeCurrentlyUsingInput = {toldOfInput}, useEventsOnWalk = {useEventsOnWalk}, eventOnRunStart = {eventOnRunStart}, "
            + FormattableString.Invariant($"walk speed = {walkSpeed} half = {.5f}"));
        // A pace of .5 walks and .51 runs; without input neither holds, so both ends are called.
        bool walks = toldOfInput && walkSpeed <= .5f, runs = toldOfInput && !walks;
        // Ends come before starts, so that a start has the last word. An end can come without its
        // start: setting off at a run calls eventOnWalkEnd.
        if (useEventsOnWalk && !walks) eventOnWalkEnd.Call();
        if (useEventsOnRun && !runs) eventOnRunEnd.Call();
        if (useEventsOnWalk && walks) eventOnWalkStart.Call();
        if (useEventsOnRun && runs) eventOnRunStart.Call();
    }

    void TakeCameraInput()
    {
        bool mayMove = usingFreeFireMode && !firstPersonActive ? canMoveWhileFreeFireOnThirdPerson : firstPersonActive ? canMoveWhileAimFirstPerson
            : canMoveWhileAimThirdPerson;
        movementInputIgnoredOnAimActive = playerIsAiming && !mayMove;
        if (movementInputIgnoredOnAimActive) horizontalInput = verticalInput = 0;

        var rig = playerCameraTransform != null ? playerCameraTransform : playerTransform;
        // The first source that applies wins: the locked camera just left, the kept directions,
        // the target, then the camera. For the target the order in the cross product matters:
        // swapped, left and right would change places.
        if (LockedCameraJustLeft() is { } last) MoveAlong(last.Forward, last.Right);
        else if (ignoreCameraDirectionOnMovement) MoveAlong(lastForwardDirection, lastRigthDirection);
        else if (TowardsTarget() is { } way) MoveAlong(way, Vector3.Cross(playerTransformUp, way));
        // neither a head that leans nor a camera that has gone aside leads him elsewhere
        else MoveAlong(useForwardDirectionForCameraDirection ? playerTransformForward : rig.Forward,
            useRightDirectionForCameraDirection ? playerTransformRight : rig.Right.OnPlane(playerTransformUp).Normalized);
    }

    /// <summary>Turns the inputs into a movement in the world.</summary>
    void MoveAlong(Vector3 forward, Vector3 right)
    {
        if (directionGiver != null) (forward, right) = (directionGiver.Forward, directionGiver.Right);
        (currentForwardDirection, currentRightDirection) = (forward, right);
        // Clamped before the pace is applied, so that a diagonal isn't faster: both axes at 1 give
        // 1.41, cut to 1, and a pace of .5 leaves .5. One axis at .5 gives .25.
        moveInput = (verticalInput * forward + horizontalInput * right).ClampLength(1) * walkSpeed;
    }

    void LimitMoveInput()
    {
        obstacleToAvoidMovementFound = useObstacleDetectionToAvoidMovement && playerOnGround && ObstacleAhead();
        currentMoveInput = obstacleToAvoidMovementFound ? Vector3.Zero : moveInput.ClampLength(1);
        isMoving = isPlayerMoving(.1f);
    }

    /// <summary>Looks past both sides of the body.</summary>
    bool ObstacleAhead()
    {
        var way = MovesByLockedCamera ? lockedCameraMoveInput : moveInput;
        if (way == Vector3.Zero) return false;

        // The rays start at half the current height and follow it as it changes: .9 up at a height
        // of 1.8 without offset.
        var from = playerTransform.Position + playerTransformUp * (currentHeight / 2 + obstacleDetectionRaycastHeightOffset);
        var aside = playerTransformRight * obstacleDetectionRaycastDistanceRightAndLeft;
        return Physics.Ray(from + aside, way, obstacleDetectionToAvoidMovementRaycastDistance, obstacleDetectionToAvoidMovementLayermask, triggers: false)
            || Physics.Ray(from - aside, way, obstacleDetectionToAvoidMovementRaycastDistance, obstacleDetectionToAvoidMovementLayermask, triggers: false);
    }

    /// <summary>He is led straight against something that doesn't give way.</summary>
    bool PressesAgainstWall()
    {
        if (usedByAI || !playerOnGround || IsHeld || actionActive || currentMoveInput.Length() < .1f) return false;

        var way = currentMoveInput.Normalized;
        // The upper end stays above the lower one at .5 however low he is: a height of 1.8 gives
        // 1.45, while .8 would give .45 and is raised to .55. The capsule, .07 slimmer and cast
        // .08 far, reaches .01 beyond his real front. A wall met at 45 degrees has a cosine of
        // about -.7 and lets him glide.
        Vector3 up = playerTransformUp, feet = playerTransform.Position, neck = feet + up * MathF.Max(.55f, currentHeight - .35f);
        // from within something he gets out
        if (!Physics.CapsuleCast(feet + up * .5f, neck, capsule.Radius - Slim, way, out var wall, Presses, layer, triggers: false)
            || wall.Body is not null || Vector3.Dot(wall.Normal, way) > Straight) return false;

        // round a post he gets by himself
        Vector3 high = feet + up * Vector3.Dot(wall.Point - feet, up), aside = Vector3.Cross(up, way) * capsule.Radius;
        // Both rays start at the height of the hit, a radius to each side. With a radius of .3 a
        // post .2 wide in the middle is missed by both and doesn't count; a broad wall is hit by
        // both.
        float far = capsule.Radius + Presses;
        return Physics.Ray(high + aside, way, far, layer, triggers: false) && Physics.Ray(high - aside, way, far, layer, triggers: false);
    }

    void onGroundVelocity()
    {
        bool animationGoesOn = actionActiveWithMovement || (applyAnimatorVelocityWithoutMoving || runsOut) && !actionActive || movingInsideVehicle;
        // Standing without input drops the speed at once to what momentum holds. It comes before
        // StartJump because it replaces the whole velocity.
        if (currentMoveInput == Vector3.Zero && !animationGoesOn) currentVelocity = momentum;
        StartJump();
    }

    /// <summary>Holds on where it stands, and glides along walls.</summary>
    void ChooseFriction()
    {
        // In the air friction is taken away even while the assignment is paused; on the ground the
        // pause leaves the material as it is.
        if (!playerOnGround) SetFriction(false);
        else if (!physicMaterialAssigmentPaused) SetFriction(currentMoveInput == Vector3.Zero && momentum == Vector3.Zero);
    }

    void SetFriction(bool high)
    {
        // ChooseFriction asks in each step, so only a change touches the collider. Without a
        // capsule the flag stays as it was, so that it doesn't claim a material that was not set.
        if (high == highFrictionMaterialActive || capsule == null) return;

        highFrictionMaterialActive = high;
        capsule.Material = high ? highFrictionMaterial : zeroFrictionMaterial;
    }
}
