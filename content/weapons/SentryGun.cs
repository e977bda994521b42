/*
 * Builds a sentry gun out of code: shell gives the model in named pieces, and the private Make
 * hangs lamp, beam, sounds, weapon, senses, turret and life on it and ties them together by
 * reference. Those parts then do the work: manageAITarget finds somebody, AITurret turns the
 * pieces and uses simpleWeaponSystem to fire, and SentryMood shows what goes on. MakeFriend adds
 * what is needed to carry the gun, while a hostile one gets its hacking panel from BeHacked.
 * Pieces, weapon and some callbacks are found by name, so names have to agree across the code.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A gun on three legs that guards a place. It looks around, notices, warns and fires; it can be hacked, switched off and shot to pieces.</summary>
public static class SentryGun
{
    public const string Name = "Sentry gun";

    /// <summary>What is looked at to take it up or to take control of it, whichever side it is on.</summary>
    public const string Handle = "Handle";

    /// <summary>Metres and degrees that it sees well, and metres to where it only has a suspicion.</summary>
    const float Sees = 15, View = 76, Suspects = 26;

    /// <summary>
    /// Height at which the turning part sits on the legs. The column ends .04 below it, the turning
    /// disc begins .02 below it, and Turns has its pivot here.
    /// </summary>
    const float Table = .92f;

    static readonly Finish paint = Finish.Painted(new(.13f, .145f, .15f), .35f), stripe = Finish.Painted(new(.72f, .5f, .06f), .3f),
        iron = Finish.Blued, rubber = Finish.Rubber;

    /// <summary>About this the barrel rises, and there the lens sits on it.</summary>
    static readonly Vector3 axle = new(0, 1.2f, 0), lens = new(0, .15f, .2f);

    static readonly Thing shell = new(Name)
    {
        Scale = 1.1f,
        Shape = static gun =>
        {
            var legs = gun.Piece("Legs", paint);
            legs.Add(paint, Cone(new(0, .62f, 0), new(0, Table - .04f, 0), .09f, .12f, .015f));
            for (int i = 0; i < 3; i++)
            {
                // Half a step of offset gives 60, 180 and 300 degrees, so one leg points straight
                // back and two stand in front. For i = 0, sin is .866 and cos .5, which puts the
                // leg's lower end at x .40 and z .23.
                var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / 3);
                legs.Add(paint, Limb(new(sin * .07f, .72f, cos * .07f), new(sin * .46f, .04f, cos * .46f), .034f, .024f));
            }
            var feet = gun.Piece("Feet", rubber, grain: .6f);
            for (int i = 0; i < 3; i++)
            {
                var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / 3);
                feet.Add(rubber, Cone(new(sin * .47f, 0, cos * .47f), new(sin * .46f, .05f, cos * .46f), .06f, .04f, .012f));
            }

            Vector3 middle = new(0, Table, 0);
            var turns = gun.Piece("Turns", paint, middle);
            turns.Add(paint, Cone(new(0, Table - .02f, 0), new(0, Table + .05f, 0), .15f, .15f, .012f));
            turns.BothSides(side => side.Add(paint, Block(new(-.15f, 1.08f, 0), new(.035f, .32f, .2f), .012f)));

            var head = gun.Piece("Turns/Head", paint, axle);
            head.Add(paint, Block(axle + new Vector3(0, .02f, -.02f), new(.23f, .2f, .46f), .03f),
                Block(axle + new Vector3(0, .14f, .06f), new(.15f, .09f, .26f), .025f), Block(axle + new Vector3(-.2f, 0, -.06f), new(.14f, .2f, .26f), .03f));
            // Larger than the head's block by .008 in width and height, so it stands out by .004
            // on each side and isn't hidden in it.
            gun.Piece("Turns/Head/Stripe", stripe, axle, .6f).Add(stripe, Block(axle + new Vector3(0, .02f, .1f), new(.238f, .208f, .07f), .03f));
            var barrel = gun.Piece("Turns/Head/Barrel", iron, axle, .5f);
            barrel.Add(iron, Cone(axle + new Vector3(0, 0, .18f), axle + new Vector3(0, 0, .5f), .042f, .036f, .005f),
                Cone(axle + new Vector3(0, 0, .4f), axle + new Vector3(0, 0, .78f), .02f, .018f, .003f),
                Cone(axle + new Vector3(0, 0, .7f), axle + new Vector3(0, 0, .79f), .028f, .03f, .003f));
        },
    };

    static readonly ThingSounds shots = Gunfire.Of(Name, 150, 2500, .5f, 1500, 21);

    /// <summary>One that guards a place against everybody.</summary>
    public static SceneObject Make() => Make(isFriend: false);

    /// <summary>One on the side of the survivors. Whoever needs it elsewhere carries it there.</summary>
    public static SceneObject MakeFriend()
    {
        var gun = Make(isFriend: true).CanBeTaken(Impacts.Metal);
        gun.Transform.Find(Handle).SceneObject.Add(new grabObjectParent { objectToGrab = gun });
        // the line goes round the gun, not round all that it sees
        var (marked, mood) = (gun.Get<outlineObjectSystem>(), gun.Get<SentryMood>());
        (marked.useMeshesToIgnore, marked.meshesToIgnore) = (true, [mood.cone.Transform, mood.sight.Transform]);
        return gun;
    }

    /// <summary>
    /// Parts that refer to one another are made first and put into the gun at the end. What needs
    /// the finished gun, such as ahead.parent, the hacking panel and the life bar, can only follow
    /// after that. isFriend sets tag, layer and faction, and decides whether the gun can be hacked.
    /// </summary>
    static SceneObject Make(bool isFriend)
    {
        var model = shell.Make();
        Transform turns = model.Transform.Piece("Turns"), head = turns.Piece("Head");
        // While the gun lives, SentryMood.Shine sets colour and intensity anew in each frame, from
        // the same 7 as here, so a different brightness has to be set there too. Range and angles
        // stay as they are.
        Light lamp = new() { Kind = LightKind.Spot, Intensity = 7, Range = Sees, Angle = 40, InnerAngle = 12 };
        LensFlare glare = new() { Width = .1f, Strength = .8f };
        // Measured from the head's pivot, which is axle: the barrel ends at z .79, and the muzzle
        // lies .01 before it.
        SceneObject eye = new("Eye") { Position = lens, Parts = [lamp] }, muzzle = new("Muzzle") { Position = new(0, 0, .8f) },
            sight = new("Sight")
            {
                Position = lens, Parts =
                [
                    new LineRenderer { Material = new(Shader.Glowing) { Color = new(1.8f, .08f, .04f, .5f) } },
                    new simpleLaserObjectDetectorSystem { obstacleLayermask = Firearm.Targets, maxWidth = .012f, minWidth = .5f, pulseSpeed = 3 }
                ],
            };
        // Lens and Ring share it. On start SentryMood looks for this shader together with those
        // two names and gives its gun a copy, so neither may be changed here alone.
        Material glass = new(Shader.Unlit) { Color = Color.Black };
        foreach (var part in (SceneObject[])[eye, muzzle, sight, Shines("Lens", glass, at => at.Ball(glass, lens, new(.1f, .07f, .07f), 12), glare)])
            head.SceneObject.Add(part);
        turns.SceneObject.Add(Shines("Ring", glass, at => at.Tube(glass, new(0, .012f, 0), new(0, .032f, 0), .158f, sides: 28)));
        var cone = ViewCone.Give(turns.SceneObject, Sees, View, Table);

        SoundSource voice = new() { NearDistance = 5, FarDistance = 90 },
            motor = new() { Sound = Sentries.Turns, Loop = true, PlayOnStart = true, NearDistance = 1.5f, FarDistance = 22 };
        CapsuleCollider felt = new() { Radius = .24f, Height = 1.45f, Center = new(0, .72f, 0) };
        // One shot at a time with a damage of 4: a full clip of 24 deals 96 if every shot hits,
        // then comes a reload of 2.4 seconds. The 100000 rounds in reserve are enough for more
        // than 4000 clips.
        simpleWeaponSystem fires = new()
        {
            layer = Firearm.Targets, targetToDamageLayer = Firearm.Targets, targetForScorchLayer = GameLayers.Ground, weaponProjectile = Rounds.Slug,
            mainCameraTransform = eye.Transform, playerCollider = felt, weaponsEffectsSource = voice,
            weaponSettings = new()
            {
                Name = Name, projectilesPerShoot = 1, fireRate = .08f, shootAProjectile = true, projectileDamage = 4,
                // also whoever stands beside its barrel
                useRayCastShoot = true, useFakeProjectileTrails = true,
                clipSize = 24, remainAmmo = 100000, autoReloadWhenClipEmpty = true, reloadDelayThirdPerson = 2.4f, reloadSoundEffect = Sentries.Loads,
                useProjectileSpread = true, thirdPersonSpreadAmountAiming = 2.2f, impactForceApplied = 3, forceMode = ForceMode.Impulse,
                useDisableTimer = true, noImpactDisableTimer = 2, impactDisableTimer = .1f, projectilePosition = [muzzle.Transform],
                shootSoundEffect = shots.Use, shootParticles = Effects.QuickMuzzleFlash, damageCanBeBlocked = true, scorchRayCastDistance = 1,
            },
        };

        SphereCollider around = new() { Radius = Sees, IsTrigger = true };
        // The two methods are given as text, so whoever renames checkSuspect or cancelCheckSuspect
        // has to change it here as well. They are meant for the gun, which becomes parent further
        // down, once it exists.
        checkCollisionType ahead = new()
        {
            onTriggerEnter = true, onTriggerExit = true, onTriggerEnterFunctionName = "checkSuspect", onTriggerExitFunctionName = "cancelCheckSuspect",
        };
        // Hangs on Turns, so it sweeps with the gaze. The centre lies at half its length, 13, so
        // the box begins at the pivot and ends 26 ahead of it.
        turns.SceneObject.Add(new SceneObject("Far ahead")
        {
            Layer = GameLayers.Guard, Parts = [new BoxCollider { IsTrigger = true, Center = new(0, 0, Suspects / 2), Size = new(9, 3, Suspects) }, ahead]
        });
        manageAITarget finds = new()
        {
            rayCastPosition = eye.Transform, fovTrigger = around, viewTrigger = ahead, layerToCheckTargets = Bodies,
            layerToCheckRaycastToViewTarget = GameLayers.Ground | Bodies, layerMask = GameLayers.Ground | Bodies,
            // walls hide somebody however near they are
            checkIfTargetIsPhysicallyVisibleRadius = 0,
            // one can come up to it from behind
            visionRange = View, minDistanceToAdquireTarget = .6f, timeToCheckSuspect = 1.1f, timeToLoseHiddenTarget = 3.5f, timeToSpareRevived = 7,
            extraFieldOfViewRadiusOnSpot = 6,
            alertFactionOnSpotted = true, alertFactionRadius = 14, factionToChangeName = Factions.FriendlySentries,
        };
        Body body = new() { IsKinematic = true, Mass = 16 };
        AITurret turret = new()
        {
            mainRigidbody = body,
            layer = Firearm.Targets, rotationSpeed = 6, overrideRotationSpeed = 8, raycastPositionRotationSpeed = 14, useCustomInputCameraDirection = true,
            rayCastPosition = eye.Transform, rotatingBase = turns, head = head, defaultWeaponActiveName = Name,
            forceAmountToPieces = 220, fadePiecesSpeed = 7, heightOverGround = 0, layerForGravity = GameLayers.Ground,
            turretWeaponInfoList =
            [
                // its voice and its light come first
                new() { Name = Name, fireRate = .15f, useWaitTimeToStartShootAfterActivation = true, waitTimeToStartShootAfterActivation = .9f,
                    mainSimpleWeaponSystem = fires }
            ],
        };
        SentryMood mood = new()
        {
            turret = turret, finds = finds, fires = fires, lamp = lamp, glare = glare, glass = glass, sight = sight, cone = cone, voice = voice, motor = motor
        };
        health life = new() { objectIsCharacter = false, healthAmount = 110, useEventOnDamageWithAttacker = true, placeToShoot = head };
        // Whoever hits it is reported to manageAITarget, so it can learn of somebody whom it
        // hasn't seen.
        life.eventOnDamageWithAttacker.Add(finds.checkShootOrigin);

        SceneObject gun = new(Name)
        {
            Tag = isFriend ? "friend" : "enemy", Layer = SentryMood.LayerOf(isFriend),
            Parts =
            [
                body, felt, life, ImpactSurfaces.Of(Stuffing.Metal, moves: true), fires,
                new characterFactionManager { factionName = isFriend ? Factions.FriendlySentries : Factions.Sentries },
                finds, turret, mood, new SparesThePeaceful { eyes = finds }, model, voice, new SceneObject("Motor") { motor },
                new SceneObject(Handle)
                {
                    Layer = GameLayers.Knobs, Position = new(0, 1.15f, 0),
                    Parts = [new Body { IsKinematic = true, Collides = false }, new SphereCollider { Radius = .5f }]
                },
                new SceneObject("Around") { Layer = GameLayers.Guard, Position = new(0, 1, 0), Parts = [around] },
            ],
        };
        ahead.parent = gun;
        // whoever hacks it is let go before it falls apart
        if (!isFriend) life.deadFuncionCall.Add(BeHacked(gun, finds).cancelUseElectronicDevice);
        // Light and beam go out before the gun falls apart. Once turret.dead is set,
        // SentryMood.OnFrame returns at once, so it doesn't light up again what Break has put out.
        life.deadFuncionCall.Add(mood.Break);
        life.deadFuncionCall.Add(turret.setDeathState);
        LifeBar.Show(gun, Name, 1.75f);
        finds.characterStateIconManager = Thoughts.Show(gun, 2.2f);
        return gun;
    }

    /// <summary>
    /// Characters and Hunters are layer numbers and become bits here, while GameLayers.Ground is
    /// used as a mask already; numbers 8 and 9 would give 256 + 512 = 768. The layers of both sides
    /// are in it, so it still fits a gun that has changed sides.
    /// </summary>
    const int Bodies = 1 << GameLayers.Characters | 1 << GameLayers.Hunters;

    /// <summary>
    /// Builds glass in a Site of its own, keeps only the meshes and shows them in the material
    /// given. build has to measure from the piece that the result is hung on. The children bear the
    /// name as well, since SentryMood.OnStart looks at the object that has the renderer.
    /// </summary>
    static SceneObject Shines(string name, Material glass, Action<Site> build, params EngineObject[] parts)
    {
        Site own = new();
        build(own);
        SceneObject part = new(name) { Parts = parts };
        foreach (var seen in own.Finish().SelectMany(made => made.GetAllBelow<MeshRenderer>()).ToArray())
            part.Add(new SceneObject(name) { new MeshRenderer { Mesh = seen.Mesh, Material = glass, CastsShadows = false } });
        return part;
    }

    /// <summary>On its column is a panel, which doesn't turn with it.</summary>
    static electronicDevice BeHacked(SceneObject gun, manageAITarget finds)
    {
        enemyHackPanel panel = new() { startHackFunction = new() { finds.activateHack } };
        electronicDevice device = new() { useMoveCameraToDevice = true };
        var prompt = Usable.Prompt(Name, "Hack", "Leave");
        device.TellsWayBack(prompt);
        device.eventOnStartUsingDevice.Add(panel.activateHackPanel, true);
        device.eventOnStopUsingDevice.Add(panel.activateHackPanel, false);
        // whoever hacks reads how it went before he looks up
        eventInfoSystem end = new() { eventInfoList = [new() { delayToActivate = 1.2f, eventToUse = new() { device.cancelUseElectronicDevice } }] };
        // Either result is first told to manageAITarget and then starts the wait, after which the
        // device is left; without the second call the player would stay at the panel until he
        // leaves by himself.
        panel.correctHackedlyFunction = new() { finds.setCorrectlyHackedState, end.activateActionEventInfoList };
        panel.incorrectlyHackedFunction = new() { finds.setIncorrectlyHackedState, end.activateActionEventInfoList };
        // It is reached from behind: with the centres added up, the box spans z from -1.35 to
        // -.05, height from .1 to 1.7, and .6 to each side.
        SceneObject handle = new("Hack")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable, Position = new(0, 1.1f, -.1f),
            Parts =
            [
                new BoxCollider { IsTrigger = true, Center = new(0, -.2f, -.6f), Size = new(1.2f, 1.6f, 1.3f) }, device, prompt, panel, end,
                new Hackable { device = device, panel = panel, prompt = prompt },
            ],
        };
        Site column = new();
        panel.hackPanel = column.At(0, .66f, -.13f).HackPanel(handle, new() { panel.setCorrectlyHackedState }, new() { panel.setIncorrectlyHackedState });
        finds.hackDevice = handle;
        gun.Add([handle, panel.hackPanel]);
        return device;
    }
}
