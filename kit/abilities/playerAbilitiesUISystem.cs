namespace Qorvel;

/// <summary>Shows a character's abilities: a wheel to choose from, and a few that have a key of their own.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class playerAbilitiesUISystem : Behaviour
{
    public void updateDpadIconsOnAbilitiesDeactivated() { }
    public void setCurrentAbilityIconAssignedByName(string abilityName) { }
}
