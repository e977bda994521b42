namespace Qorvel;

/// <summary>Where a fire weapon sits in the hands, in every view and movement.</summary>
public class IKWeaponSystem : weaponObjectInfo
{
    public bool fullBodyAwarenessActive;
    public bool aiming;
    public bool currentWeapon;

    public bool isPlayerCameraFirstPersonActive() => false;

    /// <summary>How a shot shakes the view. Amounts in metres and degrees.</summary>
    public class weaponShotShakeInfo
    {
        public float shotForce, shakeSmooth, shakeDuration;
        public Vector3 shakePosition, shakeRotation;
    }
}
