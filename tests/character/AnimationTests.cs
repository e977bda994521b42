/*
 * Drives a character through its inputs and setters and reads back what reaches its animator, its
 * speed, its position or its events. The constructor gives each test case its own character,
 * already standing on a floor, so a test can begin to walk or jump at once. Most effects are
 * smoothed or timed, so the tests run the scene to a moment before and a moment after the expected
 * change.
 */
namespace HollowHunt.Tests;

/// <summary>What a character does is told to its animator.</summary>
public class AnimationTests : SceneTest
{
    readonly playerController who = new();
    Animator Animator => who.animator;

    public AnimationTests()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(100, 1, 100) }] });
        Add(PlayerTemplate.Make(who, fromBehind: true));
        // The floor's top lies at height 0. Half a second lets the character come to rest on it,
        // which the jump and ground tests rely on.
        Run(.5f);
    }

    /// <summary>
    /// The override stays in force over the following frames, so a walk lasts until Walk(0, 0) ends
    /// it.
    /// </summary>
    void Walk(float aside, float ahead) => who.playerInput.overrideInputValues(aside, ahead, true);

    /// <summary>
    /// Walking tells the walk speed itself, .5 or 1, and running tells 2.
    /// </summary>
    [Theory, InlineData(.5f, false, .5f), InlineData(1, false, 1), InlineData(1, true, 2)]
    public void The_pace_is_told(float walkSpeed, bool runs, float forward)
    {
        who.walkSpeed = walkSpeed;
        Walk(0, 1);
        RunFrame();
        RunFrame();
        if (runs) who.inputStartToRun();
        Run(1);
        Assert.Equal(forward, Animator.GetFloat("Forward"), .01f);
        // "Last Time Input Pressed" runs against its name: it is false during the walk and true
        // after the input has ended.
        Assert.True(Animator.GetBool("Moving") && Animator.GetBool("Movement Input Active") && !Animator.GetBool("Last Time Input Pressed"));

        Walk(0, 0);
        Run(1);
        Assert.Equal(0, Animator.GetFloat("Forward"), .01f);
        Assert.True(!Animator.GetBool("Moving") && Animator.GetBool("Last Time Input Pressed"));
    }

    [Fact]
    public void Jumps_and_crouches_are_told()
    {
        who.inputJump();
        Run(.2f);
        Assert.True(!Animator.GetBool("OnGround") && Animator.GetFloat("Jump") > 0);
        RunUntil(() => who.playerOnGround);
        // The animator may hear of the landing a frame after playerOnGround shows it.
        RunFrame();
        Assert.True(Animator.GetBool("OnGround"));
        Assert.InRange(Animator.GetFloat("Time On Air"), .4f, 1.2f);

        who.inputCrouch();
        Run(.1f);
        Assert.True(Animator.GetBool("Crouch"));
        who.resetAnimatorState();
        Assert.False(Animator.GetBool("Crouch") || who.crouching);
    }

    [Fact]
    public void The_ground_can_be_told_otherwise_for_a_while()
    {
        who.setPlayerOnGroundAnimatorStateOnOverrideOnGround(false);
        who.overrideOnGroundAnimatorValue(.5f);
        // The character stands on the floor throughout. The override lasts .5 s, so it still holds
        // at .3 s and is gone at .6 s.
        Run(.3f);
        Assert.False(Animator.GetBool("OnGround"));
        Run(.3f);
        Assert.True(Animator.GetBool("OnGround"));
    }

    [Fact]
    public void Another_weapon_is_told_little_by_little_and_then_exactly()
    {
        who.setCurrentWeaponID(3);
        who.updateWeaponIDSmoothly();
        Run(.1f);
        Assert.InRange(Animator.GetFloat("Weapon ID"), .1f, 2.9f);
        Run(1.5f);
        // Compared without tolerance: the smoothing has to end on 3 itself and not merely come
        // near it.
        Assert.Equal(3, Animator.GetFloat("Weapon ID"));
    }

    [Fact]
    public void Slowed_movements_go_back_to_their_pace_by_themselves()
    {
        who.setReducedVelocity(.25f);
        who.setNewAnimSpeedMultiplierDuringXTime(.5f);
        Run(.3f);
        Assert.Equal(.25f, Animator.Speed);
        Run(.4f);
        Assert.Equal(1, Animator.Speed);
        Assert.False(who.isAnimSpeedMultiplierChangedDuringXTimeActive());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Slowness_ends_with_whoever_is_put_away_and_frees_nobody_who_is_frozen(bool frozen)
    {
        who.setReducedVelocity(.25f);
        who.setNewAnimSpeedMultiplierDuringXTime(1);
        Run(.3f);
        // The slowing would last 1 s, and this cuts in at .3 s. Switching off and on runs from
        // left to right, so the character ends up active and is back at full speed long before
        // that second is over.
        if (frozen) Qorvel_Utils.pauseOrResumeCharacter(true, who, 1);
        else (who.SceneObject.Active, who.SceneObject.Active) = (false, true);
        Run(.2f);
        Assert.Equal(frozen ? 0 : 1, Animator.Speed);
        // The slowing's time is over by now. Its end must not set the speed back to 1 while the
        // character is frozen.
        Run(1);
        Assert.Equal(frozen ? 0 : 1, Animator.Speed);

        if (frozen) Qorvel_Utils.pauseOrResumeCharacter(false, who, 1);
        Run(.1f);
        Assert.Equal(1, Animator.Speed);
    }

    [Fact]
    public void Who_keeps_his_pace_in_slowed_time_goes_as_far()
    {
        who.regularMovementOnBulletTime = true;
        Walk(0, 1);
        Run(1);
        Time.SetPace(this, .5f);
        // This second lets the walk settle at the new pace, so that the next one measures steady
        // movement alone.
        Run(1);
        var from = who.Transform.Position;
        Run(1);
        Assert.Equal(4, Vector3.Distance(from, who.Transform.Position), .2f);
    }

    [Fact]
    public void Beginning_and_ending_a_run_call_events()
    {
        List<string> heard = [];
        (who.useEventsOnWalk, who.useEventsOnRun) = (true, true);
        who.eventOnRunStart.AddListener(() => heard.Add("run"));
        who.eventOnRunEnd.AddListener(() => heard.Add("stop"));
        // No run is asked for: with both kinds of events switched on, setting off and stopping are
        // enough to call the run's events, once each and in this order.
        Walk(0, 1);
        Run(.2f);
        Walk(0, 0);
        Run(.2f);
        Assert.Equal(["run", "stop"], heard);
    }
}
