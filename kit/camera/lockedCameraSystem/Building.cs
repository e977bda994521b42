/*
 * Builds and edits camera views in the scene, keeping a tree of scene objects beside the entries
 * in lockedCameraList that describe them. The public methods find their target through Zone and
 * View, create objects with Made or by cloning a template, and add the result to the matching
 * list. A zone must exist before its views, a view before its triggers and waypoints, and the
 * pivot from addLockedCameraPivot before the 2.5d or top-down one. Aim ties a trigger to its view
 * by pointing it at getPlayerGameObject and setCameraTransform on this object.
 */
namespace Qorvel;

/// <summary>Putting views together: zones, the views in them, and what sets them off.</summary>
/// <remarks>Zones, views, triggers and waypoints are counted from 0; a number that there isn't changes nothing.</remarks>
public partial class lockedCameraSystem
{
    const string TriggerName = "Camera Event Trigger";

    /// <summary>Carries a <see cref="cameraAxisComponentsInfo"/>; made here when missing, as is the other.</summary>
    public SceneObject cameraTransformPrefab, cameraTriggerPrefab;
    /// <summary>Of the first trigger of a new view.</summary>
    public Vector3 eventTriggerScale = Vector3.One;

    public void addNewCameraZone()
    {
        const string name = "New Camera Zone";
        lockedCameraList.Add(new() { name = name, parentList = Made(name, Transform) });
    }

    public void setCameraParentListName(string name, int index)
    {
        // Renames the scene object only; the zone's own name field keeps what it had.
        if (Zone(index)?.parentList is { } parent) parent.SceneObject.Name = name;
    }

    /// <summary>
    /// With updateInspector false the zone's entry stays in the list, emptied of its views, and the
    /// zones after it keep their index.
    /// </summary>
    public void removeCameraZone(int cameraZoneIndex, bool updateInspector)
    {
        if (Zone(cameraZoneIndex) is not { } zone) return;

        // Views go first, while the zone can still be found under this index, since the call looks
        // it up again by number.
        removeAllCameraTransformElements(cameraZoneIndex);
        zone.parentList?.SceneObject.Destroy();
        if (updateInspector) lockedCameraList.Remove(zone);
    }

    public void removeAllCameraZones()
    {
        while (lockedCameraList.Count > 0) removeCameraZone(0, true);
    }

    /// <summary>Stands where the last one of its zone does.</summary>
    public void addNewCameraTransformElememnt(int cameraZoneIndex)
    {
        if (Zone(cameraZoneIndex) is not { } zone) return;

        // Counted before the new view is added: with 2 views in the zone the new one is "Camera
        // 3". After a removal a number can come up again, so go by index, not by name.
        string number = $"{zone.cameraTransformList.Count + 1}";
        // Null for the first view of a zone, which then takes the pose of this object.
        var last = zone.cameraTransformList.LastOrDefault()?.cameraParentTransform;
        var view = cameraTransformPrefab != null ? FromTemplate() : Bare();
        view.name = "Camera " + number;
        var root = view.cameraParentTransform;
        root.SceneObject.Name = "Locked Camera Position " + number;
        // Parent first, pose after, so that the view ends at the wanted place whatever the change
        // of parent does to it.
        root.SetParent(zone.parentList);
        root.SetPose((last ?? Transform).Position, (last ?? Transform).Rotation);
        zone.cameraTransformList.Add(view);
        // Only a template brings triggers here, as the list of a view from Bare is empty.
        foreach (var trigger in view.triggerTransform)
        {
            Aim(trigger, view);
            trigger.LocalScale = eventTriggerScale;
        }
    }

    /// <summary>
    /// Takes the settings out of the clone and destroys just the component that carried them; the
    /// settings object lives on as the view. A template without that component gives a view with a
    /// root but no axis or camera position.
    /// </summary>
    cameraAxis FromTemplate()
    {
        var made = cameraTransformPrefab.Clone(Transform.Position, Transform.Rotation);
        var parts = made.GetBelow<cameraAxisComponentsInfo>();
        var view = parts?.cameraAxisInfo ?? new();
        view.cameraParentTransform ??= made.Transform;
        parts?.Destroy();
        return view;
    }

    /// <summary>
    /// The trigger parent hangs beside the axis, not below it, so turning the axis moves the camera
    /// and leaves the triggers where they are.
    /// </summary>
    static cameraAxis Bare()
    {
        var root = Made("Locked Camera Position", null);
        var axis = Made("Axis", root);
        return new()
        {
            cameraParentTransform = root, axis = axis, cameraPosition = Made("Camera Position", axis), cameraTriggerParentTransform = Made("Triggers", root),
        };
    }

    public void removeNewCameraTransformElememnt(int cameraZoneIndex, int cameraIndex, bool updateInspector)
    {
        if (View(cameraZoneIndex, cameraIndex) is not { } view) return;

        view.cameraParentTransform?.SceneObject.Destroy();
        if (updateInspector) lockedCameraList[cameraZoneIndex].cameraTransformList.Remove(view);
    }

    /// <summary>
    /// Removes index 0 until none is left. The entry has to leave the list on each pass, hence the
    /// true, or the loop would not end.
    /// </summary>
    public void removeAllCameraTransformElements(int cameraZoneIndex)
    {
        while (Zone(cameraZoneIndex) is { cameraTransformList.Count: > 0 }) removeNewCameraTransformElememnt(cameraZoneIndex, 0, true);
    }

    /// <summary>Another one with the same settings, at the same place.</summary>
    public void duplicateLockedCamera(int cameraZoneIndex, int cameraIndex)
    {
        if (View(cameraZoneIndex, cameraIndex) is not { } from) return;

        addNewCameraTransformElememnt(cameraZoneIndex);
        // New views go to the end, so the copy is the last one wherever the source stands: copying
        // view 0 of 3 gives index 3.
        int index = lockedCameraList[cameraZoneIndex].cameraTransformList.Count - 1;
        var view = View(cameraZoneIndex, index);
        duplicateCameraAxisValues(view, from);
        // From the root inward, because moving a parent carries its children along and would shift
        // a part that was placed before it.
        Put(view.cameraParentTransform, from.cameraParentTransform);
        Put(view.axis, from.axis);
        Put(view.cameraPosition, from.cameraPosition);
        Put(view.cameraTriggerParentTransform, from.cameraTriggerParentTransform);
        while (view.triggerTransform.Count < from.triggerTransform.Count) addCameraTrigger(cameraZoneIndex, index);
        for (int i = 0; i < from.triggerTransform.Count; i++)
        {
            Put(view.triggerTransform[i], from.triggerTransform[i]);
            view.triggerTransform[i].LocalScale = from.triggerTransform[i].LocalScale;
        }

        static void Put(Transform part, Transform where)
        {
            if (part != null && where != null) part.SetPose(where.Position, where.Rotation);
        }
    }

    /// <summary>What is set with a number, a switch or a size; not what is tied to something in the scene, but for the limits of the zone.</summary>
    public void duplicateCameraAxisValues(cameraAxis newCameraAxis, cameraAxis currentCameraAxis)
    {
        foreach (var field in typeof(cameraAxis).GetFields())
        {
            // Bools, floats and the aim enum are value types and get copied; transforms, lists and
            // the name are references and stay the copy's own. The zone limit is let through by
            // its type, so both views share one object.
            if (field.FieldType.IsValueType || field.FieldType == typeof(camera2_5dZoneLimitSystem))
                field.SetValue(newCameraAxis, field.GetValue(currentCameraAxis));
        }
    }

    /// <summary>A volume that gives its view to whoever comes in.</summary>
    public void addCameraTrigger(int cameraZoneIndex, int cameraIndex)
    {
        if (View(cameraZoneIndex, cameraIndex) is not { } view) return;

        // A new trigger starts on the last one and takes its scale; the first gets this object's
        // pose and a scale of 1.
        var last = view.triggerTransform.LastOrDefault();
        var made = cameraTriggerPrefab != null ? cameraTriggerPrefab.Clone(Transform.Position, Transform.Rotation).Transform : BareTrigger();
        made.SceneObject.Name = TriggerName;
        made.SetParent(view.cameraTriggerParentTransform);
        made.SetPose((last ?? Transform).Position, (last ?? Transform).Rotation);
        made.LocalScale = last?.LocalScale ?? Vector3.One;
        view.triggerTransform.Add(made);
        Aim(made, view);
    }

    static Transform BareTrigger()
    {
        var made = Made(TriggerName, null);
        made.SceneObject.Add(new BoxCollider { IsTrigger = true });
        made.SceneObject.Add(new eventTriggerSystem
        {
            useTagToTrigger = true, useTagList = true, tagList = ["Player", "vehicle"], callFunctionEveryTimeTriggered = true, dontUseDelay = true,
        });
        return made;
    }

    /// <summary>First it tells who came in, then which view he gets.</summary>
    void Aim(Transform trigger, cameraAxis view)
    {
        // A trigger object without an eventTriggerSystem is left as it is.
        if (trigger.SceneObject.Get<eventTriggerSystem>() is not { } sets) return;

        // Only event 0 is written below, so further events of a template keep their settings.
        if (sets.eventList.Count == 0) sets.addNewEvent();
        var first = sets.eventList[0];
        first.objectToCall = SceneObject;
        first.sendObjectDetected = true;
        first.sendObjectDetectedFunction = nameof(getPlayerGameObject);
        // The view is handed over as the object of its camera position; a view without one sends
        // null.
        first.functionNameList = [nameof(setCameraTransform)];
        (first.sendGameObject, first.objectToSend) = (true, view.cameraPosition?.SceneObject);
    }

    public void removeCameraTrigger(int cameraZoneIndex, int cameraIndex, int triggerIndex, bool updateInspector) =>
        RemoveFrom(View(cameraZoneIndex, cameraIndex)?.triggerTransform, triggerIndex, updateInspector);

    public void removeAllCameraTriggers(int cameraZoneIndex, int cameraIndex) => RemoveAll(View(cameraZoneIndex, cameraIndex)?.triggerTransform);

    public void updateTriggers()
    {
        foreach (var trigger in AllViews.SelectMany(static view => view.triggerTransform))
            trigger.SceneObject.Get<eventTriggerSystem>()?.dontUseDelay = true;
    }

    /// <summary>The next point of the view's track.</summary>
    public void addWaypoint(int cameraZoneIndex, int cameraIndex)
    {
        if (View(cameraZoneIndex, cameraIndex) is not { } view) return;

        view.waypointParentTransform ??= Made("Waypoint List Parent", view.cameraParentTransform);
        var last = view.waypointList.LastOrDefault() ?? Transform;
        var made = Made($"Waypoint {view.waypointList.Count + 1}", view.waypointParentTransform);
        made.SetPose(last.Position, last.Rotation);
        view.waypointList.Add(made);
    }

    public void removeWaypoint(int cameraZoneIndex, int cameraIndex, int waypointIndex, bool updateInspector) =>
        RemoveFrom(View(cameraZoneIndex, cameraIndex)?.waypointList, waypointIndex, updateInspector);

    public void removeAllWaypoints(int cameraZoneIndex, int cameraIndex) => RemoveAll(View(cameraZoneIndex, cameraIndex)?.waypointList);

    /// <summary>Lets a view go with the character.</summary>
    public void addLockedCameraPivot(int cameraZoneIndex, int cameraIndex)
    {
        // Asks for an axis and no pivot yet, so a second call changes nothing and the axis is not
        // nested twice.
        if (View(cameraZoneIndex, cameraIndex) is not { lockedCameraPivot: null, axis: { } axis } view) return;

        view.lockedCameraPivot = Made("Camera Pivot", view.cameraParentTransform);
        // Placed on the axis before the axis goes beneath it, so that turning the pivot turns the
        // view about the point where the axis stood.
        view.lockedCameraPivot.SetPose(axis.Position, axis.Rotation);
        axis.SetParent(view.lockedCameraPivot);
    }

    public void addLockedCameraPivot2_5d(int cameraZoneIndex, int cameraIndex)
    {
        // The inner call runs first: pivot2_5d is made under the pivot, then the look direction
        // under pivot2_5d.
        if (View(cameraZoneIndex, cameraIndex) is { lockedCameraPivot: { } pivot } view)
            view.lookDirection2_5d = Made("2.5d Look Direction", view.pivot2_5d = Made("2.5d Pivot", pivot));
    }

    public void addLockedCameraPivotTopDown(int cameraZoneIndex, int cameraIndex)
    {
        if (View(cameraZoneIndex, cameraIndex) is { lockedCameraPivot: { } pivot } view)
            view.topDownLookDirection = Made("Top Down Look Direction", view.topDownPivot = Made("Top Down Pivot", pivot));
    }

    /// <summary>
    /// In the setters named with "Or", true picks the first of the pair and false the second. They
    /// reach the views that exist now; one added later keeps its own value.
    /// </summary>
    public void setAllCamerasAsPointAndClickOrFree(bool state) => SetAll(view => view.usePointAndClickSystem = state);
    public void setCanChangeCameraToFreeViewByInputInAllCameras(bool state) => SetAll(view => view.canChangeCameraToFreeViewByInput = state);
    public void setAllCamerasAsTankControlsOrRegular(bool state) => SetAll(view => view.useTankControls = state);
    public void setAllCamerasAsRelativeMovementsOrRegular(bool state) => SetAll(view => view.useRelativeMovementToLockedCamera = state);
    public void setAllCamerasAsChangeRootMotionEnabledOrDisabled(bool state) => SetAll(view => view.changeRootMotionActive = state);
    public void setAllCamerasAsUseRootMotionEnabledOrDisabled(bool state) => SetAll(view => view.useRootMotionActive = state);
    public void setAllCamerasAsUseClampAimDirectionEnabledOrDisabled(bool state) => SetAll(view => view.clampAimDirections = state);

    public void assignPlayerToStartOnLockedCamera(SceneObject newPlayer)
    {
        // With an empty first zone nothing is set, even if a later zone has views.
        if (View(0, 0) is { } view) (view.startGameWithThisView, view.playerForView) = (true, newPlayer);
    }

    public void addLookAtCustomMultipleTargetsList(Transform newTarget) => addOrRemoveLookAtCustomMultipleTargetsList(newTarget, true);
    public void removeLookAtCustomMultipleTargetsList(Transform newTarget) => addOrRemoveLookAtCustomMultipleTargetsList(newTarget, false);

    /// <summary>Of the first view of all.</summary>
    public void addOrRemoveLookAtCustomMultipleTargetsList(Transform newTarget, bool state)
    {
        if (View(0, 0)?.lookAtCustomMultipleTargetsList is not { } targets) return;

        // Adding a target twice leaves one entry, and removing one that is not listed does
        // nothing.
        if (!state) targets.Remove(newTarget);
        else if (!targets.Contains(newTarget)) targets.Add(newTarget);
    }

    /// <summary>
    /// Reads the live lists while it is enumerated, so a loop over it must not add or remove zones
    /// or views.
    /// </summary>
    IEnumerable<cameraAxis> AllViews => lockedCameraList.SelectMany(static zone => zone.cameraTransformList);
    /// <summary>
    /// Null for a negative index or one at or past Count, where the indexer would throw; the quiet
    /// return of the callers on a bad number rests on this.
    /// </summary>
    cameraElement Zone(int index) => lockedCameraList.ElementAtOrDefault(index);
    cameraAxis View(int zone, int index) => Zone(zone)?.cameraTransformList.ElementAtOrDefault(index);

    void SetAll(Action<cameraAxis> set)
    {
        foreach (var view in AllViews) set(view);
    }

    /// <summary>
    /// With alsoFromList false the object is destroyed but its entry stays, so the later ones keep
    /// their index.
    /// </summary>
    static void RemoveFrom(List<Transform> parts, int index, bool alsoFromList)
    {
        if (parts?.ElementAtOrDefault(index) is not { } part) return;

        part.SceneObject.Destroy();
        if (alsoFromList) parts.RemoveAt(index);
    }

    /// <summary>
    /// Works from the end, so no remaining entry has to move up; true is passed because the loop
    /// watches Count.
    /// </summary>
    static void RemoveAll(List<Transform> parts)
    {
        while (parts is { Count: > 0 }) RemoveFrom(parts, parts.Count - 1, true);
    }

    /// <summary>
    /// Without a parent the object stays at the top of the scene. With one, it keeps its local pose
    /// and so starts relative to the parent, not to the world.
    /// </summary>
    static Transform Made(string name, Transform parent)
    {
        SceneObject made = new(name);
        if (parent != null) made.Transform.SetParent(parent, keepWorldPose: false);
        return made.Transform;
    }
}
