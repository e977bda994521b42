/*
 * Tests the Animator on a small state machine made of still poses. Each pose holds the hips at its
 * own height, so HipsHeight shows which clip plays and how far a fade has come. Animate puts an
 * animator with its neighbour components on one object, and the tests step it by hand with
 * Advance, where Advance(0) applies a pose without letting time pass. Small behaviours such as
 * Taker, Reacher and Listener record what the animator hands to its neighbours.
 */
namespace HollowHunt.Tests;

public class AnimatorTests
{
    /// <summary>The hips tell which clip plays, and how much of it.</summary>
    static Clip Still(float height, float length = 1, bool loops = true, Vector3 covers = default, params ClipEvent[] events) =>
        new("still", length, loops, _ => Pose.Standing with { Hips = new(0, height, 0) }, t => new(covers * t / length), events);

    static StateMachine Machine() => new()
    {
        Parameters = { "Speed", "Crouch", { "Mode", 2 } },
        Triggers = { "Jump" },
        Layers =
        [
            new("Base")
            {
                States =
                [
                    new("Standing", Still(0)) { Next = [new("Crouching", .2f, "Crouch"), new("Jumping", .1f, "Jump", "Mode != 3")] },
                    new("Crouching", Still(-.4f)) { Tag = "Low" },
                    new("Jumping", Still(-.1f, .5f, false)) { Next = [new("Standing", .1f) { After = .8f }] },
                    new("Going", new Blend("Speed") { { 0, Still(0) }, { 1, Still(.1f, 1, true, new(0, 0, 1)) }, { 3, Still(.3f, 1, true, new(0, 0, 3)) } }),
                    new("Softly", new Blend("Speed") { { 1, Still(-.1f, 1, true, new(0, 0, 1)) }, { 3, Still(-.3f, 1, true, new(0, 0, 3)) } })
                    {
                        Softness = .2f
                    },
                ],
            },
            new("Arms") { Parts = BodyParts.Arms, Weight = 0, States = [new("Low", Still(-.5f)), new("Raised", Raised)] },
        ],
    };

    /// <summary>
    /// The lowered hips are there to be ignored: the layer covers the arms alone, and the layer
    /// test checks that the hips stay at their height.
    /// </summary>
    static readonly Clip Raised = new("raised", 1, true, _ => Pose.Standing with { Hips = new(0, -.5f, 0), Arms = new() { Forward = 90 } });

    static Animator Animate(params Behaviour[] neighbours)
    {
        Animator animator = new() { Machine = Machine() };
        SceneObject body = new("Body") { animator };
        foreach (var neighbour in neighbours) body.Add(neighbour);
        Scenes.Current.Add(body);
        return animator;
    }

    static float HipsHeight(Animator animator) => animator.GetBone(Bone.Hips).LocalPosition.Y - Skeleton.Human.Position(Bone.Hips).Y;

    [Fact]
    public void Conditions_lead_from_state_to_state_and_spend_triggers()
    {
        var animator = Animate();
        animator.SetTrigger("Jump");
        animator.SetInteger("Mode", 3);
        animator.Advance(.01f);
        // A trigger whose other condition fails is not spent. It waits, and the jump starts as
        // soon as Mode allows it.
        Assert.True(animator.CurrentState().Is("Standing") && !animator.IsInTransition() && animator.GetBool("Jump"));

        animator.SetInteger("Mode", 2);
        animator.Advance(.01f);
        Assert.True(animator.IsInTransition() && animator.NextState().Is("Jumping") && !animator.GetBool("Jump"));

        // the jump lasts half a second and is left when four fifths are over
        animator.Advance(.38f);
        Assert.False(animator.IsInTransition());
        animator.Advance(.03f);
        Assert.True(animator.NextState().Is("Standing"));
        animator.Advance(.11f);
        Assert.True(animator.CurrentState().Is("Standing") && !animator.IsInTransition());

        animator.SetBool("Crouch", true);
        // Rebind sets the parameters back as well as the state; otherwise the next step would lead
        // to Crouching.
        animator.Rebind();
        animator.Advance(.01f);
        Assert.True(animator.CurrentState().Is("Standing") && !animator.GetBool("Crouch"));
    }

    [Fact]
    public void A_fade_passes_smoothly_and_goes_on_from_where_it_was_cut_short()
    {
        var animator = Animate();
        animator.CrossFade("Crouching", .4f);
        animator.Advance(.2f);
        // Halfway through the fade the hips are halfway between 0 and -.4.
        Assert.Equal(-.2f, HipsHeight(animator), .01f);

        animator.CrossFade("Jumping", .3f);
        animator.Advance(.01f);
        // The new fade has to start from the mixed pose at -.2. Starting from either state's own
        // pose would make the hips jump to 0 or -.4.
        Assert.Equal(-.2f, HipsHeight(animator), .02f);
        animator.Advance(.3f);
        // .31 s after the cut the fade of .3 s is complete, and Jumping isn't left before .4 s.
        Assert.Equal(-.1f, HipsHeight(animator), .01f);

        animator.Play("Crouching", at: .5f);
        Assert.True(animator.CurrentState().HasTag("Low") && animator.CurrentState().Time == .5f);
        Assert.False(animator.CrossFade("Nowhere", .1f));
    }

    [Fact]
    public void A_layer_covers_only_its_parts_and_only_by_its_weight()
    {
        var animator = Animate();
        var hand = animator.GetBone(Bone.RightHand);
        animator.Advance(0);
        float low = hand.Position.Y;

        int arms = animator.LayerIndex("Arms");
        animator.Play("Raised", arms);
        animator.Advance(0);
        // Raised already plays, but at weight 0 it must not show.
        Assert.Equal(low, hand.Position.Y, .001f);

        animator.SetLayerWeight(arms, 1);
        animator.Advance(0);
        Assert.True(hand.Position.Y > low + .4f, "the arm is not raised");
        Assert.Equal(0, HipsHeight(animator), .01f);
    }

    [Theory, InlineData(-55), InlineData(55)]
    public void Whoever_blocks_as_he_sidesteps_keeps_his_chest_as_it_is_while_he_stands(float hips)
    {
        Assert.InRange(Vector3.Angle(Chest(hips).Forward, Chest(0).Forward), 0, 1);
        Assert.InRange(Vector3.Angle(Chest(hips).Up, Chest(0).Up), 0, 1);

        static Transform Chest(float hips)
        {
            Clip legs = new("legs", 1, true, _ => Pose.Standing with { HipsTurn = new(0, hips, 0) });
            Clip blocks = new("blocks", 1, true, static _ => Pose.Standing with { HipsTurn = new(0, 30, 0), Waist = new(24, 6, 0), Chest = new(12, 0, 0) });
            Animator animator = new()
            {
                Machine = new()
                {
                    Layers = [new("Base") { States = [new("Go", legs)] }, new("Torso") { Parts = BodyParts.UpperBody, States = [new("Block", blocks)] }]
                }
            };
            Scenes.Current.Add(new SceneObject("Body") { animator });
            animator.Advance(0);
            return animator.GetBone(Bone.UpperChest);
        }
    }

    [Fact]
    public void Parameters_are_damped_by_the_time_that_passes()
    {
        var animator = Animate();
        int speed = Animator.Hash("Speed");
        // Ten steps of .01 s must give the same as one of .1 s. With a damping time of .1 s an
        // exponential approach gets to 2 * (1 - 1/e), about 1.26. Taking a tenth of the rest at
        // each step would give about 1.30, just outside the range.
        for (int i = 0; i < 10; i++) animator.SetFloat(speed, 2, .1f, .01f);
        float inSmallSteps = animator.GetFloat(speed);
        animator.SetFloat(speed, 0);
        animator.SetFloat(speed, 2, .1f, .1f);

        Assert.InRange(inSmallSteps, 1.2f, 1.3f);
        Assert.Equal(inSmallSteps, animator.GetFloat(speed), .001f);
        Assert.Equal(0, animator.GetFloat("No such thing"));
    }

    class Taker : Behaviour
    {
        public Vector3 Taken;
        public bool Takes = true;
        /// <summary>
        /// Overriding this takes the movement over: the animator then leaves the object where it
        /// is, and the sum here is all that remains of the way.
        /// </summary>
        protected override void OnRootMotion() => Taken += Get<Animator>().DeltaPosition;
    }

    [Fact]
    public void A_movement_carries_its_object_unless_a_neighbour_takes_it()
    {
        var alone = Animate();
        alone.ApplyRootMotion = true;
        // A quarter turn makes the clip's forward way point along +X in the world, so the test
        // also sees whether the movement follows the object's rotation.
        alone.Transform.Angles = new(0, 90, 0);
        Taker taker = new();
        var taken = Animate(taker);
        taken.ApplyRootMotion = true;
        foreach (var animator in new[] { alone, taken })
        {
            animator.Play("Going");
            animator.SetFloat("Speed", 2);
            // Speed 2 lies midway between the clips of 1 and 3 m/s, so 1.5 s cover 3 m.
            for (int i = 0; i < 150; i++) animator.Advance(.01f);
        }

        Assert.True(Vector3.Distance(new(3, 0, 0), alone.Transform.Position) < .01f, $"{alone.Transform.Position}");
        Assert.Equal(Vector3.Zero, taken.Transform.Position);
        Assert.Equal(3, taker.Taken.Z, .01f);
    }

    [Theory]
    [InlineData(BodyPoint.Root)]
    [InlineData(BodyPoint.RightHand)]
    public void A_point_of_the_body_is_led_to_its_target_in_time(BodyPoint point)
    {
        var animator = Animate();
        animator.ApplyRootMotion = true;
        animator.Play("Jumping");
        Vector3 target = new(.4f, 1.3f, 2);
        var reached = () => point == BodyPoint.Root ? animator.Transform.Position : animator.GetBone(Bone.RightHand).Position;
        animator.Advance(0);
        float height = reached().Y;
        // The window is given in shares of the clip: .2 to .6 of half a second is .1 to .3 s. The
        // mask leaves out Y, so the point keeps its height and only X and Z are led to the target.
        animator.MatchTarget(target, Quaternion.Identity, point, new(1, 0, 1), 0, .2f, .6f);

        animator.Advance(.09f);
        // After .09 s the window hasn't opened. The clip itself covers no way, so movement seen
        // later comes from the matching.
        Assert.Equal(Vector3.Zero, animator.Transform.Position);
        // This brings the time to .32 s, past the window but before the exit at .4 s that would
        // start a fade to Standing.
        for (int i = 0; i < 23; i++) animator.Advance(.01f);

        Assert.False(animator.IsMatchingTarget);
        Assert.True(Vector3.Distance(target with { Y = height }, reached()) < .01f, $"{reached()}");
    }

    class Reacher : Behaviour
    {
        public LimbGoal Goal;
        public Vector3 Position, LookAt;
        public Quaternion Rotation = Quaternion.Identity;
        public Vector3 Animated;

        protected override void OnIkPass(int layer)
        {
            var animator = Get<Animator>();
            // Read before the goal is set, so that it holds where the animation alone puts the
            // limb.
            Animated = animator.GetIkPosition(Goal);
            animator.SetIkPosition(Goal, Position);
            animator.SetIkRotation(Goal, Rotation);
            animator.SetIkPositionWeight(Goal, 1);
            animator.SetIkRotationWeight(Goal, 1);
            animator.SetLookAtPosition(LookAt);
            animator.SetLookAtWeight(1, 0, 1);
        }
    }

    [Theory]
    [InlineData(LimbGoal.RightHand, Bone.RightHand, .3f, 1.4f, .35f)]
    [InlineData(LimbGoal.LeftHand, Bone.LeftHand, -.1f, 1.1f, .3f)]
    [InlineData(LimbGoal.LeftFoot, Bone.LeftFoot, -.1f, .5f, .3f)]
    public void A_limb_reaches_its_goal_and_the_head_turns_to_its_target(LimbGoal goal, Bone end, float x, float y, float z)
    {
        // Goals are in world space, hence the 5 m by which the body is moved aside. The point to
        // look at lies about 45 degrees to the side, so a head that merely looks ahead fails.
        Reacher reacher = new() { Goal = goal, Position = new(5 + x, y, z), LookAt = new(8, 1.7f, 3) };
        var animator = Animate(reacher);
        animator.Transform.Position = new(5, 0, 0);
        animator.Advance(.01f);

        Assert.True(Vector3.Distance(reacher.Position, animator.GetBone(end).Position) < .005f, $"{animator.GetBone(end).Position}");
        // The goal must be away from the animated place, or the limb would reach it without any
        // help.
        Assert.True(Vector3.Distance(reacher.Animated, reacher.Position) > .1f);
        var head = animator.GetBone(Bone.Head);
        Assert.True(Vector3.Angle(head.Forward, reacher.LookAt - head.Position) < 3);

        // fingers ahead, the back of the hand up
        if (goal == LimbGoal.RightHand)
            Assert.True(Vector3.Angle(Vector3.UnitZ, animator.GetBone(Bone.RightMiddle1).Position - animator.GetBone(end).Position) < 15);
    }

    class Listener : Behaviour
    {
        public int Heard;
        /// <summary>
        /// Called by its name from the clip's events. Left steps count in ones and right steps in
        /// hundreds, so one number keeps both: 202 is two of each.
        /// </summary>
        void Step(string foot) => Heard += foot == "left" ? 1 : 100;
    }

    [Fact]
    public void What_happens_in_a_clip_is_told_once_in_every_round()
    {
        Listener listener = new();
        var animator = Animate(listener);
        animator.Machine = new()
        {
            Layers = [new("Base") { States = [new("Go", Still(0, 1, true, default, new(0, "Step", "left"), new(.5f, "Step", "right")))] }]
        };
        for (int i = 0; i < 25; i++) animator.Advance(.1f);

        Assert.Equal(2 * 1 + 2 * 100, listener.Heard % 1000 / 1);
    }

    [Fact]
    public void In_a_soft_state_the_body_goes_at_the_new_speed_at_once_and_its_pose_follows()
    {
        var animator = Animate();
        animator.SetFloat("Speed", 1);
        // Speed is set before the state is entered, so its softness starts from that value. The
        // pose is right after .1 s, although softness is .2.
        animator.Play("Softly");
        animator.Advance(.1f);
        Assert.Equal(-.1f, HipsHeight(animator), .002f);

        animator.SetFloat("Speed", 3);
        animator.Advance(.05f);
        // The way follows the new speed at once, 3 m/s * .05 s = .15 m, while the hips have gone
        // only part of the way from -.1 to -.3.
        Assert.Equal(.15f, animator.DeltaPosition.Z, .001f);
        Assert.InRange(HipsHeight(animator), -.16f, -.13f);

        for (int i = 0; i < 100; i++) animator.Advance(.02f);
        Assert.Equal(-.3f, HipsHeight(animator), .002f);
    }

    [Fact]
    public void Feet_keep_pace_with_a_body_that_something_else_moves()
    {
        var animator = Animate();
        animator.KeepPace = true;
        animator.SetFloat("Speed", 1);
        animator.Play("Going");
        for (int i = 0; i < 100; i++)
        {
            // The object goes 2 m/s while the clip at Speed 1 makes 1 m/s. Keeping pace means the
            // animation has to double its rate until its own way per step is .02 m too.
            animator.Transform.Position += new Vector3(0, 0, .02f);
            animator.Advance(.01f);
        }

        Assert.Equal(.02f, animator.DeltaPosition.Z, .0005f);
    }
}
