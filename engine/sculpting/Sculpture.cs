using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A body or a thing made of shapes that melt into each other; measured from the ground, in metres.</summary>
public sealed class Sculpture(Skeleton skeleton = null) : Place
{
    /// <summary>Metres on a body; the deviation is how far a flat triangle may stay from the round surface.</summary>
    internal const float FinestCell = .0025f, CoarsestCell = .02f, Deviation = .0012f;

    /// <summary>Metres above its lowest point within which it stands on the ground, and those between two corners that stay there at any distance.</summary>
    const float Sole = .02f, Soles = .1f;

    /// <summary>Metres that a pixel measures at least on a body that is shown with each level, the finest first.</summary>
    static readonly float[] pixels = [0, .002f, .003f, .011f, .02f, .036f];

    /// <summary>How many times fewer corners each level has.</summary>
    const float Coarser = 2.5f;

    /// <summary>The bones that the shapes hang on; without them it is a thing that does not bend.</summary>
    public readonly Skeleton Skeleton = skeleton;

    /// <summary>How many times larger than a person it is: 3 for a tree, .2 for a cup. Its cells grow with it.</summary>
    public float Scale = 1;

    /// <summary>The most corners that the finest level may have; each further level has two fifths of the one before.</summary>
    public int Corners = 36000, Levels = 6;

    /// <summary>Cut instead of kneaded: flat sides and sharp edges.</summary>
    public bool Crisp;

    /// <summary>What gathers in hollows, and what shows where skin is stretched or an edge is worn; opacity says how strong.</summary>
    public Color Hollows, Ridges;

    internal readonly List<Stroke> Strokes = [];

    readonly List<(string Name, Stroke[] Strokes)> changes = [];

    /// <summary>The surface as it stands now.</summary>
    internal Field Field
    {
        get => field?.Strokes.Length == Strokes.Count ? field : field = new([.. Strokes], Scale);
        private set;
    }

    /// <summary>
    /// Another shape that the finished body can be blended towards: a belly, a jaw. What the work adds or carves leaves
    /// the body itself as it is.
    /// </summary>
    public void Change(string name, Action<Place> work)
    {
        int own = Strokes.Count;
        work(this);
        changes.Add((name, [.. Strokes[own..]]));
        Strokes.RemoveRange(own, Strokes.Count - own);
        // another stroke in place of these would be taken for them
        _ = Field;
    }

    /// <summary>The mesh in several levels of detail, the finest first; kept in the cache folder, from which each is read when it is first seen.</summary>
    public Mesh[] Build()
    {
        string file = CacheFile;
        bool isAwaited = Levels < 3 || Drawing.Painter == null || Background.HoldsGame;
        var meshes = MeshCache.Load(file, MakeAndKeep) ?? (isAwaited ? MakeAndKeep() : BuildFromAfar(MakeAndKeep));
        Field = null;
        return meshes;

        Mesh[] MakeAndKeep()
        {
            var made = Make();
            MeshCache.Save(file, made, Skeleton);
            return MeshCache.Load(file, MakeAndKeep) ?? made;
        }
    }

    /// <summary>Nobody waits for the finest level, which is only seen from close by: all others are made at once, from a coarser net.</summary>
    Mesh[] BuildFromAfar(Func<Mesh[]> make)
    {
        var around = Field.Bounds();
        var coarser = Background.Run(() => MakeLevels(1));
        Lazy<Mesh[]> all = new(make);
        awaited.Enqueue(all);
        Background.Prepare(MakeAwaited);

        // a thing is shown when it is there, and nobody waits for it; how large it is has to be known from then on
        Box? size = Skeleton == null ? coarser.Result[0].Bounds : null;

        var names = changes.Select(change => change.Name);
        Mesh finest = new(() => all.Value[0], names) { Coming = new(() => all.IsValueCreated, around, MayBeLate: true), Expected = size };
        return [finest, .. Enumerable.Range(0, Levels - 1).Select(i =>
            new Mesh(() => coarser.Result[i], names) { Coming = new(() => coarser.IsCompleted, around, MayBeLate: false) })];
    }

    /// <summary>Those that nobody waits for.</summary>
    static readonly ConcurrentQueue<Lazy<Mesh[]>> awaited = [];
    static bool isMaking;

    /// <summary>One after the other: each takes up to 200 MB while it is made.</summary>
    static void MakeAwaited()
    {
        while (!awaited.IsEmpty && !Interlocked.Exchange(ref isMaking, true))
        {
            try
            {
                while (awaited.TryDequeue(out var next)) _ = next.Value;
            }
            finally
            {
                Volatile.Write(ref isMaking, false);
            }
        }
    }

    internal string CacheFile =>
        MeshCache.PathFor(MemoryMarshal.AsBytes<Stroke>([.. Strokes, .. changes.SelectMany(c => c.Strokes)]), MemoryMarshal.AsBytes<float>(Settings()));

    /// <summary>All that shapes the mesh besides the strokes.</summary>
    float[] Settings()
    {
        List<float> all = [.. changes.Select(c => (float)c.Strokes.Length), Scale, Corners, Levels, Crisp ? 1 : 0, Hollows.R, Hollows.G, Hollows.B, Hollows.A,
            Ridges.R, Ridges.G, Ridges.B, Ridges.A];
        foreach (var bone in Skeleton == null ? [] : Skeleton.Order)
            all.AddRange([Skeleton.Position(bone).X, Skeleton.Position(bone).Y, Skeleton.Position(bone).Z]);
        return [.. all];
    }

    internal Mesh[] Make()
    {
        var levels = MakeLevels(0);
        Parallel.ForEach(levels, static level => Array.ForEach(level.Shapes, static shape => _ = shape.Change));
        return levels;
    }

    /// <param name="first">The level to begin with; without the finest, a coarser net will do.</param>
    Mesh[] MakeLevels(int first)
    {
        Field field = new([.. Strokes], Scale);
        var levels = MakeLevels(first, field);
        var changed = changes.ConvertAll(change => new Surface(this, new([.. Strokes, .. change.Strokes], Scale)));
        foreach (var level in levels)
        {
            Lazy<Vector3[]> outwards = new(() => Surface.Outwards(level));
            level.Shapes = [.. changed.Select((surface, i) => new MeshShape(changes[i].Name, () => surface.Towards(level, outwards.Value, Strokes.Count)))];
        }
        return levels;
    }

    Mesh[] MakeLevels(int first, Field field)
    {
        float grain = Scale * (1 << first);
        int most = (int)(Corners / MathF.Pow(Coarser, first));
        // fur needs no more corners than are kept
        var (corners, triangles) = Net(Crisp ? int.MaxValue : most * 4);
        // two sheets that meet in such large cells can't always be parted
        if (!Crisp && first == 0 && !Mending.IsClosed(corners.Length, triangles)) (corners, triangles) = Net(int.MaxValue);
        triangles = Mending.DropCrumbs(corners, triangles, MathF.Pow(FinestCell * Scale * 3, 3));
        corners = Mending.DropUnused(corners, triangles);

        Surface surface = new(this, field);
        Neighbours neighbours = new(corners.Length, triangles);
        for (int i = 0; i < 3; i++) surface.Relax(corners, neighbours);

        if (Crisp) return Cut(surface.Dress(corners, triangles), first);

        // The net is finer than needed, so that the corners worth keeping can be chosen.
        var colors = surface.Colors(corners);
        Simplifier simplifier = new(corners, colors, Array.ConvertAll(colors, color => color.A), triangles);
        triangles = simplifier.Reduce(most);
        var finest = surface.Dress(Mending.DropUnused(corners, triangles), triangles);

        var levels = new Mesh[Levels - first];
        levels[0] = finest;
        simplifier = new(finest.Positions, finest.Colors, StandsOn(finest.Positions), finest.Triangles);
        for (int i = 1; i < levels.Length; i++)
            levels[i] = CoarserThan(finest, simplifier, (int)(finest.Positions.Length / MathF.Pow(Coarser, i)),
                pixels[Math.Min(first + i, pixels.Length - 1)] * Scale);
        return levels;

        (Vector3[] Corners, int[] Triangles) Net(int plenty)
        {
            // paint on a flat side needs cells of its own
            SurfaceNet net = new(field, FinestCell * grain, (Crisp ? FinestCell * 4 : CoarsestCell) * grain, Deviation * grain, plenty);
            return (Mending.SplitPinches(net.Corners, net.Triangles), net.Triangles);
        }
    }

    /// <summary>Thin legs end where they did from afar, too: their lowest corners never go.</summary>
    float[] StandsOn(Vector3[] corners)
    {
        var care = new float[corners.Length];
        Array.Fill(care, 1);
        float low = corners.Min(static at => at.Y) + Sole * Scale, apart = Soles * Scale;
        foreach (var square in Enumerable.Range(0, corners.Length).Where(i => corners[i].Y < low)
            .GroupBy(i => (MathF.Floor(corners[i].X / apart), MathF.Floor(corners[i].Z / apart))))
            care[square.MinBy(i => corners[i].Y)] = float.PositiveInfinity;
        return care;
    }

    /// <summary>The levels of a thing with flat sides, from a net that is far too fine.</summary>
    Mesh[] Cut(Mesh net, int first)
    {
        // most of it goes quickly; what is left is looked at in peace
        while (net.Positions.Length > Corners * 6) net = Chosen(net, Over(net).Reduce(net.Positions.Length / 4, further: false));
        var simplifier = Over(net);
        var levels = new Mesh[Levels - first];
        for (int i = 0; i < levels.Length; i++)
        {
            int most = (int)(Corners / MathF.Pow(3, first + i));
            // from afar small things mix, from close by each is itself
            levels[i] = Creases.Sharpen(i > 0 ? CoarserThan(net, simplifier, most) : Chosen(net, simplifier.Reduce(most)));
        }
        return levels;

        // as it will be seen, with the shade in its corners
        Simplifier Over(Mesh mesh)
        {
            var looks = Array.ConvertAll(mesh.Colors, color => color * (.4f + .6f * color.A));
            return new(mesh.Positions, looks, Array.ConvertAll(looks, _ => 1f), mesh.Triangles, Deviation * Scale * .25f);
        }
    }

    static Mesh Chosen(Mesh net, int[] triangles)
    {
        int[] used = Mending.DropUnused([.. Enumerable.Range(0, net.Positions.Length)], triangles);
        return new()
        {
            Triangles = triangles, Positions = Array.ConvertAll(used, i => net.Positions[i]), Normals = Array.ConvertAll(used, i => net.Normals[i]),
            Colors = Array.ConvertAll(used, i => net.Colors[i]), Uvs = Array.ConvertAll(used, i => net.Uvs[i]),
        };
    }

    /// <summary>A mesh of some of another's corners, each with the mean look of all that it stands for, or it would glitter from afar.</summary>
    static Mesh CoarserThan(Mesh mesh, Simplifier simplifier, int most, float pixel = 0)
    {
        var triangles = simplifier.Reduce(most, pixel: pixel);
        int count = mesh.Positions.Length;
        var normals = new Vector3[count];
        var looks = new (Color Color, Vector2 Uv, int Count)[count];
        for (int i = 0; i < count; i++)
        {
            int stand = simplifier.StandIn(i);
            ref var look = ref looks[stand];
            var color = mesh.Colors[i];
            // Only what faces the same way: edges stay sharp.
            normals[stand] += mesh.Normals[i] * MathF.Max(Vector3.Dot(mesh.Normals[i], mesh.Normals[stand]) - .5f, 0);
            look = (new(look.Color.R + color.R, look.Color.G + color.G, look.Color.B + color.B, look.Color.A + color.A), look.Uv + mesh.Uvs[i], look.Count + 1);
        }

        int[] used = Mending.DropUnused([.. Enumerable.Range(0, count)], triangles);
        Mesh coarser = new()
        {
            Triangles = triangles, Positions = Array.ConvertAll(used, i => mesh.Positions[i]),
            Skin = mesh.Skin == null ? null : Array.ConvertAll(used, i => mesh.Skin[i]),
            Normals = Array.ConvertAll(used, i => normals[i].LengthSquared() > .01f ? Vector3.Normalize(normals[i]) : mesh.Normals[i]),
            Colors = Array.ConvertAll(used, i => looks[i].Color * (1f / looks[i].Count)), Uvs = Array.ConvertAll(used, i => looks[i].Uv / looks[i].Count),
        };
        coarser.Changed();
        return coarser;
    }
}
