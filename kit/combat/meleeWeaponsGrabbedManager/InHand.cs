namespace Qorvel;

/// <remarks>Weapons that come into the hand and leave it, and those that the bag hands over.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    /// <summary>What is taken into the hand is carried from then on.</summary>
    public bool storeEachGrabbedWeapon;
    public bool storeOnlyOneWeapon;
    public bool useEventOnGrabDropWeapon;
    public EventList eventOnGrabWeapon = new(), eventOnDropWeapon = new();
    public bool useEventOnWeaponStolen;
    public EventList eventOnWeaponStolen = new();
    public bool useIKOnHands, useIKOnHandsOnlyOnFba;
    public IKSystem mainIKSystem;
    public OnAnimatorIKComponent handsOnMeleeWeaponIKSystem;

    /// <summary>A weapon is in the hand.</summary>
    [RunTime] public bool carryingObject;
    [RunTime] public bool fullBodyAwarenessActive;
    /// <summary>The bag hands a weapon over and has it already.</summary>
    [RunTime] public bool equipMeleeWeaponPaused;

    public void checkWeaponToStore(string weaponName, SceneObject weaponObject) { }
    /// <summary>The weapon has left the hand for good.</summary>
    public void checkToDropWeaponFromList(string weaponName) { }
    public void setIsCarryingObjectState(bool state) => carryingObject = state;
    public void setFullBodyAwarenessActiveState(bool state) => fullBodyAwarenessActive = state;
    public bool equipMeleeWeapon(string weaponName, bool checkIfWeaponNotFound) => false;
    public bool unEquipMeleeWeapon(string weaponName, bool dropWeaponObject) => false;
    public void disableCurrentMeleeWeapon(string weaponName) { }
    public void checkEventOnWeaponStolen() { }

    public bool characterIsCarryingWeapon() => meleeWeaponsGrabbedManagerActive && carryingObject;
    public Transform getCurrentGrabbedObjectTransform() => null;
}
