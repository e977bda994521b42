namespace Qorvel.Localization;

/// <summary>A scene's translations for one kind of texts.</summary>
public abstract class languageLocalizationManager : Behaviour
{
    /// <summary>The folder of the language files, seen from the program's own, unless they are built in.</summary>
    public string filePathBuild = "./Localization/";
    public string fileFormat = ".csv";
    /// <summary>Without folder and ending; also the name of the text that is built in.</summary>
    public string fileName;
    public bool useResourcesPath;
    public bool localizationEnabled = true;
    public bool showDebugPrint;
    public bool useEventsOnLanguageChange;
    public EventList eventOnLanguageChange = new();

    /// <summary>Reads the texts of the language that was just chosen.</summary>
    public abstract void updateLocalizationFileExternally();

    public void checkEventsOnLanguageChange()
    {
        if (useEventsOnLanguageChange) eventOnLanguageChange.Call();
    }

    public bool isUseResourcesPathActive() => useResourcesPath || touchJoystick.checkTouchPlatform();
    public string getCurrentFilePath() => Path.Combine(AppContext.BaseDirectory, filePathBuild);

    public static bool languageFileExists(string newFilePath, bool useResourcesPathValue, string fileNameValue) =>
        useResourcesPathValue && BuiltInTexts.Find(fileNameValue) is not null || File.Exists(newFilePath);
}

/// <summary>The translations of one kind of texts, which every caller shares and which outlive a scene.</summary>
public abstract class TextDomain<T> : languageLocalizationManager where T : TextDomain<T>
{
    static Dictionary<string, string> currentLocalization;
    static bool localizationInitialized, languageFileNotFound, localizationEnabledValue, useResourcesPathValue;
    static string fileNameValue, source;

    protected override void OnCreate()
    {
        localizationInitialized = languageFileNotFound = false;
        (localizationEnabledValue, useResourcesPathValue) = (localizationEnabled, isUseResourcesPathActive());
        (fileNameValue, source) = (fileName, Source);
    }

    /// <summary>The text in the player's language, or the key itself when it has none.</summary>
    public static string GetLocalizedValue(string key)
    {
        if (!localizationEnabledValue || languageFileNotFound || key is null) return key;

        if (!localizationInitialized)
        {
            languageFileNotFound = !languageFileExists(source, useResourcesPathValue, fileNameValue);
            if (languageFileNotFound) return key;

            updateLocalizationFile();
        }
        return currentLocalization is not null && currentLocalization.TryGetValue(key, out string text) ? text : key;
    }

    /// <summary>The text as players read it; as it stands where nothing is translated.</summary>
    public static string Say(string text) => !string.IsNullOrEmpty(text) && gameLanguageSelector.isCheckLanguageActive() ? GetLocalizedValue(text) : text;

    public static void updateLocalizationFile()
    {
        localizationFileLoader loader = new();
        loader.loadFile(source, useResourcesPathValue);
        currentLocalization = loader.GetDictionaryValues(Qorvel_Utils.getCurrentLanguage());
        localizationInitialized = true;
        // the file may have been missing before
        languageFileNotFound = false;
    }

    public override void updateLocalizationFileExternally()
    {
        if (!localizationEnabled) return;

        if (!languageFileExists(Source, isUseResourcesPathActive(), fileName))
        {
            Log.If(showDebugPrint, "localization file not found, cancelling action");
            return;
        }
        updateLocalizationFile();
        RefreshDisplays();
        checkEventsOnLanguageChange();
    }

    /// <summary>Has whatever shows such texts show them anew.</summary>
    protected virtual void RefreshDisplays() { }

    string Source => isUseResourcesPathActive() ? fileName : getCurrentFilePath() + fileName + fileFormat;
}
