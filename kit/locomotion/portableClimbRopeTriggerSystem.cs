namespace Qorvel;

/// <summary>A rope that is hung up during the game, and finds out itself how far it reaches.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class portableClimbRopeTriggerSystem : Behaviour
{
    public bool useDownRaycastDirection;
    public int raycastLayermask;
    public float maxRaycastDistance;
    public bool adjustRopeEndToAnyDistance;
    public bool activateOnStart;
    public bool checkSurfaceLayer;
    public float raycastRadius;
    public bool destroyObjectIfSurfaceNotFound;
    public bool checkSurfaceInclination;
    public float maxSurfaceInclination;
    public bool showDebugPrint;
    public climbRopeTriggerSystem mainClimbRopeTriggerSystem;
    public Transform ropePivotTransform, customRaycastDirection;

    public void activateClimbRopeTrigger() { }
}
