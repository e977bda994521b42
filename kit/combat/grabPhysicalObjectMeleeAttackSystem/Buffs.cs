namespace Qorvel;

/// <summary>What a blow does beside its damage, and what changes that for a time: poison on the blade, fire.</summary>
public partial class grabPhysicalObjectMeleeAttackSystem
{
    /// <summary>One kind of damage for all attacks, in place of their own.</summary>
    public bool useGeneralDamageTypeID;
    public int generalDamageTypeID = -1;
    public List<damageTypeAndReactionInfo> damageTypeAndReactionInfoList = [];

    damageTypeAndReactionInfo buff;
    int typeWithoutBuff;
    float buffEnd;
    Routine buffTimer;

    internal int DamageTypeOf(attackInfo attack) => useGeneralDamageTypeID || buff is not null ? generalDamageTypeID : attack.damageTypeID;

    public void setNewGeneralDamageTypeID(int newValue) => generalDamageTypeID = typeWithoutBuff = newValue;

    /// <returns>Whether it can take that on.</returns>
    public bool setDamageTypeAndReactionInfo(string newBuffObjectName)
    {
        if (damageTypeAndReactionInfoList.Find(b => b.buffObjectName == newBuffObjectName) is not { } next) return false;

        stopDamageTypeAndReactionInfoCoroutine();
        if (buff is null) typeWithoutBuff = generalDamageTypeID;
        else if (buff != next) EndBuff();

        buff = next;
        (buff.effectCurrentlyActive, generalDamageTypeID) = (true, buff.damageTypeID);
        if (buff.useEventToActivateDamageType) buff.eventToActivateDamageType.Call();
        buffEnd = buff.useDamageTypeDuration ? Time.Now + buff.damageTypeDuration : float.PositiveInfinity;
        ResumeBuff();
        return true;
    }

    /// <summary>It stays as it is.</summary>
    public void stopDamageTypeAndReactionInfoCoroutine()
    {
        StopRoutine(ref buffTimer);
        buffEnd = float.PositiveInfinity;
    }

    // also when it was at its owner's side meanwhile
    void ResumeBuff()
    {
        if (buff is not null && buffEnd < float.PositiveInfinity && SceneObject.ActiveInScene) StartRoutine(ref buffTimer, EndInTime());
    }

    IEnumerator<Wait> EndInTime()
    {
        yield return Wait.Seconds(buffEnd - Time.Now);
        EndBuff();
    }

    void EndBuff()
    {
        var ended = buff;
        buff = null;
        ended.effectCurrentlyActive = false;
        generalDamageTypeID = typeWithoutBuff;
        if (ended.useEventToDeactivateDamageType) ended.eventToDeactivateDamageType.Call();
    }

    public class damageTypeAndReactionInfo
    {
        public string Name = "";
        /// <summary>What brings it about.</summary>
        public string buffObjectName = "";
        [RunTime] public bool effectCurrentlyActive;
        public int damageTypeID = -1;
        public bool useDamageTypeDuration;
        public float damageTypeDuration;
        public bool useEventToActivateDamageType, useEventToDeactivateDamageType;
        public EventList eventToActivateDamageType = new(), eventToDeactivateDamageType = new();
    }
}
