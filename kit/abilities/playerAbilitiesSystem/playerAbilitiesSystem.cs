namespace Qorvel;

/// <summary>A character's abilities: which it has, and which it uses.</summary>
public partial class playerAbilitiesSystem : Behaviour
{
    public bool abilitiesSystemEnabled = true;
    public bool disableAbilitySystemOnFirstPerson;
    public List<abilityInfo> abilityInfoList = [];
    /// <summary>Where it begins; -1 for none.</summary>
    public int currentAbilityIndex;

    public bool ignoreUseOfEnergy;
    public string energyStatName = "Current Energy";
    public bool pauseCheckUsingDeviceOnAbilityInput;

    public playerController mainPlayerController;
    public playerStatsSystem mainPlayerStatsSystem;

    [RunTime] public abilityInfo currentAbilityInfo;
    [RunTime] public bool abilitiesModeActive;
    [RunTime] public bool inputPaused;

    public abilityInfo getAbilityByName(string abilityName) => abilityInfoList.Find(ability => ability != null && ability.Name == abilityName);
    public bool checkIfAbilitiesOnUseOrCooldown(string abilityName) => getAbilityByName(abilityName) is { } ability &&
        (ability.useCoolDown && ability.coolDownInProcess || ability.useTimeLimit && ability.timeLimitInProcess);

    public void setCurrentAbilityByName(string abilityName) { }
    public void setNextAbility() { }
    public void setPreviousAbility() { }
    public void enableAbilityByName(string abilityName) { }
    public void disableAbilityByName(string abilityName) { }
    public void enableOrDisableAbilityGroupByName(List<string> abilityNameList, bool state) { }
    public void deactivateAbilityByName(string abilityName) { }
    public void deactivateAllAbilites() { }
    public void disableAllAbilites() { }

    public void usePowerBar(float amount) { }
    public bool isThereEnergyAvailable() => false;
    /// <summary>Charges one step of an ability that costs as long as it lasts.</summary>
    /// <returns>False if it has to end.</returns>
    public bool checkAbilityUseEnergyInUpdate(bool useEnergyOnAbility, bool useEnergyWithRate, float energyAmountUsed) => true;

    public void inputPressDownUseCurrentAbility() { }
    public void inputPressHoldUseCurrentAbility() { }
    public void inputPressUpUseCurrentAbility() { }
    public void confirmPressDownUseCurrentAbility() { }
    public void confirmPressUpUseCurrentAbility() { }
    public void inputSelectAndPressDownNewAbility(string abilityName) { }
    public void inputSelectAndPressDownNewAbilityTemporally(string abilityName, bool abilityIsTemporallyActivated, bool ignoreCheckMenusState) { }
    public void cancelPressAbility() { }

    public void setAbilitiesSystemEnabledState(bool state) => abilitiesSystemEnabled = state;
    public void setAbilitesModeActiveState(bool state) => abilitiesModeActive = state;
    public void setInputPausedState(bool state) => inputPaused = state;
}
