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
    /// <summary>Moved and animated by its animator; else a body that physics alone moves.</summary>
    public bool usingAnimator = true;
    /// <summary>Keeps its pace while the game is slowed down.</summary>
    public bool regularMovementOnBulletTime;
    public bool showDebugPrint;

    public float getCurrentDeltaTime() => regularMovementOnBulletTime ? Time.FrameTime * Qorvel_Utils.getCurrentDeltaTime() : Time.FrameTime;
    public float getCurrentScaleTime() => Qorvel_Utils.getCurrentDeltaTime();

    /// <summary>Whether jumping, crouching and the like may be asked for now.</summary>
    public bool canUseInput() =>
        canMove && !usedByAI && !playerNavMeshEnabled && !jetPackEquiped && !flyModeActive && !driving && !swimModeActive && !closeCombatAttackInProcess;

    /// <summary>One frame's work for a character whose own steps rest, such as a passenger.</summary>
    public void updateAnimatorExternally() { }

    public void destroyCharacterAtOnce() { }
}
