namespace Qorvel;

/// <summary>Makes the thing where its model stands, or puts it back into the bag.</summary>
public partial class craftingPlacementSystem
{
    /// <summary>Degrees.</summary>
    const float Beside = 14;

    /// <summary>Told when he wants to place a thing where there is no room.</summary>
    public EventList eventOnObjectDoesntFit = new();
    /// <summary>Told when he has placed the last of them.</summary>
    public EventList eventOnNothingLeftToPlace = new();
    /// <summary>Told when he wants to take away what carries another thing.</summary>
    public EventList eventOnObjectIsStoodOn = new();

    /// <summary>What the next confirmation shows again.</summary>
    [RunTime] public string lastObjectTakenBackName = "";

    public bool objectTakenBack => lastObjectTakenBackName != "";

    public void inputConfirmToPlaceObject() => Confirm(attach: false);
    /// <summary>Fastens it to what it stands on, so that it goes with it.</summary>
    public void inputConfirmToAttachObjectToSurfaceDetected() => Confirm(attach: true);

    public void inputConfirmToTakeObjectBackToInventory()
    {
        if (!placementActive || PlacedAhead(currentObjectToPlaceMesh != null ? Surfaces : layerToTakeObjectsBack) is not
            { objectCanBeTakenBackToInventoryEnabled: true, objectPlaced: true } placed) return;
        if (Scenes.FindAll<craftedObjectPlacedHelper>().Exists(placed.Carries))
        {
            eventOnObjectIsStoodOn.Call();
            return;
        }

        placed.objectPlaced = false;
        placed.checkEventsOnStateChange(false);
        placed.checkEventsOnStateChangeWithPlayer(false, SceneObject);
        placed.checkStateOnTakeObjectBack();
        mainCraftingSystem.giveInventoryObjectToCharacter(placed.getObjectName(), 1);
        lastObjectTakenBackName = placed.getObjectName();
        placed.getObject().Destroy();
    }

    /// <summary>What he looks at, or what is nearest to that: small things are hard to meet from afar.</summary>
    craftedObjectPlacedHelper PlacedAhead(int layers)
    {
        if ((LookAt(layers, out var hit) || GroundAhead(out hit)) && (hit.SceneObject.GetAbove<craftedObjectPlacedHelper>()
            ?? applyDamage.getCharacterOrVehicle(hit.SceneObject)?.Get<craftedObjectPlacedHelper>()) is { } met) return met;
        if (Eyes is not { } eyes) return null;

        craftedObjectPlacedHelper nearest = null;
        float least = Beside;
        foreach (var placed in Scenes.FindAll<craftedObjectPlacedHelper>())
        {
            var way = placed.getObject().Transform.Position - eyes.Position;
            // from his feet: the eyes that see him from behind are some metres farther away
            if (placed.objectPlaced && Layers.Has(layers, placed.getObject().Layer)
                && Vector3.Distance(placed.getObject().Transform.Position, Transform.Position) < maxRaycastDistance
                && Vector3.Angle(way, eyes.Forward) is var off && off < least) (nearest, least) = (placed, off);
        }
        return nearest;
    }

    void Confirm(bool attach)
    {
        if (!placementActive) return;

        // what he has just taken back is shown first, also instead of another thing
        string takenBack = lastObjectTakenBackName;
        lastObjectTakenBackName = "";
        if (takenBack != "" && (currentObjectToPlaceMesh == null || shown != takenBack))
        {
            Show(takenBack);
            return;
        }
        if (currentObjectToPlaceMesh == null) return;

        Hit? holds = attach && LookAt(Blueprint?.layerMaskToAttachObject ?? 0, out var surface) ? surface : null;
        if (!objectFits || groundMoves && holds is null) eventOnObjectDoesntFit.Call();
        else if (ShutsIn) eventOnObjectShutsIn.Call();
        else Place(holds);
    }

    /// <param name="holds">What it is fastened to.</param>
    void Place(Hit? holds)
    {
        if (Blueprint?.objectToPlace is not { IsDestroyed: false } template || !mainCraftingSystem.removeObjectAmountFromInventoryByName(shown, 1)) return;

        var model = currentObjectToPlaceMesh.Transform;
        var placed = craftedObjectPlacedHelper.Make(template, shown, model.Position, model.Rotation);
        placed.checkEventsOnStateChange(true);
        placed.checkEventsOnStateChangeWithPlayer(true, SceneObject);
        placed.setObjectPlacedState(true);
        var made = placed.getObject();
        if (holds is { } surface) Fasten(made, surface);

        string name = shown;
        Hide();
        if (disablePlacementModeOnObjectPlaced) mainCraftingSystem.setPlacementActiveState(false);
        else if (mainCraftingSystem.getInventoryObjectAmountByName(name) > 0) Show(name);
        else
        {
            if (mainCraftingSystem.placementActiveStatExternallyActive) selectNextOrPreviousObjectForPlacement(true);
            if (currentObjectToPlaceMesh == null) eventOnNothingLeftToPlace.Call();
        }
    }

    static void Fasten(SceneObject made, Hit surface)
    {
        if (!applyDamage.setObjectParentOnDetectedSurface(made.Transform, true, surface.SceneObject, true))
        {
            made.Transform.SetParent(surface.Transform);
            if (made.Get<Collider>() is { } own) Physics.Ignore(own, surface.Collider);
        }
        made.Get<Body>()?.IsKinematic = true;
    }
}
