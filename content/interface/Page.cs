namespace HollowHunt;

/// <summary>
/// The frame of every page that a player opens over the game: its name and tabs above, what there is to choose to the left, the chosen thing to
/// the right with what can be done with it, and the keys along the lower edge. A page only fills it.
/// </summary>
public sealed class Page(string name)
{
    /// <summary>The left side, and what is left for the right one.</summary>
    public const float List = 660, Told = 880, All = List + Between + Told;

    const float Between = 100, High = 1080, Head = 72, AboveKeys = 24, Aside = (1920 - All) / 2;

    /// <summary>Across from the name: what he has to spend or to carry.</summary>
    public SceneObject[] Means = [];

    /// <summary>Kinds of what there is to choose, and to the right of them whose it is.</summary>
    public List<SceneObject> Tabs = [], Sides = [];

    /// <summary>One below the other. Without anything to tell about what is chosen, the choices have all of the page.</summary>
    public SceneObject[] Choices = [], Chosen = [];

    /// <summary>What can be done with the chosen thing. The first one leads on.</summary>
    public SceneObject[] Commands = [];

    /// <summary>Those commands to which whoever presses a choice with a gamepad or keys comes by that alone.</summary>
    public SceneObject[] LeadsOn = [];

    /// <summary>Actions whose keys mean something here, beside the one that leads back.</summary>
    public string[] Keys = [];

    /// <summary>The chosen thing stands there, or the world itself is what the choices change: nothing lies before the right side.</summary>
    public bool ShowsWorld;

    /// <summary>What darkens the world behind it.</summary>
    public SceneObject Dusk { get; private set; }

    /// <summary>For a menu that shows and hides it, and has stopped the game before.</summary>
    public SceneObject InMenu()
    {
        var page = For(null);
        page.Active = true;
        return page;
    }

    /// <summary>Hidden until somebody opens it.</summary>
    public SceneObject For(playerComponentsManager character)
    {
        var pause = character?.mainPauseManager;
        Dusk = new("Dusk") { Pane.Fill(-4, -4, -4, -4), new Image { Color = Look.Dusk }, new CoversWorld { pause = pause, isDusk = true } };
        SceneObject page = new(name)
        {
            Pane.Fill(), new CanvasGroup(), new FadesIn(),
            new CoversWorld { pause = pause },
            Dusk,
            new SceneObject("Shade")
            {
                new Pane { AnchorMin = Vector2.Zero, AnchorMax = new(.7f, 1), Size = default },
                new Image { Color = Look.Soot.WithAlpha(ShowsWorld ? 1 : .8f), FadesTo = Direction.Right, TakesPointer = false }
            },
            new SceneObject("Sheet")
            {
                // half a screen has room for a list alone
                Chosen.Length == 0 && ShowsWorld ? Pane.At(Align.Left, Aside, 0, List, High) : Pane.At(Align.Center, All, High), new FitsBeside(),
                new Column { Top = 84, Bottom = KeyStrip.Above + AboveKeys, Gap = Look.Gap },
                new SceneObject("Head") { new Pane(), new Row { Gap = Look.Gap * 2 }, Wide(Pieces.Title(name, Head, Align.Left)), Means.Select(Centred) },
                Tabs.Count + Sides.Count == 0 ? [] : new[] { Above() },
                Pieces.Line(),
                Wide(new("Body")
                {
                    new Pane(), new Row { Gap = Between },
                    new SceneObject("Choices")
                    {
                        new Pane(), new LayoutSize { Width = Chosen.Length > 0 || ShowsWorld ? List : All }, new Column { Gap = Look.Gap }, Choices
                    },
                    new SceneObject("Chosen")
                    {
                        new Pane(), new LayoutSize { Width = Told }, new Column { Gap = Look.Gap * 2 }, Chosen,
                        Commands.Length == 0 ? [] : new[] { new SceneObject("Commands") { new Pane(), new Row { Gap = Look.Gap * 2 }, Commands } },
                    },
                }),
            },
            KeyStrip.Make(Keys),
        };
        if (Commands.Length > 0)
        {
            Crossing choices = new() { Way = Direction.Right, KeepsPlace = true }, commands = new() { Way = Direction.Left, Other = choices };
            (choices.Other, choices.LeadsOn) = (commands, [.. LeadsOn.Select(static one => one.Get<Control>())]);
            Commands[0].Transform.Parent.Parent.SceneObject.Add(commands);
            Choices[0].Transform.Parent.SceneObject.Add(choices);
            // whoever has chosen whose things he wants to see comes to those, and not to what lies below
            if (Sides.Count > 0) Sides[0].Transform.Parent.SceneObject.Add(new Crossing { Way = Direction.Down, Other = choices });
        }
        // nothing lies beside them, and a step to the side goes to no tab
        else if (Chosen.Length == 0) Choices[0].Transform.Parent.SceneObject.Add(new Crossing());
        page.Active = false;
        Dusk.Active = !ShowsWorld;
        return page;
    }

    SceneObject Above() => new("Tabs")
    {
        new Pane(), new LayoutSize { Height = Look.RowHeight }, new Row(), Wide(new("Kinds") { new Pane(), new Row { Gap = Look.Gap }, Tabs }),
        new SceneObject("Sides") { new Pane(), new Row { Gap = Look.Gap }, Sides }
    };

    static SceneObject Centred(SceneObject part) => new("Means") { new Pane(), new Row { FillsHeight = false, Align = Align.Right }, part };

    /// <summary>Takes the room that its neighbours leave.</summary>
    public static SceneObject Wide(SceneObject part)
    {
        part.Add(new LayoutSize { Grows = 1 });
        return part;
    }

    /// <summary>As many as there are, in the room that the page has for them.</summary>
    public static SceneObject Scrolls(params SceneObject[] rows) => Wide(Pieces.ScrollList("List", Pane.At(Align.Center, List, 100), rows));

    /// <summary>A thing as large as the page shows it, before mist, since some are black.</summary>
    public static SceneObject Picture(Image picture, float high = 300) => Picture(picture, out _, high);

    public static SceneObject Picture(Image picture, out SceneObject mist, float high = 300)
    {
        mist = Pieces.Mist(Pane.At(Align.Left, high * 1.5f, high), high / 2.6f);
        return new("Picture") { Pane.At(Align.Center, Told, high), mist, new SceneObject("Thing") { Pane.At(Align.Left, high * 1.5f, high), picture } };
    }

    /// <summary>The name of the chosen thing, and below it whatever else is told, as large as it was made.</summary>
    public static SceneObject Words(Label label)
    {
        label.Align = Align.TopLeft;
        return new("Words") { new Pane(), label };
    }

    public static Label Name() => Pieces.Words("", Look.HeadingSize, Look.Titles, Look.Bone);

    public static SceneObject Tab(string text, float size = Look.TextSize)
    {
        Label label = new() { Text = text, Font = Look.Texts, Size = size, Color = Look.Bone, Wraps = false, TakesPointer = false };
        var chosen = Pieces.Chosen();
        SceneObject mark = new("Mark")
        {
            new Pane { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(.5f, 0), Size = new(-Look.RowIndent * 2, 3) },
            new LayoutSize { IgnoredByLayout = true }, new Image { Color = Look.Ember, TakesPointer = false }
        };
        mark.Active = false;
        return new("Tab " + text)
        {
            new Pane(), new Row { Left = Look.RowIndent, Right = Look.RowIndent }, new Image { Color = Color.Clear },
            new Button { Target = label, Highlight = chosen, Normal = new(1, 1, 1, .6f), FadeTime = Look.Quick, ComesLast = true },
            new SceneObject("Glow")
            {
                Pane.Fill(), new LayoutSize { IgnoredByLayout = true }, chosen,
                new SceneObject("Light") { Pane.Fill(), new Image { Color = Look.Ember.WithAlpha(.22f), FadesTo = Direction.Up, TakesPointer = false } }
            },
            new SceneObject("Text") { new Pane(), label }, mark, new TabMark { Mark = mark }
        };
    }

    /// <summary>One sees which of several tabs is open.</summary>
    public static void Open(SceneObject tab)
    {
        foreach (var other in tab.Transform.Parent.Children)
            if (other.SceneObject.Get<TabMark>() is { } one) one.Mark.Active = other == tab.Transform;
    }

    /// <summary>Places more commands than stand beside one another.</summary>
    public static Grid ManyCommands() => new() { Columns = 3, Cell = new((Told - Look.Gap * 4) / 3, Look.RowHeight), Gap = new(Look.Gap * 2) };

    /// <summary>As wide as its words. Only what leads on is red.</summary>
    public static SceneObject Command(string text, Action clicked = null, bool leadsOn = false)
    {
        var chosen = Pieces.Chosen();
        Image face = new() { Color = leadsOn ? Look.Blood : Look.Bone.WithAlpha(.1f), Radius = Look.Radius };
        Label words = new()
        {
            Text = text, Font = Look.Texts, Size = Look.TextSize, LeastSize = Look.SmallSize * .7f, Bold = leadsOn, Color = Look.Bone, Wraps = false,
            TakesPointer = false
        };
        Button button = new()
        {
            Highlight = chosen, Hovered = new(1.25f, 1.25f, 1.25f), Held = new(.7f, .7f, .7f), FadeTime = Look.Quick,
            Clicked = clicked is null ? new() : new() { clicked }
        };
        return new("Button " + text)
        {
            new Pane(), new LayoutSize { Height = Look.RowHeight }, new Row { Left = 30, Right = 30 }, face, button, Pieces.Frame(chosen),
            new FaintWords { button = button, words = words }, Wide(new("Text") { new Pane(), words })
        };
    }
}

/// <summary>Shows which of several is open.</summary>
public sealed class TabMark : Behaviour
{
    public SceneObject Mark;
}

/// <summary>A button that has nothing to do says so with its words as well.</summary>
public class FaintWords : Behaviour
{
    public Button button;
    public Label words;

    protected override void OnFrame()
    {
        float opacity = button.IsUsable && button.Get<Image>().Color.A > .06f ? 1 : .3f;
        if (words.Color.A != opacity) words.Color = words.Color.WithAlpha(opacity);
    }
}
