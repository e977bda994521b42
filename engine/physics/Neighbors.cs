using System.Runtime.CompilerServices;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The parts that are near each other, in the order in which they came near, and where they touch.</summary>
/// <remarks>
/// The simulation's own list of them is in an order drawn by lot when the program starts, and the order of contacts
/// decides how a crowd moves. So it is told that nobody is near anybody, and gets the contacts from here.
/// </remarks>
static class Neighbors
{
    static readonly List<Pair> near = [];
    static readonly HashSet<Pair> known = [];
    // the simulation goes through what is left in its own list
    static bool met;

    /// <summary>The simulation has found two parts near each other; the answer is whether it may look after them itself.</summary>
    public static bool Offer(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB)
    {
        bool looksAhead = Physics.World is { } world && IsLookingAhead(world);
        if (met && !looksAhead || !Meetings.ArePossible(proxyA, proxyB)) return false;

        RigidBodyShape a = (RigidBodyShape)proxyA, b = (RigidBodyShape)proxyB;
        Pair pair = a.ShapeId < b.ShapeId ? new(a, b) : new(b, a);
        if (known.Add(pair)) near.Add(pair);
        return looksAhead;
    }

    /// <summary>Before a step: finds all contacts.</summary>
    public static void Meet(World world)
    {
        var nodes = world.DynamicTree.Nodes;
        int kept = 0;
        for (int i = 0; i < near.Count; i++)
        {
            var pair = near[i];
            var (a, b) = pair;
            // whoever wakes up is offered anew
            if (a.RigidBody is not { } bodyA || b.RigidBody is not { } bodyB || !bodyA.IsActive && !bodyB.IsActive)
            {
                known.Remove(pair);
                continue;
            }

            if (JBoundingBox.Disjoint(a.WorldBoundingBox, b.WorldBoundingBox))
            {
                if (TreeBox.Disjoint(nodes[NodeOf(a)].ExpandedBox, nodes[NodeOf(b)].ExpandedBox)) known.Remove(pair);
                else near[kept++] = pair;
                continue;
            }

            near[kept++] = pair;
            if (world.BroadPhaseFilter.Filter(a, b)) Touch(world, a, b);
        }
        near.RemoveRange(kept, near.Count - kept);
        met = true;
    }

    public static void EndMeeting() => met = false;

    static void Touch(World world, RigidBodyShape a, RigidBodyShape b)
    {
        ref var bodyA = ref a.RigidBody.Data;
        ref var bodyB = ref b.RigidBody.Data;
        if (bodyA.MotionType != Jitter2.Dynamics.MotionType.Dynamic && bodyB.MotionType != Jitter2.Dynamics.MotionType.Dynamic) return;
        if (a is TrianglePart below ? below.IsFarFrom(b) : b is TrianglePart above && above.IsFarFrom(a)) return;

        if (!NarrowPhase.MprEpa(a, b, bodyA.Orientation, bodyB.Orientation, bodyA.Position, bodyB.Position, out var pointA, out var pointB,
            out var normal, out float depth) ||
            !world.NarrowPhaseFilter.Filter(a, b, ref pointA, ref pointB, ref normal, ref depth)) return;

        CollisionManifold points = default;
        points.BuildManifold(a, b, pointA, pointB, normal);
        world.RegisterContact(a.ShapeId, b.ShapeId, a.RigidBody, b.RigidBody, normal, ref points);
    }

    static int NodeOf(IDynamicTreeProxy part) => part.NodePtr;

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "get_IsDiscoveringCcdContacts")]
    static extern bool IsLookingAhead(World world);

    readonly record struct Pair(RigidBodyShape A, RigidBodyShape B)
    {
        public bool Equals(Pair other) => ReferenceEquals(A, other.A) && ReferenceEquals(B, other.B);
        public override int GetHashCode() => (int)(A.ShapeId * 0x9E3779B1 ^ B.ShapeId * 0x85EBCA77);
    }
}
