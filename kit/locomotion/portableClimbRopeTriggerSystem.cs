namespace Qorvel;

/// <summary>A rope that is hung up during the game, and finds out itself how far it reaches.</summary>
public class portableClimbRopeTriggerSystem : PortableAnchor
{
    /// <summary>Straight down, or else where <see cref="customRaycastDirection"/> looks.</summary>
    public bool useDownRaycastDirection;
    public bool adjustRopeEndToAnyDistance;
    /// <summary>Degrees from level of the steepest surface on which it holds.</summary>
    public float maxSurfaceInclination;
    public climbRopeTriggerSystem mainClimbRopeTriggerSystem;
    /// <summary>Stretched along Z, with all that hangs on it.</summary>
    public Transform ropePivotTransform;
    public Transform customRaycastDirection;

    /// <summary>Metres below which it hangs from what is above instead; and between its lower end and the ground.</summary>
    const float Low = 3, OffGround = .5f;

    protected override string Kind => "climb rope trigger system, destroy rope";
    protected override bool Holds(float angle) => angle <= maxSurfaceInclination;
    protected override void Activate() => activateClimbRopeTrigger();

    public void activateClimbRopeTrigger()
    {
        if (ropePivotTransform is null || mainClimbRopeTriggerSystem is null || !FindsHold()) return;

        Vector3 top = Transform.Position, way = useDownRaycastDirection || customRaycastDirection == null ? -Vector3.UnitY : customRaycastDirection.Forward,
            bottom = top - Vector3.UnitY * maxRaycastDistance;
        float reach = adjustRopeEndToAnyDistance ? float.PositiveInfinity : maxRaycastDistance;
        if (Physics.Ray(top, way, out var end, reach, raycastLayermask, triggers: false))
        {
            bottom = end.Point;
            if (end.Distance < Low)
                top = Physics.Ray(top, Vector3.UnitY, out var above, reach, raycastLayermask, triggers: false) ? above.Point
                    : top + Vector3.UnitY * maxRaycastDistance;
        }
        float far = Vector3.Distance(top, bottom);
        ropePivotTransform.SetPose(top, Quaternion.Look(bottom - top));
        ropePivotTransform.LocalScale = new(1, 1, far * (1 + LongerBy) + Into);
        // whoever climbs it keeps his reach from its upper end himself
        mainClimbRopeTriggerSystem.topTransform.Position = top;
        mainClimbRopeTriggerSystem.bottomTransform.Position = bottom + Vector3.UnitY * OffGround;
    }
}
