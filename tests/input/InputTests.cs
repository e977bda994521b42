namespace HollowHunt.Tests;

public class InputTests : SceneTest
{
    sealed class Listener : Behaviour
    {
        public int StepPresses, StepReleases, StepsHeld;

        protected override void OnPhysicsStep()
        {
            if (Input.WasPressed(KeyCode.Space)) StepPresses++;
            if (Input.WasReleased(KeyCode.Space)) StepReleases++;
            if (Input.IsHeld(KeyCode.Space)) StepsHeld++;
        }
    }

    static (bool Held, bool Pressed, bool Released) Now(KeyCode key) => (Input.IsHeld(key), Input.WasPressed(key), Input.WasReleased(key));

    [Fact]
    public void Taps_shorter_than_a_frame_are_all_seen_and_in_order()
    {
        for (int i = 0; i < 2; i++)
        {
            Devices.PointAt(new(100 * i, 50));
            Devices.Press(KeyCode.Mouse0);
            Devices.Release(KeyCode.Mouse0);
        }

        List<string> seen = [];
        for (int frame = 0; frame < 5; frame++)
        {
            RunFrame();
            if (Input.WasPressed(KeyCode.Mouse0)) seen.Add($"down at {Input.MousePosition.X}");
            if (Input.WasReleased(KeyCode.Mouse0)) seen.Add($"up at {Input.MousePosition.X}");
        }
        Assert.Equal(["down at 0", "up at 0", "down at 100", "up at 100"], seen);
    }

    [Theory]
    [InlineData(300)]
    [InlineData(60)]
    [InlineData(15)]
    public void A_physics_step_sees_each_press_once_at_any_frame_rate(int framesPerSecond)
    {
        Listener listener = new();
        Add(new("listener") { listener });
        for (int frame = 0; frame < framesPerSecond; frame++)
        {
            if (frame == framesPerSecond / 3) Devices.Press(KeyCode.Space);
            if (frame == framesPerSecond / 3 + 1) Devices.Release(KeyCode.Space);
            GameLoop.Frame(1f / framesPerSecond);
        }
        Assert.Equal((1, 1), (listener.StepPresses, listener.StepReleases));
        Assert.True(listener.StepsHeld >= 1);
    }

    [Fact]
    public void What_is_pressed_in_a_pause_does_not_reach_a_body_afterwards()
    {
        Listener listener = new();
        Add(new("listener") { listener });
        Time.SetPace(this, 0);
        Devices.Press(KeyCode.Space);
        Devices.Release(KeyCode.Space);
        Run(.2f);
        Time.SetPace(this, 1);
        Run(.2f);
        Assert.Equal(0, listener.StepPresses);
    }

    [Fact]
    public void A_window_that_loses_the_keyboard_lets_go_of_everything()
    {
        Devices.Press(KeyCode.W);
        Devices.Press(1, GamepadButton.A);
        Devices.Move(1, GamepadAxis.LeftX, 1);
        Devices.Touch(3, TouchPhase.Began, default);
        RunFrame();
        Assert.Equal((true, true, false), Now(KeyCode.W));

        Devices.ReleaseAll();
        RunFrame();
        Assert.Equal((false, false, true), Now(KeyCode.W));
        Assert.False(Input.AnythingHeld);
        Assert.Equal(TouchPhase.Canceled, Input.Touches[0].Phase);
        Assert.Equal(0, Input.Axis("Horizontal X1"));
        RunFrame();
        Assert.True(Input.Touches.IsEmpty);
    }

    [Theory]
    [InlineData("Space", KeyCode.Space)]
    [InlineData("LeftShift", KeyCode.LeftShift)]
    [InlineData("Alpha7", KeyCode.Alpha7)]
    [InlineData("7", KeyCode.Alpha7)]
    public void Keys_answer_to_their_names(string name, KeyCode key)
    {
        Devices.Press(key);
        RunFrame();
        Assert.True(Input.WasPressed(name) && Input.IsHeld(name));
        Assert.False(Input.IsHeld("Nonsense") || Input.IsHeld((string)null));
    }

    [Fact]
    public void Gamepads_are_told_apart_by_number_and_answer_together_to_a_key_code()
    {
        Devices.Connect(2, "Pad");
        Devices.Press(2, GamepadButton.X);
        Devices.Move(2, GamepadAxis.CrossY, -1);
        Devices.Move(2, GamepadAxis.LeftTrigger, .05f);
        RunFrame();
        Assert.Equal(["", "Pad"], Input.Gamepads.ToArray());
        Assert.True(Input.WasPressed("joystick 2 button 2") && Input.WasPressed(KeyCode.JoystickButton2));
        Assert.False(Input.IsHeld("joystick 1 button 2"));
        Assert.Equal((-1, 0, 0), (Input.RawAxis("DPad Y2"), Input.RawAxis("DPad Y1"), Input.RawAxis("Left Trigger 2")));

        Devices.Disconnect(2);
        RunFrame();
        Assert.True(Input.Gamepads.IsEmpty && Input.WasReleased(KeyCode.JoystickButton2));
    }

    [Fact]
    public void A_movement_axis_follows_its_keys_gradually_and_turns_round_at_once()
    {
        Devices.Press(KeyCode.D);
        RunFrame();
        Assert.Equal(1, Input.RawAxis("Horizontal"));
        Assert.InRange(Input.Axis("Horizontal"), .01f, .5f);
        Run(.4f);
        Assert.Equal(1, Input.Axis("Horizontal"));

        Devices.Release(KeyCode.D);
        Devices.Press(KeyCode.LeftArrow);
        RunFrame();
        Assert.Equal(-1, Input.RawAxis("Horizontal"));
        Assert.InRange(Input.Axis("Horizontal"), -.5f, -.01f);
    }

    [Fact]
    public void The_mouse_counts_as_finger_11()
    {
        Devices.PointAt(new(3, 4));
        RunFrame();
        Assert.Equal(new Touch(11, TouchPhase.Moved, new(3, 4)), Input.MouseTouch);
        Devices.Press(KeyCode.Mouse0);
        RunFrame();
        Assert.Equal(TouchPhase.Began, Input.MouseTouch.Phase);
        Devices.Release(KeyCode.Mouse0);
        RunFrame();
        Assert.Equal(TouchPhase.Ended, Input.MouseTouch.Phase);
    }

    [Theory, InlineData(1, 10, 10), InlineData(.3f, 60, 7), InlineData(.05f, 60, 3), InlineData(-.1f, 1, 1)]
    public void A_touchpad_makes_a_step_as_a_notch_does(float notches, int frames, int expected)
    {
        int steps = 0;
        Run(.2f);
        for (int i = 0; i < frames; i++)
        {
            Devices.Scroll(notches);
            RunFrame();
            Assert.Equal(notches, Input.MouseScroll);
            if (!Input.ScrollsOn) steps++;
        }
        Assert.Equal(expected, steps);
    }
}
