/*
 * Gathers the texts on the screen and checks in each language that whatever is written like a key
 * belongs to the device in hand. A test calls Begin to load a scene and settle the device, lets
 * Read and ReadPages fill the shared dictionary, and ends with AssertAllInHand, which judges all
 * that was gathered at once. The last test goes another way: it chooses a new key and looks for it
 * in the hint on the screen.
 */
using System.Text.RegularExpressions;

namespace HollowHunt.Tests;

/// <summary>Whoever has a gamepad in his hands is never told of a key, and whoever has a keyboard of no button: in no language, and on no page.</summary>
public partial class KeysInHandTests : SceneTest
{
    /// <summary>What stands on keys and buttons, and what a text sets apart like them.</summary>
    [GeneratedRegex(@"<color=#E18853>([^<]*)</color>|^\[(.)\]$")]
    private static partial Regex SetApart { get; }

    /// <summary>What was on the screen, by where that was seen first.</summary>
    readonly Dictionary<(string Text, string Speaker, bool IsKey), string> seen = [];

    /// <summary>
    /// The device under test has to give the latest input before anything is read, so the stick or
    /// the mouse is moved after the scene has been loaded and has run for a while.
    /// </summary>
    void Begin(SceneRecipe scene, bool gamepad)
    {
        // Emptied first, so that 0 is the new scene also when one test begins twice, as the one
        // for the title and the hunt does.
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(EveryScene.Complete(scene));
        Scenes.Load(0);
        if (gamepad) Devices.Connect(1, "Gamepad");
        Run(1.2f);
        if (gamepad) Devices.Move(1, GamepadAxis.RightX, 1);
        else Devices.MoveMouse(new(3, 0));
        Run(.1f);
        // Without this the stick would stay pushed through all that follows.
        Devices.Move(1, GamepadAxis.RightX, 0);
        Run(.4f);
    }

    void Read(string where)
    {
        // TryAdd keeps the first place for a text that comes up again. The same words with another
        // speaker, or on a key shape, are an entry of their own, since they may be translated or
        // judged differently.
        foreach (var label in Scenes.FindAll<Label>().Where(static label => label.Enabled))
            seen.TryAdd((label.Text, label.Speaker, label.GetAbove<KeyShape>() != null), where);
    }

    /// <summary>In each language, whatever is written like a key has to be one that he has.</summary>
    void AssertAllInHand(bool gamepad)
    {
        string[] buttons = [.. Enum.GetNames<inputManager.joystickButtons>(), "Left Stick", "Right Stick", "D-pad"],
            keys = [.. Enum.GetValues<KeyCode>().Where(key => key is > KeyCode.None and < KeyCode.JoystickButton0).Select(key => key.ToString()), "Mouse"];
        List<string> wrong = [];
        for (int i = 0; i < Languages.All.Length; i++)
        {
            Languages.Choose(i);
            HashSet<string> Said(string[] names) => [.. names.Select(name => Translation.Of(inputManager.Readable(name)))];
            var foreign = Said(gamepad ? keys : buttons);
            // A name that both devices have in this language is not foreign. Without this step a
            // letter that is both a key and a button would be reported although he has it in his
            // hands.
            foreign.ExceptWith(Said(gamepad ? buttons : keys));
            foreach (var ((text, speaker, isKey), where) in seen)
            {
                string shown = Translation.Of(text, speaker);
                // A label on a key shape is judged as a whole, any other text only by its coloured
                // or bracketed parts. One of the two groups is empty in each match, so joining
                // them gives the one that was found: "[E]" becomes "E".
                foreach (string told in isKey ? [shown] : SetApart.Matches(shown).Select(found => found.Groups[1].Value + found.Groups[2].Value))
                    // "LB + View", "W, A", "Q/R", "Q: throw"
                    if (Array.Find(Regex.Split(told, " \\+ |, |/|: "), foreign.Contains) is { } key)
                        wrong.Add($"{where}, {Languages.All[i].Name}: {key} in \"{shown}\"");
            }
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
        // With hardly any text gathered the check above would pass for want of anything to judge.
        Assert.True(seen.Count > 50);
    }

    /// <summary>All that a player can open, and what the pause leads to.</summary>
    void ReadPages(playerComponentsManager who)
    {
        var player = who.mainPlayerInputManager;
        // The copy lets the list change while pages open and close without upsetting the loop.
        foreach (var action in inputManager.Instance.multiAxesList.SelectMany(page => page.axes).Where(action => (action.During & While.Pages) != 0).ToList())
        {
            // Pause is passed over because the second loop goes through its pages by name.
            if (!player.HoldsNow(action.Name) || action.Name == "Pause") continue;

            player.press(action.Name);
            Run(.4f);
            Read(action.Name);
            who.mainPauseManager.checkCloseIngameMenusIfOpened();
            Run(.2f);
        }
        foreach (var page in who.mainPauseManager.submeneInfoList)
        {
            who.mainPauseManager.pause();
            who.mainPauseManager.openPauseMenuByName(page.Name);
            Run(.2f);
            Read(page.Name);
            who.mainPauseManager.pause();
            Run(.2f);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_in_the_village_names_what_is_not_in_his_hands(bool gamepad)
    {
        Begin(VillageByDay.Recipe, gamepad);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
        Read("at first");
        foreach (var skill in who.mainPlayerSkillsSystem.skillCategoryInfoList.Find(tree => tree.Name == Learning.Tree).skillInfoList.ToList())
            Learning.Learn(who.SceneObject, skill.Name);
        Run(.5f);
        // These texts are judged without being shown anywhere. They are entered as plain text, so
        // only the parts set apart in them count, and a capability without one adds an empty
        // string.
        foreach (var one in Capability.All.Where(one => inputManager.Instance.multiAxesList.Exists(page => page.axesName == one.Name)))
            seen.TryAdd((Learning.HowTo(one) ?? "", null, false), "learnt " + one.Name);
        ReadPages(who);
        AssertAllInHand(gamepad);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_in_the_yard_names_what_is_not_in_his_hands(bool gamepad)
    {
        Begin(Yard.Recipe, gamepad);
        var tour = Scenes.Find<GuidedTour>();
        foreach (var corner in Scenes.FindAll<CornerMark>())
        {
            // The tour moves by one step for each corner; the name of the corner only tells in a
            // message where a text was read.
            tour.GoOn();
            Run(.3f);
            Read(corner.exhibit.Name);
        }
        ReadPages(tour.Get<playerComponentsManager>());
        AssertAllInHand(gamepad);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_on_the_title_and_in_a_hunt_names_what_is_not_in_his_hands(bool gamepad)
    {
        Begin(MenuScene.Recipe, gamepad);
        foreach (var page in Scenes.Find<homeMenu>().submenuInfoList)
        {
            Scenes.Find<homeMenu>().openPauseMenuByName(page.Name);
            Run(.3f);
            Read("title, " + page.Name);
        }
        // The texts of the title stay in the dictionary, so the one check at the end judges both
        // scenes.
        Begin(HuntScene.Of(Waterworks.Map), gamepad);
        Read("hunt");
        ReadPages(Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>());
        AssertAllInHand(gamepad);
    }

    /// <summary>Nothing that he chooses holds before he has left the page.</summary>
    [Theory]
    [InlineData(true, "LB + View", "LB + Y")]
    [InlineData(false, "H", "Keypad 5")]
    public void What_was_just_chosen_is_told_on_the_screen(bool gamepad, string before, string after)
    {
        Begin(VillageByDay.Recipe, gamepad);
        // The hint is the last line of the text, so what the tour says above it does not matter.
        void AssertTold(string key) => Assert.Equal($"<color=#E18853>{key}</color>   {Guide.ShowAll}", Scenes.Find<GuidedTour>().near.Text.Split("<br>")[^1]);
        AssertTold(before);
        Scenes.Find<menuPause>().inputPauseGame();
        Scenes.Find<menuPause>().openPauseMenuByName("Keys");
        string press = gamepad ? "pad Y" : "key Keypad5";
        // The gamepad presses Y alone, yet the row then reads "LB + Y": only the second half of
        // "LB + View" is replaced.
        Play($"wait .3\nclick \"Guide\"\nwait .3\nclick \"{Guide.ShowAll}\"\nwait .3\n{press}\nwait .3");
        Assert.Equal(after, Scenes.FindAll<editButtonInput>().Find(static row => row.Name == Guide.ShowAll).actionKeyText.Text);
        // Escape belongs to the keyboard, so the gamepad gives a push of its stick afterwards to
        // be the latest device again when the hint is read.
        Play("key Escape\nwait .3\nkey Escape\nwait .3\nkey Escape\nwait .3" + (gamepad ? "\naxis LeftX 1 .1\nwait .3" : ""));
        AssertTold(after);
    }
}
