namespace Qorvel;

/// <remarks>Into the hands and away at once, without a way between.</remarks>
public partial class IKWeaponSystem
{
    public void quickDrawWeaponThirdPerson() { }
    public void quickKeepWeaponThirdPerson() { }
    public void quickDrawWeaponThirdPersonAction() => quickDrawWeaponThirdPerson();
    public void quickKeepWeaponThirdPersonAction() { }
    public void placeWeaponDirectlyOnDrawHand(bool state) { }
    /// <summary>Lets the weapon rest in one hand, if it does that until it is aimed.</summary>
    public void checkDeactivateIKIfNotAiming() { }

    public void cancelReloadIfActive()
    {
        if (weaponSystemManager != null) weaponSystemManager.cancelReloadIfActive();
    }
}
