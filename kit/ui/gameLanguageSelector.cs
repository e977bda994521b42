namespace Qorvel;

/// <summary>The language in which the game speaks, and the languages it knows.</summary>
public class gameLanguageSelector : basicSingleManager<gameLanguageSelector>, INamedManager
{
    public string currentLanguage = "English";
    public bool updateElementsOnLanguageChange;
    public List<string> languageNameList = [];

    public static string getMainManagerName() => "Main Game Language Selector";
    public void addLanguage(string newName) { }
    public void removeLanguage(string newName) { }
}
