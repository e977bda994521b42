/*
 * Moves the arms of a body on the animator layer "Meanwhile" while it uses its abilities. Learn
 * sorts them: short gestures are started by the ability's own use event through Make, lasting ones
 * are checked in OnFrame for as long as the ability is in process. The states from Movements must
 * be in the animator, since gestures are started by their names.
 */
namespace HollowHunt;

/// <summary>Shows who it is that does something out of the ordinary, and when: each ability has its gesture.</summary>
public class SigningHand : Behaviour
{
    const string None = "Nothing";
    const float Rises = .05f, Sinks = .2f;

    static readonly Clip[] once = [Clips.PressOut, Clips.PressDown, Clips.RaiseHand, Clips.TouchTemple], lasting = [Clips.HoldHandUp, Clips.HoldTemple];

    public Animator body;

    readonly List<(abilityInfo Ability, string Sign)> held = [];
    string now;

    /// <summary>What a body needs for it.</summary>
    public static State[] Movements =>
        [.. once.Select(sign => new State(sign.Name, sign) { Next = [new(None, Sinks) { After = .7f }] }),
            .. lasting.Select(sign => new State(sign.Name, sign))];

    internal void Learn(abilityInfo ability, Clip sign)
    {
        if (Array.IndexOf(lasting, sign) >= 0) held.Add((ability, sign.Name));
        else
        {
            ability.useEventOnUseAbility = true;
            ability.eventOnUseAbility.Add(Make, sign.Name);
        }
    }

    public void Make(string sign) => Fade(sign, Rises);

    protected override void OnFrame()
    {
        // If several abilities are in process, the one learned last wins.
        string wanted = null;
        foreach (var (ability, sign) in held)
            if (ability.updateAbilityInProcess) wanted = sign;
        // whoever flinches takes it up again
        bool rests = body.CurrentState(Arms).Is(None) && !body.IsInTransition(Arms);
        // Fades out only while the layer still shows the old gesture, so a short one started
        // meanwhile isn't cut off.
        if (wanted != null && (wanted != now || rests)) Fade(wanted, Rises * 2);
        else if (wanted == null && now != null && body.CurrentState(Arms).Is(now)) Fade(None, Sinks);
        now = wanted;
    }

    int Arms => body.LayerIndex("Meanwhile");

    void Fade(string state, float seconds)
    {
        if (Arms >= 0) body.CrossFade(state, seconds, Arms);
    }
}
