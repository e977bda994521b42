using System.Runtime.CompilerServices;
using Jitter2;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>Gives every contact the friction and bounce of the two materials that meet.</summary>
static class Surfaces
{
    /// <summary>Slower than this nothing bounces, or resting things would tremble.</summary>
    const float SlowestBounce = 1;

    static readonly PhysicsMaterial common = new();

    /// <summary>Once contacts are found, before they push.</summary>
    public static void Prepare(World world)
    {
        foreach (ref var contact in world.RawData.ActiveContacts)
        {
            if (!Physics.Parts.TryGetValue(contact.Key.Key1, out var part1) || !Physics.Parts.TryGetValue(contact.Key.Key2, out var part2)) continue;
            if (!Meetings.Allowed(part1.Collider, part2.Collider))
            {
                // a rule has changed while they touched
                contact.UsageMask = 0;
                continue;
            }

            PhysicsMaterial a = part1.Collider.Material ?? common, b = part2.Collider.Material ?? common;
            contact.Friction = Join(a.Friction, b.Friction, a.FrictionCombine, b.FrictionCombine);
            float bounce = Join(a.Bounce, b.Bounce, a.BounceCombine, b.BounceCombine);
            if (bounce > 0) Bounce(ref contact, MathF.Min(bounce, 1));
        }
    }

    static float Join(float a, float b, Combine how, Combine otherwise) => (Combine)Math.Max((int)how, (int)otherwise) switch
    {
        Combine.Minimum => MathF.Min(a, b),
        Combine.Multiply => a * b,
        Combine.Maximum => MathF.Max(a, b),
        _ => (a + b) / 2,
    };

    static void Bounce(ref ContactData contact, float share)
    {
        ref var body1 = ref contact.Body1.Data;
        ref var body2 = ref contact.Body2.Data;
        for (int i = 0; i < 4; i++)
        {
            ref var point = ref Unsafe.Add(ref contact.Contact0, i);
            if ((contact.UsageMask & 1 << i) == 0 || (point.Flag & ContactData.Contact.Flags.NewContact) == 0) continue;

            var speed = SpeedAt(body2, point.RelativePosition2) - SpeedAt(body1, point.RelativePosition1);
            float together = -Vector3.Dot(speed, point.Normal);
            if (together > SlowestBounce) point.Bias = together * share;
        }
    }

    static Vector3 SpeedAt(in RigidBodyData body, Vector3 fromCenter) => body.Velocity + Vector3.Cross(body.AngularVelocity, fromCenter);
}
