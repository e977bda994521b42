namespace Qorvel;

public class durabilityInfoOnMeleeShields : durabilityInfo
{
    public override void getMainCharacterGameObject() => mainCharacterGameObject = Get<meleeShieldObjectSystem>()?.currentCharacter;
}
