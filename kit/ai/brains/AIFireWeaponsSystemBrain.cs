/*
 * Decides when an AI character draws, aims, fires or drops a gun, and passes each decision to
 * playerWeaponsManager as a request. Nothing moves until setWeaponsSystemActiveState has switched
 * it on. Then updateAI does the upkeep, such as ending a walk or fetching a weapon, while
 * updateMainFireWeaponsBehavior looks at the fight and may end in PullTrigger. Reach and
 * permission to attack come from outside, through updateInsideMinDistance and
 * updateMainFireWeaponsAttack. The trigger goes through setShootWeaponState and the aim through
 * setAimWeaponState, so that shootingWeapon stays true to the last request and lowering the gun
 * also stops the fire.
 */
namespace Qorvel;

/// <summary>How an AI character fights with guns: draws, aims and fires in bursts, changes them, and finds one when it has none.</summary>
/// <remarks>It asks the same manager for everything as a player's keys do, and looks there for what is in its hands.</remarks>
public partial class AIFireWeaponsSystemBrain : AIRangedCombatBrain
{
    public playerWeaponsManager mainPlayerWeaponsManager;
    public bool weaponsSystemEnabled = true;

    public bool drawWeaponsWhenResumingAI, drawWeaponWhenAttackModeSelected;
    /// <summary>Puts the weapon away without a target; else it only lowers it.</summary>
    public bool keepWeaponsIfNotTargetsToAttack;
    public bool canDropWeaponExternallyEnabled = true;

    /// <summary>Seconds between two pulls of the trigger.</summary>
    public float fireWeaponAttackRate = .17f;
    // bursts, and the pauses between them
    public bool setWaitTimeOnFireWeaponBlast;
    public Vector2 waitTimeRangeOnFireWeaponBlast, fireTimeRangeBeforeWaitForNextWeaponBlast;
    public bool pauseFireWeaponDuringWalkEnabled = true;

    /// <summary>Has all weapons ready, for somebody who comes out of a pool.</summary>
    public bool checkInitialWeaponsOnCharacterSpawnEnabled = true;

    [RunTime] public bool weaponsSystemActive;
    /// <summary>Pulls the trigger.</summary>
    [RunTime] public bool shootingWeapon;

    /// <summary>In its hands, or about to be.</summary>
    public bool weaponEquiped => Weapons is { keepWhenItIsReady: false } weapons && (weapons.IsArmed || weapons.drawWhenItIsReady);
    /// <summary>
    /// Counts what is asked for, not only what is done: a gun about to be raised is aimed already,
    /// and one about to be lowered no longer is. So setAimWeaponState doesn't ask twice.
    /// </summary>
    public bool aimingWeapon => Weapons is { } weapons && (weapons.isAimingWeapons() ? !weapons.stopAimWhenItIsReady : weapons.aimWhenItIsReady);

    /// <summary>It has just come, and is drawn as soon as there is somebody within reach.</summary>
    bool checkIfDrawWeaponActive;

    /// <summary>
    /// An overloaded == may call an object null that ?. and patterns would still accept; handing
    /// out a real null makes them all agree.
    /// </summary>
    playerWeaponsManager Weapons => mainPlayerWeaponsManager == null ? null : mainPlayerWeaponsManager;

    /// <summary>
    /// The time of firing comes before the pause here, the other way round from the fields. Both
    /// are of one type, so the compiler wouldn't notice a swap.
    /// </summary>
    protected override (bool, Vector2, Vector2) Bursts =>
        (setWaitTimeOnFireWeaponBlast, fireTimeRangeBeforeWaitForNextWeaponBlast, waitTimeRangeOnFireWeaponBlast);

    protected override void OnStart()
    {
        base.OnStart();
        mainPlayerWeaponsManager ??= Get<playerWeaponsManager>();
    }

    public void updateAI()
    {
        if (!weaponsSystemActive || AIPaused) return;

        // whatever has come between, nobody goes on firing without a reason
        if (shootingWeapon && (!mainFindObjectivesSystem.onSpotted || !weaponEquiped || !aimingWeapon || behaviorStatesPaused)) setShootWeaponState(false);
        EndWalkInTime();
        // Fetch may end the search, so the next line asks again and can jump in the same call.
        if (searchingWeapon) Fetch();
        if (jumpToTargetOnRangeDistance && !searchingWeapon) checkJumpState();
    }

    /// <summary>One look at the fight: moves, raises the weapon or fires.</summary>
    public void updateMainFireWeaponsBehavior()
    {
        if (!weaponsSystemActive || AIPaused || Weapons is not { } weapons) return;
        if (behaviorStatesPaused || heldBack)
        {
            // Being held back only releases the trigger and keeps the aim; a pause has lowered it
            // already in setBehaviorStatesPausedState.
            if (heldBack) setShootWeaponState(false);
            FaceTarget();
            return;
        }
        if (!MovesOn(firesOnTheWay: !pauseFireWeaponDuringWalkEnabled))
        {
            setShootWeaponState(false);
            return;
        }
        // Asked anew at each look, since the last gun may have gone in the meantime.
        if (!(characterHasWeapons = HasWeapons))
        {
            checkNoFireWeaponsAvailableState();
            return;
        }

        var mind = mainFindObjectivesSystem;
        // Has three answers: false lowers the gun, true allows it to be raised, and null does
        // neither, though a gun not yet in hand may still be drawn.
        bool? near = FaceTarget();
        if (!IsSettling)
        {
            if (near == false) setAimWeaponState(false);
            else if (weaponEquiped)
            {
                if (near == true && HoldsStill(weapons)) setAimWeaponState(true);
            }
            else if (mind.attackTargetDirectly || mind.currentPathDistanceToTarget <= mind.minDistanceToDraw) setDrawOrHolsterWeaponState(true);
        }
        // A direct attack skips the tests for reach, permission and pauses, and never changes guns
        // by time.
        if (mind.attackTargetDirectly) PullTrigger(weapons);
        else checkAttackState(mind, weapons);
        if (waitToActivateAttackActive && activateRandomWalkIfWaitToActivateAttackActive && !walkActive) WalkAtOnce();
    }

    void checkAttackState(findObjectivesSystem mind, playerWeaponsManager weapons)
    {
        if (!attackEnabled || !insideMinDistanceToAttack || !canUseAttackActive || AttacksPaused)
        {
            setShootWeaponState(false);
            return;
        }
        if (!cancelCheckAttackState && HoldsStill(weapons)) setAimWeaponState(true);
        if (jumpToTargetOnRangeDistance && avoidAttackOnAir && !mind.isAIOnGround()) return;

        // Comes before the shot: if it changes guns, IsSettling holds at once and the trigger is
        // left alone.
        ChangeInTime(weapons);
        if (!IsSettling && mind.currentPathDistanceToTarget <= mind.minDistanceToShoot) PullTrigger(weapons);
    }

    void PullTrigger(playerWeaponsManager weapons)
    {
        // else who shoots seldom would aim twice as long
        if (TakesAim || Time.Now <= lastTimeDecision + fireWeaponAttackRate) return;

        // Each decision counts, even one not to fire. After one at 5.00 with a rate of .17, the
        // next comes after 5.17.
        lastTimeDecision = Time.Now;
        if (weapons.currentWeaponSystem is { weaponSettings: { weaponUsesAmmo: true, clipSize: < 1 } } empty)
        {
            // as long as it aims, it reloads by itself
            setShootWeaponState(false);
            if (!empty.hasAnyAmmo()) LayDown(weapons);
            return;
        }
        // Whatever fails here also releases a trigger already held. The line of fire is looked at
        // only once the gun is aimed and ready.
        setShootWeaponState(weapons.isAimingWeapons() && IsReady(weapons) && HasClearShot() && getCanShootResult());
    }

    /// <summary>It is no use any more.</summary>
    void LayDown(playerWeaponsManager weapons)
    {
        string before = weapons.currentWeaponName;
        weapons.changeToNextWeaponWithAmmo();
        // Either sign means that another gun with ammunition is coming, so the empty one needn't
        // be dropped.
        if (weapons.changingWeapon || weapons.currentWeaponName != before) return;

        // A dropped gun goes among the refused, or the search would lead straight back to it.
        dropWeapon();
        refused.Add(weapons.lastWeaponDroppedObject);
    }

    /// <summary>
    /// Enough to raise the gun. Firing and changing need IsReady, which also rules out reloading
    /// and other actions.
    /// </summary>
    static bool HoldsStill(playerWeaponsManager weapons) =>
        weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving() && weapons.currentWeaponWithHandsInPosition();

    static bool IsReady(playerWeaponsManager weapons) =>
        weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving() && weapons.reloadingActionNotActive() && !weapons.isActionActiveInPlayer()
        && weapons.canMove && weapons.currentWeaponSystem is { reloading: false, reloadingWithAnimationActive: false };

    /// <summary>
    /// Skips the checks of PullTrigger, but updateAI lets go again if there is no target or no
    /// aimed gun.
    /// </summary>
    public void shootTarget() => setShootWeaponState(true);

    void setShootWeaponState(bool state)
    {
        // Only a needless release is dropped. A repeated pull goes through to the manager and
        // renews lastTimeAttack.
        if (!state && !shootingWeapon) return;

        Weapons?.shootWeapon(state);
        shootingWeapon = state;
        // A shot ends the forced attack, and ForceLateAttack counts its seconds from here.
        if (state) (ignoreOtherActionsToForceAttackActive, lastTimeAttack) = (false, Time.Now);
    }

    public void inputWeaponMeleeAttack()
    {
        if (!weaponsSystemActive) return;

        setShootWeaponState(false);
        Weapons?.inputWeaponMeleeAttack();
    }

    /// <summary>Draws it, or puts it away, as soon as the hands are free.</summary>
    public void setDrawOrHolsterWeaponState(bool state)
    {
        if (Weapons is not { } weapons) return;

        Log.If(showDebugPrint, $"setting draw weapon state {state}");
        // The two requests are opposites, so a new one takes back the other that may still be
        // waiting.
        weapons.drawCurrentWeaponWhenItIsReady(state);
        weapons.keepCurrentWeaponWhenItIsReady(!state);
        if (state) return;

        setShootWeaponState(false);
        setAimWeaponState(false);
    }

    void setAimWeaponState(bool state)
    {
        if (Weapons is not { } weapons) return;

        // Done before the comparison below, so that fire and burst end even if the gun is lowered
        // already.
        if (!state)
        {
            setShootWeaponState(false);
            ForgetBurst();
        }
        if (state == aimingWeapon) return;

        Log.If(showDebugPrint, $"setting aim active state {state}");
        if (state)
        {
            weapons.aimCurrentWeaponWhenItIsReady(true);
            // The first shot waits for the rate too, counted from the moment of raising.
            lastTimeDecision = Time.Now;
            BeginToAim();
        }
        else weapons.stopAimCurrentWeaponWhenItIsReady(true);
    }

    public override void stopAim() => setAimWeaponState(false);
    public void stopCurrentAttackInProcess() => setAimWeaponState(false);

    /// <summary>Whether the target is within reach.</summary>
    public void updateInsideMinDistance(bool state)
    {
        // Who always attacks on the spot counts as within reach, whatever the caller says.
        insideMinDistanceToAttack = state || mainFindObjectivesSystem is { attackAlwaysOnPlace: true };
        if (!insideMinDistanceToAttack)
        {
            if (mainFindObjectivesSystem is not { attackTargetDirectly: true }) setAimWeaponState(false);
        }
        else if (checkIfDrawWeaponActive)
        {
            // Used up by the first approach; only resetBehaviorStates sets it again.
            checkIfDrawWeaponActive = false;
            if (!weaponEquiped) setDrawOrHolsterWeaponState(true);
        }
    }

    public void resetBehaviorStates()
    {
        resetStates();
        checkIfDrawWeaponActive = true;
        if (keepWeaponsIfNotTargetsToAttack) setDrawOrHolsterWeaponState(false);
        else setAimWeaponState(false);
        insideMinDistanceToAttack = false;
    }

    /// <summary>Another way to fight begins, and this one holds no key any more.</summary>
    public void resetAttackState()
    {
        setAimWeaponState(false);
        // Takes back a draw that is still waiting, but doesn't put away a gun in the hands.
        Weapons?.drawCurrentWeaponWhenItIsReady(false);
    }

    public override void setBehaviorStatesPausedState(bool state)
    {
        base.setBehaviorStatesPausedState(state);
        if (state) setAimWeaponState(false);
    }

    public void setWeaponsSystemActiveState(bool state)
    {
        // Holds for switching off as well: weaponsSystemEnabled has to be true for either.
        if (!weaponsSystemEnabled) return;

        if (!state) LeaveOff();
        weaponsSystemActive = state;
        BeginCombat(state);
        (changeWeaponCheckActive, checkingToChangeWeaponActive) = (false, false);
        if (state && drawWeaponWhenAttackModeSelected && !weaponEquiped) setDrawOrHolsterWeaponState(true);
    }

    void LeaveOff()
    {
        resetStates();
        setAimWeaponState(false);
        StopSearching();
    }

    public void changeCurrentAttackMode(string newModeName)
    {
        if (!weaponsSystemActive) return;

        // Has to come before the event: a listener may switch this system off, and stopAttackState
        // does nothing then.
        stopAttackState();
        eventToChangeAttackMode.Call(newModeName);
    }

    public void checkIfDisableCurrentWeaponToChangeAttackMode(string newModeName) => changeCurrentAttackMode(newModeName);

    /// <summary>Empties the hands at once, if they are in the middle of something.</summary>
    public void stopAttackState()
    {
        if (!weaponsSystemActive || Weapons is not { } weapons || !weapons.isPlayerCarringWeapon()) return;
        if (!weapons.currentWeaponIsMoving() && !weapons.reloadingActionNotActive() && !weapons.isActionActiveInPlayer() && weapons.canMove) return;

        resetBehaviorStates();
        weapons.checkIfDisableCurrentWeapon();
    }

    public void checkIfDrawWeaponsWhenResumingAI()
    {
        if (drawWeaponsWhenResumingAI && !weaponEquiped) setDrawOrHolsterWeaponState(true);
    }

    public void checkAIBehaviorStateOnCharacterSpawn()
    {
        if (!checkInitialWeaponsOnCharacterSpawnEnabled || Weapons is not { } weapons) return;

        weapons.enableOrDisableWeaponsListInRuntime(true);
        weapons.resetInitialWeaponCheckedOnCharacterSpawn();
    }

    public void updateMainFireWeaponsAttack(bool canUseAttack) => canUseAttackActive = canUseAttack;
    public bool isWeaponEquiped() => weaponEquiped;
    public void resetSetWaitTimeOnFireWeaponBlastValues() => ForgetBurst();

    /// <summary>Leaves its weapon on the ground, and draws another one if it has any.</summary>
    public void dropWeapon()
    {
        if (!weaponsSystemActive || AIPaused || behaviorStatesPaused || !canDropWeaponExternallyEnabled || Weapons is not { } weapons) return;

        setShootWeaponState(false);
        // The manager may refuse, and then the gun stays and only the trigger has been released.
        if (!weapons.dropWeaponCheckingMinDelay()) return;

        ForgetBurst();
        // Counted again after the drop, and without templates, so that it draws only a gun it
        // really has.
        updateWeaponsAvailableState();
        if (characterHasWeapons) setDrawOrHolsterWeaponState(true);
    }
}
