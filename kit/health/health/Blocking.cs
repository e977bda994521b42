namespace Qorvel;

/// <summary>Raised arms or a raised weapon, and the kinds of damage that the body resists.</summary>
public partial class health
{
    public bool useMaxBlockRangeAngle;
    /// <summary>Degrees from the left end of the block to the right one.</summary>
    public float maxBlockRangeAngle;
    public bool useEventsOnDamageBlocked;
    public EventList<float> eventOnDamageBlocked = new();

    public bool useDamageTypeCheck;
    public List<damageTypeInfo> damageTypeInfoList = [];
    /// <summary>Whatever is not in the list does no harm.</summary>
    public bool checkOnlyDamageTypesOnDamageReceived;

    [RunTime] public bool blockDamageActive;
    /// <summary>The share of the damage that a block takes; 1 takes all.</summary>
    [RunTime] public float blockDamageProtectionAmount;

    /// <summary>What comes from elsewhere hurts, and is felt, as if no block were up.</summary>
    bool IsMet(in Damage blow) => !blow.CanBeBlocked || !useMaxBlockRangeAngle || IsInFront(blow);

    /// <returns>Whether nothing is left of the blow.</returns>
    bool BlocksWhole(in Damage blow, ref float damage, ref bool blocked)
    {
        if (!blow.CanBeBlocked)
        {
            mainDamageHitReactionSystem?.checkDamageReceivedUnblockable(blow.Amount, blow.Position, blow.Attacker);
            return false;
        }

        bool whole = blockDamageProtectionAmount >= 1;
        blocked = !whole;
        damage = whole ? 0 : (1 - blockDamageProtectionAmount) * blow.Amount;
        if (useDamageHitReaction) mainDamageHitReactionSystem?.checkDamageBlocked(damage, blow.Amount, blow.Position, blocked, blow.Attacker);
        return whole;
    }

    bool IsInFront(in Damage blow)
    {
        const float Near = 2.5f, TowardsAttacker = 1.2f;

        var attacker = blow.Attacker != null ? blow.Attacker.Transform.Position : Transform.Position + Transform.Forward;
        var point = blow.Position;
        // a blow in close combat may land behind the middle of the body
        if (Vector3.Distance(point, attacker) < Near) point += (attacker - point).Normalized * TowardsAttacker;
        // seen from above, or a blow to the head would come from nowhere near the front
        return Vector3.Angle(Transform.Forward, (point - Transform.Position).OnPlane(Transform.Up)) < maxBlockRangeAngle / 2;
    }

    /// <returns>False when the hit ends here.</returns>
    bool ApplyType(int id, bool blocked, ref float damage, ref bool reacts)
    {
        var type = id < 1 ? null : damageTypeInfoList.Find(t => t.damageTypeID == id);
        if (type is null) return !checkOnlyDamageTypesOnDamageReceived;
        if (!type.damageTypeEnabled) return true;

        bool applies = !(type.avoidDamageTypeIfBlockDamageActive && blocked);
        Log.If(showDamageReceivedDebugInfo, $"{type.Name} {applies}");
        if (!applies) return true;

        damage = MathF.Max(damage - type.damageTypeResistance * damage, 0);
        reacts = !type.disableDamageReactionOnDamageType;
        if (type.useEventOnDamageType) type.eventOnDamageType.Call();
        if (!type.obtainHealthOnDamageType) return true;

        getHealth(type.healthMultiplierOnDamageType * damage);
        if (type.useEventOnObtainHealthOnDamageType) type.eventOnObtainHealthOnDamageType.Call();
        damage = 0;
        return !type.stopDamageCheckIfHealthObtained;
    }

    public override bool isBlockDamageActiveState() => blockDamageActive;
    public override void setBlockDamageActiveState(bool state) => blockDamageActive = state;
    public override void setBlockDamageProtectionAmount(float newValue) => blockDamageProtectionAmount = MathF.Min(newValue, 1);
    public override void setBlockDamageRangleAngleState(bool useMaxBlockRangeAngleValue, float maxBlockRangeAngleValue) =>
        (useMaxBlockRangeAngle, maxBlockRangeAngle) = (useMaxBlockRangeAngleValue, maxBlockRangeAngleValue);

    public void enableOrDisableDamageTypeInfo(string damageTypeName, bool state)
    {
        if (DamageType(damageTypeName) is { } type) type.damageTypeEnabled = state;
    }

    public void increaseDamageTypeInfo(string damageTypeName, float extraValue)
    {
        if (DamageType(damageTypeName) is { } type) type.damageTypeResistance += extraValue;
    }

    public void setObtainHealthOnDamageTypeState(string damageTypeName, bool state)
    {
        if (DamageType(damageTypeName) is { } type) type.obtainHealthOnDamageType = state;
    }

    damageTypeInfo DamageType(string name) => damageTypeInfoList.Find(t => t.Name == name);

    /// <summary>How the body takes one kind of damage.</summary>
    public class damageTypeInfo
    {
        public string Name;
        public int damageTypeID;
        public bool damageTypeEnabled = true;
        /// <summary>0 changes nothing, 1 takes it all, below 0 it hurts more.</summary>
        public float damageTypeResistance = 1;
        public bool avoidDamageTypeIfBlockDamageActive;
        public bool obtainHealthOnDamageType;
        public float healthMultiplierOnDamageType;
        public bool disableDamageReactionOnDamageType;
        public bool stopDamageCheckIfHealthObtained;
        public bool useEventOnObtainHealthOnDamageType;
        public EventList eventOnObtainHealthOnDamageType = new();
        public bool useEventOnDamageType;
        public EventList eventOnDamageType = new();
    }
}
