/*
 * Checks how rows of options show, tell and reset their values, how a gamepad moves among them,
 * and how names turn into settings of the picture. The tests of single rows build a small
 * playerOptionsEditorSystem by hand and collect in a list what its events tell. Those with a
 * gamepad use the pause menu of the yard, and the last two try the graphics settings and the
 * counter of frames on their own.
 */
namespace HollowHunt.Tests;

public class OptionRowTests : SceneTest
{
    [Fact]
    public void A_row_shows_its_value_and_tells_each_change_once()
    {
        List<string> told = [];
        Toggle toggle = new();
        Slider slider = new();
        DropDown choice = new();
        choice.SetOptions(["Low", "High"]);
        playerOptionsEditorSystem.optionInfo blood = new()
        {
            useScrollBar = false, useToggle = true, toggle = toggle, currentToggleValue = true, useOppositeBoolValue = true
        };
        playerOptionsEditorSystem.optionInfo sound = new()
        {
            useScrollBar = false, useSlider = true, slider = slider, currentSliderValue = .25f, defaultSliderValue = 1
        };
        playerOptionsEditorSystem.optionInfo detail = new() { useScrollBar = false, useDropDown = true, dropDown = choice, currentDropDownValue = 1 };
        blood.optionEvent.AddListener(state => told.Add($"{state}"));
        sound.floatOptionEvent.AddListener(value => told.Add($"{value}"));
        detail.stringOptionEvent.AddListener(told.Add);
        playerOptionsEditorSystem rows = new() { optionInfoList = [blood, sound, detail] };
        Add(new("Options")
        {
            rows, new Canvas(), new SceneObject("A") { new Pane(), toggle }, new SceneObject("B") { new Pane(), slider },
            new SceneObject("C") { new Pane(), choice }
        });
        Run(.1f);
        // Each row tells its value once at the start. The opposite value is only told, not shown:
        // the toggle stands at true while its listeners hear False. The list tells the text of its
        // entry, so index 1 becomes "High".
        Assert.Equal(["False", "0.25", "High"], told);
        Assert.Equal((true, .25f, 1), (toggle.IsOn, slider.Value, choice.Value));

        told.Clear();
        // Nothing connects these controls to the rows, so each new value is followed by the call
        // that reads it. Switched off, the toggle is told as True, again the opposite.
        toggle.IsOn = false;
        rows.setOptionByToggle(toggle);
        choice.Value = 0;
        rows.setOptionByDropDown(choice);
        Assert.Equal(["True", "Low"], told);
        rows.setDefaultValues();
        // The default of 1 has to reach both the control and the value kept in the row, which were
        // at .25.
        Assert.Equal((1f, 1f), (slider.Value, sound.currentSliderValue));
    }

    [Fact]
    public void A_step_to_the_side_leaves_no_option_for_a_tab()
    {
        foreach (var part in Yard.Build()) Add(part);
        Devices.Connect(1, "Pad");
        Run(1.2f);
        Play("pad Start\nwait .3");
        Scenes.Find<menuPause>().openPauseMenuByName("Options");
        Run(.3f);
        var row = Interface.Selected;
        Play("axis CrossX 1 .1\nwait .2");
        Assert.Equal(row, Interface.Selected);
        // Shows that the cross does reach the tabs by a step down, so the row was not kept just
        // because nothing moved.
        Play("axis CrossY -1 .1\nwait .2");
        Assert.Contains("Tab", Interface.Selected.Name);
    }

    [Fact]
    public void A_gamepad_leads_from_a_group_of_keys_to_its_keys_and_back()
    {
        foreach (var part in Yard.Build()) Add(part);
        Devices.Connect(1, "Pad");
        Run(1.2f);
        Play("pad Start\nwait .3");
        Scenes.Find<menuPause>().openPauseMenuByName("Keys");
        Run(.3f);
        // Each pair is a step and the label chosen after it. The way goes to a group, over to its
        // keys and along them to "Standard keys", where one more step changes nothing, and then
        // back to the group and not to its neighbour.
        foreach (var (step, chosen) in new[]
        {
            ("CrossY 1", "Hands"), ("CrossX 1", "Use"), ("CrossY 1", "Flashlight"), ("CrossY 1", "Standard keys"), ("CrossY 1", "Standard keys"),
            ("CrossX -1", "Hands")
        })
        {
            Play($"axis {step} .1\nwait .2");
            Assert.Equal(chosen, Interface.Selected.GetBelow<Label>().Text);
        }
    }

    [Theory, InlineData(.49f, "False"), InlineData(.5f, "True")]
    public void A_bar_with_two_ends_goes_to_the_nearer_one_also_in_a_paused_game(float pushedTo, string expected)
    {
        List<string> told = [];
        ScrollBar bar = new();
        playerOptionsEditorSystem.optionInfo row = new() { scrollBar = bar };
        row.optionEvent.AddListener(state => told.Add($"{state}"));
        playerOptionsEditorSystem rows = new() { optionInfoList = [row] };
        // Each change of the bar goes straight to the rows. When they push the bar on to its end
        // it may change once more, and still only one event may come of it.
        bar.Changed.AddListener(_ => rows.setOptionByScrollBar(bar));
        // No game time passes from here on, so the bar cannot rely on it to reach its end.
        Time.SetPace(this, 0);
        Add(new("Options") { rows, new Canvas(), new SceneObject("Bar") { new Pane(), bar } });
        Run(.1f);
        rows.initializeOptionValues();
        // Told once when the row starts and once more by the call above.
        Assert.Equal(["True", "True"], told);

        told.Clear();
        bar.Value = pushedTo;
        // The middle belongs to the upper end: .5 goes to 1 and is told as True, .49 goes to 0 and
        // is told as False.
        Assert.Equal((expected, expected == "True" ? 1 : 0), (Assert.Single(told), bar.Value));
    }

    [Fact]
    public void Names_choose_how_finely_and_in_which_size_the_game_is_drawn()
    {
        int told = 0;
        void Count() => told++;
        graphicQualitySettingsSystem graphics = new()
        {
            qualitySettingInfoList = [new() { Name = "Low", qualityValue = 1, useEventsOnStateChange = true },
                new() { Name = "Same", qualityValue = 1, useEventsOnStateChange = true }],
            resolutionSettingInfoList = [new() { Name = "Small", resolutionValues = new(800, 600) }, new() { Name = "Own", resolutionValues = Screen.Size }],
        };
        foreach (var quality in graphics.qualitySettingInfoList) quality.eventOnStateChange.AddListener(Count);
        // Four calls give one event. The first "Low" changes the quality, the second does not,
        // "Same" has the same value of 1, and "None" is not in the list. The index still moves on
        // to 1, the place of "Same".
        foreach (string name in new[] { "Low", "Low", "Same", "None" }) graphics.setGraphicQualityValue(name);
        Assert.Equal((PictureQuality.Plain, 1, 1), (Screen.Quality, told, graphics.currentSettingIndex));

        // With this set, a chosen size leaves the game in its window; without it, the same call
        // also goes over to the full screen.
        graphics.sizesKeepWindow = true;
        graphics.setScreenResolution("Small");
        Assert.Equal(((800, 600), false), (Screen.WantedSize, Screen.FullScreen));
        graphics.sizesKeepWindow = false;
        // a full screen has its own size all the time
        graphics.setScreenResolution("Own");
        Assert.Equal(((Screen.Width, Screen.Height), true), (Screen.WantedSize, Screen.FullScreen));
        // Only a bare number is taken: a text with more in it leaves the smoothing unset.
        graphics.setAntiAliasingState("4 times");
        Assert.Null(Screen.Smoothing);
        graphics.setAntiAliasingState("4");
        Assert.Equal(4, Screen.Smoothing);
    }

    [Fact]
    public void The_counter_of_frames_shows_its_text_and_takes_it_away()
    {
        Label text = new();
        SceneObject line = new("Text") { new Pane(), text };
        line.Active = false;
        SimpleFPSCounter counter = new() { fpsText = text };
        Add(new("Counter") { new Canvas(), counter, line });
        Run(3);
        // At 60 frames a second one frame lasts 1000 / 60 = 16.7 ms. The line was switched off
        // before, so the counter has also switched it on.
        Assert.Equal(("16.7 ms (60)", true), (text.Text, line.Active));
        counter.enableOrDisableFPSCounter(false);
        Assert.False(line.Active);
    }
}
