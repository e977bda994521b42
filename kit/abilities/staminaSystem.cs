/*
 * Keeps a reserve of strength that named states drain, steadily or at one stroke, and that fills
 * up again after a rest. OnPhysicsStep drives the cycle: it takes the summed rates of the states
 * in use through Use, or starts the Refill routine once nothing is in use and the delay is over.
 * Exert and StopRefilling break off a running refill before strength is spent, and Use calls the
 * empty events at zero. OnStart takes the starting staminaAmount as the limit, so that amount has
 * to be set before it runs.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>How long a character can run, climb and fight before he must rest.</summary>
/// <remarks>
/// What costs him strength has a state with a name here: one that lasts is used from <see cref="activeStaminaState"/> until
/// <see cref="disableStaminaState(string)"/>, a single effort by the others. Whoever has to stop when nothing is left binds that to the state's events.
/// </remarks>
public class staminaSystem : Behaviour
{
    public bool useStaminaEnabled = true;
    public bool showStaminaUIEnabled = true;
    public Color regularStaminaColor = Color.White, closeToEmptyStaminaColor = Color.White;
    /// <summary>
    /// At or below this amount the circle takes the other colour; the plain slider doesn't change.
    /// </summary>
    public float closeToEmptyStaminaAmount;
    /// <summary>As much as there is room for, at the beginning.</summary>
    public float staminaAmount;
    public bool autoRefillStaminaEnabled = true;
    public bool hideStaminaUIAfterDelayIfNoAutoRefillEnabled;
    /// <summary>In each second.</summary>
    public float refillStaminaRate = 18;
    // seconds of rest before that
    public float refillStaminaDelayAfterUse, refillStaminaDelayAfterEmpty;
    /// <summary>Whoever has none left has to wait until there is all of it again.</summary>
    public bool waitToStaminaFilledToUseAgain;
    public bool staminaObjectAlwaysActive;
    /// <summary>Seconds that the panel stays after a full refill.</summary>
    public float timeToDisableStaminaObject;
    /// <summary>It fades instead, within so many seconds.</summary>
    public bool useFade;
    public float fadeSpeed;
    public float enabledAlphaValue;
    public bool useSliderCircle = true;
    public List<staminaStateInfo> staminaStateInfoList = [];

    public Image circleStaminaSlider;
    public Slider regularStaminaSlider;
    public Label staminaAmountText;
    public SceneObject staminaPanel;
    public CanvasGroup staminaCanvasGroup;

    /// <summary>
    /// staminaRefilled starts as true so that no refill begins before something is spent.
    /// staminaEmpty stays true during a refill, even above zero, until the reserve is full or
    /// getStamina is called.
    /// </summary>
    [RunTime] public bool staminaEmpty, refillingStamina, usingStamina, staminaRefilled = true, staminaUsePaused;
    [RunTime] public float originalStaminaAmount, customRefillStaminaDelayAfterUse, lastTimeStaminaRefilled, lastTimeStaminaUsed;
    /// <summary>With what has been promised by things that lie ready to be taken.</summary>
    [RunTime] public float auxStaminaAmount;

    bool staminaSliderHidden = true;
    Routine refilling;

    /// <summary>In a second, for all that goes on.</summary>
    public float totalStaminaRateAmount
    {
        get
        {
            // States in use add up: one at 5 and one at 8 cost 13 a second.
            float sum = 0;
            foreach (var state in staminaStateInfoList)
                if (state.staminaStateInUse) sum += state.staminaUseRate;
            return sum;
        }
    }

    /// <summary>He has none, and may not use what comes back yet.</summary>
    bool IsSpent => staminaEmpty && (waitToStaminaFilledToUseAgain || staminaAmount <= 0);

    protected override void OnStart()
    {
        originalStaminaAmount = auxStaminaAmount = staminaAmount;
        if (!useSliderCircle && regularStaminaSlider != null) regularStaminaSlider.Most = staminaAmount;
        Display();
        Show(staminaObjectAlwaysActive && showStaminaUIEnabled && useStaminaEnabled);
    }

    protected override void OnPhysicsStep()
    {
        if (!useStaminaEnabled) return;

        HideWhenFull();
        // The longer delay counts, from the last use: with 1 second in general and 3 asked for by
        // a state, the refill starts after 3. It is then started with no delay, because the
        // waiting is already done.
        if (autoRefillStaminaEnabled && !refillingStamina && !staminaRefilled && !anyStaminaStateInUse()
            && Time.Now > lastTimeStaminaUsed + MathF.Max(refillStaminaDelayAfterUse, customRefillStaminaDelayAfterUse)) refillStamina(0);
        // The pause stops only this steady drain; single efforts and custom amounts still cost
        // strength.
        if (usingStamina && !refillingStamina && !staminaUsePaused) Use(totalStaminaRateAmount * Time.FrameTime);
    }

    /// <summary>Whoever was away in the middle of a rest begins it again.</summary>
    protected override void OnDisable() => refillingStamina = false;

    /// <summary>Costs him strength from now on, until it is disabled.</summary>
    public void activeStaminaState(string stateName)
    {
        // A state already in use is left alone, so calling this again doesn't break off anything
        // or change the rest asked for.
        if (Begin(stateName) is not { staminaStateInUse: false } state) return;

        state.staminaStateInUse = usingStamina = true;
        Exert(state, 0);
    }

    /// <summary>A single effort.</summary>
    public void useStaminaStateByName(string stateName)
    {
        if (Begin(stateName) is not { } state) return;

        Exert(state, 0);
        Use(state.staminaAmountToUseOnce);
    }

    /// <summary>Takes so much at once; it comes back after the delay.</summary>
    public void activeStaminaStateWithCustomAmount(string stateName, float customAmount, float customRefillDelay)
    {
        // Unlike Begin, this lets a paused state through, and refuses without calling the empty
        // event.
        if (!useStaminaEnabled || customAmount <= 0 || IsSpent || StateOf(stateName) is not { stateEnabled: true } state) return;

        Exert(state, customRefillDelay);
        Use(customAmount);
    }

    public void disableStaminaState(string stateName)
    {
        if (!useStaminaEnabled) return;

        // Goes through the whole list, so entries that share a name all end, whereas StateOf finds
        // only the first of them.
        foreach (var state in staminaStateInfoList)
        {
            if (!state.stateEnabled || state.Name != stateName || !state.staminaStateInUse) continue;

            state.staminaStateInUse = false;
            Exert(state, 0);
        }
        // Worked out anew, because other states may still be draining.
        usingStamina = anyStaminaStateInUse();
    }

    public void disableCurrentStaminaState()
    {
        // Ends the first state in use in list order; those with other names go on.
        if (staminaStateInfoList.Find(state => state.staminaStateInUse) is { } current) disableStaminaState(current.Name);
    }

    public void setStaminaStateAsPaused(string stateName) => setStaminaPausedState(true, stateName);
    public void setStaminaStateAsNotPaused(string stateName) => setStaminaPausedState(false, stateName);

    /// <summary>One that is paused can't begin.</summary>
    public void setStaminaPausedState(bool state, string stateName)
    {
        if (StateOf(stateName) is not { } found) return;

        found.stateInPause = state;
        // Without stopStaminaStateIfPaused, a state that is already in use goes on draining, and
        // the pause only keeps it from beginning again.
        if (state && found is { staminaStateInUse: true, stopStaminaStateIfPaused: true }) disableStaminaState(stateName);
    }

    public void useStaminaAmountExternally(float amount)
    {
        if (!useStaminaEnabled || amount <= 0) return;

        StopRefilling();
        // Asks for at least 1 second of rest, but keeps a longer one that is already set.
        customRefillStaminaDelayAfterUse = MathF.Max(customRefillStaminaDelayAfterUse, 1);
        Use(amount);
    }

    public void useAllRemainStamina() => useStaminaAmountExternally(staminaAmount);
    public void setCustomRefillStaminaDelayAfterUseValue(float newValue) => customRefillStaminaDelayAfterUse = newValue;

    public void getStamina(float amount)
    {
        if (!useStaminaEnabled) return;

        // The events come before the gain if strength may be used at once, and after it if he has
        // to wait for a full reserve.
        if (!waitToStaminaFilledToUseAgain) TellRefilled();
        staminaAmount += amount;
        updateStaminaState();
        // Any call ends the empty state, even when the reserve isn't full, so he can act again
        // although waitToStaminaFilledToUseAgain is set.
        staminaEmpty = false;
        if (waitToStaminaFilledToUseAgain) TellRefilled();
    }

    public void refillFullStamina() => getStamina(originalStaminaAmount);
    /// <summary>
    /// The room left after what is promised: with a limit of 100, 70 in reserve and 20 promised
    /// through addAuxStaminaAmount, it is 10. The next updateStaminaState sets the promised sum
    /// back to the real amount.
    /// </summary>
    public float getStaminaAmountToLimit() => originalStaminaAmount - auxStaminaAmount;
    public void addAuxStaminaAmount(float amount) => auxStaminaAmount += amount;
    public float getCurrentStaminaAmount() => staminaAmount;
    public float getOriginalStaminaAmount() => originalStaminaAmount;
    public bool anyStaminaStateInUse() => staminaStateInfoList.Exists(static state => state.staminaStateInUse);

    public void increaseTotalStaminaAmount(float extraValue)
    {
        // Raises the limit and fills the reserve to it: with a limit of 100, 40 left and 20 extra,
        // all three become 120.
        staminaAmount = auxStaminaAmount = originalStaminaAmount += extraValue;
        if (!useSliderCircle && regularStaminaSlider != null) regularStaminaSlider.Most = originalStaminaAmount;
    }

    /// <summary>
    /// Sets the reserve alone. Before OnStart that also decides the limit; afterwards the limit
    /// stays, and the next updateStaminaState cuts off what is above it.
    /// </summary>
    public void initializeStaminaAmount(float newValue) => staminaAmount = newValue;
    public void updateStaminaAmountWithoutUpdatingStatManager(int statId, float amount) => staminaAmount = amount;
    public void initializeRefillStaminaRate(float newValue) => refillStaminaRate = newValue;
    public void updateRefillStaminaRateAmountWithoutUpdatingStatManager(int statId, float amount) => refillStaminaRate = amount;
    public void increaseTotalRefillStaminaRate(float extraValue) => refillStaminaRate += extraValue;
    public void setStaminaUsePausedState(bool state) => staminaUsePaused = state;
    public void setUseStaminaEnabledState(bool state) => useStaminaEnabled = state;

    public void setShowStaminaUIEnabledState(bool state)
    {
        showStaminaUIEnabled = state;
        // Turning it on doesn't bring the panel back by itself; the next Use does.
        if (!state) Show(false);
    }

    public void setStaminaSliderAlphaValue(float newValue) => staminaCanvasGroup?.Opacity = newValue;

    public void refillStamina(float refillDelay) => StartRoutine(ref refilling, Refill(refillDelay));
    public void stopRefillCoroutine() => StopRoutine(ref refilling);

    /// <summary>Shows how much there is, which is never more than there is room for.</summary>
    public void updateStaminaState()
    {
        auxStaminaAmount = staminaAmount = MathF.Min(staminaAmount, originalStaminaAmount);
        Display();
    }

    /// <returns>Null if he can't do it now.</returns>
    staminaStateInfo Begin(string stateName)
    {
        if (!useStaminaEnabled || StateOf(stateName) is not { stateEnabled: true, stateInPause: false } state) return null;
        if (!IsSpent) return state;

        // Only the state that was asked for is told, at each refused attempt, whereas Use tells
        // every enabled one.
        state.eventOnStaminaEmpty.Call();
        return null;
    }

    staminaStateInfo StateOf(string stateName)
    {
        foreach (var state in staminaStateInfoList)
            if (state.Name == stateName) return state;
        return null;
    }

    /// <summary>Nothing comes back until he has rested for as long as it asks.</summary>
    void Exert(staminaStateInfo state, float rest)
    {
        StopRefilling();
        if (rest <= 0 && state.useCustomRefillStaminaDelayAfterUse) rest = state.customRefillStaminaDelayAfterUse;
        // The longest rest asked for wins: 3 pending and 2 asked leaves 3. A state that asks for
        // none sets it to 0, and refillStaminaDelayAfterUse alone decides.
        customRefillStaminaDelayAfterUse = rest > 0 ? MathF.Max(customRefillStaminaDelayAfterUse, rest) : 0;
    }

    void StopRefilling()
    {
        stopRefillCoroutine();
        // A stopped routine doesn't reach its own last lines, so its flags are lowered here. With
        // staminaRefilled false, OnPhysicsStep can start a new refill later.
        refillingStamina = staminaRefilled = false;
    }

    void Use(float amount)
    {
        lastTimeStaminaUsed = Time.Now;
        if (showStaminaUIEnabled) Show(true);
        // An effort may cost more than there is: 15 taken from 10 leaves 0.
        staminaAmount = MathF.Max(0, staminaAmount - amount);
        updateStaminaState();
        if (staminaAmount > 0) return;

        staminaEmpty = true;
        // Comes before the check for states in use, so that a handler that disables its state lets
        // the refill start right below. If a state stays in use at zero, the events are called
        // again at each draining step.
        foreach (var state in staminaStateInfoList)
            if (state.stateEnabled) state.eventOnStaminaEmpty.Call();
        // With no refill to set this time, it is set here, and HideWhenFull counts the panel's
        // delay from it.
        if (!autoRefillStaminaEnabled) lastTimeStaminaRefilled = Time.Now;
        else if (!anyStaminaStateInUse()) refillStamina(refillStaminaDelayAfterEmpty);
    }

    IEnumerator<Wait> Refill(float delay)
    {
        // Raised before the delay, so that OnPhysicsStep neither starts a second refill nor drains
        // meanwhile.
        refillingStamina = true;
        if (delay > 0) yield return Wait.Seconds(delay);
        if (!waitToStaminaFilledToUseAgain) TellRefilled();
        // At 18 a second, an empty reserve of 90 takes 5 seconds; updateStaminaState cuts off what
        // the last frame adds too much.
        while (staminaAmount < originalStaminaAmount)
        {
            staminaAmount += Time.FrameTime * refillStaminaRate;
            updateStaminaState();
            yield return Wait.Frame;
        }
        refillingStamina = false;
        staminaRefilled = true;
        staminaEmpty = false;
        (lastTimeStaminaRefilled, customRefillStaminaDelayAfterUse) = (Time.Now, 0);
        if (waitToStaminaFilledToUseAgain) TellRefilled();
    }

    void TellRefilled()
    {
        foreach (var state in staminaStateInfoList)
            if (state.stateEnabled) state.eventOnStaminaRefilled.Call();
    }

    void HideWhenFull()
    {
        // Without automatic refill, the panel may also go while the reserve isn't full, provided
        // that nothing drains it.
        bool rests = staminaRefilled || !autoRefillStaminaEnabled && hideStaminaUIAfterDelayIfNoAutoRefillEnabled && !usingStamina;
        if (staminaObjectAlwaysActive || staminaSliderHidden || refillingStamina || !rests) return;
        if (!useFade || staminaCanvasGroup == null)
        {
            if (Time.Now > lastTimeStaminaRefilled + timeToDisableStaminaObject) Show(false);
            return;
        }
        // fadeSpeed is the time from full opacity to none: at 2, a panel that starts at .5 is gone
        // after 1 second. The lower bound avoids dividing by zero.
        staminaCanvasGroup.Opacity -= Time.FrameTime / MathF.Max(fadeSpeed, .01f);
        if (staminaCanvasGroup.Opacity <= 0) Show(false);
    }

    void Show(bool state)
    {
        staminaSliderHidden = !state;
        staminaPanel?.Active = state;
        // A fade leaves the opacity at zero, so it has to be set again whenever the panel appears.
        if (state && useFade) setStaminaSliderAlphaValue(enabledAlphaValue);
    }

    void Display()
    {
        if (!useSliderCircle) regularStaminaSlider?.SetQuietly(staminaAmount);
        else if (circleStaminaSlider != null)
        {
            // A quarter of the reserve fills a quarter of the circle; a limit of zero gives an
            // empty one instead of a division by zero.
            circleStaminaSlider.FillAmount = originalStaminaAmount > 0 ? staminaAmount / originalStaminaAmount : 0;
            var color = staminaAmount <= closeToEmptyStaminaAmount ? closeToEmptyStaminaColor : regularStaminaColor;
            circleStaminaSlider.Color = color.WithAlpha(enabledAlphaValue);
        }
        // Rounded for display only: .4 reads as 0 although he isn't spent yet.
        staminaAmountText?.Text = MathF.Round(staminaAmount).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Something that costs strength.</summary>
    public class staminaStateInfo
    {
        public string Name = "";
        public bool stateEnabled = true;
        /// <summary>In each second, and for a single effort.</summary>
        public float staminaUseRate, staminaAmountToUseOnce;
        /// <summary>Seconds of rest that it asks for.</summary>
        public bool useCustomRefillStaminaDelayAfterUse;
        /// <summary>
        /// Counts only if the flag above is set and the caller gives no delay of its own.
        /// </summary>
        public float customRefillStaminaDelayAfterUse;
        public bool stopStaminaStateIfPaused;
        [RunTime] public bool staminaStateInUse, stateInPause;
        public EventList eventOnStaminaEmpty = new(), eventOnStaminaRefilled = new();
    }
}
