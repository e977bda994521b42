namespace HollowHunt;

/// <summary>The options, as they are shown in a hunt and at the title.</summary>
public class OptionsPanel : Behaviour
{
    static readonly PictureQuality[] qualities = Enum.GetValues<PictureQuality>();

    public DropDown language;

    /// <param name="more">Buttons that lead on from here, side by side.</param>
    public static SceneObject Make(params SceneObject[] more)
    {
        OptionsPanel panel = new();
        var language = Pieces.ChoiceRow("Language", [.. Languages.All.Select(l => l.OwnName)], 0, panel.SetLanguage);
        panel.language = language.Get<DropDown>();
        var board = Pieces.Panel("Options", Pane.At(Align.Center, 760, 1014),
        [
            Pieces.Heading("Options"), Pieces.Line(),
            Pieces.SliderRow("Sound", Settings.Sound, panel.SetSound), Pieces.SliderRow("Music", Settings.Music, panel.SetMusic),
            Pieces.SliderRow("Mouse speed", Settings.MouseSpeed, panel.SetMouseSpeed),
            Pieces.SliderRow("Stick speed", Settings.StickSpeed, panel.SetStickSpeed),
            Pieces.ToggleRow("Inverted look", Settings.InvertedLook, panel.SetInvertedLook),
            Pieces.SliderRow("Brightness", Settings.Brightness, panel.SetBrightness),
            Pieces.SliderRow("Field of view", Settings.View, panel.SetView, share => $"{Settings.UsualView + Settings.WiderFor(share):0}°"),
            Pieces.SliderRow("Steps and breath", Settings.Sway, panel.SetSway),
            Pieces.ToggleRow("Full screen", Settings.FullScreen, panel.SetFullScreen),
            Pieces.ChoiceRow("Picture", ["As the machine allows", "Plain", "Fine", "Finest"], (int)Settings.Quality, panel.SetQuality),
            language,
            Pieces.Line(), new SceneObject("More") { Pane.At(Align.Center, 600, Look.RowHeight), new Row { Gap = Look.Gap }, more },
        ]);
        foreach (var button in more)
        {
            button.Add(new LayoutSize { Width = 0, Grows = 1 });
            button.GetBelow<Label>().Wraps = false;
        }
        board.Add(panel);
        return board;
    }

    // the system's language may have been taken over meanwhile
    protected override void OnEnable() => language.SetQuietly(Languages.Current);

    public void SetSound(float volume) => Settings.Sound = volume;
    public void SetMusic(float volume) => Settings.Music = volume;
    public void SetMouseSpeed(float speed) => Settings.MouseSpeed = speed;
    public void SetStickSpeed(float speed) => Settings.StickSpeed = speed;
    public void SetInvertedLook(bool state) => Settings.InvertedLook = state;
    public void SetBrightness(float share) => Settings.Brightness = share;
    public void SetView(float share) => Settings.View = share;
    public void SetSway(float share) => Settings.Sway = share;
    public void SetFullScreen(bool state) => Settings.FullScreen = state;
    public void SetLanguage(int index) => Languages.Choose(index);
    public void SetQuality(int index) => Settings.Quality = qualities[index];
}
