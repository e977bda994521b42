namespace HollowHunt;

/// <summary>Whoever looks at himself turns by the stick, without holding anything.</summary>
public class TurnsByStick : Behaviour
{
    public menuPause pause;
    public EventList<bool> turns = new();

    bool wasPushed;

    protected override void OnFrame()
    {
        bool isPushed = pause.isUsingGamepad() && pause.playerInput is { } keys && MathF.Abs(keys.getRealMouseGamepadAxisInput().X) > .2f;
        if (isPushed || wasPushed) turns.Call(isPushed);
        wasPushed = isPushed;
    }
}
