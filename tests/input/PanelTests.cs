/*
 * Sets three hint screens beside the player from PlayerOnGround and checks which of them, and
 * which device's half, is active after each switch. The constructor leaves the screens inactive
 * and registers them with the hint system, and Seen turns whatever is active into one string to
 * compare. Other tests change the touch panels, the groups of actions or the shared table, and
 * read the result from active flags, from the story of fired events or from a list of their own.
 */
namespace HollowHunt.Tests;

/// <summary>Which hints and touch buttons a player sees.</summary>
public class PanelTests : PlayerOnGround
{
    readonly inputPanelUISystem hints = new();
    readonly playerInputPanelSystem panels;

    public PanelTests()
    {
        panels = player.mainPlayerInputPanelSystem;
        SceneObject all = new("Hints") { hints };
        hints.screenActionParent = all;
        foreach (string name in (string[])["Walking", "Driving", "Hiding"])
        {
            SceneObject keyboard = new("keyboard"), gamepad = new("gamepad"), screen = new(name) { keyboard, gamepad };
            // The halves start inactive too, so Seen names a device only once the hint system has
            // switched one on.
            screen.Active = keyboard.Active = gamepad.Active = false;
            all.Add(screen);
            hints.screenActionInfoList.Add(new()
            {
                screenActionName = name, screenActionsGameObject = screen, mainScreenActionGameObject = keyboard, screenActionsGamepadGameObject = gamepad,
                isMainGameScreenActionPanel = name == "Walking",
            });
        }
        Add(all);
    }

    /// <summary>
    /// Lists the active children of each active screen: both halves at once would read "Walking by
    /// keyboard+gamepad", and no screen at all gives an empty string.
    /// </summary>
    string Seen => string.Join(", ", hints.screenActionInfoList.Where(s => s.screenActionsGameObject.Active).Select(s =>
        $"{s.screenActionName} by {string.Join("+", s.screenActionsGameObject.Transform.Children.Where(c => c.SceneObject.Active).Select(c => c.Name))}"));

    [Fact]
    public void Hints_of_a_situation_take_the_place_of_the_games_own_while_it_lasts()
    {
        panels.enableSingleActionScreen("Walking");
        Assert.Equal("Walking by keyboard", Seen);
        player.enableOrDisableActionScreen("Driving", true);
        Assert.Equal("Driving by keyboard", Seen);
        player.enableOrDisableActionScreen("Driving", false);
        Assert.Equal("Walking by keyboard", Seen);

        // Going back from Hiding leads to Walking, not to Driving, which was on in between but had
        // been switched off again.
        player.enableSingleActionScreen("Hiding");
        player.enablePreviousActionScreen();
        Assert.Equal("Walking by keyboard", Seen);
        // No screen is registered as Nothing, so the one on display has to stay.
        player.enableOrDisableActionScreen("Nothing", true);
        Assert.Equal("Walking by keyboard", Seen);
    }

    [Fact]
    public void Hints_follow_the_device_that_is_used()
    {
        Devices.Connect(1, "Pad");
        Run(1.1f);
        panels.enableSingleActionScreen("Walking");
        // Plugging a pad in isn't using it: the hints stay with the keyboard until the first
        // button is pressed.
        Assert.Equal("Walking by keyboard", Seen);
        Tap(1, GamepadButton.A);
        Assert.Equal("Walking by gamepad", Seen);
        panels.enableSingleActionScreen("Hiding");
        Assert.Equal("Hiding by gamepad", Seen);
        Tap(KeyCode.Space);
        Assert.Equal("Hiding by keyboard", Seen);
        // A moved stick counts as use just as a button does, and the screen already on display
        // changes its half.
        Devices.Move(1, GamepadAxis.LeftX, 1);
        RunFrame();
        Assert.Equal("Hiding by gamepad", Seen);
    }

    [Fact]
    public void Touch_controls_need_no_hints_but_have_schemes_of_their_own()
    {
        var walking = panels.touchPanelsInfoList[0].touchPanel;
        SceneObject driving = new("Driving") { Active = false };
        panels.touchPanelsInfoList.Add(new() { Name = "Driving", touchPanel = driving });
        panels.touchPanelsSchemesInfoList =
        [
            new() { Name = "On foot", enabledPanels = [walking], isMainGameTouchPanel = true }, new() { Name = "On wheels", enabledPanels = [driving] },
        ];
        table.setKeyboardControls(false);
        RunFrame();
        player.enableSingleActionScreen("Walking");
        Assert.Equal("", Seen);

        player.enableTouchPanelSchemeByName("On foot");
        player.enableTouchPanelSchemeByName("On wheels");
        Assert.Equal((false, true), (walking.Active, driving.Active));
        panels.enableCurrentMainTouchPanelScheme();
        Assert.Equal((true, false), (walking.Active, driving.Active));
        // Going to the main scheme made On wheels the previous one, so this call brings it back.
        player.enablePreviousTouchPanelScheme();
        Assert.Equal((false, true), (walking.Active, driving.Active));
    }

    [Fact]
    public void Groups_of_actions_are_switched_off_and_come_back_as_they_were()
    {
        player.disablePlayerInputMultiAxes("Hands");
        // The state is stored after Hands was switched off, so restoring it wakes Jump but leaves
        // E silent.
        player.updateCurrentActiveInputList();
        player.setMultiAxesEnabledState(false);
        Tap(KeyCode.Space);
        AssertStory("");
        player.setCurrentActiveInputList();
        Tap(KeyCode.Space);
        Tap(KeyCode.E);
        AssertStory("Jump getKeyDown, Jump getKeyUp");

        // With this flag set, enabling Hands has no effect and E stays silent. Jump is then
        // switched off by itself, inside a group that is still on.
        player.setIgnoreEnablePlayerInputMultiAxesActiveState(true);
        player.enablePlayerInputMultiAxes("Hands");
        player.setPlayerInputActionState(false, "Walking", "Jump");
        Tap(KeyCode.Space);
        Tap(KeyCode.E);
        AssertStory("");
    }

    [Fact]
    public void A_table_that_has_changed_is_tied_again_by_names()
    {
        // Takes the first action out of the first group: the later ones there move up a place,
        // while the player still asks by the old places.
        table.removeAxesElement(0, 0);
        Tap(KeyCode.Space);
        // by its old place the character asks for the one after it, and for the last one in vain
        AssertLogged("Group of actions called Walking");
        // What Space set off by the old places isn't checked, only cleared away, so that the next
        // story starts empty.
        story.Clear();
        player.updateMultiAxesList();
        player.updateAxesList(0);
        Tap(KeyCode.Space);
        AssertStory("Jump getKeyDown, Jump getKeyUp");

        table.actionKeyToFilter = KeyCode.Space;
        table.showCurrentInputActionListByKeyFilter();
        // Jump is the one action found on Space, so no group but Walking is listed. The last total
        // is summed from the table itself and so allows for the action removed above.
        Assert.Equal(["TOTAL INPUT LIST AMOUNT: 4\n\n\n", "WALKING\n     -Jump\n\n\n", "\n\n TOTAL ACTIONS FOUND: 1\n\n",
            $"\n\nTOTAL ACTIONS AMOUNT: {table.multiAxesList.Sum(page => page.axes.Count)}\n\n"], table.currentInputActionList);
    }

    [Fact]
    public void Two_fingers_pinch_where_they_hold_no_control()
    {
        List<string> pinches = [];
        touchScreenPinchSystem pinch = new() { playerInput = player };
        pinch.eventOnPinchIn.AddListener(() => pinches.Add("in"));
        pinch.eventOnPinchOut.AddListener(() => pinches.Add("out"));
        Add(new("Pinch") { pinch });
        table.setKeyboardControls(false);
        player.enableOrDisableTouchCameraControl(false);
        RunFrame();
        RunFrame();
        // The fingers start 100 apart and go to 120, 200, 200 and 160: two steps out, one without
        // a change that tells nothing, and one in.
        Pinch(600, 700, 720, 800, 800, 760);
        Assert.Equal(["out", "out", "in"], pinches);

        pinches.Clear();
        // The second finger moves just as before. The first now lands at 200, where it holds a
        // control, and that alone has to silence both events.
        Pinch(200, 700, 720, 800, 800, 760);
        Assert.Empty(pinches);

        // The first number of second is where that finger lands; each later one is a move with a
        // frame of its own, so every step is judged separately. The fingers are lifted where they
        // last were, which adds no movement.
        static void Pinch(float first, params float[] second)
        {
            Devices.Touch(1, TouchPhase.Began, new(first, 300));
            Devices.Touch(2, TouchPhase.Began, new(second[0], 300));
            RunFrame();
            foreach (float x in second[1..])
            {
                Devices.Touch(2, TouchPhase.Moved, new(x, 300));
                RunFrame();
            }
            Devices.Touch(1, TouchPhase.Ended, new(first, 300));
            Devices.Touch(2, TouchPhase.Ended, new(second[^1], 300));
            RunFrame();
            RunFrame();
        }
    }
}
