/*
 * Moves the player's camera to what is controlled, or back: launchCameraToTarget stops a running
 * flight, lets Mount change the camera's parent, then starts Fly or goes straight to Settle.
 * Settle ends both ways, with Arrive to begin control, or with GiveBack to return the player's
 * components, the thing and its camera. With a vehicle, Arrive follows at once. Fly relies on
 * Mount having come first, as its last stretch ends at the zero pose of the new parent.
 */
namespace Qorvel;

/// <summary>The way of the camera to what is controlled, and back. Control begins when it has arrived, and ends only then.</summary>
public partial class overrideElementControlSystem
{
    /// <summary>Else the camera changes over at once.</summary>
    public bool useSmoothTransition, useSmoothTransitionAtStart;
    // metres a second; a camera without speed changes over at once
    public float launchCameraSpeed;
    /// <summary>Into its place, once it has come near.</summary>
    public float backCameraSpeed;
    /// <summary>Back to a player who has reappeared close by.</summary>
    public float reapearCloseCameraSpeed;
    /// <summary>How fast it turns to where it flies, in shares a second.</summary>
    public float cameraRotationSpeed = 2;

    [RunTime] public Transform targetTransformPosition;

    Routine launchCameraCoroutine;
    bool flyingTowards, cutsCamera;

    void launchCameraToTarget(bool towards)
    {
        // A new order may come in mid-flight; two routines would both move the camera and both
        // settle.
        StopRoutine(ref launchCameraCoroutine);
        flyingTowards = towards;
        if (controllingVehicle)
        {
            // the seats move the camera
            Arrive();
            return;
        }
        Mount(towards);
        currentOverrideInputManager?.setPreOverrideControlState(towards);
        bool smooth = !cutsCamera && (startFunctionCalled ? useSmoothTransition : useSmoothTransitionAtStart);
        if (smooth) StartRoutine(ref launchCameraCoroutine, Fly(towards));
        else Settle(towards);
    }

    void Mount(bool towards)
    {
        var view = currentOverrideCameraController;
        if (!towards)
        {
            // Read before setCameraActiveState(false) below, which sets the view's rotation back;
            // so the player goes on looking the way the view did.
            if (view != null && !playerControllerManager.isDead) playerCameraTransform.Rotation = view.Transform.Rotation;
            playerCameraManager.setMainCameraParent(playerCameraManager.mainCameraParent);
            view?.setCameraActiveState(false);
            return;
        }
        view.setParentState(true);
        if (view.cameraControllerEnabled) view.resetRotation(playerCameraTransform.Rotation);
        playerCameraManager.setMainCameraParent(view.cameraTransform);
        playerCameraManager.setLookAngleValue(Vector2.Zero);
        playerCameraManager.getPivotCameraTransform().LocalRotation = Quaternion.Identity;
        playerCameraManager.resetCurrentCameraStateAtOnce();
        playerCameraManager.resetMainCameraTransformLocalPosition();
        playerCameraManager.resetPivotCameraTransformLocalPosition();
        // out of his own eyes another one carries the camera, to which it comes back
        playerCameraManager.FBAPivotCameraTransform?.Rotation = playerCameraManager.getPivotCameraTransform().Rotation;
    }

    IEnumerator<Wait> Fly(bool towards)
    {
        launchingCamera = true;
        var eye = playerCameraManager.getMainCamera().Transform;
        // When a hidden player is to reappear close by, the long stretch is left out and the
        // camera only slides into place.
        bool isNear = !towards && hidePlayerWhileControlling && reapearCloseToControllerObject;
        if (!isNear)
        {
            var goal = towards ? targetTransformPosition : playerCameraManager.mainCameraTransform;
            var from = eye.Position;
            float near = currentOverrideCameraController?.controllerRadius ?? 0;
            // The goal's position is read anew each frame, so a moving one is still met. The time
            // is fixed at the start: 12 m at 6 m/s take 2 s. The stretch ends early within near
            // metres of the goal, or when the goal is gone.
            for (float share = 0, seconds = Seconds(Vector3.Distance(from, goal.Position), launchCameraSpeed); share < 1 && goal != null
                && Vector3.Distance(eye.Position, goal.Position) > near;)
            {
                share = Passed(share, seconds);
                eye.Position = Vector3.Lerp(from, goal.Position, Maths.SmoothStep(share));
                var way = goal.Position - eye.Position;
                // Too short a way has no direction to look along.
                if (towards && way.LengthSquared() > 1e-6f)
                    eye.Rotation = Quaternion.Slerp(eye.Rotation, Quaternion.Look(way), Math.Min(Time.FrameTime * cameraRotationSpeed, 1));
                yield return Wait.Frame;
            }
            if (!towards) checkCharacterMesh(false);
        }

        // From here the pose is relative to the new parent, so the camera keeps up with it while
        // it closes in.
        var (place, turn) = (eye.LocalPosition, eye.LocalRotation);
        for (float share = 0, seconds = Seconds(place.Length(), isNear ? reapearCloseCameraSpeed : backCameraSpeed); share < 1;)
        {
            share = Passed(share, seconds);
            float eased = Maths.SmoothStep(share);
            eye.SetLocalPose(Vector3.Lerp(place, Vector3.Zero, eased), Quaternion.Slerp(turn, Quaternion.Identity, eased));
            yield return Wait.Frame;
        }
        Settle(towards);
    }

    static float Seconds(float way, float speed) => speed > 0 ? way / speed : 0;
    /// <summary>
    /// No time means the whole way in one step. Otherwise a frame of 0.02 s in a flight of 2 s adds
    /// 0.01, and while FrameTime is 0 the flight stands still.
    /// </summary>
    static float Passed(float share, float seconds) => seconds > 0 ? Math.Min(share + Time.FrameTime / seconds, 1) : 1;

    void Settle(bool towards)
    {
        launchingCamera = flyingTowards = false;
        playerCameraManager.resetMainCameraLocalPositionRotation();
        if (towards)
        {
            followingTargetPosition = hidePlayerWhileControlling && reapearCloseToControllerObject;
            currentOverrideCameraController.setCameraActiveState(true);
            Arrive();
        }
        else
        {
            checkCharacterMesh(false);
            GiveBack();
        }
    }

    void Arrive()
    {
        // launchCameraToTarget comes here directly for vehicles, past Settle, so the flag is
        // cleared here too.
        flyingTowards = false;
        startOverride();
        enableOrDisableStopOverridButton(true);
    }

    /// <summary>Everybody is again what he was.</summary>
    void GiveBack()
    {
        pauseOrPlayPlayerComponents(false);
        // Read before overrideControlState(false) and before PutDown, which clears
        // currentOverrideController. PutDown lets the thing go on with this motion; without a
        // carrier both values are zero.
        var (velocity, spin) = currentOverrideController?.mainRigidbody is { } body ? (body.Velocity, body.AngularVelocity) : default;
        currentOverrideInputManager?.overrideControlState(false, null);
        PutDown(velocity, spin);
        if (currentOverrideCameraController is { } view)
        {
            view.setParentState(false);
            view.resetLocalRotationPosition();
            // it has nothing left to circle
            if (view.targetToFollow == null) view.SceneObject.Destroy();
        }
        currentCharacter = null;
        (currentOverrideInputManager, currentOverrideCameraController) = (null, null);
        targetTransformPosition = null;
    }
}
