namespace Engine;

/// <summary>The bones of one kind of body at rest: standing at the origin, looking along +Z.</summary>
/// <remarks>Every bone's own axes are those of the body, so a turn means the same on all of them. A <see cref="Bone"/>
/// is a bone's number here; only human bodies have names for the numbers.</remarks>
/// <example><code>
/// new Skeleton("Hound",
/// [
///     new("Hips", null, new(0, .7f, -.3f)), new("Spine", "Hips", new(0, .72f, -.1f)), new("Tail", "Hips", new(0, .75f, -.4f), Tip: new(0, .5f, -.8f)),
///     new("Left Thigh", "Hips", new(-.1f, .65f, -.3f), IsLimb: true), new("Left Shank", "Left Thigh", ...), new("Left Paw", "Left Shank", ...),
/// ])
/// </code></example>
public partial class Skeleton : DataAsset
{
    readonly string[] names;
    readonly Bone?[] parents;
    readonly Bone[] order, others;
    /// <summary>Where each bone is in the order, and how many follow there that hang on it, itself counted.</summary>
    readonly int[] places, spans;
    readonly Vector3[] positions, tips;
    /// <summary>How the parts of a machine lie on each other at rest; null for a body, whose bones aren't turned.</summary>
    Vector3[] offsets, angles;

    /// <summary>What can be led to a goal: a human's legs and arms, in the order of <see cref="LimbGoal"/>.</summary>
    public SkeletonLimb[] Limbs { get; } = [];

    /// <summary>The pose at ease as a row of numbers, which clips mix.</summary>
    internal float[] Rest { get; private init; } = [];

    /// <summary>A body of any kind; what begins with "Left" gets its mirror image on the right.</summary>
    public Skeleton(string name, ReadOnlySpan<SkeletonBone> bones) : this(BothSides(bones)) => Name = name;

    Skeleton(SkeletonBone[] bones) : this([.. bones.Select(b => b.Name)],
        [.. bones.Select(b => b.Parent == null ? (Bone?)null : (Bone)Array.FindIndex(bones, p => p.Name == b.Parent))])
    {
        if (bones.Length > BoneCount) throw new ArgumentException($"a body has {BoneCount} bones at most");

        for (int i = 0; i < bones.Length; i++)
        {
            positions[i] = bones[i].Place;
            int next = Array.FindIndex(bones, b => b.Parent == bones[i].Name);
            tips[i] = bones[i].Tip ?? (next < 0 ? bones[i].Place : bones[next].Place);
        }
        Limbs = [.. Enumerable.Range(0, bones.Length).Where(i => bones[i].IsLimb).Select(i => new SkeletonLimb((Bone)i, Next((Bone)i), Next(Next((Bone)i))))];
        Rest = new float[bones.Length * Figure.NumbersOfBone];

        Bone Next(Bone bone) => (Bone)Array.IndexOf(parents, bone);
    }

    Skeleton(string[] names, Bone?[] parents)
    {
        (this.names, this.parents) = (names, parents);
        int count = names.Length;
        positions = new Vector3[count];
        tips = new Vector3[count];
        order = new Bone[count];
        places = new int[count];
        spans = new int[count];
        others = [.. names.Select((name, i) => Find(OtherSide(name)) ?? (Bone)i)];
        int at = 0;
        Follow(null);

        void Follow(Bone? parent)
        {
            for (int i = 0; i < count; i++)
            {
                if (parents[i] != parent) continue;

                order[places[i] = at++] = (Bone)i;
                Follow((Bone)i);
                spans[i] = at - places[i];
            }
        }
    }

    /// <summary>The parts of a machine, as they stand now below an object: clips move them by their names.</summary>
    public static Skeleton Of(SceneObject machine)
    {
        List<Transform> parts = [];
        Add(machine.Transform);
        Skeleton skeleton = new([.. parts.Select(p => p.Name)], [.. parts.Select(p => parts.IndexOf(p.Parent) is var at and >= 0 ? (Bone?)at : null)])
        {
            Name = machine.Name, Rest = new float[parts.Count * Figure.NumbersOfBone], offsets = [.. parts.Select(p => p.LocalPosition)],
            angles = [.. parts.Select(p => p.LocalAngles)],
        };
        for (int i = 0; i < parts.Count; i++) skeleton.positions[i] = skeleton.tips[i] = machine.Transform.ToLocalPoint(parts[i].Position);
        return skeleton;

        void Add(Transform above)
        {
            foreach (var part in above.Children)
            {
                parts.Add(part);
                Add(part);
            }
        }
    }

    public int Count => names.Length;
    public bool IsHuman => Proportions != null;

    /// <summary>All bones, each after its parent.</summary>
    public ReadOnlySpan<Bone> Order => order;

    public string BoneName(Bone bone) => names[(int)bone];
    public Bone? ParentOf(Bone bone) => parents[(int)bone];

    /// <summary>None when this body has no such bone.</summary>
    public Bone? Find(string name) => Array.IndexOf(names, name) is var at and >= 0 ? (Bone)at : null;

    /// <summary>What a body of this kind has for a human bone: the one of the same name.</summary>
    public Bone? Find(Bone human) => IsHuman ? human : (uint)human < BoneCount ? Find(humanNames[(int)human]) : null;

    /// <summary>The limb that begins with this bone; none when there isn't one.</summary>
    public LimbGoal? FindLimb(string upperBone) => Array.FindIndex(Limbs, l => names[(int)l.Upper] == upperBone) is var at and >= 0 ? (LimbGoal)at : null;

    /// <summary>Where the bone's joint lies at rest, seen from the ground below the body.</summary>
    public Vector3 Position(Bone bone) => positions[(int)bone];

    /// <summary>Where the bone ends at rest: at the next joint, or at the crown, the finger tips and the toe tips.</summary>
    public Vector3 Tip(Bone bone) => tips[(int)bone];

    /// <summary>From the parent's joint to the bone's own, at rest.</summary>
    public Vector3 Offset(Bone bone) =>
        offsets != null ? offsets[(int)bone] : ParentOf(bone) is { } parent ? Position(bone) - Position(parent) : Position(bone);

    /// <summary>How a part of a machine is turned at rest, seen from the part that carries it.</summary>
    internal Vector3 Angles(Bone bone) => angles?[(int)bone] ?? default;

    /// <summary>A bone and all that hang on it, each after its parent.</summary>
    internal ReadOnlySpan<Bone> Below(Bone bone) => order.AsSpan(places[(int)bone], spans[(int)bone]);

    /// <summary>The right one for a left one and the other way round; itself for one in the middle.</summary>
    internal Bone OtherSide(Bone bone) => others[(int)bone];

    /// <summary>The bones as objects, to hang under a body; everything that a template puts on a bone goes there.</summary>
    public SceneObject CreateBones()
    {
        var made = new SceneObject[Count];
        foreach (var bone in order)
        {
            made[(int)bone] = new(BoneName(bone)) { Position = Offset(bone) };
            if (ParentOf(bone) is { } parent) made[(int)parent].Add(made[(int)bone]);
        }
        return made[(int)order[0]];
    }

    static string OtherSide(string name) => name.StartsWith("Left ") ? "Right " + name[5..] : name.StartsWith("Right ") ? "Left " + name[6..] : name;

    static SkeletonBone[] BothSides(ReadOnlySpan<SkeletonBone> bones)
    {
        List<SkeletonBone> all = [];
        foreach (var bone in bones)
        {
            all.Add(bone);
            if (bone.Name.StartsWith("Left ")) all.Add(bone with
            {
                Name = OtherSide(bone.Name), Parent = OtherSide(bone.Parent), Place = Mirrored(bone.Place), Tip = bone.Tip is { } tip ? Mirrored(tip) : null
            });
        }
        return [.. all];

        static Vector3 Mirrored(Vector3 place) => place with { X = -place.X };
    }
}

/// <summary>A bone of a body that isn't human.</summary>
/// <param name="Parent">The bone that carries it; null for the first.</param>
/// <param name="Place">From the ground below the body; left is below 0.</param>
/// <param name="Tip">Where it ends, if not at the first bone that it carries.</param>
/// <param name="IsLimb">Begins a limb of three bones that can be led to a goal.</param>
public readonly record struct SkeletonBone(string Name, string Parent, Vector3 Place, Vector3? Tip = null, bool IsLimb = false);

/// <summary>Three bones that follow each other: thigh, shank and foot.</summary>
public readonly record struct SkeletonLimb(Bone Upper, Bone Middle, Bone End);
