/*
 * Hangs a thing below its user's camera and later returns it to the parent and pose it had.
 * moveCamera sets deviceEnabled, lets Begin or End choose parent and goal, and Move carries the
 * thing there, at once or through Travel; zooming and resetting set a new goal through MoveTo.
 * Colliders, layers and body are changed in Begin but restored in PutDown, which runs when the
 * thing has arrived and not when the user lets go. OnStart has to run first, as it fills thing,
 * the resting pose and the layers.
 */
namespace Qorvel;

/// <summary>Brings a thing before its user's eyes instead of taking them to it, and puts it back afterwards.</summary>
public class moveDeviceToCamera : attendedDevice
{
    /// <summary>Metres and degrees: what counts as being there.</summary>
    const float Near = .01f, Straight = .2f;
    /// <summary>Seconds that a thing may take longer than it should, and that its user walks without a sound afterwards.</summary>
    const float Patience = 1, Silence = .5f;

    /// <summary>The thing; by default this object.</summary>
    public SceneObject deviceGameObject;
    /// <summary>Metres; zooming changes it.</summary>
    public float distanceFromCamera;
    public float maxZoomDistance, minZoomDistance, zoomSpeed;
    /// <summary>It turns its front to the eyes.</summary>
    public bool rotateObjectOnCameraDirectionEnabled = true;
    /// <summary>Metres a second.</summary>
    public float cameraMovementSpeedThirdPerson = 2, cameraMovementSpeedFirstPerson = 1;
    /// <summary>The layer that the camera for such things sees.</summary>
    public string layerToExaminateDevices = "";
    public bool activateExaminateObjectSystem;
    public examineObjectSystem examineObjectManager;
    /// <summary>It lies about loose, and goes back to where it was taken up.</summary>
    public bool objectHasActiveRigidbody;
    public Body mainRigidbody;

    public Collider deviceTrigger;
    /// <summary>Nobody can use it again.</summary>
    public bool ignoreDeviceTriggerEnabled;
    public bool useListOfDisabledObjects;
    public List<SceneObject> disabledObjectList = [];
    /// <summary>Off meanwhile; buttons stay on to be pressed. Neither touches the character.</summary>
    public List<Collider> colliderListToDisable = [], colliderListButtons = [];

    public bool useBlurUIPanel;
    public bool disableInteractionTouchButtonOnUsingDevice = true, hideMouseCursorIfUsingGamepad;

    [RunTime] public bool ignoreDisablePlayerMeshResult;

    /// <summary>
    /// The layer that each part had at the start, to be given back by setLayerListState.
    /// </summary>
    readonly List<(SceneObject Part, int Layer)> layers = [];
    Transform thing, restParent;
    /// <summary>
    /// Both are local: restPlace to restParent, goal to whatever parent the thing has at the
    /// moment.
    /// </summary>
    Vector3 restPlace, goal;
    Quaternion restTurn, goalTurn;
    float distanceAtFirst;
    bool promptWasShown, previouslyActivated, keepsTurn, cursorWasVisible, isFrozen, wasKinematic, usedGravity;
    Routine moving;

    protected override void OnStart()
    {
        if (deviceGameObject == null) deviceGameObject = SceneObject;
        thing = deviceGameObject.Transform;
        RememberRest();
        // This has to come before the listed parts are switched off, since NoteLayers passes over
        // inactive ones and they would keep their layer before the camera.
        NoteLayers(thing);
        if (useListOfDisabledObjects)
            foreach (var part in disabledObjectList)
                part?.Active = false;
        distanceAtFirst = distanceFromCamera;
        if (activateExaminateObjectSystem && examineObjectManager == null) examineObjectManager = Get<examineObjectSystem>();
        if (objectHasActiveRigidbody && mainRigidbody == null) mainRigidbody = deviceGameObject.Get<Body>();
        // If the thing is another object, it alone goes with the camera and is switched off with
        // it, so it needs its own watcher.
        if (thing != Transform) deviceGameObject.Add(new Rescue { device = this });
    }

    public override void moveCamera(bool state)
    {
        // The user has vanished. Abandon puts the thing back, and the next line returns for want
        // of a character.
        if (character == null && deviceEnabled && !state) Abandon();
        if (character == null || thing is null || rig?.getMainCamera() is not { } camera) return;

        deviceEnabled = state;
        if (state) character.mainHeadBob?.stopAllHeadbobMovements();
        character.mainHeadBob?.playOrPauseHeadBob(!state);
        if (state) Begin(camera);
        else End();

        pause?.enableOrDisableDynamicElementsOnScreen(!state);
        ShowScreen(!state);
        // On the way back this is off, so the thing gets its resting turn again even if it wasn't
        // turned to the eyes.
        keepsTurn = state && !rotateObjectOnCameraDirectionEnabled;
        // Begin or End has to come first, as they set the parent and the goal.
        Move();
        // examineDevice flips its state, so it is called once for each way.
        if (activateExaminateObjectSystem) examineObjectManager?.examineDevice();
        ShowPointer(state);
        pause?.checkEnableOrDisableTouchZoneList(!state);
    }

    public void changeDeviceZoom(bool zoomIn)
    {
        if (thing is null) return;

        // True adds to the distance and false takes from it, by zoomSpeed metres a second.
        distanceFromCamera += Time.FrameTime * (zoomIn ? zoomSpeed : -zoomSpeed);
        // The lower limit is applied last, so it wins if the two cross.
        distanceFromCamera = MathF.Max(MathF.Min(distanceFromCamera, maxZoomDistance), minZoomDistance);
        // The present turn is given as the goal, so that zooming doesn't turn the thing.
        MoveTo(new(0, 0, distanceFromCamera), thing.LocalRotation);
    }

    public void resetRotation() => MoveTo(thing?.LocalPosition ?? default, Quaternion.Identity);
    public void resetRotationAndPosition() => MoveTo(new(0, 0, distanceAtFirst), Quaternion.Identity);
    public void setIgnoreDeviceTriggerEnabledState(bool state) => ignoreDeviceTriggerEnabled = state;

    /// <summary>Holds a loose thing still, or lets it go.</summary>
    public void setRigidbodyState(bool state)
    {
        // Freezing twice would store the frozen values as the body's own, and it would never be
        // let go.
        if (!objectHasActiveRigidbody || mainRigidbody == null || state == isFrozen) return;

        isFrozen = state;
        if (state) (wasKinematic, usedGravity) = (mainRigidbody.IsKinematic, mainRigidbody.UseGravity);
        (mainRigidbody.IsKinematic, mainRigidbody.UseGravity) = state ? (true, false) : (wasKinematic, usedGravity);
    }

    public void setColliderListState(bool state)
    {
        foreach (var part in colliderListToDisable)
        {
            if (part == null) continue;

            part.Enabled = state;
            Pass(part);
        }
        foreach (var button in colliderListButtons)
            if (button != null) Pass(button);
        // A thing that nobody may use again keeps its trigger off even when it is back.
        if (deviceTrigger != null) deviceTrigger.Enabled = state && !ignoreDeviceTriggerEnabled;

        void Pass(Collider part)
        {
            // This goes by deviceEnabled and not by state, so moveCamera has to set that first: in
            // use, the thing and the character pass through each other.
            if (controller.mainCollider != null) Physics.Ignore(controller.mainCollider, part, deviceEnabled);
        }
    }

    public void setLayerListState(bool state)
    {
        int examined = Layers.Find(layerToExaminateDevices);
        // If the layer's name isn't found, the parts keep their own.
        foreach (var (part, layer) in layers)
            if (part != null) part.Layer = state || examined < 0 ? layer : examined;
    }

    void RememberRest()
    {
        restParent = thing.Parent;
        restPlace = thing.LocalPosition;
        restTurn = thing.LocalRotation;
    }

    void NoteLayers(Transform part)
    {
        // Whatever hangs below an inactive part is left out too.
        if (!part.SceneObject.Active) return;

        layers.Add((part.SceneObject, part.SceneObject.Layer));
        foreach (var child in part.Children) NoteLayers(child);
    }

    protected override void Abandon()
    {
        // There is no user to travel away from, so the thing is put back at once.
        StopRoutine(ref moving);
        deviceEnabled = false;
        // A destroyed parent equals null without being null; this passes a real null, and the
        // thing then has no parent.
        thing.SetParent(restParent == null ? null : restParent);
        thing.SetLocalPose(restPlace, restTurn);
        PutDown();
        if (activateExaminateObjectSystem) examineObjectManager?.examineDevice();
    }

    void Begin(Camera camera)
    {
        controller.stopRun();
        TakeCharacter();
        if (hideMouseCursorIfUsingGamepad && pause != null && pause.isUsingGamepad())
        {
            cursorWasVisible = menuPause.isCursorVisible();
            menuPause.setCursorVisibleState(false);
        }
        promptWasShown = finder?.iconButtonCanBeShown ?? false;
        if (disableInteractionTouchButtonOnUsingDevice) finder?.setIconButtonCanBeShownState(false);

        // The zoom of the last time is forgotten.
        distanceFromCamera = distanceAtFirst;
        // A body still frozen is on its way back, and its present place is not where it lay. Then
        // the older resting place is kept.
        if (objectHasActiveRigidbody && !isFrozen)
        {
            Qorvel_Utils.checkDropObject(deviceGameObject);
            thing.SetParent(null);
            // This comes after the parent is taken off, so the place is one in the world, and
            // before the camera becomes the parent.
            RememberRest();
        }
        setRigidbodyState(true);
        thing.SetParent(camera.Transform);
        (goal, goalTurn) = (new(0, 0, distanceFromCamera), Quaternion.Identity);
        setColliderListState(false);
        setLayerListState(false);
        finder?.setExamineteDevicesCameraState(true, useBlurUIPanel);
        previouslyActivated = true;
        if (!useBlurUIPanel) return;

        ShowPicture(true);
        pause?.changeBlurUIPanelValue(true, finder?.examineObjectBlurPanelParent, true);
    }

    void End()
    {
        GiveCharacterBack(Silence);
        if (hideMouseCursorIfUsingGamepad && pause != null && pause.isUsingGamepad()) menuPause.setCursorVisibleState(cursorWasVisible);
        // Without an earlier Begin, promptWasShown holds nothing worth restoring.
        if (previouslyActivated) finder?.setIconButtonCanBeShownState(promptWasShown);
        (goal, goalTurn) = (restPlace, restTurn);
        // Only the parent changes here; the thing then travels to its resting pose, still without
        // colliders until PutDown.
        thing.SetParent(restParent == null ? null : restParent);
        finder?.checkIfRemoveDeviceFromList();
        if (useBlurUIPanel) pause?.changeBlurUIPanelValue(false, null, true);
    }

    void MoveTo(Vector3 place, Quaternion turn)
    {
        if (thing is null) return;

        (goal, goalTurn) = (place, turn);
        StartRoutine(ref moving, Travel());
    }

    void Move()
    {
        if (smoothCameraMovement)
        {
            StartRoutine(ref moving, Travel());
            return;
        }

        StopRoutine(ref moving);
        thing.SetLocalPose(goal, keepsTurn ? thing.LocalRotation : goalTurn);
        if (!deviceEnabled) PutDown();
    }

    /// <summary>It is back in its place.</summary>
    void PutDown()
    {
        // deviceEnabled has to be off by now, or the character would go on passing through the
        // thing.
        setColliderListState(true);
        setLayerListState(true);
        finder?.setExamineteDevicesCameraState(false, useBlurUIPanel);
        setRigidbodyState(false);
        if (useBlurUIPanel) ShowPicture(false);
    }

    void ShowPicture(bool state)
    {
        if (finder?.examineObjectRenderTexturePanel is { } panel) panel.Active = state;
    }

    IEnumerator<Wait> Travel()
    {
        var (from, fromTurn) = (thing.LocalPosition, thing.LocalRotation);
        float speed = controller?.isPlayerOnFirstPerson() == true ? cameraMovementSpeedFirstPerson : cameraMovementSpeedThirdPerson;
        // The fixed way takes at most 1000 seconds, as its speed counts as no less than .001.
        // Otherwise it is distance by speed, and a speed of 0 gives 0 seconds, which means at
        // once.
        float seconds = useFixedLerpMovement ? 1 / MathF.Max(fixedLerpMovementSpeed, 1e-3f) : speed > 0 ? Vector3.Distance(from, goal) / speed : 0;
        float share = 0, passed = 0;
        // The fixed way ends when share is 1. The other ends once the thing is near and straight
        // enough, or when Patience has run out.
        do
        {
            // at once: whoever holds the key for coming nearer begins anew in each frame
            passed += Time.FrameTime;
            share = seconds > 0 ? MathF.Min(share + Time.FrameTime / seconds, 1) : 1;
            bool fromStart = useFixedLerpMovement;
            // The fixed way goes evenly from the start. The other goes on from where the thing is
            // with a growing share: with .5 seconds and frames of .1, the shares .2, .4 and .6
            // leave .8, .48 and .192 of the way.
            thing.LocalPosition = Vector3.Lerp(fromStart ? from : thing.LocalPosition, goal, share);
            if (!keepsTurn) thing.LocalRotation = Quaternion.Slerp(fromStart ? fromTurn : thing.LocalRotation, goalTurn, share);
            yield return Wait.Frame;
        }
        while (useFixedLerpMovement ? share < 1 : !IsThere() && passed < seconds + Patience);
        // A thing that has arrived before the eyes stays held; only one that is home is put down.
        if (!deviceEnabled) PutDown();
    }

    /// <summary>Brings the thing back before its user vanishes, with all that hangs before his eyes.</summary>
    sealed class Rescue : Behaviour
    {
        public moveDeviceToCamera device;

        protected override void OnDisable()
        {
            // On its way back deviceEnabled is already off, and nothing is released a second time.
            if (device.deviceEnabled) device.Release();
        }
    }

    /// <summary>
    /// With keepsTurn the turn is never changed, so waiting for it could last until Patience runs
    /// out.
    /// </summary>
    bool IsThere() => Vector3.Distance(thing.LocalPosition, goal) < Near && (keepsTurn || Quaternion.Angle(thing.LocalRotation, goalTurn) < Straight);
}
