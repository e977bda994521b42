namespace Qorvel;

/// <summary>Catches the upper edges of walls in a jump or a fall, hangs from them, gets along them, over them and off again.</summary>
/// <remarks>It isn't a way to move of its own: whatever he is at, an edge can be caught. All lengths are metres.</remarks>
public partial class climbLedgeSystem : Behaviour
{
    public bool climbLedgeActive;
    public int layerMaskToCheck;
    /// <summary>Hands and feet.</summary>
    public freeClimbSystemIK limbs;

    /// <summary>From an edge to his feet while he hangs from it, and once he stands above it; null to go by his size.</summary>
    public Vector3? holdOnLedgeOffset, holdOnLedgeOffsetFBA, climbLedgeTargetPositionOffsetThirdPerson, climdLedgeTargetPositionOffsetFirstPerson;

    // "Action ID" on the way over the edge, while he catches it and while he hangs
    public int climbLedgeActionID = 1, catchActionID = 5654241, holdActionID = 5654240;
    /// <summary>On the way down over an edge on which he has stood.</summary>
    public int lowerActionID = 5654243;
    /// <summary>Over an edge at his chest, and over one at his knees.</summary>
    public int chestActionID = 5654244, kneesActionID = 5654245;
    /// <summary>Whom it allows meanwhile, of the actions that somebody may ask of him.</summary>
    public int customActionCategoryID = 10700;

    public bool useEvents;
    public EventList eventOnLedgeGrabbed = new(), eventOnLedgeLose = new(), eventOnLedgeClimbed = new(), eventOnStartLedgeClimb = new(),
        eventOnLedgeJump = new();

    public playerController playerControllerManager;
    /// <summary>Leads him on down from an edge.</summary>
    public externalControllerBehavior freeClimbSystemBehavior;
    public Transform playerTransform;
    public externalControllerBehaviorManager mainExternalControllerBehaviorManager;
    /// <summary>What becomes of his weapons meanwhile: the name of rules that the former knows.</summary>
    public string rulesForHands = "";

    /// <summary>From an edge; and from a wall that has none.</summary>
    [RunTime] public bool climbingLedge, grabbingSurface;
    // what zones change
    [RunTime] public bool avoidPlayerGrabLedge, ledgeZoneFound, canClimbCurrentLedgeZone = true, canCheckForHangFromLedgeOnGround = true,
        canGrabAnySurfaceOnAirActive = true;
    /// <summary>Those that he is in, the last one last.</summary>
    [RunTime] public List<ledgeZoneSystem> zones = [];
    /// <summary>Others have switched it off for a while.</summary>
    [RunTime] public bool climbLedgeActionPaused, grabToSurfaceInputPaused;
    /// <summary>He is at another climb: he still catches edges, but neither lets himself down over one nor takes hold of bare walls.</summary>
    [RunTime] public bool otherClimbActionActive;

    Routine pause;

    Vector3 Up => playerControllerManager.currentNormal;
    bool FromWithin => playerControllerManager.fullBodyAwarenessActive || playerControllerManager.firstPersonActive;

    protected override void OnStart()
    {
        if (playerTransform == null) playerTransform = playerControllerManager?.playerTransform;
        if (this.Lacks(playerTransform)) return;

        originalForward = climbLedgeRayForwardDistance;
        originalDown = climbLedgeRayDownDistance;
        originalOnlyStill = onlyHangFromLedgeIfPlayerIsNotMoving;
    }

    protected override void OnFrame()
    {
        var who = playerControllerManager;
        if (climbingLedge || grabbingSurface || !MayGrab)
        {
            stopHangFromLedge();
            return;
        }
        if (who.playerOnGround)
        {
            currentGrabSurfaceAmount = 0;
            LookDownOverEdge();
            ShowWayDown();
            return;
        }
        stopHangFromLedge();
        if (!avoidPlayerGrabLedge) Catch();
    }

    protected override void OnPhysicsStep()
    {
        if (climbingLedge || grabbingSurface) Hang();
    }

    protected override void OnDisable() => Release();

    bool MayGrab =>
        climbLedgeActive && !climbLedgeActionPaused && limbs is not { IsSpent: true }
            && playerControllerManager is
            {
                IsHeld: false, canMove: true, CanBeHeld: true, swimModeActive: false, flyModeActive: false, ignoreExternalActionsActiveState: false
            } who
            && !who.isPlayerOnFFOrZeroGravityModeOn();

    public void setClimbLedgeActiveState(bool state) => climbLedgeActive = state;
    public void setClimbLedgeActionPausedState(bool state) => climbLedgeActionPaused = state;
    public void setAvoidPlayerGrabLedgeValue(bool state) => avoidPlayerGrabLedge = state;
    public void setCanCheckForHangFromLedgeOnGroundState(bool state) => canCheckForHangFromLedgeOnGround = state;
    public void setOnlyHangFromLedgeIfPlayerIsNotMovingValue(bool state) => onlyHangFromLedgeIfPlayerIsNotMoving = state;
    public void setOtherClimbActionActiveState(bool state) => otherClimbActionActive = state;
    public void setGrabToSurfaceInputPausedState(bool state) => grabToSurfaceInputPaused = state;
    public void setCanClimbCurrentLedgeZoneState(bool state) => canClimbCurrentLedgeZone = state;
    public void setCanGrabAnySurfaceOnAirActiveState(bool state) => canGrabAnySurfaceOnAirActive = state;
    public void setCanGrabAnySurfaceOnAirState(bool state) => canGrabAnySurfaceOnAir = state;

    public void loseAnyGrabbedSurface()
    {
        if (grabbingSurface) playerControllerManager.LetGo();
    }

    public void setClimbLedgeActionPausedStateWithDuration(float pauseDuration)
    {
        StartRoutine(ref pause, Steps());

        IEnumerator<Wait> Steps()
        {
            climbLedgeActionPaused = true;
            yield return Wait.Seconds(pauseDuration);
            climbLedgeActionPaused = false;
        }
    }

    /// <summary>It stays paused until somebody sets that.</summary>
    public void stopSetClimbLedgeActionPausedStateWithDurationCoroutine() => StopRoutine(ref pause);

    void Tell(EventList what)
    {
        if (useEvents) what.Call();
    }
}
