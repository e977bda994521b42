namespace Qorvel;

/// <summary>Throws him through the air while time is slow, so that he can fire wherever he looks.</summary>
/// <remarks>All seconds are real ones, but for the roll at the beginning.</remarks>
public class bulletTimeFiringSystem : OnAnimatorIKComponent
{
    public bool movementEnabled = true;
    public bool onlyActiveIfUsingFireWeapons;
    /// <summary>And not while he changes them.</summary>
    public bool useOnlyWhenUsingFireWeapons;

    // metres a second
    public float jumpForce, pushForce;
    /// <summary>Metres a second squared that drive him on, between two times after the start.</summary>
    public float extraSpeedOnFall, delayToAddExtraSpeedOnFall, addExtraSpeedOnFallDuration;
    public bool startActionWithRoll;
    public float rollOnStartDuration;

    /// <summary>Else he lies until he is told to get up.</summary>
    public bool getUpAfterDelayOnGround;
    public float delayToGetUpOnGround, minWaitToCheckOnGroundState, delayToResumeAfterGetUp = 1;

    public bool useTimeBullet;
    public float timeBulletScale = .5f, timeBulletDuration;
    /// <summary>Slow motion ends after its own time, and both are told.</summary>
    public bool useEventsOnTimeBullet;
    public EventList eventOnTimeBulletStart = new(), eventOnTimeBulletEnd = new();

    public bool keepWeaponsDuringAction, drawWeaponsAfterAction;
    // "Action ID"
    public int actionID = 323565, actionIDWithRoll = 323566;
    public int customActionCategoryID = -1, regularActionCategoryID = -1;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";
    /// <summary>Metres to what his head looks at, and seconds in which it turns there.</summary>
    public float lookDirectionForwardOffset = 1000, bodyWeightLerpSpeed = 1;
    public bool showDebugPrint;

    public EventList eventOnStart = new(), eventOnEnd = new();
    /// <summary>By where he looks then.</summary>
    public EventList eventOnGetUpForward = new(), eventOnGetUpBackward = new(), eventOnGetUpRight = new(), eventOnGetUpLeft = new();
    public playerController mainPlayerController;
    public playerCamera mainPlayerCamera;
    public playerWeaponsManager mainPlayerWeaponsManager;
    public headTrack mainHeadTrack;
    public timeBullet mainTimeBullet;

    [RunTime] public bool movementActive, groundDetectedAfterJump, activateGetUp;

    /// <summary>Shares of the way for each second in which he turns to where he flies.</summary>
    const float Turns = 16;
    /// <summary>Seconds in which a hand lets go of the gun.</summary>
    const float LetsGo = .1f;
    /// <summary>How many times as fast as his push he flies at most.</summary>
    const float Fastest = 1.6f;

    bool timeBulletActive, carriedWeapon;
    /// <summary>Real seconds since the start, and since he gets up; no pause counts.</summary>
    float since, gettingUpSince;
    float looks, leans;
    (Vector3 Place, Quaternion Turn)? gunAtRest;
    Vector3 way;
    Routine rollsFirst;
    bool jumpCoroutineActive;

    Transform Body => mainPlayerController.playerTransform;
    Vector3 Up => mainPlayerController.currentNormal;

    protected override void OnDisable() => disableMovement();

    public void inputSetTimeBullettFiring() => checkIfSetBulletTimeFiringState();

    public void checkIfSetBulletTimeFiringState()
    {
        var who = mainPlayerController;
        if (!movementEnabled || activateGetUp || who is not { closeCombatAttackInProcess: false }) return;
        if (movementActive)
        {
            if (who.playerOnGround) setMovementActiveState(false);
            else disableMovement();
            return;
        }

        var guns = mainPlayerWeaponsManager;
        bool armed = guns != null && who.isPlayerUsingWeapons();
        if ((onlyActiveIfUsingFireWeapons || useOnlyWhenUsingFireWeapons) && !armed) return;
        if (useOnlyWhenUsingFireWeapons && (guns.weaponsAreMoving() || guns.currentWeaponIsMoving())) return;
        if (who.IsHeld || who.actionActive || who.playerIsBusy() || !who.canMove || !who.playerOnGround) return;

        setMovementActiveState(true);
    }

    public void setMovementActiveState(bool state)
    {
        if (!movementEnabled || state == movementActive || mainPlayerController is null) return;
        if (state) Leap();
        else GetUp();
    }

    void Leap()
    {
        var who = mainPlayerController;
        if (!who.CanBeHeld) return;

        var wish = who.currentMoveInput.OnPlane(Up);
        way = (wish.Length() > .1f ? wish : Body.Forward.OnPlane(Up)).Normalized;
        movementActive = true;
        activateGetUp = groundDetectedAfterJump = false;
        since = looks = 0;
        setPlayerState(true);
        checkTimeBullet(true);
        if (startActionWithRoll) StartRoutine(ref rollsFirst, RollFirst());
        else activateJumpForces();
    }

    IEnumerator<Wait> RollFirst()
    {
        jumpCoroutineActive = true;
        yield return Wait.Seconds(rollOnStartDuration);
        jumpCoroutineActive = false;
        activateJumpForces();
    }

    public void activateJumpForces()
    {
        if (mainPlayerController is null) return;

        // one leap after the other makes nobody faster and faster
        float goes = Vector3.Dot(mainPlayerController.mainRigidbody.Velocity, way);
        mainPlayerController.externalForce(way * Math.Clamp(pushForce * Fastest - goes, 0, pushForce) + Up * jumpForce);
    }

    public void stopActivateJumpForcesCoroutine()
    {
        StopRoutine(ref rollsFirst);
        jumpCoroutineActive = false;
    }

    /// <summary>Takes him out of his usual ways, with his hands free to fire, or gives him back.</summary>
    void setPlayerState(bool state)
    {
        var (who, guns) = (mainPlayerController, mainPlayerWeaponsManager);
        if (state)
        {
            who.BeHeld(this, new()
            {
                Carries = false, GivesWay = true, Movement = startActionWithRoll ? actionIDWithRoll : actionID, Meanwhile = While.OnGround,
                CameraState = setNewCameraStateOnThirdPerson ? newCameraStateOnThirdPerson : "",
            }, disableMovement);
            who.Claims.Take(this, Claim.Actions);
        }
        else
        {
            who.BeFree(this);
            who.Claims.GiveBack(this);
        }
        who.ignoreExternalActionsActiveState = who.ignoreInputOnAirControlActive = who.ignoreLookInCameraDirectionOnFreeFireActive
            = who.ignoreLookInCameraDirection = state;
        mainPlayerCamera?.pausePlayerCameraViewChange = state;
        who.setFootStepManagerState(state);
        mainHeadTrack?.setHeadTrackSmoothPauseState(state);
        int category = state ? customActionCategoryID : regularActionCategoryID;
        if (category >= 0) who.setCurrentCustomActionCategoryID(category);
        if (guns != null) HoldWeapons(guns, state);
        (state ? eventOnStart : eventOnEnd).Call();
    }

    void HoldWeapons(playerWeaponsManager guns, bool state)
    {
        guns.pauseUpperBodyRotationSystemActive = guns.pauseRecoilOnWeaponActive = guns.pauseWeaponReloadActive = state;
        if (!keepWeaponsDuringAction)
        {
            // at arm's length, but the view stays wide
            if (!guns.aimModeInputPressed)
                guns.ForEachInUse(gun =>
                {
                    // one that he draws as he gets up comes by itself
                    if (!gun.drawingWeaponInProcess) gun.aimOrDrawWeaponThirdPerson(state);
                });
            return;
        }
        if (state)
        {
            carriedWeapon = guns.isPlayerCarringWeapon();
            if (!carriedWeapon) return;

            guns.checkIfDisableCurrentWeapon();
            guns.resetWeaponHandIKWeight();
        }
        else if (carriedWeapon && drawWeaponsAfterAction) guns.checkIfDrawSingleOrDualWeapon();
    }

    protected override void OnPhysicsStep()
    {
        if (!movementActive) return;

        var who = mainPlayerController;
        float seconds = Time.Scale > 0 ? Time.FrameTime / Time.Scale : 0;
        since += seconds;
        if (activateGetUp)
        {
            gettingUpSince += seconds;
            if (gettingUpSince > delayToResumeAfterGetUp) disableMovement();
            return;
        }

        // out of his own eyes he has his arms before them, wherever he flies
        var faces = who.fullBodyAwarenessActive ? who.playerCameraTransform.Forward.OnPlane(Up) : way;
        Body.Rotation = Quaternion.Blend(Body.Rotation, Quaternion.Look(faces, Up), MathF.Min(1, Turns * seconds));
        var view = Body.ToLocalDirection(who.playerCameraTransform.Forward.OnPlane(Up).Normalized);
        who.animator?.SetFloat("Horizontal Action", view.X, .08f, seconds);
        who.animator?.SetFloat("Vertical Action", view.Z, .08f, seconds);

        if (who.playerOnGround && since > minWaitToCheckOnGroundState) groundDetectedAfterJump = true;
        if (!jumpCoroutineActive)
        {
            if (extraSpeedOnFall > 0 && !groundDetectedAfterJump && since > delayToAddExtraSpeedOnFall && since < addExtraSpeedOnFallDuration)
                who.addExternalForce(way * (extraSpeedOnFall * Time.FrameTime));
            if (getUpAfterDelayOnGround && groundDetectedAfterJump && since > delayToGetUpOnGround) setMovementActiveState(false);
        }
        if (useEventsOnTimeBullet && timeBulletActive && since > timeBulletDuration) checkTimeBullet(false);
    }

    void GetUp()
    {
        if (activateGetUp) return;

        var who = mainPlayerController;
        var ahead = who.currentMoveInput.OnPlane(Up) is var wish && wish.Length() > .1f ? wish : Body.Forward;
        float aside = Vector3.SignedAngle(ahead, who.playerCameraTransform.Forward, Up), angle = MathF.Abs(aside);
        Log.If(showDebugPrint, $"looking in forward direction {angle < 160} {angle}");
        activateGetUp = true;
        gettingUpSince = 0;
        groundDetectedAfterJump = false;
        who.ChangeMovement(0);
        (angle >= 160 ? eventOnGetUpBackward : angle < 45 ? eventOnGetUpForward : aside < 0 ? eventOnGetUpRight : eventOnGetUpLeft).Call();
        checkTimeBullet(false);
    }

    public void disableMovement()
    {
        if (!movementActive) return;

        stopActivateJumpForcesCoroutine();
        movementActive = activateGetUp = false;
        setPlayerState(false);
        checkTimeBullet(false);
    }

    public void checkTimeBullet(bool state)
    {
        if (!useTimeBullet || mainTimeBullet == null || state == timeBulletActive) return;

        timeBulletActive = state;
        if (!state)
        {
            // the player may have ended it himself
            mainTimeBullet.setOriginalTimeBulletTimeSpeed();
            if (mainTimeBullet.timeBulletActivated) mainTimeBullet.activateTime();
        }
        else if (mainTimeBullet.timeBulletActivated)
        {
            mainTimeBullet.timeBulletTime = timeBulletScale;
            mainTimeBullet.updateTimeScaleValue();
        }
        else
        {
            mainTimeBullet.timeBulletTimeSpeed = timeBulletScale;
            mainTimeBullet.activateTime();
        }
        if (useEventsOnTimeBullet) (state ? eventOnTimeBulletStart : eventOnTimeBulletEnd).Call();
    }

    /// <summary>His head looks where the player does, however his body lies.</summary>
    public override void updateOnAnimatorIKState()
    {
        LeanOnHand();
        bool flies = movementActive && !activateGetUp && !jumpCoroutineActive;
        if (!flies && looks == 0) return;

        looks = Maths.MoveTowards(looks, flies ? 1 : 0, Time.RealFrameTime / bodyWeightLerpSpeed);
        var view = mainPlayerController.mainCameraTransform;
        mainPlayerController.animator.SetLookAtPosition(view.Position + view.Forward * lookDirectionForwardOffset);
        mainPlayerController.animator.SetLookAtWeight(Maths.SmoothStep(looks), .5f, 1, 1, .3f);
    }

    /// <summary>
    /// Whoever sees himself from within leans on his left hand as long as he is down: his eyes are as low as his shoulders then, and with that
    /// hand on the gun its sleeve would lie before them.
    /// </summary>
    void LeanOnHand()
    {
        bool isDown = (groundDetectedAfterJump || activateGetUp) && mainPlayerController.fullBodyAwarenessActive;
        leans = Maths.MoveTowards(leans, isDown ? 1 : 0, Time.RealFrameTime / LetsGo);
        if (leans == 0) return;

        var body = mainPlayerController.animator;
        float holds = body.GetIkPositionWeight(LimbGoal.LeftHand) * (1 - Maths.SmoothStep(leans));
        body.SetIkPositionWeight(LimbGoal.LeftHand, holds);
        body.SetIkRotationWeight(LimbGoal.LeftHand, holds);
        body.SetIkHintPositionWeight(LimbHint.LeftElbow, 0);
    }

    /// <summary>The gun hangs on his chest, and would look wherever that does.</summary>
    protected override void OnAfterFrame()
    {
        if (mainPlayerWeaponsManager?.weaponsParent is not { } gun || mainPlayerController.fullBodyAwarenessActive || looks == 0 && gunAtRest is null) return;

        gunAtRest ??= (gun.LocalPosition, gun.LocalRotation);
        var (place, turn) = gunAtRest.Value;
        gun.SetLocalPose(place, turn);
        if (looks == 0)
        {
            gunAtRest = null;
            return;
        }
        // about the chest, so that the barrel looks where he does
        var barrel = mainPlayerWeaponsManager.currentIKWeapon?.thirdPersonWeaponInfo.aimPosition;
        var aside = barrel == null ? Quaternion.Identity : gun.Rotation.Inverted * barrel.Rotation;
        var aims = Quaternion.Slerp(gun.Rotation, Quaternion.Normalize(mainPlayerController.mainCameraTransform.Rotation * aside.Inverted),
            Maths.SmoothStep(looks));
        gun.SetPose(gun.Parent.Position + Vector3.Transform(place, aims), aims);
        mainPlayerController.animator.ReachPlaces();
    }

    public void setMovementEnabledState(bool state) => movementEnabled = state;
}
