namespace Qorvel;

/// <summary>An AI character's senses and mind: whom it sees, hears, hunts and follows.</summary>
/// <remarks>It finds enemies, takes the nearest one, has the navigation chase it, and tells the behaviour of the
/// present way to fight when it may strike.</remarks>
public partial class findObjectivesSystem : Behaviour
{
    /// <summary>The eyes: sight begins here, and they turn to what the character looks at.</summary>
    public Transform rayCastPosition;

    // By default those on the character itself.
    public SceneObject AIGameObject;
    public AINavMesh AINavMeshManager;
    public AIPatrolSystem AIPatrolManager;
    public characterFactionManager factionManager;
    public playerController playerControllerManager;
    public usingDevicesSystem usingDevicesManager;
    public bool showDebugPrint;

    [RunTime] public Transform AITransform;
    /// <summary>Marks a place to go to: a noise, a point to wander to.</summary>
    [RunTime] public Transform emptyTargetPositionTransform;

    protected override void OnCreate()
    {
        AIGameObject ??= SceneObject;
        AITransform = AIGameObject.Transform;
        AINavMeshManager ??= AIGameObject.Get<AINavMesh>();
        factionManager ??= AIGameObject.Get<characterFactionManager>();
        playerControllerManager ??= AIGameObject.Get<playerController>();
        usingDevicesManager ??= AIGameObject.Get<usingDevicesSystem>();
        if (AINavMeshManager != null && playerControllerManager != null && rayCastPosition != null) return;

        Log.Warning($"WARNING: {AIGameObject.Name} has no mind without its navigation, its controller and its eyes");
        Enabled = false;
    }

    protected override void OnStart()
    {
        originalFOVRadius = currentFovRadius = fovTrigger == null ? 0 : fovTrigger.Radius;
        originalRayCastPosition = rayCastPosition.LocalPosition.Y;
        RememberRanges();

        AIParent = AITransform.Parent;
        emptyTargetPositionTransform = new SceneObject("Empty Target Position Transform").Transform;
        if (AIParent == null) Scenes.Current.Add(emptyTargetPositionTransform.SceneObject);
        else emptyTargetPositionTransform.SetParent(AIParent);
        emptyTargetPositionTransform.Rotation = AITransform.Rotation;

        DecideWhetherToWander();
        originalLookAtTargetSpeed = lookAtTargetSpeed;
        if (activate2_5dModeOnStart) enableOrDisable2_5ModeOnAI(true);
        if (changeAttackModeBasedOnDistanceToTarget) mainDhangeAIAttackModeByDistance.initializeElements();
    }

    protected override void OnFrame()
    {
        TakeOverSceneView();
        checkPartnerState();
        bool searches = searchingWeapon || searchingObject;
        if (AIPaused)
        {
            if (targetDetectionActiveOnPausedAIState && !checkingIfCanMoveAfterGettingUp && !searches) ChooseTarget();
            return;
        }

        UpdateBehaviors();
        EndDetectionPause();
        AINavMeshManager.onGround = playerControllerManager.playerOnGround;
        ComeRoundAfterGettingUp();
        if (!checkingIfCanMoveAfterGettingUp)
        {
            if (!searches)
            {
                ChooseTarget();
                LeavePartnerInTime();
            }
            if (attackType == AIAttackType.none) Flee();
            else if (!searches) Fight();

            TurnOnReturn();
            checkWanderState();
        }
        checkAIParent();
        if (resetVerticalCameraRotationActive) LevelEyes();
    }

    protected override void OnDisable()
    {
        // its eyes rest as well, and notice everybody anew
        if (!SceneObject.ActiveInScene) suspects.Clear();
    }

    protected override void OnDestroy() => emptyTargetPositionTransform?.SceneObject.Destroy();

    public SceneObject getAIGameObject() => AIGameObject;
    public AINavMesh getAINavMesh() => AINavMeshManager;
    public playerController getPlayerControllerManager() => playerControllerManager;
}
