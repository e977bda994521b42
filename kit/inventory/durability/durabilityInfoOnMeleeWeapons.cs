/*
 * Takes the carrier from grabPhysicalObjectMeleeAttackSystem's currentCharacter; without that
 * component the carrier stays as set.
 */
namespace Qorvel;

public class durabilityInfoOnMeleeWeapons : durabilityInfo
{
    public override void getMainCharacterGameObject()
    {
        if (Get<grabPhysicalObjectMeleeAttackSystem>() is { } holder) mainCharacterGameObject = holder.currentCharacter;
    }
}
