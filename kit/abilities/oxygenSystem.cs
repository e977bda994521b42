/*
 * Keeps a supply of oxygen that falls while it is in use and fills up again afterwards, and hurts
 * or kills whoever has run out. activeOxygenState starts the use, OnPhysicsStep then calls Breathe
 * in each step, and disableOxygenState ends it and starts the Refill routine. Using and refilling
 * exclude each other through usingOxygen and refillingOxygen, while oxygenEmpty remembers that the
 * supply ran out. The current oxygenStateInfo supplies the sounds, the harm and a second set of
 * events, which are called after the general ones. Display and Show keep the panels in step with
 * the amount.
 */
using System.Globalization;
using Qorvel.Audio;

namespace Qorvel;

/// <summary>How long a character can hold its breath, under water or in space, and what happens to it then.</summary>
public class oxygenSystem : Behaviour
{
    public bool oxygenSystemEnabled = true;
    /// <summary>In each second of use.</summary>
    public float oxygenUseRate;
    public float closeToEmptyOxygenAmount;
    /// <summary>As much as there is room for, at the beginning.</summary>
    public float oxygenAmount;
    public float refillOxygenRate = 18, refillOxygenDelayAfterUse;
    public bool oxygenObjectAlwaysActive;
    /// <summary>Seconds that the panel stays after a full refill.</summary>
    public float timeToDisableOxygenObject;
    /// <summary>Whoever has none left has to wait until there is all of it again.</summary>
    public bool waitToOxygenFilledToUseAgain;
    /// <summary>Seconds.</summary>
    public float eventOnOxygenDepletedRate;
    public bool useOxygenUIOnScreenOnAnyView;
    public Color regularOxygenColor = Color.White, closeToEmptyOxygenColor = Color.White;
    public Color regularOxygenTextColor = Color.White, closeToEmptyOxygenTextColor = Color.White;
    public List<oxygenStateInfo> oxygenStateInfoList = [];
    public string oxygenStateNameByDefault = "Oxygen On Space";
    public EventList eventOnOxygenRefilled = new(), eventOnOxygenEmpty = new(), eventOnOxygenDepleted = new();
    public EventList eventOnOxygenActive = new(), eventOnOxygenDeactivate = new(), eventOnOxygenEmptyDeath = new();

    public Image oxygenSlider;
    public Label oxygenAmountText, firstPersonOxygenAmountText;
    public SceneObject oxygenObject, firstPersonOxygenPanel;
    public health mainHealth;

    public bool firstPersonActive;
    [RunTime] public bool oxygenEmpty, refillingOxygen, usingOxygen, oxygenRefilled = true;
    [RunTime] public oxygenStateInfo currentOxygenStateInfo;
    /// <summary>
    /// originalOxygenAmount is the capacity: refills stop there, and the slider is measured against
    /// it.
    /// </summary>
    [RunTime] public float originalOxygenAmount, lastTimeOxygenRefilled;
    /// <summary>With what has been promised by things that lie ready to be taken.</summary>
    [RunTime] public float auxOxygenAmount;

    bool oxygenSliderHidden;
    /// <summary>
    /// The first timer spaces the general depleted event and the second the damage of the current
    /// state, so each can have its own rate.
    /// </summary>
    float lastTimeOxygenDepleted, lastTimeOxygenStateDepleted, lastTimeOxygenSoundPlayed;
    Routine refilling;

    protected override void OnStart()
    {
        foreach (var state in oxygenStateInfoList)
        {
            if (state.oxygenSoundSource != null) state.oxygenSoundAudioElement.audioSource = state.oxygenSoundSource;
            if (state.clipToUseOnOxygenSound != null) state.oxygenSoundAudioElement.clip = state.clipToUseOnOxygenSound;
        }
        // The amount set beforehand becomes the capacity, so the character begins with a full
        // supply.
        originalOxygenAmount = auxOxygenAmount = oxygenAmount;
        Show(oxygenObject, false);
        setOxygenStateByName(oxygenStateNameByDefault);
    }

    protected override void OnPhysicsStep()
    {
        if (!oxygenSystemEnabled) return;

        // The panel goes only after a finished refill and the waiting time. oxygenSliderHidden
        // makes this happen once, until Breathe shows the panel again.
        if (!oxygenObjectAlwaysActive && !refillingOxygen && oxygenRefilled && !oxygenSliderHidden
            && Time.Now > lastTimeOxygenRefilled + timeToDisableOxygenObject)
        {
            Show(oxygenObject, false);
            oxygenSliderHidden = true;
        }
        // refillingOxygen is true from the start of the refill, including its delay, so nothing is
        // used up meanwhile.
        if (!usingOxygen || refillingOxygen) return;

        if (mainHealth != null && mainHealth.isDead()) Die();
        else Breathe();
    }

    public void activateOxygenState(string stateName)
    {
        setOxygenStateByName(stateName);
        activeOxygenState();
    }

    public void activeOxygenState()
    {
        // Whoever ran out can't start while waitToOxygenFilledToUseAgain is set, until the end of
        // Refill, getOxygen or refillOxygenDirectly clears oxygenEmpty. Without that setting, any
        // amount above zero is enough: 5 of 100 will do.
        if (!oxygenSystemEnabled || usingOxygen || oxygenEmpty && (waitToOxygenFilledToUseAgain || oxygenAmount <= 0)) return;

        // A routine stopped halfway never reaches its own last lines, so refillingOxygen is
        // cleared here. Left true, it would keep OnPhysicsStep from calling Breathe.
        stopRefillCoroutine();
        oxygenRefilled = refillingOxygen = false;
        usingOxygen = true;
        eventOnOxygenActive.Call();
        currentOxygenStateInfo?.eventOnOxygenActive.Call();
    }

    public void disableOxygenState(string stateName)
    {
        setOxygenStateByName(stateName);
        disableOxygenState();
    }

    public void disableOxygenState()
    {
        if (!oxygenSystemEnabled || !usingOxygen) return;

        // Zero lies far enough back, once the game has run longer than the rates, for the next
        // time without oxygen to hurt at once instead of after a wait.
        lastTimeOxygenDepleted = lastTimeOxygenStateDepleted = 0;
        refillOxygen(refillOxygenDelayAfterUse);
        usingOxygen = false;
        eventOnOxygenDeactivate.Call();
        // Only the first person panel goes now. oxygenObject stays to show the refill, and
        // OnPhysicsStep hides it later.
        Show(firstPersonOxygenPanel, false);
        currentOxygenStateInfo?.eventOnOxygenDeactivate.Call();
    }

    /// <summary>
    /// The last enabled state of that name wins. An unknown or disabled name keeps the current
    /// state, which is null if none was ever found, hence the null checks wherever it is used.
    /// </summary>
    public void setOxygenStateByName(string stateName) =>
        currentOxygenStateInfo = oxygenStateInfoList.FindLast(state => state.stateEnabled && state.Name == stateName) ?? currentOxygenStateInfo;

    public void refillOxygen(float refillDelay) => StartRoutine(ref refilling, Refill(refillDelay));
    public void stopRefillCoroutine() => StopRoutine(ref refilling);

    public void refillOxygenDirectly()
    {
        // Does nothing for someone who is neither out of oxygen nor using it. Otherwise the supply
        // is full at once, without the refilled events.
        if (!oxygenEmpty && !usingOxygen) return;

        oxygenAmount = originalOxygenAmount;
        updateOxygenState();
        lastTimeOxygenRefilled = Time.Now;
        (oxygenRefilled, oxygenEmpty) = (true, false);
    }

    public void getOxygen(float amount)
    {
        // The refilled events come before the amount is added when a partial supply may be used,
        // and after it when the character has to wait for a full one. Refill keeps the same order.
        if (!waitToOxygenFilledToUseAgain) TellRefilled();
        oxygenAmount += amount;
        updateOxygenState();
        oxygenEmpty = false;
        if (waitToOxygenFilledToUseAgain) TellRefilled();
    }

    /// <summary>
    /// Counts promised oxygen as taken, so that nobody picks up more than fits. With room for 100,
    /// 60 left and 30 promised by addAuxOxygenAmount, it returns 10. The next Breathe or
    /// updateOxygenState sets the promised amount back to the real one.
    /// </summary>
    public float getOxygenAmountToLimit() => originalOxygenAmount - auxOxygenAmount;
    public void addAuxOxygenAmount(float amount) => auxOxygenAmount += amount;
    /// <summary>
    /// Raises the capacity and fills it as well: 100 with 25 extra gives 125 of 125, however little
    /// was left.
    /// </summary>
    public void increaseTotalOxygenAmount(float extraValue) => updateOxygenAmountWithoutUpdatingStatManager(0, originalOxygenAmount + extraValue);
    /// <summary>
    /// Changes only the amount at hand. Called before OnStart, it decides the capacity, too.
    /// </summary>
    public void initializeOxygenAmount(float newValue) => oxygenAmount = newValue;
    public void updateOxygenAmountWithoutUpdatingStatManager(int statId, float amount) => oxygenAmount = originalOxygenAmount = auxOxygenAmount = amount;
    public void initializeOxygenUseRate(float newValue) => oxygenUseRate = newValue;
    public void updateOxygenUseRateAmountWithoutUpdatingStatManager(int statId, float amount) => oxygenUseRate = amount;
    public void increaseOxygenUseRate(float newValue) => oxygenUseRate += newValue;
    public void setFirstPersonActiveState(bool state) => firstPersonActive = state;
    public void setOxygenSystemEnabledState(bool state) => oxygenSystemEnabled = state;

    /// <summary>Shows how much there is, which is never more than there is room for.</summary>
    public void updateOxygenState()
    {
        // 90 and 20 more with room for 100 become 100; the rest is lost.
        oxygenAmount = MathF.Min(oxygenAmount, originalOxygenAmount);
        auxOxygenAmount = oxygenAmount;
        Display(MathF.Round(oxygenAmount).ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Whoever is dead needs none, and gets none.</summary>
    void Die()
    {
        // With usingOxygen cleared, OnPhysicsStep doesn't come back here, so the events are called
        // once for each death during use.
        lastTimeOxygenDepleted = lastTimeOxygenStateDepleted = 0;
        usingOxygen = false;
        eventOnOxygenDeactivate.Call();
        currentOxygenStateInfo?.eventOnOxygenDeactivate.Call();
        eventOnOxygenEmptyDeath.Call();
    }

    void Breathe()
    {
        bool within = useOxygenUIOnScreenOnAnyView || firstPersonActive;
        // Exactly one of the two panels is shown, since the second condition is the opposite of
        // the first.
        Show(firstPersonOxygenPanel, within);
        Show(oxygenObject, !useOxygenUIOnScreenOnAnyView && !firstPersonActive);
        oxygenSliderHidden = false;
        // At a rate of 5, a step of .02 seconds takes .1. The clamp ends at exactly 0, which the
        // next lines test for, and it throws if the capacity is negative.
        auxOxygenAmount = oxygenAmount = Math.Clamp(oxygenAmount - oxygenUseRate * Time.FrameTime, 0, originalOxygenAmount);
        // The format writes no digit before the point for less than one, so .5 appears as ".5" and
        // zero would appear as ".0"; hence the separate "0".
        Display(oxygenAmount == 0 ? "0" : oxygenAmount.ToString("##.0", CultureInfo.InvariantCulture));
        if (oxygenAmount <= 0) Suffocate();
        Sound();
    }

    void Suffocate()
    {
        // Read once, so the harm below still follows this state if one of the events switches to
        // another.
        var state = currentOxygenStateInfo;
        if (!oxygenEmpty)
        {
            // The empty events are called once for each time the supply runs out, whereas the
            // depleted event repeats at its rate for as long as it stays empty.
            oxygenEmpty = true;
            eventOnOxygenEmpty.Call();
            state?.eventOnOxygenEmpty.Call();
        }
        if (Time.Now > lastTimeOxygenDepleted + eventOnOxygenDepletedRate)
        {
            lastTimeOxygenDepleted = Time.Now;
            eventOnOxygenDepleted.Call();
        }
        if (state == null || mainHealth == null) return;

        // no car keeps it from him
        bool spared = mainHealth.ignoreIfCharacterDrivingOnDamageReceiver;
        mainHealth.ignoreIfCharacterDrivingOnDamageReceiver = true;
        Hurt(state);
        // The health component gets its earlier setting back, so other damage treats drivers as
        // before.
        mainHealth.ignoreIfCharacterDrivingOnDamageReceiver = spared;
    }

    void Hurt(oxygenStateInfo state)
    {
        if (state.killPlayerOnOxygenEmpty)
        {
            if (state.useEventBeforeKillingPlayer) state.eventBeforeKillingPlayer.Call();
            mainHealth.killCharacter();
        }
        else if (Time.Now > lastTimeOxygenStateDepleted + state.damagePlayerOnOxygenEmptyRate)
        {
            // An amount of 5 at a rate of 2 takes 5 health about every 2 seconds.
            lastTimeOxygenStateDepleted = Time.Now;
            mainHealth.takeConstantDamageWithoutShield(state.damagePlayerOnOxygenEmptyAmount);
        }
    }

    void Sound()
    {
        if (currentOxygenStateInfo is not { useOxygenSound: true } state) return;

        // With the default values a sound comes every 2 seconds while more than 15 is left, and
        // every second from 15 down, also at zero.
        float rate = oxygenAmount > state.oxygenAmountToIncreaseSoundRate ? state.oxygenSoundRate : state.oxygenSoundIncreasedRate;
        if (Time.Now <= lastTimeOxygenSoundPlayed + rate) return;

        lastTimeOxygenSoundPlayed = Time.Now;
        AudioPlayer.PlayOneShot(state.oxygenSoundAudioElement, SceneObject, 1);
    }

    IEnumerator<Wait> Refill(float delay)
    {
        // Set before the delay, so that the panel stays and nothing is used up while waiting.
        refillingOxygen = true;
        if (delay > 0) yield return Wait.Seconds(delay);
        if (!waitToOxygenFilledToUseAgain) TellRefilled();
        // updateOxygenState caps the last addition, so the loop ends exactly at the capacity. At
        // the default rate of 18, 36 missing takes about 2 seconds. The rate must be above zero,
        // or the routine can't fill anything by itself.
        while (oxygenAmount < originalOxygenAmount)
        {
            oxygenAmount += Time.FrameTime * refillOxygenRate;
            updateOxygenState();
            yield return Wait.Frame;
        }
        if (waitToOxygenFilledToUseAgain) TellRefilled();
        refillingOxygen = false;
        oxygenRefilled = true;
        oxygenEmpty = false;
        // Starts the time after which OnPhysicsStep hides the panel.
        lastTimeOxygenRefilled = Time.Now;
    }

    void TellRefilled()
    {
        eventOnOxygenRefilled.Call();
        currentOxygenStateInfo?.eventOnOxygenRefilled.Call();
    }

    void Display(string amount)
    {
        bool isLow = oxygenAmount <= closeToEmptyOxygenAmount;
        if (oxygenSlider != null)
        {
            // Without any capacity the division would give no usable number, so the slider is
            // simply empty.
            oxygenSlider.FillAmount = originalOxygenAmount > 0 ? oxygenAmount / originalOxygenAmount : 0;
            oxygenSlider.Color = isLow ? closeToEmptyOxygenColor : regularOxygenColor;
        }
        foreach (var text in (ReadOnlySpan<Label>)[oxygenAmountText, firstPersonOxygenAmountText])
            if (text != null) (text.Text, text.Color) = (amount, isLow ? closeToEmptyOxygenTextColor : regularOxygenTextColor);
    }

    static void Show(SceneObject panel, bool state) => panel?.Active = state;

    /// <summary>What holds his breath, and what happens to who has none left.</summary>
    public class oxygenStateInfo
    {
        public string Name;
        public bool stateEnabled = true;
        /// <summary>Seconds.</summary>
        public float damagePlayerOnOxygenEmptyRate;
        public float damagePlayerOnOxygenEmptyAmount;
        public bool killPlayerOnOxygenEmpty;
        public EventList eventOnOxygenActive = new(), eventOnOxygenDeactivate = new(), eventOnOxygenEmpty = new(), eventOnOxygenRefilled = new();
        public bool useEventBeforeKillingPlayer;
        public EventList eventBeforeKillingPlayer = new();
        public bool useOxygenSound = true;
        /// <summary>Seconds between two sounds, and when there is no more than that amount.</summary>
        public float oxygenSoundRate = 2, oxygenSoundIncreasedRate = 1, oxygenAmountToIncreaseSoundRate = 15;
        public SoundSource oxygenSoundSource;
        public Sound clipToUseOnOxygenSound;
        public AudioElement oxygenSoundAudioElement = new();
    }
}
