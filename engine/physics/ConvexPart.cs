using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A convex shape that lies anywhere within its body.</summary>
/// <remarks>Everything is kept in the body's frame, which is centred on its mass, so that the simulation, which asks often, gets quick answers.</remarks>
abstract class ConvexPart(Collider collider) : RigidBodyShape, IPart
{
    /// <summary>How far a part can be moved before others are told.</summary>
    const float Room = .15f;

    // while the tree takes a box, which is larger than the part
    static float room;

    protected Vector3 Center;

    public Collider Collider => collider;
    public RigidBodyShape Shape => this;

    /// <summary>In the world.</summary>
    public Vector3 Middle
    {
        get
        {
            ref var data = ref RigidBody.Data;
            return data.Position + (JVector)Vector3.Transform(Center, data.Orientation);
        }
    }

    public virtual void Place(Vector3 center, Quaternion turn) => Center = center;

    /// <summary>The radius of the largest ball within, more or less.</summary>
    public abstract float Thickness { get; }

    /// <summary>The half size of the box around it within a body that is turned so.</summary>
    protected abstract Vector3 Reach(Quaternion body);

    /// <summary>How much of the body's mass it holds, and how hard it is to turn about its own centre, at density 1.</summary>
    protected abstract (float Volume, JSymmetricMatrix Inertia) Weigh();

    public sealed override void GetCenter(out JVector point) => point = Center;

    public sealed override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        Quaternion turn = orientation;
        var center = position + Vector3.Transform(Center, turn);
        var reach = Reach(turn) + new Vector3(room);
        box = new(center - reach, center + reach);
    }

    /// <summary>The body was moved: has the tree of all parts know it, unless the box that it keeps there still holds it.</summary>
    public void Follow()
    {
        UpdateWorldBoundingBox(Time.PhysicsStep);
        var (box, tree) = (WorldBoundingBox, Physics.World.DynamicTree);
        if (tree.Nodes[((IDynamicTreeProxy)this).NodePtr].ExpandedBox.Contains(box)) return;

        // what reaches far has many neighbours
        room = Room + (box.Max.X - box.Min.X) / 50;
        tree.Update(this);
        room = 0;
        WorldBoundingBox = box;
    }

    public override void CalculateMassInertia(out JSymmetricMatrix inertia, out JVector com, out float mass)
    {
        (mass, var own) = Weigh();
        com = Center;
        inertia = own + Offset(Center, mass);
    }

    /// <summary>What a mass adds to the inertia by lying away from the point that it is turned about.</summary>
    public static JSymmetricMatrix Offset(Vector3 by, float mass) => new(
        mass * (by.Y * by.Y + by.Z * by.Z), -mass * by.X * by.Y, -mass * by.X * by.Z,
        mass * (by.X * by.X + by.Z * by.Z), -mass * by.Y * by.Z, mass * (by.X * by.X + by.Y * by.Y));

    /// <summary>The inertia of something that is round or boxy about its own axes, seen from turned ones.</summary>
    protected static JSymmetricMatrix Turned(Vector3 own, Quaternion turn)
    {
        Vector3 x = turn.Right, y = turn.Up, z = turn.Forward;
        return new(
            own.X * x.X * x.X + own.Y * y.X * y.X + own.Z * z.X * z.X,
            own.X * x.X * x.Y + own.Y * y.X * y.Y + own.Z * z.X * z.Y,
            own.X * x.X * x.Z + own.Y * y.X * y.Z + own.Z * z.X * z.Z,
            own.X * x.Y * x.Y + own.Y * y.Y * y.Y + own.Z * z.Y * z.Y,
            own.X * x.Y * x.Z + own.Y * y.Y * y.Z + own.Z * z.Y * z.Z,
            own.X * x.Z * x.Z + own.Y * y.Z * y.Z + own.Z * z.Z * z.Z);
    }
}

sealed class BoxPart(Collider collider, Vector3 half) : ConvexPart(collider)
{
    Quaternion turn = Quaternion.Identity;
    Vector3 x = new(half.X, 0, 0), y = new(0, half.Y, 0), z = new(0, 0, half.Z);

    public override float Thickness => MathF.Min(half.X, MathF.Min(half.Y, half.Z));

    public override void Place(Vector3 center, Quaternion turn)
    {
        base.Place(center, turn);
        this.turn = turn;
        x = turn.Right * half.X;
        y = turn.Up * half.Y;
        z = turn.Forward * half.Z;
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 d = direction;
        result = Center + (Vector3.Dot(d, x) < 0 ? -x : x) + (Vector3.Dot(d, y) < 0 ? -y : y) + (Vector3.Dot(d, z) < 0 ? -z : z);
    }

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        (normal, lambda) = (default, 0);
        var back = turn.Inverted;
        Vector3 from = Vector3.Transform(origin - (JVector)Center, back), way = Vector3.Transform(direction, back);
        float enter = float.NegativeInfinity, leave = float.PositiveInfinity;
        int side = 0;
        for (int i = 0; i < 3; i++)
        {
            if (way[i] == 0)
            {
                if (MathF.Abs(from[i]) > half[i]) return false;
                continue;
            }
            float near = (-MathF.CopySign(half[i], way[i]) - from[i]) / way[i], far = (MathF.CopySign(half[i], way[i]) - from[i]) / way[i];
            if (near > enter) (enter, side) = (near, i);
            leave = MathF.Min(leave, far);
        }
        if (enter > leave || leave < 0) return false;
        if (enter < 0) return true;

        lambda = enter;
        normal = (side == 0 ? turn.Right : side == 1 ? turn.Up : turn.Forward) * -MathF.Sign(way[side]);
        return true;
    }

    /// <summary>The normal in the world of the face that looks most that way.</summary>
    public Vector3 FaceTowards(Vector3 way)
    {
        var world = Quaternion.Normalize((Quaternion)RigidBody.Orientation * turn);
        var local = Vector3.Transform(way, world.Inverted);
        var sides = Vector3.Abs(local);
        return sides.X > sides.Y && sides.X > sides.Z ? world.Right * MathF.Sign(local.X) : sides.Y > sides.Z ? world.Up * MathF.Sign(local.Y)
            : world.Forward * MathF.Sign(local.Z);
    }

    /// <summary>The point of the world in the box that is nearest to another, so far from all edges.</summary>
    public Vector3 Nearest(Vector3 point, float fromEdge)
    {
        Quaternion body = RigidBody.Orientation, world = Quaternion.Normalize(body * turn);
        Vector3 middle = RigidBody.Position + (JVector)Vector3.Transform(Center, body), most = Vector3.Max(half - new Vector3(fromEdge), Vector3.Zero);
        return middle + Vector3.Transform(Vector3.Clamp(Vector3.Transform(point - middle, world.Inverted), -most, most), world);
    }

    protected override Vector3 Reach(Quaternion body) =>
        Vector3.Abs(Vector3.Transform(x, body)) + Vector3.Abs(Vector3.Transform(y, body)) + Vector3.Abs(Vector3.Transform(z, body));

    protected override (float, JSymmetricMatrix) Weigh()
    {
        float volume = 8 * half.X * half.Y * half.Z;
        var square = half * half;
        return (volume, Turned(volume / 3 * new Vector3(square.Y + square.Z, square.X + square.Z, square.X + square.Y), turn));
    }
}

/// <summary>A capsule, or a ball where it has no length.</summary>
sealed class CapsulePart(Collider collider, float radius, Vector3 toEnd) : ConvexPart(collider)
{
    // from the middle to the centre of the ball at one end
    Vector3 axis;

    public override float Thickness => radius;

    /// <summary>Whether a point of the world lies in the ball about its middle.</summary>
    public bool HasAround(Vector3 point) => Vector3.DistanceSquared(point, Middle) < radius * radius;

    public override void Place(Vector3 center, Quaternion turn)
    {
        base.Place(center, turn);
        axis = Vector3.Transform(toEnd, turn);
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 d = direction;
        result = Center + (Vector3.Dot(d, axis) < 0 ? -axis : axis) + d * (radius / d.Length());
    }

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        (normal, lambda) = (default, 0);
        Vector3 from = (Vector3)origin - Center, way = direction;
        float length = way.Length(), half = axis.Length();
        if (length == 0) return false;

        way /= length;
        var along = half > 0 ? axis / half : Vector3.Zero;
        float fromAlong = Vector3.Dot(from, along), wayAlong = Vector3.Dot(way, along);
        if ((from - along * Math.Clamp(fromAlong, -half, half)).LengthSquared() <= radius * radius) return true;

        // the side, then the ball at whichever end the ray passes
        float end = 0;
        if (half > 0)
        {
            Vector3 fromSide = from - along * fromAlong, waySide = way - along * wayAlong;
            float a = waySide.LengthSquared(), b = Vector3.Dot(fromSide, waySide), c = fromSide.LengthSquared() - radius * radius;
            float height;
            if (a > 1e-9f)
            {
                float root = b * b - a * c;
                if (root < 0) return false;

                float at = (-b - MathF.Sqrt(root)) / a;
                height = at < 0 ? fromAlong : fromAlong + wayAlong * at;
                if (MathF.Abs(height) <= half)
                {
                    if (at < 0) return false;

                    (lambda, normal) = (at / length, (fromSide + waySide * at) / radius);
                    return true;
                }
            }
            else height = -wayAlong;
            end = MathF.CopySign(half, height);
        }

        var fromBall = from - along * end;
        float middle = -Vector3.Dot(fromBall, way), rest = middle * middle - fromBall.LengthSquared() + radius * radius;
        if (rest < 0 || middle < 0) return false;

        float distance = middle - MathF.Sqrt(rest);
        (lambda, normal) = (distance / length, (fromBall + way * distance) / radius);
        return true;
    }

    protected override Vector3 Reach(Quaternion body) => Vector3.Abs(Vector3.Transform(axis, body)) + new Vector3(radius);

    protected override (float, JSymmetricMatrix) Weigh()
    {
        float half = axis.Length(), square = radius * radius;
        float ball = 4f / 3 * MathF.PI * square * radius, tube = MathF.PI * square * 2 * half;
        float about = .5f * tube * square + .4f * ball * square;
        float across = tube * (square / 4 + half * half / 3) + ball * (.4f * square + half * half + .75f * half * radius);
        var turn = half > 0 ? Quaternion.Between(Vector3.UnitY, axis) : Quaternion.Identity;
        return (ball + tube, Turned(new(across, about, across), turn));
    }
}

/// <summary>As if corners were wrapped in a tight foil.</summary>
sealed class HullPart(Collider collider, Vector3[] corners) : ConvexPart(collider)
{
    const float Thinnest = .005f;

    readonly Vector3[] placed = [.. corners];

    public override float Thickness
    {
        get
        {
            var reach = Reach(Quaternion.Identity);
            return MathF.Min(reach.X, MathF.Min(reach.Y, reach.Z)) / 2;
        }
    }

    public override void Place(Vector3 center, Quaternion turn)
    {
        var middle = Vector3.Zero;
        for (int i = 0; i < corners.Length; i++) middle += placed[i] = center + Vector3.Transform(corners[i], turn);
        base.Place(middle / corners.Length, turn);
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 d = direction;
        float most = float.NegativeInfinity;
        int best = 0;
        for (int i = 0; i < placed.Length; i++)
            if (Vector3.Dot(d, placed[i]) is var far && far > most) (most, best) = (far, i);
        result = placed[best];
    }

    protected override Vector3 Reach(Quaternion body)
    {
        var reach = Vector3.Zero;
        foreach (var corner in placed) reach = Vector3.Max(reach, Vector3.Abs(Vector3.Transform(corner - Center, body)));
        return reach;
    }

    public override void CalculateMassInertia(out JSymmetricMatrix inertia, out JVector com, out float mass)
    {
        ShapeHelper.CalculateMassInertia(this, out inertia, out com, out mass);
        var half = Reach(Quaternion.Identity);
        // nothing could turn what is flat, so it gets the mass of a thin box
        if (!(mass > .05f * half.X * half.Y * half.Z) || MathF.Min(half.X, MathF.Min(half.Y, half.Z)) < Thinnest)
            base.CalculateMassInertia(out inertia, out com, out mass);
    }

    protected override (float, JSymmetricMatrix) Weigh()
    {
        var half = Vector3.Max(Reach(Quaternion.Identity), new(Thinnest));
        var square = half * half;
        float volume = 8 * half.X * half.Y * half.Z;
        return (volume, Turned(volume / 3 * new Vector3(square.Y + square.Z, square.X + square.Z, square.X + square.Y), Quaternion.Identity));
    }
}
