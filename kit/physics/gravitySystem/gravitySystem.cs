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

    protected override void OnCreate() => normalGravityMultiplier = playerControllerManager.gravityMultiplier;

    protected override void OnStart()
    {
        mainRigidbody.Locks |= Locks.Rotation;
        externalGravityCenter = new SceneObject("External Gravity Center").Transform;
        externalGravityCenter.SetParent(Transform, keepWorldPose: false);
        StartGravity();
    }

    protected override void OnFrame()
    {
        StartFloating();
        FollowExternalNormal();
        if (ignoreRecalculateSurface) recalculatingSurface = gravityPowerActive = false;
        if (zeroGravityModeOn && !playerControllerManager.playerOnGround && !rotating) Settle(Transform.Up);
        if (rotating && !playerControllerManager.running) mainRigidbody.Velocity = Vector3.Zero;
        FollowMovingGround();
    }

    public override Transform getGravityCenter() => gravityCenter;
    public override Vector3 getCurrentNormal() => currentNormal;
    public override bool isUsingRegularGravity() => currentNormal.Same(regularGravity);
    public override bool isSearchingSurface() => searchingSurface;
    public override bool isPlayerSearchingGravitySurface() => powerActivated;

    public void death(bool state)
    {
        dead = state;
        if (!state) return;

        deactivateGravityPower();
        hovering = turning = false;
        checkRotateCharacter(Vector3.Zero);
    }

    public void changeCameraView(bool state) { }
    public void startOverride() => usedByAI = false;
    public void stopOverride() => usedByAI = true;
    public void overrideTurretControlState(bool state) => usedByAI = !state;
    public void setUsedByAIState(bool state) => usedByAI = state;
}
