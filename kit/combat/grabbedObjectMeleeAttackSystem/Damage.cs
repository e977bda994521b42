namespace Qorvel;

/// <summary>When during an attack the weapon hurts, and whom it finds.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool useCustomLayerToDetectSurfaces;
    public int customLayerToDetectSurfaces;
    public bool useCustomIgnoreTags;
    public List<string> customTagsToIgnoreList = [];
    public bool checkSurfacesWithCapsuleRaycastEnabled = true;
    public bool placeTriggerInFrontOfCharacterOnAllAttacks;
    /// <summary>The character itself, when empty.</summary>
    public Transform parentToPlaceTriggerInFrontOfCharacter;

    /// <summary>What hurts: of the weapon, and of the second one of a pair.</summary>
    [RunTime] public hitCombat currentHitCombat, dualWieldHitCombat;
    /// <summary>Where what hurts belongs.</summary>
    [RunTime] public Transform objectRotationPoint;
    // what hurts, as it was when the weapon was taken
    [RunTime] public BoxCollider currentHitCombatBoxCollider;
    [RunTime] public Vector3 originalHitCombatColliderSize, originalHitCombatColliderCenter, originalHitCombatColliderPosition;
    [RunTime] public bool hitCombatParentChanged;
    [RunTime] public bool damageTriggerInProcess;
    [RunTime] public Transform raycastCheckTransfrom;
    [RunTime] public float capsuleCastRadius, capsuleCastDistance;

    public void resetActivateDamageTriggerCoroutine() { }
    public void stopActivateDamageTriggerCoroutine() { }
    public void stopActivateDamageDualWieldTriggerCoroutine() { }
    public void setDamageDetectedOnTriggerById(int attackID) { }
    public void setDamageDetectedOnDualWieldTriggerById(int attackID) { }
    public void setNoDamageDetectedOnTriggerById(SceneObject objectDetected) { }
    public void setNoDamageDetectedOnDualWieldTriggerById(SceneObject objectDetected) { }

    /// <summary>What happens when one of the attacks has hurt somebody.</summary>
    public class eventOnDamageInfo
    {
        /// <summary>The number of the attack.</summary>
        public int damageInfoID;
        public EventList eventOnDamageDetected = new();
        /// <summary>Of the one who was hurt.</summary>
        public bool useRemoteEvent;
        public List<string> remoteEventNameList = [];
    }

    /// <summary>What a weapon does from afar during an attack.</summary>
    public class rangeAttackInfo
    {
        public int rangeAttackID;
        public EventList eventOnRangeAttack = new(), eventOnDisableRangeAttack = new();
    }
}
