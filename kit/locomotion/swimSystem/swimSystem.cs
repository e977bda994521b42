namespace Qorvel;

/// <summary>Swims at the surface and below it, and wades where it is shallow.</summary>
/// <remarks>
/// It is at work as long as he is in a <see cref="swimTriggerSystem"/>, but takes hold of him only where he can't stand. So whoever
/// comes back to life in the water, or gets out of a sinking car, swims as well.
/// </remarks>
public partial class swimSystem : externalControllerBehavior
{
    public bool swimSystemEnabled = true;
    public int layerForGroundDetection;
    /// <summary>Who falls into water with the bottom so near below him lands on it.</summary>
    public float groundDetectionRaycastDistance = 1;
    /// <summary>From there on a swimmer stands, if it is shallow.</summary>
    public float groundDetectionRaycastDistanceOnWater = .1f;
    /// <summary>Metres of water in which one still stands.</summary>
    public float maxDistanceToWalkOnWater = 1;

    /// <summary>For "Air ID".</summary>
    public int swimID, regularID = -1;
    // for "Idle ID"; between them lie the ways aslant
    public float swimStateID, movingUpStateID = 1, diveStateID = 2, movingDownStateID = 3, regularIdleID;
    /// <summary>For "Action ID".</summary>
    public int movementID = 8632960, climbOutID = 8632961;

    /// <summary>Whoever dies in the water floats there as he swam, until he lives again.</summary>
    public bool keepSwimStateActiveOnDeath;

    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";

    public EventList eventBeforeActivatingSwimSystem = new(), eventBeforeDeactivatingSwimSystem = new();
    public EventList eventOnStateEnabled = new(), eventOnStateDisabled = new();
    public bool useEventOnWalkingOnWater;
    public EventList eventOnWalkingOnWater = new();
    public bool useEventsOnDiveStateChange;
    public EventList eventOnStartDive = new(), eventOnEndDive = new();
    /// <summary>Between the two, not as he comes into the water or out of it.</summary>
    public bool useEventOnChangeSwimToDive, useEventOnChangeDiveToSwim;
    public EventList eventOnChangeSwimToDive = new(), eventOnChangeDiveToSwim = new();
    public bool useEventOnCameraUnderwaterEffect;
    public EventList eventOnCameraUnderWaterStart = new(), eventOnCameraUnderWaterEnd = new();

    /// <summary>He is in water; whether he swims there is asked by <see cref="externalControllerBehavior.behaviorCurrentlyActive"/>.</summary>
    [RunTime] public bool swimSystemActive;
    [RunTime] public bool currentlyOnSurface, currentlyDiving, walkingOnWater, cameraBelowWater;
    /// <summary>Metres from his soles up to the surface; below 0 he is above it.</summary>
    [RunTime] public float currentDistanceToSurface;
    [RunTime] public float currentStatID, lastTimeSwimActive;

    bool floatsOn;

    protected override bool CanBePaused => false;

    protected override void OnPhysicsStep()
    {
        if (floatsOn && !mainPlayerController.checkIfPlayerDeadFromHealthComponent())
        {
            floatsOn = false;
            StopSwimming();
        }
        if (!swimSystemActive) return;

        MeasureDepth();
        LookUnderwater();
        if (!behaviorCurrentlyActive && IsTooDeep()) enableOrDisableSwimState(true);
        Wade();
    }

    public override void updateControllerBehavior()
    {
        if (!behaviorCurrentlyActive) return;

        if (climbsOut is { } way)
        {
            mainPlayerController.currentVelocity = Vector3.Zero;
            if (!way.GoOn(Time.FrameTime)) enableOrDisableSwimState(false);
            return;
        }
        MeasureDepth();
        ReachSurface();
        Swim();
        checkIfGroundDetectedOnSwimActiveState();
    }

    public override bool isBehaviorActive() => behaviorCurrentlyActive;

    /// <summary>Whatever ends it, he is still in the water, and swims on as soon as he can.</summary>
    public override void disableExternalControllerState()
    {
        bool was = behaviorCurrentlyActive;
        base.disableExternalControllerState();
        if (mainPlayerController is null) return;

        floatsOn = was && keepSwimStateActiveOnDeath && mainPlayerController.checkIfPlayerDeadFromHealthComponent();
        if (was && !floatsOn) StopSwimming();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        climbsOut = null;
        setSwimSystemActivestate(false);
        clearSwimTriggerList();
    }

    public override void checkPauseStateDuringExternalForceOrBehavior() => swimForcesPaused = true;

    public override void checkResumeStateAfterExternalForceOrBehavior()
    {
        swimForcesPaused = false;
        if (behaviorCurrentlyActive) setCurrentPlayerActionSystemCustomActionCategoryID();
    }
}
