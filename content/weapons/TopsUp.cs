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
        // into an empty tube go no more shells than are left
        int most = thing.Sounds.Adding.Length, missing = gun.clipSize == 0 && (most == 1 || comes > most) ? 0 : Math.Min(comes, most);
        string movement = missing > 0 ? Loading.Adding(missing) : Loading.FromEmpty;
        gun.reloadAnimationName = movement;
        gun.reloadAudioElement.clip = missing > 0 ? thing.Sounds.Adding[missing - 1] : thing.Sounds.Reload;
        gun.reloadTimeThirdPerson = gun.reloadTimeFirstPerson = fires.weaponAnimation[movement].Length;
    }
}
