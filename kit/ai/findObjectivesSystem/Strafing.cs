namespace Qorvel;

/// <summary>Steps in a fight: facing the target however the character moves, and to random points beside or behind.</summary>
public partial class findObjectivesSystem
{
    const int Attempts = 100;

    /// <summary>Nearer than this, the character faces its target.</summary>
    public float minDistanceToTargetToUseStrafeMode;

    /// <summary>Wanted; the other tells whether it is so.</summary>
    [RunTime] public bool strafeModeActive, strafeCurrentlyActive;
    [RunTime] public bool randomWalkPositionActive;
    [RunTime] public bool ignoreRandomWalkInFrontDirectionEnabled = true;

    bool strafeModeOnControllerActiveState;

    public void setStrafeModeActive(bool state) => strafeModeActive = state;
    public void setignoreRandomWalkInFrontDirectionEnabledState(bool state) => ignoreRandomWalkInFrontDirectionEnabled = state;

    /// <summary>Goes to a random point so near; 0 sends the character back to its target.</summary>
    public void setRandomWalkPositionState(float newRadius)
    {
        if (AIDead || AIPaused || playerControllerManager?.isRagdollCurrentlyActive() != false) return;

        bool wasActive = randomWalkPositionActive;
        randomWalkPositionActive = newRadius != 0;
        AINavMeshManager.setCalculateMoveValueWithDirectionToTargetActiveState(randomWalkPositionActive);
        if (randomWalkPositionActive)
        {
            for (int i = 0; i < Attempts; i++)
                if (StepAside(newRadius)) return;
        }
        else if (wasActive) ReturnToTarget();
    }

    /// <summary>Steps aside to a place that somebody has chosen.</summary>
    /// <returns>False where no way leads there.</returns>
    public bool StepAsideTo(Vector3 place)
    {
        if (AIDead || AIPaused || playerControllerManager?.isRagdollCurrentlyActive() != false
            || !AINavMeshManager.updateCurrentNavMeshPath(place)) return false;

        randomWalkPositionActive = true;
        AINavMeshManager.setCalculateMoveValueWithDirectionToTargetActiveState(true);
        GoToPlace(place);
        return true;
    }

    void ReturnToTarget()
    {
        if (!onSpotted || targetToAttack == null) return;

        AINavMeshManager.setTarget(targetToAttack.Transform);
        AINavMeshManager.recalculateSetAgentDestination();
        updateCurrentPathDistanceToTargetValue();
    }

    /// <summary>Whoever fell or lost its target on the way aside doesn't go on there.</summary>
    void ForgetStepAside()
    {
        if (!randomWalkPositionActive) return;

        randomWalkPositionActive = false;
        AINavMeshManager.setCalculateMoveValueWithDirectionToTargetActiveState(false);
        ReturnToTarget();
    }

    bool StepAside(float radius)
    {
        var offset = Chance.InCircle * radius;
        var way = clampPositionTo2_5dMode(AITransform.Position + new Vector3(offset.X, 0, offset.Y)) - AITransform.Position;
        if (ignoreRandomWalkInFrontDirectionEnabled && Vector3.Dot(way, AITransform.Forward) > 0) return false;

        ignoreRandomWalkInFrontDirectionEnabled = true;
        var up = AITransform.Up;
        if (!Physics.Ray(AITransform.Position + way + up * 2, -up, out var ground, LongDistance, layerMaskToRaycastToWander, triggers: false)) return false;
        if (!AINavMeshManager.updateCurrentNavMeshPath(ground.Point)) return false;

        GoToPlace(ground.Point + ground.Normal * .3f);
        return true;
    }

    void GoToPlace(Vector3 place)
    {
        emptyTargetPositionTransform.Position = place;
        AINavMeshManager.setTarget(emptyTargetPositionTransform);
    }

    void UpdateStrafing(bool fighting)
    {
        bool onController = playerControllerManager.isStrafeModeActive();
        if (!AINavMeshManager.anyTargetToReach())
        {
            StandAfterStrafing(onController);
            return;
        }

        bool follows = AINavMeshManager.isFollowingTarget();
        if (!strafeModeActive)
        {
            if (strafeCurrentlyActive)
            {
                AINavMeshManager.setStrafeModeActiveState(false);
                strafeCurrentlyActive = strafeModeOnControllerActiveState = false;
                Log.If(showDebugPrint, "STRAFE CURRENTLY ACTIVE FALSE");
            }
            if (locked2_5dModeActive && fighting && follows) lookAtCurrentPlaceToShoot();
            return;
        }

        if (follows && (locked2_5dModeActive || onController))
        {
            if (fighting || randomWalkPositionActive) lookAtCurrentPlaceToShoot();
            else lookAtDirection(AINavMeshManager.currentMovementDirection);
            if (!strafeCurrentlyActive)
            {
                AINavMeshManager.lookAtTaget(true);
                AINavMeshManager.setStrafeModeActiveState(true);
                strafeCurrentlyActive = true;
            }
        }
        else if (fighting)
        {
            if (follows && !strafeCurrentlyActive && !onController) FaceTarget(true);
        }
        else if (!follows && onController) resetRayCastPositionLocalRotation();

        if (strafeCurrentlyActive) FaceTargetWhenNear(fighting);
    }

    void FaceTargetWhenNear(bool fighting)
    {
        if (!fighting && partnerFound)
        {
            if (!strafeModeOnControllerActiveState) return;

            FaceTarget(false);
            EndStrafing();
            return;
        }

        bool near = !fighting || randomWalkPositionActive || currentPathDistanceToTarget < minDistanceToTargetToUseStrafeMode;
        if (near != strafeModeOnControllerActiveState) FaceTarget(near);
    }

    void FaceTarget(bool state)
    {
        playerControllerManager.activateOrDeactivateStrafeMode(state);
        strafeModeOnControllerActiveState = state;
    }

    void StandAfterStrafing(bool onController)
    {
        if (!strafeModeActive)
        {
            if (strafeCurrentlyActive) EndStrafing();
            return;
        }
        if (!onController) return;

        if (strafeCurrentlyActive)
        {
            AINavMeshManager.lookAtTaget(false);
            AINavMeshManager.setStrafeModeActiveState(false);
            strafeCurrentlyActive = false;
            emptyTargetPositionTransform.Rotation = AITransform.Rotation;
        }
        lookAtDirection(emptyTargetPositionTransform.Forward);
    }

    void EndStrafing()
    {
        AINavMeshManager.lookAtTaget(false);
        AINavMeshManager.setStrafeModeActiveState(false);
        strafeCurrentlyActive = strafeModeOnControllerActiveState = false;
    }
}
