/*
 * Takes the carrier from meleeShieldObjectSystem's currentCharacter; without that component the
 * carrier stays as set.
 */
namespace Qorvel;

public class durabilityInfoOnMeleeShields : durabilityInfo
{
    public override void getMainCharacterGameObject()
    {
        if (Get<meleeShieldObjectSystem>() is { } holder) mainCharacterGameObject = holder.currentCharacter;
    }
}
