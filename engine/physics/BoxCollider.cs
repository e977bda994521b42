/*
 * Turns the size and centre of a box, under the object's scale, into a single BoxPart.
 */
using Jitter2.Collision.Shapes;

namespace Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set => Change(ref field, value); }
    public Vector3 Size { get; set => Change(ref field, value); } = Vector3.One;

    internal override Vector3 CenterFor(Vector3 scale) => Center * scale;

    internal override RigidBodyShape[] Build(Vector3 scale, Vector3 center, Quaternion turn, bool solid)
    {
        var half = Vector3.Abs(Size * scale) / 2;
        // Only a box tiny along all axes is dropped; a flat one is thickened, (.5, 0, .5) to (.5,
        // .001, .5).
        return half.X + half.Y + half.Z < 1e-4f ? [] : [new BoxPart(this, Vector3.Max(half, new(1e-3f)))];
    }
}
