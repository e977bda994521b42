namespace Qorvel;

/// <summary>A character's shield: takes damage before the health does, and grows again after a quiet time.</summary>
public class shieldSystem : Behaviour
{
    public bool useShield;
    /// <summary>0 for the amount that it starts with.</summary>
    public float maxShieldAmount;
    public float shieldAmount = 100;

    public bool regenerateShield;
    /// <summary>All the time, at a speed a second; else in steps.</summary>
    public bool constantShieldRegenerate;
    public float regenerateShieldSpeed;
    /// <summary>Seconds since the last hit, and between two steps.</summary>
    public float regenerateShieldTime;
    public float regenerateShieldAmount;

    public EventList eventOnStartShield = new();
    public EventList eventOnDamageShield = new();
    public EventList<SceneObject> eventOnDamageShieldWithAttacker = new();
    public EventList eventOnShieldDestroyed = new();
    public EventList eventOnStartRegenerateShield = new();
    public EventList eventToCheckIfShieldIsActive = new();
    public EventList eventToCheckIfShieldIsNotActive = new();
    public EventList eventToCheckIfShieldIsDestroyed = new();

    public health mainHealth;

    /// <summary>The amount together with all that pickups on their way have promised.</summary>
    [RunTime] public float auxShieldAmount;
    [RunTime] public float lastShieldDamageTime;
    [RunTime] public bool dead;

    public void startShieldComponents()
    {
        if (maxShieldAmount == 0) maxShieldAmount = shieldAmount;
        auxShieldAmount = shieldAmount;
        eventOnStartShield.Call();
    }

    /// <returns>Whether it took anything; what it couldn't take is left to the health.</returns>
    public bool receiveDamage(float damageAmount, SceneObject attacker)
    {
        if (!useShield || shieldAmount <= 0) return false;

        shieldAmount = auxShieldAmount = MathF.Max(shieldAmount - damageAmount, 0);
        lastShieldDamageTime = Time.Now;
        eventOnDamageShield.Call();
        eventOnDamageShieldWithAttacker.Call(attacker);
        if (shieldAmount <= 0) eventOnShieldDestroyed.Call();
        return true;
    }

    public void getShield(float amount)
    {
        if (!dead)
        {
            bool wasDestroyed = shieldAmount == 0;
            shieldAmount = MathF.Min(shieldAmount + amount, maxShieldAmount);
            if (wasDestroyed && shieldAmount > 0) eventOnStartRegenerateShield.Call();
        }
        auxShieldAmount = shieldAmount;
    }

    /// <summary>Grows again; the health calls it once a frame.</summary>
    public void updateSliderState()
    {
        if (!useShield || dead || !regenerateShield || shieldAmount >= maxShieldAmount) return;
        if (Time.Now <= MathF.Max(lastShieldDamageTime, mainHealth?.lastDamageTime ?? 0) + regenerateShieldTime) return;

        if (!constantShieldRegenerate)
        {
            getShield(regenerateShieldAmount);
            lastShieldDamageTime = Time.Now;
        }
        else if (regenerateShieldSpeed > 0) getShield(regenerateShieldSpeed * Time.FrameTime);
    }

    public void setUseShieldState(bool state) => useShield = state;
    public void disableShield() => setUseShieldState(false);
    public float getCurrentShieldAmount() => shieldAmount;
    public float getShieldAmountToLimit() => maxShieldAmount - auxShieldAmount;
    public void addAuxShieldAmount(float amount) => auxShieldAmount += amount;

    public void checkEventsForShieldState() =>
        (!useShield ? eventToCheckIfShieldIsNotActive : shieldAmount > 0 ? eventToCheckIfShieldIsActive : eventToCheckIfShieldIsDestroyed).Call();
}
