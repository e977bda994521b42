/*
 * Checks the view from the player's own eyes: that it keeps out of walls, sways gently, turns with
 * the mouse and comes back after other views. Most tests call Start, which puts the given place
 * and a player into the scene and fills eye, then steer through the controller's input methods or
 * through pressed keys. They run the game frame by frame and measure the camera's or the body's
 * transform. The test of the wheel loads a whole scene by name instead and uses neither field.
 */
namespace HollowHunt.Tests;

/// <summary>The game's own player, who looks out of a whole, animated body.</summary>
public class OwnEyesTests : SceneTest
{
    /// <summary>
    /// Made here and handed to the template, so the tests hold the controller without a search.
    /// </summary>
    readonly playerController who = new();
    Camera eye;

    /// <summary>
    /// The camera is looked up after the player has been added, since it comes with him; eye is
    /// null before this call.
    /// </summary>
    void Start(params SceneObject[] place)
    {
        Add(new("Place") { place });
        Add(Controls.Manager());
        Add(PlayerTemplate.Make(who));
        eye = Scenes.Find<Camera>();
        Run(.6f);
    }

    static SceneObject Block(Vector3 middle, Vector3 size) => new("Block") { Position = middle, Parts = [new BoxCollider { Size = size }] };
    /// <summary>
    /// A new block at each use, with its surface at height 0.
    /// </summary>
    static SceneObject Floor => Block(new(0, -.5f, 0), new(200, 1, 200));

    /// <summary>
    /// Replaces the input of the keys. One call is enough to keep him walking through the frames
    /// that follow.
    /// </summary>
    void Walk(float aside, float ahead) => who.playerInput.overrideInputValues(aside, ahead, true);

    /// <summary>
    /// The wheel narrows the field of view in his own eyes. Turning it back or changing the view
    /// must undo that.
    /// </summary>
    [Fact]
    public void Whoever_turns_the_wheel_on_in_his_own_eyes_looks_closer_until_he_turns_it_back_or_changes_the_view()
    {
        // The scenes have to be in the build list before one of them can be loaded by name.
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load("Fists");
        Run(1);
        var eye = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>().mainPlayerCamera;
        float Sees(string steps)
        {
            Play(steps + "\nwait 1");
            // Rounded to whole degrees, so that two readings can be compared for equality after
            // the second of waiting.
            return MathF.Round(eye.getMainCameraCurrentFov());
        }
        float own = Sees("key V");
        Assert.InRange(Sees("wheel 1"), 29, 31);
        Assert.Equal(own, Sees("wheel -1"));
        Sees("wheel 1");
        Assert.InRange(Sees("key V"), 40, 90);
        // Two presses of V lead out and back in, and the closer look from before must not return
        // with the view.
        Assert.Equal(own, Sees("key V"));
    }

    /// <summary>
    /// Runs him for 1500 frames through a narrow room with a pillar, mixing his movements, and
    /// checks the space around the camera after each frame.
    /// </summary>
    [Fact]
    public void No_running_crouching_jumping_or_leaning_brings_the_eyes_into_a_wall()
    {
        // The inner faces of the walls are two metres from the middle and the ceiling is two
        // metres up, so walls, pillar and ceiling are all within reach.
        Start(Floor, Block(new(0, 2.4f, 0), new(9, .8f, 9)), Block(new(0, 1, 2.1f), new(9, 2, .2f)), Block(new(2.1f, 1, 0), new(.2f, 2, 9)),
            Block(new(-2.1f, 1, 0), new(.2f, 2, 9)), Block(new(0, 1, -2.1f), new(9, 2, .2f)), Block(new(0, 1, 0), new(.6f, 2, .6f)));
        who.Transform.Position = new(1, 0, 1);
        List<Collider> touched = [];
        for (int frame = 0; frame < 1500; frame++)
        {
            Walk(MathF.Sin(frame * .013f), 1);
            // The periods of running, crouching, jumping, leaning and looking differ, so they
            // overlap in ever new combinations.
            if (frame % 200 < 120) who.inputStartToRun();
            if (frame % 230 == 0) who.inputCrouch();
            if (frame % 90 == 0) who.inputJump();
            if (frame % 110 == 0) ((playerCamera)who.playerCameraManager).inputToggleRightLean();
            Devices.MoveMouse(new(14, frame % 160 < 80 ? 12 : -12));
            RunFrame();
            // as near as the picture begins, at its corners
            Physics.OverlapSphere(eye.Transform.Position, eye.Near * 1.9f, touched, GameLayers.Ground, triggers: false);
            Assert.True(touched.Count == 0, $"in a wall at {eye.Transform.Position}, frame {frame}");
        }
    }

    [Fact]
    public void Who_looks_back_runs_on_and_sees_who_follows_him()
    {
        Start(Floor);
        // Close to 1 when he looks along his way, close to -1 when he looks back.
        float Ahead() => eye.Transform.Forward.Z;
        Walk(0, 1);
        Devices.Press(KeyCode.X);
        Run(1);
        Assert.True(Ahead() < -.9f && who.Transform.Position.Z > 1 && MathF.Abs(who.Transform.Position.X) < .2f);
        Devices.Release(KeyCode.X);
        Run(1);
        Assert.True(Ahead() > .9f);
    }

    /// <summary>
    /// A lean moves the view and must not add to the jump of the body, so the greatest height is
    /// compared upright, leaning left and leaning right.
    /// </summary>
    [Fact]
    public void Leaning_makes_no_jump_higher()
    {
        Start(Floor);
        var eyes = (playerCamera)who.playerCameraManager;
        float Jump()
        {
            float highest = 0;
            // He walks sideways for a second first, so each of the three jumps starts from the
            // same movement.
            Walk(1, 0);
            Run(1);
            who.inputJump();
            for (int frame = 0; frame < 60; frame++)
            {
                RunFrame();
                highest = MathF.Max(highest, who.Transform.Position.Y);
            }
            return highest;
        }

        float upright = Jump();
        eyes.inputEnableOrDisableLeftLean(true);
        Assert.Equal(upright, Jump(), .03f);
        eyes.inputEnableOrDisableLeftLean(false);
        eyes.inputEnableOrDisableRightLean(true);
        Assert.Equal(upright, Jump(), .03f);
    }

    /// <summary>
    /// A hundred units of the mouse turn him by eight degrees within the one frame. The second
    /// frame, without movement, must add nothing, so the turn has no aftermath.
    /// </summary>
    [Fact]
    public void The_mouse_turns_the_view_in_its_own_frame_and_the_body_with_it()
    {
        Start(Floor);
        var before = eye.Transform.Forward;
        Devices.MoveMouse(new(100, 0));
        RunFrame();
        Assert.Equal(8, Vector3.SignedAngle(before, eye.Transform.Forward, Vector3.Up), .2f);
        Assert.Equal(0, Vector3.Angle(who.Transform.Forward, eye.Transform.Forward.WithY(0)), .5f);
        RunFrame();
        Assert.Equal(8, Vector3.SignedAngle(before, eye.Transform.Forward, Vector3.Up), .2f);
    }

    /// <summary>
    /// The same run at four frame rates has to meet the same bounds for speed, sway and
    /// acceleration.
    /// </summary>
    [Theory, InlineData(30), InlineData(60), InlineData(144), InlineData(240)]
    public void A_run_sways_the_eyes_gently_at_any_frame_rate(int rate)
    {
        Start(Floor);
        Walk(0, 1);
        List<Vector3> way = [];
        for (int i = 0; i < rate * 4; i++)
        {
            who.inputStartToRun();
            GameLoop.Frame(1f / rate);
            // The first two of the four seconds are left out, so that gathering speed doesn't
            // count.
            if (i > rate * 2) way.Add(eye.Transform.Position);
        }
        // Distance per frame times frames per second gives metres per second; the same step
        // applied to these speeds gives the acceleration checked below.
        var speeds = way.Zip(way.Skip(1), (from, to) => (to - from) * rate).ToArray();
        Assert.InRange((way[^1].Z - way[0].Z) / 2, 6, 7);
        Assert.InRange(way.Max(p => p.Y) - way.Min(p => p.Y), .03f, .06f);
        Assert.InRange(way.Max(p => p.X) - way.Min(p => p.X), .004f, .04f);
        // nothing kicks: not much more than the weight of the body
        Assert.InRange(speeds.Zip(speeds.Skip(1), (a, b) => (b - a).Length() * rate).Max(), .5f, 16);
        Assert.Equal(74, eye.FieldOfView);
    }

    /// <summary>
    /// Goes behind him and back into his eyes. With leaning he leans while seen from behind and
    /// lets go as the view changes, which must leave the eyes no more than three centimetres off.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_view_can_be_left_for_one_from_behind_and_taken_again(bool leaning)
    {
        Start(Floor);
        var own = eye.Transform.Position;
        Press(KeyCode.V);
        Run(1);
        Assert.InRange(Vector3.Distance(own, eye.Transform.Position), 1.8f, 2.8f);
        var rig = (playerCamera)who.playerCameraManager;
        if (leaning) rig.inputEnableOrDisableRightLean(true);
        Run(.5f);
        Press(KeyCode.V);
        if (leaning) rig.inputEnableOrDisableRightLean(false);
        Run(1);
        Assert.InRange(Vector3.Distance(own, eye.Transform.Position), 0, .03f);

        // The frame between pressing and letting go gives the game a chance to see the key down.
        static void Press(KeyCode key)
        {
            Devices.Press(key);
            RunFrame();
            Devices.Release(key);
        }
    }
}
