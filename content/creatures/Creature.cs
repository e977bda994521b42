namespace HollowHunt;

/// <summary>One that walks: how it is built, moves and sounds.</summary>
public sealed class Creature : DataAsset
{
    public Creature(string name) => Name = name;

    /// <summary>What the card says about it.</summary>
    public string Description { get; init; }
    public RareType Rarity { get; init; }
    /// <summary>How many metres of it the picture on its card shows, from the top of the head down.</summary>
    public float Portrait { get; init; } = .8f;

    public Proportions Proportions { get; init; } = new();
    /// <summary>Gives the body its shape.</summary>
    public Action<Sculpture> Shape { get; init; }

    public Clip Stand { get; init; } = Clips.Loom;
    public Gait Walk { get; init; } = Prowls.Stalk;
    public Gait Chase { get; init; } = Prowls.Frenzy;
    /// <summary>What it does when it has found somebody, when it strikes, and when it has won.</summary>
    public Clip Greet { get; init; } = Clips.Roar;
    public Clip Attack { get; init; } = Clips.Slash;
    public Clip Kill { get; init; } = Clips.Seize;
    public Throat Voice { get; init; } = new();
    /// <summary>Heard at each of its steps, beside the ground.</summary>
    public Sound Tread { get; init; }
    /// <summary>What its victims see of it.</summary>
    public Face Face { get => field.Height > 0 ? field : Face.OfHead(Skeleton); init; }
    public Temper Temper { get; init; } = new();

    readonly Lock making = new();
    Mesh[] meshes;

    public Skeleton Skeleton => field ??= new(Proportions) { Name = Name };

    /// <summary>The body from its finest to its coarsest mesh; made or loaded when first asked for, on any thread.</summary>
    public Mesh[] Meshes
    {
        get
        {
            lock (making)
            {
                if (meshes != null) return meshes;

                Sculpture body = new(Skeleton);
                Shape(body);
                return meshes = body.Build();
            }
        }
    }
}

/// <summary>Where a face is: on which bone, how far its middle is from the joint, and how high it is in metres.</summary>
public readonly record struct Face(Bone Bone, Vector3 Middle, float Height)
{
    public static Face OfHead(Skeleton skeleton)
    {
        float skull = (skeleton.Tip(Bone.Head) - skeleton.Position(Bone.Head)).Y;
        return new(Bone.Head, new(0, .42f * skull, .3f * skull), skull);
    }
}
