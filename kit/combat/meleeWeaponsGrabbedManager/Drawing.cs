/*
 * Changes the weapon in the hand. Number keys, quick access slots and drawing the current weapon
 * meet in checkWeaponByNumber, which puts away the one before, marks the new entry as current and
 * then draws it, at once or in a routine that waits. A weapon in the hand has its object switched
 * on; put aside, the object is off and a mesh on the body stands for it, unless that is hidden.
 * Grabbing and dropping run inside KeepList, so that a weapon leaving the hand isn't struck from
 * the list.
 */
namespace Qorvel;

/// <remarks>Choosing a weapon, drawing it and putting it away.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    /// <summary>Seconds in which the weapon before begins to go.</summary>
    const float BetweenWeapons = .3f, BeforeDrawing = .2f;

    /// <summary>
    /// Lets every weapon whose object is gone be made again; an entry can also allow this for
    /// itself.
    /// </summary>
    public bool canSpawnAnyWeaponStoredInfiniteTimes;
    public bool numberKeysToChangeBetweenMeleeWeaponsEnabled = true;
    /// <summary>Otherwise a thrown weapon comes back when another one is chosen.</summary>
    public bool dropThrownWeaponIfChangingToAnotherWeaponEnabled;
    public bool dropThrownWeaponWhenUsingDeviceEnabled;

    /// <summary>
    /// Shared by both delayed ways of drawing, so stopping it ends whichever is waiting.
    /// </summary>
    Routine drawing;

    /// <summary>
    /// Patterns and ?. look only at the bare reference and pass over an overloaded ==. The test is
    /// made once here, so the rest can rely on a plain null.
    /// </summary>
    grabbedObjectMeleeAttackSystem Attacks => mainGrabbedObjectMeleeAttackSystem == null ? null : mainGrabbedObjectMeleeAttackSystem;
    bool IsTravelling => Attacks?.isObjectThrownTravellingToTarget() ?? false;

    public void inputDrawOrKeepMeleeWeapon()
    {
        // A thrown weapon comes first: the key then goes to the attack system, and nothing is
        // drawn or kept by this press.
        if (isCurrentWeaponThrown()) Attacks.inputThrowOrReturnObject();
        else if (getCurrentNumberOfWeaponsAvailable() > 0) drawOrKeepMeleeWeapon(true);
    }

    /// <param name="weaponIndex">As the number keys count: 1 is the first, and 0 the tenth.</param>
    public void inputSetWeaponByIndex(int weaponIndex)
    {
        if (weaponIndex < 0 || !isGrabObjectsEnabled()) return;

        // Key 1 gives index 0, key 3 gives 2 and key 0 gives 9.
        int index = weaponIndex == 0 ? 9 : weaponIndex - 1;
        // An index past the end gives null and fails the test, as does a weapon that was given
        // away.
        if (meleeWeaponGrabbedInfoList.ElementAtOrDefault(index) is { carryingWeapon: true }) checkWeaponByNumber(index);
    }

    public void drawOrKeepMeleeWeapon(bool checkIfInputActive)
    {
        // An attack under way blocks both drawing and keeping.
        if (!MayHandle(checkIfInputActive) || Attacks is { attackInProcess: true }) return;

        if (carryingObject) keepWeapon(currentWeaponIndex);
        else checkIfDrawWeapon();
    }

    public void drawOrKeepMeleeWeaponWithoutCheckingInputActive() => drawOrKeepMeleeWeapon(false);

    public void drawMeleeWeaponGrabbedCheckingAnimationDelay()
    {
        if (Weapon(meleeWeaponGrabbedInfoList.ElementAtOrDefault(currentWeaponIndex)) is { useDrawKeepWeaponAnimation: true })
            StartRoutine(ref drawing, DrawLater());
        else drawOrKeepMeleeWeapon(false);
    }

    public void checkIfDrawWeapon()
    {
        if (!meleeWeaponsGrabbedManagerActive) return;

        DrawCurrent();
        // False stands for drawing; keepWeapon passes true.
        Attacks?.checkEventWhenKeepingOrDrawingMeleeWeapon(false);
    }

    /// <summary>Draws a weapon and puts away the one before.</summary>
    public void checkWeaponByNumber(int weaponIndex)
    {
        if (meleeWeaponGrabbedInfoList.ElementAtOrDefault(weaponIndex) is not { } weapon) return;

        // Noted before the flag changes below, since a weapon that was already current isn't drawn
        // again.
        bool wasCurrent = weapon.isCurrentWeapon, waits = false;
        if (!wasCurrent)
        {
            bool hadAnother = false;
            for (int i = 0; i < meleeWeaponGrabbedInfoList.Count; i++)
            {
                var other = meleeWeaponGrabbedInfoList[i];
                if (other == weapon || !other.isCurrentWeapon) continue;

                hadAnother = true;
                waits |= Weapon(other) is { useDrawKeepWeaponAnimation: true };
                keepWeapon(i);
                // With empty hands keepWeapon returns before it clears the flag, so it is cleared
                // here too; otherwise two entries would be current.
                other.isCurrentWeapon = false;
            }
            // No listed weapon was current, yet the hand is full, so what it holds is let go to
            // make room.
            if (!hadAnother && !storeEachGrabbedWeapon && carryingObject)
            {
                LetGo(mainGrabObjects.objectHeld);
                mainGrabObjects.clearPhysicalObjectToGrabFoundList();
            }
            // Marked before the object is in the hand. Draw takes the mark back if the hand
            // refuses, and the waiting routine checks that it still stands.
            weapon.isCurrentWeapon = weapon.carryingWeapon = currentMeleeWeaponSheathedOrCarried = true;
            currentWeaponIndex = weaponIndex;
        }

        // The wait is for the weapon being put away, not for the new one: only an old weapon with
        // a draw and keep animation causes it, and only while animations aren't ignored.
        if (waits && Attacks is { ignoreUseDrawKeepWeaponAnimation: false }) activateDrawkeepMeleeWeaponAnimation(weapon, useExtraDelay: true);
        else confirmToDrawNextWeapon(wasCurrent, weapon);
    }

    public void activateDrawkeepMeleeWeaponAnimation(meleeWeaponGrabbedInfo weapon, bool useExtraDelay) =>
        StartRoutine(ref drawing, DrawWhenReady(weapon, useExtraDelay));
    public void stopActivateDrawkeepMeleeWeaponAnimationCoroutine() => StopRoutine(ref drawing);

    public void confirmToDrawNextWeapon(bool isCurrentWeapon, meleeWeaponGrabbedInfo weapon)
    {
        // A weapon that was current already skips Draw, and only the shield is brought out.
        if (!isCurrentWeapon && !Draw(weapon)) return;

        Attacks?.drawOrSheatheShield(true);
    }

    public void keepWeapon(int weaponIndex)
    {
        // Empty hands and an index outside the list, -1 included, end here, so callers may pass
        // the result of a failed search.
        if (!carryingObject || meleeWeaponGrabbedInfoList.ElementAtOrDefault(weaponIndex) is not { } weapon) return;

        if (weapon.weaponStored != null)
        {
            Log.If(showDebugPrint, $"Keep current weapon {weapon.Name}");
            Attacks?.checkEventWhenKeepingOrDrawingMeleeWeapon(true);
            PutAside(weapon);
            Attacks?.drawOrSheatheShield(false);
            // While driving, using a device or under another character controller no keep
            // animation starts, and its information is removed instead.
            if (Character is { customCharacterControllerActive: true } or { driving: true } or { usingDevice: true })
                Attacks?.removeDrawKeepWeaponAnimationInfo();
            else Attacks?.activateStartKeepAnimation();
        }
        // currentWeaponIndex stays as it is, so the next draw brings back this weapon.
        weapon.isCurrentWeapon = false;
    }

    public void keepWeaponExternally(bool checkIfInputActive)
    {
        if (carryingObject && MayHandle(checkIfInputActive)) keepWeapon(currentWeaponIndex);
    }

    public void checkToKeepWeapon() => keepWeaponExternally(true);
    public void checkToKeepWeaponWithoutCheckingInputActive() => keepWeaponExternally(false);

    /// <summary>Takes a weapon into the hand; one that the character hasn't got is made.</summary>
    /// <param name="checkIfWeaponNotFound">Only one that it has.</param>
    public bool checkMeleeWeaponToUse(string weaponName, bool checkIfWeaponNotFound)
    {
        Log.If(showDebugPrint, weaponName);
        var weapon = Known(weaponName);
        // Only a name missing from the list is refused; one that is listed but was given away goes
        // on.
        if (weapon is null && checkIfWeaponNotFound) return false;
        if (weapon is { weaponInstantiated: true })
        {
            Log.If(showDebugPrint, "check weapon by number");
            checkWeaponByNumber(meleeWeaponGrabbedInfoList.IndexOf(weapon));
            // Says that the weapon was found, not that it has reached the hand, since drawing may
            // still be waiting.
            return true;
        }

        Log.If(showDebugPrint, "instantiate new weapon");
        // The name is checked before Make, so an unknown one is refused without a warning in the
        // log.
        if (!checkIfCanUseMeleeWeaponPrefabByName(weaponName) || Make(weaponName) is not { } made) return false;

        // otherwise it would fall to the ground and still be his
        keepWeapon(meleeWeaponGrabbedInfoList.FindIndex(other => other.isCurrentWeapon));
        if (TakeInHand(made)) return true;

        // The copy was made far above the scene, and nothing else would take it away once the hand
        // refused it.
        made.Destroy();
        return false;
    }

    public void drawNextWeaponAvailable()
    {
        // Takes the first carried weapon in list order, not the one after the current.
        if (meleeWeaponGrabbedInfoList.Find(weapon => weapon.carryingWeapon) is { } next)
            checkMeleeWeaponToUse(next.Name, startWithWeaponOnlyIfAlreadyAvailable);
    }

    /// <summary>Any weapon but the one before.</summary>
    public void drawRandomWeaponFromPrefabList(string previousWeaponName)
    {
        // An empty name leaves nothing out. If Axe is the only kind and also the one before,
        // nothing remains to pick.
        var others = meleeWeaponPrefabInfoList.FindAll(kind => previousWeaponName == "" || kind.Name != previousWeaponName);
        if (Chance.Pick(others) is { } kind) checkMeleeWeaponToUse(kind.Name, false);
    }

    public bool checkWeaponToSelectOnQuickAccessSlots(string weaponName)
    {
        if (Known(weaponName) is not { carryingWeapon: true } weapon) return false;

        checkWeaponByNumber(meleeWeaponGrabbedInfoList.IndexOf(weapon));
        Attacks?.checkEventWhenKeepingOrDrawingMeleeWeapon(false);
        // Read after the call, because Draw clears the flag when the hand refuses. During a
        // delayed draw it is already true, though the weapon isn't in the hand yet.
        return weapon.isCurrentWeapon;
    }

    public void selectAndDrawFirstBowMeleeWeaponTypeAvailable()
    {
        if (meleeWeaponsGrabbedManagerActive && isGrabObjectsEnabled() && getFirstBowMeleeWeaponTypeAvailableName() is { Length: > 0 } bow)
            checkWeaponToSelectOnQuickAccessSlots(bow);
    }

    /// <returns>Whether a thrown weapon is on its way back; one that is dropped instead isn't.</returns>
    public bool checkIfReturnThrowWeaponOrDropItExternally()
    {
        if (!isCurrentWeaponThrown()) return false;

        if (dropThrownWeaponIfChangingToAnotherWeaponEnabled) Attacks.dropMeleeWeaponsExternallyWithoutResult();
        else Attacks.inputThrowOrReturnObject();
        return !dropThrownWeaponIfChangingToAnotherWeaponEnabled;
    }

    public void checkIfDropThrownWeaponWhenUsingDevice()
    {
        if (dropThrownWeaponWhenUsingDeviceEnabled && isCurrentWeaponThrown()) Attacks.dropMeleeWeaponsExternallyWithoutResult();
    }

    /// <summary>
    /// Refuses while a thrown weapon is still flying to its target. The input is asked about only
    /// on request, and a missing attack system counts as consent.
    /// </summary>
    bool MayHandle(bool checkIfInputActive) =>
        meleeWeaponsGrabbedManagerActive && isGrabObjectsEnabled() && !IsTravelling && (!checkIfInputActive || Attacks is null || Attacks.canUseWeaponsInput());

    void ChooseByNumberKey()
    {
        // A missing character also counts as free, since neither pattern matches null.
        bool isFree = Character is not ({ closeCombatAttackInProcess: true } or { actionActive: true });
        if (storePickedWeaponsOnInventory || !numberKeysToChangeBetweenMeleeWeaponsEnabled || !isFree || IsTravelling) return;
        if (playerInput is not { HasHandForWeapons: true }) return;

        // the digit 0 counts as well
        int digit = playerInput.checkNumberInput(getCurrentNumberOfWeaponsAvailable() + 1);
        // A negative answer chooses nothing, while 0 is a real key and goes on.
        if (digit >= 0) inputSetWeaponByIndex(digit);
    }

    /// <summary>The next time that a weapon is drawn, it is this one.</summary>
    internal void ChooseInHolster(string weaponName)
    {
        // With a weapon in the hand the index must not move, because keeping uses it to find what
        // to put away.
        if (!carryingObject && Known(weaponName) is { carryingWeapon: true } weapon) currentWeaponIndex = meleeWeaponGrabbedInfoList.IndexOf(weapon);
    }

    /// <summary>What was given away isn't drawn out of nothing.</summary>
    void DrawCurrent()
    {
        // checkWeaponByNumber marks whatever it gets as carried, so the test has to come before
        // the call.
        if (meleeWeaponGrabbedInfoList.ElementAtOrDefault(currentWeaponIndex) is { carryingWeapon: true }) checkWeaponByNumber(currentWeaponIndex);
    }

    IEnumerator<Wait> DrawLater()
    {
        yield return Wait.Seconds(BeforeDrawing);
        drawOrKeepMeleeWeapon(false);
    }

    IEnumerator<Wait> DrawWhenReady(meleeWeaponGrabbedInfo weapon, bool useExtraDelay)
    {
        if (useExtraDelay) yield return Wait.Seconds(BetweenWeapons);
        while (Character is { actionActive: true } or { driving: true } or { usingDevice: true }) yield return Wait.Frame;
        // At least one frame passes, even without the extra delay.
        yield return Wait.Frame;

        // meanwhile he may have given it away, died or chosen another way to fight
        bool isWanted = weapon is { isCurrentWeapon: true, carryingWeapon: true } && Character is not { isDead: true }
            && (meleeWeaponsGrabbedManagerActive || carryingObject);
        // False makes Draw run although the entry is already marked as current. If the weapon is
        // no longer wanted, the mark stays only while something is held.
        if (isWanted) confirmToDrawNextWeapon(false, weapon);
        else weapon.isCurrentWeapon &= carryingObject;
    }

    /// <summary>
    /// False only when a weapon that isn't lost can't be made. For a lost or refused weapon the
    /// answer is true with the current mark cleared, so the caller still brings out the shield.
    /// </summary>
    bool Draw(meleeWeaponGrabbedInfo weapon)
    {
        bool isNew = weapon.weaponStored == null;
        if (isNew)
        {
            // Lost means made once, with its object gone and no leave to make it again. The test
            // below then stops before Make.
            bool isLost = weapon.weaponInstantiated && !weapon.canBeSpawnedInfiniteTimes && !canSpawnAnyWeaponStoredInfiniteTimes;
            if (isLost || Make(weapon.Name) is not { } made)
            {
                weapon.isCurrentWeapon = false;
                return isLost;
            }
            Register(weapon, made);
        }
        else
        {
            // The object is off while on the body, so it is switched on before the hand takes it,
            // and the mesh that stood for it goes.
            weapon.weaponStored.Active = true;
            if (!IsHidden(weapon)) checkObjectMeshToEnableOrDisable(false, weapon);
        }

        if (!TakeInHand(weapon.weaponStored))
        {
            // Undoes the steps above: the object is switched off and the mesh returns to the body.
            PutAside(weapon);
            weapon.isCurrentWeapon = false;
            return true;
        }
        Attacks?.activateStartDrawAnimation();
        if (carryingObject) updateQuickAccesSlotOnInventory(weapon.Name);
        return true;
    }

    /// <returns>False when the hands can't take it now.</returns>
    bool TakeInHand(SceneObject weapon)
    {
        if (mainGrabObjects == null) return false;

        Part<grabPhysicalObjectSystem>(weapon)?.setCurrentPlayer(playerGameObject);
        KeepList(() => mainGrabObjects.grabPhysicalObjectExternally(weapon));
        // Success is judged by what the hand really holds, not by the grab having been asked for.
        return mainGrabObjects.objectHeld == weapon;
    }

    /// <summary>Out of the hand and onto the body.</summary>
    void PutAside(meleeWeaponGrabbedInfo weapon)
    {
        // Needs an existing object; both callers make sure of one first.
        LetGo(weapon.weaponStored);
        weapon.weaponStored.Active = false;
        if (!IsHidden(weapon)) checkObjectMeshToEnableOrDisable(true, weapon);
    }

    /// <summary>Also what was taken only a moment ago.</summary>
    void LetGo(SceneObject weapon)
    {
        if (mainGrabObjects == null || weapon == null) return;

        KeepList(() =>
        {
            // A weapon just taken may be held without being marked as grabbed. The mark is raised
            // before the drop, and |= leaves an earlier true alone.
            mainGrabObjects.grabbed |= mainGrabObjects.objectHeld == weapon;
            mainGrabObjects.checkIfDropObject(weapon);
        });
        mainGrabObjects.removeCurrentPhysicalObjectToGrabFound(weapon);
    }

    /// <summary>What leaves the hand meanwhile stays his.</summary>
    void KeepList(Action act)
    {
        // Covers only what act does before it returns. Don't nest these calls: the inner one would
        // switch removal on again while the outer act is still running.
        Attacks?.setRemoveWeaponsFromManagerState(false);
        act();
        Attacks?.setRemoveWeaponsFromManagerState(true);
    }
}
