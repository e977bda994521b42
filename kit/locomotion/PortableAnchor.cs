namespace Qorvel;

/// <summary>Something that is put up during the game and finds out itself how far it reaches.</summary>
public abstract class PortableAnchor : Behaviour
{
    public int raycastLayermask;
    /// <summary>Metres that it reaches, and those when nothing is met.</summary>
    public float maxRaycastDistance;
    public bool activateOnStart;
    /// <summary>Needs something to hold on to, within a radius and at an angle.</summary>
    public bool checkSurfaceLayer;
    public float raycastRadius;
    public bool destroyObjectIfSurfaceNotFound;
    public bool checkSurfaceInclination;
    public bool showDebugPrint;

    /// <summary>How much longer than its way it is drawn, so that it ends in what it meets.</summary>
    protected const float Into = .5f, LongerBy = .01f;

    readonly List<Collider> near = [];

    protected abstract void Activate();
    protected abstract string Kind { get; }
    /// <summary>Whether it holds on a surface that is so many degrees from level.</summary>
    protected abstract bool Holds(float angle);

    protected override void OnStart()
    {
        if (activateOnStart) Activate();
    }

    /// <summary>Without hold it is destroyed.</summary>
    protected bool FindsHold()
    {
        if (!checkSurfaceLayer) return true;

        var here = Transform.Position;
        near.Clear();
        Physics.OverlapSphere(here, raycastRadius, near);
        near.RemoveAll(part => part.IsTrigger || part.Transform == Transform || part.Transform.IsBelow(Transform));
        if (near.Count == 0 && destroyObjectIfSurfaceNotFound)
        {
            Log.If(showDebugPrint, $"No surface found on portacle {Kind}");
            SceneObject.Destroy();
            return false;
        }
        if (!checkSurfaceInclination) return true;

        foreach (var part in near)
        {
            // the middle of a whole floor may lie anywhere
            var way = part.ClosestPoint(here) - here;
            if (!Physics.Ray(here, way == default ? Transform.Forward : way.Normalized, out var hit, way.Length() + 1, raycastLayermask,
                triggers: false)) continue;

            float angle = Vector3.Angle(Vector3.UnitY, hit.Normal);
            Log.If(showDebugPrint, $"Angle with surface found of {angle} degrees");
            if (Holds(angle)) continue;

            Log.If(showDebugPrint, $"Surface angle not possible for portacle {Kind}");
            SceneObject.Destroy();
            return false;
        }
        return true;
    }
}
