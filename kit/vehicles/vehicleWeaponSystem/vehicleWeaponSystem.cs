/*
 * Runs the life of the weapons from preparation to the driver's leaving. OnStart prepares the
 * ammunition, and Initialise picks the first weapon once. changeWeaponState then calls TakeOver,
 * which fetches the driver's camera, input and HUD, or LetGo, which ends aiming, beam, loaded
 * shots and marks. Between the two, OnFrame steers, chooses and fires, and OnPhysicsStep turns the
 * base. weaponsEnabled gates all of this, weaponsActivate tells whether a driver has the weapons,
 * and currentWeapon stays null until Initialise succeeds.
 */
namespace Qorvel;

/// <summary>A vehicle's guns, launchers and lasers, of which its driver uses one at a time.</summary>
public partial class vehicleWeaponSystem : Behaviour
{
    public bool weaponsEnabled = true;
    public List<vehicleWeapons> weapons = [];
    public int weaponIndexToStart;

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
    /// <summary>They aim, and don't fire.</summary>
    [RunTime] public bool weaponsPaused;
    [RunTime] public bool componentsInitialized;
    [RunTime] public vehicleWeapons currentWeapon;
    /// <summary>In <see cref="weapons"/>.</summary>
    [RunTime] public int choosedWeapon;

    // the one who has them
    [RunTime] public SceneObject currentDriver;
    [RunTime] public playerCamera playerCameraManager;
    [RunTime] public Camera mainCamera;
    [RunTime] public playerInputManager playerInput;
    [RunTime] public playerHUDManager vehicleHUDInfoManager;

    protected override void OnStart()
    {
        // Done even if the weapons are disabled, since setWeaponsEnabledState can enable them
        // later without preparing them.
        foreach (var weapon in weapons) weapon.Prepare();
        if (outOfAmmo != null) outOfAmmoAudioElement.clip = outOfAmmo;
        if (weaponsEnabled) Initialise();
    }

    protected override void OnFrame()
    {
        if (!weaponsEnabled) return;

        // currentWeapon is null if the starting index was out of range; a driver may then sit
        // here, but nothing aims or fires.
        if (weaponsActivate && currentWeapon is not null)
        {
            Aim();
            ChooseByInput();
            LookForTagged();
            MarkTargets();
            Burn();
            Launch();
            ShowCursor();
            // Comes after LookForTagged, so a target found in this frame is fired at in the same
            // frame.
            if (autoShootOnTagActive) shootWeapon(true);
        }
        // Stands outside the driver's block, so that old shells are still cleared away after he
        // has left.
        RemoveOldShells();
    }

    protected override void OnPhysicsStep()
    {
        if (weaponsEnabled && weaponsActivate && hasBaseRotation) TurnBase();
    }

    protected override void OnDisable()
    {
        SwitchLaser(false);
        Darken();
        ForgetTargets();
        reloading = null;
        parable?.changeParableState(false);
    }

    protected override void OnDestroy() => RemoveShells();

    public void setWeaponsPausedState(bool state) => weaponsPaused = state;

    public void setWeaponsEnabledState(bool state)
    {
        // Must come before the flag falls: changeWeaponState returns at once when weaponsEnabled
        // is false, and LetGo would never run.
        if (!state && weaponsActivate) changeWeaponState(false);
        weaponsEnabled = state;
        if (state) Initialise();
    }

    public void setWeaponsEnabedStateAndWeaponMeshes(bool state)
    {
        setWeaponsEnabledState(state);
        mainVehicleWeaponsGameObject?.Active = state;
    }

    public void setMainVehicleWeaponsGameObjectParent(Transform newParent) => mainVehicleWeaponsGameObject?.Transform.SetParent(newParent);

    public string getCurrentWeaponName() => currentWeapon?.Name ?? "";
    public int getCurrentWeaponClipSize() => currentWeapon?.clipSize ?? 0;
    public int getCurrentWeaponRemainAmmo() => currentWeapon?.remainAmmo ?? 0;

    /// <summary>A driver takes them over, or lets go of them.</summary>
    public void changeWeaponState(bool state)
    {
        if (!weaponsEnabled) return;

        // Does nothing after the first success, but gives a failed start another try.
        Initialise();
        weaponsActivate = state;
        if (state) TakeOver();
        else LetGo();
        ShowParable(state);
    }

    void Initialise()
    {
        if (componentsInitialized) return;

        // With two weapons, index 2 already fails, and an empty list fails with index 0.
        // componentsInitialized then stays false, so later calls try and warn again.
        if (weaponIndexToStart >= weapons.Count)
        {
            Log.Info("WARNING: The weapon index configured is higher than the current amount of weapons in the vehicle, check that the index is "
                + "lower than the current amount of weapons.");
            return;
        }
        vehicle ??= SceneObject;
        (choosedWeapon, currentWeapon) = (weaponIndexToStart, weapons[weaponIndexToStart]);
        // the digit 0 counts as well
        if (weaponsSlotsAmount <= 9) weaponsSlotsAmount++;
        // Set last and only on success; it also keeps weaponsSlotsAmount from growing again on the
        // next call.
        componentsInitialized = true;
    }

    void TakeOver()
    {
        // Without a HUD manager or a driver these fields become null, and mainCamera with them;
        // LookedAt and LookForTagged allow for that.
        vehicleHUDInfoManager = hudManager?.currentVehicleHUDInfo;
        currentDriver = hudManager?.getCurrentDriver();
        var driver = currentDriver?.Get<playerComponentsManager>();
        (playerCameraManager, playerInput) = (driver?.mainPlayerCamera, driver?.mainPlayerInputManager);
        mainCamera = playerCameraManager == null ? null : playerCameraManager.getMainCamera();
        if (vehicleCameraManager?.currentState is { } view) getCameraInfo(view.cameraTransform, view.useRotationInput);
        else TakeCursor();
        // LetGo doesn't reset choosedWeapon, so the index lasts from one driver to the next.
        if (currentWeapon is not null) Choose(choosedWeapon);
    }

    void LetGo()
    {
        rotationX = rotationY = 0;
        aimingCorrectly = autoShootOnTagActive = false;
        // The base turns back only while this component is active, and not when the driver is
        // forced out of a destroyed vehicle. A missing HUD manager doesn't prevent it.
        if (hasBaseRotation && ActiveAndEnabled && hudManager is not { IKDrivingManager.forcingPassengersToGetOffOnVehicleDestroyedActive: true })
            StartRoutine(ref resting, RestBase());
        SwitchLaser(false);
        // What is still loaded leaves before the marks are forgotten, so locatedEnemies is still
        // filled while Throw runs.
        if (loaded.Count > 0) Throw();
        // Needs currentDriver to take the icons off his screen, which is why that field isn't
        // cleared here.
        ForgetTargets();
        RestoreReticle();
        (weaponCursor, weaponCursorImage) = (null, null);
    }
}
