/*
 * Switches two modes, zero gravity and free floating, and turns the character while it floats. The
 * modes exclude each other: ChangeZeroGravity ends free floating first, and
 * setfreeFloatingModeOnState refuses to act in zero gravity. Each switch updates the flag here,
 * tells controller and camera, and calls the events if they are wanted. Turns in the air run as a
 * routine, TurnFloating, which swings the camera and body about externalGravityCenter; it shares
 * that pivot with the glide, so a glide is ended before a turn begins.
 */
namespace Qorvel;

/// <summary>Floating without gravity.</summary>
public partial class gravitySystem
{
    /// <summary>
    /// Applied by the first call of StartFloating only; changing it later has no effect.
    /// </summary>
    public bool startWithZeroGravityMode;
    public bool canActivateFreeFloatingMode = true;

    public bool canResetRotationOnZeroGravityMode;
    /// <summary>Shares a second.</summary>
    public float resetRotationZeroGravitySpeed = 1;
    /// <summary>Turns to this up instead of the regular one.</summary>
    public bool useCustomDirectionOnResetZeroGravityRotation;
    /// <summary>
    /// The up to turn to, not the direction of falling.
    /// </summary>
    public Vector3 customDirectionOnResetZeroGravityRotation;

    public bool useEventsOnZeroGravityModeStateChange;
    public EventList evenOnZeroGravityModeStateEnabled = new(), eventOnZeroGravityModeStateDisabled = new();
    public bool useEventsOnFreeFloatingModeStateChange;
    public EventList evenOnFreeFloatingModeStateEnabled = new(), eventOnFreeFloatingModeStateDisabled = new();

    [RunTime] public bool zeroGravityModeOn, freeFloatingModeOn;
    [RunTime] public zeroGravityRoomSystem currentZeroGravityRoom;

    bool startWithZeroGravityModeChecked;
    Routine zeroGravityModeRotateCharacterCoroutine, freeFloatingModeCoroutine;

    void StartFloating()
    {
        // Later calls must not switch the mode on again after play has switched it off.
        if (startWithZeroGravityModeChecked) return;

        startWithZeroGravityModeChecked = true;
        if (startWithZeroGravityMode) setZeroGravityModeOnState(true);
    }

    /// <summary>Without it the character stands upright again, wherever it has turned to.</summary>
    public void setZeroGravityModeOnState(bool state)
    {
        ChangeZeroGravity(state);
        // The turn is begun before the events are called, so listeners find it already under way.
        if (!state) StandUpright();
        checkEventsOnZeroGravityModeStateChange(state);
    }

    /// <summary>
    /// For callers that see to the rotation themselves: the character keeps the attitude it has
    /// when the mode ends.
    /// </summary>
    public void setZeroGravityModeOnStateWithOutRotation(bool state)
    {
        ChangeZeroGravity(state);
        checkEventsOnZeroGravityModeStateChange(state);
    }

    public void toggleZeroGravityModeOnState() => setZeroGravityModeOnState(!zeroGravityModeOn);
    public bool isZeroGravityModeOn() => zeroGravityModeOn;

    public void setfreeFloatingModeOnState(bool state)
    {
        // Refuses switching on and switching off alike, and then neither events nor controller
        // hear of it.
        if (zeroGravityModeOn || !canActivateFreeFloatingMode) return;

        freeFloatingModeOn = state;
        disableCameraShake();
        checkEventsOnFreeFloatingModeStateChange(state);
        playerControllerManager?.setfreeFloatingModeOnState(state);
        playerCameraManager?.setfreeFloatingModeOnState(state);
        // A direct change overrules a delayed one still waiting. When the delayed routine itself
        // makes this call, it is at its last step and loses nothing.
        stopSetfreeFloatingModeOnStateWithDelayCoroutine();
    }

    public void changeFreeFloatingModeOnState() => setfreeFloatingModeOnState(!freeFloatingModeOn);
    public void disableFreeFloatingModeOnIfActive()
    {
        // The test keeps the events for switching off from being called when the mode wasn't on.
        if (freeFloatingModeOn) setfreeFloatingModeOnState(false);
    }

    public void setCanActivateFreeFloatingModeState(bool state) => canActivateFreeFloatingMode = state;

    /// <summary>
    /// Whether the change is allowed is tested after the delay, not now: a character that has
    /// entered zero gravity meanwhile stays as it is.
    /// </summary>
    public void setfreeFloatingModeOnStateWithDelay(float delayAmount, bool state)
    {
        StartRoutine(ref freeFloatingModeCoroutine, Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(delayAmount);
            setfreeFloatingModeOnState(state);
        }
    }

    public void stopSetfreeFloatingModeOnStateWithDelayCoroutine() => StopRoutine(ref freeFloatingModeCoroutine);

    public void checkEventsOnZeroGravityModeStateChange(bool state)
    {
        if (useEventsOnZeroGravityModeStateChange) (state ? evenOnZeroGravityModeStateEnabled : eventOnZeroGravityModeStateDisabled).Call();
    }

    public void checkEventsOnFreeFloatingModeStateChange(bool state)
    {
        if (useEventsOnFreeFloatingModeStateChange) (state ? evenOnFreeFloatingModeStateEnabled : eventOnFreeFloatingModeStateDisabled).Call();
    }

    /// <summary>Turns upright in the air.</summary>
    public void inputResetRotationOnZeroGravity()
    {
        if (!MayTurnInZeroGravity || !canResetRotationOnZeroGravityMode) return;

        // Both choices are directions for the head, compared with currentNormal so that no turn
        // starts towards the up it already has.
        var upright = useCustomDirectionOnResetZeroGravityRotation ? customDirectionOnResetZeroGravityRotation : regularGravity;
        if (!currentNormal.Same(upright)) rotateCharacterInZeroGravityMode(upright, resetRotationZeroGravitySpeed);
    }

    public void setCustomDirectionOnResetZeroGravityRotationValue(Vector3 newValue) => customDirectionOnResetZeroGravityRotation = newValue;
    /// <summary>
    /// A missing transform stores the zero vector.
    /// </summary>
    public void setCustomDirectionOnResetZeroGravityRotationValue(Transform newValue) => customDirectionOnResetZeroGravityRotation = newValue?.Up ?? default;

    public void rotateCharacterInZeroGravityMode(Vector3 normal, float speed)
    {
        // An ordinary turn and a glide both have to end first; the glide would otherwise go on
        // moving the same pivot.
        StopRoutine(ref rotateCharacterState);
        EndTeleport();
        StartRoutine(ref zeroGravityModeRotateCharacterCoroutine, TurnFloating(normal, speed));
    }

    /// <summary>
    /// Null means that the character is in no room.
    /// </summary>
    public void setCurrentZeroGravityRoom(zeroGravityRoomSystem gravityRoom) => currentZeroGravityRoom = gravityRoom;
    public zeroGravityRoomSystem getCurrentZeroGravityRoom() => currentZeroGravityRoom;
    public bool playerInsideGravityRoom => currentZeroGravityRoom != null;
    public bool isPlayerInsiderGravityRoom() => playerInsideGravityRoom;

    public void addObjectToCurrentZeroGravityRoomSystem(SceneObject newObject)
    {
        if (currentZeroGravityRoom != null) currentZeroGravityRoom.addObjectToRoom(newObject);
    }

    /// <summary>
    /// Turning in the air needs a living character off the ground, with its hands free of devices
    /// and no other turn running. A missing controller counts as no.
    /// </summary>
    bool MayTurnInZeroGravity => !dead && playerControllerManager is { usingDevice: false } && zeroGravityModeOn && !onGround && !rotating;

    void ChangeZeroGravity(bool state)
    {
        // Has to come before the flag is set, since setfreeFloatingModeOnState does nothing once
        // zeroGravityModeOn is true.
        disableFreeFloatingModeOnIfActive();
        zeroGravityModeOn = state;
        disableCameraShake();
        playerControllerManager?.setZeroGravityModeOnState(state);
        playerCameraManager?.setZeroGravityModeOnState(state);
    }

    void StandUpright()
    {
        // The camera is tested by itself, because floating can tilt it while currentNormal still
        // equals the regular up.
        if (isUsingRegularGravity() && CameraRig.Up.Same(regularGravity)) return;

        deactivatingZeroGravityModeActive = true;
        // deactivateGravityPower returns early if nothing has turned away from regular gravity, so
        // a view that is merely tilted needs its own turn.
        if (isUsingRegularGravity()) checkRotateToSurface(regularGravity, rotateToRegularGravitySpeed);
        else deactivateGravityPower();
    }

    IEnumerator<Wait> TurnFloating(Vector3 normal, float speed)
    {
        if (externalGravityCenter is null || gravityCenter is null) yield break;

        // The pivot goes one metre above the feet along the body's own up, with the camera's
        // rotation, so the turn starts from what the player sees.
        TakePivot(Transform.Position + Transform.Up, CameraRig.Rotation);
        Quaternion from = externalGravityCenter.Rotation, to = Standing(CameraRig, normal), body = gravityCenter.LocalRotation;
        for (float share = 0; share < 1;)
        {
            // At a speed of 1 the turn lasts one second, at .5 two. The loop ends only with a
            // speed above zero.
            share += Time.FrameTime * speed;
            // The last step usually overshoots 1, hence the clamp; smoothing eases the start and
            // the end.
            externalGravityCenter.Rotation = Quaternion.Blend(from, to, Maths.SmoothStep(Math.Clamp(share, 0, 1)));
            // Takes out any tumble of the body during the same turn.
            gravityCenter.LocalRotation = Quaternion.Blend(body, Quaternion.Identity, share);
            yield return Wait.Frame;
        }
        LetGoOfPivot();
    }

    /// <summary>One turn at a time.</summary>
    void StopFloatingTurns()
    {
        StopRoutine(ref zeroGravityModeRotateCharacterCoroutine);
        // Also lets go of the pivot and gives back control if a glide was running.
        EndTeleport();
    }
}
