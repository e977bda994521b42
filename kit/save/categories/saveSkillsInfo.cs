/*
 * Copies the skill categories of a player, with their skills, into records and puts them back into
 * the running skills system. getPersistanceList keeps the order of both lists, and
 * loadInfoOnMainComponent looks each one up by place and name before GiveTo fills in the skill.
 * GiveTo also fits the saved level to the levels that the skill has today. The flag
 * valuesInitializedOnLoad ties the two ways of starting together, so that initializeValues doesn't
 * set up again what a load has already set up.
 */
namespace Qorvel;

/// <summary>Keeps which skills a player has learnt.</summary>
public class saveSkillsInfo : saveCategory<persistancePlayerSkillsListBySaveSlotInfo, persistancePlayerCategorySkillInfo, persistanceCategorySkillInfo>
{
    public playerSkillsSystem mainPlayerSkillsSystem;

    /// <summary>
    /// Set by loadInfoOnMainComponent and read by initializeValues.
    /// </summary>
    [RunTime] public bool valuesInitializedOnLoad;

    protected override CategoryWords Words { get; } = new("Saving skills", "Loading skills", "Number of skills: ", "Skills Loaded in Save Number ");
    protected override bool MaySave => mainPlayerSkillsSystem is { playerSkillsActive: true, saveCurrentPlayerSkillsToSaveFile: true };
    protected override bool MayLoad => mainPlayerSkillsSystem is { playerSkillsActive: true };
    /// <summary>
    /// The switch for saving stands for both directions; there is no separate one for loading.
    /// </summary>
    protected override bool TakesSaved => mainPlayerSkillsSystem.saveCurrentPlayerSkillsToSaveFile;

    /// <summary>
    /// Nothing is filtered out, so a place in the record is the same as in the system, which the
    /// search by place relies on.
    /// </summary>
    public override persistancePlayerCategorySkillInfo getPersistanceList(int playerID, bool showDebugInfo) => mainPlayerSkillsSystem is null ? null : new()
    {
        playerID = playerID,
        categorySkillsList = mainPlayerSkillsSystem.skillCategoryInfoList.ConvertAll(category => new persistanceCategorySkillInfo
        {
            Name = category.Name,
            skillsList = category.skillInfoList.ConvertAll(skill => new persistanceSkillInfo
            {
                Name = skill.Name, skillUnlocked = skill.skillUnlocked, skillActive = skill.skillActive, skillComplete = skill.skillComplete,
                currentValue = skill.currentValue, currentBoolState = skill.currentBoolState, currentSkillLevel = skill.currentSkillLevel
            }),
        }),
    };

    public override void loadInfoOnMainComponent()
    {
        var skills = mainPlayerSkillsSystem;
        if (skills is null) return;

        for (int i = 0; i < persistanceInfoList.Count; i++)
        {
            var saved = persistanceInfoList[i];
            // A category that the game no longer has is skipped with all its skills.
            if (Recalled.Find(skills.skillCategoryInfoList, i, saved.Name, category => category.Name) is not { } category) continue;

            // A missing list counts as empty, and empty entries are passed over without shifting
            // the places of those after them.
            for (int j = 0; j < (saved.skillsList?.Count ?? 0); j++)
                if (saved.skillsList[j] is { } entry && Recalled.Find(category.skillInfoList, j, entry.Name, skill => skill.Name) is { } skill)
                    entry.GiveTo(skill);
        }
        valuesInitializedOnLoad = true;
        // Must come before the initialization, which would otherwise start without knowing whether
        // saved values are in place. An empty list counts as a new game.
        skills.setIsLoadingGameState(persistanceInfoList.Count > 0);
        skills.initializeSkillsValues();
    }

    public override void initializeValuesOnComponent() => initializeValues();

    public void initializeValues()
    {
        if (mainPlayerSkillsSystem is not { } skills) return;

        skills.setIsLoadingGameState(false);
        // After a load only the loading state is cleared, and the loaded values stay.
        if (!valuesInitializedOnLoad) skills.initializeSkillsValues();
    }
}

public class persistancePlayerSkillsListBySaveSlotInfo : ISlotRecord<persistancePlayerCategorySkillInfo>
{
    public int saveNumber;
    public List<persistancePlayerCategorySkillInfo> playerSkillsList = [];

    int ISlotRecord<persistancePlayerCategorySkillInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistancePlayerCategorySkillInfo> ISlotRecord<persistancePlayerCategorySkillInfo>.Players
    {
        get => playerSkillsList;
        set => playerSkillsList = value;
    }
}

public class persistancePlayerCategorySkillInfo : IPlayerRecord<persistanceCategorySkillInfo>
{
    public int playerID;
    public List<persistanceCategorySkillInfo> categorySkillsList = [];

    int IPlayerRecord<persistanceCategorySkillInfo>.ID => playerID;
    List<persistanceCategorySkillInfo> IPlayerRecord<persistanceCategorySkillInfo>.Entries => categorySkillsList;
}

public class persistanceCategorySkillInfo
{
    public List<persistanceSkillInfo> skillsList = [];
    /// <summary>Missing in older files, which know categories and skills by their place.</summary>
    public string Name;
}

public class persistanceSkillInfo
{
    public bool skillUnlocked, skillActive, skillComplete;
    public float currentValue;
    public bool currentBoolState;
    public int currentSkillLevel;
    public string Name;

    /// <summary>
    /// Overwrites the skill's state, then reopens a completed one that has gained levels: completed
    /// at level 2 of three, with five levels now, 2 is less than 4, so it becomes incomplete at
    /// level 3.
    /// </summary>
    internal void GiveTo(playerSkillsSystem.skillInfo skill)
    {
        skill.skillUnlocked = skillUnlocked;
        skill.skillActive = skillActive;
        skill.skillComplete = skillComplete;
        (skill.currentValue, skill.currentBoolState) = (currentValue, currentBoolState);
        // An active skill may go up to the last index, an inactive one up to the count. With three
        // levels a saved 5 becomes 2 or 3; with no levels it becomes 0.
        skill.currentSkillLevel = Math.Clamp(currentSkillLevel, 0, Math.Max(0, skill.skillLevelInfoList.Count - (skillActive ? 1 : 0)));
        // the game has learnt of more levels since
        if (skill.skillComplete && skill.useSkillLevel && currentSkillLevel < skill.skillLevelInfoList.Count - 1)
            (skill.skillComplete, skill.currentSkillLevel) = (false, currentSkillLevel + 1);
    }
}
