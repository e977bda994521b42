namespace Qorvel;

/// <summary>Something that a character can do besides, with a key of its own. Each kind derives from it.</summary>
public abstract partial class abilityInfo : Behaviour
{
    public new string Name = "";
    public string abilityDescription = "";
    public Texture abilityTexture, abilitySprite;
    public bool abilityEnabled;
    public playerAbilitiesSystem mainPlayerAbilitiesSystem;

    public bool addAbilityToUIWheelActive = true;
    public bool abilityVisibleOnWheelSelection = true, abilityCanBeShownOnWheelSelection = true;

    public bool useInputOnPressDown, useInputOnPressHold, useInputOnPressUp;
    public bool checkIfInputPressDownBeforeActivateUp;
    public bool canUsePressDownInputIfPlayerBusy, canStopAbilityIfActionActive;
    public bool canBeUsedOnlyOnGround;
    /// <summary>Has a step of its own as long as it is used.</summary>
    public bool updateAbilityActive;
    public bool deactivateAbilityWhenChangeToAnother;
    public bool disableAbilityInputInUseStateOnPressDown;

    public bool useEnergyOnAbility;
    /// <summary>As long as it is used, and not once.</summary>
    public bool useEnergyWithRate;
    public float energyAmountUsed;
    public bool useEnergyOnPressDown, useEnergyOnPressHold, useEnergyOnPressUp;
    public bool useEnergyOnceOnPressDown, useEnergyOnceOnPressUp;

    public bool useEventsOnSetCurrentAbility;
    public EventList eventOnSetCurrentAbility = new();
    public bool useEventOnUseAbility;
    public EventList eventOnUseAbility = new();
    public EventList eventToDeactivateAbility = new();

    /// <summary>Something else decides whether the key counts, and confirms it.</summary>
    public bool useConditionCheckToActivateAbilityOnPressDown, useConditionCheckToActivateAbilityOnPressUp;
    public EventList eventToCallToCheckConditionOnPressDown = new(), eventToCallToCheckConditionOnPressUp = new();

    [RunTime] public bool isCurrentAbility;
    /// <summary>Turned at every press, and at every release.</summary>
    [RunTime] public bool abilityCurrentlyActiveFromPressDown, abilityCurrentlyActiveFromPressUp;

    /// <summary>After each step of physics while it is used.</summary>
    public virtual void updateAbilityState() { }
    public virtual void enableAbility() { }
    public virtual void disableAbility() { }
    public virtual void deactivateAbility() { }
    public virtual void activateSecondaryActionOnAbility() { }
    public virtual void useAbilityPressDown() { }
    public virtual void useAbilityPressHold() { }
    public virtual void useAbilityPressUp() { }

    public void enableOrDisableAbilityExternally(bool state)
    {
        if (state) enableAbilityExternally();
        else disableAbilityExternally();
    }

    public void enableAbilityExternally()
    {
        abilityEnabled = true;
        enableAbility();
    }

    public void disableAbilityExternally()
    {
        abilityEnabled = false;
        disableAbility();
        isCurrentAbility = false;
        Rest();
    }

    public void checkEventOnSetCurrentAbility()
    {
        if (useEventsOnSetCurrentAbility) eventOnSetCurrentAbility.Call();
    }

    public void checkUseEventOnUseAbility()
    {
        if (useEventOnUseAbility) eventOnUseAbility.Call();
    }

    public void checkEventToDeactivateAbility() => eventToDeactivateAbility.Call();

    /// <summary>It isn't used any more: the next press turns it on.</summary>
    public void disableAbilityCurrentActiveFromPressState() => abilityCurrentlyActiveFromPressDown = abilityCurrentlyActiveFromPressUp = false;

    /// <summary>Nothing of it goes on.</summary>
    internal void Rest()
    {
        stopActivateUpdateAbility();
        disableAbilityCurrentActiveFromPressState();
    }

    public void setAbilityVisibleOnWheelSelectionState(bool state) => abilityVisibleOnWheelSelection = state;
    public void setAbilityCanBeShownOnWheelSelectionState(bool state) => abilityCanBeShownOnWheelSelection = state;
    public void setUseEnergyOnAbilityValue(bool newValue) => useEnergyOnAbility = newValue;
    public void setEnergyAmountUsedValue(float newValue) => energyAmountUsed = newValue;
    public void setUseInputOnPressDownState(bool state) => useInputOnPressDown = state;
    public void setUseInputOnPressHoldState(bool state) => useInputOnPressHold = state;
    public void setUseInputOnPressUpState(bool state) => useInputOnPressUp = state;
}
