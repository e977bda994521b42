namespace Qorvel;

/// <summary>A shield beside the weapon or without one, and weapons that send back what is shot at them.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool shieldCanBeUsedWithoutMeleeWeapon;
    public EventList eventToActivateMeleeModeWhenUsingShieldWithoutMeleeWeapon = new();
    public Transform shieldRightHandMountPoint, shieldLeftHandMountPoint, shieldBackMountPoint;
    public bool useRightHandMountPointForShieldActive;

    /// <summary>On the arm; else it is on the back.</summary>
    [RunTime] public bool shieldActive;
    [RunTime] public bool carryingShield;
    [RunTime] public string currentShieldName = "";
    [RunTime] public SceneObject currentShieldGameObject;
    [RunTime] public Transform currentShieldHandMountPointTransformReference, currentShieldBackMountPointTransformReference;
    [RunTime] public float shieldBlockDamageProtectionAmount, shieldReducedBlockDamageProtectionAmount;
    [RunTime] public bool shieldUseMaxBlockRangeAngle;
    /// <summary>Degrees.</summary>
    [RunTime] public float shieldMaxBlockRangeAngle;

    [RunTime] public bool deflectProjectilesEnabled, deflectProjectilesOnBlockEnabled;

    public void setShieldInfo(string shieldName, SceneObject shieldObject, Transform handReference, Transform backReference, bool carriedOnRightArm, bool carried) { }

    public void setShieldProtectionValues(float blockDamageProtectionAmount, float reducedBlockDamageProtectionAmount, bool useMaxBlockRangeAngle, float maxBlockRangeAngle) =>
        (shieldBlockDamageProtectionAmount, shieldReducedBlockDamageProtectionAmount, shieldUseMaxBlockRangeAngle, shieldMaxBlockRangeAngle)
            = (blockDamageProtectionAmount, reducedBlockDamageProtectionAmount, useMaxBlockRangeAngle, maxBlockRangeAngle);

    public void setShieldActiveState(bool state) { }
    public void checkIfCarryingShieldActive() => setShieldActiveState(carryingShield);
    public void setShieldActiveFieldValueDirectly(bool state) { }
    /// <summary>On the arm, or on the back.</summary>
    public void setShieldParentState(bool state) { }
    public void drawOrSheatheShield(bool state) { }
    public string getEmptyWeaponToUseOnlyShield() => grabbedWeaponInfoList.Find(info => info.isEmptyWeaponToUseOnlyShield)?.Name ?? "";
    public void setUseRightHandMountPointForShieldActiveState(bool state) => useRightHandMountPointForShieldActive = state;
    public void disableShieldBlockActive() { }
    public void updateBlockShieldState() { }
    public void updateShieldStateOnAnimator() { }

    public void checkSetArmorActiveState(bool state) { }
    public void checkSetArmorActiveOnBlockState(bool state) { }
    public void activateReturnProjectilesOnContact() { }
}
