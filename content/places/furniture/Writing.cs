namespace HollowHunt;

/// <summary>Words of one ink on walls and things, drawn anew when another language is chosen.</summary>
public class Writing : languageElementChecker
{
    /// <summary>In English.</summary>
    public List<string> texts = [];
    public Action<MeshBuilder> draw;

    string language;

    protected override void OnStart() => updateLanguageOnElement();

    public override void updateLanguageOnElement(string currentLanguage)
    {
        if (currentLanguage == language) return;

        language = currentLanguage;
        MeshBuilder mesh = new();
        draw(mesh);
        Get<MeshRenderer>().Mesh = mesh.Build("Writing");
    }
}
