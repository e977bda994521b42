namespace Qorvel;

/// <summary>Base of what an object does for whoever owns it. It works on the character and tells its inventory what came of it.</summary>
/// <remarks>Sits on the object's template, so it keeps nothing of its own between two uses.</remarks>
public class objectOnInventory : Behaviour
{
    public inventoryObject mainInventoryObject;
    /// <summary>Units that nobody needed are not used up.</summary>
    public bool useOnlyAmountNeeded;
    public bool closeInventoryOnObjectUsed;

    public bool checkConditionsToUseObjectEnabled;
    public bool playerOnGroundToUseObject, actionSystemNotPlayingAnimations;
    public bool useCustomMessageOnConditionFailed;
    public string customMessageOnConditionFailed = "";

    /// <summary>Called on the character at every use and every change of what is equipped.</summary>
    public bool useRemoteEvent;
    public List<string> remoteEventList = [];
    public bool useRemoteEventOnUseObject;
    public List<string> remoteEventListOnUseObject = [];
    public bool useRemoteEventOnEquipObject;
    public List<string> remoteEventListOnEquipObject = [];
    public bool useRemoteEventOnUnequipObject;
    public List<string> remoteEventListOnUnquipObject = [];

    /// <summary>The character can do these things while it has the object equipped.</summary>
    public bool useAbilitiesListToEnableOnEquipInventoryObject;
    public List<string> abilitiesListToEnableOnEquipInventoryObject = [];
    public bool useAbilitiesListToEnableOnUseInventoryObject;
    public List<string> abilitiesListToEnableOnUseInventoryObject = [];
    public bool activateAbilityOnUseInventoryObject;
    public string abilityNameToActiveOnUseInventoryObject = "";
    public bool abilityIsTemporallyActivated;
    public bool checkIfAbilityIsNotActiveOrOnCoolDown;

    public bool increaseStatsValues;
    public List<objectExperienceSystem.statInfo> statsToIncreaseInfoList = [];
    public bool getCraftingRecipes;
    public List<string> craftingRecipesList = [];

    public virtual void activateUseObjectActionOnInventory(SceneObject currentPlayer, int amountToUse) { }
    public virtual void activateUseObjectActionOnInventoryWithExternalCharacter(SceneObject currentPlayer, SceneObject externalCharacter, int amountToUse) { }
    public virtual void activateCombineObjectActionOnInventory(SceneObject currentPlayer, inventoryInfo inventoryInfoToUse) { }
    public virtual void carryPhysicalObjectFromInventory(SceneObject currentPlayer) { }
    public virtual void eventOnPickObject(SceneObject currentPlayer) { }
    public virtual void eventOnDropObject(SceneObject currentPlayer) { }

    public virtual void checkRemoteEvents(SceneObject currentPlayer)
    {
        if (useRemoteEvent) CallOn(currentPlayer, remoteEventList);
    }

    public virtual void checkRemoteEventsOnUseObject(SceneObject currentPlayer)
    {
        if (useRemoteEventOnUseObject) CallOn(currentPlayer, remoteEventListOnUseObject);
    }

    public virtual void checkRemoteEventsOnSetObjectEquipState(SceneObject currentPlayer, bool state)
    {
        if (state ? useRemoteEventOnEquipObject : useRemoteEventOnUnequipObject)
            CallOn(currentPlayer, state ? remoteEventListOnEquipObject : remoteEventListOnUnquipObject);
    }

    /// <returns>Whether the object could be put on or off.</returns>
    public virtual bool setObjectEquippedStateOnInventory(SceneObject currentPlayer, bool state) => false;

    public virtual void checkIfEnableAbilitiesOnEquipInventoryObject(SceneObject currentPlayer, bool state)
    {
        if (useAbilitiesListToEnableOnEquipInventoryObject && currentPlayer != null)
            Qorvel_Utils.enableOrDisableAbilityGroupByName(currentPlayer.Transform, state, abilitiesListToEnableOnEquipInventoryObject);
    }

    public virtual void checkIfEnableAbilitiesOnUseInventoryObject(SceneObject currentPlayer)
    {
        if (useAbilitiesListToEnableOnUseInventoryObject && currentPlayer != null)
            Qorvel_Utils.enableOrDisableAbilityGroupByName(currentPlayer.Transform, true, abilitiesListToEnableOnUseInventoryObject);
    }

    public virtual void checkIfActivateAbilitiesOnUseInventoryObject(SceneObject currentPlayer)
    {
        if (activateAbilityOnUseInventoryObject && currentPlayer != null)
            Qorvel_Utils.activateAbilityByName(currentPlayer.Transform, abilityNameToActiveOnUseInventoryObject, abilityIsTemporallyActivated,
                ignoreCheckMenusState: true);
    }

    public virtual bool checkIfAbilitiesOnUseOrCooldown(SceneObject currentPlayer) =>
        activateAbilityOnUseInventoryObject && currentPlayer != null
        && Qorvel_Utils.checkIfAbilitiesOnUseOrCooldown(currentPlayer.Transform, abilityNameToActiveOnUseInventoryObject);

    public virtual void checkIfIncreaseStatsOnUseInventoryObject(SceneObject currentPlayer)
    {
        if (increaseStatsValues && currentPlayer != null) Qorvel_Utils.increaseStatsByList(currentPlayer.Transform, true, statsToIncreaseInfoList);
    }

    public virtual void checkIfaddNewBlueprintsUnlockedList(SceneObject currentPlayer)
    {
        if (getCraftingRecipes && currentPlayer != null) Qorvel_Utils.addNewBlueprintsUnlockedList(currentPlayer, craftingRecipesList);
    }

    /// <summary>Whether the character may use the object now: on its feet, and not busy.</summary>
    public bool checkConditions(SceneObject currentPlayer)
    {
        if (!checkConditionsToUseObjectEnabled || currentPlayer?.Get<playerController>() is not { } character) return true;

        return !(playerOnGroundToUseObject && !character.isPlayerOnGround()) && !(actionSystemNotPlayingAnimations && character.isActionActive());
    }

    /// <summary>All that a use brings besides: abilities, stats, recipes, events.</summary>
    public void checkExternalElementsOnUseInventoryObject(SceneObject currentPlayer)
    {
        checkIfEnableAbilitiesOnUseInventoryObject(currentPlayer);
        checkIfActivateAbilitiesOnUseInventoryObject(currentPlayer);
        checkIfIncreaseStatsOnUseInventoryObject(currentPlayer);
        checkIfaddNewBlueprintsUnlockedList(currentPlayer);
        checkRemoteEvents(currentPlayer);
        checkRemoteEventsOnUseObject(currentPlayer);
    }

    /// <summary>Tells the owner's inventory how much was used; 0 when it couldn't be.</summary>
    protected void Report(SceneObject owner, int units)
    {
        if (Qorvel_Utils.getInventoryManagerFromCharacter(owner) is not { } inventory) return;

        inventory.setUseObjectWithNewBehaviorResult(units);
        if (units > 0 && closeInventoryOnObjectUsed && inventory.inventoryOpened) inventory.openOrCloseInventory(false);
    }

    protected void TellOfEquipping(SceneObject currentPlayer, bool state)
    {
        checkRemoteEvents(currentPlayer);
        checkRemoteEventsOnSetObjectEquipState(currentPlayer, state);
        checkIfEnableAbilitiesOnEquipInventoryObject(currentPlayer, state);
    }

    protected static playerComponentsManager Hub(SceneObject character) => character == null ? null : character.Get<playerComponentsManager>();

    static void CallOn(SceneObject character, List<string> events)
    {
        if (Hub(character)?.mainRemoteEventSystem is not { } remote) return;

        foreach (string name in events) remote.callRemoteEvent(name);
    }
}
