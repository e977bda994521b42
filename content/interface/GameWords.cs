namespace HollowHunt;

/// <summary>What a small game says at the upper edge: what there is to do, how long it still goes on, and how it ended.</summary>
public class GameWords : Behaviour
{
    public Label words;
    public CanvasGroup group;

    float until;

    public static SceneObject Make(out GameWords own)
    {
        own = new() { words = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone), group = new() { Opacity = 0, TakesPointer = false } };
        own.words.Wraps = false;
        return new("Told by the game")
        {
            new Canvas { Order = -1 }, own,
            new SceneObject("Ground")
            {
                // no wider than its words: the guide lies beside it
                Pane.At(Align.Top, 0, 60, 900, 56), new Row { Left = 28, Right = 28, Align = Align.Center }, new FitContent { Height = false },
                own.group, new Image { Color = Look.Ground, Radius = 10, TakesPointer = false }, new SceneObject("Words") { new Pane(), own.words }
            }
        };
    }

    public void Say(string text, float seconds)
    {
        words.Text = text;
        until = Time.Now + seconds;
    }

    protected override void OnFrame() => group.Opacity = Maths.MoveTowards(group.Opacity, Time.Now < until ? 1 : 0, Time.FrameTime / Look.Quick);
}
