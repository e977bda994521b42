/*
 * Keeps an amount that receiveDamage lowers and getShield raises, up to maxShieldAmount.
 * startShieldComponents comes first, since it settles the maximum, the slider and the state to go
 * back to. After that updateSliderState feeds getShield once the quiet time is over. Both ways of
 * changing the amount end in ShowAmount, which tells the slider, the bar above the character and
 * the stats. The methods named WithoutUpdatingStatManager take values in without reporting them
 * back to the stats.
 */
namespace Qorvel;

/// <summary>A character's shield: takes damage before the health does, and grows again after a quiet time.</summary>
public class shieldSystem : Behaviour
{
    public bool useShield;
    /// <summary>0 for the amount that it starts with.</summary>
    public float maxShieldAmount;
    /// <summary>
    /// Damage stops at 0 and getShield at maxShieldAmount.
    /// </summary>
    public float shieldAmount = 100;

    public bool regenerateShield;
    /// <summary>All the time, at a speed a second; else in steps.</summary>
    public bool constantShieldRegenerate;
    /// <summary>
    /// Amount a second, read only with constantShieldRegenerate; at 0 or less nothing grows that
    /// way.
    /// </summary>
    public float regenerateShieldSpeed;
    /// <summary>Seconds since the last hit, and between two steps.</summary>
    public float regenerateShieldTime;
    /// <summary>
    /// Amount of one step, read only without constantShieldRegenerate.
    /// </summary>
    public float regenerateShieldAmount;

    public EventList eventOnStartShield = new();
    public EventList eventOnDamageShield = new();
    public EventList<SceneObject> eventOnDamageShieldWithAttacker = new();
    public EventList eventOnShieldDestroyed = new();
    /// <summary>
    /// Called whenever getShield lifts the amount from 0, be it by regeneration or by another
    /// caller.
    /// </summary>
    public EventList eventOnStartRegenerateShield = new();
    public EventList eventToCheckIfShieldIsActive = new();
    public EventList eventToCheckIfShieldIsNotActive = new();
    public EventList eventToCheckIfShieldIsDestroyed = new();

    public health mainHealth;
    public playerStatsSystem playerStatsManager;
    public string shieldStatName = "Current Shield";
    public string maxShieldStatName = "Max Shield";

    public bool showShieldBarPanelEnabled = true;
    public SceneObject shieldPanel;
    public Slider shieldSlider;
    public Label shieldSliderText;
    /// <summary>Shows on the bar above the character too.</summary>
    public bool useHealthBarManager = true;
    public healthBarManagementSystem healthBarManager;
    /// <summary>The slider shows for so many seconds after every change.</summary>
    public bool hideSliderWhenNotDamageReceived;
    public float timeToHideSliderAfterDamage;
    public Transform mainSliderParent, hiddenSliderParent, mainSliderTransform;

    /// <summary>The amount together with all that pickups on their way have promised.</summary>
    [RunTime] public float auxShieldAmount;
    /// <summary>
    /// Set by hits, and by each step of regeneration too, which makes the next step wait.
    /// </summary>
    [RunTime] public float lastShieldDamageTime;
    [RunTime] public bool dead;

    bool originalUseShield;
    Routine hideSliderCoroutine;

    public void startShieldComponents()
    {
        // Has to come before the slider gets its range. With 0 here and a shieldAmount of 100, the
        // maximum becomes 100.
        if (maxShieldAmount == 0) maxShieldAmount = shieldAmount;
        auxShieldAmount = shieldAmount;
        if (useHealthBarManager && healthBarManager == null) healthBarManager = Qorvel_Utils.Manager<healthBarManagementSystem>();
        if (shieldSlider != null)
        {
            (shieldSlider.Most, shieldSlider.Value) = (maxShieldAmount, shieldAmount);
            if (shieldSliderText != null) shieldSliderText.Text = $"{maxShieldAmount}";
            if (hideSliderWhenNotDamageReceived) HidingBar.Hang(mainSliderTransform, hiddenSliderParent);
        }
        eventOnStartShield.Call();
        // Read after the event, so a handler that switches the shield also changes what
        // setOriginalUseShieldState goes back to.
        originalUseShield = useShield;
    }

    /// <returns>Whether it took anything; what it couldn't take is left to the health.</returns>
    public bool receiveDamage(float damageAmount, SceneObject attacker)
    {
        // With false the shield is left as it was and no event is called.
        if (!useShield || shieldAmount <= 0 || damageAmount <= 0) return false;

        // A hit of 50 on a shield of 30 leaves 0, not -20. The promised amount falls to the same
        // number, so promises made before the hit no longer count.
        shieldAmount = auxShieldAmount = MathF.Max(shieldAmount - damageAmount, 0);
        lastShieldDamageTime = Time.Now;
        eventOnDamageShield.Call();
        eventOnDamageShieldWithAttacker.Call(attacker);
        // Looks at the amount again after the handlers above, so one that refills the shield keeps
        // this event from being called.
        if (shieldAmount <= 0) eventOnShieldDestroyed.Call();
        ShowAmount();
        return true;
    }

    public void getShield(float amount)
    {
        if (!dead)
        {
            // Comparing with exactly 0 works because receiveDamage cuts off there.
            bool wasDestroyed = shieldAmount == 0;
            // Only the top is limited; a negative amount lowers the shield, which
            // setShieldAmountOnMaxValue relies on.
            shieldAmount = MathF.Min(shieldAmount + amount, maxShieldAmount);
            ShowAmount();
            if (wasDestroyed && shieldAmount > 0) eventOnStartRegenerateShield.Call();
        }
        // Done for the dead as well: their shield doesn't grow, but open promises are dropped.
        auxShieldAmount = shieldAmount;
    }

    /// <summary>Grows again; the health calls it once a frame.</summary>
    public void updateSliderState()
    {
        if (!useShield || dead || !regenerateShield || shieldAmount >= maxShieldAmount) return;
        // The later of the two hits counts, so damage to the health delays the shield too. Shield
        // hit at 10, health at 12 and a time of 5: growth begins after 17.
        if (Time.Now <= MathF.Max(lastShieldDamageTime, mainHealth?.lastDamageTime ?? 0) + regenerateShieldTime) return;

        if (!constantShieldRegenerate)
        {
            getShield(regenerateShieldAmount);
            // Starts the wait anew; without it a step would follow in every frame.
            lastShieldDamageTime = Time.Now;
        }
        else if (regenerateShieldSpeed > 0) getShield(regenerateShieldSpeed * Time.FrameTime);
    }

    void ShowAmount()
    {
        if (shieldSlider != null)
        {
            shieldSlider.Value = shieldAmount;
            if (shieldSliderText != null) shieldSliderText.Text = $"{MathF.Round(shieldAmount)}";
            ShowSliderForAWhile();
        }
        // The bar above the character is found by the ID of the health, so without mainHealth it
        // isn't told.
        if (mainHealth != null) healthBarManager?.updateShieldSliderAmount(mainHealth.currentID, shieldAmount);
        playerStatsManager?.updateStatValue(shieldStatName, shieldAmount);
    }

    /// <summary>
    /// Passes on a new maximum only; the current amount and the stats are left to the caller.
    /// </summary>
    void ShowMost()
    {
        if (shieldSlider != null)
        {
            shieldSlider.Most = maxShieldAmount;
            ShowSliderForAWhile();
        }
        if (mainHealth != null) healthBarManager?.updateShieldSliderMaxValue(mainHealth.currentID, maxShieldAmount);
    }

    void ShowSliderForAWhile()
    {
        // The routine is kept in a field so that stopCheckHideSliderCoroutine can end it.
        if (hideSliderWhenNotDamageReceived && ActiveAndEnabled)
            StartRoutine(ref hideSliderCoroutine,
                HidingBar.ShowFor(timeToHideSliderAfterDamage, mainSliderTransform, mainSliderParent, hiddenSliderParent, mainHealth));
    }

    public void stopCheckHideSliderCoroutine() => StopRoutine(ref hideSliderCoroutine);

    public void increaseMaxShieldAmount(float newAmount)
    {
        // Only the room grows: 50 of 100 raised by 20 becomes 50 of 120.
        maxShieldAmount += newAmount;
        ShowMost();
    }

    public void increaseMaxShieldAmountByMultiplier(float amountMultiplier)
    {
        maxShieldAmount *= amountMultiplier;
        ShowMost();
        playerStatsManager?.updateStatValue(maxShieldStatName, maxShieldAmount);
        // Needs the new maximum in place, since getShield cuts off at it. A maximum of 100 times
        // 1.5 gives 150 of 150, unless he is dead.
        setShieldAmountOnMaxValue();
    }

    /// <summary>
    /// Also works downwards: 100 with a maximum of 50 gets -50 and ends at 50.
    /// </summary>
    public void setShieldAmountOnMaxValue() => getShield(maxShieldAmount - shieldAmount);
    public void increaseRegenerateShieldSpeed(float newAmount) => regenerateShieldSpeed += newAmount;
    /// <summary>
    /// Sets the bare field, so it belongs before startShieldComponents, which copies it to
    /// auxShieldAmount and the slider.
    /// </summary>
    public void initializeShieldAmount(float newValue) => shieldAmount = newValue;
    /// <summary>
    /// A 0 given before startShieldComponents is replaced there by the starting amount.
    /// </summary>
    public void initializeMaxShieldAmount(float newValue) => maxShieldAmount = newValue;
    public void initializeRegenerateShieldSpeed(float newValue) => regenerateShieldSpeed = newValue;

    public void updateShieldAmountWithoutUpdatingStatManager(int statId, float amount)
    {
        // Skips ShowAmount, which would send the value back to the stats.
        shieldAmount = auxShieldAmount = amount;
        if (shieldSlider != null) shieldSlider.Value = amount;
    }

    public void updateMaxShieldAmountWithoutUpdatingStatManager(int statId, float amount)
    {
        maxShieldAmount = amount;
        if (shieldSlider != null) shieldSlider.Most = amount;
    }

    public void updateRegenerateShieldSpeedAmountWithoutUpdatingStatManager(int statId, float amount) => regenerateShieldSpeed = amount;

    public void setUseShieldState(bool state)
    {
        // The amount is kept while the shield is off, but it neither takes damage nor regenerates.
        useShield = state;
        if (showShieldBarPanelEnabled && shieldPanel != null) shieldPanel.Active = state;
    }

    public void setOriginalUseShieldState() => setUseShieldState(originalUseShield);
    public void setShowShieldBarPanelEnabledState(bool state) => showShieldBarPanelEnabled = state;
    public void setDeadState(bool state) => dead = state;
    public void disableShield() => setUseShieldState(false);
    public float getCurrentShieldAmount() => shieldAmount;
    /// <summary>
    /// Counts promises as if they had arrived: with a maximum of 100, an amount of 50 and 30
    /// promised, 20 are left.
    /// </summary>
    public float getShieldAmountToLimit() => maxShieldAmount - auxShieldAmount;
    /// <summary>
    /// Promises an amount without giving it; the next hit or getShield sets the sum back to the
    /// real amount.
    /// </summary>
    public void addAuxShieldAmount(float amount) => auxShieldAmount += amount;

    /// <summary>
    /// Calls exactly one of the three events. A shield that is off counts as not active, even with
    /// an amount of 0.
    /// </summary>
    public void checkEventsForShieldState() =>
        (!useShield ? eventToCheckIfShieldIsNotActive : shieldAmount > 0 ? eventToCheckIfShieldIsActive : eventToCheckIfShieldIsDestroyed).Call();
}
