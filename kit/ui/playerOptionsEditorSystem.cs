using System.Globalization;

namespace Qorvel;

/// <summary>Options that a player has for himself, and that his saved games keep.</summary>
public class playerOptionsEditorSystem : OptionRows
{
    public bool saveCurrentPlayerOptionsToSaveFile = true;
}

/// <summary>The rows of an options menu: each has a control, keeps its value and says what a change does.</summary>
public class OptionRows : Behaviour
{
    public bool playerOptionsEditorEnabled = true;
    /// <summary>The start of a scene shows the values, but only those of a saved game do anything.</summary>
    public bool initializeOptionsOnlyWhenLoadingGame;
    public List<optionInfo> optionInfoList = [];

    /// <summary>The values of the rows come from a saved game.</summary>
    [RunTime] public bool isLoadingGame;

    /// <summary>Until then controls change because the rows do.</summary>
    bool valuesInitialized;

    protected override void OnStart()
    {
        StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            // the menu may open for the first time while the game stands still
            yield return Wait.RealSeconds(.01f);
            initializeOptionValues();
        }
    }

    public void setIsLoadingGameState(bool state) => isLoadingGame = state;
    public bool isLoadingGameState() => isLoadingGame;

    public void initializeOptionValues()
    {
        if (!playerOptionsEditorEnabled) return;

        valuesInitialized = false;
        foreach (var row in optionInfoList)
            if (row.optionEnabled) row.Show(!initializeOptionsOnlyWhenLoadingGame || isLoadingGame || row.initializeAlwaysValueOnStart);
        valuesInitialized = true;
    }

    public void setOptionByScrollBar(ScrollBar scrollBarToSearch) => Find(row => row.useScrollBar && row.scrollBar == scrollBarToSearch)?.TakeScrollBar();
    public void setOptionBySlider(Slider sliderToSearch) => Find(row => row.useSlider && row.slider == sliderToSearch)?.TakeSlider();
    public void setOptionByToggle(Toggle toggleToSearch) => Find(row => row.useToggle && row.toggle == toggleToSearch)?.TakeToggle();
    public void setOptionByDropDown(DropDown dropDownToSearch) => Find(row => row.useDropDown && row.dropDown == dropDownToSearch)?.TakeDropDown();

    public void setDefaultValues()
    {
        if (!valuesInitialized) return;

        // what the controls themselves tell would be the second time
        valuesInitialized = false;
        foreach (var row in optionInfoList)
            if (row.optionEnabled) row.SetDefault();
        valuesInitialized = true;
    }

    optionInfo Find(Predicate<optionInfo> which) => valuesInitialized ? optionInfoList.Find(row => row.optionEnabled && which(row)) : null;

    public class optionInfo
    {
        /// <summary>Saved values find their row by it.</summary>
        public string Name;
        public bool optionEnabled = true;
        /// <summary>A scroll bar with two ends, as a switch.</summary>
        public bool useScrollBar = true;
        public ScrollBar scrollBar;
        public bool currentScrollBarValue = true, defaultScrollerbarValue;
        public bool useSlider;
        public Slider slider;
        public float currentSliderValue, defaultSliderValue;
        public bool showSliderText;
        public Label sliderText;
        public bool useToggle;
        public Toggle toggle;
        public bool currentToggleValue, defaultToggleValue;
        /// <summary>What is told is the opposite of what is shown.</summary>
        public bool useOppositeBoolValue;
        public bool useDropDown;
        public DropDown dropDown;
        public int currentDropDownValue, defaultDropDownValue;

        public EventList<bool> optionEvent = new();
        public EventList<float> floatOptionEvent = new();
        public EventList<string> stringOptionEvent = new();
        public bool initializeAlwaysValueOnStart;

        internal void Show(bool tells)
        {
            if (useScrollBar)
            {
                scrollBar?.Value = currentScrollBarValue ? 1 : 0;
                if (tells) Tell(currentScrollBarValue);
            }
            if (useSlider)
            {
                slider?.Value = currentSliderValue;
                ShowNumber();
                if (tells) floatOptionEvent.Call(currentSliderValue);
            }
            if (useToggle)
            {
                toggle?.IsOn = currentToggleValue;
                if (tells) Tell(currentToggleValue);
            }
            if (!useDropDown) return;

            dropDown?.Value = currentDropDownValue;
            if (tells) TellChoice();
        }

        internal void SetDefault()
        {
            currentScrollBarValue = defaultScrollerbarValue;
            currentSliderValue = defaultSliderValue;
            currentToggleValue = defaultToggleValue;
            currentDropDownValue = defaultDropDownValue;
            Show(tells: true);
        }

        internal void TakeScrollBar()
        {
            currentScrollBarValue = scrollBar.Value >= .5f;
            scrollBar.SetQuietly(currentScrollBarValue ? 1 : 0);
            Tell(currentScrollBarValue);
        }

        internal void TakeSlider()
        {
            currentSliderValue = slider.Value;
            floatOptionEvent.Call(currentSliderValue);
            ShowNumber();
        }

        internal void TakeToggle()
        {
            currentToggleValue = toggle.IsOn;
            Tell(currentToggleValue);
        }

        internal void TakeDropDown()
        {
            currentDropDownValue = dropDown.Value;
            TellChoice();
        }

        void Tell(bool state) => optionEvent.Call(state != useOppositeBoolValue);

        void TellChoice()
        {
            if (dropDown != null && currentDropDownValue >= 0 && currentDropDownValue < dropDown.Options.Count)
                stringOptionEvent.Call(dropDown.Options[currentDropDownValue]);
        }

        void ShowNumber()
        {
            if (showSliderText) sliderText?.Text = currentSliderValue.ToString("0.#", CultureInfo.InvariantCulture);
        }
    }
}
