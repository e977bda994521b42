/*
 * Connects a gamepad for the player from PlayerOnGround and measures what sticks and keys do to
 * him: the distance he covers, the degrees his view turns, whether he runs. The constructor waits
 * 1.1 seconds so that the pad counts before a test uses it. Push sets both axes of a stick, which
 * stay there until they are set again, so a stick has to be put back to zero before its next use
 * can count as a new one.
 */
namespace HollowHunt.Tests;

/// <summary>What the game's own player feels of his sticks, and of the keys that stand in for a mouse.</summary>
public class StickTests : PlayerOnGround
{
    readonly playerCamera view;

    public StickTests()
    {
        view = body.playerCameraGameObject.Get<playerCamera>();
        Devices.Connect(1, "Gamepad");
        Run(1.1f);
    }

    Vector3 Looks => view.mainCamera.Transform.Forward;

    /// <summary>
    /// Relies on the vertical axis of a stick coming right after its horizontal one, so across has
    /// to be LeftX or RightX.
    /// </summary>
    static void Push(GamepadAxis across, float x, float y)
    {
        Devices.Move(1, across, x);
        Devices.Move(1, across + 1, y);
    }

    /// <summary>Degrees that the view turns by, round and round.</summary>
    float Turned(float seconds)
    {
        // Angles are added up frame by frame, because the angle between two directions is at most
        // 180 and a full round would read as none. Half a second is 30 frames here.
        float way = 0;
        var before = Looks;
        for (int frames = (int)MathF.Round(seconds * 60); frames > 0; frames--)
        {
            RunFrame();
            way += Vector3.Angle(before, Looks);
            before = Looks;
        }
        return way;
    }

    [Fact]
    public void A_stick_runs_as_fast_as_keys_do_also_aslant_and_a_worn_one_too()
    {
        Tap(1, GamepadButton.LeftStick);
        // The pushes are about .93, .93 and .99 long, none quite a full 1, and each has to give
        // the same running speed. One click before the loop is enough, since the stick doesn't
        // rest between them.
        foreach (var (x, y) in ((float, float)[])[(0, .93f), (.66f, .66f), (-.7f, .7f)])
        {
            Push(GamepadAxis.LeftX, x, y);
            // The turn into the new direction is over before the measuring starts.
            Run(.9f);
            var from = body.Transform.Position;
            Run(.5f);
            float speed = Vector3.Distance(from, body.Transform.Position) / .5f;
            Assert.True(speed is > 6.5f and < 6.7f, $"{speed} m/s to {x} {y}");
        }
        // A worn stick that rests about .11 off the middle must read as exactly zero.
        Push(GamepadAxis.LeftX, .08f, -.08f);
        Run(1);
        Assert.Equal(default, player.getPlayerMovementAxis());
    }

    [Fact]
    public void A_stick_aims_finely_and_turns_round_quickly()
    {
        Push(GamepadAxis.RightX, .5f, 0);
        Assert.InRange(Turned(.5f) / .5f, 55, 80);
        Push(GamepadAxis.RightX, 0, 0);
        RunFrame();
        Push(GamepadAxis.RightX, 1, 0);
        // About half a round in .6 seconds is some 300 degrees a second, over four times what half
        // a push gives, so the speed grows faster than the push.
        Assert.InRange(Turned(.6f), 170, 190);
        Push(GamepadAxis.RightX, 0, 0);
        RunFrame();
        Push(GamepadAxis.RightX, 0, -1);
        Assert.InRange(Turned(.2f) / .2f, 130, 155);

        Settings.StickSpeed = 1;
        Push(GamepadAxis.RightX, .5f, 0);
        RunFrame();
        // Twice the range that the same half push gave above.
        Assert.InRange(Turned(.5f) / .5f, 110, 160);
    }

    [Fact]
    public void Keys_alone_turn_the_view_and_one_turns_it_round()
    {
        Devices.Press(KeyCode.RightArrow);
        Assert.InRange(Turned(1), 180, 330);
        Devices.Release(KeyCode.RightArrow);
        RunFrame();
        var before = Looks;
        Tap(KeyCode.RightShift);
        Run(.6f);
        Assert.InRange(Vector3.Angle(before, Looks), 170, 180);
        Tap(KeyCode.DownArrow, .4f);
        Assert.InRange(Looks.Y, -.9f, -.2f);

        // over his shoulder he looks as far down as before
        float down = Looks.Y;
        before = Looks;
        Devices.Press(KeyCode.X);
        Run(.7f);
        Assert.InRange(Looks.Y, down - .05f, down + .05f);
        // Height is left out so that only the turn counts: looking 30 degrees down, a full turn
        // round would measure just 120.
        Assert.True(Vector3.Angle(before.WithY(0), Looks.WithY(0)) > 150);
    }

    [Fact]
    public void Whichever_gamepad_is_taken_up_plays_and_the_game_waits_for_one_that_is_unplugged()
    {
        Devices.Connect(3, "Another one");
        Run(1.1f);
        // Pad 3 comes twice, so a pad that was left for another can be taken up again.
        foreach (int pad in (int[])[3, 1, 3])
        {
            Tap(pad, GamepadButton.A);
            AssertStory("Jump getKeyDown, Jump getKeyUp");
        }
        // Pad 3 was used last, so losing pad 1 doesn't stop the game, but losing pad 3 does.
        Devices.Disconnect(1);
        Run(.1f);
        Assert.False(game.gamePaused);
        Devices.Disconnect(3);
        Run(.1f);
        Assert.True(game.gamePaused);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.SceneObject.ActiveInScene && label.Text.StartsWith("The gamepad is gone"));
    }

    [Fact]
    public void A_click_of_the_stick_runs_until_it_rests_or_is_clicked_again()
    {
        void Runs(bool expected, string when, float after = .4f)
        {
            Run(after);
            Assert.True(body.running == expected, when);
        }
        Push(GamepadAxis.LeftX, 0, 1);
        Runs(false, "he only walks");
        Tap(1, GamepadButton.LeftStick);
        Runs(true, "one click", 1);
        // from one way to the other, through the middle
        Push(GamepadAxis.LeftX, 0, 0);
        // A tenth of a second in the middle doesn't count as rest yet; the .4 seconds further down
        // do.
        Run(.1f);
        Push(GamepadAxis.LeftX, 0, -1);
        Runs(true, "he turns round");
        Tap(1, GamepadButton.LeftStick);
        Runs(false, "clicked again");
        Tap(1, GamepadButton.LeftStick);
        Tap(1, GamepadButton.A);
        Runs(true, "after a jump", 1.2f);
        Push(GamepadAxis.LeftX, 0, 0);
        Runs(false, "the stick rests");
        // The click was used up when the stick rested, so a new push only walks.
        Push(GamepadAxis.LeftX, 0, 1);
        Runs(false, "a new walk");

        // who goes on with the keys walks, and who runs by a key stops with it, whatever lies in his other hand
        Tap(1, GamepadButton.LeftStick);
        Run(.3f);
        Push(GamepadAxis.LeftX, 0, 0);
        Devices.Press(KeyCode.W);
        Runs(false, "with keys", .8f);
        Devices.Press(KeyCode.LeftShift);
        Runs(true, "with its key", .8f);
        // Moving the other stick puts the pad back in use just as Shift comes up, and the click
        // made earlier must not keep him running.
        Push(GamepadAxis.RightX, .5f, 0);
        Devices.Release(KeyCode.LeftShift);
        Runs(false, "without it", .1f);
    }
}
