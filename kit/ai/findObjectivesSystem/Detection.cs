/*
 * Turns what enters and leaves the trigger ball into enemies and neutral neighbours. Both events
 * end in checkTriggerInfo, which filters by trigger, layer and state, then lets
 * checkCharacterFaction decide between addEnemy and the notEnemies list. Arrivals can be paused;
 * when the pause ends, the ball is switched off and on so that those already inside are reported
 * again. The same restart serves searchEnemiesAround after the lists were emptied.
 */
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

    /// <summary>
    /// Serves as a sight distance too: Fight and Flee compare it with how far away the target is
    /// seen.
    /// </summary>
    [RunTime] public float currentFovRadius;
    /// <summary>Near, of some faction, and no enemies so far.</summary>
    [RunTime] public List<SceneObject> notEnemies = [];
    [RunTime] public bool checkTargetsOnTriggerPaused;
    [RunTime] public float checkTargetsOnTriggerPausedDuration;

    float originalFOVRadius, lastTimeCheckTargetsOnTriggerPaused;

    // the character's other triggers report here as well
    protected override void OnTriggerEnter(Collider other)
    {
        if (Physics.TouchedWith == fovTrigger) checkTriggerInfo(other, true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (Physics.TouchedWith == fovTrigger) checkTriggerInfo(other, false);
    }

    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        // By default triggers are skipped. One still counts if checkLayerOnTriggerTargetDetection
        // is on and its layer is in layerOnTriggerTargetDetection, but it must pass the layer test
        // for targets below as well.
        if (col == null || ignoreTriggersOnTargetDetection && col.IsTrigger
            && !(checkLayerOnTriggerTargetDetection && Layers.Has(layerOnTriggerTargetDetection, col.SceneObject.Layer))) return;
        // Each direction has its own lock: nobody is added during a turn-based action, and nobody
        // is dropped while detected targets are to be kept.
        if (isEnter ? turnBasedCombatActionActive : avoidLoseTrackOfDetectedTargets) return;

        var found = col.SceneObject;
        if (!Layers.Has(layerToCheckTargets, found.Layer)) return;

        if (!isEnter)
        {
            if (checkCharacterFaction(found, false)) removeEnemy(found);
            else removeNotEnemy(found);
            return;
        }

        // Stands after the handling of exits, so that those who leave are still taken off the
        // lists during a pause.
        if (checkTargetsOnTriggerPaused || MindsOnlyItsPartner || AIPaused && !targetDetectionActiveOnPausedAIState) return;

        if (checkCharacterFaction(found, false)) addEnemy(found);
        else
        {
            addNotEnemey(found);
            // For a vehicle that is being driven, the driver is the possible partner, not the
            // vehicle.
            MeetPossiblePartner(applyDamage.getVehicleHUDManager(found) is { isBeingDriven: true } vehicle && vehicle.getCurrentDriver() is { } driver
                ? driver : found);
        }
    }

    /// <summary>
    /// Goes through the same filters as a touch of the ball. A null object, or one without a
    /// collider, is ignored.
    /// </summary>
    public void checkObject(SceneObject objectToCheck) => checkTriggerInfo(objectToCheck?.Get<Collider>(), true);
    public void setObjectOutOfRange(SceneObject objectToCheck) => checkTriggerInfo(objectToCheck?.Get<Collider>(), false);

    public void addNotEnemey(SceneObject notEnemy)
    {
        // Objects without a faction are left out, and nobody is listed twice.
        if (notEnemy != null && !notEnemies.Contains(notEnemy) && notEnemy.Get<characterFactionManager>() is not null) notEnemies.Add(notEnemy);
    }

    public void removeNotEnemy(SceneObject notEnemy) => notEnemies.Remove(notEnemy);

    /// <summary>Looks around as if everything near had just come.</summary>
    public void forceFovTriggerToDetectAnythingAround()
    {
        if (fovTrigger == null) return;

        fovTrigger.Enabled = false;
        fovTrigger.Enabled = true;
    }

    public void searchEnemiesAround()
    {
        // enemies and enemyInfoList describe the same targets and have to be emptied together.
        // fullEnemyList stays, so former enemies are recognised at once when the ball reports them
        // again.
        enemies.Clear();
        notEnemies.Clear();
        enemyInfoList.Clear();
        factionManager?.clearDetectedEnemyFromFaction();
        ChooseTarget();
        if (searchEnemiesAroundOnGetUpEnabled) forceFovTriggerToDetectAnythingAround();
    }

    /// <summary>Forgets all targets and looks for new ones.</summary>
    public void resetAITargets()
    {
        if (onSpotted || runningAway || enemies.Count > 0) removeTargetInfo();
        resetCheckThreatValues();
        if (checkingNoiseActive) checkIfResumeAfterCheckingNoise();
        // Has to come before the search: checkCharacterFaction says yes to anyone in
        // fullEnemyList, so old enemies would return whatever their faction.
        clearFullEnemiesList();
        searchEnemiesAround();
    }

    public void setCheckTargetsOnTriggerPausedState(bool state) => checkTargetsOnTriggerPaused = state;

    public void setPauseTargetDetectionOnTriggerDuration(float newDuration)
    {
        // Sets only the length and start of the pause; setCheckTargetsOnTriggerPausedState
        // switches it on. With 3 seconds set at time 10, EndDetectionPause ends it on its first
        // call after 13.
        checkTargetsOnTriggerPausedDuration = newDuration;
        lastTimeCheckTargetsOnTriggerPaused = Time.Now;
    }

    void SetBall(float radius)
    {
        currentFovRadius = radius;
        if (fovTrigger != null) fovTrigger.Radius = radius;
    }

    void EndDetectionPause()
    {
        if (!checkTargetsOnTriggerPaused || Time.Now <= lastTimeCheckTargetsOnTriggerPaused + checkTargetsOnTriggerPausedDuration) return;

        // Cleared before the ball restarts, or checkTriggerInfo would turn away the arrivals that
        // the restart brings.
        checkTargetsOnTriggerPaused = false;
        forceFovTriggerToDetectAnythingAround();
    }
}
