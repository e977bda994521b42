namespace Qorvel;

/// <summary>A character's experience: what it adds up to, and the levels that it brings.</summary>
/// <remarks>Its numbers are stats as well, by which others read them and a saved game keeps them.</remarks>
public partial class playerExperienceSystem : Behaviour
{
    public bool experienceSystemEnabled = true;
    /// <summary>The first is the level with which everybody begins.</summary>
    public List<levelInfo> levelInfoList = [];
    public int currentLevel = 1;
    /// <summary>Whoever begins higher has earned what the levels before would have given.</summary>
    public bool setLevelManually;
    public bool useMaxLevel;
    public int maxLevel;
    public int totalExperienceAmountLimit = 9999999;
    public bool callEventOnLevelReachedOnLoadEnabled = true;

    public string totalExperiencePointsName = "Skill Points", totalExperienceAmountName = "Experience", currentLevelName = "Level";
    public string currentLevelExperienceAmountName = "Current Level Experience Amount";
    public string currentLevelExperienceToNextLevelName = "Current Level Experience To Next Level Amount";

    public playerStatsSystem playerStatsManager;
    public playerSkillsSystem playerSkillManager;
    public playerController playerControllerManager;
    public playerCamera mainPlayerCamera;
    public menuPause pauseManager;

    public bool useEventIfSystemDisabled;
    public EventList eventIfSystemDisabled = new();

    /// <summary>Since the level began, and since the beginning.</summary>
    [RunTime] public int currentLevelExperienceAmount, totalExperienceAmount;
    [RunTime] public int currentLevelExperienceToNextLevel;
    /// <summary>What skills are bought with.</summary>
    [RunTime] public int totalExperiencePoints;

    /// <summary>What happens until then, as a game is loaded, isn't shown.</summary>
    const float Quiet = .3f;

    float begun = float.PositiveInfinity;

    bool Shows => Time.Now > begun + Quiet;
    levelInfo Level => levelInfoList.ElementAtOrDefault(currentLevel - 1);

    protected override void OnStart()
    {
        begun = Time.Now;
        if (!experienceSystemEnabled)
        {
            if (useEventIfSystemDisabled) eventIfSystemDisabled.Call();
            ShowBar(false);
            return;
        }
        bool loads = playerSkillManager is { isLoadingGame: true } || playerStatsManager is { isLoadingGame: true };
        if (loads) RepeatEvents();
        else if (setLevelManually) EarnLevelsBefore();
        currentLevelExperienceToNextLevel = Level?.experienceRequiredToNextLevel ?? 0;
        TellStats();
        BeginShown();
    }

    void EarnLevelsBefore()
    {
        for (int level = 1; level < Math.Min(currentLevel, levelInfoList.Count); level++)
        {
            totalExperienceAmount += levelInfoList[level - 1].experienceRequiredToNextLevel;
            Reach(levelInfoList[level]);
        }
    }

    // what a level has changed in the world isn't in a saved game
    void RepeatEvents()
    {
        for (int i = 0; i < Math.Min(currentLevel, levelInfoList.Count); i++)
        {
            levelInfoList[i].levelUnlocked = true;
            if (callEventOnLevelReachedOnLoadEnabled && currentLevel > 1 && levelInfoList[i].callEventOnLevelReachedOnLoad)
                levelInfoList[i].eventsOnLevelReached.Call();
        }
    }

    void Reach(levelInfo level)
    {
        level.levelUnlocked = true;
        totalExperiencePoints += level.experiencePointsAmount;
        level.eventsOnLevelReached.Call();
    }

    public void getExperienceAmount(int newExperienceAmount) => getExperienceAmount(newExperienceAmount, null, false, "");

    /// <param name="objectTransform">From there the number flies to the bar, if it is to be seen in the world.</param>
    /// <param name="extraExperienceText">Said before the number otherwise.</param>
    public void getExperienceAmount(int newExperienceAmount, Transform objectTransform, bool useTransformAsExpTextPosition, string extraExperienceText)
    {
        if (!experienceSystemEnabled) return;

        int amount = (int)MathF.Round(newExperienceAmount * currentExperienceMultiplier);
        totalExperienceAmount = (int)Math.Min((long)totalExperienceAmount + amount, totalExperienceAmountLimit);
        currentLevelExperienceAmount = (int)Math.Min((long)currentLevelExperienceAmount + amount, totalExperienceAmountLimit);
        while (checkIncreasePlayerLevel()) { }
        TellStats();
        ShowGain(amount, useTransformAsExpTextPosition ? objectTransform : null, extraExperienceText);
    }

    /// <summary>Goes up by one level, if there is enough for it.</summary>
    public bool checkIncreasePlayerLevel()
    {
        if (Level is not { } level || currentLevelExperienceAmount < level.experienceRequiredToNextLevel || useMaxLevel && currentLevel >= maxLevel)
            return false;

        if (currentLevel >= levelInfoList.Count)
        {
            currentLevelExperienceAmount = level.experienceRequiredToNextLevel;
            return false;
        }
        currentLevelExperienceAmount -= level.experienceRequiredToNextLevel;
        currentLevel++;
        Reach(Level);
        currentLevelExperienceToNextLevel = Level.experienceRequiredToNextLevel;
        TellStats();
        foreach (var reward in Level.statInfoList) Give(reward);
        ShowLevel();
        return true;
    }

    void Give(statInfo reward)
    {
        if (reward.unlockSkill) playerSkillManager?.unlockSkillSlotByName(reward.skillNameToUnlock);
        if (reward.Name != "") Qorvel_Utils.increaseStatsByList(Transform, true, [reward]);
    }

    void TellStats()
    {
        if (playerStatsManager is not { } stats) return;

        stats.updateStatValue(totalExperiencePointsName, totalExperiencePoints);
        stats.updateStatValue(totalExperienceAmountName, totalExperienceAmount);
        stats.updateStatValue(currentLevelName, currentLevel);
        stats.updateStatValue(currentLevelExperienceAmountName, currentLevelExperienceAmount);
        stats.updateStatValue(currentLevelExperienceToNextLevelName, currentLevelExperienceToNextLevel);
    }

    public void getSkillPoints(int amountToUse)
    {
        totalExperiencePoints += amountToUse;
        TellStats();
    }

    public void useSkillPoints(int amountToUse)
    {
        totalExperiencePoints = Math.Max(0, totalExperiencePoints - amountToUse);
        TellStats();
        updateStatsInfo();
    }

    public int getCurrentLevel() => currentLevel;
    public int getSkillPointsAmount() => totalExperiencePoints;
    public void setExperienceSystemEnabledState(bool state) => experienceSystemEnabled = state;

    // for the stats: as a game begins or is loaded, as one of them grows, and as somebody else changes it
    public void initializeCurrentLevelExperienceAmount(float newValue) => currentLevelExperienceAmount = (int)newValue;
    public void initializeTotalExperienceAmount(float newValue) => totalExperienceAmount = (int)newValue;
    public void initializeTotalExperiencePointsAmount(float newValue) => totalExperiencePoints = (int)newValue;
    public void initializeCurrentLevelAmount(float newValue) => currentLevel = Math.Max(1, (int)newValue);
    public void initializeCurrentLevelExperienceToNextLevelAmount(float newValue) => currentLevelExperienceToNextLevel = (int)newValue;
    public void increaseTotalExperiencePointsAmount(float extraValue) => totalExperiencePoints += (int)extraValue;
    public void increaseTotalExperienceAmount(float extraValue) => totalExperienceAmount += (int)MathF.Round(extraValue * currentExperienceMultiplier);
    public void updateCurrentLevelAmountWithoutUpdatingStatManager(int statId, float amount) => initializeCurrentLevelAmount(amount);
    public void updateTotalExperiencePointsAmountWithoutUpdatingStatManager(int statId, float amount) => initializeTotalExperiencePointsAmount(amount);
    public void updateTotalExperienceAmountWithoutUpdatingStatManager(int statId, float amount) => initializeTotalExperienceAmount(amount);
    public void updateCurrentLevelExperienceAmountWithoutUpdatingStatManager(int statId, float amount) => initializeCurrentLevelExperienceAmount(amount);
    public void updateCurrentLevelExperienceToNextLevelAmountWithoutUpdatingStatManager(int statId, float amount) =>
        initializeCurrentLevelExperienceToNextLevelAmount(amount);

    /// <summary>One level, and what whoever reaches it is given.</summary>
    public class levelInfo
    {
        public string Name = "";
        public int levelNumber;
        public int experienceRequiredToNextLevel;
        /// <summary>For skills.</summary>
        public int experiencePointsAmount;
        public List<statInfo> statInfoList = [];
        public EventList eventsOnLevelReached = new();
        /// <summary>Also each time that a game of somebody who has reached it is loaded.</summary>
        public bool callEventOnLevelReachedOnLoad;
        [RunTime] public bool levelUnlocked;
    }

    /// <summary>By how much a stat grows, and which skill can be bought from then on.</summary>
    public class statInfo : objectExperienceSystem.statInfo
    {
        public bool unlockSkill;
        public string skillNameToUnlock = "";
    }
}
