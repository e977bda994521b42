/*
 * Lets a character change into a hound and back, for the player through Give and for the AI
 * through Teach. Both make a body with Body and pass it to Learn, which registers it under the
 * name Hound and has the start and end of that state call Paws.Walk. BeastBody fills the body with
 * limbs, mouth, ragdoll and skin once it is created, and Paws looks after the legs, the sound, the
 * dust and the camera at each change. The bites are rows in the character's own close combat
 * system, added by Connect or by Teach, and matched to the body by the number Bites.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>He goes on four legs: faster than any man, under whatever is too low for one, and with teeth.</summary>
sealed class HoundShape : Capability
{
    public static readonly SceneRecipe Recipe = new("Hound shape", static () => Yard.Build(new HoundShape(), new Carrying(), new CloseCombat(), new Guide()));

    public const string Hound = "Hound";

    /// <summary>His row of blows while he is one. Those of the AI have some of their own before it.</summary>
    const int Bites = 3;

    static readonly Material
        stone = new() { Surface = SurfaceKind.Concrete, Color = new(.42f, .4f, .38f), Wear = .7f },
        rust = new() { Surface = SurfaceKind.Metal, Color = new(.45f, .16f, .1f), Wear = .6f },
        chalk = new() { Surface = SurfaceKind.Concrete, Color = new(.8f, .78f, .72f), Wear = .3f };

    public override string Name => "Hound shape";
    public override string Hint => "Become a hound, and run through the low gap";

    /// <summary>
    /// Biting and carrying look up their component when asked for the action; a character without
    /// FightingHands or mainGrabObjects gets an empty action instead of an error. Taking hold and
    /// letting go are the press and the release of one key.
    /// </summary>
    public override KeyAction[] Keys =>
    [
        new("Become a hound or yourself", KeyCode.RightControl)
        {
            During = While.OnFoot, Pressed = static c => new() { { c.mainCustomCharacterControllerManager.toggleCustomCharacterController, Hound } }
        },
        new("Bite", KeyCode.Mouse0, joystickButtons.RightTrigger)
        {
            During = While.OnFoot | While.Teeth,
            Pressed = static c => c.SceneObject.Get<FightingHands>() is { } fights ? new() { fights.Strike } : new()
        },
        new("Take it in your teeth, let it go", KeyCode.Mouse1, joystickButtons.LeftTrigger)
        {
            During = While.Teeth, Pressed = static c => c.mainGrabObjects is { } mouth ? new() { mouth.inputGrabObject } : new(),
            Released = static c => c.mainGrabObjects is { } mouth ? new() { mouth.inputReleaseToLaunchObject } : new(),
        },
    ];

    /// <summary>
    /// The bites are not added here but in Connect.
    /// </summary>
    public override void Give(playerComponentsManager character, SceneObject player) => Learn(character, Body());

    /// <summary>Has somebody of the AI become one when he is told to, and bite as one.</summary>
    public static void Teach(playerComponentsManager character)
    {
        // A body of his own, changed before Learn registers it.
        var body = Body();
        var mind = body.Get<basicAnimatorController>();
        mind.setAIValues = true;
        // Body asks for a camera state for four legs, which is meant for the player's view and is
        // taken back here.
        mind.setNewCameraStates = false;
        mind.playerModeName = "";
        (mind.minRandomTimeBetweenAttacks, mind.maxRandomTimeBetweenAttacks) = (.9f, 1.8f);
        (mind.newMinDistanceToCloseCombat, mind.newMinDistanceToEnemyUsingCloseCombat) = (1.7f, 1.2f);
        mind.raycastPositionOffset = .75f;
        Learn(character, body);
        // Unlike Connect this counts on a closeCombatSystem being there. He gets the standing row
        // only, and the hit information is brought up to date after the row is in the list.
        var fists = character.Get<closeCombatSystem>();
        fists.combatTypeInfoList.Add(Row(Fighting.Combo, inAir: false));
        fists.udpateHitCombatInfo();
    }

    /// <summary>
    /// The order matters: the body has to be added before its state can be read from the list, and
    /// Paws has to exist before the state's events can call it. Meshes are prepared in the
    /// background only where there is something to draw with.
    /// </summary>
    static void Learn(playerComponentsManager character, SceneObject body)
    {
        // the first time it is there at once, too
        if (Drawing.Painter != null) Background.Prepare(static () => _ = Lurcher.Beast.Meshes);
        CharacterTemplate.WalkByPhysics(character.mainPlayerController);
        // The legs start switched off; Paws.Walk switches them on when he becomes a hound and off
        // when he is himself again.
        var legs = Lurcher.Beast.Legs();
        (legs.GroundLayers, legs.Enabled) = (GameLayers.Ground, false);
        character.SceneObject.Add(legs);
        Paws paws = character.Add(new Paws { legs = legs });
        customCharacterControllerManager bodies = new() { setCharacterModeOnRegularState = true };
        bodies.addNewCustomCharacterControllerToSpawn(body, Hound);
        // The manager is new and has been given one body, so the first entry is the hound.
        var state = bodies.characterControllerStateInfoList[0];
        state.eventOnStateStart.Add(paws.Walk, true);
        state.eventOnStateEnd.Add(paws.Walk, false);
        character.Add(bodies);
    }

    public override void Connect(playerComponentsManager character)
    {
        // A character who cannot fight can still become a hound, only without bites.
        if (character.mainCloseCombatSystem is not { } combat) return;

        // standing, out of a run and in a leap
        foreach (var (name, inAir) in new[] { (Fighting.Combo, false), (Blow.Running.Name, false), (Blow.Rising.Name, true), (Blow.Falling.Name, true) })
            combat.combatTypeInfoList.Add(Row(name, inAir));
    }

    /// <summary>
    /// Rows differ in name and in whether they count on the ground or in the air; each holds a
    /// single bite, so he has no series of different blows.
    /// </summary>
    static closeCombatSystem.combatTypeInfo Row(string name, bool inAir) =>
        new() { Name = name, combatTypeID = Bites, attacksUsedOnAir = inAir, combatAttackInfoList = [Bite()] };

    /// <summary>Metres from his middle to whom he bites.</summary>
    const float Reach = .95f;

    /// <summary>
    /// The bite can hurt from .3 to .5 seconds after it begins, and the next may follow at .62,
    /// when that span is over. Keep the two trigger entries in this order of time: the first opens
    /// the span and the second closes it. The limb named here does not decide where it strikes,
    /// since BeastBody puts the damage triggers at the mouth.
    /// </summary>
    static closeCombatSystem.combatAttackInfo Bite() => new()
    {
        Name = "Attack", attackDuration = Lurcher.Beast.Attack.Length, minTimeToPlayNextAttack = .62f, canMoveWhileAttackActive = true,
        limbForAttack = closeCombatSystem.colliderPlace.right_arm, useExtraDamageMultiplier = true, extraDamageMultiplier = 26,
        damageReactionID = Fighting.ReactionTo(Blow.Fists[^1]), matchPositionOffset = Reach, useDamageTriggerActiveInfo = true,
        damageTriggerActiveInfoList =
        [
            new() { delayToActiveTrigger = .3f, useCastAllDamageDetection = true, setNewTriggerRadius = true, newTriggerRadius = .34f },
            new() { delayToActiveTrigger = .5f, activateDamageTrigger = false }
        ],
    };

    static SceneObject Body()
    {
        // BeastBody finds this object by its name to hang the drawn skin on it, so the two names
        // have to stay the same.
        SceneObject skin = new("Skin");
        // The capsule stands on the ground, from .48 - .48 = 0 up to .96 metres, and so passes
        // under the gap of 1.02 in the corner with 6 centimetres to spare. Making it higher than
        // the gap would shut him out.
        basicAnimatorController body = new()
        {
            originalAnimatorController = Lurcher.Beast.States, originalAvatar = Lurcher.Beast.Skeleton, characterMeshesList = [skin],
            useRootMotion = false, noRootWalkMovementSpeed = 1.9f, noRootRunMovementSpeed = 5.6f, noRootSprintMovementSpeed = 9.5f,
            noRootWalkStrafeMovementSpeed = 4.2f, noRootRunStrafeMovementSpeed = 5.6f,
            setCapsuleColliderValues = true, capsuleColliderHeight = .96f, capsuleColliderRadius = .27f, capsuleColliderCenter = new(0, .48f, 0),
            capsuleColliderDirection = (int)Axis.Y, usePlaceToShootLocalPosition = true, placeToShootLocalPosition = new(0, .75f, .2f),
            setNewCameraStates = true, newCameraStateThirdPerson = CameraRig.OnFourLegs, newCameraStateFirstPerson = "First Person Crouch",
            combatTypeID = Bites, playerModeName = new CloseCombat().Name, customRagdollInfoName = Hound,
        };
        // The ragdoll's name has to match customRagdollInfoName above. The mouth's mount point has
        // no transform yet; BeastBody fills it in when it is created.
        SceneObject model = new(Hound)
        {
            body, new genericRagdollBuilder { ragdollName = Hound }, new BeastBody { Kind = Lurcher.Beast, Mouth = Lurcher.Mouth }, skin,
            new grabObjectGenericModeMountPointSystem { objectPointInfoList = [new() { Name = "Mouth", usePointAsDefault = true }] }
        };
        // Body and model refer to each other, so this half can only be set once the model exists.
        body.characterGameObject = model;
        return model;
    }

    /// <summary>A wall with a gap that is too low for people.</summary>
    public override Corner Corner => new(7, 7, static at =>
    {
        const float gap = 1.02f, wide = .75f, half = 3, thick = .5f, top = 2.6f;
        var wall = at.At(0, 0, 3.6f);
        // Each side reaches from .75 to 3 metres: its middle is at 1.875 and its width 2.25, which
        // leaves an opening 1.5 wide.
        foreach (int side in (int[])[-1, 1]) wall.Block(stone, new(side * (wide + half) / 2, top / 2, 0), new(half - wide, top, thick));
        // The piece above the opening has its middle at 1.81 and is 1.58 high, so it spans 1.02 to
        // 2.6.
        wall.Block(stone, new(0, (gap + top) / 2, 0), new(2 * wide, top - gap, thick));
        // One plate lies before the wall and makes a hound; the other lies behind it and changes
        // him back.
        Plate(at.At(0, 0, 1.6f), new() { customCharacterNameToConfigure = Hound }, rust);
        // beside the way to the ball
        Plate(at.At(-2.2f, 0, 5.6f), new() { setRegularCharacter = true }, chalk);
        BallThrower.Put(at.At(2.4f, 0, 1.7f));
    });

    /// <summary>Changes whoever steps on it.</summary>
    static void Plate(Site at, setCustomCharacterStateTriggerSystem changes, Material color)
    {
        const float wide = 1.3f;
        at.Ball(color, default, new(wide, .05f, wide), 32);
        // The trigger is a square of .91 metres, whose corners lie .64 from the middle and so just
        // within the round plate's radius of .65. Nobody changes before he is over the plate.
        at.Put(new("Plate")
        {
            Position = new(0, .5f, 0),
            Parts =
            [
                new BoxCollider { IsTrigger = true, Size = new(wide * .7f, 1, wide * .7f) }, changes,
                new Gatekeeper { eventOnEntered = { changes.checkCustomCharacterToActivate } },
            ],
        });
    }
}

/// <summary>Bones, flesh and skin of a beast, for whoever takes on its body.</summary>
public class BeastBody : Behaviour
{
    /// <summary>
    /// Has to be set before OnCreate, which builds everything from it.
    /// </summary>
    public Beast Kind;
    /// <summary>Where it holds what it carries, on the body at rest.</summary>
    public Vector3 Mouth;

    protected override void OnCreate()
    {
        // The limbs come from here, so this goes before the search for the jaw and before the
        // ragdoll gets its bones.
        var (first, limbs, _) = Carcass.Fill(SceneObject, Kind);
        if (Get<grabObjectGenericModeMountPointSystem>() is { } holds && Transform.FindBelow("Jaw") is { } jaw)
        {
            // Mouth is given on the whole body, but the mark hangs on the jaw, so the jaw's place
            // is taken off: a jaw at height .7 and a mouth at .66 would give -.04.
            SceneObject mouth = new("Mouth") { Position = Mouth - Kind.Skeleton.Position((Bone)Kind.Skeleton.Find("Jaw")) };
            jaw.SceneObject.Add(mouth);
            holds.objectPointInfoList[0].objectTransform = mouth.Transform;
            // whatever strikes is where its teeth are
            Get<customCharacterControllerBase>()?.parentForCombatDamageTriggers = mouth.Transform;
        }
        if (Get<genericRagdollBuilder>() is { } falls)
        {
            (falls.characterBody, falls.pelvis) = (SceneObject, first);
            // One entry for each limb, so the ragdoll follows whatever limbs the beast has.
            falls.bones = [.. limbs.Select(static limb => new genericRagdollBuilder.BoneInfo { name = limb.Name, anchor = limb.Transform })];
        }
        // Without a Painter he still has limbs, mouth and ragdoll, and only the skin is left out.
        if (Drawing.Painter != null)
            Transform.Find("Skin").SceneObject.Add(
                new SkinnedMeshRenderer { Meshes = Kind.Meshes, Skeleton = Kind.Skeleton, Root = Transform, Material = Skin.Material });
    }
}

/// <summary>Legs that walk by themselves while somebody has the body that they belong to, and he sees it.</summary>
public class Paws : Behaviour
{
    /// <summary>Metres of water in which he stands.</summary>
    const float Deepest = .75f;

    public LegWalk legs;
    /// <summary>
    /// May be null; then a change leaves the camera alone.
    /// </summary>
    public playerCamera view;

    /// <summary>From his feet to his head.</summary>
    const int Puffs = 6;

    /// <summary>
    /// Whether he looked through his own eyes when he became a hound; kept until he changes back.
    /// </summary>
    bool lookedOut;

    /// <summary>Seconds in which his feet leave the ground for a dash, and find it again.</summary>
    const float Lifts = .07f;

    /// <summary>Where a hound would have to swim he is himself again.</summary>
    protected override void OnFrame()
    {
        // The weight goes all the way in .07 seconds: a frame of .014 moves it by .2, so it takes
        // five.
        legs.Weight = Maths.MoveTowards(legs.Weight, Get<Animator>().CurrentState().Is(Clips.DashAhead.Name) ? 0 : 1, Time.FrameTime / Lifts);
        // The legs are on only while he is a hound, so water is looked for only then, at .75
        // metres above his feet.
        if (legs.Enabled && Water.At(Transform.Position + Transform.Up * Deepest) != null)
            Get<customCharacterControllerManager>().disableCustomCharacterControllerState();
    }

    static readonly Sound changes = new("body changes", 3, i =>
    {
        var all = Wave.Noise(.6f, i).Band(170, 1.1f).Swell(.1f, .4f);
        // Six cracks rise from 900 to 2200 and start between .05 and .325 seconds. As k stays
        // below 9, i * 9 + k gives no two variants the same number.
        for (int k = 0; k < 6; k++) all = all.With(Wave.Noise(.05f, i * 9 + k).Band(900 + 260 * k, 2.5f).Struck(.03f), 1.6f, .05f + k * .055f);
        return all.Loud(-21).Samples;
    });

    /// <summary>
    /// Called with true when the hound's state starts and with false when it ends. The puffs of
    /// dust rise from .25 to 1.75 metres, each turned 137 degrees further, so that they go out all
    /// round him.
    /// </summary>
    public void Walk(bool state)
    {
        if (state) OneShape.PutOff(SceneObject);
        legs.Enabled = state;
        Sounds.PlayAt(changes, Transform.Position + Transform.Up * .7f, nearDistance: 3);
        // nobody sees one body become the other
        for (int i = 0; i < Puffs; i++)
            Sprays.Dust.Throw(6, Transform.ToWorldPoint(new(0, .25f + i * .3f, .1f)), Quaternion.About(Transform.Up, i * 137) * Transform.Rotation);
        StartRoutine(See());

        // once he has changed
        IEnumerator<Wait> See()
        {
            yield return Wait.Frame;
            if (view == null) yield break;

            if (state) lookedOut = view.isFirstPersonActive();
            // Becoming a hound in first person turns the view to third, and changing back turns it
            // to first again. Whoever began in third person is left as he is, and so is one who
            // has gone back to first person by himself in the meantime.
            if (lookedOut && view.isFirstPersonActive() == state) view.changeCameraToThirdOrFirstView();
        }
    }
}
