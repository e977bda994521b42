/*
 * Picks one of vehicleCameraStates by name, number, order or kind and shows it. Most of the work
 * is in updateCameraPositionOnCameraStateChange, which first undoes what the old view left behind,
 * its blend, its place on the driver's head and its near plane, then sets the new state, hangs the
 * driver's camera on it and mounts it on the head if the view asks for that. During a smooth
 * transition Blend moves the pivot and originalCameraDistance, from which the collision check
 * works out how far back the camera stands.
 */
namespace Qorvel;

/// <summary>From one view to the next.</summary>
public partial class vehicleCameraController
{
    public bool cameraChangeEnabled;
    /// <summary>Shares of the way to a view with a smooth transition that are covered in a second.</summary>
    public float smoothBetweenState;
    public bool smoothTransitionsInNewCameraFov;

    Routine blending;
    /// <summary>Of the driver's camera, before a view has set its own.</summary>
    float? nearBefore;

    /// <summary>
    /// Without a camera manager there is nothing to lock, so it counts as free.
    /// </summary>
    bool IsFree => playerCameraManager == null || playerCameraManager.isCameraTypeFree();

    public void setCameraStateByName(string cameraStateName)
    {
        // A name that isn't found gives -1 and changes nothing.
        if (!IsFree) Log.Info("camera is locked");
        else if (cameraChangeEnabled && vehicleCameraStates.FindIndex(s => s.name == cameraStateName) is >= 0 and var found) changeCameraPositionByIndex(found);
    }

    /// <summary>To the next enabled one.</summary>
    public void changeCameraPosition()
    {
        if (!IsFree || !cameraChangeEnabled) return;

        int count = vehicleCameraStates.Count;
        // Starts after the present state and wraps round: with 4 states and index 3 the first try
        // is (3 + 1) % 4 = 0, and the last, i = 4, is state 3 again. An empty list skips the loop,
        // so there is no division by zero.
        for (int i = 1; i <= count; i++)
        {
            int next = (cameraStateIndex + i) % count;
            if (!vehicleCameraStates[next].enabled) continue;

            changeCameraPositionByIndex(next);
            return;
        }
        Log.Info("error");
    }

    /// <summary>What is no state's number leads to the first one.</summary>
    public void changeCameraPositionByIndex(int newIndex)
    {
        cameraStateIndex = newIndex >= 0 && newIndex < vehicleCameraStates.Count ? newIndex : 0;
        updateCameraPositionOnCameraStateChange(false);
    }

    public void setFirstPersonCameraState()
    {
        // Goes by the name, so the lock and cameraChangeEnabled count here too.
        if (vehicleCameraStates.Find(s => s is { enabled: true, firstPersonCamera: true }) is { } found) setCameraStateByName(found.name);
    }

    public void setFirstOrThirdPerson(bool state)
    {
        if (vehicleCameraStates.Find(s => s.firstPersonCamera == state) is { } found) setCameraState(found.name);
    }

    /// <summary>The view with which a driver begins: that of the seats, or one like his own.</summary>
    public void setCameraPosition(bool firstPerson)
    {
        // Stays at -1 both when the seats ask for no view and when no state bears the name they
        // give; either way the driver's own kind of view decides.
        int wanted = IKDrivingManager is { setVehicleCameraStateOnGetOn: true } seats
            ? vehicleCameraStates.FindIndex(s => s.name.Equals(seats.vehicleCameraStateOnGetOn, StringComparison.OrdinalIgnoreCase)) : -1;
        if (wanted < 0)
        {
            setFirstOrThirdPerson(firstPerson);
            return;
        }
        cameraStateIndex = wanted;
        updateCameraPositionOnCameraStateChange(true);
    }

    /// <summary>Shows the state that <see cref="cameraStateIndex"/> says.</summary>
    /// <param name="useSmoothTransition">Whoever calls brings the driver's camera there himself.</param>
    public void updateCameraPositionOnCameraStateChange(bool useSmoothTransition)
    {
        // An index outside the list, or an empty list, leaves the present view as it is.
        if (vehicleCameraStates.ElementAtOrDefault(cameraStateIndex) is not { } next) return;

        // Has to be read before EndBlending puts the pivot back in its place, so that a change in
        // the middle of a blend goes on from where the view really was.
        var from = currentState?.pivotTransform?.Position;
        EndBlending();
        // Brings back a pivot that rides on the head, which EndBlending passes over.
        checkPlaceCameraOnCharacterMountPoint(false);
        setCameraState(next.name);
        lookAngle = default;
        if (!useSmoothTransition) TakeView(from);
        if (playerManager != null) playerManager.changeHeadScale(isFirstPerson);
        if (playerCameraManager != null)
        {
            if (smoothTransitionsInNewCameraFov) playerCameraManager.setMainCameraFov(FieldOfView, currentState.zoomSpeed);
            else playerCameraManager.quickChangeFovValue(FieldOfView);
        }
        checkPlaceCameraOnCharacterMountPoint(true);
    }

    /// <summary>In full-body awareness the view rides on the driver's head.</summary>
    public void checkPlaceCameraOnCharacterMountPoint(bool state)
    {
        if (!state)
        {
            foreach (var view in vehicleCameraStates)
            {
                // Views already below their own parent are skipped.
                if (!view.setCameraOnCharacterMountPoint || view.pivotTransform.Parent == view.originalParent) continue;

                view.pivotTransform.SetParent(view.originalParent);
                view.pivotTransform.SetLocalPose(view.originalPivotPosition, Quaternion.Identity);
            }
            if (nearBefore is { } near && playerCameraManager != null) playerCameraManager.setNewNearClipPlaneValue(near);
            // Null says that there is nothing to restore, so another call with false doesn't touch
            // the near plane.
            nearBefore = null;
            return;
        }
        if (currentState is not { setCameraOnCharacterMountPoint: true } now || playerCameraManager is not { } rig || !rig.isFullBodyAwarenessEnabled()) return;

        if (Qorvel_Utils.getMountPointTransformByName(now.mountPointNameToUse, player?.Transform) is { } place)
        {
            now.pivotTransform.SetParent(place);
            now.pivotTransform.SetLocalPose(now.mountPointPositionOffset, Quaternion.Identity);
        }
        // Also reached when no mount point was found, as the near plane doesn't depend on one.
        if (!now.setNearClipPlaneValue || rig.getMainCamera() is not { } eye) return;

        // Needs a call with false beforehand, as updateCameraPositionOnCameraStateChange makes; a
        // second true in a row would keep the view's value as the driver's.
        nearBefore = eye.Near;
        rig.setNewNearClipPlaneValue(now.nearClipPlaneValue);
    }

    public void inputChangeCamera()
    {
        if (ObeysDriver) changeCameraPosition();
    }

    /// <summary>The driver's camera hangs on the view from now on.</summary>
    void TakeView(Vector3? from)
    {
        var view = currentState;
        // Fixed views and those with limits begin straight ahead; others keep the turn they had.
        if (view.cameraFixed || view.xLimits != Vector2.Zero) view.pivotTransform.LocalRotation = view.cameraTransform.LocalRotation = Quaternion.Identity;
        if (DriversCamera is { } eye)
        {
            eye.SetParent(view.cameraTransform);
            eye.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        }
        // from is null when no view was shown before; then, as without a smooth transition, the
        // distance is taken over at once.
        if (view.smoothTransition && from is { } place) blending = StartRoutine(Blend(place));
        else originalCameraDistance = view.originalDist;
    }

    IEnumerator<Wait> Blend(Vector3 from)
    {
        var view = currentState;
        // Set in world space and read back as local, so the blend keeps up with a moving vehicle.
        view.pivotTransform.Position = from;
        Vector3 start = view.pivotTransform.LocalPosition;
        float distance = originalCameraDistance;
        for (float t = 0; t < 1;)
        {
            // At 2 shares a second and frames of 0.02 s, t grows by 0.04 and the way takes half a
            // second. A speed of zero or less arrives in the first step.
            t = smoothBetweenState > 0 ? t + Time.FrameTime * smoothBetweenState : 1;
            originalCameraDistance = Maths.Lerp(distance, view.originalDist, t);
            // on a head it goes where the head goes
            if (view.pivotTransform.Parent == view.originalParent) view.pivotTransform.LocalPosition = Vector3.Blend(start, view.originalPivotPosition, t);
            yield return Wait.Frame;
        }
    }

    void EndBlending()
    {
        // Stopping alone would leave the pivot partway, so it is put in its place as well. The
        // distance stays, and a following Blend starts from it.
        StopRoutine(ref blending);
        if (currentState is { smoothTransition: true } view && view.pivotTransform.Parent == view.originalParent)
            view.pivotTransform.LocalPosition = view.originalPivotPosition;
    }
}
