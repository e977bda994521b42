namespace Qorvel;

/// <summary>Finds an object by its name or its model. Where several fit, the first one counts.</summary>
public partial class inventoryListManager
{
    public inventoryInfo getInventoryInfoFromName(string objectName)
    {
        foreach (var record in All)
            if (record.Name == objectName) return record;
        return null;
    }

    public inventoryInfo getInventoryInfoFromInventoryGameObject(SceneObject inventoryGameObject)
    {
        if (inventoryGameObject == null) return null;

        foreach (var record in All)
            if (record.inventoryGameObject == inventoryGameObject) return record;
        return null;
    }

    /// <summary>The only question for which the case of letters doesn't matter.</summary>
    public bool existInventoryInfoFromName(string objectName) =>
        All.Exists(record => string.Equals(record.Name, objectName, StringComparison.OrdinalIgnoreCase));
    public inventoryInfo getInventoryInfoFromCategoryListByName(string objectName) => getInventoryInfoFromName(objectName);

    public SceneObject getInventoryPrefabByName(string objectName) => getInventoryInfoFromName(objectName)?.inventoryObjectPrefab;
    public SceneObject getInventoryPrefab(SceneObject inventoryGameObject) =>
        getInventoryInfoFromInventoryGameObject(inventoryGameObject)?.inventoryObjectPrefab;
    public SceneObject getInventoryMeshByName(string objectName) => getInventoryInfoFromName(objectName)?.inventoryGameObject;
    public Texture getInventoryObjectIconByName(string objectName) => getInventoryInfoFromName(objectName)?.icon;
    public inventoryObject getInventoryObjectComponentByInventoryGameObject(SceneObject inventoryGameObject) => On(getInventoryPrefab(inventoryGameObject));

    /// <returns>-1 for an unknown object.</returns>
    public int getInventoryAmountPerUnitFromInventoryGameObject(SceneObject inventoryGameObject) =>
        getInventoryInfoFromInventoryGameObject(inventoryGameObject)?.amountPerUnit ?? -1;
    public int getInventoryObjectAmountPerUnitByName(string objectName) => getInventoryInfoFromName(objectName)?.amountPerUnit ?? 0;
    /// <returns>-1 for an object that doesn't wear out.</returns>
    public float getMaxDurabilityValueOnObjectByName(string objectName) =>
        All.Find(record => record.useDurability && record.Name == objectName)?.maxDurabilityAmount ?? -1;

    public int getInventoryCategoryIndexByName(string categoryName) => inventoryCategoryInfoList.FindIndex(category => category.Name == categoryName);
    /// <summary>The object's place within its category.</summary>
    public int getInventoryInfoIndexByName(string objectName) => getInventoryInfoFromName(objectName)?.elementIndex ?? -1;
    /// <returns>Null where the list has nothing at that place.</returns>
    public inventoryInfo getInventoryInfoByIndex(int categoryIndex, int elementIndex) =>
        inventoryCategoryInfoList.ElementAtOrDefault(categoryIndex)?.inventoryList.ElementAtOrDefault(elementIndex);

    /// <summary>What a list points at: by the object's name, where it says one, so that a list outlives a new order of the objects.</summary>
    public inventoryInfo getInventoryInfoFromListElement(inventoryListElement element) =>
        element.inventoryObjectName != "" ? getInventoryInfoFromName(element.inventoryObjectName)
            : getInventoryInfoByIndex(element.categoryIndex, element.elementIndex);

    public inventoryBankManager getMainInventoryBankManager() => mainInventoryBankManager;

    /// <summary>What an object breaks into.</summary>
    /// <param name="amountList">Gets how many there are of each piece.</param>
    /// <returns>Null for an object that can't be taken apart.</returns>
    public List<SceneObject> getDisassemblePiecesOfCraftingObjectByName(string objectName, List<int> amountList)
    {
        if (mainFullCraftingBlueprintInfoTemplateData == null) return null;

        foreach (var category in mainFullCraftingBlueprintInfoTemplateData.craftingBlueprintInfoTemplateDataList)
        {
            if (category.craftingBlueprintInfoTemplateList.Find(b => b.Name == objectName) is not { } blueprint) continue;

            List<SceneObject> pieces = [];
            foreach (var piece in blueprint.disassembleIngredientObjectInfoList)
            {
                if (getInventoryPrefabByName(piece.Name) is not { } template) continue;

                pieces.Add(template);
                amountList.Add(piece.amountRequired);
            }
            return pieces;
        }
        return null;
    }
}
