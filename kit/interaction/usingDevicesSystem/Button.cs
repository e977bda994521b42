/*
 * Turns presses, holds and releases of the use button into calls on the chosen device.
 * inputActivateDevice handles the press, but can leave pickups to inputHoldToPickObjectsAround and
 * inputReleaseToPickObjectsAround, which tell a short press from a long one by
 * lastTimePressedButton. HoldsButton starts Hold for devices that want the button held, and
 * holdingInteractionButtonActive stays set from there until EndHold. Blocks on the button are kept
 * as claims, from which useDeviceButtonEnabled is worked out.
 */
namespace Qorvel;

/// <summary>The button that uses things: pressed, held, and paused by others.</summary>
public partial class usingDevicesSystem
{
    public bool holdButtonToTakePickupsAround;
    /// <summary>Seconds from which a press takes all there is to pick up.</summary>
    public float holdButtonTime = .5f;
    /// <summary>Things may ask to be used by holding the button.</summary>
    public bool holdInteractionButtonEnabled;

    [RunTime] public bool useDeviceButtonEnabled => Claims.IsFree(Claim.Button);
    /// <summary>
    /// Belongs to taking pickups; the timed hold on a single device has
    /// holdingInteractionButtonActive instead.
    /// </summary>
    [RunTime] public bool holdingButton;
    [RunTime] public bool holdingInteractionButtonActive;
    [RunTime] public SceneObject currentDeviceToUseHoldInteraction;
    [RunTime] public float currentHoldInteractionButtonDuration;

    /// <summary>Seconds for which whoever runs past something can still use it once its prompt has gone.</summary>
    const float Late = .25f;

    /// <summary>What the prompt showed last, and when.</summary>
    (SceneObject Thing, float At) shownLast;

    /// <summary>Of hands without a character.</summary>
    Claims own;
    int useDeviceButtonEnabledCounter;
    float lastTimePressedButton;
    Routine pauseUseDeviceButtonForDuration, holdInteractionButtonCoroutine;

    public void inputActivateDevice()
    {
        // the key with which he spoke to somebody goes on with the talk
        var character = Get<playerComponentsManager>();
        if (character?.mainDialogSystem is { } talks && talks.GoesOnByUse()) return;
        // and with it he turns the pages of what is explained to him
        if (character?.mainPlayerTutorialSystem is { tutorialOpened: true }) return;

        // A pickup waits for the release when holding takes them all, because the press may be the
        // start of a long one. One that asks for a timed hold of its own is still handled here.
        if (useDeviceButtonEnabled && (!currentDeviceIsPickup || !holdButtonToTakePickupsAround || CurrentSettings is { useHoldInteractionButton: true }))
            UseWhatWasSeen();
        // Runs even when the button is blocked. During a timed hold it is left to Hold, which
        // calls it after using the device.
        if (!holdingInteractionButtonActive) checkInteractionActions();
    }

    void UseWhatWasSeen()
    {
        var (passed, at) = shownLast;
        // Cleared before use, so that one showing of the prompt serves one late press at most.
        shownLast = default;
        // A device chosen now goes before the one he passed. With the prompt last shown at 10.0, a
        // press at 10.2 still uses that thing, while one at 10.3 is past 10.25 and goes to
        // useDevice.
        if (objectToUse != null || passed is not { ActiveInScene: true } || Time.Now > at + Late)
        {
            useDevice();
            return;
        }

        useCurrentDevice(passed);
        // out of reach it isn't chosen any longer than that
        if (playerControllerManager is { usingDevice: true }) setObjectToRemoveAferStopUse(passed);
        else if (!existInDeviceList(passed)) objectToUse = null;
    }

    public void inputHoldToPickObjectsAround()
    {
        if (useDeviceButtonEnabled && currentDeviceIsPickup && holdButtonToTakePickupsAround) (holdingButton, lastTimePressedButton) = (true, Time.Now);
    }

    public void inputReleaseToPickObjectsAround()
    {
        // whoever blocked the button meanwhile doesn't hold it
        if (holdInteractionButtonEnabled && !useDeviceButtonEnabled) disableHoldInteractionButtonState();
        if (!useDeviceButtonEnabled) return;

        // With holdButtonTime at 0.5 and a press at 3.0, a release at 3.4 uses the one device and
        // a release at 3.6 takes all pickups around.
        if (currentDeviceIsPickup && holdButtonToTakePickupsAround && holdingButton)
        {
            if (Time.Now > lastTimePressedButton + holdButtonTime) takePickupsAround();
            else if (!holdingInteractionButtonActive) useDevice();
        }
        holdingButton = false;
        // Must follow the pickup step, which still reads holdingInteractionButtonActive, here and
        // in takePickupsAround.
        if (holdInteractionButtonEnabled) disableHoldInteractionButtonState();
    }

    public void takePickupsAround()
    {
        if (playerControllerManager is { canRagdollMove: false } || !canUseDevices) return;

        // Goes through a copy, since a pickup that is taken may leave the list during the loop.
        foreach (var thing in deviceGameObjectList.ToArray())
        {
            if (thing == null || thing.GetAbove<pickUpObject>() is not { } pickup) continue;
            if (holdingInteractionButtonActive && thing.Get<deviceStringAction>() is { useHoldInteractionButton: true }) continue;

            // The pickup's own setting is put back after the call, so the change holds only for
            // this way of taking it.
            bool ignored = pickup.ignoreExamineObjectBeforeStoreEnabled;
            pickup.ignoreExamineObjectBeforeStoreEnabled = true;
            thing.Send(useDeviceFunctionName);
            pickup.ignoreExamineObjectBeforeStoreEnabled = ignored;
        }
        updateClosestDeviceList();
    }

    /// <summary>
    /// With a controller the claims are the character's, so blocks set there by others count here
    /// too; without one, a set of its own is made on first use.
    /// </summary>
    Claims Claims => playerControllerManager is { } who ? who.Claims : own ??= new(this);

    public void setUseDeviceButtonEnabledState(bool state) => setUseDeviceButtonEnabledState(state, Claims.Anybody);

    internal void setUseDeviceButtonEnabledState(bool state, object by)
    {
        Claims.Set(by, Claim.Button, !state);
        // A press begun before the change no longer counts, so its release neither uses nor takes
        // a pickup.
        holdingButton = false;
    }

    /// <summary>Several may block the button; it works again once all have let go.</summary>
    public void setUseDeviceButtonEnabledStateByCounter(bool state)
    {
        // Here true adds a block and false takes one away: after true, true, false the counter is
        // 1 and the button stays blocked, and one more false frees it. Surplus calls with false
        // stop at 0.
        useDeviceButtonEnabledCounter = Math.Max(0, useDeviceButtonEnabledCounter + (state ? 1 : -1));
        setUseDeviceButtonEnabledState(useDeviceButtonEnabledCounter == 0);
    }

    public void setPauseUseDeviceButtonForDurationState(float pauseDuration)
    {
        StartRoutine(ref pauseUseDeviceButtonForDuration, Pause());

        IEnumerator<Wait> Pause()
        {
            // Claimed under this component and not under Anybody, so the end of the pause lifts
            // only its own claim.
            setUseDeviceButtonEnabledState(false, this);
            yield return Wait.Seconds(pauseDuration);
            setUseDeviceButtonEnabledState(true, this);
        }
    }

    public void stopSetPauseUseDeviceButtonForDurationState() => StopRoutine(ref pauseUseDeviceButtonForDuration);

    public void disableHoldInteractionButtonState()
    {
        if (!holdingInteractionButtonActive) return;

        stopHoldInteractionButtonCoroutine();
        EndHold();
    }

    public void stopHoldInteractionButtonCoroutine()
    {
        // Leaves holdingInteractionButtonActive set; disableHoldInteractionButtonState calls
        // EndHold afterwards to clear it.
        StopRoutine(ref holdInteractionButtonCoroutine);
        ShowHold(0, "");
    }

    /// <returns>Whether the thing has to wait until the button has been held long enough.</returns>
    bool HoldsButton(SceneObject target)
    {
        if (!holdInteractionButtonEnabled || CurrentSettings is not { } settings) return false;

        // A use that comes during a hold isn't put off again, which is why Hold clears the flag
        // only after it has used the device. If the current settings no longer ask for holding,
        // the hold is dropped as well.
        if (holdingInteractionButtonActive)
        {
            if (!settings.useHoldInteractionButton) disableHoldInteractionButtonState();
            return false;
        }
        if (!settings.useHoldInteractionButton) return false;

        holdingInteractionButtonActive = true;
        (currentDeviceToUseHoldInteraction, currentHoldInteractionButtonDuration) = (target, settings.holdInteractionButtonDuration);
        StartRoutine(ref holdInteractionButtonCoroutine, Hold());
        return true;
    }

    IEnumerator<Wait> Hold()
    {
        ShowHold(0, "");
        if (currentIconButtonInfo?.holdInteractionTimerText is { } timerText) timerText.SceneObject.Active = true;
        // With a duration of 2, after 0.5 seconds the slider stands at 0.25 and the text at 1.5. A
        // duration of 0 skips the loop and leaves only the one frame of waiting below it.
        for (float passed = 0; passed < currentHoldInteractionButtonDuration;)
        {
            yield return Wait.Frame;
            passed += Time.FrameTime;
            if (passed < currentHoldInteractionButtonDuration)
                ShowHold(passed / currentHoldInteractionButtonDuration,
                    (currentHoldInteractionButtonDuration - passed).ToString("F1", System.Globalization.CultureInfo.InvariantCulture));
        }
        yield return Wait.Frame;

        var device = currentDeviceToUseHoldInteraction;
        // A device that left the list during the hold isn't used; the display and the flag are
        // reset all the same.
        if (existInDeviceList(device))
        {
            useCurrentDevice(device);
            checkInteractionActions();
        }
        ShowHold(0, "");
        EndHold();
    }

    void EndHold()
    {
        holdingInteractionButtonActive = false;
        if (currentIconButtonInfo?.holdInteractionTimerText is { } timerText) timerText.SceneObject.Active = false;
    }

    void ShowHold(float share, string left)
    {
        if (currentIconButtonInfo is not { } layout) return;

        if (layout.holdInteractionSlider != null) layout.holdInteractionSlider.FillAmount = share;
        // Clearing the text goes through even where the layout shows no timer, so that no old time
        // stays behind.
        if (layout.holdInteractionTimerText != null && (layout.showHoldInteractionTimer || left == "")) layout.holdInteractionTimerText.Text = left;
    }
}
