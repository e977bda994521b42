namespace Qorvel;

/// <summary>Base of what a pickup is good for: whether somebody can take it now, and what he gets.</summary>
public class pickupType : Behaviour
{
    /// <summary>It goes into the inventory instead of working at once.</summary>
    public bool storePickupOnInventory;
    /// <summary>Once stored, one unit of it is used.</summary>
    public bool useInventoryObjectWhenPicked;

    /// <summary>Otherwise the kind has words of its own. "-AMOUNT-" stands for the amount.</summary>
    public bool useCustomPickupMessage = true;
    public string objectTakenAsPickupMessage = "", objectTakenAsInventoryMessage = "";

    public bool useAbilitiesListToEnableOnTakePickup;
    public List<string> abilitiesListToEnableOnTakePickup = [];
    public bool activateAbilityOnTakePickup;
    public string abilityNameToActiveOnTakePickup = "";
    public bool abilityIsTemporallyActivated;
    public bool getCraftingRecipes;
    public List<string> craftingRecipesList = [];
    public bool showDebugPrint;

    public pickUpObject mainPickupObject;

    // who found it, as the pickup told last
    [RunTime] public bool finderIsPlayer, finderIsVehicle, finderIsCharacter;
    [RunTime] public SceneObject player, vehicle, npc;
    [RunTime] public bool takeWithTrigger;

    [RunTime] public bool canPickCurrentObject;
    [RunTime] public int amountTaken;

    public virtual bool checkIfCanBePicked() => canPickCurrentObject;
    public virtual void confirmTakePickup() { }

    public virtual void showPickupTakenMessage(int amount) =>
        showPickupTakenMessage((storePickupOnInventory ? objectTakenAsInventoryMessage : objectTakenAsPickupMessage).Replace("-AMOUNT-", $"{amount}"));

    public virtual void showPickupTakenMessage(string message)
    {
        if (message != "") mainPickupObject?.showRecieveInfo(message);
    }

    public virtual void checkIfEnableAbilitiesOnTakePickup(SceneObject character)
    {
        if (useAbilitiesListToEnableOnTakePickup && character != null)
            Qorvel_Utils.enableOrDisableAbilityGroupByName(character.Transform, true, abilitiesListToEnableOnTakePickup);
    }

    public virtual void checkIfActivateAbilitiesOnTakePickup(SceneObject character)
    {
        if (activateAbilityOnTakePickup && character != null)
            Qorvel_Utils.activateAbilityByName(character.Transform, abilityNameToActiveOnTakePickup, abilityIsTemporallyActivated, ignoreCheckMenusState: true);
    }

    public virtual void checkIfaddNewBlueprintsUnlockedList(SceneObject character)
    {
        if (getCraftingRecipes && character != null) Qorvel_Utils.addNewBlueprintsUnlockedList(character, craftingRecipesList);
    }

    public virtual void setObjectTakenAsPickupMessage(string newMessage) => objectTakenAsPickupMessage = newMessage;
    public virtual void setObjectTakenAsInventoryMessage(string newMessage) => objectTakenAsInventoryMessage = newMessage;
}
