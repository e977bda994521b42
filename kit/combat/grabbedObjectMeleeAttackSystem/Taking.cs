namespace Qorvel;

/// <summary>A weapon comes into the hand, and leaves it.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool disableGrabObjectsInputWhenCarryingMeleeWeapon;
    public bool useEventsOnGrabDropObject;
    public EventList eventOnGrabObject = new(), eventOnDropObject = new();
    public bool hideInventoryQuickAccessSlotsWhenCarryingMeleeWeapon;
    public EventList eventOnHideInventoryQuickAccessSlots = new(), eventOnShowInventoryQuickAccessSlots = new();

    /// <summary>A weapon that leaves the hand is carried no longer. Off while it is only put away or drawn.</summary>
    [RunTime] public bool removeWeaponsFromManager = true;
    [RunTime] public bool isDualWieldWeapon;
    [RunTime] public dualWieldMeleeWeaponObjectSystem mainDualWieldMeleeWeaponObjectSystem;

    /// <summary>The hands have taken it; null when it has left them.</summary>
    public void setNewGrabPhysicalObjectMeleeAttackSystem(grabPhysicalObjectMeleeAttackSystem newGrabPhysicalObjectMeleeAttackSystem) { }
    /// <summary>The weapon has left the hand.</summary>
    public void removeGrabPhysicalObjectMeleeAttackSystem() { }

    public void setNewGrabPhysicalObjectSystem(grabPhysicalObjectSystem newGrabPhysicalObjectSystem)
    {
        currentGrabPhysicalObjectSystem = newGrabPhysicalObjectSystem;
        if (Thrower is { } thrower) thrower.currentGrabPhysicalObjectSystem = newGrabPhysicalObjectSystem;
    }

    public void setRemoveWeaponsFromManagerState(bool state) => removeWeaponsFromManager = state;
    public void setGrabbedObjectClonnedColliderEnabledState(bool state) { }
    public void checkEventOnGrabDropObject(bool state) { }
    public void checKEventsHideShowInventoryQuickAccessSlots(bool state) { }
    public void checkEventsIfObjectGrabbed() { }
    public void enableOrDisableDualWieldMeleeWeaponObject(bool state) { }

    public void dropMeleeWeaponsExternallyWithoutResult() => dropMeleeWeaponsExternally();
    /// <returns>Whether there was one to drop.</returns>
    public bool dropMeleeWeaponsExternally() => false;
    public void dropMeleeWeaponsExternallyWithoutResultAndDestroyIt() { }
}
