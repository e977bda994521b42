/*
 * Works on the taker at once or goes into the inventory, depending on storePickupOnInventory. Used
 * at once, it changes the listed stats, fires their remote events and then runs the ability and
 * blueprint helpers.
 */
namespace Qorvel;

/// <summary>Changes stats of whoever takes it, or is kept for later.</summary>
public class generalPickup : pickupType
{
    public List<statInfo> statInfoList = [];
    public string pickupName = "";

    public void setConsumableName(string newName) => pickupName = newName;

    public override bool checkIfCanBePicked()
    {
        if (storePickupOnInventory) return Store();

        // Used at once it is spent as a whole: the amount drops to 0 and the stats change once,
        // however many units lay there.
        mainPickupObject?.amount = 0;
        return canPickCurrentObject = true;
    }

    public override void confirmTakePickup()
    {
        // For a vehicle the effect goes to the driver, since player holds him then.
        if (!storePickupOnInventory) Work(finderIsCharacter ? npc : player);
        Tell($"{pickupName} x {amountTaken}{Stored}");
        Vanish();
        checkIfUseInventoryObjectWhenPicked();
    }

    void Work(SceneObject character)
    {
        // A taker without a playerComponentsManager gets no stat changes, but the helpers below
        // still run.
        if (character?.Get<playerComponentsManager>() is { } hub)
            foreach (var stat in statInfoList) stat.Change(hub);
        checkIfEnableAbilitiesOnTakePickup(character);
        checkIfActivateAbilitiesOnTakePickup(character);
        checkIfaddNewBlueprintsUnlockedList(character);
    }

    /// <summary>What it does to a stat.</summary>
    public class statInfo
    {
        public string Name = "";
        public float amountToAdd;
        public bool useRemoteEvent;
        public List<string> remoteEventList = [];

        internal void Change(playerComponentsManager hub)
        {
            hub.mainPlayerStatsSystem?.addOrRemovePlayerStatAmount(Name, amountToAdd);
            // The events don't depend on the stat: they are called even if there is no stats
            // system.
            if (!useRemoteEvent || hub.mainRemoteEventSystem is not { } remote) return;

            foreach (string name in remoteEventList) remote.callRemoteEvent(name);
        }
    }
}
