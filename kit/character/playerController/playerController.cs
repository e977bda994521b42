namespace Qorvel;

/// <summary>Moves a character, the player's or an AI's, on the ground and in the air, and drives its animation.</summary>
public partial class playerController : Behaviour
{
    public Transform playerTransform;
    public Body mainRigidbody;
    public CapsuleCollider capsule;
    public Collider mainCollider;
    public Animator animator;
    public Transform head;

    public SceneObject playerCameraGameObject;
    public Transform playerCameraTransform;
    public Transform mainCameraTransform;
    public cameraControllerManager playerCameraManager;
    public headBob headBobManager;

    public playerInputManager playerInput;
    public playerActionSystem mainPlayerActionSystem;
    public playerWeaponsManager weaponsManager;
    public healthManagement healthManager;
    public gravityObjectManager gravityManager;
    public IKSystem IKSystemManager;
    public footStepManager stepManager;
    public characterStateIconSystem characterStateIconManager;
    public externalControllerBehaviorManager mainExternalControllerBehaviorManager;

    public int playerID;
    /// <summary>Moved by AI navigation instead of a player's input.</summary>
    public bool usedByAI;
    /// <summary>Somebody plays him.</summary>
    public virtual bool IsPlayed => !usedByAI;
    /// <summary>Moved and animated by its animator; else a body that physics alone moves.</summary>
    public bool usingAnimator = true;
    /// <summary>Keeps its pace while the game is slowed down.</summary>
    public bool regularMovementOnBulletTime;
    public bool showDebugPrint;

    static readonly List<playerController> all = [];
    /// <summary>Every character that there is, active or not.</summary>
    public static IReadOnlyList<playerController> All => all;
    /// <summary>Whom somebody plays: the first of them, where several share the screen.</summary>
    public static playerController Played => all.Find(static who => who.IsPlayed && who.SceneObject.ActiveInScene);

    /// <summary>The values that the designer set, for what is changed only for a while.</summary>
    playerController original;

    // seconds, of the last frame and of the last physics step
    float currentUpdateDeltaTime, currentFixedUpdateDeltaTime;
    // how the character stands, read once for each physics step
    Vector3 playerTransformUp, playerTransformForward, playerTransformRight;
    bool inputCanBeUsed;
    bool MayAct => playerActionsInputEnabled && inputCanBeUsed && Enabled;

    /// <summary>Its animation moves it; else a body that is given its speed.</summary>
    bool MovesByAnimation => usingAnimator && !useFirstPersonPhysicsInThirdPersonActive;

    protected override void OnCreate()
    {
        all.Add(this);
        initilizeAnimatorIDValues();
        if (playerTransform == null) playerTransform = Transform;
        playerManagersParentGameObject = playerTransform.Parent?.SceneObject;
        if (animator == null) usingAnimator = false;
        original = (playerController)MemberwiseClone();
        normalWalkSpeed = walkSpeed;
        setApplyRootMotionState(true);
    }

    protected override void OnStart()
    {
        original = (playerController)MemberwiseClone();
        MeasureCapsule();
        if (playerCameraTransform == null) playerCameraTransform = playerCameraGameObject?.Transform;
        if (mainCameraTransform == null) mainCameraTransform = playerCameraTransform;
        if (head == null) head = animator?.GetBone(Bone.Head);

        StartInAir();
        StartLandMark();
        setHighFrictionMaterial();
        StartAnimator();
        if (usedByAI) return;

        if (fullBodyAwarenessActiveAtStart) setFullBodyAwarenessActiveState(true);
        else playerCameraManager?.checkActivateOrDeactivateHeadColliderOnFBA(true);
    }

    protected override void OnFrame()
    {
        currentUpdateDeltaTime = getCurrentDeltaTime();
        Claims.Tidy();
        inputCanBeUsed = canUseInput();
        playerIsAiming = aimingInFirstPerson || aimingInThirdPerson;
        lookInCameraDirectionOnFreeFireActive = hasToLookInCameraDirectionOnFreeFire();
        playerUsingInput = isPlayerUsingInput();

        FollowCarrier();
        TellWalkAndRun();
        KeepOnLine();
        ResumeGravity();
        UpdateStrafeMode();
        EndRunWithoutInput();
    }

    protected override void OnPhysicsStep()
    {
        if (mainRigidbody == null) return;

        currentFixedUpdateDeltaTime = getCurrentDeltaTime();
        FollowHold();
        // whoever hung aslant a moment ago falls down all the same
        playerTransformUp = standUpright is { IsRunning: true } ? currentNormal : playerTransform.Up;
        (playerTransformForward, playerTransformRight) = (playerTransform.Forward, playerTransform.Right);

        FeelPushes();
        BrakeMomentum();
        PushHeldJump();
        ReadAxes();
        if (usedByAI || playerNavMeshEnabled) TakeNavigationInput();
        else if (lockedCameraActive) TakeLockedCameraInput();
        else TakeCameraInput();
        LimitMoveInput();
        if (!gravityPowerActive && (MovesByAnimation || !playerOnGround)) currentVelocity = mainRigidbody.Velocity - surfaceVelocity;

        TurnByAnimation();
        getMoveInput();
        if (!fullBodyAwarenessActive) lookCameraDirection();
        else if (wallRunningActive) updateWallRunningState();
        addExtraRotation();

        if (MovesByAnimation)
        {
            checkOnGround();
            updateAnimator();
        }
        else
        {
            if (playerOnGround) WalkByPhysics();
            else SteerFallByPhysics();
            if (!gravityPowerActive) currentVelocity = mainRigidbody.Velocity - surfaceVelocity;
            checkOnGround();
        }

        if (playerOnGround)
        {
            onGroundVelocity();
            if (!onGroundChecked) Land();
            RestRootMotionAfterLanding();
            setCurrentFootStepsState();
            setCurrentHeadBobState();
        }
        else
        {
            onAirVelocity();
            if (onGroundChecked) TakeOff();
            BobInAir();
            CheckLongFall();
        }
        ChooseFriction();

        if (externalControllBehaviorActive) currentExternalControllerBehavior.updateControllerBehavior();
        if (customCharacterControllerActive) currentCustomCharacterControllerBase.updateCharacterControllerState();
        WriteVelocity();
        RememberHold();
        if (useLandMark) updateLandMark();
    }

    protected override void OnRootMotion()
    {
        MoveByAnimation();
        if (mainPlayerActionSystem is { actionActive: true }) mainPlayerActionSystem.updateOnAnimatorMove();
    }

    protected override void OnAfterFrame()
    {
        if (movingInsideVehicle) mainRigidbody.Transform.Position += externalForceInsideVehicle;
        if (fullBodyAwarenessActive) lookCameraDirection();
    }

    protected override void OnDisable()
    {
        HideLandMark();
        // whoever switches him off has something else in mind with him: a car, a hiding place
        LetGo();
        if (SceneObject.ActiveInScene) return;

        // what waited to be ended stops waiting with the object
        stopRotateCharacterTowardDirectionCoroutine();
        setRegularAnimSpeedMultiplier();
        if (weaponIDSmoothlyCoroutine != null) updateWeaponID();
        resetPlayerControllerInput();
    }

    protected override void OnDestroy()
    {
        all.Remove(this);
        // it lies on the ground, not below the character
        if (landMark != null) landMark.Destroy();
    }

    public float getCurrentDeltaTime() => regularMovementOnBulletTime ? Time.FrameTime * Qorvel_Utils.getCurrentDeltaTime() : Time.FrameTime;
    public float getCurrentScaleTime() => Qorvel_Utils.getCurrentDeltaTime();

    /// <summary>Whether jumping, crouching and the like may be asked for now.</summary>
    public bool canUseInput() =>
        canMove && !usedByAI && !playerNavMeshEnabled && !jetPackEquiped && !flyModeActive && !driving && !swimModeActive && !closeCombatAttackInProcess;

    /// <summary>One frame's work for a character whose own steps rest, such as a passenger.</summary>
    public void updateAnimatorExternally()
    {
        if (animator is not { Enabled: true }) return;

        OnFrame();
        updateAnimator();
    }

    public void destroyCharacterAtOnce()
    {
        getPlayerManagersParentGameObject()?.DestroyNow();
        playerCameraGameObject?.DestroyNow();
        SceneObject.DestroyNow();
    }
}
