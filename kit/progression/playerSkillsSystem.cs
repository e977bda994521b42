namespace Qorvel;

/// <summary>The skills that a character has learnt or can buy with its skill points.</summary>
public class playerSkillsSystem : Behaviour
{
    public bool playerSkillsActive = true;
    public bool initializeSkillsValuesAtStartActive = true;
    public bool initializeSkillsOnlyWhenLoadingGame;
    public bool saveCurrentPlayerSkillsToSaveFile;
    /// <summary>A saved game knows the skills by their place in these lists.</summary>
    public List<skillCategoryInfo> skillCategoryInfoList = [];

    [RunTime] public bool isLoadingGame;

    public void initializeSkillsValues() { }
    public void getSkillByName(string skillName) { }
    public void disableSkillByName(string skillName) { }
    public void unlockSkillSlotByName(string skillName) { }
    public void setIsLoadingGameState(bool state) => isLoadingGame = state;
    public bool isLoadingGameState() => isLoadingGame;

    public class skillCategoryInfo
    {
        public string Name = "";
        public List<skillInfo> skillInfoList = [];
    }

    /// <summary>One skill: its price, what it gives, and how far the character has come.</summary>
    public class skillInfo
    {
        public string Name = "", skillDescription = "";
        public bool skillEnabled = true;
        public int neededSkillPoints = 1;
        /// <summary>It can be bought, it was bought, and there is no more to buy.</summary>
        public bool skillUnlocked, skillActive, skillComplete;

        public bool useFloatValue;
        public float currentValue, valueToConfigure;
        public EventList<float> eventToInitializeSkill = new(), eventToIncreaseSkill = new();
        public bool useBoolValue;
        public bool currentBoolState, boolStateToConfigure;
        public EventList<bool> eventToInitializeBoolSkill = new(), eventToActivateBoolSkill = new();
        public bool useTwoEventsForActiveAndNotActive;
        public EventList eventToInitializeSkillActive = new(), eventToInitializeSkillNotActive = new();

        public bool useSkillLevel;
        public int currentSkillLevel;
        public List<skillLevelInfo> skillLevelInfoList = [];
    }

    public class skillLevelInfo
    {
        public string skillLevelDescription = "";
        public int neededSkillPoints = 1;
        public bool useFloatValue;
        public float currentValue;
        public EventList<float> eventToInitializeSkill = new(), eventToIncreaseSkill = new();
        public bool useBoolValue;
        public bool currentBoolState;
        public EventList<bool> eventToInitializeBoolSkill = new(), eventToActivateBoolSkill = new();
    }
}
