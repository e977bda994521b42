/*
 * Brings marks and players' maps together, whichever comes first: a new mark is kept and sent to
 * the maps it is meant for, and a newly entered map is given the marks kept so far. Later changes
 * to an icon go to all the maps listed, a change of place only to one player's. changeCurrentFloor
 * and the changeCurrentBuilding that takes an object read that player from currentPlayerDetected,
 * so getPlayerGameObject has to be called before them.
 */
namespace Qorvel;

/// <summary>Tells every player's map what there is to be marked, and where its player goes.</summary>
public partial class mapCreator
{
    [RunTime] public List<mapSystemInfo> mapSystemInfoList = [];
    /// <summary>Whoever walked into another building or onto another floor last.</summary>
    [RunTime] public SceneObject currentPlayerDetected;
    [RunTime] public int lastMapObjectInformationIDAssigned = 1;

    /// <summary>
    /// At most one for an object, since a new mark pushes out the old; kept for maps that are
    /// entered later.
    /// </summary>
    readonly List<mapMark> marks = [];

    /// <summary>His map learns of all that is marked already.</summary>
    public void addNewPlayer(mapSystem newMapSystem, SceneObject newPlayer, bool callingFunctionOnEditor)
    {
        mapSystemInfoList.RemoveAll(one => one.playerGameObject == null || one.mainMapSystem == null);
        // The same map entered a second time would be given its marks twice.
        if (newMapSystem == null || newPlayer == null || mapSystemInfoList.Exists(one => one.mainMapSystem == newMapSystem)) return;

        // A player who comes with another map loses his old entry, or MapOf would find the old map
        // first.
        mapSystemInfoList.RemoveAll(one => one.playerGameObject == newPlayer);
        mapSystemInfoList.Add(new() { Name = $"Player {mapSystemInfoList.Count + 1}", playerGameObject = newPlayer, mainMapSystem = newMapSystem });
        foreach (var mark in marks)
            if (mark.Object != null && IsFor(newPlayer, mark)) newMapSystem.addMapObject(mark);
    }

    public void addMapObject(mapMark mark)
    {
        if (mark is null) return;

        marks.RemoveAll(known => known.Object == null || known.Object == mark.Object);
        marks.Add(mark);
        foreach (var one in mapSystemInfoList)
            if (one.mainMapSystem != null && IsFor(one.playerGameObject, mark)) one.mainMapSystem.addMapObject(mark);
    }

    static bool IsFor(SceneObject player, mapMark mark) => mark.OnlyFor is null || mark.OnlyFor == player;

    public void removeMapObject(SceneObject obj, bool isPathElement)
    {
        marks.RemoveAll(known => known.Object == null || known.Object == obj);
        foreach (var map in Maps) map.removeMapObject(obj);
        // The component goes only if both its switches are on. If the call came from the
        // component, its removed flag is set already, so its OnDestroy doesn't start all over.
        if (!isPathElement && obj?.Get<mapObjectInformation>() is { removeComponentWhenObjectiveReached: true, disableWhenPlayerHasReached: true } point)
            point.Destroy();
    }

    public void enableOrDisableSingleMapIconByID(int ID, bool value)
    {
        foreach (var map in Maps) map.Find(icon => icon.ID == ID, value);
    }

    /// <summary>
    /// The part comes before the floor here: 2, 5, 1 means building 2, part 5, floor 1.
    /// </summary>
    public void enableOrDisableSingleMapIconByMapPartIndex(int mapPartBuildingIndex, int mapPartIndex, int mapPartFloorIndex, bool value)
    {
        foreach (var map in Maps)
            map.Find(icon => (icon.buildingIndex, icon.floorIndex, icon.mapPartIndex) == (mapPartBuildingIndex, mapPartFloorIndex, mapPartIndex), value);
    }

    public void changeMapObjectIconFloor(SceneObject objectToSearch, int newFloorIndex)
    {
        foreach (var map in Maps) map.changeMapObjectIconFloor(objectToSearch, newFloorIndex);
    }

    public void changeMapObjectIconFloorByPosition(SceneObject objectToSearch)
    {
        foreach (var map in Maps) map.changeMapObjectIconFloorByPosition(objectToSearch);
    }

    public void setnewBuilingAndFloorIndexToMapObject(SceneObject objectToSearch, int newBuildingIndex, int newFloorIndex)
    {
        foreach (var map in Maps) map.setnewBuilingAndFloorIndexToMapObject(objectToSearch, newBuildingIndex, newFloorIndex);
    }

    /// <summary>A thing was carried into another building, or onto another floor.</summary>
    public void setBuildingAndFloorInfoToObject(SceneObject thing, Transform buildingParent, Transform floorParent)
    {
        if (thing?.Get<mapObjectInformation>() is not { } mark || buildingParent == null || floorParent == null) return;

        int building = buildingList.FindIndex(b => b.buildingMapParent == buildingParent);
        // An unknown building gives -1 at once, as the list can't be asked for it. A floor's index
        // is its place in that building's list, not its floorNumber.
        int floor = building < 0 ? -1 : buildingList[building].buildingFloorsList.FindIndex(f => f.floor?.Transform == floorParent);
        // Does nothing unless the mark has canChangeBuildingAndFloor; else it stores both numbers
        // and comes back through setnewBuilingAndFloorIndexToMapObject to tell the maps.
        if (floor >= 0) mark.setNewBuildingAndFloorIndex(building, floor);
    }

    // whoever walks through a door or up the stairs is named first
    public void getPlayerGameObject(SceneObject player) => currentPlayerDetected = player;

    public void changeCurrentFloor(SceneObject floor)
    {
        for (int building = 0; building < buildingList.Count; building++)
        {
            int index = floor == null ? -1 : buildingList[building].buildingFloorsList.FindIndex(plan => plan.floor == floor);
            // A building without that floor gives -1 and is passed over; the third floor in the
            // list of building 1 leads to GoTo(1, 2).
            if (index >= 0) MapOf(currentPlayerDetected)?.GoTo(building, index);
        }
    }

    public void changeCurrentBuilding(SceneObject building) =>
        changeCurrentBuilding(building == null ? -1 : buildingList.FindIndex(b => b.buildingMapParent?.SceneObject == building), currentPlayerDetected);

    public void changeCurrentBuilding(int newCurrentBuildingIndex, SceneObject newCharacter)
    {
        if (buildingList.ElementAtOrDefault(newCurrentBuildingIndex) is not null) MapOf(newCharacter)?.GoTo(newCurrentBuildingIndex);
    }

    /// <summary>He walks into a room.</summary>
    public void setCurrentMapPartIndex(SceneObject player, int mapPartIndex)
    {
        if (MapOf(player) is { } map) map.currentMapPartIndex = mapPartIndex;
    }

    /// <summary>
    /// Raised first, then given: it starts at 1, so the first caller gets 2.
    /// </summary>
    public int getAndIncreaselastMapObjectInformationIDAssigned() => ++lastMapObjectInformationIDAssigned;

    /// <summary>
    /// Read from the live list during each loop, so nothing called on a map there may add or remove
    /// players: the loop would throw.
    /// </summary>
    IEnumerable<mapSystem> Maps => mapSystemInfoList.Select(one => one.mainMapSystem).Where(map => map != null);

    /// <summary>
    /// Without the check, null would match an entry whose player is gone.
    /// </summary>
    mapSystem MapOf(SceneObject player) => player == null ? null : mapSystemInfoList.Find(one => one.playerGameObject == player)?.mainMapSystem;

    public class mapSystemInfo
    {
        public string Name = "";
        public SceneObject playerGameObject;
        public mapSystem mainMapSystem;
    }
}
