namespace Qorvel;

/// <summary>Slides down slopes, in two steps: it is his way as soon as it looks for ground to slide on, and moves him once it has found some.</summary>
/// <remarks>A slope switches it on for whoever is within, and he himself can do so where there is none.</remarks>
public partial class slideSystem : externalControllerBehavior
{
    public bool slideEnabled = true;
    /// <summary>What can be slid on, and how far below one metre above his feet it may lie for a slide to begin.</summary>
    public int raycastLayermask;
    public float raycastDistance = 1.3f;
    /// <summary>How far below two metres above his feet it may lie for a slide to go on; and how far ahead something is in the way.</summary>
    public float slideActiveRaycastDistance = 3;
    public bool sliderCanBeUsed = true;
    /// <summary>Y along his up, Z along where he slides.</summary>
    public Vector3 impulseOnJump, endOfSurfaceImpulse;
    /// <summary>Seconds without ground after which he stops looking for it.</summary>
    public float minWaitTimeToSlideCheckSlideActive = 1;
    /// <summary>The most by which the end of a slope changes his speed; 0 for any.</summary>
    public float maxVelocityChangeSlide;
    /// <summary>He puts his gun away before he slides, and draws it again.</summary>
    public bool keepWeapons, drawWeaponsIfCarriedPreviously;
    public bool stopSlideIfObstacleDetected;
    public int obstacleLayermask;
    public bool manualSlideCanBeEnabled = true;
    public bool stopManualSlideAfterTimeDelay;
    public float timeDelayToStopManualSlide;
    public int actionID = 8632946, slideStandingActionID = 8632945;
    public bool useSlideStandingActionIDOnManualSlide, useSlideStandingActionIDOnTriggerSlide;
    /// <summary>Seconds in which his movement follows.</summary>
    public float inputLerpSpeed = .14f;

    public bool useEventsOnFirstPerson, useEventsOnThirdPerson, useEventtsOnRunSlideStateChange;
    public EventList eventOnStartFirstPerson = new(), eventOnEndFirstPerson = new(), eventOnStartThirdPerson = new(), eventOnEndThirdPerson = new(),
        eventOnStartRunOnSlide = new(), eventOnStopRunOnSlide = new();

    /// <summary>It looks for ground to slide on; and has found some.</summary>
    [RunTime] public bool checkIfDetectSlideActive, slideActive;
    [RunTime] public bool slideActivatedBySlideZone, manualSlideActive, runningActive, canUseRunPaused;
    [RunTime] public float slideSpeedMultiplier = 1;
    /// <summary>Looks down the slope on which he is.</summary>
    [RunTime] public Transform currentSlideTransform;
    /// <summary>What he slides on.</summary>
    [RunTime] public Hit slideHit;

    /// <summary>Seconds between two slides, and those for which something may be in the way.</summary>
    const float Rests = 1, Waits = 1;
    /// <summary>Metres a second that carry him on over flat ground.</summary>
    const float Sprints = 4;

    readonly List<slideZoneSystem> zones = [];
    bool originalSlideEnabled, originalResetGravityDirectionOnSlideExitEnabled, startedByEyes;
    float changedAt = float.NegativeInfinity, noGroundSince, obstacleSince;

    protected override bool OnlySearches => checkIfDetectSlideActive && !slideActive;

    protected override void OnStart() =>
        (originalSlideEnabled, originalResetGravityDirectionOnSlideExitEnabled) = (slideEnabled, resetGravityDirectionOnSlideExitEnabled);

    bool ByEyes => mainPlayerController.fullBodyAwarenessActive || mainPlayerController.firstPersonActive;

    internal void EnterZone(slideZoneSystem zone)
    {
        if (!zones.Contains(zone)) zones.Add(zone);
        setCheckIfDetectSlideActiveState(true, true);
    }

    /// <summary>Only the last slope that he leaves ends it.</summary>
    internal void LeaveZone(slideZoneSystem zone)
    {
        zones.Remove(zone);
        if (zones.Count > 0) Log.If(showDebugPrint, "more slide zones detected, cancelling the change to regular state");
        else if (slideActivatedBySlideZone) setCheckIfDetectSlideActiveState(false, false);
    }

    internal bool IsWithin(slideZoneSystem zone) => zones.Contains(zone);

    /// <summary>Begins to look for ground, or ends it all.</summary>
    public void setCheckIfDetectSlideActiveState(bool state, bool slideActivatedBySlideZoneValue)
    {
        if (state == checkIfDetectSlideActive) return;
        if (!state)
        {
            disableExternalControllerState();
            return;
        }
        if (!slideEnabled || !Search()) return;

        checkIfDetectSlideActive = true;
        slideActivatedBySlideZone = slideActivatedBySlideZoneValue;
        noGroundSince = 0;
        // a slope takes up a fall; off a roof he has slid by himself
        if (slideActivatedBySlideZone) mainPlayerController.Claims.Take(this, Claim.HardLanding);
    }

    public override void disableExternalControllerState()
    {
        bool slid = slideActive;
        setSlideActiveState(false);
        mainPlayerController?.Claims.GiveBack(this, Claim.HardLanding);
        checkIfDetectSlideActive = slideActivatedBySlideZone = manualSlideActive = false;
        base.disableExternalControllerState();
        if (slid) StandUp();
    }

    public override void updateControllerBehavior()
    {
        if (!checkIfDetectSlideActive) return;
        if (slideActive) GoOn();
        else LookForGround();
    }

    void LookForGround()
    {
        if (!slideEnabled || !sliderCanBeUsed || Time.Now < changedAt + Rests) return;

        var who = mainPlayerController;
        if (who.useFirstPersonPhysicsInThirdPersonActive || who.pauseAllPlayerDownForces || who.ignoreExternalActionsActiveState) return;

        if (SurfaceBelow(raycastDistance))
        {
            noGroundSince = 0;
            if (manualSlideActive || !stopSlideIfSurfaceAngleTooLow || Steep >= minAngleToStopSlide) setSlideActiveState(true);
            return;
        }
        if (noGroundSince == 0) noGroundSince = Time.Now;
        // on a slope he lands again
        if (zones.Count > 0 || Time.Now < noGroundSince + minWaitTimeToSlideCheckSlideActive) return;

        Log.If(showDebugPrint, "Stop check if detect slide due to being on air enough time");
        setCheckIfDetectSlideActiveState(false, false);
    }

    bool SurfaceBelow(float reach)
    {
        var up = mainPlayerController.currentNormal;
        return Physics.Ray(playerTransform.Position + up, -up, out slideHit, reach, raycastLayermask, triggers: false);
    }

    /// <summary>Degrees of what he stands or slides on.</summary>
    float Steep => Vector3.Angle(slideHit.Normal, mainPlayerController.currentNormal);

    /// <summary>Begins the slide itself, or ends it and looks on.</summary>
    public void setSlideActiveState(bool state)
    {
        if (state == slideActive) return;
        if (!state)
        {
            Stop();
            return;
        }
        var who = mainPlayerController;
        bool stands = manualSlideActive ? useSlideStandingActionIDOnManualSlide && Steep >= minAngleToStopSlide : useSlideStandingActionIDOnTriggerSlide;
        if (!slideEnabled || !Begin(new()
        {
            KeepsSpeed = true, Faces = false, TurnsGravity = true, Movement = stands ? slideStandingActionID : actionID,
            Meanwhile = keepWeapons ? While.Climbing : While.InAir,
        })) return;

        slideActive = true;
        changedAt = Time.Now;
        obstacleSince = 0;
        startedByEyes = ByEyes;
        if (keepWeapons) FreeHands();
        BeginToSlide();
        sits = !stands;
        See(true);
        checkEventsOnStateChange(true);
    }

    /// <summary>He has been on the ground all the time, and needn't land on it.</summary>
    void StandUp()
    {
        if (!SurfaceBelow(raycastDistance)) return;

        mainPlayerController.setOnGroundState(true);
        mainPlayerController.setOnGroundAnimatorIDValue(true);
    }

    void Stop()
    {
        (slideActive, changedAt) = (false, Time.Now);
        RunsOn(false);
        StopAdhering();
        End(searches: true);
        See(false);
        if (drawWeaponsIfCarriedPreviously) FillHands();
        checkEventsOnStateChange(false);
    }

    /// <summary>There is nothing more to slide on: he flies on, and looks for the next ground.</summary>
    public void stopSlide() => Leave(endOfSurfaceImpulse, maxVelocityChangeSlide);

    public void setJumpActive(Vector3 newImpulseOnJumpAmount)
    {
        if (!slideActive) return;

        Leave(newImpulseOnJumpAmount);
        if (!slideActivatedBySlideZone) setCheckIfDetectSlideActiveState(false, false);
    }

    /// <summary>As fast as he is.</summary>
    void Leave(Vector3 impulse, float most = 0)
    {
        if (mainPlayerController is null) return;

        Vector3 up = mainPlayerController.currentNormal, push = up * impulse.Y + heading.OnPlane(up).Normalized * impulse.Z, goes = heading.OnPlane(up) * speed;
        if (most > 0) push = push.ClampLength(most);
        setSlideActiveState(false);
        mainRigidbody.Velocity = default;
        mainPlayerController.currentVelocity = default;
        mainPlayerController.externalForce(push + goes);
    }

    public void setSlideImpulseForce(Vector3 forceAmount, bool useCameraDirection) => Fling(forceAmount, maxVelocityChangeSlide);

    /// <summary>He begins to slide by himself, where no slope does so.</summary>
    public void enableCheckIfDetectSlideActiveStateExternally()
    {
        if (!manualSlideCanBeEnabled || checkIfDetectSlideActive) return;

        manualSlideActive = true;
        setCheckIfDetectSlideActiveState(true, false);
        if (!checkIfDetectSlideActive) manualSlideActive = false;
    }

    public void disableCheckIfDetectSlideActiveStateExternally()
    {
        if (checkIfDetectSlideActive && !slideActivatedBySlideZone) setCheckIfDetectSlideActiveState(false, false);
    }

    /// <summary>Whoever runs down a slope and crouches slides on his soles, until he does so again; on the flat as far as his sprint carries him.</summary>
    internal bool TakesCrouch()
    {
        var who = mainPlayerController;
        if (manualSlideActive) disableCheckIfDetectSlideActiveStateExternally();
        else if (who is { running: true, playerOnGround: true } && Time.Now > changedAt + Rests && SurfaceBelow(raycastDistance)
            && (Steep >= minAngleToStopSlide || !who.crouchSlidingEnabled && who.mainRigidbody.Velocity.Length() > Sprints))
            enableCheckIfDetectSlideActiveStateExternally();
        else return false;

        return true;
    }

    public void checkEventsOnStateChange(bool state)
    {
        if (startedByEyes && useEventsOnFirstPerson) (state ? eventOnStartFirstPerson : eventOnEndFirstPerson).Call();
        if (!startedByEyes && useEventsOnThirdPerson) (state ? eventOnStartThirdPerson : eventOnEndThirdPerson).Call();
    }

    public void checkEventsOnRunOnSlideStateChange(bool state)
    {
        if (useEventtsOnRunSlideStateChange) (state ? eventOnStartRunOnSlide : eventOnStopRunOnSlide).Call();
    }

    public override void setJumpActiveForExternalForce() => setJumpActive(impulseOnJump);
    public override void setExternalForceActiveState(bool state) => setSlideActiveState(state);
    public override void setExternalForceEnabledState(bool state) => setSlideEnabledState(state);
    public override void setExtraImpulseForce(Vector3 forceAmount, bool useCameraDirection) => setSlideImpulseForce(forceAmount, useCameraDirection);

    public void setSlideEnabledState(bool state)
    {
        if (!state) setSlideActiveState(false);
        slideEnabled = state;
    }

    public void setSliderEnabledState() => setSlideEnabledState(originalSlideEnabled);

    public void setOriginalSliderEnabledState()
    {
        if (slideActive) setCheckIfDetectSlideActiveState(false, false);
        setSliderEnabledState();
    }

    public void setCurrentSlideTransform(Transform newTransform)
    {
        if (newTransform != null || zones.Count == 0) currentSlideTransform = newTransform;
    }

    public void setSlideCanBeUsedState(bool state) => sliderCanBeUsed = state;
    public void setManualSlideCanBeEnabledState(bool state) => manualSlideCanBeEnabled = state;
    public void setSlideSpeedMultiplier(float newValue) => slideSpeedMultiplier = newValue;
    public void setCanUseRunPausedState(bool state) => canUseRunPaused = state;
}
