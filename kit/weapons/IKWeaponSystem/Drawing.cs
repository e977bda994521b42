namespace Qorvel;

/// <remarks>Its way from the holster to the hands and back, and what its bearer does differently with it.</remarks>
public partial class IKWeaponSystem
{
    // which animations the character moves with
    public bool setNewAnimatorWeaponID;
    public int newAnimatorWeaponID;
    public bool setNewAnimatorDualWeaponID = true;
    public int newAnimatorDualWeaponID;
    public bool setNewAnimatorCrouchID;
    public int newAnimatorCrouchID;
    public bool ignoreCrouchWhileWeaponActive = true;

    // how its upper body follows the aim; angles in degrees
    public float extraRotation;
    public bool setUpperBodyBendingMultiplier;
    public float horizontalBendingMultiplier = 1, verticalBendingMultiplier = 1;
    public bool followFullRotationPointDirection;
    public Vector2 followFullRotationClampX = new(80, 80), followFullRotationClampY = new(40, 1), followFullRotationClampZ = new(80, 80);
    public bool useNewMaxAngleDifference;
    public float horizontalMaxAngleDifference = 90, verticalMaxAngleDifference = 90;
    public bool pivotPointRotationActive = true;

    [RunTime] public bool drawingWeaponInProcess, holsteringWeaponInProcess, drawKeepWeaponAnimationInProcess;

    public void drawOrKeepWeaponThirdPerson(bool state) { }
    /// <summary>Ends whatever way it is on.</summary>
    public void stopWeaponMovement() { }
    public void setWeaponMovingState(bool state) => moving = state;
    public void checkWeaponSidePosition() { }
    public void checkIfSetNewAnimatorWeaponID() { }
    public void setCurrentWeaponID(bool state) { }
    public void setPlayerControllerMovementValues() { }
    public void setPlayerControllerMovementOriginalValues() { }

    /// <summary>Its character draws it with an animation, if nothing speaks against it.</summary>
    public bool isUseDrawKeepWeaponAnimationActiveOnThisWeapon() => fullBodyAwarenessActive
        ? firstPersonWeaponInfo.useDrawKeepWeaponAnimation || weaponsManager != null && weaponsManager.useDrawKeepWeaponAnimationOnAllWeaponsOnFBA
        : thirdPersonWeaponInfo.useDrawKeepWeaponAnimation;

    // both weapons of a pair are drawn without
    public bool isUseDrawKeepWeaponAnimationActive() => isUseDrawKeepWeaponAnimationActiveOnThisWeapon() &&
        (weaponsManager == null || !weaponsManager.ignoreUseDrawKeepWeaponAnimation && !weaponsManager.usingDualWeapon);
}
