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

    [RunTime] public bool canPickCurrentObject;
    /// <summary>What the messages tell.</summary>
    [RunTime] public int amountTaken;

    protected bool isStored;

    public bool finderIsPlayer => mainPickupObject is { finderIsPlayer: true };
    public bool finderIsVehicle => mainPickupObject is { finderIsVehicle: true };
    public bool finderIsCharacter => mainPickupObject is { finderIsCharacter: true };
    public SceneObject player => mainPickupObject?.player;
    public SceneObject vehicle => mainPickupObject?.vehicle;
    public SceneObject npc => mainPickupObject?.npc;

    /// <summary>Whoever is to get something of it; the thing itself without anybody.</summary>
    protected SceneObject Taker => finderIsCharacter ? npc : finderIsVehicle ? vehicle : finderIsPlayer ? player : SceneObject;
    /// <summary>Whoever is to get something of it, if he goes on foot.</summary>
    protected SceneObject Character => finderIsCharacter ? npc : finderIsPlayer ? player : null;
    protected string Stored => storePickupOnInventory ? " Stored" : "";

    public void takePickupByTrigger()
    {
        if (mainPickupObject is not null && CanBePicked()) mainPickupObject.confirmTakePickupByTrigger();
    }

    public void takePickupByButton()
    {
        if (mainPickupObject is not null && CanBePicked()) mainPickupObject.confirmTakePickupByButton();
    }

    /// <summary>Asked once before it is taken: what is stored is stored now, and what fits is kept free.</summary>
    public virtual bool checkIfCanBePicked() => canPickCurrentObject;
    public virtual void confirmTakePickup() { }

    public virtual void showPickupTakenMessage(int amount) =>
        mainPickupObject?.showRecieveInfo(storePickupOnInventory ? objectTakenAsInventoryMessage : objectTakenAsPickupMessage, amount);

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

    public void checkIfUseInventoryObjectWhenPicked()
    {
        if (storePickupOnInventory && useInventoryObjectWhenPicked)
            mainPickupObject.playerInventoryManager?.useInventoryObjectByName(mainPickupObject.getPickupObjectName(), 1);
    }

    /// <summary>Puts as much as fits into the player's inventory.</summary>
    protected bool Store()
    {
        isStored = canPickCurrentObject = mainPickupObject.tryToPickUpObject();
        amountTaken = mainPickupObject.inventoryAmountPicked;
        return canPickCurrentObject;
    }

    /// <summary>Takes so much off the thing, for whoever has room for it.</summary>
    protected bool TakeOff(float fitting)
    {
        amountTaken = (int)fitting;
        mainPickupObject?.amount -= amountTaken;
        return canPickCurrentObject = amountTaken > 0;
    }

    protected void Tell(string inOwnWords)
    {
        if (useCustomPickupMessage) showPickupTakenMessage(amountTaken);
        else showPickupTakenMessage(inOwnWords);
    }

    /// <summary>It is used up, but for what found no room in an inventory.</summary>
    protected void Vanish() => End(isStored && mainPickupObject.amount > 0);
    /// <summary>The rest stays as well for those who use the button.</summary>
    protected void VanishOrLeaveRest() => End(mainPickupObject is { amount: > 0 } && (isStored || !mainPickupObject.takeWithTrigger));

    void End(bool leavesRest)
    {
        mainPickupObject?.playPickupSound();
        if (leavesRest) mainPickupObject.checkEventOnRemainingAmount();
        else mainPickupObject?.removePickupFromLevel();
    }

    bool CanBePicked()
    {
        isStored = canPickCurrentObject = false;
        return checkIfCanBePicked();
    }
}
