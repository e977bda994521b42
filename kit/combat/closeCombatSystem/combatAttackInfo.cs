namespace Qorvel;

public partial class closeCombatSystem
{
    /// <summary>One blow: its animation, the limbs that hurt and when they do, and what the character may do meanwhile.</summary>
    public class combatAttackInfo
    {
        /// <summary>The animator's state, and what its clip tells when the attack begins and ends.</summary>
        public string Name = "";
        /// <summary>The animator goes there by its "Attack ID".</summary>
        public bool useAttackID;
        public int attackID;
        /// <summary>Nothing moves and nobody is hurt; only the events happen.</summary>
        public bool ignoreAttackAnimationAndDamageTrigger;

        /// <summary>Seconds, at the animation's usual speed.</summary>
        public float attackDuration;
        public float animationSpeed = 1;
        /// <summary>Seconds after which the next one can follow.</summary>
        public float minTimeToPlayNextAttack;
        /// <summary>Whoever presses before that ends the combo.</summary>
        public bool resetComboIfIncorrectMinTime;

        public colliderPlace limbForAttack;
        public bool useExtraDamageMultiplier;
        public float extraDamageMultiplier;
        /// <summary>How the target reacts; -1 as usual.</summary>
        public int damageReactionID = -1;
        public bool ignoreActivateReactionSystem;
        public bool attackCantBeBlocked;
        /// <summary>Hits the same one again.</summary>
        public bool ignoreStoreDetectedObjectOnList;
        public bool ignoreForcesToApplyOnAttack;
        /// <summary>Else the limbs hurt for as long as the attack lasts.</summary>
        public bool useDamageTriggerActiveInfo;
        public List<damageTriggerActiveInfo> damageTriggerActiveInfoList = [];

        public bool canMoveWhileAttackActive;
        public bool useRootMotionOnAttack, forceUseRootMotionActive;
        public bool pauseHeadTrackOnAttack, pauseHeadTrackLookInOppositeDirection;
        public bool keepCameraRotationToHeadOnFullBodyAwareness;
        public bool disableGravityOnAttacks;
        /// <summary>Steps up to the target, and stops so many metres from it.</summary>
        public bool useMatchPositionSystem = true;
        public float matchPositionOffset = 1.6f;

        public bool useStaminaOnAttack;
        public float staminaUsedOnAttack, customRefillStaminaDelayAfterUse;
        /// <summary>The share of the damage that heals the attacker.</summary>
        public bool getHealthFromDamagingObjects;
        public float healthFromDamagingObjectsMultiplier = 1;

        public bool useEventOnAttackStart, useDelayOnEventOnAttackStart;
        public float delayOnEventOnAttackStart;
        public EventList eventOnAttackStart = new();
        public bool useEventOnAttackEnd, useDelayOnEventOnAttackEnd;
        public float delayOnEventOnAttackEnd;
        public EventList eventOnAttackEnd = new();
        public bool useEventOnDamage;
        public EventList eventOnDamage = new();

        /// <summary>Called on whatever was hit.</summary>
        public bool useRemoteEvent;
        public List<string> remoteEventNameList = [];
        public bool useRemoteEventWithString;
        public string remoteEventWithStringName = "", remoteEventString = "";
        public bool checkObjectsToUseRemoteEventsOnDamage;
        public int layerToUseRemoteEventsOnDamage;

        public bool useEventInfoList;
        /// <summary>Each delay counts from the event before it.</summary>
        public bool useAccumulativeDelay;
        public List<eventInfo> eventInfoList = [];

        /// <summary>The one after it plays already.</summary>
        [RunTime] public bool playingNextAttack;
        [RunTime] public Routine delayCoroutine;

        internal float Length => animationSpeed > 0 ? attackDuration / animationSpeed : attackDuration;

        internal combatAttackInfo Own()
        {
            var own = (combatAttackInfo)MemberwiseClone();
            own.damageTriggerActiveInfoList = damageTriggerActiveInfoList.ConvertAll(window => window.Own());
            own.eventInfoList = eventInfoList.ConvertAll(happening => happening.Own());
            return own;
        }
    }

    /// <summary>A moment of an attack at which its limbs begin to hurt, or end.</summary>
    public class damageTriggerActiveInfo
    {
        /// <summary>A share of the attack, or seconds: see <see cref="useAnimationPercentageDuration"/>.</summary>
        public float delayToActiveTrigger;
        public bool activateDamageTrigger = true;
        public bool setNewTriggerRadius;
        public float newTriggerRadius;
        /// <summary>Hits what is inside already.</summary>
        public bool useCastAllDamageDetection;

        [RunTime] public bool delayTriggered;
        /// <summary>Seconds.</summary>
        [RunTime] public float calculatedPercentageAttackDuration;

        internal damageTriggerActiveInfo Own() => (damageTriggerActiveInfo)MemberwiseClone();
    }

    /// <summary>Something that happens in the course of an attack.</summary>
    public class eventInfo
    {
        public float delayToActivate;
        public EventList eventToUse = new();
        public bool sendCurrentPlayerOnEvent;
        public EventList<SceneObject> eventToSendCurrentPlayer = new();

        [RunTime] public bool eventTriggered;

        internal eventInfo Own() => (eventInfo)MemberwiseClone();
    }

    public enum colliderPlace { leg, arm, both, right_leg, left_leg, right_arm, left_arm, both_legs, both_arms, in_front }

    /// <summary>A part of the body that can hurt.</summary>
    public class combatLimbInfo
    {
        public string name = "";
        public float hitDamage;
        public SceneObject limb;
        public colliderPlace limbType;
        public hitCombat hitCombatManager;
        public Collider trigger;
        public float originalTriggerRadius = .15f;

        [RunTime] public Transform originalParent;
        [RunTime] public Vector3 originalLocalPosition;
        /// <summary>Only while it belongs to another body.</summary>
        [RunTime] public Body addedBody;
    }
}
