/*
 * Tries the ready-made parts of Pieces the way a player meets them: a settings panel worked by
 * keys, a scrolling list, and a panel that fades in and out. The rows report to the methods of
 * Settings, which only keep the last value or count, so a test sends keys, runs frames and then
 * compares those fields, the labels, the selection or the panel's state.
 */
namespace HollowHunt.Tests;

public class PiecesTests : SceneTest
{
    sealed class Settings : Behaviour
    {
        public float Sound;
        public bool FullScreen;
        public int Picture, Closed;

        public void SetSound(float value) => Sound = value;
        public void SetFullScreen(bool value) => FullScreen = value;
        public void SetPicture(int value) => Picture = value;
        public void Close() => Closed++;
    }

    [Fact]
    public void A_panel_of_ready_made_rows_is_used_with_keys_alone()
    {
        Settings settings = new();
        Add(new("settings") { settings });
        var screen = Add(Pieces.Screen("Settings", 0, Pieces.Veil(), Pieces.Panel("Panel", Pane.At(Align.Center, 760, 640),
            Pieces.Heading("Settings"), Pieces.Line(),
            Pieces.SliderRow("Sound", .8f, settings.SetSound),
            Pieces.ChoiceRow("Picture", ["Low", "Medium", "High"], 1, settings.SetPicture),
            Pieces.ToggleRow("Full screen", false, settings.SetFullScreen),
            Pieces.MainButton("Done", settings.Close))));
        RunFrame();

        // The choice takes four of these ten keys: down to it, Return to open its list, down from
        // "Medium" to "High", Return to take it. The slider needs two, one step left being .1, and
        // the toggle and the button two each.
        foreach (var key in (ReadOnlySpan<KeyCode>)
        [
            KeyCode.DownArrow, KeyCode.LeftArrow, KeyCode.DownArrow, KeyCode.Return, KeyCode.DownArrow, KeyCode.Return,
            KeyCode.DownArrow, KeyCode.Return, KeyCode.DownArrow, KeyCode.Return,
        ])
        {
            Devices.Press(key);
            RunFrame();
            Devices.Release(key);
            Run(.1f);
        }
        Assert.Equal((.7f, 2, true, 1), (MathF.Round(settings.Sound, 3), settings.Picture, settings.FullScreen, settings.Closed));
        Assert.Contains(screen.GetAllBelow<Label>(), label => label.Text == "70");
        Assert.Contains(screen.GetAllBelow<Label>(), label => label.Text == "High");
    }

    [Fact]
    public void Keys_lead_down_a_list_and_never_onto_its_bar()
    {
        SceneObject turn = new("Turn") { Pane.At(Align.Center, 190, 230, 40, 40), new Image(), new Button() };
        Add(new("canvas")
        {
            new Canvas(), turn,
            Pieces.ScrollList("List", Pane.At(Align.Center, 400, 400), [.. Enumerable.Range(1, 12).Select(i => Pieces.Button($"{i}", null))])
        });
        RunFrame();
        Interface.Select(turn, forKeys: true);
        // The first press leads from "Turn" to button 1 and eleven more to button 12. "Turn"
        // stands above the list's right edge, so a stop on the bar would leave the count one
        // short.
        for (int i = 0; i < 12; i++) Tap(KeyCode.DownArrow);
        Assert.Equal("Button 12", Interface.Selected.Name);
    }

    [Fact]
    public void A_panel_comes_and_goes_while_the_game_stands_still_and_ends_where_it_belongs()
    {
        var panel = Pieces.Panel("Panel", Pane.At(Align.Center, 10, 20, 300, 200));
        panel.Active = false;
        Add(new("canvas") { new Canvas(), panel });
        Time.SetPace(this, 0);
        panel.Appear();
        // At a pace of 0 the fade must still be under way after a tenth of a second.
        Run(.1f);
        Assert.InRange(panel.Get<CanvasGroup>().Opacity, .1f, .95f);
        Assert.True(Interface.IsAt(new(640, 360)));

        panel.Vanish();
        // One frame after Vanish it no longer takes the pointer, long before it is gone.
        RunFrame();
        Assert.False(Interface.IsAt(new(640, 360)));
        panel.Appear();
        Run(.5f);
        Assert.Equal(1, panel.Get<CanvasGroup>().Opacity);
        // Appear came in the middle of vanishing, and the panel must still end at its own place
        // instead of keeping a shift from the broken-off movement.
        Assert.True(Vector2.Distance(new(10, 20), panel.Get<Pane>().AnchoredPosition) < .01f);
        panel.Vanish();
        Run(.5f);
        Assert.False(panel.Active);
    }
}
