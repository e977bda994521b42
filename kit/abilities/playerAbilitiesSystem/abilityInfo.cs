namespace Qorvel;

/// <summary>Something that a character can do besides, with a key of its own. Each kind derives from it.</summary>
public abstract class abilityInfo : Behaviour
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

    /// <summary>Seconds.</summary>
    public bool useTimeLimit;
    public float timeLimit;
    public bool useTimeLimitOnPressDown, useTimeLimitOnPressUp;
    /// <summary>Begins as the key turns it on, and not as it turns it off.</summary>
    public bool useLimitWhenAbilityCurrentActiveFromPress;
    public bool avoidAbilityInputWhileLimitActive, avoidToUseOtherAbilitiesWhileLimitActive;
    public bool callInputToDeactivateAbilityOnTimeLimit, resetAbilityCurrentlyActiveFromPressStateOnTimeLimit;
    public EventList eventOnTimeLimitBefore = new(), eventOnTimeLimitAfter = new();

    /// <summary>Seconds until it can be used again.</summary>
    public bool useCoolDown;
    public float coolDownDuration;
    public float coolDownMultiplier = 1;
    public bool useCoolDownOnPressDown, useCoolDownOnPressUp;
    public bool useCoolDownWhenAbilityCurrentlyActiveFromPress;
    public bool activateCoolDownAfterTimeLimit;
    public EventList eventOnCoolDownActivate = new();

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
    [RunTime] public bool coolDownInProcess, timeLimitInProcess;

    public virtual void updateAbilityState() { }
    public virtual void enableAbility() { }
    public virtual void disableAbility() { }
    public virtual void deactivateAbility() { }
    public virtual void activateSecondaryActionOnAbility() { }
    public virtual void useAbilityPressDown() { }
    public virtual void useAbilityPressHold() { }
    public virtual void useAbilityPressUp() { }

    public void checkUseEventOnUseAbility()
    {
        if (useEventOnUseAbility) eventOnUseAbility.Call();
    }
}
