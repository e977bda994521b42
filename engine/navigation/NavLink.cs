namespace Engine;

/// <summary>Tells characters of a way that nobody can simply walk, such as a jump, a drop or a ladder.</summary>
public sealed class NavLink : Behaviour
{
    /// <summary>Its ends, as the object sees them.</summary>
    public Vector3 From, To = Vector3.UnitZ;
    public bool BothWays = true;
    public int Area;

    internal NavCrossing Crossing { get; private set; }

    protected override void OnEnable()
    {
        Crossing = new(Transform.ToWorldPoint(From), Transform.ToWorldPoint(To), BothWays, Area);
        NavMesh.Open(this);
    }

    protected override void OnDisable() => NavMesh.Close(this);
}
