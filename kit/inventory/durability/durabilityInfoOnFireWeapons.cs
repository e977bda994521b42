namespace Qorvel;

public class durabilityInfoOnFireWeapons : durabilityInfo
{
    public override void getMainCharacterGameObject()
    {
        // put away, it is no longer the one in the bag
        if (Get<IKWeaponSystem>() is { } holder) mainCharacterGameObject = holder.weaponEnabled ? holder.player : null;
    }
}
