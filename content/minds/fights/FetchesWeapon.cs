namespace HollowHunt;

/// <summary>Has lost what he fought with, and runs to what lies near.</summary>
public sealed class FetchesWeapon : FightState
{
    public override bool IsDue => senses.searchingWeapon;
    public override bool LetsBrain => true;
    public override string ToString() => "fetches a weapon";
}
