namespace HollowHunt;

/// <summary>Round corners for what is cut into steel, and the doors that fit.</summary>
static class Bulkheads
{
    /// <summary>How high one steps over the sill.</summary>
    public const float Sill = .12f;

    const int Bends = 4;

    /// <summary>One room's half of an opening; the spot is at the middle of its lower edge, with +Z out of the room.</summary>
    public static void Rounded(this Site at, Material wall, Material rim, Opening hole, float deep)
    {
        float half = hole.Width / 2, tall = hole.To - hole.From;
        Vector3 face = new(0, 0, -deep);
        Vector3[] edge = Edge(half, tall, hole.Round);
        for (int i = 0; i < edge.Length; i++)
        {
            Vector3 a = edge[i], b = edge[(i + 1) % edge.Length];
            at.Quad(wall, a + face, b + face, b, a).Rod(rim, a + face, b + face, .055f);
            if (i % (Bends + 1) == Bends) continue;

            Vector3 corner = new(a.X < 0 ? -half : half, a.Y < tall / 2 ? 0 : tall, -deep);
            at.Quad(wall, corner, b + face, a + face, a + face);
        }
        if (hole.Panes > 0) at.Solid(new(0, tall / 2, 0), new(hole.Width, tall, .06f));
        else at.Block(rim, new(0, Sill / 2, -deep / 2), new(hole.Width, Sill, deep), Ground.Metal);
    }

    /// <summary>Against the clock for whoever looks along +Z, from the lower right.</summary>
    static Vector3[] Edge(float half, float tall, float round)
    {
        List<Vector3> points = [];
        for (int corner = 0; corner < 4; corner++)
        {
            Vector3 middle = new(corner is 0 or 1 ? half - round : round - half, corner is 1 or 2 ? tall - round : round, 0);
            for (int i = 0; i <= Bends; i++)
            {
                var (sin, cos) = MathF.SinCos((corner - 1 + i / (float)Bends) * MathF.PI / 2);
                points.Add(middle + new Vector3(cos, sin, 0) * round);
            }
        }
        return [.. points];
    }

    /// <summary>A leaf of steel from its hinge along +X, and the wheels on both of its sides.</summary>
    public static (Mesh Board, Mesh Wheels) Leaf(float width, float height, float round)
    {
        const float thick = .045f, rim = .07f;
        MeshBuilder board = new(), wheels = new();
        Vector3 foot = new(width / 2, Sill, 0);
        float tall = height - Sill;
        Vector3[] outer = Edge(width / 2, tall, round), inner = [.. outer.Select(p =>
            new Vector3(p.X * (1 - 2 * rim / width), tall / 2 + (p.Y - tall / 2) * (1 - 2 * rim / tall), 0))];
        Vector3 middle = new(0, tall / 2, 0);
        foreach (int side in (int[])[0, 1])
        {
            // looking at it from -Z, then from +Z
            board.At = wheels.At = Matrix4x4.CreateRotationY(side * MathF.PI) * Matrix4x4.CreateTranslation(foot);
            Vector3 raised = new(0, 0, -thick / 2), sunk = new(0, 0, -thick / 4);
            for (int i = 0; i < outer.Length; i++)
            {
                int next = (i + 1) % outer.Length;
                board.Quad(outer[next] + raised, outer[i] + raised, inner[i] + raised, inner[next] + raised)
                    .Quad(inner[next] + raised, inner[i] + raised, inner[i] + sunk, inner[next] + sunk)
                    .Quad(middle + sunk, inner[next] + sunk, inner[i] + sunk, inner[i] + sunk)
                    .Quad(outer[i] + raised, outer[next] + raised, outer[next], outer[i]);
            }
            Vector3 hub = new(0, tall * .52f, -.1f);
            wheels.Cylinder(hub with { Z = 0 }, hub, .028f, sides: 8);
            for (int i = 0; i < 10; i++)
            {
                Vector3 Rim(int k) => hub + new Vector3(MathF.Cos(k * MathF.Tau / 10), MathF.Sin(k * MathF.Tau / 10), 0) * .2f;
                wheels.Cylinder(Rim(i), Rim(i + 1), .017f, sides: 5, closed: false);
                if (i % 5 == 0 || i == 2 || i == 8) wheels.Cylinder(hub, Rim(i), .012f, sides: 4, closed: false);
            }
        }
        return (board.Build("Bulkhead door"), wheels.Build("Wheels"));
    }
}
