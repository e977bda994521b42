/*
 * Drives a player controller with set stick input and measures which way its body faces and
 * whether it has control over itself. The constructor lays a floor, puts the character on it and
 * lets half a second pass. Walk sets the input that the following frames use, so a test holds the
 * stick by not calling Walk again. Two tests hand the controller a LockedEye, which reports a
 * transform of their choice as the locked camera.
 */
namespace HollowHunt.Tests;

public class TurningTests : SceneTest
{
    readonly playerController who = new() { lookInCameraDirectionOnFreeFire = true };
    float Yaw => who.Transform.Angles.Y;

    public TurningTests()
    {
        // The box is 1 high and its centre lies at -.5, so its upper face is at height 0.
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(200, 1, 200) }] });
        Add(PlayerTemplate.Make(who, fromBehind: true));
        Run(.5f);
    }

    void Walk(float aside, float ahead) => who.playerInput.overrideInputValues(aside, ahead, true);

    [Fact]
    public void A_character_turns_to_where_it_goes_unless_it_moves_sideways()
    {
        Walk(1, 0);
        Run(1);
        Assert.Equal(90, Yaw, 2f);

        who.activateStrafeMode();
        who.playerCameraTransform.Angles = new(0, 30, 0);
        // Three seconds let the body turn from 90 to the camera's 30 degrees before the starting
        // point is taken; otherwise the curve of the turn would spoil the measured direction.
        Run(3);
        var from = who.Transform.Position;
        Run(1);
        Assert.Equal(30, Yaw, 2f);
        Assert.InRange(Vector3.Angle(who.Transform.Position - from, who.playerCameraTransform.Right), 0, 5);
    }

    [Fact]
    public void A_character_that_is_told_to_face_somewhere_is_free_again_afterwards()
    {
        var goal = new SceneObject("Goal") { Angles = new(0, -120, 0) };
        who.rotateCharacterTowardDirection(goal.Transform, 5, .3f, 1);
        // The stick is pushed during the turn to show that control is withheld in spite of it.
        Walk(0, 1);
        Run(.2f);
        Assert.True(!who.canMove && who.actionActive);

        RunUntil(() => who.canMove, 4);
        // The angle between whole rotations is compared, so a heading of 240 counts the same as
        // -120.
        Assert.InRange(Quaternion.Angle(who.Transform.Rotation, goal.Transform.Rotation), 0, 6);
        Assert.False(who.actionActive);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_dies_or_is_put_away_while_he_turns_is_free_when_he_comes_back(bool dies)
    {
        var goal = new SceneObject("Goal") { Angles = new(0, 170, 0) };
        who.rotateCharacterTowardDirection(goal.Transform, 5, .1f, .2f);
        Run(.1f);
        if (dies) applyDamage.killCharacter(who.SceneObject);
        else who.SceneObject.Active = false;
        Run(1);
        // Whoever is dead stays without control, while whoever was put away has it back already,
        // even before he is active again.
        Assert.Equal(dies, !who.canMove);

        if (dies) applyDamage.resurrectCharacter(who.SceneObject);
        else who.SceneObject.Active = true;
        RunUntil(() => who.canMove && !who.isDead);
        Assert.False(who.actionActive);
    }

    [Fact]
    public void Who_steers_like_a_tank_backs_off_and_comes_to_rest_when_he_loses_control()
    {
        LockedEye eye = new() { Camera = new SceneObject("Corner camera").Transform };
        who.playerCameraManager = eye;
        Add(new("Eye") { eye, eye.Camera.SceneObject });
        who.setLockedCameraState(true, true, false, false);
        Walk(0, -1);
        Run(1);
        // The way back shows in Z, and the small sideways part of Forward shows that the body has
        // not swung aside to walk there.
        Assert.True(who.Transform.Position.Z < -.5f && MathF.Abs(who.Transform.Forward.X) < .1f);
        Walk(0, 1);
        Run(.3f);
        who.activateRun();
        Run(.5f);
        // Walk gives 1 at most, so a value above 1 comes from running.
        Assert.True(who.running && who.verticalInput > 1);

        who.smoothChangeScriptState(false);
        Run(2);
        Assert.Equal(0, who.verticalInput);
        Assert.Equal(0, who.animator.GetFloat("Vertical"), .1f);
    }

    [Fact]
    public void Nobody_needs_a_camera_to_float()
    {
        // No camera is assigned here. The test holds if a second of frames passes without an
        // exception and the mode is still on.
        playerController drifter = new() { usedByAI = true };
        Add(CharacterTemplate.Make("Drifter", Bestiary.Monsters[0], drifter));
        drifter.Transform.Position = new(5, 2, 0);
        drifter.setfreeFloatingModeOnState(true);
        Run(1);
        Assert.True(drifter.isPlayerOnFFOrZeroGravityModeOn());
    }

    [Fact]
    public void A_stick_that_is_held_keeps_its_direction_when_a_locked_camera_is_left()
    {
        SceneObject corner = new("Corner camera") { Angles = new(0, 90, 0) };
        LockedEye eye = new() { Camera = corner.Transform };
        who.playerCameraManager = eye;
        Add(new("Eye") { eye, corner });

        who.setLockedCameraState(true, false, false, false);
        Walk(0, 1);
        Run(1);
        Assert.Equal(90, Yaw, 2f);

        // The stick is still held from before, so the heading stays at 90 although the locked
        // camera no longer counts.
        who.setLockedCameraState(false, false, false, false);
        Run(1);
        Assert.Equal(90, Yaw, 2f);

        // Letting go for .2 s ends the held direction; the next push ahead then leads to heading
        // 0.
        Walk(0, 0);
        Run(.2f);
        Walk(0, 1);
        Run(1);
        // This brings the heading into the range around zero: 359 becomes 539 % 360 - 180 = -1,
        // which is within 2 degrees of 0, as 359 would not be.
        Assert.Equal(0, (Yaw + 180) % 360 - 180, 2f);
    }

    class LockedEye : cameraControllerManager
    {
        public Transform Camera;
        public override Transform getLockedCameraTransform() => Camera;
    }
}
