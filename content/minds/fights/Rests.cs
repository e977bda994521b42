namespace HollowHunt;

/// <summary>Has nobody to fight.</summary>
public sealed class Rests : FightState
{
    public override bool IsDue => true;
    public override bool LetsBrain => true;
}
