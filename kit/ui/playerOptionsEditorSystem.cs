namespace Qorvel;

/// <summary>The rows of the options menu.</summary>
public class playerOptionsEditorSystem : Behaviour
{
    public bool playerOptionsEditorEnabled = true;
    public bool saveCurrentPlayerOptionsToSaveFile = true;
    public List<optionInfo> optionInfoList = [];

    /// <summary>The values of the rows come from a saved game.</summary>
    [RunTime] public bool isLoadingGame;

    public class optionInfo
    {
        public string Name;
        public bool useScrollBar = true;
        public bool currentScrollBarValue = true;
        public bool useSlider;
        public float currentSliderValue;
        public bool useToggle;
        public bool currentToggleValue;
        public bool useDropDown;
        public int currentDropDownValue;
    }
}
