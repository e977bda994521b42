namespace Qorvel;

/// <summary>Pieces cover the bare body and hide accessories.</summary>
public partial class characterCustomizationManager
{
    public bool useMultipleBodyPartsInfoList;
    /// <summary>Pieces that go together on one part of the body; all others exclude each other.</summary>
    public List<multipleBodyPartsInfo> multipleBodyPartsInfoList = [];

    /// <summary>A piece was put on or taken off: the body below it and the accessories beside it are hidden or come back.</summary>
    /// <param name="objectName">May say more than the piece's own name.</param>
    public void checkEquippedStateOnObject(bool state, string objectName, string categoryName)
    {
        var candidates = Pieces.Where(piece => piece.typeName == categoryName && piece.Name != "").ToList();
        var piece = candidates.FindLast(p => p.Name == objectName) ?? candidates.FindLast(p => objectName.Contains(p.Name));
        bool covered = state && piece is not { ignoreDisableSameTypeName: true };
        Log.If(showDebugPrint, $"checking to enable or disable base mesh {covered}  {categoryName}  {objectName}");
        List<string> places = [categoryName, .. getExtraTypeNameListObjectByName(objectName) ?? []];
        foreach (var part in mainCharacterBaseInfo.characterObjectInfoList.Where(part => places.Contains(part.typeName)))
            if (!covered) Uncover(part);
            else if (part.elementObject != piece?.elementObject) Show(part, false);
        ShowAccessories();
    }

    /// <returns>The worn pieces that are in the way of another: none, a single one that can stay, or those that must come off with a "" at the end.</returns>
    public List<string> checkIfArmorPartCanBeEquippedOnSameBodyPart(string objectName)
    {
        string part = getArmorClothCategoryByName(objectName), worn = part == "" ? "" : getArmorClothPieceByName(part);
        if (worn == "") return [];

        if (useMultipleBodyPartsInfoList && multipleBodyPartsInfoList.Exists(together =>
            together.listEnabled && together.armorPartsAllowedTogetherList.Contains(objectName) && together.armorPartsAllowedTogetherList.Contains(worn)))
            return [worn];
        return [.. getArmorClothPieceListByCategoryName(part), ""];
    }

    /// <summary>The accessory stays chosen if a worn piece hides it.</summary>
    public void checkDisableAccessoryByNameAndCategory(string categoryName, string objectName)
    {
        var accessory = Accessories.LastOrDefault(a => a.Group.categoryName == categoryName && a.Accessory.Name == objectName).Accessory;
        if (accessory != null && !checkIfAccessoryCanRemainActive(accessory.typeName, categoryName)) Show(accessory, false);
    }

    /// <summary>Whether nothing that is worn hides accessories of this category on this part of the body.</summary>
    public bool checkIfAccessoryCanRemainActive(string typeName, string accessoryCategoryName) =>
        !WornPieces.Any(piece => piece.Hides(typeName, accessoryCategoryName))
        && !ChosenAccessories.Any(a => a.Group.categoryName != accessoryCategoryName && a.Accessory.Hides(typeName, accessoryCategoryName));

    public List<string> getExtraTypeNameListObjectByName(string objectName) =>
        Pieces.Concat(Accessories.Select(a => a.Accessory))
            .FirstOrDefault(element => element.useExtraTypeNameList && element.Name == objectName)?.extraTypeNameList;

    public SceneObject getMainCharacterBaseInfoObjectByTypeName(string typeName)
    {
        if (BasePart(typeName) is not { } part) return null;

        checkElementObjectInitialized(part);
        return part.elementObject;
    }

    public bool isObjectActiveOnMainCharacterBaseInfo(string typeName) => BasePart(typeName) is { IsSeen: true };

    characterObjectInfo BasePart(string typeName) => mainCharacterBaseInfo.characterObjectInfoList.Find(part => part.typeName == typeName);

    void CoverBy(characterObjectInfo piece)
    {
        foreach (var part in mainCharacterBaseInfo.characterObjectInfoList)
            if (piece.Covers(part.typeName) && part.elementObject != piece.elementObject) Show(part, false);
    }

    /// <summary>Shows a part of the body again, unless something that is worn still covers it.</summary>
    void Uncover(characterObjectInfo part)
    {
        if (!keepAllCharacterMeshesDisabledActive && !IsCovered(part.typeName)) Show(part, true);
    }

    bool IsCovered(string part) => WornPieces.Any(piece => piece.Covers(part)) || ChosenAccessories.Any(a => a.Accessory.CoversBesides(part));

    /// <summary>Shows what is chosen and not hidden by anything.</summary>
    void ShowAccessories()
    {
        foreach (var (group, accessory) in ChosenAccessories) Show(accessory, IsFree(group, accessory));
        foreach (var part in mainCharacterBaseInfo.characterObjectInfoList)
            if (ChosenAccessories.Any(a => a.Accessory.CoversBesides(part.typeName))) Show(part, false);
    }

    bool IsFree(characterObjectTypeInfo group, characterObjectInfo accessory)
    {
        if (keepAllCharacterMeshesDisabledActive) return false;

        // for a look at the face, what hides hair comes off as well
        bool isBared = headActiveTemporaly && objectsOnHeadList.Contains(group.Name);
        return isBared ? !accessory.disableAccesoriesSameTypeName : checkIfAccessoryCanRemainActive(accessory.typeName, group.categoryName);
    }

    public class multipleBodyPartsInfo
    {
        public string Name = "";
        public bool listEnabled;
        public List<string> armorPartsAllowedTogetherList = [];
    }
}
