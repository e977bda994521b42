/*
 * Switches the objects of pieces, accessories and body parts on and off and keeps the two lists of
 * names in step. The lists say what is worn or chosen, the objects only what is seen, so a name
 * can be listed while its object is hidden. Every switch goes through Show, which also makes an
 * element from its template when it is first needed. Names are taken off the lists before Uncover
 * runs, because it asks those lists whether something else still covers the part.
 */
namespace Qorvel;

/// <summary>Elements are put on, taken off and made.</summary>
public partial class characterCustomizationManager
{
    /// <summary>Puts a piece or an accessory on or takes it off.</summary>
    /// <param name="disableOtherObjects">All of the given category comes off first.</param>
    /// <param name="equippingObject">The inventory says so: the piece counts as worn even if it was seen already.</param>
    /// <returns>Whether there is one of that name.</returns>
    public bool setObjectState(bool boolValue, string objectName, bool disableOtherObjects, string categoryOfObjectsToDisable, bool equippingObject)
    {
        Log.If(showDebugPrint, $"sending toggle value {objectName} {boolValue} {disableOtherObjects} {categoryOfObjectsToDisable}");
        if (disableOtherObjects)
        {
            TakeOff(characterObjectTypeInfoList, categoryOfObjectsToDisable, currentPiecesList);
            TakeOff(characterAccessoriesTypeInfoList, categoryOfObjectsToDisable, currentAccessoriesList);
        }

        var pieces = Pieces.Where(piece => piece.Name == objectName).ToList();
        // A piece that is put on gets listed if Show changed something, if the inventory equips
        // it, or if first person keeps all meshes off, in which case Show isn't called. Taking off
        // always removes the name. The body below isn't touched here; checkEquippedStateOnObject
        // sees to that.
        foreach (var piece in pieces)
            if (keepAllCharacterMeshesDisabledActive || Show(piece, boolValue) || equippingObject || !boolValue) checkCurrentPieceList(objectName, boolValue);
        if (pieces.Count > 0) return true;

        // Reached only when no piece has the name, so a piece goes before an accessory that is
        // called the same.
        var accessories = Accessories.Where(a => a.Accessory.Name == objectName).ToList();
        foreach (var (group, accessory) in accessories) Choose(group, accessory, boolValue);
        return accessories.Count > 0;
    }

    /// <summary>Back to the bare body.</summary>
    public void resetAllCharacterObjectstoMainBaseModel()
    {
        // Taking the pieces off doesn't uncover the body below them, so the last call has to show
        // all its parts.
        disableAndClearAccessoriesList();
        disableAndClearAllCharacterObjectList();
        setMainCharacterBaseInfoFullActiveState(true);
    }

    public void disableAndClearAccessoriesList()
    {
        // The query reads the list that Choose shortens. Without the copy, the second of two
        // accessories with one name would be skipped, as its name is gone by then.
        foreach (var (group, accessory) in ChosenAccessories.ToList()) Choose(group, accessory, false);
        // Drops names too that match no accessory, which the loop can't find.
        currentAccessoriesList.Clear();
    }

    public void disableAndClearAllCharacterObjectList()
    {
        foreach (var piece in WornPieces.ToList())
        {
            Show(piece, false);
            checkCurrentPieceList(piece.Name, false);
        }
    }

    public void setMainCharacterBaseInfoFullActiveState(bool state)
    {
        foreach (var part in mainCharacterBaseInfo.characterObjectInfoList) Show(part, state);
    }

    public void checkCurrentPieceList(string name, bool add) => Note(currentPiecesList, name, add);
    public void checkCurrentAccessoriesList(string name, bool add) => Note(currentAccessoriesList, name, add);

    /// <summary>Makes what is made from a template, once the character is known.</summary>
    public void checkElementObjectInitialized(characterObjectInfo element)
    {
        // An element is made once; while the character is unknown or has no place for it, the next
        // call tries again.
        if (!element.spawnElementObject || element.objectInstantiated || element.objectToSpawn == null || characterTransform == null) return;

        var place = Qorvel_Utils.getMountPointTransformByName(element.objectMountPointName, characterTransform) ?? mainAnimator?.GetBone(element.humanBodyBone);
        if (place == null) return;

        var made = element.elementObject = element.objectToSpawn.Clone(place);
        made.Transform.LocalPosition = element.useCustomSpawnPositionRotation ? element.customSpawnPosition : default;
        made.Transform.LocalAngles = element.useCustomSpawnPositionRotation ? element.customSpawnRotation : default;
        // Starts switched off, so that Show finds a change to make and reports it.
        made.Active = false;
        element.objectInstantiated = true;
    }

    /// <summary>All of a category comes off, and the body below it is bare again.</summary>
    void TakeOff(List<characterObjectTypeInfo> groups, string category, List<string> worn)
    {
        // The single | runs both sides: a worn element that is hidden must lose its name as well.
        // Which list was passed tells pieces from accessories.
        foreach (var element in groups.Where(group => group.categoryName == category).SelectMany(group => group.characterObjectInfoList))
            if (Show(element, false) | worn.Remove(element.Name)) Uncover(element, isPiece: worn == currentPiecesList);
        ShowAccessories();
    }

    void Choose(characterObjectTypeInfo group, characterObjectInfo accessory, bool state)
    {
        // Chosen but not free, it stays hidden and is listed all the same, so ShowAccessories can
        // bring it back later.
        Show(accessory, state && IsFree(group, accessory));
        checkCurrentAccessoriesList(accessory.Name, state);
        if (!state) Uncover(accessory, isPiece: false);
        ShowAccessories();
    }

    /// <summary>
    /// A piece bares its own part of the body and its extra ones, an accessory only the extra ones.
    /// </summary>
    void Uncover(characterObjectInfo element, bool isPiece)
    {
        foreach (var part in mainCharacterBaseInfo.characterObjectInfoList)
            if (isPiece ? element.Covers(part.typeName) : element.CoversBesides(part.typeName)) Uncover(part);
    }

    /// <returns>Whether that changed anything.</returns>
    bool Show(characterObjectInfo element, bool state)
    {
        if (state) checkElementObjectInitialized(element);
        if (element.elementObject == null || element.IsSeen == state) return false;

        element.elementObject.Active = state;
        return true;
    }

    static void Note(List<string> names, string name, bool add)
    {
        if (!add) names.Remove(name);
        else if (!names.Contains(name)) names.Add(name);
    }
}
