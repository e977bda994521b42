namespace Qorvel;

/// <summary>The skills that a character has learnt or can buy with its skill points.</summary>
public partial class playerSkillsSystem : Behaviour
{
    /// <summary>Otherwise no value changes; skills are still bought and asked for.</summary>
    public bool playerSkillsActive = true;
    public bool initializeSkillsValuesAtStartActive = true;
    public bool initializeSkillsOnlyWhenLoadingGame;
    public bool saveCurrentPlayerSkillsToSaveFile;
    public List<skillCategoryInfo> skillCategoryInfoList = [];
    /// <summary>A new game begins with the template's skills.</summary>
    public bool initializeValuesWhenNotLoadingFromTemplate;
    public skillSettingsTemplate mainSkillSettingsTemplate;

    [RunTime] public bool isLoadingGame;

    IEnumerable<skillInfo> All => skillCategoryInfoList.SelectMany(category => category.skillInfoList);
    skillInfo Find(string name) => All.FirstOrDefault(skill => skill.Name == name);

    /// <summary>Tells everybody to whom a skill belongs what it is at the beginning.</summary>
    public void initializeSkillsValues()
    {
        if (!playerSkillsActive || !initializeSkillsValuesAtStartActive) return;

        bool fromTemplate = initializeValuesWhenNotLoadingFromTemplate && !isLoadingGame;
        if (fromTemplate) loadSettingsFromTemplate();
        if (!fromTemplate && initializeSkillsOnlyWhenLoadingGame && !isLoadingGame) return;

        foreach (var skill in All.Where(skill => skill.skillEnabled)) skill.Begin();
    }

    public void loadSettingsFromTemplate()
    {
        if (mainSkillSettingsTemplate == null) return;

        foreach (var category in skillCategoryInfoList)
        {
            var rows = mainSkillSettingsTemplate.skillTemplateCategoryInfoList.Find(rows => rows.Name == category.Name)?.skillTemplateInfoList;
            foreach (var skill in category.skillInfoList)
            {
                if (rows?.Find(row => row.Name == skill.Name) is not { } values) continue;

                skill.skillEnabled = values.skillEnabled;
                skill.skillComplete = values.skillComplete;
                if (!values.skillComplete) continue;

                skill.skillUnlocked = skill.skillActive = true;
                (skill.currentValue, skill.currentBoolState) = (skill.valueToConfigure, skill.boolStateToConfigure);
                skill.currentSkillLevel = Math.Max(0, skill.skillLevelInfoList.Count - 1);
            }
        }
    }

    /// <summary>Buys a skill, or its next level.</summary>
    /// <returns>What it costs, for whoever keeps the points; -1 if they don't suffice, or there is nothing to buy.</returns>
    public int useSkillPoints(int categoryIndex, int skillIndex, int totalSkillPoints, bool ignoreSkillPoints)
    {
        if (getSkillInfoByIndex(categoryIndex, skillIndex) is not { skillComplete: false } skill) return -1;

        int price = skill.Price;
        if (price > totalSkillPoints && !ignoreSkillPoints) return -1;

        skill.Buy();
        return price;
    }

    /// <summary>Gives a skill without its price.</summary>
    public void getSkillByName(string skillName)
    {
        if (Find(skillName) is { skillActive: false } skill) skill.Buy();
    }

    /// <summary>He can't do it any more, but whoever gives it back finds the levels that were bought.</summary>
    public void disableSkillByName(string skillName)
    {
        if (Find(skillName) is { skillEnabled: true, skillActive: true } skill) skill.Lose();
    }

    /// <summary>It can be bought from now on.</summary>
    public void unlockSkillSlotByName(string skillName)
    {
        if (Find(skillName) is { } skill) skill.skillUnlocked = true;
    }

    /// <summary>Of all skills with that name.</summary>
    public void increasePlayerSkill(string skillName, float skillExtraValue)
    {
        if (!playerSkillsActive) return;

        foreach (var skill in All.Where(skill => skill.Name == skillName))
        {
            skill.currentValue += skillExtraValue;
            skill.eventToIncreaseSkill.Call(skillExtraValue);
        }
    }

    public void updateSkillValue(string skillName, float newValue)
    {
        if (playerSkillsActive && Find(skillName) is { } skill) skill.currentValue = newValue;
    }

    public void enableOrDisableBoolPlayerSkill(string skillName, bool boolSkillValue)
    {
        updateBoolSkillValue(skillName, boolSkillValue);
        if (playerSkillsActive) Find(skillName)?.eventToActivateBoolSkill.Call(boolSkillValue);
    }

    public void updateBoolSkillValue(string skillName, bool boolSkillValue)
    {
        if (playerSkillsActive && Find(skillName) is { } skill) skill.currentBoolState = boolSkillValue;
    }

    /// <returns>-1 for an unknown one.</returns>
    public float getSkillValue(string skillName) => Find(skillName)?.currentValue ?? -1;
    public bool getBoolSkillValue(string skillName) => Find(skillName)?.currentBoolState ?? false;
    public skillInfo getSkillInfoByIndex(int categoryIndex, int skillIndex) =>
        skillCategoryInfoList.ElementAtOrDefault(categoryIndex)?.skillInfoList.ElementAtOrDefault(skillIndex);
    public int getCategoryIndex(string categoryName) => skillCategoryInfoList.FindIndex(category => category.Name == categoryName);
    public int getSkillIndex(string skillName) =>
        skillCategoryInfoList.Select(category => category.skillInfoList.FindIndex(skill => skill.Name == skillName)).FirstOrDefault(index => index >= 0, -1);
    public int getSkillIndex(string skillCategoryName, string skillName) =>
        skillCategoryInfoList.Find(category => category.Name == skillCategoryName)?.skillInfoList.FindIndex(skill => skill.Name == skillName) ?? -1;

    public void setPlayerSkillsActiveState(bool state) => playerSkillsActive = state;
    public void setIsLoadingGameState(bool state) => isLoadingGame = state;
    public bool isLoadingGameState() => isLoadingGame;

    /// <summary>What a template says of one skill.</summary>
    public class skillTemplateInfo
    {
        public string Name = "";
        public bool skillEnabled = true, skillComplete;
    }

    public class skillTemplateCategoryInfo
    {
        public string Name = "";
        public List<skillTemplateInfo> skillTemplateInfoList = [];
    }
}
