namespace HollowHunt;

/// <summary>Has characters of the AI fight with weapons to strike with, and with their fists when they have none left.</summary>
public static class ArmedMind
{
    /// <summary>Metres to a weapon that somebody fetches who has lost his own.</summary>
    const float Fetches = 9;

    /// <summary>The share of a player's own blow: a whole row of heavy ones shouldn't kill.</summary>
    const float Spares = .7f;

    /// <summary>Those of light ones have to be worth it against fists.</summary>
    static readonly Dictionary<MeleeArm, float> light = new() { [MeleeArms.Spear] = 1, [MeleeArms.Knives] = 1 };

    static readonly Dictionary<MeleeArm, SceneObject> templates = [];

    public static void Give(SceneObject character, MeleeArm arm, Skill skill, bool shield = false)
    {
        skill ??= Skill.Steady;
        BladeHands hands = new() { shield = shield ? Shield.Thing.Name : null };
        var thinks = FistMind.Give(character, skill, hands);
        var hub = character.Get<playerComponentsManager>();
        MeleeArming.GiveHands(hub);
        var carries = MeleeArming.Give(hub, Announced);
        carries.meleeWeaponsGrabbedManagerActive = carries.startGameWithWeapon = true;
        carries.drawWeaponOnStartEnabled = false;
        (carries.startGameWithListOfWeapons, carries.listOfWeaponsToStart) = (true, [arm.Thing.Name]);

        var blades = hub.mainGrabbedObjectMeleeAttackSystem;
        (blades.useMatchTargetSystemOnAttack, blades.generalAttackDamageMultiplier) = (true, skill.Strength * light.GetValueOrDefault(arm, Spares));
        (blades.useEventsOnAttack, blades.eventOnAttackStart) = (true, new() { thinks.Draw });
        blades.surfaceInfoOnMeleeAttackList = ArmedBlows.Heard();
        blades.meleeAttackTypes = [ArmedBlows.Next];
        hub.mainHealth.deadFuncionCall.Add(hub.mainGrabObjects.checkToDropObjectOnDeath);

        var brain = Brain(skill);
        brain.eventToActivateParryCounterOnPerfectBlock.Add(thinks.Counter);
        brain.eventOnNoWeaponsAvailable.Add(hands.GoOnWithFists);
        (blades.useEventOnAttackBlockedPerfectly, blades.eventOnAttackBlockedPerfectly) = (true, new() { brain.checkIfActivateParryCounterOnPerfectBlock });
        hub.Add(brain);
        hub.Introduce(character);

        var mind = character.Get<findObjectivesSystem>();
        meleeAIBehavior behavior = new() { mainAIMeleeCombatSystemBrain = brain };
        character.Add(behavior);
        mind.mainMeleAIBehavior = behavior;
        float reach = arm.Blows.mainMeleeWeaponInfo.mainAttackInfoList[0].matchPositionOffset;
        (mind.minDistanceToMelee, mind.minDistanceToEnemyUsingMelee) = (reach + .45f, reach);
        // his fists are for when he has nothing else
        character.Get<closeCombatSystem>().activateCloseCombatSystemAtStart = false;
        (hands.blades, hands.melee) = (blades, brain);
    }

    static AIMeleeCombatSystemBrain Brain(Skill skill) => new()
    {
        attackEnabled = true, meleeAttackTypes = [ArmedBlows.Next], makeFullCombos = true, useWaitTimeBetweenFullCombos = true,
        minRandomTimeBetweenFullCombos = skill.Rests.X, maxRandomTimeBetweenFullCombos = skill.Rests.Y,
        checkCurrentTargetState = true, activateBlockIfTargetAttack = skill.Nimble > 0, probabilityToActiveBlockIfTargetAttack = skill.Nimble * 70,
        reactionTimeToActiveBlockIfTargetAttack = .12f, randomBlockDurationIfTargetAttack = new(.5f, .9f),
        randomWaitTimeToActivateBlockIfTargetAttack = new(1, 2.5f),
        activateParryCounterOnPerfectBlock = true, useDelayToActivateParryCounterOnPerfectBlock = true, delayToActivateParryCounterOnPerfectBlock = .25f,
        searchWeaponsPickupsOnLevelIfNoWeaponsAvailable = true, useMaxDistanceToGetPickupWeapon = true, maxDistanceToGetPickupWeapon = Fetches,
        useEventsOnNoWeaponsAvailable = true, useEventsOnNoWeaponsAvailableAfterCheckWeaponsOnScene = true,
    };

    /// <summary>One set of blows for all of them: each gets copies.</summary>
    static SceneObject Announced(MeleeArm arm)
    {
        if (templates.TryGetValue(arm, out var made)) return made;

        made = arm.Make();
        ArmedBlows.Give(made.Get<grabPhysicalObjectMeleeAttackSystem>(), ArmedBlows.Announced[arm.Blows]);
        return templates[arm] = made;
    }
}

/// <summary>A weapon in his hand, or none for the moment.</summary>
public class BladeHands : FightHands
{
    /// <summary>Seconds without anybody to fight after which he puts it away.</summary>
    const float AtPeace = 4;

    /// <summary>Metres to which a long weapon reaches, and by which somebody has to come nearer to be out of its way.</summary>
    const float Long = 1.5f, Inside = .45f;

    public grabbedObjectMeleeAttackSystem blades;
    public AIMeleeCombatSystemBrain melee;
    /// <summary>Taken with the first weapon: a hand that has nothing else doesn't strike. null for none.</summary>
    public string shield;

    bool fought;
    float peaceSince;

    bool IsArmed => blades.carryingObject;
    public override AICombatBrain Brain => IsArmed ? melee : brain;
    public override bool Strikes => IsArmed ? blades.attackInProcess : base.Strikes;
    public override bool IsCovered => IsArmed ? blades.blockActive : base.IsCovered;
    public override float Reach => IsArmed ? mind.Senses.minDistanceToEnemyUsingMelee : base.Reach;

    public override float Room => IsArmed && Reach > Long ? Reach - Inside : 0;

    public override void Begin()
    {
        melee.setCombatSystemActiveState(true);
        mind.Senses.setMeleeAttackMode();
    }

    public override void GoOn()
    {
        if (shield != null && IsArmed)
        {
            melee.mainMeleeWeaponsGrabbedManager.equipShield(shield);
            shield = null;
        }
        bool fights = mind.Senses.onSpotted;
        if (fights) peaceSince = Time.Now;
        if (fights == fought || !fights && Time.Now < peaceSince + AtPeace || mind.Acts) return;

        fought = fights;
        if (mind.Senses.attackType == findObjectivesSystem.AIAttackType.melee) melee.setDrawOrHolsterWeaponState(fights);
    }

    public void GoOnWithFists()
    {
        melee.setCombatSystemActiveState(false);
        melee.mainMeleeWeaponsGrabbedManager.enableOrDisableMeleeWeaponsGrabbedManager(false);
        fists.setCurrentPlayerMode(true);
    }

    public override void Cover(bool state)
    {
        if (!IsArmed) base.Cover(state);
        else if (state) blades.inputActivateBlock();
        else
        {
            blades.inputDeactivateBlock();
            blades.disableBlockStateInProcess();
        }
    }

    public override void BreakOff()
    {
        if (IsArmed) blades.disableCurrentAttackInProcess();
        else base.BreakOff();
    }

    public override void StrikeBack(int more)
    {
        if (!IsArmed)
        {
            base.StrikeBack(more);
            return;
        }

        // the one that nobody sees coming
        blades.currentAttackIndex = 1;
        blades.activateGrabbedObjectMeleeAttack(ArmedBlows.Next);
    }

    public override void EndStrikingBack()
    {
        if (!IsArmed) base.EndStrikingBack();
    }
}
