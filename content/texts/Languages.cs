using Qorvel.Localization;

namespace HollowHunt;

/// <summary>The languages that the game speaks. Whatever a label says is looked up in texts.csv, so a new text only needs its line there.</summary>
/// <remarks>
/// The English text is the key. A text of several parts can be found part by part, as tags divide it, and every number
/// in it stands as 0: "Room #0" translates "Room #417". What the table lacks is shown in English.
/// </remarks>
public class Languages : Behaviour
{
    public const string File = "texts";

    /// <summary>The column in the table, and what its speakers call the language.</summary>
    public static readonly (string Name, string OwnName)[] All =
        [("English", "English"), ("German", "Deutsch"), ("French", "Français"), ("Spanish", "Español"), ("Portuguese", "Português"), ("Italian", "Italiano")];

    public static int Current => Math.Max(Array.FindIndex(All, l => l.Name == Qorvel_Utils.getCurrentLanguage()), 0);

    /// <summary>What a scene needs in order to be understood.</summary>
    public static SceneObject Make()
    {
        Languages languages = new();
        return new("Languages")
        {
            languages,
            new gameLanguageSelector
            {
                languageNameList = [.. All.Select(l => l.Name)], checkSystemLanguageOnStart = true, eventOnLanguageCheckAtStart = { languages.SpeakLikeSystem }
            },
            new UIElementsLocalizationManager
            {
                fileName = File, useResourcesPath = true, useEventsOnLanguageChange = true, eventOnLanguageChange = { languages.Speak }
            },
            new interactionObjectsLocalizationManager { fileName = File, useResourcesPath = true },
            new inventoryLocalizationManager { fileName = File, useResourcesPath = true },
            new missionLocalizationManager { fileName = File, useResourcesPath = true },
            new skillsLocalizationManager { fileName = File, useResourcesPath = true },
            new pointAndClickLocalizationManager { fileName = File, useResourcesPath = true },
        };
    }

    protected override void OnCreate() => Speak();

    public static void Choose(int index) => gameLanguageSelector.Instance?.setGameLanguage(All[index].Name);

    /// <summary>Has all labels say their texts anew.</summary>
    public void Speak() => Label.Translator = Translation.Of;

    public void SpeakLikeSystem(string language)
    {
        int index = Array.FindIndex(All, l => l.Name == language);
        if (index >= 0) Choose(index);
    }
}
