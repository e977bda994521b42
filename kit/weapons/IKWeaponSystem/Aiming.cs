namespace Qorvel;

/// <remarks>Up to the eye and down again.</remarks>
public partial class IKWeaponSystem
{
    public bool canAimInFirstPerson;
    /// <summary>0 for the camera's own.</summary>
    public float aimFovValue;
    public float aimFovSpeed;

    public bool headLookWhenAiming;
    public float headLookSpeed;
    public Transform headLookTarget;

    /// <summary>The view turns more slowly while it is aimed.</summary>
    public bool useLowerRotationSpeedAimed;
    public float verticalRotationSpeedAimedInFirstPerson = 4, horizontalRotationSpeedAimedInFirstPerson = 4;
    public bool useLowerRotationSpeedAimedThirdPerson;
    public float verticalRotationSpeedAimedInThirdPerson = 4, horizontalRotationSpeedAimedInThirdPerson = 4;

    [RunTime] public bool aiming;
    [RunTime] public bool aimingWeaponInProcess;
    [RunTime] public Transform currentHeadLookTarget;

    public void aimOrDrawWeaponThirdPerson(bool state) { }
    public bool isWeaponHandsOnPositionToAim() => false;
    public bool isRightWeaponHandOnPositionToAim() => false;
    public bool isLeftWeaponHandOnPositionToAim() => false;
    public bool isPlayerCameraFirstPersonActive() => weaponsManager != null && weaponsManager.firstPersonActive;
}
