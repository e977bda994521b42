/*
 * Turns the marks and opened rooms of the current scene into a list of persistanceMapInfo and
 * back. Known reads them from markList and the buildings; Recall sets the marks and enables the
 * rooms of such a list. Until mapInitialized is set, the list waits in recalled, and Known answers
 * from there, so that asking early doesn't lose it.
 */
namespace Qorvel;

/// <summary>What a player knows of the map, and has marked on it, goes on with his game.</summary>
public partial class mapSystem
{
    List<persistanceMapInfo> recalled;

    internal List<persistanceMapInfo> Known
    {
        get
        {
            int scene = Scenes.Current.Index;
            if (!mapInitialized) return recalled?.FindAll(one => one.scene == scene) ?? [];

            List<persistanceMapInfo> known = [];
            foreach (var mark in markList)
                if (mark?.Get<mapObjectInformation>() is { } point)
                {
                    var place = mark.Transform.Position;
                    known.Add(new() { scene = scene, building = point.buildingIndex, floor = point.floorIndex, x = place.X, y = place.Y, z = place.Z });
                }
            // Rooms are kept by list positions and mapPartIndex, which Recall hands to PartAt;
            // other positions would open other rooms.
            var buildings = mapCreatorManager.buildingList;
            for (int building = 0; building < buildings.Count; building++)
                for (int floor = 0; floor < buildings[building].buildingFloorsList.Count; floor++)
                    foreach (var room in buildings[building].buildingFloorsList[floor].mapTileBuilderList)
                        if (room is { mapPartEnabled: true })
                            known.Add(new() { scene = scene, building = building, floor = floor, isRoom = true, room = room.mapPartIndex });
            return known;
        }
    }

    /// <summary>As soon as there is a map to show it on.</summary>
    internal void Recall(List<persistanceMapInfo> known)
    {
        recalled = known;
        if (mapInitialized) Recall();
    }

    void Recall()
    {
        if (recalled is null) return;

        // On a copy, since RemoveMark takes each mark out of markList.
        foreach (var mark in markList.ToArray()) RemoveMark(mark);
        foreach (var one in recalled)
            if (one.scene != Scenes.Current.Index) continue;
            else if (one.isRoom) mapCreatorManager.PartAt(one.building, one.floor, one.room)?.enableMapPart();
            else PutMark(new(one.x, one.y, one.z), one.building, one.floor);
        // Else a further call would replace the marks he has set since.
        recalled = null;
    }
}
