/*
 * Picks an attack and sets it going. attackTarget draws a category and then an attack in it, and
 * activateAttack pays for it, reports its name and runs the order of that name, at once or after a
 * delay. activateAttackByName skips the draws and joins at activateAttack. The two last indices
 * are shared by both ways, and the attack's index means something only within the last category.
 */
namespace Qorvel;

/// <summary>Which attack it is: first a kind, then one of that kind, and neither twice in a row if there is a choice.</summary>
public partial class AITurnBasedCombatSystemBrain
{
    /// <summary>
    /// Bounds the redraws, so that a choice ends even when no entry passes.
    /// </summary>
    const int Draws = 101;

    public bool useProbabilityToUseAttack;
    /// <summary>In percent, as all probabilities are.</summary>
    public float probabilityToUseAttack;
    public bool ignoreProbabilityToCheckCategory, ignoreProbabilityToUseAttack, ignoreUseStatToUseAction;
    public bool ignoreIfLastCategoryPreviouslySelected, ignoreIfLastAttackPreviouslySelected;
    public List<turnBasedCombatAttackCategoryInfo> turnBasedCombatAttackCategoryInfoList = [];

    [RunTime] public int lastAttackUsedIndex = -1, lastCategoryIndex = -1;
    [RunTime] public turnBasedCombatAttackInfo currentTurnBasedCombatAttackInfo;

    void attackTarget()
    {
        Log.If(showDebugPrint, "activate attack");
        // Nothing is marked as begun here, so the next update tries again, until the turn's time
        // limit ends it.
        if (DrawCategory() is not { } category || category.turnBasedCombatAttackInfoList.Count == 0) return;

        DrawAttack(category.turnBasedCombatAttackInfoList);
        activateAttack(category.turnBasedCombatAttackInfoList[lastAttackUsedIndex]);
    }

    turnBasedCombatAttackCategoryInfo DrawCategory()
    {
        var all = turnBasedCombatAttackCategoryInfoList;
        if (all.Count == 0) return null;

        int index = Chance.Range(0, all.Count);
        // A repeat is drawn again once. The redraws ask only MayUse, so with a single usable
        // category the same one is taken and the character isn't stuck.
        if (index == lastCategoryIndex && !ignoreIfLastCategoryPreviouslySelected || !MayUse(all[index]))
        {
            Log.If(showDebugPrint, "category selected on previous attack, not enabled or not probable, selecting new one");
            for (int draw = 0; draw < Draws; draw++)
                if (MayUse(all[index = Chance.Range(0, all.Count)])) break;
        }
        // An attack's index says nothing in another category: without the reset, having used
        // number 2 here would bar number 2 there.
        if (index != lastCategoryIndex)
        {
            Log.If(showDebugPrint, "selecting new category, reseting las attack used index");
            (lastAttackUsedIndex, lastCategoryIndex) = (-1, index);
        }
        Log.If(showDebugPrint, $"category selected {all[index].Name}");
        return all[index];
    }

    /// <summary>
    /// Needs at least one attack that can be paid for, so a category isn't chosen in vain. The
    /// chance is drawn afresh at each call, so the same category may fail one draw and pass the
    /// next.
    /// </summary>
    bool MayUse(turnBasedCombatAttackCategoryInfo category) => category.attackCategoryEnabled && category.turnBasedCombatAttackInfoList.Exists(CanAfford)
        && (ignoreProbabilityToCheckCategory || !category.useProbabilityToCheckCategory || Chance.Range(0, 100) < category.probabilityToCheckCategory);

    void DrawAttack(List<turnBasedCombatAttackInfo> attacks)
    {
        int index = 0;
        for (int draw = 0; draw < Draws; draw++)
        {
            index = Chance.Range(0, attacks.Count);
            // A category with one attack, used last time, fails all draws with index 0. The index
            // stays 0 after the loop, and the attack is used again.
            if ((index != lastAttackUsedIndex || ignoreIfLastAttackPreviouslySelected) && MayUse(attacks[index])) break;
        }
        lastAttackUsedIndex = index;
    }

    /// <summary>
    /// Cost comes first and the chance last, so nothing is drawn for what can't be used anyway. At
    /// a probability of 25, draws below 25 pass.
    /// </summary>
    bool MayUse(turnBasedCombatAttackInfo attack) => CanAfford(attack)
        && (ignoreProbabilityToUseAttack || !attack.useProbabilityToUseAttack || Chance.Range(0, 100) < attack.probabilityToUseAttack);

    /// <summary>
    /// Having exactly the amount is enough: a cost of 30 passes with a stat of 30. Without a stats
    /// system, whatever costs something can't be used, unless costs are ignored.
    /// </summary>
    bool CanAfford(turnBasedCombatAttackInfo attack) => attack.attackEnabled
        && (!attack.useStatToUseAction || ignoreUseStatToUseAction
            || mainPlayerStatsSystem is { } stats && stats.getStatValue(attack.statNameToUseAction) >= attack.statAmountToUseAction);

    /// <summary>For whoever fights beside the player and does what he is told.</summary>
    public void activateAttackByName(string attackName)
    {
        // The first match in the order of the lists wins, so of two enabled attacks with one name
        // the later is never reached. Only the enabled flags and the name decide. An unknown name
        // changes nothing.
        for (int i = 0; i < turnBasedCombatAttackCategoryInfoList.Count; i++)
        {
            var category = turnBasedCombatAttackCategoryInfoList[i];
            int index = category.attackCategoryEnabled
                ? category.turnBasedCombatAttackInfoList.FindIndex(attack => attack.attackEnabled && attack.Name == attackName) : -1;
            if (index < 0) continue;

            (lastCategoryIndex, lastAttackUsedIndex) = (i, index);
            activateAttack(category.turnBasedCombatAttackInfoList[index]);
            return;
        }
    }

    void activateAttack(turnBasedCombatAttackInfo attack)
    {
        currentTurnBasedCombatAttackInfo = attack;
        // Paid when the attack is chosen, before any delay; stopping the delay doesn't give the
        // amount back.
        if (attack.useStatToUseAction && !ignoreUseStatToUseAction && mainPlayerStatsSystem != null)
        {
            mainPlayerStatsSystem.usePlayerStat(attack.statNameToUseAction, attack.statAmountToUseAction);
            mainTurnBasedCombatActionsSystem?.updateAllCharacterStatsUIValue();
        }
        currentCommandName = attack.Name;
        mainTurnBasedCombatActionsSystem?.setCurrentCommandNameUsed(currentCommandName);
        Log.If(showDebugPrint, $"current command selected {currentCommandName}");
        if (attack.useMatchPositionSystem) activateMatchPosition(attack.matchPositionOffset);

        // A routine still waiting reads currentCommandName when it wakes, so left alone it would
        // run the new order a second time.
        stopDelaytToActivateAttackCoroutine();
        if (attack.useDelayToActivateAttack) StartRoutine(ref activateAttackCoroutine, ActivateLater(attack.delayToActivateAttack));
        else mainCharacterToReceiveOrders?.activateOrder(currentCommandName);
        // Set during the delay too, so that no second attack is drawn and the turn's time limit no
        // longer applies.
        currentAttackInProcess = true;
    }

    IEnumerator<Wait> ActivateLater(float seconds)
    {
        // Tells checkAttackState that the order is still to come. It falls only after the order
        // has been given, so the turn isn't taken for finished in between.
        delayToActiveteAttackInProcess = true;
        yield return Wait.Seconds(seconds);
        mainCharacterToReceiveOrders?.activateOrder(currentCommandName);
        delayToActiveteAttackInProcess = false;
    }

    public void stopDelaytToActivateAttackCoroutine()
    {
        StopRoutine(ref activateAttackCoroutine);
        // A stopped routine never reaches its own last line, so the flag is lowered here; left up,
        // it would keep the turn from ending.
        delayToActiveteAttackInProcess = false;
    }

    public class turnBasedCombatAttackCategoryInfo
    {
        public string Name = "";
        public bool attackCategoryEnabled = true;
        public bool useProbabilityToCheckCategory;
        public float probabilityToCheckCategory;
        public List<turnBasedCombatAttackInfo> turnBasedCombatAttackInfoList = [];
    }

    /// <summary>
    /// A value counts only with its "use" flag set: a delay of 2 without useDelayToActivateAttack
    /// runs the order at once. An offset of 0 or less falls back to the brain's default.
    /// </summary>
    public class turnBasedCombatAttackInfo
    {
        /// <summary>Of the order that is run for it, too.</summary>
        public string Name = "";
        public bool attackEnabled = true;
        public bool useProbabilityToUseAttack;
        public float probabilityToUseAttack;
        public bool useDelayToActivateAttack;
        public float delayToActivateAttack;
        public bool useMatchPositionSystem;
        public float matchPositionOffset = 1;
        public bool useStatToUseAction;
        public string statNameToUseAction = "";
        public float statAmountToUseAction;
    }
}
