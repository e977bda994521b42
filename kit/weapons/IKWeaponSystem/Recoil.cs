namespace Qorvel;

/// <remarks>The kick of a shot, and what it does to the view.</remarks>
public partial class IKWeaponSystem
{
    public bool useShotShakeInFirstPerson, useShotShakeInThirdPerson;
    /// <summary>The shake of third person is that of every view.</summary>
    public bool sameValueBothViews;
    public weaponShotShakeInfo thirdPersonshotShakeInfo = new(), firstPersonshotShakeInfo = new();

    /// <summary>Each shot turns the view by something between the two values.</summary>
    public bool useShotCameraNoise;
    public Vector2 verticalShotCameraNoiseAmountFirstPerson, horizontalShotCameraNoiseAmountFirstPerson;
    public Vector2 verticalShotCameraNoiseAmountThirdPerson, horizontalShotCameraNoiseAmountThirdPerson;
    public bool useShotCameraNoiseDuration;
    public float shotCameraNoiseDuration;

    [RunTime] public bool weaponOnRecoil;

    public void startRecoil(bool isThirdPersonView) { }
    public void startRecoilFromExternalFunction() { }
    public void setWeaponHasRecoilState(bool state) => thirdPersonWeaponInfo.weaponHasRecoil = firstPersonWeaponInfo.weaponHasRecoil = state;
    public void setShotCameraNoise() { }
    public void setUseShotShakeState(bool state) => useShotShakeInFirstPerson = useShotShakeInThirdPerson = state;

    /// <summary>How a shot shakes the view. Amounts in metres and degrees.</summary>
    public class weaponShotShakeInfo
    {
        public float shotForce, shakeSmooth, shakeDuration;
        public Vector3 shakePosition, shakeRotation;
    }
}
