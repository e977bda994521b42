namespace Qorvel;

/// <summary>The stats of a weapon to strike with, which knows whose it is.</summary>
public class objectStatsSystemOnMeleeWeapons : objectStatsSystem
{
    public override void getMainCharacterGameObject() => setMainCharacterGameObject(Get<grabPhysicalObjectMeleeAttackSystem>()?.getCurrentCharacter());
}
