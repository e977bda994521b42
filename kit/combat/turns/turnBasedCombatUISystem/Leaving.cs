namespace Qorvel;

/// <summary>The ways out of a fight: to run, to fight on freely, and to leave when it is over.</summary>
public partial class turnBasedCombatUISystem
{
    public bool runFromCombatEnabled = true;
    public bool respawnEnemyTeamOnOriginalPositionOnCombatRun, resurrectEnemyTeamOnCombatRun, respawnEnemyTeamOnOriginalPositionOnCombatLost;
    public bool healEnemyTeamIfRunAway, holsterWeaponsAfterCombat, holsterWeaponsOnPlayerAfterCombat, useRespawnPositionsOnCombatRun;
    public float maxRadiusToRespawn = 3;
    public bool toggleTurnAndFreeCombatInputEnabled = true;
    /// <summary>Whoever is farther away has left the fight.</summary>
    public float minDistanceToResumeTurnCombat = 30;

    public void runFromCurrentCombat() { }
    public void exitFromCombatAfterWinningOrLoosing() { }
    public void finishCurrentCombat() { }
    public void inputToggleCombatMode() { }
    public void openOrCloseMenuPanelToKeepCombatActive(bool state) { }
    public void setFreeCombatActiveStateOnAllCharacters(bool state) { }
}
