/*
 * Turns the player's look and movement input into bounded turns and shifts around the pose that
 * the camera had at the start. StartView stores that pose and has to run first, since ResetView
 * and the later frames build on it. LookOut then turns, shifts and zooms: the input moves a goal,
 * currentLookAngle or shift, and the transforms follow it smoothly. The zoom keys just set flags,
 * which Zoom acts on when it next runs.
 */
namespace Qorvel;

/// <summary>What the one inside sees, within the limits of the place.</summary>
public partial class hideCharacterFixedPlaceSystem
{
    public bool cameraCanRotate = true;
    /// <summary>Degrees for each unit of the look input.</summary>
    public float rotationSpeed = 10;
    /// <summary>Degrees up and down, and to the sides.</summary>
    public Vector2 rangeAngleX = new(-90, 90), rangeAngleY = new(-90, 90);
    /// <summary>Looks ahead again after so many seconds.</summary>
    public bool useSpringRotation;
    public float springRotationDelay = 1;
    public float smoothCameraRotationSpeed = 5;

    public bool cameraCanMove = true;
    /// <summary>Metres for each unit of the movement input and 0.02 s.</summary>
    public float moveCameraSpeed = 10;
    public float smoothMoveCameraSpeed = 5;
    /// <summary>
    /// The first number of a pair must not be greater than the second, here and in the angle
    /// ranges, or Math.Clamp throws.
    /// </summary>
    public Vector2 moveCameraLimitsX = new(-2, 2), moveCameraLimitsY = new(-2, 2);
    public bool useSpringMovement;
    public float springMovementDelay = 1;

    public bool setHiddenFov;
    public float hiddenFov = 20;
    public bool zoomEnabled;
    /// <summary>
    /// Both limits are fields of view, so the names run against the numbers: maxZoom is the lower
    /// bound and minZoom the upper one.
    /// </summary>
    public float zoomSpeed = 10, maxZoom = 10, minZoom = 90;

    /// <summary>The pivot is turned and shifted, and the camera's place on it looks up and down.</summary>
    public Transform cameraTransform, pivotTransform;
    public bool canResetCameraRotation = true, canResetCameraPosition = true;

    /// <summary>
    /// X turns the pivot to the sides within rangeAngleY, and Y tilts the camera within
    /// rangeAngleX.
    /// </summary>
    [RunTime] public Vector2 currentLookAngle;
    [RunTime] public float currentFovValue;

    float originalCameraRotationX, originalPivotRotationY, lastTimeSpringRotation, lastTimeSpringMovement, lastTimeMouseWheelUsed;
    Vector3 originalCameraLocalPosition;
    Vector2 shift;
    bool increaseZoom, decreaseZoom, mouseWheelUsedPreviously;

    bool TakesKeys => hidingCharacter && !IsCameraMoving;

    public void inputResetCameraTransform()
    {
        if (TakesKeys) changeResetCameraTransfrom();
    }

    public void changeResetCameraTransfrom()
    {
        // Zero makes both delays count as long over. Where the springs are in use, switching the
        // reset on thus brings the view back without a further wait.
        lastTimeSpringRotation = lastTimeSpringMovement = 0;
        (canResetCameraRotation, canResetCameraPosition) = (!canResetCameraRotation, !canResetCameraPosition);
    }

    public void inputSetIncreaseZoomStateByButton(bool state)
    {
        if (TakesKeys && zoomEnabled) increaseZoom = state;
    }

    public void inputSetDecreaseZoomStateByButton(bool state)
    {
        if (TakesKeys && zoomEnabled) decreaseZoom = state;
    }

    /// <summary>
    /// True zooms in, false zooms out. No call marks the end of a wheel step, so its time is noted
    /// and Zoom ends it 0.1 s later, after about 1 degree at a zoomSpeed of 10.
    /// </summary>
    public void inputSetZoomValueByMouseWheel(bool state)
    {
        if (!TakesKeys || !zoomEnabled) return;

        (lastTimeMouseWheelUsed, mouseWheelUsedPreviously) = (Time.Now, true);
        (increaseZoom, decreaseZoom) = (state, !state);
    }

    void StartView()
    {
        originalCameraRotationX = cameraTransform?.LocalAngles.X ?? 0;
        originalPivotRotationY = pivotTransform?.LocalAngles.Y ?? 0;
        originalCameraLocalPosition = pivotTransform?.LocalPosition ?? default;
    }

    void ResetView()
    {
        (currentLookAngle, shift) = (default, default);
        // A key released after leaving is ignored, since TakesKeys is false by then, so a zoom
        // still held has to end here.
        increaseZoom = decreaseZoom = mouseWheelUsedPreviously = false;
        if (cameraTransform != null) cameraTransform.LocalRotation = Quaternion.Euler(originalCameraRotationX, 0, 0);
        pivotTransform?.SetLocalPose(originalCameraLocalPosition, Quaternion.Euler(0, originalPivotRotationY, 0));
    }

    // each frame, so that a picture shows the mouse of its own time
    void LookOut()
    {
        if (character.mainPlayerInputManager is not { } input || cameraTransform == null || pivotTransform == null) return;

        float seconds = Time.FrameTime;
        Turn(input.getPlayerMouseAxis(), seconds);
        Shift(input.getPlayerMovementAxis(), seconds);
        if (zoomEnabled) Zoom(seconds);
    }

    void Turn(Vector2 hand, float seconds)
    {
        if (cameraCanRotate)
            currentLookAngle = new(
                Math.Clamp(currentLookAngle.X + hand.X * rotationSpeed, rangeAngleY.X, rangeAngleY.Y),
                Math.Clamp(currentLookAngle.Y - hand.Y * rotationSpeed, rangeAngleX.X, rangeAngleX.Y));
        // Taken from the input, not from the angle, so pushing against a limit still holds the
        // spring off.
        if (hand != default) lastTimeSpringRotation = Time.Now;
        if (useSpringRotation && canResetCameraRotation && Time.Now > lastTimeSpringRotation + springRotationDelay) currentLookAngle = default;

        // A share of the angle that remains: at 0.02 s and the default 5 it is 0.1, so the view
        // covers a tenth of the rest in that frame and slows down towards its goal.
        float share = seconds * smoothCameraRotationSpeed;
        cameraTransform.LocalRotation = Quaternion.Blend(cameraTransform.LocalRotation,
            Quaternion.Euler(originalCameraRotationX + currentLookAngle.Y, 0, 0), share);
        pivotTransform.LocalRotation = Quaternion.Blend(pivotTransform.LocalRotation,
            Quaternion.Euler(0, originalPivotRotationY + currentLookAngle.X, 0), share);
    }

    void Shift(Vector2 feet, float seconds)
    {
        if (cameraCanMove)
        {
            // With the default speed and a physics step of 0.02 s, a full push for 0.02 s adds 10,
            // which the clamp cuts to 2. The pivot follows at 5 metres a second and needs 0.4 s
            // for those 2 metres.
            shift += feet * (moveCameraSpeed * seconds / Time.PhysicsStep);
            shift = new(Math.Clamp(shift.X, moveCameraLimitsX.X, moveCameraLimitsX.Y), Math.Clamp(shift.Y, moveCameraLimitsY.X, moveCameraLimitsY.Y));
        }
        if (feet != default) lastTimeSpringMovement = Time.Now;
        if (useSpringMovement && canResetCameraPosition && Time.Now > lastTimeSpringMovement + springMovementDelay) shift = default;

        // The Y of the movement input lifts or lowers the pivot, while its local Z keeps to the
        // value from the start.
        pivotTransform.LocalPosition = Vector3.MoveTowards(pivotTransform.LocalPosition, originalCameraLocalPosition + new Vector3(shift, 0),
            smoothMoveCameraSpeed * seconds);
    }

    void Zoom(float seconds)
    {
        if (mouseWheelUsedPreviously && Time.Now > lastTimeMouseWheelUsed + .1f) increaseZoom = decreaseZoom = mouseWheelUsedPreviously = false;
        // While the rig is changing the field of view itself, for example towards hiddenFov, its
        // value is taken over, so that zooming goes on from there without a jump.
        if (rig.isFOVChanging())
        {
            currentFovValue = rig.getMainCameraCurrentFov();
            return;
        }

        if (increaseZoom) currentFovValue -= seconds * zoomSpeed;
        if (decreaseZoom) currentFovValue += seconds * zoomSpeed;
        currentFovValue = Math.Clamp(currentFovValue, maxZoom, minZoom);
        rig.quickChangeFovValue(currentFovValue);
    }
}
