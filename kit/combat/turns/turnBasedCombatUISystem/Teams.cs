/*
 * Builds the two teams when a fight opens and undoes their fighting state when it closes.
 * setCharacterTeamsInfo reads menuOpened to tell which of the two is wanted: on opening it empties
 * the lists, gathers the player's team and then the opponents, sends the fighters to their places
 * and chooses who acts. The player's side must come first, since gathering the opponents may
 * overrule who begins, and the bars are numbered across both teams. On closing the lists are kept,
 * because setCharactersTeamState needs the same fighters to take back what it gave them.
 */
namespace Qorvel;

/// <summary>Who fights whom, and where each of them stands.</summary>
public partial class turnBasedCombatUISystem
{
    /// <summary>Draws who begins, unless a team always does.</summary>
    public bool selectFirstTurnRandomlyIfNoTurnForEnemy;
    /// <summary>They walk to their places at the beginning, and back between the turns, instead of standing there at once.</summary>
    public bool resetCharacterPositionsSmoothlyOnCombatStart = true, resetCharacterPositionsSmoothly = true;

    [RunTime] public List<characterInfo> playerTeamCharacterList = [], enemyTeamCharacterList = [];
    [RunTime] public turnBasedCombatTeamInfo playerTurnBasedCombatTeamInfo, enemyTurnBasedCombatTeamInfo;
    [RunTime] public string playerTeamPositionDataName = "", enemyTeamPositionDataName = "";
    [RunTime] public bool useCustomCameraState;
    [RunTime] public string customCameraState = "";

    /// <summary>Without living opponents who have a leader there is nothing to fight about.</summary>
    internal bool CanBegin
    {
        get
        {
            // Reading the property has effects: components are checked first, and OpposingLeader
            // drops the dead from the teams it looks at, so the count below is of those left.
            checkCharacterComponents();
            return mainPlayerController is { isDead: false } && OpposingLeader() is { } leader && leader.getCharacterTeamList().Count > 0;
        }
    }

    public List<SceneObject> fullCharacterOnCombatList => [.. Everybody.Select(static fighter => fighter.mainGameObject)];

    IEnumerable<characterInfo> Everybody => playerTeamCharacterList.Concat(enemyTeamCharacterList);

    public void setCharacterTeamsInfo()
    {
        if (!menuOpened)
        {
            // No place name is needed, as places are looked up only when the state is true.
            setCharactersTeamState(false, playerTeamCharacterList, "", true);
            setCharactersTeamState(false, enemyTeamCharacterList, "", false);
            return;
        }

        HideBars();
        playerTeamCharacterList.Clear();
        enemyTeamCharacterList.Clear();
        taken.Clear();
        (playerTeamPositionDataName, enemyTeamPositionDataName) = ("", "");
        GatherPlayersTeam();
        GatherOpponents();
        currentTurnCharacterIndex = 0;
        setCharactersTeamState(true, playerTeamCharacterList, playerTeamPositionDataName, true);
        setCharactersTeamState(true, enemyTeamCharacterList, enemyTeamPositionDataName, false);
        setCurrentCharacterInfo();
    }

    public void setCharactersTeamState(bool state, List<characterInfo> characterList, string teamPositionDataName, bool isPlayerTeam)
    {
        // Places are asked for by the size of this team and matched by index. Fighters beyond the
        // last place, or a team without data, aren't sent anywhere.
        var places = state ? mainTurnBasedCombatSystem?.getTurnBasedCombatTeamPositionsInfoData(characterList.Count, teamPositionDataName, isPlayerTeam) : null;
        Log.If(showDebugPrint, $"currentTurnBasedCombatTeamPositionsInfoDataFound {places != null} {characterList.Count} {teamPositionDataName}");
        for (int i = 0; i < characterList.Count; i++)
        {
            var fighter = characterList[i];
            // Somebody cleared away during the fight has nothing left to restore; his index is
            // still used up, so the others keep theirs.
            if (fighter.IsGone) continue;

            setSingleCharacterTeamState(state, fighter, isPlayerTeam, false);
            if (places?.turnBasedCombatCharacterPositionsInfoList.ElementAtOrDefault(i) is { } place) SendTo(place, fighter);
            // What is added at the beginning is subtracted at the end, so a stat raised by 20 gets
            // -20 on closing. Each opening therefore needs its closing, or the amounts add up.
            if (fighter.mainTurnBasedCombatActionsSystem is { addAmountToCharacterStatsOnCombat: true } actions)
                foreach (var stat in actions.simpleStatInfoList)
                    fighter.mainPlayerStatsSystem?.increasePlayerStat(stat.statName, state ? stat.statAmountToAdd : -stat.statAmountToAdd);
        }
    }

    /// <summary>Places that fighters have in this fight.</summary>
    readonly List<Vector3> taken = [];

    void SendTo(turnBasedCombatTeamPositionsInfoData.turnBasedCombatCharacterPositionsInfo place, characterInfo fighter)
    {
        var actions = fighter.mainTurnBasedCombatActionsSystem;
        // Places given earlier in this fight are passed along and this one joins them, so the
        // result depends on the order in which fighters are sent: the player's team before the
        // opponents.
        var standing = mainTurnBasedCombatSystem.FreePlace(place.positionValue, taken);
        taken.Add(standing);
        actions.setCurrentCombatPositionAndRotationValues(standing, place.rotationValue);
        // Read back from the component, so the move is made with what it holds rather than with
        // the arguments.
        var (position, rotation) = (actions.currentCombatPosition, actions.currentCombatRotation);
        if (resetCharacterPositionsSmoothlyOnCombatStart) actions.activateCharacterMovement(position, rotation, true);
        else actions.setCharacterPositionAtonce(position, rotation, true);
    }

    void GatherPlayersTeam()
    {
        // The player's team begins unless GatherOpponents decides otherwise.
        currentTurnForPlayerTeam = true;
        if ((playerTurnBasedCombatTeamInfo = mainPlayerComponentsManager?.mainTurnBasedCombatTeamInfo) is not { } team) return;

        team.removeDeadCharactersFromTeam();
        var members = team.getCharacterTeamList();
        // A team of one is filled up with the living friends. Its single member is replaced by
        // mainPlayer, who so comes first.
        if (members.Count == 1 && mainFriendListManager?.getAllFriendList() is { } friends)
            members = [mainPlayer, .. friends.Where(static friend => !applyDamage.checkIfDead(friend))];
        foreach (var member in members) Enrol(member, playerTeamCharacterList, playerTeamStatsUIPrefab, playerTeamHealthSliderParent);
        if (team.useTeamPositionDataName) playerTeamPositionDataName = team.teamPositionDataName;
    }

    void GatherOpponents()
    {
        if ((enemyTurnBasedCombatTeamInfo = OpposingLeader()) is not { } team)
        {
            Log.If(showDebugPrint, "WARNING: ENEMY TEAM INFO COMPONENT NOT LOCATED ON ANY OF THE CHARACTERS AROUND");
            return;
        }
        foreach (var member in team.getCharacterTeamList()) Enrol(member, enemyTeamCharacterList, enemyTeamStatsUIPrefab, eneyTeamHealthSliderParent);
        if (team.thisTeamAlwaysSelectFirst) currentTurnForPlayerTeam = false;
        else if (selectFirstTurnRandomlyIfNoTurnForEnemy)
        {
            // A draw of 50 or above gives the player's team the first turn, 49 or below the
            // opponents.
            currentTurnForPlayerTeam = Chance.Range(0, 100) > 49;
            Log.If(showDebugPrint, $"random probability of first turn for player result is {currentTurnForPlayerTeam}");
        }
        if (team.useTeamPositionDataName) enemyTeamPositionDataName = team.teamPositionDataName;
        (useCustomCameraState, customCameraState) = (team.useCustomCameraState, team.customCameraState);
    }

    /// <summary>Of those who are after the player.</summary>
    turnBasedCombatTeamInfo OpposingLeader()
    {
        // Goes from each character around to his team, and from its members to the first one
        // marked as leader. The leader's own component is returned, which can be another than the
        // one the search came through, so the dead are removed from that one as well.
        foreach (var enemy in mainPlayerComponentsManager?.mainAIAroundManager?.getCharactersAround() ?? [])
        {
            if (TeamOf(enemy?.SceneObject) is not { } team) continue;

            team.removeDeadCharactersFromTeam();
            foreach (var member in team.getCharacterTeamList())
                if (TeamOf(member) is { isTeamLeader: true } leader)
                {
                    leader.removeDeadCharactersFromTeam();
                    return leader;
                }
        }
        return null;
    }

    static turnBasedCombatTeamInfo TeamOf(SceneObject character) => HubOf(character)?.mainTurnBasedCombatTeamInfo;
    static playerComponentsManager HubOf(SceneObject character) => character == null ? null : character.GetBelow<playerComponentsManager>();

    void Enrol(SceneObject member, List<characterInfo> team, SceneObject barTemplate, Transform barParent)
    {
        // Whoever lacks a hub, a controller or health is left out, since IsAlive and Ride read
        // them without a check.
        if (HubOf(member) is not { mainPlayerController: not null, mainHealth: not null } hub) return;

        characterInfo fighter = new(hub) { isPlayer = hub.SceneObject == mainPlayer };
        // Taken before the fighter is added, and running on across both teams: after three of the
        // player's side, the first opponent gets 3.
        int index = playerTeamCharacterList.Count + enemyTeamCharacterList.Count;
        team.Add(fighter);
        addNewTurnBasedCombatChararcterUIInfo(hub.SceneObject, barTemplate, fighter.mainHealth.getCharacterName(), index, barParent, fighter);
    }

    /// <summary>A fighter, with what the fight needs of him.</summary>
    public class characterInfo(playerComponentsManager hub)
    {
        /// <summary>He is the main player.</summary>
        public bool isPlayer;
        public SceneObject mainGameObject = hub.SceneObject;
        public health mainHealth = hub.mainHealth;
        public Transform mainTransform = hub.Transform;
        /// <summary>
        /// A fighter without this component gets one, so the turn code can use it unchecked.
        /// </summary>
        public turnBasedCombatActionsSystem mainTurnBasedCombatActionsSystem =
            hub.mainTurnBasedCombatActionsSystem ?? hub.Add(new turnBasedCombatActionsSystem());
        public playerController mainPlayerController = hub.mainPlayerController;
        public playerWeaponsManager mainPlayerWeaponsManager = hub.mainPlayerWeaponsManager;
        public playerCamera mainPlayerCamera = hub.mainPlayerCamera;
        public menuPause mainMenuPause = hub.mainPauseManager;
        public ragdollActivator mainRagdollActivator = hub.mainRagdollActivator;
        public headTrack mainHeadTrack = hub.mainHeadTrack;
        public playerStatesManager statesManager = hub.mainPlayerStatesManager;
        public findObjectivesSystem mainFindObjectivesSystem = hub.mainFindObjectivesSystem;
        public AINavMesh mainAINavMesh = hub.mainFindObjectivesSystem?.AINavMeshManager;
        public playerStatsSystem mainPlayerStatsSystem = hub.mainPlayerStatsSystem;
        public matchPlayerToTargetSystem mainMatchPlayerToTargetSystem = hub.mainMatchPlayerToTargetSystem;
        public playerActionSystem mainPlayerActionSystem = hub.mainPlayerActionSystem;
        /// <summary>
        /// Read when the fighter is enrolled, so it holds the parent from before his state is set
        /// for the fight.
        /// </summary>
        public Transform previousCharacterParent = hub.Transform.Parent;
        public turnBasedCombatChararcterUIInfoObject.turnBasedCombatChararcterUIInfo mainTurnBasedCombatChararcterUIInfo;

        /// <summary>Whatever carried him, such as a platform.</summary>
        internal readonly Transform Ride = hub.mainPlayerController.getCurrentTemporalPlayerParent();

        /// <summary>How he steps up to whom he strikes, outside of the fight.</summary>
        internal (bool Enabled, bool StrikesPlayer, bool Closest)? Steps;

        /// <summary>Some of the dead are cleared away.</summary>
        internal bool IsGone => mainGameObject == null;
        /// <summary>
        /// Asks IsGone first, so the health of a fighter who was cleared away isn't read.
        /// </summary>
        internal bool IsAlive => !IsGone && !mainHealth.dead;
    }
}
