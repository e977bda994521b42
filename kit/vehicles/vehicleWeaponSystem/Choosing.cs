namespace Qorvel;

/// <summary>From one weapon to another, by key, wheel or finger.</summary>
public partial class vehicleWeaponSystem
{
    /// <summary>How many number keys choose a weapon.</summary>
    public int weaponsSlotsAmount;
    /// <summary>Pixels of a swipe that changes the weapon.</summary>
    public float minSwipeDist = 20;

    bool touching;
    float swipeStart;

    public void inputNextOrPreviousWeapon(bool setNextWeapon)
    {
        if (!weaponsEnabled || !weaponsActivate || currentWeapon is null) return;

        // the next key that has a weapon, and the first of them when going back
        int key = currentWeapon.numberKey;
        for (int i = 0; i < weaponsSlotsAmount; i++)
        {
            key = (key + (setNextWeapon ? 1 : weaponsSlotsAmount)) % (weaponsSlotsAmount + 1);
            int found = setNextWeapon ? weapons.FindLastIndex(HasKey) : weapons.FindIndex(HasKey);
            if (found < 0) continue;

            Choose(found);
            return;
        }

        bool HasKey(vehicleWeapons weapon) => weapon.enabled && weapon.numberKey == key;
    }

    void ChooseByInput()
    {
        if (playerInput == null || weaponsPaused) return;

        if (playerInput.isUsingTouchControls()) ChooseBySwipe();
        else if (playerInput.checkNumberInput(weaponsSlotsAmount) is >= 0 and var digit
            && weapons.FindLastIndex(weapon => weapon.enabled && weapon != currentWeapon && weapon.numberKey == digit) is >= 0 and var found) Choose(found);
    }

    /// <summary>A finger that goes to the left brings the next weapon, and to the right the one before.</summary>
    void ChooseBySwipe()
    {
        if (vehicleHUDInfoManager is not { } panel) return;

        foreach (var finger in Fingers.Down)
        {
            if (panel.fingerPressingTouchPanel && !touching) (touching, swipeStart) = (true, finger.Position.X);
            if (finger.Phase != TouchPhase.Ended) continue;

            float way = finger.Position.X - swipeStart;
            if (touching && MathF.Abs(way) > minSwipeDist) inputNextOrPreviousWeapon(way < 0);
            touching = panel.fingerPressingTouchPanel = false;
        }
    }

    void Choose(int index)
    {
        if (weapons[index] != currentWeapon) SwitchLaser(false);
        (choosedWeapon, currentWeapon) = (index, weapons[index]);
        ShowAmmo();
        ShowParable(true);
        ForgetTargets();
        ShowReticle();
        NoteShotOnCursor();
    }

    /// <summary>Where a throw would go.</summary>
    void ShowParable(bool state)
    {
        if (parable == null) return;

        bool shown = state && weaponsActivate && currentWeapon is { activateLaunchParable: true, launchProjectile: true };
        if (shown)
        {
            if (currentWeapon.parableTrayectoryPosition is { } place) parable.Transform.SetPose(place.Position, place.Rotation);
            if (currentWeapon.projectilePosition.Count > 0) parable.shootPosition = currentWeapon.projectilePosition[0];
            parable.setMainCameraTransform(mainCameraTransform);
        }
        if (shown || parable.parableEnabled) parable.changeParableState(shown);
    }
}
