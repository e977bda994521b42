/*
 * Passes on what happens to an ability to event lists, each behind a switch of its own. Press,
 * hold and release are tied together by two fields: the press notes its time and clears heldLong,
 * hold and release measure from that time, and a hold that counts only once sets heldLong, which
 * silences the release. While the ability is used, each step also asks the abilities system about
 * energy and has the ability deactivated by name if the answer is no.
 */
namespace Qorvel;

/// <summary>An ability that is made of events: one for each thing that its keys and its character do with it.</summary>
public class customAbilitySystem : abilityInfo
{
    public bool useEventOnPressDown;
    public EventList eventOnPressDown = new();

    public bool useEventOnPressHold;
    public EventList eventOnPressHold = new();
    /// <summary>Only after so many seconds.</summary>
    public bool useDelayTimeToUseEventOnPressHold;
    public float delayTimeToUseEventOnPressHold;
    /// <summary>Then once, and the release does nothing any more.</summary>
    public bool useEventOnPressHoldJustOnce;

    public bool useEventOnPressUp;
    public EventList eventOnPressUp = new();
    /// <summary>Only if it was held for so many seconds.</summary>
    public bool useDelayTimeToUseEventOnPressUp;
    public float delayTimeToUseEventOnPressUp;
    /// <summary>A short press and a long one do different things.</summary>
    public bool useEventOnPressUpBeforeAndAfter;
    public EventList eventOnPressUpBefore = new(), eventOnPressUpAfter = new();
    public float delayTimeToUseEventOnPressUpBefore, delayTimeToUseEventOnPressUpAfter;

    public bool useEventOnUpdateAbilityState, useEventOnEnableAbility, useEventOnDisableAbility, useEventOnDeactivateAbility;
    public EventList eventOnUpdateAbilityState = new(), eventOnEnableAbility = new(), eventOnDisableAbility = new(), eventOnDeactivateAbility = new();

    float pressed;
    /// <summary>
    /// Set only by a delayed hold, so useEventOnPressHoldJustOnce does nothing unless
    /// useDelayTimeToUseEventOnPressHold is on too.
    /// </summary>
    bool heldLong;

    float Held => Time.Now - pressed;

    public override void updateAbilityState()
    {
        if (useEventOnUpdateAbilityState) eventOnUpdateAbilityState.Call();
        // Without an abilities system nothing is asked, and the ability goes on.
        if (mainPlayerAbilitiesSystem is { } all && !all.checkAbilityUseEnergyInUpdate(useEnergyOnAbility, useEnergyWithRate, energyAmountUsed))
            all.deactivateAbilityByName(Name);
    }

    public override void enableAbility() => Call(useEventOnEnableAbility, eventOnEnableAbility);
    public override void disableAbility() => Call(useEventOnDisableAbility, eventOnDisableAbility);
    public override void deactivateAbility() => Call(useEventOnDeactivateAbility, eventOnDeactivateAbility);

    public override void useAbilityPressDown()
    {
        (pressed, heldLong) = (Time.Now, false);
        Call(useEventOnPressDown, eventOnPressDown);
        checkUseEventOnUseAbility();
    }

    public override void useAbilityPressHold()
    {
        if (!useEventOnPressHold) return;

        if (useDelayTimeToUseEventOnPressHold)
        {
            // With a delay of 0.5, a call after 0.4 seconds does nothing and one after 0.6 calls
            // the event. Later calls repeat it, unless it counts just once.
            if (heldLong || Held <= delayTimeToUseEventOnPressHold) return;

            heldLong = useEventOnPressHoldJustOnce;
        }
        eventOnPressHold.Call();
    }

    public override void useAbilityPressUp()
    {
        if (!useEventOnPressUp || heldLong) return;

        if (useEventOnPressUpBeforeAndAfter)
        {
            // The two bounds are independent. With 0.3 before and 0.5 after, a release at 0.2
            // calls the first event, one at 0.8 the second and one at 0.4 neither; if the bounds
            // overlap, both can be called.
            Call(Held < delayTimeToUseEventOnPressUpBefore, eventOnPressUpBefore);
            Call(Held > delayTimeToUseEventOnPressUpAfter, eventOnPressUpAfter);
        }
        else Call(!useDelayTimeToUseEventOnPressUp || Held > delayTimeToUseEventOnPressUp, eventOnPressUp);
    }

    static void Call(bool condition, EventList what)
    {
        if (condition) what.Call();
    }
}
