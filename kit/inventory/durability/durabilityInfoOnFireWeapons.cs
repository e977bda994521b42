namespace Qorvel;

public class durabilityInfoOnFireWeapons : durabilityInfo
{
    public override void getMainCharacterGameObject() => mainCharacterGameObject = Get<IKWeaponSystem>()?.player;
}
