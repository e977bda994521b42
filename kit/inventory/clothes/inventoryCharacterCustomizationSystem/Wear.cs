/*
 * Keeps the wear of each piece while it is worn. NoteWear copies the value from the inventory when
 * a piece is put on, damage changes only that copy, and Tell writes it back when the piece breaks,
 * is repaired, makes room for another, or a caller asks for it. A value of -1 marks a piece that
 * doesn't wear out, and it is neither changed nor reported.
 */
namespace Qorvel;

/// <remarks>How worn the pieces are. The inventory is told from time to time, and when one breaks.</remarks>
public partial class inventoryCharacterCustomizationSystem
{
    public bool storeDurabilityValuesOfPiecesEnabled = true;
    public bool useEventOnDurabilityAffectedEnabled;

    [RunTime] public List<pieceInfo> currentPiecesInfoList = [];

    /// <summary>Wear on a part of the body.</summary>
    public void addOrRemoveDurabilityAmountToObjectByCategoryName(string categoryName, float amount, bool setAmountAsCurrentValue)
    {
        if (!storeDurabilityValuesOfPiecesEnabled) return;

        if (useEventOnDurabilityAffectedEnabled) mainCharacterCustomizationManager?.checkEventOnDurabilityAffected(categoryName);
        if (currentPiecesInfoList.Find(piece => piece.categoryName == categoryName) is not { durabilityAmount: not -1 } hit) return;

        // Damage comes as a negative amount. The floor also protects the mark: 30 with -31 would
        // give -1, and the piece would never wear out again.
        hit.durabilityAmount = MathF.Max(0, setAmountAsCurrentValue ? amount : hit.durabilityAmount + amount);
        if (hit.durabilityAmount == 0) Tell(hit);
    }

    public void initializeDurabilityValue(float newAmount, string objectName, int currentObjectIndex) => SetWear(objectName, newAmount);
    /// <returns>-1 for a piece that doesn't wear out or isn't worn.</returns>
    public float getDurabilityAmountStateOnObjectByName(string objectName) => Worn(objectName)?.durabilityAmount ?? -1;

    public void updateDurabilityAmountStateOnAllObjects()
    {
        // whatever is broken may come off by that
        foreach (var piece in currentPiecesInfoList.ToArray()) Tell(piece);
    }

    public void updateDurabilityAmountStateOnObjectByName(string objectName) => Tell(Worn(objectName));

    public void repairObjectFully(string objectName)
    {
        if (mainInventoryManager == null) return;

        // Stored first, because Tell sends what is stored; a piece that isn't worn is left alone
        // by both calls.
        SetWear(objectName, mainInventoryManager.getMaxDurabilityValueOnObjectByName(objectName));
        Tell(Worn(objectName));
    }

    /// <summary>
    /// Null while storing is off, which SetWear and Tell take as nothing to do.
    /// </summary>
    pieceInfo Worn(string name) => storeDurabilityValuesOfPiecesEnabled ? currentPiecesInfoList.Find(piece => piece.Name == name) : null;

    void NoteWear(string name, string category)
    {
        if (storeDurabilityValuesOfPiecesEnabled && useInventoryManager && mainInventoryManager != null)
            currentPiecesInfoList.Add(
                new() { Name = name, categoryName = category, durabilityAmount = mainInventoryManager.getDurabilityValueOnObjectByName(name) });
    }

    void SetWear(string name, float amount)
    {
        if (Worn(name) is { durabilityAmount: not -1 } piece) piece.durabilityAmount = amount;
    }

    void Tell(pieceInfo piece)
    {
        if (piece is not { durabilityAmount: not -1 } || !useInventoryManager || mainInventoryManager == null) return;

        // there may be another one in the bag
        int worn = mainInventoryManager.inventoryList.FindIndex(slot => slot.isEquipped && slot.Name == piece.Name);
        // The stored value replaces the slot's own instead of being added, so telling it twice
        // changes nothing more.
        mainInventoryManager.addOrRemoveDurabilityAmountToObjectByName(piece.Name, worn, piece.durabilityAmount, setAmountAsCurrentValue: true);
    }
}
