namespace HollowHunt;

/// <summary>Tells whoever uses a device what his keys do there.</summary>
public class DeviceKeys : Behaviour
{
    /// <summary>Instead of actions: the keys for walking and what moves a pointer and presses with it, or a chosen button.</summary>
    public const string Walking = "walking", Pointing = "pointing", Pressing = "pressing", Turning = "turning", Choosing = "choosing",
        Confirming = "confirming";

    public (string Words, string[] Actions)[] ways;

    public static DeviceKeys Of(params (string, string[])[] ways) => new() { ways = ways };

    /// <summary>Each key or button, and what it does.</summary>
    public IEnumerable<(string Keys, string Words)> Lines(inputManager table, bool onGamepad)
    {
        foreach (var (words, actions) in ways)
            yield return (actions[0] switch
            {
                Walking => KeyLine.Keys(table, KeyNames.Ways, onGamepad),
                Pointing or Turning => onGamepad ? "Right Stick" : KeyLine.Keys(table, KeyNames.Ways, onGamepad: false),
                Choosing => onGamepad ? "Left Stick" : "← ↑ ↓ →",
                Pressing => onGamepad ? "A" : "Space",
                Confirming => onGamepad ? "A" : "Enter",
                // there is no wheel here to hold a bumper for
                _ => KeyLine.Keys([.. actions.Select(action => table.LabelOf(action, onGamepad).Split(" + ")[^1])]),
            }, words);
    }
}
