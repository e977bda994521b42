using System.Runtime.CompilerServices;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>Follows who touches whom, and tells those who listen when it begins, lasts and ends.</summary>
/// <remarks>
/// A collider that is switched off, destroyed or deactivated leaves without a word: whoever switches it off knows,
/// and a trigger may sleep without forgetting whom it has seen. When it comes back, everything enters anew.
/// </remarks>
static class Touches
{
    /// <summary>Closer than this, things touch.</summary>
    const float Close = .02f;

    static readonly Dictionary<(int, int, bool), Touch> all = [];
    // in the order in which they began
    static readonly List<Touch> lasting = [], ended = [], told = [];
    static int step;

    /// <summary>To be called before a step.</summary>
    public static void Begin() => step++;

    /// <summary>After each part of a step: adds up what the contacts pushed with.</summary>
    public static void Push(World world)
    {
        foreach (ref var data in world.RawData.ActiveContacts)
        {
            if (!IsHeard(data.Key, out var part1, out var part2)) continue;

            var impulse = Vector3.Zero;
            for (int i = 0; i < 4; i++)
            {
                ref var point = ref PointOf(ref data, i);
                if ((data.UsageMask & 1 << i) != 0 && point.Impulse > 0)
                    impulse += (Vector3)point.Normal * point.Impulse + (Vector3)point.Tangent1 * point.TangentImpulse1
                        + (Vector3)point.Tangent2 * point.TangentImpulse2;
            }
            if (impulse != Vector3.Zero) Meet(part1.Collider, part2.Collider, false).Push(part1, impulse);
        }
    }

    /// <summary>After the step.</summary>
    public static void Report(World world)
    {
        FindPoints(world);
        FindNoticed();
        Sort();

        foreach (var touch in ended) touch.Tell(Phase.Exit);
        foreach (var touch in told) touch.Tell(touch.Since == step ? Phase.Enter : Phase.Stay);
    }

    static void FindPoints(World world)
    {
        foreach (ref var data in world.RawData.ActiveContacts)
        {
            if (!IsHeard(data.Key, out var part1, out var part2)) continue;

            for (int i = 0; i < 4; i++)
            {
                // valid now, or solved in this step and parted again
                if ((data.UsageMask & 0x11 << i) == 0) continue;

                ref var point = ref PointOf(ref data, i);
                Vector3 normal = point.Normal;
                Vector3 at = data.Body1.Data.Position + point.RelativePosition1, otherAt = data.Body2.Data.Position + point.RelativePosition2;
                float gap = Vector3.Dot(otherAt - at, normal);
                if (gap < Close || point.Impulse > 0) Meet(part1.Collider, part2.Collider, false).Add(part1, part2, at, normal, gap);
            }
        }
    }

    static bool IsHeard(ArbiterKey pair, out IPart part1, out IPart part2)
    {
        part2 = null;
        return Physics.Parts.TryGetValue(pair.Key1, out part1) && Physics.Parts.TryGetValue(pair.Key2, out part2) &&
            ((part1.Collider.Hears | part2.Collider.Hears) & Steps.Contacts) != 0;
    }

    static ref ContactData.Contact PointOf(ref ContactData data, int index) => ref Unsafe.Add(ref data.Contact0, index);

    static void FindNoticed()
    {
        foreach (var (part1, part2) in Meetings.Noticed)
        {
            Collider first = part1.Collider, second = part2.Collider;
            // one triangle of a mesh is enough
            if (all.TryGetValue(KeyOf(first, second, true), out var known) && known.Seen == step && known.IsCurrent) continue;

            RigidBodyShape shape1 = part1.Shape, shape2 = part2.Shape;
            RigidBody body1 = shape1.RigidBody, body2 = shape2.RigidBody;
            if (IsWithin(shape1, shape2) || IsWithin(shape2, shape1)
                || NarrowPhase.Overlap(shape1, shape2, body1.Orientation, body2.Orientation, body1.Position, body2.Position)) Meet(first, second, true);
        }
        Meetings.Noticed.Clear();
    }

    /// <summary>A quick answer for most of those whom a large ball has around it.</summary>
    static bool IsWithin(RigidBodyShape part, RigidBodyShape other) =>
        other is CapsulePart ball && part is ConvexPart inner && ball.HasAround(inner.Middle);

    static Touch Meet(Collider first, Collider second, bool noticed)
    {
        var key = KeyOf(first, second, noticed);
        if (all.TryGetValue(key, out var touch) && touch.IsCurrent)
        {
            if (touch.Seen != step) touch.Renew(step);
            return touch;
        }

        if (touch is not null) lasting.Remove(touch);
        touch = new(first, second, noticed, step);
        touch.Renew(step);
        all[key] = touch;
        lasting.Add(touch);
        return touch;
    }

    static void Sort()
    {
        ended.Clear();
        told.Clear();
        int kept = 0;
        for (int i = 0; i < lasting.Count; i++)
        {
            var touch = lasting[i];
            // who has just been woken is looked at in the next step
            bool rested = touch.Rested;
            touch.Rested = touch.Rests;
            if (touch.IsCurrent && (touch.Seen == step || touch.Rested || rested || touch.IsClose))
            {
                lasting[kept++] = touch;
                if (touch.Seen == step || touch.Noticed) told.Add(touch);
                continue;
            }

            all.Remove(touch.Key);
            if (touch.IsCurrent) ended.Add(touch);
        }
        lasting.RemoveRange(kept, lasting.Count - kept);
    }

    static (int, int, bool) KeyOf(Collider a, Collider b, bool noticed) => a.Id < b.Id ? (a.Id, b.Id, noticed) : (b.Id, a.Id, noticed);

    enum Phase { Enter, Stay, Exit }

    sealed class Touch(Collider a, Collider b, bool noticed, int since)
    {
        readonly int generationA = a.Generation, generationB = b.Generation;
        // where they touched last; unknown to triggers
        RigidBodyShape shape1, shape2;
        readonly Contact seenByA = noticed ? null : new(a, b), seenByB = noticed ? null : new(b, a);

        public (int, int, bool) Key => KeyOf(a, b, noticed);
        public bool Noticed => noticed;
        public int Since => since;
        public int Seen { get; private set; }

        /// <summary>Neither was switched off in between.</summary>
        public bool IsCurrent => a.Running && b.Running && a.Generation == generationA && b.Generation == generationB;

        /// <summary>Nothing has moved, so the simulation didn't look.</summary>
        public bool Rests => a.Carrier is { IsActive: false } or null && b.Carrier is { IsActive: false } or null;

        /// <summary>Nothing had moved in the step before.</summary>
        public bool Rested { get; set; }

        /// <summary>Parted by no more than what a landing body hovers before it settles.</summary>
        public bool IsClose => shape1 is { RigidBody: { } body1 } && shape2 is { RigidBody: { } body2 } &&
            (!NarrowPhase.Distance(shape1, shape2, body1.Orientation, body2.Orientation, body1.Position, body2.Position, out _, out _, out _, out float gap)
                || gap < Close);

        public void Renew(int step)
        {
            Seen = step;
            if (noticed) return;

            seenByA.Renew();
            seenByB.Renew();
            (seenByA.Velocity, seenByB.Velocity) = (a.Owner?.VelocityBefore ?? Vector3.Zero, b.Owner?.VelocityBefore ?? Vector3.Zero);
            seenByA.RelativeVelocity = seenByB.Velocity - seenByA.Velocity;
            seenByB.RelativeVelocity = -seenByA.RelativeVelocity;
        }

        /// <param name="impulse">What pushed the second one; the first one was pushed back.</param>
        public void Push(IPart first, Vector3 impulse)
        {
            if (!ReferenceEquals(first.Collider, a)) impulse = -impulse;
            seenByA.Impulse -= impulse;
            seenByB.Impulse += impulse;
        }

        /// <param name="normal">From the first one towards the second.</param>
        public void Add(IPart first, IPart second, Vector3 at, Vector3 normal, float gap)
        {
            (shape1, shape2) = (first.Shape, second.Shape);
            if (!ReferenceEquals(first.Collider, a)) normal = -normal;
            seenByA.Add(new(at, -normal, gap));
            seenByB.Add(new(at, normal, gap));
        }

        public void Tell(Phase phase)
        {
            Tell(phase, a, b, seenByA);
            Tell(phase, b, a, seenByB);
        }

        void Tell(Phase phase, Collider own, Collider other, Contact contact)
        {
            if (!IsCurrent) return;

            Physics.TouchedWith = own;
            var body = own.Owner;
            Tell(own.SceneObject, phase, other, contact);
            if (body is not null && !ReferenceEquals(body.SceneObject, own.SceneObject) && IsCurrent) Tell(body.SceneObject, phase, other, contact);
        }

        void Tell(SceneObject listeners, Phase phase, Collider other, Contact contact)
        {
            var wanted = noticed ? phase == Phase.Stay ? Steps.TriggerStay : Steps.Triggers : phase == Phase.Stay ? Steps.ContactStay : Steps.Contacts;
            if ((listeners.Hears & wanted) == 0) return;

            var components = listeners.OwnComponents;
            for (int i = 0; i < components.Count; i++)
            {
                if (components[i] is not Behaviour { Running: true } listener || (StepLookup.Of(listener) & wanted) == 0) continue;

                try
                {
                    if (noticed)
                        switch (phase)
                        {
                            case Phase.Enter: listener.TriggerEnter(other); break;
                            case Phase.Stay: listener.TriggerStay(other); break;
                            default: listener.TriggerExit(other); break;
                        }
                    else
                        switch (phase)
                        {
                            case Phase.Enter: listener.ContactEnter(contact); break;
                            case Phase.Stay: listener.ContactStay(contact); break;
                            default: listener.ContactExit(contact); break;
                        }
                }
                catch (Exception error)
                {
                    Log.Exception(error, listener);
                }
            }
        }
    }
}
