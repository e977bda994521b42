namespace Qorvel;

/// <summary>A melee weapon that can be taken: what it does in a hand, in flight and at its owner's side.</summary>
public partial class grabPhysicalObjectMeleeAttackSystem : wearingObjectInfo
{
    /// <summary>By which lists, bags and surfaces know it.</summary>
    public string weaponName = "";
    /// <summary>The kind of weapon, which tells its holder how to stand and move.</summary>
    public string weaponInfoName = "";
    public bool hideWeaponMeshWhenNotUsed;
    public bool disableMeleeObjectCollider = true;
    public bool ignoreUseIKOnHands;

    public bool canUseBlock;
    public string blockActionName = "";
    public float blockDamageProtectionAmount = 1;
    public float reducedBlockDamageProtectionAmount = .1f;
    public bool useMaxBlockRangeAngle;
    public float maxBlockRangeAngle = 360;
    public int blockID;

    public bool useEventsOnKeepOrDrawMeleeWeapon;
    public EventList eventsOnKeepMeleeWeapon = new(), eventsOnDrawMeleeWeapon = new();
    public bool useDrawKeepWeaponAnimation;
    public string drawWeaponActionName = "", keepWeaponActionName = "";

    /// <summary>Its holder has these abilities, or lacks them.</summary>
    public bool useAbilitiesListToEnableOnWeapon, useAbilitiesListToDisableOnWeapon;
    public List<string> abilitiesListToEnableOnWeapon = [], abilitiesListToDisableOnWeapon = [];

    public bool useObjectStatsSystemEnabled;
    public objectStatsSystem mainObjectStatsSystem;

    /// <summary>It is one of a pair.</summary>
    public bool isDualWieldWeapon;
    public dualWieldMeleeWeaponObjectSystem mainDualWieldMeleeWeaponObjectSystem;

    public hitCombat mainHitCombat;
    public Collider mainObjectCollider;
    public grabPhysicalObjectSystem mainGrabPhysicalObjectSystem;

    [RunTime] public SceneObject currentCharacter;
    /// <summary>At the side, not in the hand.</summary>
    [RunTime] public bool keepGrabbedObjectState;
    [RunTime] public bool objectThrown;
    /// <summary>How its holder moved before he took it.</summary>
    [RunTime] public bool previousStrafeMode;
    [RunTime] public bool secondaryAbilityActive;
    /// <summary>0 when nobody has dropped it yet.</summary>
    [RunTime] public float lastTimeWeaponDropped;

    protected override void OnEnable() => ResumeBuff();

    protected override void OnDisable()
    {
        if (!SceneObject.ActiveInScene) HideTrail();
    }

    public override string getWeaponName() => weaponName;
    public override bool isMeleeWeapon() => true;

    public hitCombat getMainHitCombat() => mainHitCombat;
    public grabPhysicalObjectSystem getGrabPhysicalObjectMeleeAttackSystem() => mainGrabPhysicalObjectSystem;

    public void setCurrentCharacter(SceneObject newCharacter) => currentCharacter = newCharacter;
    public SceneObject getCurrentCharacter() => currentCharacter;
    public bool isWeaponCarriedByCharacter() => currentCharacter != null;
    public void setKeepOrCarryGrabbebObjectState(bool state) => keepGrabbedObjectState = state;
    public bool iskeepGrabbedObjectStateActive() => keepGrabbedObjectState;
    public void setObjectThrownState(bool state) => objectThrown = state;
    public bool isObjectThrown() => objectThrown;
    public void setPreviousStrafeModeState(bool state) => previousStrafeMode = state;
    public bool wasStrafeModeActivePreviously() => previousStrafeMode;
    public void setSecondaryAbilityActiveState(bool state) => secondaryAbilityActive = state;
    public bool isSecondaryAbilityActive() => secondaryAbilityActive;
    public void setLastTimeWeaponDropped() => lastTimeWeaponDropped = Time.Now;
    public float getLastTimeWeaponDropped() => lastTimeWeaponDropped;

    public void setMainObjectColliderEnabledState(bool state)
    {
        if (mainObjectCollider != null) mainObjectCollider.Enabled = state;
    }

    /// <param name="state">True when it goes to the side.</param>
    public void checkEventWhenKeepingOrDrawingMeleeWeapon(bool state)
    {
        if (useEventsOnKeepOrDrawMeleeWeapon) (state ? eventsOnKeepMeleeWeapon : eventsOnDrawMeleeWeapon).Call();
    }

    /// <summary>Its holder gets to know its stats.</summary>
    public void addObjectStatsToMainManager()
    {
        if (useObjectStatsSystemEnabled && mainObjectStatsSystem != null) mainObjectStatsSystem.addObjectStatsToMainManager();
    }
}
