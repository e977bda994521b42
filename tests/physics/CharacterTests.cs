/*
 * Checks how a capsule moves through the physics world when its velocity is written anew at each
 * step. A test builds floors and walls from boxes or triangle meshes, places a Walker through
 * Character, sets its Velocity and lets time pass with Run. The Walker drives the body and records
 * its extremes and worst loss of speed in the same callback, so one bad step counts even if the
 * end looks right. Positions are those of the feet, so a wall should stop them one radius, .3,
 * before its face.
 */
namespace HollowHunt.Tests;

/// <summary>A capsule that can't tip over and is given its velocity at every step, as controllers do.</summary>
public class CharacterTests : SceneTest
{
    sealed class Walker : Behaviour
    {
        public Vector3 Velocity;
        public Vector3 Lowest = new(float.MaxValue), Highest = new(float.MinValue);
        /// <summary>The most that a single step fell short of the velocity, as a share of it.</summary>
        public float Held;
        Vector3 last;

        protected override void OnPhysicsStep()
        {
            var body = Get<Body>();
            (Lowest, Highest) = (Vector3.Min(Lowest, body.Position), Vector3.Max(Highest, body.Position));
            // Covering 99.7 % of the expected way gives .003. With a Velocity of zero this divides
            // by zero, and MathF.Max holds on to a NaN, so Held has to be cleared once the walker
            // moves before it can be read.
            Held = MathF.Max(Held, 1 - Vector3.Distance(body.Position.WithY(0), last.WithY(0)) / (Velocity.Length() * Time.PhysicsStep));
            last = body.Position;
            // Falling speed is kept and rising speed dropped, so an edge can't throw the walker
            // up: 2 becomes 0, while -3 stays -3. With a zero Velocity the body is left to gravity
            // and friction.
            if (Velocity != Vector3.Zero) body.Velocity = Velocity.WithY(MathF.Min(body.Velocity.Y, 0) + Velocity.Y);
        }
    }

    /// <summary>
    /// The capsule's centre lies half its height above the object, so the feet stand at the given
    /// place. Without friction the smaller value of both materials counts and nothing brakes it;
    /// with friction the larger one does.
    /// </summary>
    static Walker Character(Vector3 at, float friction = 0)
    {
        Walker walker = new();
        SceneObject character = new("character")
        {
            new Body { Mass = 80, Locks = Locks.Rotation },
            new CapsuleCollider
            {
                Center = new(0, .9f, 0), Height = 1.8f, Radius = .3f,
                Material = new() { Friction = friction, FrictionCombine = friction > 0 ? Combine.Maximum : Combine.Minimum }
            },
            walker,
        };
        character.Transform.Position = at;
        Add(character);
        return walker;
    }

    static SceneObject Box(Vector3 at, Vector3 size)
    {
        var box = Add(new("box") { new BoxCollider { Size = size } });
        box.Transform.Position = at;
        return box;
    }

    /// <summary>A flat surface of many triangles, from a corner along two sides.</summary>
    static void Surface(Vector3 corner, Vector3 side1, Vector3 side2, int cells)
    {
        Mesh mesh = new() { Positions = new Vector3[(cells + 1) * (cells + 1)] };
        List<int> triangles = [];
        for (int i = 0; i < mesh.Positions.Length; i++) mesh.Positions[i] = corner + side1 * (i % (cells + 1)) / cells + side2 * (i / (cells + 1)) / cells;
        for (int i = 0; i < cells * cells; i++)
        {
            // With 5 cells a side, cell 7 is in row 1, column 2: a is 8, b is 14, and the
            // triangles are 8, 14, 9 and 9, 14, 15. This order makes a surface along X and Z face
            // up, and one along Y and Z face -X, where the walkers come from.
            int a = i / cells * (cells + 1) + i % cells, b = a + cells + 1;
            triangles.AddRange([a, b, a + 1, a + 1, b, b + 1]);
        }
        mesh.Triangles = [.. triangles];
        mesh.Changed();
        Add(new("surface") { new MeshCollider { Mesh = mesh } });
    }

    static void Tiles(Vector3 first, Vector3 side1, int count1, Vector3 side2, int count2)
    {
        for (int i = 0; i < count1; i++)
            for (int j = 0; j < count2; j++) Box(first + side1 * i + side2 * j, Vector3.One);
    }

    /// <summary>
    /// The two meshes meet at x = 6 with cells 4 and about 2.9 deep, so most corners don't match
    /// along the seam that the walk has to cross.
    /// </summary>
    public static TheoryData<string, Action> Floors => new()
    {
        { "one box", () => Box(new(0, -.5f, 0), new(60, 1, 60)) },
        { "tiles", () => Tiles(new(-2.5f, -.5f, -2.5f), Vector3.UnitX, 24, Vector3.UnitZ, 12) },
        { "triangles", () => Surface(new(-10, 0, -10), new(40, 0, 0), new(0, 0, 40), 50) },
        {
            "two meshes side by side",
            () => { Surface(new(-4, 0, -10), new(10, 0, 0), new(0, 0, 20), 5); Surface(new(6, 0, -10), new(20, 0, 0), new(0, 0, 20), 7); }
        },
    };

    [Theory]
    [MemberData(nameof(Floors))]
    public void Walks_over_any_floor_as_if_it_were_one_piece(string floor, Action build)
    {
        build();
        var walker = Character(new(-.13f, .05f, 0));
        Run(.5f);
        Assert.True(walker.Highest.Y < .1f, floor);

        var start = walker.Transform.Position;
        walker.Velocity = new(4.5f, 0, 1.3f);
        // Gets the walker moving before the measures are cleared, so that neither the standing nor
        // the first push counts in them.
        GameLoop.Frame(Time.PhysicsStep * 1.5f);
        walker.Lowest = new(9);
        walker.Highest = new(-9);
        walker.Held = 0;
        Run(4);
        Assert.InRange(Vector3.Distance(walker.Transform.Position, start + walker.Velocity * 4), 0, .2f);
        Assert.InRange(walker.Held, -1, .003f);
        Assert.InRange(walker.Highest.Y - walker.Lowest.Y, 0, .015f);
    }

    [Theory]
    [InlineData("box")]
    [InlineData("tiles")]
    [InlineData("triangles")]
    public void Slides_along_walls_and_comes_to_rest_in_a_corner(string wall)
    {
        Box(new(0, -.5f, 0), new(80, 1, 80));
        if (wall == "box") Box(new(2.5f, 2, 5), new(1, 4, 40));
        else if (wall == "tiles") Tiles(new(2.5f, .5f, -5), Vector3.UnitY, 3, Vector3.UnitZ, 26);
        else Surface(new(2, 0, -5), new(0, 4, 0), new(0, 0, 25), 30);
        Box(new(0, 2, 20.5f), new(20, 4, 1));

        var walker = Character(new(1.5f, 0, .07f));
        walker.Velocity = new(3, 0, 3);
        Run(3);
        // From .07, 3 s at 3 m/s lead to 9.07: the wall may take the speed towards it but hardly
        // any of the speed along it.
        Assert.InRange(walker.Transform.Position.Z, 8.8f, 9.2f);
        Assert.InRange(walker.Highest.X, 1.6f, 1.8f);

        Run(5);
        var corner = walker.Transform.Position;
        Assert.InRange(Vector3.Distance(corner, new(1.7f, 0, 19.7f)), 0, .05f);
        Run(1);
        Assert.InRange(Vector3.Distance(walker.Transform.Position, corner), 0, .001f);
    }

    [Fact]
    public void Walls_hold_a_crowd_that_passes_through_itself()
    {
        Box(new(0, -.5f, 0), new(80, 1, 80));
        Box(new(2.05f, 2, 0), new(.1f, 4, 40));
        Walker[] crowd = [.. Enumerable.Range(0, 12).Select(i => Character(new(1 + i % 3 * .2f, 0, i * .3f)))];
        foreach (var one in crowd)
            foreach (var other in crowd) Physics.Ignore(one.Get<CapsuleCollider>(), other.Get<CapsuleCollider>());
        for (int i = 0; i < crowd.Length; i++) crowd[i].Velocity = new(4, 0, i % 2 == 0 ? 1 : -1);
        Run(3);
        Assert.All(crowd, one => Assert.InRange(one.Highest.X, 1, 1.8f));
    }

    [Fact]
    public void Stands_on_a_slope_that_holds_and_slides_down_one_that_does_not()
    {
        // At x = 0 the tilted top is .5 / cos 30°, about .58, high, so feet at .6 start just above
        // it. Friction 1 is more than tan 30°, also about .58, and holds; without friction some 15
        // m are covered in the two seconds measured.
        Box(default, new(40, 1, 40)).Transform.Angles = new(0, 0, 30);
        Walker standing = Character(new(0, .6f, -2), friction: 1), sliding = Character(new(0, .6f, 2));
        Run(.5f);
        Vector3 stood = standing.Transform.Position, slid = sliding.Transform.Position;
        Run(2);
        Assert.InRange(Vector3.Distance(standing.Transform.Position, stood), 0, .001f);
        Assert.InRange(Vector3.Distance(sliding.Transform.Position, slid), 5, 30);
    }

    [Theory]
    [InlineData(.03f)]
    [InlineData(.1f)]
    [InlineData(.2f)]
    public void Walks_up_small_steps(float height)
    {
        Box(new(0, -.5f, 0), new(40, 1, 40));
        Surface(new(2, height, -5), new(10, 0, 0), new(0, 0, 10), 4);
        // The box ends 5 mm below the mesh, so the walker meets an upright side with a sheet of
        // triangles just above it. Each height is less than the capsule's radius, so the edge
        // meets its round end.
        Box(new(7, height / 2 - .005f, 0), new(10, height, 10));
        var walker = Character(new(0, 0, 0));
        walker.Velocity = new(3, 0, 0);
        Run(2.5f);
        Assert.InRange(walker.Transform.Position.X, 6.8f, 7.6f);
        Assert.InRange(walker.Transform.Position.Y, height - .015f, height + .05f);
    }

    [Fact]
    public void Never_passes_through_a_floor_or_a_wall()
    {
        Surface(new(-40, 0, -40), new(80, 0, 0), new(0, 0, 80), 20);
        Surface(new(10, 0, -40), new(0, 8, 0), new(0, 0, 80), 20);
        Box(new(-10, 4, 0), new(.05f, 8, 80));
        for (int i = 0; i < 12; i++)
            foreach (float speed in new[] { 9f, 25, 80 })
            {
                float side = i % 2 == 0 ? 1 : -1;
                var falling = Character(new(i * .37f - 3, 12 + i * .11f, speed / 3));
                // Its Walker keeps a zero Velocity and so doesn't overwrite this speed. Even 9
                // m/s, with gravity, makes over 15 m in 1.1 s, enough for the greatest height of
                // 13.2.
                falling.Get<Body>().Velocity = new(0, -speed, 0);
                var dashing = Character(new(i * .23f - 1, .02f, i * 1.5f - speed / 3));
                dashing.Velocity = new(speed * side, 0, speed * .05f);
                Run(1.1f);
                Assert.InRange(falling.Lowest.Y, -.02f, .05f);
                Assert.InRange(dashing.Lowest.Y, -.05f, .05f);
                Assert.InRange(side * dashing.Transform.Position.X, 0, 9.9f);
                falling.SceneObject.DestroyNow();
                dashing.SceneObject.DestroyNow();
            }
    }
}
