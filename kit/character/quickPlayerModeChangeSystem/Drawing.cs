/*
 * Decides whether the wanted weapon is already in hand and, if not, gets it there quickly. Holds
 * only looks and logs; TakeInHand does the work: it turns the usual draw movements off, hands over
 * to the melee or fire branch and starts the Settle routine. Each branch goes through the quick
 * access slots or, for characters without them, changes the mode itself and selects by name.
 * reactivateRegularDrawActionsOnWeapons takes the quick settings back.
 */
namespace Qorvel;

/// <remarks>Takes a weapon in hand and puts away the one before, without their usual movements.</remarks>
public partial class quickPlayerModeChangeSystem
{
    /// <summary>Characters without slots at hand choose from all that they carry.</summary>
    public bool useInventoryQuickAccessSlotsSystem = true;

    /// <param name="Mode">The player's mode that belongs to it.</param>
    /// <param name="Any">The first of its kind.</param>
    /// <param name="Last">The one that was in hand last.</param>
    record struct Weapon(string Name, bool IsMelee, bool IsBow, string Mode, bool Any = false, bool Last = false);

    bool InFireMode => mainPlayerController.isPlayerUsingWeapons() || mainPlayerWeaponsManager is { weaponsModeActive: true };
    /// <summary>
    /// Fire mode is asked first, so the two are never true together, even if both managers report
    /// being active.
    /// </summary>
    bool InMeleeMode =>
        !InFireMode && (mainPlayerController.playerUsingMeleeWeapons || mainMeleeWeaponsGrabbedManager is { meleeWeaponsGrabbedManagerActive: true });

    /// <summary>Whether a character in the mode of the wanted weapon has it in hand, or another one that will do as well.</summary>
    bool Holds(Weapon wanted)
    {
        // Asks three things in turn: is the mode right, is a weapon of the kind in hand, and is it
        // a fitting one. Nothing is changed here, whatever the messages announce.
        string kind = wanted.IsMelee ? "melee" : "fire";
        Log.If(showDebugPrint, $"selecting new mode with a {kind} weapon");
        bool inMode = wanted.IsMelee ? InMeleeMode : InFireMode,
            inHand = wanted.IsMelee ? mainPlayerController.playerUsingMeleeWeapons : mainPlayerController.isPlayerUsingWeapons();
        if (!inMode)
        {
            TellOfChange(wanted.IsMelee);
            return false;
        }
        if (!inHand)
        {
            Log.If(showDebugPrint, $"not carrying {kind} weapon, drawing {kind} weapon and then{(wanted.IsMelee ? ", activating attack by index" : "")}");
            return false;
        }
        // Last accepts whatever is in hand. Any goes by kind: a fire weapon always passes, and a
        // melee weapon counts as a bow if it bears the name of the first available bow, so a sword
        // fails when a bow is wanted. Otherwise the names must match: "Axe" wanted and "Sword" in
        // hand gives false.
        if (!wanted.Last && !(wanted.Any ? IsOfKind(wanted) : wanted.Name == NameInHand(wanted.IsMelee)))
        {
            Log.If(showDebugPrint,
                $"current mode is {kind} and character is carrying {kind} weapon, but it is not the one for this mode, selecting proper weapon");
            return false;
        }

        Log.If(showDebugPrint, $"carrying {kind} weapon, activating attack by index");
        return true;
    }

    /// <summary>No sword will do for whoever wants to shoot arrows, and no bow for whoever wants to strike.</summary>
    bool IsOfKind(Weapon wanted) =>
        !wanted.IsMelee || mainMeleeWeaponsGrabbedManager is not { } weapons
            || wanted.IsBow == (weapons.getCurrentWeaponName() is not "" and var name && name == weapons.getFirstBowMeleeWeaponTypeAvailableName());

    /// <summary>
    /// Only writes messages; the putting away and the change of mode that they tell of happen after
    /// TakeInHand is called.
    /// </summary>
    void TellOfChange(bool toMelee)
    {
        Log.If(showDebugPrint, $"player is not on {(toMelee ? "melee" : "fire")} weapons mode");
        if (!(toMelee ? InFireMode : InMeleeMode))
        {
            Log.If(showDebugPrint, "currently not carrying a weapon, activating change of mode");
            return;
        }

        Log.If(showDebugPrint, $"currently on {(toMelee ? "fire" : "melee")} weapons mode, changing mode");
        if (toMelee ? mainPlayerController.isPlayerUsingWeapons() : mainPlayerController.playerUsingMeleeWeapons)
            Log.If(showDebugPrint, $"currently carrying a {(toMelee ? "" : "melee ")}weapon, activating quick holster");
    }

    string NameInHand(bool melee) => melee ? mainMeleeWeaponsGrabbedManager?.getCurrentWeaponName() : mainPlayerWeaponsManager?.getCurrentWeaponName();

    void TakeInHand(Weapon wanted, quickModeInfo thenUse = null)
    {
        // Has to precede the choice of weapon, because both putting away and drawing below are to
        // happen under these settings.
        skipDrawActions();
        if (wanted.IsMelee) TakeMeleeWeapon(wanted);
        else TakeFireWeapon(wanted);
        StartRoutine(ref checkChangeOfModeCoroutine, Settle(thenUse));
    }

    void TakeMeleeWeapon(Weapon wanted)
    {
        if (mainMeleeWeaponsGrabbedManager is not { } weapons) return;
        if (wanted.Last)
        {
            weapons.inputDrawOrKeepMeleeWeapon();
            return;
        }

        string name = !wanted.Any ? wanted.Name : wanted.IsBow ? weapons.getFirstBowMeleeWeaponTypeAvailableName()
            : weapons.getFirstRegularMeleeWeaponTypeAvailableName();
        // A weapon that is not carried is treated differently by the two ways. With slots, an
        // "Axe" that is missing becomes null and the first melee weapon is selected instead;
        // without slots, nothing is selected and the character keeps what it has.
        bool carried = name != "" && weapons.checkIfCarryingWeaponByName(name);
        if (useInventoryQuickAccessSlotsSystem)
            SelectSlot(carried ? name : null, melee: true);
        else if (carried) checkQuickAccessSlotToSelectMeleeByNameForAI(name, wanted.Mode);
    }

    void TakeFireWeapon(Weapon wanted)
    {
        if (mainPlayerWeaponsManager is not { } weapons) return;
        if (wanted.Last)
        {
            weapons.inputDrawWeapon();
            return;
        }

        // Any never counts as carried, so the slots get null and pick the first fire weapon. A
        // named weapon that is not enabled ends the same way.
        bool carried = !wanted.Any && weapons.checkIfWeaponEnabledByName(wanted.Name);
        if (useInventoryQuickAccessSlotsSystem)
            SelectSlot(carried ? wanted.Name : null, melee: false);
        else if (carried) checkQuickAccessSlotToSelectFireWeaponByNameForAI(wanted.Name, wanted.Mode);
    }

    /// <param name="name">Null for the first of its kind.</param>
    void SelectSlot(string name, bool melee)
    {
        if (mainInventoryQuickAccessSlotsSystem is not { } slots) return;

        // a first choice alone would only get the weapon ready
        slots.setOverrideChangeToWeaponWithoutDoubleSelectionState(true);
        if (name != null) slots.checkQuickAccessSlotToSelectByName(name);
        else if (melee) slots.selectFirstMeleeWeaponAvailable();
        else slots.selectFirstFireWeaponAvailable();
        // Taken back at once, so the override holds for this one selection and not for later ones
        // made by the player.
        slots.setOverrideChangeToWeaponWithoutDoubleSelectionState(false);
    }

    void checkQuickAccessSlotToSelectMeleeByNameForAI(string objectName, string mode)
    {
        // The fire weapon is put away before the mode is changed, because setNextPlayerMode may
        // refuse while one is in hand. The mode can also stay as it was if it is disabled or
        // changes by name are being ignored.
        if (!InMeleeMode)
        {
            if (mainPlayerWeaponsManager is { } fire && fire.isPlayerCarringWeapon()) fire.checkIfKeepSingleOrDualWeapon();
            Log.If(showDebugPrint, "changing from fire to melee weapons");
            mainPlayerStatesManager?.setPlayerModeByName(mode);
            Log.If(showDebugPrint, "object selected is melee weapon");
        }
        // The mode is read afresh, since the change above may have failed or its events may have
        // drawn a weapon already. Selection is skipped only if the wanted one is in hand. The
        // manager is not null here, as TakeMeleeWeapon returns early without it.
        if (!InMeleeMode || !mainMeleeWeaponsGrabbedManager.characterIsCarryingWeapon() || NameInHand(true) != objectName)
            mainMeleeWeaponsGrabbedManager.checkWeaponToSelectOnQuickAccessSlots(objectName);
    }

    void checkQuickAccessSlotToSelectFireWeaponByNameForAI(string objectName, string mode)
    {
        if (!InFireMode)
        {
            // The same method draws and puts away, so it is called only while a melee weapon is
            // carried.
            if (mainMeleeWeaponsGrabbedManager is { } melee && melee.characterIsCarryingWeapon()) melee.drawOrKeepMeleeWeaponWithoutCheckingInputActive();
            Log.If(showDebugPrint, "changing from melee to fire weapons");
            mainPlayerStatesManager?.setPlayerModeByName(mode);
            Log.If(showDebugPrint, "object selected is fire weapon");
        }
        if (!InFireMode || !mainPlayerWeaponsManager.isPlayerCarringWeapon() || NameInHand(false) != objectName)
            mainPlayerWeaponsManager.checkWeaponToSelectOnQuickAccessSlots(objectName, true);
    }

    /// <summary>
    /// Each setting made here has its counterpart in reactivateRegularDrawActionsOnWeapons; one
    /// added here needs one there, or it would outlast the quick change.
    /// </summary>
    void skipDrawActions()
    {
        mainMeleeWeaponsGrabbedManager?.setIgnoreUseDrawKeepWeaponAnimationState(true);
        if (mainBowSystem != null) mainBowSystem.ignoreUseDrawHolsterActionAnimations = true;
        mainPlayerWeaponsManager?.setUseQuickDrawWeaponState(true);
        mainPlayerWeaponsManager?.setForceWeaponToUseQuickDrawKeepWeaponActiveState(true);
        mainPlayerWeaponsManager?.setIgnoreUseDrawKeepWeaponAnimationState(true);
    }

    /// <summary>Weapons are drawn and put away as their designer wanted it.</summary>
    public void reactivateRegularDrawActionsOnWeapons()
    {
        mainMeleeWeaponsGrabbedManager?.setOriginalIgnoreUseDrawKeepWeaponAnimationState();
        // The weapon managers go back to their own original values, whereas the bow's flag is
        // simply set to false.
        if (mainBowSystem != null) mainBowSystem.ignoreUseDrawHolsterActionAnimations = false;
        mainPlayerWeaponsManager?.setOriginalUseQuickDrawWeaponState();
        mainPlayerWeaponsManager?.setOriginalForceWeaponToUseQuickDrawKeepWeaponActiveState();
        mainPlayerWeaponsManager?.setOriginalIgnoreUseDrawKeepWeaponAnimationState();
    }
}
