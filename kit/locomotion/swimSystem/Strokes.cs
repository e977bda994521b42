namespace Qorvel;

/// <summary>How a swimmer gets on: each stroke pushes him, and the water brakes him.</summary>
public partial class swimSystem
{
    public bool moveUpAndDownEnabled = true, turboEnabled = true;
    /// <summary>Newtons for a full push of the stick; straight up and down they come on top.</summary>
    public float swimForce, swimMoveUpSpeed, swimMoveDownSpeed;
    /// <summary>Of the strokes, in newtons; 0 for none.</summary>
    public float maxSwimVelocity;
    public float swimTurboSpeed = 1, swimSpeedOnAimMultiplier = 1, firstPersonSpeedMultiplier = 1;
    /// <summary>The share of his speed that the water takes in a second: at any speed, and for each metre a second.</summary>
    public float waterFriction = 1, waterResistance = 1;
    /// <summary>How much a stroke is felt: 0 pushes evenly, 1 not at all between two of them.</summary>
    public float surge = .6f;
    /// <summary>The share of a stroke after which it pushes most.</summary>
    public float pullsAt = .35f;

    /// <summary>Metres from the soles of somebody at the surface up to it, and by how much it may differ to have reached it.</summary>
    public float autoAdjustDistanceToSwimSurface = 1.6f, minDistanceForSwimSurface = .2f;
    /// <summary>Metres a second by which he is lifted there at most.</summary>
    public float autoAdjustDistanceToSwimSurfaceSpeed = 2;
    public float swimVerticalSpeedMultiplier = 1, swimHorizontalSpeedMultiplier = 1, diveVerticalSpeedMultiplier = 1, diveHorizontalSpeedMultiplier = 1;

    public bool useEventUseTurboOnSwim;
    public EventList eventOnStarTurboOnSwim = new(), eventOnEndTurboOnSwim = new();

    [RunTime] public bool movingUp, movingDown, turboActive, canUseTurboPausedState, swimForcesPaused;
    [RunTime] public Vector3 targetDirection, totalForce;

    /// <summary>Metres above the usual height from which on he falls, instead of being carried by the water.</summary>
    const float Leaps = .25f;
    /// <summary>Metres from his soles to his chest, and from there to the hands of somebody who lies in the water.</summary>
    const float Chest = 1.25f, Lying = 1.35f;

    public void inputMoveDown(bool state)
    {
        if (!behaviorCurrentlyActive || !moveUpAndDownEnabled || climbsOut != null) return;

        overridingMovementToSurfaceActive = false;
        enableOrDisableVerticalMovementDown(state);
        if (state && !currentlyDiving) setDivingState(true);
    }

    public void enableOrDisableVerticalMovementUp(bool state) => (movingUp, movingDown) = (state, movingDown && !state);
    public void enableOrDisableVerticalMovementDown(bool state) => (movingDown, movingUp) = (state, movingUp && !state);

    public void inputChangeTurboState(bool state)
    {
        if (behaviorCurrentlyActive && turboEnabled && !overridingMovementToSurfaceActive) enableOrDisableTurbo(state);
    }

    public void enableOrDisableTurbo(bool state)
    {
        if (state == turboActive || state && canUseTurboPausedState) return;

        turboActive = state;
        mainPlayerController?.currentAirSpeed = state ? 2 : 1;
        if (useEventUseTurboOnSwim) (state ? eventOnStarTurboOnSwim : eventOnEndTurboOnSwim).Call();
    }

    public void setCanUseTurboPausedState(bool state)
    {
        if (!state && turboActive) enableOrDisableTurbo(false);
        canUseTurboPausedState = state;
    }

    public void setDivingState(bool state)
    {
        bool changes = currentlyDiving != state, dips = state && currentlyOnSurface, comesUp = changes && !state && behaviorCurrentlyActive;
        (currentlyDiving, currentlyOnSurface) = (state, !state);
        if (changes && useEventsOnDiveStateChange) (state ? eventOnStartDive : eventOnEndDive).Call();
        if (dips && useEventOnChangeSwimToDive) eventOnChangeSwimToDive.Call();
        if (comesUp && useEventOnChangeDiveToSwim) eventOnChangeDiveToSwim.Call();
    }

    void ReachSurface()
    {
        if (!currentlyDiving || movingDown || mainPlayerController.getVerticalSpeed() < -.5f) return;
        if (currentDistanceToSurface > autoAdjustDistanceToSwimSurface + minDistanceForSwimSurface) return;

        // he comes up to breathe, and doesn't shoot out of the water
        (movingUp, overridingMovementToSurfaceActive) = (false, false);
        setDivingState(false);
    }

    void Swim()
    {
        var who = mainPlayerController;
        if (who is null) return;

        float seconds = Time.FrameTime, pace = 1;
        var wish = new Vector2(who.horizontalInput, who.verticalInput);
        bool moves = who.isPlayerMoving(.1f);
        if (moves && cancelReturnToSurfaceIfInputPressed && Time.Now > lastTimeSwimActive + 1) overridingMovementToSurfaceActive = false;
        if (!moves) wish = default;
        bool rises = movingUp || overridingMovementToSurfaceActive && who.getVerticalSpeed() > -2;
        if (turboEnabled && who.running != turboActive) enableOrDisableTurbo(who.running);
        if (who.isPlayerAiming()) pace *= swimSpeedOnAimMultiplier;

        targetDirection = DirectionOf(wish);
        totalForce = targetDirection * (swimForce * pace);
        if (rises && currentlyDiving) totalForce += playerTransform.Up * swimMoveUpSpeed;
        if (movingDown) totalForce -= playerTransform.Up * swimMoveDownSpeed;
        if (turboActive) totalForce *= swimTurboSpeed;
        if (maxSwimVelocity > 0) totalForce = totalForce.ClampLength(maxSwimVelocity);
        if (who.firstPersonActive) totalForce *= firstPersonSpeedMultiplier;

        var current = Water.At(playerTransform.Position)?.Current ?? default;
        var speed = who.currentVelocity - current;
        if (!swimForcesPaused) speed += totalForce * (Stroke * seconds / mainRigidbody.Mass);
        speed /= 1 + (waterFriction + waterResistance * speed.Length()) * seconds;
        if (currentlyOnSurface) speed = Float(speed, seconds);
        who.currentVelocity = speed + current;
        Show(speed, seconds);
    }

    /// <summary>How much of his strength is in this moment of the stroke; 1 on the whole.</summary>
    float Stroke =>
        mainAnimator == null ? 1 : 1 + surge * MathF.Cos((mainAnimator.CurrentState().Time - pullsAt) * MathF.Tau);

    /// <summary>At the surface he keeps his height; below it he swims to where he looks.</summary>
    Vector3 DirectionOf(Vector2 wish)
    {
        if (wish == default) return default;

        var (along, across) = currentlyDiving ? (diveVerticalSpeedMultiplier, diveHorizontalSpeedMultiplier)
            : (swimVerticalSpeedMultiplier, swimHorizontalSpeedMultiplier);
        var who = mainPlayerController;
        bool onLine = !who.isPlayerMovingOn3dWorld();
        var view = mainPlayerCamera is { } rig && (onLine || !rig.isCameraTypeFree()) ? rig.getLockedCameraTransform() : null;
        view ??= (currentlyDiving ? who.mainCameraTransform : who.playerCameraTransform) ?? playerTransform;
        var ahead = onLine ? currentlyDiving ? view.Up : default : view.Forward;
        var direction = ahead * (wish.Y * along) + view.Right * (wish.X * across);
        return (currentlyDiving ? direction : direction.OnPlane(playerTransform.Up)).ClampLength(1);
    }

    /// <summary>The water carries him at his height, and follows its waves; who has leapt out of it falls.</summary>
    Vector3 Float(Vector3 speed, float seconds)
    {
        var up = playerTransform.Up;
        float rising = Vector3.Dot(speed, up), most = autoAdjustDistanceToSwimSurfaceSpeed,
            tooDeep = currentDistanceToSurface - autoAdjustDistanceToSwimSurface;
        float then = tooDeep < -Leaps ? rising + Physics.Gravity.Y * seconds
            : Maths.MoveTowards(rising, Math.Clamp(tooDeep * 4, -most, most), (rising < -most ? 30 : 9) * seconds);
        return speed + up * (then - rising);
    }

    bool HasRoomAhead()
    {
        var chest = playerTransform.Position + playerTransform.Up * Chest;
        return !Physics.Ray(chest, playerTransform.Forward, Lying, layerForGroundDetection, triggers: false);
    }

    /// <summary>Tells the animator where he swims to, as he sees it himself, and how steeply.</summary>
    void Show(Vector3 speed, float seconds)
    {
        var who = mainPlayerController;
        if (mainAnimator == null) return;

        var local = playerTransform.ToLocalDirection(targetDirection);
        // before a wall there is no room to lie in the water
        if (local.Z > 0 && !HasRoomAhead()) local = default;
        mainAnimator.SetFloat("Horizontal Action", local.X, .18f, seconds);
        mainAnimator.SetFloat("Vertical Action", local.Z, .18f, seconds);

        float steep = totalForce == default ? 0 : Vector3.Dot(totalForce.Normalized, playerTransform.Up);
        if (overridingMovementToSurfaceActive && Vector3.Dot(speed, playerTransform.Up) < -2) steep = -1;
        currentStatID = !currentlyDiving ? swimStateID : float.Lerp(diveStateID, steep > 0 ? movingUpStateID : movingDownStateID, MathF.Abs(steep));
        who.currentIdleID = currentStatID;
    }
}
