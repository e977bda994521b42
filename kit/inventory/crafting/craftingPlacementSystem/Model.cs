namespace Qorvel;

/// <summary>The model that shows where a thing would stand.</summary>
public partial class craftingPlacementSystem
{
    /// <summary>Metres from a place to join within which the thing takes it.</summary>
    const float JoinReach = .5f;
    /// <summary>Metres below the end of his reach at which he still finds ground.</summary>
    const float Below = 6;
    /// <summary>Metres by which it may touch what is beside it.</summary>
    const float Touch = .04f;
    /// <summary>How much of its foot has to stand on something, and metres by which the ground below it may rise and fall.</summary>
    const float Inside = .75f, Step = .12f;

    /// <summary>Metres above the surface.</summary>
    public float hitPointOffset;
    /// <summary>Degrees against what is level for the character.</summary>
    public float maxSurfaceAngleToPlaceObjects;
    public bool checkForObstacles = true;
    public int layerForObstacles;
    /// <summary>What the model is made of; its own materials when empty.</summary>
    public Material materialWhereItFits, materialWhereItDoesnt;

    [RunTime] public SceneObject currentObjectToPlaceMesh;
    /// <summary>Degrees.</summary>
    [RunTime] public float currentObjectRighRotation, currentObjectForwardRotation;
    [RunTime] public bool objectFits;
    /// <summary>What is below it may go, or be taken away, and would leave it in the air unless it is fastened to that.</summary>
    [RunTime] public bool groundMoves;

    string shown = "";
    Box size;
    Material look;

    /// <summary>Shows an object that may be placed next, if there is a model of it.</summary>
    internal void Show(string objectName)
    {
        Hide();
        if (mainCraftingSystem.getInventoryMeshByName(objectName) is not { } model || model == null)
        {
            Log.If(showDebugPrint, "object mesh not found");
            return;
        }
        shown = objectName;
        currentObjectToPlaceMesh = model.Clone();
        currentObjectToPlaceMesh.Active = true;
        foreach (var part in currentObjectToPlaceMesh.GetAllBelow<Collider>()) part.Enabled = false;
        currentObjectToPlaceMesh.Transform.SetPose(default, Quaternion.Identity);
        var parts = currentObjectToPlaceMesh.GetAllBelow<Renderer>();
        size = parts.Count > 0 ? parts.ConvertAll(part => part.Bounds).Aggregate((all, part) => all.With(part)) : Solid;
        Turn();
        PlaceModel();
    }

    void Hide()
    {
        currentObjectToPlaceMesh?.Destroy();
        currentObjectToPlaceMesh = null;
        shown = "";
        look = null;
        objectFits = false;
    }

    public void inputSelectNextObjectForPlacement() => selectNextOrPreviousObjectForPlacement(true);
    public void inputSelectPreviousObjectForPlacement() => selectNextOrPreviousObjectForPlacement(false);

    public void selectNextOrPreviousObjectForPlacement(bool next)
    {
        if (!placementActive || mainCraftingSystem is null) return;

        Hide();
        lastObjectTakenBackName = "";
        if (mainCraftingSystem.selectNextOrPreviousObjectForPlacement(next)) Show(mainCraftingSystem.mainCraftingUISystem.getCurrentObjectSelectedName());
    }

    public void inputRotateObjectToRightOrLeft(bool state)
    {
        if (currentObjectToPlaceMesh == null || Blueprint is { objectCanBeRotatedOnYAxis: false }) return;

        (currentObjectRighRotation, currentObjectForwardRotation) = (Quarter(currentObjectRighRotation, state), 0);
        Turn();
    }

    public void inputRotateObjectToUpOrDown(bool state)
    {
        if (currentObjectToPlaceMesh == null || Blueprint is { objectCanBeRotatedOnXAxis: false }) return;

        (currentObjectRighRotation, currentObjectForwardRotation) = (0, Quarter(currentObjectForwardRotation, state));
        Turn();
    }

    craftingBlueprintInfoTemplate Blueprint => mainCraftingSystem.mainCraftingUISystem?.BlueprintOf(shown);

    int Surfaces => Blueprint is { useCustomLayerMaskToPlaceObject: true } own ? own.customLayerMaskToPlaceObject : layerToPlaceObjects;

    /// <summary>A game without a window has no looks to measure.</summary>
    Box Solid => Blueprint?.objectToPlace?.GetAllBelow<BoxCollider>(inactiveToo: true).FindAll(part => !part.IsTrigger)
        .ConvertAll(part => new Box(part.Center - part.Size / 2, part.Center + part.Size / 2)) is { Count: > 0 } parts
        ? parts.Aggregate((all, part) => all.With(part)) : default;

    void Turn() => currentObjectToPlaceMesh.Transform.Angles = new(currentObjectForwardRotation, currentObjectRighRotation, 0);

    static float Quarter(float angle, bool on) => (angle + (on ? 90 : 270)) % 360;

    void PlaceModel()
    {
        if (currentObjectToPlaceMesh is not { } model) return;

        bool found = (LookAt(Surfaces, out var hit) || GroundAhead(out hit)) && (Join(hit) || Stand(hit));
        if (model.Active != found) model.Active = found;
        objectFits = found && !Blocked() && !HangsOver();
        groundMoves = found && (hit.SceneObject.GetAbove<Body>() != null || hit.SceneObject.GetAbove<Carrier>() != null);
        var wanted = objectFits && !groundMoves ? materialWhereItFits : materialWhereItDoesnt;
        if (wanted is null || wanted == look) return;

        look = wanted;
        foreach (var part in model.GetAllBelow<Renderer>()) part.Materials = [.. part.Materials.Select(_ => wanted)];
    }

    /// <summary>Whoever looks farther than he reaches puts it down as far away as he can.</summary>
    bool GroundAhead(out Hit hit)
    {
        hit = default;
        return Eyes is { } eyes && Physics.Ray(eyes.Position + eyes.Forward * maxRaycastDistance, -Vector3.UnitY, out hit, Below, Surfaces, triggers: false);
    }

    bool Stand(Hit hit)
    {
        var up = mainCraftingSystem.mainPlayerController?.getCurrentNormal() ?? Vector3.UnitY;
        if (Vector3.Angle(hit.Normal, up) > maxSurfaceAngleToPlaceObjects) return false;

        currentObjectToPlaceMesh.Transform.Position = hit.Point + hit.Normal * hitPointOffset + (Blueprint?.objectToPlacePositionOffset ?? default);
        Turn();
        return true;
    }

    /// <summary>Near another thing that was placed it takes the place beside that.</summary>
    bool Join(Hit hit)
    {
        if (hit.SceneObject.GetAbove<craftedObjectPlacedHelper>() is not { placesToJoin.Count: > 0 } neighbor) return false;

        var nearest = neighbor.placesToJoin.MinBy(place => Vector3.DistanceSquared(place.Position, hit.Point));
        if (Vector3.Distance(nearest.Position, hit.Point) > JoinReach) return false;

        currentObjectToPlaceMesh.Transform.SetPose(nearest.Position, nearest.Rotation);
        return true;
    }

    /// <summary>Three of its corners need something below them. What is fastened to a wall has that beside it.</summary>
    bool HangsOver()
    {
        var place = currentObjectToPlaceMesh.Transform;
        if (!checkForObstacles || size == default || place.Up.Y < .9f) return false;

        int held = 0;
        foreach (int right in (int[])[-1, 1])
            foreach (int ahead in (int[])[-1, 1])
            {
                var corner = place.ToWorldPoint(size.Center + size.Size / 2 * new Vector3(right * Inside, -1, ahead * Inside));
                if (Physics.Ray(corner + Vector3.UnitY * Step, -Vector3.UnitY, Step * 2, layerForObstacles, triggers: false)) held++;
            }
        return held < 3;
    }

    /// <summary>Nothing is put into walls, things or people.</summary>
    bool Blocked()
    {
        if (!checkForObstacles || size == default) return false;

        var place = currentObjectToPlaceMesh.Transform;
        return Physics.TouchesBox(place.Position + Vector3.Transform(size.Center, place.Rotation), Vector3.Max(size.Size / 2 - new Vector3(Touch), new(.01f)),
            place.Rotation, layerForObstacles, triggers: false);
    }
}
