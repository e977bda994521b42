/*
 * Brings a fallen or dead character back to his feet and gives him control. WaitToGetUp counts the
 * rest of a limp body and calls getUp, or Recover when it moves for too long; setcheckToGetUpState
 * starts the way back after a death. From limp limbs getUp goes through setTransitionToAnimation,
 * BlendBack then leads the bones into the animation frame by frame, and FinishGettingUp calls
 * GainControl after getUpDelay; quickGetUp does all this in one call. ReturnToLife comes first on
 * both ways, and GainControl last.
 */
namespace Qorvel;

/// <summary>The way back onto the feet, alone or after death.</summary>
public partial class ragdollActivator
{
    /// <summary>Seconds that a body revived after death lies still.</summary>
    const float RestAfterRevival = .3f;
    /// <summary>Seconds after which a body that finds no rest gets up all the same, and metres below which there is nothing.</summary>
    const float MostUnrest = 4, DeepestFall = 50;
    /// <summary>How far above and below the hips there can be ground.</summary>
    const float GroundReach = 1.7f;

    /// <summary>Seconds that a fallen body lies still before it gets up.</summary>
    public float timeToGetUp;
    /// <summary>A slower body lies still.</summary>
    public float maxVelocityToGetUp;
    /// <summary>Seconds in which limp limbs go over into the animation.</summary>
    public float ragdollToKadrelBlendTime = .5f;
    /// <summary>Seconds from there until the character can move.</summary>
    public float getUpDelay = 2;
    public string getUpFromBellyAnimatorName = "Get Up From Belly";
    public string getUpFromBackAnimatorName = "Get Up From Back";
    public bool useGetUpFromBellyAfterDeathActive;
    /// <summary>
    /// getUp clears this when it uses it, whereas forceQuickGetUpOnCharacter stays set and is read
    /// by setcheckToGetUpState.
    /// </summary>
    public bool activateQuickGetUpInsteadOfRegularGetUp;
    public bool checkpointManagerStateEnabled = true;
    public checkpointSystem checkpointManager;

    [RunTime] public bool forceQuickGetUpOnCharacter;
    [RunTime] public bool checkGetUpPaused;
    [RunTime] public bool pauseAnimatorStatesToGetUp;

    /// <summary>The animation of getting up is running.</summary>
    bool enableBehaviour;
    bool swims;
    bool carryinWeaponsPreviously, usedCustomGetUpTimeActive, checkpointManagerChecked;
    /// <summary>
    /// Seconds in motion since GoDown or ReturnToLife. A short rest doesn't clear them, so 3
    /// seconds of rolling and, after a pause, a little over 1 more lead to Recover.
    /// </summary>
    float unrest;
    Vector3 lastStand;
    Transform ragdollExternalParent;
    float customGetUpTime, lastTimeStateEnabled, ragdollingEndTime;
    // how the body lay
    readonly Quaternion[] limpTurns = new Quaternion[Skeleton.BoneCount];
    Vector3 limpHips, limpHeading;
    Quaternion limpHipsTurn;
    /// <summary>What he gets up on, which may move, and where it was.</summary>
    Transform carrier;
    Vector3 carrierPlace;

    /// <summary>
    /// Hips without a working body count as at rest, as they do while the body is animated and Rest
    /// has switched the limbs off.
    /// </summary>
    bool IsResting => Hips is not { ActiveAndEnabled: true } hips || hips.Velocity.Length() < maxVelocityToGetUp;

    checkpointSystem Checkpoints
    {
        get
        {
            if (!checkpointManagerStateEnabled) return null;
            // Searched for once; if the scene has none, checkpointManagerChecked spares later
            // calls the search.
            if (checkpointManager == null && !checkpointManagerChecked) checkpointManager = Scenes.Find<checkpointSystem>();
            checkpointManagerChecked = true;
            return checkpointManager == null ? null : checkpointManager;
        }
    }

    /// <summary>Brings the dead back to life and has them get up.</summary>
    public void setcheckToGetUpState()
    {
        if (!usedByAI && Checkpoints is { checkpointSystemEnabled: true } checkpoints && checkpoints.checkCheckpointStateOnCharacterGetUp(this, SceneObject))
            return;

        if (forceQuickGetUpOnCharacter) quickGetUp();
        else if (usedByAI) getUp();
        else
        {
            // The player lies on as fallen, and WaitToGetUp raises him after .3 seconds at rest.
            // He has to be resurrected by then, or it would make him dead again.
            playerState = healthState.fallen;
            deadMenuTimer = RestAfterRevival;
            healthManager?.resurrect();
        }
    }

    public void checkLastCheckpoint() => setcheckToGetUpState();

    void WaitToGetUp()
    {
        // While he sleeps neither the timer nor unrest runs; with sedateUntilReceiveDamageState
        // set, time alone doesn't wake him.
        if (sedateActive)
        {
            if (!sedateUntilReceiveDamageState && Time.Now > lastTimeSedated + currentSedateDuration) stopSedateStateCoroutine();
            return;
        }

        onGround = IsResting;
        if (checkGetUpPaused) return;
        if (!onGround)
        {
            unrest += Time.FrameTime;
            if (unrest > MostUnrest) Recover();
            return;
        }

        // left is the timer itself, not a copy. A custom time takes its place for one getting up,
        // and deadMenuTimer stands still meanwhile.
        ref float left = ref deadMenuTimer;
        if (usedCustomGetUpTimeActive) left = ref customGetUpTime;
        left -= Time.FrameTime;
        if (left > 0) return;

        usedCustomGetUpTimeActive = false;
        if (healthManager is { dead: true }) playerState = healthState.dead;
        else getUp();
    }

    /// <summary>It slides on something steep, or has fallen out of the world.</summary>
    void Recover()
    {
        if (healthManager is { dead: true }) return;
        if (Physics.Ray(currentRootMotion.Position, Vector3.Down, DeepestFall, layer, triggers: false))
        {
            getUp();
            return;
        }
        // The hips are moved, not the character, since quickGetUp has StandOnGround find his place
        // from them.
        currentRootMotion.Position = lastStand + Vector3.Up;
        quickGetUp();
    }

    public void getUp()
    {
        if (activateQuickGetUpInsteadOfRegularGetUp)
        {
            activateQuickGetUpInsteadOfRegularGetUp = false;
            quickGetUp();
            return;
        }

        ReturnToLife();
        ShowDeathAnimation(false);
        // Limp limbs have to be blended back first. In first person no animation is waited for,
        // and after an animated death the body is in a pose already, so it begins without
        // blending.
        if (currentState == ragdollState.ragdolled) setTransitionToAnimation();
        else if (IsInFirstPerson) GainControl();
        else BeginGettingUp(useGetUpFromBellyAfterDeathActive);
    }

    /// <summary>On the feet at once.</summary>
    public void quickGetUp()
    {
        ReturnToLife();
        ShowDeathAnimation(false);
        if (currentState == ragdollState.ragdolled)
        {
            TakeLimbsBack();
            StandOnGround();
            if (!usedByAI && playerControllerManager is { } controller && !controller.playerCanGetUpFromCrouch()) controller.crouchWhereItLies();
        }
        FreeBody();
        currentState = ragdollState.animated;
        GainControl();
    }

    void ReturnToLife()
    {
        if (healthManager is { dead: true }) healthManager.resurrect();
        if (usedByAI) SceneObject.Tag = originalTag;
        playerState = healthState.alive;
        // what he was hit by while he got up still puts him to sleep
        if (sedateActive) stopSedateStateCoroutine();
        unrest = 0;
        onGround = ignoreIfRagdollOnGroundToShowDeathMenuOnNextDeath = false;
        // Left as it was, an old blow would throw a limb in ThrowLimbs at the next fall.
        damageDirection = Vector3.Zero;
        combatManager?.enableTriggersIfCombatModeActive();
        stepsManager?.enableOrDisableFootSteps(true);
        weaponsManager?.setDeadState(false);
        resetLastTimeMoved();
    }

    /// <summary>Nobody has rested while he lay.</summary>
    public void resetLastTimeMoved()
    {
        playerControllerManager?.setLastTimeMoved();
        cameraManager?.setLastTimeMoved();
        powersManager?.setLastTimeFired();
        weaponsManager?.setLastTimeFired();
    }

    /// <summary>Begins to lead the limbs from where they lie into the animation.</summary>
    void setTransitionToAnimation()
    {
        var bones = mainAnimator.Bones;
        // How he lies must be read before TakeLimbsBack and StandOnGround: after them the animator
        // runs and the character has moved.
        limpHeading = Heading();
        (limpHips, limpHipsTurn) = (currentRootMotion.Position, currentRootMotion.Rotation);
        for (int i = 0; i < limpTurns.Length; i++) limpTurns[i] = bones[i] == null ? Quaternion.Identity : bones[i].LocalRotation;

        // A chest that looks down means the belly: a forward of (0, -.8, .6) gives true, (0, .8,
        // .6) means the back.
        bool onBelly = (mainAnimator.GetBone(Bone.Chest) ?? currentRootMotion).Forward.Y < 0;
        TakeLimbsBack();
        StandOnGround();
        currentState = ragdollState.blendToAnim;
        ragdollingEndTime = Time.Now;
        BeginGettingUp(onBelly);
        // Only after BeginGettingUp, which sets swims. Without a carrier BlendBack leaves limpHips
        // where they were.
        carrier = swims ? null : Transform.Parent;
        carrierPlace = carrier?.Position ?? default;
        if (!swims) return;

        // the water has him at once, and his limbs go over into the first stroke
        FreeBody();
        GainControl();
    }

    void TakeLimbsBack()
    {
        setKinematic(true);
        // setKinematic(true) switches the limbs off but leaves IsKinematic alone; hips that hung
        // on something else are made free for the next fall.
        if (ragdollExternalParent is not null && Hips is { } hips) hips.IsKinematic = false;
        ragdollExternalParent = null;
        currentRootMotion.SetParent(skeleton);
        resumeAnimator();
    }

    void StandOnGround()
    {
        const float Room = 2;
        var place = currentRootMotion.Position;
        // In water no ground is sought; the character is placed below the hips by Hanging.
        if (IsAfloat)
        {
            Transform.Position = place - Vector3.Up * Hanging;
            return;
        }
        // the ground may be a little above the hips, but not above a ceiling
        bool isUnder = Physics.Ray(place, Vector3.Up, out var ceiling, Room, layer, triggers: false);
        // The search starts halfway to the ceiling, at most .85 above the hips, and ends 1.7 below
        // them. With a ceiling 1 metre up it starts at .5 and is 2.2 long.
        float higher = isUnder ? MathF.Min(ceiling.Distance, GroundReach) / 2 : GroundReach / 2;
        if (Physics.Ray(place + Vector3.Up * higher, Vector3.Down, out var ground, higher + GroundReach, layer, triggers: false)) place = ground.Point;
        else if (isUnder) place = ceiling.Point - Vector3.Up * Room;
        Transform.Position = place;
    }

    /// <summary>From the feet to the head, over the ground; of other bodies where the hips look.</summary>
    Vector3 Heading()
    {
        if (mainAnimator.GetBone(Bone.Head) is not { } head || mainAnimator.GetBone(Bone.LeftFoot) is not { } left
            || mainAnimator.GetBone(Bone.RightFoot) is not { } right)
        {
            var ahead = currentRootMotion.Forward.WithY(0);
            // Hips that look almost straight up or down give no direction: tilted 80 degrees, the
            // flat part is about .17 long, so their Up is used.
            return (ahead.Length() > .3f ? ahead : currentRootMotion.Up.WithY(0)).Normalized;
        }

        return (head.Position - (left.Position + right.Position) / 2).WithY(0).Normalized;
    }

    void BlendBack()
    {
        if (carrier != null)
        {
            // The remembered hips move with the ground, or the body would be drawn back to where a
            // moving deck was.
            limpHips += carrier.Position - carrierPlace;
            carrierPlace = carrier.Position;
        }
        // Runs from 1, as it lay, to 0, all animation: .25 seconds into a blend of .5 gives .5.
        float share = 1 - Math.Clamp((Time.Now - ragdollingEndTime) / ragdollToKadrelBlendTime, 0, 1);
        // True while no time has passed since the change, so he is laid over the old place at the
        // start and not moved after.
        if (share == 1) LieAsBefore();

        var bones = mainAnimator.Bones;
        float eased = Maths.SmoothStep(share);
        currentRootMotion.SetPose(Vector3.Lerp(currentRootMotion.Position, limpHips, eased), Quaternion.Slerp(currentRootMotion.Rotation, limpHipsTurn, eased));
        for (int i = 1; i < limpTurns.Length; i++)
            if (bones[i] is { } bone && bone != null) bone.LocalRotation = Quaternion.Slerp(bone.LocalRotation, limpTurns[i], eased);
        if (share > 0) return;

        if (!swims) FreeBody();
        currentState = ragdollState.animated;
        // getUpDelay counts anew from the end of blending: with the defaults he can move about 2.5
        // seconds after getUp.
        lastTimeStateEnabled = Time.Now;
    }

    /// <summary>Puts the character where the first pose of getting up covers the body as it lay.</summary>
    void LieAsBefore()
    {
        var now = Heading();
        if (currentExtraRagdollsInfo is { } extra && limpHeading != Vector3.Zero)
            Transform.Rotation = Quaternion.Look(limpHeading) * Quaternion.Euler(0, extra.rotationYOffset, 0);
        else if (now != Vector3.Zero && limpHeading != Vector3.Zero) Transform.Turn(Vector3.Up, Vector3.SignedAngle(now, limpHeading, Vector3.Up));
        // After the turn, which swings the hips round the character. The height stays as
        // StandOnGround set it.
        Transform.Position += (limpHips - currentRootMotion.Position).WithY(0);
    }

    void BeginGettingUp(bool onBelly)
    {
        swims = IsAfloat;
        bool upright = swims || usedByAI || playerControllerManager == null || playerControllerManager.playerCanGetUpFromCrouch();
        if (!upright) playerControllerManager.crouchWhereItLies();
        else if (!swims && !pauseAnimatorStatesToGetUp) mainAnimator?.SetTrigger(onBelly ? getUpFromBellyAnimatorName : getUpFromBackAnimatorName);
        // Set even without an animation, so a crouched player too waits for getUpDelay.
        enableBehaviour = true;
        lastTimeStateEnabled = Time.Now;
    }

    void FreeBody()
    {
        if (mainRigidbody != null) mainRigidbody.IsKinematic = false;
        if (mainCollider != null) mainCollider.IsTrigger = false;
        reactiveMainCollider();
        cameraManager?.death(false, typeOfDeath == deathType.ragdoll);
    }

    /// <summary>Whatever stands there meets it anew.</summary>
    public void reactiveMainCollider()
    {
        if (mainCollider == null) return;

        // This also switches on a collider that setTransitionToRagdoll has disabled.
        mainCollider.Enabled = false;
        mainCollider.Enabled = true;
    }

    void FinishGettingUp()
    {
        if (Time.Now > lastTimeStateEnabled + getUpDelay) GainControl();
    }

    /// <summary>
    /// Counterpart of GoDown and LoseControl: what they take must be given back here or in
    /// ReturnToLife.
    /// </summary>
    void GainControl()
    {
        enableBehaviour = false;
        canMove = true;
        gravityManager?.death(false);
        cameraManager?.death(false, typeOfDeath == deathType.ragdoll);
        powersManager?.death(false);
        if (playerControllerManager is { } controller)
        {
            controller.Enabled = true;
            controller.changeScriptState(true, this);
            controller.headTrackCanBeUsed = true;
            controller.setPlayerDeadState(false);
            controller.applyRootMotionAlwaysActive = false;
            controller.canRagdollMove = true;
            controller.setRagdollCurrentlyActiveState(false);
            if (enableAnimatorLayerOnDeath) controller.disableAnimatorLayerWeight(animatorLayerToEnableName);
            if (!controller.characterControlOverrideActive) healthManager?.setSliderVisibleState(true);
        }
        playerControllerManager?.Claims.GiveBack(this);
        if (playerInput != null) playerInput.ignorePlayerIsDeadOnCameraAxis = false;
        cameraManager?.checkGetUpStateFromDeathOnFBA();
        dropOrPickCamera(false);
        // Bodies that weren't limp stop here; clearing the flag below makes the exit event come
        // once for each fall.
        if (!previouslyRagdolled) return;

        previouslyRagdolled = false;
        eventOnExitRagdoll.Call();
        checkDrawWeaponsWhenResurrect();
    }

    void checkDrawWeaponsWhenResurrect()
    {
        if (carryinWeaponsPreviously && weaponsManager is { drawWeaponWhenResurrect: true } && weaponsManager.checkIfWeaponsAvailable())
        {
            weaponsManager.setWeaponsModeActive(true);
            if (!weaponsManager.isUsingWeapons()) weaponsManager.checkIfDrawSingleOrDualWeapon();
        }
        // Cleared even when nothing was drawn, so the later of the two callers finds nothing to
        // do.
        carryinWeaponsPreviously = false;
    }

    /// <summary>Tells that something else has hung the hips on itself, until the body gets up.</summary>
    public void setRagdollOnExternalParent(Transform newParent) => ragdollExternalParent = newParent;

    public void setCheckGetUpPausedState(bool state)
    {
        checkGetUpPaused = state;
        // Letting go this way begins the whole wait again; disabledCheckGetUpPaused goes on with
        // what was left.
        if (!state) deadMenuTimer = timeToGetUp;
    }

    public void disabledCheckGetUpPaused() => checkGetUpPaused = false;
    public void setForceQuickGetUpOnCharacterState(bool state) => forceQuickGetUpOnCharacter = state;
    public void setActivateQuickGetUpInsteadOfRegularGetUpState(bool state) => activateQuickGetUpInsteadOfRegularGetUp = state;
    public void setPauseAnimatorStatesToGetUpState(bool state) => pauseAnimatorStatesToGetUp = state;
}
