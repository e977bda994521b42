/*
 * Spawns copies of one template or of each in a list, started by OnStart or by a call to
 * activateSpawnObject. createObject does the work for one copy: it draws the chance, checks the
 * limit, finds place and rotation, makes the copy, sets parent, pose and scale, stores it and
 * calls the events. It can be called directly, and then spawnObjectEnabled isn't looked at. The
 * limit, the cleanup and destroySpawnedObjects work on spawnedObjectList, which createObject fills
 * only while storeSpawnedObjects is on. getPositionToSpawnObject also leaves raycastNormal behind,
 * which createObject reads afterwards.
 */
namespace Qorvel;

/// <summary>Brings objects into the world, at a place, around it or on the ground below.</summary>
public class spawnObject : Behaviour
{
    const string NothingToSpawn =
        "WARNING: There is no any object to spawn configured in the spawn objects component, make sure to apply the proper settings to spawn the object.";
    const float AboveGround = 0.1f;

    public bool spawnObjectEnabled = true;
    public bool spawnObjectsOnStart;
    public SceneObject objectToSpawn;
    public bool spawnAmountOfSameObject;
    public int amountOfSameObjectToSpawn;
    /// <summary>One of each instead.</summary>
    public bool spawnObjectList;
    public List<SceneObject> objectListToSpawn = [];
    public bool spawnObjectFromPoolingSystem;
    public bool checkQorvel_PoolingElementOnSpawnedObject;

    /// <summary>Its own place, when empty.</summary>
    public Transform spawnPosition;
    public float radiusToSpawn;
    public bool setObjectRotation = true;
    public bool setObjectScale;
    public Vector3 newObjectScale;
    public bool setSpawnedObjectParent;
    public Transform spawnedObjectParent;
    /// <summary>Takes over the local place of another object, below its new parent.</summary>
    public bool useSpawnReferencePosition;
    public Transform spawnReferencePosition;

    /// <summary>Puts it onto what lies below.</summary>
    public bool useRaycastToSpawnObject;
    public int layerToSpawnObject;
    public bool useInfiniteRaycastDistance;
    public float raycastDistance;
    /// <summary>Below in the world, and not as the spawn point lies.</summary>
    public bool launchRaycastToDownDirection;
    public bool ignoreRigidbodiesOnRaycast;
    public Vector3 raycastSpawnObjectOffset;
    public bool adjustSpawnedObjectToSurfaceNormal;

    /// <summary>Nothing comes when the number is above a draw from 0 to 100.</summary>
    public bool useRandomPossibilityToSpawn;
    public float possibilityToSpawn;

    public bool storeSpawnedObjects;
    /// <summary>Only what is stored counts.</summary>
    public bool useSpawnLimitAmount;
    public int spawnLimitAmount;
    public bool checkIfObjectsSpawnedAreDead;
    public EventList eventOnLimitReached = new(), eventOnLimitNotReached = new();

    public bool sendSpawnedObjectOnEvent;
    public EventList<SceneObject> eventToSendSPawnedObject = new();
    /// <summary>Calls an event of what it brought, and passes itself.</summary>
    public bool sendSpawnedObjectOnRemoteEvent;
    public string remoteEventToSendObject = "";
    /// <summary>Calls these instead.</summary>
    public bool useRemoveEventList;
    public List<remoteEventInfo> removeEventNameList = [];

    [RunTime] public List<SceneObject> spawnedObjectList = [];
    [RunTime] public SceneObject lastObjectSpawned;

    /// <summary>Counts instead of the spawn point, unless it is the very middle of the world.</summary>
    Vector3 customPositionToSpawn;
    /// <summary>
    /// Added only to a custom place; the spawn point is used without it.
    /// </summary>
    float customPositionOffsetYToSpawn;
    /// <summary>Of the ground that was found below the last place.</summary>
    Vector3 raycastNormal;

    public int currentNumberOfSpawnObjects => spawnedObjectList.Count;

    Transform Point => spawnPosition == null ? Transform : spawnPosition;

    protected override void OnStart()
    {
        if (spawnObjectsOnStart) activateSpawnObject();
    }

    public void activateSpawnObject()
    {
        if (!spawnObjectEnabled) return;

        if (spawnObjectList)
        {
            // An empty entry gives a warning and the rest still come; the amount plays no part
            // here.
            foreach (var template in objectListToSpawn) CreateOrWarn(template);
            return;
        }
        if (objectToSpawn == null)
        {
            Log.Warning(NothingToSpawn);
            return;
        }
        int amount = spawnAmountOfSameObject ? amountOfSameObjectToSpawn : 1;
        for (int i = 0; i < amount; i++) createObject(objectToSpawn);
    }

    void CreateOrWarn(SceneObject template)
    {
        if (template != null) createObject(template);
        else Log.Warning(NothingToSpawn);
    }

    /// <returns>Null when nothing came.</returns>
    public SceneObject createObject(SceneObject template)
    {
        // A larger number makes a spawn rarer: with 30, draws of 0 to 29 return null and 30 to 100
        // go on.
        if (template == null || useRandomPossibilityToSpawn && possibilityToSpawn > Chance.Range(0, 101)) return null;
        if (useSpawnLimitAmount)
        {
            // Cleans up first, so that objects that are gone free their places: at a limit of 3
            // with one of 3 gone, the count is 2 and another may come.
            checkIfSpawnObjectsListNull();
            if (currentNumberOfSpawnObjects >= spawnLimitAmount) return null;
        }

        // The position is worked out before the rotation and the copy, and it sets raycastNormal
        // for the surface step below.
        var spawned = Make(template, getPositionToSpawnObject(), getRotationToSpawnObject());
        spawned.Name = template.Name;
        Place(spawned.Transform);
        spawned.Active = true;
        // Comes after Place, since it builds on the side the copy has by then: right (1, 0, 0) on
        // flat ground with normal (0, 1, 0) gives ahead (0, 0, 1). Without a ground hit the normal
        // is zero and the rotation stays.
        if (adjustSpawnedObjectToSurfaceNormal && raycastNormal != Vector3.Zero)
            spawned.Transform.Rotation = Quaternion.Look(Vector3.Cross(spawned.Transform.Right, raycastNormal), raycastNormal);

        if (storeSpawnedObjects)
        {
            // a copy out of the pool may have been here before
            if (!spawnedObjectList.Contains(spawned)) spawnedObjectList.Add(spawned);
            lastObjectSpawned = spawned;
        }
        if (useSpawnLimitAmount)
        {
            // Counts anew with the copy just stored, then calls one of the two limit events. A
            // spawn that the limit refused has returned above and calls neither.
            checkIfSpawnObjectsListNull();
            checkEventsOnSpawnLimits();
        }
        if (sendSpawnedObjectOnEvent) eventToSendSPawnedObject.Call(spawned);
        checkRemoteEventsOnObject(spawned);
        return spawned;
    }

    SceneObject Make(SceneObject template, Vector3 position, Quaternion rotation)
    {
        if (!spawnObjectFromPoolingSystem) return template.Clone(position, rotation);

        var spawned = Qorvel_PoolingSystem.Spawn(template, position, rotation);
        // Only copies from the pool get this call, and only those that carry the element.
        if (checkQorvel_PoolingElementOnSpawnedObject) spawned.Get<Qorvel_PoolingElement>()?.spawnPoolObject();
        return spawned;
    }

    void Place(Transform spawned)
    {
        // The parent comes first, because the local pose and scale below are relative to it.
        if (setSpawnedObjectParent) spawned.SetParent(spawnedObjectParent);
        if (useSpawnReferencePosition && spawnReferencePosition != null)
            spawned.SetLocalPose(spawnReferencePosition.LocalPosition, spawnReferencePosition.LocalRotation);
        if (setObjectScale) spawned.LocalScale = newObjectScale;
    }

    public Quaternion getRotationToSpawnObject() => setObjectRotation ? Point.Rotation : Quaternion.Identity;

    /// <summary>Another one each time, if they are scattered.</summary>
    public Vector3 getPositionToSpawnObject()
    {
        // Cleared for each spawn, so that a miss can't leave the last copy's surface behind.
        raycastNormal = Vector3.Zero;
        // A custom place shorter than 0.00001 counts as not set, so setting zero brings the spawn
        // point back.
        var place = customPositionToSpawn.LengthSquared() < 1e-10f ? Point.Position : customPositionToSpawn + Vector3.Up * customPositionOffsetYToSpawn;
        if (radiusToSpawn > 0)
        {
            var (sin, cos) = MathF.SinCos(Chance.Range(0f, MathF.Tau));
            // the root spreads them evenly over the whole circle
            float radius = radiusToSpawn * MathF.Sqrt(Chance.Share);
            // Scatters on the level plane only. A share of 0.25 gives half the radius, and the
            // circle within that holds a quarter of the area.
            place += new Vector3(cos * radius, 0, sin * radius);
        }
        if (!useRaycastToSpawnObject) return place;

        var down = launchRaycastToDownDirection ? Vector3.Down : -Point.Up;
        float length = useInfiniteRaycastDistance ? float.PositiveInfinity : raycastDistance;
        bool found = Physics.Ray(place, down, out var hit, length, layerToSpawnObject);
        // When the first hit has a body, one more ray goes on from there. Its hit counts even if
        // that has a body too, and a miss means no ground at all.
        if (found && ignoreRigidbodiesOnRaycast && hit.Body != null) found = Physics.Ray(hit.Point, down, out hit, length, layerToSpawnObject);
        if (!found) return place;

        raycastNormal = hit.Normal;
        // The lift follows the surface, while the offset is added along the world's axes.
        return hit.Point + hit.Normal * AboveGround + raycastSpawnObjectOffset;
    }

    /// <summary>Forgets those that are gone, and the dead if they don't count.</summary>
    public void checkIfSpawnObjectsListNull()
    {
        // Runs from the end, so that removing an entry doesn't shift those still to be checked.
        for (int i = spawnedObjectList.Count - 1; i >= 0; i--)
            if (spawnedObjectList[i] == null || checkIfObjectsSpawnedAreDead && applyDamage.checkIfDeadOnObjectChilds(spawnedObjectList[i]))
                spawnedObjectList.RemoveAt(i);
    }

    /// <summary>
    /// Meeting the number exactly counts as reached: with a limit of 3, the third stored copy calls
    /// eventOnLimitReached.
    /// </summary>
    public void checkEventsOnSpawnLimits() => (currentNumberOfSpawnObjects < spawnLimitAmount ? eventOnLimitNotReached : eventOnLimitReached).Call();

    public void checkRemoteEventsOnObject(SceneObject spawned)
    {
        if (!sendSpawnedObjectOnRemoteEvent || spawned?.Get<remoteEventSystem>() is not { } events) return;

        // The single event gets this component's own object as its argument; the listed ones get
        // none.
        if (!useRemoveEventList) events.callRemoteEventWithGameObject(remoteEventToSendObject, SceneObject);
        else
            foreach (var called in removeEventNameList)
                if (called.remoteEventEnabled) events.callRemoteEvent(called.remoteEventName);
    }

    public void setSpawnObjectEnabledState(bool state) => spawnObjectEnabled = state;
    public void setAmountOfSameObjectToSpawn(int newAmount) => amountOfSameObjectToSpawn = newAmount;
    public void setCustomPositionToSpawn(Vector3 newPosition) => customPositionToSpawn = newPosition;
    public void setCustomPositionOffsetYToSpawn(float newOffset) => customPositionOffsetYToSpawn = newOffset;
    public SceneObject getLastObjectSpawned() => lastObjectSpawned;

    public void removeSpawnedObjectFromList(SceneObject objectToRemove) => spawnedObjectList.Remove(objectToRemove);

    public void destroySpawnedObjects()
    {
        // With storing switched off, nothing is destroyed and the list stays as it is.
        if (!storeSpawnedObjects) return;

        foreach (var spawned in spawnedObjectList)
            if (spawned != null) spawned.Destroy();
        spawnedObjectList.Clear();
    }

    public void enableRemovetEventState(string eventName) => enableOrDisableRemoteEventState(eventName, true);
    public void disableRemovetEventState(string eventName) => enableOrDisableRemoteEventState(eventName, false);

    public void enableOrDisableRemoteEventState(string eventName, bool state)
    {
        // Switches the first entry of that name; an unknown name does nothing.
        if (removeEventNameList.Find(e => e.remoteEventName == eventName) is { } found) found.remoteEventEnabled = state;
    }

    public void enableOrDisableAllRemovetEventStates(bool state)
    {
        foreach (var called in removeEventNameList) called.remoteEventEnabled = state;
    }

    public class remoteEventInfo
    {
        public string remoteEventName = "";
        public bool remoteEventEnabled;
    }
}
