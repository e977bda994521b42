namespace Qorvel;

/// <summary>What the menu's buttons, toggles and sliders do to the character.</summary>
public partial class characterAspectCustomizationUISystem
{
    /// <summary>The looks that buttons give as a whole.</summary>
    public characterAspectCustomizationTemplateData mainCharacterAspectCustomizationTemplateData;
    public List<characterCustomizationTypeButtonInfo> characterCustomizationTypeButtonInfoList = [];

    [RunTime] public SceneObject currentButtonObjectPressed;

    IEnumerable<characterCustomizationButtonInfo> Options =>
        characterCustomizationTypeButtonInfoList.SelectMany(tab => tab.characterCustomizationButtonInfoList);

    /// <summary>A button that is pressed twice in a row counts once.</summary>
    public void checkButtonPressed(SceneObject buttonObject)
    {
        Log.If(showDebugPrint, buttonObject?.Name);
        if (buttonObject != currentButtonObjectPressed) checkButtonPressedWithoutCheckIfPreviouslyPressed(buttonObject);
    }

    public void checkButtonPressedWithoutCheckIfPreviouslyPressed(SceneObject buttonObject)
    {
        currentButtonObjectPressed = buttonObject;
        if (buttonObject == null || Options.FirstOrDefault(o => o.buttonObject == buttonObject) is not { } option) return;
        if (option.canBePressedMultipleTimes) currentButtonObjectPressed = null;
        if (currentCharacterCustomizationManager is not { IsDestroyed: false } looks) return;

        if (option.isSlider)
        {
            if (buttonObject.Get<Slider>() is not { } slider) return;

            Log.If(showDebugPrint, $"sending blendshape value {option.sliderName} {slider.Value} {option.useRandomFloatValue}  {slider.Most}");
            looks.setBlendShapeValue(option.sliderName, slider.Value, option.useRandomFloatValue, slider.Most);
        }
        else if (option.isToggle || option.setObjectActiveState) Show(looks, option);
        else
        {
            Log.If(showDebugPrint, $"sending full aspect  {option.Name}");
            if (mainCharacterAspectCustomizationTemplateData?.characterAspectCustomizationTemplateList.Find(t => t.Name == option.Name) is not { } template)
                return;

            Log.If(showDebugPrint, $"aspect found  {option.Name}");
            looks.setCustomizationFromTemplate(template, option.isFullSet);
        }
    }

    void Show(characterCustomizationManager looks, characterCustomizationButtonInfo option)
    {
        bool state = option.isToggle ? buttonOf(option)?.IsOn ?? false : option.setObjectActive;
        string name = option.isToggle ? option.toggleName : option.Name;
        Log.If(showDebugPrint, $"{(option.isToggle ? "sending toggle value" : "sending set object active state")} {name} {state}");
        looks.setObjectState(state, name, option.disableOtherObjects, option.categoryOfObjectsToDisable, false);
        // what is worn covers the body, whoever put it on
        if (looks.getcharacterObjectInfoByName(name) is { } piece) looks.checkEquippedStateOnObject(state, name, piece.typeName);

        static Toggle buttonOf(characterCustomizationButtonInfo option) => option.buttonObject.Get<Toggle>();
    }

    /// <summary>Sliders stand where the body is.</summary>
    void ShowWeights()
    {
        if (currentCharacterCustomizationManager == null) return;

        foreach (var option in Options)
            if (option is { isSlider: true, setInitialValueFromBlendshape: true } && option.buttonObject?.Get<Slider>() is { } slider
                && currentCharacterCustomizationManager.getBlendShapeValue(option.sliderName, slider.Most) is > -1 and var value) slider.SetQuietly(value);
    }

    public class characterCustomizationTypeButtonInfo
    {
        public string Name = "";
        public List<characterCustomizationButtonInfo> characterCustomizationButtonInfoList = [];
    }

    /// <summary>A button, a toggle or a slider.</summary>
    public class characterCustomizationButtonInfo
    {
        /// <summary>The element that a button shows or hides, or the look that it gives.</summary>
        public string Name = "";
        public SceneObject buttonObject;
        public bool canBePressedMultipleTimes;
        /// <summary>A button that always shows its element, or always hides it.</summary>
        public bool setObjectActiveState, setObjectActive;
        public bool isToggle;
        public string toggleName = "";
        public bool disableOtherObjects;
        public string categoryOfObjectsToDisable = "";
        /// <summary>Sets one shape of the body, or draws it by lot.</summary>
        public bool isSlider;
        public string sliderName = "";
        public bool useRandomFloatValue;
        public bool setInitialValueFromBlendshape;
        /// <summary>Nothing stays of the look before.</summary>
        public bool isFullSet;
    }
}
