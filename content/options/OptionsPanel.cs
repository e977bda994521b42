namespace HollowHunt;

/// <summary>The options, as they are shown in a hunt and at the title: three pages beside the world, which shows at once what they do.</summary>
public class OptionsPanel : Behaviour
{
    const string OwnSize = "As the screen", SizeRow = "Size of the picture";

    static readonly string[] qualities = ["As the machine allows", "Plain", "Fine", "Finest"], edges = ["As the picture", "Rough", "Smooth"],
        sizes = ["3840 x 2160", "2560 x 1440", "1920 x 1080", "1600 x 900", "1280 x 720"];

    /// <summary>No more than the display has on which the window is.</summary>
    static string[] Sizes =>
        [OwnSize, .. sizes.Where(static size => Settings.Pixels(size) is var (width, height) && Screen.Holds(width, height))];

    /// <summary>What each row shows, and what it goes back to.</summary>
    static readonly Dictionary<string, (Func<float> Now, float Standard)> values = new()
    {
        ["Full screen"] = (static () => Settings.FullScreen ? 1 : 0, 1),
        [SizeRow] = (static () => Math.Max(Array.IndexOf(Sizes, Settings.Size), 0), 0),
        ["Picture"] = (static () => (int)Settings.Quality, 0), ["Edges of things"] = (static () => Settings.Edges, 0),
        ["Brightness"] = (static () => Settings.Brightness, .5f), ["Field of view"] = (static () => Settings.View, .5f),
        ["Sway of the view"] = (static () => Settings.Sway, 1), ["Sound"] = (static () => Settings.Sound, 1), ["Music"] = (static () => Settings.Music, 1),
        ["Mouse speed"] = (static () => Settings.MouseSpeed, .5f), ["Stick speed"] = (static () => Settings.StickSpeed, .5f),
        ["Inverted look"] = (static () => Settings.InvertedLook ? 1 : 0, 0),
    };

    /// <summary>Null at the title, where nobody plays yet.</summary>
    public playerInputManager player;
    public OptionRows rows;
    public DropDown language;
    public List<SceneObject> tabs = [], groups = [];

    int open, turned;

    /// <param name="keys">Leads on to the page where they are chosen.</param>
    public static SceneObject Make(SceneObject keys, playerInputManager player = null)
    {
        // what is shown holds already
        OptionsPanel panel = new() { player = player, rows = new() { initializeOptionsOnlyWhenLoadingGame = true } };
        var language = Pieces.ChoiceRow("Language", [.. Languages.All.Select(l => l.OwnName)], 0, panel.SetLanguage);
        panel.language = language.Get<DropDown>();
        panel.Add("Screen", panel.Switch("Full screen", panel.SetFullScreen), panel.Choose(SizeRow, Sizes, panel.SetSize),
            panel.Choose("Picture", qualities, panel.SetQuality), panel.Choose("Edges of things", edges, panel.SetEdges),
            panel.Slide("Brightness", panel.SetBrightness),
            panel.Slide("Field of view", panel.SetView, static share => $"{Settings.UsualView + Settings.WiderFor(share):0}°"),
            panel.Slide("Sway of the view", panel.SetSway));
        panel.Add("Sound and language", panel.Slide("Sound", panel.SetSound), panel.Slide("Music", panel.SetMusic), language);
        panel.Add("Control", panel.Slide("Mouse speed", panel.SetMouseSpeed), panel.Slide("Stick speed", panel.SetStickSpeed),
            panel.Switch("Inverted look", panel.SetInvertedLook), keys);
        var page = new Page("Options")
        {
            ShowsWorld = true, Keys = [KeyNames.PreviousPage, KeyNames.NextPage], Tabs = panel.tabs,
            Choices = [.. panel.groups, Pieces.Line(), Pieces.Button("Standard options", panel.rows.setDefaultValues)]
        }.InMenu();
        page.Add(panel.rows);
        page.Add(panel);
        panel.Open(panel.tabs[0]);
        return page;
    }

    void Add(string name, params SceneObject[] lines)
    {
        var tab = Page.Tab(name);
        tab.Get<Button>().Clicked = new() { { Open, tab } };
        tabs.Add(tab);
        groups.Add(new(name) { new Pane(), new Column { Gap = Look.Gap }, lines });
    }

    protected override void OnFrame()
    {
        int way = IsPressed(KeyNames.NextPage) - IsPressed(KeyNames.PreviousPage);
        if (way != turned && way != 0)
        {
            bool isAtTabs = tabs.Exists(Interface.IsSelected);
            Open(tabs[(open + way + tabs.Count) % tabs.Count]);
            if (isAtTabs) Interface.Select(tabs[open]);
        }
        turned = way;

        int IsPressed(string action) => (player != null ? player.isKeyboardButtonPressed(KeyNames.MenusPage, action)
            : inputManager.Instance?.isKeyboardButtonPressed(1, KeyNames.MenusPage, action) == true) ? 1 : 0;
    }

    public void Open(SceneObject tab)
    {
        Page.Open(tab);
        open = tabs.IndexOf(tab);
        for (int i = 0; i < tabs.Count; i++) groups[i].Active = tabs[i] == tab;
    }

    SceneObject Slide(string name, Action<float> changed, Func<float, string> says = null)
    {
        var row = Pieces.SliderRow(name, values[name].Now(), null, says);
        var slider = row.Get<Slider>();
        slider.Changed.Add(rows.setOptionBySlider, slider);
        rows.optionInfoList.Add(new()
        {
            Name = name, useScrollBar = false, useSlider = true, slider = slider, defaultSliderValue = values[name].Standard,
            floatOptionEvent = { changed }
        });
        return row;
    }

    SceneObject Switch(string name, Action<bool> changed)
    {
        var row = Pieces.ToggleRow(name, values[name].Now() == 1);
        var toggle = row.Get<Toggle>();
        toggle.Changed.Add(rows.setOptionByToggle, toggle);
        rows.optionInfoList.Add(new()
        {
            Name = name, useScrollBar = false, useToggle = true, toggle = toggle, defaultToggleValue = values[name].Standard == 1, optionEvent = { changed }
        });
        return row;
    }

    SceneObject Choose(string name, string[] options, Action<string> changed)
    {
        var row = Pieces.ChoiceRow(name, options, (int)values[name].Now());
        var choice = row.Get<DropDown>();
        choice.Changed.Add(rows.setOptionByDropDown, choice);
        rows.optionInfoList.Add(new()
        {
            Name = name, useScrollBar = false, useDropDown = true, dropDown = choice, defaultDropDownValue = (int)values[name].Standard,
            stringOptionEvent = { changed }
        });
        return row;
    }

    // somebody beside him may have changed them meanwhile, and the system's language may have been taken over
    protected override void OnEnable()
    {
        language.SetQuietly(Languages.Current);
        foreach (var row in rows.optionInfoList)
        {
            if (row.Name == SizeRow) row.dropDown.SetOptions(Sizes);
            float now = values[row.Name].Now();
            row.currentSliderValue = now;
            (row.currentToggleValue, row.currentDropDownValue) = (now == 1, (int)now);
        }
        rows.initializeOptionValues();
    }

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
    public void SetSize(string size) => Settings.Size = size;
    public void SetQuality(string quality) => Settings.Quality = (PictureQuality)Array.IndexOf(qualities, quality);
    public void SetEdges(string look) => Settings.Edges = Array.IndexOf(edges, look);
}
