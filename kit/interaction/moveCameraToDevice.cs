/*
 * Lends the user's camera to a point of view by changing its parent. moveCamera(true) runs Begin,
 * which takes hold of the character, records the camera's parent and hangs it below
 * cameraPosition; moveCamera(false) runs End, which undoes this. Either way MoveEyes then brings
 * the camera to local zero, at once or through Travel, which means the point of view on the way in
 * and its old place on the way back. A user has to be set before moveCamera, or it does nothing.
 * deviceEnabled and cameraParent tell whether the device is in use and whether it has the camera.
 */
namespace Qorvel;

/// <summary>Takes its user's camera to a point of view of its own, and back. Meanwhile the character stands still.</summary>
public class moveCameraToDevice : attendedDevice
{
    /// <summary>
    /// When off, the camera stays where it is, but the character is still held and the screen still
    /// changes.
    /// </summary>
    public bool cameraMovementActive = true;
    /// <summary>The point of view; by default this object.</summary>
    public SceneObject cameraPosition;
    /// <summary>Metres a second.</summary>
    public float cameraMovementSpeedThirdPerson = 1, cameraMovementSpeedFirstPerson = .2f;
    /// <summary>Another one takes care of the character.</summary>
    public bool secondMoveCameraToDevice;
    /// <summary>
    /// Makes moveCamera do nothing, except clean up after a user who has vanished.
    /// </summary>
    public bool ignoreMoveCameraFunctionEnabled;

    public bool unlockCursor = true, ignoreHideCursorOnClick;

    public bool enablePlayerMeshGameObjectIfFirstPersonActive;
    /// <summary>Those who look out of their body only turn their eyes.</summary>
    public bool ignoreCameraPositionAdjusmentOnFBA;

    /// <summary>Hides the weapon that is held before the eyes.</summary>
    public bool disableWeaponsCamera;
    public bool ignoreMeleeWeaponCheck, carryWeaponOnLowerPositionActive;

    public bool setPlayerCameraRotationOnExit;
    /// <summary>
    /// The camera transform gives the direction, the pivot the tilt. Both of a pair have to be set
    /// for LookAsTold to act.
    /// </summary>
    public Transform playerPivotTransformThirdPerson, playerCameraTransformThirdPerson, playerPivotTransformFirstPerson, playerCameraTransformFirstPerson;
    public bool alignPlayerWithCameraPositionOnStartUseDevice, alignPlayerWithCameraPositionOnStopUseDevice;
    public bool alignPlayerWithCameraRotationOnStartUseDevice, alignPlayerWithCameraRotationOnStopUseDevice;
    /// <summary>Where the character goes instead of below the point of view.</summary>
    public Transform customAlignPlayerTransform;
    public bool resetPlayerCameraDirection;
    /// <summary>Whoever comes back from it looks at this.</summary>
    public Transform turnsUserTo;

    public bool disableTouchControls, disableAllDynamicUIElements = true, disableInteractionTouchButtonOnUsingDevice;

    /// <summary>
    /// The camera's parent before it was borrowed, and null while none is borrowed.
    /// </summary>
    Transform cameraParent;
    bool movingCamera, promptWasShown;
    Routine cameraState, headTrackTargetCoroutine;

    protected override bool FreesMouse => unlockCursor;

    public bool isCameraMoving() => movingCamera;
    public void hasSecondMoveCameraToDevice() => secondMoveCameraToDevice = true;
    public void setCurrentPlayerUseDeviceButtonEnabledState(bool state) => finder?.setUseDeviceButtonEnabledState(state, this);

    /// <summary>Leaves the camera where it is on its way.</summary>
    public void stopMovement()
    {
        // With deviceEnabled off, a later moveCamera(false) is dropped unless
        // secondMoveCameraToDevice is set.
        StopRoutine(ref cameraState);
        deviceEnabled = movingCamera = false;
        if (secondMoveCameraToDevice) cameraParent = null;
    }

    public void enableFreeInteractionState() => LowerWeapon(true);
    public void disableFreeInteractionState() => LowerWeapon(false);

    public override void moveCamera(bool state)
    {
        // The user has vanished in the middle of it. Abandon cleans up, and the next line then
        // returns, as there is no character to give anything back to.
        if (character == null && deviceEnabled && !state) Abandon();
        // A repeated call is dropped, because a second Begin would note the prompt as hidden after
        // the first had hidden it, and End would then leave it so. A second device lets repeats
        // through.
        if (ignoreMoveCameraFunctionEnabled || character == null || state == deviceEnabled && !secondMoveCameraToDevice) return;

        deviceEnabled = state;
        if (state) character.mainHeadBob?.stopAllHeadbobMovements();
        character.mainHeadBob?.playOrPauseHeadBob(!state);
        // Begin, End and MoveEyes use cameraPosition, so the default has to be filled in before
        // them.
        if (cameraPosition == null) cameraPosition = SceneObject;
        if (state) Begin();
        else End();

        if (disableAllDynamicUIElements) pause?.enableOrDisableDynamicElementsOnScreen(!state);
        ShowScreen(!state);
        if (disableTouchControls && pause != null && pause.isUsingTouchControls()) pause.enableOrDisableTouchControls(!state);
        // This comes after Begin or End, since they change the parent that local zero is measured
        // from.
        if (cameraMovementActive) MoveEyes(state);
        if (unlockCursor)
        {
            ShowPointer(state);
            if (ignoreHideCursorOnClick) pause?.setIgnoreHideCursorOnClickActiveState(state);
        }
        pause?.checkEnableOrDisableTouchZoneList(!state);
    }

    protected override void Abandon()
    {
        stopMovement();
        // Otherwise Begin would take the next user's camera for one that is already borrowed, and
        // not hang it here.
        cameraParent = null;
        // his eyes would go on seeing
        foreach (var part in (Transform[])[rig?.getMainCamera()?.Transform, character?.mainHeadTrack?.headTrackTargeTransform])
            if (part != null && part.IsBelow(Transform)) part.SceneObject.Destroy();
    }

    void Begin()
    {
        rig.checkResetLeanState(true);
        rig.removeLeanRotationFromPivotCameraTransform();
        rig.updateFBAPivotCameraTransformValuesToMainPivotCameraTransform();
        controller.stopRun();
        // A second device leaves the character and his weapon camera alone here, and so in End
        // too.
        if (!secondMoveCameraToDevice)
        {
            TakeCharacter();
            ShowWeaponBeforeEyes(false);
        }
        if (!ignoreMeleeWeaponCheck) character.mainGrabObjects?.checkToDropObjectIfNotPhysicalWeaponElseKeepWeapon();

        // Read before the next line may hide the prompt, so that End can bring back what was
        // there.
        promptWasShown = finder?.iconButtonCanBeShown ?? false;
        if (disableInteractionTouchButtonOnUsingDevice) finder?.setIconButtonCanBeShownState(false);
        // A camera that is already borrowed keeps its recorded parent; noting it again would make
        // cameraPosition the place it returns to.
        if (cameraMovementActive && cameraParent == null && rig.getMainCamera() is { } camera)
        {
            cameraParent = camera.Transform.Parent;
            camera.Transform.SetParent(cameraPosition.Transform);
        }

        var place = customAlignPlayerTransform ?? cameraPosition.Transform;
        if (alignPlayerWithCameraPositionOnStartUseDevice) Place(place.Position);
        if (alignPlayerWithCameraRotationOnStartUseDevice) Turn(place);
        // This comes after Turn, so where both are set the direction towards this point wins.
        if (turnsUserTo != null) TurnTo(turnsUserTo.Position);
        if (!resetPlayerCameraDirection) return;

        // The stored look angle and the pivot's rotation are cleared together, so that they agree.
        rig.setLookAngleValue(Vector2.Zero);
        rig.resetCurrentCameraStateAtOnce();
        rig.getPivotCameraTransform().LocalRotation = Quaternion.Identity;
    }

    void End()
    {
        if (setPlayerCameraRotationOnExit) LookAsTold();
        if (!secondMoveCameraToDevice)
        {
            ShowWeaponBeforeEyes(true);
            GiveCharacterBack();
        }
        if (cameraMovementActive && cameraParent != null)
        {
            var camera = rig.getMainCamera().Transform;
            var place = customAlignPlayerTransform ?? cameraPosition.Transform;
            if (alignPlayerWithCameraPositionOnStopUseDevice)
            {
                var own = controller.playerTransform;
                var offset = own.ToLocalPoint(camera.Position);
                // Without a custom place he goes below the camera: if it is .5 to his right, 2
                // ahead and 1.6 up, he moves .5 right and 2 forward, and the height is left out.
                Place(customAlignPlayerTransform != null ? place.Position : own.Position + own.Right * offset.X + own.Forward * offset.Z);
            }
            if (alignPlayerWithCameraRotationOnStopUseDevice) Turn(place);
            // the first one may have taken it home already
            if (!secondMoveCameraToDevice || camera.Parent == cameraPosition.Transform) camera.SetParent(cameraParent);
            cameraParent = null;
        }
        finder?.setIconButtonCanBeShownState(promptWasShown);
        finder?.checkIfRemoveDeviceFromList();
    }

    void ShowWeaponBeforeEyes(bool state)
    {
        // Hiding needs a weapon held in first person, showing doesn't, so a change of weapon or
        // view in between can't leave its camera off.
        if (disableWeaponsCamera && weapons?.weaponsCamera is { } camera && (state || weapons.carryingWeaponInFirstPerson)) camera.SceneObject.Active = state;
    }

    protected override void ShowBody(bool state)
    {
        base.ShowBody(state);
        // In first person the mesh goes the opposite way to state. For someone who looks out of
        // his body this happens only with ignoreFBAActiveIfDisablePlayerMesh.
        if (enablePlayerMeshGameObjectIfFirstPersonActive && firstPersonActive && (!LooksOutOfBody || ignoreFBAActiveIfDisablePlayerMesh))
            controller.setCharacterMeshGameObjectState(!state);
    }

    void Place(Vector3 position)
    {
        var own = controller.playerTransform;
        // He keeps his own height, or a point of view at 1.6 m would lift him off the ground. The
        // camera's root then follows him.
        own.Position = position.WithY(own.Position.Y);
        rig.playerCameraTransform.Position = own.Position;
    }

    void Turn(Transform like)
    {
        var own = controller.playerTransform;
        // Only the heading is taken over, so that a point of view that looks down doesn't tip him
        // over.
        own.Angles = own.Angles.WithY(like.Angles.Y);
        rig.playerCameraTransform.Rotation = own.Rotation;
    }

    void TurnTo(Vector3 point)
    {
        var own = controller.playerTransform;
        var way = (point - own.Position).OnPlane(own.Up);
        // The length is squared, so this stops at less than .1 m, where there is hardly a
        // direction to look in.
        if (way.LengthSquared() < .01f) return;

        own.Rotation = Quaternion.Look(way, own.Up);
        // A locked camera keeps its own direction while the body turns.
        if (!controller.lockedCameraActive) rig.playerCameraTransform.Rotation = own.Rotation;
    }

    void LookAsTold()
    {
        var (yaw, pitch) = controller.isPlayerOnFirstPerson()
            ? (playerCameraTransformFirstPerson, playerPivotTransformFirstPerson) : (playerCameraTransformThirdPerson, playerPivotTransformThirdPerson);
        if (yaw == null || pitch == null) return;

        rig.playerCameraTransform.Angles = yaw.Angles;
        rig.getPivotCameraTransform().LocalAngles = pitch.LocalAngles;
        float down = pitch.LocalAngles.X;
        // Angles above 180 become negative, because the look angle is counted from the horizon:
        // 350 gives -10, and 20 stays 20.
        rig.setLookAngleValue(new(0, down > 180 ? down - 360 : down));
    }

    void MoveEyes(bool state)
    {
        if (rig.getMainCamera() is not { } camera) return;

        var gaze = character.mainHeadTrack is { useHeadTrackTarget: true, headTrackTargeTransform: { } target } ? target : null;
        // The target that the head looks at moves along with the camera, and back to its own
        // parent afterwards.
        gaze?.SetParent(state ? cameraPosition.Transform : character.mainHeadTrack.getHeadTrackTargetParent());
        // Below the point of view its place is zero; at home it is the place that the head track
        // remembers.
        var gazeGoal = state || gaze is null ? Vector3.Zero : character.mainHeadTrack.getOriginalHeadTrackTargetPosition();
        if (smoothCameraMovement)
        {
            StartRoutine(ref cameraState, Travel(camera.Transform, Vector3.Zero, isCamera: true));
            if (gaze is not null) StartRoutine(ref headTrackTargetCoroutine, Travel(gaze, gazeGoal, isCamera: false));
            return;
        }

        // A routine still under way would overwrite the pose set below.
        StopRoutine(ref cameraState);
        StopRoutine(ref headTrackTargetCoroutine);
        // A routine that is stopped never reaches its last line, so the flag is cleared here.
        movingCamera = false;
        camera.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        gaze?.SetLocalPose(gazeGoal, gaze.LocalRotation);
    }

    /// <summary>To a place below its parent.</summary>
    IEnumerator<Wait> Travel(Transform what, Vector3 goal, bool isCamera)
    {
        if (isCamera) movingCamera = true;
        bool onlyTurns = isCamera && ignoreCameraPositionAdjusmentOnFBA && LooksOutOfBody;
        var (from, fromTurn) = (what.LocalPosition, what.LocalRotation);
        float speed = rig.isFirstPersonActive() ? cameraMovementSpeedFirstPerson : cameraMovementSpeedThirdPerson;
        // The fixed way takes the same time for any distance, 1 / fixedLerpMovementSpeed.
        // Otherwise distance counts: .5 m at 1 m a second takes half a second. With no distance
        // the loop is skipped and the last pose is set at once.
        float seconds = useFixedLerpMovement ? 1 / fixedLerpMovementSpeed : Vector3.Distance(from, goal) / speed;
        for (float passed = 0; passed < seconds;)
        {
            yield return Wait.Frame;
            passed += Time.FrameTime;
            // The last frame mostly overshoots; the limit keeps the thing from going past its
            // goal.
            float share = Math.Min(passed / seconds, 1);
            what.SetLocalPose(onlyTurns ? from : Vector3.Lerp(from, goal, share), Quaternion.Slerp(fromTurn, Quaternion.Identity, share));
        }
        what.SetLocalPose(onlyTurns ? from : goal, Quaternion.Identity);
        if (isCamera) movingCamera = false;
    }

    void LowerWeapon(bool state)
    {
        // enableFreeInteractionState and disableFreeInteractionState both end here, and do nothing
        // without this option or without a user.
        if (!carryWeaponOnLowerPositionActive || character == null) return;

        if (weapons != null) weapons.carryWeaponInLowerPositionActive = state;
        character.mainGrabObjects?.enableOrDisableGeneralCursorFromExternalComponent(!state);
    }
}
