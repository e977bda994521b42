/*
 * Serves one object at a time: OnTriggerEnter records a fitting one in objectWithHealth, replacing
 * an earlier one, and OnFrame gives to it or takes from it until it leaves, dies, is full or
 * empty, or disappears. Add and Remove ask IsDue before each of health, fuel and energy; IsDue
 * keeps the waiting time and lets go of a target that needs no more. changeTriggerState writes the
 * object, the flag and the clock together, so they should be changed through it.
 */
namespace Qorvel;

/// <summary>Heals, hurts, fills or drains the one that came in last.</summary>
public class damageOrHealTrigger : Behaviour
{
    public bool useWithPlayer, useWithVehicles, useWithCharacters;
    public List<string> tagToAffectList = [];
    public bool addAmountEnabled, removeAmountEnabled;
    public bool canHeal;
    public float healRate, healtAmount;
    public bool canRefillEnergy;
    public float energyRate, energyAmount;
    public bool canRefillFuel;
    public float fuelRate, fuelAmount;
    /// <summary>All at once instead of the amounts.</summary>
    public bool applyValueAtOnce;

    public bool ignoreShield;
    public bool canActivateReactionSystemTemporally;
    public int damageReactionID = -1;
    public int damageTypeID = -1;
    public bool damageCanBeBlocked = true;

    [RunTime] public SceneObject objectWithHealth;
    [RunTime] public bool objectInside;

    /// <summary>One for all three: whatever is given makes the others wait.</summary>
    float lastTime;

    protected override void OnTriggerEnter(Collider other)
    {
        // The clock starts at entry, so the first share comes only after a full rate. A player who
        // is driving is not taken.
        if (!other.IsTrigger && Affects(other.SceneObject) && other.Get<playerController>() is not { driving: true })
            changeTriggerState(true, other.SceneObject, Time.Now);
    }

    protected override void OnTriggerExit(Collider other)
    {
        // The one being served is the only one whose leaving counts.
        if (!other.IsTrigger && other.SceneObject == objectWithHealth) changeTriggerState(false, null, 0);
    }

    protected override void OnDisable() => changeTriggerState(false, null, 0);

    protected override void OnFrame()
    {
        if (!objectInside) return;

        // whoever falls, hides or gets into a vehicle leaves without a word
        if (objectWithHealth == null || objectWithHealth.Get<Collider>() is { ActiveAndEnabled: false })
        {
            changeTriggerState(false, null, 0);
            return;
        }
        if (addAmountEnabled) Add();
        // Add may have let go of the target and set objectWithHealth to null, so the flag is asked
        // again.
        if (removeAmountEnabled && objectInside) Remove();
    }

    public void changeTriggerState(bool inside, SceneObject obj, float time)
    {
        objectInside = inside;
        objectWithHealth = obj;
        lastTime = time;
    }

    public bool isInTagToAffectList(SceneObject objectToCheck) => objectToCheck != null && tagToAffectList.Contains(objectToCheck.Tag);

    /// <summary>
    /// The player needs just his tag and useWithPlayer; others need a listed tag and also the
    /// vehicle or character component that their switch allows.
    /// </summary>
    bool Affects(SceneObject found) =>
        found.Tag == "Player" && useWithPlayer
        || isInTagToAffectList(found)
            && (useWithVehicles && applyDamage.getVehicleHUDManager(found) is not null || useWithCharacters && found.Get<AINavMesh>() is not null);

    void Add()
    {
        // Held in a local because IsDue can clear objectWithHealth midway, while the later checks
        // still need a target to ask about.
        var target = objectWithHealth;
        if (canHeal && IsDue(healRate, applyDamage.checkIfMaxHealth(target)))
            applyDamage.setHeal(applyValueAtOnce ? applyDamage.getMaxHealthAmount(target) : healtAmount, target);
        if (canRefillFuel && IsDue(fuelRate, applyDamage.checkIfMaxFuel(target)))
            applyDamage.setFuel(applyValueAtOnce ? applyDamage.getMaxFuelAmount(target) : fuelAmount, target);
        if (canRefillEnergy && IsDue(energyRate, applyDamage.checkIfMaxEnergy(target)))
            applyDamage.setEnergy(applyValueAtOnce ? applyDamage.getMaxEnergyAmount(target) : energyAmount, target);
    }

    void Remove()
    {
        var target = objectWithHealth;
        // Health has no end test here: death is looked for after the blow, and letting go then
        // makes both checks below fail.
        if (canHeal && IsDue(healRate, false))
        {
            float amount = applyValueAtOnce ? applyDamage.getCurrentHealthAmount(target) : healtAmount;
            applyDamage.Hurt(target,
                new(amount, Vector3.Zero, target.Transform.Position + target.Transform.Up, SceneObject, SceneObject)
                {
                    IsConstant = true, IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked,
                    ReactsTemporally = canActivateReactionSystemTemporally, Reaction = damageReactionID, Type = damageTypeID,
                });
            if (applyDamage.checkIfDead(target)) changeTriggerState(false, null, 0);
        }
        if (canRefillFuel && IsDue(fuelRate, applyDamage.getCurrentFuelAmount(target) <= 0))
            applyDamage.removeFuel(applyValueAtOnce ? applyDamage.getMaxFuelAmount(target) : fuelAmount, target);
        if (canRefillEnergy && IsDue(energyRate, applyDamage.getCurrentEnergyAmount(target) <= 0))
            applyDamage.removeEnergy(applyValueAtOnce ? applyDamage.getMaxEnergyAmount(target) : energyAmount, target);
    }

    /// <summary>Lets go of whoever needs no more.</summary>
    bool IsDue(float rate, bool isDone)
    {
        // Entered at 10 with a rate of 2, a target is first served after 12, not at 12. Since a
        // share sets lastTime to now, a second kind is not due in the same frame even at a rate of
        // 0.
        if (!objectInside || Time.Now <= lastTime + rate) return false;

        if (isDone) changeTriggerState(false, null, 0);
        else lastTime = Time.Now;
        return !isDone;
    }
}
