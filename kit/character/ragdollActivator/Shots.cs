/*
 * Tests lines against the limbs of animated characters by geometry instead of physics. Meets first
 * casts a ray that goes on through main colliders standing for limbs, then lets each enabled body
 * in the shared list offer a nearer limb through MeetsLimb and MeetsCapsule. Touches compares
 * something long with the limbs of one character. Both depend on LimbsCount, and so on
 * MeasureLimbs, which OnStart runs after TakeBuiltLimbs.
 */
namespace Qorvel;

/// <summary>Shots and looks meet the limbs of an animated body, and fly through the room around them that it walks in.</summary>
public partial class ragdollActivator
{
    /// <summary>Clothes and muscles around a limb; and how near to it somebody is who touches it already.</summary>
    const float Around = .02f, AtIt = .001f;

    static readonly List<ragdollActivator> bodies = [];

    bool limbsAreRound;
    float farthest;

    protected override void OnEnable() => bodies.Add(this);
    protected override void OnDisable() => bodies.Remove(this);

    /// <summary>Like a ray, but what stands there is as slim as it looks.</summary>
    /// <param name="spared">Isn't in his own way.</param>
    public static bool Meets(Vector3 from, Vector3 direction, out Hit hit, float length, int layers, bool triggers, SceneObject spared = null)
    {
        const float past = .01f;
        direction = direction.Normalized;
        float begin = 0;
        bool found;
        // begin adds up what earlier rays have covered. If such a collider is met at 2 of 10, the
        // next ray starts at 2.01 with 7.99 left, and a wall 3 further on is reported at 5.01.
        while ((found = Physics.Ray(from + direction * begin, direction, out hit, length - begin, layers, triggers)) && IsRoomAroundLimbs(hit.Collider))
            begin += hit.Distance + past;
        if (found) hit.Distance += begin;
        // Each body is asked up to the nearest hit so far, so the order of the list matters for
        // ties alone.
        foreach (var body in bodies)
            if (body.SceneObject != spared && body.LimbsCount && Layers.Has(layers, body.SceneObject.Layer)
                && body.MeetsLimb(from, direction, found ? hit.Distance : length, out var limb)) (hit, found) = (limb, true);
        return found;
    }

    /// <summary>It stands for a body whose limbs are met one by one.</summary>
    public static bool IsRoomAroundLimbs(Collider met) => met is CapsuleCollider && met.SceneObject.Get<ragdollActivator>() is { LimbsCount: true } body
        && body.mainCollider == met;

    /// <summary>The limb that something long is nearest to.</summary>
    /// <param name="skin">Where it touches.</param>
    /// <param name="middle">Of the limb.</param>
    /// <returns>False for whoever has no limbs of his own, or has fallen.</returns>
    public static bool Touches(SceneObject character, Vector3 from, Vector3 to, out Vector3 skin, out Vector3 middle)
    {
        const int samples = 5;
        skin = middle = default;
        if (character?.Get<ragdollActivator>() is not { LimbsCount: true } body) return false;

        float least = float.PositiveInfinity;
        foreach (var part in body.colliderBodyParts)
        {
            if (part == null) continue;

            var shape = (CapsuleCollider)part;
            var (center, axis) = AxisOf(shape);
            for (int i = 0; i < samples; i++)
            {
                var point = Vector3.Lerp(from, to, i / (samples - 1f));
                float share = axis == Vector3.Zero ? 0 : Math.Clamp(Vector3.Dot(point - center, axis) / axis.LengthSquared(), -1, 1);
                var way = point - center - axis * share;
                // Counted from the skin and negative inside the limb, so the deepest sample wins.
                float far = way.Length() - shape.Radius;
                if (far >= least) continue;

                least = far;
                middle = center;
                skin = center + axis * share + way.Normalized * shape.Radius;
            }
        }
        return !float.IsInfinity(least);
    }

    /// <summary>
    /// The axis is half the straight part, so center minus and plus axis are the middles of the
    /// round ends. Height .5 and radius .1 give .15; a capsule no longer than its two ends gives
    /// zero, a ball.
    /// </summary>
    static (Vector3 Center, Vector3 Axis) AxisOf(CapsuleCollider shape) =>
        (shape.Transform.ToWorldPoint(shape.Center), shape.Transform.Rotation * Axes[(int)shape.Axis] * MathF.Max(shape.Height / 2 - shape.Radius, 0));

    bool LimbsCount => limbsAreRound && currentState == ragdollState.animated && currentExtraRagdollsInfo is null && mainCollider is { Enabled: true };

    void MeasureLimbs()
    {
        // The casts to CapsuleCollider in Touches and MeetsLimb rest on this test. TrueForAll
        // would accept an empty list, hence the count.
        limbsAreRound = colliderBodyParts.Count > 0 && mainCollider != null && colliderBodyParts.TrueForAll(static part => part is CapsuleCollider);
        farthest = mainCollider is CapsuleCollider room ? MathF.Max(room.Height, 1) * .8f : 0;
    }

    bool MeetsLimb(Vector3 from, Vector3 direction, float length, out Hit hit)
    {
        hit = default;
        // A ball around the body sorts out distant rays before the limbs are tried. With a height
        // of 1.8, farthest is 1.44 and the middle lies .9 up, half the height.
        var middle = Transform.Position + Transform.Up * (farthest * .625f);
        float along = Math.Clamp(Vector3.Dot(middle - from, direction), 0, length);
        if (Vector3.DistanceSquared(from + direction * along, middle) > farthest * farthest) return false;

        float nearest = length;
        foreach (var part in colliderBodyParts)
        {
            if (part == null) continue;

            var shape = (CapsuleCollider)part;
            var (center, axis) = AxisOf(shape);
            if (!MeetsCapsule(from, direction, center - axis, center + axis, shape.Radius + Around, out float far) || far >= nearest) continue;

            nearest = far;
            var point = from + direction * far;
            float share = axis == Vector3.Zero ? 0 : Math.Clamp(Vector3.Dot(point - center, axis) / axis.LengthSquared(), -1, 1);
            // The collider is the character's main one, not the limb's, so the hit leads to the
            // character.
            hit = new() { Collider = mainCollider, Point = point, Normal = (point - center - axis * share).Normalized, Distance = far };
        }
        return hit.Collider is not null;
    }

    static readonly Vector3[] Axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];

    /// <summary>From outside; whoever stands within a limb doesn't meet it.</summary>
    static bool MeetsCapsule(Vector3 from, Vector3 direction, Vector3 end1, Vector3 end2, float radius, out float far)
    {
        Vector3 axis = end2 - end1, to = from - end1;
        float length = Vector3.Dot(axis, axis), turned = Vector3.Dot(axis, direction), begins = Vector3.Dot(axis, to);
        float a = length - turned * turned, b = length * Vector3.Dot(to, direction) - begins * turned,
            c = length * Vector3.Dot(to, to) - begins * begins - radius * radius * length, root = b * b - a * c;
        far = 0;
        if (root < 0) return false;

        if (a > 1e-9f)
        {
            far = (-b - MathF.Sqrt(root)) / a;
            // The place along the axis, from 0 at end1 to length at end2; beyond either, the round
            // end on that side is tested instead.
            float on = begins + far * turned;
            if (on > 0 && on < length) return far > AtIt;

            to = on <= 0 ? to : from - end2;
        }
        // one of the round ends
        b = Vector3.Dot(direction, to);
        root = b * b - Vector3.Dot(to, to) + radius * radius;
        far = -b - MathF.Sqrt(MathF.Max(root, 0));
        return root > 0 && far > AtIt;
    }
}
