namespace Qorvel;

/// <summary>How he gets onto a surface, and off again.</summary>
public partial class freeClimbSystem
{
    public float minDistanceToSurfaceToGrabSurfaceOnGround = .8f, minDistanceToSurfaceToGrabSurfaceOnAir = 1;
    public float raycastDistanceToCheckToActivateClimbOnGround = .9f, raycastDistanceToCheckToActivateClimbOnAir = .9f;
    public bool canActivateClimbOnPlayerOnGround = true;
    /// <summary>The key looks for a surface and takes hold of it at once; else only where it is looked for already.</summary>
    public bool activateClimbStateDirectlyOnPressInput;
    /// <summary>While it is looked for, whoever walks or jumps at one needs no key.</summary>
    public bool grabsWhatHeMovesAt;
    /// <summary>Whoever leaps off has to take hold again himself.</summary>
    public bool ignoreActivateClimbStateOnNextSurfaceDetectedActive;
    public bool disableClimbStateOnDamageReceivedEnabled;
    public float minWaitTimeSinceLastTimeActionActiveToClimb = .6f;
    public bool useSurfacesToIgnoreTags, useSurfacesToCheckTagsOnClimbByInput, checkForClimbSurfaceZoneSystemOnClimbInput, ignoreRigidbodies;
    public List<string> surfacesToIgnoreTagsList = [], surfacesToCheckTagsOnClimbByInputList = [];
    /// <summary>Metres a second: Y along his up, Z along where he looks.</summary>
    public Vector3 impulseOnJump;
    /// <summary>Half turns to where he leaps, twice in a second; 0 for whoever looks round by himself.</summary>
    public float jumpRotationSpeedThirdPerson = 1, jumpRotationSpeedFirstPerson = .5f;
    /// <summary>How soon he stands upright again after a slope: 1.5 times a second.</summary>
    public float resetPlayerRotationSpeed = 5;
    /// <summary>The most, in metres a second, by which a push from outside changes his speed; 0 for any.</summary>
    public float maxVelocityChangeSlide;
    /// <summary>Whoever is led along the wall leaps so many metres to the next holds.</summary>
    public float leapsAlong;

    /// <summary>They may overlap, and the last one that he leaves counts.</summary>
    [RunTime] public HashSet<freeClimbZoneSystem> zonesAround = [];
    [RunTime] public bool activateClimbStateOnNextSurfaceDetectedActive;
    /// <summary>Nobody can hold on to this surface.</summary>
    [RunTime] public bool activateAutoSlideDownOnSurface;
    [RunTime] public bool climbPaused, climbStateActivatedByInput, movementInputDisabledOnSurface;

    /// <summary>Seconds for which he has to walk at a surface, and after which he may take hold again.</summary>
    const float Insists = .1f, Rests = .5f;
    /// <summary>Seconds that a leap along the wall takes.</summary>
    const float Leap = .5f;

    float movesAtFor, letGoAt = float.NegativeInfinity, leaps, looksForNextSince;
    Vector2 leapWay;
    bool slidesByKey;
    Transform surface;
    Routine turnsRound;

    /// <summary>Whoever leaps off a surface catches the next one to which he flies.</summary>
    public void setActivateClimbStateOnNextSurfaceDetectedActiveState(bool state)
    {
        if (!ignoreActivateClimbStateOnNextSurfaceDetectedActive)
            (activateClimbStateOnNextSurfaceDetectedActive, looksForNextSince) = (state, Time.Now);
    }

    void CatchNextSurface()
    {
        float since = Time.Now - looksForNextSince;
        if (since < .3f) return;
        if (since > 5 || mainPlayerController.playerOnGround || mainPlayerController.IsHeld) activateClimbStateOnNextSurfaceDetectedActive = false;
        else if (checkIfCanActivateClimbState()) TakeHoldAtOnce();
    }

    bool MovesAtSurface()
    {
        var who = mainPlayerController;
        var wish = who.currentMoveInput;
        bool insists = Time.Now > letGoAt + Rests && who.canMove && wish.Length() > .3f && Vector3.Dot(wish.Normalized, playerTransform.Forward) > .7f;
        movesAtFor = insists ? movesAtFor + Time.FrameTime : 0;
        return insists && (movesAtFor > Insists || !who.playerOnGround);
    }

    /// <summary>Looks for a surface from now on, or no longer.</summary>
    public void setCheckIfDetectClimbActiveState(bool state)
    {
        if (state == checkIfDetectClimbActive || mainPlayerController is not { } who) return;
        // it ends in any case
        if (state && (!climbEnabled || !climbCheckCanBeUsed || who.useExternalControllerBehaviorPaused)) return;

        if (state) eventBeforeCheckingForClimbStateActive.Call();
        checkIfDetectClimbActive = state;
        // no fall hurts whoever reaches for the rock
        who.Claims.Set(this, Claim.HardLanding, state);
        if (state) eventOnCheckForClimbStateActive.Call();
        else
        {
            setClimbActiveState(false);
            eventOnStopCheckForClimbStateActive.Call();
            climbStateActivatedByInput = false;
        }
    }

    public void enableCheckIfDetectClimbActiveStateExternally() => setCheckIfDetectClimbActiveState(true);
    public void disableCheckIfDetectClimbActiveStateExternally() => setCheckIfDetectClimbActiveState(false);

    public void setClimbActiveState(bool state)
    {
        if (!climbEnabled || state == climbActive || state && climbPaused) return;
        if (state) TakeHold();
        else disableExternalControllerState();
    }

    /// <summary>Down from an edge from which he has hung, if the face goes on below it.</summary>
    public void GoOnFromEdge()
    {
        if (playerTransform is { } body && Sees(body.Position + body.Up * .3f, body.Forward, Feels)) TakeHoldAtOnce(hung: true);
    }

    /// <summary>Whether a surface was looked for or not.</summary>
    void TakeHoldAtOnce(bool hung = false)
    {
        if (climbActive || climbPaused || !climbEnabled) return;

        if (!checkIfDetectClimbActive)
        {
            setCheckIfDetectClimbActiveState(true);
            climbStateActivatedByInput = true;
        }
        TakeHold(hung);
        if (!climbActive && climbStateActivatedByInput) setCheckIfDetectClimbActiveState(false);
    }

    void TakeHold(bool hung = false)
    {
        var who = mainPlayerController;
        if (!SurfaceAhead(out var face) || limbs is { IsSpent: true }) return;

        activateClimbStateOnNextSurfaceDetectedActive = false;
        bool wasOnGround = who.playerOnGround;
        var falls = who.mainRigidbody.Velocity;
        int movement = hung ? actionID : wasOnGround && checkIfClimbHangOnGroundForAction ? freeClimbHangFromGroundActionID
            : !wasOnGround && checkIfClimbHangOnAirForAction ? freeClimbHangFromAirActionID : actionID;
        if (!Begin(new()
        {
            RightsHim = 1.5f / MathF.Max(.1f, resetPlayerRotationSpeed), On = face.Transform, Movement = movement,
            CameraState = setNewCameraStateOnThirdPerson ? newCameraStateOnThirdPerson : "",
            Leap = () => setJumpActive(impulseOnJump), PullUp = () => pullsUpUntil = Time.Now + .45f, HangFreely = () => hangsFreely = !hangsFreely,
        })) return;

        TakeRulesOf(face.Transform);
        climbActive = true;
        leaves = hangsFreely = false;
        velocity = default;
        pullsUpUntil = lostFor = tooSteepFor = leaps = 0;
        lowerBodySurfaceDetected = true;
        who.setFreeClimbActiveState(true);

        var on = face.Transform;
        var outwards = face.Normal;
        var up = GravityUp.OnPlane(outwards).Normalized;
        var facing = Quaternion.Look(-outwards, up);
        var place = face.Point + outwards * Away - up * Middle + (wasOnGround ? up * .3f : default);
        var turn = on.Rotation.Inverted * facing;
        // whoever comes out of the air swings on and sinks, before his arms have caught him
        float sinks = wasOnGround || hung ? .02f : Math.Clamp(-Vector3.Dot(falls, up) * .045f, .05f, .32f);
        approach = wasOnGround ? new(playerTransform, on, (.3f, on.ToLocalPoint(place), turn))
            : new(playerTransform, on, (.16f, on.ToLocalPoint(place - up * sinks), turn), (.42f, on.ToLocalPoint(place - up * (sinks * .4f)), turn));
        limbs?.Take(limbs.Find, place - (wasOnGround ? default : up * (sinks * .4f)), facing);
        TellView(true);
        eventOnClimbStateActive.Call();
        eventOnRegularClimbSpeed.Call();
    }

    public override void disableExternalControllerState()
    {
        bool was = climbActive;
        climbActive = leaves = movementInputDisabledOnSurface = activateAutoSlideDownOnSurface = slidesByKey = slidingDownActive = moving = false;
        (approach, surface) = (null, null);
        if (was)
        {
            letGoAt = Time.Now;
            SendProbe(false);
            if (turboActive && useEventOnTurbo) eventOnEndTurbo.Call();
            turboActive = increaseClimbSpeedActive = false;
            limbs?.LetGo();
            mainPlayerController.setFreeClimbActiveState(false);
            foreach (string number in (ReadOnlySpan<string>)["Raw Vertical Action", "Raw Horizontal Action"]) mainAnimator.SetFloat(number, 0);
        }
        base.disableExternalControllerState();
        if (!was) return;

        TellView(false);
        eventOnStopClimbStateActive.Call();
        // whatever lets him go, what the key has begun is over
        if (climbStateActivatedByInput) setCheckIfDetectClimbActiveState(false);
    }

    void TellView(bool state)
    {
        if (FromWithin && useEventsOnFirstPerson) (state ? eventOnStartFirstPerson : eventOnEndFirstPerson).Call();
        if (!FromWithin && useEventsOnThirdPerson) (state ? eventOnStartThirdPerson : eventOnEndThirdPerson).Call();
        if (useCameraOffsetOnClimbActiveEnabled)
            mainPlayerCamera?.setCameraPositionOffsetActiveState(state, cameraOffsetOnClimbActive, cameraOffsetOnClimbActiveLerpSpeed);
    }

    /// <summary>For whoever tells him that he is hurt.</summary>
    public void stopClimbFromDamageReceived()
    {
        if (disableClimbStateOnDamageReceivedEnabled) stopClimbAndDetectState();
    }

    /// <summary>Lets go; what the key has begun is over then.</summary>
    public void stopClimbAndDetectState()
    {
        setClimbActiveState(false);
        if (climbStateActivatedByInput) setCheckIfDetectClimbActiveState(false);
    }

    /// <summary>Whether he can take hold of what lies before him.</summary>
    public bool checkIfCanActivateClimbState() => SurfaceAhead(out _);

    bool SurfaceAhead(out Hit face)
    {
        face = default;
        var who = mainPlayerController;
        if (who is null) return false;

        bool stands = who.playerOnGround;
        if (stands && !canActivateClimbOnPlayerOnGround) return false;

        float sees = stands ? raycastDistanceToCheckToActivateClimbOnGround : raycastDistanceToCheckToActivateClimbOnAir,
            most = stands ? minDistanceToSurfaceToGrabSurfaceOnGround : minDistanceToSurfaceToGrabSurfaceOnAir;
        if (!Physics.Ray(playerTransform.Position + playerTransform.Up * Middle, playerTransform.Forward, out face, sees, raycastLayermask, triggers: false)
            || face.Distance > most || IsIgnored(face)) return false;

        // his hands need something to hold on to
        if (!Sees(playerTransform.Position + playerTransform.Up * 1.5f, playerTransform.Forward, sees + .5f)) return false;

        float angle = Vector3.SignedAngle(face.Normal, -playerTransform.Forward, playerTransform.Right);
        return !IsTooSteep(angle);
    }

    /// <summary>Also of what he comes to as he climbs.</summary>
    void TakeRulesOf(Transform on)
    {
        if (on == surface) return;

        surface = on;
        var zone = on.Get<freeClimbZoneSystem>();
        activateAutoSlideDownOnSurface = zone is { activateAutoSlideDownOnSurface: true };
        movementInputDisabledOnSurface = zone is { movementInputDisabledOnSurface: true };
    }

    bool IsIgnored(in Hit surface) =>
        useSurfacesToIgnoreTags && surfacesToIgnoreTagsList.Contains(surface.SceneObject.Tag) || ignoreRigidbodies && surface.Body != null
            || surface.Collider.Get<freeClimbZoneSystem>() is { ignoreSurfaceToClimbEnabled: true };

    /// <summary>What the key may take hold of.</summary>
    bool KeyMayGrab() =>
        !useSurfacesToCheckTagsOnClimbByInput || SurfaceAhead(out var face) && (surfacesToCheckTagsOnClimbByInputList.Contains(face.SceneObject.Tag)
            || checkForClimbSurfaceZoneSystemOnClimbInput && face.Collider.Get<freeClimbZoneSystem>() is { allowClimbSurfaceOnInputEnabled: true });

    public void activateGrabSurface()
    {
        if (checkIfDetectClimbActive && (climbActive || checkIfCanActivateClimbState())) setClimbActiveState(!climbActive);
    }

    public void inputGrabSurface()
    {
        var who = mainPlayerController;
        if (who is not { canMove: true } || climbPaused) return;
        if (!climbActive && Time.Now < who.lastTimeActionActive + minWaitTimeSinceLastTimeActionActiveToClimb) return;
        if (!activateClimbStateDirectlyOnPressInput || checkIfDetectClimbActive)
        {
            activateGrabSurface();
            return;
        }
        if (!KeyMayGrab() || !checkIfCanActivateClimbState()) return;

        setCheckIfDetectClimbActiveState(true);
        climbStateActivatedByInput = true;
        activateGrabSurface();
        if (!climbActive) setCheckIfDetectClimbActiveState(false);
    }

    public void inputSetSlideDownState(bool state) => slidesByKey = state && climbActive && slideDownEnabled;
    public void inpuSetIncreaseClimbSpeedState(bool state) => increaseClimbSpeedActive = state && climbActive;

    /// <summary>Along the wall where he is led, else off it.</summary>
    public void setJumpActive(Vector3 newImpulseOnJumpAmount)
    {
        if (!climbActive || leaves || leaps > 0) return;

        var wish = Wish();
        var (up, ahead) = (GravityUp, playerTransform.Forward.OnPlane(GravityUp).Normalized);
        bool looksAway = FromWithin && Vector3.Dot(playerCameraTransform.Forward, ahead) < .2f;
        if (leapsAlong > 0 && !looksAway && (wish.Y > .3f || MathF.Abs(wish.X) > .3f && wish.Y > -.3f))
        {
            var free = Allowed(wish);
            if (free == default) return;

            leaps = Leap;
            leapWay = free / free.Length();
            approach = null;
            mainPlayerController.ChangeMovement(leapActionID);
            return;
        }
        var to = looksAway ? playerCameraTransform.Forward.OnPlane(up).Normalized : -ahead;
        disableExternalControllerState();
        mainPlayerController.externalForce(to * -newImpulseOnJumpAmount.Z + up * newImpulseOnJumpAmount.Y);
        if (jumpRotationSpeedThirdPerson > 0) mainPlayerController.TurnRoundInAir(to, .5f / jumpRotationSpeedThirdPerson);
        if (FromWithin && !looksAway && jumpRotationSpeedFirstPerson > 0)
            StartRoutine(ref turnsRound, mainPlayerController.TurnInAir(180, .5f / jumpRotationSpeedFirstPerson));
        setActivateClimbStateOnNextSurfaceDetectedActiveState(true);
    }

    /// <summary>Gathers, flies with his hands off the rock, and catches the next holds.</summary>
    void GoOnLeaping()
    {
        float seconds = Time.FrameTime, share = 1 - leaps / Leap;
        leaps -= seconds;
        // down first, then fast, then slower
        float pace = share < .22f ? -.5f : share < .75f ? 2.1f : .7f;
        velocity = Vector2.MoveTowards(velocity, leapWay * (pace * leapsAlong / Leap), 40 * seconds);
        if (!Move(velocity, seconds)) return;

        bool isStopped = leaps < Leap * .8f && Allowed(leapWay) == default, ends = leaps <= 0 || isStopped;
        if (!climbActive) return;

        if (limbs != null && !ends && share is > .2f and < .7f && limbs.IsHolding) limbs.LetGo();
        else if (limbs is { IsHolding: false } && share >= .7f || ends) limbs?.Take(limbs.Find, playerTransform.Position, playerTransform.Rotation);
        if (ends)
        {
            leaps = 0;
            // nothing carries him past an edge
            if (isStopped) velocity = default;
            mainPlayerController.ChangeMovement(actionID);
        }
        Show(leapWay);
    }

    public override void setJumpActiveForExternalForce() => setJumpActive(impulseOnJump);
    public override void setExternalForceActiveState(bool state) => setClimbActiveState(state);
    public override void setExternalForceEnabledState(bool state) => setClimbEnabledState(state);
    public override void setExtraImpulseForce(Vector3 forceAmount, bool useCameraDirection) => setClimbImpulseForce(forceAmount, useCameraDirection);
    public void setClimbImpulseForce(Vector3 forceAmount, bool useCameraDirection) => Fling(forceAmount, maxVelocityChangeSlide);

    public void setClimbEnabledState(bool state)
    {
        if (!state) stopClimbAndDetectState();
        climbEnabled = state;
    }

    public void setOriginalClimbEnabledState() => setClimbEnabledState(originalClimbEnabled);
    public void setClimbCheckCanBeUsedState(bool state) => climbCheckCanBeUsed = state;
    public void setMovementInputDisabledOnSurfaceState(bool state) => movementInputDisabledOnSurface = state;

    public void setClimbPausedState(bool state)
    {
        if (state) stopClimbAndDetectState();
        climbPaused = state;
    }
}
