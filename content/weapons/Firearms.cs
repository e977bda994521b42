namespace HollowHunt;

/// <summary>Everything that shoots.</summary>
public static class Firearms
{
    public static readonly Firearm
        Pistol = new(HollowHunt.Pistol.Thing, Holds.Pistol, gun =>
        {
            gun.clipSize = 15;
            (gun.remainAmmo, gun.ammoName) = (60, "Pistol Ammo");
            gun.numberKey = 1;
            Hits(gun, damage: 22, push: 5);
            Spreads(gun, aiming: .35f, fromTheHip: 2);
        }) { Manner = new(Near: 8, Reach: 24, Rate: .34f) { Burst = new(.6f, 1.3f), Pause = new(.9f, 1.7f), Harm = .4f } },
        Revolver = new(HollowHunt.Revolver.Thing, Holds.Pistol, gun =>
        {
            gun.clipSize = 6;
            (gun.remainAmmo, gun.ammoName) = (24, "Revolver Ammo");
            gun.numberKey = 2;
            gun.fireRate = .42f;
            Hits(gun, damage: 55, push: 11);
            Spreads(gun, aiming: .25f, fromTheHip: 2.4f);
            // each shot leaves a thread of smoke, all the way to what it hits
            gun.useRayCastShoot = gun.useRaycastShootDelay = gun.getDelayWithDistance = true;
            gun.delayWithDistanceSpeed = gun.projectileSpeed;
            (gun.useFakeProjectileTrails, gun.checkIfSurfacesCloseToWeapon) = (true, true);
            // all six fall out of the open cylinder
            (gun.createShellsOnReload, gun.shellEjectionForce) = (true, 45);
            SceneObject[] chambers = [.. Enumerable.Range(0, 6).Select(i => new SceneObject("Chamber") { Angles = new(0, 70 + i * 13, -50 - i % 3 * 12) })];
            gun.shellPosition[0].SceneObject.Add(chambers);
            gun.shellPosition = [.. chambers.Select(c => c.Transform)];
        })
        {
            Projectile = Rounds.Slug, Carriage = Carriage.CrossDraw,
            Manner = new(Near: 9, Reach: 24, Rate: .75f) { Burst = new(.1f, 1.4f), Pause = new(1.2f, 2), Harm = .36f }
        },
        Shotgun = new(HollowHunt.Shotgun.Thing, Holds.Shotgun, gun =>
        {
            gun.clipSize = 6;
            (gun.remainAmmo, gun.ammoName) = (24, "Shotgun Ammo");
            gun.numberKey = 3;
            gun.fireRate = .75f;
            gun.projectilesPerShoot = 9;
            Hits(gun, damage: 13, push: 3);
            Spreads(gun, aiming: 2.2f, fromTheHip: 3.6f);
            // the pump throws the case out
            gun.useShellDelay = true;
            gun.shellDelayThirdPerson = gun.shellDelayFirsPerson = .3f;
        })
        {
            Shell = Rounds.ShotgunCase, Flash = Effects.HeavyMuzzleFlash, Carriage = Carriage.SlingUpwards, Handling = Handling.Heavy, Reticle = Reticle.Circle,
            Manner = new(Near: 4.5f, Reach: 12, Rate: .95f) { Burst = new(.1f, 1), Pause = new(1.4f, 2.2f), Harm = .34f }
        },
        Rifle = new(HollowHunt.Rifle.Thing, Holds.Rifle, gun =>
        {
            gun.clipSize = 30;
            (gun.remainAmmo, gun.ammoName) = (90, "Rifle Ammo");
            gun.numberKey = 4;
            gun.fireRate = .1f;
            // three with each press
            gun.automatic = gun.useBurst = true;
            gun.burstAmount = 3;
            Hits(gun, damage: 30, push: 7);
            Spreads(gun, aiming: .4f, fromTheHip: 2.6f);
        })
        {
            Shell = Rounds.RifleCase, Flash = Effects.QuickMuzzleFlash, Carriage = Carriage.Sling, Handling = Handling.Long, Reticle = Reticle.Post,
            Manner = new(Near: 13, Reach: 34, Rate: .6f) { Burst = new(.5f, 1.3f), Pause = new(1.2f, 2.2f), Harm = .3f }
        },
        SubmachineGun = new(HollowHunt.SubmachineGun.Thing, Holds.ShortGun, gun =>
        {
            gun.clipSize = 32;
            (gun.remainAmmo, gun.ammoName) = (96, "Submachine Gun Ammo");
            gun.numberKey = 5;
            gun.fireRate = .08f;
            gun.automatic = true;
            Hits(gun, damage: 16, push: 4);
            Spreads(gun, aiming: .9f, fromTheHip: 3.2f);
        })
        {
            Flash = Effects.QuickMuzzleFlash, Carriage = Carriage.Belt, Handling = Handling.Short, Reticle = Reticle.Corners, Lasts = 400,
            Manner = new(Near: 7, Reach: 18, Rate: .08f) { Burst = new(.35f, .8f), Pause = new(1, 1.8f), Harm = .32f }
        },
        Launcher = new(HollowHunt.Launcher.Thing, Holds.Launcher, gun =>
        {
            gun.clipSize = 1;
            (gun.remainAmmo, gun.ammoName) = (4, "Rockets");
            gun.numberKey = 6;
            gun.fireRate = .5f;
            gun.projectileSpeed = 42;
            gun.noImpactDisableTimer = 6;
            gun.projectileParticles = Rounds.Exhaust;
            // whoever is in sight and near the middle of the view is followed
            gun.isSeeker = true;
            gun.tagToLocate = ["enemy"];
            gun.targetOnScreenForSeeker = false;
            gun.seekerAngle = 6;
            gun.waitTimeToSearchTarget = .12f;
            gun.isExplosive = true;
            gun.explosionRadius = 6;
            gun.explosionDamage = 160;
            gun.explosionForce = 9;
            gun.pushCharacters = true;
            gun.forceMode = ForceMode.Impulse;
            (gun.impactParticles, gun.impactSoundEffect) = (Effects.Explosion, Impacts.Explosion);
        })
        {
            Projectile = Rounds.Rocket, Flash = Effects.HeavyMuzzleFlash, Carriage = Carriage.Shoulder, Handling = Handling.Shoulder, Reticle = Reticle.Ladder,
            Manner = null
        };

    public static readonly Firearm[] All = [Pistol, Revolver, Shotgun, Rifle, SubmachineGun, Launcher];

    /// <summary>Those that the AI can use, too.</summary>
    public static readonly Firearm[] ForAll = [.. All.Where(gun => gun.Manner != null)];

    /// <param name="push">How hard each bullet pushes a thing, in newton seconds.</param>
    internal static void Hits(weaponInfo gun, float damage, float push)
    {
        gun.projectileDamage = damage;
        gun.impactForceApplied = push;
        gun.forceMassMultiplier = 0;
        gun.forceMode = ForceMode.Impulse;
    }

    // degrees; who looks along the barrel is a little steadier
    internal static void Spreads(weaponInfo gun, float aiming, float fromTheHip)
    {
        const float alongBarrel = .7f;
        gun.useProjectileSpread = true;
        (gun.thirdPersonSpreadAmountAiming, gun.thirdPersonSpreadAmountNoAiming) = (aiming, fromTheHip);
        (gun.firstPersonSpreadAmountAiming, gun.firstPersonSpreadAmountNoAiming) = (aiming * alongBarrel, fromTheHip * alongBarrel);
    }
}
