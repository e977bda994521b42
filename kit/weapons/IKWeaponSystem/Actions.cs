namespace Qorvel;

/// <remarks>While its bearer needs the hands for something else.</remarks>
public partial class IKWeaponSystem
{
    [RunTime] public bool actionActive;
    [RunTime] public bool IKPausedOnHandsActive;
    /// <summary>The hands are letting go, or taking hold again.</summary>
    [RunTime] public bool enableOrDisableIKOnWeaponsInProcess;

    /// <param name="state">False as the action begins, true as it ends.</param>
    public void enableOrDisableIKOnWeaponsDuringAction(bool state) { }
    public void enableOrDisableIKOnHandsFromFBAStateChange(bool state) { }
    public void checkIfDisableCurrentWeaponIfEnableOrDisableIKOnWeaponsInProcess() { }
    public void setIKPausedOnHandsActiveState(bool state) => IKPausedOnHandsActive = state;

    public void setActionActiveState(bool state)
    {
        actionActive = state;
        if (!state) setReloadingWithAnimationActiveState(false);
        setLastTimeMoved();
    }
}
