namespace Qorvel;

/// <summary>What an AI character does between its attacks, whatever it fights with: steps aside, rolls, jumps nearer and waits for its turn.</summary>
public abstract partial class AICombatBrain : Behaviour
{
    public findObjectivesSystem mainFindObjectivesSystem;
    public dashSystem mainDashSystem;
    public bool showDebugPrint;

    // ranges go from the first number to the second
    public bool randomWalkEnabled;
    public Vector2 randomWalkWaitTime, randomWalkDuration, randomWalkRadius;
    public bool ignoreRandomWalkInFrontDirectionEnabled = true;

    public bool rollEnabled;
    public Vector2 randomRollWaitTime;
    /// <summary>To the side and ahead.</summary>
    public List<Vector2> rollMovementDirectionList = [];

    /// <summary>Jumps at a target that is so far away.</summary>
    public bool jumpToTargetOnRangeDistance;
    public Vector2 rangeDistanceToJumpToTarget;
    public float minTimeToJumpAgain = 4;
    public bool useJumpProbability;
    /// <summary>In percent.</summary>
    public float jumpProbability;
    public bool setNewJumpForce, setNewJumpForceMinDistance;
    public float newJumpForce, newJumpForceMinDistance;

    /// <summary>Others may have it wait for its turn.</summary>
    public bool changeWaitToActivateAttackEnabled = true;
    public bool activateRandomWalkIfWaitToActivateAttackActive;
    /// <summary>Waits until all who asked for it have taken it back.</summary>
    public bool useWaitToActivateAttackActiveCounter;

    /// <summary>Gives up everything else to strike, after so many seconds without an attack.</summary>
    public bool checkToForceAttackIfNotUsedLongTimeAgo;
    public float maxWaitTimeToForceAttackIfNotUsedLongTimeAgo = 10;

    [RunTime] public bool canUseAttackActive, insideMinDistanceToAttack;
    [RunTime] public bool behaviorStatesPaused;
    /// <summary>Something else has its body: it neither strikes nor covers itself nor steps by itself.</summary>
    [RunTime] public bool heldBack;
    [RunTime] public bool walkActive, waitingWalkActive, waitingRollActive;
    [RunTime] public bool waitToActivateAttackActive;
    [RunTime] public int waitToActivateAttackActiveCounter;
    [RunTime] public bool ignoreOtherActionsToForceAttackActive;

    // moments are 0 until they have come
    protected float lastTimeAttack, lastTimeRollActive, lastTimeWalkActive;
    float lastTimeWaitWalkActive, currentWalkTime, currentWalkDuration, currentWalkRadius;
    float lastTimeWaitRollActive, currentRollWaitTime, rollRest, lastTimeJump, staysUntil;
    float attacksPausedUntil;
    bool originalRandomWalkEnabled;

    /// <summary>Strikes or blocks, so that the feet have to stay.</summary>
    protected virtual bool IsBusy => false;
    protected bool AttacksPaused => Time.Now <= attacksPausedUntil;
    /// <summary>Seconds after a roll before it thinks of the next one.</summary>
    protected virtual Vector2 RestAfterRoll => default;

    protected override void OnStart()
    {
        mainFindObjectivesSystem ??= Get<findObjectivesSystem>();
        originalRandomWalkEnabled = randomWalkEnabled;
    }

    /// <summary>Goes to a random point near by, now and then.</summary>
    public void checkWalkState()
    {
        const float AfterRoll = .7f;

        if (ignoreOtherActionsToForceAttackActive || !randomWalkEnabled || IsBusy || IsSoonAfter(lastTimeRollActive, AfterRoll)) return;

        if (!waitingWalkActive)
        {
            DrawWalk();
            waitingWalkActive = true;
            walkActive = false;
            lastTimeWaitWalkActive = Time.Now;
            Strafe(false);
        }
        else if (!walkActive && Time.Now > lastTimeWaitWalkActive + currentWalkTime) Walk();
    }

    void DrawWalk()
    {
        currentWalkTime = Within(randomWalkWaitTime);
        currentWalkDuration = Within(randomWalkDuration);
        currentWalkRadius = Within(randomWalkRadius);
    }

    void Walk()
    {
        mainFindObjectivesSystem?.setignoreRandomWalkInFrontDirectionEnabledState(ignoreRandomWalkInFrontDirectionEnabled);
        mainFindObjectivesSystem?.setRandomWalkPositionState(currentWalkRadius);
        (walkActive, lastTimeWalkActive) = (true, Time.Now);
        Strafe(true);
    }

    /// <summary>Goes to a place that somebody has chosen for it, and stays there until so many seconds from now.</summary>
    /// <returns>False where no way leads there.</returns>
    public bool StepTo(Vector3 place, float seconds)
    {
        const float longest = 4;
        if (mainFindObjectivesSystem?.StepAsideTo(place) != true) return false;

        walkActive = waitingWalkActive = true;
        lastTimeWalkActive = Time.Now;
        currentWalkDuration = longest;
        staysUntil = Time.Now + seconds;
        Strafe(true);
        return true;
    }

    protected void EndWalkInTime()
    {
        const float Least = 1, There = .5f;

        if (Time.Now < staysUntil || !walkActive || mainFindObjectivesSystem is not { } mind || Time.Now <= lastTimeWalkActive + Least) return;
        if (Time.Now <= lastTimeWalkActive + currentWalkDuration && mind.getRemainingPathDistanceToTarget() >= There
            && mind.getCurrentDistanceToTarget() >= There) return;

        Log.Info("walk position reached");
        resetRandomWalkState();
    }

    public void resetRandomWalkState()
    {
        if (!walkActive && !waitingWalkActive) return;

        mainFindObjectivesSystem?.setRandomWalkPositionState(0);
        walkActive = waitingWalkActive = false;
        (lastTimeWalkActive, staysUntil) = (Time.Now, 0);
        Strafe(false);
    }

    /// <summary>Keeps its eyes on the target while it walks.</summary>
    protected virtual void Strafe(bool state) { }

    /// <summary>Rolls out of the way, now and then, while the target is near.</summary>
    public void checkRollState()
    {
        if (ignoreOtherActionsToForceAttackActive || !rollEnabled || walkActive || IsBusy) return;

        if (!insideMinDistanceToAttack) (waitingRollActive, lastTimeRollActive) = (false, 0);
        else if (!waitingRollActive)
        {
            if (IsSoonAfter(lastTimeRollActive, rollRest) || !MayPlanRoll()) return;

            waitingRollActive = true;
            (currentRollWaitTime, lastTimeWaitRollActive) = (Within(randomRollWaitTime), Time.Now);
            rollRest = Within(RestAfterRoll);
        }
        else if (Time.Now > lastTimeWaitRollActive + currentRollWaitTime)
        {
            Roll();
            resetRollState();
        }
    }

    protected virtual bool MayPlanRoll() => true;

    void Roll()
    {
        if (mainFindObjectivesSystem is { locked2_5dModeActive: true })
            mainDashSystem?.activateDashStateWithCustomDirection(Chance.Share < .5f ? Vector3.Forward : Vector3.Back);
        else if (rollMovementDirectionList.Count > 0) mainDashSystem?.activateDashStateWithCustomDirection(new(Chance.Pick(rollMovementDirectionList), 0));
    }

    public void resetRollState() => (waitingRollActive, lastTimeRollActive) = (false, Time.Now);

    public void checkJumpState()
    {
        if (mainFindObjectivesSystem is not { } mind || mind.isActionActive() || insideMinDistanceToAttack || !mind.isAIOnGround()
            || IsSoonAfter(lastTimeJump, minTimeToJumpAgain)) return;

        float distance = mind.getDistanceToTarget();
        if (distance <= rangeDistanceToJumpToTarget.X || distance >= rangeDistanceToJumpToTarget.Y) return;

        lastTimeJump = Time.Now;
        if (useJumpProbability && Chance.Range(0, 100) >= jumpProbability) return;

        bool ownForce = setNewJumpForce && (!setNewJumpForceMinDistance || distance >= newJumpForceMinDistance);
        if (ownForce) mind.setJumpPower(newJumpForce);
        else mind.setOriginalJumpPower();
        mind.activateJumpExternally(ownForce ? 0 : distance);
    }

    /// <summary>Waits instead of attacking, while it is another one's turn.</summary>
    public void setWaitToActivateAttackActiveState(bool state)
    {
        if (!changeWaitToActivateAttackEnabled) return;

        bool waited = waitToActivateAttackActive;
        if (useWaitToActivateAttackActiveCounter) waitToActivateAttackActiveCounter = Math.Max(0, waitToActivateAttackActiveCounter + (state ? 1 : -1));
        waitToActivateAttackActive = useWaitToActivateAttackActiveCounter ? waitToActivateAttackActiveCounter > 0 : state;
        if (!activateRandomWalkIfWaitToActivateAttackActive || waited == waitToActivateAttackActive) return;

        if (waitToActivateAttackActive) WalkAtOnce();
        else if (walkActive) resetRandomWalkState();
    }

    protected void WalkAtOnce()
    {
        DrawWalk();
        Walk();
    }

    protected void ForgetWaiting() => (waitToActivateAttackActive, waitToActivateAttackActiveCounter) = (false, 0);

    protected void ForceLateAttack()
    {
        if (!checkToForceAttackIfNotUsedLongTimeAgo || ignoreOtherActionsToForceAttackActive || lastTimeAttack <= 0
            || IsSoonAfter(lastTimeAttack, maxWaitTimeToForceAttackIfNotUsedLongTimeAgo)) return;

        ignoreOtherActionsToForceAttackActive = true;
        resetStates();
        Log.If(showDebugPrint, "too much time since last attack active, reseting other states to force an attack");
    }

    /// <summary>Lowers what it aims with, and lets go.</summary>
    public virtual void stopAim() { }

    /// <summary>Stands still, ready to attack.</summary>
    public virtual void resetStates()
    {
        resetRandomWalkState();
        resetRollState();
    }

    public void checkIfResetStatsOnRandomWalk()
    {
        if (walkActive) resetStates();
    }

    public void pauseAttackDuringXTime(float newDuration) => attacksPausedUntil = Time.Now + newDuration;
    public virtual void setBehaviorStatesPausedState(bool state) => behaviorStatesPaused = state;
    public void setUseRandomWalkEnabledState(bool state) => randomWalkEnabled = state;
    public void setOriginalUseRandomWalkEnabledState() => randomWalkEnabled = originalRandomWalkEnabled;
    public void setMaxWaitTimeToForceAttackIfNotUsedLongTimeAgoValue(float newValue) => maxWaitTimeToForceAttackIfNotUsedLongTimeAgo = newValue;
    public void setCheckToForceAttackIfNotUsedLongTimeAgoState(bool state) => checkToForceAttackIfNotUsedLongTimeAgo = state;

    public void setRollEnabledState(bool state)
    {
        rollEnabled = state;
        if (!state) resetRollState();
    }

    protected static bool IsSoonAfter(float moment, float seconds) => moment != 0 && Time.Now < moment + seconds;
    protected static float Within(Vector2 range) => Chance.Range(range);
}
