namespace Qorvel;

/// <summary>The moment when a target is spotted, and the moment when it is lost.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Flees from enemies instead of attacking them.</summary>
    public bool avoidEnemies;
    public bool disableAvoidEnemiesOnTargetLost;
    public string surprisedCharacterStateName = "Surprised";
    public AIViewTriggerSystem mainAIViewTriggerSystem;
    public float delayToEnableViewTriggerAfterTargetLost = 1;
    public bool useDelayToResumeActivityAfterOnSpottedDisable;
    public float delayToResumeActivityAfterOnSpottedDisable;

    public bool useEventOnSpotted;
    public EventList eventOnSpotted = new();
    public bool useEventOnNoEnemies;
    public EventList eventOnNoEnemies = new();
    public bool useEventToSendCurrentTarget;
    public EventList<SceneObject> eventToSendCurrentTarget = new();
    public bool useEventToSendRemovedTarget;
    public EventList<SceneObject> eventToSendRemovedTarget = new();

    [RunTime] public bool onSpotted, runningAway;
    [RunTime] public float lastTimeSpotted;

    public bool isOnSpotted() => onSpotted;
    public void setAvoidEnemiesState(bool state) => avoidEnemies = state;
    public void setRunningAwayState(bool state) => runningAway = state;

    public void targetAdquired() { }
    public void removeTargetInfo() { }
    /// <summary>Goes back to the partner or the patrol.</summary>
    public void resumeRegularActivity() { }
}
