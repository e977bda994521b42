/*
 * Checks what the pause stops and frees, who may open it, and how keys and a gamepad lead through
 * its pages. The base class supplies the player, his body and the story of what he did, and the
 * constructor takes the pause menu from that player. Most tests press keys or buttons as a player
 * would, while the last two call HoldTime themselves to see when time goes on.
 */
namespace HollowHunt.Tests;

public class PauseTests : PlayerOnGround
{
    menuPause pause;

    public PauseTests() => pause = player.Get<playerComponentsManager>().mainPauseManager;

    /// <summary>
    /// The page has to be marked as open and also be active in the scene. A name that is not in the
    /// list gives null, which does not match, and so counts as not shown.
    /// </summary>
    bool Shows(string page) => pause.submeneInfoList.Find(p => p.Name == page) is { menuOpened: true, menuGameObject.ActiveInScene: true };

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
        // Taken after the press, so that frames run by the press itself do not count as time that
        // went on.
        float now = Time.Now;
        var looks = body.playerCameraTransform.Rotation;
        // The view would turn with this if the pause let the mouse through.
        Devices.MoveMouse(new(200, 0));
        Run(1);
        Assert.Equal((now, Cursor.Shown, true, true), (Time.Now, Screen.Cursor, Shows("Pause Menu"), Sounds.Paused));
        Assert.Equal(looks, body.playerCameraTransform.Rotation);

        Press();
        Run(1);
        Assert.Equal((1, Cursor.Locked, false, false), (Time.Scale, Screen.Cursor, Shows("Pause Menu"), Sounds.Paused));
        Assert.True(Time.Now > now + .9f);
    }

    [Fact]
    public void The_dead_cannot_pause_and_the_revived_can()
    {
        var life = body.Get<health>();
        life.killByButton();
        Run(.5f);
        Tap(KeyCode.Escape);
        Assert.Equal(1, Time.Scale);

        applyDamage.resurrectCharacter(body.SceneObject);
        // Leaves him time to get up before the key is tried again.
        Run(5);
        Tap(KeyCode.Escape);
        Assert.Equal((0, Cursor.Shown), (Time.Scale, Screen.Cursor));
        Tap(KeyCode.Escape);
        Assert.Equal((1, Cursor.Locked, true), (Time.Scale, Screen.Cursor, pause.playerCameraManager.cameraCanBeUsed));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_dead_are_told_to_wait_only_where_they_get_up_again(bool getsUp)
    {
        body.Get<health>().resurrectAfterDelayEnabled = getsUp;
        body.Get<health>().killByButton();
        Run(.5f);
        Assert.True(Shows(pause.mainDeathMenuName));
        // The page of death is there in both cases; only the line about waiting depends on whether
        // he gets up.
        Assert.Equal(getsUp, Scenes.FindAll<Label>().Exists(static label => label.Text.StartsWith("Wait, ")));
    }

    [Fact]
    public void Escape_leads_back_from_the_options_and_a_click_elsewhere_keeps_the_mouse_in_the_view()
    {
        Tap(KeyCode.Escape);
        pause.openPauseMenuByName("Options");
        RunFrame();
        Assert.True(Shows("Options") && !Shows("Pause Menu"));
        Tap(KeyCode.Escape);
        Assert.True(Shows("Pause Menu") && !Shows("Options"));
        Tap(KeyCode.Escape);

        // Frees the mouse with no page open, so that it is left to the click to lock it again.
        Screen.Cursor = Cursor.Shown;
        Tap(KeyCode.Mouse0);
        Assert.Equal(Cursor.Locked, Screen.Cursor);
    }

    [Fact]
    public void A_gamepad_goes_through_the_menu_and_its_button_does_nothing_else()
    {
        Devices.Connect(1, "Pad");
        Run(1.1f);
        Tap(1, GamepadButton.Start);
        Run(.1f);
        Assert.Equal("Button Go on", Interface.Selected?.Name);
        Devices.Move(1, GamepadAxis.LeftY, -1);
        Run(.1f);
        // The stick goes back to the middle between pushes, so that each push is one step in the
        // menu.
        Devices.Move(1, GamepadAxis.LeftY, 0);
        Run(.1f);
        Assert.Equal("Button Options", Interface.Selected?.Name);
        Tap(1, GamepadButton.A);
        Run(.1f);
        Assert.True(Shows("Options"));

        // back again, he finds chosen what led him there
        Tap(1, GamepadButton.Start);
        Run(.1f);
        Assert.Equal("Button Options", Interface.Selected?.Name);
        Devices.Move(1, GamepadAxis.LeftY, 1);
        Run(.1f);
        Devices.Move(1, GamepadAxis.LeftY, 0);
        Run(.1f);
        // Emptied just before the button that closes the menu, so that whatever else A set off in
        // the game would stand alone in the story.
        story.Clear();
        Tap(1, GamepadButton.A);
        Run(.1f);
        Assert.Equal((1, Cursor.Locked), (Time.Scale, Screen.Cursor));
        AssertStory("");
    }

    [Fact]
    public void Time_goes_on_once_the_last_page_that_holds_it_is_closed()
    {
        var (keys, games) = (new object(), new object());
        // Letting go without having held changes nothing, so time still runs.
        pause.HoldTime(games, false);
        Assert.Equal(1, Time.Scale);
        pause.HoldTime(keys, true);
        pause.HoldTime(games, true);
        // The other holder remains, so time stands still until it lets go as well.
        pause.HoldTime(keys, false);
        Assert.Equal(0, Time.Scale);
        pause.HoldTime(games, false);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void The_view_has_the_mouse_again_however_long_a_page_held_time()
    {
        foreach (bool open in (bool[])[true, false])
        {
            pause.ShowPage("Keys", null, open);
            pause.HoldTime(this, open);
            // The page is open for 3 seconds but closed for only .2 before the check, so the mouse
            // has to come back quickly and not after a wait that grows with the pause.
            Run(open ? 3 : .2f);
        }
        Assert.Equal(Cursor.Locked, Screen.Cursor);
    }
}
