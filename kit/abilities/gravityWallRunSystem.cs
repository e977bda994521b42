/*
 * Lets a character who has run long enough run on over walls and ceilings, with trails, other
 * materials and another speed meanwhile. Each physics step first fades old trails, then
 * checkIfActivateWallWalk decides whether a run begins or ends, and the inherited Adhere follows
 * with the values from IsActive, Steps and GroundWithin. activateWallWalk and stopWallWalk are a
 * pair guarded by wallWalkActive: what the first changes the second puts back once. Triggers and
 * other callers come in through enableOrDisableWalkWallExternally, which can skip the run-up.
 */
namespace Qorvel;

/// <summary>Whoever has run for a moment runs on up walls and along ceilings, and comes down as soon as he stops.</summary>
public class gravityWallRunSystem : walksAnywhere
{
    public bool wallWalkEnabled;
    public float wallWalkRotationSpeed = 10;
    /// <summary>Round edges, too.</summary>
    public bool useExtraRaycastDetectionOnWallWalkEnabled = true;
    public bool setAnimSpeedMultiplierOnWallRun = true;
    public float animSpeedMultiplierOnWallRun = 2;

    public bool trailsActive = true;
    /// <summary>Hung on each part of his body.</summary>
    public SceneObject trailsPrefab;
    public bool changePlayerMaterialsOnWallRun;
    public Material runMat;
    /// <summary>Whose own shape changes; and those whose parts do, too.</summary>
    public List<SceneObject> playerGameObjectList = [], playerGameObjectWithChildList = [];

    public bool useEventOnWallWalkStart, useEventOnWallWalkEnd;
    public EventList eventOnWallWalkStart = new(), eventOnWallWalkEnd = new();
    public ragdollActivator mainRagdollActivator;

    [RunTime] public bool wallWalkActive;
    /// <summary>He needs no run-up, and runs by himself.</summary>
    [RunTime] public bool forceWalkWallActiveExternally;

    /// <summary>Seconds of running before the first wall, for which a trail is seen, and in which it fades afterwards; and metres ahead and below.</summary>
    const float RunUp = .5f, TrailLasts = 1, TrailFades = 2, Ahead = 2, Below = 5;

    readonly List<TrailRenderer> trails = [];
    /// <summary>
    /// What each shape wore before the run; filled by ChangeMaterials, and emptied by stopWallWalk
    /// once it is given back.
    /// </summary>
    readonly List<(Renderer Shape, Material[] Own)> changed = [];
    /// <summary>
    /// fades holds the seconds of fading that are left; at zero or below nothing fades.
    /// </summary>
    float originalAnimSpeedMultiplierOnWallRun, fades;

    protected override bool IsActive => wallWalkActive;
    protected override (float, float, bool) Steps => (wallWalkRotationSpeed, Ahead, useExtraRaycastDetectionOnWallWalkEnabled);
    protected override float GroundWithin => Below;

    protected override void OnStart()
    {
        // Kept so that a zone's own multiplier can be taken back later by
        // setOriginalAnimSpeedMultiplierOnWallRunValue.
        originalAnimSpeedMultiplierOnWallRun = animSpeedMultiplierOnWallRun;
        // Trails already hung by an earlier call of setMeshesInfo are not hung twice.
        if (trails.Count == 0) setMeshesInfo();
    }

    protected override void OnPhysicsStep()
    {
        // Comes before the check below, so that trails still fade out after wall walking has been
        // disabled.
        FadeTrails();
        if (!wallWalkEnabled) return;

        checkIfActivateWallWalk();
        Adhere();
    }

    protected override void OnDisable()
    {
        // Gives back materials and speed if he is disabled in the middle of a run.
        stopWallWalk();
        base.OnDisable();
    }

    void checkIfActivateWallWalk()
    {
        var who = mainPlayerController;
        if (wallWalkActive)
        {
            if (!who.running || IsCarried || who.wallRunningActive) stopWallWalk();
            return;
        }
        // Nothing begins while he is still being turned to a surface, or while another kind of
        // wall running or a carrier has him.
        if (IsCarried || who.wallRunningActive || mainGravitySystem.isCharacterRotatingToSurface()) return;

        // Being forced spares him the run-up, but he must stand on the ground and be moving.
        bool isForced = forceWalkWallActiveExternally && who.playerOnGround && who.isPlayerMoving(.1f);
        if (isForced && !who.running) who.inputStartToRun();
        // running is read anew, because the request above need not have been granted. Unforced,
        // exactly .5 seconds is not yet enough; forced, he begins in this very step.
        if (who.running && (isForced || who.getRunButtonPressedTimer() > RunUp)) activateWallWalk();
    }

    /// <summary>Begins where he is now.</summary>
    public void activateWallWalk()
    {
        if (!wallWalkEnabled || wallWalkActive || mainPlayerController is null || mainGravitySystem is null) return;

        wallWalkActive = true;
        Remember();
        if (trailsActive && !mainPlayerController.firstPersonActive && !mainPlayerController.fullBodyAwarenessActive) ShowTrails(true);
        // Ends a fading left from the last run, which would otherwise shorten the new trails and
        // hide them within two seconds.
        fades = 0;
        if (changePlayerMaterialsOnWallRun && runMat != null) ChangeMaterials();
        if (setAnimSpeedMultiplierOnWallRun) mainPlayerController.setReducedVelocity(animSpeedMultiplierOnWallRun);
        if (useEventOnWallWalkStart) eventOnWallWalkStart.Call();
    }

    public void stopWallWalk()
    {
        // Lets callers stop him at any time: without a run, neither the speed is reset nor the end
        // event called.
        if (!wallWalkActive) return;

        wallWalkActive = false;
        // The trails stay on here; FadeTrails shortens them from the next physics step and then
        // turns them off.
        fades = TrailFades;
        foreach (var (shape, own) in changed)
            if (shape != null) shape.Materials = own;
        changed.Clear();
        LetGo();
        if (setAnimSpeedMultiplierOnWallRun) mainPlayerController.setNormalVelocity();
        if (useEventOnWallWalkEnd) eventOnWallWalkEnd.Call();
    }

    public void setWalkWallEnabledState(bool state)
    {
        // The run ends before the switch goes off. Switching on starts nothing by itself; that is
        // left to the next physics step.
        if (!state) stopWallWalk();
        wallWalkEnabled = state;
    }

    public void toggleWalkWallEnabledState() => setWalkWallEnabledState(!wallWalkEnabled);
    public void disableWalkWallState() => setWalkWallEnabledState(false);

    /// <param name="activateRunAction">He runs at once, or goes on running when it ends.</param>
    public void enableOrDisableWalkWallExternally(bool state, bool activateRunAction)
    {
        setWalkWallEnabledState(state);
        var who = mainPlayerController;
        if (who is null) return;

        if (state && activateRunAction && !who.running)
        {
            who.inputStartToRun();
            // Begins without the run-up, provided that he really started to run. Somebody already
            // running doesn't come here and needs his usual run-up.
            if (who.running) activateWallWalk();
        }
        if (!state && !activateRunAction && who.running) who.forceStopRun();
    }

    public void setForceWalkWallActiveExternallyState(bool state) => forceWalkWallActiveExternally = state;
    public void setAnimSpeedMultiplierOnWallRunValue(float newValue) => animSpeedMultiplierOnWallRun = newValue;
    /// <summary>
    /// Reaches the speed at the next beginning, since the multiplier is handed to the controller
    /// only in activateWallWalk.
    /// </summary>
    public void setOriginalAnimSpeedMultiplierOnWallRunValue() => animSpeedMultiplierOnWallRun = originalAnimSpeedMultiplierOnWallRun;
    public bool isWallWalkActive() => wallWalkActive;

    /// <summary>Hangs a trail on each part of his body.</summary>
    public void setMeshesInfo()
    {
        trails.Clear();
        if (trailsPrefab == null || mainRagdollActivator == null) return;

        foreach (var part in mainRagdollActivator.getBodyPartsTransformList())
        {
            var trail = trailsPrefab.Clone(part);
            trail.Name = $"Run Power Trail {trails.Count + 1}";
            trail.Transform.LocalPosition = default;
            trails.Add(trail.Get<TrailRenderer>());
        }
        // They hang there unseen until a run begins.
        ShowTrails(false);
    }

    void ShowTrails(bool state)
    {
        foreach (var trail in trails)
        {
            if (trail == null) continue;

            // Drops the points of the last run, or a streak would join that place to this one.
            if (state) trail.Clear();
            (trail.Enabled, trail.Time) = (state, TrailLasts);
        }
    }

    void FadeTrails()
    {
        if (fades <= 0) return;

        fades -= Time.FrameTime;
        // Shrinks evenly: with 1 of the 2 seconds left, a trail lasts 1 * 1 / 2 = .5 seconds.
        foreach (var trail in trails) trail?.Time = TrailLasts * MathF.Max(0, fades) / TrailFades;
        if (fades <= 0) ShowTrails(false);
    }

    void ChangeMaterials()
    {
        // Distinct matters where a shape is in both lists: met a second time, it would have runMat
        // noted as its own material and keep it after the run.
        foreach (var shape in playerGameObjectList.Select(part => part?.Get<Renderer>()).Concat(
            playerGameObjectWithChildList.Where(part => part != null).SelectMany(part => part.GetAllBelow<Renderer>())).Distinct())
        {
            // The trails hang on his body and can turn up below a listed part; they keep their
            // material.
            if (shape == null || shape is TrailRenderer) continue;

            // Copied before the change, and runMat is then repeated for each slot, so that a shape
            // with three materials still has three.
            changed.Add((shape, [.. shape.Materials]));
            shape.Materials = [.. shape.Materials.Select(_ => runMat)];
        }
    }
}
