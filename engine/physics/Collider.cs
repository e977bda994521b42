using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A shape that others touch: part of the body on its object or above it, or a static thing without one.</summary>
public abstract class Collider : Behaviour
{
    /// <summary>Metres.</summary>
    const float Tremble = 2e-4f;

    Presence presence;
    Body owner;
    // of its own where no body owns it
    RigidBody anchor;
    RigidBodyShape[] parts = [];
    Vector3 builtScale, placedAt;
    Quaternion placedTurn;
    bool shapeOld;

    int met = -1;

    /// <summary>Grows when the collider vanishes or appears, so that all that it touches is met anew.</summary>
    internal int Generation;
    internal HashSet<Collider> Ignored;

    /// <summary>Notices others without stopping them.</summary>
    public bool IsTrigger
    {
        get;
        set
        {
            if (field != value) Generation++;
            Change(ref field, value);
        }
    }

    /// <summary>Null for the common one.</summary>
    public PhysicsMaterial Material { get; set; }

    /// <summary>The body that it is a part of; null where it is static.</summary>
    public Body Body
    {
        get
        {
            if (!Running) return IsDestroyed || SceneObject is null ? null : GetAbove<Body>();

            Physics.Sync();
            return owner;
        }
    }

    /// <summary>The box around it in the world; without size while it is switched off.</summary>
    public Box Bounds
    {
        get
        {
            Physics.Sync();
            return parts.Length > 0 ? BoundsNow : SceneObject is null ? default : new(Transform.Position, Transform.Position);
        }
    }

    /// <summary>The point itself where it lies inside, or where the collider is switched off.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        Physics.Sync();
        float nearest = float.PositiveInfinity;
        var closest = point;
        var self = Jitter2.Collision.SupportPrimitives.CreatePoint();
        foreach (var part in parts)
        {
            if (!part.Distance(self, JQuaternion.Identity, point, out _, out var found, out _, out float distance)) return point;
            if (distance < nearest) (nearest, closest) = (distance, found);
        }
        return closest;
    }

    /// <summary>Of the box around it; the point itself where it lies inside.</summary>
    public Vector3 ClosestPointOfBounds(Vector3 point)
    {
        var bounds = Bounds;
        return Vector3.Clamp(point, bounds.Min, bounds.Max);
    }

    /// <summary>A ray that sees nothing but this collider.</summary>
    public bool Ray(Vector3 from, Vector3 direction, out Hit hit, float length = float.PositiveInfinity)
    {
        Physics.Sync();
        hit = default;
        direction = direction.Normalized;
        if (direction == Vector3.Zero) return false;

        foreach (var part in parts)
        {
            if (!part.RayCast(from, direction, out var normal, out float distance) || distance <= 0 || distance > length) continue;

            length = distance;
            hit = new() { Collider = this, Distance = distance, Normal = normal, Point = from + direction * distance };
        }
        return hit.Collider is not null;
    }

    internal RigidBodyShape[] Parts => parts;

    Box BoundsNow
    {
        get
        {
            Box all = default;
            for (int i = 0; i < parts.Length; i++)
            {
                parts[i].CalculateBoundingBox(parts[i].RigidBody.Orientation, parts[i].RigidBody.Position, out var box);
                Box one = new(box.Min, box.Max);
                all = i == 0 ? one : all.With(one);
            }
            return all;
        }
    }

    /// <summary>As <see cref="Body"/>, for those who know that the simulation is up to date.</summary>
    internal Body Owner => owner;

    /// <summary>The steps by which somebody on its object or its body's object could hear of what it touches.</summary>
    internal Steps Hears => owner is null ? SceneObject.Hears : SceneObject.Hears | owner.SceneObject.Hears;

    /// <summary>What the parts move with in the simulation.</summary>
    internal RigidBody Carrier => owner is null ? anchor : owner.Real;

    protected sealed override void OnEnable()
    {
        presence = Presence.Of(this);
        if (!presence.Colliders.Contains(this)) presence.Colliders.Add(this);
        presence.Note();
    }

    protected sealed override void OnDisable()
    {
        Generation++;
        presence.Note();
    }

    /// <summary>Takes a setting over that the parts depend on.</summary>
    protected void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value)) return;

        setting = value;
        ShapeChanged();
    }

    protected void ShapeChanged()
    {
        shapeOld = true;
        if (Running) presence.Note();
    }

    /// <summary>The body has become kinematic, or ceased to be.</summary>
    internal virtual void BodyChanged() { }

    /// <summary>The parts for an object of this size, or none where nothing would be left of them.</summary>
    /// <param name="center">Where triangles shall lie in the carrier; convex parts are placed later.</param>
    /// <param name="solid">Whether they have to be convex.</param>
    internal abstract RigidBodyShape[] Build(Vector3 scale, Vector3 center, Quaternion turn, bool solid);

    /// <summary>Where the parts lie from the object's place, along its own axes.</summary>
    internal virtual Vector3 CenterFor(Vector3 scale) => Vector3.Zero;

    /// <summary>Brings the simulation up to what the collider is and where its object stands now.</summary>
    internal void Follow(Body body)
    {
        if (!Running)
        {
            Remove();
            presence.Colliders.Remove(this);
            return;
        }

        var transform = Transform;
        Vector3 scale = transform.Scale, center = CenterFor(scale);
        var turn = Quaternion.Identity;
        if (body is not null && !ReferenceEquals(body.Transform, transform))
        {
            var back = body.Transform.Rotation.Inverted;
            center = Vector3.Transform(transform.Position + Vector3.Transform(center, transform.Rotation) - body.Transform.Position, back);
            turn = Quaternion.Normalize(back * transform.Rotation);
        }
        // what hangs on a body that goes about seems to tremble by what calculation loses
        bool moved = Vector3.DistanceSquared(center, placedAt) > Tremble * Tremble || MathF.Abs(Quaternion.Dot(turn, placedTurn)) < 1 - 3e-7f;
        if (moved) (placedAt, placedTurn) = (center, turn);

        if (shapeOld || scale != builtScale || !ReferenceEquals(body, owner) || parts.Length == 0 || moved && parts[0] is TrianglePart)
        {
            Remove();
            owner = body;
            shapeOld = false;
            builtScale = scale;
            parts = Build(scale, center, turn, body is { IsKinematic: false });
            Join();
        }
        else if (moved) PlaceParts();

        if (parts.Length == 0) return;

        if (owner is null) FollowAlone();
        if (Generation == met) return;

        // those who sleep have to meet it too
        met = Generation;
        owner?.WakeUp();
        Physics.WakeAround(BoundsNow);
    }

    internal void PlaceParts()
    {
        foreach (var part in parts)
        {
            if (part is not ConvexPart convex) return;

            convex.Place(owner is null ? placedAt : placedAt - owner.Center, placedTurn);
            if (convex.RigidBody is null) continue;

            convex.UpdateWorldBoundingBox();
            Physics.World.DynamicTree.Update(convex);
        }
    }

    void Join()
    {
        if (parts.Length == 0) return;

        PlaceParts();
        foreach (var part in parts) Physics.Parts.Add(part.ShapeId, (IPart)part);
        if (owner is null)
        {
            anchor = Physics.World.CreateRigidBody();
            anchor.Position = Transform.Position;
            anchor.Orientation = Transform.Rotation;
            anchor.MotionType = MotionType.Static;
        }
        else owner.Colliders.Add(this);
        Carrier.AddShapes(parts, MassInertiaUpdateMode.Preserve);
        owner?.WeighAgain();
    }

    void Remove()
    {
        if (parts.Length == 0) return;

        Physics.WakeAround(BoundsNow);
        foreach (var part in parts) Physics.Parts.Remove(part.ShapeId);
        if (owner is null) Physics.World.Remove(anchor);
        else
        {
            owner.Real.RemoveShapes(parts, MassInertiaUpdateMode.Preserve);
            owner.Colliders.Remove(this);
            owner.WeighAgain();
        }
        parts = [];
        anchor = null;
    }

    void FollowAlone()
    {
        Vector3 position = Transform.Position;
        var rotation = Transform.Rotation;
        if ((Vector3)anchor.Position == position && (Quaternion)anchor.Orientation == rotation
            || !float.IsFinite(position.LengthSquared() + rotation.LengthSquared())) return;

        Physics.WakeAround(BoundsNow);
        anchor.Position = position;
        anchor.Orientation = rotation;
        // a move wakes it, and then nothing would ever put it to sleep again
        anchor.SetActivationState(false);
        Physics.WakeAround(BoundsNow);
    }
}
