namespace Qorvel;

/// <summary>Uncovers a part of the map, like a map that is found.</summary>
public class mapZoneUnlocker : Behaviour
{
    /// <summary>In the order of the level's map.</summary>
    public List<buildingInfo> buildingList = [];

    public void unlockMapZone()
    {
        if (Qorvel_Utils.Manager<mapCreator>() is not { } map) return;

        for (int building = 0; building < buildingList.Count; building++)
            for (int floor = 0; floor < buildingList[building].buildingFloorsList.Count; floor++)
            {
                var plan = buildingList[building].buildingFloorsList[floor];
                if (!plan.floorEnabled) continue;

                for (int part = 0; part < (map.FloorAt(building, floor)?.mapTileBuilderList.Count ?? 0); part++)
                    if (plan.mapPartsList.Count == 0 || plan.mapPartsList.Contains(part)) map.PartAt(building, floor, part)?.enableMapPart();
            }
    }

    public class buildingInfo
    {
        public List<floorInfo> buildingFloorsList = [];
    }

    public class floorInfo
    {
        public bool floorEnabled = true;
        /// <summary>The numbers of its rooms; none for all.</summary>
        public List<int> mapPartsList = [];
    }
}
