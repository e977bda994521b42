namespace Qorvel;

/// <summary>The two teams, and what a fight takes from each fighter and gives back.</summary>
public partial class turnBasedCombatUISystem
{
    [RunTime] public List<characterInfo> playerTeamCharacterList = [], enemyTeamCharacterList = [];
    [RunTime] public turnBasedCombatTeamInfo playerTurnBasedCombatTeamInfo, enemyTurnBasedCombatTeamInfo;

    public void checkMainPlayerStateBeforeActivateCombat() { }

    /// <summary>A fighter, with what the fight needs of him.</summary>
    public class characterInfo
    {
        /// <summary>He is the main player.</summary>
        public bool isPlayer;
        public SceneObject mainGameObject;
        public health mainHealth;
        public Transform mainTransform;
        public turnBasedCombatActionsSystem mainTurnBasedCombatActionsSystem;
        public playerController mainPlayerController;
        public playerWeaponsManager mainPlayerWeaponsManager;
        public playerCamera mainPlayerCamera;
        public menuPause mainMenuPause;
        public ragdollActivator mainRagdollActivator;
        public headTrack mainHeadTrack;
        public playerStatesManager statesManager;
        public findObjectivesSystem mainFindObjectivesSystem;
        public AINavMesh mainAINavMesh;
        public playerStatsSystem mainPlayerStatsSystem;
        public matchPlayerToTargetSystem mainMatchPlayerToTargetSystem;
        public playerActionSystem mainPlayerActionSystem;
        public Transform previousCharacterParent;
        public turnBasedCombatChararcterUIInfoObject.turnBasedCombatChararcterUIInfo mainTurnBasedCombatChararcterUIInfo;
    }
}
