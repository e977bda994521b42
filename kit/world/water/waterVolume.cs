namespace Qorvel;

/// <summary>
/// Tells what floats that it has come into the water on the same object, or has left it, and lets it drift. A box
/// trigger beside it says who is near.
/// </summary>
public class waterVolume : waterSurfaceSystem
{
    readonly List<FloatingObject> floating = [];
    Water water;

    protected override void OnCreate() => water = Get<Water>();

    protected override void OnTriggerEnter(Collider other)
    {
        if (Floating(other) is not { } thing || floating.Contains(thing)) return;

        floating.Add(thing);
        thing.setWaterVolumeState(this, true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (Floating(other) is { } thing && floating.Remove(thing)) thing.setWaterVolumeState(this, false);
    }

    protected override void OnPhysicsStep()
    {
        floating.RemoveAll(static thing => thing == null);
        if (water is not { Current: var current } || current == Vector3.Zero) return;

        // the water slows it down to its own speed
        foreach (var thing in floating)
            if (thing.mainRigidbody is { } body) body.AddForce(current * body.Drag, ForceMode.Acceleration);
    }

    protected override void OnDisable()
    {
        foreach (var thing in floating)
            if (thing != null) thing.setWaterVolumeState(this, false);
        floating.Clear();
    }

    public override float GetWaterLevel(Vector3 worldPoint) => water?.LevelAt(worldPoint) ?? base.GetWaterLevel(worldPoint);
    public override Vector3 GetSurfaceNormal(Vector3 worldPoint) => water?.NormalAt(worldPoint) ?? Vector3.UnitY;
    public override Vector3 getGravityForce() => water?.Gravity ?? Physics.Gravity;
    public override float getDensity() => water?.Density ?? 1;

    /// <summary>In litres, of which one weighs a kilogram where the density is 1.</summary>
    public override float CalculateVolume_Mesh(Mesh mesh, Transform trans)
    {
        if (mesh == null || trans == null) return 0;

        float sum = 0;
        for (int i = 0; i + 2 < mesh.Triangles.Length; i += 3)
        {
            Vector3 a = mesh.Positions[mesh.Triangles[i]], b = mesh.Positions[mesh.Triangles[i + 1]], c = mesh.Positions[mesh.Triangles[i + 2]];
            sum += Vector3.Dot(a, Vector3.Cross(b, c)) / 6;
        }
        var scale = trans.Scale;
        return MathF.Abs(sum * scale.X * scale.Y * scale.Z) * 1000;
    }

    public override bool IsPointInsideCollider(Vector3 point, Collider collider, Box colliderBounds) =>
        collider != null && colliderBounds.Contains(point) && Vector3.DistanceSquared(collider.ClosestPoint(point), point) < 1e-8f;

    /// <summary>Of a thing with several colliders, only one counts.</summary>
    static FloatingObject Floating(Collider collider)
    {
        var thing = collider.Get<FloatingObject>() ?? collider.Get<FloatingObjectSocket>()?.getFloatingObject() ?? collider.Body?.Get<FloatingObject>();
        return thing != null && (thing.getMainCollider() is not { } main || main == collider) ? thing : null;
    }
}
