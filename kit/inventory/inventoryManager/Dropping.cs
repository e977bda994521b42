namespace Qorvel;

/// <summary>Puts things down, or throws them away.</summary>
public partial class inventoryManager
{
    /// <summary>A full quiver doesn't become a hundred things.</summary>
    const int MostThings = 20;

    /// <summary>For objects without a template of their own.</summary>
    public SceneObject emptyInventoryPrefab;
    /// <summary>One thing on the ground for all units, instead of one for each, as far as they aren't too many.</summary>
    public bool setTotalAmountWhenDropObject;
    /// <summary>Metres over which several things are scattered.</summary>
    public float maxRadiusToInstantiate = 1;
    /// <summary>What is left of a stack is filled up from another one.</summary>
    public bool combineElementsAtDrop;
    /// <summary>An object that never runs out leaves its slot when it is dropped.</summary>
    public bool dropSingleObjectOnInfiniteAmount = true;

    [RunTime] public SceneObject lastObjectDropped;

    /// <summary>The menu's drop button: the first press asks how many, the second one drops them.</summary>
    public void dropCurrentObject(Pane menuPosition)
    {
        if (currentInventoryObject is { canBeDropped: false } || AsksHowMany(menuPosition)) return;

        dropCurrentObject(true);
        disableNumberOfObjectsToUseMenu();
    }

    /// <param name="instantiateInventoryObjectPrefab">Otherwise the units are gone.</param>
    public void dropCurrentObject(bool instantiateInventoryObjectPrefab) =>
        Drop(currentInventoryObject, numberOfObjectsToUse, instantiateInventoryObjectPrefab, onlyModel: false);
    public void dropAllUnitsObjectAtOnce() => Drop(currentInventoryObject, int.MaxValue, intoWorld: true, onlyModel: false);

    public void discardCurrentObject()
    {
        if (currentInventoryObject is { canBeDiscarded: true } slot) Drop(slot, int.MaxValue, intoWorld: false, onlyModel: false);
    }

    public void dropObjectByName(string equipName, int amount, bool instantiateInventoryObjectPrefab, bool dropOnlyObjectMesh, bool avoidDropIfEquipped) =>
        Drop(inventoryList.Find(slot => slot.canBeDropped && slot.Name == equipName && !(avoidDropIfEquipped && slot.isEquipped)), amount,
            instantiateInventoryObjectPrefab, dropOnlyObjectMesh);

    public void dropEquipByName(string equipName, int amount, bool instantiateInventoryObjectPrefab, bool dropOnlyObjectMesh) =>
        Drop(inventoryList.FindLast(slot => slot is { canBeEquiped: true, isEquipped: true } && slot.Name == equipName), amount,
            instantiateInventoryObjectPrefab, dropOnlyObjectMesh);

    /// <summary>Takes something out to carry it in the hands.</summary>
    public void carryPhysicalObjectFromInventory()
    {
        if (!isCurrentObjectNotNull()) return;

        lastObjectDropped = null;
        dropAllUnitsObjectAtOnce();
        if (inventoryOpened) openOrCloseInventory(false);
        lastObjectDropped?.GetBelow<inventoryObject>(inactiveToo: true)?.carryPhysicalObjectFromInventory(Character);
    }

    public SceneObject getLastObjectDropped() => lastObjectDropped;
    public void checkObjectDroppedEvent(SceneObject currentObjectDropped) =>
        currentObjectDropped?.GetBelow<inventoryObject>(inactiveToo: true)?.eventOnDropObjectNewBehaviour(Character);

    public void dropAllInventory() => DropAll(intoWorld: true);
    public void removeAllInventoryWithoutDrops() => DropAll(intoWorld: false);

    void DropAll(bool intoWorld)
    {
        foreach (var slot in inventoryList.ToArray()) Drop(slot, int.MaxValue, intoWorld, onlyModel: false);
    }

    void Drop(inventoryInfo slot, int amount, bool intoWorld, bool onlyModel)
    {
        if (slot is not { amount: > 0 } || amount < 1) return;

        var template = onlyModel ? slot.inventoryGameObject
            : (slot.useCustomObjectToDrop ? slot.customObjectToDrop : getInventoryPrefab(slot.inventoryGameObject)) ?? emptyInventoryPrefab;
        if (intoWorld && template == null)
        {
            Log.Warning($"WARNING: {slot.Name} can't be dropped, it has no object to lie on the ground");
            return;
        }

        // only what never runs out gives more than there is
        int units = slot.infiniteAmount && amount < int.MaxValue ? amount : Math.Min(amount, slot.amount);
        slot.amount -= units;
        TakeOverWear(slot);
        if (intoWorld) PutDown(template, slot, units, onlyModel);
        if (slot.infiniteAmount && slot.amount < 1) slot.amount = dropSingleObjectOnInfiniteAmount ? 0 : 1;
        if (slot.amount < 1)
        {
            if (slot.isEquipped) PutAway(slot);
            Empty(slot);
        }
        else if (combineElementsAtDrop && !infiniteAmountPerSlot) FillUp(slot);
        Changed();
    }

    void PutDown(SceneObject template, inventoryInfo slot, int units, bool onlyModel)
    {
        for (int things = setTotalAmountWhenDropObject ? 1 : Math.Min(units, MostThings), left = units; things > 0; things--)
        {
            int share = left / things;
            left -= share;
            var thing = template.Clone(PlaceAhead(slot, isScattered: units > 1), Quaternion.Identity);
            lastObjectDropped = thing;
            if (!onlyModel && thing.GetBelow<inventoryObject>(inactiveToo: true) is { } bearer)
            {
                inventoryListManager.Describe(thing, slot, share);
                if (checkDurabilityOnObjectEnabled && slot.useDurability)
                    thing.Get<pickUpObject>()?.setDurabilityInfo(true, slot.durabilityAmount, slot.maxDurabilityAmount);
                bearer.eventOnDropObjectNewBehaviour(Character);
            }
            else
            {
                if (thing.Get<Body>() is null) thing.Add<Body>();
                if (onlyModel) weaponsManager?.setWeaponPartLayerFromCameraView(thing, false);
            }
        }
    }

    /// <summary>A step ahead, but on this side of a wall.</summary>
    Vector3 PlaceAhead(inventoryInfo slot, bool isScattered)
    {
        var body = Character.Transform;
        var offset = isScattered || slot.dropObjectOffset == default ? new(0, 1, 1) : slot.dropObjectOffset;
        var from = body.Position + body.Up;
        var to = body.Position + body.Right * offset.X + body.Up * offset.Y + body.Forward * offset.Z;
        if (isScattered) to += Chance.InSphere * maxRadiusToInstantiate;
        return BeforeWalls(body, from, to);
    }

    /// <summary>The place itself, or one on the way there that somebody can reach.</summary>
    internal static Vector3 BeforeWalls(Transform body, Vector3 from, Vector3 to)
    {
        List<Hit> hits = [];
        Physics.LineAll(from, to, hits, triggers: false);
        int wall = hits.FindIndex(hit => !hit.Collider.Transform.IsBelow(body));
        return wall < 0 ? to : Vector3.Lerp(from, hits[wall].Point, .8f);
    }

    void FillUp(inventoryInfo slot)
    {
        int at = inventoryList.IndexOf(slot), space = LimitOf(slot) - slot.amount;
        var others = inventoryList.FindAll(other => other != slot && other is { amount: > 0, isEquipped: false } && other.Name == slot.Name);
        var donor = others.Find(other => inventoryList.IndexOf(other) > at && other.amount < LimitOf(other))
            ?? others.FindLast(other => inventoryList.IndexOf(other) > at);
        if (donor is null || space < 1) return;

        int moved = Math.Min(space, donor.amount);
        donor.amount -= moved;
        slot.amount += moved;
        if (donor.amount < 1) Empty(donor);
    }

    /// <summary>Makes an empty slot of it.</summary>
    void Empty(inventoryInfo slot)
    {
        slot.resetInventoryInfo();
        updateAmount(slot, 0);
        if (slot == currentInventoryObject) ChooseNothing();
    }

    /// <summary>Something has left the inventory: whoever shows or counts it hears of it.</summary>
    void Changed()
    {
        Tidy();
        resetAndDisableNumberOfObjectsToUseMenu();
        currentUseInventoryObject?.selectObjectOnInventory();
        eventOnClickInventoryChange.Call();
        eventOnInventoryListChange.Call();
        checkIfWeaponUseAmmoFromInventory();
        Quick?.updateAllQuickAccessSlotsAmount();
    }
}
