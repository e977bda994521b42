namespace Qorvel;

/// <remarks>Which power is chosen.</remarks>
public partial class otherPowers
{
    public int initialPowerIndex;
    public bool changePowersWithNumberKeysActive = true, changePowersWithMouseWheelActive = true, changePowersWithKeysActive = true;

    /// <summary>Numbers above it have another meaning.</summary>
    public int highestNumberKey = 9;

    /// <summary>Its wheel, if it has one.</summary>
    public powersListManager powersManager;

    /// <summary>In the list.</summary>
    [RunTime] public int choosedPower;
    [RunTime] public string currentPowerName = "";
    [RunTime] public Powers currentPower;

    const float IconSeconds = .5f;

    float hideIconAt = float.PositiveInfinity;
    bool fingerPressingTouchPanel, touching;
    float swipeStart;

    List<Powers> All => shootsettings.powersList;
    int PowersEnabled => Math.Min(All.Count(power => power.powerEnabled), shootsettings.powersSlotsAmount);

    void BeginSelection()
    {
        Take(IsAtHand(All.ElementAtOrDefault(initialPowerIndex)) ? All[initialPowerIndex] : All.Find(IsAtHand));

        // whoever took one off his wheel before he saved doesn't have it again
        static bool IsAtHand(Powers power) => power is { powerEnabled: true, numberKey: >= 0 };
    }

    void Take(Powers power)
    {
        currentPower = power;
        currentPowerName = power?.Name ?? "";
        choosedPower = power is null ? -1 : All.IndexOf(power);
        ShowPower(shootsettings.selectedPowerHud, power is not null);
    }

    /// <summary>For a while the new one is shown in large.</summary>
    void Choose(Powers power)
    {
        if (power is null || !settings.changePowersEnabled) return;

        grabObjectsManager?.checkIfDropObjectIfNotPhysical(false);
        BreakOff();
        Take(power);
        checkCustomReticle();
        removeLocatedEnemiesIcons();
        checkParableTrayectory(true);
        ShowPower(shootsettings.selectedPowerIcon, !usedByAI);
        hideIconAt = Time.Now + IconSeconds;
    }

    void ShowPower(Image image, bool shown)
    {
        if (image == null) return;

        image.Texture = currentPower?.texture;
        image.SceneObject.Active = shown;
    }

    void HideIcon()
    {
        if (Time.Now < hideIconAt) return;

        hideIconAt = float.PositiveInfinity;
        ShowPower(shootsettings.selectedPowerIcon, false);
    }

    void ChooseByNumberKey()
    {
        if (!changePowersWithNumberKeysActive || playerInput is null) return;

        int digit = playerInput.checkNumberInput(Math.Min(shootsettings.powersSlotsAmount, highestNumberKey) + 1);
        if (digit >= 0 && All.Find(power => power.powerEnabled && power.numberKey == digit) is { } wanted && wanted != currentPower) Choose(wanted);
    }

    public void setCurrentPowerByName(string powerName)
    {
        Choose(All.Find(power => power.powerEnabled && power.Name == powerName));
        ShowPower(shootsettings.selectedPowerIcon, false);
    }

    /// <summary>For the wheel, which shows by itself what it does.</summary>
    public void setPower(Powers power)
    {
        if (power is { powerEnabled: true }) Take(power);
    }

    public void chooseNextPower() => Step(1);
    public void choosePreviousPower() => Step(-1);

    void Step(int by)
    {
        if (settings.changePowersEnabled && PowersEnabled > 1) Choose(Beside(currentPower, by));
    }

    /// <summary>The next one by number key, round the slots.</summary>
    Powers Beside(Powers power, int by)
    {
        int slots = shootsettings.powersSlotsAmount;
        // from one without a number it goes on at the first, or at the last
        int from = power is { numberKey: > 0 } ? power.numberKey : by > 0 ? 0 : 1;
        for (int i = 1; i <= slots; i++)
        {
            int key = ((from - 1 + by * i) % slots + slots) % slots + 1;
            if (All.Find(other => other.powerEnabled && other.numberKey == key) is { } found) return found;
        }
        return null;
    }

    public void inputNextOrPreviousPowerByButton(bool setNextPower)
    {
        if (changePowersWithKeysActive && HearsKeys) Step(setNextPower ? 1 : -1);
    }

    public void inputNextOrPreviousPowerByMouse(bool setNextPower)
    {
        if (!changePowersWithMouseWheelActive || Input.ScrollsOn || !HearsKeys
            // the wheel brings nearer what he holds
            || grabObjectsManager is { canUseZoomWhileGrabbed: true, objectHeld: not null }) return;

        Step(setNextPower ? 1 : -1);
    }

    /// <summary>It came onto the wheel, or left it.</summary>
    public void changePowerState(Powers power, int numberKey, bool assigned)
    {
        bool used = power == currentPower;
        var other = used && !assigned ? Beside(power, -1) : null;
        (power.numberKey, power.powerAssigned) = (numberKey, assigned);
        if (used && !assigned) Take(other == power ? null : other);
        else if (assigned && currentPower is null) Take(power);
    }

    /// <summary>Called by the touch panel of powers.</summary>
    public void setTouchingMenuPanelState(bool state) => fingerPressingTouchPanel = state;

    /// <summary>A finger that goes over the panel to the left brings the next power, and to the right the one before.</summary>
    void ChooseBySwipe()
    {
        if (powersManager?.pauseManager is not { useTouchControls: true }) return;

        foreach (var finger in Fingers.Down)
        {
            if (fingerPressingTouchPanel && !touching) (touching, swipeStart) = (true, finger.Position.X);
            if (finger.Phase != TouchPhase.Ended) continue;

            float way = finger.Position.X - swipeStart;
            if (touching && HearsKeys && MathF.Abs(way) > shootsettings.minSwipeDist) Step(way > 0 ? -1 : 1);
            touching = fingerPressingTouchPanel = false;
        }
    }

    public int getPowerIndexByNumberKey(int key) => All.FindIndex(power => power.powerEnabled && power.numberKey == key);
    public int getNumberOfPowersAvailable() => All.Count(power => power.powerEnabled);
    public Powers getCurrentPower() => currentPower;

    public void enableRegularPowerListElement(string powerName)
    {
        if (All.Find(power => !power.powerEnabled && power.Name == powerName) is not { } gained) return;

        gained.powerEnabled = true;
        powersManager?.enableOrDisablePowerSlot(powerName, true);
        Choose(gained);
    }

    public void disableRegularPowerListElement(string powerName)
    {
        if (All.Find(power => power.powerEnabled && power.Name == powerName) is not { } lost) return;

        lost.powerEnabled = false;
        powersManager?.enableOrDisablePowerSlot(powerName, false);
    }
}
