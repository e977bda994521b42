/*
 * Checks the meshes that a Sculpture builds: closed surfaces, shares of the bones, few triangles
 * from afar, and a cache that gives back the same mesh. Hand makes a new Sculpture on each call,
 * so what two builds have in common comes from the shape or the cache and not from a shared
 * object. The cache test works on real files and sets MadeFiles.Delivered, and each of its steps
 * needs the files as the step before has left them.
 */
namespace HollowHunt.Tests;

public class SculptureTests
{
    static readonly Clay skin = new(new(.8f, .7f, .6f)) { Blend = .02f };

    /// <summary>Small and large shapes side by side, a cut, a bumpy one and fingers that almost touch.</summary>
    static Sculpture Hand()
    {
        Sculpture hand = new(Skeleton.Human);
        hand.BothSides(side =>
        {
            side.Limb(skin, Bone.LeftLowerArm, .04f, .027f);
            side.Limb(skin with { Relief = .003f }, Bone.LeftHand, .028f, .034f, .5f);
            // Counts through the enum, so the finger bones have to follow one another there
            // without a gap. The smaller blend keeps neighbouring fingers from flowing together.
            for (var bone = Bone.LeftThumb1; bone <= Bone.LeftLittle3; bone++) side.Limb(skin with { Blend = .004f }, bone, .0075f, .0065f);
            side.At(Bone.LeftHand).Carve(new(Color.Red) { Blend = .004f }, Shape.Ball(new(-.05f, -.03f, .01f), .012f));
        });
        return hand;
    }

    [Fact]
    public void The_surface_is_closed_and_faces_outwards()
    {
        var mesh = Hand().Build()[0];

        // Counts edges with their direction: the triangle 0 1 2 gives (0, 1), (1, 2) and (2, 0).
        // On a closed surface the neighbour runs along the same edge the other way, so (1, 0) has
        // to occur as often as (0, 1).
        Dictionary<(int, int), int> edges = [];
        int inwards = 0;
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
        {
            for (int k = 0; k < 3; k++)
            {
                var edge = (mesh.Triangles[i + k], mesh.Triangles[i + (k + 1) % 3]);
                edges[edge] = edges.GetValueOrDefault(edge) + 1;
            }
            Vector3 a = mesh.Positions[mesh.Triangles[i]], b = mesh.Positions[mesh.Triangles[i + 1]], c = mesh.Positions[mesh.Triangles[i + 2]];
            // The cross product gives the side that the triangle faces by the order of its
            // corners. It is below zero against the normal if the two point apart.
            if (Vector3.Dot(Vector3.Cross(b - a, c - a), mesh.Normals[mesh.Triangles[i]]) < 0) inwards++;
        }
        // Assert.All passes when there is nothing to check, so an empty mesh has to be caught
        // here.
        Assert.NotEmpty(edges);
        Assert.All(edges, edge => Assert.Equal(edge.Value, edges.GetValueOrDefault((edge.Key.Item2, edge.Key.Item1))));
        Assert.InRange(inwards, 0, 4);
    }

    [Fact]
    public void Every_corner_follows_bones_near_it_with_shares_that_add_up_to_one()
    {
        var mesh = Hand().Build()[0];

        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            var w = mesh.Skin[i];
            Assert.Equal(1, w.Share0 + w.Share1 + w.Share2 + w.Share3, 1e-4f);
            // Looks at the first bone only: it must lie within .3 of the corner.
            Assert.InRange(Vector3.Distance(mesh.Positions[i], Skeleton.Human.Position((Bone)w.Bone0)), 0, .3f);
        }
    }

    [Fact]
    public void A_furry_body_has_few_corners_from_afar()
    {
        const int hairs = 240;
        Clay brown = new(new(.3f, .2f, .1f)) { Blend = .001f };
        Sculpture body = new(Skeleton.Human) { Corners = 6000 };
        body.Add(brown, Shape.Ball(new(0, 1, 0), .12f));
        for (int i = 0; i < hairs; i++)
        {
            // Spreads the hairs evenly over the ball: their heights go down in equal steps while
            // each is turned 137.5 degrees further. For i = 0 the cosine is 1 - 1/240, about 5
            // degrees from the top.
            var way = Vector3.Transform(Vector3.UnitY, Quaternion.Euler(MathF.Acos(1 - 2 * (i + .5f) / hairs) / Maths.Radians, i * 137.5f, 0));
            // The root at .11 lies inside the ball of .12, so the hair grows out of it, and the
            // tip reaches beyond it. i % 3 lifts the tips by 0, .01 or .02.
            body.Add(brown, Shape.Cone(Vector3.UnitY + way * .11f, Vector3.UnitY * (1 + i % 3 * .01f) + way * .14f, .005f, .002f, .001f));
        }

        int[] triangles = Array.ConvertAll(body.Make(), level => level.Triangles.Length / 3);

        // If the first level has 24000 triangles, the last may have 1000 at most, but never none.
        Assert.InRange(triangles[^1], 1, triangles[0] / 24);
    }

    [Fact]
    public void A_mesh_comes_back_from_the_cache_as_it_was_and_a_damaged_one_is_made_anew()
    {
        string file = Hand().CacheFile;
        // Without a file the first Build has to make the mesh, and the second can take it from the
        // cache.
        if (File.Exists(file)) File.Delete(file);
        var first = Hand().Build();
        AssertSame(first, Hand().Build());
        Assert.NotEqual(file, new Sculpture(Skeleton.Human).CacheFile);

        var bytes = File.ReadAllBytes(file);
        bytes[bytes.Length / 2] ^= 1;
        File.WriteAllBytes(file, bytes);
        // Built twice: once with the damaged file, and once with what that build has left in its
        // place.
        AssertSame(first, Hand().Build());
        AssertSame(first, Hand().Build());

        // somebody clears the folder while the game runs
        var unread = Hand().Build();
        File.Delete(file);
        // The meshes are looked into only now that the file is gone. The next step needs the file
        // to be there again after this.
        AssertSame(first, unread);

        // what came with the game is taken first, and whatever is missing or damaged there is made as if nothing had come
        string own = File.Exists(file) ? file : throw new FileNotFoundException(file);
        MadeFiles.Delivered = Path.Combine(UserFolders.Data, "delivered");
        string delivered = Path.Combine(MadeFiles.Delivered, "meshes", Path.GetFileName(file));
        Directory.CreateDirectory(Path.GetDirectoryName(delivered));
        File.Move(own, delivered);
        AssertSame(first, Hand().Build());
        // A mesh made anew would have been stored here, so the missing file shows that the
        // delivered one was used.
        Assert.False(File.Exists(own));
        // The same file is cut each time, and SetLength would lengthen one that is too short, so
        // the lengths go down. The stream is closed before Build reads the file.
        foreach (int whole in (int[])[(int)new FileInfo(delivered).Length / 2, 9000, 100, 0])
        {
            using (var half = File.OpenWrite(delivered)) half.SetLength(whole);
            AssertSame(first, Hand().Build());
        }

        // Compares without any tolerance, as a mesh from the cache or made again has to be exactly
        // the same.
        static void AssertSame(Mesh[] expected, Mesh[] meshes)
        {
            Assert.Equal(expected.Length, meshes.Length);
            for (int i = 0; i < meshes.Length; i++)
            {
                Assert.Equal(expected[i].Positions, meshes[i].Positions);
                Assert.Equal(expected[i].Normals, meshes[i].Normals);
                Assert.Equal(expected[i].Colors, meshes[i].Colors);
                Assert.Equal(expected[i].Uvs, meshes[i].Uvs);
                Assert.Equal(expected[i].Skin, meshes[i].Skin);
                Assert.Equal(expected[i].Triangles, meshes[i].Triangles);
                Assert.Equal(expected[i].Bounds, meshes[i].Bounds);
            }
        }
    }
}
