/*
 * Turns dragging, walking and key presses into the axis and zoom of a securityCamera. While
 * control is on, Steer reads the pointer first and the walking axis only if the stick isn't held;
 * both write currentAxisValue, which is handed to the camera at the end of the frame, and the
 * camera turns itself by it. The buttons only set zoomIn and zoomOut, which OnFrame passes on as
 * long as they are set. The stick's lookAngle is for show: the camera keeps an angle of its own.
 * Switching off goes through LetGo, so that nothing stays held.
 */
namespace Qorvel;

/// <summary>A desk with a joystick and two buttons that steer a security camera. Its user drags and presses them, or steers with what he walks with.</summary>
public class securityCameraControl : Behaviour
{
    /// <summary>Seconds after which whoever has left the desk doesn't steer it by walking any more.</summary>
    const float Leaves = .3f;

    /// <summary>Metres that a button goes in, and how many times a second it could, as the stick goes home.</summary>
    const float PressDepth = .03f, Springs = 3;

    public int layer;
    /// <summary>Pixels that move the stick as far as it goes.</summary>
    public float dragDistance = 1;
    /// <summary>Degrees backward and forward, and to the left and to the right.</summary>
    public Vector2 clampTiltX, clampTiltZ;
    public SceneObject securityCameraGameObject;
    /// <summary>What is taken hold of; its hinges turn it to the sides, and forward and back.</summary>
    public SceneObject joystick;
    /// <summary>
    /// The names don't match the axes of rotation: joystickAxisX leans to the sides, about its
    /// local Z, and joystickAxisZ forward and back, about its local X.
    /// </summary>
    public Transform joystickAxisX, joystickAxisZ;
    public SceneObject zoomOutButton, zoomInButton;
    public electronicDevice deviceManager;
    public securityCamera securityCameraManager;
    /// <summary>Actions that zoom as well, and the page of keys that they are on; empty for none.</summary>
    public string zoomActionsPage = "", zoomInActionName = "", zoomOutActionName = "";

    [RunTime] public bool controlEnabled;
    /// <summary>The stick is held.</summary>
    [RunTime] public bool touching;
    [RunTime] public bool zoomIn, zoomOut;
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public Vector2 currentAxisValue;

    playerComponentsManager user;
    Camera mainCamera;
    Vector2 beginTouchPosition, lookAngle;
    /// <summary>
    /// Renewed whenever control is switched on or off; the time in Leaves counts from here.
    /// </summary>
    float lastTimeDeviceUsed;
    /// <summary>
    /// Where the buttons lie unpressed, noted before a press can move them.
    /// </summary>
    Vector3 restIn, restOut;
    Routine stickHome, inCoroutine, outCoroutine;
    (bool In, bool Out) byKeys;

    /// <summary>
    /// OnEnable reads deviceManager, so it is looked up here. A desk without a device is switched
    /// on as soon as it is enabled, one with a device only if that is in use.
    /// </summary>
    protected override void OnCreate()
    {
        deviceManager ??= Get<electronicDevice>();
        (restIn, restOut) = (zoomInButton?.Transform.LocalPosition ?? default, zoomOutButton?.Transform.LocalPosition ?? default);
    }

    /// <remarks>Its device may begin without a user.</remarks>
    protected override void OnEnable() => setSecurityCameraControlState(deviceManager is not { usingDevice: false });
    protected override void OnDisable() => setSecurityCameraControlState(false);

    protected override void OnFrame()
    {
        if (controlEnabled) Steer();
        if (securityCameraManager == null) return;

        if (zoomIn) securityCameraManager.setZoom(-1);
        if (zoomOut) securityCameraManager.setZoom(1);
    }

    public void activateSecurityControl() => setSecurityCameraControlState(true);
    public void deactivateSecurityCameraControl() => setSecurityCameraControlState(false);

    public void setSecurityCameraControlState(bool state)
    {
        securityCameraManager ??= securityCameraGameObject?.Get<securityCamera>();
        (controlEnabled, lastTimeDeviceUsed) = (state, Time.Now);
        if (state)
        {
            // With nobody at the device, user and mainCamera become null: Take then finds nothing
            // to hold, and Steer skips walking and keys.
            currentPlayer = deviceManager?.getCurrentPlayer();
            user = currentPlayer?.Get<playerComponentsManager>();
            mainCamera = user?.getPlayerCamera()?.getMainCamera();
        }
        else LetGo();
        securityCameraManager?.changeCameraState(state);
    }

    public void setZoomInState(bool state) => Press(ref zoomIn, state, zoomInButton, restIn, ref inCoroutine);
    public void setZoomOutState(bool state) => Press(ref zoomOut, state, zoomOutButton, restOut, ref outCoroutine);

    void Steer()
    {
        if (!touchJoystick.checkTouchPlatform()) Follow(Input.MouseTouch);
        foreach (var touch in Input.Touches) Follow(touch);
        if (!touching && user?.mainPlayerInputManager is { } input)
        {
            currentAxisValue = StandsHere ? input.getPlayerMovementAxis() : default;
            // ReturnStick clears lookAngle at once, so the way home is started one time and not
            // again in each frame.
            if (currentAxisValue != default) TurnStick();
            else if (lookAngle != default) ReturnStick();
            if (zoomActionsPage != "") ZoomByKeys(input);
        }
        if (securityCameraManager != null) securityCameraManager.axisValues = currentAxisValue;
    }

    /// <summary>
    /// Acts only when a key changes, compared with byKeys from the frame before. If it set the
    /// state in each frame, a key that isn't pressed would release a button held with the pointer.
    /// </summary>
    void ZoomByKeys(playerInputManager input)
    {
        bool nearer = IsHeld(zoomInActionName), farther = IsHeld(zoomOutActionName);
        if (nearer != byKeys.In) setZoomInState(nearer);
        if (farther != byKeys.Out) setZoomOutState(farther);
        byKeys = (nearer, farther);

        bool IsHeld(string action) => input.getInputManager()?.isKeyboardButtonPressed(input.getPlayerID(), zoomActionsPage, action) ?? false;
    }

    /// <summary>
    /// True for the first .3 seconds whatever the finder says: switched on at 10, until 10.3. After
    /// that a device must be detected and the player must be using one. Needs a user, which Steer
    /// has checked before.
    /// </summary>
    bool StandsHere => Time.Now < lastTimeDeviceUsed + Leaves
        || user.getUsingDevicesSystem() is { } finder && finder.anyDeviceDetected() && user.mainPlayerController is { usingDevice: true };

    void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began && !touching) Take(touch.Position);
        else if (touch.Phase >= TouchPhase.Ended) LetGo();
        else if (touching)
        {
            var way = touch.Position - beginTouchPosition;
            // The axis is never longer than 1. With a dragDistance of 100, a way of (30, 40) gives
            // (.3, .4), and (300, 400) gives (.6, .8). With a dragDistance of 0, no movement gives
            // zero instead of a division by zero.
            currentAxisValue = way.Length() > dragDistance ? Vector2.Normalize(way) : dragDistance > 0 ? way / dragDistance : default;
            TurnStick();
        }
    }

    void Take(Vector2 pixel)
    {
        // "is var ray" always matches and only names the ray, so this returns if there is no
        // camera or if nothing is hit.
        if (mainCamera == null || mainCamera.ScreenRay(pixel) is var ray && !Physics.Ray(ray.Origin, ray.Direction, out var hit, mainCamera.Far, layer)) return;

        if (hit.SceneObject == joystick) (touching, beginTouchPosition) = (true, pixel);
        else if (hit.SceneObject == zoomInButton) setZoomInState(true);
        else if (hit.SceneObject == zoomOutButton) setZoomOutState(true);
    }

    void LetGo()
    {
        if (touching || lookAngle != default) ReturnStick();
        (touching, currentAxisValue) = (false, default);
        if (zoomIn) setZoomInState(false);
        if (zoomOut) setZoomOutState(false);
    }

    void TurnStick()
    {
        // joystickAxisZ is taken to be set whenever joystickAxisX is.
        if (securityCameraManager == null || joystickAxisX == null) return;

        // Otherwise the routine would go on pulling the stick home while it is being turned.
        StopRoutine(ref stickHome);
        // The same formula as in the camera's OnFrame, so stick and picture turn equally fast,
        // each up to its own limits. A full axis and a sensitivity of .5 give .5 degrees in a
        // sixtieth of a second.
        lookAngle += currentAxisValue * (securityCameraManager.sensitivity * Time.FrameTime * securityCamera.FramesASecond);
        lookAngle = new(Math.Clamp(lookAngle.X, -clampTiltZ.X, clampTiltZ.Y), Math.Clamp(lookAngle.Y, -clampTiltX.X, clampTiltX.Y));
        joystickAxisX.LocalRotation = Quaternion.Euler(0, 0, -lookAngle.X);
        joystickAxisZ.LocalRotation = Quaternion.Euler(lookAngle.Y, 0, 0);
    }

    void ReturnStick()
    {
        lookAngle = default;
        // A routine needs an active object, which the desk isn't while it is being put away; the
        // angle is cleared all the same.
        if (joystickAxisX != null && SceneObject.ActiveInScene) StartRoutine(ref stickHome, GoHome());

        IEnumerator<Wait> GoHome()
        {
            var (aside, ahead) = (joystickAxisX.LocalRotation, joystickAxisZ.LocalRotation);
            // Blends from where the hinges stood at the start, so a share of 1 ends exactly
            // upright, after a third of a second.
            for (float share = 0; share < 1;)
            {
                yield return Wait.Frame;
                share = Math.Min(share + Time.FrameTime * Springs, 1);
                joystickAxisX.LocalRotation = Quaternion.Slerp(aside, Quaternion.Identity, share);
                joystickAxisZ.LocalRotation = Quaternion.Slerp(ahead, Quaternion.Identity, share);
            }
        }
    }

    void Press(ref bool held, bool state, SceneObject button, Vector3 rest, ref Routine movement)
    {
        // Set before the button is looked at, so zooming works without one.
        held = state;
        if (button != null && button.ActiveInScene && SceneObject.ActiveInScene) StartRoutine(ref movement, Move());

        IEnumerator<Wait> Move()
        {
            var own = button.Transform;
            // Reckoned from the rest position and not from the present one, so presses that
            // interrupt each other don't push the button deeper and deeper.
            var goal = state ? rest - own.LocalRotation.Up * PressDepth : rest;
            while (own.LocalPosition != goal)
            {
                yield return Wait.Frame;
                // .03 times 3 is .09 metres a second, a third of a second for the whole depth.
                // MoveTowards doesn't overshoot, so the goal is met exactly and the loop ends.
                own.LocalPosition = Vector3.MoveTowards(own.LocalPosition, goal, PressDepth * Springs * Time.FrameTime);
            }
        }
    }
}
