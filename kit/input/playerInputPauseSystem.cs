namespace Qorvel;

/// <summary>Switches whole categories of a character's actions off, and back on where they were on.</summary>
public class playerInputPauseSystem : Behaviour
{
    public List<inputCategoryInfo> inputCategoryInfoList = [];
    public playerInputManager mainPlayerInputManager;

    public void pauseInputByCategory(string categoryName)
    {
        foreach (var category in inputCategoryInfoList)
        {
            // a second pause would only remember the first one
            if (category.Name != categoryName || category.isPaused) continue;

            category.isPaused = true;
            foreach (var group in category.inputInfoList)
                group.previousActiveState = mainPlayerInputManager.setPlayerInputMultiAxesStateAndGetPreviousState(false, group.inputName);
        }
    }

    public void resumeInputByCategory(string categoryName)
    {
        foreach (var category in inputCategoryInfoList)
        {
            if (category.Name != categoryName || !category.isPaused) continue;

            category.isPaused = false;
            foreach (var group in category.inputInfoList)
                if (group.previousActiveState) mainPlayerInputManager.setPlayerInputMultiAxesState(true, group.inputName);
        }
    }

    public class inputCategoryInfo
    {
        public string Name;
        public List<inputInfo> inputInfoList = [];
        [RunTime] public bool isPaused;
    }

    public class inputInfo
    {
        /// <summary>A group of the character's actions.</summary>
        public string inputName;
        [RunTime] public bool previousActiveState;
    }
}
