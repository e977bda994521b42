/*
 * Walks the simulation's tree of bounding boxes for casts, overlaps and nearest points, and puts
 * the parts in its leaves to an exact test. Queries from outside a step first call Sync, so that
 * they see the objects as they stand now; Meets and IsFilled run during a step and take the tree
 * as it is. All, AllNear and Overlap leave their results in two shared lists, which have to be
 * read before another search empties them. Way tells how far along a cast a box begins, which
 * decides the branches worth following.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

// how casts and overlaps go through the tree of boxes that the simulation keeps of all parts
partial class Physics
{
    /// <summary>
    /// Room for the branches that still wait. Going down a level leaves at most one more waiting,
    /// so the room needed grows with the depth of the tree, not with the number of parts.
    /// </summary>
    const int MostBranches = 256;

    /// <summary>
    /// Filled by All and AllNear, while Overlap has a list of its own, so that All can call Overlap
    /// without losing what it gathers.
    /// </summary>
    static readonly List<Hit> hitsOnWay = [];
    static readonly List<Collider> collidersThere = [];

    /// <summary>
    /// Finds the nearest hit by shortening the length to each hit it accepts, so that boxes
    /// beginning farther away drop out. The attribute leaves the stack memory unzeroed, which holds
    /// as long as a branch is written before it is read.
    /// </summary>
    [SkipLocalsInit]
    internal static bool First<T>(T probe, Vector3 from, Vector3 direction, float length, int layers, bool triggers, out Hit hit) where T : struct, IProbe
    {
        hit = default;
        Sync();
        float size = direction.Length();
        // Written as a negation so that a length of NaN is refused along with negative ones. An
        // infinite length is allowed; the start and the direction have to be finite.
        if (world is null || !(length >= 0) || !float.IsFinite(size + from.LengthSquared())) return false;
        // Without a way to go, the cast becomes an overlap at the start. A ray has no extent and
        // overlaps nothing, so it finds nothing here.
        if (length == 0 || size == 0)
        {
            if (Overlap(probe, from, layers, triggers, true) == 0) return false;

            hit = Standing(collidersThere[0], from, direction);
            return true;
        }

        // From here on distances are in units of the world: direction (0, 0, 5) with length 10
        // reaches 10 far, not 50.
        direction /= size;
        Way way = new(from, direction, probe.Reach);
        var nodes = world.DynamicTree.Nodes;
        Span<(int Node, float Enter)> branches = stackalloc (int, float)[MostBranches];
        int count = 0, index = world.DynamicTree.Root;
        while (index != DynamicTree.NullNode)
        {
            ref readonly var node = ref nodes[index];
            // Only leaves carry a proxy; a node without one has two children.
            if (node.Proxy is null)
            {
                float left = way.Enter(nodes[node.Left].ExpandedBox), right = way.Enter(nodes[node.Right].ExpandedBox);
                // Enter gives NaN for a box that is missed, and a comparison with NaN is false, so
                // a miss is left out even when the length is infinite.
                bool goesLeft = left <= length, goesRight = right <= length;
                if (goesLeft && goesRight)
                {
                    // the nearer one is looked at first
                    branches[count++] = left <= right ? (node.Right, right) : (node.Left, left);
                    index = left <= right ? node.Left : node.Right;
                    continue;
                }
                if (goesLeft || goesRight)
                {
                    index = goesLeft ? node.Left : node.Right;
                    continue;
                }
            }
            else Look(Unsafe.As<RigidBodyShape>(node.Proxy), ref hit);

            index = DynamicTree.NullNode;
            // The length may have shrunk since a branch was put aside. If the left box begins at 2
            // and the right at 5, the right one waits; a hit at 3 on the left then drops it
            // unopened.
            while (count > 0 && index == DynamicTree.NullNode)
                if (branches[--count] is var (next, enter) && enter <= length) index = next;
        }
        return hit.Collider is not null;

        // Takes the hit by reference because a local function can't capture an out parameter. The
        // length and the probe are captured, so the shorter length and what a ray remembers of the
        // last body carry over to the next part.
        void Look(RigidBodyShape part, ref Hit hit)
        {
            // what is quicker to ask comes first
            bool isQuickToMeet = typeof(T) == typeof(RayProbe) && part is TrianglePart;
            // For a ray against a triangle the geometry is the cheaper question, so layer and
            // trigger are asked only after a hit. All other pairs are filtered first.
            if (!isQuickToMeet && !Sees(ColliderOf(part), layers, triggers)) return;
            if (!probe.Meets(part, from, direction, out float distance, out var point, out var normal) || distance > length) return;
            if (isQuickToMeet && !Sees(ColliderOf(part), layers, triggers)) return;

            length = distance;
            hit = new() { Collider = ColliderOf(part), Distance = distance, Point = point, Normal = normal };
        }
    }

    /// <summary>Leaves what it finds in <see cref="hitsOnWay"/>, each collider once.</summary>
    [SkipLocalsInit]
    static int All<T>(T probe, Vector3 from, Vector3 direction, float length, int layers, bool triggers, bool sorted) where T : struct, IProbe
    {
        hitsOnWay.Clear();
        Sync();
        float size = direction.Length();
        if (world is null || !(length >= 0) || !float.IsFinite(size + from.LengthSquared())) return 0;
        // Everything found here has distance 0, so nothing is sorted and the order is that of the
        // tree walk.
        if (length == 0 || size == 0)
        {
            Overlap(probe, from, layers, triggers, false);
            foreach (var collider in collidersThere) hitsOnWay.Add(Standing(collider, from, direction));
            return hitsOnWay.Count;
        }

        direction /= size;
        Way way = new(from, direction, probe.Reach);
        var nodes = world.DynamicTree.Nodes;
        Span<int> branches = stackalloc int[MostBranches];
        int count = 0;
        // An empty tree has no root to look up, so nothing is put aside and the loop ends at once.
        if (world.DynamicTree.Root != DynamicTree.NullNode) branches[count++] = world.DynamicTree.Root;
        while (count > 0)
        {
            ref readonly var node = ref nodes[branches[--count]];
            // Negated so that NaN, the sign of a miss, is skipped too; a plain greater-than would
            // let it through.
            if (!(way.Enter(node.ExpandedBox) <= length)) continue;

            if (node.Proxy is IPart part)
            {
                if (!Sees(part.Collider, layers, triggers) || !probe.Meets(part.Shape, from, direction, out float distance, out var point, out var normal)
                    || distance > length) continue;

                Hit hit = new() { Collider = part.Collider, Distance = distance, Point = point, Normal = normal };
                // A mesh has a part for each triangle, so its hits are merged into the nearest:
                // triangles at 4, 3 and 6 leave one entry at 3. The length isn't shortened, since
                // farther colliders are wanted as well.
                int known = part is TrianglePart ? IndexOf(part.Collider) : -1;
                if (known < 0) hitsOnWay.Add(hit);
                else if (distance < hitsOnWay[known].Distance) hitsOnWay[known] = hit;
                continue;
            }

            branches[count++] = node.Left;
            branches[count++] = node.Right;
        }
        // Equal distances are settled by Id, because the sort isn't stable and the order would
        // otherwise be left to chance.
        if (sorted) hitsOnWay.Sort(static (a, b) => a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Id.CompareTo(b.Collider.Id));
        return hitsOnWay.Count;
    }

    /// <summary>Leaves what it finds in <see cref="collidersThere"/>, each collider once.</summary>
    [SkipLocalsInit]
    static int Overlap<T>(T probe, Vector3 at, int layers, bool triggers, bool justOne) where T : struct, IProbe
    {
        collidersThere.Clear();
        Sync();
        if (world is null || !float.IsFinite(at.LengthSquared())) return 0;

        // For a ray the reach is zero and the box shrinks to a point.
        TreeBox box = new(at - probe.Reach, at + probe.Reach);
        var nodes = world.DynamicTree.Nodes;
        Span<int> branches = stackalloc int[MostBranches];
        int count = 0;
        if (world.DynamicTree.Root != DynamicTree.NullNode) branches[count++] = world.DynamicTree.Root;
        while (count > 0)
        {
            ref readonly var node = ref nodes[branches[--count]];
            if (TreeBox.Disjoint(node.ExpandedBox, box)) continue;

            if (node.Proxy is IPart part)
            {
                // The exact test comes last as the dearest. Once one triangle of a mesh is found,
                // its others are passed over without it.
                if (!Sees(part.Collider, layers, triggers) || part is TrianglePart && collidersThere.Contains(part.Collider)
                    || !probe.Overlaps(part.Shape, at)) continue;

                collidersThere.Add(part.Collider);
                if (justOne) break;
                continue;
            }

            branches[count++] = node.Left;
            branches[count++] = node.Right;
        }
        return collidersThere.Count;
    }

    /// <summary>Leaves what it finds in <see cref="hitsOnWay"/>, each collider once.</summary>
    [SkipLocalsInit]
    static void AllNear(Vector3 point, float reach, int layers, bool triggers)
    {
        hitsOnWay.Clear();
        Sync();
        if (world is null || !float.IsFinite(point.LengthSquared())) return;

        // A cube around the sphere of reach, so its corners let too much in: with reach 1, a point
        // at (.9, .9, .9) lies in the box but about 1.56 away. The comparison with reach below
        // sorts that out.
        TreeBox box = new(point - new Vector3(reach), point + new Vector3(reach));
        var nodes = world.DynamicTree.Nodes;
        var self = SupportPrimitives.CreatePoint();
        Span<int> branches = stackalloc int[MostBranches];
        int count = 0;
        if (world.DynamicTree.Root != DynamicTree.NullNode) branches[count++] = world.DynamicTree.Root;
        while (count > 0)
        {
            ref readonly var node = ref nodes[branches[--count]];
            if (TreeBox.Disjoint(node.ExpandedBox, box)) continue;

            if (node.Proxy is IPart part)
            {
                if (!Sees(part.Collider, layers, triggers)) continue;

                // within it there is no way to its surface
                if (!part.Shape.Distance(self, JQuaternion.Identity, point, out _, out var nearest, out _, out float distance))
                    (nearest, distance) = (point, 0);
                if (distance > reach) continue;

                Hit hit = new() { Collider = part.Collider, Distance = distance, Point = nearest, Normal = (point - (Vector3)nearest).Normalized };
                int known = part is TrianglePart ? IndexOf(part.Collider) : -1;
                if (known < 0) hitsOnWay.Add(hit);
                else if (distance < hitsOnWay[known].Distance) hitsOnWay[known] = hit;
                continue;
            }

            branches[count++] = node.Left;
            branches[count++] = node.Right;
        }
    }

    /// <summary>During the step: a ray that sees all solid parts but those of two bodies.</summary>
    [SkipLocalsInit]
    internal static bool Meets(Vector3 from, Vector3 direction, float length, RigidBodyShape not, RigidBodyShape nor, out Vector3 normal)
    {
        // Neither syncs nor normalizes: the direction has to be of length 1 for distances to
        // compare with the length. Each hit shortens the length, so the normal left at the end is
        // that of the nearest part.
        normal = default;
        Way way = new(from, direction, Vector3.Zero);
        var nodes = world.DynamicTree.Nodes;
        Span<int> branches = stackalloc int[MostBranches];
        int count = 0;
        branches[count++] = world.DynamicTree.Root;
        while (count > 0)
        {
            ref readonly var node = ref nodes[branches[--count]];
            if (!(way.Enter(node.ExpandedBox) <= length)) continue;

            if (node.Proxy is IPart part)
            {
                if (!IsInTheWay(part, not, nor) || !default(RayProbe).Meets(part.Shape, from, direction, out float distance, out _, out var found)
                    || distance > length) continue;

                (length, normal) = (distance, found);
                continue;
            }

            branches[count++] = node.Left;
            branches[count++] = node.Right;
        }
        // A hit has a normal that isn't zero, so zero stands for nothing met.
        return normal != default;
    }

    /// <summary>During the step: whether a point lies within something that never moves, other than two parts.</summary>
    [SkipLocalsInit]
    internal static bool IsFilled(Vector3 point, RigidBodyShape not, RigidBodyShape nor)
    {
        // A box without size, which leaves only the branches whose boxes contain the point.
        TreeBox box = new(point, point);
        var nodes = world.DynamicTree.Nodes;
        Span<int> branches = stackalloc int[MostBranches];
        int count = 0;
        branches[count++] = world.DynamicTree.Root;
        while (count > 0)
        {
            ref readonly var node = ref nodes[branches[--count]];
            if (TreeBox.Disjoint(node.ExpandedBox, box)) continue;

            if (node.Proxy is IPart part)
            {
                // Triangles are passed over, as a surface has no inside; so are kinematic and
                // dynamic bodies. The cheap questions stand before the exact test, and the first
                // part that holds the point settles it.
                if (part is ConvexPart && part.Shape.RigidBody.MotionType == MotionType.Static && IsInTheWay(part, not, nor) &&
                    NarrowPhase.PointTest(part.Shape, JMatrix.CreateFromQuaternion(part.Shape.RigidBody.Orientation), part.Shape.RigidBody.Position, point))
                    return true;
                continue;
            }

            branches[count++] = node.Left;
            branches[count++] = node.Right;
        }
        return false;
    }

    /// <summary>Whether it belongs to the surface on which something moves: leaves before a wall don't keep anybody from the wall.</summary>
    static bool IsInTheWay(IPart part, RigidBodyShape ground, RigidBodyShape mover) =>
        !part.Collider.IsTrigger && !IsOneOf(part.Shape, ground, mover)
            && !(mover is IPart { Collider: var who } && IgnoresLayers(part.Collider.SceneObject.Layer, who.SceneObject.Layer));

    /// <summary>
    /// Compares bodies, not parts, so the other parts of the same body are left out as well.
    /// </summary>
    static bool IsOneOf(RigidBodyShape part, RigidBodyShape one, RigidBodyShape other) =>
        ReferenceEquals(part.RigidBody, one.RigidBody) || ReferenceEquals(part.RigidBody, other.RigidBody);

    /// <summary>
    /// With layers 1 &lt;&lt; 3 only colliders on layer 3 pass. For Everything the scene object
    /// isn't looked up at all.
    /// </summary>
    static bool Sees(Collider collider, int layers, bool triggers) =>
        (triggers || !collider.IsTrigger) && (layers == Layers.Everything || Layers.Has(layers, collider.SceneObject.Layer));

    /// <summary>
    /// The cast isn't checked, so each part has to be a TrianglePart or a ConvexPart; a new kind of
    /// part needs its own case here.
    /// </summary>
    internal static Collider ColliderOf(RigidBodyShape part) => part is TrianglePart triangle ? triangle.Collider : Unsafe.As<ConvexPart>(part).Collider;

    /// <summary>
    /// The distance stays 0, and the point is where the probe stands, not a point on the collider.
    /// </summary>
    static Hit Standing(Collider collider, Vector3 at, Vector3 direction) => new() { Collider = collider, Point = at, Normal = -direction.Normalized };

    static int IndexOf(Collider collider)
    {
        for (int i = 0; i < hitsOnWay.Count; i++)
            if (ReferenceEquals(hitsOnWay[i].Collider, collider)) return i;
        return -1;
    }

    static int Copy<T>(List<T> found, Span<T> to)
    {
        int count = Math.Min(found.Count, to.Length);
        for (int i = 0; i < count; i++) to[i] = found[i];
        return count;
    }

    static int Copy<T>(List<T> found, List<T> to)
    {
        to.Clear();
        to.AddRange(found);
        return found.Count;
    }

    /// <summary>A straight way, ready to be held against many boxes.</summary>
    readonly struct Way(Vector3 from, Vector3 direction, Vector3 reach)
    {
        /// <summary>
        /// Added to the far distances, it makes the fourth one infinite so that it never limits
        /// them. The fourth near distance stays 0, which keeps the result from falling below 0 when
        /// the start is within the box.
        /// </summary>
        static readonly Vector128<float> noEnd = Vector128.Create(0, 0, 0, float.PositiveInfinity);

        // the fourth numbers are 0, as those of the boxes
        readonly Vector128<float> fromMin = (from + reach).AsVector128(), fromMax = (from - reach).AsVector128();
        // along an axis on which it doesn't move it takes nearly forever
        readonly Vector128<float> slowness = new Vector3(Slowness(direction.X), Slowness(direction.Y), Slowness(direction.Z)).AsVector128();

        /// <summary>
        /// Instead of dividing by zero, since 0 times infinity would give NaN. With 1e15, a start
        /// between the two sides gets a hugely negative and a hugely positive distance, which limit
        /// nothing; a start outside gets two huge ones of the same sign, which end in a miss.
        /// </summary>
        static float Slowness(float speed) => MathF.Abs(speed) < 1e-15f ? 1e15f : 1 / speed;

        /// <summary>How far it is to the box, 0 from within; without end where the way misses it.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public float Enter(in TreeBox box)
        {
            // Taking the reach into the start amounts to growing the box by it: from 0 along x
            // with reach 1, a box from 5 to 7 is entered at 4 and left at 8.
            Vector128<float> toMin = (box.VectorMin - fromMin) * slowness, toMax = (box.VectorMax - fromMax) * slowness;
            Vector128<float> near = Vector128.MinNative(toMin, toMax), far = Vector128.MaxNative(toMin, toMax) + noEnd;
            // The two shuffles, first by halves and then by neighbours, spread the largest near
            // distance and the smallest far one to all four places, so that reading the first is
            // enough.
            near = Vector128.MaxNative(near, Vector128.Shuffle(near, Vector128.Create(2, 3, 0, 1)));
            far = Vector128.MinNative(far, Vector128.Shuffle(far, Vector128.Create(2, 3, 0, 1)));
            near = Vector128.MaxNative(near, Vector128.Shuffle(near, Vector128.Create(1, 0, 3, 2)));
            far = Vector128.MinNative(far, Vector128.Shuffle(far, Vector128.Create(1, 0, 3, 2)));
            // It's a miss if one axis is entered after another is left: x from 4 to 8 and y from 9
            // to 10 give 9 > 8. A box behind the start has a negative far distance and fails
            // against the 0.
            return near.ToScalar() > far.ToScalar() ? float.NaN : near.ToScalar();
        }
    }
}
