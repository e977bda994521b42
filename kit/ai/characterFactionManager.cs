namespace Qorvel;

/// <summary>The faction that a character belongs to, and who its enemies are.</summary>
public class characterFactionManager : Behaviour
{
    public string factionName = "";

    public bool isCharacterEnemy(string factionNameToCheck) => false;
    public void changeCharacterToFaction(string factionToChange) { }
    public void addCharacterFromFaction() { }
    public void removeCharacterDeadFromFaction() { }
}
