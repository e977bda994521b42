namespace Qorvel;

/// <summary>Food, drinks, books: whatever changes stats or brings something else.</summary>
public class generalItemOnInventory : objectOnInventory
{
    public List<statInfo> statInfoList = [];
    public bool showDebugPrint;

    public override void activateUseObjectActionOnInventory(SceneObject currentPlayer, int amountToUse) => useObject(currentPlayer, currentPlayer, amountToUse);
    public override void activateUseObjectActionOnInventoryWithExternalCharacter(SceneObject currentPlayer, SceneObject externalCharacter, int amountToUse) =>
        useObject(currentPlayer, externalCharacter, amountToUse);

    public override bool setObjectEquippedStateOnInventory(SceneObject currentPlayer, bool state)
    {
        TellOfEquipping(currentPlayer, state);
        return true;
    }

    void useObject(SceneObject owner, SceneObject receiver, int units)
    {
        if (Hub(receiver) is not { } hub) return;

        if (!checkConditions(receiver))
        {
            if (useCustomMessageOnConditionFailed)
                Qorvel_Utils.getInventoryManagerFromCharacter(owner)
                    ?.setCustomMessageOnConditionFailedOnUseObjectWithNewBehavior(customMessageOnConditionFailed, true);
            Report(owner, 0);
            return;
        }

        // what isn't used up must not do anything either
        int used = 0;
        if (!checkIfAbilityIsNotActiveOrOnCoolDown || !checkIfAbilitiesOnUseOrCooldown(receiver))
            for (; used < units && !(useOnlyAmountNeeded && IsAnyFull(hub.mainPlayerStatsSystem)); used++)
                foreach (var stat in statInfoList) hub.mainPlayerStatsSystem?.addOrRemovePlayerStatAmount(stat.Name, stat.amountToAdd);
        if (used > 0)
        {
            foreach (var stat in statInfoList)
                if (stat.useRemoteEvent) Qorvel_Utils.activateRemoteEvents(stat.remoteEventList, receiver);
            Log.If(showDebugPrint, $"Using Inventory Object {mainInventoryObject?.inventoryObjectInfo?.Name}");
        }
        Report(owner, used);
        if (used > 0) checkExternalElementsOnUseInventoryObject(receiver);
    }

    bool IsAnyFull(playerStatsSystem stats) => stats != null && statInfoList.Exists(stat => stats.isStatOnMaxAmount(stat.Name));

    /// <summary>What one unit does to a stat.</summary>
    public class statInfo
    {
        public string Name = "";
        public float amountToAdd;
        public bool useRemoteEvent;
        public List<string> remoteEventList = [];
    }
}
