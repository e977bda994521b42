/*
 * Replaces one named character state with another and ends those that have a length.
 * setPlayerState finds the state by name, refuses it if an active one resists, ends the others and
 * starts it; EndAfter later ends it through End. setUseTemporalDurationOnState stores a length
 * beforehand, which takes precedence over the state's usual one. The list entries carry what these
 * methods share: flags, lengths and the running timer.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>Keeps one named state of a character at a time; what a state does is bound to its events.</summary>
public class playerStateSystem : Behaviour
{
    public bool playerStatesEnabled = true;
    public List<playerStateInfo> playerStateInfoList = [];
    public bool activateStateOnStart;
    public string stateToActivateOnStart = "";
    public bool showDebugPrint;

    [RunTime] public string currentStateName = "";

    protected override void OnCreate()
    {
        if (activateStateOnStart) setPlayerState(stateToActivateOnStart);
    }

    public void setPlayerState(string stateName)
    {
        if (!playerStatesEnabled || Find(stateName) is not { } next) return;
        if (!next.stateEnabled)
        {
            Log.If(showDebugPrint, $"State {next.Name} not enabled");
            return;
        }

        var others = playerStateInfoList.Where(s => s != next && s.stateEnabled && s.stateActive).ToArray();
        // With an uninterruptible state of priority 1 active, a wanted one of 3 is refused, while
        // one of 1 or 0 passes. The check comes before anything is ended, so a refusal leaves the
        // active states untouched.
        if (others.FirstOrDefault(s => !s.canBeInterruptedWhileActive && s.statePriority < next.statePriority) is { } stronger)
        {
            Log.If(showDebugPrint, $"State {stronger.Name} can't be interrupted or has a higher priority");
            return;
        }

        // End clears useTemporalStateDuration, so the flag is put back afterwards if no timer
        // runs: the length was then set for a later start. With a timer running, it counts as used
        // up by the run that is cut short here.
        foreach (var state in others)
        {
            // a duration for one time waits for a time that was measured
            bool lasting = state.useTemporalStateDuration && state.stateDurationCoroutine is not { IsRunning: true };
            StopRoutine(ref state.stateDurationCoroutine);
            End(state);
            state.useTemporalStateDuration = lasting;
        }
        currentStateName = next.Name;
        next.stateActive = true;
        next.eventOnStateStart.Call();

        // An active state that is set again starts anew without its end event, so its old timer
        // must go. Otherwise a 3 second state set again after 2 seconds would end 1 second later.
        StopRoutine(ref next.stateDurationCoroutine);
        if (next.useTemporalStateDuration || next.useStateDuration)
            StartRoutine(ref next.stateDurationCoroutine, EndAfter(next, next.useTemporalStateDuration ? next.temporalStateDuration : next.stateDuration));
        Log.If(showDebugPrint, $"State {next.Name} set as current state active");
    }

    /// <summary>Has a state last so many seconds the next time: "Stunned_1.5".</summary>
    public void setUseTemporalDurationOnState(string stateName)
    {
        // The split is at the first underscore, so a state meant for this needs a name without
        // one: "Big_Stun_2" gives "Big" and "Stun_2", which is no number. The invariant culture
        // reads "1.5" alike on every machine.
        if (stateName?.Split('_', 2) is not [var name, var number] || Find(name) is not { } state) return;
        if (!float.TryParse(number, CultureInfo.InvariantCulture, out float seconds) || !float.IsFinite(seconds)) return;

        (state.useTemporalStateDuration, state.temporalStateDuration) = (true, seconds);
        Log.If(showDebugPrint, $"{name} {number}");
    }

    public void setStateEnabledState(bool state, string stateName)
    {
        if (Find(stateName) is { } found) found.stateEnabled = state;
    }

    public void setStateEnabledState(string stateName) => setStateEnabledState(true, stateName);
    public void setStateDisabledState(string stateName) => setStateEnabledState(false, stateName);
    public void setActivateStateOnStartState(bool state) => activateStateOnStart = state;
    public void setStateToActivateOnStartValue(string newName) => stateToActivateOnStart = newName;

    playerStateInfo Find(string stateName) => playerStateInfoList.Find(s => s.Name == stateName);

    static IEnumerator<Wait> EndAfter(playerStateInfo state, float seconds)
    {
        yield return Wait.Seconds(seconds);
        End(state);
    }

    /// <summary>
    /// Leaves currentStateName alone, so that field tells which state started last and stateActive
    /// whether it still runs.
    /// </summary>
    static void End(playerStateInfo state)
    {
        state.stateActive = state.useTemporalStateDuration = false;
        state.eventOnStateEnd.Call();
    }

    public class playerStateInfo
    {
        public string Name;
        public bool stateEnabled = true;
        public bool stateActive;
        /// <summary>The lower number is the stronger state.</summary>
        public int statePriority;
        /// <summary>Else only a state as strong or stronger takes its place.</summary>
        public bool canBeInterruptedWhileActive = true;
        public EventList eventOnStateStart = new();
        public EventList eventOnStateEnd = new();
        public bool useStateDuration;
        public float stateDuration;

        [RunTime] public bool useTemporalStateDuration;
        [RunTime] public float temporalStateDuration;
        [RunTime] public Routine stateDurationCoroutine;
    }
}
