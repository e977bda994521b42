/*
 * Moves the mark on the screen and turns noInputWeaponDirection towards what lies under it, which
 * Aim then uses in place of the camera's direction. PointWithCursor adds the mouse movement, lets
 * PointAtScene or PointOnCircle set pointTargetPosition and the detected surface, and may replace
 * that point with a better place on the target. TakeCursor has to find the mark first; until then
 * the methods that move or dress it do nothing. ShowReticle and RestoreReticle change its looks
 * with the chosen weapon, and ShowCursor decides whether it is seen.
 */
namespace Qorvel;

/// <summary>The mark on the screen: at its middle, or pointing wherever the camera doesn't turn.</summary>
public partial class vehicleWeaponSystem
{
    public bool canRotateWeaponsWithNoCameraInput;
    public float noCameraInputWeaponRotationSpeed, weaponCursorMovementSpeed;
    /// <summary>Half the size of the box in which it stays; otherwise it stays on the screen.</summary>
    public bool useWeaponCursorScreenLimit;
    public float weaponCursorHorizontalLimit, weaponCursorVerticalLimit;
    public int weaponCursorRaycastLayer;
    /// <summary>Seen from the side it lies on a circle: the screen's height divided by this.</summary>
    public float circleCameraLimit2_5d = 7;

    /// <summary>What it points at.</summary>
    [RunTime] public Vector3 pointTargetPosition;
    [RunTime] public SceneObject currentDetectedSurface;
    [RunTime] public Transform currentTargetToAim;

    Pane weaponCursor;
    Image weaponCursorImage;
    SceneObject currentTargetDetected;
    float lastTimeFired;
    bool usingCustomReticle;

    void TakeCursor()
    {
        if (!weaponsActivate || vehicleHUDInfoManager?.getVehicleCursor() is not { } shown) return;

        (weaponCursor, weaponCursorImage) = (shown.Get<Pane>(), shown.Get<Image>());
        CenterCursor();
    }

    void CenterCursor() => weaponCursor?.AnchoredPosition = default;

    void ShowCursor()
    {
        if (weaponCursor?.SceneObject is not { } mark) return;

        // A mark that hides between shots stays for the delay: fired at 10 with a delay of 2, it
        // is seen up to 12. For other weapons it is seen whenever the base can turn.
        bool seen = currentWeapon.disableWeaponCursorWhileNotShooting ? Time.Now <= lastTimeFired + currentWeapon.delayToDisableWeaponCursor : hasBaseRotation;
        if (mark.Active != seen) mark.Active = seen;
    }

    void NoteShotOnCursor()
    {
        if (currentWeapon is { disableWeaponCursorWhileNotShooting: true }) lastTimeFired = Time.Now;
    }

    void ShowReticle()
    {
        // The usual looks come back first, so a weapon that sets only a texture doesn't inherit
        // the colour or size of the one before.
        RestoreReticle();
        if (weaponCursorImage == null || currentWeapon is not { useCustomReticle: true } weapon) return;

        usingCustomReticle = true;
        weaponCursorImage.Texture = weapon.customReticle;
        if (weapon.useCustomReticleColor) weaponCursorImage.Color = weapon.customReticleColor;
        if (weapon.useCustomReticleSize) weaponCursor.Size = weapon.customReticleSize;
    }

    void RestoreReticle()
    {
        // The flag stays set if the usual looks can't be had now, so a later call can still
        // restore them.
        if (!usingCustomReticle || weaponCursorImage == null || vehicleHUDInfoManager?.getHudElements() is not { } usual) return;

        usingCustomReticle = false;
        weaponCursorImage.Texture = usual.defaultVehicleCursor;
        weaponCursorImage.Color = usual.defaultVehicleCursorColor;
        weaponCursor.Size = usual.defaultVehicleCursorSize;
    }

    void PointWithCursor()
    {
        if (weaponCursor == null || mainCamera == null || noInputWeaponDirection == null) return;

        if (canRotateWeaponsWithNoCameraInput && actionManager is { } hands && !hands.isGameManagerPaused())
            weaponCursor.AnchoredPosition += hands.getPlayerMouseAxis() * weaponCursorMovementSpeed;
        bool aside = playerCameraManager is { } rig && rig.is2_5ViewActive();
        if (aside) PointOnCircle();
        else PointAtScene();

        // whoever it touches is hit where that tells
        if (currentTargetDetected != currentDetectedSurface)
        {
            // The place to shoot at is looked up only when the surface changes, and is then
            // followed through its Transform as it moves.
            currentTargetDetected = currentDetectedSurface;
            currentTargetToAim = currentTargetDetected == null ? null : applyDamage.getPlaceToShoot(currentTargetDetected);
        }
        if (currentTargetToAim != null) pointTargetPosition = currentTargetToAim.Position;

        // Only pitch and yaw are taken and the roll is set to zero, so the direction doesn't tilt.
        var angles = Quaternion.Look(pointTargetPosition - noInputWeaponDirection.Position).Angles;
        noInputWeaponDirection.Rotation = Quaternion.Blend(noInputWeaponDirection.Rotation, Quaternion.Euler(angles.X, angles.Y, 0),
            noCameraInputWeaponRotationSpeed * Time.FrameTime);
    }

    void PointAtScene()
    {
        var size = weaponCursor.Size;
        var half = useWeaponCursorScreenLimit ? new(weaponCursorHorizontalLimit, weaponCursorVerticalLimit)
            : Vector2.Max(Qorvel_Utils.getScreenResolution() / 2 - size, default);
        // On a screen of 1920 by 1080 with a mark of 60 by 60, half is 900 by 480, and the mark
        // stays within that distance of the middle either way. Half is kept from going below zero,
        // as the lower bound would otherwise pass the upper one.
        weaponCursor.AnchoredPosition = Vector2.Clamp(weaponCursor.AnchoredPosition, -half, half);
        var ray = mainCamera.ScreenRay(weaponCursor.Middle);
        // Without a hit the point lies at the camera's far distance along the ray, so there is
        // still something to turn to.
        if (hudManager.MeetsOther(ray.Origin, ray.Direction, float.PositiveInfinity, weaponCursorRaycastLayer, out var hit))
            (pointTargetPosition, currentDetectedSurface) = (hit.Point, hit.SceneObject);
        else (pointTargetPosition, currentDetectedSurface) = (ray.Origin + ray.Direction * mainCamera.Far, null);
    }

    void PointOnCircle()
    {
        const float least = 1e-3f;
        float radius = (Qorvel_Utils.getScreenResolution().Y - weaponCursor.Size.Y) / circleCameraLimit2_5d;
        var at = weaponCursor.AnchoredPosition;
        // The mark is pushed out or pulled in to the radius and keeps its direction: with a height
        // of 1100, a mark 50 high and a divisor of 7 the radius is 150, and (30, 40), of length
        // 50, becomes (90, 120). Close to the middle there is no direction to keep, and the
        // division would fail, so it stays.
        if (at.Length() > least) weaponCursor.AnchoredPosition = at * (radius / at.Length());
        // Depth is measured along the camera's forward, which puts the point in the plane that
        // faces the camera and passes through the weapon's direction transform.
        float depth = Vector3.Dot(noInputWeaponDirection.Position - mainCamera.Transform.Position, mainCamera.Transform.Forward);
        pointTargetPosition = mainCamera.ScreenToWorld(new(weaponCursor.Middle, depth));
        // With no surface, PointWithCursor also drops the target it had, and the point on the
        // circle stands.
        currentDetectedSurface = null;
    }
}
