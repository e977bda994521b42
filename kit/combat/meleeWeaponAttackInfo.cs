namespace Qorvel;

/// <summary>Attacks that several weapons have in common.</summary>
public class meleeWeaponAttackInfo : DataAsset
{
    public int ID;
    public meleeWeaponInfo mainMeleeWeaponInfo = new();
}

/// <summary>Attacks, and how their owner moves while he has them.</summary>
public class meleeWeaponInfo
{
    /// <summary>Whether the following counts at all.</summary>
    public bool setNewMovementValues;
    public bool setNewIdleID, setNewCrouchID, setNewMovementID;
    public int idleIDUsed, crouchIDUsed, movementIDUsed;
    public bool useStrafeMode;
    public int strafeIDUsed;
    public bool activateStrafeModeOnLockOnTargetActive, toggleStrafeModeIfRunningActive;
    public bool setSprintEnabledStateWithWeapon, sprintEnabledStateWithWeapon;

    public List<grabPhysicalObjectMeleeAttackSystem.attackInfo> mainAttackInfoList = [];
}
