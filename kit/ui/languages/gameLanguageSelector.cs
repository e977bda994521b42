/*
 * Holds the game's current language, remembers the player's choice in the preferences and passes a
 * change on to the texts. OnCreate reads a saved choice, and OnStart then applies it to the scene.
 * setGameLanguage stores a new choice and calls updateLocalizationFile, which refreshes the
 * localization managers first and the single elements after them. Without a saved choice, the
 * system's language can be reported once through an event. simpleGameLanguageSelector forwards a
 * button's choice to the selector.
 */
using Qorvel.Localization;

namespace Qorvel;

/// <summary>The language in which the game speaks, and the languages it knows.</summary>
public class gameLanguageSelector : basicSingleManager<gameLanguageSelector>, INamedManager
{
    const string Chosen = "Language";

    public bool languageSelectionEnabled = true;
    /// <summary>In the order in which they are offered.</summary>
    public List<string> languageNameList = [];
    /// <summary>Until the player chooses another one. Also the title of its column in the files.</summary>
    public string currentLanguage = "English";
    public bool updateElementsOnLanguageChange = true;
    public bool checkLanguageActive = true;
    public bool showDebugPrint;
    /// <summary>Looks once which language the player's system speaks.</summary>
    public bool checkSystemLanguageOnStart;
    public EventList<string> eventOnLanguageCheckAtStart = new();
    public bool updateUIDropDownOnLanguageOnStart;
    public DropDown languageDropDown;

    [RunTime] public bool languageUpdatedBySettings;

    /// <summary>
    /// Copied from checkLanguageActive in OnCreate, so that the static query needs no instance; a
    /// later change of the field doesn't reach it.
    /// </summary>
    static bool checkLanguageActiveValue;

    protected override void OnCreate()
    {
        base.OnCreate();
        checkLanguageActiveValue = checkLanguageActive;
        // Without a saved choice currentLanguage keeps the scene's value, and
        // languageUpdatedBySettings stays false, which leaves the system check free to act.
        if (!Preferences.Has(Chosen)) return;

        currentLanguage = Preferences.GetText(Chosen);
        languageUpdatedBySettings = true;
    }

    protected override void OnStart()
    {
        // this scene was written in its own language
        if (languageUpdatedBySettings) updateLocalizationFile();
        if (checkSystemLanguageOnStart) StartRoutine(CheckSystemLanguage());
    }

    public static string getMainManagerName() => "Main Game Language Selector";
    /// <summary>Whether texts are translated at all.</summary>
    public static bool isCheckLanguageActive() => checkLanguageActiveValue;

    /// <summary>The player's choice, which later scenes and runs keep.</summary>
    public void setGameLanguage(string languageSelected)
    {
        if (!languageSelectionEnabled || string.IsNullOrEmpty(languageSelected)) return;

        // Must come before updateLocalizationFile, which asks for the current language again. The
        // name isn't looked up in languageNameList.
        Qorvel_Utils.setCurrentLanguage(languageSelected);
        Preferences.Set(Chosen, languageSelected);
        languageUpdatedBySettings = true;
        updateLocalizationFile();
    }

    /// <summary>Has everything speak the present language.</summary>
    public void updateLocalizationFile()
    {
        Log.If(showDebugPrint, "UPDATE LOCALIZATION " + currentLanguage);
        // The managers go first, because languageCheckerUIElement asks
        // UIElementsLocalizationManager for its text and could otherwise get that of the previous
        // language.
        foreach (var domain in Scenes.FindAll<languageLocalizationManager>()) domain.updateLocalizationFileExternally();
        if (!Qorvel_Utils.isUpdateElementsOnLanguageChangeActive()) return;

        string language = Qorvel_Utils.getCurrentLanguage();
        foreach (var element in Qorvel_Utils.FindObjectsOfTypeAll<languageElementChecker>()) element.updateLanguageOnElement(language);
    }

    public void addLanguage(string newName)
    {
        if (!languageNameList.Contains(newName)) languageNameList.Add(newName);
    }

    public void removeLanguage(string newName) => languageNameList.Remove(newName);
    /// <summary>
    /// Takes a copy, so later changes to the caller's list have no effect here;
    /// getCurrentLanguageList hands out the list itself.
    /// </summary>
    public void setNewLanguageList(List<string> newNameList) => languageNameList = [.. newNameList];
    /// <summary>
    /// Needed again after the list changes, as adding or removing a language doesn't touch the
    /// options.
    /// </summary>
    public void updateLanguageDropDown() => languageDropDown?.SetOptions(languageNameList);
    public void assignNewLanguageDropDown(DropDown newDropDown) => languageDropDown = newDropDown;
    public List<string> getCurrentLanguageList() => languageNameList;
    public string getCurrentLanguage() => currentLanguage;
    /// <summary>
    /// Sets the field alone: nothing is saved and no text is refreshed, unlike in setGameLanguage.
    /// </summary>
    public void setCurrentLanguage(string newLanguage) => currentLanguage = newLanguage;

    IEnumerator<Wait> CheckSystemLanguage()
    {
        yield return Wait.Seconds(.4f);
        string language = SystemLanguage.Name;
        // Tested after the wait, so a choice made during it also counts and isn't overruled.
        if (languageUpdatedBySettings || language == currentLanguage) yield break;

        if (updateUIDropDownOnLanguageOnStart)
        {
            Log.If(showDebugPrint, "setting default language " + language);
            // The index fits the drop-down only if its options have the order of languageNameList.
            // With English, Spanish and German, "German" gives 2; a language that isn't listed
            // gives -1 and leaves the drop-down alone.
            int index = languageNameList.IndexOf(language);
            if (index >= 0)
            {
                Log.If(showDebugPrint, "language found on list, setting " + language);
                if (languageDropDown != null) languageDropDown.Value = index;
            }
        }
        // Called for a language that isn't on the list, too; listeners have to decide whether they
        // can use it.
        eventOnLanguageCheckAtStart.Call(language);
    }
}

/// <summary>Lets a button choose the language, wherever the scene's selector is.</summary>
public class simpleGameLanguageSelector : Behaviour
{
    public gameLanguageSelector mainGameLanguageSelector;

    public void setGameLanguage(string languageSelected)
    {
        // Looked up at the first use and then kept.
        if (mainGameLanguageSelector == null) mainGameLanguageSelector = Qorvel_Utils.Manager<gameLanguageSelector>();
        mainGameLanguageSelector?.setGameLanguage(languageSelected);
    }
}
