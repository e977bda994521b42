namespace HollowHunt;

/// <summary>What a small game says at the upper edge: what there is to do, how long it still goes on, and how it ended.</summary>
public class GameWords : Behaviour
{
    /// <summary>From the upper edge, below the guide: in some languages both are too long to stand side by side.</summary>
    const float Below = 208;

    public Label words;
    public CanvasGroup group;

    float until;

    public static SceneObject Make(out GameWords own)
    {
        own = new() { words = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone), group = new() { Opacity = 0, TakesPointer = false } };
        return new("Told by the game") { new Canvas { Order = -1 }, new CanvasGroup(), new HiddenWhilePaused(), own, Line(Below, own.words, own.group) };
    }

    /// <summary>No wider than its words.</summary>
    public static SceneObject Line(float down, Label words, CanvasGroup group)
    {
        words.Wraps = false;
        return new("Ground")
        {
            Pane.At(Align.Top, 0, down, 900, 56), new Row { Left = 28, Right = 28, Align = Align.Center }, new FitContent { Height = false },
            new Image { Color = Look.Ground, Radius = 10, TakesPointer = false }, group, new SceneObject("Words") { new Pane(), words }
        };
    }

    public void Say(string text, float seconds)
    {
        words.Text = text;
        until = Time.Now + seconds;
    }

    protected override void OnFrame()
    {
        // a page has the place to itself
        bool shows = Time.Now < until && playerController.Played is not { playerMenuActive: true };
        group.Opacity = Maths.MoveTowards(group.Opacity, shows ? 1 : 0, Time.FrameTime / Look.Quick);
    }
}
