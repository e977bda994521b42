using Jitter2;

namespace Engine;

/// <summary>The world of bodies and colliders: its rules, and how it keeps up with the objects of the scene.</summary>
/// <remarks>For the game's own thread. It makes no threads: a step of a crowded map takes a few milliseconds, and the
/// same game goes the same way every time. See <see cref="Neighbors"/> too.</remarks>
public static partial class Physics
{
    static World world;
    static readonly List<Presence> noted = [];
    static readonly int[] ignoredLayers = new int[32];

    internal static readonly Vector3 Earth = new(0, -9.81f, 0);

    /// <summary>Of this scene: the next one begins as on earth.</summary>
    public static Vector3 Gravity { get; set; } = Earth;

    /// <summary>While a component is told of a contact or a trigger: the collider of its own that the other one touches.</summary>
    public static Collider TouchedWith { get; internal set; }

    internal static World World => world ??= Create();

    /// <summary>By their number in the simulation.</summary>
    internal static readonly Dictionary<ulong, IPart> Parts = [];

    /// <summary>Bodies whose mass has to be spread anew.</summary>
    internal static readonly List<Body> ToWeigh = [];

    /// <summary>Bodies that were switched off or destroyed.</summary>
    internal static readonly List<Body> Leaving = [];

    /// <summary>The body whose object physics itself moves just now.</summary>
    internal static Body BeingPosed;

    /// <summary>Lets two colliders pass through each other for good.</summary>
    public static void Ignore(Collider a, Collider b, bool ignore = true)
    {
        if (a == null || b == null || ReferenceEquals(a, b)) return;

        if (ignore)
        {
            (a.Ignored ??= []).Add(b);
            (b.Ignored ??= []).Add(a);
        }
        else
        {
            a.Ignored?.Remove(b);
            b.Ignored?.Remove(a);
        }
    }

    public static bool Ignores(Collider a, Collider b) => a?.Ignored is { } ignored && ignored.Contains(b);

    /// <summary>Lets everything on one layer pass through everything on another.</summary>
    public static void IgnoreLayers(int a, int b, bool ignore = true)
    {
        ignoredLayers[a] = ignore ? ignoredLayers[a] | 1 << b : ignoredLayers[a] & ~(1 << b);
        ignoredLayers[b] = ignore ? ignoredLayers[b] | 1 << a : ignoredLayers[b] & ~(1 << a);
        if (world is not null) world.DynamicTree.Filter = Neighbors.Offer;
    }

    public static bool IgnoresLayers(int a, int b) => Layers.Has(ignoredLayers[a], b);

    internal static void Note(Presence presence) => noted.Add(presence);

    /// <summary>Brings the simulation up to the objects as they stand now.</summary>
    internal static void Sync()
    {
        if (noted.Count == 0 && ToWeigh.Count == 0) return;

        // bodies before their parts
        foreach (var presence in noted) presence.Body?.Follow();
        foreach (var presence in noted)
        {
            presence.Noted = false;
            presence.Owner = presence.FindOwner();
            for (int i = presence.Colliders.Count - 1; i >= 0; i--) Follow(presence.Colliders[i], presence.Owner);
        }
        foreach (var body in ToWeigh) body.Weigh();
        foreach (var body in Leaving) body.Leave();
        Leaving.Clear();
        ToWeigh.Clear();
        noted.Clear();
    }

    static void Follow(Collider collider, Body owner)
    {
        try
        {
            collider.Follow(owner);
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException)
        {
            // a shape that the simulation can't take must not stop all others
            Log.Exception(error, collider);
        }
    }

    /// <summary>Sleeping bodies don't notice by themselves that something came or went.</summary>
    internal static void WakeAround(Box box)
    {
        foreach (var real in world.RigidBodies.Inactive)
        {
            if (real.Tag is not Body) continue;

            foreach (var shape in real.Shapes)
                if (box.Grown(.05f).Touches(new(shape.WorldBoundingBox.Min, shape.WorldBoundingBox.Max)))
                {
                    real.SetActivationState(true);
                    break;
                }
        }
    }

    static World Create()
    {
        World created = new() { Gravity = Vector3.Zero, BroadPhaseFilter = new Meetings(), NarrowPhaseFilter = new Seams(), CcdIterations = 2 };
        created.DynamicTree.Filter = Neighbors.Offer;
        created.PreStep += _ => Neighbors.Meet(created);
        created.PreSubStep += _ =>
        {
            Neighbors.EndMeeting();
            Surfaces.Prepare(created);
        };
        created.PostSubStep += _ => Touches.Push(created);
        return created;
    }
}
