/*
 * Holds a character's settings as named values with events, and hands the values over by calling
 * those events. setCharacterValuesAndAdjustSettingsExternally stores what the character is to be
 * and runs adjustSettings, which first lets Decide bring flags, template and settings into line,
 * then goes through the categories in order. An event carries the value of that moment, so one
 * changed later reaches nobody until the settings are handed over again. The names for enemy,
 * neutral and following tie the code to entries of the list and must equal their names exactly,
 * case included.
 */
namespace Qorvel;

/// <summary>A character's settings by name: each has a value and what it is handed to. Templates keep such values for characters of one kind.</summary>
public partial class buildPlayer : Behaviour
{
    public List<settingsInfoCategory> settingsInfoCategoryList = [];
    public int characterTemplateID;
    public List<characterSettingsTemplateInfo> characterSettingsTemplateInfoList = [];
    public characterSettingsTemplate newCharacterSettingsTemplate;

    // the settings that follow from what the character is
    public string characterSettingToConfigureIfAIIsEnemy = "AI Is Enemy", characterSettingToConfigureIfAIIsNeutral = "AI Is Neutral";
    public string characterSettingToConfigureFollowFactionPartnerOnTrigger = "Follow Faction Partner On Trigger";

    /// <summary>A player, with weapons, that stands in the scene.</summary>
    public bool buildPlayerType, hasWeaponsEnabled, isInstantiated;
    public bool newCharacterIsAI, newCharacterIsEnemy, newCharacterIsNeutral;
    /// <summary>The character was placed with settings of its own, which stay.</summary>
    public bool characterHasBeenPreInstantiatedOnEditor;
    public bool useTemplateList;
    public string templateNameToApply = "";

    /// <summary>
    /// Runs over the live lists each time, so a loop may change a setting's values, but adding or
    /// removing settings inside it would make it throw.
    /// </summary>
    IEnumerable<settingsInfo> Settings => settingsInfoCategoryList.SelectMany(category => category.settingsInfoList);

    public void setCharacterValuesAndAdjustSettingsExternally(bool characterHasBeenPreInstantiatedOnEditorValue, bool characterIsAI, bool configuredAsEnemy,
        bool configuredAsNeutral,
        string newTemplateNameToApply, bool useTemplateListValue, bool characterIsPlayerType, bool hasWeapons, bool characterIsInstantiated)
    {
        characterHasBeenPreInstantiatedOnEditor = characterHasBeenPreInstantiatedOnEditorValue;
        newCharacterIsAI = characterIsAI;
        newCharacterIsEnemy = configuredAsEnemy;
        newCharacterIsNeutral = configuredAsNeutral;
        (templateNameToApply, useTemplateList) = (newTemplateNameToApply, useTemplateListValue);
        buildPlayerType = characterIsPlayerType;
        hasWeaponsEnabled = hasWeapons;
        isInstantiated = characterIsInstantiated;
        // Comes last, since Decide reads the fields set above.
        adjustSettings();
    }

    /// <summary>Makes the character what it is meant to be, and hands over all settings.</summary>
    public void adjustSettings()
    {
        Log.Info("APPLYING SETTINGS LIST TO NEW CHARACTER");
        if (useTemplateList) Log.Info($"Creating New {(newCharacterIsAI ? "AI" : "Player")} Using Template {templateNameToApply}");
        // A player without a template skips this, and his settings are handed over as they stand.
        if (newCharacterIsAI || useTemplateList) Decide();
        foreach (var category in settingsInfoCategoryList) adjustSettingsFromList(category.settingsInfoList);
    }

    public void adjustSettingsFromList(List<settingsInfo> settingsList)
    {
        Log.Info("Setting list applied to character: ");
        // A disabled setting calls none of its events, so whatever it would have set keeps its
        // present state.
        foreach (var setting in settingsList)
            if (setting.settingEnabled) setting.HandOver();
        Log.Info("Character Settings Applied");
    }

    /// <summary>
    /// Writes the values only; the events wait for the next hand-over.
    /// </summary>
    public void setCharacterIsEnemyAndNeutralAIValueExternally(bool isEnemyAIValue, bool isNeutralAIValue)
    {
        foreach (var setting in Settings)
            if (setting.Name == characterSettingToConfigureIfAIIsEnemy) setting.regularValue = isEnemyAIValue;
            else if (setting.Name == characterSettingToConfigureIfAIIsNeutral) setting.regularValue = isNeutralAIValue;
    }

    /// <summary>
    /// Works in one of two directions. With a template list, or for a character that wasn't placed
    /// beforehand, the flags are written into the settings. Otherwise the settings are read back
    /// into the flags and replace what the caller passed: an AI placed beforehand whose enemy
    /// setting is true ends as "Enemy", even if configuredAsEnemy came in as false.
    /// </summary>
    void Decide()
    {
        if (!characterHasBeenPreInstantiatedOnEditor || useTemplateList)
        {
            if (newCharacterIsAI) Log.Info($"New character is AI, adjusting its value as {Kind}");
            // The template has to come before the flags, or its own enemy and neutral values would
            // overwrite them. A matching name is applied even when useTemplateList is off; an
            // unknown one changes nothing.
            setTemplateFromListAsCurrentToApplyByName(templateNameToApply);
            setCharacterIsEnemyAndNeutralAIValueExternally(newCharacterIsEnemy, newCharacterIsNeutral);
            if (newCharacterIsNeutral)
                foreach (var setting in Settings.Where(s => s.Name == characterSettingToConfigureFollowFactionPartnerOnTrigger)) setting.boolState = false;
            // A later adjustSettings then takes this branch again, even without a template list,
            // so the flags go on ruling the settings.
            characterHasBeenPreInstantiatedOnEditor = false;
        }
        else
        {
            newCharacterIsEnemy = Settings.Any(s => s.Name == characterSettingToConfigureIfAIIsEnemy && s.regularValue);
            newCharacterIsNeutral = Settings.Any(s => s.Name == characterSettingToConfigureIfAIIsNeutral && s.regularValue);
        }
        // A player gets here only with a template list, and his object keeps its name.
        if (!newCharacterIsAI) return;

        SceneObject.Name = $"AI {Kind} {templateNameToApply}";
        Log.Info($"Created new AI {Kind} of type {templateNameToApply}");
    }

    /// <summary>
    /// Enemy goes before neutral: with both flags set it is "Enemy", with neither "Friend".
    /// </summary>
    string Kind => newCharacterIsEnemy ? "Enemy" : newCharacterIsNeutral ? "Neutral" : "Friend";

    public class settingsInfoCategory
    {
        public string Name = "";
        public List<settingsInfo> settingsInfoList = [];
    }

    /// <summary>One setting. It may have values of several kinds at once.</summary>
    public class settingsInfo
    {
        public string Name = "";
        public bool settingEnabled = true;
        public bool useBoolState, boolState;
        public EventList<bool> eventToSetBoolState = new();
        public bool useFloatValue;
        public float floatValue;
        public EventList<float> eventToSetFloatValue = new();
        public bool useStringValue;
        public string stringValue = "";
        public EventList<string> eventToSetStringValue = new();
        public bool useVector3Value;
        public Vector3 vector3Value;
        public EventList<Vector3> eventToSetVector3Value = new();
        public bool useRegularValue, regularValue;
        public EventList eventToEnableActiveValue = new(), eventToDisableActiveValue = new();

        /// <summary>
        /// The kinds are checked one by one, so a single setting may call several events.
        /// </summary>
        internal void HandOver()
        {
            if (useBoolState) Tell(eventToSetBoolState, boolState);
            if (useFloatValue) Tell(eventToSetFloatValue, floatValue);
            if (useStringValue) Tell(eventToSetStringValue, stringValue);
            if (useVector3Value) Tell(eventToSetVector3Value, vector3Value);
            // This return guards the on and off events below, so a further kind of value belongs
            // above it. Of those two just one is called: regularValue true calls the enabling
            // event, false the disabling one.
            if (!useRegularValue) return;

            (regularValue ? eventToEnableActiveValue : eventToDisableActiveValue).Call();
            Log.Info($"Setting {Name} set as {regularValue}");
        }

        /// <summary>All that a template keeps; places and what is bound stay the character's own.</summary>
        internal void TakeValues(settingsInfo from)
        {
            // A template can thereby switch a whole setting off, and its events then stay silent.
            settingEnabled = from.settingEnabled;
            (useBoolState, boolState) = (from.useBoolState, from.boolState);
            (useFloatValue, floatValue) = (from.useFloatValue, from.floatValue);
            (useStringValue, stringValue) = (from.useStringValue, from.stringValue);
            (useRegularValue, regularValue) = (from.useRegularValue, from.regularValue);
        }

        void Tell<T>(EventList<T> receivers, T value)
        {
            receivers.Call(value);
            Log.Info($"Setting {Name} set as {value}");
        }
    }

    /// <summary>
    /// Name is what a wanted template is looked up by, not the name of the asset itself; of two
    /// equal names the first wins.
    /// </summary>
    public class characterSettingsTemplateInfo
    {
        public string Name = "";
        public characterSettingsTemplate template;
    }
}
