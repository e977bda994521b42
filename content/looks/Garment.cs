namespace HollowHunt;

/// <summary>A piece of clothing or armour, a head of hair, a beard: cut for the survivor's body, moved by the same bones, and grown with its shape.</summary>
public sealed class Garment(string name, string part)
{
    public readonly string Name = name;
    /// <summary>What of the body lies below: it is hidden meanwhile.</summary>
    public readonly string Part = part;

    /// <summary>Hair that stands too high for a hat.</summary>
    public bool IsUpright { get; init; }

    public Action<Sculpture> Shape { get; init; }
    /// <summary>Steel that lies over the rest.</summary>
    public Action<Sculpture> Plates { get; init; }
    /// <summary>The colour that dyes change.</summary>
    public Color Dyed { get; init; }
    public Dye[] Dyes { get; init; } = [];

    /// <summary>What can be changed about it, in the order in which its meshes have it.</summary>
    public IEnumerable<string> Shapes => (Part is "Torso" or "Legs" ? Physique.Shapes : []).Concat(Dyes.Select(dye => dye.Name));

    public static readonly Material Steel = new() { Surface = SurfaceKind.Metal, Metal = .9f, Shine = .75f, Wear = .35f, Size = .5f };

    readonly Lock making = new();
    Mesh[] cloth, steel;

    public Mesh[] Cloth => Made(ref cloth, Shape);
    public Mesh[] Steels => Made(ref steel, Plates);

    Mesh[] Made(ref Mesh[] meshes, Action<Sculpture> shape)
    {
        if (shape == null) return [];

        lock (making)
        {
            if (meshes != null) return meshes;

            Sculpture work = new(Survivor.Creature.Skeleton) { Corners = 14000 };
            shape(work);
            meshes = work.Build();
            foreach (var mesh in meshes) mesh.Shapes = [.. mesh.Shapes, .. Dyes.Select(dye => MeshShape.Dye(dye.Name, mesh, Dyed, dye.Color))];
            return meshes;
        }
    }
}

/// <summary>A colour that players can choose.</summary>
public readonly record struct Dye(string Name, Color Color);
