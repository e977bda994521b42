namespace HollowHunt;

/// <summary>Weapons whose trigger does more than fire: they lift, suck in, gather, cut, burn, heal, light and take pictures.</summary>
public static class Contraptions
{
    /// <summary>What pulling tools can move.</summary>
    const int Loose = GameLayers.Ground | 1 << GameLayers.Hunters;

    /// <summary>As a throw: where it begins, what it grows by in a second, and the most. The last makes 28 m/s.</summary>
    const float LeastThrow = 200, Grows = 1100, Hardest = 1400;

    static readonly Color amber = new(2.6f, 1.05f, .25f), blue = new(.35f, 1, 2.8f), green = new(.3f, 2, .75f), red = new(3, .3f, .16f);

    public static readonly Firearm
        GravityGun = Tool(HollowHunt.GravityGun.Thing, static (gun, weapon, model) =>
        {
            simpleAnimationSystem claws = new() { animationName = "Open", mainAnimation = model.Get<ClipPlayer>() };
            gravityGun pulls = new()
            {
                mainPlayerWeaponSystem = gun, layer = Loose, ableToGrabTags = [Carryable.Tag, "enemy"], grabbedObjectLayer = "Carried", maxDistanceGrab = 14,
                holdDistance = 1.1f, maxDistanceHeld = 8, holdSpeed = 7, enableTransparency = false, rotor = model.Transform.Piece("Rotor"),
                rotorRotationSpeed = 240, rotorRotationSpeedOnThrowCharge = 1300,
                animationSystem = claws, throwObjectsLayerToCheck = Loose, minTimeToIncreaseThrowForce = LeastThrow,
                increaseThrowForceSpeed = Grows, maxThrowForce = Hardest, extraThorwForce = 0, gravityObjectsLayer = GameLayers.Ground,
                useEventOnLaunchObjects = true, launchedObjectsCanMakeNoise = true,
            };
            weapon.Add(claws);
            weapon.Add(pulls);
            pulls.eventOnLaunchObjects.Add(Heard(weapon, Forces.Thrown).PlayOneShot);
            Bind(gun, pulls.inputGrabObject, pulls.inputReleaseToLaunchObject, pulls.inputHoldToLaunchObject, pulls.setNewGravityToGrabbedObject);
            WhileDrawn(gun, pulls.setWeaponActiveState);
            Work(weapon, model, pulls, Forces.Held, amber);
        }),
        VacuumGun = Tool(HollowHunt.VacuumGun.Thing, static (gun, weapon, model) =>
        {
            vacuumGun sucks = new()
            {
                mainPlayerWeaponSystem = gun, layerToDetect = GameLayers.Ground, maxDistanceGrab = 9,
                holdDistance = 1, vacuumSpeed = 4, storeObjectsOnInventory = true, minDistanceToStoreObjects = 1.5f, destroyAllObjectsOnReachPosition = false,
                expelEnabled = true, expelObjectsOneByOne = true, expelTransformPosition = model.Muzzle, expelForce = 9, rotor = model.Transform.Piece("Rotor"),
                rotorRotationSpeed = 1100,
            };
            weapon.Add(sucks);
            Bind(gun, sucks.enableVacuum, sucks.disableVacuum);
            Second(gun, () => new() { { sucks.enableOrDisableExpel, true } }, () => new() { { sucks.enableOrDisableExpel, false } });
            Work(weapon, model, sucks, Forces.Suction, Color.Clear);
        }, handling: Handling.Steady with { Carried = new(.13f, -.27f, .26f), Sights = new(-.02f, .21f, 0) }),
        SwarmMagnet = Tool(HollowHunt.SwarmMagnet.Thing, static (gun, weapon, model) =>
        {
            // the swarm hangs before its holder, not in his face
            SceneObject middle = new("Swarm") { Position = new(0, .35f, 2.1f) };
            model.SceneObject.Add(middle);
            attrackObjectsSystem gathers = new()
            {
                mainPlayerWeaponSystem = gun, attractionEnabled = true, attractionApplyForce = false, attractionVelocity = 5, attractionRadius = 9,
                attractionPosition = middle.Transform, layerToSearch = GameLayers.Ground, layerToDamage = Loose, tagToLocate = [Carryable.Tag],
                increaseThrowForceSpeed = Grows, maxThrowForce = Hardest,
            };
            weapon.Add(gathers);
            Bind(gun, gathers.inputGrabObjects, gathers.inputReleaseToLaunchObject, gathers.inputHoldToLaunchObject);
            Work(weapon, model, gathers, Forces.Held, blue);
        }),
        CuttingBeam = Tool(HollowHunt.CuttingBeam.Thing, static (gun, weapon, model) =>
        {
            SceneObject sparks = new("Sparks") { new Burst { Seconds = 0, Puffs = [new(Sprays.Sparks, 0, 90)] } },
                smoke = new("Smoke") { new Burst { Seconds = 0, Puffs = [new(Sprays.GunSmoke, 0, 14)], Rises = true } };
            weaponLaser beam = new()
            {
                weaponManager = gun, layer = Firearm.Targets, laserDamage = 1.1f, useEnergyRate = .1f, amountEnergyUsed = 1, maxWidth = .022f, minWidth = .6f,
                pulseSpeed = 6, hitSparks = sparks, hitSmoke = smoke, laserLight = Glow(model, new(1, .3f, .2f), .7f),
            };
            model.Muzzle.SceneObject
                .Add(new SceneObject("Beam") { new LineRenderer { Material = new(Shader.Glowing) { Color = red } }, beam, sparks, smoke });
            Bind(gun, beam.enableWeaponLaser, beam.disableWeaponLaser, second: new BeamSwitch { beam = beam }.On(weapon).Turn);
            Work(weapon, model, beam, Forces.Beam, Color.Clear);
        }, rounds: 100, besides: 300),
        Flamethrower = Tool(HollowHunt.Flamethrower.Thing, static (gun, weapon, model) =>
        {
            Light light = new() { Color = new(1, .55f, .22f), Intensity = 9, Range = 11 };
            SceneObject flame = new("Flame")
            {
                new Burst { Seconds = 0, Puffs = [new(Sprays.FlameJet, 4, 150), new(Sprays.Embers, 0, 8)], Flash = light, Flickers = true },
                new SceneObject("Glow") { Position = new(0, 0, 1.6f), Parts = [light] }
            };
            flame.Active = false;
            model.Muzzle.SceneObject.Add(flame);
            flamethrowerWeapon burns = new() { weaponManager = gun, useEnergyRate = .1f, amountEnergyUsed = 1, useEventsOnWeaponStateChange = true };
            Scorching heat = new() { flame = flame, gun = gun };
            weapon.Add(burns);
            weapon.Add(heat);
            burns.eventOnWeaponEnabled.Add(heat.Begin);
            burns.eventOnWeaponDisabled.Add(heat.End);
            Bind(gun, burns.enableWeapon, burns.disableWeapon);
            Work(weapon, model, burns, Forces.Flame, Color.Clear);
        }, rounds: 100, besides: 200),
        HealingLamp = Tool(HollowHunt.HealingLamp.Thing, static (gun, weapon, model) =>
        {
            healerWeapon heals = new()
            {
                weaponManager = gun, layer = Firearm.Targets, useWithCharacters = true, useWithVehicles = true, healModeActive = true, canGatherHealth = true,
                canHeal = true, healRate = .1f, healtAmount = 1, canDamage = true, damageRate = .1f, damageAmount = 1,
            };
            weapon.Add(heals);
            Bind(gun, heals.downButtonAction, heals.upButtonAction, second: heals.changeMode);
            Work(weapon, model, heals, Forces.Healing, green);
        }, rounds: 60, besides: 120),
        HandLamp = Tool(HollowHunt.HandLamp.Thing, static (gun, weapon, model) =>
        {
            SceneObject light = new("Light")
            {
                new Light
                {
                    Kind = LightKind.Spot, Color = new(1, .93f, .78f), Intensity = 26, Range = 34, Angle = 52, InnerAngle = 18,
                    CastsShadows = true, Haze = .0015f
                }
            };
            model.Muzzle.SceneObject.Add(light);
            flashlight lamp = new()
            {
                weaponManager = gun, mainLight = light, useEnergyRate = 2, amountEnergyUsed = 1, useHighIntentity = true, highIntensityAmount = 70,
                useSound = true, turnOnSound = HollowHunt.HandLamp.Thing.Sounds.Use, turnOffSound = HollowHunt.HandLamp.Thing.Sounds.Use
            };
            weapon.Add(lamp);
            Bind(gun, lamp.changeFlashLightState);
            Second(gun, () => new() { lamp.setHighIntensity }, () => new() { lamp.setOriginalIntensity });
            gun.weaponSettings.useStopDrawAction = true;
            gun.weaponSettings.stopDrawAction.Add(lamp.setFlashlightState, false);
        }, Holds.Pistol, rounds: 100, besides: 100),
        PlasmaCutter = new(HollowHunt.PlasmaCutter.Thing, Holds.Pistol, static gun =>
        {
            gun.clipSize = 30;
            (gun.remainAmmo, gun.ammoName) = (90, "Plasma");
            gun.fireRate = .45f;
            gun.projectileWithAbility = true;
            gun.projectileSpeed = 70;
            gun.noImpactDisableTimer = 1.2f;
            gun.fireWeaponForward = false;
            gun.reloadTimeThirdPerson = gun.reloadTimeFirstPerson = 1.5f;
        })
        {
            Projectile = Rounds.Plasma, Shell = null, Flash = Effects.PlasmaFlash,
            Ability = static (gun, weapon, model) =>
            {
                var rotor = model.Transform.Piece("Rotor");
                SceneObject[] arcs = [.. Enumerable.Range(-1, 3)
                    .Select(place => new SceneObject("Arc of light") { Position = new(place * HollowHunt.PlasmaCutter.Apart, 0, .04f) })];
                rotor.SceneObject.Add(arcs);
                gun.weaponSettings.projectilePosition = [.. arcs.Select(arc => arc.Transform)];
                plasmaCutterSystem cutter = new() { mainRotor = rotor, useFixedVerticalHorizontalRotations = true, rotationSpeed = 4 };
                weapon.Add(cutter);
                Second(gun, () => new() { cutter.changeRotorRotation });
            },
        },
        Telephone = Tool(HollowHunt.Telephone.Thing, static (gun, weapon, model) =>
        {
            Camera eye = new() { FieldOfView = 48, Near = .12f, Far = 150, Target = new(384, 184), Order = -5 };
            SceneObject lens = new("Lens") { eye },
                screen = new("Screen")
                {
                    Position = HollowHunt.Telephone.Screen,
                    Parts = [new MeshRenderer { Mesh = glass, Material = new(Shader.Unlit) { Texture = eye.Target }, CastsShadows = false }]
                };
            SceneObject flash = new("Flash")
            {
                new Light { Kind = LightKind.Spot, Color = new(.95f, .97f, 1), Intensity = 60, Range = 16, Angle = 80, InnerAngle = 40 }
            };
            model.Muzzle.SceneObject.Add([lens, flash]);
            model.SceneObject.Add(screen);
            smartphoneDevice phone = new()
            {
                weaponManager = gun, smartphoneCamera = lens, smartphoneMainCamera = eye, smartphoneScreenCenter = screen, canMakePhotos = true,
                usePhotoSound = true, photoSound = Forces.Shutter, canUseFlash = true, cameraFlash = flash, canUseZoom = true, minZoomAmount = 9,
                maxZoomAmout = 48, zoomSpeed = 16, checkObjectFoundOnCapture = true, layerToCheckObjectFound = Loose, rayDistanceToCheckObjectFound = 60,
                useCapsuleRaycast = true, capsuleCastRadius = .3f,
            };
            weapon.Add(phone);
            Bind(gun, phone.takePhoto, second: phone.changeZoom);
            WhileDrawn(gun, phone.setSmartphoneState);
        }, Holds.Pistol, handling: Handling.Still with { Carried = new(.02f, -.17f, .34f), Aimed = .3f });

    public static readonly Firearm[] All = [GravityGun, VacuumGun, SwarmMagnet, CuttingBeam, Flamethrower, HealingLamp, HandLamp, PlasmaCutter, Telephone];

    static readonly Mesh glass = Pane();

    static Mesh Pane()
    {
        var half = HollowHunt.Telephone.ScreenSize / 2;
        return new MeshBuilder().Quad(new(-half.X, -half.Y, 0), new(-half.X, half.Y, 0), new(half.X, half.Y, 0), new(half.X, -half.Y, 0))
            .Build("Screen of a telephone");
    }

    /// <summary>Nothing flies out of it. What burns rounds has so many in the magazine and besides.</summary>
    static Firearm Tool(Thing thing, Action<playerWeaponSystem, SceneObject, ThingParts> ability, int hold = Holds.ShortGun, int rounds = 0, int besides = 0,
        Handling handling = null)
    {
        bool takesBoth = hold == Holds.ShortGun;
        return new(thing, hold, gun =>
        {
            gun.projectilePosition = [];
            gun.shootAProjectile = gun.useNoise = false;
            gun.shootSoundEffect = null;
            gun.weaponUsesAmmo = rounds > 0;
            gun.clipSize = Math.Max(rounds, 1);
            gun.remainAmmo = besides;
            gun.ammoName = thing.Name;
            gun.showWeaponAmmoTextInHUD = gun.showWeaponAmmoSliderInHUD = rounds > 0;
            gun.reloadTimeThirdPerson = gun.reloadTimeFirstPerson = 1.6f;
        })
        {
            Carriage = takesBoth ? Carriage.Belt : Carriage.Holster, Handling = handling ?? (takesBoth ? Handling.Steady : Handling.Still),
            Reticle = Reticle.Circle, Shell = null, Flash = null, Ability = ability, Manner = null
        };
    }

    /// <summary>What the trigger does, and the key for its other use.</summary>
    static void Bind(playerWeaponSystem gun, Action pressed, Action released = null, Action held = null, Action second = null)
    {
        var keys = gun.weaponSettings;
        keys.weaponWithAbility = keys.useDownButton = true;
        keys.useUpButton = released != null;
        keys.useHoldButton = held != null;
        keys.downButtonAction.Add(pressed);
        if (released != null) keys.upButtonAction.Add(released);
        if (held != null) keys.holdButtonAction.Add(held);
        if (second != null) Second(gun, () => new() { second });
    }

    static void Second(playerWeaponSystem gun, Func<EventList> pressed, Func<EventList> released = null)
    {
        var keys = gun.weaponSettings;
        (keys.useSecondaryActionOnDownPress, keys.secondaryActionOnDownPress) = (true, pressed());
        if (released != null) (keys.useSecondaryActionOnUpPress, keys.secondaryActionOnUpPress) = (true, released());
    }

    static void WhileDrawn(playerWeaponSystem gun, Action<bool> tell)
    {
        var keys = gun.weaponSettings;
        keys.useStartDrawAction = keys.useStopDrawAction = true;
        keys.startDrawAction.Add(tell, true);
        keys.stopDrawAction.Add(tell, false);
    }

    static Qorvel.Audio.AudioElementHolder Heard(SceneObject weapon, Sound sound)
    {
        Qorvel.Audio.AudioElementHolder voice = new() { audioElement = new() { clip = sound } };
        weapon.Add(voice);
        return voice;
    }

    static SceneObject Glow(ThingParts model, Color color, float brightness)
    {
        SceneObject light = new("Glow") { Position = new(0, 0, .08f), Parts = [new Light { Color = color, Intensity = brightness, Range = 3 }] };
        model.Muzzle.SceneObject.Add(light);
        return light;
    }

    /// <param name="bond">The colour of what binds it to a thing that it holds; clear for nothing.</param>
    static void Work(SceneObject weapon, ThingParts model, Behaviour tool, Sound hum, Color bond)
    {
        LineRenderer line = bond.A > 0 ? new() { Material = new(Shader.Glowing) { Color = bond }, StartWidth = .02f, EndWidth = .02f } : null;
        SoundSource voice = new() { Sound = hum, Loop = true, Volume = .7f, NearDistance = 1.5f, FarDistance = 30 };
        SceneObject part = new("At work") { voice };
        if (line != null) part.Add(line);
        weapon.Add(part);
        weapon.Add(new AtWork { tool = tool, muzzle = model.Muzzle, voice = voice, bond = line });
    }
}
