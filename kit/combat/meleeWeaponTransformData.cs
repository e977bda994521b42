namespace Qorvel;

/// <summary>Where weapons of a kind are held or worn.</summary>
public class meleeWeaponTransformData : DataAsset
{
    public string meleeWeaponName = "";
    public objectTransformInfo mainObjectTransformInfo = new();

    internal void Keep(string name, Transform weapon) => (meleeWeaponName, mainObjectTransformInfo) = (name, objectTransformInfo.Of(weapon));
    internal void Clear() => (meleeWeaponName, mainObjectTransformInfo) = ("", new());
}
