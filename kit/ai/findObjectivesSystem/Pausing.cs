namespace Qorvel;

/// <summary>Pauses, death, and what the mind has the body do.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Whoever gets up looks around in all directions for a moment.</summary>
    public bool ignoreVisionRangeWhenGetUp;
    public float timeToIgnoreVisionRange = 1;

    [RunTime] public bool AIPaused, AIDead;
    [RunTime] public bool targetDetectionActiveOnPausedAIState;
    [RunTime] public bool checkingIfCanMoveAfterGettingUp;

    bool gettingUpActive, deathEndedPatrol;
    float lastTimePaused;

    public bool isAIPaused() => AIPaused;
    public void setAIPausedState(bool state) => AIPaused = state;
    public void setTargetDetectionActiveOnPausedAIState(bool state) => targetDetectionActiveOnPausedAIState = state;

    /// <summary>Bound to the navigation's pause: when the character falls, dies or gets up.</summary>
    public void pauseAction(bool state)
    {
        AIPaused = state;
        AIDead = playerControllerManager?.checkIfPlayerDeadFromHealthComponent() == true;
        if (AIDead)
        {
            if (AIPatrolManager is { paused: false })
            {
                AIPatrolManager.pauseOrPlayPatrol(true);
                deathEndedPatrol = true;
            }
            if (addAndRemoveEnemyAroundToDetectedPlayers && sendRemoveEnemyAroundOnDeath)
                foreach (var enemy in enemies)
                    if (enemy != null) applyDamage.sendCharacterAroundToRemove(enemy, AITransform, sendCharacterAroundToRemoveName);
            AINavMeshManager.setMoveNavMeshPausedDuringActionState(false);
            resetCheckThreatValues();
        }
        else
        {
            resetAttackState();
            GoOnPatrolAfterRevival();
        }
        ForgetStepAside();

        if (ignoreVisionRangeWhenGetUp && !playerControllerManager.actionActive)
        {
            ignoreVisionRangeActive = gettingUpActive = true;
            lastTimePaused = Time.Now;
        }
        if (!state) checkingIfCanMoveAfterGettingUp = true;
        else if (runningAwayFromPosition)
        {
            StopFleeingFromNoise();
            resumeRegularActivity();
        }

        disableWanderValues();
        targetDetectionActiveOnPausedAIState = checkTargetsOnTriggerPaused = false;
        resetBehaviorStates();
        if (!state && onSpotted) AINavMeshManager.lookAtTaget(true);
        if (AIDead && turnBasedCombatActionActive) turnBasedCombatAIBehavior?.checkStateOnCharacterDead();
    }

    void GoOnPatrolAfterRevival()
    {
        if (!deathEndedPatrol) return;

        deathEndedPatrol = false;
        if (onSpotted) AIPatrolManager?.pauseOrPlayPatrol(false);
        else AIPatrolManager?.resumePatrolStateOnAI();
    }

    public bool isAIOnGround() => AINavMeshManager is { onGround: true };
    public bool isActionActive() => playerControllerManager is { actionActive: true };
    public void activateJumpExternally(float newJumpDistance) => AINavMeshManager?.activateJumpExternally(newJumpDistance);
    public void setJumpPower(float newValue) => AINavMeshManager?.setJumpPower(newValue);
    public void setOriginalJumpPower() => AINavMeshManager?.setOriginalJumpPower();
    public void placeAIOnNewPosition(Vector3 newPosition) => AINavMeshManager?.placeAIOnNewPosition(newPosition);
    public void setAINewRotation(Vector3 newRotation) => AINavMeshManager?.setAINewRotation(newRotation);

    public void takeObject(SceneObject objectToTake)
    {
        if (usingDevicesManager == null) return;

        usingDevicesManager.addDeviceToList(objectToTake);
        usingDevicesManager.updateClosestDeviceList();
        usingDevicesManager.useCurrentDevice(objectToTake);
    }

    void ComeRoundAfterGettingUp()
    {
        if (checkingIfCanMoveAfterGettingUp && playerControllerManager.canMove)
        {
            checkingIfCanMoveAfterGettingUp = false;
            currentAIBehavior?.checkIfDrawWeaponsWhenResumingAI();
        }
        if (gettingUpActive && ignoreVisionRangeActive && Time.Now > lastTimePaused + timeToIgnoreVisionRange)
            gettingUpActive = ignoreVisionRangeActive = false;
    }
}
