/*
 * Tests the player's camera rig on a bare character among hand-made walls. The constructor wires
 * controller, input, rig and eye together and gives the rig a list of named states, from which it
 * picks by view, posture and aim. The tests call the rig or write a look into the input, run
 * frames, and read the state's name or the eye's place, angle and field of view. The name of a
 * state can be read at once, but the eye may need frames to get there.
 */
using static Qorvel.playerCamera;

namespace HollowHunt.Tests;

public class CameraRigTests : SceneTest
{
    /// <summary>
    /// Controller and input are switched off, so that their own updates do not overwrite what the
    /// tests write into them.
    /// </summary>
    readonly playerController controller = new() { Enabled = false };
    readonly playerInputManager hand = new() { Enabled = false };
    readonly playerCamera rig = new()
    {
        fovChangeSpeed = 30, settings = new() { zoomEnabled = true },
        playerCameraStates =
        [
            Behind("Third Person", 1.6f, new(.3f, 0, -3)), Behind("Third Person Crouch", 1, new(.3f, 0, -3)), Behind("Move Away", 1.6f, new(0, 0, -5)),
            Behind("Aim Right", 1.6f, new(.5f, 0, -1)), Behind("Aim Left", 1.6f, new(-.5f, 0, -1)), Behind("Aim Left Crouch", 1, new(-.5f, 0, -1)),
            Behind("First Person", 1.6f, default), Behind("First Person Crouch", 1, default),
            Behind("Full Body Awareness", 1.6f, default), Behind("Full Body Awareness Dual Aim", 1.6f, default),
            Behind("Full Body Awareness Aim", 1.6f, default),
        ],
    };
    readonly Camera eye = new() { FieldOfView = 60 };
    readonly SceneObject character, head = new("Head") { Position = new(0, 1.65f, .1f) };

    public CameraRigTests()
    {
        rig.playerControllerManager = controller;
        rig.playerInput = hand;
        rig.mainCamera = eye;
        Body body = new() { UseGravity = false, Smooth = true, Locks = Locks.Rotation };
        Animator animator = new() { Machine = new() };
        controller.playerCameraManager = rig;
        controller.animator = animator;
        controller.mainRigidbody = body;
        character =
            Add(new("Ada") { Parts = [body, new CapsuleCollider { Height = 1.8f, Radius = .27f, Center = new(0, .9f, 0) }, animator, controller, hand, head] });
        // In the full body states the eye is to sit at the moving head, not at the fixed height
        // given to Behind.
        foreach (var state in rig.playerCameraStates)
            if (state.Name.StartsWith("Full")) (state.followTransformPosition, state.transformToFollow) = (true, head.Transform);
        Add(new("Rig") { rig, new SceneObject("Eye") { eye } });
    }

    /// <summary>
    /// A state is a pivot above the feet and an offset from there: height 1.6 and Z -3 put the eye
    /// 3 m behind the neck.
    /// </summary>
    static cameraStateInfo Behind(string name, float height, Vector3 from) => new()
    {
        Name = name, pivotPositionOffset = new(0, height, 0), camPositionOffset = from, initialFovValue = 60, minFovValue = 30, maxFovValue = 70,
        fovTransitionSpeed = 60, leanEnabled = true, maxLeanAngle = 10, leanSpeed = 8,
    };

    /// <summary>
    /// A wall has no Body, which is how the tests tell it from the character's own capsule.
    /// </summary>
    static void Wall(Vector3 middle, Vector3 size) => Add(new("Wall") { Position = middle, Parts = [new BoxCollider { Size = size }] });

    Vector3 Eye => eye.Transform.Position;
    Vector3 Neck => character.Transform.Position + new Vector3(0, 1.6f, 0);

    /// <summary>A look of so many degrees, the next frame only.</summary>
    void Look(float right, float down = 0) => hand.mouseAxis = new Vector2(right, -down) / 5;

    [Fact]
    public void A_walk_round_a_pillar_into_a_corner_stays_in_sight_and_shows_no_wall_from_within()
    {
        Wall(new(0, 1.5f, 6.1f), new(20, 3, .2f));
        Wall(new(6.1f, 1.5f, 0), new(.2f, 3, 20));
        Wall(new(0, 1.5f, 0), new(1.2f, 3, 1.2f));
        Wall(new(0, 3.1f, 0), new(20, .2f, 20));
        // At X -.95 the capsule of radius .27 passes the pillar's face at -.6 with .08 m to spare,
        // and 5.7 leaves .03 m to the corner's walls at 6. The last place stands twice, so that
        // the view turns a full circle there, 90 frames of 4 degrees.
        Vector3[] way = [new(0, 0, -3), new(-1.1f, 0, -.5f), new(-.95f, 0, 1.1f), new(1, 0, 1.2f), new(2, 0, 3), new(5.7f, 0, 5.7f), new(5.7f, 0, 5.7f)];
        character.Transform.Position = way[0];
        Run(1);

        var body = character.Get<Body>();
        List<Collider> touched = [];
        List<Hit> between = [];
        for (int to = 1; to < way.Length; to++)
            for (int frame = 0; frame < 90; frame++)
            {
                body.Velocity = (way[to] - body.Position).ClampLength(1) * 3;
                // turning all the time, so that every wall comes between them once
                Look(4, frame % 40 - 19.5f);
                RunFrame();
                // With a radius of 7 cm this also fails an eye that is outside a wall but too
                // close to it.
                Physics.OverlapSphere(Eye, .07f, touched);
                Assert.False(touched.Exists(c => c.Body == null), $"in a wall at {Eye}");
                Physics.LineAll(Eye, Neck, between);
                Assert.False(between.Exists(h => h.Body == null), $"no sight from {Eye}");
            }
    }

    [Theory, InlineData(30), InlineData(60), InlineData(144), InlineData(240)]
    public void Walking_and_looking_are_even_at_any_frame_rate(int rate)
    {
        Wall(new(0, -.5f, 0), new(50, 1, 50));
        // Gravity is off, so he is expected to keep 4 m/s; the first half second lets the camera
        // settle before anything is measured.
        character.Get<Body>().Velocity = new(0, 0, 4);
        for (int i = 0; i < rate / 2; i++) GameLoop.Frame(1f / rate);

        float yaw = 0;
        for (int i = 0; i < rate; i++)
        {
            var before = Eye;
            GameLoop.Frame(1f / rate);
            // At 60 frames a second each must carry the eye .0667 m, give or take .0008, so a
            // stutter fails even if the average is right.
            Assert.Equal(4f / rate, (Eye - before).Z, .05f / rate);
        }
        for (int i = 0; i < rate; i++)
        {
            var before = eye.Transform.Forward;
            Look(90f / rate);
            GameLoop.Frame(1f / rate);
            float by = Vector3.SignedAngle(before, eye.Transform.Forward, Vector3.Up);
            Assert.Equal(90f / rate, by, .02f);
            yaw += by;
        }
        // Errors of .02 in each frame could add up to 1.2 degrees at 60 frames; the sum allows
        // only .5, so they may not all lean one way.
        Assert.Equal(90, yaw, .5f);
    }

    [Fact]
    public void Views_change_and_come_back()
    {
        Run(.5f);
        var behind = Eye;
        Assert.Equal(3, -behind.Z, .01f);

        rig.inputChangeCameraView();
        Assert.Equal((true, "First Person"), (rig.firstPersonActive, rig.currentStateName));
        Run(2);
        Assert.True(rig.isCameraPlacedInFirstPerson());
        rig.inputChangeCameraView();
        Run(2);
        Assert.Equal(behind, Eye, Near);

        rig.fullBodyAwarenessEnabled = true;
        rig.inputChangeCameraView();
        RunFrame();
        Assert.Equal((false, true, "Full Body Awareness"), (rig.firstPersonActive, rig.fullBodyAwarenessActive, rig.currentStateName));
        // Only one frame has run, so the eye must be at the head without a glide.
        Assert.Equal(head.Transform.Position, Eye, Near);
        rig.inputChangeCameraView();
        Run(2);
        Assert.Equal((false, "Third Person"), (rig.fullBodyAwarenessActive, rig.currentStateName));
        Assert.Equal(behind, Eye, Near);

        rig.inputChangeCameraView();
        RunFrame();
        rig.setUsingGenericModelActiveState(true);
        rig.inputChangeCameraView();
        Run(2);
        Assert.Equal((false, false), (rig.fullBodyAwarenessActive, rig.firstPersonActive));
        Assert.Equal(behind, Eye, Near);

        // While aiming, the input ends in the view over the left shoulder and not in first person.
        controller.aimingInThirdPerson = true;
        rig.inputChangeCameraView();
        Assert.Equal("Aim Left", rig.currentStateName);
    }

    static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < .01f;

    [Fact]
    public void Eyes_in_a_body_go_with_its_head_but_not_into_the_wall_before_it()
    {
        Wall(new(0, 1.5f, .5f), new(5, 3, .2f));
        rig.fullBodyAwarenessEnabled = true;
        rig.changeCameraView();
        head.Transform.LocalPosition = new(0, 1.2f, .2f);
        Run(1);
        Assert.Equal(new(0, 1.2f, .2f), Eye, Near);
        // The head is now in the middle of the wall, whose near face is at .4; the eye must stop
        // at least .09 m short of that.
        head.Transform.LocalPosition = new(0, 1.2f, .5f);
        Run(1);
        Assert.InRange(Eye.Z, .2f, .31f);
    }

    [Theory]
    [InlineData("Aim Left Crouch", false, true, false)]
    [InlineData("Aim Left", false, false, false)]
    [InlineData("Full Body Awareness Dual Aim", true, false, true)]
    public void Aiming_has_a_state_for_every_posture(string expected, bool inHead, bool crouching, bool twoWeapons)
    {
        rig.weaponsManager = new() { usingDualWeapon = twoWeapons };
        // True chooses the left side; with two weapons in the body's own view the side makes no
        // difference to the state.
        rig.setAimModeSide(true);
        rig.fullBodyAwarenessActive = inHead;
        rig.activateAiming();
        // Crouching comes after aiming, so the rig has to choose its state afresh while it aims.
        rig.crouch(crouching);
        Assert.Equal(expected, rig.currentStateName);
        rig.deactivateAiming();
        Assert.Equal(inHead ? "Full Body Awareness" : crouching ? "Third Person Crouch" : "Third Person", rig.currentStateName);
    }

    [Fact]
    public void Zoom_and_running_change_the_field_of_view()
    {
        rig.inputZoom();
        Run(.3f);
        // Zoom goes to the state's minimum of 30 and halves the turning speed; running afterwards
        // ends the zoom, so the speed is 5 again.
        Assert.Equal((30, 2.5f), (eye.FieldOfView, rig.thirdPersonHorizontalRotationSpeed));
        rig.changeCameraFov(true);
        Run(.7f);
        Assert.Equal((70, 5f), (eye.FieldOfView, rig.thirdPersonHorizontalRotationSpeed));
        rig.changeCameraFov(false);
        Run(.1f);
        // Back from 70 at fovChangeSpeed 30, .1 s takes off about 3 degrees.
        Assert.InRange(eye.FieldOfView, 66.5f, 67.5f);

        // an air dash takes over, and comes to its end
        rig.setMainCameraFovStartAndEnd(80, 60, 120);
        Run(1);
        Assert.Equal(60, eye.FieldOfView);
    }

    [Fact]
    public void A_low_ceiling_and_a_lean_move_the_head_of_the_view_and_give_it_back()
    {
        rig.usePivotCameraCollisionEnabled = true;
        // The ceiling reaches down to 1.4 and overlaps the capsule, which is 1.8 high; a kinematic
        // body is not pushed out of it.
        character.Get<Body>().IsKinematic = true;
        Wall(new(0, 1.7f, 0), new(5, .6f, 5));
        Run(1);
        Assert.InRange(Eye.Y, 1, 1.31f);
        Scenes.FindAll<BoxCollider>()[0].Enabled = false;
        Run(2);
        Assert.Equal(1.6f, Eye.Y, .01f);

        var straight = eye.Transform.Rotation;
        rig.inputToggleRightLean();
        Run(1);
        Assert.Equal(10, Quaternion.Angle(straight, eye.Transform.Rotation), .3f);
        rig.inputToggleLeftLean();
        // Left takes over straight from right, and only a second left stands him up again.
        Assert.True(rig.leanActive && rig.leanToLeftActive);
        rig.inputToggleLeftLean();
        Run(2);
        Assert.Equal((false, 0), (rig.isLeanActive(), Quaternion.Angle(straight, eye.Transform.Rotation)));
    }

    [Fact]
    public void A_paused_camera_stands_still_and_an_unknown_state_changes_nothing()
    {
        rig.pauseOrPlayCamera(false);
        rig.setCameraState("Move Away");
        Look(30);
        Run(1);
        // The new state was asked for during the pause, but the eye is still 3 m back and has not
        // turned.
        Assert.Equal((-3, 0), (MathF.Round(Eye.Z, 3), eye.Transform.Forward.X));
        rig.pauseOrPlayCamera(true);
        // Takes away the look given in the pause, which could otherwise turn the view as soon as
        // play goes on.
        Look(0);
        Run(2);
        Assert.Equal(-5, Eye.Z, .01f);
        rig.setCameraState("Nowhere");
        Assert.Equal("Move Away", rig.currentStateName);
    }

    [Fact]
    public void A_hunter_s_rig_turns_to_where_it_wants_to_look_and_takes_nobody_s_camera()
    {
        playerController hunter = new() { Enabled = false, usedByAI = true };
        playerCamera its = new() { playerControllerManager = hunter };
        Add(new("Hunter") { hunter });
        Add(new("Its Rig") { its });
        // This is straight behind it, a half turn, where neither way round is shorter.
        its.Rotate(new(0, 0, -1));
        Run(3);
        Assert.Equal(0, Vector3.Angle(its.Transform.Forward, new(0, 0, -1)), 1.1f);
        // The player's Eye is in the scene, yet a rig without a camera of its own must not pick it
        // up.
        Assert.Null(its.getMainCamera());
    }
}
