/*
 * Carries the main camera between the free rig and the locked views that a scene describes in
 * cameraAxis records. setCameraToFreeOrLocked is the way in: Lock copies the record's transforms
 * to the rig, switches the camera type, hangs the camera on its new place and tells the
 * controller, weapons and vehicle, while Free undoes this. The camera then glides home in
 * lockedCameraMovement or is put there at once. currentLockedCameraAxisInfo is the view asked for
 * and previousLockedCameraAxisInfo the one last entered, and much of the order of steps depends on
 * when the second is overwritten. ToggleView leaves and re-enters a view through the same two
 * methods.
 */
namespace Qorvel;

/// <summary>From the free camera to a view of the scene's, from one to the next, and back.</summary>
public partial class playerCamera
{
    /// <summary>In whose name he can't move until he is there.</summary>
    const string LineKeeper = "way onto the line";

    /// <summary>
    /// Copied from the view by Lock, and read by Follow to hold the axis at the record's own
    /// transform.
    /// </summary>
    [RunTime] public bool followFixedCameraPosition;
    /// <summary>The camera glides into such a view, or out of it.</summary>
    [RunTime] public bool lockedCameraMoving;
    [RunTime] public bool previouslyOnFreeCamera;
    /// <summary>He looked out of his own eyes, and will again.</summary>
    [RunTime] public bool previouslyInFirstPerson;
    /// <summary>
    /// The state that the free camera comes back to. GiveToVehicle and GiveToRig have to read it
    /// before they reset it.
    /// </summary>
    [RunTime] public string previousFreeCameraStateName = "";
    /// <summary>The player has left the view by key, and finds it again by key.</summary>
    [RunTime] public bool temporalCameraViewToLockedCameraActive, activatingLockedCameraByInputActive;
    [RunTime] public Transform putCameraOutsideOfPivotTransform;

    /// <summary>In this view he goes where one clicks.</summary>
    public bool AsksForClicks => usingPlayerNavMeshPreviously;

    /// <summary>
    /// What the last view switched on. GiveFreeCamera turns off just that, and ChooseWorld uses the
    /// first to act only on a change.
    /// </summary>
    bool usingPlayerNavMeshPreviously, usingSetTransparentSurfacesPreviously;
    Routine lockedCameraCoroutine, fixPlayerZPositionCoroutine;
    /// <summary>
    /// True while the walk holds the character under LineKeeper, so that StopWalkToLine gives back
    /// only what was taken.
    /// </summary>
    bool walksToLine;

    public bool isTemporalCameraViewToLockedCameraActive() => temporalCameraViewToLockedCameraActive;

    /// <summary>Where the camera hangs while nobody has borrowed it.</summary>
    internal Transform HomeOfCamera => cameraCurrentlyLocked && !isCameraTypeFree() && lockedCameraPosition != null
        ? currentLockedCameraAxisInfo is { putCameraOutsideOfPivot: true } && putCameraOutsideOfPivotTransform != null
            ? putCameraOutsideOfPivotTransform : lockedCameraPosition
        : mainCameraParent;

    /// <param name="cameraInfo">The view that begins, or the one at whose place the free camera comes back.</param>
    public void setCameraToFreeOrLocked(typeOfCamera state, lockedCameraSystem.cameraAxis cameraInfo)
    {
        // Freeing the camera needs a record too, as its speed and direction shape the way back.
        if (cameraInfo == null || usedByAI || playerControllerManager is null || getMainCamera() == null) return;

        MakeLockedParts();
        if (state == typeOfCamera.locked) Lock(cameraInfo);
        else if (state == typeOfCamera.free) Free(cameraInfo);
    }

    void Lock(lockedCameraSystem.cameraAxis view)
    {
        // Noted even while the player has left the view by key. A view asked for meanwhile doesn't
        // take the camera, but ToggleView enters it later.
        currentLockedCameraAxisInfo = view;
        if (temporalCameraViewToLockedCameraActive) return;

        (currentLockedCameraAxisTransform, followFixedCameraPosition) = (view.axis, view.followFixedCameraPosition);
        // Asking again for the view that is already on ends here, without a glide or events. A
        // record lacking its axis or camera position can't be copied to the rig.
        if (view == previousLockedCameraAxisInfo || view.axis == null || view.cameraPosition == null) return;

        // Kept aside because the field is overwritten below, while the old view's exit event is
        // still to be called.
        var last = previousLockedCameraAxisInfo;
        stopRotateLockedCameraFixedRotationAmount();
        if (isCameraTypeFree()) LeaveFreeCamera();
        // from here on his directions rest until he lets go of the stick
        lockedCameraCanFollow = false;
        // Taken off the rig before the rig moves, so the camera stays where it was and the glide
        // can start from there.
        mainCamera.Transform.SetParent(null);
        PutWhereViewIs(view);

        ChooseWorld(view);
        previouslyOnFreeCamera = isCameraTypeFree();
        // Changes only after the line above has noted what it was. HomeOfCamera needs it as well,
        // or it would still answer with the free rig's parent.
        cameraType = typeOfCamera.locked;
        if (last != null) ForgetHand(last);

        if (view.putCameraOutsideOfPivot)
        {
            putCameraOutsideOfPivotTransform ??= Below(lockedCameraElementsParent, "Put Camera Outside Of Pivot Transform");
            // Takes its pose from lockedCameraPosition, so it has to wait until PutWhereViewIs has
            // placed that.
            putCameraOutsideOfPivotTransform.SetPose(lockedCameraPosition.Position, lockedCameraPosition.Rotation);
        }
        // What is now left between the camera and its new parent is the way that
        // lockedCameraMovement closes.
        mainCamera.Transform.SetParent(HomeOfCamera);
        LookFrom(mainCameraTransform);
        if (view.smoothCameraTransition && view.cameraTransitionSpeed > 0) lockedCameraMovement(true);
        else
        {
            // A glide left from an earlier change would go on pulling at the camera after it has
            // been put in place.
            stopLockedCameraMovementCoroutine();
            resetMainCameraLocalPositionRotation();
            lockedCameraChanged = true;
        }
        playerControllerManager.setLockedCameraState(true, view.useTankControls, view.useRelativeMovementToLockedCamera, view.playerCanMoveOnAimInTankMode);
        weaponsManager?.setLockedCameraActiveState(true);
        // Has to run before the record of the last view is overwritten, since it undoes that
        // view's root motion.
        TellController(view);
        if (last != null) callLockedCameraEventOnExit(last);
        // Stands between the two events: during the exit event the field still names the old view,
        // and during the enter event it names the new one.
        previousLockedCameraAxisInfo = view;
        callLockedCameraEventOnEnter(view);

        setTransparentSurfacesManager?.setCheckSurfaceActiveState(view.useTransparetSurfaceSystem);
        usingSetTransparentSurfacesPreviously = view.useTransparetSurfaceSystem;
        if (previousFreeCameraStateName == "")
        {
            previousFreeCameraStateName = defaultThirdPersonStateName;
            setCameraState(defaultLockedCameraStateName);
            resetCurrentCameraStateAtOnce();
            configureCameraAndPivotPositionAtOnce();
        }
        // The field of view changes along with the glide, or at once if there is none.
        SeeAsWideAsView(!lockedCameraMoving);
        enableOrDisableMainCameraReticle(false);
        // Limits set earlier otherwise hold in the new view too.
        if (view.disablePreviousCameraLimitSystem) useCameraLimit = false;
        headBobManager?.setCameraTypeFreeState(false);
        // whoever aims goes on with it, and his mark finds a place in the new picture
        setLookDirection = lockedCameraRotationInputToggleActive = useMouseInputToRotateCameraHorizontally = false;

        TellVehicle();
    }

    void LookFrom(Transform eyes)
    {
        lookTransform.SetParent(eyes);
        lookTransform.SetLocalPose(default, Quaternion.Identity);
    }

    void LeaveFreeCamera()
    {
        previousLockedCameraAxisTransform = mainCamera.Transform;
        TakeDirections(mainCamera.Transform);
        // Cleared before LeaveHeadForView, which sets it again if he is looking out of his own
        // eyes.
        previouslyInFirstPerson = false;
        LeaveHeadForView();
        headBobManager?.stopAllHeadbobMovements();
        stopShakeCamera();
        cameraCurrentlyLocked = true;
    }

    /// <summary>A body that isn't looked out of is seen from outside. Whoever drives does so when he gets out.</summary>
    void LeaveHeadForView()
    {
        if (driving || !firstPersonActive && !fullBodyAwarenessActive) return;

        previouslyInFirstPerson = true;
        changeCameraView();
        // On the way into a view the type is still free here, and Lock deals with the state itself
        // further on. The rest is for a call made when a view is already on.
        if (isCameraTypeFree()) return;

        setCameraState(defaultLockedCameraStateName);
        resetCurrentCameraStateAtOnce();
        configureCameraAndPivotPositionAtOnce();
    }

    /// <summary>Copies the record's transforms to the rig's own.</summary>
    void PutWhereViewIs(lockedCameraSystem.cameraAxis view)
    {
        // the yaw of an axis is measured from what it hangs on
        var above = view.lockedCameraPivot != null ? view.lockedCameraPivot : view.axis.Parent;
        // A record without a pivot uses whatever its axis hangs on. If that is missing too, the
        // pivot goes to the origin without a turn, and the axis's local pose counts from there.
        lockedCameraPivot.SetPose(above?.Position ?? default, above?.Rotation ?? Quaternion.Identity);
        lockedCameraAxis.SetLocalPose(view.axis.LocalPosition, view.axis.LocalRotation);
        // The local pose fits only if the record's camera position hangs directly on its axis.
        // Otherwise its pose in the scene is copied.
        if (view.cameraPosition.Parent == view.axis) lockedCameraPosition.SetLocalPose(view.cameraPosition.LocalPosition, view.cameraPosition.LocalRotation);
        else lockedCameraPosition.SetPose(view.cameraPosition.Position, view.cameraPosition.Rotation);

        // getPositionToLimit starts from this transform, so it has to stand at the target before
        // the call below.
        playerCameraTransform.Position = targetToFollow.Position;
        // Without this, offsets and speeds from the last view would push the new one during its
        // first steps.
        horizontalOffsetOnSide = horizontalOffsetOnSideOnMoving = verticalOffsetOnMove = default;
        lockedCameraFollowPlayerPositionVelocity = default;
        newVerticalPositionVelocity = newHorizontalPositionVelocity = 0;
        lockedCameraZoomMovingCameraValue = 0;
        using2_5ViewActive = view.use2_5dView;
        useTopDownView = view.useTopDownView;
        // Needs the two view flags and the axis above. It is called even if the point isn't used,
        // because it also rebuilds the box that the character pushes.
        var point = getPositionToLimit(false);
        // The pivot starts at its goal only for a view without transition or one re-entered by
        // key. Otherwise it starts at the record's place and following brings it over.
        if (view.followPlayerPosition && (view.useZeroCameraTransition || activatingLockedCameraByInputActive))
            lockedCameraPivot.Position = view.useWaypoints ? PointOnTrack(view) : point;
        // The separately smoothed coordinates start where the pivot stands, so it doesn't jump
        // back to where the last view left them.
        newVerticalPosition = lockedCameraPivot.Position.Y;
        newHorizontalPosition = view.moveInXAxisOn2_5d ? lockedCameraPivot.Position.X : lockedCameraPivot.Position.Z;
        if (view.lookAtPlayerPosition) LookAtPlayer(1);
    }

    /// <summary>All three dimensions, or a line.</summary>
    void ChooseWorld(lockedCameraSystem.cameraAxis view)
    {
        playerControllerManager.set3dOr2_5dWorldType(!view.use2_5dView);
        setMoveInXAxisOn2_5dState(view.use2_5dView && view.moveInXAxisOn2_5d);
        horizontalCameraLimitActiveOnGround = !view.use2_5dView;
        PlaceAimFrame(view);
        if (view.use2_5dView)
        {
            // The plane of the line he walks on. It has to be set before the walk below starts,
            // which takes its depth from here.
            originalLockedCameraPivotPosition = view.lockedCameraPivot != null ? view.originalLockedCameraPivotPosition : view.axis.Position;
            if (view.useDefaultZValue2_5d) movePlayerToDefaultHorizontalValue2_5d();
        }
        else StopWalkToLine();
        if (!view.useTopDownView) setLookAtTargetState(false, null);

        // The navigation is switched only when the wish changes. Steps that every view needs
        // belong above this line.
        if (view.usePointAndClickSystem == usingPlayerNavMeshPreviously) return;

        usingPlayerNavMeshPreviously = view.usePointAndClickSystem;
        mainPlayerNavMeshSystem?.setPlayerNavMeshEnabledState(view.usePointAndClickSystem);
    }

    void TellController(lockedCameraSystem.cameraAxis view)
    {
        var who = playerControllerManager;
        // The last view's root motion is undone first, so that the new view's own setting isn't
        // overwritten by it.
        if (previousLockedCameraAxisInfo is { changeRootMotionActive: true }) who.setOriginalUseRootMotionActiveState();
        if (view.changeRootMotionActive) who.useRootMotionActive = view.useRootMotionActive;
        if (view.setDeactivateRootMotionOnStrafeActiveOnLockedViewValue)
            who.setDeactivateRootMotionOnStrafeActiveOnLockedViewState(view.deactivateRootMotionOnStrafeActiveOnLockedView);
        if (view.setCanMoveWhileAimLockedCameraState) who.setCanMoveWhileAimLockedCameraValue(view.canMoveWhileAimLockedCamera);
    }

    void Free(lockedCameraSystem.cameraAxis view)
    {
        // ToggleView sets this again after the call. Any other way to the free camera ends the
        // player's temporary leave.
        temporalCameraViewToLockedCameraActive = false;
        currentLockedCameraAxisInfo = view;
        // Only a camera that is locked has something to hand back. What follows runs for a free
        // one too and stops a walk still under way.
        if (!isCameraTypeFree()) GiveFreeCamera(view);
        setMoveInXAxisOn2_5dState(false);
        playerControllerManager.set3dOr2_5dWorldType(true);
        using2_5ViewActive = useTopDownView = false;
        horizontalCameraLimitActiveOnGround = true;
        StopWalkToLine();
        TellVehicle();
    }

    void TellVehicle()
    {
        if (driving) applyDamage.getVehicleHUDManager(playerControllerManager.currentVehicle)?.vehicleCameraManager?.AskDriver();
    }

    void GiveFreeCamera(lockedCameraSystem.cameraAxis view)
    {
        // Needed to the end, as the field is emptied before the events are called.
        var last = previousLockedCameraAxisInfo;
        stopRotateLockedCameraFixedRotationAmount();
        stopLockedCameraMovementCoroutine();
        setLookAtTargetState(false, null);
        setCurrentLockedCameraCursor(null);
        smoothGo = smoothReturn = false;
        previousLockedCameraAxisTransform = null;
        // from here on all others take it for free, so that states and fields of view hold
        (cameraType, cameraCurrentlyLocked) = (typeOfCamera.free, false);

        // his directions hold until the stick is let go
        playerControllerManager.setLockedCameraState(false, false, false, true);
        weaponsManager?.setLockedCameraActiveState(false);
        headBobManager?.setCameraTypeFreeState(true);
        LookFrom(mainCamera.Transform);
        if (driving) GiveToVehicle();
        else GiveToRig(view);

        // Asks the two flags before the next lines clear them.
        if (usingPlayerNavMeshPreviously) mainPlayerNavMeshSystem?.setPlayerNavMeshEnabledState(false);
        if (usingSetTransparentSurfacesPreviously) setTransparentSurfacesManager?.setCheckSurfaceActiveState(false);
        usingPlayerNavMeshPreviously = usingSetTransparentSurfacesPreviously = useCameraLimit = usingLockedZoomOn = false;
        if (last is { changeRootMotionActive: true }) playerControllerManager.setOriginalUseRootMotionActiveState();
        playerControllerManager.setDeactivateRootMotionOnStrafeActiveOnLockedViewState(false);
        playerControllerManager.setOriginalCanMoveWhileAimLockedCameraValue();
        enableOrDisableMainCameraReticle(true);
        lockedCameraZoomMovingCameraValue = 0;

        // Emptied only after GiveToRig, which compares with it. Once it is empty, Lock can enter
        // the same view again.
        previousLockedCameraAxisInfo = null;
        // Only when the free camera comes back at another view's place does that view get an enter
        // event. Here it comes before the exit of the one left, unlike in Lock.
        if (view != last) callLockedCameraEventOnEnter(view);
        if (last != null) callLockedCameraEventOnExit(last);
    }

    void GiveToVehicle()
    {
        var vehicle = applyDamage.getVehicleHUDManager(playerControllerManager.currentVehicle);
        // A vehicle that isn't found counts as not driven by him, so he gets the passenger's state
        // and the camera goes to his own rig without a glide.
        bool drives = vehicle != null && vehicle.getCurrentDriver() == playerControllerManager.SceneObject;
        setCameraState(drives ? previousFreeCameraStateName : defaultVehiclePassengerStateName);
        previousFreeCameraStateName = "";
        if (drives) vehicle.setPlayerCameraParentAndPosition(mainCamera.Transform, this);
        else
        {
            resetCurrentCameraStateAtOnce();
            configureCameraAndPivotPositionAtOnce();
            setNewMainCameraOnMainParent();
        }
    }

    void GiveToRig(lockedCameraSystem.cameraAxis view)
    {
        // Coming back at the view just left, the rig's own axis is used, as it holds whatever
        // turning was done there. For another view the record's axis gives the direction.
        var ahead = view.axis != null && view != previousLockedCameraAxisInfo ? view.axis : lockedCameraAxis;
        // The turn to the side goes to the rig's root and the tilt to its pivot, which is why
        // lookAngle starts with zero for the side.
        playerCameraTransform.Angles = playerCameraTransform.Angles with { Y = ahead.Angles.Y };
        lookAngle = new(0, Maths.AngleBetween(0, ahead.LocalAngles.X));
        pivotCameraTransform.LocalRotation = Quaternion.Euler(lookAngle.Y, 0, 0);

        setCameraState(crouching ? StandingState(true) : previousFreeCameraStateName);
        previousFreeCameraStateName = "";
        // Goes back into his own eyes only if nothing else has done so already.
        if (previouslyInFirstPerson && !firstPersonActive && !fullBodyAwarenessActive) changeCameraView();
        previouslyInFirstPerson = false;
        if (playerControllerManager.isPlayerAiming()) activateAiming();
        resetCurrentCameraStateAtOnce();
        configureCameraAndPivotPositionAtOnce();

        mainCamera.Transform.SetParent(mainCameraParent);
        if (view.smoothCameraTransition && view.cameraTransitionSpeed > 0 && !firstPersonActive && !fullBodyAwarenessActive)
        {
            // The speed comes from currentLockedCameraAxisInfo, which Free has set to this same
            // record. The camera must already hang on its parent, as the glide starts from its
            // local pose.
            lockedCameraMovement(false);
            SeeAsWideAsView(atOnce: false);
            return;
        }
        resetMainCameraLocalPositionRotation();
        SeeAsWideAsView(atOnce: true);
    }

    /// <summary>Begins the way of the camera to where it hangs now.</summary>
    public void lockedCameraMovement(bool isBeingSetToLocked)
    {
        if (currentLockedCameraAxisInfo is null) return;

        stopRotateLockedCameraFixedRotationAmount();
        lockedCameraMoving = true;
        StartRoutine(ref lockedCameraCoroutine, Steps());

        IEnumerator<Wait> Steps()
        {
            var eye = mainCamera.Transform;
            var place = eye.LocalPosition;
            var turn = eye.LocalRotation;
            var home = eye.Parent;
            // a car or a film may take it on the way
            for (float way = 0; way < 1 && eye.Parent == home;)
            {
                // A speed of 2 takes half a second. The floor of 0.1 keeps a speed of zero from
                // leaving the camera on its way without end.
                way += getCurrentDeltaTime() * MathF.Max(currentLockedCameraAxisInfo.cameraTransitionSpeed, .1f);
                float share = Maths.SmoothStep(way);
                // Draws the local pose to zero rather than aiming at a point in the scene, so the
                // camera also arrives when its parent moves meanwhile.
                eye.SetLocalPose(place * (1 - share), Quaternion.Blend(turn, Quaternion.Identity, share));
                yield return Wait.Frame;
            }
            // Raised only on the way into a view; a glide out leaves the flag as it was.
            lockedCameraChanged |= isBeingSetToLocked;
            lockedCameraMoving = false;
        }
    }

    /// <summary>
    /// Leaves the camera wherever the glide had brought it. A caller who wants it home has to put
    /// it there.
    /// </summary>
    public void stopLockedCameraMovementCoroutine()
    {
        StopRoutine(ref lockedCameraCoroutine);
        lockedCameraMoving = false;
    }

    void ArriveAtOnce()
    {
        if (!lockedCameraMoving) return;

        stopLockedCameraMovementCoroutine();
        // Cutting the glide short skips its last steps, so the flag it would have raised is raised
        // here.
        lockedCameraChanged |= !isCameraTypeFree();
        // A camera that someone else has taken meanwhile is left alone.
        if (mainCamera != null && mainCamera.Transform.Parent == HomeOfCamera) resetMainCameraLocalPositionRotation();
    }

    public void callLockedCameraEventOnEnter(lockedCameraSystem.cameraAxis cameraAxisToCheck)
    {
        if (cameraAxisToCheck is { useWiredEvent: true, useWiredEventOnEnter: true }) cameraAxisToCheck.wiredEventOnEnter.Call();
    }

    public void callLockedCameraEventOnExit(lockedCameraSystem.cameraAxis cameraAxisToCheck)
    {
        if (cameraAxisToCheck is { useWiredEvent: true, useWiredEventOnExit: true }) cameraAxisToCheck.wiredEventOnExit.Call();
    }

    /// <summary>How deep in the picture a view from the side stands.</summary>
    public void setNewCameraForwardPosition(float newValue)
    {
        if (isCameraTypeFree() || currentLockedCameraAxisInfo is not { } view || getMainCamera() is not { } camera) return;

        var home = HomeOfCamera;
        // Taken off first so that moving the axis doesn't drag the camera along. Hung back
        // afterwards, it glides the difference.
        camera.Transform.SetParent(null);
        lockedCameraAxis.LocalPosition = Deep(lockedCameraAxis.LocalPosition);
        // The record's original place is changed as well, so that it agrees with the new depth.
        view.originalCameraAxisLocalPosition = Deep(view.originalCameraAxisLocalPosition);
        camera.Transform.SetParent(home);
        lockedCameraMovement(true);

        Vector3 Deep(Vector3 place) => moveInXAxisOn2_5d ? place with { Z = newValue } : place with { X = newValue };
    }

    /// <summary>Leads the character onto the line along which he moves when he is seen from the side.</summary>
    public void movePlayerToDefaultHorizontalValue2_5d()
    {
        if (currentLockedCameraAxisInfo is not { } view) return;

        var who = playerControllerManager;
        Vector3 start = Character.Position, plane = originalLockedCameraPivotPosition;
        // Keeps his place along the line and changes only the depth. Along X from (3, 0, 5) with
        // the plane at Z 2, he goes to (3, 0, 2).
        var goal = view.moveInXAxisOn2_5d ? start with { Z = plane.Z } : start with { X = plane.X };
        // An earlier walk has to end first, since both hold him under the same LineKeeper.
        StopWalkToLine();
        if (driving || Vector3.Distance(start, goal) < .01f) return;

        walksToLine = true;
        who.setUpdate2_5dClampedPositionPausedState(true);
        who.setCanMoveState(false, LineKeeper);
        who.resetPlayerControllerInput();
        who.resetOtherInputFields();
        StartRoutine(ref fixPlayerZPositionCoroutine, Steps());

        IEnumerator<Wait> Steps()
        {
            var (turn, turned) = (Character.Rotation, Character.Rotation);
            if (view.rotatePlayerToward2dCameraOnTriggerEnter)
            {
                var line = view.moveInXAxisOn2_5d ? Vector3.UnitX : Vector3.UnitZ;
                // Turns him to whichever direction of the line is nearer to the way he already
                // faces.
                turned = Quaternion.Look(Vector3.Dot(Character.Forward, line) < 0 ? -line : line, Character.Up);
            }
            // A way of 3 at a speed of 1.5 takes 2 seconds. A speed of zero gives no seconds and
            // skips the loop, which also avoids the division.
            float speed = view.adjustPlayerPositionToFixed2_5dPosition, seconds = speed > 0 ? Vector3.Distance(start, goal) / speed : 0;
            for (float passed = 0; passed < seconds && !who.isDead && !driving;)
            {
                passed += getCurrentDeltaTime();
                float share = Math.Clamp(passed / seconds, 0, 1);
                // Height stays his own, so that he can fall or climb during the walk.
                Character.Position = Vector3.Lerp(start, goal, share) with { Y = Character.Position.Y };
                if (turn != turned) Character.Rotation = Quaternion.Blend(turn, turned, share);
                yield return Wait.Frame;
            }
            while (lockedCameraMoving) yield return Wait.Frame;
            // Control comes back after both the walk and the camera's glide are over, and also
            // when death or a vehicle broke off the walk.
            StopWalkToLine();
        }
    }

    /// <summary>
    /// Can be called at any time, as it does nothing without a walk. Dropping either of the last
    /// two calls would leave him held.
    /// </summary>
    void StopWalkToLine()
    {
        if (!walksToLine) return;

        walksToLine = false;
        StopRoutine(ref fixPlayerZPositionCoroutine);
        playerControllerManager.setUpdate2_5dClampedPositionPausedState(false);
        playerControllerManager.setCanMoveState(true, LineKeeper);
    }

    /// <summary>Out of the view and back into it, where it allows that. Answers whether it does.</summary>
    bool ToggleView()
    {
        if (currentLockedCameraAxisInfo is not { canChangeCameraToFreeViewByInput: true } view) return false;

        if (!temporalCameraViewToLockedCameraActive)
        {
            // A camera that became free by other means isn't the player's to bring back by key.
            if (isCameraTypeFree()) return false;

            Free(view);
            // Set after Free, which clears it.
            return temporalCameraViewToLockedCameraActive = true;
        }
        (temporalCameraViewToLockedCameraActive, activatingLockedCameraByInputActive) = (false, true);
        // Works only because the flag is already down, as Lock turns back while it is up. The
        // other flag is up just for this call and makes PutWhereViewIs set a following pivot at
        // its goal.
        Lock(view);
        activatingLockedCameraByInputActive = false;
        return true;
    }
}
