/*
 * Plays scenes for two players by script and checks who a gamepad belongs to, who is listened to
 * in menus and when the game stands still. Most tests go through Open, which loads a scene with
 * one gamepad plugged in, then send text steps through Play and read the players' state, the
 * selection, the cursor or Time.Scale. The left player is playerList[0] with keys and mouse, the
 * right one playerList[1] with gamepad 1; a second gamepad goes to the left one while both are
 * there. Devices and the list of scenes outlast a single Open, so loops over scenes depend on what
 * the run before has left plugged in.
 */
namespace HollowHunt.Tests;

/// <summary>Two at one screen, one of them with keys and mouse and the other with a gamepad that may go, and whoever plays after them.</summary>
public class TwoAndAGamepadTests : SceneTest
{
    static playerCharactersManager Open(string name)
    {
        // IndexOf is below zero for a scene not yet in the list, so opening the same name twice
        // adds it once.
        if (Scenes.IndexOf(name) < 0) Scenes.BuildList.Add(EveryScene.Complete(Array.Find(SceneList.All, scene => scene.Name == name)));
        // The gamepad is there before the scene loads, so that the players find it when they
        // start. It also brings back one that an earlier round of a loop took away.
        Devices.Connect(1, "Pad");
        Scenes.Load(name);
        Run(2);
        return Scenes.Find<playerCharactersManager>();
    }

    /// <summary>"off" and "on" are what becomes of the gamepad, and "falls" of whoever has the keys.</summary>
    static void Take(string steps, playerCharactersManager players)
    {
        // Steps are parted by a comma and a blank, so a step handed on to Play may hold blanks
        // itself, as "axis LeftY -1 .1" does.
        foreach (string step in steps.Split(", "))
        {
            if (step == "off") Devices.Disconnect(1);
            else if (step == "on") Devices.Connect(1, "Pad");
            else if (step == "falls") players.playerList[0].playerControllerManager.Get<health>().killByButton();
            else Play(step);
            // Menus and the change of devices get time to settle before the next step, or a press
            // could meet a menu that is still opening.
            Run(.4f);
        }
    }

    /// <summary>
    /// The second value says whether the game stands still at the end. "off" alone halts it, and
    /// "off, key Escape" has it running again; after "falls, off" it runs on, since the one with
    /// the keys is already dead.
    /// </summary>
    [Theory]
    [InlineData("off", true), InlineData("off, key Escape", false), InlineData("pad Start, off, key Escape", false)]
    [InlineData("key Escape, off, key Escape", false), InlineData("key Escape, off, on, pad Start", true)]
    [InlineData("pad Start, click \"Go on\"", true), InlineData("pad Start, off, click \"Go on\"", false)]
    [InlineData("pad Start, axis LeftY -1 .1, pad A, off, key Escape", false)]
    [InlineData("pad Start, off, on, key Escape, pad Start, pad Start", false), InlineData("off, on, key Escape, pad Start, key Escape", true)]
    [InlineData("pad Start, off, on, pad Start", false), InlineData("off, on, pad Start", false)]
    [InlineData("falls, off", false), InlineData("pad Start, pad Start, falls, pad Start, off", false)]
    public void Whatever_becomes_of_the_gamepad_somebody_can_let_the_game_go_on(string steps, bool paused)
    {
        foreach (string name in (string[])["Side by side", "Apart together"])
        {
            var players = Open(name);
            Take(steps, players);
            // The name goes into the comparison so that a failure tells in which of the scenes it
            // happened.
            Assert.Equal((name, paused), (name, Time.Scale == 0));
            // While the game runs, nobody may still count as paused. When it stands still this
            // holds for whatever the players say, since it is enough that one of them has the
            // pause.
            Assert.All(players.playerList, player => Assert.True(!player.pauseManager.gamePaused || paused));
        }
    }

    [Theory]
    [InlineData("Side by side", true), InlineData("Street for two", true), InlineData("Two players", true), InlineData("Side by side", false)]
    public void Whoever_plays_alone_afterwards_has_the_gamepad_again(string name, bool left)
    {
        var players = Open(name);
        // There are two ways to be rid of the second player: the whole scene goes, or he alone is
        // destroyed and the first one stays.
        if (left)
        {
            Scenes.BuildList.Add(new("Empty", static () => []));
            Scenes.Load("Empty");
            RunFrame();
        }
        else players.playerList[1].playerParentGameObject.DestroyNow();
        SceneObject list = new("List") { new Canvas { Order = 99 } };
        // Button "0" lies at height 0 and button "1" at -100, so a push downwards leads from the
        // first to the second.
        for (int i = 0; i < 2; i++) list.Add(new SceneObject($"{i}") { Pane.At(Align.Center, 0, i * -100, 200, 60), new Image(), new Button() });
        Add(list);
        Screen.Cursor = Cursor.Shown;
        Interface.Select(list.Transform.Children[0].SceneObject);
        RunFrame();
        // the first step only shows where one is
        Play("axis LeftY -1 .1\nwait .1\naxis LeftY -1 .1\nwait .1");
        // Selection has moved from "0" to "1", so the gamepad, which was the right player's
        // before, now steers the common interface.
        Assert.Equal("1", Interface.Selected?.Name);
    }

    /// <summary>Each tries to choose for the other one first.</summary>
    [Theory]
    [InlineData(0, "key Escape\nwait .3\nclick \"Options\"\nwait .3\nclick \"Control\"\nwait .3\nclick \"Keys\"", "pad Back\npad B", "key F4", "F4")]
    [InlineData(1, "pad Start\nwait .3", "key F9\nkey Escape\nclick 20 20", "pad Back", "View")]
    public void Whoever_chooses_a_key_is_the_only_one_who_is_listened_to(int who, string opens, string others, string own, string chosen)
    {
        var players = Open("Side by side");
        Play(opens);
        // The right one has just paused with Start; his page is opened by name to spare the way
        // through the menus. The left one clicks his way there in the steps.
        if (who == 1) players.playerList[1].pauseManager.openPauseMenuByName("Keys");
        Run(.3f);
        var row = players.playerList[who].playerInput.editInputMenu.GetAllBelow<editButtonInput>().Find(static row => row.Name == "Jump");
        // From this click on the row waits for a key and shows "..." until it gets one.
        row.Get<Button>().Click();
        Run(.1f);
        Play(others);
        // Still waiting: the presses of the other one, among them keys that could have been
        // chosen, were not taken. The player's own press then ends the wait, for example F4 for
        // the left one.
        Assert.Equal("...", row.actionKeyText.Text);
        Play(own);
        Assert.Equal(chosen, row.actionKeyText.Text);
    }

    [Fact]
    public void Whoever_comes_to_his_keys_leads_the_other_one_back_from_his_own_who_finds_them_again()
    {
        var players = Open("Side by side");
        // Looked up afresh at each call, so that it gives the row as it stands after the menus
        // have been closed and opened again.
        editButtonInput Row(int who) => players.playerList[who].playerInput.editInputMenu.GetAllBelow<editButtonInput>().Find(static row => row.Name == "Jump");
        Play("key Escape\nwait .3\nclick \"Options\"\nwait .3\nclick \"Control\"\nwait .3\nclick \"Keys\"\nwait .3");
        // The left one's row is waiting for a key while the right one goes off to his own page
        // with the gamepad.
        Row(0).Get<Button>().Click();
        Run(.1f);
        // the first step only shows where one is
        Play("axis LeftY -1 .1\nwait .2\npad A\nwait .5\npad RightBumper\nwait .3\npad RightBumper\nwait .3");
        Play(string.Concat(Enumerable.Repeat("axis LeftY -1 .1\nwait .2\n", 3)) + "pad A\nwait .5");
        Assert.Equal("A", Row(1).actionKeyText.Text);
        Play("click \"Keys\"\nwait .3");
        // None of the steps presses Space, so nothing that was pressed in the meantime has become
        // the left one's key for jumping.
        Assert.Equal("Space", Row(0).actionKeyText.Text);
    }

    [Fact]
    public void What_one_of_two_reads_holds_up_nobody_else()
    {
        Open("Side by side");
        Play("key H\nwait .3");
        // His list frees the cursor, yet time runs on, because the other one is still playing.
        Assert.Equal((Cursor.Shown, 1), (Screen.Cursor, Time.Scale));
    }

    static SceneObject OptionsOf(playerCharactersManager.playerInfo player) =>
        player.pauseManager.submeneInfoList.Find(static page => page.Name == "Options").menuGameObject;

    [Fact]
    public void Each_reads_the_keys_or_buttons_that_he_has_below_his_options()
    {
        var players = Open("Side by side");
        // Start on gamepad 2 makes the left one a player with a gamepad, so at first both pages
        // name buttons.
        Play("plug 2\npad 2 Start\nwait .3");
        foreach (var player in players.playerList) player.pauseManager.openPauseMenuByName("Options");
        // Compares both players at once: the left one's hints change with what he used last, while
        // the right one must read "LB RB B" throughout.
        void AssertTold(string left) => Assert.Equal([left, "LB RB B"], players.playerList.Select(static player =>
            string.Join(' ', OptionsOf(player).GetAllBelow<KeyShape>().Select(static key => key.letter.Text))));
        Run(.3f);
        AssertTold("LB RB B");
        // A single key is enough to turn the left one's hints from buttons to keys.
        Play("key F9\nwait .3");
        AssertTold("Q E Escape");
        // With gamepad 1 gone, gamepad 2 passes to the right one. The left one used it a moment
        // before, but is back at his keys and must be told those again.
        Play("axis 2 LeftY 1 .1\nwait .3\nunplug 1\nwait .3");
        foreach (var player in players.playerList) player.pauseManager.openPauseMenuByName("Options");
        Run(.3f);
        AssertTold("Q E Escape");
    }

    [Fact]
    public void Each_turns_only_his_own_options()
    {
        var players = Open("Side by side");
        Play("plug 2\npad 2 Start\nwait .3");
        foreach (var player in players.playerList) player.pauseManager.openPauseMenuByName("Options");
        Run(.3f);
        // Holds the step and then the number of the open tab for left and right. Gamepad 2 takes
        // the left one from 0 to 1, E to 2; gamepad 1 moves the right one to 1; Q takes the left
        // one back to 1.
        foreach (var (step, left, right) in ((string, int, int)[])[("pad 2 RightBumper", 1, 0), ("key E", 2, 0), ("pad 1 RightBumper", 2, 1), ("key Q", 1, 1)])
        {
            Play(step + "\nwait .1");
            // FindIndex gives the place of the first tab whose mark is lit, and -1 if none is.
            // Hidden tabs are searched too, so that the numbers stay the same whichever is open.
            Assert.Equal([left, right], players.playerList.Select(static player =>
                OptionsOf(player).GetAllBelow<TabMark>(inactiveToo: true).FindIndex(static tab => tab.Mark.Active)));
        }
    }

    /// <summary>
    /// Back pressed while LeftBumper is held opens the right one's list; the bumper is let go
    /// afterwards so that it doesn't alter later steps.
    /// </summary>
    const string PadsList = "pad LeftBumper down\npad Back\npad LeftBumper up\nwait .4";

    static Vector3 Looks(playerCharactersManager.playerInfo player) => player.playerCameraManager.getMainCamera().Transform.Forward;

    [Fact]
    public void Whoever_has_the_mouse_turns_round_while_the_other_one_reads_his_keys()
    {
        var players = Open("Side by side");
        Play(PadsList);
        Assert.True(players.playerList[1].pauseManager.playerMenuActive);
        // The left one is not reading, so his mouse must stay locked for looking about.
        Assert.Equal(Cursor.Locked, Screen.Cursor);
        var before = Looks(players.playerList[0]);
        Play("mouse 600 0 .3\nwait .3");
        Assert.True(Vector3.Angle(before, Looks(players.playerList[0])) > 30);
    }

    [Fact]
    public void Closing_ones_list_takes_neither_pointer_nor_arrow_keys_from_the_other_one()
    {
        Open("Side by side");
        // Both have their lists open here, and the arrow keys have moved the left one's choice.
        Play("key H\nwait .4\n" + PadsList + "\nkey Down\nwait .2\nkey Down\nwait .2");
        var (chosen, at) = (Seat.Of(0).Selected, Input.MousePosition);
        Assert.NotNull(chosen);
        Play("pad B\nwait .5");
        Assert.Equal((Cursor.Shown, chosen, at), (Screen.Cursor, Seat.Of(0).Selected, Input.MousePosition));
        // That the choice is unchanged isn't enough, as it might be stuck; another press must
        // still move it.
        Play("key Down\nwait .2");
        Assert.NotEqual(chosen, Seat.Of(0).Selected);
    }

    /// <summary>Who goes somewhere at a push of the stick: "1" for the left one, "2" for the right one.</summary>
    static string Moves(playerCharactersManager players, int gamepad)
    {
        var before = players.playerList.ConvertAll(static one => one.playerControllerGameObject.Transform.Position);
        Play($"axis {gamepad} LeftX 1 .5\nwait .3");
        var after = players.playerList.ConvertAll(static one => one.playerControllerGameObject.Transform.Position);
        // Less than .4 counts as standing still. Index 0 becomes "1" and index 1 becomes "2", so
        // both moving gives "12" and nobody gives an empty string.
        return string.Concat(Enumerable.Range(0, 2).Where(i => Vector3.Distance(before[i], after[i]) > .4f).Select(static i => i + 1));
    }

    [Theory, InlineData("Side by side"), InlineData("Apart together"), InlineData("Street for two")]
    public void Each_of_two_plays_with_a_gamepad_and_a_third_one_moves_nobody(string name)
    {
        var players = Open(name);
        Play("plug 2\nplug 3\nwait .3");
        // Moves is called for gamepads 1, 2 and 3 in turn: the first moves the right one, the
        // second the left one, the third nobody.
        Assert.Equal(["2", "1", ""], new[] { 1, 2, 3 }.Select(gamepad => Moves(players, gamepad)));
        // nor does it go anywhere in his menus
        Play("key Escape\nwait .4\npad 3 B\nwait .3");
        Assert.Equal(0, Time.Scale);
        Play("pad 2 B\nwait .4");
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>From "Go on" to the next line, which leads to the options.</summary>
    const string ToOptions = " Start\nwait .4\naxis {0} LeftY -1 .1\nwait .2\npad {0} A\nwait .4";

    /// <summary>
    /// Holds what is done beforehand, the gamepad that goes and the one that stays. The second
    /// gamepad is the left one's, and in some cases a player is already in his menu when the
    /// other's gamepad goes.
    /// </summary>
    [Theory, InlineData("axis 2 LeftX -1 .3", 2, 1), InlineData("axis 2 LeftX -1 .3", 1, 2), InlineData("pad 2 Start\nwait .3", 1, 2)]
    [InlineData("pad 2" + ToOptions, 2, 1), InlineData("pad 2" + ToOptions, 1, 2), InlineData("axis 2 LeftX -1 .3\npad 1" + ToOptions, 1, 2)]
    public void Whoever_holds_the_gamepad_that_is_left_lets_the_game_go_on(string before, int goes, int stays)
    {
        // Attributes take constants, so the number is put into ToOptions here. It is 1 where
        // gamepad 1 walks through the menu, otherwise 2; steps without a {0} pass unchanged.
        before = string.Format(before, before.Contains("pad 1") ? 1 : 2);
        foreach (string name in (string[])["Side by side", "Apart together", "Street for two"])
            foreach (string button in (string[])["A", "Start"])
            {
                Open(name);
                Play($"plug 2\nwait .3\n{before}\nunplug {goes}\nwait .4");
                Assert.Equal((name, button, 0), (name, button, Time.Scale));
                Play($"pad {stays} {button}\nwait .4");
                Assert.Equal((name, button, 1), (name, button, Time.Scale));
                // The next round has to begin with gamepad 1 alone, and Open plugs in just that
                // one.
                Play("unplug 2");
            }
    }

    /// <summary>Both gamepads go off, and one comes back.</summary>
    [Theory, InlineData(1), InlineData(2)]
    public void Nobodys_pause_stays_nobodys(int back)
    {
        // Looks at labels that can be seen, and at the end of their text, which tells with what
        // the game can go on.
        static bool Reads(string end) => Scenes.FindAll<Label>().Exists(label => label.SceneObject.ActiveInScene && label.Text.EndsWith(end));

        Open("Street for two");
        // The left one plays with gamepad 2 when the right one loses his, so the offer is to go on
        // with the other gamepad; once that is gone too, with keys and mouse.
        Play("plug 2\nwait .3\naxis 2 LeftX -1 .3\nunplug 1\nwait .4");
        Assert.True(Reads("with the other one."));
        Play("unplug 2\nwait .4");
        Assert.True(Reads("with keys and mouse."));
        Play($"plug {back}\nwait .4\npad {back} A\nwait .4");
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>
    /// The game halts if the left one was last at gamepad 2, whichever of the two goes. It runs on
    /// if he had turned to the keys: he loses nothing then, and what is left can pass to the right
    /// one.
    /// </summary>
    [Theory]
    [InlineData("axis 2 LeftX -1 .3", "unplug 2", true), InlineData("axis 2 LeftX -1 .3", "unplug 1", true)]
    [InlineData("axis 2 LeftX -1 .3\naxis 1 LeftX 1 .5", "unplug 2", true), InlineData("axis 2 LeftX -1 .3\nkey D .3\naxis 1 LeftX 1 .5", "unplug 1", false)]
    [InlineData("key A .3", "unplug 2", false)]
    public void What_is_left_of_two_gamepads_is_the_right_ones(string before, string goes, bool pauses)
    {
        var players = Open("Side by side");
        Play($"plug 2\nwait .3\n{before}\n{goes}\nwait .4");
        Assert.Equal(pauses, Time.Scale == 0);
        // Escape has the left one go on with his keys, which leaves the remaining gamepad to the
        // right one.
        if (pauses) Play("key Escape\nwait .4");
        Assert.Equal((1, "2"), (Time.Scale, Moves(players, goes == "unplug 1" ? 2 : 1)));
        // The last letter of the step is the number of the gamepad, so "unplug 1" is followed by
        // "plug 1". Afterwards the gamepads are shared out as they were at first.
        Play($"plug {goes[^1]}\nwait .3");
        Assert.Equal(["2", "1"], new[] { 1, 2 }.Select(gamepad => Moves(players, gamepad)));
    }
}
