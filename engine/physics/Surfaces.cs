/*
 * Sets friction and restitution on the solver's active contacts from the colliders' materials, and
 * makes bodies bounce. Prepare has to run before the contacts are solved: Bounce writes the
 * rebound straight into new contact points, but puts foreseen contacts, whose speed is already
 * gone, into slowed. BounceSlowed, which Physics.Step calls right after simulating, corrects those
 * velocities and empties the list.
 */
using System.Runtime.CompilerServices;
using Jitter2;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>Gives every contact the friction and bounce of the two materials that meet.</summary>
static class Surfaces
{
    /// <summary>Slower than this nothing bounces, or resting things would tremble.</summary>
    const float SlowestBounce = 1;

    static readonly List<(RigidBody, RigidBody, Vector3 Normal, float Apart)> slowed = [];

    /// <summary>Once contacts are found, before they push.</summary>
    public static void Prepare(World world)
    {
        foreach (ref var contact in world.RawData.ActiveContacts)
        {
            // Contacts of shapes that Physics.Parts doesn't know keep the values they have.
            if (!Physics.Parts.TryGetValue(contact.Key.Key1, out var part1) || !Physics.Parts.TryGetValue(contact.Key.Key2, out var part2)) continue;
            if (!Meetings.Allowed(part1.Collider, part2.Collider))
            {
                // a rule has changed while they touched
                contact.UsageMask = 0;
                continue;
            }

            PhysicsMaterial a = part1.Collider.Material ?? PhysicsMaterial.Common, b = part2.Collider.Material ?? PhysicsMaterial.Common;
            contact.Friction = Join(a.Friction, b.Friction, a.FrictionCombine, b.FrictionCombine);
            // The clamp keeps materials from giving back more speed than came in.
            contact.Restitution = Math.Clamp(Join(a.Bounce, b.Bounce, a.BounceCombine, b.BounceCombine), 0, 1);
            if (contact.Restitution > 0) Bounce(ref contact, part1, part2);
        }
    }

    /// <summary>After the step: throws back what was slowed down so that it just touches.</summary>
    public static void BounceSlowed()
    {
        foreach (var (body1, body2, normal, apart) in slowed)
        {
            ref var data1 = ref body1.Data;
            ref var data2 = ref body2.Data;
            // Only the shortfall is added: if 2 is wanted and the pair parts at 0, two bodies of
            // inverse mass 1 make an ease of 2, so each changes by 1 along the normal.
            float missing = apart - Vector3.Dot(data2.Velocity - data1.Velocity, normal);
            Vector3 ease1 = data1.InverseMassVector, ease2 = data2.InverseMassVector;
            float ease = Vector3.Dot(normal * normal, ease1 + ease2);
            // Ease is 0 when neither body can be moved along the normal, and must not be divided
            // by.
            if (missing <= 0 || ease == 0) continue;

            data1.Velocity -= (JVector)(normal * ease1 * (missing / ease));
            data2.Velocity += (JVector)(normal * ease2 * (missing / ease));
        }
        slowed.Clear();
    }

    static Vector3 SpeedBefore(Collider collider) => collider.Owner?.VelocityBefore ?? Vector3.Zero;

    /// <summary>
    /// The higher enum value wins, whichever side it comes from, so swapping the materials changes
    /// nothing.
    /// </summary>
    static float Join(float a, float b, Combine how, Combine otherwise) => (Combine)Math.Max((int)how, (int)otherwise) switch
    {
        Combine.Minimum => MathF.Min(a, b),
        Combine.Multiply => a * b,
        Combine.Maximum => MathF.Max(a, b),
        _ => (a + b) / 2,
    };

    static void Bounce(ref ContactData contact, IPart part1, IPart part2)
    {
        if ((contact.Contact0.Flag & ContactData.Contact.Flags.SkipWarmStart) != 0)
        {
            // foreseen, so its speed is gone already
            Vector3 normal = contact.Contact0.Normal;
            // Positive when the two near each other, as the normal points from the first to the
            // second. Coming at 4 with a restitution of .5 stores 2.
            float came = Vector3.Dot(SpeedBefore(part1.Collider) - SpeedBefore(part2.Collider), normal);
            if (came > SlowestBounce) slowed.Add((part1.Shape.RigidBody, part2.Shape.RigidBody, normal, came * contact.Restitution));
            return;
        }

        ref var body1 = ref contact.Body1.Data;
        ref var body2 = ref contact.Body2.Data;
        for (int i = 0; i < 4; i++)
        {
            ref var point = ref Unsafe.Add(ref contact.Contact0, i);
            if ((contact.UsageMask & 1 << i) == 0 || (point.Flag & ContactData.Contact.Flags.NewContact) == 0) continue;

            // Spin counts here: a turning body's surface moves even while its centre rests.
            var speed = SpeedAt(body2, point.RelativePosition2) - SpeedAt(body1, point.RelativePosition1);
            float together = -Vector3.Dot(speed, point.Normal);
            if (together > SlowestBounce) point.Bias = together * contact.Restitution;
        }
    }

    static Vector3 SpeedAt(in RigidBodyData body, Vector3 fromCenter) => body.Velocity + Vector3.Cross(body.AngularVelocity, fromCenter);
}
