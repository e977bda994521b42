/*
 * Passes shield calls on to mainShieldSystem. Where useShield is off or no shield is assigned, the
 * amounts read as neutral values and the setters for amounts do nothing. setShieldState is the way
 * to start or stop the shield, while ignoreSetShieldStateActive freezes useShield against the
 * setters here.
 */
namespace Qorvel;

/// <summary>The shield that takes hits before the health does.</summary>
public partial class health
{
    public bool useShield;
    public shieldSystem mainShieldSystem;
    /// <summary>Happens at a hit of which the shield left nothing.</summary>
    public bool useEventOnDamageShield;
    public EventList eventOnDamageShield = new();
    public bool useEventOnDamageShieldWithAttacker;
    public EventList<SceneObject> eventOnDamageShieldWithAttacker = new();

    [RunTime] public float maxShieldAmount;
    [RunTime] public bool ignoreSetShieldStateActive;

    bool originalUseShieldState;

    bool HasShield => useShield && mainShieldSystem != null;

    public shieldSystem getShieldSystem() => mainShieldSystem;
    public override bool isUseShieldActive() => useShield;
    public override float getCurrentShieldAmount() => HasShield ? mainShieldSystem.shieldAmount : 0;

    public void setShieldState(bool state)
    {
        // Leaves both the flag and the shield untouched, so setOriginalUseShieldState has no
        // effect either while the ignore flag is set.
        if (ignoreSetShieldStateActive) return;

        useShield = state;
        if (mainShieldSystem == null) return;
        if (!state)
        {
            mainShieldSystem.disableShield();
            return;
        }
        mainShieldSystem.startShieldComponents();
        // Read after startShieldComponents, so it holds whatever the maximum is once that has run.
        maxShieldAmount = mainShieldSystem.maxShieldAmount;
        mainShieldSystem.setUseShieldState(true);
    }

    public void setUseShieldState(bool state)
    {
        // Changes the flag alone: unlike setShieldState, it neither starts nor disables the
        // shield's components.
        if (!ignoreSetShieldStateActive) useShield = state;
    }

    public void setOriginalUseShieldState() => setShieldState(originalUseShieldState);

    public void setShieldStateAndCheckEventsForShieldState(bool state)
    {
        setShieldState(state);
        mainShieldSystem?.checkEventsForShieldState();
    }

    public void setIgnoreSetShieldStateActive(bool state) => ignoreSetShieldStateActive = state;

    /// <returns>-1 without a shield.</returns>
    public float getShieldAmountToLimit() => HasShield ? mainShieldSystem.getShieldAmountToLimit() : -1;

    public void addAuxShieldAmount(float amount)
    {
        if (HasShield) mainShieldSystem.addAuxShieldAmount(amount);
    }

    public void setShield(float shieldAmount)
    {
        if (HasShield) mainShieldSystem.getShield(shieldAmount);
    }

    public override void setShieldWithHealthManagement(float shieldAmount) => setShield(shieldAmount);
}
