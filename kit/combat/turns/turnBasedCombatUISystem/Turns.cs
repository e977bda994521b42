namespace Qorvel;

/// <summary>Who acts, and who comes next.</summary>
public partial class turnBasedCombatUISystem
{
    [RunTime] public bool currentTurnForPlayerTeam;
    [RunTime] public int currentTurnCharacterIndex;
    [RunTime] public characterInfo currentCharacterInfo;
    /// <summary>Of the one who acts; -1 while they aren't counted.</summary>
    [RunTime] public int currentAmountOfExtraTurns = -1;

    /// <summary>Set while a command ends the turn that has everybody go back to his place.</summary>
    [RunTime] public bool checkResetCharacterPositionActive;

    public void setNextTurn() { }
    /// <summary>For the button with which one lets a turn pass.</summary>
    public void confirmPassTurn() { }
    public void setEnemyTeamTurnDirectly() { }
    public void checkTeamsDeadStateAfterCharacterDeath(Transform character) { }
    public void checkCharacterStateAfterResurrect(Transform character) { }
}
