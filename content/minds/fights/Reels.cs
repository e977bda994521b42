namespace HollowHunt;

/// <summary>Can do nothing, because a blow holds him or has thrown him down.</summary>
public sealed class Reels : FightState
{
    public override bool IsDue => mind.Answer.IsHeld || mind.IsDown && mind.Acts && mind.Now is not Evades;
}
