/*
 * Builds the weapons a vehicle can carry as objects full of settings, bundles them into one weapon
 * system and ties that system to the vehicle. Chosen results of MachineGun, Rockets, Mortar and
 * Beam go into Of, which returns the system. GiveBeam hangs a laser under a lens and reads its hit
 * layer from that system, so it needs the result of Of. Join comes last: it hands body, hub and
 * camera to the system, does the like for lasers found below the vehicle, and returns the key
 * bindings. Arc stands apart and builds the preview of a throw.
 */
using static Qorvel.inputManager;
using vehicleWeapons = Qorvel.vehicleWeaponSystem.vehicleWeapons;

namespace HollowHunt;

/// <summary>What vehicles are armed with.</summary>
static class Armament
{
    public const string Fire = "Fire the vehicle's gun", Next = "Next weapon of the vehicle";

    /// <summary>Who drives on the road has his triggers on the pedals.</summary>
    public const string FireOnRoad = "Fire the car's gun";

    /// <summary>
    /// Shared by the landing ring and the flight line in Arc, so both read as one marking; only the
    /// start of the line is thinned, from an alpha of .8 to .1.
    /// </summary>
    static readonly Color arc = new(1, .62f, .25f, .8f);

    /// <summary>
    /// The light kick lasts .12 s, longer than the .085 s between rounds of the machine gun, so the
    /// next one comes before the last has run out. The heavy one ends after .3 s, well before the
    /// next rocket (.5 s) or grenade (.55 s).
    /// </summary>
    static readonly vehicleCameraController.shakeSettingsInfo light = Kick(.35f, .12f), heavy = Kick(1.6f, .3f);

    /// <summary>Fast, and hits what it is aimed at.</summary>
    public static vehicleWeapons MachineGun(SceneObject weapon, params Transform[] barrels) => new()
    {
        Name = "Machine gun", numberKey = 1, enabled = true, animation = "Fire", weapon = weapon, projectilePosition = [.. barrels],
            projectileToShoot = Rounds.Slug,
        clipSize = 120, remainAmmo = 480, reloadTime = 2.4f, automatic = true, fireRate = .085f, projectilesPerShoot = 1,
        useProjectileSpread = true, spreadAmount = .5f, useRayCastShoot = true, useFakeProjectileTrails = true,
        projectileDamage = 13, impactForceApplied = 5, forceMassMultiplier = 0, forceMode = ForceMode.Impulse, projectileSpeed = 300,
        useDisableTimer = true, noImpactDisableTimer = 3, scorchRayCastDistance = 1, muzzleParticles = Effects.QuickMuzzleFlash,
        ejectShellOnShot = true, shell = Rounds.RifleCase, shellEjectionForce = 150, shellDropSoundList = [.. Rounds.Clinks],
        shellPosition = [.. barrels.Select(barrel => Sitting.Mark(weapon, "Ejection", barrel.LocalPosition with { Z = .05f }))],
        shootSoundEffect = Rifle.Thing.Sounds.Use, reloadSoundEffect = Rifle.Thing.Sounds.Reload, shootShakeInfo = light,
    };

    /// <summary>Each follows somebody who was marked while the key was held.</summary>
    public static vehicleWeapons Rockets(SceneObject weapon, params Transform[] tubes) => new()
    {
        Name = "Rockets", numberKey = 2, enabled = true, weapon = weapon, projectilePosition = [.. tubes], projectileToShoot = Rounds.Rocket,
        clipSize = tubes.Length, remainAmmo = tubes.Length * 4, reloadTime = 3, fireRate = .5f, projectilesPerShoot = 1,
        isHommingProjectile = true, tagToLocate = ["enemy", Usable.Vehicle], waitTimeToSearchTarget = .2f, projectileSpeed = 70,
        useDisableTimer = true, noImpactDisableTimer = 6, projectileParticles = Rounds.Exhaust, isExplosive = true, explosionRadius = 6,
            explosionDamage = 160,
        explosionForce = 9, pushCharacters = true, forceMode = ForceMode.Impulse, impactParticles = Effects.Explosion, impactSoundEffect = Impacts.Explosion,
        muzzleParticles = Effects.HeavyMuzzleFlash, shootSoundEffect = Launcher.Thing.Sounds.Use, reloadSoundEffect = Launcher.Thing.Sounds.Reload,
        shootShakeInfo = heavy,
    };

    /// <summary>Falls where its arc ends.</summary>
    public static vehicleWeapons Mortar(SceneObject weapon, Transform barrel) => new()
    {
        Name = "Grenades", numberKey = 2, enabled = true, weapon = weapon, projectilePosition = [barrel], projectileToShoot = Rounds.Grenade,
        clipSize = 4, remainAmmo = 20, reloadTime = 2.6f, fireRate = .55f, projectilesPerShoot = 1,
        launchProjectile = true, useParableSpeed = true, activateLaunchParable = true,
        useMaxDistanceWhenNoSurfaceFound = true, maxDistanceWhenNoSurfaceFound = 60,
        isExplosive = true, explosionRadius = 6, explosionDamage = 130, explosionForce = 9, pushCharacters = true, forceMode = ForceMode.Impulse,
        useDisableTimer = true, noImpactDisableTimer = 9, impactParticles = Effects.Explosion, impactSoundEffect = Impacts.Explosion,
        muzzleParticles = Effects.HeavyMuzzleFlash, shootSoundEffect = Shotgun.Thing.Sounds.Use, reloadSoundEffect = Launcher.Thing.Sounds.Reload,
        shootShakeInfo = heavy,
    };

    /// <summary>Burns for as long as the key is held.</summary>
    public static vehicleWeapons Beam(SceneObject weapon, Transform lens) => new()
    {
        Name = "Beam", numberKey = 3, enabled = true, weapon = weapon, projectilePosition = [lens], isLaser = true, fireRate = .1f, clipSize = 60,
        infiniteAmmo = true, reloadTime = 3, reloadSoundEffect = Signals.Refused,
    };

    /// <summary>Made first, since views and keys are tied to it.</summary>
    public static vehicleWeaponSystem Of(params vehicleWeapons[] weapons) => new()
    {
        weapons = [.. weapons], weaponsSlotsAmount = weapons.Length, hasBaseRotation = false, layer = Firearm.Targets,
        targetForScorchLayer = GameLayers.Ground, outOfAmmo = Rifle.Thing.Sounds.Empty,
    };

    /// <summary>Shows where a throw would go.</summary>
    public static launchTrayectory Arc(SceneObject thrower)
    {
        // InWorld is off, so the ring's points are relative to this object and the circle goes
        // wherever the mark is put.
        SceneObject mark = new("Where it falls")
        {
            new LineRenderer { Points = Circle(1), InWorld = false, Closed = true, StartWidth = .07f, EndWidth = .07f, StartColor = arc, EndColor = arc }
        };
        LineRenderer line = new() { StartColor = arc.WithAlpha(.1f), EndColor = arc, Enabled = false };
        // The limit of 60 for a throw that meets no surface is also written in Mortar; change both
        // together, or preview and grenade work with different limits.
        launchTrayectory shown = new()
        {
            character = thrower, layer = Firearm.Targets, lineRenderer = line, width = .06f, numberOfPoints = 24, useMaxDistanceWhenNoSurfaceFound = true,
            maxDistanceWhenNoSurfaceFound = 60, showTargetPositionIcon = true, targetPositionIcon = mark, rotateTargetPositionIcon = true,
            rotateTargetPositionIconSpeed = 40,
        };
        // Component, line and mark hang under one child of the thrower, so they move with it as a
        // group. The caller gets only the component and reaches the other two through it.
        thrower.Add(new SceneObject("Arc") { shown, line, mark });
        return shown;
    }

    /// <summary>A red beam that leaves a lens.</summary>
    public static void GiveBeam(Transform lens, vehicleWeaponSystem guns)
    {
        Material light = new(Shader.Glowing) { Color = new(4, .5f, .25f) };
        LineRenderer line = new() { Material = light, Enabled = false };
        SceneObject sparks = new("Sparks") { new Burst { Seconds = 0, Puffs = [new(Sprays.Sparks, 0, 60), new(Sprays.GunSmoke, 0, 14)] } };
        // The laser has no vehicle, hub or camera yet. Join fills them in by searching below the
        // vehicle, so the lens must belong to the vehicle, and this must have run, before Join is
        // called. The damage rate of .1 repeats the fireRate in Beam.
        lens.SceneObject.Add(new SceneObject("Beam")
        {
            line, sparks,
            new vehicleLaser
            {
                layer = guns.layer, laserDamage = 4, laserDamageRate = .1f, maxWidth = .045f, minWidth = .6f, pulseSpeed = 6, hitSparks = sparks
            },
        });
    }

    /// <summary>
    /// Walks once round in equal steps: with 24 corners each is 15 degrees, corner 0 lies at (0, 0,
    /// radius) and corner 6 at (radius, 0, 0). The first point is not repeated at the end, so
    /// whoever draws it must close the line. The pattern matches each pair and only serves to name
    /// sine and cosine; the default is not reached.
    /// </summary>
    internal static Vector3[] Circle(float radius, int corners = 24) =>
        [.. Enumerable.Range(0, corners).Select(i => MathF.SinCos(i * MathF.Tau / corners) is var (sin, cos) ? new Vector3(sin * radius, 0,
            cos * radius) : default)];

    /// <returns>The keys that fire it.</returns>
    internal static ActionCaller.Axes[] Join(vehicleWeaponSystem guns, SceneObject vehicle, vehicleController drive, vehicleHUDManager hub,
        vehicleCameraController view)
    {
        // Drive and hub must be complete by now: body, input manager and gravity manager are read
        // once and stored, so one that is set later would not reach the guns.
        guns.vehicle = vehicle;
        guns.hudManager = hub;
        guns.vehicleCameraManager = view;
        guns.mainRigidbody = drive.mainRigidbody;
        (guns.actionManager, guns.gravityControlManager) = (drive.mainInputActionManager, hub.vehicleGravitymanager);
        // Hub, camera and driving manager must all hold this same system, or they would work on
        // different weapons. The hub needs its IKDrivingManager before this line.
        hub.weaponsManager = view.weaponManager = hub.IKDrivingManager.currentVehicleWeaponSystem = guns;
        // Has to be set before the next statement, which adds this very source to the vehicle
        // beside the system.
        guns.weaponsEffectsSource = new() { NearDistance = 8, FarDistance = 220 };
        vehicle.Add(new SceneObject("Guns") { guns, guns.weaponsEffectsSource });
        foreach (var beam in vehicle.GetAllBelow<vehicleLaser>(true))
        {
            beam.vehicle = vehicle;
            beam.vehicleHUD = hub;
            beam.vehicleCameraManager = view;
        }
        string fire = drive is wheeledVehicleController ? FireOnRoad : Fire;
        // Both bindings carry the same action name. The first passes on press and release, the
        // second repeats the shot while the key is down, which automatic fire and the beam depend
        // on.
        ActionCaller.Axes[] fires =
            [.. Outfit.HeldKey(fire, guns.inputHoldOrReleaseShootWeapon), Outfit.Key(fire, buttonType.getKey, new() { guns.inputShootWeapon })];
        // With a single weapon there is nothing to change to, so the key for the next one is left
        // out; from two weapons on it is added after the firing keys.
        return guns.weapons.Count < 2 ? fires :
        [
            .. fires, Outfit.Key(Next, buttonType.getKeyDown, new() { { guns.inputNextOrPreviousWeapon, true } }),
        ];
    }

    /// <summary>
    /// Spreads one strength over three axes as 1, .5 and .6 of it: a strength of 1.6 turns the view
    /// by (1.6, .8, .96). Speed and smoothing are the same for light and heavy kicks.
    /// </summary>
    static vehicleCameraController.shakeSettingsInfo Kick(float strength, float seconds)
    {
        externalShakeInfo shake = new()
        {
            shakeRotation = new(strength, strength * .5f, strength * .6f), shakeRotationSpeed = new(36, 29, 25), shakeRotationSmooth = 18,
            shakeDuration = seconds,
        };
        // Only the third person shake is filled in; sameValueBothViews makes it count for the
        // other view too.
        return new() { useDamageShake = true, sameValueBothViews = true, thirdPersonDamageShake = shake };
    }
}
