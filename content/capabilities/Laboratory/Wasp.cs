/*
 * Builds a flying turret and gives it to a character. Give hangs a place beside him, adds a
 * flyingTurretSystem that takes Template as its prefab, and adds the WaspCall which the first key
 * uses; the second key switches manual fire on while held and off when released. Make assembles
 * the machine once: a root that follows, a trigger that finds targets, and a craft with weapon,
 * health and moving parts. Its systems talk through events: firing, spotting, losing targets and
 * dying call methods of Hovering, and damage tells the target finder who did it.
 */
namespace HollowHunt;

/// <summary>A machine that flies beside whoever has called it, keeps monsters from him, and stings where he wants it to.</summary>
static class Wasp
{
    /// <summary>Left behind his shoulder, where it hides neither what he aims at nor what he shoots.</summary>
    static readonly Vector3 beside = new(-.75f, .95f, -.1f);

    /// <summary>
    /// These keys look up components on the character when pressed, so they need one who has been
    /// through Give.
    /// </summary>
    public static KeyAction[] Keys =>
    [
        new("Call the wasp or send it away", KeyCode.F12) { Pressed = c => new() { c.SceneObject.Get<WaspCall>().CallOrSendAway } },
        new("Have the wasp sting there", KeyCode.Mouse2)
        {
            During = While.FreeHands,
            Held = c => new() { { Of(c).enableOrDisableManualFireOnTurret, true } },
            Released = c => new() { { Of(c).enableOrDisableManualFireOnTurret, false } }
        },
    ];

    static flyingTurretSystem Of(playerComponentsManager character) => character.SceneObject.Get<flyingTurretSystem>();

    public static void Give(playerComponentsManager character)
    {
        // As a child of the character the place turns with him, so the offset stays to his left,
        // slightly behind and near shoulder height whichever way he faces.
        SceneObject place = new("Place of the wasp") { Position = beside };
        character.SceneObject.Add(place);
        character.Add(new flyingTurretSystem
        {
            flyingTurretObjectPrefab = Template, objectToFollow = place.Transform, manualFireInputEnabled = true,
            currentCameraTransformDirection = character.mainPlayerCamera.lookTransform,
            reactivateAutoShootAfterDelay = true, delayToReactivateAutoShoot = 2,
        });
        character.Add(new WaspCall());
    }

    /// <summary>
    /// One instance of each material serves all wasps, so changing a colour at run time would
    /// change it on each of them.
    /// </summary>
    static readonly Material
        amber = new() { Surface = SurfaceKind.Metal, Color = new(.9f, .52f, .08f), Shine = .55f, Wear = .25f },
        black = new() { Surface = SurfaceKind.Metal, Color = new(.06f, .06f, .07f), Shine = .6f, Wear = .2f },
        blur = new(Shader.LitTransparent) { Color = new(.75f, .8f, .85f, .16f) };

    static readonly ThingSounds sting = Gunfire.Of("Wasp", 190, 3400, .45f, 2300, 14);

    /// <summary>
    /// Static fields are set in the order they are written, and Make uses the materials and the
    /// sting sound. Moved above them, this line would build a wasp from nulls. Targets may stand
    /// further down because it is a constant.
    /// </summary>
    static readonly SceneObject Template = Make();

    /// <summary>What its owner pulls along stands on the ground beside him; the machine hangs a metre above that, where its eye is.</summary>
    static SceneObject Make()
    {
        Light lamp = new() { Kind = LightKind.Spot, Color = new(1, .8f, .5f), Intensity = 9, Range = 16, Angle = 44, InnerAngle = 14 };
        LensFlare glare = new() { Strength = .6f, Width = .12f };
        SceneObject sight = new("Sight")
            {
                new LineRenderer { Material = new(Shader.Glowing) { Color = new(1.6f, .1f, .05f, .5f) } },
                new simpleLaserObjectDetectorSystem { obstacleLayermask = Targets, maxWidth = .008f, minWidth = .5f, pulseSpeed = 3 }
            },
            muzzle = new("Muzzle") { Position = new(0, 0, .17f) },
            eye = new("Eye")
            {
                Position = new(0, .01f, .05f),
                Parts = [lamp, sight, new SceneObject("Glare") { Position = new(0, 0, .07f), Parts = [glare] },
                     Part("Lens", at => at.Ball(Stuffs.Glow(new(2.2f, .9f, .2f)), new(0, 0, .03f), new(.06f), 10))]
            },
            barrel = Part("Sting", at => at.Tube(Stuffs.Steel, new(0, 0, -.05f), new(0, 0, .16f), .011f, .007f, 8), muzzle),
            sheath = new("Sheath") { Position = new(0, -.06f, .02f), Parts = [barrel] },
            head = new("Head")
            {
                Position = new(0, -.01f, .12f),
                Parts = [Part("Skull", at => at.Ball(black, default, new(.13f, .11f, .12f), 12)), eye, sheath]
            },
            body = new("Body")
            {
                Part("Thorax", at => at.Ball(black, default, new(.16f, .14f, .2f), 12)),
                Part("Abdomen", at =>
                {
                    at.Ball(amber, new(0, -.04f, -.2f), new(.17f, .16f, .27f), 14);
                    // Three bands around the abdomen, whose middle lies at z -.2. A band runs from
                    // along - .01 to along + .015 behind that middle, and Around gives the radius
                    // at both ends so that it hugs the curve. For .06 it goes from z -.25 to -.275
                    // and narrows from about .083 to .074. Offsets beyond .135, half the abdomen's
                    // length, would put a negative number under the root and give NaN.
                    foreach (float along in (float[])[-.05f, .005f, .06f])
                        at.Tube(black, new(0, -.04f, -.19f - along), new(0, -.04f, -.215f - along), Around(along - .01f), Around(along + .015f), 16);
                    at.Tube(black, new(0, -.05f, -.32f), new(0, -.08f, -.39f), .02f, .002f, 8);
                }),
                Fan(-1), Fan(1)
            },
            turns = new("Turns") { body, head };

        // Three sources, so that shots and calls, the wings and the joints can be heard at once
        // and at their own distances. The joints loop from the start at volume 0, and Hovering
        // holds all three.
        SoundSource voice = new() { NearDistance = 3, FarDistance = 60 },
            wings = new() { Sound = Rotors.Wings, Loop = true, PlayOnStart = true, NearDistance = 1, FarDistance = 22 },
            joints = new() { Sound = Rotors.Joints, Loop = true, PlayOnStart = true, Volume = 0, NearDistance = 1, FarDistance = 16 };
        // The name Sting ties the track to the barrel, and the clip's name Out is what comesOut
        // asks for; renaming one side breaks the link.
        ClipPlayer slides = new() { Clips = [new("Out", .22f) { Tracks = [new("Sting") { Position = [(0, default), (.22f, new(0, 0, .11f))] }] }] };
        simpleAnimationSystem comesOut = new() { animationName = "Out", mainAnimation = slides };
        // The barrel begins .11 back in its sheath, the same length the clip moves it forward in
        // .22 seconds.
        barrel.Transform.LocalPosition = new(0, 0, -.11f);
        sheath.Add(slides);
        sheath.Add(comesOut);

        Hovering hovers = new() { body = body.Transform, turns = turns.Transform, wings = wings, joints = joints, voice = voice,
            lamp = lamp, glare = glare, sight = sight };
        // The weapon looks along the eye but lets its rounds go at the muzzle. The turret refers
        // to it by the name Sting, in its list and as its default, so the three names must stay
        // alike.
        simpleWeaponSystem fires = new()
        {
            layer = Targets, targetToDamageLayer = Targets, targetForScorchLayer = GameLayers.Ground, weaponProjectile = Rounds.Slug,
            mainCameraTransform = eye.Transform, weaponsEffectsSource = voice, sendProjectileEventOnFire = true,
            weaponSettings = new()
            {
                Name = "Sting", projectilesPerShoot = 1, fireRate = .1f, shootAProjectile = true, projectileSpeed = 170, projectileDamage = 7,
                weaponUsesAmmo = false,
                useDisableTimer = true, noImpactDisableTimer = 2, impactDisableTimer = .1f, projectilePosition = [muzzle.Transform],
                shootSoundEffect = sting.Use, shootParticles = Effects.SilencedPuff, damageCanBeBlocked = true, scorchRayCastDistance = 1,
            },
        };
        fires.projectileEventOnFire.Add(hovers.Kick);

        // This sphere is handed to finds as its field of view and put on a child of its own, on
        // the Lookout layer, apart from the small collider that stands for the hull.
        SphereCollider around = new() { Radius = 16, IsTrigger = true };
        // Hunters alone are looked for, but the ray that checks the view also meets Ground, so
        // that terrain between eye and target counts.
        manageAITarget finds = new()
        {
            rayCastPosition = eye.Transform, fovTrigger = around, layerToCheckTargets = 1 << GameLayers.Hunters, layerToCheckRaycastToViewTarget = Targets,
            ignoreVisionRangeActive = true, useEventsOnSpotted = true,
        };
        finds.eventOnSpotted.Add(hovers.Watch, true);
        finds.eventOnNoTargetsToAttack.Add(hovers.CalmDown);
        AITurret turret = new()
        {
            layer = Targets, rotationSpeed = 9, overrideRotationSpeed = 14, raycastPositionRotationSpeed = 18, rayCastPosition = eye.Transform,
            useCustomInputCameraDirection = true,
            rotatingBase = turns.Transform, head = head.Transform, locatedEnemy = Rotors.Found, audioSource = voice, defaultWeaponActiveName = "Sting",
            forceAmountToPieces = 130, fadePiecesSpeed = 7,
            turretWeaponInfoList =
            [
                new()
                {
                    // The wait of .7 seconds before the first shot is longer than the .22 the
                    // barrel needs to slide out, so it doesn't fire from within the sheath.
                    Name = "Sting", fireRate = .32f, useWaitTimeToStartShootAfterActivation = true, waitTimeToStartShootAfterActivation = .7f,
                    mainSimpleWeaponSystem = fires, weaponActivationAnimationSystem = comesOut,
                }
            ],
        };
        health life = new() { objectIsCharacter = false, healthAmount = 45 };
        life.deadFuncionCall.Add(hovers.Fall);
        life.deadFuncionCall.Add(turret.setDeathState);
        // Without this flag set, the listener added next would be of no use; it passes on whoever
        // did the damage, so an attacker can be noticed by the blow itself.
        life.useEventOnDamageWithAttacker = true;
        life.eventOnDamageWithAttacker.Add(finds.checkShootOrigin);

        // The craft lies on Armor, a layer that Targets does not name, and its body is kinematic,
        // so physics doesn't pull it down while it hovers.
        SceneObject craft = new("Craft")
        {
            Position = new(0, 1, 0), Layer = GameLayers.Armor,
            Parts = [new SphereCollider { Radius = .2f }, new Body { IsKinematic = true }, life, fires, voice, hovers, turns,
                new SceneObject("Wings") { wings }, new SceneObject("Joints") { joints }]
        };
        // The root follows in position but not in rotation, which leaves the turning to the
        // turret's own base and head.
        return new("Wasp")
        {
            new Body { IsKinematic = true }, new followObjectPositionUpdateSystem { followRotation = false },
            new characterFactionManager { factionName = Factions.Survivors }, new SparesThePeaceful { eyes = finds }, finds, turret,
            new SceneObject("Around") { Layer = GameLayers.Lookout, Parts = [around] }, craft,
        };
    }

    /// <summary>
    /// One mask for laser, weapon, turret and view, so that they agree on what stops them. Ground
    /// is a mask already, Hunters a layer number that must be shifted.
    /// </summary>
    const int Targets = GameLayers.Ground | 1 << GameLayers.Hunters;

    /// <summary>
    /// Builds with a Site of its own and takes over nothing but meshes and materials, in new
    /// objects that cast no shadows. Colliders or places which the Site gave its objects are lost,
    /// so shapes must be placed by the coordinates in build.
    /// </summary>
    static SceneObject Part(string name, Action<Site> build, params EngineObject[] parts)
    {
        Site own = new();
        build(own);
        SceneObject part = new(name) { Parts = parts };
        foreach (var seen in own.Finish().SelectMany(made => made.GetAllBelow<MeshRenderer>()).ToArray())
            part.Add(new SceneObject(name) { new MeshRenderer { Mesh = seen.Mesh, Material = seen.Material, CastsShadows = false } });
        return part;
    }

    /// <summary>A little more than the radius of its abdomen, so far from the middle of that.</summary>
    static float Around(float along) => .087f * MathF.Sqrt(1 - along * along / (.135f * .135f)) + .002f;

    /// <summary>A ring on an arm, and what turns in it.</summary>
    static SceneObject Fan(int side)
    {
        // The ring is drawn as 16 straight pieces of 22.5 degrees each. The last one ends at
        // Corner(16), a full turn and so the same point as Corner(0), which closes it.
        const float wide = .13f;
        const int corners = 16;
        return new("Fan")
        {
            Position = new(side * .24f, .07f, -.02f),
            Parts =
            [
                Part("Ring", at =>
                {
                    // The arm reaches inwards from the ring: with side 1 it ends at .24 - .2 = .04
                    // from the middle of the body, within the thorax. The sign of side mirrors it,
                    // and also makes the two blades turn against each other.
                    at.Tube(black, new(-side * .2f, -.05f, 0), new(-side * wide, 0, 0), .012f, sides: 6)
                        .Tube(blur, new(0, -.002f, 0), new(0, .002f, 0), wide * .95f, sides: 20);
                    for (int i = 0; i < corners; i++) at.Tube(amber, Corner(i), Corner(i + 1), .013f, sides: 6);

                    static Vector3 Corner(int i) => new(MathF.Sin(i * MathF.Tau / corners) * wide, 0, MathF.Cos(i * MathF.Tau / corners) * wide);
                }),
                Part("Blades", at => at.Box(black, default, new(wide * 1.85f, .005f, .022f)), new rotateObjects { direccion = new(0, side, 0), speed = 2100 })
            ]
        };
    }
}
