namespace HollowHunt.Tests;

public class PauseTests : PlayerOnGround
{
    menuPause pause;

    public PauseTests() => pause = player.Get<playerComponentsManager>().mainPauseManager;

    bool Shows(string page) => pause.submeneInfoList.Find(p => p.Name == page) is { menuOpened: true, menuGameObject.ActiveInScene: true };

    static void Click(string text)
    {
        var button = Scenes.FindAll<Button>().First(b => b.SceneObject.Name == "Button " + text);
        Assert.True(button.IsUsable);
        button.Click();
        RunFrame();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_pause_key_stops_time_and_frees_the_mouse_until_it_is_pressed_again(bool gamepad)
    {
        if (gamepad)
        {
            Devices.Connect(1, "Pad");
            Run(1.1f);
        }
        void Press()
        {
            if (gamepad) Tap(1, GamepadButton.Start);
            else Tap(KeyCode.Escape);
        }

        Assert.Equal(Cursor.Locked, Screen.Cursor);
        Press();
        float now = Time.Now;
        var looks = body.playerCameraTransform.Rotation;
        Devices.MoveMouse(new(200, 0));
        Run(1);
        Assert.Equal((now, Cursor.Shown, true, true), (Time.Now, Screen.Cursor, Shows("Pause Menu"), Sounds.Paused));
        Assert.Equal(looks, body.playerCameraTransform.Rotation);

        Press();
        Run(1);
        Assert.Equal((1, Cursor.Locked, false, false), (Time.Scale, Screen.Cursor, Shows("Pause Menu"), Sounds.Paused));
        Assert.True(Time.Now > now + .9f);
    }
}
