namespace Engine;

/// <summary>A wide piece of ground whose kind changes from place to place: says what lies where.</summary>
public sealed class Terrain : Behaviour
{
    /// <summary>How far it goes along X and Z from where the object stands, in metres.</summary>
    public Vector2 Size = new(100, 100);
    /// <summary>For each kind of ground, how much of it lies in each cell: the first index counts along X, the second along Z.</summary>
    public float[][,] Layers = [];

    /// <summary>Which kind covers most of the ground at a place; the first of equals. Beyond the edge, what lies at the edge.</summary>
    public int LayerAt(Vector3 place)
    {
        var from = place - Transform.Position;
        int main = 0;
        float most = 0;
        for (int i = 0; i < Layers.Length; i++)
        {
            var layer = Layers[i];
            float share = layer[Cell(from.X / Size.X, layer.GetLength(0)), Cell(from.Z / Size.Y, layer.GetLength(1))];
            if (share > most) (main, most) = (i, share);
        }
        return main;
    }

    /// <summary>Shows the ground in the looks of its kinds, which run into each other where their shares do.</summary>
    /// <param name="ground">Its surface, measured from this object.</param>
    public MeshRenderer Dress(Mesh ground, params ReadOnlySpan<Material> kinds)
    {
        int corners = ground.Positions.Length;
        List<int> triangles = [.. ground.Triangles], parts = [];
        var colors = new Color[corners * kinds.Length];
        Array.Fill(colors, Color.White);
        var covered = Array.ConvertAll(ground.Positions, place => ShareAt(0, place));
        var looks = kinds.ToArray();
        for (int kind = 1; kind < kinds.Length; kind++)
        {
            looks[kind] = new(kinds[kind]) { Shader = Shader.Layer };
            parts.Add(triangles.Count);
            int first = corners * kind;
            for (int i = 0; i < corners; i++)
            {
                // so much over those before it that in the end each has its share
                float share = ShareAt(kind, ground.Positions[i]);
                covered[i] += share;
                colors[first + i] = Color.White.WithAlpha(covered[i] > 0 ? share / covered[i] : 0);
            }
            for (int i = 0; i < ground.Triangles.Length; i += 3)
            {
                int a = first + ground.Triangles[i], b = first + ground.Triangles[i + 1], c = first + ground.Triangles[i + 2];
                if (colors[a].A + colors[b].A + colors[c].A > .01f) triangles.AddRange([a, b, c]);
            }
        }

        Mesh mesh = new()
        {
            Name = ground.Name, Colors = colors, Triangles = [.. triangles], Parts = [.. parts],
            Positions = Often(ground.Positions, kinds.Length), Normals = Often(ground.Normals, kinds.Length), Uvs = Often(ground.Uvs, kinds.Length),
        };
        mesh.Changed();
        MeshRenderer shown = new() { Mesh = mesh, Materials = looks };
        SceneObject.Add(shown);
        return shown;

        static T[] Often<T>(T[] values, int times) => values == null ? null : [.. Enumerable.Repeat(values, times).SelectMany(v => v)];
    }

    /// <summary>How much of a kind lies at a place, running from the middle of one cell to that of the next.</summary>
    float ShareAt(int kind, Vector3 place)
    {
        if (kind >= Layers.Length) return 0;

        var layer = Layers[kind];
        int wide = layer.GetLength(0), deep = layer.GetLength(1);
        float x = Math.Clamp(place.X / Size.X * wide - .5f, 0, wide - 1), z = Math.Clamp(place.Z / Size.Y * deep - .5f, 0, deep - 1);
        int left = (int)x, near = (int)z, right = Math.Min(left + 1, wide - 1), far = Math.Min(near + 1, deep - 1);
        return Maths.Lerp(Maths.Lerp(layer[left, near], layer[right, near], x - left), Maths.Lerp(layer[left, far], layer[right, far], x - left), z - near);
    }

    static int Cell(float share, int count) => Math.Clamp((int)(share * count), 0, count - 1);
}
