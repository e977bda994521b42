/*
 * Keeps the list of a character's companions together with the team's settings, and calls the
 * events and hands out the rewards that follow a defeat. A defeat is not noticed here: whoever
 * runs the fight has to call the two check methods. getCharacterTeamList gives out the list
 * itself, not a copy, so changes made to it elsewhere count here too.
 */
namespace Qorvel;

/// <summary>With whom a character fights when combat goes by turns, and what becomes of a defeat.</summary>
public class turnBasedCombatTeamInfo : Behaviour
{
    /// <summary>Characters without a leader among them make no team.</summary>
    public bool isTeamLeader;
    /// <summary>Stands on the places of this name.</summary>
    public bool useTeamPositionDataName;
    public string teamPositionDataName = "";
    public bool thisTeamAlwaysSelectFirst;
    public bool useCustomCameraState;
    public string customCameraState = "";
    public List<SceneObject> characterTeamList = [];

    public bool useEventOnTeamDefeated;
    public EventList eventOnTeamDefeated = new();
    public bool useEventOnRewardForOpponentTeam;
    public EventList<SceneObject> eventOnRewardForOpponentTeam = new();
    /// <summary>The winners learn from it.</summary>
    public bool useRewardSystem;
    public objectExperienceSystem mainRewardSystem;

    public bool isTeamLeaderValue() => isTeamLeader;
    public List<SceneObject> getCharacterTeamList() => characterTeamList;
    /// <summary>
    /// Takes over the caller's list itself, so later additions and removals show there too; null
    /// becomes an empty list, which the other methods need.
    /// </summary>
    public void setCharacterTeamList(List<SceneObject> newList) => characterTeamList = newList ?? [];

    /// <summary>
    /// Also drops members that are null; that test stands first, so that checkIfDead is not asked
    /// about them.
    /// </summary>
    public void removeDeadCharactersFromTeam() => characterTeamList.RemoveAll(static member => member == null || applyDamage.checkIfDead(member));

    public void addCharacterToTeamList(SceneObject newCharacter)
    {
        if (!characterTeamList.Contains(newCharacter)) characterTeamList.Add(newCharacter);
    }

    public void removeCharacterToTeamList(SceneObject character) => characterTeamList.Remove(character);
    public void clearCharacterTeamList() => characterTeamList.Clear();

    public void checkEventsOnTeamDefeated()
    {
        if (useEventOnTeamDefeated) eventOnTeamDefeated.Call();
    }

    public void checkEventOnRewardForOpponentTeam(List<SceneObject> opponentList)
    {
        // This switch governs the experience as well: with it off, useRewardSystem has no effect.
        if (!useEventOnRewardForOpponentTeam) return;

        foreach (var opponent in opponentList)
        {
            // Called once for each opponent, so three winners bring three calls.
            eventOnRewardForOpponentTeam.Call(opponent);
            if (useRewardSystem && mainRewardSystem != null) mainRewardSystem.sendExperienceToAttacker(opponent);
        }
    }
}
