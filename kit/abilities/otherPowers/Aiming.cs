namespace Qorvel;

/// <remarks>With the arm, in either view.</remarks>
public partial class otherPowers
{
    public bool canFirePowersWithoutAiming;
    public bool useAimCameraOnFreeFireMode;
    public float timeToStopAimAfterStopFiring = 0.85f;
    public bool useAimAssistInThirdPerson, useMaxDistanceToCameraCenterAimAssist;
    public bool useAimAssistInLockedCamera = true;
    public float maxDistanceToCameraCenterAimAssist;
    public bool runWhenAimingPowerInThirdPerson, stopRunIfPreviouslyNotRunning;
    public bool canCrouchWhenUsingPowersOnThirdPerson = true;
    public bool useLowerRotationSpeedAimedThirdPerson;
    public float verticalRotationSpeedAimedInThirdPerson = 4, horizontalRotationSpeedAimedInThirdPerson = 4;

    public bool headLookWhenAiming;
    public float headLookSpeed;
    public Transform headLookTarget;
    public bool useUpperBodyRotationSystemToAim = true;
    public bool usePowerRotationPoint;
    public Transform powerRotationPoint;
    public weaponRotationPointInfo rotationPointInfo = new();

    public bool useEventOnStartStopAim;
    public EventList eventOnStartAim = new(), eventOnStopAim = new();

    [RunTime] public bool usingPowers;
    [RunTime] public bool aimingInThirdPerson, aimingInFirstPerson;
    [RunTime] public bool usingFreeFireMode;

    public void inputSetAimPowerState(bool state) { }
    public void inputAimPower() { }
    public void useAimMode() { }
    public bool isAimingPower() => aimingInThirdPerson || aimingInFirstPerson;
    public void activateAimMode() { }
    public void deactivateAimMode() { }
    public void keepPower() { }
    /// <param name="state">The right hand aims.</param>
    public void setAimModeSide(bool state) { }
    public void changeCameraToThirdOrFirstView(bool state) { }
    public void enableOrDisablePowerCursor(bool state) { }
    public void changePlayerMode(bool state) { }
    public void resetPowerFiringAndAimingIfPlayerDisabled() { }
}
