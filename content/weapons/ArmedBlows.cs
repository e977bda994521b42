using static Qorvel.grabPhysicalObjectMeleeAttackSystem;

namespace HollowHunt;

/// <summary>The blows of weapons, in lists that all weapons of a kind have in common.</summary>
public static class ArmedBlows
{
    public static readonly meleeWeaponAttackInfo
        Axe = ListOf("Axe", Blow.Axe, Blow.AxeLeaps), Knife = ListOf("Knife", Blow.Knife, Blow.KnifeLeaps),
        Hammer = ListOf("Hammer", Blow.Hammer, Blow.HammerLeaps), Spear = ListOf("Spear", Blow.Spear, Blow.SpearLeaps),
        Knives = ListOf("Knives", Blow.Knives, Blow.KnivesLeaps), Sabre = ListOf("Close by", Blow.Sabre, Blow.KnifeLeaps),
        /// <summary>Weaker blows, and each sends its cut on ahead.</summary>
        SabreFromAfar = SentOn(ListOf("From afar", [.. Blow.Sabre.Select(static blow => blow with { Damage = blow.Damage / 2 })], Blow.KnifeLeaps));

    /// <summary>Those of opponents, who let one see what comes.</summary>
    public static readonly Dictionary<meleeWeaponAttackInfo, meleeWeaponAttackInfo> Announced = new()
    {
        [Axe] = ListOf("Announced Axe", Blow.Announce(Blow.Axe), Blow.AxeLeaps),
        [Knife] = ListOf("Announced Knife", Blow.Announce(Blow.Knife), Blow.KnifeLeaps),
        [Hammer] = ListOf("Announced Hammer", Blow.Announce(Blow.Hammer), Blow.HammerLeaps),
        [Spear] = ListOf("Announced Spear", Blow.Announce(Blow.Spear), Blow.SpearLeaps),
        [Knives] = ListOf("Announced Knives", Blow.Announce(Blow.Knives), Blow.KnivesLeaps),
        [Sabre] = ListOf("Announced Sabre", Blow.Announce(Blow.Sabre), Blow.KnifeLeaps),
    };

    /// <summary>To ask for: the next blow of the row, the one out of a run, and the one from above.</summary>
    public const string Next = "", Running = "Running", Falling = "Falling";

    static meleeWeaponAttackInfo ListOf(string name, Blow[] row, Blow[] leaps)
    {
        attackInfo running = AttackOf(leaps[0]), falling = AttackOf(leaps[1]);
        (running.attackType, falling.attackType) = (Running, Falling);
        // he may land meanwhile, or begin it on the last step
        (falling.playerOnGroundToActivateAttack, falling.useMatchPositionSystem) = (false, false);
        (falling.attackDurationOnAir, falling.attackOnAirDamageTriggerActiveInfoList) = (falling.attackDuration, falling.damageTriggerActiveInfoList);
        return new() { Name = name, mainMeleeWeaponInfo = { mainAttackInfoList = [.. row.Select(AttackOf), running, falling] } };
    }

    static meleeWeaponAttackInfo SentOn(meleeWeaponAttackInfo blows)
    {
        foreach (var attack in blows.mainMeleeWeaponInfo.mainAttackInfoList)
            (attack.damageTriggerActiveInfoList[0].useRangeAttackID, attack.damageTriggerActiveInfoList[0].rangeAttackID) = (true, FlyingCuts.Cut);
        return blows;
    }

    static attackInfo AttackOf(Blow blow)
    {
        List<damageTriggerActiveInfo> hurts = [new() { delayToActiveTrigger = blow.From },
            new() { delayToActiveTrigger = blow.To, activateDamageTrigger = false }];
        return new()
        {
            Name = blow.Name, attackDamage = blow.Damage, attackDuration = LengthOf(blow), minDelayBeforeNextAttack = blow.Next, useCustomAction = true,
            customActionName = blow.Name, damageReactionID = Fighting.ReactionTo(blow), matchPositionOffset = blow.Reach, damageTriggerActiveInfoList = hurts,
            dualWieldDamageTriggerActiveInfoList = hurts, staminaUsedOnAttack = blow.Effort,
        };
    }

    // the rest of the movement only leads back to how one stands
    static float LengthOf(Blow blow) => blow.Clip.Length * .88f;

    /// <summary>Whoever shall strike with weapons has to know the movements.</summary>
    public static void Teach(SceneObject character)
    {
        Blow[][] rows = [Blow.Axe, Blow.Knife, Blow.Hammer, Blow.Spear, Blow.Knives],
            leaps = [Blow.AxeLeaps, Blow.HammerLeaps, Blow.SpearLeaps, Blow.KnivesLeaps];
        Blow[][] all = [.. rows, .. rows.Select(Blow.Announce), .. leaps];
        foreach (var blow in all.SelectMany(row => row).DistinctBy(blow => blow.Name)) Actions.Add(character, blow.Name, LengthOf(blow));
        foreach (var row in leaps)
        {
            var falling = Actions.Of(character, row[1].Name);
            // he flies on as he jumped
            falling.checkIfPlayerOnGround = false;
            falling.actionCanHappenOnAir = falling.allowDownVelocityDuringAction = true;
            falling.pausePlayerMovementInput = falling.forceRootMotionDuringAction = false;
        }
    }

    /// <summary>How weapons sound through the air, and on whatever has a name.</summary>
    public static List<grabbedObjectMeleeAttackSystem.surfaceInfoOnMeleeAttack> Heard() =>
        Fighting.Heard(Blows.Swing("weapon", 380), Blows.Soft("weapon in flesh", 105, .9f));

    /// <summary>One list for all weapons of its kind.</summary>
    public static void Give(grabPhysicalObjectMeleeAttackSystem weapon, meleeWeaponAttackInfo blows)
    {
        meleeWeaponAttackListInfoSocket list = new() { mainMeleeWeaponAttackInfo = blows, mainGrabPhysicalObjectMeleeAttackSystem = weapon };
        list.copyTemplateToWeaponAttackInfo(false);
        // who rests begins with the first blow again
        (weapon.resetIndexIfNotAttackAfterDelay, weapon.delayToResetIndexAfterAttack) = (true, 1);
        weapon.minDelayBetweenAttacks = .25f;
    }
}
