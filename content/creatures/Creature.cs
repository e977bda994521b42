using Engine;

namespace HollowHunt;

/// <summary>One that walks: how it is built, moves and sounds.</summary>
public sealed class Creature(string name)
{
    public readonly string Name = name;

    /// <summary>What the card says about it.</summary>
    public string Description { get; init; }

    public Proportions Proportions { get; init; } = new();
    /// <summary>Gives the body its shape.</summary>
    public Action<Sculpture> Shape { get; init; }

    public Clip Stand { get; init; } = Clips.Loom;
    public Gait Walk { get; init; } = Prowls.Stalk;
    public Gait Chase { get; init; } = Prowls.Frenzy;
    public Throat Voice { get; init; } = new();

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
