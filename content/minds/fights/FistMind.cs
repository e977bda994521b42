namespace HollowHunt;

/// <summary>Has characters of the AI fight their enemies with fists and feet, as well as they can.</summary>
public static class FistMind
{
    /// <summary>A row of blows that is never chosen by itself, and the number of all such rows.</summary>
    public const string Riposte = "Riposte";
    public const int OutOfTurn = 1;

    /// <summary>The number of what reaches whoever crouches.</summary>
    public const int Low = 2;

    /// <param name="hands">Of somebody who fights with something else as well.</param>
    public static FightMind Give(SceneObject character, Skill skill = null, FightHands hands = null)
    {
        skill ??= Skill.Steady;
        var fists = Fighting.Give(character);
        fists.generalAttackDamageMultiplier = skill.Strength;
        var life = character.Get<health>();
        life.healthAmount = life.maxHealthAmount = skill.Life;
        // each row begins with a blow that one sees coming
        fists.combatTypeInfoList =
            [.. Blow.Announced.Select((row, i) => Fighting.RowOf(character, $"Row {i}", row)), Fighting.RowOf(character, Riposte, Blow.Fists[..3])];
        fists.combatTypeInfoList[^1].combatTypeID = OutOfTurn;
        var kick = Fighting.RowOf(character, "Low", Blow.Announced[^1]);
        kick.combatTypeID = Low;
        fists.combatTypeInfoList.Insert(0, kick);
        fists.udpateHitCombatInfo();

        var senses = character.Get<findObjectivesSystem>();
        AICloseCombatSystemBrain brain = new()
        {
            makeFullCombos = true, useWaitTimeBetweenFullCombos = true, minRandomTimeBetweenFullCombos = skill.Rests.X,
            maxRandomTimeBetweenFullCombos = skill.Rests.Y,
        };
        closeCombatAIBehavior behavior = new() { mainAICloseCombatSystemBrain = brain };
        character.Add(brain);
        character.Add(behavior);
        senses.mainCloseCombatAIBehavior = behavior;
        senses.addAndRemoveEnemyAroundToDetectedPlayers = true;
        character.Add(new Aim { mind = senses, steps = character.Get<matchPlayerToTargetSystem>() });
        foreach (var way in (Clip[])[Clips.EvadeBack, Clips.EvadeLeft, Clips.EvadeRight]) Actions.Add(character, way.Name, way.Length * .88f);

        Actions.Add(character, Clips.Grasp.Name, Clips.Grasp.Length * .9f, onTheWay: true);

        hands ??= new();
        FightMind mind = new() { skill = skill, hands = hands };
        hands.mind = mind;
        (hands.brain, hands.fists) = (brain, fists);
        character.Add(hands);
        character.Add(mind);
        var answer = character.Get<Answer>();
        answer.eventOnStruck.Add(mind.BeStruck);
        answer.eventOnCaught.Add(mind.CatchBlow);
        foreach (var row in fists.combatTypeInfoList[..^1])
        {
            var first = row.combatAttackInfoList[0];
            (first.useEventOnAttackStart, first.eventOnAttackStart) = (true, new() { mind.Draw });
        }
        // an arm's length
        (senses.minDistanceToCloseCombat, senses.minDistanceToEnemyUsingCloseCombat) = (1.6f, 1.15f);

        // at peace it keeps its hands down: its mind raises them
        fists.setCombatIdleAfterFirstAttack = true;
        (fists.activateCloseCombatSystemAtStart, fists.useEventsOnStateChange) = (true, true);
        fists.evenOnStateEnabled = new() { senses.setCloseCombatAttackMode, { brain.setCloseCombatSystemActiveState, true } };
        fists.eventOnStateDisabled = new() { { brain.setCloseCombatSystemActiveState, false } };
        return mind;
    }
}

/// <summary>Has the blows of somebody of the AI carry him to whom he fights, whoever else is near.</summary>
public class Aim : Behaviour
{
    public findObjectivesSystem mind;
    public matchPlayerToTargetSystem steps;

    Transform target;

    protected override void OnFrame()
    {
        var wanted = mind.getCurrentTargetToAttack()?.Transform;
        if (wanted == target) return;

        steps.removeCharacterAround(target);
        steps.addCharacterAround(wanted);
        target = wanted;
    }
}
