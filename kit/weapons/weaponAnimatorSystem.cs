/*
 * Turns calls about a weapon's state into cross-faded clips, and tells the weapon when a shot or a
 * reload has run out. The step (idle, walk, run) is kept apart from the act (shot, reload, blow),
 * and a step is refused while an act lasts. Begin opens an act and remembers whether the weapon
 * was aimed; OnFrame closes shots and blows by the clock, a routine closes reloads, and then the
 * weapon stands idle or keeps to its aim. Leaving first person stops the clips and puts the mesh
 * parts back where OnStart found them.
 */
namespace Qorvel;

/// <summary>Plays the clips of a weapon and the arms that hold it, before the eyes of its bearer.</summary>
/// <remarks>Firing, reloading and striking come first: as long as one of them lasts, no step changes anything.</remarks>
public class weaponAnimatorSystem : Behaviour
{
    const float Fade = 0.1f;

    /// <summary>
    /// Off, the state setters do nothing and a blow is refused, but an act already begun still runs
    /// out.
    /// </summary>
    public bool weaponAnimatorEnabled = true;
    public IKWeaponSystem mainIKWeaponSystem;
    public ClipPlayer weaponAnimator;

    // clips by their names
    public bool useIdleAnimation = true, useWalkAnimation = true, useRunAnimation = true;
    public string idleAnimatorName = "Idle", walkAnimatorName = "Walk", runAnimatorName = "Run", noAmmoAnimatorName = "No Ammo";
    public bool useAimInAnimation = true, useAimOutAnimation = true;
    public string aimInAnimatorName = "Aim In", aimOutAnimatorName = "Aim Out";
    public string drawAnimatorname = "Draw", holsterAnimatorName = "Holster";
    public string shootAnimatorName = "Shoot", shootAimAnimatorName = "Aim Shoot", shootLastProjectileAnimatorName = "Shoot Last Projectile";
    public string reloadWithAmmoAnimatorName = "Reload With Ammo", reloadWithoutAmmoAnimatorName = "Reload Without Ammo",
        reloadProjectileCloseAnimatorName = "Reload Close";
    public string meleeAttackAnimatorName = "Melee Attack";

    // seconds
    public float drawDuration = 0.8f, holsterDuration = 0.8f;
    public float shootDuration = 0.1f;
    public float reloadWithAmmoDuration = 4.5f, reloadWithoutAmmoDuration = 4.5f;

    /// <summary>The last round looks different, and so does the weapon after it.</summary>
    public bool checkIfNoAmmoRemain;

    /// <summary>Round by round, each with the time of a reload.</summary>
    public bool reloadProjectilesOneByOne;
    /// <summary>
    /// Waited before the first round and after the last one, even if no round is missing.
    /// </summary>
    public float reloadProjectileOpenDuration = 0.5f, reloadProjectileCloseDuration = 0.5f;
    /// <summary>
    /// Decides about the clip alone: the closing event and its wait come either way.
    /// </summary>
    public bool useReloadProjectileClose;
    /// <summary>
    /// Counts just for round by round, where the weapon's sound is paused until the reload ends or
    /// is cut short.
    /// </summary>
    public bool pauseRegularReloadSound;
    public EventList eventOnReloadProjectileOpen = new(), eventOnReloadProjectileOneByone = new(), eventOnReloadProjectileClose = new();

    /// <summary>
    /// Used when no blow was picked from the list. The three parts add up to the whole, .4 + .3 +
    /// .3 = 1, but nothing here checks that.
    /// </summary>
    public float meleeAttackAnimationDuration = 1, meleeAttackStartDuration = 0.4f, meleeAttackMiddleDuration = 0.3f, meleeAttackEndDuration = 0.3f;
    /// <summary>Each blow takes its times from one of these.</summary>
    public bool useMultipleMeleeAttacks;
    public List<weaponMeleeAttackInfo> meleeAttackAnimatorNameList = [];

    // what the weapon itself does besides
    public bool useReloadPosition;
    public Transform reloadPosition;
    public bool useAimExtraMovement = true, useWalkRunExtraMovement;
    public bool useAnimationForRecoilWithoutAim, useAnimationForRecoilWithAim;

    /// <summary>Moved a little while its clips play.</summary>
    public Transform mainWeaponMeshParent;
    public Vector3 weaponMeshOffsetAnimatorFirstPerson;
    /// <summary>Stand again as they did once its clips are over.</summary>
    public List<weaponMeshPartInfo> weaponMeshPartInfoList = [];

    enum Step { None, Idle, Walk, Run }
    enum Act { None, Shot, Reload, Blow }

    Step step;
    Act act;
    /// <summary>
    /// On the clock of Time.Now, for shots and blows; a reload is timed by its routine.
    /// </summary>
    float actEndsAt;
    /// <summary>
    /// aimedBefore holds the aim as the act began, since a reload and a blow clear aimed itself.
    /// </summary>
    bool aimed, aimedBefore, isLastRound, silenced;
    Routine reload;
    weaponMeleeAttackInfo blow;

    /// <summary>
    /// The parts must be at rest by now, as the poses read here are the ones they get back later.
    /// </summary>
    protected override void OnStart()
    {
        if (weaponAnimator == null) weaponAnimator = SceneObject.GetBelow<ClipPlayer>(inactiveToo: true);
        foreach (var part in weaponMeshPartInfoList)
            if (part.weaponMeshTransform is { } mesh)
                (part.originalWeaponMeshPosition, part.originalWeaponMeshRotation) = (mesh.LocalPosition, mesh.LocalRotation);
    }

    protected override void OnFrame()
    {
        // A reload is left out, as its routine ends it.
        if (act is not (Act.Shot or Act.Blow) || Time.Now < actEndsAt) return;

        bool shot = act == Act.Shot;
        // Cleared before the weapon is told, so that a step it sets in reply isn't refused.
        act = Act.None;
        if (shot) mainIKWeaponSystem?.shootAnimatorStateComplete();
        // A shot fired while aiming doesn't go back to idle, which would take the weapon out of
        // its aim.
        if (!shot || !aimedBefore) Stand();
    }

    public void setIdleState(bool state) => SetStep(Step.Idle, state, useIdleAnimation, idleAnimatorName);
    public void setWalkState(bool state) => SetStep(Step.Walk, state, useWalkAnimation, walkAnimatorName);
    public void setRunState(bool state) => SetStep(Step.Run, state, useRunAnimation, runAnimatorName);

    void SetStep(Step newStep, bool state, bool used, string clip)
    {
        // Returns if nothing would change. Turning walk off while the step is Idle compares false
        // with false, so it can't put out another step.
        if (!weaponAnimatorEnabled || act != Act.None || state == (step == newStep)) return;

        step = state ? newStep : Step.None;
        if (state && used) Play(clip);
    }

    /// <summary>
    /// isLastRound serves once: after the last round the empty clip plays, the next time the usual
    /// one. The step becomes Idle, so a setIdleState(true) that follows doesn't start the clip
    /// over.
    /// </summary>
    void Stand()
    {
        step = Step.Idle;
        if (useIdleAnimation) Play(isLastRound ? noAmmoAnimatorName : idleAnimatorName);
        isLastRound = false;
    }

    public void setShootState(bool state)
    {
        if (!weaponAnimatorEnabled) return;

        if (!state)
        {
            // Ended from outside, a shot neither reports its end nor plays the idle clip.
            if (act == Act.Shot) act = Act.None;
            return;
        }
        Begin(Act.Shot);
        // The last round is one with nothing in reserve and at most one left in the magazine.
        isLastRound = checkIfNoAmmoRemain && mainIKWeaponSystem != null && mainIKWeaponSystem.isRemainAmmoEmpty()
            && mainIKWeaponSystem.getProjectilesInMagazine() <= 1;
        // With the default time the last round lasts .05 s instead of .1, so the empty clip can
        // follow sooner.
        actEndsAt = Time.Now + (isLastRound ? shootDuration / 2 : shootDuration);
        Play(isLastRound ? shootLastProjectileAnimatorName : aimed ? shootAimAnimatorName : shootAnimatorName);
    }

    public void setReloadState(bool state)
    {
        if (!weaponAnimatorEnabled) return;

        if (!state)
        {
            // Without this check, a late call would break off a shot or a blow.
            if (act != Act.Reload) return;

            stopAnimatorCoroutine();
            act = Act.None;
            return;
        }
        Begin(Act.Reload);
        aimed = isLastRound = false;
        // Round by round, an empty magazine makes no difference to the clip.
        bool wasEmpty = mainIKWeaponSystem != null && mainIKWeaponSystem.isCurrentMagazineEmpty() && !reloadProjectilesOneByOne;
        Play(wasEmpty ? reloadWithoutAmmoAnimatorName : reloadWithAmmoAnimatorName);
        StartRoutine(ref reload, reloadProjectilesOneByOne ? ReloadRounds() : Reload(wasEmpty ? reloadWithoutAmmoDuration : reloadWithAmmoDuration));
    }

    IEnumerator<Wait> Reload(float seconds)
    {
        yield return Wait.Seconds(seconds);
        EndReload();
    }

    IEnumerator<Wait> ReloadRounds()
    {
        if (pauseRegularReloadSound) SetSilence(true);
        var weapon = mainIKWeaponSystem == null ? null : mainIKWeaponSystem.weaponSystemManager;
        int missing = weapon == null ? 0 : weapon.getAmmoAmountToRefillMagazine();
        // Takes no more rounds than are left: 8 missing with 3 in reserve makes 3.
        if (weapon != null && !weapon.weaponSettings.infiniteAmmo) missing = Math.Min(missing, weapon.getRegularRemainAmmo());
        // Tells the weapon the whole time in advance: with 3 rounds and the default values, .5 +
        // .5 + 3 * 4.5 = 14.5 s.
        weapon?.setNewReloadTimeFirstPerson(reloadProjectileCloseDuration + reloadProjectileOpenDuration + reloadWithAmmoDuration * missing);

        eventOnReloadProjectileOpen.Call();
        yield return Wait.Seconds(reloadProjectileOpenDuration);

        // Without a weapon missing is 0, so the body can use the weapon unchecked.
        for (; missing > 0; missing--)
        {
            eventOnReloadProjectileOneByone.Call();
            Play(reloadWithAmmoAnimatorName);
            yield return Wait.Seconds(reloadWithAmmoDuration);
            weapon.reloadSingleProjectile();
        }
        if (useReloadProjectileClose) Play(reloadProjectileCloseAnimatorName);
        eventOnReloadProjectileClose.Call();
        yield return Wait.Seconds(reloadProjectileCloseDuration);
        EndReload();
    }

    void EndReload()
    {
        SetSilence(false);
        act = Act.None;
        mainIKWeaponSystem?.reloadAnimatorStateComplete();
        if (!aimedBefore) Stand();
        else
        {
            // Gives back the aim that setReloadState took away.
            aimed = true;
            if (useAimInAnimation) Play(aimInAnimatorName);
        }
    }

    /// <summary>
    /// The step is forgotten, so the next idle, walk or run that is set plays its clip again after
    /// that of the aim.
    /// </summary>
    public void setAimState(bool state)
    {
        if (!weaponAnimatorEnabled) return;

        if (act == Act.Reload) act = Act.None;
        (step, aimed) = (Step.None, state);
        if (state && useAimInAnimation) Play(aimInAnimatorName);
        if (!state && useAimOutAnimation) Play(aimOutAnimatorName);
    }

    public void setDrawState(bool state)
    {
        if (!weaponAnimatorEnabled || !state) return;

        setWeaponInFirstPersonStateActiveState(true);
        Play(drawAnimatorname);
    }

    public void setHolsterState(bool state)
    {
        if (weaponAnimatorEnabled && state) Play(holsterAnimatorName);
    }

    /// <summary>Chooses how the next blow goes.</summary>
    public void setMeleeAttackInfo() => blow = useMultipleMeleeAttacks ? Chance.Pick(meleeAttackAnimatorNameList) : null;

    /// <returns>False if it has no time for it.</returns>
    public bool setMeleeAttackState(bool state)
    {
        // Refused too if it is asked for what already is. A shot gives way to a blow, and then its
        // end isn't reported.
        if (!weaponAnimatorEnabled || act == Act.Reload || state == (act == Act.Blow)) return false;

        if (!state)
        {
            act = Act.None;
            return true;
        }
        Begin(Act.Blow);
        aimed = false;
        // A picked blow brings its own times, while the clip is the same for all.
        actEndsAt = Time.Now + (blow?.meleeAttackAnimationDuration ?? meleeAttackAnimationDuration);
        Play(meleeAttackAnimatorName);
        return true;
    }

    /// <summary>
    /// Must come before aimed is changed, as it copies it. It also stops a reload under way, whose
    /// routine would otherwise end the new act later.
    /// </summary>
    void Begin(Act next)
    {
        stopAnimatorCoroutine();
        act = next;
        step = Step.None;
        aimedBefore = aimed;
    }

    /// <summary>Begins or ends with first person.</summary>
    public void setWeaponInFirstPersonStateActiveState(bool state)
    {
        if (!weaponAnimatorEnabled) return;

        if (mainWeaponMeshParent != null) mainWeaponMeshParent.LocalPosition = state ? weaponMeshOffsetAnimatorFirstPerson : Vector3.Zero;
        if (state) return;

        // Stopped before the poses are put back, so that no clip moves the parts again.
        weaponAnimator?.Stop();
        foreach (var part in weaponMeshPartInfoList) part.weaponMeshTransform?.SetLocalPose(part.originalWeaponMeshPosition, part.originalWeaponMeshRotation);
        stopAnimatorCoroutine();
        resetActiveStates();
    }

    public void resetActiveStates()
    {
        (step, act) = (Step.None, Act.None);
        aimed = isLastRound = false;
    }

    /// <summary>Whoever interrupts it isn't told that it was done.</summary>
    public void stopAnimatorCoroutine()
    {
        StopRoutine(ref reload);
        SetSilence(false);
    }

    protected override void OnDisable()
    {
        // A weapon switched off in the middle of a round-by-round reload would otherwise keep its
        // sound paused.
        SetSilence(false);
        resetActiveStates();
    }

    void SetSilence(bool state)
    {
        // Most callers just make sure that the sound is on, so the weapon hears of changes alone.
        if (silenced == state) return;

        silenced = state;
        if (mainIKWeaponSystem is { weaponSystemManager: { } weapon }) weapon.pauseOrResumePlaySoundOnWeapon(state);
    }

    // a weapon without such a clip just doesn't move
    void Play(string clip)
    {
        if (weaponAnimator == null || weaponAnimator[clip] is not { } run) return;

        // Back to the beginning, or a clip still running, such as that of the round before, would
        // just go on.
        run.Time = 0;
        weaponAnimator.CrossFade(clip, Fade);
    }

    /// <summary>
    /// Taken from the blow picked last, which stays until setMeleeAttackInfo is called again.
    /// </summary>
    public float getMeleeAttackStartDuration() => blow?.meleeAttackStartDuration ?? meleeAttackStartDuration;
    public float getMeleeAttackMiddleDuration() => blow?.meleeAttackMiddleDuration ?? meleeAttackMiddleDuration;
    public float getMeleeAttackEndDuration() => blow?.meleeAttackEndDuration ?? meleeAttackEndDuration;
    public float getDrawDuration() => drawDuration;
    public float getHolsterDuration() => holsterDuration;

    public class weaponMeleeAttackInfo
    {
        public float meleeAttackAnimationDuration = 1;
        public float meleeAttackStartDuration = 0.4f, meleeAttackMiddleDuration = 0.3f, meleeAttackEndDuration = 0.3f;
    }

    public class weaponMeshPartInfo
    {
        public Transform weaponMeshTransform;
        [RunTime] public Vector3 originalWeaponMeshPosition;
        [RunTime] public Quaternion originalWeaponMeshRotation;
    }
}
