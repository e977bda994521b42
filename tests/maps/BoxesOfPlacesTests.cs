/*
 * Tests the mesh that a Site makes of stone boxes in two ways. One counts the sides left over when
 * a cube has a certain neighbour. The other sends rays at a random heap and compares how far each
 * gets in the mesh with how far it gets in the bare boxes, so that a side left out wrongly shows
 * as a hole. Both take the mesh from Built, and the rays need the two Meets methods to measure
 * alike and to answer infinity for a miss.
 */
namespace HollowHunt.Tests;

/// <summary>Of boxes that lie against each other only what can be seen is built.</summary>
public class BoxesOfPlacesTests
{
    static readonly Material stone = new(), glass = new(Shader.LitTransparent);

    /// <summary>
    /// Single throws unless exactly one renderer has the stone material, so the stone boxes must
    /// end up in one mesh, and glass is left out of the count.
    /// </summary>
    static Mesh Built(Site site) => site.Finish().SelectMany(one => one.GetAllBelow<MeshRenderer>()).Single(part => part.Material == stone).Mesh;

    static readonly Vector3 cube = Vector3.One;

    /// <summary>
    /// The number is six sides a box less the hidden ones. Two halves beside the cube make 18,
    /// minus the cube's covered side, the two that face it and the two where the halves touch: 13.
    /// One half alone loses its own side but leaves the cube's half open, so 12 - 1 = 11.
    /// </summary>
    public static TheoryData<string, Action<Site>, int> Neighbours => new()
    {
        { "alone", _ => { }, 6 },
        { "one as large beside it", at => at.Box(stone, new(1, 0, 0), cube), 10 },
        { "two that cover a side together", at => at.Box(stone, new(1, .25f, 0), new(1, .5f, 1)).Box(stone, new(1, -.25f, 0), new(1, .5f, 1)), 13 },
        { "one that covers half a side", at => at.Box(stone, new(1, .25f, 0), new(1, .5f, 1)), 11 },
        { "one a hand's breadth away", at => at.Box(stone, new(1.1f, 0, 0), cube), 12 },
        { "one behind which it is seen", at => at.Box(glass, new(1, 0, 0), cube), 6 },
        { "one that stands askew", at => at.At(1, 0, 0).Turned(20).Box(stone, default, cube), 12 },
        { "one around it", at => at.Box(stone, default, cube * 2), 6 },
    };

    [Theory, MemberData(nameof(Neighbours), DisableDiscoveryEnumeration = true)]
    public void A_side_is_left_out_once_others_cover_all_of_it(string beside, Action<Site> build, int sides)
    {
        foreach (float yaw in (float[])[0, 90])
        {
            Site site = new();
            var at = site.At(3, 3, 3).Turned(yaw);
            at.Box(stone, default, cube);
            build(at);
            // A side is two triangles and so six indices.
            int built = Built(site).Triangles.Length / 6;
            Assert.True(sides == built, $"{beside}: {built} sides");
        }
    }

    [Fact]
    public void Whoever_looks_at_a_heap_of_boxes_sees_no_hole_in_it()
    {
        Random chance = new(5);
        Site site = new(100);
        List<Box> boxes = [];
        for (int i = 0; i < 90; i++)
        {
            Vector3 Whole(int least, int most) => new(chance.Next(least, most), chance.Next(least, most), chance.Next(least, most));
            // Sizes from .5 to 1.5 and lower corners in steps of half a metre let many faces lie
            // in the same plane, which is where sides can be left out.
            Vector3 size = Whole(1, 4) / 2, center = new Vector3(50) + Whole(-3, 4) / 2 + size / 2;
            site.Box(stone, center, size);
            boxes.Add(new(center - size / 2, center + size / 2));
        }
        var mesh = Built(site);
        // A whole box has 36 indices, so at least a sixth of the sides must be gone.
        Assert.True(mesh.Triangles.Length < boxes.Count * 30, "hardly anything was left out");
        for (int i = 0; i < 2000; i++)
        {
            Vector3 Any() => new(chance.NextSingle() - .5f, chance.NextSingle() - .5f, chance.NextSingle() - .5f);
            Vector3 from = new Vector3(50) + Any().Normalized * 20, way = (new Vector3(50) + Any() * 4 - from).Normalized;
            float met = boxes.Min(box => Meets(box, from, way));
            if (!float.IsFinite(met)) continue;

            // It stays infinite if no triangle is met, and then the comparison below fails: that
            // is a hole.
            float seen = float.PositiveInfinity;
            for (int t = 0; t < mesh.Triangles.Length; t += 3)
                seen = MathF.Min(seen, Meets([.. mesh.Triangles.AsSpan(t, 3).ToArray().Select(corner => mesh.Positions[corner])], from, way));
            Assert.True(MathF.Abs(seen - met) < .01f, $"from {from} along {way} one sees {seen} m far instead of {met} m");
        }
    }

    static float Meets(in Box box, Vector3 from, Vector3 way)
    {
        // The ray is inside the box from the last of its three entries to the first of its three
        // exits. It must start outside and look towards the box, since a negative distance isn't
        // sorted out.
        Vector3 a = (box.Min - from) / way, b = (box.Max - from) / way, first = Vector3.Min(a, b), last = Vector3.Max(a, b);
        float near = MathF.Max(first.X, MathF.Max(first.Y, first.Z));
        return near <= MathF.Min(last.X, MathF.Min(last.Y, last.Z)) ? near : float.PositiveInfinity;
    }

    /// <summary>Only from the side that it shows.</summary>
    static float Meets(Vector3[] corners, Vector3 from, Vector3 way)
    {
        Vector3 u = corners[1] - corners[0], v = corners[2] - corners[0], normal = Vector3.Cross(u, v), to = from - corners[0];
        float facing = -Vector3.Dot(way, normal);
        if (facing <= 0) return float.PositiveInfinity;

        float far = Vector3.Dot(to, normal) / facing;
        var turned = Vector3.Cross(to, way);
        // The shares of u and v in the point that is met; the small tolerance keeps a ray from
        // slipping through the edge between two triangles.
        float a = Vector3.Dot(v, turned) / facing, b = -Vector3.Dot(u, turned) / facing;
        return a >= -1e-4f && b >= -1e-4f && a + b <= 1.0002f ? far : float.PositiveInfinity;
    }
}
