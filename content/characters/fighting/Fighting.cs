namespace HollowHunt;

/// <summary>Gives characters fists and feet that hurt.</summary>
public static class Fighting
{
    /// <summary>What to ask for, again and again: each time the next blow follows.</summary>
    public const string Combo = "Fists";

    /// <summary>Of the animator: blows, and what comes of them, whatever the arms hold.</summary>
    public const string Layer = "Fighting", AtEase = "At ease";

    /// <summary>For "Idle ID": hands up, ready to strike.</summary>
    public const int Guard = 10;

    /// <summary>A fist to the head hurts more than one to the ribs, but is no bullet.</summary>
    const float OfHead = .3f;

    internal static readonly Clip[] Blocks = [Clips.BlockBare, Clips.BlockArmed, Clips.BlockShield];

    public static closeCombatSystem Give(SceneObject character)
    {
        closeCombatSystem combat = new()
        {
            combatSystemEnabled = true, layerMaskToDamage = 1 << GameLayers.Characters | 1 << GameLayers.Hunters,
            setCombatIdleID = true, combatIdleID = Guard, useAnimationPercentageDuration = false,
            blockEnabled = true, blockActionName = Clips.BlockBare.Name,
            blockDamageProtectionAmount = .85f, useMaxBlockRangeAngle = true, maxBlockRangeAngle = 150, useMatchTargetSystemOnAttack = true,
            surfaceInfoOnMeleeAttackList = Heard(Blows.Swing("fist", 640, .2f), Blows.Soft("fist", 150, .8f), Blows.Soft("knuckles", 205, .7f)),
        };
        combat.mainAudioSource = new() { NearDistance = 2, FarDistance = 30 };
        character.Add(new SceneObject("Blows") { Position = new(0, 1.3f, .5f), Parts = [combat.mainAudioSource] });
        Feel(character);
        combat.combatTypeInfoList = [RowOf(character, Combo, Blow.Fists)];
        var block = Actions.Add(character, Clips.BlockBare.Name, 1, onTheWay: true);
        // the arms stay up until they are taken down
        (block.resumePlayerAfterAction, block.stayInState) = (false, true);
        matchPlayerToTargetSystem steps = new()
        {
            // a step of a metre at most, and no more of a turn than feet can follow
            getClosestTargetWithoutConditionsActive = true, matchSpeed = 4, minDistanceToMatchPosition = .3f, maxDistanceToMatchPosition = 2.1f,
            minAngleToMatchRotation = 3, maxAngleToMatchRotation = 60, adjustRotationEvenIfNotMoved = true, minDistanceToMatchRotation = .2f,
            maxDistanceToMatchRotation = 2.1f,
        };
        character.Add(steps);
        foreach (var (bone, place) in limbs)
        {
            hitCombat hurts = new() { mainSphereCollider = new() { IsTrigger = true }, weakSpotShare = OfHead };
            SceneObject limb = new($"Striking {bone}")
            {
                Layer = GameLayers.Unseen, Parts = [hurts.mainSphereCollider, new Body { IsKinematic = true }, hurts]
            };
            var skeleton = character.Get<Animator>().Skeleton;
            limb.Transform.LocalPosition = (skeleton.Tip(bone) - skeleton.Position(bone)) * .6f;
            character.Transform.FindBelow(Skeleton.NameOf(bone)).SceneObject.Add(limb);
            combat.addCombatPlace(limb.Name, 1, limb, place);
        }
        character.Add(combat);
        combat.udpateHitCombatInfo();
        return combat;
    }

    /// <summary>Has those who hunt him strike one after the other.</summary>
    public static void TakeTurns(SceneObject hunted)
    {
        AIAroundManager turns = new() { timeToAssignAttackToNextAI = 3.5f };
        hunted.Add(turns);
        hunted.Get<remoteEventSystem>().eventInfoList.AddRange(
        [
            new()
            {
                Name = "Add Character Around", useRegularEvent = false, useTransformOnEvent = true, eventToActiveTransform = new() { turns.addCharacterAround }
            },
            new()
            {
                Name = "Remove Character Around", useRegularEvent = false, useTransformOnEvent = true,
                eventToActiveTransform = new() { turns.removeCharacterAround }
            },
        ]);
    }

    /// <summary>Blows out of a run and in the air, and rows that one can go on with after a breath.</summary>
    public static void Leap(closeCombatSystem combat)
    {
        var who = combat.SceneObject;
        combat.playerOnGroundToActivateAttack = false;
        combat.combatTypeInfoList.Add(RowOf(who, Blow.Running.Name, [Blow.Running]));
        foreach (var blow in (Blow[])[Blow.Rising, Blow.Falling])
        {
            var row = RowOf(who, blow.Name, [blow]);
            row.attacksUsedOnAir = true;
            var attack = row.combatAttackInfoList[0];
            // he flies on as he jumped
            (attack.useRootMotionOnAttack, attack.canMoveWhileAttackActive) = (false, true);
            attack.useMatchPositionSystem = false;
            combat.combatTypeInfoList.Add(row);
        }

        (combat.useDelayToResetAttackIndex, combat.delayToResetAttackIndex) = (true, GoesOn);
        // after the last one comes the first
        foreach (var row in combat.combatTypeInfoList)
        {
            var last = row.combatAttackInfoList[^1];
            (last.useEventOnAttackEnd, last.eventOnAttackEnd) = (true, new() { combat.stopAllAttacks });
        }
    }

    /// <summary>Seconds after a blow in which the next one of its row can still follow.</summary>
    const float GoesOn = .6f;

    internal static closeCombatSystem.combatTypeInfo RowOf(SceneObject character, string name, Blow[] blows)
    {
        closeCombatSystem.combatTypeInfo row = new() { Name = name, combatAttackInfoList = [.. blows.Select(AttackOf)] };
        foreach (var blow in row.combatAttackInfoList) BeFelt(character, blow);
        return row;
    }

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

    const string Flesh = "Flesh";

    /// <summary>For a blow to ask for: each has its place as its number.</summary>
    internal static readonly Clip[] Answers = [Clips.HitHigh, Clips.HitLow, Clips.HitFromLeft, Clips.HitFromRight, Clips.KnockedBack, Clips.KnockedRound];

    internal const string ByNumber = "By number";

    internal static bool Fells(Clip answer) => answer == Clips.KnockedBack || answer == Clips.KnockedRound;

    public static int ReactionTo(Blow blow) => Array.IndexOf(Answers, blow.Answer);

    /// <summary>Has a character answer blows with his whole body, and turn those aside that meet his arms as they come up.</summary>
    public static void Feel(SceneObject character)
    {
        var reactions = character.Get<damageHitReactionSystem>();
        if (reactions.hitReactionInfoList.Exists(r => r.Name == Answer.ThrownBack)) return;

        reactions.hitReactionInfoList.RemoveAll(static reaction => reaction.reactionCategory == ByNumber);
        Answer answer = new();
        character.Add(answer);
        character.Get<ragdollActivator>()?.eventOnExitRagdoll.Add(character.Get<health>().LetBlowsPass, Answer.Untouched);
        character.Add(new Stillness());
        character.Add(new StrikingHand());
        ElbowRoom.Give(character);
        for (int i = 0; i < Answers.Length; i++)
        {
            string name = Answers[i].Name;
            bool falls = Fells(Answers[i]);
            // nothing else of his own will gets him out of it
            Actions.Add(character, name, Answers[i].Length * (falls ? 1 : .88f) + (falls ? GettingUp : 0)).pauseActivationOfOtherCustomActions = true;
            reactions.hitReactionInfoList.Add(new()
            {
                Name = name, damageReactionID = i, reactionCategory = ByNumber, stopPreviousActionIfActive = true,
                eventOnHit = new() { { answer.Give, name } }
            });
        }
        Actions.Add(character, Clips.Parry.Name, Clips.Parry.Length * .88f);
        reactions.hitReactionInfoList.Add(new()
        {
            Name = Answer.ThrownBack, reactionCategory = "Melee", reactionOnBlock = true,
            damageDirection = damageHitReactionSystem.hitDamageDirection.anyDirection,
            canUsePerfectBlock = true, maxTimeToPerfectBlock = Answer.Moment, useStaminaOnBlock = true, eventToUseStamina = new() { answer.Spend },
            playHitAction = true, hitActionNameOnPerfectBlock = Clips.Parry.Name, eventOnHit = new() { answer.Jolt },
            eventOnHitReactionOnPerfectBlock = new() { answer.TurnAside }, useRemoteEvent = true, remoteEventNameList = [Answer.ThrownBack],
        });
        remoteEventSystem told = character.Get<remoteEventSystem>();
        if (told == null) character.Add(told = new());
        told.eventInfoList.Add(new() { Name = Answer.ThrownBack, eventToActive = new() { answer.BeTurnedAside } });
        character.Add(new meleeAttackSurfaceInfo { surfaceName = Flesh });
    }

    static void BeFelt(SceneObject character, closeCombatSystem.combatAttackInfo blow) =>
        (blow.useEventOnDamage, blow.eventOnDamage) = (true, new() { character.Get<Stillness>().Begin });

    const float GettingUp = 1.4f;

    /// <summary>Lets fighters who come near step up to him.</summary>
    public static void Offer(SceneObject target) => target.Add(new SceneObject("Can be struck")
    {
        Layer = GameLayers.Unseen,
        Parts = [new SphereCollider { Radius = 3, IsTrigger = true },
            new objectToUseMatchTargetSystem { checkObjectTag = true, tagsToLocate = ["Player"], mainCharacterTransform = target.Transform }],
    });

    static readonly (Bone, closeCombatSystem.colliderPlace)[] limbs =
    [
        (Bone.LeftHand, closeCombatSystem.colliderPlace.left_arm), (Bone.RightHand, closeCombatSystem.colliderPlace.right_arm),
        (Bone.LeftFoot, closeCombatSystem.colliderPlace.left_leg), (Bone.RightFoot, closeCombatSystem.colliderPlace.right_leg),
    ];

    static closeCombatSystem.combatAttackInfo AttackOf(Blow blow) => new()
    {
        Name = blow.Name, attackDuration = blow.Clip.Length, minTimeToPlayNextAttack = blow.Next, useRootMotionOnAttack = true,
        limbForAttack = Array.Find(limbs, limb => limb.Item1 == blow.Limb).Item2, useExtraDamageMultiplier = true, extraDamageMultiplier = blow.Damage,
        damageReactionID = ReactionTo(blow), matchPositionOffset = blow.Reach, useStaminaOnAttack = blow.Effort > 0, staminaUsedOnAttack = blow.Effort,
        useDamageTriggerActiveInfo = true,
        damageTriggerActiveInfoList = [new() { delayToActiveTrigger = blow.From, useCastAllDamageDetection = true },
            new() { delayToActiveTrigger = blow.To, activateDamageTrigger = false }],
    };
}
