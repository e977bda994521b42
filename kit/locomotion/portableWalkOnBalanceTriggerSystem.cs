namespace Qorvel;

/// <summary>A beam that is laid during the game from a wall, and finds out itself how far it reaches.</summary>
public class portableWalkOnBalanceTriggerSystem : PortableAnchor
{
    public bool adjustEndToAnyDistance;
    /// <summary>Degrees from level of the flattest surface on which it holds.</summary>
    public float minSurfaceInclination;
    /// <summary>Stretched along Z, with all that lies on it.</summary>
    public Transform pivotTransform;
    public Transform startTransform, endTransform;

    /// <summary>Metres between it and its wall.</summary>
    const float OffWall = .1f;

    protected override string Kind => "walk on balance trigger system, destroy object";
    protected override bool Holds(float angle) => angle >= minSurfaceInclination;
    protected override void Activate() => activateWalkOnBalanceTrigger();

    public void activateWalkOnBalanceTrigger()
    {
        if (startTransform is null || endTransform is null || pivotTransform is null || !FindsHold()) return;

        FindWall();
        Vector3 start = Transform.Position, ahead = Transform.Forward,
            end = Physics.Ray(start, ahead, out var hit, adjustEndToAnyDistance ? float.PositiveInfinity : maxRaycastDistance, raycastLayermask,
                triggers: false)
                ? hit.Point : start + ahead * maxRaycastDistance;
        startTransform.Position = start;
        endTransform.Position = end;
        float far = Vector3.Distance(start, end);
        pivotTransform.LocalScale = new(1, 1, far * (1 + LongerBy) + Into);
    }

    /// <summary>Turns its back to the wall ahead, or else to the nearest one around.</summary>
    void FindWall()
    {
        var here = Transform.Position;
        if (Physics.Ray(here, Transform.Forward, out var wall, maxRaycastDistance, raycastLayermask, triggers: false))
        {
            Lean(wall);
            Transform.Rotation = Quaternion.Euler(0, Transform.Angles.Y, 0);
            return;
        }
        List<Collider> near = [];
        Physics.OverlapSphere(here, raycastRadius, near, raycastLayermask, triggers: false);
        foreach (var part in near)
        {
            var way = part.ClosestPoint(here) - here;
            if (way == default || !Physics.Ray(here, way.Normalized, out wall, way.Length() + 1, raycastLayermask, triggers: false)) continue;

            Lean(wall);
            return;
        }
    }

    void Lean(Hit wall) => Transform.SetPose(wall.Point + wall.Normal * OffWall, Quaternion.Look(wall.Normal));
}
