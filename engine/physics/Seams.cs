using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>Lets things slide over surfaces made of many pieces as if they were one: nothing catches on an edge that lies within the surface.</summary>
sealed class Seams : INarrowPhaseFilter
{
    /// <summary>Normals closer than this are the same; about 1.5 degrees.</summary>
    const float SameWay = .9997f;

    /// <summary>How far beyond an edge the surface is looked for, and how much higher or lower it may go on there.</summary>
    const float Beyond = .02f, SameHeight = .012f;

    /// <summary>How far within a face it is asked whether something covers it.</summary>
    const float FromEdge = .03f;

    /// <summary>Slower than this, catching on an edge isn't felt.</summary>
    const float SlowestCatch = .3f;

    public bool Filter(RigidBodyShape shapeA, RigidBodyShape shapeB, ref JVector pointA, ref JVector pointB, ref JVector normal, ref float penetration)
    {
        bool aMoves = shapeA.RigidBody.MotionType == Jitter2.Dynamics.MotionType.Dynamic,
            bMoves = shapeB.RigidBody.MotionType == Jitter2.Dynamics.MotionType.Dynamic;
        // from what is hit towards what hits it
        return (aMoves, bMoves) switch
        {
            (true, false) => Smooth(shapeB, shapeA, ref pointB, ref pointA, ref normal, -1, ref penetration),
            (false, true) => Smooth(shapeA, shapeB, ref pointA, ref pointB, ref normal, 1, ref penetration),
            _ => true,
        };
    }

    static bool Smooth(RigidBodyShape ground, RigidBodyShape mover, ref JVector groundPoint, ref JVector moverPoint, ref JVector normal,
        int sign, ref float penetration)
    {
        Vector3 way = normal * sign, at = groundPoint;
        Vector3 face, smooth;
        if (ground is TrianglePart triangle)
        {
            face = Vector3.Transform(triangle.Normal, ground.RigidBody.Orientation);
            float facing = Vector3.Dot(way, face);
            if (facing > SameWay) return true;
            // pushed out through the back
            if (facing < -.1f) return false;

            smooth = triangle.SmoothAt(at, way, face, out bool open);
            if (open && GoesOn(ground, mover, at, way, face)) smooth = face;
        }
        else if (ground is BoxPart box)
        {
            face = box.FaceTowards(way);
            if (Vector3.Dot(way, face) > SameWay) return !IsCovered(box, mover, at, way);
            if (!GoesOn(ground, mover, at, way, face)) return true;

            smooth = face;
        }
        else return true;

        if (Vector3.Dot(smooth, way) > SameWay) return true;

        // the same touch, seen along the surface's own normal
        Quaternion turn = mover.RigidBody.Orientation;
        mover.SupportMap(Vector3.Transform(-smooth, turn.Inverted), out var deepest);
        Vector3 point = mover.RigidBody.Position + (JVector)Vector3.Transform(deepest, turn);
        float depth = Vector3.Dot(at - point, smooth);
        if (depth < 0) return false;

        moverPoint = point;
        groundPoint = point + smooth * depth;
        normal = smooth * sign;
        penetration = depth;
        return true;
    }

    /// <summary>Whether the surface of another collider continues a face beyond its edge.</summary>
    static bool GoesOn(RigidBodyShape ground, RigidBodyShape mover, Vector3 edge, Vector3 way, Vector3 face)
    {
        var outwards = way.OnPlane(face).Normalized;
        return Physics.Meets(edge + outwards * Beyond + face * SameHeight, -face, 2 * SameHeight, ground, mover, out var normal)
            && Vector3.Dot(normal, face) > SameWay;
    }

    /// <summary>Whether another collider lies so close before a face that nothing can come from there.</summary>
    /// <remarks>A ramp at the foot of a wall doesn't cover the wall: the face has to be covered at the mover's own height too.</remarks>
    static bool IsCovered(BoxPart ground, RigidBodyShape mover, Vector3 at, Vector3 way)
    {
        // what rests isn't worth the search
        Vector3 speed = mover.RigidBody.Velocity;
        if (Vector3.Dot(speed, way) > -SlowestCatch || !Physics.IsFilled(at + way * Beyond, ground, mover)) return false;

        var opposite = ground.Nearest(mover.RigidBody.Position, FromEdge);
        return Physics.IsFilled(opposite - way * Vector3.Dot(opposite - at, way) + way * Beyond, ground, mover);
    }
}
