namespace Qorvel;

/// <summary>The melee weapons and shields that a character carries: which it has, and which one is in the hand.</summary>
/// <remarks>It only decides. <see cref="grabObjects"/> takes a weapon into the hand, and <see cref="grabbedObjectMeleeAttackSystem"/> fights with it.</remarks>
public partial class meleeWeaponsGrabbedManager : Behaviour
{
    public bool meleeWeaponsGrabbedManagerEnabled = true;
    /// <summary>Melee weapons are what the character fights with.</summary>
    public bool meleeWeaponsGrabbedManagerActive;
    /// <summary>The weapons are things in the character's bag as well.</summary>
    public bool storePickedWeaponsOnInventory;
    public bool useEventsOnStateChange;
    public EventList eventOnStateActive = new(), eventOnStateDeactivate = new();
    public bool saveCurrentMeleeWeaponListToSaveFile = true;
    public bool showDebugPrint;

    public SceneObject playerGameObject;
    public playerInputManager playerInput;
    public grabObjects mainGrabObjects;
    public grabbedObjectMeleeAttackSystem mainGrabbedObjectMeleeAttackSystem;
    public inventoryManager mainInventoryManager;

    /// <summary>The next change to melee weapons leaves the hands empty.</summary>
    [RunTime] public bool drawMeleeWeaponsPaused;

    bool startInitialized;

    playerController Character => mainGrabObjects?.playerControllerManager;
    inventoryManager Bag => storePickedWeaponsOnInventory ? mainInventoryManager : null;

    protected override void OnStart()
    {
        if (playerGameObject == null) playerGameObject = mainGrabObjects?.SceneObject;
        if (isLoadingGame) MakeAllCarried();
        getCurrentNumberOfWeaponsAvailable();
    }

    protected override void OnFrame()
    {
        startInitialized = true;
        if (!meleeWeaponsGrabbedManagerActive) return;

        ChooseByNumberKey();
        BeginWithShield();
        BeginWithWeapon();
    }

    public void enableOrDisableMeleeWeaponsGrabbedManager(bool state)
    {
        if (!meleeWeaponsGrabbedManagerEnabled || state == meleeWeaponsGrabbedManagerActive) return;

        meleeWeaponsGrabbedManagerActive = state;
        if (!state) PutAllAway();
        else if (!drawMeleeWeaponsPaused && !(startGameWithWeapon && !startWithWeaponChecked) && !carryingObject && startInitialized)
        {
            DrawCurrent();
            if (carryingObject) updateQuickAccesSlotOnInventory(getCurrentWeaponName());
        }

        if (useEventsOnStateChange) (state ? eventOnStateActive : eventOnStateDeactivate).Call();
        Bag?.checkToEnableOrDisableQuickAccessSlotsParentOutOfInventoryFromMeleeWeaponsMode(state);
        drawMeleeWeaponsPaused = false;
        currentMeleeWeaponSheathedOrCarried &= state;
    }

    public void setDrawMeleeWeaponsPausedState(bool state) => drawMeleeWeaponsPaused = state;
    public bool isMeleeWeaponsGrabbedManagerActive() => meleeWeaponsGrabbedManagerActive;

    /// <summary>Shows the weapon as the chosen one among the things at hand.</summary>
    public void updateQuickAccesSlotOnInventory(string weaponName) => Bag?.showWeaponSlotsParentWhenWeaponSelectedByName(weaponName);

    void PutAllAway()
    {
        stopActivateDrawkeepMeleeWeaponAnimationCoroutine();
        bool thrown = isCurrentWeaponThrown();
        if (!thrown) keepWeapon(currentWeaponIndex);
        disableIsCurrentWeaponStateOnAllWeapons();
        if (thrown) mainGrabObjects?.checkIfDropObject();
    }
}
