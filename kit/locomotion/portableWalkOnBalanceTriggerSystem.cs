namespace Qorvel;

/// <summary>A beam that is laid during the game, and finds out itself how far it reaches.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class portableWalkOnBalanceTriggerSystem : Behaviour
{
    public int raycastLayermask;
    public float maxRaycastDistance;
    public bool adjustEndToAnyDistance;
    public bool activateOnStart;
    public bool checkSurfaceLayer;
    public float raycastRadius;
    public bool destroyObjectIfSurfaceNotFound;
    public bool checkSurfaceInclination;
    public float minSurfaceInclination;
    public bool showDebugPrint;
    public Transform pivotTransform, startTransform, endTransform;

    public void activateWalkOnBalanceTrigger() { }
}
