/*
 * Builds small meshes, pictures, particle systems, terrain, flares, trails and materials in code
 * and checks their numbers, so no image is compared. The tests on meshes, pictures and materials
 * work on plain objects. Those on particles, trails, flares and ground add a scene object first,
 * and where time matters they step it with RunFrame or Run, inherited from SceneTest, before they
 * read Bounds or Count. The expected values follow from the sizes, speeds and times set at the top
 * of a test, so a change to one of these needs the limits below it worked out again.
 */
namespace HollowHunt.Tests;

public class ShapeTests : SceneTest
{
    [Fact]
    public void Built_shapes_are_closed_and_face_outwards()
    {
        // Turns by one radian and then shifts, so the box built with it no longer lies along the
        // axes and its normals have to be turned along with its corners.
        var turned = Matrix4x4.CreateRotationX(1) * Matrix4x4.CreateTranslation(3, 0, 1);
        Mesh[] shapes =
        [
            new MeshBuilder().Box(new(0, 1, 0), new(1, 2, 3)).Build(), new MeshBuilder { At = turned }.Box(default, Vector3.One).Build(),
            new MeshBuilder().Cylinder(default, new(0, 2, 0), 1, .5f).Build(), new MeshBuilder().Cylinder(default, new(1, 0, 1), .2f).Build(),
            new MeshBuilder().Ball(default, new(1, 2, 1)).Build(),
        ];
        foreach (var mesh in shapes)
        {
            // Sum of signed tetrahedra, one from the centre of the bounds to each triangle.
            // Triangles that face outwards add to it and those that face inwards take away, so a
            // shape turned inside out ends below zero.
            float volume = 0;
            for (int i = 0; i < mesh.Triangles.Length; i += 3)
            {
                int a = mesh.Triangles[i], b = mesh.Triangles[i + 1], c = mesh.Triangles[i + 2];
                var across = Vector3.Cross(mesh.Positions[b] - mesh.Positions[a], mesh.Positions[c] - mesh.Positions[a]);
                // The order of the corners gives one direction and the stored normal another. They
                // must point to the same side, or the face would be culled from the side on which
                // it is lit.
                Assert.True(Vector3.Dot(across, mesh.Normals[a]) > 0);
                volume += Vector3.Dot(across, mesh.Positions[a] - mesh.Bounds.Center) / 6;
            }
            // A box of 1 by 2 by 3 holds 6, which sets the upper limit. The thin cylinder, with
            // radius 0.2 and length 1.41, holds just under 0.18 and stays above the lower one.
            Assert.InRange(volume, .1f, 6.01f);
        }
    }

    [Fact]
    public void Pictures_survive_as_png_and_damaged_ones_are_refused()
    {
        Picture picture = new(37, 21);
        // The cast keeps the low eight bits, so the bytes wrap round in an uneven pattern in which
        // swapped rows or channels would show.
        for (int i = 0; i < picture.Pixels.Length; i++) picture.Pixels[i] = (byte)(i * i / 7);

        byte[] png = picture.ToPng();
        Assert.Equal(picture.Pixels, Picture.FromPng(png).Pixels);
        // The closing chunk of a PNG takes 12 bytes, so a cut of 40 also reaches into what stands
        // before it.
        Assert.Null(Picture.FromPng(png[..^40]));
        Assert.Null(Picture.FromPng([1, 2, 3]));
        Assert.Null(Picture.FromPng(null));
        // Flips all bits of one byte behind the signature and the header chunk, which end at byte
        // 33. It changes the array in place and so has to come after the checks that need it
        // whole.
        png[60] ^= 255;
        Assert.Null(Picture.FromPng(png));
    }

    /// <summary>By which signs are drawn from afar.</summary>
    [Theory]
    [InlineData(4, 4, 2, 2), InlineData(5, 3, 2, 1), InlineData(1, 3, 1, 1), InlineData(6, 1, 3, 1)]
    public void A_picture_halved_keeps_its_colours_where_they_were(int width, int height, int halfWidth, int halfHeight)
    {
        Picture picture = new(width, height);
        // Red grows with x and green with y, so each pixel tells where it came from. Alpha is 0 in
        // even columns and 1 in odd ones.
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++) picture[x, y] = new(x / 8f, y / 8f, 1, x % 2);

        var half = picture.Halved();

        // Halves are rounded down but stay at least 1: 5 by 3 becomes 2 by 1, and 1 by 3 becomes 1
        // by 1.
        Assert.Equal((halfWidth, halfHeight), (half.Width, half.Height));
        for (int y = 0; y < halfHeight; y++)
            for (int x = 0; x < halfWidth; x++)
            {
                // A pixel is the mean of columns 2x and 2x + 1, so at x = 1 red is 2.5 / 8.
                // Weighting by alpha would give 3 / 8 instead, as the even column is clear. A
                // picture one column wide has no neighbour to mix in, hence 0.
                var (pixel, other) = (half[x, y], width > 1 ? .5f : 0);
                Assert.Equal((2 * x + other) / 8, pixel.R, .005f);
                Assert.Equal((2 * y + (height > 1 ? .5f : 0)) / 8, pixel.G, .005f);
                Assert.Equal((1, other), (pixel.B, MathF.Round(pixel.A, 1)));
            }
    }

    [Fact]
    public void Sparks_fly_and_end()
    {
        // With no rate, the burst alone makes sparks, so the count is exactly 20. They live 0.4
        // seconds and the system lasts 0.5, both of which are over when the last check comes.
        Particles sparks = new() { Rate = 0, Burst = 20, Loops = false, Duration = .5f, Life = .4f, Speed = 2, Angle = 0, Gravity = 1 };
        Add(new SceneObject("Sparks") { sparks });
        RunFrame();
        Assert.Equal(20, sparks.Count);

        Run(.2f);
        // At speed 2 they are about 0.4 along Z after 0.2 seconds. Falling at 9.8 for that time
        // takes them down by about 0.2, past the limit of 0.1.
        Assert.InRange(sparks.Bounds.Max.Z, .3f, 1);
        Assert.True(sparks.Bounds.Min.Y < -.1f);

        Run(.6f);
        Assert.Equal((0, false), (sparks.Count, sparks.IsPlaying));
    }

    [Fact]
    public void Only_what_is_small_by_itself_can_be_left_out_from_afar()
    {
        // A box has 36 indices, six to a face: its four narrow faces take 0 to 23 and the broad
        // ones 24 to 35. The quad follows to 41, the open tube of four sides to 65, and the last
        // quad starts at 66. These starts are the first numbers in Pieces; the quads carry
        // infinity as their second.
        var mesh = new MeshBuilder().Box(default, new(4, 1, .1f)).Quad(default, Vector3.UnitY, Vector3.One, Vector3.UnitX)
            .Cylinder(default, Vector3.UnitY, .02f, sides: 4, closed: false).Quad(default, Vector3.UnitY, Vector3.One, Vector3.UnitX).Build();

        // of the board its edges first
        Assert.Equal([new(0, .1f), new(24, 2), new(36, float.PositiveInfinity), new(42, .2f), new(66, float.PositiveInfinity)], mesh.Pieces);
    }

    [Fact]
    public void Kinds_of_ground_run_into_each_other_and_the_strongest_counts()
    {
        // Four cells of one metre along X: the first layer fills the first two, the second the
        // others, so they meet at x = 2.
        Terrain terrain = new() { Size = new(4, 1), Layers = [new float[,] { { 1 }, { 1 }, { 0 }, { 0 } }, new float[,] { { 0 }, { 0 }, { 1 }, { 1 } }] };
        Add(new("Ground") { Position = new(10, 0, 0), Parts = [terrain] });
        var strip = new MeshBuilder().Quad(new(0, 0, 0), new(0, 0, 1), new(2, 0, 1), new(2, 0, 0))
            .Quad(new(2, 0, 0), new(2, 0, 1), new(4, 0, 1), new(4, 0, 0)).Build();
        var mesh = terrain.Dress(strip, new Material(), new Material()).Mesh;

        // The dressed mesh holds the vertices of the strip once for each material, the second set
        // behind the first. Hence the offset by the strip's length; the alpha found there is the
        // share of the second layer.
        float OfSecond(float x) => mesh.Colors[strip.Positions.Length + Array.FindIndex(strip.Positions, p => p.X == x)].A;
        Assert.Equal((0f, .5f, 1f), (OfSecond(0), OfSecond(2), OfSecond(4)));
        // LayerAt takes places in the world. The ground stands at x = 10, so 11.9 and 12.1 lie
        // just before and just behind the border at 2.
        Assert.Equal((0, 1), (terrain.LayerAt(new(11.9f, 0, 0)), terrain.LayerAt(new(12.1f, 0, 0))));
    }

    [Fact]
    public void Slowed_sparks_fly_half_as_far_in_the_same_time()
    {
        // One spark without spread or angle flies straight along Z, so the far side of the bounds
        // tells its way: about 2 metres in a second, and 1 at half the pace.
        Particles quick = new() { Rate = 0, Burst = 1, Life = 5, Speed = 2, Spread = 0, Angle = 0 },
            slow = new() { Rate = 0, Burst = 1, Life = 5, Speed = 2, Spread = 0, Angle = 0, Pace = .5f };
        Add(new("Sparks") { quick, slow });
        Run(1);
        Assert.Equal(quick.Bounds.Max.Z / 2, slow.Bounds.Max.Z, .1f);
    }

    [Fact]
    public void A_flare_vanishes_behind_what_covers_its_light()
    {
        LensFlare flare = new();
        // Seen from the origin, the line to the lamp passes z = 4 at x = 0.25, well within the
        // wall of 4 by 4 that is put there later. The first two paintings must come before that
        // wall, or they would be covered too.
        Add(new("Lamp") { Position = new(.5f, 0, 8), Parts = [flare] });
        FlatShapes seen = new() { Ahead = Vector3.UnitZ }, turnedAway = new() { Ahead = -Vector3.UnitZ }, covered = new() { Ahead = Vector3.UnitZ };
        flare.Paint(seen, default);
        flare.Paint(turnedAway, default);
        Add(new("Wall") { Position = new(0, 0, 4), Parts = [new BoxCollider { Size = new(4, 4, .2f) }] });
        flare.Paint(covered, default);
        Assert.True(seen.Count > 3 && turnedAway.Count == 0 && covered.Count == 0);
    }

    [Fact]
    public void A_trail_follows_and_fades()
    {
        TrailRenderer trail = new() { Time = .5f };
        var runner = Add(new SceneObject("Runner") { trail });
        for (int i = 0; i < 30; i++)
        {
            runner.Transform.Position = new(i * .1f, 0, 0);
            RunFrame();
        }
        // The last step ends at x = 2.9, so nearly the whole way is still drawn. The second that
        // follows, without a move, is twice the trail's time.
        Assert.InRange(trail.Bounds.Size.X, 2.8f, 3.1f);

        Run(1);
        Assert.True(trail.Bounds.Size.X < .2f);
    }

    [Fact]
    public void A_material_of_ones_own_changes_nobody_else()
    {
        Material paint = new() { Color = Color.Red };
        MeshRenderer one = new() { Material = paint }, other = new() { Material = paint };

        // The first use parts this renderer from the shared paint and the second must give the
        // same material again, as colour and size are both looked for in one.Material afterwards.
        one.OwnMaterial.SetColor("_Color", Color.Blue);
        one.OwnMaterial.SetFloat("_Size", 3);

        Assert.Equal((Color.Blue, Color.Red), (one.Material.Color, other.Material.Color));
        Assert.True(one.Material.Has("_Size") && !other.Material.Has("_Size") && other.Material.Has("_Color"));
    }
}
