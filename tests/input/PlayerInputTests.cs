/*
 * Feeds keys, mouse, gamepads and touches in through Devices, lets frames run and checks what
 * reaches the player: his movement and view axes, or the story of action events that
 * PlayerOnGround collects. AssertStory empties the story after comparing it, so a check covers
 * what happened since the one before. Devices only set a state, and a frame has to run before the
 * player can answer to it. Several tests take the input away instead, by a pause, a claim, a
 * switch or values given in code, and check what is left of it.
 */
namespace HollowHunt.Tests;

/// <summary>The game's own player on open ground, steered by whatever the devices tell.</summary>
public class PlayerInputTests : PlayerOnGround
{
    [Fact]
    public void Keys_and_mouse_steer()
    {
        Devices.Press(KeyCode.W);
        Devices.MoveMouse(new(20, -10));
        RunFrame();
        // The raw axis is at 1 in the first frame, and mouse movements of 20 and -10 come out as 1
        // and -.5, a twentieth.
        Assert.Equal((Vector2.UnitY, new(1, -.5f)), (player.getPlayerRawMovementAxis(), player.getPlayerMouseAxis()));
        Run(1);
        // By now the other movement axis has had time to reach 1, while the mouse reads zero,
        // since its movement counts for its own frame and isn't held.
        Assert.Equal((Vector2.UnitY, default), (player.getPlayerMovementAxis(), player.getPlayerMouseAxis()));
        Assert.True(body.Transform.Position.Z > 1, $"{body.Transform.Position}");
    }

    [Fact]
    public void Keys_reach_the_operations_once_and_in_order()
    {
        Devices.Press(KeyCode.Space);
        Devices.Press(KeyCode.C);
        RunFrame();
        // The order isn't that of pressing: Space went down first, yet Crouch is told first.
        AssertStory("Crouch getKeyDown, Jump getKeyDown");
        RunFrame();
        // Both keys are still down, and a held key must not tell its getKeyDown again.
        AssertStory("");
        Devices.Release(KeyCode.Space);
        RunFrame();
        AssertStory("Jump getKeyUp");
    }

    [Fact]
    public void A_gamepad_does_the_same_as_soon_as_it_is_there()
    {
        // Pad 1 isn't connected in this test, so its button must do nothing, even after more than
        // a second.
        Devices.Press(1, GamepadButton.A);
        Run(1.1f);
        AssertStory("");
        Devices.Release(1, GamepadButton.A);

        // a place that was left empty doesn't count
        Devices.Connect(2, "Pad");
        Run(1.1f);
        Tap(2, GamepadButton.A);
        AssertStory("Jump getKeyDown, Jump getKeyUp");
        // Asked without a device, the table names the key for the one used last: A after the pad,
        // and Space further down after the keyboard.
        Assert.Equal("A", table.getButtonKey("Jump"));

        // The cross is an axis but has to act as a button: going to -1 presses Lean Left, and
        // coming back to 0 releases it.
        Devices.Move(2, GamepadAxis.CrossX, -1);
        RunFrame();
        RunFrame();
        Devices.Move(2, GamepadAxis.CrossX, 0);
        RunFrame();
        RunFrame();
        AssertStory("Lean Left getKeyDown, Lean Left getKeyUp");

        Devices.Move(2, GamepadAxis.LeftY, 1);
        Devices.Move(2, GamepadAxis.RightX, -1);
        RunFrame();
        Assert.Equal(Vector2.UnitY, player.getPlayerMovementAxis());
        Assert.True(player.getPlayerMouseAxis().X < 0);

        // the keyboard still works beside it
        Devices.Move(2, GamepadAxis.LeftY, 0);
        Tap(KeyCode.Space);
        AssertStory("Jump getKeyDown, Jump getKeyUp");
        Assert.Equal("Space", table.getButtonKey("Jump"));

        Devices.Disconnect(2);
        Run(1.1f);
        Assert.False(table.isUsingGamepad());
    }

    [Fact]
    public void A_paused_character_gets_only_what_works_in_a_pause()
    {
        game.setGamePauseState(true);
        RunFrame();
        Tap(KeyCode.E);
        Tap(KeyCode.Escape);
        AssertStory("Pause getKeyDown");

        game.setGamePauseState(false);
        // The game runs on here and only this character is paused, so neither E nor the held W
        // gets through to him.
        player.pauseOrResumeInput(true);
        Devices.Press(KeyCode.W);
        Tap(KeyCode.E);
        AssertStory("");
        Assert.Equal(default, player.getPlayerMovementAxis());
    }

    [Fact]
    public void A_press_means_one_thing_whatever_he_is_at_when_the_key_comes_up()
    {
        Devices.Press(KeyCode.Space);
        RunFrame();
        // He is in a vehicle from here until GiveBack. The Space that is already down must not
        // start anything new there, and its release still belongs to the jump it began as.
        body.Claims.Take(game, Claim.Movement, While.InVehicle);
        RunFrame();
        AssertStory("Jump getKeyDown");
        Devices.Release(KeyCode.Space);
        RunFrame();
        AssertStory("Jump getKeyUp");

        // Both keys go down while the claim lasts. Back on foot, the held Space doesn't become a
        // jump, but the held Shift does make him run.
        Devices.Press(KeyCode.Space);
        Devices.Press(KeyCode.LeftShift);
        RunFrame();
        body.Claims.GiveBack(game);
        RunFrame();
        // who comes out of a vehicle with the key held runs on
        AssertStory("Run getKey");
        Devices.Release(KeyCode.Space);
        Devices.Release(KeyCode.LeftShift);
        RunFrame();
        AssertStory("Run getKeyUp");

        // nothing stays held because nobody listened for a while
        Devices.Press(KeyCode.Q);
        RunFrame();
        player.setInputCurrentlyActiveState(false);
        // The key comes up while input is inactive, and Lean Left must still get its getKeyUp.
        Devices.Release(KeyCode.Q);
        Run(.1f);
        player.setInputCurrentlyActiveState(true);
        Run(.1f);
        AssertStory("Lean Left getKeyDown, Lean Left getKeyUp");
        Run(1.5f);
        Assert.Equal((true, false), (player.HoldsNow("Crouch"), player.HoldsNow("Peer")));
    }

    [Fact]
    public void Input_that_is_switched_off_stays_off()
    {
        // The later call wins: the delayed switching on must not come through after the switching
        // off.
        player.setPlayerInputEnabledStateWithDelay(true);
        player.setPlayerInputEnabledStateWithDelay(false);
        Run(.5f);
        Tap(KeyCode.C);
        AssertStory("");

        player.setPlayerInputEnabledStateWithDelay(true);
        // After .2 seconds the delay still lasts; after another .2 it is over and Crouch answers.
        Run(.2f);
        Tap(KeyCode.C);
        AssertStory("");
        Run(.2f);
        Tap(KeyCode.C);
        AssertStory("Crouch getKeyDown");
    }

    [Fact]
    public void Others_can_steer_whatever_the_devices_say()
    {
        Devices.Press(KeyCode.W);
        player.overrideInputValues(.5f, -1, true);
        Run(.5f);
        // The held W asks for (0, 1), which now shows in the auxiliary axis alone. The raw axis
        // makes a full 1 of the given .5.
        Assert.Equal((new(.5f, -1), new(1, -1), Vector2.UnitY),
            (player.getPlayerMovementAxis(), player.getPlayerRawMovementAxis(), player.getAuxMovementAxis()));

        player.overrideInputValues(0, 0, false);
        // The first two numbers are movement and the last two the view, and they too go before the
        // held W until they are disabled.
        player.setManuaInputValues(-1, 0, 0, 1);
        RunFrame();
        Assert.Equal((-Vector2.UnitX, Vector2.UnitY), (player.getPlayerMovementAxis(), player.getPlayerMouseAxis()));
        player.disableManuaInput();
        RunFrame();
        Assert.Equal(Vector2.UnitY, player.getPlayerMovementAxis());
    }

    [Fact]
    public void Fingers_steer_turn_the_view_and_press_buttons_all_at_once()
    {
        table.setKeyboardControls(false);
        RunFrame();
        RunFrame();
        Devices.Press(KeyCode.E);
        Devices.Touch(1, TouchPhase.Began, new(200, 200));
        Devices.Touch(2, TouchPhase.Began, new(700, 400));
        RunFrame();
        Devices.Touch(1, TouchPhase.Moved, new(200, 500));
        Devices.Touch(2, TouchPhase.Moved, new(710, 400));
        RunFrame();
        Assert.Equal(Vector2.UnitY, player.getPlayerMovementAxis());
        Assert.True(player.getPlayerMouseAxis() is { X: > .5f, Y: 0 });
        RunFrame();
        // Neither finger moved in this frame. The stick keeps its push for as long as its finger
        // stays out there, while the view turns only by fresh movement.
        Assert.Equal((Vector2.UnitY, default), (player.getPlayerMovementAxis(), player.getPlayerMouseAxis()));
        // the key does nothing meanwhile
        AssertStory("");

        var jump = Place("Jump");
        Devices.Touch(3, TouchPhase.Began, jump);
        RunFrame();
        AssertStory("Jump getKeyDown");
        RunFrame();
        Devices.Touch(3, TouchPhase.Ended, jump);
        RunFrame();
        RunFrame();
        AssertStory("Jump getKeyUp");

        Devices.Touch(1, TouchPhase.Ended, new(200, 500));
        RunFrame();
        Assert.Equal(default, player.getPlayerMovementAxis());
    }

    [Fact]
    public void The_mouse_can_try_out_the_touch_controls()
    {
        table.setKeyboardControls(false);
        menuPause.setCursorVisibleState(true);
        RunFrame();
        RunFrame();
        // The held mouse button plays the finger: pressed at 200 and drawn to 500, it pushes the
        // stick fully to the right.
        Devices.PointAt(new(200, 200));
        Devices.Press(KeyCode.Mouse0);
        Devices.PointAt(new(500, 200));
        Run(.1f);
        Assert.Equal(Vector2.UnitX, player.getPlayerMovementAxis());
        Devices.Release(KeyCode.Mouse0);
        Run(.1f);
        Assert.Equal(default, player.getPlayerMovementAxis());

        table.setKeyboardControls(true);
        Devices.Press(KeyCode.D);
        Run(.5f);
        Assert.Equal(Vector2.UnitX, player.getPlayerMovementAxis());
        Assert.False(player.getTouchPanel().Active);
    }

    [Fact]
    public void Four_buttons_can_take_the_place_of_the_stick()
    {
        table.setKeyboardControls(false);
        player.setUsingTouchMovementJoystickState(false);
        player.setPressingTouchHorizontalRightInputState(true);
        Run(.1f);
        // A button builds the axis up gradually: about half after .1 seconds, full by .3.
        Assert.InRange(player.getPlayerMovementAxis().X, .4f, .6f);
        Run(.2f);
        Assert.Equal(Vector2.UnitX, player.getPlayerMovementAxis());
        // The right button is still held, so the left one cancels it out instead of winning.
        player.setPressingTouchHorizontalLeftInputState(true);
        Run(.3f);
        Assert.Equal(default, player.getPlayerMovementAxis());
    }

    /// <summary>
    /// Touches 20 to the left of the button's position and 20 above it, not the position itself.
    /// </summary>
    Vector2 Place(string button) => table.touchButtonList.Find(b => b.Name == button).Transform.Position is var at ? new(at.X - 20, at.Y + 20) : default;
}
