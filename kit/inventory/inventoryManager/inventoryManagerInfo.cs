namespace Qorvel;

/// <summary>Base of whatever holds objects in slots, as a saved game sees it.</summary>
public class inventoryManagerInfo : Behaviour
{
    public bool saveCurrentPlayerInventoryToSaveFile = true;
    public bool loadCurrentPlayerInventoryFromSaveFile = true;
    public bool setInfiniteSlotValuesOnSaveLoad = true;

    public int inventorySlotAmount;
    /// <summary>The list grows with what is in it.</summary>
    public bool infiniteSlots;

    /// <summary>In the order of the menu.</summary>
    [RunTime] public List<inventoryInfo> inventoryList = [];
    [RunTime] public bool isLoadingGame;
    [RunTime] public string lastWeaponCarriedOnHandsName = "";
    /// <summary>It was in the hands when the game was saved, and not back in its holster.</summary>
    [RunTime] public bool lastWeaponIsInHands = true;

    public virtual void InitializeAudioElements()
    {
        foreach (var slot in inventoryList) slot.InitializeAudioElements();
    }

    public virtual bool isSaveCurrentPlayerInventoryToSaveFileActive() => saveCurrentPlayerInventoryToSaveFile;
    public virtual bool isLoadCurrentPlayerInventoryFromSaveFileActive() => loadCurrentPlayerInventoryFromSaveFile;
    public virtual void setInventorySlotAmountValue(int newValue) => inventorySlotAmount = newValue;
    public virtual int getInventorySlotAmount() => inventorySlotAmount;
    public virtual void setInfiniteSlotsState(bool state) => infiniteSlots = state;
    public virtual bool isSetInfiniteSlotValuesOnSaveLoadActive() => setInfiniteSlotValuesOnSaveLoad;
    public virtual bool isInfiniteSlotsActive() => infiniteSlots;

    /// <summary>A scene begins; what the character has at first comes with its start.</summary>
    public virtual void initializeInventoryValues() { }
    public virtual List<inventoryInfo> getInventoryList() => inventoryList;
    /// <summary>What the character has at first.</summary>
    public virtual List<inventoryListElement> getCurrentInventoryListManagerList() => null;
    public virtual void setNewInventoryListManagerList(List<inventoryListElement> newList) { }
    /// <summary>Whoever carries things out of the inventory tells how worn they are by now.</summary>
    public virtual void updateDurabilityAmountStateOnAllInventoryObjects() { }

    public virtual string getLastWeaponCarriedOnHandsName() => lastWeaponCarriedOnHandsName;
    public virtual void setLastWeaponCarriedOnHandsName(string objectName) => lastWeaponCarriedOnHandsName = objectName;
    public virtual bool isLastWeaponInHands() => lastWeaponIsInHands;

    public void setIsLoadingGameState(bool state) => isLoadingGame = state;
    public bool isLoadingGameState() => isLoadingGame;
}
