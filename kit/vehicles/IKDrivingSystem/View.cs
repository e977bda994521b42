/*
 * Hands the view between a player's camera rig and the vehicle's camera. A driver's camera is hung
 * on the vehicle's own: ChooseView picks the state, GiveView changes the parent, and Ease then
 * slides the camera to its new place over several frames. On getting off, TakeViewBack turns the
 * rig, restores the parent saved in the rider's record, and Ease runs again before the rig takes
 * over. Passengers keep their own rig, which RideAlong makes follow the vehicle. Cameras that
 * aren't of the free type keep their parent and at most change the target they follow.
 */
namespace Qorvel;

/// <summary>Takes a player's camera to the vehicle and back.</summary>
public partial class IKDrivingSystem
{
    /// <summary>Shares of the way in a second.</summary>
    const float MoveSpeed = 2;

    public bool resetCameraRotationWhenGetOn = true, resetCameraRotationWhenGetOff;
    public bool setPlayerCameraStateOnGetOff, setPlayerCameraStateOnFirstPersonOnGetOff;
    public string playerCameraStateOnGetOff = "";
    /// <summary>The view with which drivers begin; those in full-body awareness look out of their own eyes, unless it is for them as well.</summary>
    public bool setVehicleCameraStateOnGetOn, setVehicleCameraStateOnFirstPersonOnGetOn;
    public string vehicleCameraStateOnGetOn = "";

    public override void setResetCameraRotationWhenGetOnState(bool state) => resetCameraRotationWhenGetOn = state;
    public void pauseOrPlayVehicleCamera(bool state)
    {
        if (vehicleCameraManager != null) vehicleCameraManager.cameraPaused = state;
    }

    /// <summary>For whoever takes control of the vehicle, or lets go of it, from afar.</summary>
    public void checkCameraTranslationByPlayerCamera(bool state, playerCamera currentPlayerCamera)
    {
        // Ease is an iterator, so nothing moves at this call; its steps run as the rig advances
        // it.
        if (currentPlayerCamera != null) currentPlayerCamera.moveForVehicle(Ease(state, currentPlayerCamera));
    }

    public void stopCameraTranslationByPlayerCamera(playerCamera currentPlayerCamera)
    {
        // Passes no move at all, so unlike checkCameraTranslationByPlayerCamera with false it
        // doesn't ask for a way back.
        if (currentPlayerCamera != null) currentPlayerCamera.moveForVehicle(null);
    }

    public void setPlayerCameraParentAndPosition(Transform mainCamera, playerCamera playerCameraManager)
    {
        if (mainCamera == null || vehicleCameraManager == null) return;

        // The vehicle's camera is started and the player's paused before the parent changes, so
        // that the rig doesn't steer a camera which hangs on the vehicle.
        vehicleCameraManager.changeCameraDrivingState(true, true);
        playerCameraManager.pauseOrPlayCamera(false, this);
        mainCamera.SetParent(vehicleCameraManager.getCurrentCameraTransform());
        // Looks for the rider by his camera; for a rig that belongs to nobody on board the parent
        // still changes, but no gradual move begins.
        if (passengerComponentsList.Find(rider => CameraOf(rider) == playerCameraManager) is { } found) checkCameraTranslation(true, found);
    }

    void ChooseView(Passage passage)
    {
        var rig = CameraOf(passage.Rider);
        vehicleCameraManager.getPlayer(passage.Who);
        // Both options have to be on before a driver in full-body awareness loses the view from
        // his own eyes.
        bool isForAll = setVehicleCameraStateOnGetOn && setVehicleCameraStateOnFirstPersonOnGetOn;
        if (rig.isFullBodyAwarenessActive() && !isForAll) vehicleCameraManager.setFirstPersonCameraState();
        else vehicleCameraManager.setCameraPosition(rig.isFirstPersonActive());
    }

    /// <summary>The driver sees what the vehicle's camera sees.</summary>
    void GiveView(Passage passage, bool isRemote)
    {
        var (rider, rig) = (passage.Rider, CameraOf(passage.Rider));
        // Has to be read before setMainCameraParent below replaces it, or the way back would lead
        // to the vehicle's camera.
        rider.originalCameraParentTransform = rig.mainCameraParent;
        vehicleCameraManager.changeCameraDrivingState(true, resetCameraRotationWhenGetOn);
        // The vehicle's camera runs by now for other camera types too, but they keep their own
        // parent and aren't paused here.
        if (!rig.isCameraTypeFree()) return;

        rig.pauseOrPlayCamera(false, this);
        vehicleCameraManager.adjustCameraToCurrentCollisionDistance();
        rig.setMainCameraParent(vehicleCameraManager.getCurrentCameraTransform());
        rig.lookAngle = default;
        // The rig is turned like the vehicle's camera, and its look angle cleared above, so that
        // both start from the same direction.
        rig.playerCameraTransform.Rotation = vehicleCameraManager.Transform.Rotation;
    }

    /// <summary>He goes on looking where he looked in the vehicle.</summary>
    void TakeViewBack(Passage passage, bool isRemote)
    {
        var (rider, rig) = (passage.Rider, CameraOf(passage.Rider));
        // Someone who drove from afar didn't move, and one who leaves by an action isn't put at
        // the place, so the rig stays where it is for both.
        if (!isRemote && !passage.ByAction) rig.playerCameraTransform.Position = passage.Place;
        // A remote driver goes on with the vehicle's direction even if the reset is switched on.
        if (resetCameraRotationWhenGetOff && !isRemote) LookAhead(rig);
        else LookAsVehicle(rig);
        // The rotation taken from the vehicle may be tilted, so the rig is set upright by the
        // player's own gravity afterwards.
        Upright(rig.playerCameraTransform, rider.playerControllerManager.getCurrentNormal());
        // Stopped after LookAsVehicle has read the direction from its current state.
        vehicleCameraManager.changeCameraDrivingState(false, resetCameraRotationWhenGetOn);
        if (!rig.isCameraTypeFree()) return;

        // After a destroyed vehicle the player's view isn't changed, though his camera still gets
        // its old parent back below.
        if (setPlayerCameraStateOnGetOff && !vehicleDestroyed) ChangeView(rig);
        rig.setMainCameraParent(rider.originalCameraParentTransform);
    }

    void ChangeView(playerCamera rig)
    {
        bool looksFromWithin = rig.isFirstPersonActive() || rig.isFullBodyAwarenessActive();
        // Switches just when the kind of view differs: someone already in first person who is to
        // end there stays as he is. Full-body awareness counts as first person.
        if (looksFromWithin != setPlayerCameraStateOnFirstPersonOnGetOff) rig.changeCameraToThirdOrFirstView(setPlayerCameraStateOnFirstPersonOnGetOff);
        if (!setPlayerCameraStateOnFirstPersonOnGetOff) rig.setCameraStateExternally(playerCameraStateOnGetOff);
        // The new state is applied at once, so that the move which follows isn't mixed with a
        // blend between camera states.
        rig.resetCurrentCameraStateAtOnce();
        rig.configureCameraAndPivotPositionAtOnce();
    }

    void LookAsVehicle(playerCamera rig)
    {
        if (vehicleCameraManager?.currentState is not { } view) return;

        // in first person the rig stays with the vehicle, and the head turns
        var turned = view.firstPersonCamera ? view.pivotTransform : vehicleCameraManager.Transform;
        // The part that carries the up and down angle differs: the camera itself in first person,
        // where the pivot gives the rotation, and otherwise the pivot, where the whole vehicle
        // camera does.
        var source = view.firstPersonCamera ? view.cameraTransform : view.pivotTransform;
        rig.playerCameraTransform.Rotation = turned.Rotation;
        rig.pivotCameraTransform.LocalRotation = Quaternion.Euler(Maths.AngleBetween(0, source.LocalAngles.X), 0, 0);
        // Repeats the pivot's angle in the rig's own look value, so that the next look input
        // continues from it instead of jumping.
        rig.lookAngle = new(0, Maths.AngleBetween(0, source.LocalAngles.X));
    }

    /// <summary>Brings the camera gradually to where it belongs now.</summary>
    void MoveView(Passage passage)
    {
        var (rider, on) = (passage.Rider, passage.GetsOn);
        if (CameraOf(rider) is not { } rig) return;

        // The rig of someone who isn't the player rests for as long as he rides, and isn't moved.
        if (!passage.IsPlayer) rig.pauseOrPlayCamera(!on, this);
        else if (!rig.isCameraTypeFree())
        {
            // the scene may have taken over the view since he got on
            if (!on) rig.pauseOrPlayCamera(true, this);
            if (!rig.is2_5ViewActive() || vehicleCameraManager == null) return;

            // A 2.5D camera isn't hung on the vehicle but follows it, and gets its former target
            // back when he leaves.
            if (on) rig.setTargetToFollow(vehicleCameraManager.Transform);
            else rig.setOriginalTargetToFollow();
        }
        else if (passage.Drives) checkCameraTranslation(on, rider);
        else if (vehicleCameraManager != null) RideAlong(rig, on);
    }

    void checkCameraTranslation(bool intoView, passengerComponents rider)
    {
        if (CameraOf(rider) is { } rig && vehicleCameraManager != null) rig.moveForVehicle(Ease(intoView, rig));
    }

    IEnumerator<Wait> Ease(bool intoView, playerCamera rig)
    {
        if (rig.getMainCamera()?.Transform is { } eye)
        {
            // The gradual move is left out in full-body awareness, when a destroyed vehicle throws
            // its passengers out, and when the ride begins inside.
            bool atOnce = rig.isFullBodyAwarenessActive() || forcingPassengersToGetOffOnVehicleDestroyedActive || BeginsInside;
            // The starting pose is kept, because the blend below goes from this fixed point;
            // starting from the current pose would change the pace.
            var (place, turn) = (eye.LocalPosition, eye.LocalRotation);
            for (float share = 0; share < 1 && !atOnce && rig.isCameraTypeFree();)
            {
                // With a frame of 0.125 seconds the share grows by 0.25, so the camera arrives in
                // four steps, half a second in all. The limit of 1 stops a long frame from
                // carrying it past the goal.
                share = MathF.Min(share + MoveSpeed * Time.FrameTime, 1);
                eye.SetLocalPose(Vector3.Lerp(place, default, share), Quaternion.Blend(turn, Quaternion.Identity, share));
                yield return Wait.Frame;
            }
            // Sets the exact end, also when the loop was left out. If the camera type changed on
            // the way, the pose is left to whatever uses it now.
            if (rig.isCameraTypeFree()) eye.SetLocalPose(default, Quaternion.Identity);
        }
        // The player's rig takes over again after the move has ended, as it would otherwise pull
        // at the same camera; this also happens when there was no camera to move.
        if (!intoView) rig.pauseOrPlayCamera(true, this);
    }

    /// <summary>Passengers keep their own camera, which looks at the vehicle from where the vehicle's own would.</summary>
    void RideAlong(playerCamera rig, bool on)
    {
        bool inHead = rig.isFullBodyAwarenessActive();
        if (on)
        {
            // Full-body awareness goes through a different call for the same state name, and the
            // way back below keeps to the same split.
            if (inHead) rig.setCameraState(rig.defaultVehiclePassengerStateName);
            else rig.setCameraStateExternally(rig.defaultVehiclePassengerStateName);
            // Collision checks are forced for the ride in full-body awareness, and switched off
            // again for either view on getting off.
            rig.checkCameraCollisionEvenOnFullBodyAwarenessActive = inHead;
            // a driver who looked out of his own eyes has left his view there
            var view = vehicleCameraManager.currentState;
            // Takes the first state that isn't first person, and keeps the first-person one if the
            // vehicle has no other.
            if (view is { firstPersonCamera: true }) view = vehicleCameraManager.vehicleCameraStates.Find(static other => !other.firstPersonCamera) ?? view;
            // Gives the rig the vehicle camera's offsets for pivot and camera, after the passenger
            // state is set, so that they apply to that state.
            if (view is not null)
                rig.configureCurrentLerpState(view.pivotTransform.LocalPosition, view.cameraTransform.LocalPosition);
            rig.setTargetToFollow(vehicleCameraManager.Transform);
            if (resetCameraRotationWhenGetOn) LookAhead(rig);
        }
        else
        {
            if (inHead) rig.setCameraState(rig.defaultFullBodyAwarenessStateName);
            else rig.setCameraStateExternally(rig.defaultThirdPersonStateName);
            rig.checkCameraCollisionEvenOnFullBodyAwarenessActive = false;
            rig.setOriginalTargetToFollow();
            if (resetCameraRotationWhenGetOff) LookAhead(rig);
        }
        // Done last for both directions, since state, offsets and target have to be in place
        // before the camera is put there without a blend.
        rig.resetCurrentCameraStateAtOnce();
        rig.configureCameraAndPivotPositionAtOnce();
    }
}
