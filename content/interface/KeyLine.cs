namespace HollowHunt;

/// <summary>A line that tells what the keys do: those that the player has chosen, or the buttons of the gamepad in hand.</summary>
public class KeyLine : Behaviour
{
    const float LookEvery = .25f;

    /// <summary>Words, and the actions whose keys stand before them.</summary>
    public static readonly (string Words, string[] Actions)[] OfHunt =
    [
        ("walk", ["Walk Forward", "Walk Left", "Walk Back", "Walk Right"]), ("run", ["Run"]), ("crouch", ["Crouch"]), ("jump", ["Jump"]), ("use", ["Use"]),
        ("lamp", ["Flashlight"]), ("lean", ["Lean Left", "Lean Right"]), ("look back", ["Look Back"]), ("pause", ["Pause"]),
    ];

    float nextLook;

    protected override void OnFrame()
    {
        if (Time.RealNow < nextLook || inputManager.Instance is not { } table) return;

        nextLook = Time.RealNow + LookEvery;
        Get<Label>().Text = string.Join("    ", OfHunt.Select(part => $"<b>{Keys(table, part.Actions)}</b> {part.Words}"));
    }

    static string Keys(inputManager table, string[] actions)
    {
        if (actions.Length > 1 && table is { usingGamepad: true, lastButtonPressedOnGamepad: true }) return "Left Stick";

        string[] keys = [.. actions.Select(a => inputManager.Readable(table.getButtonKey(a)))];
        return string.Join(!keys.All(k => k.Length == 1) ? "</b>, <b>" : keys.Length > 2 ? "" : "/", keys);
    }
}
