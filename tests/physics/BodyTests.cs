/*
 * Runs small scenes through the physics and checks where bodies end up, how fast they move and
 * whether they sleep. The tests place colliders with or without a body, then let time pass by Run,
 * or by Steps where a result has to hold for single physics steps. Expected values come from plain
 * mechanics, with ranges for what the solver may add or lose. Some tests feed in values that are
 * not numbers and check that the other bodies go on undisturbed.
 */
namespace HollowHunt.Tests;

public class BodyTests : SceneTest
{
    /// <summary>
    /// Without a body the collider is a fixed part of the level. The position is that of the
    /// middle, so a cube of 1 m that lies on the floor has its Y at .5.
    /// </summary>
    static SceneObject Box(Vector3 at, Vector3 size, bool moves = true)
    {
        SceneObject box = new("box") { Position = at };
        if (moves) box.Add(new Body());
        box.Add(new BoxCollider { Size = size });
        return Add(box);
    }

    /// <summary>
    /// The middle is half a metre down and the slab 1 m thick, so its top is at 0, which the
    /// resting heights below count on.
    /// </summary>
    static SceneObject Floor() => Box(new(0, -.5f, 0), new(40, 1, 40), moves: false);

    static void Steps(int count)
    {
        // A frame that lasts just one physics step keeps the count of frames and the count of
        // steps the same.
        for (; count > 0; count--) GameLoop.Frame(Time.PhysicsStep);
    }

    [Fact]
    public void A_box_falls_lies_still_sleeps_and_falls_on_when_the_floor_goes()
    {
        var floor = Floor();
        var box = Box(new(0, 3.5f, 0), Vector3.One);
        Run(.2f);
        // After .2 s of free fall it is ½ · 9.81 · .04 ≈ .2 m lower, at about 3.3.
        Assert.InRange(box.Transform.Position.Y, 3.2f, 3.4f);
        Run(4);
        Assert.InRange(box.Transform.Position.Y, .48f, .51f);
        // Sleep matters for what follows: the box has to wake when the floor under it goes, though
        // nothing touches the box itself.
        Assert.True(box.Get<Body>().IsSleeping);

        floor.Active = false;
        // Half a second of falling is about 1.2 m, from .5 down to about -.7.
        Run(.5f);
        Assert.InRange(box.Transform.Position.Y, -1, 0);
    }

    [Fact]
    public void What_stood_on_something_and_was_carried_there_rests_on_it_once_it_is_let_go()
    {
        Floor();
        var body = Box(new(0, .5f, 0), Vector3.One).Get<Body>();
        (body.IsKinematic, body.Continuous) = (true, false);
        for (int i = 0; i < 30; i++)
        {
            body.Transform.Position += new Vector3(.01f, 0, 0);
            Steps(1);
        }
        // Thirty steps of .01 carry the box from 0 to .3, so its side is now at .8. The small
        // sphere there would miss a collider that had stayed behind, whose side would be at .5.
        Assert.Equal(1, Physics.OverlapSphere(new(.8f, .5f, 0), .05f, new List<Collider>()));

        body.IsKinematic = false;
        for (int i = 0; i < 30; i++)
        {
            Steps(1);
            // Checked after each step, as a box that is thrown up or sinks in for a moment might
            // look right again at the end.
            Assert.InRange(body.Position.Y, .48f, .51f);
        }
    }

    /// <summary>
    /// The expected speeds follow from a push of 10, a mass of 2 and a step of .02 s: a force gives
    /// 10 · .02 / 2 = .1, an acceleration .2 whatever the mass, an impulse 5, and a change of
    /// velocity the full 10.
    /// </summary>
    [Theory]
    [InlineData(ForceMode.Force, 10 * .02f / 2)]
    [InlineData(ForceMode.Acceleration, 10 * .02f)]
    [InlineData(ForceMode.Impulse, 10f / 2)]
    [InlineData(ForceMode.VelocityChange, 10)]
    public void A_push_lasts_for_the_step_or_is_sudden_and_mass_resists_it_or_not(ForceMode mode, float speed)
    {
        var body = Box(new(0, 5, 0), Vector3.One).Get<Body>();
        body.Mass = 2;
        body.UseGravity = false;
        // Drag would take a little of the spin in the step and spoil the comparison below.
        body.AngularDrag = 0;
        body.AddForce(new(10, 0, 0), mode);
        // a push isn't lost when the velocity is written after it
        body.Velocity = new(0, 0, 3);
        Steps(1);
        Assert.Equal(speed, body.Velocity.X, 3);
        Assert.Equal(3, body.Velocity.Z, 3);
        // A second step without a new push must add nothing; a force that went on would give .2
        // instead of .1.
        Steps(1);
        Assert.Equal(speed, body.Velocity.X, 3);

        // at a corner it turns the body as well: a cube of 1 m and 2 kg has an inertia of 1/3
        body.Velocity = Vector3.Zero;
        body.AddForceAt(new(0, 10, 0), body.Position + new Vector3(.5f, 0, 0), mode);
        Steps(1);
        Assert.Equal(speed, body.Velocity.Y, 3);
        // The momentum is speed · 2, the arm .5 and the division by 1/3 a factor of 3. A force
        // thus gives .1 · 3 = .3, while an impulse would give 15 and is held at the limit of 7.
        Assert.Equal(MathF.Min(speed * 2 * .5f * 3, 7), body.AngularVelocity.Z, 2);
        // Speed at a point is that of the body plus spin times arm; half a metre out along X, a
        // spin about Z adds to Y.
        Assert.Equal(body.Velocity.Y + body.AngularVelocity.Z * .5f, body.VelocityAt(body.Position + new Vector3(.5f, 0, 0)).Y, 2);
    }

    [Fact]
    public void An_explosion_throws_the_near_farther_than_the_distant_and_lifts_both()
    {
        // The two stand on different axes, so neither shields the other and each one's speed is
        // read along its own axis. The third is 12 m away, beyond the reach of 10, and must not
        // move at all.
        var near = Box(new(2, 0, 0), Vector3.One).Get<Body>();
        var distant = Box(new(0, 0, 6), Vector3.One).Get<Body>();
        var safe = Box(new(0, 0, -12), Vector3.One).Get<Body>();
        foreach (var body in new[] { near, distant, safe })
        {
            body.UseGravity = false;
            body.AddExplosion(10, Vector3.Zero, 10, 1, ForceMode.Impulse);
        }
        Steps(1);
        Assert.True(near.Velocity.X > distant.Velocity.Z && distant.Velocity.Z > 1);
        // They are level with the blast and have no gravity, so the speed upwards can come only
        // from the lift.
        Assert.True(near.Velocity.Y > 1 && distant.Velocity.Y > 0);
        Assert.Equal(Vector3.Zero, safe.Velocity);
    }

    [Fact]
    public void Colliders_below_a_body_are_one_thing_that_balances_about_their_common_centre()
    {
        // a hammer whose heavy end hangs over the edge
        var table = Box(new(0, 0, 0), new(2, 1, 2), moves: false);
        var hammer = Add(new("hammer")
        {
            new Body { Mass = 5 }, new BoxCollider { Size = new(2, .2f, .2f) },
            new SceneObject("head") { new BoxCollider { Size = new(.6f, .6f, .6f) } },
        });
        hammer.Transform.Children[0].LocalPosition = new(1.2f, 0, 0);
        hammer.Transform.Position = new(.5f, .8f, 0);
        var body = hammer.Get<Body>();
        // By volume the handle counts .08 and the head .216, which puts the centre at .216 · 1.2 /
        // .296 ≈ .88 along the handle. In the world that is .5 + .88 = 1.38, past the table's edge
        // at 1, so the hammer tips over.
        Assert.InRange(body.CenterOfMass.X, .8f, 1.1f);
        Run(1);
        Assert.True(body.Position.Y < 0);

        // light again at that end, it stays where it is
        body.CenterOfMass = new(-.6f, 0, 0);
        // The speed from the fall has to go, or the hammer would be put back still moving. Its
        // centre is now at .5 - .6 = -.1 in the world, well over the table.
        body.Velocity = body.AngularVelocity = Vector3.Zero;
        // The table's top is at .5 and the handle is .1 thick on either side of its middle, so .61
        // leaves a gap of a centimetre.
        hammer.Transform.SetPose(new(.5f, .61f, 0), Quaternion.Identity);
        hammer.Transform.Children[0].SceneObject.Active = false;
        Run(2);
        Assert.InRange(body.Position.Y, .58f, .62f);
    }

    [Fact]
    public void Shards_of_any_form_fall_and_come_to_lie()
    {
        Floor();
        // A flat triangle without volume, a body of four corners, and a cloud of 400 points within
        // .4 of the middle on each axis.
        foreach (Vector3[] corners in new Vector3[][]
        {
            [new(-.5f, 0, -.5f), new(.5f, 0, -.5f), new(0, 0, .5f)],
            [new(-.5f, 0, -.5f), new(.5f, 0, -.5f), new(0, 0, .5f), new(0, .6f, 0)],
            [.. Enumerable.Range(0, 400).Select(i => new Vector3(MathF.Sin(i), MathF.Cos(i * .7f), MathF.Sin(i * 1.3f)) * .4f)],
        })
        {
            Mesh mesh = new() { Positions = corners, Triangles = [0, 1, 2] };
            var shard = Add(new("shard") { new Body(), new MeshCollider { Mesh = mesh } });
            shard.Transform.SetPose(new(0, 2, 0), Quaternion.Euler(40, 0, 20));
            Run(5);
            // The lower bound is just below 0 because the flat triangle may lie with its origin
            // practically on the floor.
            Assert.InRange(shard.Transform.Position.Y, -.02f, .5f);
            Assert.True(shard.Get<Body>().IsSleeping);
            // The next shard starts at the same place and must not land on this one.
            shard.DestroyNow();
        }
    }

    [Fact]
    public void What_hangs_on_a_moving_body_goes_with_it_whether_it_has_a_body_or_not()
    {
        SceneObject hand = new("hand") { new Body { IsKinematic = true }, new SphereCollider { Radius = .1f, IsTrigger = true } };
        SceneObject hat = new("hat") { new BoxCollider { Size = new(.2f) } };
        var runner = Add(new("runner") { new Body { UseGravity = false, Smooth = true }, new SphereCollider { Radius = .3f }, hand, hat });
        (hand.Transform.LocalPosition, hat.Transform.LocalPosition) = (new(1, 0, 0), new(0, .5f, 0));
        runner.Get<Body>().Velocity = new(0, 0, 5);
        runner.Get<Body>().AngularVelocity = new(0, 1, 0);
        Run(2);
        // 5 m/s for 2 s is 10 m; the spin turns the runner but must not bend its way.
        Assert.InRange(runner.Transform.Position.Z, 9.5f, 10.1f);
        Assert.Equal((new(1, 0, 0), new(0, .5f, 0)), (hand.Transform.LocalPosition, hat.Transform.LocalPosition));
        // The transforms alone could be right while the shapes in the physics lag behind, so a ray
        // from 2 m above looks for each collider itself.
        Assert.True(hand.Get<Collider>().Ray(hand.Transform.Position + new Vector3(0, 2, 0), -Vector3.UnitY, out _));
        Assert.True(hat.Get<Collider>().Ray(hat.Transform.Position + new Vector3(0, 2, 0), -Vector3.UnitY, out _));
    }

    [Fact]
    public void Locked_axes_stay_and_a_body_without_gravity_floats()
    {
        Floor();
        var body = Box(new(0, 3, 0), Vector3.One).Get<Body>();
        body.Locks = Locks.PositionY | Locks.RotationX | Locks.RotationZ;
        // The 5 upwards has to be swallowed by the locked axis, and of the turn about three axes
        // only the one about Y may remain.
        body.Velocity = new(1, 5, 0);
        body.AddTorque(new(3, 3, 3), ForceMode.VelocityChange);
        Run(1);
        Assert.Equal(3, body.Position.Y, 3);
        Assert.InRange(body.Position.X, .9f, 1.1f);
        Assert.InRange(Vector3.Distance(body.Rotation.Up, Vector3.UnitY), 0, .001f);
        Assert.InRange(body.AngularVelocity.Y, 2.5f, 3);
    }

    [Fact]
    public void A_platform_that_moves_carries_what_stands_on_it_and_pushes_what_is_in_its_way()
    {
        var platform = Box(new(0, 0, 0), new(4, 1, 4)).Get<Body>();
        platform.IsKinematic = true;
        var rider = Box(new(0, 1, 0), Vector3.One);
        Floor();
        var obstacle = Box(new(5, .5f, 0), Vector3.One);
        // Lets the rider and the obstacle settle before the platform starts.
        Steps(20);
        for (int i = 1; i <= 200; i++)
        {
            // .02 m in a step of .02 s is the 1 m/s that the platform must report while it is led
            // along.
            platform.MovePosition(new(i * .02f, 0, 0));
            Steps(1);
            Assert.Equal(1, platform.Velocity.X, 2);
        }
        // One step without a new target: the platform must stop exactly where it was sent and
        // report no speed.
        Steps(1);
        Assert.Equal((new(4, 0, 0), Vector3.Zero), (platform.Position, platform.Velocity));
        Assert.InRange(rider.Transform.Position.X, 3.7f, 4.1f);
        // The platform's front goes from 2 to 6, so a box of 1 m that is pushed ahead has its
        // middle at 6.5 or a little farther.
        Assert.InRange(obstacle.Transform.Position.X, 6.4f, 7.5f);
    }

    [Fact]
    public void Surfaces_hold_and_throw_back_by_the_values_of_both()
    {
        Floor().Get<BoxCollider>().Material = new() { Friction = .5f, Bounce = .8f };
        float Slide(PhysicsMaterial material)
        {
            // A centimetre deep in the floor, so that the box has contact from the start.
            var box = Box(new(0, .49f, 0), Vector3.One);
            box.Get<BoxCollider>().Material = material;
            // Friction at the bottom would otherwise tip the box, and a tumbling box doesn't keep
            // to the formula.
            box.Get<Body>().Locks = Locks.Rotation;
            Steps(10);
            box.Get<Body>().Velocity = new(5, 0, 0);
            // The longest slide, at a friction of .2, takes 5 / (.2 · 9.81) ≈ 2.5 s, so 3 s are
            // enough for all.
            Run(3);
            float way = box.Transform.Position.X;
            box.DestroyNow();
            return way;
        }

        // the way to rest is v² / 2µg
        foreach (var (friction, combine, together) in new[]
        {
            (.5f, Combine.Average, .5f), (.1f, Combine.Average, .3f), (1, Combine.Minimum, .5f), (.4f, Combine.Multiply, .2f), (1, Combine.Maximum, 1)
        })
            Assert.InRange(Slide(new() { Friction = friction, FrictionCombine = combine }), 25 / (2 * together * 9.81f) * .93f,
                25 / (2 * together * 9.81f) * 1.07f);

        // The bounce is 1 · .8 = .8. Height goes with the square of speed, so from a drop of 3 m
        // the ball returns to 3 · .64 = 1.92 m above its resting height of .5.
        var ball = Add(new("ball") { new Body(), new SphereCollider { Material = new() { Bounce = 1, BounceCombine = Combine.Multiply } } });
        ball.Transform.Position = new(0, 3.5f, 0);
        float highest = 0;
        RunUntil(() => ball.Get<Body>().Velocity.Y > 0);
        // The condition also records the highest point in passing; it ends once the ball comes
        // down again.
        RunUntil(() => (highest = MathF.Max(highest, ball.Transform.Position.Y)) > 0 && ball.Get<Body>().Velocity.Y < 0);
        Assert.InRange(highest, .5f + 3 * .8f * .8f * .9f, .5f + 3 * .8f * .8f * 1.05f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(75)]
    [InlineData(144)]
    [InlineData(240)]
    public void The_picture_of_a_moving_body_is_smooth_at_any_frame_rate_and_a_jump_is_seen_at_once(int framesPerSecond)
    {
        var walker = Box(new(0, 5, 0), Vector3.One);
        var body = walker.Get<Body>();
        (body.UseGravity, body.Smooth) = (false, true);
        body.Velocity = new(6, 0, 0);
        var walk = walker.Add<SmallCorrections>();
        float frame = 1f / framesPerSecond;
        for (int i = 0; i < 10; i++) GameLoop.Frame(frame);

        // The correction of .02 m in each step of .02 s counts as 1 m/s more, which makes 7.
        float speed = 6 + SmallCorrections.Way / Time.PhysicsStep;
        for (int i = 0; i < framesPerSecond; i++)
        {
            float before = walker.Transform.Position.X;
            GameLoop.Frame(frame);
            // Each single frame is measured, not the average. At 240 frames a second many frames
            // have no physics step, and without smoothing they would show 0 and the others .14 m.
            Assert.InRange((walker.Transform.Position.X - before) / frame, speed * .99f, speed * 1.01f);
            // code may turn it in every frame without holding it up
            walker.Transform.Rotation = Quaternion.Euler(0, i, 0);
        }

        // The corrections would move the body on in each step, and the place is compared exactly
        // below.
        walk.Enabled = false;
        body.Velocity = Vector3.Zero;
        walker.Transform.Position = new(-20, 5, 0);
        Assert.Equal(new(-20, 5, 0), body.Position);
        for (int i = 0; i < 10; i++)
        {
            GameLoop.Frame(frame);
            // No frame may show a place between the old and the new one.
            Assert.Equal(new(-20, 5, 0), walker.Transform.Position);
        }
    }

    // what a controller does that pulls its character to the ground
    sealed class SmallCorrections : Behaviour
    {
        public const float Way = .02f;
        protected override void OnPhysicsStep() => Transform.Position += new Vector3(Way, 0, 0);
    }

    [Fact]
    public void The_same_game_goes_the_same_way_every_time()
    {
        Vector3[] Play()
        {
            Floor();
            List<SceneObject> boxes = [];
            // The boxes are 1 m high but only .8 m apart, so many start inside each other and the
            // solver has much to push, which brings out any dependence on order.
            for (int i = 0; i < 40; i++) boxes.Add(Box(new(i % 3 * .4f, 1 + i * .8f, i % 5 * .3f), Vector3.One));
            Run(4);
            return boxes.ConvertAll(b => b.Transform.Position).ToArray();
        }

        var first = Play();
        ProgramStart.Restore();
        // Compared without tolerance: a difference in the last digit fails, too.
        Assert.Equal(first, Play());
    }

    [Fact]
    public void What_is_nowhere_and_turned_by_nothing_stops_nobody_else()
    {
        Floor();
        var box = Box(new(5, 1, 0), Vector3.One);
        SceneObject lost = new("lost") { Position = new(float.NaN), Parts = [new Body(), new BoxCollider()] };
        lost.Transform.Rotation = new(float.NaN, 0, 0, 1);
        Add(lost);
        Run(.5f);
        // Three rotations that give no direction: one that is not a number, one that is infinite
        // and one of zeros, which has no length to divide by. The box must still lie on the floor
        // afterwards.
        box.Get<Body>().MoveRotation(new(float.NaN, 0, 0, 1));
        box.Get<Body>().Rotation = new(0, float.PositiveInfinity, 0, 1);
        box.Get<Body>().Rotation = default;
        lost.Active = false;
        lost.Active = true;
        Run(1);
        Assert.InRange(box.Transform.Position.Y, .48f, .51f);
        Assert.True(float.IsFinite(lost.Get<Body>().Position.Y));
        AssertLogged("lost (Transform) was to be moved by");
        for (int errors = 0; errors < 3; errors++) AssertLogged("was to be turned by");
    }

    /// <summary>Whatever brings that about: sums of the simulation may, too.</summary>
    [Fact]
    public void A_body_that_the_simulation_loses_is_put_back_and_all_others_go_on()
    {
        Floor();
        var box = Box(new(5, 3, 0), Vector3.One);
        var lost = Box(new(0, 1, 0), Vector3.One);
        lost.Name = "lost";
        Run(.5f);
        // Written straight into the simulation's data, past the properties of the body, so the
        // damage can be noticed only when the simulation is read back. The other box is still in
        // the air then, at about 1.8.
        lost.Get<Body>().Real.Data.Orientation = default;
        lost.Get<Body>().Real.Data.AngularVelocity = new(float.NaN, 0, 0);
        Run(1.5f);
        Assert.InRange(box.Transform.Position.Y, .48f, .51f);
        Assert.InRange(lost.Transform.Position.Y, .48f, .51f);
        AssertLogged("lost (Body) was lost");
    }

    [Fact]
    public void What_one_passes_through_doesn_t_take_away_the_wall_behind_it()
    {
        Physics.IgnoreLayers(0, 21);
        Floor();
        Box(new(2, 1, 0), new(.5f, 2, 4), moves: false);
        var leaves = Box(new(1.5f, 1, 0), new(1, 2, 4), moves: false);
        leaves.Layer = 21;
        var box = Box(new(0, .5f, 0), Vector3.One);
        for (int step = 0; step < 60; step++)
        {
            box.Get<Body>().Velocity = new(4, 0, 0);
            Steps(1);
        }
        // The wall's face is at 1.75, so a box of 1 m stops with its middle at 1.25. The leaves
        // begin at 1 and cover that face; had they held the box, it would stand at .5.
        Assert.InRange(box.Transform.Position.X, 1.2f, 1.3f);
    }
}
