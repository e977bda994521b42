namespace Engine;

/// <summary>Lets flat sides look flat: each face gives its direction to its corners, the larger the more, but never across a crease.</summary>
static class Creases
{
    /// <summary>The cosine of the angle from which on an edge is sharp.</summary>
    const float Sharp = .77f;

    /// <summary>Its surface, with corners on a crease once for each of its sides.</summary>
    public static Mesh Sharpen(Mesh mesh)
    {
        var triangles = mesh.Triangles;
        int count = mesh.Positions.Length;
        var faces = new Vector3[triangles.Length / 3];
        for (int i = 0; i < faces.Length; i++)
        {
            Vector3 a = mesh.Positions[triangles[i * 3]], b = mesh.Positions[triangles[i * 3 + 1]], c = mesh.Positions[triangles[i * 3 + 2]];
            faces[i] = Vector3.Cross(b - a, c - a);
        }

        Neighbours around = new(count, triangles);
        List<int> origins = [.. Enumerable.Range(0, count)];
        List<Vector3> normals = [.. mesh.Normals];
        int[] sharp = [.. triangles];
        List<(Vector3 Normal, int Corner)> sides = [];
        for (int corner = 0; corner < count; corner++)
        {
            sides.Clear();
            foreach (int place in around.Places(corner))
            {
                var own = faces[place / 3].Normalized;
                var sum = Vector3.Zero;
                foreach (int other in around.Places(corner))
                    if (Vector3.Dot(faces[other / 3].Normalized, own) > Sharp) sum += faces[other / 3];
                var normal = sum.LengthSquared() > 0 ? sum.Normalized : mesh.Normals[corner];

                int known = sides.FindIndex(side => Vector3.Dot(side.Normal, normal) > .995f);
                if (known < 0)
                {
                    known = sides.Count;
                    sides.Add((normal, known == 0 ? corner : origins.Count));
                    if (known == 0) normals[corner] = normal;
                    else
                    {
                        origins.Add(corner);
                        normals.Add(normal);
                    }
                }
                sharp[place] = sides[known].Corner;
            }
        }

        Mesh crisp = new()
        {
            Triangles = sharp, Normals = [.. normals], Positions = [.. origins.Select(i => mesh.Positions[i])],
            Colors = [.. origins.Select(i => mesh.Colors[i])],
            Uvs = [.. origins.Select(i => mesh.Uvs[i])], Skin = mesh.Skin == null ? null : [.. origins.Select(i => mesh.Skin[i])],
        };
        crisp.Changed();
        return crisp;
    }
}
