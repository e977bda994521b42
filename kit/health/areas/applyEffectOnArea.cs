namespace Qorvel;

/// <summary>A place that does something to whoever is in it, once or again and again. What it does is told by those who derive from it.</summary>
public class applyEffectOnArea : Behaviour
{
    public bool effectEnabled = true;
    public bool effectActive;
    /// <summary>Again after so many seconds; else once for each who enters.</summary>
    public bool useEffectRate;
    public float effectRate;
    public float effectAmount;
    /// <summary>All of the health at once, instead of the amount.</summary>
    public bool applyValueAtOnce;
    public bool applyEffectOnExit;
    public bool activateAreaEffectAtStart;
    /// <summary>Seconds; 0 for as long as nobody ends it.</summary>
    public float areaEffectDuration;
    public bool disableEffectAreaTriggerOnDisableArea = true;

    public bool useColliderTriggerForDetection = true;
    public Collider mainCollider;
    public bool useOverlapSphereForDetection;
    public float overlapSphereRadius;
    public Transform overlapCenterPosition;
    public bool useOverlapOnUpdate;

    public int layerToAffect;
    public List<string> tagToAffectList = [];
    public bool useObjectsToIgnoreList;
    public List<SceneObject> objectsToIgnoreList = [];
    public bool checkIfObjectHasRigidbody = true;
    public bool checkObstacleBetweenAreaAndTargetFound;
    public int obstacleToCheckLayermask;

    public bool useRemoteEventOnObjectsFound;
    public List<string> removeEventNameList = [];
    public List<statInfo> statInfoList = [];
    public EventList eventOnEffectActive = new();
    public EventList eventOnEffectDeactivate = new();
    public bool sendObjectsDetectedOnEvent;
    public EventList<SceneObject> eventToSendObjectsDetected = new();
    public bool showDebugPrint;

    [RunTime] public List<SceneObject> detectedObjectList = [];

    float lastTime;
    Routine areaDurationCoroutine;

    protected override void OnStart()
    {
        if (!activateAreaEffectAtStart) return;

        if (areaEffectDuration > 0) setEffectActiveStateWithDuration();
        else setEffectActiveState(true);
    }

    protected override void OnFrame()
    {
        if (!effectActive) return;

        if (useEffectRate && detectedObjectList.Count > 0 && Time.Now > lastTime + effectRate)
        {
            lastTime = Time.Now;
            checkEffectToDetectedObjects();
        }
        if (useOverlapOnUpdate) checkObjectsWithOverlap();
    }

    protected override void OnTriggerEnter(Collider other) => checkTriggerInfo(other, true);
    protected override void OnTriggerExit(Collider other) => checkTriggerInfo(other, false);

    public void setEffectActiveState(bool state)
    {
        if (!effectEnabled) return;

        effectActive = state;
        detectedObjectList.Clear();
        lastTime = 0;
        if (mainCollider != null && (state || disableEffectAreaTriggerOnDisableArea)) mainCollider.Enabled = state;
        (state ? eventOnEffectActive : eventOnEffectDeactivate).Call();
        if (state && !useOverlapOnUpdate) checkObjectsWithOverlap();
    }

    public void toggleEffectActive() => setEffectActiveState(!effectActive);

    public void setEffectActiveStateWithDuration()
    {
        StartRoutine(ref areaDurationCoroutine, Last());

        IEnumerator<Wait> Last()
        {
            setEffectActiveState(true);
            yield return Wait.Seconds(areaEffectDuration);
            setEffectActiveState(false);
        }
    }

    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        if (!effectActive || !useColliderTriggerForDetection || col == null) return;

        if (isEnter) Enter(col);
        else Leave(col.SceneObject);
    }

    public void setObjectToCheckManually(SceneObject objectToCheck)
    {
        if (objectToCheck != null) checkTriggerInfo(objectToCheck.Get<Collider>(), true);
    }

    public void checkObjectsWithOverlap()
    {
        if (!useOverlapSphereForDetection) return;

        List<Collider> found = [];
        Physics.OverlapSphere((overlapCenterPosition ?? Transform).Position, overlapSphereRadius, found, layerToAffect, triggers: false);
        foreach (var collider in found) Enter(collider);
    }

    /// <summary>Does it now to all who are inside.</summary>
    public void checkEffectToDetectedObjects()
    {
        detectedObjectList.RemoveAll(target => target == null);
        foreach (var target in detectedObjectList.ToArray()) applyEffect(target);
        applyEffectOnStats();
    }

    public void applyEffectOnStats()
    {
        foreach (var target in detectedObjectList)
            if (target.Get<playerComponentsManager>()?.mainPlayerStatsSystem is { } stats)
                foreach (var stat in statInfoList) stats.addOrRemovePlayerStatAmount(stat.Name, stat.amountToAdd);
    }

    public void removeDetectedObject(SceneObject objectToRemove) => detectedObjectList.Remove(objectToRemove);

    protected virtual void applyEffect(SceneObject objectToAffect)
    {
        if (sendObjectsDetectedOnEvent) eventToSendObjectsDetected.Call(objectToAffect);
    }

    protected virtual void checkApplyEffectOnExit(SceneObject objectToAffect) { }

    void Enter(Collider collider)
    {
        var found = collider.SceneObject;
        if (!tagToAffectList.Contains(found.Tag) && !Layers.Has(layerToAffect, found.Layer)) return;
        if (useObjectsToIgnoreList && objectsToIgnoreList.Contains(found) || checkObstacleBetweenAreaAndTargetFound && IsHidden(collider)) return;

        var owner = applyDamage.getCharacterOrVehicle(found);
        var target = owner ?? found;
        if (detectedObjectList.Contains(target) || owner is null && checkIfObjectHasRigidbody && collider.Body is null) return;

        if (showDebugPrint) Log.Info($"Object detected {target.Name}");
        detectedObjectList.Add(target);
        if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(removeEventNameList, target);
        if (useEffectRate) return;

        checkEffectToDetectedObjects();
        detectedObjectList.Remove(target);
    }

    void Leave(SceneObject found)
    {
        var target = applyDamage.getCharacterOrVehicle(found) ?? found;
        if (detectedObjectList.Remove(target) && applyEffectOnExit) checkApplyEffectOnExit(target);
    }

    bool IsHidden(Collider collider)
    {
        var from = (applyDamage.getPlaceToShoot(collider.SceneObject) ?? collider.Transform).Position;
        var way = Transform.Position - from;
        return Physics.Ray(from, way, out var hit, way.Length(), obstacleToCheckLayermask) && hit.Collider != collider;
    }

    public class statInfo
    {
        public string Name;
        public float amountToAdd;
    }
}
