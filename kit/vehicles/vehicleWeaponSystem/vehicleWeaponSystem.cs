namespace Qorvel;

/// <summary>A vehicle's guns, launchers and lasers, of which its driver uses one at a time.</summary>
public partial class vehicleWeaponSystem : Behaviour
{
    public bool weaponsEnabled = true;
    public List<vehicleWeapons> weapons = [];
    public int weaponIndexToStart;
    /// <summary>How many number keys choose a weapon.</summary>
    public int weaponsSlotsAmount;
    /// <summary>Pixels of a swipe that changes the weapon.</summary>
    public float minSwipeDist = 20;

    // the vehicle's other parts
    public SceneObject vehicle, mainVehicleWeaponsGameObject;
    public vehicleHUDManager hudManager;
    public vehicleCameraController vehicleCameraManager;
    public vehicleGravityControl gravityControlManager;
    public inputActionManager actionManager;
    public launchTrayectory parable;
    public Body mainRigidbody;
    public SoundSource weaponsEffectsSource;

    /// <summary>A driver has them.</summary>
    [RunTime] public bool weaponsActivate;
    [RunTime] public bool weaponsPaused;
    [RunTime] public vehicleWeapons currentWeapon;

    public void changeWeaponState(bool state) { }
    public void setWeaponsPausedState(bool state) => weaponsPaused = state;
    public void setWeaponsEnabledState(bool state) => weaponsEnabled = state;
    public void inputNextOrPreviousWeapon(bool setNextWeapon) { }

    public string getCurrentWeaponName() => currentWeapon?.Name ?? "";
    public int getCurrentWeaponClipSize() => currentWeapon?.clipSize ?? 0;
    public int getCurrentWeaponRemainAmmo() => currentWeapon?.remainAmmo ?? 0;
}
