/*
 * Takes the character off its agent and puts it back, with death and turn-based combat deciding
 * whether it may resume. pauseAI works both ways and calls the matching events; the override
 * methods lead to it. On resuming, a disabled agent is enabled at once, but IsWaitingForGround
 * lets it go only when the character is on the ground. Apart from what their events do,
 * setAIStateToDead and setAIStateToAlive neither pause nor resume.
 */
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

    /// <summary>Resumed, but still in the air.</summary>
    bool checkingToResumeNavmesh;

    /// <summary>The dead stay paused.</summary>
    public void pauseAI(bool state)
    {
        if (!state && AIDead)
        {
            Log.If(showDebugPrint, "WARNING: trying to resume a dead AI");
            return;
        }
        // Refused without a message. Clearing the turn flag doesn't resume either, so
        // pauseAI(false) has to be called after it.
        if (!state && turnBasedCombatActionActive) return;

        navMeshPaused = state;
        rangeToTargetReached = false;
        if (state)
        {
            HidePath();
            if (agent is { Enabled: true })
            {
                WarpAgent();
                agent.IsStopped = true;
                agent.Enabled = false;
            }
            lookAtTaget(false);
            moveNavMesh(default, false, false);
        }
        else if (agent is { Enabled: false })
        {
            agent.Enabled = true;
            checkingToResumeNavmesh = true;
        }

        (state ? eventToPauseAI : eventToResumeAI).Call();
        // Comes last, since it asks for lookAtTarget again after the pause has switched it off.
        if (state && turnBasedCombatActionActive) FaceTarget();
    }

    public void startOverride() => pauseAI(true);
    public void stopOverride() => pauseAI(false);
    public void overrideTurretControlState(bool state) => pauseAI(state);
    /// <summary>
    /// Sets the flag alone: no events are called, and the agent stays as it is.
    /// </summary>
    public void setNavmeshPausedState(bool state) => navMeshPaused = state;

    public void setTurnBasedCombatActionActiveState(bool state)
    {
        turnBasedCombatActionActive = state;
        if (state) FaceTarget();
    }

    public void setAIStateToDead()
    {
        AIDead = true;
        reverseMoveInputDirectionActive = false;
        eventOnDeath.Call();
    }

    public void setAIStateToAlive()
    {
        AIDead = false;
        eventOnAlive.Call();
        WarpAgent();
    }

    public bool isAIDead() => AIDead;

    void FaceTarget()
    {
        lookAtTaget(true);
        moveNavMesh(default, false, false);
    }

    bool IsWaitingForGround()
    {
        if (!checkingToResumeNavmesh) return false;

        if (onGround)
        {
            agent.IsStopped = false;
            usingSamplePosition = checkingToResumeNavmesh = false;
        }
        // Still true in the call that finds the ground, so the wait is over only from the next
        // call on.
        return true;
    }
}
