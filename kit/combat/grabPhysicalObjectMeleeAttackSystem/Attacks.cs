namespace Qorvel;

/// <summary>What can be done with it, and when. The list may belong to many weapons, so nobody notes in it how far an attack has come.</summary>
public partial class grabPhysicalObjectMeleeAttackSystem
{
    public bool attacksEnabled = true;
    public List<attackInfo> attackInfoList = [];
    public meleeWeaponAttackInfo mainMeleeWeaponAttackInfoTemplate;
    /// <summary>Otherwise one follows the other.</summary>
    public bool useRandomAttackIndex;
    public bool onlyAttackIfNoPreviousAttackInProcess;
    /// <summary>Seconds from start to start.</summary>
    public float minDelayBetweenAttacks = .5f;
    /// <summary>Who waits too long begins with the first again.</summary>
    public bool resetIndexIfNotAttackAfterDelay;
    public float delayToResetIndexAfterAttack;
    public bool objectUsesStaminaOnAttacks = true;
    /// <summary>Of this one thing, though others have the same attacks.</summary>
    public float ownDamageMultiplier = 1;

    /// <summary>Its holder comes close enough to whom he strikes.</summary>
    public bool useMatchPositionSystemOnAllAttacks;
    public float matchPositionOffsetOnAllAttacks = 1.6f;

    /// <summary>Moments of an attack are shares of its length, not seconds.</summary>
    public bool useAnimationPercentageDuration;
    /// <summary>Those shares are given in hundredths.</summary>
    public bool useAnimationPercentageOver100;

    /// <summary>Whether its attacks call remote events; null when each says so itself.</summary>
    bool? callsRemoteEvents;

    public int getAttackListCount() => attackInfoList.Count;
    public void enableOrDisableRemoteEventsOnAttackList(bool state) => callsRemoteEvents = state;
    internal bool CallsRemoteEvents(attackInfo attack) => callsRemoteEvents ?? attack.useRemoteEvent;

    public void setNewMeleeWeaponAttackInfoTemplate(meleeWeaponAttackInfo newTemplate, bool settingInfoOnEditorTime) =>
        mainMeleeWeaponAttackInfoTemplate = newTemplate;

    /// <summary>From now on both have the same list.</summary>
    public void copyTemplateToWeaponAttackInfo(bool settingInfoOnEditorTime)
    {
        if (mainMeleeWeaponAttackInfoTemplate is { mainMeleeWeaponInfo.mainAttackInfoList: { Count: > 0 } shared }) attackInfoList = shared;
    }

    /// <summary>From now on both have the same list.</summary>
    public void copyWeaponInfoToTemplate(bool settingInfoOnEditorTime)
    {
        if (mainMeleeWeaponAttackInfoTemplate == null || attackInfoList.Count == 0) return;

        mainMeleeWeaponAttackInfoTemplate.Name = weaponName;
        mainMeleeWeaponAttackInfoTemplate.mainMeleeWeaponInfo.mainAttackInfoList = attackInfoList;
    }

    /// <summary>Makes an attack what an action of the character is.</summary>
    public void updateMeleeAttackInfo(int attackListIndex, float attackDamage, string attackType, string actionSystemAnimationName, float actionSystemDuration,
        float actionSystemSpeed, List<damageTriggerActiveInfo> damageTriggerActiveInfoList)
    {
        if (attackListIndex < 0 || attackListIndex >= attackInfoList.Count) return;

        var attack = attackInfoList[attackListIndex];
        (attack.attackDamage, attack.attackType) = (attackDamage, attackType);
        attack.customActionName = actionSystemAnimationName;
        attack.attackDuration = attack.attackDurationOnAir = actionSystemDuration;
        attack.attackAnimationSpeed = attack.attackAnimationSpeedOnAir = actionSystemSpeed;
        attack.damageTriggerActiveInfoList = [.. damageTriggerActiveInfoList];
        foreach (var step in damageTriggerActiveInfoList) (step.checkSurfacesWithCapsuleRaycast, step.checkSurfaceCapsuleRaycastRadius) = (true, .1f);
    }

    /// <summary>One blow.</summary>
    public class attackInfo
    {
        public string Name = "";
        public string attackType = "";
        /// <summary>Seconds from its start to that of the next one.</summary>
        public float minDelayBeforeNextAttack;
        public bool playerOnGroundToActivateAttack = true;
        public bool pauseSoundIfAttackOnAir;
        public float attackDamage;
        public int damageReactionID = -1, damageTypeID = -1;

        /// <summary>When it hurts: on the ground, with the other weapon of a pair, in the air.</summary>
        public List<damageTriggerActiveInfo> damageTriggerActiveInfoList = [], dualWieldDamageTriggerActiveInfoList = [],
            attackOnAirDamageTriggerActiveInfoList = [];
        /// <summary>It hurts once, between these moments; the lists don't count.</summary>
        public bool useSingleSlashDamageInfo;
        public float delayToActivateSingleSlashDamageTrigger, delayToDeactivateSingleSlashDamageTrigger;
        /// <summary>Each time that it begins to hurt, it hurts the same ones again.</summary>
        public bool ignoreDetectedObjectsOnList;
        public bool attackCantBeBlocked;

        public bool useCustomAction;
        public string customActionName = "";
        /// <summary>Seconds at speed 1.</summary>
        public float attackDuration, attackDurationOnAir;
        public float attackAnimationSpeed = 1, attackAnimationSpeedOnAir = 1;
        /// <summary>It neither moves nor hurts anybody.</summary>
        public bool ignoreAttackAnimationAndDamageTrigger;

        public float staminaUsedOnAttack, customRefillStaminaDelayAfterUse;
        public bool useEventOnCancelAttack;
        public EventList eventOnCancelAtatck = new();
        /// <summary>Called on who strikes.</summary>
        public bool useRemoteEvent;
        public List<string> remoteEventNameList = [];
        public bool useRemoteEventWithString;
        public string remoteEventWithStringName = "", remoteEventString = "";
        public bool useCutModeOnAttack;

        public bool useForceToApplyOnImpact;
        public float forceToApplyOnImpact;
        public ForceMode forceModeToApplyOnImpact;

        public bool pushCharactersOnDamage;
        public string messageNameToSend = "pushCharacter";
        public float pushForceAmount = 4;
        public bool useProbabilityToPushCharacters;
        /// <summary>From 0 to 1.</summary>
        public float probability = 1;
        /// <summary>To the right of who strikes, upwards and ahead.</summary>
        public bool useExtraPushDirection;
        public Vector3 extraPushDirection;
        public float extraPushForce;
        /// <summary>Pushes ahead of who strikes, not of the weapon.</summary>
        public bool ignoreMeleeWeaponAttackDirection;
        public bool useIgnoreTagsToPush;
        public List<string> tagsToIgnorePush = [];

        public bool useMatchPositionSystem = true;
        public float matchPositionOffset = 1.6f;

        public bool getHealthFromDamagingObjects;
        public float healthFromDamagingObjectsMultiplier = 1;
    }

    /// <summary>A moment of an attack at which the weapon begins to hurt, or ends.</summary>
    public class damageTriggerActiveInfo
    {
        /// <summary>From the attack's start, in seconds or as a share of its length.</summary>
        public float delayToActiveTrigger;
        public bool activateDamageTrigger = true;

        public bool setNewTriggerScale;
        /// <summary>An offset of zero leaves the middle where it is.</summary>
        public Vector3 newTriggerScale, newTriggerOffset;
        public bool setOriginalScale = true;

        /// <summary>Until then, a wider look ahead finds what fast blows would miss.</summary>
        public bool checkSurfacesWithCapsuleRaycast;
        public float checkSurfaceCapsuleRaycastRadius;

        /// <summary>What hurts is no longer the weapon, but a limb or all that is ahead.</summary>
        public bool changeDamageTriggerToLimb;
        public Bone limbToPlaceTrigger;
        public bool placeTriggerInFrontOfCharacter;

        public bool useEventOnAttack;
        public EventList eventOnAtatck = new();

        /// <summary>Shots and waves that the weapon sends.</summary>
        public bool useRangeAttackID;
        public int rangeAttackID;
        public bool disableRangeAttackID;
        public int rangeAttackIDToDisable;

        public damageTriggerActiveInfo() { }

        /// <summary>All but the event.</summary>
        public damageTriggerActiveInfo(damageTriggerActiveInfo original)
        {
            (delayToActiveTrigger, activateDamageTrigger) = (original.delayToActiveTrigger, original.activateDamageTrigger);
            setNewTriggerScale = original.setNewTriggerScale;
            newTriggerScale = original.newTriggerScale;
            newTriggerOffset = original.newTriggerOffset;
            setOriginalScale = original.setOriginalScale;
            (checkSurfacesWithCapsuleRaycast, checkSurfaceCapsuleRaycastRadius) =
                (original.checkSurfacesWithCapsuleRaycast, original.checkSurfaceCapsuleRaycastRadius);
            changeDamageTriggerToLimb = original.changeDamageTriggerToLimb;
            limbToPlaceTrigger = original.limbToPlaceTrigger;
            placeTriggerInFrontOfCharacter = original.placeTriggerInFrontOfCharacter;
            useRangeAttackID = original.useRangeAttackID;
            rangeAttackID = original.rangeAttackID;
            disableRangeAttackID = original.disableRangeAttackID;
            rangeAttackIDToDisable = original.rangeAttackIDToDisable;
        }
    }
}
