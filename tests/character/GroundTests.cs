/*
 * Builds slopes, stairs, ledges and a lift out of boxes and measures how a character gets over
 * them. A test adds the ground beyond Start, sets speeds on who, and then calls Begin, which adds
 * the floor before it and the player and returns with the stick still held ahead. Go then runs
 * frame by frame and reports pace and loss of ground. Tests with keys or an AI make their own
 * floor and character instead of calling Begin. The usual pace is about 4 m/s, from which the
 * distances below follow.
 */
namespace HollowHunt.Tests;

/// <summary>A character runs ahead, and what it meets begins two metres before it.</summary>
public class GroundTests : SceneTest
{
    const float Start = 2;

    readonly playerController who = new();

    static SceneObject Block(Vector3 position, Vector3 size, float pitch = 0) =>
        new("Block") { Position = position, Angles = new(pitch, 0, 0), Parts = [new BoxCollider { Size = size }] };

    /// <summary>Ten metres of slope between two floors.</summary>
    static void Slope(float degrees)
    {
        // Places the box by its upper face, which starts at height 0 at Start: the centre lies
        // half the thickness below the middle of that face, at right angles to it. With 30 degrees
        // the slope climbs 5 m over 8.66 m, and the upper floor begins at z = 10.66; a negative
        // angle leads down in the same way.
        var (sin, cos) = MathF.SinCos(degrees * Maths.Radians);
        Add(Block(new(0, 5 * sin - cos / 2, Start + 5 * cos + sin / 2), new(8, 1, 10), -degrees));
        Add(Block(new(0, 10 * sin - .5f, Start + 10 * cos + 10), new(8, 1, 20)));
    }

    /// <summary>
    /// Each box is 8 m tall and 20 m long, so that its top is at height * (i + 1) and its front .3
    /// m farther on than the one before; the rest overlaps its neighbours. At .18 the third top is
    /// at .54 and its front at z = 2.6, and the last box serves as the floor on top.
    /// </summary>
    static void Steps(float height, int count)
    {
        for (int i = 0; i < count; i++) Add(Block(new(0, height * (i + 1) - 4, Start + .3f * i + 10), new(8, 8, 20)));
    }

    /// <summary>How far it has come beyond the start after so many seconds, how evenly, and whether it ever was in the air.</summary>
    float Go(float seconds, out float slowest, out float fastest, out bool flew)
    {
        slowest = float.MaxValue;
        fastest = 0;
        flew = false;
        var last = who.Transform.Position;
        for (int i = 0; i < seconds * 60; i++)
        {
            RunFrame();
            var now = who.Transform.Position;
            // Takes in the climb as well as the way ahead, and holds for frames of 1/60 s only.
            float speed = Vector3.Distance(now, last) * 60;
            slowest = MathF.Min(slowest, speed);
            fastest = MathF.Max(fastest, speed);
            last = now;
            flew |= !who.playerOnGround;
        }
        return last.Z - Start;
    }

    /// <summary>
    /// Returns half a metre before Start, already moving and with the stick held, which is why
    /// tests that want him to stop have to override it.
    /// </summary>
    void Begin(bool walks = false)
    {
        if (walks) who.walkSpeed = .5f;
        Add(Block(new(0, -.5f, Start - 10), new(8, 1, 20)));
        Add(PlayerTemplate.Make(who, fromBehind: true));
        Run(.3f);
        who.playerInput.overrideInputValues(0, 1, true);
        RunUntil(() => who.Transform.Position.Z > Start - .5f);
    }

    [Theory, InlineData(15), InlineData(30), InlineData(45), InlineData(-15), InlineData(-30), InlineData(-45)]
    public void Slopes_are_walked_as_fast_as_the_level(float degrees)
    {
        Slope(degrees);
        Begin();
        // The first .6 s, about 2.4 m, take him over the bend onto the slope, where only the
        // contact with the ground is asked. The next 1.5 s are about 6 m and end before the 10 m
        // are over.
        Go(.6f, out _, out _, out bool flew);
        Go(1.5f, out float slowest, out float fastest, out bool flewLater);
        Assert.InRange(slowest, 3.95f, 4.05f);
        Assert.InRange(fastest, 3.95f, 4.05f);
        Assert.False(flew || flewLater);
        Assert.Equal(MathF.Abs(degrees), who.getCurrentSurfaceHitAngle(), .1f);

        // and whoever stops there stands
        who.playerInput.overrideInputValues(0, 0, true);
        Run(.5f);
        var stood = who.Transform.Position;
        Run(1);
        Assert.InRange(Vector3.Distance(stood, who.Transform.Position), 0, .001f);
    }

    [Theory, InlineData(15), InlineData(30), InlineData(60)]
    public void Whoever_jumps_while_he_runs_up_a_slope_comes_down_on_it(int framesPerSecond)
    {
        Slope(35);
        Begin();
        who.inputStartToRun();
        RunUntil(() => who.Transform.Position.Z > Start + 1);
        who.inputJump();
        float inAir = 0;
        for (int i = 0; i < framesPerSecond * 1.2f; i++)
        {
            // Steps the loop itself with the frame length of the case; at 15 frames a second each
            // frame counts .067 s in the air.
            GameLoop.Frame(1f / framesPerSecond);
            if (!who.playerOnGround) inAir += 1f / framesPerSecond;
        }
        Assert.InRange(inAir, .15f, .65f);
    }

    [Theory, InlineData(15), InlineData(30), InlineData(60)]
    public void A_rail_met_in_a_running_jump_lifts_nobody_higher_than_he_jumps(int framesPerSecond)
    {
        Add(Block(new(0, -.5f, Start + 10), new(8, 1, 20)));
        // Parked below the floor, and set in his way only when he jumps, with its foot at his
        // height and from 1 to almost 3 m ahead, so that he meets it at different points of the
        // jump.
        var rail = Add(Block(new(0, -5, 0), new(8, .9f, .1f)));
        Begin();
        who.inputStartToRun();
        FrameTime = 1f / framesPerSecond;
        float top = 0;
        for (float away = 1; away < 3; away += .2f)
        {
            rail.Transform.Position = new(0, -5, 0);
            who.Transform.Position = new(0, 0, Start - 6);
            Run(1);
            rail.Transform.Position = who.Transform.Position + new Vector3(0, .45f, away);
            who.inputJump();
            for (float passed = 0; passed < .8f; passed += FrameTime)
            {
                RunFrame();
                top = MathF.Max(top, who.Transform.Position.Y);
            }
        }
        Assert.InRange(top, .9f, 1.2f);
    }

    [Theory]
    [InlineData(.1f, 12, true), InlineData(.18f, 12, true), InlineData(.25f, 12, true), InlineData(.25f, 1, true), InlineData(.28f, 1, false),
        InlineData(.5f, 1, false)]
    [InlineData(.1f, 12, true, true), InlineData(.18f, 12, true, true), InlineData(.25f, 12, true, true), InlineData(.28f, 1, false, true)]
    public void Stairs_are_climbed_and_what_is_higher_stops(float height, int count, bool climbs, bool walks = false)
    {
        Steps(height, count);
        Begin(walks);
        float way = Go(walks ? 4 : 2, out _, out _, out bool flew);
        Assert.False(flew);
        // Twelve steps of .25 are 3.6 m long and 3 m high: he must get past the first number and
        // end on the second. Where he is stopped, he stays at height 0. The limit lies between .25
        // and .28.
        Assert.Equal(climbs, way > .3f * count);
        Assert.Equal(climbs ? height * count : 0, who.Transform.Position.Y, .01f);
    }

    [Fact]
    public void Steps_down_are_no_falls_but_ledges_are()
    {
        // Eight treads down to -1.44, then a drop of .56 m to the floor at -2. They end 2.4 m
        // beyond Start, and the first .6 s bring him to about 1.9.
        for (int i = 0; i < 8; i++) Add(Block(new(0, -.18f * (i + 1) - .5f, Start + .3f * i + .15f), new(8, 1, .3f)));
        Add(Block(new(0, -2.5f, Start + 12.4f), new(8, 1, 20)));
        Begin();
        Go(.6f, out _, out _, out bool flew);
        Assert.False(flew);
        Go(1, out _, out _, out flew);
        Assert.True(flew && who.playerOnGround);
        Assert.Equal(-2, who.Transform.Position.Y, .01f);
    }

    [Fact]
    public void Steep_slopes_and_walls_stop_a_runner_who_stands_still_before_them()
    {
        Slope(55);
        Begin();
        Run(1);
        Go(1, out _, out float fastest, out bool flew);
        Assert.InRange(fastest, 0, .02f);
        Assert.False(flew);
        Assert.InRange(who.Transform.Position.Y, -.01f, .02f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Feet_stand_on_slopes_and_stairs_instead_of_sinking_in(bool stairs)
    {
        if (stairs) Steps(.18f, 12);
        else Slope(25);
        Begin(walks: true);
        RunUntil(() => who.Transform.Position.Z > Start + 1);

        float deepest = 0;
        for (int i = 0; i < 90; i++)
        {
            RunFrame();
            deepest = MathF.Min(deepest, MathF.Min(HeightOf(Bone.LeftFoot), HeightOf(Bone.RightFoot)));
        }
        Assert.InRange(deepest, -.06f, 0);

        who.playerInput.overrideInputValues(0, 0, true);
        Run(1.5f);
        // on the edge of a step only the toes may find a hold
        Assert.InRange(MathF.Min(HeightOf(Bone.LeftFoot), HeightOf(Bone.LeftToes)), -.03f, .04f);
        Assert.InRange(MathF.Min(HeightOf(Bone.RightFoot), HeightOf(Bone.RightToes)), -.03f, .04f);
    }

    /// <summary>Of the sole below a joint, above the ground there.</summary>
    float HeightOf(Bone joint)
    {
        // The ray starts a metre above the joint, so that it finds the ground even if the foot has
        // sunk in. What the skeleton has between joint and sole is taken off: 0 means touching,
        // below 0 sunk in.
        var at = who.animator.GetBone(joint).Position;
        Assert.True(Physics.Ray(at + Vector3.UnitY, -Vector3.UnitY, out var hit, 3, GameLayers.Ground, triggers: false));
        return at.Y - hit.Point.Y - who.animator.Skeleton.Position(joint).Y;
    }

    [Theory, InlineData(50), InlineData(75)]
    public void Whoever_lands_on_a_steep_slope_slides_down_and_stands_at_its_foot(float degrees)
    {
        Slope(degrees);
        Begin();
        who.playerInput.overrideInputValues(0, 0, true);
        who.playerTransform.Position = new(0, 6, Start + 2);
        Run(3);
        Assert.True(who.playerOnGround && who.animator.CurrentState().Name is "Grounded" or "Landing Hard");
        Assert.InRange(who.Transform.Position.Y, -.01f, .02f);
    }

    [Theory, InlineData(1), InlineData(.3f), InlineData(-.6f)]
    public void Below_a_staircase_its_slope_stops_whoever_gets_too_tall(float aside)
    {
        // A ceiling that comes down ahead: its underside is about 2.15 m high at Start + 2 and
        // 1.08 m at Start + 5. He has to come to a halt between them, neither lifted nor pressed
        // into the floor nor pushed through the walls.
        Add(Block(new(0, 1.6f, Start + 4), new(3, .3f, 9.6f), 19.6f));
        foreach (int side in (int[])[-1, 1]) Add(Block(new(1.5f * side, 2, Start + 4), new(.12f, 4, 12)));
        Add(Block(new(0, -.5f, Start + 10), new(8, 1, 20)));
        Begin();
        who.playerInput.overrideInputValues(aside, 1, true);
        Run(4);
        Assert.InRange(who.Transform.Position.Y, -.02f, .02f);
        Assert.InRange(who.Transform.Position.X, -1.2f, 1.2f);
        Assert.InRange(who.Transform.Position.Z, Start + 2, Start + 5);
    }

    [Fact]
    public void Nobody_hangs_in_the_air_over_a_narrow_gap()
    {
        // Begin's floor ends at Start and the wall stands .4 m farther, with nothing between them.
        Add(Block(new(0, 0, Start + .45f), new(8, 6, .1f)));
        Begin();
        Run(2);
        Go(1, out _, out _, out bool flew);
        Assert.False(flew);
    }

    [Fact]
    public void Stairs_can_have_steps_of_their_own_height()
    {
        // A step of .35 is more than he climbs elsewhere, where .28 already stops him; the
        // component on the stairs allows .4.
        Add(new("High stairs")
        {
            Position = new(0, .35f - 4, Start + 10), Parts = [new BoxCollider { Size = new(8, 8, 20) }, new stairAdherenceSystem { stairsMaxValue = .4f }]
        });
        who.checkForStairAdherenceSystem = true;
        Begin();
        Run(1);
        Assert.Equal(.35f, who.Transform.Position.Y, .01f);
    }

    [Fact]
    public void A_lift_carries_whoever_stands_on_it_and_walks_about_there()
    {
        Lift lift = new();
        Add(new("Lift") { Position = new(0, -.5f, Start + 3), Parts = [new BoxCollider { Size = new(6, 1, 6) }, new Body { IsKinematic = true }, lift] });
        Begin();
        RunUntil(() => who.Transform.Position.Z > Start + 1);
        who.playerInput.overrideInputValues(0, 0, true);
        Run(.6f);
        // Kept relative to the lift: in 2 s it goes 2 m aside and 4 m up, and he may slip .05 m at
        // most.
        var stood = who.Transform.Position - lift.Transform.Position;
        lift.Speed = new(1, 2, 0);
        Go(2, out _, out _, out bool flew);
        Assert.False(flew);
        Assert.InRange(Vector3.Distance(stood, who.Transform.Position - lift.Transform.Position), 0, .05f);

        // also in the midst of something that must not end because the ground moves
        who.setCheckOnGroungPausedState(true);
        lift.Speed = default;
        Run(1);
        Assert.InRange(Vector3.Distance(stood, who.Transform.Position - lift.Transform.Position), 0, .1f);
    }

    [Fact]
    public void A_body_without_animation_walks_over_slopes_and_steps_too()
    {
        Slope(20);
        (who.noAnimatorSpeed, who.noAnimatorWalkMovementSpeed) = (3, 1);
        who.maxVelocityChange = 5;
        Begin();
        who.checkAnimatorIsEnabled(true);
        Go(1, out _, out _, out _);
        Go(1, out float slowest, out float fastest, out bool flew);
        Assert.False(flew);
        Assert.InRange(slowest, 2.9f, 3.1f);
        Assert.InRange(fastest, 2.9f, 3.1f);

        who.running = true; // which it can't
        RunFrame();
        Assert.False(who.running);
        who.setWalkSpeedValue(0);
        Run(.3f);
        Assert.InRange(Go(.5f, out _, out fastest, out _), 0, 10);
        Assert.InRange(fastest, 0, .01f);
    }

    [Fact]
    public void Without_root_motion_the_pace_is_that_which_was_set()
    {
        who.useRootMotionActive = false;
        who.noRootWalkMovementSpeed = 2;
        who.noRootRunMovementSpeed = 5;
        who.noRootSprintMovementSpeed = 7;
        Add(Block(new(0, -.5f, Start + 40), new(8, 1, 80)));
        Begin();
        Run(1);
        Go(.5f, out float slowest, out float fastest, out _);
        // The stick alone gives the 5 of the run, not the 2 of the walk; the 7 takes the run
        // button.
        Assert.InRange(slowest, 4.9f, 5);
        Assert.InRange(fastest, 4.9f, 5.01f);

        who.inputStartToRun();
        Run(1);
        Go(.5f, out _, out fastest, out _);
        Assert.Equal(7, fastest, .1f);

        who.forceStopRun();
        who.setWalkSpeedValue(0);
        Run(1);
        Go(.5f, out _, out fastest, out _);
        Assert.InRange(fastest, 0, .01f);
    }

    [Fact]
    public void A_held_button_runs_until_it_is_released_and_a_tap_until_the_stick_is()
    {
        Add(Block(new(0, -.5f, Start + 40), new(8, 1, 80)));
        Begin();
        // One call a frame for 20 frames is a held button, and its release ends the run. One call
        // and a single frame before the release is a tap, which goes on until the stick is let go.
        for (int i = 0; i < 20; i++, RunFrame()) who.inputStartToRun();
        Assert.True(who.running);
        who.inputStopToRun();
        Assert.False(who.running);

        who.inputStartToRun();
        RunFrame();
        who.inputStopToRun();
        Run(1);
        Assert.True(who.running);
        who.playerInput.overrideInputValues(0, 0, true);
        Run(.5f);
        Assert.False(who.running);
    }

    [Theory, InlineData(true, 4), InlineData(false, 4), InlineData(false, 1.4f, .5f)]
    public void Keys_ahead_and_aside_at_once_are_as_fast_as_one_and_soon_obeyed(bool fromBehind, float pace, float walkSpeed = 1)
    {
        who.walkSpeed = walkSpeed;
        Add(Block(new(0, -.5f, 0), new(80, 1, 80)));
        Add(Controls.Manager());
        Add(PlayerTemplate.Make(who, fromBehind));
        Run(.6f);
        foreach (bool both in (bool[])[false, true])
        {
            Devices.Press(KeyCode.W);
            if (both) Devices.Press(KeyCode.D);
            Run(.7f);
            Go(.3f, out float slowest, out _, out _);
            // Two keys simply added would give 1.41 times the pace, beyond the 1.25 allowed.
            Assert.InRange(slowest, .85f * pace, 1.25f * pace);

            Devices.Release(KeyCode.W);
            if (both) Devices.Release(KeyCode.D);
            Run(.4f);
            Go(.1f, out _, out float fastest, out _);
            Assert.InRange(fastest, 0, .1f);
        }
    }

    /// <summary>Up a slope and stairs, off a ledge, and to a wall.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Keys_alone_or_an_AIs_wishes_bring_a_character_over_everything(bool usedByAI)
    {
        Slope(25);
        // The slope ends 4.23 m up, and the floor on it ends at far, z = 31.06. Six stairs add 1.2
        // m shortly before that edge; beyond them he falls 5.43 m to the lower floor, which leads
        // to a wall whose face is at far + 13.5.
        float high = 10 * MathF.Sin(25 * Maths.Radians), far = Start + 10 * MathF.Cos(25 * Maths.Radians) + 20;
        for (int i = 0; i < 6; i++) Add(Block(new(0, high + .2f * (i + 1) - 4, far - 4 + .3f * i + 1.5f), new(8, 8, 3)));
        Add(Block(new(0, -.5f, far + 10), new(8, 1, 30)));
        Add(Block(new(0, 2, far + 14), new(8, 4, 1)));
        Add(Block(new(0, -.5f, Start - 10), new(8, 1, 20)));
        Add(Controls.Manager());
        if (usedByAI)
        {
            who.usedByAI = true;
            Add(CharacterTemplate.Make("Hunter", Bestiary.Monsters[0], who));
        }
        else Add(PlayerTemplate.Make(who));
        Run(.6f);

        AINavMeshMoveInfo ahead = new() { moveInput = Vector3.UnitZ };
        if (!usedByAI) Devices.Press(KeyCode.W);
        bool climbed = false, fell = false;
        RunUntil(() =>
        {
            // The AI's wish is repeated at each check, whereas the key stays down by itself.
            if (usedByAI) who.Move(ahead);
            var at = who.Transform.Position;
            climbed |= at.Y > high + 1.15f && who.playerOnGround;
            fell |= climbed && !who.playerOnGround && who.animator.CurrentState().Is("Airborne");
            return at.Z > far + 13;
        }, 20);
        Assert.True(climbed && fell && who.playerOnGround);
        Run(1);
        Assert.InRange(who.Transform.Position.Z, far + 13, far + 13.5f);
        Assert.Equal(0, who.Transform.Position.Y, .01f);
    }

    sealed class Lift : Behaviour
    {
        public Vector3 Speed;

        protected override void OnPhysicsStep()
        {
            // Moves by the physics step, so that its pace does not hang on the frame rate; it
            // needs a Body on the same object.
            if (Speed != default) Get<Body>().MovePosition(Get<Body>().Position + Speed * Time.PhysicsStep);
        }
    }
}
