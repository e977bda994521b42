namespace HollowHunt;

/// <summary>A line that tells what the keys do: those that the player has chosen, or the buttons of the gamepad in hand.</summary>
public class KeyLine : Behaviour
{
    const float LookEvery = .25f;

    /// <summary>Words, and the actions whose keys stand before them.</summary>
    public static readonly (string Words, string[] Actions)[] OfHunt =
    [
        ("walk", KeyNames.Ways), ("run", [KeyNames.Run]), ("crouch", [KeyNames.Crouch]), ("jump", [KeyNames.Jump]), ("use", [KeyNames.Use]),
        ("lamp", [KeyNames.Flashlight]), ("lean", [KeyNames.LeanLeft, KeyNames.LeanRight]), ("look back", [KeyNames.LookBack]),
        ("turn round", [KeyNames.TurnRound]), ("pause", [KeyNames.Pause]),
    ];

    public (string Words, string[] Actions)[] tells = OfHunt;

    readonly List<Label> keys = [];
    float nextLook;

    protected override void OnStart()
    {
        foreach (var (words, _) in tells)
        {
            SceneObject key = Pieces.Key(""), told = new("Words") { new Pane(), Pieces.Words(words, Look.SmallSize, Look.Texts, Look.Bone) };
            keys.Add(key.GetBelow<Label>(inactiveToo: true));
            SceneObject.Add(new SceneObject(words) { new Pane(), new Row { Gap = 10 }, key, told });
        }
    }

    protected override void OnFrame()
    {
        if (Time.RealNow < nextLook || inputManager.Instance is not { } table) return;

        nextLook = Time.RealNow + LookEvery;
        // each of several players reads his own
        bool onGamepad = Interface.SeatOf(SceneObject).GamepadInHand;
        for (int i = 0; i < keys.Count; i++) keys[i].Text = Keys(table, tells[i].Actions, onGamepad);
        // long words and keys make it smaller, not wider than the screen
        var pane = Get<Pane>();
        float needed = Transform.Children.Sum(part => part.SceneObject.Get<Pane>().Rect.Width) + Get<Row>().Gap * (keys.Count - 1);
        Transform.LocalScale = new(MathF.Min(pane.Rect.Width / MathF.Max(needed, 1), 1));
    }

    /// <remarks>Only walking has four.</remarks>
    internal static string Keys(inputManager table, string[] actions, bool onGamepad) => onGamepad && actions.Length == 4 ? "Left Stick"
        : Keys([.. actions.Select(a => table.LabelOf(a, onGamepad))]);

    /// <summary>"WASD", "Q/R", "D-pad ↔" or "Left, Right".</summary>
    public static string Keys(string[] keys) => keys is ["D-pad Left", "D-pad Right"] ? "D-pad <b>↔</b>"
        : string.Join(!keys.All(k => k.Length == 1) ? ", " : keys.Length > 2 ? "" : "/", keys);
}
