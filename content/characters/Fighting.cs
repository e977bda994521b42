using Engine;
using Qorvel;

namespace HollowHunt;

/// <summary>Gives characters fists and feet that hurt.</summary>
public static class Fighting
{
    /// <summary>What to ask for, again and again: each time the next blow follows.</summary>
    public const string Combo = "Fists";

    public static closeCombatSystem Give(SceneObject character)
    {
        closeCombatSystem combat = new()
        {
            combatSystemEnabled = true, layerMaskToDamage = 1 << GameLayers.Characters | 1 << GameLayers.Hunters,
            setCombatIdleID = true, combatIdleID = CloseCombat.Guard, useAnimationPercentageDuration = false,
            combatTypeInfoList = [new() { Name = Combo, combatAttackInfoList = [.. Blow.Fists.Select(AttackOf)] }],
            blockEnabled = true, blockDamageProtectionAmount = .85f, useMaxBlockRangeAngle = true, maxBlockRangeAngle = 150,
        };
        foreach (var (bone, place) in limbs)
        {
            hitCombat hurts = new() { mainSphereCollider = new() { IsTrigger = true } };
            SceneObject limb = new($"Striking {bone}") { Layer = GameLayers.Unseen, Parts = [hurts.mainSphereCollider, new Body { IsKinematic = true }, hurts] };
            var skeleton = character.Get<Animator>().Skeleton;
            limb.Transform.LocalPosition = (skeleton.Tip(bone) - skeleton.Position(bone)) * .6f;
            character.Transform.FindBelow(Skeleton.NameOf(bone)).SceneObject.Add(limb);
            combat.addCombatPlace(limb.Name, 1, limb, place);
        }
        character.Add(combat);
        combat.udpateHitCombatInfo();
        character.Get<playerComponentsManager>().mainCloseCombatSystem = combat;
        return combat;
    }

    /// <summary>Has a character of the AI fight its enemies with them: whole combos, with a breath and a raised guard between.</summary>
    public static void Think(SceneObject character)
    {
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
        // an arm's length
        (mind.minDistanceToCloseCombat, mind.minDistanceToEnemyUsingCloseCombat) = (1.35f, .95f);

        // at peace it keeps its hands down
        (combat.setCombatIdleAfterFirstAttack, combat.setRegularIdleAfterAttackActive, combat.minWaitToSetRegularIdAfterAttackActive) = (true, true, 3);
        (combat.activateCloseCombatSystemAtStart, combat.useEventsOnStateChange) = (true, true);
        combat.evenOnStateEnabled = new() { mind.setCloseCombatAttackMode, { brain.setCloseCombatSystemActiveState, true } };
        combat.eventOnStateDisabled = new() { { brain.setCloseCombatSystemActiveState, false } };
    }

    static readonly (Bone, closeCombatSystem.colliderPlace)[] limbs =
    [
        (Bone.LeftHand, closeCombatSystem.colliderPlace.left_arm), (Bone.RightHand, closeCombatSystem.colliderPlace.right_arm),
        (Bone.LeftFoot, closeCombatSystem.colliderPlace.left_leg), (Bone.RightFoot, closeCombatSystem.colliderPlace.right_leg),
    ];

    static closeCombatSystem.combatAttackInfo AttackOf(Blow blow) => new()
    {
        Name = blow.Name, attackDuration = blow.Clip.Length, minTimeToPlayNextAttack = blow.Next, useRootMotionOnAttack = true,
        limbForAttack = Array.Find(limbs, limb => limb.Item1 == blow.Limb).Item2, useExtraDamageMultiplier = true, extraDamageMultiplier = blow.Damage,
        useDamageTriggerActiveInfo = true, damageTriggerActiveInfoList = [new() { delayToActiveTrigger = blow.From, useCastAllDamageDetection = true }, new() { delayToActiveTrigger = blow.To, activateDamageTrigger = false }],
    };
}
