/*
 * Answers which colliders a standing sphere, capsule or box touches, and where colliders come
 * nearest to a point. Each shape query builds a probe, lets Overlap fill the shared list
 * collidersThere and, where the colliders themselves are wanted, copies them out at once, because
 * the next search empties that list. Nearest goes the same way through AllNear and hitsOnWay.
 * Results come in the order of the tree walk, not by distance.
 */
namespace Engine;

/// <summary>Overlaps: whatever a standing shape touches. They follow the rules of the casts.</summary>
partial class Physics
{
    /// <summary>
    /// The last argument ends the search at the first collider accepted, so the count compared here
    /// is 0 or 1.
    /// </summary>
    public static bool TouchesSphere(Vector3 center, float radius, int layers = Layers.Everything, bool triggers = true) =>
        Overlap(Ball(radius), center, layers, triggers, true) > 0;

    public static int OverlapSphere(Vector3 center, float radius, List<Collider> found, int layers = Layers.Everything, bool triggers = true)
    {
        Overlap(Ball(radius), center, layers, triggers, false);
        return Copy(collidersThere, found);
    }

    /// <summary>
    /// Writes no more than the span holds and returns the number written: with five colliders
    /// touched and room for three it returns 3, and the other two are dropped.
    /// </summary>
    public static int OverlapSphere(Vector3 center, float radius, Span<Collider> found, int layers = Layers.Everything, bool triggers = true)
    {
        Overlap(Ball(radius), center, layers, triggers, false);
        return Copy(collidersThere, found);
    }

    /// <summary>
    /// The probe stands at the middle of the two ends: (0, 0, 0) and (0, 2, 0) put it at (0, 1, 0).
    /// </summary>
    public static bool TouchesCapsule(Vector3 end1, Vector3 end2, float radius, int layers = Layers.Everything, bool triggers = true) =>
        Overlap(Capsule(end1, end2, radius), (end1 + end2) / 2, layers, triggers, true) > 0;

    public static int OverlapCapsule(Vector3 end1, Vector3 end2, float radius, List<Collider> found, int layers = Layers.Everything, bool triggers = true)
    {
        Overlap(Capsule(end1, end2, radius), (end1 + end2) / 2, layers, triggers, false);
        return Copy(collidersThere, found);
    }

    public static int OverlapCapsule(Vector3 end1, Vector3 end2, float radius, Span<Collider> found, int layers = Layers.Everything, bool triggers = true)
    {
        Overlap(Capsule(end1, end2, radius), (end1 + end2) / 2, layers, triggers, false);
        return Copy(collidersThere, found);
    }

    public static bool TouchesBox(Vector3 center, Vector3 halfSize, Quaternion rotation, int layers = Layers.Everything, bool triggers = true) =>
        Overlap(Cuboid(halfSize, rotation), center, layers, triggers, true) > 0;

    public static int OverlapBox(Vector3 center, Vector3 halfSize, Quaternion rotation, List<Collider> found,
        int layers = Layers.Everything, bool triggers = true)
    {
        Overlap(Cuboid(halfSize, rotation), center, layers, triggers, false);
        return Copy(collidersThere, found);
    }

    public static int OverlapBox(Vector3 center, Vector3 halfSize, Quaternion rotation, Span<Collider> found,
        int layers = Layers.Everything, bool triggers = true)
    {
        Overlap(Cuboid(halfSize, rotation), center, layers, triggers, false);
        return Copy(collidersThere, found);
    }

    /// <summary>The nearest point of each collider within reach, with the direction from there to the point that is asked for.</summary>
    public static int Nearest(Vector3 point, float reach, List<Hit> found, int layers = Layers.Everything, bool triggers = true)
    {
        AllNear(point, reach, layers, triggers);
        return Copy(hitsOnWay, found);
    }
}
