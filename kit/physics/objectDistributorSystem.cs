/*
 * Clones an object at a set place on each successful spawnObject call and tracks it until it is
 * gone. HandOut turns off the machine's collider, calls the opening event and makes the clone;
 * Close starts when the clone leaves the trigger or no longer exists, waits for the clip and turns
 * the collider on again, unless the units have run out. Both routines share one routine field, and
 * objectSpawned tells which half of the cycle is current.
 */
namespace Qorvel;

/// <summary>A machine that hands out a thing each time it is used, and closes when it has been taken away.</summary>
public class objectDistributorSystem : Behaviour
{
    public bool distributorEnabled = true;
    public SceneObject objectToSpawn;
    public Transform positionToSpawn;

    public bool useSpawnLimit;
    public int spawnLimit;
    public bool useUnitsText;
    /// <summary>Shows how many are left.</summary>
    public WorldText unitsText;

    public EventList eventOnOpenDistributor = new(), eventOnCloseDistributor = new(), eventOnEmptyUnits = new();
    public bool useEventOnObjectInstatiated;
    public EventList<SceneObject> evenOnObjectInstantiated = new();

    /// <summary>Plays whatever the events start; the machine waits for this clip.</summary>
    public ClipPlayer mainAnimation;
    public string animationName = "";
    /// <summary>Where it is used.</summary>
    public Collider mainCollider;
    public electronicDevice electronicDeviceManager;

    [RunTime] public int currentUnitsAmount;
    [RunTime] public SceneObject currentObjectSpawned;
    [RunTime] public bool objectSpawned;
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public usingDevicesSystem usingDevicesManager;

    Routine playAnimationCoroutine;

    protected override void OnStart()
    {
        currentUnitsAmount = spawnLimit;
        if (!useSpawnLimit && unitsText != null) unitsText.SceneObject.Active = false;
        ShowUnits();
    }

    protected override void OnFrame()
    {
        // somebody used it up where it lay
        if (objectSpawned && currentObjectSpawned == null) StartRoutine(ref playAnimationCoroutine, Close());
    }

    /// <summary>
    /// Compares with the clone's own object, so a collider on one of its children leaving doesn't
    /// count.
    /// </summary>
    protected override void OnTriggerExit(Collider other)
    {
        if (objectSpawned && other.SceneObject == currentObjectSpawned) StartRoutine(ref playAnimationCoroutine, Close());
    }

    public void spawnObject()
    {
        if (!distributorEnabled || objectToSpawn is null || positionToSpawn is null || useSpawnLimit && currentUnitsAmount <= 0) return;

        // Counted at the start, so Close can tell from 0 that the last one was taken. A limit of 2
        // goes to 1, then 0, and the third call returns above.
        if (useSpawnLimit) currentUnitsAmount--;
        ShowUnits();
        StartRoutine(ref playAnimationCoroutine, HandOut());
    }

    public void stopDistributorCoroutine() => StopRoutine(ref playAnimationCoroutine);

    /// <summary>Takes it from what its user could use.</summary>
    public void removeDeviceFromList()
    {
        currentPlayer = electronicDeviceManager?.currentPlayer;
        if (currentPlayer == null) return;

        usingDevicesManager = currentPlayer.Get<usingDevicesSystem>();
        usingDevicesManager?.removeDeviceFromListExternalCall(electronicDeviceManager.SceneObject);
    }

    IEnumerator<Wait> HandOut()
    {
        // No yield lies between this and storing the clone, so OnFrame can't mistake the gap for a
        // vanished object.
        objectSpawned = true;
        removeDeviceFromList();
        mainCollider?.Enabled = false;
        eventOnOpenDistributor.Call();
        var thing = currentObjectSpawned = objectToSpawn.Clone(positionToSpawn.Position, positionToSpawn.Rotation);
        yield return Wait.Seconds(.01f);
        if (useEventOnObjectInstatiated) evenOnObjectInstantiated.Call(thing);
    }

    /// <summary>
    /// Clears objectSpawned before its first wait; otherwise OnFrame would start it anew in every
    /// frame.
    /// </summary>
    IEnumerator<Wait> Close()
    {
        (objectSpawned, currentObjectSpawned) = (false, null);
        eventOnCloseDistributor.Call();
        while (mainAnimation != null && mainAnimation.IsPlaying(animationName)) yield return Wait.Frame;

        // The collider stays off here, which leaves an empty machine without its place of use.
        if (useSpawnLimit && currentUnitsAmount == 0)
        {
            eventOnEmptyUnits.Call();
            removeDeviceFromList();
        }
        else mainCollider?.Enabled = true;
    }

    void ShowUnits()
    {
        if (useSpawnLimit && useUnitsText && unitsText != null) unitsText.Text = FormattableString.Invariant($"{currentUnitsAmount}");
    }
}
