namespace HollowHunt;

/// <summary>Strikes where the other is open for a moment or has come too near, and is out of reach again before the answer comes.</summary>
public sealed class StrikesBack : FightState
{
    /// <summary>The most blows that follow the first.</summary>
    const int Most = 2;

    bool wants, strikes;
    float again;

    public override bool IsDue => !mind.IsDown && (wants || strikes && Hands.Strikes);

    public void Ask() => wants = true;

    public override void Notice()
    {
        if (wants && mind.IsDown) wants = false;
        if (!Hands.IsFromAfar || Foe.Metres > Hands.Room || Time.Now < again || !mind.IsFree || mind.IsDown
            || Foe.Who.Get<health>() is { BlowsPass: true }) return;

        again = Time.Now + Chance.Range(Skill.Rests);
        wants = true;
    }

    public override void Begin()
    {
        (wants, strikes) = (false, true);
        // else his arms would come up again after it, and stay there
        Hands.Cover(false);
        // the less somebody thinks, the more he gets
        Hands.StrikeBack(Math.Min(Foe.Thoughtless, Most));
    }

    public override void End()
    {
        strikes = false;
        Hands.EndStrikingBack();
        if (Skill.Nimble > 0 && !mind.IsDown && !mind.Acts && !mind.Answer.IsHeld) mind.State<Evades>().Withdraw();
    }
}
