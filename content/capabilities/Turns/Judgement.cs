using static Qorvel.AITurnBasedCombatSystemBrain;

namespace HollowHunt;

/// <summary>Has somebody of the AI choose sensibly in his turn: whoever is badly hurt is healed first, and nobody hides for ever.</summary>
public class Judgement : Behaviour
{
    /// <summary>Shares of his health below which healing is worth a turn, below which nothing else is, and below which he rather covers himself.</summary>
    const float Hurt = .55f, InDanger = .35f, Careful = .5f;

    public AITurnBasedCombatSystemBrain brain;

    Deed.Sort last = Deed.Sort.Attack;

    internal static void Give(playerComponentsManager character, findObjectivesSystem mind, Deed[] known)
    {
        AITurnBasedCombatSystemBrain brain = new()
        {
            attackEnabled = true, minWaitToActivateAttack = .35f, ignoreIfLastCategoryPreviouslySelected = true, ignoreIfLastAttackPreviouslySelected = true,
            turnBasedCombatAttackCategoryInfoList =
            [
                .. known.GroupBy(deed => deed.Kind).Select(kind => new turnBasedCombatAttackCategoryInfo
                {
                    Name = kind.Key.ToString(),
                    turnBasedCombatAttackInfoList =
                    [
                        .. kind.Select(deed => new turnBasedCombatAttackInfo
                        {
                            Name = deed.Name, useStatToUseAction = deed.Costs > 0, statNameToUseAction = Deeds.EnergyStat, statAmountToUseAction = deed.Costs
                        })
                    ]
                })
            ]
        };
        Judgement judgement = new() { brain = brain };
        character.SceneObject.Add(brain);
        character.SceneObject.Add(judgement);
        turnBasedCombatAIBehavior behavior = new() { mainAITurnBasedCombatSystemBrain = brain };
        character.SceneObject.Add(behavior);
        mind.turnBasedCombatAIBehavior = behavior;

        var turns = character.mainTurnBasedCombatActionsSystem;
        turns.mainAITurnBasedCombatSystemBrain = brain;
        // they don't all fall upon the same one
        (turns.selectTargetInOrder, turns.selectRandomTarget) = (false, true);
        turns.eventOnCurrentCharacterTurn.Add(judgement.Consider);
    }

    public void Consider()
    {
        // whoever is told what to do has paid for it already
        brain.ignoreUseStatToUseAction = brain.AIOnPlayerTeam;
        if (Enum.TryParse(brain.turnBasedCombatAttackCategoryInfoList.ElementAtOrDefault(brain.lastCategoryIndex)?.Name, out Deed.Sort before)) last = before;

        var fight = brain.mainTurnBasedCombatActionsSystem?.mainTurnBasedCombatSystem?.mainTurnBasedCombatUISystem;
        if (fight == null || brain.AIOnPlayerTeam)
        {
            foreach (var kind in brain.turnBasedCombatAttackCategoryInfoList) kind.attackCategoryEnabled = true;
            return;
        }
        float own = Left(brain.mainHealth);
        float worst = fight.enemyTeamCharacterList.Min(static one => one.mainGameObject == null || one.mainHealth.dead ? 1 : Left(one.mainHealth));
        bool heals = worst < Hurt && last != Deed.Sort.Care && Find(Deed.Sort.Care) is { } care
            && care.turnBasedCombatAttackInfoList.Exists(way => brain.mainPlayerStatsSystem.getStatValue(Deeds.EnergyStat) >= way.statAmountToUseAction);
        foreach (var kind in brain.turnBasedCombatAttackCategoryInfoList)
            kind.attackCategoryEnabled = kind.Name switch
            {
                nameof(Deed.Sort.Care) => heals,
                nameof(Deed.Sort.Cover) => own < Careful && last != Deed.Sort.Cover && !(heals && worst < InDanger),
                _ => !(heals && worst < InDanger),
            };

        static float Left(health life) => life.healthAmount / life.maxHealthAmount;
        turnBasedCombatAttackCategoryInfo Find(Deed.Sort sort) => brain.turnBasedCombatAttackCategoryInfoList.Find(kind => kind.Name == sort.ToString());
    }
}
