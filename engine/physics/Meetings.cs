using System.Runtime.CompilerServices;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>Tells which parts that come near each other may touch, and remembers those of which one only notices the other.</summary>
sealed class Meetings : IBroadPhaseFilter
{
    /// <summary>Near each other in this step, and one of them a trigger.</summary>
    public static readonly List<(IPart, IPart)> Noticed = [];

    /// <summary>Asked once for each pair that comes near, so that large triggers don't drag everything along that they never notice.</summary>
    public static bool ArePossible(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB)
    {
        RigidBodyShape partA = Unsafe.As<RigidBodyShape>(proxyA), partB = Unsafe.As<RigidBodyShape>(proxyB);
        RigidBody bodyA = partA.RigidBody, bodyB = partB.RigidBody;
        if (ReferenceEquals(bodyA, bodyB)) return false;

        Collider a = Physics.ColliderOf(partA), b = Physics.ColliderOf(partB);
        // what nothing pushes stops nobody of its kind; who begins to be pushed is offered anew
        if (!a.IsTrigger && !b.IsTrigger) return bodyA.MotionType == MotionType.Dynamic || bodyB.MotionType == MotionType.Dynamic;

        return !Physics.IgnoresLayers(a.SceneObject.Layer, b.SceneObject.Layer);
    }

    public static bool Allowed(Collider a, Collider b)
    {
        if (Physics.IgnoresLayers(a.SceneObject.Layer, b.SceneObject.Layer)) return false;
        if (a.Ignored is not null && b.Ignored is not null && a.Ignored.Contains(b)) return false;

        Body bodyA = a.Owner, bodyB = b.Owner;
        return bodyA is not { Collides: false } && bodyB is not { Collides: false }
            && (bodyA?.Partners is null || bodyB is null || !bodyA.Partners.Contains(bodyB));
    }

    public bool Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB)
    {
        IPart partA = (IPart)proxyA, partB = (IPart)proxyB;
        Collider a = partA.Collider, b = partB.Collider;
        if (!Allowed(a, b)) return false;
        if (!a.IsTrigger && !b.IsTrigger) return true;

        // the furniture doesn't visit itself
        if ((a.Owner ?? b.Owner) is not null && ((a.Hears | b.Hears) & Steps.Triggers) != 0) Noticed.Add((partA, partB));
        return false;
    }
}
