namespace Qorvel;

/// <summary>Fights with the melee weapon in the character's hand.</summary>
public partial class grabbedObjectMeleeAttackSystem : Behaviour
{
    public bool carryingObject;
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;
    public bool weaponsCanBeStolenFromCharacter;
    public bool canGrabMeleeObjectsEnabled = true;
    public Transform rightHandMountPoint, leftHandMountPoint;

    [RunTime] public bool attackInProcess;
    /// <summary>How many attacks each kind has, with the weapon in the hand.</summary>
    [RunTime] public List<int> meleeAttackTypesAmount = [];
    /// <summary>-1 before the first.</summary>
    [RunTime] public float lastTimeDrawMeleeWeapon = -1;
    [RunTime] public Transform currentGrabbedObjectTransform;
    [RunTime] public bool objectThrown;
    [RunTime] public bool aimingBowActive;
    [RunTime] public bool cuttingModeActive;

    public string getCurrentMeleeWeaponName() => "";
    public bool isSecondaryAbilityActiveOnCurrentWeapon() => false;
    public void disableCurrentAttackInProcess() { }
    public void enableOrDisableWeaponMeshActiveState(bool state) { }
    public bool isActionActive() => false;
    public int getCurrentNumberOfWeaponsAvailable() => 0;
    public bool checkIfCanUseMeleeWeaponPrefabByName(string weaponName) => false;

    public void activateGrabbedObjectMeleeAttack(string attackType) { }
    public bool canActivateAttack() => true;
    public void inputActivateBlock() { }
    public void inputDeactivateBlock() { }
    /// <returns>Whether the weapon in the hand takes this kind of damage on.</returns>
    public bool setDamageTypeAndReactionInfo(string newBuffObjectName) => false;
    /// <returns>0 for a weapon that can't be thrown.</returns>
    public float getLastTimeObjectThrown() => 0;
    /// <returns>0 for a weapon that can't be thrown.</returns>
    public float getLastTimeObjectReturn() => 0;
    public void setGrabbedObjectClonnedColliderEnabledState(bool state) { }
    public void checkDurabilityOnAttackOnCurrentWeapon(bool ignoreDurability, float extraMultiplier) { }
    public void repairObjectFully(string weaponName) { }

    /// <returns>Whether there was one to drop.</returns>
    public bool dropMeleeWeaponsExternally() => false;
    public void dropMeleeWeaponsExternallyWithoutResultAndDestroyIt() { }
    public void drawNextWeaponAvailable() { }
    public void drawRandomWeaponFromPrefabList(string previousWeaponName) { }
    public void resetStartWithWeaponCheckedOnCharacterSpawn() { }

    public void drawOrKeepMeleeWeapon() { }
    public void drawOrKeepMeleeWeaponWithoutCheckingInputActive() { }
    public void drawMeleeWeaponGrabbedCheckingAnimationDelay() { }
    public void checkIfDropThrownWeaponWhenUsingDevice() { }
    public void checkToKeepWeaponWithoutCheckingInputActive() { }

    public void setNewGrabPhysicalObjectSystem(grabPhysicalObjectSystem newGrabPhysicalObjectSystem) { }
    public void setNewGrabPhysicalObjectMeleeAttackSystem(grabPhysicalObjectMeleeAttackSystem newGrabPhysicalObjectMeleeAttackSystem) { }
    /// <summary>The weapon has left the hand.</summary>
    public void removeGrabPhysicalObjectMeleeAttackSystem() { }
    public void activateReturnProjectilesOnContact() { }
    public void checkEventWhenKeepingOrDrawingMeleeWeapon(bool state) { }

    // a pose of the weapon's own, in the hand and at the side
    public bool isUseGrabbedWeaponReferenceValuesActive() => false;
    public Vector3 getGrabbedWeaponReferenceValuesPosition() => Vector3.Zero;
    public Vector3 getGrabbedWeaponReferenceValuesEuler() => Vector3.Zero;
    public Transform getCustomGrabbedWeaponReferencePosition() => null;
    public bool isUseReferenceToKeepObjectValuesActive() => false;
    public Vector3 getReferenceToKeepObjectValuesPosition() => Vector3.Zero;
    public Vector3 getReferenceToKeepObjectValuesEuler() => Vector3.Zero;
    public Transform getCustomReferencePositionToKeepObject() => null;
}
