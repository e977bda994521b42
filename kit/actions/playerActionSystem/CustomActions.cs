/*
 * Finds custom actions by name, decides whether and in which form they may run, and hands the
 * chosen actionSystem to the player. Start is the common path: Find, HasVariant, Suits and a
 * chance roll can refuse, Choose picks the actionSystem, PassRights puts the record's rights on
 * it, MayForce settles force, and TakeUp takes it over. Only then are the current name and
 * category set; MayGoOnWith compares that name later. Stopping works on the same records, and on
 * the queue in actionSystemListStoredToPlay.
 */
namespace Qorvel;

/// <summary>Actions that are started by name: flinches, greetings, climbs and whatever else a character knows.</summary>
/// <remarks>Capital letters in names don't matter.</remarks>
public partial class playerActionSystem
{
    public bool customActionStatesEnabled = true;
    public List<customActionStateCategoryInfo> customActionStateCategoryInfoList = [];
    /// <summary>Which variants of the custom actions are played; 0 for the usual ones.</summary>
    public int currentCustomActionCategoryID;

    /// <summary>
    /// Holds back starts only, forced ones included; stopCustomAction doesn't look at it.
    /// </summary>
    [RunTime] public bool activateCustomActionsPaused;
    [RunTime] public bool customActionActive;
    [RunTime] public string currentCustomActionName = "", currentActionCategoryActive = "";

    public void setCurrentCustomActionCategoryID(int newValue) => currentCustomActionCategoryID = newValue;
    public void setActivateCustomActionsPausedState(bool state) => activateCustomActionsPaused = state;

    public void activateCustomAction(string actionName) => Start(actionName, byForce: false);

    /// <summary>Even while another action goes on that can't be interrupted.</summary>
    public void forceActivateCustomAction(string actionName) => Start(actionName, byForce: true);

    void Start(string actionName, bool byForce)
    {
        if (!customActionStatesEnabled || activateCustomActionsPaused) return;

        Log.If(showDebugPrint, $"check to play action {actionName}");
        if (Find(actionName) is not { } wanted)
        {
            Log.If(showDebugPrint, $"action not found for {actionName}");
            return;
        }
        if (!wanted.stateEnabled)
        {
            Log.If(showDebugPrint, $"action not enabled for {actionName}");
            return;
        }
        if (!HasVariant(wanted) || !Suits(wanted))
        {
            Log.If(showDebugPrint, $"action can not be activated {wanted.Name}");
            return;
        }
        // With 0.3, a roll of 12 lets the action play, while 30 or 57 refuses it. Choose comes
        // after the roll, so a refused roll doesn't use up a turn of a list played in order. A
        // null choice ends the start here too.
        if (wanted.useProbabilityToActivateAction && wanted.probablityToActivateAction * 100 <= Chance.Range(0, 100)
            || Choose(wanted) is not { } action) return;

        Log.If(showDebugPrint, $"action can be played {wanted.Name} {mainPlayerController.Name}");
        // Has to come before TakeUp, so that the action already carries its record's category and
        // interrupt rights when it is taken up.
        PassRights(wanted, action);
        // |= evaluates its right side even when byForce is already true, so a forced start still
        // calls the interrupt events inside MayForce.
        byForce |= MayForce(wanted, action);
        // Read before TakeUp, after which currentActionSystem may be this action in either case.
        // It decides the last step: an action that was already playing restarts only by force, and
        // a new one gets PlayRecord only if it hasn't begun and no conditions are being checked.
        bool plays = IsBusy && currentActionSystem == action;
        // Cleared so that true after TakeUp can only come from this start, and the record isn't
        // played twice.
        hasBegun = false;
        action.PrepareForAnybody();
        TakeUp(action, byName: true, byForce);
        // When the action wasn't taken up, the name and category of the current one stay as they
        // were.
        if (currentActionSystem != action) return;

        (customActionActive, currentCustomActionName) = (true, wanted.Name);
        currentActionCategoryActive = wanted.categoryName;
        // from its beginning, if it plays already
        if (plays ? byForce : !hasBegun && !checkConditionsActive) PlayRecord();
    }

    /// <summary>One of a category, drawn by lot.</summary>
    public void activateCustomActionByCategoryName(string categoryName)
    {
        customActionStateInfo chosen = null;
        // The first match is taken outright, and a later one replaces it on a roll of 51 or more.
        // The odds therefore lean to the end of the list: of three matches, roughly a quarter, a
        // quarter and a half. Capital letters do matter in this comparison.
        foreach (var category in customActionStateCategoryInfoList)
            foreach (var action in category.actionStateInfoList)
                if (action.categoryName == categoryName && (chosen is null || Chance.Range(0, 100) >= 51)) chosen = action;
        if (chosen is not null) activateCustomAction(chosen.Name);
    }

    /// <summary>Ends the action, or takes it out of the queue if it only waits there.</summary>
    public void stopCustomAction(string actionName)
    {
        // The camera and aiming conditions of a start apply to a stop as well, judged by the
        // character's state at this moment.
        if (!customActionStatesEnabled || Find(actionName) is not { stateEnabled: true } unwanted || !Suits(unwanted)) return;

        checkEmptyActionSystemListStored();
        actionSystemListStoredToPlay.Remove(unwanted.mainActionSystem);
        if (!actionActive && !walkingToDirectionActive) return;

        // Ends the current action without comparing it with the name;
        // stopCustomActionIfCurrentlyActive makes that comparison first.
        StopPlayback();
        End(stopped: true);
    }

    /// <summary>Whether another action has interrupted one that should last, and is over.</summary>
    internal bool MayGoOnWith(string lasting, ref bool interrupted)
    {
        // The caller keeps the flag between calls and must reset it, since it is only ever raised
        // here. With A lasting, a call while B is active raises it and gives false; once B is
        // over, the next call gives true. The name must be spelled as in its record, capitals
        // included.
        bool another = customActionActive && currentCustomActionName != lasting;
        interrupted |= another;
        return interrupted && !another && mainPlayerController is not { actionActive: true };
    }

    public void stopCustomActionIfCurrentlyActive(string actionName)
    {
        if (Find(actionName) is not { } unwanted) return;

        // With no current action the call still goes on, because stopCustomAction also clears the
        // queue.
        if (currentActionSystem == null || Has(unwanted, currentActionSystem)) stopCustomAction(actionName);
        // it still waits for its turn
        else if (!actionSystemListStoredToPlay.Remove(unwanted.mainActionSystem))
            Log.Info($"trying to stop an action that is not currently playing, cancelling {unwanted.Name}");
    }

    public void enableCustomActionByName(string actionName) => enableOrDisableCustomActionByName(actionName, true);
    public void disableCustomActionByName(string actionName) => enableOrDisableCustomActionByName(actionName, false);
    public void enableOrDisableCustomActionByName(string actionName, bool state)
    {
        // Changes the flag and nothing else: a running action goes on, and stopCustomAction then
        // ignores it, so stop it before disabling it.
        if (Find(actionName) is { } found) found.stateEnabled = state;
    }

    public void setCustomActionTransform(string actionName, Transform newTransform)
    {
        if (Find(actionName) is not { stateEnabled: true } wanted) return;

        var variant = VariantOf(wanted);
        // With a random list, all its actions get the place, since Choose may later pick any of
        // them.
        if (!wanted.useRandomActionSystemList) (variant is null ? wanted.mainActionSystem : variant.mainActionSystem)?.setCustomActionTransform(newTransform);
        else foreach (var action in variant?.randomActionSystemList ?? wanted.randomActionSystemList) action.setCustomActionTransform(newTransform);
    }

    /// <summary>Where the action stands in the list; -1 and -1 when there is none of that name.</summary>
    public (int Category, int Action) getCustomActionByName(string actionName)
    {
        // The first match in list order wins, so a name used twice reaches only the earlier
        // record. The first action of the second category gives (1, 0).
        for (int category = 0; category < customActionStateCategoryInfoList.Count; category++)
            if (customActionStateCategoryInfoList[category].actionStateInfoList.FindIndex(a => string.Equals(a.Name, actionName,
                StringComparison.OrdinalIgnoreCase)) is var action and >= 0) return (category, action);
        return (-1, -1);
    }

    /// <summary>
    /// The pattern rejects a category of -1, so an unknown name becomes null instead of a bad
    /// index.
    /// </summary>
    customActionStateInfo Find(string name) =>
        getCustomActionByName(name) is (>= 0 and var category, var action) ? customActionStateCategoryInfoList[category].actionStateInfoList[action] : null;

    /// <summary>
    /// A state counts only while its check flag is set, and then it must match exactly:
    /// checkAimingState with aimingState false demands a character who is not aiming.
    /// </summary>
    bool Suits(customActionStateInfo wanted) =>
        (!wanted.checkLockedCameraState || mainPlayerController.lockedCameraActive == wanted.lockedCameraState)
            && (!wanted.checkAimingState || mainPlayerController.playerIsAiming == wanted.aimingState);

    /// <summary>While variants are asked for, the action needs one.</summary>
    bool HasVariant(customActionStateInfo wanted)
    {
        if (currentCustomActionCategoryID <= 0) return true;
        if (!wanted.useCustomActionCategoryIDInfoList)
        {
            Log.If(showDebugPrint, $"no custom action category id configured for {wanted.Name}");
            return false;
        }
        if (wanted.canBeUsedOnAnyCustomActionCategoryID || VariantOf(wanted) is not null) return true;

        Log.Info($"custom action category is {currentCustomActionCategoryID} action not found for {wanted.Name}");
        return false;
    }

    /// <summary>
    /// Null tells callers to use the record's usual actions. That covers a number of 0, a record
    /// without variants, one usable with any number, and one with no match. Start has already
    /// refused the last case through HasVariant; setCustomActionTransform has not, and falls back.
    /// </summary>
    customActionCategoryIDInfo VariantOf(customActionStateInfo wanted) =>
        wanted is { useCustomActionCategoryIDInfoList: true, canBeUsedOnAnyCustomActionCategoryID: false } && currentCustomActionCategoryID > 0
            ? wanted.customActionCategoryIDInfoList.Find(v => v.categoryID == currentCustomActionCategoryID) : null;

    /// <summary>The one to play, of those that the action may be.</summary>
    actionSystem Choose(customActionStateInfo wanted)
    {
        var variant = VariantOf(wanted);
        if (wanted.useRandomActionSystemList)
        {
            var choices = variant?.randomActionSystemList ?? wanted.randomActionSystemList;
            // An empty list must leave here, before the remainder below would divide by zero.
            if (!wanted.followActionsOrder || choices.Count == 0) return Chance.Pick(choices);

            // Three choices play as 0, 1, 2, 0. The remainder also brings an index back into range
            // when the list is shorter than last time, as a variant's may be: 2 with two choices
            // becomes 0.
            int next = wanted.currentActionIndex % choices.Count;
            wanted.currentActionIndex = (next + 1) % choices.Count;
            return choices[next];
        }
        // Air is tested before crouching, and both go before a variant's main action. Neither
        // applies to records with a random list.
        if (wanted.useActionOnAir && !mainPlayerController.playerOnGround) return wanted.mainActionSystemOnAir;
        if (wanted.useActionOnCrouch && mainPlayerController.crouching) return wanted.mainActionSystemOnCrouch;
        return variant is null ? wanted.mainActionSystem : variant.mainActionSystem;
    }

    /// <summary>
    /// The air and crouch actions count only while their flags are on; the random and variant lists
    /// are searched whatever the flags say.
    /// </summary>
    static bool Has(customActionStateInfo info, actionSystem action) =>
        info.mainActionSystem == action || info.mainActionSystemOnAir == action && info.useActionOnAir
            || info.mainActionSystemOnCrouch == action && info.useActionOnCrouch
        || info.randomActionSystemList.Contains(action)
        || info.customActionCategoryIDInfoList.Exists(v => v.mainActionSystem == action || v.randomActionSystemList.Contains(action));

    static void PassRights(customActionStateInfo from, actionSystem to)
    {
        // The category is overwritten at every start, but the rights below are only switched on,
        // never off, so what an action got from one record stays with it. The interrupt lists are
        // shared with the record, not copied.
        to.categoryName = from.categoryName;
        if (from.useEventOnInterruptedAction) (to.useEventOnInterruptedAction, to.eventOnInterruptedAction) = (true, from.eventOnInterruptedAction);
        if (!from.canInterruptOtherActionActive) return;

        to.canInterruptOtherActionActive = true;
        to.useCategoryToCheckInterrupt = from.useCategoryToCheckInterrupt;
        to.eventOnInterrupOtherActionActive = from.eventOnInterrupOtherActionActive;
        if (from.useCategoryToCheckInterrupt) to.actionCategoryListToInterrupt = from.actionCategoryListToInterrupt;
        else to.actionListToInterrupt = from.actionListToInterrupt;
    }

    bool MayForce(customActionStateInfo wanted, actionSystem action)
    {
        // Returns before the interrupt lists are looked at, so no interrupt event is called on
        // this path.
        if (action.canForceToPlayCustomAction && !wanted.canForceInterruptOtherActionActive) return true;
        if (!actionActive || !wanted.canInterruptOtherActionActive) return action.canForceToPlayCustomAction;
        // The same flag picks the list and tells IsAmong how to read it, so the two must change
        // together.
        if (!IsAmong(wanted.useCategoryToCheckInterrupt ? wanted.actionCategoryListToInterrupt : wanted.actionListToInterrupt,
            wanted.useCategoryToCheckInterrupt)) return action.canForceToPlayCustomAction;

        // Called during the check, while the earlier action is still the current one; TakeUp runs
        // only afterwards.
        wanted.eventOnInterrupOtherActionActive.Call();
        if (wanted.useCategoryToCheckInterrupt) TellInterrupted(wanted.Name);
        return true;
    }

    /// <summary>Custom actions that belong together in the designer's list.</summary>
    public class customActionStateCategoryInfo
    {
        public string Name;
        public List<customActionStateInfo> actionStateInfoList = [];
    }

    public class customActionStateInfo
    {
        public string Name;
        /// <summary>By which others may interrupt it, and ask for any one of its kind.</summary>
        public string categoryName = "";
        /// <summary>
        /// Needed for starting, for stopping and for moving the action to another place.
        /// </summary>
        public bool stateEnabled = true;
        public actionSystem mainActionSystem;
        public bool useActionOnAir;
        public actionSystem mainActionSystemOnAir;
        public bool useActionOnCrouch;
        public actionSystem mainActionSystemOnCrouch;
        /// <summary>One of several, by lot or in turn.</summary>
        public bool useRandomActionSystemList;
        public List<actionSystem> randomActionSystemList = [];
        public bool followActionsOrder;

        public bool canInterruptOtherActionActive;
        public List<string> actionListToInterrupt = [];
        public bool useCategoryToCheckInterrupt;
        public List<string> actionCategoryListToInterrupt = [];
        public EventList eventOnInterrupOtherActionActive = new();
        /// <summary>Keeps to these rules though its action could take over from any other.</summary>
        public bool canForceInterruptOtherActionActive;
        public bool useEventOnInterruptedAction;
        public EventList eventOnInterruptedAction = new();

        public bool useProbabilityToActivateAction;
        /// <summary>From 0 to 1.</summary>
        public float probablityToActivateAction;
        public bool checkLockedCameraState, lockedCameraState;
        public bool checkAimingState, aimingState;

        /// <summary>
        /// Matters once a number above 0 is set. Off, the action is refused; on, it needs a variant
        /// with that number, unless canBeUsedOnAnyCustomActionCategoryID lets the usual actions
        /// play.
        /// </summary>
        public bool useCustomActionCategoryIDInfoList;
        public bool canBeUsedOnAnyCustomActionCategoryID;
        public List<customActionCategoryIDInfo> customActionCategoryIDInfoList = [];

        /// <summary>
        /// The place in the list that plays next, counted from 0. The record has just one, shared
        /// by its own list and those of its variants.
        /// </summary>
        [RunTime] public int currentActionIndex;
    }

    /// <summary>What is played instead while its number is set.</summary>
    public class customActionCategoryIDInfo
    {
        /// <summary>
        /// Only numbers above 0 are ever looked up, and the first variant with a matching number is
        /// used.
        /// </summary>
        public int categoryID;
        public actionSystem mainActionSystem;
        /// <summary>
        /// Replaces the record's own list as a whole when useRandomActionSystemList is set. An
        /// empty list is not null, so it doesn't fall back to the usual one.
        /// </summary>
        public List<actionSystem> randomActionSystemList = [];
    }
}
