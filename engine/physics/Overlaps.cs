namespace Engine;

/// <summary>Overlaps: whatever a standing shape touches. They follow the rules of the casts.</summary>
partial class Physics
{
    public static bool TouchesSphere(Vector3 center, float radius, int layers = Layers.Everything, bool triggers = true) => false;
    public static int OverlapSphere(Vector3 center, float radius, List<Collider> found, int layers = Layers.Everything, bool triggers = true) => 0;
    public static int OverlapSphere(Vector3 center, float radius, Span<Collider> found, int layers = Layers.Everything, bool triggers = true) => 0;

    public static bool TouchesCapsule(Vector3 end1, Vector3 end2, float radius, int layers = Layers.Everything, bool triggers = true) => false;
    public static int OverlapCapsule(Vector3 end1, Vector3 end2, float radius, List<Collider> found, int layers = Layers.Everything, bool triggers = true) => 0;
    public static int OverlapCapsule(Vector3 end1, Vector3 end2, float radius, Span<Collider> found, int layers = Layers.Everything, bool triggers = true) => 0;

    public static bool TouchesBox(Vector3 center, Vector3 halfSize, Quaternion rotation, int layers = Layers.Everything, bool triggers = true) => false;
    public static int OverlapBox(Vector3 center, Vector3 halfSize, Quaternion rotation, List<Collider> found, int layers = Layers.Everything, bool triggers = true) => 0;
    public static int OverlapBox(Vector3 center, Vector3 halfSize, Quaternion rotation, Span<Collider> found, int layers = Layers.Everything, bool triggers = true) => 0;
}
