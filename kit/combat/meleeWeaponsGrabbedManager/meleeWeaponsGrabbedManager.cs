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

    public void enableOrDisableMeleeWeaponsGrabbedManager(bool state) { }
    public void setDrawMeleeWeaponsPausedState(bool state) => drawMeleeWeaponsPaused = state;
    public bool isMeleeWeaponsGrabbedManagerActive() => meleeWeaponsGrabbedManagerActive;
}
