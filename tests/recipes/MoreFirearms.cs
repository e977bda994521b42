/*
 * Sets up one gun around the zip gun's model: a callback fills in its magazine, spare rounds, key,
 * hits and reloading, and Manner tells how it is handled.
 */
using static HollowHunt.Firearms;

namespace HollowHunt;

/// <summary>As it would stand among <see cref="Firearms"/>.</summary>
static class MoreFirearms
{
    /// <summary>
    /// The namespace is written out because in this class plain ZipGun means this field, not the
    /// class that has the model.
    /// </summary>
    public static readonly Firearm
        ZipGun = new(HollowHunt.ZipGun.Thing, Holds.Pistol, gun =>
        {
            gun.clipSize = 1;
            (gun.remainAmmo, gun.ammoName) = (12, "Pistol Ammo");
            gun.numberKey = 7;
            Hits(gun, damage: 40, push: 9);
            gun.reloadTimeThirdPerson = gun.reloadTimeFirstPerson = 1.6f;
        }) { Manner = new(Near: 6, Reach: 14, Rate: 2) { Burst = new(.1f, .5f), Pause = new(1, 2), Harm = .5f } };
}
