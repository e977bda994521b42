/*
 * Checks what joints do to the bodies they hold: hinges, a rope, the cone of a limb, breaking,
 * configurable joints and a whole limp body. Box puts a body with its joint into the scene; where
 * no ConnectedBody is given the joint holds on to the world, and the pose at the start is the zero
 * from which angles and distances count. The tests then let gravity, a motor or a push in each
 * frame drive the body against a limit. The ranges leave a little room on both sides because the
 * solver gives way slightly.
 */
namespace HollowHunt.Tests;

public class JointTests : SceneTest
{
    /// <summary>
    /// The components are added before the box goes into the scene, so a joint finds its body there
    /// from the start.
    /// </summary>
    static SceneObject Box(Vector3 at, params Component[] more)
    {
        SceneObject box = new("box") { Position = at };
        box.Add(new Body());
        box.Add(new BoxCollider());
        foreach (var component in more) box.Add(component);
        return Add(box);
    }

    [Fact]
    public void A_door_swings_about_its_edge_as_far_as_its_limits_and_back_by_its_spring()
    {
        HingeJoint hinge = new() { Anchor = new(-.5f, 0, 0), Axis = Vector3.UnitY, UseLimits = true, MinAngle = -10, MaxAngle = 90 };
        var door = Box(new(0, 2, 0), hinge);
        var edge = new Vector3(-.5f, 2, 0);

        // VelocityChange ignores mass and inertia: the door starts at 8 radians a second. Without
        // a spring it runs on until the limit of 90 degrees stops it.
        door.Get<Body>().AddTorque(new(0, 8, 0), ForceMode.VelocityChange);
        Run(1);
        Assert.InRange(hinge.Angle, 85, 93);
        // The anchor, carried along by the door, has to stay where the edge was at the start. A
        // centimetre is the most it may wander.
        Assert.InRange(Vector3.Distance(door.Transform.ToWorldPoint(hinge.Anchor), edge), 0, .01f);
        // positive turns as yaw to the right does
        Assert.InRange(door.Transform.Right.Z, -1.01f, -.9f);

        (hinge.UseSpring, hinge.Spring) = (true, 40);
        // The target angle has not been set yet, so the spring draws the door back to 0, and the
        // damper keeps it from swinging on.
        hinge.Damper = 6;
        Run(4);
        Assert.InRange(hinge.Angle, -1, 1);

        // it keeps its zero while its object sleeps
        hinge.TargetAngle = 45;
        Run(4);
        // If the hinge took a new zero on waking, the angle would read about 0 here and the spring
        // would push the door another 45 degrees. Reading 43 to 47 right after waking rules that
        // out.
        door.Active = false;
        RunFrame();
        door.Active = true;
        Run(.2f);
        Assert.InRange(hinge.Angle, 43, 47);
    }

    [Fact]
    public void A_motor_turns_a_wheel_at_its_speed()
    {
        HingeJoint hinge = new() { Axis = Vector3.UnitZ, UseMotor = true, MotorSpeed = 180, MotorForce = 100 };
        var wheel = Box(new(0, 2, 0), hinge);
        Run(2);
        // The hinge counts in degrees and the body in radians: 180 degrees a second are about
        // 3.14, which is why the next range is 3 to 3.3.
        Assert.InRange(hinge.Speed, 170, 190);
        Assert.InRange(wheel.Get<Body>().AngularVelocity.Z, 3, 3.3f);
    }

    [Fact]
    public void A_rope_lets_things_hang_and_swing_but_not_fall()
    {
        // The load starts only 1 below the anchor, so the rope is slack and the load falls until
        // it is 4 below, at height 6. There the spring gives a little: a mass of 1 stretches it by
        // about .02.
        SpringJoint rope = new() { ConnectedAnchor = new(0, 10, 0), MaxDistance = 4, Spring = 500, Damper = 20 };
        var load = Box(new(0, 9, 0), rope);
        Run(10);
        Assert.InRange(load.Transform.Position.Y, 5.9f, 6.01f);
    }

    [Fact]
    public void A_limb_bends_within_its_cone()
    {
        var trunk = Add(new("trunk") { new Body { IsKinematic = true }, new BoxCollider() });
        CharacterJoint joint = new()
        {
            ConnectedBody = trunk.Get<Body>(), Anchor = new(-1, 0, 0), Axis = Vector3.UnitX, SwingAxis = Vector3.UnitZ, Swing1 = 30, Swing2 = 5,
            LowTwist = -20, HighTwist = 50
        };
        // The anchor at -1 puts the joint at X .5, and the limb starts out straight along X. Its
        // weight then turns it about Z, the SwingAxis, where Swing1 allows 30 degrees.
        var limb = Box(new(1.5f, 0, 0), joint);
        var body = limb.Get<Body>();

        Run(2);
        Assert.InRange(Vector3.Angle(limb.Transform.Right, Vector3.UnitX), 28, 33);

        // Without weight the push along Z tries the other swing, whose limit of 5 degrees is much
        // narrower. The check lets it go up to 8.
        body.UseGravity = false;
        for (int i = 0; i < 60; i++)
        {
            body.AddForce(new(0, 0, 20));
            RunFrame();
        }
        Assert.InRange(MathF.Abs(limb.Transform.Right.Z), 0, MathF.Sin(8 * Maths.Radians));

        // The limb is now turned about its own length, first one way and then the other. The two
        // stops differ, 50 and -20, so limits that were swapped or mirrored would show.
        foreach (var (turn, twist) in new[] { (10f, 50f), (-10f, -20f) })
        {
            for (int i = 0; i < 90; i++)
            {
                body.AddLocalTorque(new(turn, 0, 0));
                RunFrame();
            }
            Assert.InRange(Maths.AngleBetween(0, limb.Transform.Angles.X), twist - 6, twist + 6);
        }
    }

    [Fact]
    public void A_joint_breaks_under_more_than_it_bears()
    {
        FixedJoint weak = new() { BreakForce = 100 }, strong = new() { BreakForce = 1000 };
        var first = Box(new(0, 5, 0), weak);
        var second = Box(new(3, 5, 0), strong);
        Run(.5f);
        Assert.InRange(first.Transform.Position.Y, 4.98f, 5.01f);

        // A mass of 20 weighs about 196, which is more than the weak joint's 100 and far less than
        // the strong one's 1000.
        first.Get<Body>().Mass = second.Get<Body>().Mass = 20;
        Run(1);
        // The local variable still refers to the joint, so this holds only because == counts a
        // destroyed component as null.
        Assert.True(weak == null);
        Assert.True(first.Transform.Position.Y < 3);
        Assert.InRange(second.Transform.Position.Y, 4.9f, 5.01f);
    }

    [Fact]
    public void A_leaf_with_one_free_axis_is_a_door_and_a_drawer_slides()
    {
        // TurnX is the turn about Axis, which is world Y here. With everything else locked, only
        // the swing of a door is left, up to 60 degrees each way.
        ConfigurableJoint leaf = new()
        {
            Anchor = new(-.5f, 0, 0), Axis = Vector3.UnitY, SecondAxis = Vector3.UnitX, MoveX = Freedom.Locked, MoveY = Freedom.Locked, MoveZ = Freedom.Locked,
            TurnX = Freedom.Limited, LowTurnX = -60, HighTurnX = 60, TurnY = Freedom.Locked, TurnZ = Freedom.Locked
        };
        ConfigurableJoint rail = new()
        {
            MoveX = Freedom.Limited, MoveLimit = .5f, MoveY = Freedom.Locked, MoveZ = Freedom.Locked, TurnX = Freedom.Locked,
            TurnY = Freedom.Locked, TurnZ = Freedom.Locked
        };
        var door = Box(new(0, 2, 0), leaf);
        var drawer = Box(new(5, 2, 0), rail);
        for (int i = 0; i < 60; i++)
        {
            door.Get<Body>().AddForce(new(0, 0, 10));
            // The drawer is also pushed up and sideways, which its locked directions have to bear.
            // Along X it may go .5, from 5 to 5.5.
            drawer.Get<Body>().AddForce(new(10, 5, 5));
            RunFrame();
        }
        Assert.InRange(Vector3.Angle(door.Transform.Right, Vector3.UnitX), 55, 65);
        Assert.InRange(Vector3.Distance(drawer.Transform.Position, new(5.5f, 2, 0)), 0, .03f);
        Assert.InRange(Quaternion.Angle(drawer.Transform.Rotation, Quaternion.Identity), 0, 2);
    }

    [Fact]
    public void A_fallen_body_holds_together_and_comes_to_rest()
    {
        Add(new("floor") { new BoxCollider { Size = new(40, 1, 40), Center = new(0, -.5f, 0) } });
        // Both points are given in the upright pose. A limb's position is its offset from the limb
        // it hangs on, which is right only while nothing has been turned. The joint comes last,
        // when the limb is already below its parent.
        static SceneObject Limb(SceneObject on, Vector3 from, Vector3 to, float radius, float mass)
        {
            SceneObject limb = new("limb") { Position = on is null ? from : from - on.Transform.Position };
            limb.Add(new Body { Mass = mass });
            // The capsule reaches from the joint to the far end, so a limb that hangs down gets a
            // negative centre: from 1.95 to 1.5 gives centre -.225 and height .45.
            limb.Add(new CapsuleCollider { Center = new(0, (to.Y - from.Y) / 2, 0), Height = MathF.Abs(to.Y - from.Y), Radius = radius });
            on?.Add(limb);
            if (on is not null) limb.Add(new CharacterJoint
            {
                ConnectedBody = on.Get<Body>(), Axis = Vector3.UnitX, SwingAxis = Vector3.UnitZ, LowTwist = -40, HighTwist = 40, Swing1 = 20, Swing2 = 10
            });
            return limb;
        }

        var hips = Limb(null, new(0, 2, 0), new(0, 2.3f, 0), .13f, 15);
        var head = Limb(Limb(hips, new(0, 2.3f, 0), new(0, 2.7f, 0), .14f, 18), new(0, 2.7f, 0), new(0, 2.95f, 0), .1f, 5);
        foreach (float side in new[] { -.12f, .12f })
            Limb(Limb(hips, new(side, 1.95f, 0), new(side, 1.5f, 0), .07f, 8), new(side, 1.5f, 0), new(side, 1, 0), .05f, 4);
        // The body is tilted as a whole only after it has been put together, because the offsets
        // in Limb count on an upright one.
        hips.Transform.Angles = new(20, 0, 40);
        Add(hips);
        hips.Get<Body>().Velocity = new(3, 0, 0);

        for (int i = 0; i < 300; i++)
        {
            RunFrame();
            // The head was set .4 above the chest. It is looked at in each of the 300 frames, so a
            // joint that is torn apart for a moment by the impact is found as well.
            Assert.InRange(Vector3.Distance(head.Transform.LocalPosition, new(0, .4f, 0)), 0, .05f);
        }
        Run(4);
        Assert.True(hips.Get<Body>().IsSleeping);
        // The head has to lie on the floor, neither sunk into it nor held up by a stiff body.
        Assert.InRange(head.Transform.Position.Y, .05f, .6f);
    }
}
