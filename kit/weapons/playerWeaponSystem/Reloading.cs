namespace Qorvel;

/// <remarks>Fresh rounds into the magazine.</remarks>
public partial class playerWeaponSystem
{
    [RunTime] public bool reloading;
    /// <summary>An animation of the hands reloads it; until it ends, it can't fire.</summary>
    [RunTime] public bool reloadingWithAnimationActive;
    [RunTime] public bool ignoreReloadAnimationAndDelayActive;

    public void manualReload() { }
    public void cancelReloadIfActive() { }
    /// <summary>One round, of a weapon that is loaded round by round.</summary>
    public void reloadSingleProjectile() { }
    public bool isWeaponReloading() => reloading;
    public void setIgnoreReloadAnimationAndDelayActiveState(bool state) => ignoreReloadAnimationAndDelayActive = state;
}
