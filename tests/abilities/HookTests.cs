/*
 * Throws a grappling hook over the gorge and checks how the character swings, is pulled, draws a
 * crate, lands and lets go. Begin builds the yard and has to come first, because it fills the
 * fields that the other helpers use. Stand and Place reckon from the corner where the powers are
 * exhibited, so the numbers in the tests hold wherever the yard puts it. Most movement is written
 * as small scripts of keys and waits for Play, and RunUntil then waits for a state within a limit
 * of seconds.
 */
namespace HollowHunt.Tests;

/// <summary>A hook on a rope, over the gorge of the testing ground.</summary>
public class HookTests : SceneTest
{
    playerController who;
    grapplingHookSystem hook;
    Transform corner;

    void Begin(params Exhibit[] besides)
    {
        foreach (var thing in Yard.Build([new Powers(), .. besides])) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        hook = who.Get<grapplingHookSystem>();
        // The corner is found by the exhibit that its mark carries, and its axes serve as the axes
        // of the tests.
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Powers).Transform;
        who.Get<playerComponentsManager>().mainPlayerAbilitiesSystem.setCurrentAbilityByName("Grappling hook");
    }

    void Stand(float x, float z, float yaw = 0)
    {
        var at = corner.ToWorldPoint(new(x, 0, z));
        // The place is turned from the corner's axes into the world's, and his angle is added to
        // the corner's. Invariant formatting writes .5 with a point in every culture, so the
        // script stays readable for Play.
        Play(FormattableString.Invariant($"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .3"));
    }

    Vector3 Place => corner.ToLocalPoint(who.Transform.Position);

    /// <summary>
    /// He runs for .95 seconds, jumps near the edge and throws the hook .2 seconds later, in the
    /// air. The waits belong to the start at z = 16: from elsewhere he would jump too soon or too
    /// late.
    /// </summary>
    const string Jumps = "down W\n wait .95\n key Space .05\n wait .2\n key Q .05\n up W";

    [Theory, InlineData(false), InlineData(true)]
    public void He_swings_like_a_pendulum_and_lets_go_with_his_speed(bool fromWithin)
    {
        Begin();
        if (fromWithin) Tap(KeyCode.V);
        Stand(0, 16);
        Play(Jumps);
        RunUntil(() => hook.swingPassCenterChecked, 3);
        // fastest at the bottom, and still on the way up
        float fastest = 0, highest = float.NegativeInfinity;
        // Measured as long as the swing counts as past its middle, but for 150 frames at most, so
        // a rope that hangs still can't keep the test here.
        for (int i = 0; i < 150 && hook.swingPassCenterChecked; i++)
        {
            RunFrame();
            fastest = MathF.Max(fastest, who.mainRigidbody.Velocity.Length());
            highest = MathF.Max(highest, Place.Y);
        }
        Assert.True(hook.grapplingHookActive && fastest > 4, $"{fastest} m/s at the bottom");
        Assert.InRange(highest, .5f, 8);
        // He lets go in a later swing while he is faster than 60 percent of his best: after 10 m/s
        // that means above 6. At a turning point there would be hardly any speed to keep.
        RunUntil(() => hook.swingPassCenterChecked && who.mainRigidbody.Velocity.Length() > fastest * .6f, 4);
        Run(.1f);
        var before = who.mainRigidbody.Velocity;
        Tap(KeyCode.C, .05f);
        Assert.False(hook.grapplingHookActive);
        // The parts along the ground are compared, since gravity goes on changing the vertical
        // one. The hook may cost him 1.2 m/s of them at most.
        Assert.InRange(Vector3.Distance(before.WithY(0), who.mainRigidbody.Velocity.WithY(0)), 0, 1.2f);
        Run(.3f);
        Assert.True(who.Transform.Up.Same(Vector3.UnitY) && who.getVerticalSpeed() < before.Y, "doesn't fall");
    }

    [Fact]
    public void From_rope_to_rope_he_comes_over_the_gorge_and_whoever_presses_twice_is_free_when_he_lets_go()
    {
        Begin();
        Stand(0, 16);
        Play("down W\n wait .95\n key Space .05\n wait .2\n down Q\n wait 1");
        Assert.True(hook.swingHoldInputActive);
        // Calls the hold input once more while it is active, as a second press would. Letting go
        // of Q must end it all the same.
        hook.inputSetSwingHoldInputActive(true);
        RunUntil(() => who.playerOnGround && Place.Z > TestingGround.Far, 12);
        Devices.Release(KeyCode.Q);
        Devices.Release(KeyCode.W);
        Run(.2f);
        Assert.False(hook.grapplingHookActive || hook.swingHoldInputActive);
        Run(2);
        // Two seconds on the ground without a new hook show that the throwing has ended and was
        // not just between two ropes.
        Assert.True(who.playerOnGround && !hook.grapplingHookActive, "somebody still throws hooks for him");
    }

    [Fact]
    public void Whoever_flies_is_pulled_and_flies_on()
    {
        Flying wings = new();
        Begin(new Playground([wings]), wings);
        who.Get<flySystem>().setFlyModeEnabledState(true);
        Stand(5.5f, 12);
        Play("key F3 .1\n down Space\n wait .4\n up Space\n wait .4");
        Assert.True(who.flyModeActive);
        float before = Place.Z;
        // The first Q pulls him at least 2 m ahead in about .4 seconds, the second ends the pull.
        // Flying must be on after that, and the climb of more than 1 m shows that it also works.
        Play("key Q .05\n wait .35");
        Assert.True(hook.grapplingHookActive && Place.Z > before + 2, $"from {before} to {Place.Z}");
        Play("key Q .05\n wait .6");
        Assert.Equal((false, true), (hook.grapplingHookActive, who.flyModeActive));
        before = Place.Y;
        Play("down Space\n wait .8\n up Space");
        Assert.True(Place.Y > before + 1, "can't fly any more");
    }

    [Fact]
    public void Points_for_hooks_that_were_put_away_come_back()
    {
        Begin();
        Stand(-4, 12);
        var points = who.Get<grapplingHookTargetsSystem>();
        int all = points.grapplingHookTargetInfoList.Count;
        Assert.True(all > 0);
        points.disableGrapplingHookTargets();
        Run(.2f);
        Assert.Empty(points.grapplingHookTargetInfoList);
        points.enableGrapplingHookTargets();
        Run(.2f);
        Assert.Equal(all, points.grapplingHookTargetInfoList.Count);
    }

    [Fact]
    public void Winding_up_the_rope_ends_before_it_is_gone()
    {
        Begin();
        Stand(0, 16);
        Play(Jumps);
        Devices.Press(KeyCode.LeftShift);
        for (int i = 0; i < 300; i++)
        {
            RunFrame();
            // Without a joint the value 5 stands in, which lies within the range, so frames after
            // the rope has ended pass. While there is one, its length stays from 1.8 to 60.
            Assert.InRange(hook.swingJoint?.MaxDistance ?? 5, 1.8f, 60);
            Assert.InRange(who.mainRigidbody.Velocity.Length(), 0, 31);
        }
        Devices.Release(KeyCode.LeftShift);
        Assert.False(hook.grapplingHookActive);
    }

    [Fact]
    public void A_crate_comes_to_him_and_has_its_weight_again()
    {
        Begin();
        Stand(7.9f, 5);
        // The crate is picked by a mass between 7 and 9 and by its distance to a spot in the
        // corner, so no name is needed. Kinematic bodies can't be drawn and are left out.
        var crate = Scenes.FindAll<Body>().Where(body => !body.IsKinematic && body.Mass is > 7 and < 9)
            .MinBy(body => Vector3.Distance(corner.ToLocalPoint(body.Position), new(7.9f, 1.4f, 13)));
        Play(FormattableString.Invariant($"look {crate.Position.X} {crate.Position.Y} {crate.Position.Z}\n wait .2\n key Q .05"));
        Assert.False(who.IsHeld);
        Body drawn = null;
        // The condition also stores the body that is being drawn, for the checks of its gravity:
        // off on the way, on again once the hook is done.
        RunUntil(() => (drawn = Scenes.FindAll<objectToAttractWithGrapplingHook>().Find(one => one.attractingObjectActive)?.mainRigidbody) != null, 1);
        Assert.False(drawn.UseGravity);
        RunUntil(() => !hook.grapplingHookActive, 3);
        Run(.6f);
        Assert.InRange(Vector3.Distance(drawn.Position, who.Transform.Position), 0, 4);
        Assert.True(drawn.UseGravity);
    }

    [Fact]
    public void Whoever_leaps_off_high_above_the_ground_rolls_off_his_fall()
    {
        Begin();
        Stand(0, 12);
        var ring = corner.ToWorldPoint(new(-4, 8.6f, 22.5f));
        Play(FormattableString.Invariant($"look {ring.X} {ring.Y} {ring.Z}\n wait .2\n key Q .05"));
        float highest = 0;
        // The height is noted in each pass before the ground is asked for. As it must have been
        // above 5, the ground he starts from doesn't end the wait.
        RunUntil(() => (highest = MathF.Max(highest, Place.Y)) > 5 && who.playerOnGround, 6);
        Run(1);
        var life = who.Get<health>();
        Assert.True(highest > 7 && life.healthAmount == life.maxHealthAmount, $"from {highest} m, {life.healthAmount} are left");
    }

    [Fact]
    public void Seen_from_the_side_he_swings_along_his_line()
    {
        Begin();
        Stand(0, 16);
        var view = who.Get<playerComponentsManager>().mainPlayerCamera;
        // what is ahead in the corner is to the right of the picture
        view.lockedMainCameraTransform = Add(new("Camera at the side") { Angles = corner.Angles + new Vector3(0, -90, 0) }).Transform;
        (view.cameraType, view.originalLockedCameraPivotPosition) = (playerCamera.typeOfCamera.locked, who.Transform.Position);
        // A corner that faces along the world's X moves him on that axis, any other on the other
        // one.
        view.setMoveInXAxisOn2_5dState(MathF.Abs(corner.Forward.X) > .5f);
        who.set3dOr2_5dWorldType(false);
        who.setLockedCameraState(true, false, false, false);

        Play("down D\n wait .95\n key Space .05\n wait .2\n key Q .05");
        Assert.True(hook is { grapplingHookActive: true, useSwingForcesActive: true }, $"nothing holds at {Place}");
        RunUntil(() => hook.swingPassCenterChecked, 3);
        // Sideways he may leave the line by 5 cm at most, so the swing stays in the plane of the
        // picture.
        Assert.InRange(Place.X, -.05f, .05f);
        Assert.True(who.mainRigidbody.Velocity.Length() > 3, "hangs there");
        Devices.Release(KeyCode.D);
    }
}
