namespace Engine;

/// <remarks>Bodies change their shape by weights from 0 to 100, and leave still copies behind.</remarks>
partial class SkinnedMeshRenderer
{
    [Setting] float[] shapes = [];

    /// <summary>For each level of detail that was seen since, the mesh as the weights make it.</summary>
    readonly List<(Mesh Of, Mesh Made, int Version)> shaped = [];
    int shapesVersion;

    /// <summary>-1 when there is no such shape.</summary>
    public int FindShape(string name) => Mesh == null ? -1 : Array.FindIndex(Mesh.Shapes, s => s.Name == name);

    /// <summary>How much of a shape the body has: 0 nothing, 100 all.</summary>
    public float GetShape(int index) => (uint)index < shapes.Length ? shapes[index] : 0;

    public void SetShape(int index, float weight)
    {
        if (index < 0 || GetShape(index) == weight) return;

        if (index >= shapes.Length) Array.Resize(ref shapes, index + 1);
        shapes[index] = weight;
        shapesVersion++;
        measured = null;
    }

    /// <summary>One of the meshes in the body's present shape.</summary>
    internal Mesh Shaped(Mesh mesh)
    {
        bool plain = true;
        for (int i = 0; i < Math.Min(shapes.Length, mesh.Shapes.Length); i++) plain &= shapes[i] == 0;
        if (plain) return mesh;

        int at = 0;
        while (at < shaped.Count && shaped[at].Of != mesh) at++;
        if (at == shaped.Count)
            shaped.Add((mesh, new()
            {
                Name = mesh.Name, Positions = new Vector3[mesh.Positions.Length], Normals = new Vector3[mesh.Positions.Length],
                Colors = mesh.Colors, Uvs = mesh.Uvs, Skin = mesh.Skin, Triangles = mesh.Triangles, Parts = mesh.Parts,
            }, -1));
        var (_, made, version) = shaped[at];
        if (version == shapesVersion) return made;

        shaped[at] = (mesh, made, shapesVersion);
        mesh.Positions.CopyTo(made.Positions, 0);
        mesh.Normals.CopyTo(made.Normals, 0);
        made.Colors = mesh.Colors;
        for (int i = 0; i < Math.Min(shapes.Length, mesh.Shapes.Length); i++)
        {
            if (shapes[i] == 0) continue;

            float share = shapes[i] / 100;
            var (moves, turns) = (mesh.Shapes[i].Moves, mesh.Shapes[i].Turns);
            for (int corner = 0; corner < moves.Length; corner++)
            {
                made.Positions[corner] += moves[corner] * share;
                made.Normals[corner] += turns[corner] * share;
            }
            if (mesh.Shapes[i].Colors is not { } colors) continue;

            if (made.Colors == mesh.Colors) made.Colors = [.. mesh.Colors];
            for (int corner = 0; corner < colors.Length; corner++) made.Colors[corner] = Color.Lerp(made.Colors[corner], colors[corner], share);
        }
        for (int corner = 0; corner < made.Normals.Length; corner++) made.Normals[corner] = made.Normals[corner].Normalized;
        made.Changed();
        return made;
    }

    /// <summary>
    /// The body as it stands now, as a mesh that doesn't bend any more: shown by an object at the same place, with the
    /// same turn and of size 1, it covers the body.
    /// </summary>
    /// <param name="level">0 for the finest of the meshes.</param>
    /// <param name="into">A copy of the same level made before, to be written over.</param>
    public Mesh StillCopy(int level = 0, Mesh into = null)
    {
        if (Meshes.Length == 0) return into ?? new();

        level = Math.Clamp(level, 0, Meshes.Length - 1);
        while (level < Meshes.Length - 1 && Meshes[level].IsLate) level++;
        var mesh = Shaped(Meshes[level]);
        int count = mesh.Positions.Length;
        into ??= new();
        if (into.Positions.Length != count) (into.Positions, into.Normals) = (new Vector3[count], new Vector3[count]);
        into.Name = mesh.Name;
        into.Colors = mesh.Colors;
        into.Uvs = mesh.Uvs;
        into.Triangles = mesh.Triangles;
        into.Parts = mesh.Parts;

        var rows = Rows;
        var (at, back) = (Transform.Position, Transform.Rotation.Inverted);
        for (int i = 0; i < count; i++)
        {
            var skin = mesh.Skin[i];
            Vector4 x = default, y = default, z = default;
            Take(rows, skin.Bone0, skin.Share0, ref x, ref y, ref z);
            Take(rows, skin.Bone1, skin.Share1, ref x, ref y, ref z);
            Take(rows, skin.Bone2, skin.Share2, ref x, ref y, ref z);
            Take(rows, skin.Bone3, skin.Share3, ref x, ref y, ref z);
            Vector4 place = new(mesh.Positions[i], 1), normal = new(mesh.Normals[i], 0);
            into.Positions[i] = Vector3.Transform(new Vector3(Vector4.Dot(x, place), Vector4.Dot(y, place), Vector4.Dot(z, place)) - at, back);
            into.Normals[i] = Vector3.Transform(new Vector3(Vector4.Dot(x, normal), Vector4.Dot(y, normal), Vector4.Dot(z, normal)), back).Normalized;
        }
        into.Changed();
        return into;

        static void Take(ReadOnlySpan<Vector4> rows, int bone, float share, ref Vector4 x, ref Vector4 y, ref Vector4 z)
        {
            x += rows[bone * 3] * share;
            y += rows[bone * 3 + 1] * share;
            z += rows[bone * 3 + 2] * share;
        }
    }
}
