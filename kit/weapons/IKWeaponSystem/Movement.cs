/*
 * Chooses, once per physics step, the pose in which a carried weapon belongs, and starts a move
 * when that choice changes. KeepInPlace calls updateWeaponState, which leads through ChoosePose to
 * the checks for walls, running, jumping and crouching. Each check compares the bearer's state
 * with a flag of what the weapon was last posed for, and on a difference a setter records the new
 * state, picks the target with HeadFor and starts the move. Since a new move ends the one before
 * it, a later check in the same step can override an earlier one. The queries at the end tell
 * callers whether the weapon may fire or be aimed and which reticle applies.
 */
namespace Qorvel;

/// <remarks>Where it sits while its bearer walks, runs, crouches, jumps or stands before a wall.</remarks>
public partial class IKWeaponSystem
{
    /// <summary>What may be right before the muzzle, and what a blow with it hits.</summary>
    public int layer;
    /// <summary>Seconds after a shot in which it neither gives way to walls nor is carried as for running.</summary>
    public float timeToCheckSurfaceCollision = 0.4f, timeToCheckRunPosition = 0.4f;

    /// <summary>
    /// These record what the weapon has been posed for, not what the bearer does now. The checks
    /// act on the difference, so a flag changed without its pose makes them skip or repeat a move.
    /// </summary>
    [RunTime] public bool surfaceDetected, weaponInRunPosition, crouchingActive;
    /// <summary>
    /// The last two are requests: CheckJump clears each once it has acted on it. jumpingOnProcess
    /// lasts from take-off until Land is done.
    /// </summary>
    [RunTime] public bool jumpingOnProcess, playerOnJumpStart, playerOnJumpEnd;
    [RunTime] public bool playerRunning;
    [RunTime] public bool cursorHidden;

    /// <summary>
    /// Keep the same half of a jump from being posed twice. Taking off clears the second, and
    /// coming down clears the first.
    /// </summary>
    bool weaponInJumpStart, weaponInJumpEnd;
    /// <summary>
    /// KeepInPlace goes on for five seconds after this time once the weapon is no longer the
    /// current one.
    /// </summary>
    float lastTimeWeaponActive;
    Routine updateWeaponCoroutine;

    // how it trails behind the view, as long as it does
    weaponSwayInfo currentSwayInfo;
    bool currentlyUsingSway;

    /// <summary>Keeps it in place from now on, until it has been out of use for a while.</summary>
    public void activateWeaponUpdate()
    {
        if (ActiveAndEnabled) StartRoutine(ref updateWeaponCoroutine, KeepInPlace());
    }

    public void stopActivateWeaponUpdate() => StopRoutine(ref updateWeaponCoroutine);
    public bool isWeaponUpdateActive() => updateWeaponCoroutine is { IsRunning: true };

    bool startInitialized;

    IEnumerator<Wait> KeepInPlace()
    {
        const float afterUse = 5;
        yield return Wait.PhysicsStep;
        // The set-up belongs to the first start only; a later start finds startInitialized set and
        // leaves the weapon where it is.
        if (!startInitialized) setInitialWeaponState();
        // A weapon last active at 12 is kept up to date until 17, then the routine ends by itself
        // and needs activateWeaponUpdate to run again.
        while (currentWeapon || Time.Now <= lastTimeWeaponActive + afterUse)
        {
            updateWeaponState();
            yield return Wait.PhysicsStep;
        }
    }

    void setInitialWeaponState()
    {
        startInitialized = true;
        // Without this stamp, a weapon that isn't the current one could leave the loop before its
        // first update.
        lastTimeWeaponActive = Time.Now;
        if (!weaponEnabled) enableOrDisableWeaponMesh(false);
        HideIfKept();
        // One that is already carried must stay in the hands, so only the others go to the
        // holster.
        if (carrying) return;

        PutIntoHolster();
        setWeaponParent(false);
    }

    void updateWeaponState()
    {
        if (currentWeapon && weaponSystemManager != null && weaponsManager != null)
        {
            if (!weaponSystemManager.isWeaponUpdateActive()) weaponSystemManager.activateWeaponUpdate();
            // Poses wait while any weapon is being moved, so that they don't cut off a draw or a
            // holstering.
            if (!weaponsManager.weaponsAreMoving()) ChoosePose();
        }
        // Until the move is over, PosesOf goes on using the poses of one of a pair. This runs for
        // a weapon that is no longer current too, so the flag can't outlast its move.
        disablingDualWeapon &= moving;
    }

    void ChoosePose()
    {
        // Reloading with an animation is added further down, for the view from outside only.
        bool busy = meleeAtacking || actionActive;
        if (weaponSystemManager.carryingWeaponInFirstPerson)
        {
            if (moving || aiming || meleeAtacking) return;

            GiveWayBeforeEyes();
            RunBeforeEyes();
            CheckJump();
            CheckCrouch();
            return;
        }

        busy |= weaponsManager.reloadingWithAnimationActive;
        // on its way down nothing may hold it up, and on its way to the eye it needn't go through the wall first
        if (!busy && (!aimingWeaponInProcess || aiming && !surfaceDetected) && carrying && carryingWeapon) GiveWay();
        // Walls are looked for above this line because they matter while aiming too; the run,
        // crouch and jump poses don't.
        if (!weaponSystemManager.carryingWeaponInThirdPerson || moving || aiming) return;

        if (!busy && !checkIfDeactivateIKIfNotAimingActive()) Run();
        // Seen from outside, crouch and jump poses are used only with full body awareness, and not
        // while the hands' IK is paused.
        if (!fullBodyAwarenessActive || meleeAtacking || actionActive || IKPausedOnHandsActive) return;

        CheckCrouch();
        CheckJump();
    }

    float looksAgain;

    void GiveWay()
    {
        const float Again = .1f;
        if (weaponsManager.ignoreCheckSurfaceCollisionThirdPerson || Time.Now < weaponsManager.lastTimeFired + timeToCheckSurfaceCollision) return;
        // nobody has it right before his eyes
        if (weaponsManager.usedByAI && Time.Now < looksAgain) return;

        // Spaces out the rays of AI bearers to ten a second at most. For others the stamp is
        // written but doesn't hold them back.
        looksAgain = Time.Now + Again;
        // With full body awareness the first-person settings decide, even though the weapon is
        // carried in third person. Without it, the wall matters only while aiming in third person.
        bool looks = fullBodyAwarenessActive
            ? firstPersonWeaponInfo.checkSurfaceCollision && weaponSystemManager.carryingWeaponInThirdPerson
                && (aiming || !firstPersonWeaponInfo.checkSurfaceOnlyOnAiming)
            : thirdPersonWeaponInfo.checkSurfaceCollision && weaponSystemManager.aimingInThirdPerson;
        // A null answer, from a trigger, leaves the state as it was, and an unchanged answer
        // starts no move. Otherwise every step before a wall would begin the same move afresh.
        if (looks && MeetsSurface(thirdPersonPoses) is { } met && met != surfaceDetected) walkOrSurfaceCollision(met);
    }

    void GiveWayBeforeEyes()
    {
        // A weapon held as for running is already out of the way, so it isn't checked.
        if (weaponInRunPosition || !firstPersonWeaponInfo.checkSurfaceCollision || weaponsManager.ignoreCheckSurfaceCollisionFirstPerson) return;
        if (Time.Now <= weaponsManager.lastTimeFired + timeToCheckSurfaceCollision) return;

        // Carrying it low counts as standing before a wall for as long as it lasts;
        // walkOrSurfaceCollision then prefers the lower pose to the collision pose.
        if ((weaponsManager.carryWeaponInLowerPositionActive ? true : MeetsSurface(PosesOf(firstPersonWeaponInfo))) is { } met && met != surfaceDetected)
            walkOrSurfaceCollision(met);
    }

    /// <returns>Null where a mere trigger lies before the muzzle.</returns>
    bool? MeetsSurface(weaponPoses poses)
    {
        // A weapon without a ray position reports a clear way and so never gives way by this
        // check.
        if (poses.surfaceCollisionRayPosition is not { } from || !Physics.Ray(from.Position, from.Forward, out var hit, poses.collisionRayDistance, layer))
            return false;

        return hit.Collider.IsTrigger ? null : true;
    }

    /// <summary>
    /// A shot at 10.0 holds the run pose off until just after 10.4, with the default delay.
    /// </summary>
    bool mayRunAgain => Time.Now > weaponsManager.lastTimeFired + timeToCheckRunPosition;

    // from outside it is lowered for every walk
    void Run()
    {
        if (!(fullBodyAwarenessActive ? thirdPersonWeaponInfo.useFBARunPosition : thirdPersonWeaponInfo.useRunPosition) || !mayRunAgain) return;

        // An obstacle ahead brings the weapon back up although the bearer still tries to move.
        // Without a bearer the pattern fails, which means walking.
        walkOrRunWeaponPosition(bearer is { isMoving: true, obstacleToAvoidMovementFound: false } && (weaponsManager.running || !fullBodyAwarenessActive));
    }

    void RunBeforeEyes()
    {
        if (!mayRunAgain) return;

        bool runs = bearer is { isMoving: true } && weaponsManager.running;
        // A change of run pose stops the current move. During a jump that would end Land before it
        // clears jumpingOnProcess, so the check waits.
        if (firstPersonWeaponInfo.useRunPosition && !jumpingOnProcess) walkOrRunWeaponPosition(runs && weaponsManager.isPlayerOnGroundForWeapons());
        // Asked for apart from the pose, so the view can change for a weapon that has no run pose,
        // and only when the running state differs.
        if (firstPersonWeaponInfo.useNewFovOnRun && runs != playerRunning) weaponsManager.setPlayerRunningState(runs, this);
    }

    void CheckCrouch()
    {
        // walkOrRunWeaponPosition clears crouchingActive, so for a bearer who is still crouched
        // this check finds a difference and poses the weapon again.
        if (firstPersonWeaponInfo.useCrouchPosition && crouchingActive != isPlayerCrouching()) setCrouchStatetWeaponPosition(!crouchingActive);
    }

    void CheckJump()
    {
        if (!firstPersonWeaponInfo.useJumpPositions) return;

        bool onGround = weaponsManager.isPlayerOnGroundForWeapons();
        // The request may come while the bearer still stands; it is kept until he has left the
        // ground. Likewise the landing request waits for the ground.
        if (playerOnJumpStart && !onGround && !weaponInJumpStart)
        {
            setJumpStatetWeaponPosition(isJumpStart: true);
            playerOnJumpStart = false;
        }
        if (playerOnJumpEnd && onGround && !weaponInJumpEnd)
        {
            setJumpStatetWeaponPosition(isJumpStart: false);
            playerOnJumpEnd = false;
        }
    }

    bool inFirstPerson => isPlayerCameraFirstPersonActive();
    FBAPose carriedPose => isPlayerCrouching() ? FBAPose.Crouch : FBAPose.Walk;
    /// <summary>
    /// Unlike carriedPose, which asks the bearer, this goes by crouchingActive, the pose the weapon
    /// was last given, and only in first person.
    /// </summary>
    Transform CarriedPose(weaponPoses poses) => inFirstPerson && crouchingActive && poses.crouchPosition != null ? poses.crouchPosition : poses.walkPosition;

    /// <summary>Something is right before the muzzle, or no more.</summary>
    void walkOrSurfaceCollision(bool state)
    {
        if (!currentWeapon) return;

        surfaceDetected = state;
        var poses = PosesOf(viewInfo);
        // A weapon that has no lower pose gives way as before a wall.
        var away = inFirstPerson && weaponsManager.carryWeaponInLowerPositionActive && poses.lowerWeaponPosition != null ? poses.lowerWeaponPosition
            : poses.surfaceCollisionPosition;
        // When the way is clear again, it goes back to the eye if aimed, else to the carried pose.
        // During an aiming move, setting the target is enough, because the running routine reads
        // it each frame; a new move would clear aimingWeaponInProcess.
        HeadFor(state ? away : aiming ? poses.aimPosition : CarriedPose(poses),
            state ? FBAPose.Obstacle : isPlayerCrouching() ? FBAPose.Crouch : aiming ? FBAPose.Aim : FBAPose.Walk);
        setWeaponRegularCursorState(inFirstPerson);
        FaceSurface(state);
        // one that moves already goes there instead
        if (!aimingWeaponInProcess) MoveToTarget(viewInfo.collisionMovementSpeed);
    }

    /// <summary>Whatever comes next looks for itself whether something is before the muzzle.</summary>
    void ForgetSurface()
    {
        // Picks no pose: the caller chooses one itself, and a move back from the wall would only
        // get in its way.
        if (!surfaceDetected) return;

        surfaceDetected = false;
        setWeaponRegularCursorState(inFirstPerson);
        FaceSurface(false);
    }

    /// <summary>Nobody stands sideways behind a gun that he can't point.</summary>
    void FaceSurface(bool state)
    {
        if (aiming && !inFirstPerson && !isUsingDualWeapon()) weaponsManager.TurnUpperBodyAsAimed(!state);
    }

    /// <summary>As for running, or as for walking.</summary>
    void walkOrRunWeaponPosition(bool state)
    {
        // The checks call this every physics step; without this return the move would restart each
        // time and hardly get ahead.
        if (!currentWeapon || state == weaponInRunPosition) return;

        weaponInRunPosition = state;
        ForgetSurface();
        meleeAtacking = false;
        var poses = PosesOf(viewInfo);
        HeadFor(state ? poses.runPosition : CarriedPose(poses), state ? FBAPose.Run : carriedPose);
        checkCursorState(inFirstPerson);
        // Must follow HeadFor above, since CarriedPose reads this flag to choose between the
        // crouch and the walk pose.
        crouchingActive = false;
        stopWeaponMovement();
        if (inFirstPerson && useWeaponAnimatorFirstPerson && mainWeaponAnimatorSystem is { } clips)
        {
            // The clips alone carry the change unless they ask for the extra movement; then the
            // pose move runs along with them.
            if (state) clips.setRunState(true);
            else clips.setWalkState(true);
            if (!clips.useWalkRunExtraMovement) return;
        }
        // For a crouched bearer no move starts here, unless crouching is ignored. CheckCrouch sees
        // crouchingActive cleared and starts its own where the crouch pose is in use.
        if (ignoreCrouchWhileWeaponActive || !isPlayerCrouching()) activateMoveWeaponToPositionCoroutine(viewInfo.runMovementSpeed);
    }

    void setCrouchStatetWeaponPosition(bool state)
    {
        if (!currentWeapon) return;

        crouchingActive = state;
        setLastTimeMoved();
        meleeAtacking = weaponInRunPosition = false;
        // Before a wall only the flag is kept. When the wall is gone, walkOrSurfaceCollision reads
        // it through CarriedPose in first person.
        if (surfaceDetected) return;

        var poses = PosesOf(viewInfo);
        HeadFor(state ? poses.crouchPosition : poses.walkPosition, state ? FBAPose.Crouch : FBAPose.Walk);
        MoveToTarget(viewInfo.crouchMovementSpeed);
    }

    /// <summary>Up with its bearer, or down on the ground again.</summary>
    void setJumpStatetWeaponPosition(bool isJumpStart)
    {
        if (!currentWeapon) return;

        meleeAtacking = weaponInRunPosition = false;
        (weaponInJumpStart, weaponInJumpEnd) = (isJumpStart, !isJumpStart);
        jumpingOnProcess = true;
        var poses = PosesOf(viewInfo);
        HeadFor(isJumpStart ? poses.jumpStartPosition : poses.jumpEndPosition, isJumpStart ? FBAPose.JumpStart : FBAPose.JumpEnd);
        if (isJumpStart) MoveToTarget(viewInfo.jumpStartMovementSpeed);
        else
        {
            // Landing has two moves with a pause between, so it needs its own routine in place of
            // MoveToTarget.
            stopWeaponMovement();
            if (weaponTransform != null && ActiveAndEnabled) weaponMovement = StartRoutine(Land());
        }
    }

    IEnumerator<Wait> Land()
    {
        for (var way = moveWeaponToPositionCoroutine(viewInfo.jumpEndtMovementSpeed); way.MoveNext();) yield return way.Current;
        yield return Wait.Seconds(viewInfo.delayAtJumpEnd);

        // Chosen after the pause, so a crouch recorded meanwhile counts.
        HeadFor(CarriedPose(PosesOf(viewInfo)), crouchingActive ? FBAPose.Crouch : FBAPose.Walk);
        // MoveToTarget stops weaponMovement, which is this very routine, so nothing that has to
        // wait may be put after it.
        weaponInJumpEnd = jumpingOnProcess = false;
        MoveToTarget(viewInfo.resetJumpMovementSped);
    }

    /// <summary>Looks and bobs as for walking, or as for running.</summary>
    public void setCurrentSwayInfo(bool walking)
    {
        var info = seenFromWithin ? walking ? firstPersonSwayInfo : runFirstPersonSwayInfo : walking ? thirdPersonSwayInfo : runThirdPersonSwayInfo;
        // With sway off, currentSwayInfo keeps the last one in use, and AddChance still reads its
        // percentages.
        currentlyUsingSway = info.useSway;
        if (currentlyUsingSway) currentSwayInfo = info;
    }

    /// <summary>
    /// The negation covers the whole choice. With full body awareness, a wall and the avoid flag
    /// are enough to forbid the shot; without it, the weapon must be aimed in third person as well,
    /// so from the hip it still fires.
    /// </summary>
    public bool weaponCanFire() => !surfaceDetected || !(fullBodyAwarenessActive
        ? firstPersonWeaponInfo.avoidShootOnSurfaceDetected
        : thirdPersonWeaponInfo.avoidShootOnSurfaceDetected && weaponSystemManager is { aimingInThirdPerson: true });

    public bool weaponCanAim() => !fullBodyAwarenessActive || !surfaceDetected || !firstPersonWeaponInfo.avoidAimingIfSurfaceDetected;

    public bool weaponUseJumpPositions() => fullBodyAwarenessActive || viewInfo.useJumpPositions;

    public bool isUseReticleEnabled() => weaponSystemManager != null && (seenFromWithin
        ? weaponSystemManager.weaponSettings.useReticleFirstPerson
        : weaponSystemManager.weaponSettings.useReticleThirdPerson);

    public bool isUseReticleOnAimingEnabled() => weaponSystemManager != null && (seenFromWithin
        ? weaponSystemManager.weaponSettings.useAimReticleFirstPerson
        : weaponSystemManager.weaponSettings.useAimReticleThirdPerson);

    /// <summary>
    /// Differs from inFirstPerson under full body awareness, which counts here as seen from within
    /// whatever the camera does.
    /// </summary>
    bool seenFromWithin => fullBodyAwarenessActive || isPlayerCameraFirstPersonActive();
}
