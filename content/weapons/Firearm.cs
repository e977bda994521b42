namespace HollowHunt;

/// <summary>A thing that shoots: what it does beside what it is.</summary>
/// <param name="hold">The way in which arms hold it; see <see cref="Holds"/>.</param>
public sealed class Firearm(Thing thing, int hold, Action<weaponInfo> settings) : DataAsset
{
    public Thing Thing => thing;

    /// <summary>All that flies out of guns or may be hit by it.</summary>
    public static readonly int Targets = GameLayers.Ground | 1 << GameLayers.Characters | 1 << GameLayers.Hunters | 1 << GameLayers.Armor;

    /// <summary>What leaves the muzzle.</summary>
    public SceneObject Projectile { get; init; } = Rounds.Bullet;
    public SceneObject Flash { get; init; } = Effects.MuzzleFlash;
    public SceneObject Shell { get; init; } = Rounds.PistolCase;
    /// <summary>How somebody carries it.</summary>
    public Carriage Carriage { get; init; } = Carriage.Holster;
    public Handling Handling { get; init; } = Handling.Handgun;
    public Reticle Reticle { get; init; } = Reticle.Cross;
    /// <summary>How somebody of the AI fights with it; null for one that is only for players.</summary>
    public Manner Manner { get; init; } = new(Near: 8, Reach: 24, Rate: .75f) { Burst = new(.1f, 1.3f), Pause = new(1.1f, 1.9f), Harm = .38f };
    /// <summary>Rounds after which it is worn out, for whoever has a bag; 0 for a gun that lasts for ever.</summary>
    public int Lasts { get; init; }
    /// <summary>What it does besides firing, or instead: gets what fires, the weapon, and what is seen of it.</summary>
    public Action<playerWeaponSystem, SceneObject, ThingParts> Ability { get; init; }

    /// <summary>Rounds that a new one comes with, in the magazine and besides.</summary>
    public int FullLoad => Settings.clipSize + Settings.remainAmmo;

    /// <summary>What it fires, as its boxes are called.</summary>
    public string Ammo => Settings.ammoName;

    weaponInfo Settings
    {
        get
        {
            weaponInfo gun = new() { shellPosition = [new SceneObject("Port").Transform] };
            settings(gun);
            return gun;
        }
    }

    /// <summary>Which one somebody carries.</summary>
    public static Firearm Of(IKWeaponSystem weapon) => weapon.Get<Stamp>().gun;

    /// <summary>The weapon as somebody carries it: where it is, and below that what fires.</summary>
    public SceneObject Make()
    {
        playerWeaponSystem fires = new();
        var model = Prepare(fires);
        SceneObject gun = new(Thing.Name) { model, fires, new SoundSource { NearDistance = 4, FarDistance = 160 } };
        IKWeaponSystem carried = new()
        {
            weaponGameObject = gun, weaponSystemManager = fires, setNewAnimatorWeaponID = true, newAnimatorWeaponID = hold, setNewAnimatorCrouchID = true,
            newAnimatorCrouchID = Holds.LowWithGun, newAnimatorDualWeaponID = Holds.PistolInEachHand, newAnimatorOneHandWeaponID = Holds.PistolInOneHand,
            ignoreCrouchWhileWeaponActive = false, timeToCheckSurfaceCollision = .05f
        };
        SceneObject weapon = new(Thing.Name) { carried, new Stamp { gun = this }, gun };
        if (Lasts > 0)
        {
            durabilityInfoOnFireWeapons wear = new() { objectName = Thing.Name, durabilityAmount = Lasts, maxDurabilityAmount = Lasts };
            weapon.Add(wear);
            (fires.useObjectDurability, fires.mainDurabilityInfo) = (true, wear);
        }
        if (Array.Exists(Thing.Movements, static movement => movement.Name == Loading.Adding(1)))
        {
            TopsUp hands = new() { fires = fires, thing = Thing };
            gun.Add(hands);
            var load = fires.weaponSettings;
            load.useReloadEvent = load.useReloadEventThirdPerson = load.useReloadEventFirstPerson = true;
            foreach (var loads in (EventList[])[load.reloadSingleWeaponThirdPersonEvent, load.reloadSingleWeaponFirstPersonEvent,
                load.reloadDualWeaponThirdPersonEvent, load.reloadDualWeaponFirstPersonEvent])
                loads.Add(hands.Choose);
        }
        Ability?.Invoke(fires, gun, model.Get<ThingParts>());
        Carriage.Lay(carried, fires, model);
        Handling.Lay(carried, Thing);
        Carriage.HoldUp(carried, Thing);
        return weapon;
    }

    /// <summary>The weapon on a stand, which nobody carries.</summary>
    public SceneObject Mount()
    {
        simpleWeaponSystem fires = new() { targetToDamageLayer = Targets, targetForScorchLayer = GameLayers.Ground };
        return new(Thing.Name) { Prepare(fires), fires, new SoundSource { NearDistance = 4, FarDistance = 160 } };
    }

    /// <summary>Gives its settings to what fires, and answers what is seen of it.</summary>
    SceneObject Prepare(firingWeapon fires)
    {
        Thing.Sounds.Prepare();
        var model = Thing.Make();
        var parts = model.Get<ThingParts>();
        fires.weaponProjectile = Projectile;
        fires.layer = Targets;
        fires.outOfAmmo = Thing.Sounds.Empty;
        fires.weaponAnimation = model.Get<ClipPlayer>();
        weaponInfo gun = fires.weaponSettings = new()
        {
            Name = Thing.Name, weaponMesh = model, projectilesPerShoot = 1, fireRate = .14f, shootAProjectile = true,
            projectileSpeed = 260, useDisableTimer = true, noImpactDisableTimer = 3, scorchRayCastDistance = 1,
            projectilePosition = [parts.Muzzle], shootParticles = Flash,
            animation = "Fire", playAnimationBackward = false, useReloadAnimation = true, reloadAnimationName = Loading.FromEmpty, reloadAnimationSpeed = 1,
            shootSoundEffect = Thing.Sounds.Use, silencerShootEffect = Thing.Sounds.Silenced, reloadSoundEffect = Thing.Sounds.Reload,
            useSoundOnDrawKeepWeapon = true, drawWeaponSound = Thing.Sounds.Draw, keepWeaponSound = Thing.Sounds.Keep,
            useNoise = true, useNoiseDetection = true, noiseRadius = 45, noiseDetectionLayer = 1 << GameLayers.Hunters,
            noiseDecibels = 140, useNoiseMesh = false,
        };
        if (parts.Ejection is { } port)
        {
            gun.shell = Shell;
            gun.shellPosition = [port];
            gun.shellEjectionForce = 130;
            gun.shellDropSoundList = [.. Rounds.Clinks];
        }
        // it is ready when the hands are
        if (Array.Find(Thing.Movements, movement => movement.Name == Loading.FromEmpty) is { } loads)
            gun.reloadTimeThirdPerson = gun.reloadTimeFirstPerson = loads.Length;
        settings(gun);
        return model;
    }

    /// <summary>What is stamped into a weapon: which one it is.</summary>
    sealed class Stamp : Component
    {
        public Firearm gun;
    }
}
