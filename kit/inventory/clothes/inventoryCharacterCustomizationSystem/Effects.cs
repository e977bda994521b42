/*
 * Grants and withdraws what worn things do for their wearer. PutOn and TakeOff change
 * currentPiecesList first, then call Apply for the piece's own effects and ChooseSet for those of
 * a complete set. On withdrawal, switches and abilities stay as they are if IsKept finds the same
 * effect elsewhere on the wearer. Amounts add up instead, and temporalStatValueList remembers what
 * each gave to a stat.
 */
namespace Qorvel;

/// <remarks>Each piece does something for its wearer, and so do all pieces of a set together. Whatever it is ends with them.</remarks>
public partial class inventoryCharacterCustomizationSystem
{
    public armorClothPieceTemplateData mainArmorClothPieceTemplateData;
    public fullArmorClothTemplateData mainFullArmorClothTemplateData;
    // which of their effects count
    public bool upgradeStatsEnabled = true, upgradeSkillsEnabled = true, upgradeDamageResistanceValuesEnabled = true, upgradeAbilitiesEnabled = true;

    /// <summary>What was really added to stats, so that just that goes again.</summary>
    [RunTime] public List<temporalStatValue> temporalStatValueList = [];
    /// <summary>The set that is worn as a whole: the first one in the list, if there are several.</summary>
    [RunTime] public fullArmorClothTemplate currentFullArmorClothTemplate;

    public bool fullArmorClothActive => currentFullArmorClothTemplate != null;
    public string currentFullArmorClothActiveName => fullArmorClothActive ? currentFullArmorClothTemplate.Name : "";

    public void setNewArmorClothPieceTemplateData(armorClothPieceTemplateData newData) => mainArmorClothPieceTemplateData = newData;
    public void setNewFullArmorClothTemplateData(fullArmorClothTemplateData newData) => mainFullArmorClothTemplateData = newData;

    /// <summary>
    /// Looked up at each call, so putting on and taking off both read the data assigned at that
    /// moment.
    /// </summary>
    List<armorClothStatsInfo> EffectsOf(string piece) =>
        mainArmorClothPieceTemplateData?.armorClothPieceTemplateList.Find(template => template.Name == piece)?.armorClothStatsInfoList ?? [];

    /// <param name="name">The piece that was put on or taken off.</param>
    void ChooseSet(string name)
    {
        var before = currentFullArmorClothTemplate;
        // TrueForAll is true for an empty list, so without the count a set with no pieces would
        // pass as worn.
        currentFullArmorClothTemplate = mainFullArmorClothTemplateData?.fullArmorClothTemplateList.Find(set => set.fullArmorPiecesList.Count > 0
            && set.fullArmorPiecesList.TrueForAll(currentPiecesList.Contains));
        if (currentFullArmorClothTemplate == before) return;

        // The field already holds the new set, so IsKept spares switches that both sets share.
        if (before != null) Apply(before.armorClothStatsInfoList, false, name, isSet: true);
        if (fullArmorClothActive) Apply(currentFullArmorClothTemplate.armorClothStatsInfoList, true, name, isSet: true);
    }

    void Apply(List<armorClothStatsInfo> effects, bool state, string piece, bool isSet)
    {
        foreach (var effect in effects)
        {
            if (effect.useRemoteEvent && mainRemoteEventSystem != null)
                foreach (string name in state ? effect.remoteEventNameListOnEquip : effect.remoteEventNameListOnUnequip)
                    mainRemoteEventSystem.callRemoteEvent(name);
            if (upgradeStatsEnabled && effect.Name != "" && mainPlayerStatsSystem != null) ChangeStat(effect, state, piece, isSet);
            if (upgradeSkillsEnabled && state && effect.unlockSkill) mainPlayerSkillsSystem?.unlockSkillSlotByName(effect.skillNameToUnlock);
            if (upgradeDamageResistanceValuesEnabled && mainHealth != null) ChangeResistance(effect, state);
            if (upgradeAbilitiesEnabled) ChangeAbilities(effect, state);
        }
    }

    void ChangeStat(armorClothStatsInfo effect, bool state, string piece, bool isSet)
    {
        var stats = mainPlayerStatsSystem;
        if (!effect.statIsAmount)
        {
            // Taking off sets the opposite of newBoolState, unless something else worn wants the
            // same: of two pieces that set a stat to false, the first to go changes nothing, the
            // second sets it to true.
            if (state || !IsKept(other => !other.statIsAmount && other.Name == effect.Name && other.newBoolState == effect.newBoolState))
                stats.enableOrDisableBoolPlayerStat(effect.Name, effect.newBoolState == state);
            return;
        }

        // lent: a saved game has the stats without it
        if (state)
        {
            float before = stats.getStatValue(effect.Name);
            stats.increaseExtraPlayerStat(effect.Name, AmountOf(effect, before));
            // Measured, since the stat may not take all of it: if it stops at 100, an effect of 10
            // on 95 is noted as 5.
            float amount = stats.getStatValue(effect.Name) - before;
            temporalStatValueList.Add(new() { Name = effect.Name, objectName = piece, isFullSetActive = isSet, statValue = amount });
        }
        else
        {
            // A set's entry bears the name of the piece that completed it, but another piece may
            // break the set, so the name counts only for single pieces. With one set active at a
            // time, stat and flag are enough.
            var added =
                temporalStatValueList.Find(value => value.Name == effect.Name && value.isFullSetActive == isSet && (isSet || value.objectName == piece));
            temporalStatValueList.Remove(added);
            stats.increaseExtraPlayerStat(effect.Name, -(added?.statValue ?? effect.statAmount));
        }
    }

    static float AmountOf(armorClothStatsInfo effect, float present)
    {
        float amount = effect.useRandomRange ? MathF.Round(Chance.Range(effect.randomRange)) : effect.statAmount;
        // At a present value of 80, an amount of 1.5 gives 80 * 0.5 = 40, and so does 0.5; the
        // product is never negative.
        return effect.useStatMultiplier ? MathF.Abs(present) * MathF.Abs(1 - amount) : amount;
    }

    void ChangeResistance(armorClothStatsInfo effect, bool state)
    {
        bool Same(armorClothStatsInfo other) => other.damageTypeName == effect.damageTypeName;
        if (effect.setDamageTypeState
            && (state || !IsKept(other => other.setDamageTypeState && Same(other) && other.damageTypeState == effect.damageTypeState)))
            mainHealth.enableOrDisableDamageTypeInfo(effect.damageTypeName, effect.damageTypeState == state);
        // Amounts of several pieces add up, so each takes back its own without asking IsKept.
        if (effect.increaseDamageType) mainHealth.increaseDamageTypeInfo(effect.damageTypeName, state ? effect.extraDamageType : -effect.extraDamageType);
        if (effect.setObtainHealthOnDamageType && (state
            || !IsKept(other => other.setObtainHealthOnDamageType && Same(other) && other.obtainHealthOnDamageType == effect.obtainHealthOnDamageType)))
            mainHealth.setObtainHealthOnDamageTypeState(effect.damageTypeName, effect.obtainHealthOnDamageType == state);
    }

    void ChangeAbilities(armorClothStatsInfo effect, bool state)
    {
        // Called before the group is disabled on taking off, and after it is enabled on putting
        // on, so that an ability from the list is enabled both times.
        if (!state && effect.activateAbility) PressAbility();
        if (effect.useAbilitiesListToEnable)
        {
            // If one piece lists two abilities and another worn piece lists the second, only the
            // first is disabled.
            var changed = state ? effect.abilitiesListToEnable
                : effect.abilitiesListToEnable.FindAll(name => !IsKept(other => other.useAbilitiesListToEnable && other.abilitiesListToEnable.Contains(name)));
            Qorvel_Utils.enableOrDisableAbilityGroupByName(Body, state, changed);
            // once learnt, they stay in the list of skills
            Qorvel_Utils.setUnlockStateOnSkillList(Body, effect.abilitiesListToEnable, true);
        }
        if (state && effect.activateAbility) PressAbility();

        void PressAbility() =>
            Qorvel_Utils.activateAbilityByName(Body, effect.abilityToActivateName, abilityIsTemporallyActivated: true, ignoreCheckMenusState: true);
    }

    /// <summary>Whether something else that is worn does the same.</summary>
    bool IsKept(Predicate<armorClothStatsInfo> same) =>
        currentPiecesList.Exists(piece => EffectsOf(piece).Exists(same))
            || fullArmorClothActive && currentFullArmorClothTemplate.armorClothStatsInfoList.Exists(same);

    /// <summary>An amount that a stat has from something that is worn.</summary>
    public class temporalStatValue
    {
        public string Name = "";
        /// <summary>The piece with which it came.</summary>
        public string objectName = "";
        /// <summary>
        /// Keeps a piece's own gain on a stat apart from that of the set it completed.
        /// </summary>
        public bool isFullSetActive;
        public float statValue;
    }
}
