/*
 * Moves and turns the camera rig of a vehicle every frame. OnStart takes the rig out from below
 * the vehicle, records each view's resting place and picks the first state. OnAfterFrame follows
 * the vehicle whether or not anybody drives, and only for a driver whose camera isn't paused goes
 * on to turn the view and adjust its distance. AskDriver copies the driver's 2.5D settings into
 * shared flags, which the turning step then obeys. Getters that depend on the driver's camera or
 * the current state answer with null or a default value without it.
 */
namespace Qorvel;

/// <summary>The camera of a vehicle or a ridden creature: while somebody drives, that one's camera hangs on it.</summary>
public partial class vehicleCameraController : cameraControllerManager
{
    public SceneObject vehicle;
    /// <summary>The vehicle's own place when unset.</summary>
    public Transform vehicleTransformToFollow;
    public Body mainRigidbody;
    public vehicleHUDManager hudManager;
    public IKDrivingSystem IKDrivingManager;
    public inputActionManager actionManager;
    /// <summary>Vehicles without weapons or a gravity of their own have none.</summary>
    public vehicleWeaponSystem weaponManager;
    public vehicleGravityControl gravityControl;

    public bool followVehiclePosition = true;
    public bool useSmoothCameraFollow;
    /// <summary>Seconds by which the camera trails.</summary>
    public float smoothCameraFollowSpeed;
    /// <summary>Beyond this distance the seconds are multiplied by the factor.</summary>
    public float smoothCameraFollowMaxDistance, smoothCameraFollowMaxDistanceSpeed;

    [RunTime] public bool cameraPaused, drivingVehicle, isFirstPerson;
    [RunTime] public bool playerMovingOn3dWorld = true, cameraTypeFree = true, moveInXAxisOn2_5d;

    Vector3 cameraVelocity;
    /// <summary>
    /// True if the rig sat below the vehicle at the start; having been moved out, it must then
    /// destroy itself when the vehicle is gone.
    /// </summary>
    bool cameWithVehicle;

    protected override void OnStart()
    {
        vehicleTransformToFollow ??= vehicle?.Transform;
        // it would tilt with the vehicle
        cameWithVehicle = vehicle != null && Transform.IsBelow(vehicle.Transform);
        if (cameWithVehicle) Transform.SetParent(vehicle.Transform.Parent);
        // Comes before setCameraState, which may end a zoom and then restores the saved speeds.
        SaveRotationSpeeds();
        foreach (var state in vehicleCameraStates)
        {
            state.originalDist = state.cameraTransform.LocalPosition.Length();
            (state.originalPivotPosition, state.originalParent) = (state.pivotTransform.LocalPosition, state.pivotTransform.Parent);
        }
        // An unknown name leaves currentState null; the distances below then become 0 and nobody
        // takes over.
        setCameraState(currentStateName);
        originalCameraDistance = currentCameraDistance = currentState?.originalDist ?? 0;
        if (!drivingVehicle || currentState is null) return;

        // somebody begins the game in it
        TakeOver(true);
        TakeView(null);
    }

    protected override void OnAfterFrame()
    {
        if (cameWithVehicle && vehicle == null)
        {
            SceneObject.Destroy();
            return;
        }
        if (followVehiclePosition && vehicleTransformToFollow != null) Follow();
        Boost();
        // Following and boosting above go on while the camera is paused; a missing actionManager
        // doesn't count as paused input.
        if (!drivingVehicle || cameraPaused || currentState is null || actionManager is { inputPaused: true }) return;

        AskDriver();
        if (TakesLook()) TurnByHand();
        else if (currentState.cameraFixed) TurnWithVehicle();
        // Overrides the yaw that this frame gave the rig; the pitch on the pivot stays.
        if (currentState.useIdentityRotation || !cameraTypeFree) Transform.Rotation = Quaternion.Identity;
        if (!isFirstPerson || currentState.cameraFixed) adjustCameraToCurrentCollisionDistance();
    }

    public override bool isFirstPersonActive() => isFirstPerson;
    public override bool isMoveInXAxisOn2_5d() => moveInXAxisOn2_5d;
    public override Vector3 getOriginalLockedCameraPivotPosition() =>
        playerCameraManager == null ? default : playerCameraManager.getOriginalLockedCameraPivotPosition();
    public override Transform getLockedCameraTransform() => playerCameraManager == null ? null : playerCameraManager.getLockedCameraTransform();

    public void startOrStopFollowVehiclePosition(bool state) => followVehiclePosition = state;
    public void pauseOrPlayVehicleCamera(bool state) => cameraPaused = state;
    public bool isVehicleCameraPaused() => cameraPaused;
    public bool isCameraTypeFree() => cameraTypeFree;
    public bool isPlayerMovingOn3dWorld() => playerMovingOn3dWorld;
    public Transform getCurrentCameraPivot() => currentState?.pivotTransform;
    public Transform getCurrentCameraTransform() => currentState?.cameraTransform;
    public Transform getVehicleMainCameraTransform() => getCurrentCameraTransform();
    public Transform getVehicleCameraControllerTransform() => Transform;
    public Vector2 getVehicleLookAngle() => lookAngle;
    public bool gameIsPaused() => actionManager != null && actionManager.isGameManagerPaused();

    /// <summary>Where the vehicle shall steer to, if it steers by the camera.</summary>
    public Vector3 getLookDirection()
    {
        // In first person the yaw of the head is on the pivot, otherwise the yaw is on the rig.
        var look = (isFirstPerson && currentState?.pivotTransform is { } head ? head : Transform).Forward;
        var ahead = vehicle == null ? Vector3.Forward : vehicle.Transform.Forward;
        // With a dead zone of 10 degrees, a look 6 degrees off the front steers straight on, and
        // one 15 degrees off steers there.
        return currentState is { useDeadZoneForCameraSteer: true } view && Vector3.Angle(look, ahead) < view.deadZoneAngle ? ahead : look;
    }

    /// <summary>
    /// A share, not a percentage: 10 of 40 gives .25. It isn't limited to 1, and a missing
    /// controller or a top speed of 0 or less gives 0, which avoids the division.
    /// </summary>
    public float getVehicleSpeedPercentage() =>
        hudManager?.mainVehicleController is { } drive && drive.getMaxForwardSpeed() is > 0 and var most ? drive.getCurrentSpeed() / most : 0;

    void Follow()
    {
        Vector3 now = Transform.Position, goal = vehicleTransformToFollow.Position;
        if (!useSmoothCameraFollow)
        {
            Transform.Position = goal;
            return;
        }
        float time = smoothCameraFollowSpeed;
        // With .2 s and a factor of .5 the rig trails by .1 s while it is too far off; a factor
        // above 1 would let it fall back more.
        if (Vector3.Distance(now, goal) > smoothCameraFollowMaxDistance) time *= smoothCameraFollowMaxDistanceSpeed;
        Transform.Position = Vector3.Smooth(now, goal, ref cameraVelocity, time);
    }

    /// <summary>From what side he is seen, which changes on the way, too.</summary>
    internal void AskDriver()
    {
        if (playerCameraManager == null) return;

        playerMovingOn3dWorld = !playerCameraManager.is2_5ViewActive();
        cameraTypeFree = playerCameraManager.isCameraTypeFree();
        moveInXAxisOn2_5d = playerCameraManager.isMoveInXAxisOn2_5d();
    }
}
