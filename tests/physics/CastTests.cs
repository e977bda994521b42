/*
 * Checks rays, sweeps and overlaps against colliders at known places, so that the expected
 * distances can be worked out by hand. Thing puts one collider into the scene, and most casts then
 * look along +Z from in front of it. No frame runs in these tests: a cast has to find the
 * colliders as they were just placed, changed or destroyed. Results come back as a single hit, in
 * a list or in a span, and the last test makes sure that a search leaves nothing for the garbage
 * collector.
 */
namespace HollowHunt.Tests;

public class CastTests : SceneTest
{
    static readonly Vector3 ahead = Vector3.UnitZ;

    static SceneObject Thing(string name, Vector3 at, Collider collider, int layer = 0)
    {
        SceneObject thing = new(name) { Position = at, Layer = layer };
        thing.Add(collider);
        return Add(thing);
    }

    /// <summary>
    /// Expects the corners in the order lower left, upper left, lower right, upper right as seen
    /// from -Z. Both triangles then face -Z, towards the casts, and share the edge from the second
    /// corner to the third.
    /// </summary>
    static Mesh Wall(params Vector3[] corners)
    {
        Mesh mesh = new() { Positions = corners, Triangles = [0, 1, 2, 2, 1, 3] };
        mesh.Changed();
        return mesh;
    }

    static string Names(List<Hit> hits) => string.Join(' ', hits.Select(h => h.Collider.Name));

    /// <summary>
    /// A capsule of height 6 along Z reaches 3 towards the eye, so a ray gets 10 - 3 = 7 and a ball
    /// of radius .5 gets 6.5. The hull goes from -1 to 2 and is met at 9. Colliders are made anew
    /// whenever the property is read.
    /// </summary>
    public static TheoryData<string, Collider, float, float, float> Shapes => new()
    {
        // how far a ray, a ball of radius 0.5 and a box of half size 0.5 come from 10 in front of the middle
        { "box", new BoxCollider { Size = new(2, 2, 2) }, 9, 8.5f, 8.5f },
        { "ball", new SphereCollider { Radius = 1 }, 9, 8.5f, 8.5f },
        { "capsule", new CapsuleCollider { Radius = 1, Height = 6 }, 9, 8.5f, 8.5f },
        { "capsule towards the eye", new CapsuleCollider { Radius = 1, Height = 6, Axis = Axis.Z }, 7, 6.5f, 6.5f },
        { "wall", new MeshCollider { Mesh = Wall(new(-2, -2, 0), new(-2, 2, 0), new(2, -2, 0), new(2, 2, 0)) }, 10, 9.5f, 9.5f },
        {
            "hull",
            new MeshCollider
            {
                Convex = true,
                Mesh = new()
                {
                    Positions = [new(-3, -3, 2), new(3, -3, 2), new(-3, 3, 2), new(3, 3, 2), new(-3, -3, -1), new(3, -3, -1), new(-3, 3, -1), new(3, 3, -1)]
                }
            },
            9, 8.5f, 8.5f
        },
    };

    [Theory]
    [MemberData(nameof(Shapes))]
    public void Rays_and_sweeps_stop_where_a_shape_begins(string name, Collider collider, float ray, float ball, float box)
    {
        // Off the middle on X as well, so that a mix-up of local and world places shows.
        Thing(name, new(5, 0, 20), collider);
        Vector3 from = new(5, 0, 10);
        Hit hit;

        // The direction has a length of 3, yet the distance must come back in metres and not in
        // multiples of it.
        Assert.True(Physics.Ray(from, ahead * 3, out hit));
        Assert.Equal(ray, hit.Distance, 3);
        Assert.InRange(Vector3.Distance(hit.Point, from + ahead * ray), 0, .001f);
        Assert.InRange(Vector3.Distance(hit.Normal, -ahead), 0, .001f);
        Assert.Same(collider, hit.Collider);
        Assert.True(collider.Ray(from, ahead, out hit) && MathF.Abs(hit.Distance - ray) < .001f);

        Assert.True(Physics.SphereCast(from, .5f, ahead, out hit));
        Assert.Equal(ball, hit.Distance, 2);
        Assert.InRange(Vector3.Distance(hit.Normal, -ahead), 0, .05f);
        // The capsule stands at right angles to its way, so its front is as far ahead as that of
        // the ball and the distance is the same.
        Assert.True(Physics.CapsuleCast(from - new Vector3(0, .2f, 0), from + new Vector3(0, .2f, 0), .5f, ahead, out hit));
        Assert.Equal(ball, hit.Distance, 2);
        Assert.True(Physics.BoxCast(from, new(.5f), Quaternion.Identity, ahead, out hit));
        Assert.Equal(box, hit.Distance, 2);

        // A centimetre too short must miss and a centimetre more must hit, which pins down what
        // length means.
        Assert.False(Physics.Ray(from, ahead, ray - .01f));
        Assert.False(Physics.Line(from, from + ahead * (ray - .01f)));
        Assert.True(Physics.Line(from, from + ahead * (ray + .01f)));
        Assert.False(Physics.Ray(from, -ahead));
        Assert.False(Physics.SphereCast(from + new Vector3(0, 20, 0), .5f, ahead));

        // The ball's middle is .4 before the surface and its radius .5, so it reaches .1 in; from
        // .6 it falls short by .1.
        Assert.True(Physics.TouchesSphere(from + ahead * (ray - .4f), .5f));
        Assert.False(Physics.TouchesSphere(from + ahead * (ray - .6f), .5f));
        Assert.InRange(Vector3.Distance(collider.ClosestPoint(from), from + ahead * ray), 0, .01f);
    }

    [Fact]
    public void Casts_see_everything_as_the_last_line_of_code_left_it()
    {
        var box = Thing("box", new(0, 0, 5), new BoxCollider());
        Assert.True(Physics.Ray(default, ahead));

        box.Transform.Position = new(3, 0, 5);
        Assert.False(Physics.Ray(default, ahead));

        var copy = box.Clone(new(0, 0, 8), Quaternion.Identity);
        Assert.True(Physics.Ray(default, ahead, out var hit) && hit.SceneObject == copy);

        copy.Get<BoxCollider>().Size = new(1, 1, 4);
        // The box is now 4 deep about its middle at 8, so its face is at 8 - 2 = 6.
        Assert.True(Physics.Ray(default, ahead, out hit) && hit.Distance == 6);

        // carried by its parent, which has nothing to do with physics
        var cart = Add(new("cart"));
        copy.Transform.SetParent(cart.Transform);
        // The copy keeps its place when it gets a parent and then moves along by 2: its middle is
        // at 10, its face at 8.
        cart.Transform.Position = new(0, 0, 2);
        Assert.True(Physics.Ray(default, ahead, out hit) && hit.Distance == 8);
        // Half the scale along Z halves the way from the cart and the depth: the middle is at 2 +
        // 8 / 2 = 6 and the face at 6 - 1 = 5.
        cart.Transform.LocalScale = new(1, 1, .5f);
        Assert.True(Physics.Ray(default, ahead, out hit) && hit.Distance == 5);

        copy.Get<BoxCollider>().Enabled = false;
        Assert.False(Physics.Ray(default, ahead));
        copy.Get<BoxCollider>().Enabled = true;
        Assert.True(Physics.Ray(default, ahead));
        // The copy is a child of the cart and has to go with it.
        cart.DestroyNow();
        Assert.False(Physics.Ray(default, ahead));
    }

    [Fact]
    public void Casts_find_all_in_order_skip_what_they_start_in_and_look_only_for_what_they_are_asked()
    {
        // The casts begin inside this ball, so it is missing from all the counts of casts below.
        // The others are added out of order, so the order of the hits can't come from that of
        // adding.
        Thing("around", default, new SphereCollider { Radius = 2 });
        Thing("third", new(0, 0, 9), new BoxCollider());
        Thing("first", new(0, 0, 5), new BoxCollider { IsTrigger = true });
        Thing("second", new(0, 0, 7), new BoxCollider(), layer: 4);
        Thing("wall", new(0, 0, 12), new MeshCollider { Mesh = Wall(new(-2, -2, 0), new(-2, 2, 0), new(2, -2, 0), new(2, 2, 0)) });
        List<Hit> hits = [];

        Assert.Equal(4, Physics.RayAll(default, ahead, hits));
        Assert.Equal("first second third wall", Names(hits));
        Assert.Equal(4, Physics.SphereCastAll(default, .3f, ahead, hits));
        Assert.Equal("first second third wall", Names(hits));
        Assert.Equal(3, Physics.RayAll(default, ahead, hits, triggers: false));
        Assert.Equal(1, Physics.RayAll(default, ahead, hits, layers: 1 << 4));
        // The faces are at 4.5, 6.5, 8.5 and 12, so a length of 7 gets to two.
        Assert.Equal(2, Physics.RayAll(default, ahead, hits, length: 7));
        Assert.Equal(4, Physics.RayAll(default, ahead, hits, sorted: false));

        // With too little room the nearest hits have to be kept, not just any two.
        Span<Hit> few = new Hit[2];
        Assert.Equal(2, Physics.RayAll(default, ahead, few));
        Assert.Equal("second", few[1].Collider.Name);

        // without length a sweep is an overlap
        Assert.Equal(1, Physics.SphereCastAll(new(0, 0, 5), .3f, ahead, hits, length: 0));
        // Here what the sweep starts in does count, with a distance of 0, unlike in a sweep that
        // has a way to go.
        Assert.Equal(("first", 0), (hits[0].Collider.Name, hits[0].Distance));

        List<Collider> there = [];
        // The box goes from 5.1 to 6.9 and so reaches into the first, which ends at 5.5, and the
        // second, which begins at 6.5.
        Assert.Equal(2, Physics.OverlapBox(new(0, 0, 6), new(.2f, .2f, .9f), Quaternion.Identity, there));
        Assert.Equal(1, Physics.OverlapCapsule(new(0, 0, 5), new(0, 0, 7), .2f, there, triggers: false));
        Assert.Equal(1, Physics.OverlapSphere(new(0, 0, 12), .3f, there));
    }

    [Fact]
    public void No_ray_slips_through_a_seam_and_meshes_are_seen_from_outside_only()
    {
        Thing("wall", new(0, 0, 5), new MeshCollider { Mesh = Wall(new(-2, -2, 0), new(-2, 2, 0), new(2, -2, 0), new(2, 2, 0)) });
        // These points run along the diagonal from upper left to lower right, which is the edge
        // that both triangles share.
        for (float x = -1.9f; x < 2; x += .1f) Assert.True(Physics.Ray(new(x, -x, 0), ahead));
        Assert.False(Physics.Ray(new(0, 0, 9), -ahead));
        Assert.False(Physics.SphereCast(new(0, 0, 9), .3f, -ahead));
    }

    [Fact]
    public void Searching_allocates_nothing()
    {
        for (int i = 0; i < 20; i++) Thing("box", new(0, 0, 5 + i), new BoxCollider());
        // Room for more than the 20 boxes, so that the lists themselves never have to grow.
        List<Hit> hits = new(32);
        List<Collider> there = new(32);
        void Search()
        {
            Physics.Ray(default, ahead, out _);
            Physics.SphereCast(default, .3f, ahead, out _);
            Physics.CapsuleCastAll(default, Vector3.UnitY, .3f, ahead, hits);
            Physics.BoxCast(default, Vector3.One, Quaternion.Identity, ahead, out _);
            Physics.RayAll(default, ahead, hits);
            Physics.OverlapSphere(new(0, 0, 9), 3, there);
        }

        // A first round lets one-time costs, such as compiling the methods, happen before the
        // count begins.
        for (int i = 0; i < 50; i++) Search();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 50; i++) Search();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
