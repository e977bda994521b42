/*
 * Applies a named set of rules when a way to move begins and undoes it when that way ends. Both
 * calls look up the rules by name, switch input groups, raise the matching event if wanted, and
 * then deal with weapons. What he carried is remembered here, and the former state of each input
 * group in the rules themselves, so the end relies on what the start with the same name has
 * stored.
 */
using static Qorvel.playerActionSystem;

namespace Qorvel;

/// <summary>What each way to move changes about a character's weapons and input.</summary>
public class externalControllerBehaviorManager : Behaviour
{
    public List<externalControllerInfo> externalControllerInfoList = [];
    public bool showDebugPrint;
    public playerInputManager mainPlayerInputManager;
    public playerWeaponsManager mainPlayerWeaponsManager;
    public otherPowers mainOtherPowers;
    public Transform playerTransform;

    /// <summary>
    /// Set at the start and read at the end, since by then his hands may be empty and can't tell
    /// what to give back.
    /// </summary>
    bool carriedWeapon, carriedBlade;

    public void setExternalControllerActive(string nameToCheck) => setExternalControllerState(nameToCheck, true);
    public void setExternalControllerDeactive(string nameToCheck) => setExternalControllerState(nameToCheck, false);

    /// <summary>
    /// An empty name, or one without rules, changes nothing. If two entries share a name, the first
    /// in the list counts.
    /// </summary>
    public void setExternalControllerState(string nameToCheck, bool state)
    {
        if (string.IsNullOrEmpty(nameToCheck)) return;
        Log.If(showDebugPrint, $"External Controller state  {nameToCheck} {state}");
        if (externalControllerInfoList.Find(info => info.Name == nameToCheck) is not { } rules) return;
        Log.If(showDebugPrint, $"{nameToCheck} state found");

        checkInputListToPauseDuringAction(rules.customInputToPauseOnActionInfoList, state);
        if (rules.useEventsOnStateChange) (state ? rules.eventOnStateActive : rules.eventOnStatDeactive).Call();
        if (state) PutWeaponsAway(rules);
        else TakeWeaponsAgain(rules);
    }

    /// <summary>
    /// Only a group that was on before is switched on again: one already off at the start stores
    /// false and stays off at the end.
    /// </summary>
    public void checkInputListToPauseDuringAction(List<inputToPauseOnActionIfo> inputList, bool state)
    {
        if (mainPlayerInputManager == null) return;

        foreach (var group in inputList)
        {
            if (state) group.previousActiveState = mainPlayerInputManager.setPlayerInputMultiAxesStateAndGetPreviousState(false, group.inputName);
            else if (group.previousActiveState) mainPlayerInputManager.setPlayerInputMultiAxesState(true, group.inputName);
        }
    }

    void PutWeaponsAway(externalControllerInfo rules)
    {
        if (rules.keepWeaponsDuringAction && mainOtherPowers is { } powers && powers.isAimingPower()) powers.useAimMode();
        var weapons = mainPlayerWeaponsManager;
        // one way may lead straight into the next, while he is still drawing what he had
        bool carries = weapons != null && (weapons.isPlayerCarringWeapon() || weapons.isUsingWeapons());
        // The field only gains here. If a first start finds a gun and a second finds empty hands,
        // carries is false and nothing is put away again, but the field stays true and the end
        // still acts on it.
        carriedWeapon |= carries;
        if (carries)
        {
            weapons.stopShootingFireWeaponIfActive();
            if (weapons.isAimingWeapons()) weapons.setAimWeaponState(false);
            // Putting away comes first: with both flags on, as by default, the IK branch is not
            // reached.
            if (rules.keepWeaponsDuringAction)
            {
                weapons.checkIfDisableCurrentWeapon();
                weapons.resetWeaponHandIKWeight();
            }
            else if (rules.disableIKWeaponsDuringAction) weapons.enableOrDisableIKOnWeaponsDuringAction(false);
        }
        if (playerTransform == null) return;

        // Has to be asked before the next step puts the blade away.
        carriedBlade |= playerTransform.Get<grabObjects>() is { } hands && hands.isCarryingMeleeWeapon();
        if (rules.keepMeleeWeaponGrabbed) Qorvel_Utils.keepMeleeWeaponGrabbed(playerTransform.SceneObject);
    }

    void TakeWeaponsAgain(externalControllerInfo rules)
    {
        if (carriedWeapon && mainPlayerWeaponsManager != null)
        {
            // IK comes back only where the rules don't draw the weapon.
            if (rules.drawWeaponsAfterAction) mainPlayerWeaponsManager.checkIfDrawSingleOrDualWeapon();
            else if (rules.disableIKWeaponsDuringAction) mainPlayerWeaponsManager.enableOrDisableIKOnWeaponsDuringAction(true);
        }
        // Forgotten even if nothing was drawn, so that a later end doesn't act on an earlier
        // movement.
        carriedWeapon = false;
        if (carriedBlade && rules.drawMeleeWeaponGrabbedOnActionEnd) Qorvel_Utils.drawMeleeWeaponGrabbed(playerTransform?.SceneObject);
        carriedBlade = false;
    }

    /// <summary>What changes while the character moves in the way with this name.</summary>
    public class externalControllerInfo
    {
        public string Name;
        /// <summary>Fire weapons are put away.</summary>
        public bool keepWeaponsDuringAction = true;
        /// <summary>Otherwise they stay where they are, but the hands let go.</summary>
        public bool disableIKWeaponsDuringAction = true;
        public bool drawWeaponsAfterAction;
        public bool keepMeleeWeaponGrabbed = true;
        public bool drawMeleeWeaponGrabbedOnActionEnd = true;
        public List<inputToPauseOnActionIfo> customInputToPauseOnActionInfoList = [];
        public bool useEventsOnStateChange;
        public EventList eventOnStateActive = new();
        public EventList eventOnStatDeactive = new();
    }
}
