namespace Qorvel;

public partial class grabbedObjectMeleeAttackSystem
{
    /// <summary>What one kind of weapon does to its carrier: how he stands, goes, blocks and strikes with it.</summary>
    public class grabbedWeaponInfo
    {
        /// <summary>The weaponInfoName of the weapons it is for.</summary>
        public string Name = "";

        public bool setNewIdleID, setNewCrouchID, setNewMovementID;
        public int idleIDUsed, crouchIDUsed, movementIDUsed;
        public bool useStrafeMode;
        public int strafeIDUsed;
        /// <summary>Who strafed before he took the weapon does so again when he has put it away.</summary>
        public bool setPreviousStrafeModeOnDropObject;
        public bool activateStrafeModeOnLockOnTargetActive;
        public bool toggleStrafeModeIfRunningActive;
        public bool setSprintEnabledStateWithWeapon, sprintEnabledStateWithWeapon;

        public bool weaponCanUseShield;
        /// <summary>Played while a shield is held up in free movement.</summary>
        public string regularMovementBlockShieldActionName = "";
        public int strafeMovementBlockShieldID, shieldIDFreeMovement, shieldIDStrafeMovement;
        /// <summary>Nothing that can be seen: it is drawn so that a shield can be used alone.</summary>
        public bool isEmptyWeaponToUseOnlyShield;

        public bool placeTriggerInFrontOfCharacterOnAllAttacks;
        public bool attacksCantBeBlocked;
        /// <summary>By their numbers; all, when empty.</summary>
        public List<int> attackIDCantBeBlockedList = [];
        public bool ignoreParryOnPerfectBlock;

        public bool useEventsOnGrabDropObject;
        public EventList eventOnGrabObject = new(), eventOnDropObject = new();
        public bool useEventsOnKeepOrDrawMeleeWeapon;
        public EventList eventsOnKeepMeleeWeapon = new(), eventsOnDrawMeleeWeapon = new();
        /// <summary>Of the weapon's object.</summary>
        public bool useRemoteEventsOnGrabObject, useRemoteEventsOnDropObject;
        public List<string> remoteEventOnGrabObject = [], remoteEventOnDropObject = [];
        public bool useEventsOnPressDownState, useEventsOnPressUpState;
        public EventList eventOnPressDownState = new(), eventOnPressUpState = new();
        public bool useEventsOnDeflectProjectile;
        public EventList eventsOnDeflectProjectile = new();
        public bool useEventOnEmptyDurability;
        public EventList eventOnEmptyDurability = new();

        public bool useEventsOnDamageDetected;
        public bool checkObjectsToUseRemoteEventsOnDamage;
        public int layerToUseRemoteEventsOnDamage;
        public List<eventOnDamageInfo> eventOnDamageInfoList = [];
        public bool useRangeAttackID;
        public List<rangeAttackInfo> rangeAttackInfoList = [];

        public bool getHealthFromDamagingObjects, getHealthFromBlocks, getHealthFromPerfectBlocks;
        public float healthFromDamagingObjectsMultiplier = 1, healthAmountFromBlocks = 1, healthAmountFromPerfectBlocks = 1;

        // where it is in the hand, on the body, and as a mesh on the body: the local pose of a mark, or values
        public bool useCustomGrabbedWeaponReferencePosition, useGrabbedWeaponReferenceValues;
        public Transform customGrabbedWeaponReferencePosition;
        public Vector3 grabbedWeaponReferenceValuesPosition, grabbedWeaponReferenceValuesEuler;
        public bool useCustomReferencePositionToKeepObject, useReferenceToKeepObjectValues;
        public Transform customReferencePositionToKeepObject;
        public Vector3 referenceToKeepObjectValuesPosition, referenceToKeepObjectValuesEuler;
        public bool useCustomReferencePositionToKeepObjectMesh, useReferenceToKeepObjectMeshValues;
        public Transform customReferencePositionToKeepObjectMesh;
        public Vector3 referenceToKeepObjectMeshValuesPosition, referenceToKeepObjectMeshValuesEuler;

        /// <summary>Several lists of attacks, between which its carrier can choose.</summary>
        public bool useMeleeWeaponAttackInfoList, setInitialWeaponAttackInfoList;
        public int initialWeaponAttackInfoListIndex;
        public List<meleeWeaponAttackInfo> meleeWeaponAttackInfoList = [];

        [RunTime] public bool previousStrafeMode;
    }
}
