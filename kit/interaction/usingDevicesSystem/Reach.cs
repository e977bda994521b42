/*
 * Keeps the list of things the character can reach and the copy of their settings that choosing
 * and placing work from. Trigger events are filtered and passed to checkTriggerInfo, which adds
 * through addDeviceToList or takes away through removeDeviceFromList; other code may call these
 * directly. deviceList and deviceGameObjectList must match index by index, so both change
 * together. When removeDeviceFromList empties the list, it also clears objectToUse and
 * currentDeviceInfo.
 */
namespace Qorvel;

/// <summary>The things in reach, in the order in which they came.</summary>
public partial class usingDevicesSystem
{
    /// <summary>The volume around the character; without one, every trigger of the character counts.</summary>
    public Collider reach;
    /// <summary>
    /// Compared with the tag of the object that carries the collider; with an empty list no trigger
    /// event is taken up.
    /// </summary>
    public List<string> tagsForDevices = [];
    public bool useGameObjectListToIgnore;
    public List<SceneObject> gameObjectListToIgnore = [];

    /// <summary>Both tell of the same things, place by place.</summary>
    [RunTime] public List<deviceInfo> deviceList = [];
    [RunTime] public List<SceneObject> deviceGameObjectList = [];
    /// <summary>
    /// RemoveAt does not update this, so its callers do so afterwards.
    /// </summary>
    [RunTime] public bool deviceListContainsElements;
    /// <summary>Forgotten when its use ends.</summary>
    [RunTime] public SceneObject objectToRemoveAferStopUse;

    protected override void OnTriggerEnter(Collider other)
    {
        // Entries are dropped while a device is in use. That is why MarkAfterUse calls lookAround
        // at the end of a use: what was missed reports again.
        if (IsReach(Physics.TouchedWith) && playerControllerManager is not { usingDevice: true }) checkTriggerInfo(other, true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        // what takes him along lets go of him by the button, wherever they are by then
        bool holdsHim = playerControllerManager is { usingDevice: true } && usingDevicePreviously && other.SceneObject == objectToUse;
        // Exits of other things are still handled during a use, unlike entries.
        if (IsReach(Physics.TouchedWith) && !holdsHim) checkTriggerInfo(other, false);
    }

    // whatever else touches the character reports here as well
    bool IsReach(Collider touched) => reach != null ? touched == reach : touched is null or { IsTrigger: true };

    /// <summary>
    /// useDevice calls this too, with isEnter false, to drop a thing that gives up its icon when
    /// pressed.
    /// </summary>
    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        if (col == null) return;

        var found = col.SceneObject;
        // While driving, entries and exits alike are passed over.
        if (driving || !tagsForDevices.Contains(found.Tag) || Ignores(found)) return;

        if (isEnter)
        {
            // A thing with several colliders enters more than once; the check of the list keeps it
            // to one entry.
            if (!canUseDevices || usedByAI || existInDeviceList(found)) return;

            addDeviceToList(found);
            // The last entry is surely the new one: addDeviceToList only refuses ignored things,
            // and those were turned away above.
            deviceList[^1].trigger = col;
            if (found.Get<deviceStringAction>() is not { } settings)
                Log.Warning($"WARNING: Device String Action component hasn't been configured on {found.Name}");
            else if (settings.useRaycastToDetectDeviceParts) searchingDevicesWithRaycast = true;
            return;
        }

        if (existInDeviceList(found))
        {
            // The search ends with the thing that asked for it.
            if (found.Get<deviceStringAction>() is { useRaycastToDetectDeviceParts: true }) searchingDevicesWithRaycast = false;
            removeDeviceFromList(found);
            checkIfSetOriginalShaderToPreviousDeviceFound(found);
        }
        enableOrDisableTouchButton(false);
        // The chosen thing is forgotten only when nothing else is left in reach.
        if (deviceList.Count > 0) return;

        (objectToUse, currentDeviceInfo) = (null, null);
        iconButtonCanBeShown = deviceListContainsElements = false;
    }

    /// <summary>Adds it once more, even if it is known.</summary>
    public void addDeviceToList(SceneObject deviceToAdd)
    {
        if (Ignores(deviceToAdd)) return;

        // A null object still gets an entry, with no transform and no settings.
        deviceInfo info = new() { deviceGameObject = deviceToAdd, deviceTransform = deviceToAdd?.Transform };
        MakeMarker(info);
        // Without settings the entry keeps its defaults. positionToIcon is then null, and a prompt
        // that follows things stays hidden.
        if (deviceToAdd?.Get<deviceStringAction>() is { } settings) Copy(settings, info);
        deviceList.Add(info);
        deviceGameObjectList.Add(deviceToAdd);
        deviceListContainsElements = true;
    }

    public bool existInDeviceList(SceneObject objecToCheck) => objecToCheck != null && deviceGameObjectList.Contains(objecToCheck);
    public bool anyDeviceDetected() => deviceList.Count > 0 || deviceGameObjectList.Count > 0;

    public void removeDeviceFromList(SceneObject objectToRemove)
    {
        // Runs backwards so that a removal does not shift entries still to be checked, and goes on
        // after a match because addDeviceToList can add the same thing twice.
        for (int i = deviceList.Count - 1; i >= 0; i--)
            if (ReferenceEquals(deviceGameObjectList[i], objectToRemove)) RemoveAt(i);
        if (deviceList.Count > 0) return;

        (objectToUse, currentDeviceInfo) = (null, null);
        deviceListContainsElements = false;
    }

    public void removeDeviceFromListExternalCall(SceneObject objectToRemove)
    {
        StartRoutine(Soon());

        IEnumerator<Wait> Soon()
        {
            // The caller gets control back before the list changes; the entry goes about a
            // hundredth of a second later.
            yield return Wait.Seconds(.01f);
            removeDeviceFromList(objectToRemove);
            checkIfSetOriginalShaderToPreviousDeviceFound(objectToRemove);
        }
    }

    /// <summary>All that hangs below it, and itself.</summary>
    public void removeDeviceFromListUsingParent(SceneObject objectToRemove)
    {
        if (objectToRemove == null) return;

        // Works on a copy, because removing from a list during a foreach over it throws. If a
        // thing is listed twice, the first removal takes both and the second finds nothing.
        foreach (var info in deviceList.ToArray())
            if (info.deviceTransform is { } place && (place == objectToRemove.Transform || place.IsBelow(objectToRemove.Transform)))
                removeDeviceFromList(info.deviceGameObject);
    }

    public void clearDeviceList()
    {
        // The markers are destroyed first, as the entries hold the references to them.
        foreach (var info in deviceList) info.deviceIcon?.Destroy();
        deviceList.Clear();
        deviceGameObjectList.Clear();
        deviceListContainsElements = false;
    }

    public void clearDeviceListButOne(SceneObject objectToKeep)
    {
        // Backwards again, so the indexes still ahead stay valid. The kept thing keeps its entry
        // and its marker.
        for (int i = deviceList.Count - 1; i >= 0; i--)
            if (deviceGameObjectList[i] != objectToKeep) RemoveAt(i);
        deviceListContainsElements = deviceList.Count > 0;
    }

    public void setObjectToRemoveAferStopUse(SceneObject objectToRemove) => objectToRemoveAferStopUse = objectToRemove;

    public void checkIfRemoveDeviceFromList()
    {
        // Called after each use. While the device is still in use the mark stays, so the thing
        // goes only with the call that ends its use.
        if (playerControllerManager is { usingDevice: true } || objectToUse == null || objectToUse != objectToRemoveAferStopUse) return;

        removeDeviceFromList(objectToUse);
        objectToRemoveAferStopUse = null;
        // The chosen thing has just left the list, so another one has to be looked for.
        updateClosestDeviceList();
    }

    /// <summary>
    /// Asked for trigger events and again in addDeviceToList, so things handed over by code are
    /// refused as well.
    /// </summary>
    bool Ignores(SceneObject thing) => useGameObjectListToIgnore && gameObjectListToIgnore.Contains(thing);

    void RemoveAt(int index)
    {
        var info = deviceList[index];
        info.deviceIcon?.Destroy();
        // A hold on the thing that goes is broken off before its entry disappears.
        if (holdingInteractionButtonActive && ReferenceEquals(info.deviceGameObject, currentDeviceToUseHoldInteraction)) disableHoldInteractionButtonState();
        deviceList.RemoveAt(index);
        deviceGameObjectList.RemoveAt(index);
    }

    void Copy(deviceStringAction from, deviceInfo to, bool isPart = false)
    {
        // This is a snapshot: a later change of a setting is not seen until Copy runs again. A
        // part never carries the flag, so PlacePrompt does not reread it on a change of view.
        to.useSeparatedTransformForEveryView = !isPart && from.useSeparatedTransformForEveryViewEnabled();
        // The view at the moment of copying decides, also for a part.
        to.positionToIcon = !from.useSeparatedTransformForEveryViewEnabled() ? from.getRegularTransformForIcon()
            : firstPersonActive ? from.getTransformForIconFirstPerson() : from.getTransformForIconThirdPerson();
        to.useTransformForStringAction = from.useTransformForStringAction;
        (to.actionOffset, to.useLocalOffset) = (from.actionOffset, from.useLocalOffset);
        to.useCustomMinDistanceToUseDevice = from.useCustomMinDistanceToUseDevice;
        to.customMinDistanceToUseDevice = from.customMinDistanceToUseDevice;
        to.ignoreDistanceToDevice = from.ignoreDistanceToDevice;
        (to.useCustomMinAngleToUse, to.customMinAngleToUseDevice) = (from.useCustomMinAngleToUse, from.customMinAngleToUseDevice);
        to.useRelativeDirectionBetweenPlayerAndObject = from.useRelativeDirectionBetweenPlayerAndObject;
        to.ignoreUseOnlyDeviceIfVisibleOnCamera = from.ignoreUseOnlyDeviceIfVisibleOnCamera;
        (to.useCustomDeviceTransformPosition, to.customDeviceTransformPosition) = (from.useCustomDeviceTransformPosition, from.customDeviceTransformPosition);
        (to.useFixedDeviceIconPosition, to.checkIfObstacleBetweenDeviceAndPlayer) =
            (from.useFixedDeviceIconPosition, from.checkIfObstacleBetweenDeviceAndPlayer);
        to.needsHands = from.needsHands;
    }

    /// <summary>A thing in reach, and what it says about itself.</summary>
    public class deviceInfo
    {
        public SceneObject deviceGameObject;
        /// <summary>Through which it was found; null for what was handed to him.</summary>
        public Collider trigger;
        public Transform deviceTransform;
        /// <summary>Where its prompt stands.</summary>
        public Transform positionToIcon;
        public bool useTransformForStringAction, useSeparatedTransformForEveryView;
        public float actionOffset;
        public bool useLocalOffset;
        /// <summary>
        /// Null unless markers are switched on and a prefab is set. It belongs to the entry and is
        /// destroyed with it.
        /// </summary>
        public SceneObject deviceIcon;
        public Pane deviceIconRectTransform;
        public bool useCustomMinDistanceToUseDevice;
        public float customMinDistanceToUseDevice;
        public bool ignoreDistanceToDevice;
        public bool useCustomMinAngleToUse;
        public float customMinAngleToUseDevice;
        public bool useRelativeDirectionBetweenPlayerAndObject;
        public bool ignoreUseOnlyDeviceIfVisibleOnCamera;
        public bool useCustomDeviceTransformPosition;
        public Transform customDeviceTransformPosition;
        public bool useFixedDeviceIconPosition;
        public bool checkIfObstacleBetweenDeviceAndPlayer, needsHands;
    }
}
