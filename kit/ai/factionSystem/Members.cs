namespace Qorvel;

/// <summary>The members of the factions, and what they tell each other.</summary>
public partial class factionSystem
{
    public void addCharacterToList(characterFactionManager member) => characterFactionManagerList.Add(member);
    public void removeCharacterToList(characterFactionManager member) => characterFactionManagerList.Remove(member);

    public bool checkIfCharacterBelongsToFaction(string factionName, SceneObject character) =>
        character != null && character.Get<characterFactionManager>() is { } member && member.factionName == factionName;

    public bool isCharacterDetectedAsEnemyByOtherFaction(SceneObject characterToCheck)
    {
        foreach (var member in characterFactionManagerList)
            if (member != null && member.currentDetectedEnemyList.Contains(characterToCheck)) return true;
        return false;
    }

    /// <summary>Tells the members near a place of an enemy, whoever calls included.</summary>
    public void alertFactionOnSpotted(int ownFactionIndex, float alertCloseFactionRadius, SceneObject currentTarget, Vector3 alertPosition)
    {
        if (Faction(ownFactionIndex) is not { } own) return;

        foreach (var member in MembersOf(own))
            if (Vector3.Distance(member.characterTransform.Position, alertPosition) <= alertCloseFactionRadius) member.alertFaction(currentTarget);
    }

    /// <summary>Has a faction's own members and all who mean it no harm let go of a character.</summary>
    public void removeCharacterAsTargetOnSameFaction(SceneObject characterToRemove, int ownFactionIndex)
    {
        if (Faction(ownFactionIndex) is not { } own) return;

        foreach (var member in Members())
            if (member.factionName == own.Name || !isCharacterEnemy(member.factionIndex, own.Name))
                member.sendSignalToRemoveCharacterAsTargetOnSameFaction(characterToRemove);
    }

    /// <summary>Has all members of a faction forget their enemies and look for them anew.</summary>
    public void removeEnemiesFromNewFriendFaction(int ownFactionIndex)
    {
        if (Faction(ownFactionIndex) is not { } own) return;

        foreach (var member in MembersOf(own)) Qorvel_Utils.removeEnemiesFromNewFriendFaction(member.characterTransform);
    }

    public void removeEnemiesFromCharacter(int ownFactionIndex, Transform characterTransform)
    {
        if (Faction(ownFactionIndex) is { } own && MembersOf(own).FirstOrDefault(m => m.characterTransform == characterTransform) is { } member)
            Qorvel_Utils.removeEnemiesFromNewFriendFaction(member.characterTransform);
    }

    // a copy, because what a member is told may end others
    IEnumerable<characterFactionManager> Members()
    {
        foreach (var member in characterFactionManagerList.ToArray())
            if (member != null && member.characterTransform != null) yield return member;
    }

    IEnumerable<characterFactionManager> MembersOf(factionInfo faction) => Members().Where(m => m.factionName == faction.Name);
}
