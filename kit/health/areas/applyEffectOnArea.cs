/*
 * Finds objects through trigger contacts, an overlap sphere or a manual call, and passes them to
 * applyEffect, which derived classes override. Meet is the common entrance: it renews the mark of
 * someone known, or lets Affects judge a newcomer and Enter take him in. OnFrame ends the area's
 * time, runs the repeated effect, and lets Leave drop whoever has not been seen for some physics
 * steps. The dictionary inside says who is here, detectedObjectList who is still due an effect, so
 * someone can be in the first and not in the second.
 */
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

    /// <summary>Physics steps after which somebody who is seen no more has left. Who falls is gone for one: then his limbs come in.</summary>
    const int StepsToLeave = 3;
    /// <summary>Seen for good, since nobody looks again.</summary>
    const int Always = int.MaxValue;

    /// <summary>All who are in here, those too who have had their share, and the step in which each was seen last.</summary>
    readonly Dictionary<SceneObject, int> inside = [];
    /// <summary>
    /// Counts physics steps. Someone last seen in step 10 is still in at step 13, as 3 is not more
    /// than 3, and leaves at 14. For Always the difference is far below zero, so that mark does not
    /// run out.
    /// </summary>
    int step;
    float lastTime, endsAt = float.PositiveInfinity;

    protected override void OnStart()
    {
        if (!activateAreaEffectAtStart) return;

        if (areaEffectDuration > 0) setEffectActiveStateWithDuration();
        else setEffectActiveState(true);
    }

    protected override void OnFrame()
    {
        if (!effectActive) return;

        if (Time.Now > endsAt)
        {
            setEffectActiveState(false);
            return;
        }
        if (useEffectRate && detectedObjectList.Count > 0 && Time.Now > lastTime + effectRate)
        {
            lastTime = Time.Now;
            checkEffectToDetectedObjects();
        }
        if (useOverlapOnUpdate) checkObjectsWithOverlap();
        // whoever falls, hides or is destroyed leaves without a word
        foreach (var (target, seen) in inside)
            if (target == null || step - seen > StepsToLeave) Leave(target);
    }

    protected override void OnPhysicsStep() => step++;
    protected override void OnTriggerEnter(Collider other) => checkTriggerInfo(other, true);
    protected override void OnTriggerStay(Collider other) => checkTriggerInfo(other, true);
    /// <summary>
    /// Nobody gets the exit effect here, since ForgetAll does not go through Leave.
    /// </summary>
    protected override void OnDisable() => ForgetAll();

    public void setEffectActiveState(bool state)
    {
        if (!effectEnabled) return;

        effectActive = state;
        // Clears any earlier end, so a duration must be set after this call, as
        // setEffectActiveStateWithDuration does.
        endsAt = float.PositiveInfinity;
        ForgetAll();
        // With 0 the first repeated effect comes as soon as somebody is in and the clock has
        // passed effectRate, not a full rate after activation.
        lastTime = 0;
        if (mainCollider != null && (state || disableEffectAreaTriggerOnDisableArea))
        {
            Log.If(showDebugPrint, $"Setting main collider on area effect as {state}");
            mainCollider.Enabled = state;
        }
        (state ? eventOnEffectActive : eventOnEffectDeactivate).Call();
        if (state && !useOverlapOnUpdate) checkObjectsWithOverlap();
    }

    public void toggleEffectActive() => setEffectActiveState(!effectActive);

    public void setEffectActiveStateWithDuration()
    {
        setEffectActiveState(true);
        endsAt = Time.Now + areaEffectDuration;
    }

    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        // what somebody sees and hears with is not yet himself
        if (!effectActive || !useColliderTriggerForDetection || col == null || col.IsTrigger) return;

        if (isEnter) Meet(col, step, anew: false);
        else Leave(OwnerOf(col));
    }

    /// <summary>
    /// Always keeps the object in without further sightings, until a trigger contact replaces the
    /// mark with the current step.
    /// </summary>
    public void setObjectToCheckManually(SceneObject objectToCheck)
    {
        if (effectActive && useColliderTriggerForDetection && objectToCheck?.Get<Collider>() is { } collider) Meet(collider, Always, anew: false);
    }

    public void checkObjectsWithOverlap()
    {
        if (!useOverlapSphereForDetection) return;

        List<Collider> found = [];
        Physics.OverlapSphere((overlapCenterPosition ?? Transform).Position, overlapSphereRadius, found, layerToAffect, triggers: false);
        // One collider for each owner: anew lets in someone who has had his share, so a body with
        // ten limbs in the sphere could otherwise take a single effect ten times.
        foreach (var collider in found.DistinctBy(OwnerOf)) Meet(collider, useOverlapOnUpdate ? step : Always, anew: true);
    }

    /// <summary>Does it now to all who are inside.</summary>
    public void checkEffectToDetectedObjects()
    {
        detectedObjectList.RemoveAll(target => target == null);
        // The copy is needed because applyEffect may take its target off the list. Stats come
        // afterwards, so whoever was taken off gets none.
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
    protected virtual bool CanBeAffected(SceneObject target) => true;

    /// <summary>
    /// Limbs and their body share this one key; anything that is neither character nor vehicle
    /// stands for itself.
    /// </summary>
    static SceneObject OwnerOf(Collider collider) => applyDamage.getCharacterOrVehicle(collider.SceneObject) ?? collider.SceneObject;

    void Meet(Collider collider, int seen, bool anew)
    {
        var target = OwnerOf(collider);
        if (!CanBeAffected(target)) return;

        // Someone known only has his mark renewed, without a new effect. With anew, being inside
        // is not enough: he is judged and enters again unless he is still on the detected list.
        if (inside.ContainsKey(target) && !anew || detectedObjectList.Contains(target)) inside[target] = seen;
        else if (Affects(collider, target)) Enter(target, seen);
    }

    /// <summary>A limb counts as its owner does.</summary>
    bool Affects(Collider collider, SceneObject target)
    {
        var found = collider.SceneObject;
        if (!IsMeant(found) && !IsMeant(target)) return false;
        if (useObjectsToIgnoreList && (objectsToIgnoreList.Contains(found) || objectsToIgnoreList.Contains(target))) return false;
        if (checkIfObjectHasRigidbody && collider.Body is null && applyDamage.getCharacterOrVehicle(found) is null) return false;

        return !checkObstacleBetweenAreaAndTargetFound || !IsHidden(collider);
    }

    bool IsMeant(SceneObject found) => tagToAffectList.Contains(found.Tag) || Layers.Has(layerToAffect, found.Layer);

    void Enter(SceneObject target, int seen)
    {
        Log.If(showDebugPrint, $"Object detected {target.Name}");
        inside[target] = seen;
        detectedObjectList.Add(target);
        if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(removeEventNameList, target);
        // With a rate the target waits on the list for OnFrame. Without one it gets the effect now
        // and goes off the list, while its entry in inside keeps further trigger contacts from
        // entering it again.
        if (useEffectRate) return;

        checkEffectToDetectedObjects();
        detectedObjectList.Remove(target);
    }

    void Leave(SceneObject target)
    {
        inside.Remove(target);
        // The exit effect needs a target still on the list, so one whose single effect took him
        // off gets none, nor does a destroyed one. OnFrame calls this method while enumerating
        // inside, which Dictionary allows for removals but not for additions.
        if (detectedObjectList.Remove(target) && applyEffectOnExit && target != null) checkApplyEffectOnExit(target);
    }

    void ForgetAll()
    {
        inside.Clear();
        detectedObjectList.Clear();
    }

    bool IsHidden(Collider collider)
    {
        var from = (applyDamage.getPlaceToShoot(collider.SceneObject) ?? collider.Transform).Position;
        var way = Transform.Position - from;
        // The ray runs from the target to the area and no farther; meeting the target's own
        // collider does not hide it.
        return Physics.Ray(from, way, out var hit, way.Length(), obstacleToCheckLayermask) && hit.Collider != collider;
    }

    public class statInfo
    {
        public string Name;
        public float amountToAdd;
    }
}
