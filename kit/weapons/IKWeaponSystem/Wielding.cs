namespace Qorvel;

/// <remarks>In one hand, in both, or as one of a pair.</remarks>
public partial class IKWeaponSystem
{
    /// <summary>Away from the body while another weapon is in use, so that no animation moves it.</summary>
    public bool parentWeaponOutsidePlayerBodyWhenNotActive = true;

    /// <summary>The other one of the pair, by name.</summary>
    [RunTime] public bool weaponConfiguredAsDualWeapon;
    [RunTime] public string linkedDualWeaponName = "";
    [RunTime] public bool weaponConfiguredAsDualWeaponPreviously;
    [RunTime] public bool usingDualWeapon, usingRightHandDualWeapon;
    /// <summary>The pair is being split.</summary>
    [RunTime] public bool disablingDualWeapon;
    [RunTime] public bool usingWeaponAsOneHandWield;

    public void setUsingDualWeaponState(bool state)
    {
        usingDualWeapon = state;
        if (weaponSystemManager != null) weaponSystemManager.setUsingDualWeaponState(state);
    }

    public void setUsingRightHandDualWeaponState(bool state)
    {
        usingRightHandDualWeapon = state;
        if (weaponSystemManager != null) weaponSystemManager.setUsingRightHandDualWeaponState(state);
    }

    public void setDisablingDualWeaponState(bool state) => disablingDualWeapon = state;

    public void setWeaponConfiguredAsDualWeaponState(bool state, string newWeaponName)
    {
        weaponConfiguredAsDualWeaponPreviously = weaponConfiguredAsDualWeapon;
        linkedDualWeaponName = newWeaponName;
        weaponConfiguredAsDualWeapon = state;
    }

    public void disableWeaponConfiguredAsDualWeaponPreviously() => weaponConfiguredAsDualWeaponPreviously = false;
    public bool isUsingDualWeapon() => usingDualWeapon || disablingDualWeapon;
    public bool isQuickDrawKeepDualWeaponActive() => weaponsManager != null && weaponsManager.forceWeaponToUseQuickDrawKeepWeaponActive ||
        (usingRightHandDualWeapon ? thirdPersonWeaponInfo.rightHandDualWeaopnInfo : thirdPersonWeaponInfo.leftHandDualWeaponInfo).useQuickDrawKeepWeapon;

    public void setCurrentWeaponAsOneHandWield() { }
    public void setCurrentWeaponAsTwoHandsWield() { }
    /// <summary>Takes it off the body, or brings it back there.</summary>
    public void setWeaponParent(bool state) { }
    public void setPlayer(SceneObject newPlayer) => player = newPlayer;

    public void setReloadingWithAnimationActiveState(bool state)
    {
        if (weaponsManager != null) weaponsManager.setReloadingWithAnimationActiveState(state);
        if (weaponSystemManager != null) weaponSystemManager.reloadingWithAnimationActive = state;
    }
}
