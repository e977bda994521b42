namespace Qorvel;

/// <summary>One effect of what is worn. It ends when that is taken off.</summary>
public class armorClothStatsInfo
{
    /// <summary>A stat of the character; "" for none.</summary>
    public string Name = "";
    public bool statIsAmount = true;
    public float statAmount;
    /// <summary>The stat grows by its distance from so many times itself.</summary>
    public bool useStatMultiplier;
    public bool useRandomRange;
    public Vector2 randomRange;
    public bool newBoolState;

    public bool useAbilitiesListToEnable;
    public List<string> abilitiesListToEnable = [];
    public bool activateAbility;
    public string abilityToActivateName = "";
    /// <summary>The skill stays.</summary>
    public bool unlockSkill;
    public string skillNameToUnlock = "";

    public string damageTypeName = "";
    public bool setDamageTypeState, damageTypeState;
    public bool increaseDamageType;
    public float extraDamageType;
    public bool setObtainHealthOnDamageType, obtainHealthOnDamageType;

    public bool useRemoteEvent;
    public List<string> remoteEventNameListOnEquip = [], remoteEventNameListOnUnequip = [];
}
