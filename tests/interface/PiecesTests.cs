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
}
