/*
 * Turns the player's movement axis into two angles and sets them as the local rotations of the
 * pivot and of the point below it. The first rotations are stored at the start, LookAround runs on
 * each frame of use, and ResetView restores them and clears the angles when the player leaves.
 */
namespace Qorvel;

/// <summary>Looking at the puzzle from other sides.</summary>
public partial class puzzleSystem
{
    public bool rotateAroundPointEnabled;
    /// <summary>Degrees for each sixtieth of a second.</summary>
    public float rotateAroundPointSpeed;
    /// <summary>The first turns sideways, and the second, on which the view hangs, up and down.</summary>
    public Transform rotationPointPivot, rotationPointCamera;
    public bool useVerticalRotationLimit, useHorizontalRotationLimit;
    /// <summary>Degrees.</summary>
    public Vector2 verticalRotationLimit = new(-90, 90), horizontalRotationLimit = new(-90, 90);

    [RunTime] public Vector2 lookAngle;

    Quaternion pivotAtFirst, viewAtFirst;

    void RememberView()
    {
        if (rotationPointPivot != null) pivotAtFirst = rotationPointPivot.LocalRotation;
        if (rotationPointCamera != null) viewAtFirst = rotationPointCamera.LocalRotation;
    }

    void ResetView()
    {
        if (rotationPointPivot != null) rotationPointPivot.LocalRotation = pivotAtFirst;
        if (rotationPointCamera != null) rotationPointCamera.LocalRotation = viewAtFirst;
        lookAngle = default;
    }

    void LookAround()
    {
        // The held piece is turned by the same axis, so the view stands still meanwhile.
        if (!rotateAroundPointEnabled || rotatingObject || playerInput == null) return;

        // At speed 1 a full axis gives 60 degrees a second, whatever the frame rate.
        var by = playerInput.getPlayerMovementAxis() * (rotateAroundPointSpeed * Sixtieths * Time.FrameTime);
        lookAngle = new(
            Limit(lookAngle.X - by.X, useHorizontalRotationLimit, horizontalRotationLimit),
            Limit(lookAngle.Y + by.Y, useVerticalRotationLimit, verticalRotationLimit));
        if (rotationPointPivot != null) rotationPointPivot.LocalRotation = Quaternion.Euler(0, lookAngle.X, 0);
        if (rotationPointCamera != null) rotationPointCamera.LocalRotation = Quaternion.Euler(lookAngle.Y, 0, 0);
    }

    /// <summary>
    /// With a limit of -90 to 90, an angle of 95 becomes 90. Without one, an angle past a full turn
    /// starts again at 0: 361 gives 0, while 360 stays.
    /// </summary>
    static float Limit(float angle, bool isLimited, Vector2 limit) => isLimited ? Math.Clamp(angle, limit.X, limit.Y) : angle is > 360 or < -360 ? 0 : angle;
}
