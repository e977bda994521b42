namespace Qorvel;

/// <summary>Pauses, death, and turns in combat.</summary>
public partial class AINavMesh
{
    public EventList eventToPauseAI = new();
    public EventList eventToResumeAI = new();
    public EventList eventOnDeath = new();
    public EventList eventOnAlive = new();

    [RunTime] public bool navMeshPaused;
    [RunTime] public bool AIDead;
    [RunTime] public bool turnBasedCombatActionActive;

    /// <summary>The dead stay paused.</summary>
    public void pauseAI(bool state) { }
    public void startOverride() => pauseAI(true);
    public void stopOverride() => pauseAI(false);
    public void overrideTurretControlState(bool state) => pauseAI(state);
    public void setNavmeshPausedState(bool state) => navMeshPaused = state;
    public void setTurnBasedCombatActionActiveState(bool state) { }

    public void setAIStateToDead() { }
    public void setAIStateToAlive() { }
    public bool isAIDead() => AIDead;
}
