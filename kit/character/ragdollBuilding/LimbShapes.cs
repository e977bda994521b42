namespace Qorvel;

/// <summary>Measures a skeleton: which way its limbs lie, and how large the flesh around them is.</summary>
static class LimbShapes
{
    /// <summary>The axis along which a point lies farthest.</summary>
    public static int LargestAxis(Vector3 point)
    {
        var size = Vector3.Abs(point);
        int axis = size.Y > size.X ? 1 : 0;
        return size.Z > size[axis] ? 2 : axis;
    }

    public static int SmallestAxis(Vector3 point)
    {
        var size = Vector3.Abs(point);
        int axis = size.Y < size.X ? 1 : 0;
        return size.Z < size[axis] ? 2 : axis;
    }

    /// <summary>The main axis, or its opposite, that is nearest to a point.</summary>
    public static Vector3 DirectionAxis(Vector3 point)
    {
        int axis = LargestAxis(point);
        var direction = Vector3.Zero;
        direction[axis] = point[axis] > 0 ? 1 : -1;
        return direction;
    }

    /// <summary>The body's right, up and forward as its hips see them.</summary>
    public static (Vector3 Right, Vector3 Up, Vector3 Forward) Directions(Transform pelvis, Transform head, Transform rightElbow)
    {
        var up = DirectionAxis(pelvis.ToLocalPoint(head.Position));
        var right = DirectionAxis(pelvis.ToLocalPoint(rightElbow.Position).OnPlane(up));
        return (right, up, Vector3.Cross(right, up));
    }

    /// <summary>Around a limb, from its joint to the next one.</summary>
    /// <param name="next">The limb that hangs on it; null where none does, or several.</param>
    /// <param name="reach">How many of the parts below it count, itself included.</param>
    public static CapsuleCollider Capsule(Transform limb, Transform next, Transform parent, float thickness, int reach = int.MaxValue)
    {
        var end = limb.ToLocalPoint(next != null ? next.Position : limb.Position * 2 - (parent ?? limb).Position);
        int axis = LargestAxis(end);
        float length = end[axis];
        if (next == null && limb.ChildCount > 0)
        {
            Box parts = default;
            foreach (var part in Below(limb).Take(reach)) parts = parts.With(limb.ToLocalPoint(part.Position));
            length = length > 0 ? parts.Max[axis] : parts.Min[axis];
        }

        var center = Vector3.Zero;
        center[axis] = length / 2;
        return new() { Axis = (Axis)axis, Center = center, Height = MathF.Abs(length), Radius = MathF.Abs(length * thickness) };
    }

    /// <summary>From the hips to the shoulders, half as deep as it is long.</summary>
    public static Box Torso(Transform seenFrom, params ReadOnlySpan<Transform> hipsAndShoulders)
    {
        Box box = default;
        foreach (var limb in hipsAndShoulders) box = box.With(seenFrom.ToLocalPoint(limb.Position));
        var size = box.Size;
        size[SmallestAxis(size)] = size[LargestAxis(size)] / 2;
        return new(box.Center - size / 2, box.Center + size / 2);
    }

    /// <summary>Keeps the part of a torso that lies above or below a bone.</summary>
    public static Box Cut(Box box, Transform seenFrom, Transform at, Vector3 up, bool above)
    {
        int axis = LargestAxis(box.Size);
        float place = seenFrom.ToLocalPoint(at.Position)[axis];
        bool maxIsHigher = Vector3.Dot(seenFrom.ToWorldPoint(box.Max) - seenFrom.ToWorldPoint(box.Min), up) > 0;
        var (min, max) = box;
        if (maxIsHigher == above) min[axis] = place;
        else max[axis] = place;
        return new(Vector3.Min(min, max), Vector3.Max(min, max));
    }

    public static BoxCollider Around(Box box, float scale = 1) => new() { Center = box.Center, Size = box.Size * scale };

    public static SphereCollider Skull(Transform head, Transform pelvis, Transform leftArm, Transform rightArm)
    {
        float radius = Vector3.Distance(leftArm.Position, rightArm.Position) / 4;
        return new() { Radius = radius, Center = DirectionAxis(head.ToLocalPoint(pelvis.Position)) * -radius };
    }

    /// <summary>Holds a limb to the one that it hangs on. Its angles count from how the two stand now.</summary>
    /// <param name="bends">Degrees that the other one turns away, seen from this one.</param>
    /// <param name="opposite">The limb is the mirror image of the one that the degrees are for.</param>
    public static CharacterJoint Joint(Transform limb, Body holder, Vector3 axis, Vector3 swingAxis, Vector2 bends, float swing, bool opposite)
    {
        var twist = DirectionAxis(limb.ToLocalDirection(axis));
        return new()
        {
            ConnectedBody = holder, RestTurn = Quaternion.Normalize(holder.Transform.Rotation.Inverted * limb.Rotation),
            Axis = twist, SwingAxis = DirectionAxis(limb.ToLocalDirection(swingAxis).OnPlane(twist)),
            LowTwist = opposite ? bends.X : -bends.Y, HighTwist = opposite ? bends.Y : -bends.X, Swing1 = swing, Swing2 = 0,
        };
    }

    /// <summary>Takes everything off an object that a body is limp with.</summary>
    public static void Clear(SceneObject limb)
    {
        foreach (var part in limb.Components.Where(c => c is Joint).Concat(limb.Components.Where(c => c is Body or Collider)).ToArray()) part.DestroyNow();
    }

    static IEnumerable<Transform> Below(Transform top)
    {
        yield return top;
        foreach (var child in top.Children)
            if (child.SceneObject.Active)
                foreach (var part in Below(child)) yield return part;
    }
}
