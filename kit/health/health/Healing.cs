/*
 * Raises the health and its maximum and keeps both shown on the bars. Changes made in play mostly
 * end in SetHealth, which caps the amount and leaves the dead alone, while the initialize methods
 * write the fields directly. Regenerate heals once enough time has passed since lastDamageTime,
 * which hits set as well. The auxiliary amount is the health plus what has been promised to
 * pickups, and SetHealth brings it back to the true health.
 */
namespace Qorvel;

/// <summary>Healing, by pickups and by time, and the most that the health can be.</summary>
public partial class health
{
    public bool regenerateHealth;
    /// <summary>All the time, at a speed a second; else in steps.</summary>
    public bool constantRegenerate;
    public float regenerateSpeed;
    /// <summary>Seconds since the last hit, and between two steps.</summary>
    public float regenerateTime;
    public float regenerateAmount;
    public EventList<float> eventToSendCurrentHealthAmount = new();

    [RunTime] public float lastIncreaseMaxHealthAmount;

    /// <summary>Heals, and shows how much.</summary>
    public void getHealth(float amount)
    {
        // Comes before the healing, so it gets the old health, and the amount asked for even if
        // the cap then cuts it.
        damageInScreenManager?.showScreenInfo(amount, false, Vector3.Zero, healthAmount, 0);
        addHealth(amount);
    }

    public override void setHealWithHealthManagement(float healAmount) => getHealth(healAmount);

    public void addHealth(float amount) => SetHealth(healthAmount + amount, tellStats: true);
    public void addHealthWithoutUpdatingStatManager(int statId, float amount) => SetHealth(healthAmount + amount, tellStats: false);
    public void updateHealthAmountWithoutUpdatingStatManager(int statId, float amount) => SetHealth(amount, tellStats: false);
    public void setHealthAmountOnMaxValue() => addHealth(maxHealthAmount - healthAmount);

    /// <summary>
    /// Caps at the maximum but has no lower bound: 90 plus 25 with a maximum of 100 gives 100,
    /// while a negative amount is kept as it is. The dead keep their health.
    /// </summary>
    void SetHealth(float amount, bool tellStats)
    {
        if (!dead)
        {
            healthAmount = MathF.Min(amount, maxHealthAmount);
            if (tellStats) updateSlider(healthAmount);
            else ShowOnBars(healthAmount);
            checkEventOnHealthValueList(receivingDamage: false);
        }
        // Drops the promises still open: the health counts alone again, whether or not it changed.
        auxHealthAmount = healthAmount;
    }

    public void clampHealthAmountToMaxHealth()
    {
        healthAmount = Math.Clamp(healthAmount, 0, maxHealthAmount);
        updateSlider(healthAmount);
    }

    public void checkLastIncreaseMaxHealthAmount()
    {
        // After a raise the health is filled up; after a cut, or no change, it is only held within
        // the new maximum.
        if (lastIncreaseMaxHealthAmount > 0) setHealthAmountOnMaxValue();
        else clampHealthAmountToMaxHealth();
    }

    public void increaseMaxHealthAmount(float newAmount)
    {
        lastIncreaseMaxHealthAmount = newAmount;
        GrowTo(maxHealthAmount + newAmount);
    }

    public void increaseMaxHealthAmountByMultiplier(float amountMultiplier) => GrowTo(maxHealthAmount * amountMultiplier);

    /// <summary>
    /// The new maximum must stand before the health is filled, since both the amount to add and the
    /// cap in SetHealth are read from it. Growing therefore heals fully, unless dead.
    /// </summary>
    void GrowTo(float most)
    {
        maxHealthAmount = most;
        updateSliderMaxValue(most);
        playerStatsManager?.updateStatValue(maxHealthStatName, most);
        setHealthAmountOnMaxValue();
    }

    public void updateMaxHealthAmountWithoutUpdatingStatManager(int statId, float newAmount)
    {
        // The whole new maximum is noted as the last increase, so a later
        // checkLastIncreaseMaxHealthAmount fills the health if it is above 0. The health itself
        // stays as it is here.
        maxHealthAmount = lastIncreaseMaxHealthAmount = newAmount;
        updateSliderMaxValue(newAmount);
    }

    public void initializeHealthAmount(float newValue) => healthAmount = newValue;
    public void initializeMaxHealthAmount(float newValue) => maxHealthAmount = newValue;

    void Regenerate()
    {
        if (!regenerateHealth || healthAmount >= maxHealthAmount || Time.Now <= lastDamageTime + regenerateTime) return;

        // In steps, lastDamageTime is moved on as if a hit had come, which makes the next step
        // wait. With a regenerateTime of 3, a hit at second 10 gives steps just after 13 and 16.
        // Constant healing leaves the time alone and goes on at each call after 13.
        if (!constantRegenerate)
        {
            getHealth(regenerateAmount);
            lastDamageTime = Time.Now;
        }
        else if (regenerateSpeed > 0) getHealth(regenerateSpeed * Time.FrameTime);
    }

    public void setRegenerateHealthState(bool state) => regenerateHealth = state;
    public void setConstantRegenerateState(bool state) => constantRegenerate = state;
    public void initializeRegenerateAmount(float newValue) => regenerateAmount = newValue;
    public void increaseRegenerateAmount(float newValue) => regenerateAmount += newValue;
    public void increaseRegenerateAmountByMultiplier(float amountMultiplier) => regenerateAmount *= amountMultiplier;
    public void updateRegenerateAmountWithoutUpdatingStatManager(int statId, float newAmount) => regenerateAmount = newAmount;

    public float getAuxHealthAmount() => auxHealthAmount;
    public override float getAuxHealthAmountWithHealthManagement() => auxHealthAmount;
    public void addAuxHealthAmount(float amount) => auxHealthAmount += amount;
    public override void addAuxHealthAmountWithHealthManagement(float amount) => addAuxHealthAmount(amount);
    public float getHealthAmountToLimit() => maxHealthAmount - auxHealthAmount;

    /// <summary>Promises as much of the amount as there is room for, so that pickups on their way don't give too much.</summary>
    public float getHealthAmountToPick(float amount)
    {
        // With a maximum of 100 and health of 70, a first pickup asking for 20 gets 20 and the
        // auxiliary amount becomes 90. A second asking for 20 gets 10, and a third gets 0.
        float room = getHealthAmountToLimit();
        if (room <= 0) return 0;

        amount = MathF.Min(room, amount);
        Log.If(showDamageReceivedDebugInfo, $"amount to refill {room}");
        Log.If(showDamageReceivedDebugInfo, $"{amount}");
        auxHealthAmount += amount;
        return amount;
    }

    public override float getHealthAmountToPickWithHealthManagement(float amount) => getHealthAmountToPick(amount);
    public void activateEventToSendCurrentHealthAmount() => eventToSendCurrentHealthAmount.Call(healthAmount);
}
