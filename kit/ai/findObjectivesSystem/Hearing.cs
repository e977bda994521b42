namespace Qorvel;

/// <summary>Noises: the character goes where they came from and looks around, or flees.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Seconds after a hunt in which the character hears nothing.</summary>
    const float DeafTime = 2;

    /// <summary>Degrees to either side when the character looks around, and seconds from one side to the other and back.</summary>
    const float SideLook = 70, SideLookTime = 3;

    public bool canHearNoises = true;
    public bool checkNoiseDecibels;
    public float decibelsDetectionAmount = .1f;
    /// <summary>The ground below a noise.</summary>
    public int layerToCheckNoises;
    public float raycastDistanceToCheckNoises = 2;
    public float timeToCheckNoise = 4;
    public bool useMaxHearDistance;
    public float maxHearDistance;
    public bool checkNoisesEvenIfPartnerFound = true;
    public bool useEventOnStartCheckNoise;
    public EventList eventOnStartCheckNoise = new();
    /// <summary>Some noises are answered in ways of their own.</summary>
    public bool useNoiseReactionInfo;
    public bool checkRegularNoiseStateIfReactionInfoNotFound = true;
    public noiseReactionData mainNoiseReactionData;

    [RunTime] public bool checkingNoiseActive, runningAwayFromPosition;
    [RunTime] public float currentTimeCheckingNoise;

    static readonly Hit[] hitsBelow = new Hit[16];

    /// <summary>The flight ends so far from where it began.</summary>
    float distanceFromRunningAwayPosition;
    Vector3 lastPositionBeforeRunningAwayFromPosition;

    public void setUseNoiseReactionInfoState(bool state) => useNoiseReactionInfo = state;
    public void setMainNoiseReactionData(noiseReactionData newData) => mainNoiseReactionData = newData;

    /// <param name="forceNoiseDetection">Heard by the deaf as well, and however quiet.</param>
    /// <param name="noiseID">Tells which reaction belongs to the noise; -1 for a plain one.</param>
    public void checkNoisePosition(Vector3 noisePosition, float noiseDecibels, bool forceNoiseDetection, int noiseID)
    {
        if (emptyTargetPositionTransform == null || AIDead || turnBasedCombatActionActive
            || !forceNoiseDetection && (!canHearNoises || checkNoiseDecibels && noiseDecibels < decibelsDetectionAmount)) return;

        Log.If(showDebugPrint, "checking noise");
        if (onSpotted || possibleThreatDetected || partnerFound && !checkNoisesEvenIfPartnerFound
            || lastTimeSpotted > 0 && Time.Now <= lastTimeSpotted + DeafTime) return;

        Log.If(showDebugPrint, "checking noise first conditions achieved");
        bool limited = useMaxHearDistance;
        float farthest = maxHearDistance;
        if (useNoiseReactionInfo)
        {
            var reaction = noiseID < 0 ? null : ReactionTo(noiseID);
            if (noiseID < 0 && !checkRegularNoiseStateIfReactionInfoNotFound) return;

            if (noiseID >= 0 && showDebugPrint) Log.Info($"{(reaction is null ? "noise id not found " : "noise id found ")}{noiseID}");
            if (reaction is { noiseReactionEnabled: true })
            {
                Log.If(showDebugPrint, $"custom noise reaction activated {reaction.Name}");
                (limited, farthest) = (reaction.useMaxNoiseDistance, reaction.maxNoiseDistance);
                if (reaction.useRemoteEventOnNoise) Qorvel_Utils.activateRemoteEvent(reaction.remoteEventOnNoise, AIGameObject);
                if (reaction.runAwayFromNoiseOrigin) FleeFrom(FindGroundBelow(noisePosition, limited, farthest) ?? noisePosition);
                if (!reaction.checkNoiseOrigin) return;
            }
        }

        // whoever flees from one noise doesn't go to look after the next
        if (!runningAwayFromPosition && FindGroundBelow(noisePosition, limited, farthest) is { } place) LookAfterNoise(place);
    }

    /// <summary>Ends a look after a noise without going anywhere else.</summary>
    public void resetCheckingNoiseState()
    {
        checkingNoiseActive = false;
        if (adjustPlayerRotationAfterNoiseChecked || adjustPlayerRotationAfterPlayerRemoved || adjustPlayerRotationAfterNoEnemiesFound)
            playerControllerManager.stopRotateCharacterTowardDirectionCoroutine();
    }

    public void checkIfResumeAfterCheckingNoise()
    {
        checkingNoiseActive = false;
        resetVerticalCameraRotationActive = true;
        playerControllerManager?.disableCharacterStateIcon();
        if (AINavMeshManager is null) return;

        // a place that can't be reached remains the goal until then
        if (AINavMeshManager.getCurrentTarget() == emptyTargetPositionTransform) AINavMeshManager.removeTarget();

        AINavMeshManager.setPatrolPauseState(false);
        if (partnerFound) FollowPartner();
        else if (HasPatrol)
        {
            ReturnToPatrol();
            AINavMeshManager.setTargetType(false, true);
        }
        if (returnToPositionWhenNoiseChecked && !partnerFound) WalkBack(positionToReturnAfterNoiseChecked, adjustPlayerRotationAfterNoiseChecked);
    }

    void LookAfterNoise(Vector3 place)
    {
        if (useEventOnStartCheckNoise) eventOnStartCheckNoise.Call();
        GoToPlace(place);
        AINavMeshManager.setTargetType(false, true);
        AINavMeshManager.setPatrolState(false);
        AINavMeshManager.setPatrolPauseState(true);
        currentTimeCheckingNoise = 0;
        checkingNoiseActive = true;
        playerControllerManager.setCharacterStateIcon(wonderingCharacterStateName);
        Log.If(showDebugPrint, $"regular noise position found, AI moving there {place}");
    }

    /// <summary>The time runs while the character stands: at the place, or as near to it as it gets.</summary>
    void LookAroundAtNoise()
    {
        if (AINavMeshManager.anyTargetToReach() && AINavMeshManager.currentMovementDirection != default) return;

        currentTimeCheckingNoise += Time.FrameTime;
        float side = SideLook * MathF.Sin(currentTimeCheckingNoise * MathF.Tau / SideLookTime);
        lookAtDirection(Quaternion.About(AITransform.Up, side) * AITransform.Forward);
        if (currentTimeCheckingNoise > timeToCheckNoise) checkIfResumeAfterCheckingNoise();
    }

    void FleeFrom(Vector3 place)
    {
        emptyTargetPositionTransform.Position = place;
        AINavMeshManager.avoidTarget(emptyTargetPositionTransform);
        AINavMeshManager.setPatrolState(false);
        AINavMeshManager.setAvoidTargetState(true);
        runningAwayFromPosition = true;
        lastPositionBeforeRunningAwayFromPosition = AITransform.Position;
        distanceFromRunningAwayPosition = Vector3.Distance(AITransform.Position, place) + extraFieldOfViewRadiusOnSpot
            + AINavMeshManager.minDistanceToRunFromTarget;
        checkIfInterruptWanderState();
    }

    void EndFlightFromNoise()
    {
        if (!runningAwayFromPosition || Vector3.Distance(AITransform.Position, lastPositionBeforeRunningAwayFromPosition) <= distanceFromRunningAwayPosition)
            return;

        StopFleeingFromNoise();
        removeTargetInfo();
        Log.If(showDebugPrint, "finishing running away from position state ");
    }

    void StopFleeingFromNoise()
    {
        if (!runningAwayFromPosition) return;

        runningAwayFromPosition = false;
        // or it would run from its next target as well
        AINavMeshManager.setAvoidTargetState(false);
        AINavMeshManager.removeTarget();
    }

    noiseReactionData.noiseReactionInfo ReactionTo(int noiseID) => mainNoiseReactionData?.noiseReactionInfoList.Find(r => r.ID == noiseID);

    /// <summary>The ground below a noise, or null. What can be moved is no ground.</summary>
    Vector3? FindGroundBelow(Vector3 noise, bool limited, float farthest)
    {
        int count = Physics.RayAll(noise + Vector3.Up, Vector3.Down, hitsBelow, raycastDistanceToCheckNoises, layerToCheckNoises, triggers: false);
        foreach (ref var hit in hitsBelow.AsSpan(0, count))
            if (hit.Body is null or { IsKinematic: true } && !(limited && Vector3.Distance(hit.Point, AITransform.Position) > farthest))
                return hit.Point + hit.Normal * .3f;
        return null;
    }
}
