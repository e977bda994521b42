namespace HollowHunt;

/// <summary>Whoever loads a gun that isn't empty pushes in only what is missing, and leaves the bolt alone.</summary>
public class TopsUp : Behaviour
{
    public playerWeaponSystem fires;
    public Thing thing;

    /// <summary>Before each loading.</summary>
    public void Choose()
    {
        var gun = fires.weaponSettings;
        int comes = gun.infiniteAmmo ? fires.getAmmoAmountToRefillMagazine() : Math.Min(fires.getAmmoAmountToRefillMagazine(), gun.remainAmmo);
        bool isEmpty = gun.clipSize == 0;
        var counted = isEmpty ? thing.Sounds.Filling : thing.Sounds.Adding;
        // into an empty gun go all that it holds, or as many as are left
        int count = isEmpty && comes > counted.Length ? 0 : Math.Min(comes, counted.Length);
        string movement = count == 0 ? Loading.FromEmpty : isEmpty ? Loading.Filling(count) : Loading.Adding(count);
        gun.reloadAnimationName = movement;
        gun.reloadAudioElement.clip = count == 0 ? thing.Sounds.Reload : counted[count - 1];
        gun.reloadTimeThirdPerson = gun.reloadTimeFirstPerson = fires.weaponAnimation[movement].Length;
    }
}
