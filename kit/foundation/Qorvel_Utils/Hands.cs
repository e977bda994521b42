/*
 * Handles grabbed objects, melee and fire weapons, and the use of devices on behalf of a
 * character. Commands for grabbed things pass through Holding or Empty, which return the
 * grabObjects component when the hands are in the wanted state and null otherwise, so that a call
 * at the wrong moment does nothing. Weapon commands reach their managers through Part instead. The
 * methods that use a device or pickup switch settings of the character off for the duration of the
 * call, and put the old values back afterwards.
 */
namespace Qorvel;

/// <summary>What a character holds in its hands, and what it does with it.</summary>
public static partial class Qorvel_Utils
{
    public static void checkDropObject(SceneObject objectToDrop)
    {
        // The object knows its holder, so the caller needn't. An object with no grabbedObjectState
        // was never in a hand as far as this method can tell, and is left alone.
        if (Own<grabbedObjectState>(objectToDrop) is { } held) dropObject(held.currentHolder, objectToDrop);
    }

    public static void dropObject(SceneObject currentPlayer, SceneObject objectToDrop) => Own<grabObjects>(currentPlayer)?.checkIfDropObject(objectToDrop);
    public static void dropObject(SceneObject currentPlayer) => Own<grabObjects>(currentPlayer)?.checkIfDropObject();
    /// <summary>
    /// True for a character without grabObjects, as then nothing speaks against placing the object.
    /// </summary>
    public static bool checkIfObjectCanBePlaced(SceneObject currentPlayer, SceneObject objectToDrop) =>
        Own<grabObjects>(currentPlayer)?.checkIfObjectCanBePlaced(objectToDrop) ?? true;

    public static void dropObjectIfNotGrabbedPhysically(SceneObject currentPlayer, bool dropIfGrabbedPhysicallyWithIK)
    {
        // A thing that isn't carried physically is dropped whatever the flag says. One that is
        // carried physically is dropped when it uses IK and the flag is set: with IK on and the
        // flag false it stays in the hands.
        if (Holding(currentPlayer) is { } hands
            && (!hands.carryingPhysicalObject || hands.IKSystemEnabledOnCurrentGrabbedObject && dropIfGrabbedPhysicallyWithIK))
            hands.checkIfDropObject();
    }

    public static void checkIfKeepGrabbedObjectDuringAction(SceneObject currentPlayer, bool keepGrabbedObjectOnActionIfNotDropped, bool keepGrabbedObject)
    {
        // The first flag decides whether anything happens, the second is merely passed on. False
        // for keepGrabbedObject is thus still a command, which
        // disableKeepGrabbedObjectStateAfterAction uses to end the state.
        if (keepGrabbedObjectOnActionIfNotDropped) Holding(currentPlayer)?.keepOrCarryGrabbebObject(keepGrabbedObject);
    }

    public static void disableKeepGrabbedObjectStateAfterAction(SceneObject currentPlayer) => checkIfKeepGrabbedObjectDuringAction(currentPlayer, true, false);

    public static void keepMeleeWeaponGrabbed(SceneObject currentPlayer)
    {
        if (Holding(currentPlayer) is not { } hands) return;

        // nobody can put it away in the middle of a blow, and he would lose it
        hands.mainGrabbedObjectMeleeAttackSystem?.disableCurrentAttackInProcess();
        hands.mainGrabbedObjectMeleeAttackSystem?.drawOrKeepMeleeWeapon();
        // Asked again because the step before may have emptied the hands. What is still held now
        // could not be put away as a weapon, and is dropped.
        if (hands.isGrabbedObject()) hands.checkIfDropObject();
    }

    /// <summary>
    /// Drawing needs free hands: with anything grabbed, Empty gives null and the call ends there.
    /// </summary>
    public static void drawMeleeWeaponGrabbed(SceneObject currentPlayer) =>
        Empty(currentPlayer)?.mainGrabbedObjectMeleeAttackSystem?.drawOrKeepMeleeWeaponWithoutCheckingInputActive();
    public static void drawMeleeWeaponGrabbedCheckingAnimationDelay(SceneObject currentPlayer) =>
        Empty(currentPlayer)?.mainGrabbedObjectMeleeAttackSystem?.drawMeleeWeaponGrabbedCheckingAnimationDelay();
    public static void checkIfDropThrownWeaponWhenUsingDevice(SceneObject currentPlayer) =>
        Holding(currentPlayer)?.mainGrabbedObjectMeleeAttackSystem?.checkIfDropThrownWeaponWhenUsingDevice();
    public static void grabPhysicalObjectExternally(SceneObject currentPlayer, SceneObject objectToGrab) =>
        Empty(currentPlayer)?.grabPhysicalObjectExternally(objectToGrab);

    static grabObjects Holding(SceneObject character) => Own<grabObjects>(character) is { } hands && hands.isGrabbedObject() ? hands : null;
    static grabObjects Empty(SceneObject character) => Own<grabObjects>(character) is { } hands && !hands.isGrabbedObject() ? hands : null;

    /// <summary>Has a player draw a weapon, or put it away; without a name the one at hand. AI characters see to that themselves.</summary>
    public static void drawOrHolsterWeapon(SceneObject currentCharacter, bool state, string weaponName, bool isFireWeapon)
    {
        // Turns away AI characters and also objects without a controller.
        if (Part(currentCharacter, hub => hub.mainPlayerController) is not { usedByAI: false } character) return;

        // Taken before anything is put away or selected, so both names describe the character as
        // it was at the start.
        bool fireWeapons = character.isPlayerUsingWeapons(), armed = fireWeapons || character.playerUsingMeleeWeapons;
        if (!state)
        {
            // The same input call serves for drawing and for keeping, so it must not be made
            // unless a fire weapon is in use; otherwise it could bring one out.
            if (fireWeapons) Part(currentCharacter, hub => hub.mainPlayerWeaponsManager)?.drawOrKeepWeaponInput();
            if (character.playerUsingMeleeWeapons) Part(currentCharacter, hub => hub.mainMeleeWeaponsGrabbedManager)?.checkToKeepWeapon();
            return;
        }

        // Needed for drawing alone, which is why putting away has already returned by now.
        if (Part(currentCharacter, hub => hub.mainInventoryManager) is not { } inventory) return;
        // A named weapon is selected even if another is in hand. With "" an armed character keeps
        // what it has, and an unarmed one tries the current slot first, then the first general
        // weapon.
        if (weaponName != "") inventory.checkQuickAccessSlotToSelectByName(weaponName);
        else if (!armed && !inventory.selectCurrentSlotWeaponIfAvailable()) inventory.selectFirstGeneralWeaponAvailable();
    }

    /// <summary>
    /// With "" any melee weapon counts. With a name, the character must be using melee weapons and
    /// the manager must report exactly that name; a missing manager gives false.
    /// </summary>
    public static bool isCharacterUsingMeleeWeapons(SceneObject currentCharacter, string weaponName) =>
        Part(currentCharacter, hub => hub.mainPlayerController) is { playerUsingMeleeWeapons: true }
        && (weaponName == "" || Part(currentCharacter, hub => hub.mainMeleeWeaponsGrabbedManager)?.getCurrentWeaponName() == weaponName);

    /// <summary>
    /// Follows the same rule as for melee weapons: "" accepts whichever fire weapon is in use, a
    /// name must match currentWeaponName.
    /// </summary>
    public static bool isCharacterUsingFireWeapons(SceneObject currentCharacter, string weaponName) =>
        (Part(currentCharacter, hub => hub.mainPlayerController)?.isPlayerUsingWeapons() ?? false)
        && (weaponName == "" || Part(currentCharacter, hub => hub.mainPlayerWeaponsManager)?.currentWeaponName == weaponName);

    public static bool isCharacterUsingSphereMode(SceneObject currentCharacter) =>
        Part(currentCharacter, hub => hub.mainPlayerController)?.sphereModeActive ?? false;

    /// <summary>
    /// Armed and unarmed blows belong to two systems, and each is stopped independently, so lacking
    /// one doesn't keep the other from being stopped.
    /// </summary>
    public static void disableCurrentAttackInProcess(SceneObject currentPlayer)
    {
        Part(currentPlayer, hub => hub.mainGrabbedObjectMeleeAttackSystem)?.disableCurrentAttackInProcess();
        Part(currentPlayer, hub => hub.mainCloseCombatSystem)?.disableCurrentAttackInProcess();
    }

    public static void enableOrDisableMeleeWeaponMeshActiveState(SceneObject currentPlayer, bool state)
    {
        if (Part(currentPlayer, hub => hub.mainGrabbedObjectMeleeAttackSystem) is { carryingObject: true } melee)
            melee.enableOrDisableWeaponMeshActiveState(state);
    }

    public static void enableOrDisableFireWeaponMeshActiveState(SceneObject currentPlayer, bool state)
    {
        // A weapon that is merely owned but not in use keeps its mesh as it is, also when state is
        // true.
        if (Part(currentPlayer, hub => hub.mainPlayerWeaponsManager) is { } weapons && weapons.isUsingWeapons())
            weapons.enableOrDisableCurrentWeaponsMesh(state);
    }

    /// <returns>Whether the hands were taken off a weapon, and should go back later.</returns>
    public static bool enableOrDisableIKOnWeaponsDuringAction(SceneObject currentPlayer, bool state)
    {
        // Call with false before an action and keep the result; if it is true, call with true
        // afterwards. The call with true returns false, since nothing is left to restore.
        if (Part(currentPlayer, hub => hub.mainPlayerWeaponsManager) is not { } weapons) return false;
        if (!state)
        {
            // Nothing was taken off, so the answer tells the caller not to put anything back.
            if (!weapons.isPlayerCarringWeapon()) return false;
            // Shooting has to end while the hands are still on the weapon.
            weapons.stopShootingFireWeaponIfActive();
        }
        weapons.enableOrDisableIKOnWeaponsDuringAction(state);
        return !state;
    }

    public static weaponObjectInfo getMeleeWeaponObjectInfo(string weaponName, meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager) =>
        mainMeleeWeaponsGrabbedManager == null ? null : mainMeleeWeaponsGrabbedManager.getWeaponGrabbedByName(weaponName);

    /// <summary>Uses a thing as if the character had walked up to it and pressed the button.</summary>
    public static void useDeviceObjectExternally(SceneObject currentPlayer, SceneObject objectToUse)
    {
        if (Own<usingDevicesSystem>(currentPlayer) is not { } devices) return;

        // Remembered so that the player's own setting survives the call.
        bool useMinDistance = devices.useMinDistanceToUseDevices;
        // With the distance rule on, a thing far from the character could be refused.
        devices.useMinDistanceToUseDevices = false;
        // Emptied first so that objectToUse is the sole candidate when the closest device is
        // worked out; the list must be updated before the device is used.
        devices.clearDeviceList();
        devices.addDeviceToList(objectToUse);
        devices.updateClosestDeviceList();
        devices.useCurrentDevice(objectToUse);
        devices.useMinDistanceToUseDevices = useMinDistance;
        // what else was in his reach still is
        if (devices.playerControllerManager is not { usingDevice: true }) devices.lookAround();
    }

    /// <summary>Uses a thing that may be picked up, without a closer look at it first.</summary>
    public static void useObjectExternally(SceneObject currentPlayer, SceneObject objectToUse)
    {
        // Checked before any setting is touched, so an early return leaves nothing to undo.
        if (objectToUse == null || Own<usingDevicesSystem>(currentPlayer) is null) return;

        var inventory = Own<inventoryManager>(currentPlayer);
        // The inventory is optional. Without one this false is never written back.
        bool examine = inventory?.examineObjectBeforeStoreEnabled ?? false;
        if (inventory is not null) inventory.examineObjectBeforeStoreEnabled = false;

        // The search starts at the parent, so a pickUpObject beside objectToUse is found as well
        // as one on it or below. An object at the top of the scene is searched from itself.
        if ((objectToUse.Transform.Parent ?? objectToUse.Transform).GetBelow<pickUpObject>() is { } pickup)
        {
            // The pickup must have its components before it is told who is using it.
            pickup.getComponents();
            pickup.checkTriggerInfoByGameObject(currentPlayer);
        }
        useDeviceObjectExternally(currentPlayer, objectToUse);

        // Put back after the use, because the setting has to stay off while the thing is picked
        // up.
        if (inventory is not null) inventory.examineObjectBeforeStoreEnabled = examine;
    }
}
