namespace HollowHunt;

/// <summary>A thing in the making: pieces that each have one finish and can move by themselves.</summary>
public sealed class Model(float scale)
{
    internal readonly List<Piece> Pieces = [];

    /// <summary>A new piece; its shapes are measured from the thing itself, wherever the piece turns.</summary>
    /// <param name="name">A piece that moves with another is named after it: "Slide/Sights".</param>
    /// <param name="pivot">The point around which it turns.</param>
    /// <param name="grain">How coarsely it is worked against the thing as a whole: .5 for a small piece of a large one.</param>
    /// <param name="isFine">All specks: nobody misses them once the thing looks no larger than a thumb.</param>
    public Place Piece(string name, Finish finish, Vector3 pivot = default, float grain = 1, bool isFine = false)
    {
        Sculpture clay = new() { Scale = scale * grain, Corners = 9000, Levels = 7, Crisp = true, Hollows = finish.Dirt, Ridges = finish.Worn };
        Pieces.Add(new(name, finish, pivot, isFine ? () => [.. clay.Build().Take(4), new()] : clay.Build));
        return clay.From(-pivot);
    }

    /// <summary>A whole thing once more, beside the rest.</summary>
    internal void Copy(Thing thing, Vector3 by)
    {
        foreach (var piece in thing.Model.Pieces) Worn($"{piece.Name} {Pieces.Count}", piece.Finish.Material, () => piece.Meshes, corner => corner + by);
    }

    /// <summary>A piece that is the same on a body.</summary>
    /// <param name="place">Where each of its corners belongs.</param>
    internal void Worn(string name, Material material, Func<Mesh[]> meshes, Func<Vector3, Vector3> place) =>
        Pieces.Add(new(name, new(default, material, default, default), default, () => Array.ConvertAll(meshes(), mesh =>
        {
            Mesh still = new()
            {
                Name = mesh.Name, Positions = Array.ConvertAll(mesh.Positions, corner => place(corner)), Normals = mesh.Normals, Colors = mesh.Colors,
                Uvs = mesh.Uvs, Triangles = mesh.Triangles, Parts = mesh.Parts
            };
            still.Changed();
            return still;
        })));
}

/// <summary>A part of a thing that is all of one finish.</summary>
sealed class Piece(string name, Finish finish, Vector3 pivot, Func<Mesh[]> build)
{
    readonly Lazy<Mesh[]> meshes = new(build);

    public string Name => name;
    public Finish Finish => finish;
    public Mesh[] Meshes => meshes.Value;
    public bool IsSculpted => meshes.IsValueCreated;

    public void AddTo(SceneObject thing, bool seen)
    {
        int end = name.LastIndexOf('/');
        var above = end < 0 ? null : thing.Transform.Find(name[..end]);
        SceneObject piece = new(name[(end + 1)..]) { Position = pivot - PivotOf(thing, above) };
        if (seen) piece.Add(new MeshRenderer { Meshes = IsSculpted ? Meshes : [], Material = finish.Material, Grain = finish.Grain });
        (above != null ? above.SceneObject : thing).Add(piece);
    }

    static Vector3 PivotOf(SceneObject thing, Transform above)
    {
        var sum = Vector3.Zero;
        for (; above != null && above != thing.Transform; above = above.Parent) sum += above.LocalPosition;
        return sum;
    }
}
