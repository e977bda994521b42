namespace Qorvel;

/// <summary>First and third person, aiming, and moving sideways with the camera.</summary>
public partial class playerController
{
    public bool lookAlwaysInCameraDirection;
    public bool lookInCameraDirectionIfLookingAtTarget;
    public bool lookOnlyIfMoving;
    public bool lookInCameraDirectionOnCrouchState;
    public bool ignoreStrafeStateOnAirEnabled = true;
    public bool disableLookAlwaysInCameraDirectionIfIncreaseWalkSpeedActive;
    public bool disableStrafeModeExternallyIfIncreaseWalkSpeedActive;
    public bool deactivateRootMotionOnStrafeActiveOnLockedView;
    /// <summary>Faces the camera's direction while firing without aiming.</summary>
    public bool lookInCameraDirectionOnFreeFire = true;

    [RunTime] public bool firstPersonActive;
    [RunTime] public bool aimingInFirstPerson, aimingInThirdPerson, playerIsAiming;
    [RunTime] public bool usingFreeFireMode;
    [RunTime] public bool checkToKeepWeaponAfterAimingWeaponFromShooting;
    [RunTime] public bool ignoreLookInCameraDirectionOnFreeFireActive;
    [RunTime] public bool aimingPowers, usingPowers;
    [RunTime] public bool strafeModeActive;
    [RunTime] public bool lookInCameraDirectionActive;
    [RunTime] public bool ignoreStrafeModeInputCheckActive;

    float lastTimeCheckToKeepWeapon = float.NegativeInfinity;

    public void setFirstPersonViewActiveState(bool state) { }
    public bool isPlayerOnFirstPerson() => firstPersonActive;

    public void enableOrDisableAiminig(bool state) { }
    public void enableOrDisableAimingInFirstPerson(bool state) { }
    public void enableOrDisableAimingInThirdPerson(bool state) { }
    public bool isPlayerAiming() => playerIsAiming;
    public bool isPlayerAimingInFirstPerson() => aimingInFirstPerson;
    public bool isPlayerAimingInThirdPerson() => aimingInThirdPerson;
    public void setUsingFreeFireModeState(bool state) => usingFreeFireMode = state;
    public bool isUsingFreeFireMode() => usingFreeFireMode;
    public void setCheckToKeepWeaponAfterAimingWeaponFromShootingState(bool state)
    {
        checkToKeepWeaponAfterAimingWeaponFromShooting = state;
        if (!state) lastTimeCheckToKeepWeapon = Time.Now;
    }

    public bool isCheckToKeepWeaponAfterAimingWeaponFromShooting() => checkToKeepWeaponAfterAimingWeaponFromShooting;
    public void setAimingPowersState(bool state) => aimingPowers = state;
    public void setUsingPowersState(bool state) => usingPowers = state;
    public bool isPlayerUsingPowers() => usingPowers;

    public bool isLookingInCameraDirection() => false;
    public bool hasToLookInCameraDirection() => false;
    public bool hasToLookInCameraDirectionOnFreeFire() => false;
    public void setIgnoreLookInCameraDirectionOnFreeFireActiveState(bool state) => ignoreLookInCameraDirectionOnFreeFireActive = state;
    public void setLookAlwaysInCameraDirectionState(bool state) => lookAlwaysInCameraDirection = state;
    public bool isLookAlwaysInCameraDirectionActive() => lookAlwaysInCameraDirection;
    public void setLookInCameraDirectionIfLookingAtTargetState(bool state) => lookInCameraDirectionIfLookingAtTarget = state;
    public void setLookOnlyIfMovingState(bool state) => lookOnlyIfMoving = state;
    public void setOriginalLookAlwaysInCameraDirectionState() { }
    public void setOriginalLookOnlyIfMovingState() { }

    public void activateStrafeMode() => (lookOnlyIfMoving, lookAlwaysInCameraDirection) = (false, true);
    public void deactivateStrafeMode() { }
    public void activateOrDeactivateStrafeMode(bool state) { }
    public void activateOrDeactivateStrafeModeDuringActionSystem(bool state) { }
    public void updateStrafeModeActiveState() { }
    public bool isStrafeModeActive() => strafeModeActive;
    public void setIgnoreStrafeModeInputCheckActiveState(bool state) => ignoreStrafeModeInputCheckActive = state;
    public void setDisableStrafeModeExternallyIfIncreaseWalkSpeedActiveState(bool state) { }
    public void setDeactivateRootMotionOnStrafeActiveOnLockedViewState(bool state) { }

    public bool isPlayerLookingAtTarget() => playerCameraManager.isPlayerLookingAtTarget();
    public bool istargetToLookLocated() => playerCameraManager.istargetToLookLocated();
    public Transform getCurrentTargetToLook() => playerCameraManager.getCurrentTargetToLook();

    /// <summary>Aiming turns the body to the camera's direction.</summary>
    bool lookInCameraDirectionOnFreeFireActive;

    /// <summary>Whether the body faces the camera's direction in this frame.</summary>
    void UpdateStrafeMode() { }
}
