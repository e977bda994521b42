namespace Qorvel;

/// <summary>The water that he is in, and where he begins and ends to swim there.</summary>
public partial class swimSystem
{
    /// <summary>Whether whoever falls in stays at the surface is decided by his speed; without both of these he always dives.</summary>
    public bool setInitialStateOnSurfaceOnEnterWater = true, useMaxSpeedToMoveToSurfaceOnSwimEnabled;
    /// <summary>Who falls in more slowly stays at the surface; metres a second.</summary>
    public float minSpeedToSetSwimOnSurfaceState = 5;
    /// <summary>Up to this speed he comes back to the surface by himself.</summary>
    public float maxSpeedToMoveToSurfaceOnSwimEnabled = 20;
    /// <summary>Whoever wants to go elsewhere doesn't.</summary>
    public bool cancelReturnToSurfaceIfInputPressed;

    /// <summary>The share of his pace that is left where he can hardly stand.</summary>
    public float wades = 1;

    [RunTime] public List<Collider> swimTriggerList = [];
    [RunTime] public Transform currentSwimZoneTransform;
    [RunTime] public waterSurfaceSystem currentWaterSurfaceSystem;
    /// <summary>He comes back to the surface by himself.</summary>
    [RunTime] public bool overridingMovementToSurfaceActive;

    /// <summary>Metres by which it has to be shallower for a swimmer to stand up than for who wades to swim, or waves would decide it.</summary>
    const float Between = .18f;

    float wadesNow = 1;

    public void addSwimTrigger(Collider newCollider)
    {
        if (newCollider != null && !swimTriggerList.Contains(newCollider)) swimTriggerList.Add(newCollider);
    }

    public void removeSwimTrigger(Collider newCollider) => swimTriggerList.Remove(newCollider);
    public bool isSwimTriggerListEmpty() => swimTriggerList.Count == 0;
    public void clearSwimTriggerList() => swimTriggerList.Clear();
    public void setSwimZoneTransform(Transform newSwimZoneTransform) => currentSwimZoneTransform = newSwimZoneTransform;
    public void setCurrentWaterSurfaceSystem(waterSurfaceSystem newWaterSurfaceSystem) => currentWaterSurfaceSystem = newWaterSurfaceSystem;

    /// <summary>He has come into water, or has left the last of it.</summary>
    public void setSwimSystemActivestate(bool state)
    {
        if (state == swimSystemActive || state && !swimSystemEnabled) return;

        swimSystemActive = state;
        if (state)
        {
            MeasureDepth();
            return;
        }
        // who climbs out ends it by himself
        if (climbsOut == null) enableOrDisableSwimState(false);
        walkingOnWater = false;
        LookUnderwater();
        Wade();
    }

    /// <summary>Begins to swim, or stands or falls again.</summary>
    public void enableOrDisableSwimState(bool state)
    {
        if (state == behaviorCurrentlyActive) return;
        if (!state)
        {
            disableExternalControllerState();
            return;
        }

        var who = mainPlayerController;
        if (who is null) return;

        bool falls = !who.playerOnGround;
        float speed = -who.getVerticalSpeed();
        if (!Begin(new()
        {
            KeepsSpeed = true, Faces = false, Air = swimID, Movement = movementID, Meanwhile = While.Swimming,
            CameraState = setNewCameraStateOnThirdPerson ? newCameraStateOnThirdPerson : "",
        })) return;

        eventBeforeActivatingSwimSystem.Call();
        who.enableOrDisableSwimMode(true);
        (walkingOnWater, lastTimeSwimActive) = (false, Time.Now);
        bool returns = setInitialStateOnSurfaceOnEnterWater && useMaxSpeedToMoveToSurfaceOnSwimEnabled;
        bool plunges = falls && (!returns || speed > minSpeedToSetSwimOnSurfaceState) || currentDistanceToSurface > autoAdjustDistanceToSwimSurface + 1;
        overridingMovementToSurfaceActive = returns && plunges && speed < maxSpeedToMoveToSurfaceOnSwimEnabled;
        setDivingState(plunges);
        eventOnStateEnabled.Call();
    }

    void StopSwimming()
    {
        var who = mainPlayerController;
        eventBeforeDeactivatingSwimSystem.Call();
        who.enableOrDisableSwimMode(false);
        if (currentlyDiving) setDivingState(false);
        currentlyOnSurface = movingUp = movingDown = overridingMovementToSurfaceActive = false;
        climbsOut = null;
        enableOrDisableTurbo(false);
        who.currentIdleID = currentStatID = regularIdleID;
        who.currentAirID = regularID;
        eventOnStateDisabled.Call();
    }

    /// <summary>Whether he can't stand here. Who falls in has to look whether there is ground below.</summary>
    bool IsTooDeep()
    {
        var who = mainPlayerController;
        // a hold with a floor of its own is dry
        if (who.movingInsideVehicle) return walkingOnWater = false;
        if (!who.CanBeHeld || Vector3.Dot(playerTransform.Up, Vector3.UnitY) < .9f) return false;

        bool isDeep = currentDistanceToSurface > maxDistanceToWalkOnWater;
        if (who.playerOnGround)
        {
            if (!isDeep && !walkingOnWater && useEventOnWalkingOnWater) eventOnWalkingOnWater.Call();
            walkingOnWater = !isDeep;
            return isDeep;
        }
        // who jumps as he wades comes down again
        return isDeep || currentDistanceToSurface > .3f && !walkingOnWater && !HasGroundWithin(groundDetectionRaycastDistance);
    }

    /// <summary>The deeper, the slower.</summary>
    void Wade()
    {
        float pace = walkingOnWater && !behaviorCurrentlyActive ? Maths.Lerp(1, wades,
            Maths.Share(.25f, maxDistanceToWalkOnWater, currentDistanceToSurface)) : 1;
        if (pace == wadesNow) return;

        var who = mainPlayerController;
        wadesNow = pace;
        if (pace < 1) who.setReducedVelocity(pace);
        else who.setNormalVelocity();
        (who.useFBACustomMoveSpeedMultiplier, who.FBACustomMoveSpeedMultiplier) = (pace < 1, pace);
    }

    void checkIfGroundDetectedOnSwimActiveState()
    {
        if (currentDistanceToSurface > maxDistanceToWalkOnWater - Between || !HasGroundWithin(groundDetectionRaycastDistanceOnWater)) return;

        enableOrDisableSwimState(false);
        walkingOnWater = true;
        if (useEventOnWalkingOnWater) eventOnWalkingOnWater.Call();
    }

    bool HasGroundWithin(float metres) =>
        playerTransform is { } body
            && Physics.Ray(body.Position + body.Up * .05f, -body.Up, metres + .05f, layerForGroundDetection, triggers: false);

    void MeasureDepth()
    {
        if (playerTransform is null) return;

        float level = currentWaterSurfaceSystem?.GetWaterLevel(playerTransform.Position) ?? -1;
        // which is the answer of water that doesn't know
        if (level == -1 && currentSwimZoneTransform != null) level = currentSwimZoneTransform.Position.Y;
        currentDistanceToSurface = level - playerTransform.Position.Y;
    }

    void LookUnderwater()
    {
        if (mainPlayerController is null) return;

        var eye = mainPlayerCamera?.getMainCamera()?.Transform ?? mainPlayerController.head;
        bool isBelow = swimSystemActive && eye != null && !mainPlayerController.movingInsideVehicle
            && eye.Position.Y < playerTransform.Position.Y + currentDistanceToSurface
            && swimTriggerList.Exists(water => water != null && water.Bounds.Contains(eye.Position));
        if (isBelow == cameraBelowWater) return;

        cameraBelowWater = isBelow;
        if (useEventOnCameraUnderwaterEffect) (isBelow ? eventOnCameraUnderWaterStart : eventOnCameraUnderWaterEnd).Call();
    }
}
