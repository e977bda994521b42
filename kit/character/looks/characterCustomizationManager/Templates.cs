/*
 * Turns the options of a template into calls that set a shape, wear a piece or choose an
 * accessory. A full set strips the character once and then lets its options add up; otherwise each
 * piece or accessory option first clears its own category. Meant picks the elements that an option
 * is about, group by group.
 */
namespace Qorvel;

/// <summary>Whole looks, and single options of them.</summary>
public partial class characterCustomizationManager
{
    // what the options of a template call the three kinds
    public string objectCategoryName = "Object", blendShapesCategoryName = "BlendShapes", accessoriesCategoryName = "Accessories";

    /// <param name="isFullSet">Nothing stays of the present look.</param>
    public void setCustomizationFromTemplate(characterAspectCustomizationTemplate template, bool isFullSet)
    {
        if (template == null) return;

        if (isFullSet) resetAllCharacterObjectstoMainBaseModel();
        foreach (var kind in template.characterCustomizationTypeInfoList)
            foreach (var option in kind.characterCustomizationInfoList) setCustomizationFromOptionInfo(option, isFullSet);
    }

    public void setCustomizationFromOptionInfo(characterCustomizationInfo option, bool isFullSet)
    {
        // If the configurable names coincide, pieces go before accessories and accessories before
        // shapes.
        bool isPiece = option.typeName == objectCategoryName, isAccessory = !isPiece && option.typeName == accessoriesCategoryName;
        Log.If(showDebugPrint, option.Name);
        Log.If(showDebugPrint, $"isObjectCategory {isPiece} isAccessoriesCategory {isAccessory}");
        // The -1 means no slider, so the value is taken as a weight and kept within the shape's
        // limits.
        if (option.typeName == blendShapesCategoryName && !isPiece && !isAccessory)
            setBlendShapeValue(option.Name, option.floatValue, option.useRandomFloatValue, -1);
        if (!isPiece && !isAccessory) return;

        var groups = isPiece ? characterObjectTypeInfoList : characterAccessoriesTypeInfoList;
        if (!isFullSet) TakeOff(groups, option.categoryName, isPiece ? currentPiecesList : currentAccessoriesList);
        foreach (var group in groups)
        {
            // Drawn once for each group, so all elements picked from one group share the result.
            bool value = option.useRandomBoolValue ? Chance.Range(0, 2) == 0 : option.boolValue;
            if (option.useRandomBoolValue) Log.If(showDebugPrint, $"Random bool value is {value}");
            foreach (var element in Meant(option, group))
                if (isPiece) Wear(element, value);
                else Choose(group, element, value);
        }
    }

    static IEnumerable<characterObjectInfo> Meant(characterCustomizationInfo option, characterObjectTypeInfo group)
    {
        var all = group.characterObjectInfoList;
        // For a whole group or a random pick the option's name is that of the group; otherwise it
        // names an element in any group.
        if (option.multipleElements) return group.Name == option.Name ? all : [];
        if (!option.useRandomObjectFromCategoryName) return all.Where(element => element.Name == option.Name);
        return group.Name == option.Name && all.Count > 0 ? [Chance.Pick(all)] : [];
    }

    void Wear(characterObjectInfo piece, bool state)
    {
        // In first person the piece is only listed, and checkCameraViewToFirstOrThirdPerson shows
        // it on the way back.
        if (!state || !keepAllCharacterMeshesDisabledActive) Show(piece, state);
        checkCurrentPieceList(piece.Name, state);
        CoverBy(piece);
        ShowAccessories();
    }
}
