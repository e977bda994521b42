/*
 * Drives a character's gravity from the engine's callbacks and holds the references that its other
 * methods share. OnStart locks the body's rotation and makes the pivot for turns; without a body
 * it sets up nothing. OnFrame then goes through zones, flight, surfaces and choice in a fixed
 * order, while OnPhysicsStep moves what must keep pace with physics. death puts all of this back
 * to regular gravity, and on revival lets the zones take hold again.
 */
namespace Qorvel;

/// <summary>A character's gravity: down as for everybody, or towards any surface that it chooses.</summary>
public partial class gravitySystem : gravityObjectManager
{
    public playerController playerControllerManager;
    public playerCamera playerCameraManager;
    public SceneObject playerCameraGameObject;
    public Body mainRigidbody;
    public CapsuleCollider playerCollider;
    /// <summary>Carries the visible body, which can turn on its own.</summary>
    public Transform gravityCenter;
    public otherPowers powers;
    public playerWeaponsManager weaponsManager;
    public bool usedByAI;

    [RunTime] public bool dead;

    /// <summary>Of a character without a camera, the character itself.</summary>
    Transform CameraRig => playerCameraGameObject == null ? Transform : playerCameraGameObject.Transform;

    protected override void OnCreate()
    {
        // Remembered so that Arrive can give the controller this value back after a turn.
        if (!this.Lacks(playerControllerManager)) normalGravityMultiplier = playerControllerManager.gravityMultiplier;
    }

    protected override void OnStart()
    {
        if (this.Lacks(mainRigidbody)) return;

        // Turns are written by the routines here, so physics mustn't add its own. Other locks are
        // kept.
        mainRigidbody.Locks |= Locks.Rotation;
        externalGravityCenter = new SceneObject("External Gravity Center").Transform;
        externalGravityCenter.SetParent(Transform, keepWorldPose: false);
        StartGravity();
        StartSigns();
    }

    protected override void OnFrame()
    {
        ResumeTurn();
        KeepUpWithZones();
        checkGravityArrowState();
        StartFloating();
        if (lifting) Lift();
        if (searchingSurface) Fly();
        CheckFall();
        FollowSurface();
        FollowExternalNormal();
        // Stands before FollowMovingGround, which reads gravityPowerActive to learn whether the
        // ground decides what is up.
        if (ignoreRecalculateSurface) recalculatingSurface = gravityPowerActive = false;
        // Whoever floats free has no ground to give a normal, so its own up serves. A turn already
        // has its goal and is left alone.
        if (zeroGravityModeOn && !playerControllerManager.playerOnGround && !rotating) Settle(Transform.Up);
        Choose();
        // Keeps the character from drifting or falling while it turns; a running one keeps its
        // speed.
        if (rotating && !playerControllerManager.running) mainRigidbody.Velocity = Vector3.Zero;
        FollowMovingGround();
    }

    protected override void OnPhysicsStep()
    {
        // TurnWithBody uses fatherDetected without asking, so the check has to be here.
        if (fatherDetected != null) TurnWithBody();
        if (turning) Tumble();
        if (hovering) Hover();
    }

    protected override void OnDisable()
    {
        // Lets ResumeTurn take up the turn in the first frame after the character is switched on
        // again.
        interrupted = rotating;
        // Makes KeepUpWithZones see a change on return, if the collider is enabled, and so leave
        // zones that are no longer near.
        isNoticed = false;
    }

    protected override void OnDestroy()
    {
        // it may hang on what carried the character
        if (externalGravityCenter != null && !externalGravityCenter.IsBelow(Transform)) externalGravityCenter.SceneObject.Destroy();
    }

    public override Transform getGravityCenter() => gravityCenter;
    public override Vector3 getCurrentNormal() => currentNormal;
    public override bool isUsingRegularGravity() => currentNormal.Same(regularGravity);
    public override bool isSearchingSurface() => searchingSurface;
    public override bool isPlayerSearchingGravitySurface() => powerActivated;

    /// <summary>Whoever goes down falls like everybody else, and is on his feet again before a zone takes hold of him anew.</summary>
    public void death(bool state)
    {
        bool changed = dead != state;
        dead = state;
        if (!state)
        {
            // Only on a real change, so that reviving the living doesn't enter the zones twice.
            if (changed) ComeIntoZones();
            return;
        }

        EndTeleport();
        // Edges still waiting for the end of a turn would otherwise be crossed after the fall.
        crossed.Clear();
        if (externalNormal != null) setUpdateCurrentNormalByExternalTransformState(false, externalNormal, false);
        // Has to come before currentSetGravityManager is cleared below, as it asks whether a zone
        // or room is behind the zero gravity. If neither is, the mode stays on.
        if (zeroGravityModeOn && (currentSetGravityManager != null || currentZeroGravityRoom != null)) setZeroGravityModeOnState(false);
        deactivateGravityPower();
        currentSetGravityManager = null;
        playerControllerManager?.setOriginalGravityForceValue();
        hovering = turning = preservingVelocity = false;
        // Follows once turning is false, or Tumble would work against the return to upright.
        checkRotateCharacter(Vector3.Zero);
    }

    public void startOverride() => usedByAI = false;
    public void stopOverride() => usedByAI = true;
    /// <summary>
    /// The sense is reversed: under control means not used by the AI.
    /// </summary>
    public void overrideTurretControlState(bool state) => usedByAI = !state;
    public void setUsedByAIState(bool state) => usedByAI = state;
}
