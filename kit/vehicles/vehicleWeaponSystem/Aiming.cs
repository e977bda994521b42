namespace Qorvel;

/// <summary>Turns the weapons to where the driver looks or points.</summary>
public partial class vehicleWeaponSystem
{
    public bool hasBaseRotation = true;
    public SceneObject baseX, baseY;
    public Transform weaponLookDirection, noInputWeaponDirection;
    public float baseXRotationSpeed = 10, baseYRotationSpeed = 10;
    /// <summary>Degrees; up to the first or from the second on it can turn.</summary>
    public float minimumX = 25, maximumX = 315, minimumY = 360, maximumY = 360;

    public bool canRotateWeaponsWithNoCameraInput;
    public float noCameraInputWeaponRotationSpeed, weaponCursorMovementSpeed;
    public bool useWeaponCursorScreenLimit;
    public float weaponCursorHorizontalLimit, weaponCursorVerticalLimit;
    public int weaponCursorRaycastLayer;
    public float circleCameraLimit2_5d = 7;

    /// <summary>The camera through which the driver aims from now on.</summary>
    public void getCameraInfo(Transform camera, bool useRotationInput) { }
}
