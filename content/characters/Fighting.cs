/*
 * Equips a character for close combat and decides how bodies answer blows. Give builds the combat
 * system from Blow.Fists, hangs a striking sphere on each hand and foot, and calls Feel; Think
 * does the same for the AI and adds a brain and Aim. Feel ties health and hit reactions to Answer,
 * which remembers where a blow came from and picks the action. Blows and reactions meet through
 * numbers, the places in the list of answers. The character must already have his bones, health,
 * reactions and action system, as the methods here look them up.
 */
namespace HollowHunt;

/// <summary>Gives characters fists and feet that hurt.</summary>
public static class Fighting
{
    /// <summary>What to ask for, again and again: each time the next blow follows.</summary>
    public const string Combo = "Fists";

    /// <summary>For "Idle ID": hands up, ready to strike.</summary>
    public const int Guard = 10;

    /// <summary>
    /// Jolt searches these for the block that the arms are in; each needs a state of its own name
    /// followed by "Struck".
    /// </summary>
    internal static readonly Clip[] Blocks = [Clips.BlockBare, Clips.BlockArmed, Clips.BlockShield];

    /// <summary>
    /// Hands the system back because Think goes on setting it up.
    /// </summary>
    public static closeCombatSystem Give(SceneObject character)
    {
        // The mask has one bit for each of the two layers that CharacterTemplate gives out, so
        // both kinds of character can be struck.
        closeCombatSystem combat = new()
        {
            combatSystemEnabled = true, layerMaskToDamage = 1 << GameLayers.Characters | 1 << GameLayers.Hunters,
            setCombatIdleID = true, combatIdleID = Guard, useAnimationPercentageDuration = false,
            combatTypeInfoList = [new() { Name = Combo, combatAttackInfoList = [.. Blow.Fists.Select(AttackOf)] }],
            blockEnabled = true, blockActionName = Clips.BlockBare.Name,
            blockDamageProtectionAmount = .85f, useMaxBlockRangeAngle = true, maxBlockRangeAngle = 150, useMatchTargetSystemOnAttack = true,
            surfaceInfoOnMeleeAttackList = Heard(Blows.Swing("fist", 640, .2f), Blows.Soft("fist", 150, .8f), Blows.Soft("knuckles", 205, .7f)),
        };
        combat.mainAudioSource = new() { NearDistance = 2, FarDistance = 30 };
        character.Add(new SceneObject("Blows") { Position = new(0, 1.3f, .5f), Parts = [combat.mainAudioSource] });
        Stillness stillness = new() { combat = combat };
        character.Add(stillness);
        // Each attack gets an event of its own, so Stillness hears of a hit whichever blow of the
        // combo landed.
        foreach (var blow in combat.combatTypeInfoList[0].combatAttackInfoList) (blow.useEventOnDamage, blow.eventOnDamage) = (true, new() { stillness.Begin });
        Feel(character);
        // Registered under the same name as blockActionName above, by which the combat system asks
        // for it.
        var block = Actions.Add(character, Clips.BlockBare.Name, 1, onTheWay: true);
        // the arms stay up until they are taken down
        (block.resumePlayerAfterAction, block.stayInState) = (false, true);
        // Offer's sphere has a radius of 3, more than the 2.2 here, so a target can be noticed
        // before it is near enough to step up to.
        matchPlayerToTargetSystem steps = new()
        {
            getClosestTargetWithoutConditionsActive = true, matchSpeed = 7, minDistanceToMatchPosition = .3f, maxDistanceToMatchPosition = 2.2f,
            minAngleToMatchRotation = 3, maxAngleToMatchRotation = 100, adjustRotationEvenIfNotMoved = true, minDistanceToMatchRotation = .2f,
            maxDistanceToMatchRotation = 2.2f,
        };
        character.Add(steps);
        foreach (var (bone, place) in limbs)
        {
            // A trigger, so that the sphere notices bodies without pushing them.
            hitCombat hurts = new() { mainSphereCollider = new() { IsTrigger = true } };
            SceneObject limb = new($"Striking {bone}")
            {
                Layer = GameLayers.Unseen, Parts = [hurts.mainSphereCollider, new Body { IsKinematic = true }, hurts]
            };
            var skeleton = character.Get<Animator>().Skeleton;
            // Sixty percent of the way from the bone's joint to its tip: for a hand .2 long, .12
            // from the wrist. Using the difference as a local position presumes that the bone's
            // axes lie along the skeleton's.
            limb.Transform.LocalPosition = (skeleton.Tip(bone) - skeleton.Position(bone)) * .6f;
            character.Transform.FindBelow(Skeleton.NameOf(bone)).SceneObject.Add(limb);
            // The place comes from the same table that AttackOf reads, so a blow by the left foot
            // is matched with the sphere on that foot.
            combat.addCombatPlace(limb.Name, 1, limb, place);
        }
        character.Add(combat);
        // Only now are the four limbs registered and the system on the character.
        combat.udpateHitCombatInfo();
        return combat;
    }

    /// <summary>Has a character of the AI fight its enemies with them: whole combos, with a breath and a raised guard between.</summary>
    public static void Think(SceneObject character)
    {
        // Give has to come first: it adds the matchPlayerToTargetSystem that Aim is handed below.
        // The findObjectivesSystem must be there already.
        var combat = Give(character);
        var mind = character.Get<findObjectivesSystem>();
        AICloseCombatSystemBrain brain = new()
        {
            makeFullCombos = true, useWaitTimeBetweenFullCombos = true, minRandomTimeBetweenFullCombos = .5f, maxRandomTimeBetweenFullCombos = 1.6f,
            blockEnabled = true, randomBlockWaitTime = new(.2f, 3), randomBlockDuration = new(.5f, 1.4f),
        };
        closeCombatAIBehavior behavior = new() { mainAICloseCombatSystemBrain = brain };
        character.Add(brain);
        character.Add(behavior);
        mind.mainCloseCombatAIBehavior = behavior;
        character.Add(new Aim { mind = mind, steps = character.Get<matchPlayerToTargetSystem>() });
        // an arm's length
        (mind.minDistanceToCloseCombat, mind.minDistanceToEnemyUsingCloseCombat) = (1.35f, .95f);

        // at peace it keeps its hands down
        (combat.setCombatIdleAfterFirstAttack, combat.setRegularIdleAfterAttackActive, combat.minWaitToSetRegularIdAfterAttackActive) = (true, true, 3);
        (combat.activateCloseCombatSystemAtStart, combat.useEventsOnStateChange) = (true, true);
        // On waking, the mind changes to close combat and the brain starts; on sleeping, only the
        // brain is stopped, and the mind's mode isn't touched here.
        combat.evenOnStateEnabled = new() { mind.setCloseCombatAttackMode, { brain.setCloseCombatSystemActiveState, true } };
        combat.eventOnStateDisabled = new() { { brain.setCloseCombatSystemActiveState, false } };
    }

    /// <summary>
    /// Made once and shared by all fighters. Heard gives cloth's sound to any stuffing that it
    /// doesn't name itself.
    /// </summary>
    static readonly Sound onWood = Blows.Wood("blow on wood", 190), onMetal = Blows.Metal("blow on metal", 820, .5f),
        onStone = Blows.Wood("blow on stone", 420), onCloth = Blows.Soft("blow on cloth", 120);

    /// <summary>What blows sound like through the air, on bodies, and on whatever else has a name.</summary>
    public static List<grabbedObjectMeleeAttackSystem.surfaceInfoOnMeleeAttack> Heard(Sound swing, params Sound[] onFlesh) =>
    [
        new() { surfaceName = "Swing On Air", soundsList = [swing] }, new() { surfaceName = Flesh, soundsList = [.. onFlesh] },
        .. Enum.GetValues<Stuffing>().Where(stuff => stuff != Stuffing.Flesh).Select(stuff => new grabbedObjectMeleeAttackSystem.surfaceInfoOnMeleeAttack
        {
            surfaceName = stuff.ToString(),
            soundsList = [stuff switch
            {
                Stuffing.Wood => onWood,
                Stuffing.Metal => onMetal,
                Stuffing.Concrete => onStone,
                _ => onCloth
            }],
        }),
    ];

    /// <summary>
    /// Heard lists flesh by hand and leaves it out of the other stuffings, so that it isn't there
    /// twice; Feel marks the body with the same word. "Thrown back" names both a reaction and the
    /// remote event that it sends.
    /// </summary>
    const string Flesh = "Flesh", ThrownBack = "Thrown back";

    /// <summary>For a blow to ask for: each has its place as its number.</summary>
    static readonly Clip[] answers = [Clips.HitHigh, Clips.HitLow, Clips.HitFromLeft, Clips.HitFromRight, Clips.KnockedBack, Clips.KnockedRound];

    /// <summary>
    /// A blow answered by KnockedBack gives 4, and Feel registers that clip under 4. Changing the
    /// order of the list keeps the two in step, but an answer that isn't listed gives -1.
    /// </summary>
    public static int ReactionTo(Blow blow) => Array.IndexOf(answers, blow.Answer);

    /// <summary>Has a character answer blows with his whole body, and turn those aside that meet his arms as they come up.</summary>
    public static void Feel(SceneObject character)
    {
        var reactions = character.Get<damageHitReactionSystem>();
        // This entry is added further down, so finding it means that Feel has run. A second run
        // would add another Answer and register the actions and events again.
        if (reactions.hitReactionInfoList.Exists(r => r.Name == ThrownBack)) return;

        Answer answer = new();
        character.Add(answer);
        var life = character.Get<health>();
        life.useEventOnDamageWithAttacker = life.useEventOnDamageShield = life.useEventOnDamageShieldWithAttacker = true;
        // Notice must hear of a blow before Give chooses, since Give turns by the direction that
        // Notice has stored.
        life.eventOnDamageWithAttacker.Add(answer.Notice);
        life.eventOnDamageShieldWithAttacker.Add(answer.Notice);

        for (int i = 0; i < answers.Length; i++)
        {
            string name = answers[i].Name;
            bool falls = answers[i] == Clips.KnockedBack || answers[i] == Clips.KnockedRound;
            // For a clip one second long, a plain hit lasts .88, so he is free shortly before the
            // clip ends; a fall lasts 1 + 1.9 = 2.9, to leave time for getting up.
            Actions.Add(character, name, answers[i].Length * (falls ? 1 : .88f) + (falls ? GettingUp : 0));
            // The event goes to Answer and not straight to the action, because the side that the
            // blow came from may call for another clip than the one named.
            reactions.hitReactionInfoList.Add(new()
            {
                Name = name, damageReactionID = i, reactionCategory = "By number", stopPreviousActionIfActive = true,
                eventOnHit = new() { { answer.Give, name } }
            });
        }
        Actions.Add(character, Clips.Parry.Name, Clips.Parry.Length * .88f);
        // A block raised no more than .3 before the blow counts as perfect: it plays the parry and
        // sends "Thrown back". Whoever has been through Feel listens for that name, and answers
        // with HitHigh.
        reactions.hitReactionInfoList.Add(new()
        {
            Name = ThrownBack, reactionCategory = "Melee", reactionOnBlock = true, damageDirection = damageHitReactionSystem.hitDamageDirection.anyDirection,
            canUsePerfectBlock = true, maxTimeToPerfectBlock = .3f,
            playHitAction = true, hitActionNameOnPerfectBlock = Clips.Parry.Name, eventOnHit = new() { answer.Jolt }, useRemoteEvent = true,
            remoteEventNameList = [ThrownBack],
        });
        // Characters of the AI may have one from CharacterTemplate already; it is used again, so
        // that its events stay together in one list.
        remoteEventSystem told = character.Get<remoteEventSystem>();
        if (told == null) character.Add(told = new());
        told.eventInfoList.Add(
            new() { Name = ThrownBack, eventToActive = new() { { character.Get<playerActionSystem>().activateCustomAction, Clips.HitHigh.Name } } });
        character.Add(new meleeAttackSurfaceInfo { surfaceName = Flesh });
    }

    const float GettingUp = 1.9f;

    /// <summary>Lets fighters who come near step up to him.</summary>
    public static void Offer(SceneObject target) => target.Add(new SceneObject("Can be struck")
    {
        Layer = GameLayers.Unseen,
        Parts = [new SphereCollider { Radius = 3, IsTrigger = true },
            new objectToUseMatchTargetSystem { checkObjectTag = true, tagsToLocate = ["Player"], mainCharacterTransform = target.Transform }],
    });

    /// <summary>
    /// Give makes a sphere for each entry, and AttackOf looks up a blow's limb here. A limb that
    /// isn't listed would get the default place, since Array.Find then returns an empty pair.
    /// </summary>
    static readonly (Bone, closeCombatSystem.colliderPlace)[] limbs =
    [
        (Bone.LeftHand, closeCombatSystem.colliderPlace.left_arm), (Bone.RightHand, closeCombatSystem.colliderPlace.right_arm),
        (Bone.LeftFoot, closeCombatSystem.colliderPlace.left_leg), (Bone.RightFoot, closeCombatSystem.colliderPlace.right_leg),
    ];

    /// <summary>
    /// Two entries open and close the striking sphere: with From .2 and To .35 it hurts only
    /// between those two. The number for the reaction picks the answer that Feel registered.
    /// </summary>
    static closeCombatSystem.combatAttackInfo AttackOf(Blow blow) => new()
    {
        Name = blow.Name, attackDuration = blow.Clip.Length, minTimeToPlayNextAttack = blow.Next, useRootMotionOnAttack = true,
        limbForAttack = Array.Find(limbs, limb => limb.Item1 == blow.Limb).Item2, useExtraDamageMultiplier = true, extraDamageMultiplier = blow.Damage,
        damageReactionID = ReactionTo(blow), matchPositionOffset = blow.Reach,
        useDamageTriggerActiveInfo = true,
        damageTriggerActiveInfoList = [new() { delayToActiveTrigger = blow.From, useCastAllDamageDetection = true },
            new() { delayToActiveTrigger = blow.To, activateDamageTrigger = false }],
    };
}

/// <summary>Both bodies stand still for a breath when a blow lands: that is its weight.</summary>
public class Stillness : Behaviour
{
    /// <summary>
    /// At sixty frames a second, .07 is about four frames.
    /// </summary>
    const float Seconds = .07f, Pace = .03f;

    public closeCombatSystem combat;

    public void Begin()
    {
        // The striker is held first, then whoever was struck by a limb that did damage. A struck
        // thing without a controller gives null, which Hold passes over.
        Hold(Get<playerController>());
        foreach (var limb in combat.combatLimbList)
            if (limb.hitCombatManager.damageAppliedInLastAttack) Hold(limb.hitCombatManager.lastSurfaceDetected?.Get<playerController>());
    }

    static void Hold(playerController who)
    {
        // whoever is slowed for longer stays so
        if (who is null or { isDead: true } || who.isAnimSpeedMultiplierChangedDuringXTimeActive()) return;

        who.setNewAnimSpeedMultiplierDuringXTime(Seconds);
        who.setReducedVelocity(Pace);
    }
}

/// <summary>How somebody's body answers a blow, by where it comes from.</summary>
public class Answer : Behaviour
{
    /// <summary>Degrees from which on a blow comes from the side, and from behind.</summary>
    const float Aside = 50, Behind = 120;

    Vector3 struckFrom;

    /// <summary>
    /// Points from him to the attacker, laid flat so that height doesn't count. Without an attacker
    /// it is straight ahead, which gives an angle of 0 and so the answer for facing it.
    /// </summary>
    public void Notice(SceneObject attacker) =>
        struckFrom = attacker == null ? Transform.Forward : (attacker.Transform.Position - Transform.Position).OnPlane(Transform.Up);

    /// <param name="facing">What he does when he faces it.</param>
    public void Give(string facing)
    {
        // At 30 degrees he does what was asked, at 90 he is hit from the right, at -90 from the
        // left, and at 150 he staggers forward. A knock-down at 90 stays a knock-down, but from
        // behind even that becomes a stagger.
        float angle = Vector3.SignedAngle(Transform.Forward, struckFrom, Transform.Up);
        bool falls = facing == Clips.KnockedBack.Name || facing == Clips.KnockedRound.Name;
        Get<playerActionSystem>().activateCustomAction(MathF.Abs(angle) switch
        {
            > Behind => "Stagger Forward",
            > Aside when !falls => (angle > 0 ? Clips.HitFromRight : Clips.HitFromLeft).Name,
            _ => facing,
        });
    }

    /// <summary>Raised arms have caught it.</summary>
    public void Jolt()
    {
        var body = Get<Animator>();
        // The next state is looked at as well, because the arms may still be blending into the
        // block when the blow lands. Without that layer, or with no block up, nothing happens.
        if (body.LayerIndex("Meanwhile") is var arms and >= 0
            && Array.Find(Fighting.Blocks, block => body.CurrentState(arms).Is(block.Name) || body.NextState(arms).Is(block.Name)) is { } block)
            body.CrossFade($"{block.Name} Struck", .04f);
    }
}

/// <summary>Has the blows of somebody of the AI carry him to whom he fights, whoever else is near.</summary>
public class Aim : Behaviour
{
    public findObjectivesSystem mind;
    public matchPlayerToTargetSystem steps;

    /// <summary>
    /// The target last handed to the steps, kept so that just this one is taken out when the mind
    /// changes its choice.
    /// </summary>
    Transform target;

    protected override void OnFrame()
    {
        // Asked in each frame, but the steps are touched only on a change. Either side may be
        // null: there is no old target at first, and no new one while the mind has none.
        var wanted = mind.getCurrentTargetToAttack()?.Transform;
        if (wanted == target) return;

        steps.removeCharacterAround(target);
        steps.addCharacterAround(wanted);
        target = wanted;
    }
}
