namespace HollowHunt;

/// <summary>A mark so large that it has to follow the ground: over kerbs, up a wall, and never out into the air.</summary>
public class Draped : Behaviour
{
    const int Cells = 8;
    /// <summary>How far from its own plane it still finds something to lie on.</summary>
    const float Reach = .5f, Above = .002f;

    public MeshRenderer picture;
    /// <summary>The side of the square, and which of the pictures in the texture it shows.</summary>
    public float size;
    public Rect part;

    Mesh mesh;
    bool isPlaced;

    protected override void OnCreate()
    {
        const int corners = (Cells + 1) * (Cells + 1);
        mesh = new()
        {
            Name = "Draped", Positions = new Vector3[corners], Normals = new Vector3[corners], Colors = new Color[corners], Uvs = new Vector2[corners],
            Triangles = new int[Cells * Cells * 6]
        };
        for (int i = 0, at = 0; i < corners; i++)
        {
            int x = i % (Cells + 1), z = i / (Cells + 1);
            mesh.Uvs[i] = new(part.X + part.Width * x / Cells, part.Y + part.Height * z / Cells);
            if (x == Cells || z == Cells) continue;

            foreach (int corner in (ReadOnlySpan<int>)[i, i + Cells + 1, i + Cells + 2, i, i + Cells + 2, i + 1]) mesh.Triangles[at++] = corner;
        }
        picture.Mesh = mesh;
    }

    // whoever places a mark turns and hangs it first
    protected override void OnEnable() => isPlaced = picture.Enabled = false;

    protected override void OnAfterFrame()
    {
        if (isPlaced) return;

        isPlaced = picture.Enabled = true;
        var (own, up) = (picture.Transform, Transform.Up);
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            var flat = own.ToWorldPoint(new Vector3((float)(i % (Cells + 1)) / Cells - .5f, 0, (float)(i / (Cells + 1)) / Cells - .5f) * size);
            bool lies = Physics.Ray(flat + up * Reach, -up, out var hit, Reach * 2, GameLayers.Built, triggers: false);
            mesh.Positions[i] = own.ToLocalPoint(lies ? hit.Point + hit.Normal * Above : flat);
            mesh.Normals[i] = Vector3.UnitY;
            mesh.Colors[i] = Color.White.WithAlpha(lies ? 1 : 0);
        }
        mesh.Changed();
    }
}
