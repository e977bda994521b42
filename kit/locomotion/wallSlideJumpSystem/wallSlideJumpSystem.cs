namespace Qorvel;

/// <summary>Clings to a wall ahead, slides down it, and leaps backwards to the next one.</summary>
/// <remarks>
/// It looks for a wall once somebody asks for it, such as a <see cref="wallSlideJumpZoneSystem"/>, and is the character's current way
/// from then on. All lengths are metres, all angles degrees.
/// </remarks>
public partial class wallSlideJumpSystem : externalControllerBehavior
{
    public bool slideEnabled = true;
    /// <summary>A second switch, for the search alone.</summary>
    public bool sliderCanBeUsed = true;
    /// <summary>Walls, and the floors at which he lets go of them.</summary>
    public int raycastLayermask;
    /// <summary>From his middle to the wall; and while he is on it, as well as to the floor.</summary>
    public float raycastDistance = .6f, slideActiveRaycastDistance = 3;
    /// <summary>Metres a second with which he swings himself up on it.</summary>
    public float adhereToWallSpeed = 5;
    public float minAngleToAdhereToWall = 20;
    /// <summary>He doesn't cling right above the ground.</summary>
    public float downRaycastDistanceToCheckToAdhereToWall = 3;
    public float minWaitTimeToAdhereAgain = .3f;
    /// <summary>Shares of the way for each second in which he turns to it.</summary>
    public float slideRotationSpeedThirdPerson = 200, slideRotationSpeedFirstPerson = 100;
    /// <summary>Puts away what he has in his hands, and draws it again.</summary>
    public bool keepWeapons, drawWeaponsIfCarriedPreviously;
    // "Action ID", on the wall and over its edge
    public int actionID = 8632946, topActionID = 5654234;
    /// <summary>Seconds in which his movement follows.</summary>
    public float inputLerpSpeed = 3;

    public bool useEventsOnFirstPerson, useEventsOnThirdPerson;
    public EventList eventOnStartFirstPerson = new(), eventOnEndFirstPerson = new(), eventOnStartThirdPerson = new(), eventOnEndThirdPerson = new();

    /// <summary>Hands and feet.</summary>
    public freeClimbSystemIK limbs;

    /// <summary>It looks for a wall; and has found one.</summary>
    [RunTime] public bool checkIfDetectSlideActive, slideActive;
    [RunTime] public bool wallJumpSlidePaused;

    /// <summary>From his feet to where walls are felt, and from his middle to one on which he hangs.</summary>
    const float Middle = 1, Away = .38f;
    /// <summary>Who looks out of his own eyes has the wall farther before them, and feels for it farther.</summary>
    const float Farther = .1f, FeelsFarther = .2f;
    /// <summary>By how much he swings himself up when he has caught it.</summary>
    const float SwingsUp = 1;
    /// <summary>Above his feet: an edge over which he steps.</summary>
    const float LowestEdge = .4f, HighestEdge = 1.5f;
    /// <summary>Seconds for which somebody who has let go wants to fall, and for which he holds on without a wall.</summary>
    const float Falls = 1.2f, HoldsOn = .4f;

    internal readonly List<wallSlideJumpZoneSystem> zonesAround = [];

    bool originalSlideEnabled;
    float lastTimeSlideActive = float.NegativeInfinity;
    Approach approach;
    UpperEdge? edge;
    bool leaves;
    /// <summary>To the end of a wall; he stands before he takes the next one.</summary>
    bool hasSlidDown;

    bool InSpace => mainPlayerController?.isPlayerMovingOn3dWorld() != false;
    bool FromWithin => mainPlayerController is { fullBodyAwarenessActive: true } or { firstPersonActive: true };
    Vector3 Up => mainPlayerController.currentNormal;
    Vector3 Feels => playerTransform.Position + Up * Middle;

    /// <summary>A leap has ended the search, or he stands again.</summary>
    internal bool MaySearchAgain => mainPlayerController is { IsHeld: false } who && (leapt || who.playerOnGround);

    protected override bool OnlySearches => checkIfDetectSlideActive && !slideActive;

    protected override void OnStart() => originalSlideEnabled = slideEnabled;

    public void setCheckIfDetectSlideActiveState(bool state)
    {
        if (state == checkIfDetectSlideActive) return;
        if (!state) disableExternalControllerState();
        else if (Search())
        {
            checkIfDetectSlideActive = true;
            mainPlayerController.Claims.Take(this, Claim.HardLanding);
            leapt = insists = hasSlidDown = false;
        }
    }

    public void enableCheckIfDetectSlideActiveStateExternally() => setCheckIfDetectSlideActiveState(true);
    public void disableCheckIfDetectSlideActiveStateExternally() => setCheckIfDetectSlideActiveState(false);

    public override void checkIfResumeExternalControllerState()
    {
        if (zonesAround.Count == 0) return;

        Log.If(showDebugPrint, "resuming wall slide jump state");
        setCheckIfDetectSlideActiveState(true);
    }

    public void setSlideActiveState(bool state)
    {
        if (!slideEnabled || state == slideActive || state && wallJumpSlidePaused) return;

        Log.If(showDebugPrint, $"Slide active state {state}");
        if (!state) StopSliding(searches: true);
        else if (FindWall() is { } wall) TakeHold(wall);
    }

    public override void disableExternalControllerState()
    {
        mainPlayerController?.Claims.GiveBack(this, Claim.HardLanding);
        checkIfDetectSlideActive = false;
        StopSliding(searches: false);
    }

    void StopSliding(bool searches)
    {
        bool was = slideActive;
        slideActive = slideDownInProcess = false;
        approach = null;
        edge = null;
        leaves = false;
        if (was)
        {
            lastTimeSlideActive = Time.Now;
            limbs?.LetGo();
        }
        End(searches);
        if (!was) return;

        if (drawWeaponsIfCarriedPreviously) FillHands();
        bool first = mainPlayerController.firstPersonActive;
        if (first ? useEventsOnFirstPerson : useEventsOnThirdPerson) (first ? eventOnEndFirstPerson : eventOnEndThirdPerson).Call();
    }

    public override void updateControllerBehavior()
    {
        if (slideActive) Slide();
        else if (checkIfDetectSlideActive && slideEnabled && sliderCanBeUsed && !wallJumpSlidePaused && MayCling() && FindWall() is { } wall) TakeHold(wall);
    }

    bool MayCling()
    {
        var who = mainPlayerController;
        if (who.playerOnGround) hasSlidDown = false;
        if (who.playerOnGround || who.useFirstPersonPhysicsInThirdPersonActive || who.pauseAllPlayerDownForces || who.ignoreExternalActionsActiveState)
            return false;
        if (hasSlidDown || Time.Now <= lastTimeSlideActive + minWaitTimeToAdhereAgain || Time.Now < who.letGoAt + Falls) return false;

        float towards = Wish().Z;
        if (disableSlideIfInputPressedDown && towards < 0 || (useInputPressUpToAdhereToSurface || insists) && towards <= 0) return false;

        insists = false;
        return !Physics.Ray(playerTransform.Position + Up * .1f, -Up, downRaycastDistanceToCheckToAdhereToWall + .1f, raycastLayermask, triggers: false);
    }

    Hit? FindWall()
    {
        if (playerTransform is null) return null;

        float sees = raycastDistance + (FromWithin ? FeelsFarther : 0);
        // whoever has got so high that only his feet are still before it steps over its edge
        foreach (float high in (ReadOnlySpan<float>)[Middle, LowestEdge - .1f])
            if (Physics.Ray(playerTransform.Position + Up * high, playerTransform.Forward, out var wall, sees, raycastLayermask, triggers: false))
                return MathF.Abs(Vector3.SignedAngle(-playerTransform.Forward, wall.Normal, Up)) <= minAngleToAdhereToWall ? wall : null;
        return null;
    }

    void TakeHold(Hit wall)
    {
        if (!Begin(new() { On = wall.Transform, Movement = actionID, Leap = setJumpActiveForExternalForce, PullUp = setJumpActiveForExternalForce })) return;

        slideActive = true;
        lastTimeSlideActive = Time.Now;
        leadsAt = float.NegativeInfinity;
        tappedAt = float.NegativeInfinity;
        sinks = 0;
        isLedAway = true;
        var (place, facing) = At(wall);
        var on = wall.Transform;
        float swing = FindEdge(place, facing.Forward);
        place += Up * swing;
        // his legs give way first, and then push him up
        var turn = on.Rotation.Inverted * facing;
        const float catches = .1f, sags = .07f;
        float seconds = catches + (swing + sags) / adhereToWallSpeed * 1.5f;
        approach = new(playerTransform, on, (catches, on.ToLocalPoint(place - Up * (swing + sags)), turn), (seconds, on.ToLocalPoint(place), turn));
        limbs?.Take(limbs.Find, place - Up * swing, facing);
        if (keepWeapons) FreeHands();
        bool first = mainPlayerController.firstPersonActive;
        if (first ? useEventsOnFirstPerson : useEventsOnThirdPerson) (first ? eventOnStartFirstPerson : eventOnStartThirdPerson).Call();
    }

    /// <summary>Remembers the wall's upper edge if he gets to it.</summary>
    /// <returns>By how much he swings himself up.</returns>
    float FindEdge(Vector3 feet, Vector3 ahead)
    {
        edge = UpperEdge.Find(feet + Up * LowestEdge, ahead, Up, HighestEdge - LowestEdge + SwingsUp, Away + .5f, raycastLayermask);
        if (edge is not { } found) return SwingsUp;

        if (!found.HasRoom(Up, raycastLayermask)) edge = null;
        return Math.Clamp(Vector3.Dot(found.Place - feet, Up) - HighestEdge, 0, SwingsUp);
    }

    void StepOver(UpperEdge found)
    {
        var who = mainPlayerController;
        edge = null;
        leaves = true;
        who.PassThrough(true);
        who.HoldOn(found.On);
        who.ChangeMovement(topActionID);
        approach = found.Over(playerTransform, Up, UpperEdge.ToChest);
        limbs?.PushOff(found.Place + Up * .05f);
    }

    /// <summary>Where his feet are when he hangs there, and how he is turned.</summary>
    (Vector3 Place, Quaternion Facing) At(in Hit wall)
    {
        var away = wall.Normal.OnPlane(Up).Normalized;
        var place = wall.Point + away * (Away + (FromWithin ? Farther : 0));
        return (place.OnPlane(Up) + playerTransform.Position.Along(Up), Quaternion.Look(-away, Up));
    }

    internal void FollowZones()
    {
        zonesAround.RemoveAll(static zone => zone == null);
        var zone = zonesAround.Count > 0 ? zonesAround[^1] : null;
        slideDownSpeedMultiplier = zone?.slideDownSpeedMultiplier ?? 1;
        forceSlowDownOnSurfaceActive = zone?.forceSlowDownOnSurfaceActive ?? false;
    }

    public void setSlideEnabledState(bool state)
    {
        if (!state) setSlideActiveState(false);
        slideEnabled = state;
    }

    public void setSliderEnabledState() => setSlideEnabledState(originalSlideEnabled);

    public void setOriginalSliderEnabledState()
    {
        if (slideActive) setCheckIfDetectSlideActiveState(false);
        setSliderEnabledState();
    }

    public void setWallJumpSlidePausedState(bool state)
    {
        if (state) setSlideActiveState(false);
        wallJumpSlidePaused = state;
    }

    public void setSlideCanBeUsedState(bool state) => sliderCanBeUsed = state;
    public override void setExternalForceActiveState(bool state) => setSlideActiveState(state);
    public override void setExternalForceEnabledState(bool state) => setSlideEnabledState(state);
    public override void setExtraImpulseForce(Vector3 forceAmount, bool useCameraDirection) => setSlideImpulseForce(forceAmount);
}
