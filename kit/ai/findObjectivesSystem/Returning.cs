namespace Qorvel;

/// <summary>The way back to the patrol or to a place, once a noise, a partner or a hunt is over.</summary>
public partial class findObjectivesSystem
{
    public bool returnToPositionWhenNoiseChecked;
    public Transform positionToReturnAfterNoiseChecked;
    public bool adjustPlayerRotationAfterNoiseChecked;
    public bool returnToPositionWhenPartnerRemoved;
    public Transform positionToReturnAfterPartnerRemoved;
    public bool adjustPlayerRotationAfterPlayerRemoved;
    public bool returnToPositionAfterNoEnemiesFound;
    public Transform positionToReturnAfterNoEnemiesFound;
    public bool adjustPlayerRotationAfterNoEnemiesFound;

    [RunTime] public bool returningToPositionActive;

    bool adjustRotationOnReturnToPositionActive;
    Transform currentPositionToReturn;

    public void checkIfResumeAfterNoEnemiesFound()
    {
        if (!returnToPositionAfterNoEnemiesFound || !checkIfReturnCompleteActive || Time.Now <= lastTimeSpotted + 1) return;

        WalkBack(positionToReturnAfterNoEnemiesFound, adjustPlayerRotationAfterNoEnemiesFound);
        checkIfReturnCompleteActive = false;
    }

    /// <summary>The patrol rests while the character plays an action.</summary>
    public void checkPauseOrResumePatrolStateDuringActionActive(bool state)
    {
        if (onSpotted || !HasPatrol || (state ? !AINavMeshManager.isPatrolling() : runningAway)) return;

        if (partnerFound)
        {
            if (!state) FollowPartner();
        }
        else if (state)
        {
            AINavMeshManager.setPatrolState(false);
            AINavMeshManager.setPatrolPauseState(true);
        }
        else
        {
            ReturnToPatrol();
            AINavMeshManager.setTargetType(false, true);
        }
    }

    /// <summary>To where it stood when the scene began.</summary>
    public void resetAIToOriginalPosition()
    {
        if (AIParent == null) return;

        AINavMeshManager.placeAIOnNewPosition(AIParent.Position);
        AINavMeshManager.setAINewRotation(AIParent.Angles);
    }

    bool HasPatrol => AIPatrolManager != null && !wanderEnabled && !AIPatrolManager.isPatrolPaused();

    void ReturnToPatrol()
    {
        AINavMeshManager.setPatrolPauseState(false);
        AIPatrolManager.setClosestWayPoint();
        AINavMeshManager.setPatrolState(true);
        AIPatrolManager.setReturningToPatrolState(true);
    }

    void WalkBack(Transform place, bool turn)
    {
        if (place == null) return;

        currentPositionToReturn = place;
        // its rounds go on from there
        AINavMeshManager.setPatrolState(false);
        AINavMeshManager.setTarget(place);
        AINavMeshManager.setTargetType(false, true);
        returningToPositionActive = true;
        adjustRotationOnReturnToPositionActive = turn;
    }

    void TurnOnReturn()
    {
        if (!returningToPositionActive || !adjustRotationOnReturnToPositionActive || AINavMeshManager.isFollowingTarget()
            || AINavMeshManager.anyTargetToReach()) return;

        returningToPositionActive = false;
        // a hunt or a noise may have come between, and it stands elsewhere now
        if (currentPositionToReturn != null
            && Vector3.Distance(AITransform.Position, currentPositionToReturn.Position) < AINavMeshManager.minDistanceToObjects + 1)
            playerControllerManager.rotateCharacterTowardDirection(currentPositionToReturn, 6, .05f, 1);
    }

    /// <summary>Nobody to hunt and nowhere to go.</summary>
    void GoOn()
    {
        checkIfResumeAfterNoEnemiesFound();
        if (!HasPatrol || partnerFound || AINavMeshManager.anyTargetToReach()) return;

        // a patrol that was interrupted on its way doesn't go on by itself
        if (AIPatrolManager.patrolAssigned && !AIPatrolManager.settingNextPoint && !AINavMeshManager.isPatrolPaused()
            && regularActivityCoroutine is not { IsRunning: true }) ReturnToPatrol();
    }
}
