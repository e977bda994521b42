namespace Qorvel;

/// <summary>An AI character's senses and mind: whom it sees, hears, hunts and follows.</summary>
/// <remarks>It finds enemies, takes the nearest one, has the navigation chase it, and tells the behaviour of the present way to fight when it may strike.</remarks>
public partial class findObjectivesSystem : Behaviour
{
    /// <summary>The eyes: sight begins here, and they turn to what the character looks at.</summary>
    public Transform rayCastPosition;
    public AINavMesh AINavMeshManager;
    public AIPatrolSystem AIPatrolManager;
    public characterFactionManager factionManager;
    public playerController playerControllerManager;
    public usingDevicesSystem usingDevicesManager;
    /// <summary>The character itself; by default the object with this component.</summary>
    public SceneObject AIGameObject;
    public bool showDebugPrint;

    [RunTime] public Transform AITransform;
    /// <summary>Marks a place to go to: a noise, a point to wander to.</summary>
    [RunTime] public Transform emptyTargetPositionTransform;

    public SceneObject getAIGameObject() => AIGameObject;
    public AINavMesh getAINavMesh() => AINavMeshManager;
    public playerController getPlayerControllerManager() => playerControllerManager;
}
