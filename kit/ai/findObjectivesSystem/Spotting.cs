namespace Qorvel;

/// <summary>The moment when a target is spotted, and the moment when it is lost.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Flees from enemies instead of attacking them.</summary>
    public bool avoidEnemies;
    public bool disableAvoidEnemiesOnTargetLost;
    public string surprisedCharacterStateName = "Surprised";
    public AIViewTriggerSystem mainAIViewTriggerSystem;
    public float delayToEnableViewTriggerAfterTargetLost = 1;
    public bool useDelayToResumeActivityAfterOnSpottedDisable;
    public float delayToResumeActivityAfterOnSpottedDisable;

    public bool useEventOnSpotted;
    public EventList eventOnSpotted = new();
    public bool useEventOnNoEnemies;
    public EventList eventOnNoEnemies = new();
    public bool useEventToSendCurrentTarget;
    public EventList<SceneObject> eventToSendCurrentTarget = new();
    public bool useEventToSendRemovedTarget;
    public EventList<SceneObject> eventToSendRemovedTarget = new();

    [RunTime] public bool onSpotted, runningAway;
    [RunTime] public float lastTimeSpotted;

    /// <summary>There was a hunt, after which the character may have a place to go back to.</summary>
    bool checkIfReturnCompleteActive;
    Routine viewTriggerCoroutine, regularActivityCoroutine;

    public bool isOnSpotted() => onSpotted;
    public void setAvoidEnemiesState(bool state) => avoidEnemies = state;
    public void setRunningAwayState(bool state) => runningAway = state;

    public void targetAdquired()
    {
        if (targetToAttack == null) return;

        Log.If(showDebugPrint, "Target acquired");
        stopResumeRegularActivityCoroutine();
        resetVerticalCameraRotationActive = hasBeenAttacked = enemyAlertActive = false;
        onSpotted = true;
        checkEventOnSpottedStateChange();

        float flight = avoidEnemies ? AINavMeshManager.minDistanceToRunFromTarget : 0;
        SetBall(Vector3.Distance(AITransform.Position, targetToAttack.Transform.Position) + extraFieldOfViewRadiusOnSpot + flight);
        stopEnableViewTriggerCoroutine();
        if (mainAIViewTriggerSystem != null) mainAIViewTriggerSystem.SceneObject.Active = false;
        suspects.Clear();
        resetCheckThreatValues();

        AINavMeshManager.lookAtTaget(true);
        factionManager?.addDetectedEnemyFromFaction(targetToAttack);
        playerControllerManager.setCharacterStateIcon(surprisedCharacterStateName);
        if (alertFactionOnSpotted) alertAIFactionFromTargetToAttack(targetToAttack);

        resetCheckingNoiseState();
        StopFleeingFromNoise();
        currentEnemyInfoStored = checkIfReturnCompleteActive = false;
        checkEventsToSendTargetDetected(true, targetToAttack);
    }

    public void removeTargetInfo()
    {
        Log.If(showDebugPrint, "remove target info");
        if (onSpotted) checkIfReturnCompleteActive = resetVerticalCameraRotationActive = true;

        var lost = targetToAttack;
        previousEnemy = targetToAttack = null;
        placeToShoot = null;
        currentPlayerController = null;
        currentEnemyPosition = default;
        onSpotted = currentEnemyInfoStored = lookingAtTargetPosition = false;
        lastTimeSpotted = Time.Now;
        checkEventOnSpottedStateChange();

        ForgetStepAside();
        if (originalFOVRadius > 0) SetBall(originalFOVRadius);
        StartRoutine(ref viewTriggerCoroutine, EnableViewTrigger());
        AINavMeshManager?.removeTarget();
        if (avoidEnemies)
        {
            AINavMeshManager?.setAvoidTargetState(false);
            runningAway = false;
            if (disableAvoidEnemiesOnTargetLost) avoidEnemies = false;
        }

        checkResumeRegularActivity();
        if (changeAttackModeBasedOnDistanceToTarget) mainDhangeAIAttackModeByDistance.resetAttackModeActiveState();
        checkEventsToSendTargetDetected(false, lost);
    }

    public void enableViewTrigger() => StartRoutine(ref viewTriggerCoroutine, EnableViewTrigger());
    public void stopEnableViewTriggerCoroutine() => StopRoutine(ref viewTriggerCoroutine);

    public void checkResumeRegularActivity()
    {
        stopResumeRegularActivityCoroutine();
        if (useDelayToResumeActivityAfterOnSpottedDisable) StartRoutine(ref regularActivityCoroutine, ResumeRegularActivityLater());
        else resumeRegularActivity();
    }

    public void stopResumeRegularActivityCoroutine() => StopRoutine(ref regularActivityCoroutine);

    /// <summary>Goes back to the partner or the patrol.</summary>
    public void resumeRegularActivity()
    {
        if (AINavMeshManager is null) return;

        AINavMeshManager.lookAtTaget(false);
        AINavMeshManager.setPatrolPauseState(false);
        if (partnerFound) FollowPartner();
        else if (HasPatrol) ReturnToPatrol();
        resetCheckThreatValues();
    }

    public void checkEventOnSpottedStateChange()
    {
        if (onSpotted)
        {
            if (useEventOnSpotted) eventOnSpotted.Call();
            return;
        }
        if (useEventOnNoEnemies) eventOnNoEnemies.Call();
        resetBehaviorStates();
    }

    public void checkEventsToSendTargetDetected(bool state, SceneObject target)
    {
        if (target == null) return;

        if (state && useEventToSendCurrentTarget) eventToSendCurrentTarget.Call(target);
        else if (!state && useEventToSendRemovedTarget) eventToSendRemovedTarget.Call(target);
    }

    IEnumerator<Wait> EnableViewTrigger()
    {
        yield return Wait.Seconds(delayToEnableViewTriggerAfterTargetLost);
        if (mainAIViewTriggerSystem != null) mainAIViewTriggerSystem.SceneObject.Active = true;
    }

    IEnumerator<Wait> ResumeRegularActivityLater()
    {
        yield return Wait.Seconds(delayToResumeActivityAfterOnSpottedDisable);
        resumeRegularActivity();
    }
}
