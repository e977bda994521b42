namespace HollowHunt.Tests;

public class GamepadPointerTests : SceneTest
{
    readonly List<string> story = [];
    readonly mouseCursorController cursor = new();

    public GamepadPointerTests()
    {
        Devices.Connect(1, "Pad");
        Add(new("Input") { new inputManager() });
        Add(new("Cursor") { cursor });
        Add(new("canvas") { new Canvas { ReferenceSize = new(1280, 720) }, Button("left", -200), Button("right", 200) });
        Devices.PointAt(new(640, 360));
        Run(.1f);
    }

    SceneObject Button(string name, float x)
    {
        Button button = new();
        button.Clicked.AddListener(() => story.Add(name));
        return new(name) { Pane.At(Align.Center, x, 0, 100, 100), new Image(), button };
    }

    void Steer(float x, float seconds)
    {
        Devices.Move(1, GamepadAxis.RightX, x);
        Run(seconds);
        Devices.Move(1, GamepadAxis.RightX, 0);
        Run(1);
    }

    void PressA()
    {
        Devices.Press(1, GamepadButton.A);
        Run(.1f);
        Devices.Release(1, GamepadButton.A);
        Run(.1f);
    }

    [Theory, InlineData(1), InlineData(0)]
    public void A_stick_moves_the_pointer_and_a_button_clicks_once(float timeScale)
    {
        Time.SetPace(this, timeScale);
        Steer(1, .5f);
        Assert.Equal(640, Input.MousePosition.X);

        cursor.showOrHideMouseController(true, false);
        // the same way at any time since the start
        Steer(1, .75f);
        Assert.InRange(Input.MousePosition.X, 820, 860);
        PressA();
        PressA();
        Assert.Equal(["right", "right"], story);

        Steer(-1, 1.5f);
        PressA();
        Assert.Equal("left", story[^1]);
        Steer(-1, 10);
        Assert.Equal(new(0, 360), Input.MousePosition);
        Assert.Equal(3, story.Count);
    }

    [Fact]
    public void A_mouse_in_use_is_left_alone()
    {
        cursor.showOrHideMouseController(true, false);
        Devices.MoveMouse(new(50, 0));
        Devices.PointAt(new(300, 200));
        RunFrame();
        Devices.Move(1, GamepadAxis.RightX, 1);
        Run(.5f);
        Assert.Equal(new(300, 200), Input.MousePosition);
        Run(1);
        Assert.True(Input.MousePosition is { X: > 350, Y: 200 }, $"{Input.MousePosition}");
    }

    [Fact]
    public void A_gamepad_that_went_with_the_menu_doesn_t_find_its_pointer_in_the_game()
    {
        cursor.showOrHideMouseController(true, true);
        Devices.Disconnect(1);
        Run(1.5f);
        cursor.showOrHideMouseController(false, true);
        Devices.Connect(1, "Pad");
        Run(1.5f);
        Steer(1, .5f);
        Assert.Equal(640, Input.MousePosition.X);
    }
}
