/*
 * Keeps two places apart: where the player is (previousBuildingIndex, previousCurrentFloorIndex)
 * and what the map shows (currentBuildingIndex, currentFloorIndex). GoTo records the first and,
 * unless he is leafing, has ShowWhereHeIs carry it over to the second. Leaf and Visit move the
 * second alone and set leafs, which keeps the view from following him until ShowWhereHeIs clears
 * it. Changes of the view end in updateCurrentFloorNumber, which brings the texts, the 2D floor
 * and the map objects up to date.
 */
namespace Qorvel;

/// <summary>Where its player is, and which building and floor it shows: his own, until he leafs through the others.</summary>
public partial class mapSystem
{
    /// <summary>Metres by which another floor has to be nearer, so that it doesn't flicker on the stairs.</summary>
    const float Step = .5f;

    const float LooksEvery = .2f;

    /// <summary>The floor follows the player's height; else doors and stairs tell.</summary>
    public bool getClosestFloorToPlayerByDistance;
    /// <summary>Rooms are found as he is there, on foot or not; else by what they have for it.</summary>
    public bool findsMapPartsByPlace;

    /// <summary>He begins in the building and on the floor named here; else in the map's own first one, and where his height says.</summary>
    public bool changeFloorWithTriggers = true;
    public string currentBuildingName = "";
    /// <summary>
    /// The number a floor bears, not its place in the list. It names the first floor for
    /// GoToFirstFloor and is afterwards overwritten with that of the floor shown.
    /// </summary>
    public int currentFloorNumber;

    [RunTime] public int currentBuildingIndex, currentFloorIndex, currentMapPartIndex;
    /// <summary>Where he is, whatever he looks at.</summary>
    [RunTime] public int previousBuildingIndex, previousCurrentFloorIndex;

    bool leafs;
    float nextLook;

    public List<mapCreator.floorInfo> floors => FloorsOf(currentBuildingIndex);

    /// <summary>It shows the floor on which he is.</summary>
    public bool ShowsHim => (currentBuildingIndex, currentFloorIndex) == (previousBuildingIndex, previousCurrentFloorIndex);

    /// <returns>-1 without any.</returns>
    public int getClosestFloorToPlayer() => NearestFloor(currentBuildingIndex, Player.Position.Y);

    /// <summary>
    /// An index outside the list changes nothing. The floor is picked by the player's height even
    /// in a building he isn't in, so a caller that knows better sets currentFloorIndex afterwards,
    /// as ShowWhereHeIs does.
    /// </summary>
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
        if (floors.ElementAtOrDefault(currentFloorIndex) is not { } floor)
        {
            if (showWarningMessages)
                Log.Warning("WARNING: The system is trying to access to a floor index too high to the current building, "
                    + "make sure the triggers to change floor and building are placed properly.");
            return;
        }
        currentFloorNumber = floor.floorNumber;
        if (mapViewIn2dActive) mapCreatorManager.setCurrentFloorByFloorIndex(currentBuildingIndex, currentFloorIndex);
        mainMapUISystem?.setCurrentFloorNumberText($"{currentFloorNumber}");
        mainMapUISystem?.setCurrentMapZoneText($"{currentBuildingName.ToUpperInvariant()} - {floor.Name.ToUpperInvariant()}");
        // Entries whose object is gone may still be in the list. What is called here must not add
        // or remove icons, since that would break off the loop with an exception.
        foreach (var icon in mapObjects)
            if (icon.mapObject != null) icon.mapObject.Get<mapObjectInformation>()?.checkEventOnChangeFloor(currentBuildingIndex, currentFloorIndex);
    }

    public void checkNextFloor() => Leaf(1);
    public void checkPrevoiusFloor() => Leaf(-1);
    public void inputNextFloor() => Leaf(1);
    public void inputPreviousFloor() => Leaf(-1);
    public void checkNextBuilding() => Visit(currentBuildingIndex + 1);
    public void checkPrevoiusBuilding() => Visit(currentBuildingIndex - 1);

    void GoToFirstFloor()
    {
        int named = changeFloorWithTriggers && currentBuildingName != "" ? mapCreatorManager.getBuldingIndexByName(currentBuildingName) : -1;
        if (named < 0 && changeFloorWithTriggers && currentBuildingName != "" && showWarningMessages)
            Log.Warning($"WARNING: Building with name {currentBuildingName} not found, make sure it is correctly configured on map creator");
        // Turns a floor's number into its index: with floors numbered -1, 0 and 1, a
        // currentFloorNumber of 1 gives 2. An unknown number gives -1, and GoTo then goes by
        // height.
        int floor = named < 0 ? -1 : FloorsOf(named).FindIndex(plan => plan.floorNumber == currentFloorNumber);
        // Emptied so that ShowWhereHeIs sets up the building even if its index equals the one
        // already held, as with 0 at the start.
        currentBuildingName = "";
        GoTo(named >= 0 ? named : Math.Max(0, mapCreatorManager.buildingList.FindIndex(building => building.isCurrentMap)), floor);
    }

    /// <summary>The player has gone there; without a floor onto the one that is nearest to his height.</summary>
    internal void GoTo(int building, int floor = -1)
    {
        if (floor < 0) floor = Math.Max(0, NearestFloor(building, Player.Position.Y));
        (previousBuildingIndex, previousCurrentFloorIndex) = (building, floor);
        playerMapObjectInformation?.setNewBuildingAndFloorIndex(building, floor);
        if (!leafs) ShowWhereHeIs();
    }

    void ShowWhereHeIs()
    {
        leafs = false;
        if (currentBuildingIndex != previousBuildingIndex || currentBuildingName == "")
        {
            // The 3D map of the old building goes off while currentBuildingIndex still points to
            // it; the new one comes on after the change.
            if (!mapViewIn2dActive) mapCreatorManager.enableOrDisabled3dMap(false, currentBuildingIndex);
            updateCurrentBuilding(previousBuildingIndex);
            if (!mapViewIn2dActive) mapCreatorManager.enableOrDisabled3dMap(true, currentBuildingIndex);
        }
        currentFloorIndex = previousCurrentFloorIndex;
        updateCurrentFloorNumber();
    }

    void FollowFloor()
    {
        if (!getClosestFloorToPlayerByDistance) return;

        var (own, height) = (FloorsOf(previousBuildingIndex), Player.Position.Y);
        int nearest = NearestFloor(previousBuildingIndex, height);
        // The other floor has to be nearer by Step. With floors at 0 and 3, at height 1.7 the
        // distances are 1.7 and 1.3, and he stays on the lower; at 1.8 they are 1.8 and 1.2, and
        // he changes. A present floor without an object is infinitely far, so it is left at once.
        if (nearest < 0 || nearest == previousCurrentFloorIndex
            || own.ElementAtOrDefault(previousCurrentFloorIndex) is { } now && Away(now, height) - Away(own[nearest], height) < Step) return;

        GoTo(previousBuildingIndex, nearest);
    }

    void FollowPart()
    {
        if (!findsMapPartsByPlace || Time.RealNow < nextLook) return;

        nextLook = Time.RealNow + LooksEvery;
        var rooms = mapCreatorManager.FloorAt(previousBuildingIndex, previousCurrentFloorIndex)?.mapTileBuilderList;
        // The first room that covers his place wins, and it is entered anew at each look while he
        // stays there.
        rooms?.Find(room => room is { IsDestroyed: false } && room.Covers(Player.Position))?.Enter(Player.SceneObject);
    }

    void Leaf(int by)
    {
        // Past either end of the list nothing happens: an index of -1 finds no entry either and
        // needs no check of its own.
        if (!mapOpened || !mapViewIn2dActive || floors.ElementAtOrDefault(currentFloorIndex + by) is null) return;

        leafs = true;
        currentFloorIndex += by;
        updateCurrentFloorNumber();
    }

    void Visit(int building)
    {
        if (!mapOpened || mapCreatorManager.buildingList.ElementAtOrDefault(building) is not { } next) return;

        leafs = true;
        if (!mapViewIn2dActive) mapCreatorManager.enableOrDisabled3dMap(false, currentBuildingIndex);
        updateCurrentBuilding(building);
        if (!mapViewIn2dActive) mapCreatorManager.enableOrDisabled3dMap(true, building);
        if (next.cameraPositionOnMapMenu != null) centerGoal = next.cameraPositionOnMapMenu.Position;
    }

    List<mapCreator.floorInfo> FloorsOf(int building) => mapCreatorManager?.buildingList.ElementAtOrDefault(building)?.buildingFloorsList ?? [];

    /// <summary>
    /// Floors without an object are passed over, and of two equally near the earlier wins: floors
    /// at 0, 3 and 6 with a height of 4.5 give index 1.
    /// </summary>
    int NearestFloor(int building, float height)
    {
        var all = FloorsOf(building);
        int nearest = -1;
        for (int i = 0; i < all.Count; i++)
            if (all[i].floor != null && (nearest < 0 || Away(all[i], height) < Away(all[nearest], height))) nearest = i;
        return nearest;
    }

    static float Away(mapCreator.floorInfo floor, float height) =>
        floor.floor == null ? float.PositiveInfinity : MathF.Abs(floor.floor.Transform.Position.Y - height);
}
