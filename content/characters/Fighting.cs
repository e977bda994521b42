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
