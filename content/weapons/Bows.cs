/*
 * Makes the bow that a hand holds, the firing settings for each kind of arrow, and the arrows that
 * fly. Make builds the bow and ties its string to the holder's events; For builds what one
 * character's bow needs for one kind, from common shot values that the kind then changes. The
 * projectile comes from Kind.Flying, which calls Fly once and keeps the result. Make and For both
 * number the kinds by their place in Kinds.
 */
namespace HollowHunt;

/// <summary>A bow to be held, and the arrows as they fly.</summary>
public static class Bows
{
    /// <summary>A kind of arrow: what it is, what it does, and how it burns.</summary>
    public sealed record Kind(Thing Thing, Action<weaponInfo> Settings, bool Burns = false)
    {
        /// <summary>What it leaves where it sticks.</summary>
        public Func<SceneObject> Lays { get; init; }

        /// <summary>As it flies. Made when first asked for: it shows the thing itself.</summary>
        public SceneObject Flying => field ??= Fly(this);
    }

    /// <summary>
    /// A kind's index here is its bowWeaponID: Make gives the bow the numbers 0 to 6, and For looks
    /// the number up, so moving an entry renumbers others. Flying has to stay lazy, because this
    /// array is filled before the static rod further down has its mesh.
    /// </summary>
    public static readonly Kind[] Kinds =
    [
        new(Arrows.Broadhead, shot => shot.projectileDamage = 55),
        new(Arrows.Burning, shot =>
        {
            shot.projectileDamage = 20;
            shot.damageTargetOverTime = true;
            // Six points every .6 seconds for 6 seconds make about ten steps, so some 60 points
            // come on top of the 20 of the hit.
            shot.damageOverTimeAmount = 6;
            shot.damageOverTimeRate = .6f;
            shot.damageOverTimeDuration = 6;
        }, Burns: true),
        new(Arrows.Bursting, shot =>
        {
            shot.projectileDamage = 15;
            shot.isExplosive = shot.useExplosionDelay = true;
            shot.explosionDelay = .7f;
            shot.explosionRadius = 3.2f;
            shot.explosionDamage = 70;
            (shot.explosionForce, shot.forceMode) = (6, ForceMode.Impulse);
            shot.pushCharacters = true;
            shot.impactParticles = Effects.SmallExplosion;
            shot.impactSoundEffect = Impacts.Explosion;
        }),
        new(Arrows.Roped, shot => shot.projectileDamage = 15) { Lays = ArrowLines.Rope }, new(Arrows.Lined,
            shot => shot.projectileDamage = 15) { Lays = ArrowLines.Line },
        new(Arrows.Sleeping, shot =>
        {
            shot.projectileDamage = 3;
            shot.sedateCharacters = true;
            shot.sedateDelay = .7f;
            shot.sedateDuration = 12;
        }),
        new(Arrows.Wailing, shot => shot.projectileDamage = 5) { Lays = Wail.Make },
    ];

    /// <summary>On hard ground and walls they break or fall.</summary>
    static readonly List<bowSystem.arrowSurfaceTypeInfo> surfaces = [.. from name in (string[])[nameof(Stuffing.Metal),
        nameof(Stuffing.Concrete)] select new bowSystem.arrowSurfaceTypeInfo { Name = name, isObstacle = true, arrowBounceOnSurface = true }];

    /// <summary>How hands know that it is a bow that they have.</summary>
    public const string Held = "Bow";

    /// <summary>With a string that can be pulled.</summary>
    public static SceneObject Make()
    {
        var bow = HuntingBow.Thing.Make();
        LineRenderer line = new()
        {
            InWorld = false, StartWidth = .0042f, EndWidth = .0042f, StartColor = new(.16f, .13f, .09f), EndColor = new(.16f, .13f, .09f)
        };
        SoundSource sound = new() { NearDistance = 1.5f, FarDistance = 40 };
        Bowstring bends = new() { line = line, sound = sound };
        // Firing goes to Loose, which frees the string, lets it swing and plays the sound. Ending
        // or cancelling an aim goes to LetDown, which only frees it from the fingers.
        bowHolderSystem holder = new()
        {
            canUseMultipleArrowType = true, bowWeaponIDList = [.. Enumerable.Range(0, Kinds.Length)],
            eventOnLoadArrow = { bends.Nock }, eventOnFireArrow = { bends.Loose }, eventOnEndAim = { bends.LetDown },
            eventOnCancelBowAction = { bends.LetDown },
        };
        foreach (var part in (Component[])[line, sound, bends, holder,
            new grabPhysicalObjectMeleeAttackSystem { weaponName = HuntingBow.Thing.Name, weaponInfoName = Held }]) bow.Add(part);
        return bow;
    }

    /// <summary>What a character's bow needs to know of a kind of arrow, and what fires it.</summary>
    /// <param name="from">Where it leaves the bow.</param>
    public static bowSystem.bowWeaponSystemInfo For(Kind kind, Transform from)
    {
        simpleWeaponSystem fires = new()
        {
            weaponProjectile = kind.Flying, layer = Firearm.Targets, targetToDamageLayer = Firearm.Targets, targetForScorchLayer = GameLayers.Ground,
            maxAmountOfPoolElementsOnWeapon = 12
        };
        weaponInfo shot = fires.weaponSettings = new()
        {
            Name = kind.Thing.Name, weaponUsesAmmo = false, projectilesPerShoot = 1, fireRate = .05f, shootAProjectile = true, projectileSpeed = 48,
            projectilePosition = [from], useInfiniteRaycastDistance = true, useRaycastCheckingOnRigidbody = true, useGraivtyOnImpact = true,
            useDisableTimer = true, noImpactDisableTimer = 8, impactDisableTimer = .4f, scorchRayCastDistance = 1, impactForceApplied = 1.5f,
            forceMode = ForceMode.Impulse, useNoise = true, useNoiseDetection = true, noiseRadius = 5, noiseDetectionLayer = 1 << GameLayers.Hunters,
            noiseDecibels = 30, useNoiseMesh = false,
        };
        // Runs after the common values, so the kind has the last word. It changes the same object
        // that fires.weaponSettings holds, so the weapon sees it.
        kind.Settings(shot);
        new SceneObject(kind.Thing.Name) { fires };
        // Kinds that lay something skip the surface check, so the list of metal and concrete
        // counts for the others only. A kind that is not in Kinds would get the number -1.
        return new()
        {
            Name = kind.Thing.Name, bowWeaponID = Array.IndexOf(Kinds, kind), mainSimpleWeaponSystem = fires, bowIcon = Photographs.Of(kind.Thing),
            checkSurfaceTypeDetected = kind.Lays is null, arrowSurfaceTypeInfoList = surfaces,
            // half a second at full draw, and it flies as far and hits as hard as it can
            usePullBowMultipliers = true, initialPullBowForceRateMultiplier = 3, pullBowForceRateMultiplier = .25f, pullBowDamageRateMultiplier = .5f,
            maxPullBowDamageRateMultiplier = 1.5f,
        };
    }

    static SceneObject Fly(Kind kind)
    {
        arrowProjectile arrow = new()
        {
            useGravityOnArrow = false, gravityForceDownAmount = 6, gravityForceRotationSpeed = 8, attachProjectileToSurfaceOffset = .22f,
            offsetOnCharacterBodyParent = .16f, adjustToSurfaceSpeed = .1f
        };
        projectileSystem flight = new()
        {
            useEventOnImpact = true, sendObjectDetectedOnImpactEvent = true, objectDetectedOnImpactEvent = { arrow.checkObjectDetected },
            disableProjectileMeshOnImpact = false
        };
        // The solid rod sits apart from the shaft that is seen, and its collider starts switched
        // off; the arrow sets out with the small trigger sphere below.
        SceneObject shaft = new("Shaft") { kind.Thing.Make() }, loose = new("Loose") { new MeshCollider { Mesh = rod, Convex = true, Enabled = false } };
        if (kind.Burns) shaft.Add(Flame());
        SceneObject flying = new(kind.Thing.Name)
        {
            flight, arrow, new Body { Mass = kind.Thing.Weight, UseGravity = false, Smooth = true },
            new SphereCollider { Radius = .012f, IsTrigger = true }, shaft, loose,
            new SceneObject("Wake")
            {
                Position = new(0, 0, -Arrows.Notch),
                Parts = [new TrailRenderer
                {
                    Time = .1f, StartWidth = .012f, EndWidth = .002f, LeastStep = .3f, StartColor = new(1, 1, 1, .22f), EndColor = new(1, 1, 1, 0)
                }]
            },
            Explosives.Sound(), new LeftArrow(),
        };
        if (kind.Lays is not { } lays) return flying;

        // Flying keeps what is built here, so lays() runs once for a kind and not at each shot.
        // The reel then hears of the same impacts as arrow.checkObjectDetected.
        ArrowLines.Reel reel = new() { laid = lays() };
        flying.Add(reel);
        flight.objectDetectedOnImpactEvent.Add(reel.Lay);
        return flying;
    }

    /// <summary>What nobody pulls out is gone after some minutes.</summary>
    sealed class LeftArrow : Behaviour
    {
        const float Stays = 150;

        float since;

        /// <summary>
        /// An arrow that is switched off and on again starts from zero; without this it would carry
        /// over its old time and vanish early.
        /// </summary>
        protected override void OnEnable() => since = 0;

        protected override void OnFrame()
        {
            // Counts from when the arrow was enabled, its flight included, and ends it after two
            // and a half minutes.
            if ((since += Time.FrameTime) > Stays) Get<projectileSystem>().destroyProjectile();
        }
    }

    /// <summary>
    /// Reaches from the notch behind the origin to the tip before it: with a notch at .3 and a tip
    /// at .5, the middle is at .1 and the length .8, so it runs from -.3 to .5.
    /// </summary>
    static readonly Mesh rod = new MeshBuilder().Box(new(0, 0, (Arrows.Tip - Arrows.Notch) / 2), new(.014f, .014f, Arrows.Tip + Arrows.Notch))
        .Build("Arrow that fell");

    /// <summary>
    /// Each call makes a new flame with its own light, so a caller may place and destroy it without
    /// touching another. The light is both a part of the object and what the burst flickers.
    /// </summary>
    internal static SceneObject Flame()
    {
        Light glow = new() { Color = new(1, .56f, .24f), Intensity = 2.5f, Range = 5 };
        return new("Flame")
        {
            new Burst { Seconds = 0, Puffs = [new(Sprays.SmallFlames, 2, 40), new(Sprays.Embers, 0, 3)], Flash = glow, Flickers = true, Rises = true }, glow
        };
    }
}
