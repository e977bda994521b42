namespace Qorvel;

/// <summary>How much room there is.</summary>
public partial class inventoryManager
{
    /// <summary>A slot holds any amount of one kind.</summary>
    public bool infiniteAmountPerSlot;
    /// <summary>For objects without a limit of their own.</summary>
    public int amountPerSlot;

    public void addInventoryExtraSpace(int amount) { }
    public bool isInventoryFull() => false;
    public bool isInventoryEmpty() => inventoryList.TrueForAll(slot => slot.amount < 1);
}
