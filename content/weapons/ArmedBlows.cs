using static Qorvel.grabPhysicalObjectMeleeAttackSystem;

namespace HollowHunt;

/// <summary>The blows of weapons, in lists that all weapons of a kind have in common.</summary>
public static class ArmedBlows
{
    public static readonly meleeWeaponAttackInfo
        Axe = ListOf("Axe", Blow.Axe), Knife = ListOf("Knife", Blow.Knife), Hammer = ListOf("Hammer", Blow.Hammer), Spear = ListOf("Spear", Blow.Spear),
        Knives = ListOf("Knives", Blow.Knives);

    static meleeWeaponAttackInfo ListOf(string name, Blow[] blows) =>
        new() { Name = name, mainMeleeWeaponInfo = { mainAttackInfoList = [.. blows.Select(AttackOf)] } };

    static attackInfo AttackOf(Blow blow)
    {
        List<damageTriggerActiveInfo> hurts = [new() { delayToActiveTrigger = blow.From },
            new() { delayToActiveTrigger = blow.To, activateDamageTrigger = false }];
        return new()
        {
            Name = blow.Name, attackDamage = blow.Damage, attackDuration = LengthOf(blow), minDelayBeforeNextAttack = blow.Next, useCustomAction = true,
            customActionName = blow.Name, damageReactionID = Fighting.ReactionTo(blow), matchPositionOffset = blow.Reach, damageTriggerActiveInfoList = hurts,
            dualWieldDamageTriggerActiveInfoList = hurts,
        };
    }

    // the rest of the movement only leads back to how one stands
    static float LengthOf(Blow blow) => blow.Clip.Length * .88f;

    /// <summary>Whoever shall strike with weapons has to know the movements.</summary>
    public static void Teach(SceneObject character)
    {
        foreach (var blow in Blow.Axe.Concat(Blow.Knife).Concat(Blow.Hammer).Concat(Blow.Spear).Concat(Blow.Knives).DistinctBy(blow => blow.Name))
            Actions.Add(character, blow.Name, LengthOf(blow));
    }

    /// <summary>One list for all weapons of its kind.</summary>
    public static void Give(grabPhysicalObjectMeleeAttackSystem weapon, meleeWeaponAttackInfo blows)
    {
        weapon.setNewMeleeWeaponAttackInfoTemplate(blows, false);
        weapon.copyTemplateToWeaponAttackInfo(false);
        // who rests begins with the first blow again
        (weapon.resetIndexIfNotAttackAfterDelay, weapon.delayToResetIndexAfterAttack, weapon.minDelayBetweenAttacks) = (true, 1, .25f);
    }
}
