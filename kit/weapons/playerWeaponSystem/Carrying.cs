namespace Qorvel;

/// <remarks>What happens as it is drawn, aimed and put away.</remarks>
public partial class playerWeaponSystem
{
    public bool useEventOnSetDualWeapon;
    public EventList eventOnSetRightWeapon = new(), eventOnSetLeftWeapon = new();
    public bool useEventOnSetSingleWeapon;
    public EventList eventOnSetSingleWeapon = new();

    /// <summary>Abilities that its bearer has as long as it is chosen.</summary>
    public bool useAbilitiesListToEnableOnWeapon;
    public List<string> abilitiesListToEnableOnWeapon = [];
    public bool useAbilitiesListToDisableOnWeapon;
    public List<string> abilitiesListToDisableOnWeapon = [];

    [RunTime] public bool carryingWeaponInThirdPerson, carryingWeaponInFirstPerson;
    [RunTime] public bool aimingInThirdPerson, aimingInFirstPerson;
    [RunTime] public bool usingDualWeapon, usingRightHandDualWeapon;
    [RunTime] public bool usingSight, usingSightFullBodyAwareness;

    public void setWeaponCarryState(bool thirdPersonCarry, bool firstPersonCarry) => (carryingWeaponInThirdPerson, carryingWeaponInFirstPerson) = (thirdPersonCarry, firstPersonCarry);
    public void setWeaponCarryStateAtOnce(bool state) => carryingWeaponInThirdPerson = carryingWeaponInFirstPerson = state;
    public void setWeaponAimState(bool thirdPersonAim, bool firstPersonAim) => (aimingInThirdPerson, aimingInFirstPerson) = (thirdPersonAim, firstPersonAim);
    public bool carryingWeapon() => carryingWeaponInThirdPerson || carryingWeaponInFirstPerson;
    public bool isAimingWeapon() => aimingInThirdPerson || aimingInFirstPerson;

    public void setUsingDualWeaponState(bool state) => usingDualWeapon = state;
    public void setUsingRightHandDualWeaponState(bool state) => usingRightHandDualWeapon = state;
    public void checkWeaponDrawEventsOnFullBodyAwarenessChangeState() { }
    public void checkWeaponEventsAfterReload() { }
    public void checkEventsOnWeaponActivatedOrDeactivated(bool state) { }
    public void setPauseDrawKeepWeaponSound() { }
    public void checkMeleeAttackShakeInfo() { }
    public void setIgnoreSniperSightActiveState(bool state) { }

    public void activateSecondaryAction() { }
    public void activateSecondaryActionOnDownPress() { }
    public void activateSecondaryActionOnUpPress() { }
    public void activateSecondaryActionOnUpHold() { }
    public void activateForwardAcion() { }
    public void activateBackwardAcion() { }
}
