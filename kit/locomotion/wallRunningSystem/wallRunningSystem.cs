namespace Qorvel;

/// <summary>Runs along a wall beside the character, in the air: on his own feet, so that what else he does goes on beside it.</summary>
/// <remarks>
/// It is never his current way to move. The controller asks it in each step of a jump whether there is a wall, and lets it lead him there.
/// All lengths are metres, all angles degrees.
/// </remarks>
public partial class wallRunningSystem : externalControllerBehavior
{
    public bool wallRunningEnabled = true;
    /// <summary>Walls, and what is in the way on them.</summary>
    public int raycastLayermask;
    // metres a second, and in a hurry
    public float wallRunningSpeed, wallSprintSpeed;
    /// <summary>A second switch, for whoever mustn't touch the first.</summary>
    public bool wallRunningCanBeUsed = true;
    public bool checkForObstaclesInFront = true;
    public float raycastDistanceObstaclesInFront = 1;
    /// <summary>What he runs at stops him if he faces it within so many degrees; anything when 0.</summary>
    public float minAngleForObstaclesInFront = 5;
    /// <summary>He sinks after a while, by so much in each physics step.</summary>
    public bool useDownMovementOnWallRunning;
    public float downMovementOnWallRunningAmount, delayDownMovementOnWallRunning;
    /// <summary>He is led up and down instead.</summary>
    public bool useUpAndDownMovementOnWallRunning;
    public float upAndDownMovementOnWallRunningDelay, upAndDownMovementOnWallRunningAmount;
    public bool useStopWallRunnigAfterDelay;
    public float stopWallRunningDelay;
    public bool keepWeaponsOnWallRunning, drawWeaponsIfCarriedPreviously;
    // states of his movements
    public string wallRunningRightActionName = "Wall Running Right", wallRunnigLeftActionName = "Wall Running Left";
    public string actionActiveAnimatorName = "Action Active";
    // shares of the way for each second in which he turns along the wall
    public float playerRotationToSurfaceSpeedThirdPerson = 14, playerRotationToSurfaceSpeedFirstPerson = 14, playerRotationToSurfaceSpeedFBA = 3;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPersonRightSide = "", newCameraStateOnThirdPersonLeftSide = "";

    public EventList eventOnWallRunningStartFirstPerson = new(), eventOnWallRunningToRightFirstPerson = new(), eventOnWallRunningToLeftFirstPerson = new(),
        eventOnWallRunningEndFirstPerson = new();
    public EventList eventOnWallRunningStartThirdPerson = new(), eventOnWallRunningToRightThirdPerson = new(), eventOnWallRunningToLeftThirdPerson = new(),
        eventOnWallRunningEndThirdPerson = new();

    /// <summary>His feet on the wall.</summary>
    public WallSteps feet;

    [RunTime] public bool wallRunningActive, wallRunningOnRightSide, wallRunningOnLeftSide;
    // what the zone asks for that he came into last
    internal readonly List<wallRunningZoneSystem> zonesAround = [];
    [RunTime] public bool autoUseDownMovementOnWallRunningActive, autoUseStopWallRunningAfterDelay;

    /// <summary>From his feet to where walls are felt, and from his middle to the wall that he runs on.</summary>
    const float Middle = 1, Away = .31f;
    /// <summary>Physics steps in a second, by which designers count.</summary>
    const float Steps = 50;
    /// <summary>Metres a second squared by which a jump or a fall is taken up by the wall.</summary>
    const float Settles = 12;
    /// <summary>The least and the most of a key that leads him up or down, and that leads him on.</summary>
    const float LeadsAside = .5f, LeadsOn = .7f;

    bool originalWallRunningEnabled;
    float since, rises;

    bool InSpace => mainPlayerController?.isPlayerMovingOn3dWorld() != false;
    bool IsFirstPerson => mainPlayerController.firstPersonActive;
    Vector3 Up => playerTransform.Up;
    Vector3 Towards => wallRunningOnRightSide ? playerTransform.Right : -playerTransform.Right;
    Vector3 Feels => playerTransform.Position + Up * Middle;

    protected override void OnStart()
    {
        originalWallRunningEnabled = wallRunningEnabled;
        originalCOMYPosition = COM?.LocalPosition.Y ?? 0;
    }

    public void setWallRunningActiveState(bool state)
    {
        if (mainPlayerController is null || !wallRunningEnabled || state == wallRunningActive) return;

        var who = mainPlayerController;
        // whoever rises goes on rising for a moment
        float rose = who.getVerticalSpeed();
        if (state && (who.freeClimbActive || who.IsHeld || !who.CanBeHeld)) return;

        wallRunningActive = who.wallRunningActive = who.update2_5dClampedPositionPaused = state;
        setBehaviorCurrentlyActiveState(state);
        setCurrentPlayerActionSystemCustomActionCategoryID();
        if (state) Start(rose);
        else Finish();
        who.stepManager?.setWallRunningState(state, wallRunningOnRightSide);
        who.setLastTimeFalling();
        mainPlayerCamera?.cameraPositionMouseWheelEnabled = !state;
        (checkSurfaceDetected, previousSurfaceDetected) = (true, null);
    }

    void Start(float rose)
    {
        var who = mainPlayerController;
        string view = wallRunningOnRightSide ? newCameraStateOnThirdPersonRightSide : newCameraStateOnThirdPersonLeftSide;
        who.BeHeld(this, new()
        {
            Carries = false, GivesWay = true, Leap = setJumpActive, PullUp = setJumpActive, CameraState = setNewCameraStateOnThirdPerson ? view : ""
        }, disableExternalControllerState);
        (since, rises) = (Time.Now, Math.Clamp(rose, -4, 3));
        if (IsFirstPerson)
        {
            eventOnWallRunningStartFirstPerson.Call();
            (wallRunningOnRightSide ? eventOnWallRunningToRightFirstPerson : eventOnWallRunningToLeftFirstPerson).Call();
        }
        else
        {
            eventOnWallRunningStartThirdPerson.Call();
            (wallRunningOnRightSide ? eventOnWallRunningToRightThirdPerson : eventOnWallRunningToLeftThirdPerson).Call();
            mainAnimator?.CrossFade(wallRunningOnRightSide ? wallRunningRightActionName : wallRunnigLeftActionName, .1f);
            mainAnimator?.SetBool(actionActiveAnimatorName, true);
        }
        StopRoutine(ref resetCOMCoroutine);
        if (keepWeaponsOnWallRunning && !IsFirstPerson) FreeHands();
    }

    void Finish()
    {
        endedAt = Time.Now;
        lastSide = wallRunningOnRightSide ? 1 : -1;
        touchedAgainAt = float.PositiveInfinity;
        mainPlayerController.BeFree(this);
        feet?.LetGo();
        if (IsFirstPerson) eventOnWallRunningEndFirstPerson.Call();
        else eventOnWallRunningEndThirdPerson.Call();
        mainAnimator?.SetBool(actionActiveAnimatorName, false);
        if (!SceneObject.ActiveInScene) return;

        if (useCharacterCOMOffset) resetCOMRotation();
        if (drawWeaponsIfCarriedPreviously) FillHands();
    }

    public override void updateControllerBehavior()
    {
        if (!wallRunningActive) return;

        var who = mainPlayerController;
        if (MathF.Abs(InSpace ? who.verticalInput : who.horizontalInput) <= LeadsOn) Leave(wallRunningStopMovemmentImpulse);
        else if (!Physics.Ray(Feels, Towards, out var wall, Reach(runs: true), raycastLayermask, triggers: false)
            || checkForObstaclesInFront && IsBlocked(Feels)) Leave(wallRunningEndOfSurfaceImpulse);
        else if ((useStopWallRunnigAfterDelay || autoUseStopWallRunningAfterDelay) && Time.Now > since + stopWallRunningDelay)
            Leave(wallRunningStopMovemmentImpulse);
        else RunOn(wall);
    }

    void RunOn(Hit wall)
    {
        var who = mainPlayerController;
        float seconds = who.getCurrentDeltaTime();
        var away = wall.Normal.OnPlane(Up).Normalized;
        var along = playerTransform.Forward.OnPlane(away).OnPlane(Up).Normalized;
        float speed = who.running ? wallSprintSpeed : wallRunningSpeed, distance = Vector3.Dot(Feels - wall.Point, away);
        rises = Maths.MoveTowards(rises, Climbs(), Settles * seconds);
        who.currentVelocity = along * speed + Up * rises + away * Math.Clamp((Away - distance) * 9, -2.5f, 2.5f);

        Face(along, seconds);
        who.setCurrentFootStepsState();
        if (who.updateHeadbobState) who.setCurrentHeadBobState();
        LeanBody(seconds);
        feet?.Touch(wall, away, along);
        feet?.brushes = mainPlayerController.fullBodyAwarenessActive && !mainPlayerController.isPlayerUsingWeapons();
    }

    /// <summary>Metres a second up, once he has settled on the wall.</summary>
    float Climbs()
    {
        float goneOn = Time.Now - since;
        if (useDownMovementOnWallRunning || autoUseDownMovementOnWallRunningActive)
            return goneOn > delayDownMovementOnWallRunning ? -downMovementOnWallRunningAmount * Steps : 0;
        if (!useUpAndDownMovementOnWallRunning || goneOn < upAndDownMovementOnWallRunningDelay) return 0;

        var who = mainPlayerController;
        float wish = InSpace ? who.horizontalInput : who.verticalInput;
        if (MathF.Abs(wish) <= LeadsAside) return 0;

        // towards the wall is up
        return (InSpace && wallRunningOnLeftSide ? -wish : wish) * upAndDownMovementOnWallRunningAmount * Steps;
    }

    void Face(Vector3 along, float seconds)
    {
        var who = mainPlayerController;
        float speed = who.fullBodyAwarenessActive ? playerRotationToSurfaceSpeedFBA
            : IsFirstPerson ? playerRotationToSurfaceSpeedFirstPerson : playerRotationToSurfaceSpeedThirdPerson;
        var before = playerTransform.Rotation;
        playerTransform.Rotation = Quaternion.Blend(before, Quaternion.Look(along, Up), MathF.Min(1, speed * seconds));
        // out of his own eyes he sees where he runs
        if (who.fullBodyAwarenessActive || IsFirstPerson) who.TurnViewFrom(before);
    }

    public override void disableExternalControllerState()
    {
        Log.If(showDebugPrint, $"check to stop traversal movement {wallRunningActive}");
        if (!wallRunningActive) return;

        // whoever has it switched off is let go all the same
        bool was = wallRunningEnabled;
        wallRunningEnabled = true;
        setWallRunningActiveState(false);
        wallRunningEnabled = was;
    }

    public override void setExternalForceActiveState(bool state) => setWallRunningActiveState(state);
    public override void setExternalForceEnabledState(bool state) => setWallRunningEnabledState(state);
    public override void setExtraImpulseForce(Vector3 forceAmount, bool useCameraDirection) => setWallRunningImpulseForce(forceAmount, useCameraDirection);
    public override void setJumpActiveForExternalForce() => setJumpActive();

    public void setWallRunningEnabledState(bool state)
    {
        if (!state && wallRunningActive)
        {
            Leave(wallRunningStopMovemmentImpulse);
            ForgetSides();
        }
        wallRunningEnabled = state;
    }

    public void setOriginalWallRunningEnabledState() => setWallRunningEnabledState(originalWallRunningEnabled);

    internal void FollowZones()
    {
        zonesAround.RemoveAll(static zone => zone == null);
        var zone = zonesAround.Count > 0 ? zonesAround[^1] : null;
        setWallRunningEnabledState(zone?.wallRunningEnabled ?? originalWallRunningEnabled);
        autoUseDownMovementOnWallRunningActive = zone?.autoUseDownMovementOnWallRunningActive ?? false;
        autoUseStopWallRunningAfterDelay = zone?.autoUseStopWallRunnigAfterDelay ?? false;
    }

    public void setWallRunningCanBeUsedState(bool state) => wallRunningCanBeUsed = state;
    public void setAutoUseDownMovementOnWallRunningActiveState(bool state) => autoUseDownMovementOnWallRunningActive = state;
    public void setAutoUseStopWallRunningAfterDelayState(bool state) => autoUseStopWallRunningAfterDelay = state;
}
