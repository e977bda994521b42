namespace Qorvel;

public class durabilityInfoOnFireWeapons : durabilityInfo
{
    public override void getMainCharacterGameObject()
    {
        if (Get<IKWeaponSystem>() is { } holder) mainCharacterGameObject = holder.player;
    }
}
