namespace Qorvel;

/// <remarks>The display on the weapon itself.</remarks>
public partial class playerWeaponSystem
{
    public void updateAmmoInfo() { }
    public void enableHUD(bool state) { }
    public void enableHUDTemporarily(bool state) { }
    public void changeHUDPosition(bool thirdPerson) { }
}
