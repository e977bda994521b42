namespace Qorvel;

/// <summary>The walk to the place of an action, or away from it afterwards.</summary>
public partial class playerActionSystem
{
    /// <summary>How often the way is looked at, in seconds, and from how far on other characters are avoided.</summary>
    const float LookAgain = .6f, Avoid = 2;

    /// <summary>Metres from which somebody who goes by keys is led straight onto a spot: as far as he can use things from, such as a long car.</summary>
    const float Led = 6;

    /// <summary>Seconds after which he does it where he has got to.</summary>
    const float LongestWalk = 20;

    [RunTime] public bool walkingToDirectionActive;
    [RunTime] public Vector3 currentWalkDirection;

    /// <summary>The player's point-and-click navigation is lent to the walk, and was on before.</summary>
    bool navmeshUsedOnAction, navmeshPreviouslyActive;
    Routine playerWalkCoroutine;

    public bool isPlayerWalkingToDirectionActive() => walkingToDirectionActive;

    /// <param name="playAnimationAtEnd">The walk ends the action; else the animation follows it.</param>
    public void setPlayerWalkState(bool playAnimationAtEnd)
    {
        stopSetPlayerWalkState();
        if (currentActionInfo is { } info) StartRoutine(ref playerWalkCoroutine, Walk(info, playAnimationAtEnd));
    }

    public void stopSetPlayerWalkState()
    {
        StopRoutine(ref playerWalkCoroutine);
        if (walkingToDirectionActive) StopNavigation();
        if (rotatingTowardFacingDirection) mainPlayerController.setOverrideTurnAmount(0, false);
        walkingToDirectionActive = rotatingTowardFacingDirection = false;
    }

    IEnumerator<Wait> Walk(actionSystem.actionInfo info, bool endsAction)
    {
        if (info.useRaycastToAdjustTargetTransform) PutOnGround(info.playerWalkTarget, info, .05f);
        if (endsAction)
        {
            playingAnimation = false;
            mainPlayerController.Claims.GiveBack(this, Claim.Falling | Claim.Footing);
        }
        if (info.pausePlayerInputDuringWalk) PauseNamedInputs(info);
        PrepareEyesForWalk(info);

        if (info.resetPlayerMovementInput) mainPlayerController.changeScriptState(true, this);
        else mainPlayerController.setCanMoveState(true, this);
        mainPlayerController.update2_5dClampedPositionPaused = true;
        if (info.playerWalkTarget is { } goal && StartNavigation(info, goal))
        {
            walkingToDirectionActive = true;
            LeaveStrafeMode();
            bool? avoids = null;
            int rests = 0;
            float latest = Time.Now + LongestWalk;
            do
            {
                yield return Wait.Seconds(LookAgain);
                bool far = Vector3.Distance(playerTransform.Position, goal.Position) >= Avoid;
                if (info.activateDynamicObstacleDetection && far != avoids) AvoidOthers(far);
                avoids = far;
                currentWalkDirection = usingAINavmesh ? mainAINavmesh.currentMovementDirection : mainPlayerNavMeshSystem?.currentMovementDirection ?? default;
                rests = currentWalkDirection == default ? rests + 1 : 0;
            }
            // who stands still twice has come as near as there is a way
            while (IsOnItsWay && rests < 2 && Time.Now < latest);
            if (!info.pauseStrafeState) ReturnToStrafeMode();
            StopNavigation();
            if (usingAINavmesh) PauseNavigation();
            if (usingAINavmesh && info.setMoveNavMeshPaused) mainAINavmesh.setMoveNavMeshPausedDuringActionState(true);
            walkingToDirectionActive = false;
        }
        else
        {
            // whoever waits for the action must not think that it is over
            walkingToDirectionActive = true;
            yield return Wait.Frame;
            walkingToDirectionActive = false;
        }

        if (info.resetPlayerMovementInput) mainPlayerController.changeScriptState(false, this);
        else
        {
            mainPlayerController.setCanMoveState(false, this);
            mainPlayerController.resetPlayerControllerInput();
        }
        taken |= Taken.Movement;
        if (endsAction) End();
        else activateAnimation();
    }

    bool IsOnItsWay => usingAINavmesh ? mainAINavmesh.followingTarget : mainPlayerNavMeshSystem is { followingTarget: true };

    /// <returns>False for a player who can't find ways, and for one who goes by keys and is led there by the record afterwards.</returns>
    bool StartNavigation(actionSystem.actionInfo info, Transform goal)
    {
        if (usingAINavmesh)
        {
            mainAINavmesh.enableCustomNavMeshSpeed(info.maxWalkSpeed);
            mainAINavmesh.enableCustomMinDistance(.22f);
            mainAINavmesh.setMoveNavMeshPausedDuringActionState(false);
            mainAINavmesh.pauseAI(false);
            mainAINavmesh.setTarget(goal);
            mainAINavmesh.setTargetType(false, true);
            return true;
        }
        if (mainPlayerNavMeshSystem is not { } walk) return false;
        if (!walk.playerNavMeshEnabled && !navmeshUsedOnAction && SpotOf(info) == goal && Vector3.Distance(playerTransform.Position, goal.Position) < Led)
            return false;

        if (!navmeshUsedOnAction) (navmeshUsedOnAction, navmeshPreviouslyActive) = (true, walk.playerNavMeshEnabled);
        walk.showCursorPaused = walk.usingPlayerNavmeshExternally = true;
        walk.enablePlayerNavmeshWithoutPointAndClick(true);
        walk.enableCustomNavMeshSpeed(info.maxWalkSpeed);
        walk.enableCustomMinDistance(.09f);
        if (mainPlayerCamera is { } view) view.playerNavMeshEnabled = false;
        walk.checkRaycastPositionWithVector3(goal.Position);
        return true;
    }

    void StopNavigation()
    {
        if (usingAINavmesh)
        {
            mainAINavmesh.removeTarget();
            mainAINavmesh.resetCustomSpeedAndDistanceValues();
        }
        else if (mainPlayerNavMeshSystem is { } walk && navmeshUsedOnAction)
        {
            walk.setPlayerNavMeshEnabledState(false);
            walk.usingPlayerNavmeshExternally = walk.showCursorPaused = false;
            walk.disableCustomNavMeshSpeed();
            walk.disableCustomMinDistance();
        }
    }

    void AvoidOthers(bool state)
    {
        if (usingAINavmesh) mainAINavmesh.useDynamicObstacleDetection = state;
        else if (mainPlayerNavMeshSystem is { } walk) walk.useDynamicObstacleDetection = state;
    }

    void PauseNavigation()
    {
        mainAINavmesh.pauseAI(true);
        mainFindObjectivesSystem?.checkPauseOrResumePatrolStateDuringActionActive(true);
    }

    /// <summary>The character goes on with what it did before the action.</summary>
    void ResumeNavigation(actionSystem.actionInfo info)
    {
        if (usingAINavmesh)
        {
            // another action may have paused it, which this one has interrupted
            mainAINavmesh.setMoveNavMeshPausedDuringActionState(false);
            if (info.activateDynamicObstacleDetection) mainAINavmesh.setOriginalUseDynamicObstacleDetection();
            if (!info.resumeAIOnActionEnd || mainPlayerController.ragdollCurrentlyActive) return;

            mainAINavmesh.pauseAI(false);
            if (info.assignPartnerOnActionEnd && mainFindObjectivesSystem?.partner is { } partner)
            {
                mainAINavmesh.setTarget(partner.Transform);
                mainAINavmesh.setTargetType(true, false);
            }
            else mainFindObjectivesSystem?.checkPauseOrResumePatrolStateDuringActionActive(false);
            return;
        }
        if (mainPlayerNavMeshSystem is { } walk && navmeshUsedOnAction)
        {
            if (info.activateDynamicObstacleDetection) walk.setOriginalUseDynamicObstacleDetection();
            if (navmeshPreviouslyActive) walk.setPlayerNavMeshEnabledState(true);
        }
        navmeshUsedOnAction = navmeshPreviouslyActive = false;
    }
}
