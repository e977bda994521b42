/*
 * Builds the two beasts that can be ridden as vehicles, each from one shared set of measures.
 * MakeHound and MakeHarvestman take the same road: Body makes model, animator and limbs, Join puts
 * them together with drive, colliders and a seat, Quicken brings it to life, and Finish gives
 * views and keys. The order counts, since later steps look up parts that earlier ones have put on
 * the vehicle. The hound moves by a character controller that a NavAgent's path can use too, the
 * harvestman by a WallWalker.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>What makes a beast carry people: a saddle on its back, something to hold on to, and a will that gives way to theirs.</summary>
public sealed class Mount
{
    /// <summary>The page of keys that only mounts have.</summary>
    public const string KeyPage = "Riding", Leap = "Leap", Gallop = "Gallop", Attack = "Let it bite";

    /// <summary>
    /// Static fields are filled from top to bottom, so onPaws and onBlades are still null when this
    /// runs. The lambdas put off reading them until a beast is made.
    /// </summary>
    public static readonly Vehicle
        Moorhound = new("Moorhound", () => onPaws.MakeHound()) { Berth = Berth.Stable },
        Harvestman = new("Harvestman", () => onBlades.MakeHarvestman()) { Berth = Berth.Stable };

    /// <summary>What it walks on. It doesn't stand on cars, nor on itself.</summary>
    public const int Firm = GameLayers.Ground & ~(1 << GameLayers.Vehicles);

    /// <summary>
    /// Combine.Minimum takes the lower friction of the two that touch, so the result is 0 whatever
    /// the other is made of. One instance serves the colliders of both kinds.
    /// </summary>
    static readonly PhysicsMaterial glides = new() { Friction = 0, FrictionCombine = Combine.Minimum };

    /// <summary>
    /// One object for each kind, shared by all beasts of that kind, so nothing that belongs to a
    /// single beast may be kept here.
    /// </summary>
    static readonly Mount
        onPaws = new()
        {
            Kind = HollowHunt.Moorhound.Beast, Back = "Spine", Saddle = HollowHunt.Moorhound.Saddle, Hand = HollowHunt.Moorhound.Rope,
            Foot = new(.285f, .9f, .06f), Half = new(.34f, 1.5f, 1.2f),
            Voice = new() { Pitch = 46, Length = 1.9f, Rough = .6f, Breath = .75f, Wet = .15f, Seed = 31 },
            Mouth = new(0, 1.45f, 1.45f), Harm = 45,
        },
        onBlades = new()
        {
            Kind = HollowHunt.Harvestman.Beast, Back = "Body", Saddle = HollowHunt.Harvestman.Saddle, Hand = HollowHunt.Harvestman.Handle,
            Foot = new(.31f, .8f, .05f), Half = new(.6f, 1.4f, .8f),
            Voice = new() { Pitch = 31, Length = .6f, Rough = 1, Breath = 1, Wet = .8f, Seed = 12 },
            Mouth = new(0, .8f, .95f), Harm = 60,
        };

    Beast Kind { get; init; }
    /// <summary>That carries the saddle.</summary>
    string Back { get; init; }
    // on the body at rest; hand and foot are those of the right side
    Vector3 Saddle { get; init; }
    Vector3 Hand { get; init; }
    Vector3 Foot { get; init; }
    Vector3 Mouth { get; init; }
    /// <summary>Of the box round it, where its height is whole.</summary>
    Vector3 Half { get; init; }
    Throat Voice { get; init; }
    float Harm { get; init; }

    SceneObject MakeHound()
    {
        var (model, animator, limbs) = Body();
        // Locked rotation keeps blows and slopes from toppling it. The engine's own gravity is
        // off, and the legs below have a gravityMultiplier.
        Body weight = new() { Mass = Kind.Weight, UseGravity = false, Locks = Locks.Rotation, Smooth = true };
        // Half its height is .8, so it reaches from 0 to 1.6 and ends below at the origin.
        CapsuleCollider trunk = new() { Height = 1.6f, Radius = .38f, Center = new(0, .8f, 0), Material = glides };
        customCharacterControllerSystem body = new()
        {
            mainAnimator = animator, originalAnimatorController = Kind.States, originalAvatar = Kind.Skeleton, characterGameObject = model,
                useRootMotion = false,
        };
        // Root motion is off here and in body, so the noRoot speeds count. Sprinting at 12 matches
        // the drive's maxForwardSpeed: change them together.
        QorvelCharacterController legs = new()
        {
            mainRigidbody = weight, capsule = trunk, mainCollider = trunk, animator = animator, mainCustomCharacterControllerBase = body, layer = Firm,
            rayDistance = 1.08f, useSphereRaycastForGroundDetection = true, sphereCastRadius = .25f, useMaxWalkSurfaceAngle = true, maxWalkSurfaceAngle = 50,
            zeroFrictionMaterial = glides, highFrictionMaterial = new() { Friction = 1, FrictionCombine = Combine.Maximum }, useRootMotionActive = false,
            noRootWalkMovementSpeed = .9f, noRootRunMovementSpeed = 4.6f, noRootSprintMovementSpeed = 12, noRootDelayToMoveOnLand = 0,
            stationaryTurnSpeed = 75, movingTurnSpeed = 62, enabledRegularJump = true, jumpPower = 5.4f, sprintJumpPower = 6.2f, gravityMultiplier = 1,
            airSpeed = 5, airControl = .6f, sprintAirSpeed = 12, sprintAirControl = .4f, readyToJumpTime = .12f,
        };
        // The drive shares its legs and its mainInputActionManager with the animalAINavmesh below,
        // so rider and path work on the same ones.
        wolfCharacterController drive = new()
        {
            callVehicleUpdateEachFrame = false, mainRigidbody = weight, mainInputActionManager = new(), mainPlayerController = legs,
            mainCustomCharacterControllerBase = body, rotateCharacterModelToSurfaceEnabled = true, characterPivotTransform = model.Transform,
            surfaceRotationLayermask = Firm, characterRotationToSurfaceSpeed = 7,
            vehicleControllerSettings = new() { maxForwardSpeed = 12, canJump = true },
        };
        // The second capsule lies lengthwise, from z -.9 to 1.1, and so covers what juts out
        // before and behind the upright trunk.
        var made = Join(model, drive, trunk, new CapsuleCollider { Axis = Axis.Z, Height = 2, Radius = .26f, Center = new(0, 1.15f, .1f),
            Material = glides });
        made.AddBoost(14, 1.6f);
        foreach (var part in (Behaviour[])[animator, Kind.Legs(), legs, body]) made.Vehicle.Add(part);
        made.Vehicle.Add(new FourLegs { drive = drive, body = legs });
        made.Vehicle.Add(new Paddles());
        // Has to come before Grazes, which asks for Heeds, and before Finish, which asks for
        // Steed.
        Quicken(made, limbs);
        NavAgent agent = new() { Speed = 1 };
        animalAINavmesh way = new()
        {
            agent = agent, playerControllerManager = legs, mainInputActionManager = drive.mainInputActionManager, minDistanceToFriend = Heeds.Near,
            minDistanceToObjects = 1, smoothSpeedWhenCloseToTarget = false,
        };
        foreach (var part in (Behaviour[])[agent, way, new Grazes { hub = made.Hub, ears = made.Vehicle.Get<Heeds>(), way = way }]) made.Vehicle.Add(part);
        // One call on the press is the whole leap. The harvestman's is held instead: true on the
        // press, false on the release.
        Finish(made, drive.inputHoldOrReleaseTurbo, [Outfit.Key(Leap, buttonType.getKeyDown, new() { drive.inputJump })]);
        (drive.vehicleTransform, drive.vehicleCameraTransform) = (made.Vehicle.Transform, made.Hub.vehicleCameraManager.Transform);
        return made.Vehicle;
    }

    SceneObject MakeHarvestman()
    {
        // Walker and sphere both take this height, so the collider stays round the body when it
        // changes.
        const float middle = HollowHunt.Harvestman.Middle;
        var (model, animator, limbs) = Body();
        Body weight = new() { Mass = Kind.Weight, Locks = Locks.Rotation, Smooth = true };
        WallWalker legs = new() { mainRigidbody = weight, layer = Firm, height = middle };
        spiderCharacterController drive = new()
        {
            callVehicleUpdateEachFrame = false, mainRigidbody = weight, mainInputActionManager = new(), spider = legs,
            vehicleControllerSettings = new() { maxForwardSpeed = legs.runSpeed },
        };
        var made = Join(model, drive, new SphereCollider { Center = new(0, middle, 0), Radius = .52f, Material = glides });
        made.AddBoost(18, 1.5f);
        foreach (var part in (Behaviour[])[animator, Kind.Legs(), legs]) made.Vehicle.Add(part);
        Quicken(made, limbs);
        Finish(made, drive.inputHoldOrReleaseTurbo, Outfit.HeldKey(Leap, drive.inputHoldOrReleaseJump));
        // Comes after Finish, because the hub gets its camera manager from the outfit that is
        // handed over there.
        legs.cameraTarget = made.Hub.vehicleCameraManager.Transform;
        return made.Vehicle;
    }

    (SceneObject Model, Animator Animator, ragdollActivator Limbs) Body()
    {
        SceneObject model = new("Body") { Layer = GameLayers.Vehicles };
        var limbs = Carcass.Limp(model, Kind);
        // Without a painter only the skin is left out; limbs and animator are made all the same.
        if (Drawing.Painter != null) model.Add(new SceneObject("Skin") { new SkinnedMeshRenderer { Meshes = Kind.Meshes, Skeleton = Kind.Skeleton,
            Root = model.Transform, Material = Skin.Material } });
        // The assignment inside the tuple gives the limbs the very animator that is returned.
        return (model, limbs.mainAnimator = new() { Machine = Kind.States, Skeleton = Kind.Skeleton, Root = model.Transform }, limbs);
    }

    Joined Join(SceneObject model, vehicleController drive, params Collider[] body)
    {
        // X and Z count both ways from the middle, Y only upwards: the hound's box goes from
        // (-.34, 0, -1.2) to (.34, 1.5, 1.2).
        Thing shape = new(Kind.Name) { Solid = [new(Half with { Y = 0 } * -1, Half)] };
        Joined made = new(shape, model, drive, body, sinks: false) { Health = 320 };
        // Metres a second to kilometres an hour: 12 is shown as 43.2.
        made.Hub.kilometresAnHour = 3.6f;
        made.Hub.autoTurnOnWhenGetOn = true;
        var prompt = made.Vehicle.Get<deviceStringAction>();
        (prompt.deviceAction, prompt.secondaryDeviceAction) = ("Get on", "Get off");

        // the rider sways with its back
        SceneObject tack = new("Tack") { Position = -Kind.Skeleton.Position((Bone)Kind.Skeleton.Find(Back)) };
        // Tack is set back by the bone's place at rest, so what hangs on it can be given in the
        // measure of the body. Back must name a bone below the model, or this throws.
        model.Transform.FindBelow(Back).SceneObject.Add(tack);
        var rider = Sitting.Furnish(made.Vehicle, tack, new("Rider", Saddle - new Vector3(0, .4f, 0), null) { Drives = true }, null, 0);
        // Left is -1 and index 0, right is 1 and index 1. Furnish must already have made both
        // entries for feet and knees; the hands are added behind them.
        foreach (int side in (int[])[-1, 1])
        {
            int i = side < 0 ? 0 : 1;
            // The hound's left foot comes to (-.285, .9, .06), and its knee goal to (-.485, 1.3,
            // .76): outwards, up and forwards.
            Vector3 foot = new(side * Foot.X, Foot.Y, Foot.Z);
            rider.IKDrivingPos[i].position.LocalPosition = foot;
            rider.IKDrivingKneePos[i].position.LocalPosition = foot + new Vector3(side * .2f, .4f, .7f);
            Grip hand = new(new(side * Hand.X, Hand.Y, Hand.Z), new(-side * .2f, -.35f, 1), new(side * .25f, 1, .3f));
            rider.IKDrivingPos.Add(
                new() { limb = side < 0 ? LimbGoal.LeftHand : LimbGoal.RightHand, position = Sitting.Mark(tack, "Hand", hand.Wrist, hand.Turn) });
        }
        rider.vehicleSeatInfo.useGrabbingHandID = true;
        made.Seats.IKVehiclePassengersList = [rider];
        return made;
    }

    void Quicken(Joined made, ragdollActivator limbs)
    {
        limbs.mainRigidbody = made.Hub.mainRigidbody;
        made.Vehicle.Add(limbs);
        Steed life = new() { hub = made.Hub, limbs = limbs, solid = made.Solid, voice = Voice, mouth = Mouth,
            harm = Harm };
        made.Vehicle.Add(life);
        Heeds.Give(made.Vehicle, made.Hub);
        made.Hub.useEventsOnStateChanged = true;
        // Die is called through the hub's event, so it is the hub that decides when the beast is
        // dead.
        made.Hub.eventOnDestroyed.Add(life.Die);
    }

    /// <summary>
    /// HeadTurnsAlong is true for the hound's drive alone. In first person its rider's view
    /// therefore hangs on the body, while the harvestman's follows the look through OnHead.
    /// </summary>
    void Finish(Joined made, Action<bool> gallop, ActionCaller.Axes[] leap) => made.FinishAlive(new()
    {
        LooksFreely = true, HeadTurnsAlong = made.Vehicle.Get<wolfCharacterController>() != null, LooksUp = 40, High = Saddle.Y + .5f, Behind = 5.2f,
        Eyes = Saddle + new Vector3(0, .72f, .1f),
        Keys =
        [
            new()
            {
                // The scene's inputManager needs a page of this name, or DrivingKeys drops these
                // keys at the start. Gallop repeats true while held and gets one false on release,
                // which comes through even in a paused game.
                axesName = KeyPage,
                axes =
                [
                    .. leap, Outfit.Key(Gallop, buttonType.getKey, new() { { gallop, true } }),
                        Outfit.Key(Gallop, buttonType.getKeyUp, new() { { gallop, false } }),
                    Outfit.Key(Attack, buttonType.getKeyDown, new() { made.Vehicle.Get<Steed>().Bite }),
                ],
            },
        ],
    });
}
