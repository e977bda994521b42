using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Hold the key to reach back, let go to throw. The fuse burns from then on.</summary>
sealed class Grenades : Capability
{
    static readonly Material sand = new() { Surface = SurfaceKind.Earth, Color = new(.62f, .52f, .36f), Wear = .2f },
        sacks = new() { Surface = SurfaceKind.Cloth, Color = new(.4f, .35f, .27f), Size = .5f };

    public override string Name => AreBottles ? "Bottles" : "Grenades";

    /// <summary>What he throws breaks where it lands, and whoever hears it looks for him there.</summary>
    public bool AreBottles { get; init; }

    public override KeyAction[] Keys =>
    [
        new(AreBottles ? "Throw a bottle" : "Throw a grenade", KeyCode.B, joystickButtons.RightBumper)
        {
            During = While.Hands & ~While.Load, OnPad = While.FreeHands,
            Pressed = c => new() { c.SceneObject.Get<throwGrenadeSystem>().inputStartThrowGrenade },
            Released = c => new() { c.SceneObject.Get<throwGrenadeSystem>().inputConfirmThrowGrenade },
        },
    ];

    public override Moves Moves(Creature who) => new() { Meanwhile = [new("Throw", Clips.Swing) { Next = [new("Nothing", .15f) { After = .85f }] }] };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        Actions.Add(character.SceneObject, "Throw", Clips.Swing.Length * .9f, onTheWay: true);
        GrenadeHand hand = new() { returns = AreBottles ? null : ThrowBack(character, player) };
        character.SceneObject.Add(hand);
        if (AreBottles) hand.bottles = Bottles(character);
        character.SceneObject.Add(new throwGrenadeSystem { checkInventoryInfo = false, eventOnConfirmThrowGrenade = { hand.Throw } });
    }

    /// <summary>They end where he looks, if his arm is strong enough.</summary>
    static throwObjectTrayectorySystem Bottles(playerComponentsManager character)
    {
        const float far = 26;
        var body = character.SceneObject;
        SceneObject palm = new("Neck of a bottle") { Position = new(0, -.06f, .08f) };
        body.Transform.FindBelow(Skeleton.NameOf(Bone.RightHand)).SceneObject.Add(palm);
        throwObjectTrayectorySystem throws = new()
        {
            objectToThrow = ThrownBottle.Make(), throwPosition = palm.Transform, mainCameraTransform = character.mainPlayerCamera.lookTransform,
            playerControllerGameObject = body, playerCollider = body.Get<Collider>(), playerCameraGameObject = body.Transform,
            layerToCheckThrowObject = GameLayers.Ground | 1 << GameLayers.Hunters, maxRaycastDistance = far,
            useMaxDistanceWhenNoSurfaceFound = true, maxDistanceWhenNoSurfaceFound = far,
        };
        body.Add(throws);
        return throws;
    }

    /// <summary>Whoever has one lying at his feet throws that one instead of his own.</summary>
    static simpleWeaponSystem ThrowBack(playerComponentsManager character, SceneObject player)
    {
        var body = character.SceneObject;
        var abilities = character.mainPlayerAbilitiesSystem;
        if (abilities == null) abilities = character.Add(new playerAbilitiesSystem());
        Label text = new() { Font = Look.Texts, Bold = true, Size = Look.HeadingSize, Color = Look.Ember, Wraps = false, TakesPointer = false };
        SceneObject message = new("Throw it back")
        {
            Pane.At(Align.Center, 0, 190, 420, 60), new Image { Color = Look.Soot.WithAlpha(.6f), Radius = Look.Radius * 2, TakesPointer = false },
            new SceneObject("Text") { Pane.Fill(), text }
        };
        message.Active = false;
        player.Add(new SceneObject("Grenade near") { new Canvas { Order = -1 }, message });

        // as far as his own
        float push = GrenadeHand.Speed * Grenade.Thing.Weight;
        SceneObject muzzle = new("From the hand") { Position = new(.25f, 1.6f, .5f) }, arc = new("Upwards") { Angles = new(-11, 0, 0) };
        character.mainPlayerCamera.mainCamera.SceneObject.Add(arc);
        simpleWeaponSystem fires = new()
        {
            playerControllerGameObject = body, playerCollider = body.Get<Collider>(), mainCameraTransform = character.mainPlayerCamera.lookTransform,
            layer = Firearm.Targets, targetToDamageLayer = Firearm.Targets,
            weaponSettings = new()
            {
                launchProjectile = true, weaponUsesAmmo = false, projectilesPerShoot = 1, fireRate = .2f, projectileSpeed = push,
                parableDirectionTransform = arc.Transform, projectilePosition = [muzzle.Transform]
            },
        };
        // it has its moment, and is never chosen
        ReturnedGrenade ability = new()
        {
            Name = "Throw Grenade", abilityEnabled = true, abilityVisibleOnWheelSelection = false, abilityCanBeShownOnWheelSelection = false
        };
        abilities.abilityInfoList.Add(ability);
        body.Add(new SceneObject("Throw Grenade")
        {
            ability, fires, muzzle, new getObjectFromInventorySystem { checkInventoryManager = false },
            new showMessageOnHUDSystem
            {
                messageInfoList =
                [
                    new() { Name = "Return Grenade", messageContent = "Throw it back!", useMessageDuration = false, messagePanel = message, messageText = text }
                ]
            },
        });
        return fires;
    }

    sealed class ReturnedGrenade : abilityInfo;

    /// <summary>A pit between sandbags, with crates that are there to fly.</summary>
    public override Corner Corner => new(16, 22, at =>
    {
        at.Block(sand, new(0, .02f, 13), new(9, .04f, 9), Ground.Gravel);
        for (int i = 0; i < 26; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / 26);
            for (int row = 0; row < 2; row++)
                if (row == 0 || i % 3 != 0)
                    at.At(sin * 5.2f, .17f + row * .3f, 13 + cos * 5.2f).Turned(yaw: i * 360f / 26 + row * 4)
                        .Block(sacks, default, new(1.1f, .3f, .5f), Ground.Gravel);
        }
        // a wall to throw from behind
        for (int i = 0; i < 5; i++)
            for (int row = 0; row < 2; row++)
                at.At((i - 2 + row % 2 * .5f) * 1.05f, .16f + row * .3f, 3).Block(sacks, default, new(1, .3f, .5f), Ground.Gravel);
        for (int i = 0; i < 14; i++) at.Loose(Stuffs.Crate, new((i % 5 - 2) * .75f + i / 5 * .3f, .25f + i / 5 * .5f, 13), new(.5f), 6);
    });
}

/// <summary>Throws where its character looks.</summary>
public class GrenadeHand : Behaviour
{
    /// <summary>Seconds until the arm is stretched, and metres a second ahead and up.</summary>
    internal const float Until = .36f, Speed = 13, Lift = 2.5f;

    /// <summary>Throws what lies at his feet.</summary>
    public simpleWeaponSystem returns;
    /// <summary>Who has bottles has no grenades.</summary>
    public throwObjectTrayectorySystem bottles;

    Routine throwing;

    inventoryManager Bag => Get<inventoryManager>();

    public void Throw()
    {
        if (returns == null && !(Bag?.getInventoryObjectAmountByName(Spirit.Thing.Name) > 0))
        {
            Get<usingDevicesSystem>().checkShowObjectMessage("You have no bottle", 2);
            return;
        }
        if (throwing is not { IsRunning: true } && CanThrow) StartRoutine(ref throwing, Steps());
    }

    /// <summary>Whoever has reached back and then climbs a ladder or gets into a car has the wall or the roof before him.</summary>
    bool CanThrow => Get<playerController>() is { isDead: false } && Get<playerComponentsManager>().Now is var now && (now & While.OnFoot) != 0
        // nor has a hound a hand any more
        && (now & While.Hands) != 0;

    IEnumerator<Wait> Steps()
    {
        Get<playerActionSystem>().activateCustomAction("Throw");
        if (returns != null) Sounds.PlayAt(Grenade.Thing.Sounds.Use, Transform.Position);
        yield return Wait.Seconds(Until);

        if (!CanThrow) yield break;

        Sounds.PlayAt(Gestures.Thrust, Transform.Position);
        if (returns == null)
        {
            Bag.removeObjectAmountFromInventoryByName(Spirit.Thing.Name, 1);
            bottles.inputCalculateThrowDirection();
            bottles.inputThrowObject();
            yield break;
        }
        if (returns.Get<getObjectFromInventorySystem>().extraInventoryObjectAmount > 0)
        {
            returns.shootWeaponExternally();
            if (returns.getCurrentProjectileSystem() is { } back) Physics.Ignore(back.Get<Collider>(), Get<Collider>());
            yield break;
        }
        var hand = Get<Animator>().GetBone(Bone.RightHand);
        var ahead = Get<playerComponentsManager>().mainPlayerCamera.getCameraTransform()?.Forward ?? Transform.Forward;
        var grenade = Qorvel_PoolingSystem.Spawn(Explosives.Grenade, hand.Position + ahead * .25f, Quaternion.Look(ahead), 4);
        var flight = grenade.Get<projectileSystem>();
        flight.checkToResetProjectile();
        flight.setProjectileOnwer(SceneObject);
        Physics.Ignore(grenade.Get<Collider>(), Get<Collider>());
        var body = grenade.Get<Body>();
        body.Velocity = ahead * Speed + new Vector3(0, Lift, 0) + Get<Body>().Velocity;
        body.AngularVelocity = new(Chance.Range(-9f, 9f), Chance.Range(-9f, 9f), Chance.Range(-9f, 9f));
        flight.initializeProjectile();
        flight.checkExplodeProjectile();
    }
}
