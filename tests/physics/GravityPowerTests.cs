/*
 * Checks the player's gravity power: flying to a wall and standing on it, hovering first, floating
 * without gravity, gliding to a surface and getting back to the floor. The constructor sets up a
 * floor, a wall whose face is at z = 12, and a player, and lets him settle. Most tests then start
 * a flight or a floating state, interrupt or finish it, and end in AssertStandsOn, which waits and
 * requires body, camera and state flags to agree on the same up. Standing on the wall means an up
 * of Vector3.Back.
 */
namespace HollowHunt.Tests;

public class GravityPowerTests : SceneTest
{
    readonly playerController who = new();
    readonly gravitySystem gravity;
    readonly playerCamera view;

    public GravityPowerTests()
    {
        Add(new("Place")
        {
            new BoxCollider { Size = new(60, 1, 60), Center = new(0, -.5f, 0) }, new BoxCollider { Size = new(20, 20, 1), Center = new(0, 10, 12.5f) }
        });
        Add(PlayerTemplate.Make(who, fromBehind: true, new Carrying(), new WallWalking()));
        gravity = who.SceneObject.Get<gravitySystem>();
        view = who.getPlayerCameraManager();
        Run(.5f);
    }

    /// <summary>
    /// A negative Y looks upwards, here at the wall. The camera gets .2 s to turn before the press,
    /// because the flight goes where it looks.
    /// </summary>
    void Fly()
    {
        view.lookAngle = new(0, -20);
        Run(.2f);
        gravity.inputSetGravityPowerState(true);
    }

    /// <summary>
    /// Waits 3 s itself, so callers needn't let a flight or fall end first. Besides the pose it
    /// checks that no flag of an unfinished flight is left, which a correct pose alone would hide.
    /// </summary>
    void AssertStandsOn(Vector3 up)
    {
        Run(3);
        Assert.True(who.playerOnGround && gravity.getCurrentNormal().Same(up) && Vector3.Angle(who.Transform.Up, up) < .1f
            && Vector3.Angle(view.Transform.Up, up) < .1f,
            $"at {who.Transform.Position}, up is {gravity.getCurrentNormal()}, it stands {who.Transform.Up} and sees {view.Transform.Up}");
        Assert.False(who.capsule.IsTrigger || who.gravityPowerActive || gravity.powerActivated || gravity.searchingSurface || gravity.hovering
            || gravity.choosingDirection);
    }

    [Fact]
    public void One_flies_where_one_looks_and_stands_there()
    {
        Fly();
        AssertStandsOn(Vector3.Back);
        gravity.setGravityPowerState(false);
        AssertStandsOn(Vector3.Up);
        // Checked apart, since AssertStandsOn reads the player's flag of this name and not the one
        // of the gravity system.
        Assert.False(gravity.gravityPowerActive);
    }

    [Fact]
    public void The_first_press_lifts_and_the_second_launches()
    {
        gravity.liftToSearchEnabled = true;
        int ups = 0, downs = 0;
        gravity.useEventsOnUseGravityPowerStateChange = true;
        gravity.eventsOnUseGravityPowerStateEnabled.AddListener(() => ups++);
        gravity.eventsOnUseGravityPowerStateDisabled.AddListener(() => downs++);
        Fly();
        Run(1.5f);
        float high = who.Transform.Position.Y;
        Assert.InRange(high, 2, 3.5f);
        Run(1);
        // He has to hover at his height until the second press and neither rise on nor sink back.
        Assert.Equal(high, who.Transform.Position.Y, .3f);

        gravity.inputSetGravityPowerState(true);
        AssertStandsOn(Vector3.Back);
        // Over both presses and the landing, the event for switching on comes twice and the one
        // for switching off once.
        Assert.Equal((2, 1), (ups, downs));
    }

    [Fact]
    public void Whoever_rises_sees_where_he_can_fly_and_which_way_the_earth_is()
    {
        var step = who.SceneObject.Get<WallStep>();
        void AssertShown(bool cursor, bool arrow) => Assert.Equal((cursor, arrow), (gravity.cursor.ActiveInScene, gravity.arrow.ActiveInScene));
        view.lookAngle = new(0, -20);
        AssertShown(false, false);
        step.RiseOrFly();
        Run(1.5f);
        Assert.InRange(who.Transform.Position.Y, 2, 3.5f);
        AssertShown(true, true);
        step.RiseOrFly();
        AssertStandsOn(Vector3.Back);
        AssertShown(false, true);
        // Standing on the wall, his own up is Back, but the arrow still has to show the up of the
        // world.
        Assert.InRange(Vector3.Angle(gravity.arrow.Transform.Up, Vector3.Up), 0, 1);
        gravity.setGravityPowerState(false);
        AssertStandsOn(Vector3.Up);
        AssertShown(false, false);
        // at once, as ever
        Fly();
        // After RiseOrFly the plain input must still fly straight away, without the stage in which
        // a direction is chosen.
        Assert.False(gravity.choosingDirection);
        AssertStandsOn(Vector3.Back);
    }

    [Theory, InlineData("dies"), InlineData("is stopped"), InlineData("is switched off"), InlineData("gets into something")]
    public void Whatever_ends_a_flight_leaves_nothing_of_it(string how)
    {
        // Only the one who dies is in direct flight; the others are caught in the lift or, when
        // switched off, after a second press on the way to the wall.
        gravity.liftToSearchEnabled = how != "dies";
        Fly();
        Run(.4f);
        if (how == "is stopped") gravity.stopGravityPower();
        else if (how == "gets into something") who.Get<playerComponentsManager>().mainPlayerStatesManager.checkPlayerStates();
        else if (how == "is switched off")
        {
            // in the midst of the turn to the wall
            Run(1);
            gravity.inputSetGravityPowerState(true);
            RunUntil(gravity.isCharacterRotatingToSurface);
            Run(.1f);
            who.SceneObject.Active = false;
            Run(.3f);
            who.SceneObject.Active = true;
            // Switching the character off and on in mid-turn must not cancel the flight: he still
            // arrives on the wall, and only then is the power taken away.
            AssertStandsOn(Vector3.Back);
            gravity.deactivateGravityPower();
        }
        else
        {
            applyDamage.killCharacter(who.SceneObject);
            Run(3);
            applyDamage.resurrectCharacter(who.SceneObject);
            Run(4);
        }
        AssertStandsOn(Vector3.Up);
    }

    [Fact]
    public void Whoever_is_stopped_on_a_wall_falls_and_can_go_on()
    {
        Fly();
        AssertStandsOn(Vector3.Back);
        gravity.stopGravityPower();
        Run(3);
        // AssertStandsOn isn't used yet, as only body and camera have to be upright at this point.
        // The full check follows once the power has been switched off as well.
        Assert.True(who.playerOnGround && Vector3.Angle(who.Transform.Up, Vector3.Up) < .1f && Vector3.Angle(view.Transform.Up, Vector3.Up) < .1f,
            $"at {who.Transform.Position}, up is {gravity.getCurrentNormal()}, it stands {who.Transform.Up} and sees {view.Transform.Up}");
        gravity.setGravityPowerState(false);
        AssertStandsOn(Vector3.Up);
    }

    [Fact]
    public void A_fast_fall_towards_another_ground_ends_on_whatever_lies_below()
    {
        gravity.changeGravityDirectionDirectly(Vector3.Back, false);
        Run(1);
        // The search is over while he may still be falling, since the wall is 12 m away; the
        // landing has to work without it.
        Assert.False(gravity.searchingSurface);
        AssertStandsOn(Vector3.Back);
    }

    /// <summary>The eyes stay near the middle of the body, wherever one looks.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_floats_turns_about_himself(bool down)
    {
        gravity.setZeroGravityModeOnState(true);
        Run(5);
        Assert.InRange(who.Transform.Position.Y, 2, 8);
        // Taken once, a metre above the feet. Twenty turns of 9° make 180°, so he ends upside
        // down, and the eyes stay within .8 of this point only if he turns about his middle and
        // not about his feet.
        var middle = who.Transform.ToWorldPoint(Vector3.Up);
        for (int i = 0; i < 20; i++)
        {
            view.lookAngle.Y += down ? 9 : -9;
            Run(.1f);
            Assert.InRange(Vector3.Distance(view.pivotCameraTransform.Position, middle), 0, .8f);
        }
        Assert.InRange(who.Transform.Up.Y, -1, -.9f);

        gravity.inputResetRotationOnZeroGravity();
        Run(2);
        Assert.True(Vector3.Angle(who.Transform.Up, Vector3.Up) < 1 && gravity.zeroGravityModeOn && !who.playerOnGround);
        gravity.setZeroGravityModeOnState(false);
        AssertStandsOn(Vector3.Up);
    }

    [Fact]
    public void Whoever_floats_upright_glides_onto_the_wall_that_he_looks_at()
    {
        who.Transform.Position = new(0, 0, 7);
        gravity.setZeroGravityModeOnState(true);
        Run(2);
        // even in the middle of a roll
        view.inputMoveSetRotateToLeftState(true);
        Run(.3f);
        gravity.inputAdjustToSurfaceOnZeroGravity();
        Assert.True(gravity.isTeleportInProcess());
        RunUntil(() => !gravity.isTeleportInProcess(), 5);
        // The key is let go only after the glide, so the roll must not disturb the glide or its
        // landing.
        view.inputMoveSetRotateToLeftState(false);
        Run(1);
        Assert.True(who.playerOnGround && Vector3.Angle(who.Transform.Up, Vector3.Back) < 1, $"at {who.Transform.Position}, his head {who.Transform.Up}");
    }

    [Fact]
    public void Whoever_floats_rolls_to_his_side_as_long_as_he_holds_the_key_and_not_again_the_next_time()
    {
        gravity.setZeroGravityModeOnState(true);
        Run(2);
        view.inputMoveSetRotateToLeftState(true);
        Run(1.3f);
        // his head goes to the left
        Assert.InRange(Vector3.Dot(who.Transform.Up, Vector3.Left), .8f, 1);

        // The mode ends while the key is still down and the key is let go only afterwards. A roll
        // remembered from before would tilt him when he floats again.
        gravity.setZeroGravityModeOnState(false);
        view.inputMoveSetRotateToLeftState(false);
        AssertStandsOn(Vector3.Up);
        gravity.setZeroGravityModeOnState(true);
        Run(2);
        Assert.True(Vector3.Angle(who.Transform.Up, Vector3.Up) < 5);
    }

    [Fact]
    public void One_glides_onto_a_surface_and_stands_on_it()
    {
        gravity.teleportPlayer(new(0, 6, 12), 5, Vector3.Back, 2);
        Run(1);
        // In the middle of the glide he can't move by himself; after it both his movement and his
        // gravity must be given back.
        Assert.True(gravity.isTeleportInProcess() && !who.canMove);
        RunUntil(() => !gravity.isTeleportInProcess(), 4);
        AssertStandsOn(Vector3.Back);
        Assert.True(who.canMove && !who.gravityForcePaused);
    }
}
