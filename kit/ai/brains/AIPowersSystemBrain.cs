/*
 * Fights with powers by sending otherPowers the inputs for aiming, pressing and letting go.
 * setSystemActiveState(true) has to come first, as both update methods return at once without it.
 * updateBehavior then moves, turns to the target, raises or lowers the hand and ends in Press,
 * which decides between startShootPower and stopShootPower. updateAI lets go of a shot that has
 * lost its reason. aimingPower and shootingPower remember which inputs were sent last, and
 * setAimState and stopShootPower rely on them to send nothing twice.
 */
namespace Qorvel;

/// <summary>How an AI character fights with powers: raises its hand, and fires in bursts.</summary>
/// <remarks>It presses and lets go as a player does.</remarks>
public class AIPowersSystemBrain : AIRangedCombatBrain
{
    public otherPowers mainOtherPowers;
    public bool systemEnabled = true;

    /// <summary>Seconds between two presses.</summary>
    public float attackRate = .17f;
    // bursts, and the pauses between them
    public bool setWaitTimeOnFirePowerBlast;
    /// <summary>
    /// A drawn burst length of 0 counts as not yet begun, so a fire range that yields 0 never leads
    /// to a pause. With a burst of 1 second and a pause of 2, it fires for about 1 second and then
    /// holds back for 2.
    /// </summary>
    public Vector2 waitTimeRangeOnFirePowerBlast, fireTimeRangeBeforeWaitForNextPowerBlast;
    public bool pauseFirePowerDuringWalkEnabled = true;

    [RunTime] public bool systemActive;
    [RunTime] public bool aimingPower, shootingPower;

    /// <summary>
    /// Asks the == operator, so that an object which an overloaded operator counts as null becomes
    /// a real null. The ?. and pattern tests elsewhere don't call that operator.
    /// </summary>
    otherPowers Powers => mainOtherPowers == null ? null : mainOtherPowers;

    protected override (bool, Vector2, Vector2) Bursts =>
        (setWaitTimeOnFirePowerBlast, fireTimeRangeBeforeWaitForNextPowerBlast, waitTimeRangeOnFirePowerBlast);

    protected override void OnStart()
    {
        base.OnStart();
        mainOtherPowers ??= Get<otherPowers>();
    }

    public void updateAI()
    {
        if (!systemActive || AIPaused) return;

        // whatever has come between, nobody holds the key without a reason
        if (shootingPower && (!mainFindObjectivesSystem.onSpotted || behaviorStatesPaused || Powers?.isAimingPower() != true)) stopShootPower();
        EndWalkInTime();
        if (jumpToTargetOnRangeDistance) checkJumpState();
    }

    /// <summary>One look at the fight: moves, raises the hand or fires.</summary>
    public void updateBehavior()
    {
        if (!systemActive || AIPaused || Powers is not { } powers) return;
        // Both cases still turn to the target. A held shot is let go here only for heldBack,
        // because pausing has already lowered the hand in setBehaviorStatesPausedState.
        if (behaviorStatesPaused || heldBack)
        {
            if (heldBack) stopShootPower();
            FaceTarget();
            return;
        }
        if (!MovesOn(firesOnTheWay: !pauseFirePowerDuringWalkEnabled))
        {
            stopShootPower();
            return;
        }

        // Null, a little beyond the distance to aim, leaves the hand as it is, so that it doesn't
        // go up and down at the border.
        if (FaceTarget() is { } near) setAimState(near);
        if (waitToActivateAttackActive)
        {
            stopShootPower();
            if (activateRandomWalkIfWaitToActivateAttackActive && !walkActive) WalkAtOnce();
        }
        else if (mainFindObjectivesSystem.attackTargetDirectly) Press(powers);
        else checkAttackState(powers);
    }

    void checkAttackState(otherPowers powers)
    {
        if (!attackEnabled || !insideMinDistanceToAttack || !canUseAttackActive || AttacksPaused)
        {
            stopShootPower();
            return;
        }
        // FaceTarget sets the flag when the target is too far or hidden too long; without this
        // test the hand it has just lowered would go up again.
        if (!cancelCheckAttackState) setAimState(true);
        // In the air it neither presses nor lets go, so a shot already held goes on.
        if (jumpToTargetOnRangeDistance && avoidAttackOnAir && !mainFindObjectivesSystem.isAIOnGround()) return;

        if (mainFindObjectivesSystem.currentPathDistanceToTarget <= mainFindObjectivesSystem.minDistanceToShoot) Press(powers);
        else stopShootPower();
    }

    /// <summary>
    /// Decides at most once per attackRate: after a decision at 10.00 seconds, calls up to 10.17
    /// change nothing. setAimState stamps the same time, so the first decision also waits that long
    /// after the hand goes up.
    /// </summary>
    void Press(otherPowers powers)
    {
        if (Time.Now <= lastTimeDecision + attackRate || !mainFindObjectivesSystem.playerControllerManager.canMove) return;

        lastTimeDecision = Time.Now;
        // The flag has to be cleared first, or setAimState(true) would see no change and return.
        // Raising the hand anew also starts the time to take aim again, so HasClearShot may refuse
        // for a while.
        if (aimingPower && !powers.isAimingPower())
        {
            // something has lowered the hand
            aimingPower = false;
            setAimState(true);
        }
        // getCanShootResult stands last because it moves the burst clock on; that way a burst
        // isn't used up while something else prevents the shot.
        if (aimingPower && !mainFindObjectivesSystem.isActionActive() && HasClearShot() && getCanShootResult()) startShootPower();
        else stopShootPower();
    }

    public void startShootPower()
    {
        if (Powers is not { } powers) return;

        powers.inputHoldOrReleaseShootPower(true);
        powers.inputHoldShootPower();
        shootingPower = true;
        (ignoreOtherActionsToForceAttackActive, lastTimeAttack) = (false, Time.Now);
    }

    public void holdShootPower() => Powers?.inputHoldShootPower();

    /// <summary>
    /// The flag keeps the release from being sent where nothing is held, so callers may call this
    /// on each update.
    /// </summary>
    void stopShootPower()
    {
        if (!shootingPower) return;

        Powers?.inputHoldOrReleaseShootPower(false);
        shootingPower = false;
    }

    public void startAimPower() => setAimState(true);
    public void stopAimPower() => setAimState(false);

    /// <summary>
    /// Returns when nothing changes, so repeated calls don't restart the time to take aim.
    /// </summary>
    void setAimState(bool state)
    {
        if (state == aimingPower) return;

        Log.If(showDebugPrint, $"setting aim active state {state}");
        if (!state)
        {
            // The shot is let go before the hand goes down, and the burst is forgotten so that the
            // next aiming begins with a full one.
            stopShootPower();
            ForgetBurst();
        }
        aimingPower = state;
        Powers?.inputSetAimPowerState(state);
        if (!state) return;

        lastTimeDecision = Time.Now;
        BeginToAim();
    }

    public override void stopAim() => setAimState(false);
    public void stopCurrentAttackInProcess() => setAimState(false);

    /// <summary>Whether the target is within reach.</summary>
    public void updateInsideMinDistance(bool state)
    {
        insideMinDistanceToAttack = state || mainFindObjectivesSystem is { attackAlwaysOnPlace: true };
        // A mind that attacks its target directly keeps its hand up out of reach too, since
        // updateBehavior then presses without asking for the distance.
        if (!insideMinDistanceToAttack && mainFindObjectivesSystem is not { attackTargetDirectly: true }) setAimState(false);
    }

    public void resetBehaviorStates()
    {
        resetStates();
        setAimState(false);
        insideMinDistanceToAttack = false;
    }

    /// <summary>Another way to fight begins, and this one holds no key any more.</summary>
    public void resetAttackState() => setAimState(false);

    /// <summary>
    /// Resuming raises nothing by itself; the next updateBehavior does that if the target is near
    /// enough.
    /// </summary>
    public override void setBehaviorStatesPausedState(bool state)
    {
        base.setBehaviorStatesPausedState(state);
        if (state) setAimState(false);
    }

    public void setSystemActiveState(bool state)
    {
        // With systemEnabled off the call is ignored in both directions, switching off included.
        if (!systemEnabled) return;

        if (!state) resetBehaviorStates();
        systemActive = state;
        BeginCombat(state);
    }

    public void changeCurrentAttackMode(string newModeName)
    {
        if (!systemActive) return;

        // The old attack ends before listeners hear of the new mode, so they don't find this brain
        // still firing.
        stopAttackState();
        eventToChangeAttackMode.Call(newModeName);
    }

    public void stopAttackState()
    {
        if (!systemActive) return;

        bool aims = Powers?.isAimingPower() == true, isFree = mainFindObjectivesSystem is { playerControllerManager.canMove: true };
        Log.Info($"{systemActive} {aimingPower} {aims}");
        // Takes over a hand that was raised without this brain. If aimingPower is false while the
        // powers do aim, it becomes true here, and setAimState(false) in the reset then sends the
        // lowering instead of returning early.
        aimingPower |= aims;
        if (!aimingPower) return;

        // Being able to move counts as busy here as well, so the reset is left out only when the
        // character can't move, isn't aiming and has no action running.
        bool isBusy = isFree || aims || mainFindObjectivesSystem?.isActionActive() == true;
        Log.Info(isBusy ? "player is busy" : "player is not busy");
        if (isBusy) resetBehaviorStates();
    }

    public void updateAIAttackState(bool canUseAttack) => canUseAttackActive = canUseAttack;
    public void resetSetWaitTimeOnFirePowerBlastValues() => ForgetBurst();
}
