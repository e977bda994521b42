namespace Qorvel;

/// <summary>Sucks in whatever loose it points at, into its holder's bag if that is wanted, and blows things out of the bag.</summary>
public class vacuumGun : forceWeapon
{
    /// <summary>Metres beyond its reach from which on it loses things.</summary>
    const float Slack = 4;

    public bool vacuumEnabled = true;
    public int layerToDetect;
    public float maxDistanceGrab;
    public bool ignoreObjectsTag;
    public List<string> tagsToIgnore = [];
    /// <summary>Of what is on its way.</summary>
    public string layerToSetOnObjectsFound = "Ignore Raycast";
    /// <summary>The speed of things for each metre to where they are drawn.</summary>
    public float vacuumSpeed = 10;
    public float holdDistance = 3;

    public bool storeObjectsOnInventory;
    /// <summary>Metres from the eyes at which a thing has arrived.</summary>
    public float minDistanceToStoreObjects;
    /// <summary>What arrives and can't be stored is gone.</summary>
    public bool destroyAllObjectsOnReachPosition = true;

    public bool expelEnabled;
    public Transform expelTransformPosition;
    /// <summary>Seconds between two things.</summary>
    public float expelRate = .5f;
    public float expelForce = 20;
    public bool expelObjectsOneByOne;
    public bool ignoreInventoryObjectListToExpel, ignoreInventoryObjectCategoryListToExpel;
    public List<string> ignoreInventoryObjectListToExpelList = [], ignoreInventoryObjectCategoryListToExpelList = [];

    public bool useRotor = true;
    /// <summary>Turns around its own Z, in degrees a second.</summary>
    public Transform rotor;
    public float rotorRotationSpeed = 10;

    public bool useRemoteEvents;
    public List<string> removeEventNameList = [];
    public inventoryManager mainInventoryManager;

    [RunTime] public bool vacuumActive, expelActive;
    /// <summary>On their way.</summary>
    [RunTime] public List<rigidbodyInfo> rigidbodyInfoList = [];
    [RunTime] public SceneObject currentObjectToGrabFound;
    [RunTime] public float lastTimeExpel;

    float orignalHoldDistance;

    protected override void OnCreate() => orignalHoldDistance = holdDistance;

    protected override void OnFrame()
    {
        if (useRotor && rotor != null && (vacuumActive || expelActive)) rotor.Turn(new Vector3(0, 0, rotorRotationSpeed * Time.FrameTime));
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if ((vacuumActive || expelActive || rigidbodyInfoList.Count > 0) && !isInHand) StopAll();
        if (vacuumActive && FindNext()) DrawIn();
        if (expelActive && Time.Now > lastTimeExpel + expelRate) Expel();
    }

    protected override void OnDisable()
    {
        StopAll();
        base.OnDisable();
    }

    protected override bool IsHeld(Collider part) => rigidbodyInfoList.Exists(drawn => IsPartOf(part, drawn.objectToMove));

    public void enableVacuum() => enableOrDisableVacuum(true);
    public void disableVacuum() => enableOrDisableVacuum(false);

    public void enableOrDisableVacuum(bool state)
    {
        if (!vacuumEnabled) return;

        FindBearer();
        vacuumActive = state;
        bag?.setEquipWeaponsWhenPickedPausedState(state);
        if (state) (holdDistance, expelActive) = (orignalHoldDistance, false);
        else ReleaseAll();
    }

    public void enableOrDisableExpel(bool state)
    {
        if (!expelEnabled) return;

        FindBearer();
        (expelActive, lastTimeExpel) = (state, Time.Now);
        if (!state || !vacuumActive) return;

        vacuumActive = false;
        bag?.setEquipWeaponsWhenPickedPausedState(false);
    }

    public void setVacuumEnabledState(bool state)
    {
        // what it drew in before it began to blow is still marked
        if (!state) disableVacuum();
        vacuumEnabled = state;
    }

    public void setExpelEnabledState(bool state)
    {
        if (!state && expelActive) enableOrDisableExpel(false);
        expelEnabled = state;
    }

    inventoryManager bag => mainInventoryManager != null ? mainInventoryManager : Specials.BearerOf(mainPlayerWeaponSystem)?.mainInventoryManager;

    /// <returns>False when it points at something that it leaves alone.</returns>
    bool FindNext()
    {
        if (!Look(out var hit, maxDistanceGrab, layerToDetect) || hit.SceneObject == currentObjectToGrabFound) return true;

        var found = currentObjectToGrabFound = hit.SceneObject;
        if (ignoreObjectsTag && tagsToIgnore.Contains(found.Tag)) return false;
        if (useRemoteEvents) Qorvel_Utils.activateRemoteEvents(removeEventNameList, found);
        // what stands fast is no prey, be it a door
        if (found.Get<Body>() is not { IsKinematic: false } body || rigidbodyInfoList.Exists(drawn => drawn.mainRigidbody == body) || !Afloat.Free(found))
            return true;

        rigidbodyInfoList.Add(new() { objectToMove = found, objectLayer = found.Layer, mainRigidbody = body });
        if (Layers.Find(layerToSetOnObjectsFound) is >= 0 and var hidden) found.Layer = hidden;
        PassThrough(found);
        return true;
    }

    void DrawIn()
    {
        rigidbodyInfoList.RemoveAll(static drawn => drawn.objectToMove == null);
        if (rigidbodyInfoList.Count == 0) return;

        var goal = HoldPoint(ref holdDistance);
        foreach (var drawn in rigidbodyInfoList)
        {
            var place = drawn.mainRigidbody.Position;
            float distance = Vector3.Distance(place, looksFrom);
            if (!drawn.objectToMove.ActiveInScene || distance > maxDistanceGrab + Slack)
            {
                Release(drawn);
                return;
            }
            drawn.mainRigidbody.Velocity = (goal - place) * vacuumSpeed;
            if (distance >= minDistanceToStoreObjects) continue;

            // one at a time
            Swallow(drawn);
            return;
        }
    }

    void Swallow(rigidbodyInfo drawn)
    {
        Release(drawn);
        if (storeObjectsOnInventory && drawn.objectToMove.Get<pickUpObject>() is { } pickup && pickup.getPickupObjectName() != "")
        {
            // what finds no room in the bag falls down again
            pickup.setCurrentUser(bearer);
            pickup.mainPickupType?.takePickupByButton();
        }
        else if (destroyAllObjectsOnReachPosition) drawn.objectToMove.Destroy();
    }

    void Release(rigidbodyInfo drawn)
    {
        rigidbodyInfoList.Remove(drawn);
        if (drawn.objectToMove != null) drawn.objectToMove.Layer = drawn.objectLayer;
        MeetAgainSoon();
    }

    void ReleaseAll()
    {
        currentObjectToGrabFound = null;
        while (rigidbodyInfoList.Count > 0) Release(rigidbodyInfoList[^1]);
    }

    void StopAll()
    {
        if (vacuumActive) bag?.setEquipWeaponsWhenPickedPausedState(false);
        vacuumActive = expelActive = false;
        ReleaseAll();
    }

    void Expel()
    {
        // nobody blows out what he has in his hands
        var all = bag?.inventoryList.FindAll(slot => slot is { amount: > 0, canBeDropped: true, isEquipped: false }
            && !(ignoreInventoryObjectListToExpel && ignoreInventoryObjectListToExpelList.Contains(slot.Name))
            && !(ignoreInventoryObjectCategoryListToExpel && ignoreInventoryObjectCategoryListToExpelList.Contains(slot.categoryName)));
        if (all is not { Count: > 0 })
        {
            enableOrDisableExpel(false);
            return;
        }

        var one = all[Chance.Range(0, all.Count)];
        bag.lastObjectDropped = null;
        bag.dropObjectByName(one.Name, expelObjectsOneByOne ? 1 : one.amount, instantiateInventoryObjectPrefab: true, dropOnlyObjectMesh: false,
            avoidDropIfEquipped: true);
        lastTimeExpel = Time.Now;
        if (bag.getLastObjectDropped() is not { } thing || expelTransformPosition == null) return;

        thing.Transform.Position = expelTransformPosition.Position;
        PassThrough(thing);
        MeetAgainSoon();
        thing.Get<Body>()?.AddForce(expelTransformPosition.Forward * expelForce, ForceMode.Impulse);
    }

    public class rigidbodyInfo
    {
        public SceneObject objectToMove;
        /// <summary>As it was before.</summary>
        public int objectLayer;
        public Body mainRigidbody;
    }
}
