namespace Qorvel;

/// <summary>Which building and which floor it shows.</summary>
public partial class mapSystem
{
    /// <summary>Metres by which another floor has to be nearer, so that it doesn't flicker on the stairs.</summary>
    const float Step = .5f;

    /// <summary>The floor follows the player's height; else doors and stairs tell.</summary>
    public bool getClosestFloorToPlayerByDistance;

    [RunTime] public int currentBuildingIndex, currentFloorIndex, currentFloorNumber, currentMapPartIndex, previousBuildingIndex;
    [RunTime] public string currentBuildingName = "";

    public List<mapCreator.floorInfo> floors => mapCreatorManager?.buildingList.ElementAtOrDefault(currentBuildingIndex)?.buildingFloorsList ?? [];

    /// <returns>-1 without any.</returns>
    public int getClosestFloorToPlayer() => NearestFloor(Player.Position.Y);

    public void updateCurrentBuilding(int buildingIndex)
    {
        if (mapCreatorManager?.buildingList.ElementAtOrDefault(buildingIndex) is not { } building)
        {
            if (showWarningMessages) Log.Warning("WARNING: building index doesn't exist in the list, make sure the map system is configured correctly");
            return;
        }
        (currentBuildingIndex, currentBuildingName) = (buildingIndex, building.Name);
        mapCreatorManager.setCurrentBuildingByBuildingIndex(buildingIndex);
        currentFloorIndex = Math.Max(0, getClosestFloorToPlayer());
        updateCurrentFloorNumber();
    }

    public void updateCurrentFloorNumber()
    {
        if (floors.ElementAtOrDefault(currentFloorIndex) is not { } floor) return;

        currentFloorNumber = floor.floorNumber;
        if (mapViewIn2dActive) mapCreatorManager.setCurrentFloorByFloorIndex(currentBuildingIndex, currentFloorIndex);
        mainMapUISystem?.setCurrentFloorNumberText($"{currentFloorNumber}");
        mainMapUISystem?.setCurrentMapZoneText($"{currentBuildingName.ToUpperInvariant()} - {floor.Name.ToUpperInvariant()}");
        playerMapObjectInformation?.setNewBuildingAndFloorIndex(currentBuildingIndex, currentFloorIndex);
        foreach (var icon in mapObjects)
            if (icon.mapObject != null) icon.mapObject.Get<mapObjectInformation>()?.checkEventOnChangeFloor(currentBuildingIndex, currentFloorIndex);
    }

    public void checkNextFloor() => Leaf(1);
    public void checkPrevoiusFloor() => Leaf(-1);
    public void inputNextFloor() => Leaf(1);
    public void inputPreviousFloor() => Leaf(-1);
    public void checkNextBuilding() => Visit(currentBuildingIndex + 1);
    public void checkPrevoiusBuilding() => Visit(currentBuildingIndex - 1);

    /// <summary>The player has gone there.</summary>
    internal void GoTo(int building, int floor)
    {
        if (mapOpened) return;

        if (building != currentBuildingIndex) updateCurrentBuilding(building);
        currentFloorIndex = floor;
        updateCurrentFloorNumber();
    }

    void FollowFloor()
    {
        if (mapOpened || !getClosestFloorToPlayerByDistance || getClosestFloorToPlayer() is not (>= 0 and var nearest) || nearest == currentFloorIndex) return;

        float height = Player.Position.Y;
        if (floors.ElementAtOrDefault(currentFloorIndex) is { } now && Away(now, height) - Away(floors[nearest], height) < Step) return;

        currentFloorIndex = nearest;
        updateCurrentFloorNumber();
    }

    void Leaf(int by)
    {
        if (!mapOpened || !mapViewIn2dActive || floors.ElementAtOrDefault(currentFloorIndex + by) is null) return;

        currentFloorIndex += by;
        updateCurrentFloorNumber();
    }

    void Visit(int building)
    {
        if (!mapOpened || mapCreatorManager.buildingList.ElementAtOrDefault(building) is not { } next) return;

        if (!mapViewIn2dActive) mapCreatorManager.enableOrDisabled3dMap(false, currentBuildingIndex);
        updateCurrentBuilding(building);
        if (!mapViewIn2dActive) mapCreatorManager.enableOrDisabled3dMap(true, building);
        if (next.cameraPositionOnMapMenu != null) center = next.cameraPositionOnMapMenu.Position;
    }

    int NearestFloor(float height)
    {
        int nearest = -1;
        for (int i = 0; i < floors.Count; i++)
            if (floors[i].floor != null && (nearest < 0 || Away(floors[i], height) < Away(floors[nearest], height))) nearest = i;
        return nearest;
    }

    static float Away(mapCreator.floorInfo floor, float height) =>
        floor.floor == null ? float.PositiveInfinity : MathF.Abs(floor.floor.Transform.Position.Y - height);
}
