/*
 * Hands a driver's camera over to the vehicle and takes it back. getPlayer stores the driver with
 * his controller and camera, and has to run before changeCameraDrivingState(true, ...), because
 * TakeOver reads those fields. TakeOver brings the rig and the current view to a starting look;
 * LetGo ends the zoom and restores the field of view and the head before it forgets the driver.
 * The zoom and per-frame code share the driver fields and treat null as nobody to ask.
 */
namespace Qorvel;

/// <summary>A driver gets on or off, and his camera with him.</summary>
public partial class vehicleCameraController
{
    public bool resetCameraRotationOnGetOff;

    [RunTime] public SceneObject player;
    [RunTime] public playerController playerManager;
    /// <summary>Null for drivers without a camera.</summary>
    [RunTime] public playerCamera playerCameraManager;

    bool headWasHidden;

    /// <summary>Somebody drives, and neither the game nor the camera is paused.</summary>
    bool ObeysDriver => drivingVehicle && !cameraPaused && !gameIsPaused();
    Transform DriversCamera => playerCameraManager == null ? null : playerCameraManager.getMainCamera()?.Transform;

    public void getPlayer(SceneObject playerElement)
    {
        player = playerElement;
        playerManager = playerElement == null ? null : playerElement.Get<playerController>();
        playerCameraManager = playerManager == null ? null : playerManager.getPlayerCameraManager();
        // Read before TakeOver changes the head, so that LetGo can put it back as the driver
        // brought it.
        headWasHidden = playerManager != null && playerManager.isHeadScaleChanged();
        AskDriver();
        if (shakingManager != null) shakingManager.getCurrentCameraTransform(DriversCamera);
    }

    /// <param name="resetCameraRotationWhenGetOn">Looks ahead; otherwise the driver goes on looking where he did.</param>
    public void changeCameraDrivingState(bool state, bool resetCameraRotationWhenGetOn)
    {
        // Without a current state only the flag is set; if that happens before OnStart, OnStart
        // finds the flag and takes over then.
        drivingVehicle = state;
        if (!state) LetGo();
        else if (currentState is not null) TakeOver(resetCameraRotationWhenGetOn);
    }

    public void resetCameraRotation()
    {
        // lookAngle is left alone here; TakeOver clears it separately, because TurnByHand builds
        // the rotations from it.
        if (currentState is { } view) view.pivotTransform.LocalRotation = view.cameraTransform.LocalRotation = Quaternion.Identity;
    }

    public void resetCameraTransformRotation()
    {
        Transform.Rotation = Quaternion.Identity;
        resetCameraRotation();
    }

    public void resetAxisCameraRotationToVehicleForwardDirection() => LookAlong((vehicle?.Transform ?? Transform).Forward);

    public void updateTo2_5dor3dWorld(bool state)
    {
        moveInXAxisOn2_5d = state;
        cameraTypeFree = !state;
        playerMovingOn3dWorld = !state;
        hudManager?.mainVehicleController?.checkCameraType();
    }

    public void setVehicleAndCameraParent(Transform newParent)
    {
        vehicle?.Transform.SetParent(newParent);
        Transform.SetParent(newParent);
    }

    public void inputTakeCapture()
    {
        if (ObeysDriver && playerCameraManager != null) playerCameraManager.takeCapture();
    }

    void TakeOver(bool looksAhead)
    {
        var view = currentState;
        if (playerManager != null) playerManager.changeHeadScale(isFirstPerson);
        resetAxisCameraRotationToVehicleForwardDirection();
        resetCameraRotation();
        (lookAngle, originalCameraDistance) = (default, view.originalDist);
        // originalDist is the length of the offset found at the start, so a camera at (0, 3, -4)
        // goes straight back to (0, 0, -5).
        view.cameraTransform.LocalPosition = new(0, 0, -view.originalDist);
        if (playerCameraManager is not { } rig) return;

        // Has to follow the resets above, which would wipe out the look taken from the driver.
        if (!looksAhead) LookAsBefore(rig);
        rig.setMainCameraFov(FieldOfView, view.zoomSpeed);
        if (rig.isUsingZoom()) rig.setUsingZoomOnValue(false);
    }

    void LookAsBefore(playerCamera rig)
    {
        var view = currentState;
        // Kept in lookAngle as well as in the transform, or the next TurnByHand would pull the
        // pitch back to 0.
        lookAngle.Y = Maths.AngleBetween(0, rig.getPivotCameraTransform().LocalAngles.X);
        bool turnsHead = isFirstPerson && !view.rotateMainCameraOnFirstPerson;
        (turnsHead ? view.cameraTransform : view.pivotTransform).LocalRotation = Quaternion.Euler(lookAngle.Y, 0, 0);
        LookAlong(rig.Transform.Forward);
    }

    void LookAlong(Vector3 ahead)
    {
        // Only the part across the rig's up axis counts, so the turn is pure yaw; a direction
        // straight along that axis leaves nearly nothing and turns nothing.
        ahead = ahead.OnPlane(Transform.Up);
        if (ahead.LengthSquared() > 1e-6f) Transform.Turn(Transform.Up, Vector3.SignedAngle(Transform.Forward, ahead, Transform.Up));
    }

    void LetGo()
    {
        boosting = releaseCamera = pickCamera = cameraPaused = false;
        EndBlending();
        if (currentState is { } view)
        {
            disableZoom();
            originalCameraDistance = view.originalDist;
            if (playerCameraManager is { } rig) rig.setMainCameraFov(rig.getOriginalCameraFov(), view.zoomSpeed);
        }
        if (playerManager != null) playerManager.changeHeadScale(headWasHidden);
        if (resetCameraRotationOnGetOff) resetCameraRotation();
        checkPlaceCameraOnCharacterMountPoint(false);
        // no command may take his camera along any more
        player = null;
        // Cleared last, since the steps above still need both managers.
        playerManager = null;
        playerCameraManager = null;
    }
}
