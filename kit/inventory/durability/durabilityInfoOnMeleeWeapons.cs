namespace Qorvel;

public class durabilityInfoOnMeleeWeapons : durabilityInfo
{
    public override void getMainCharacterGameObject() => mainCharacterGameObject = Get<grabPhysicalObjectMeleeAttackSystem>()?.currentCharacter;
}
