namespace Qorvel;

/// <summary>Turns the weapons to where the driver looks or points.</summary>
public partial class vehicleWeaponSystem
{
    /// <summary>Without it they point where the vehicle does.</summary>
    public bool hasBaseRotation = true;
    public SceneObject baseX, baseY;
    public Transform weaponLookDirection, noInputWeaponDirection;
    public float baseXRotationSpeed = 10, baseYRotationSpeed = 10;
    /// <summary>Degrees; up to the first or from the second on it can turn.</summary>
    public float minimumX = 25, maximumX = 315, minimumY = 360, maximumY = 360;

    /// <summary>The driver's look is one that they can follow.</summary>
    [RunTime] public bool aimingCorrectly;
    [RunTime] public float rotationX, rotationY;
    /// <summary>The view through which he aims, and whether his hand turns it.</summary>
    [RunTime] public Transform mainCameraTransform;
    [RunTime] public bool currentCameraUseRotationInput = true;
    /// <summary>He points with a cursor instead.</summary>
    [RunTime] public bool usingCameraWithNoInput;

    Routine resting;

    /// <summary>The camera through which the driver aims from now on.</summary>
    public void getCameraInfo(Transform camera, bool useRotationInput)
    {
        (mainCameraTransform, currentCameraUseRotationInput) = (camera, useRotationInput);
        TakeCursor();
        if (parable is { parableEnabled: true }) parable.setMainCameraTransform(camera);
    }

    void Aim()
    {
        if (!hasBaseRotation) return;

        bool locked = playerCameraManager != null && !playerCameraManager.isCameraTypeFree();
        var look = mainCameraTransform;
        if (currentCameraUseRotationInput && !locked)
        {
            if (usingCameraWithNoInput) CenterCursor();
            usingCameraWithNoInput = false;
        }
        else
        {
            usingCameraWithNoInput = true;
            if (locked) (mainCameraTransform, currentCameraUseRotationInput) = (playerCameraManager.getLockedCameraTransform(), false);
            if (currentWeapon.fireWeaponForward) CenterCursor();
            else
            {
                PointWithCursor();
                look = noInputWeaponDirection;
            }
        }
        if (look == null || weaponLookDirection == null) return;

        weaponLookDirection.Rotation = Quaternion.Look(look.Forward);
        var angles = weaponLookDirection.LocalAngles;
        aimingCorrectly = angles.X <= minimumX || angles.X >= maximumX;
        if (aimingCorrectly) rotationX = angles.X;
        if (angles.Y <= minimumY || angles.Y >= maximumY) rotationY = angles.Y;
        else aimingCorrectly = false;
    }

    void TurnBase()
    {
        if (baseY != null) Follow(baseY.Transform, Quaternion.Euler(0, rotationY, 0), baseYRotationSpeed);
        if (baseX != null) Follow(baseX.Transform, Quaternion.Euler(rotationX, 0, 0), baseXRotationSpeed);

        static void Follow(Transform part, Quaternion to, float speed) =>
            part.LocalRotation = Quaternion.Blend(part.LocalRotation, to, Time.PhysicsStep * speed);
    }

    IEnumerator<Wait> RestBase()
    {
        const float speed = 3;
        var (pitch, yaw) = (baseX == null ? default : baseX.Transform.LocalRotation, baseY == null ? default : baseY.Transform.LocalRotation);
        for (float t = 0; t < 1 && !weaponsActivate;)
        {
            t += Time.FrameTime * speed;
            if (baseX != null) baseX.Transform.LocalRotation = Quaternion.Blend(pitch, Quaternion.Identity, t);
            if (baseY != null) baseY.Transform.LocalRotation = Quaternion.Blend(yaw, Quaternion.Identity, t);
            yield return Wait.Frame;
        }
    }

    /// <summary>Where a shot is aimed from, and which way.</summary>
    (Vector3 From, Vector3 Way) Sight(Transform muzzle)
    {
        if (!hasBaseRotation || !aimingCorrectly || currentWeapon.fireWeaponForward || mainCameraTransform == null) return Barrel(muzzle);
        if (usingCameraWithNoInput)
            return weaponLookDirection == null ? Barrel(muzzle)
                : (weaponLookDirection.Position, (pointTargetPosition - weaponLookDirection.Position).Normalized);

        // whoever stands between the camera and the vehicle isn't aimed at
        var (from, way) = (mainCameraTransform.Position, mainCameraTransform.Forward);
        return (from + way * MathF.Max(0, Vector3.Dot(muzzle.Position - from, way)), way);
    }

    (Vector3, Vector3) Barrel(Transform muzzle) => (muzzle.Position, (currentWeapon.weapon?.Transform ?? muzzle).Forward);

    bool Meets(Vector3 from, Vector3 way, out Hit hit, float length = float.PositiveInfinity)
    {
        if (hudManager != null) return hudManager.MeetsOther(from, way, length, layer, out hit);

        return projectileSystem.Meets(from, way, length, layer, vehicle, out hit);
    }
}
