namespace Qorvel;

/// <summary>A shield that a character can carry: how well it covers, and how blows wear it.</summary>
public class meleeShieldObjectSystem : weaponObjectInfo
{
    public float blockDamageProtectionAmount = 1, reducedBlockDamageProtectionAmount = .1f;
    public bool useMaxBlockRangeAngle = true;
    /// <summary>Degrees.</summary>
    public float maxBlockRangeAngle = 180;
    public bool shieldCarriedOnRightArm;
    public bool hideWeaponMeshWhenNotUsed;

    public bool useObjectDurabilityOnBlock;
    public float durabilityUsedOnBlock = 1;
    public durabilityInfo mainDurabilityInfo;

    [RunTime] public SceneObject currentCharacter;

    durabilityInfo Durability => useObjectDurabilityOnBlock && mainDurabilityInfo != null ? mainDurabilityInfo : null;

    public void setCurrentCharacter(SceneObject newCharacter) => currentCharacter = newCharacter;
    public SceneObject getCurrentCharacter() => currentCharacter;

    /// <returns>Whether the blow broke it.</returns>
    public bool checkDurabilityOnBlockWithShield(float extraMultiplier)
    {
        Durability?.addOrRemoveDurabilityAmountToObjectByName(-durabilityUsedOnBlock * extraMultiplier, false);
        return Durability?.getDurabilityAmount() <= 0;
    }

    public void updateDurabilityAmountState() => Durability?.updateDurabilityAmountState();
    /// <returns>-1 for a shield that doesn't wear.</returns>
    public float getDurabilityAmount() => Durability?.getDurabilityAmount() ?? -1;
    public void repairObjectFully() => Durability?.repairObjectFully();
    public void breakFullDurabilityOnCurrentWeapon() => Durability?.breakFullDurability();
    public void setInventoryObjectIndex(int newIndex) => Durability?.setInventoryObjectIndex(newIndex);

    public void initializeDurabilityValue(float newAmount, int currentObjectIndex)
    {
        Durability?.initializeDurabilityValue(newAmount);
        setInventoryObjectIndex(currentObjectIndex);
    }

    public void setUseObjectDurabilityOnBlockValue(bool state) => useObjectDurabilityOnBlock = state;
    public void setDurabilityUsedOnBlockValue(float newValue) => durabilityUsedOnBlock = newValue;
}
