namespace Qorvel;

/// <summary>Who comes near: a ball around the character finds them, and their faction tells friend from enemy.</summary>
public partial class findObjectivesSystem
{
    public SphereCollider fovTrigger;
    /// <summary>Layers of whatever can be a target.</summary>
    public int layerToCheckTargets;
    /// <summary>Added to the ball's radius while a target is spotted.</summary>
    public float extraFieldOfViewRadiusOnSpot;
    public bool avoidLoseTrackOfDetectedTargets;
    public bool ignoreTriggersOnTargetDetection = true;
    /// <summary>Triggers on these layers are seen all the same.</summary>
    public bool checkLayerOnTriggerTargetDetection;
    public int layerOnTriggerTargetDetection;
    public bool searchEnemiesAroundOnGetUpEnabled = true;
    public bool useEventOnAnyTargetDetected;
    public EventList eventOnAnyTargetDetected = new();

    /// <summary>Tells the players who are found that this one is around them, so that attackers take turns.</summary>
    public bool addAndRemoveEnemyAroundToDetectedPlayers;
    public string sendCharacterAroundToAddName = "Add Character Around";
    public string sendCharacterAroundToRemoveName = "Remove Character Around";
    public bool sendRemoveEnemyAroundOnDeath;

    /// <summary>Near, of some faction, and no enemies so far.</summary>
    [RunTime] public List<SceneObject> notEnemies = [];
    /// <summary>Whoever was an enemy since the last time that all was forgotten.</summary>
    [RunTime] public List<SceneObject> fullEnemyList = [];
    [RunTime] public float currentFovRadius;
    [RunTime] public bool checkTargetsOnTriggerPaused;
    [RunTime] public float checkTargetsOnTriggerPausedDuration;

    public void checkTriggerInfo(Collider col, bool isEnter) { }
    public void checkObject(SceneObject objectToCheck) { }
    public void setObjectOutOfRange(SceneObject objectToCheck) { }
    public bool checkCharacterFaction(SceneObject character, bool damageReceived) => false;

    public void addEnemy(SceneObject enemy) { }
    public void removeEnemy(SceneObject enemy) { }
    public void enemyDetected(SceneObject enemy) { }
    public void enemyLost(SceneObject enemy) => removeEnemy(enemy);
    public void addNotEnemey(SceneObject notEnemy) { }
    public void removeNotEnemy(SceneObject notEnemy) { }
    public void clearFullEnemiesList() => fullEnemyList.Clear();

    /// <summary>Looks around as if everything near had just come.</summary>
    public void forceFovTriggerToDetectAnythingAround() { }
    public void searchEnemiesAround() { }
    /// <summary>Forgets all targets and looks for new ones.</summary>
    public void resetAITargets() { }
    public void setCheckTargetsOnTriggerPausedState(bool state) => checkTargetsOnTriggerPaused = state;
    public void setPauseTargetDetectionOnTriggerDuration(float newDuration) { }
}
