namespace Qorvel;

/// <summary>The map of a level: buildings, their floors, and the rooms on each. Every player's map is made from it.</summary>
public partial class mapCreator : basicSingleManager<mapCreator>, INamedManager
{
    /// <summary>A building's place here is its number everywhere.</summary>
    public List<buildingInfo> buildingList = [];
    public List<mapIconType> mapIconTypes = [];

    /// <summary>What rooms are drawn with, each in a colour of its own.</summary>
    public Material floorMaterial, mapPart3dMeshMaterial;
    /// <summary>Only the maps' cameras see it.</summary>
    public string mapLayer = "";
    /// <summary>Rooms have bodies as well, for the view from the side: those that want one, or all.</summary>
    public bool generate3dMeshesActive, generateFull3dMapMeshes;

    public static string getMainManagerName() => "Map Creator";

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var plan in buildingList.SelectMany(building => building.buildingFloorsList))
            foreach (var room in plan.mapTileBuilderList)
                if (!plan.floorEnabled) room?.mapPartEnabled = false;
    }

    protected override void OnStart()
    {
        for (int building = 0; building < buildingList.Count; building++)
            for (int floor = 0; floor < buildingList[building].buildingFloorsList.Count; floor++)
            {
                var plan = buildingList[building].buildingFloorsList[floor];
                for (int part = 0; part < plan.mapTileBuilderList.Count; part++)
                {
                    if (plan.mapTileBuilderList[part] is not { IsDestroyed: false } room) continue;

                    room.mapManager = this;
                    room.mapPartBuildingIndex = building;
                    room.mapPartFloorIndex = floor;
                    room.mapPartIndex = part;
                    room.createMapTileElement();
                }
                Show(plan.mapPart3dMeshesParent, false);
            }
    }

    public int getBuldingIndexByName(string buildingName) => buildingList.FindIndex(building => building.Name == buildingName);

    /// <summary>Null where there is none.</summary>
    public floorInfo FloorAt(int building, int floor) =>
        buildingList.ElementAtOrDefault(building)?.buildingFloorsList.ElementAtOrDefault(floor);

    public mapTileBuilder PartAt(int building, int floor, int part) => FloorAt(building, floor)?.mapTileBuilderList.ElementAtOrDefault(part);

    /// <summary>The nearest place that is still on the building's map; nobody gets lost on empty paper.</summary>
    /// <param name="around">So much is seen around it to the right and ahead, and shall not be empty either.</param>
    internal Vector3 Within(int building, Vector3 place, Vector2 around = default)
    {
        var box = BoundsOf(building);
        return new(Inside(place.X, box.Min.X, box.Max.X, around.X), place.Y, Inside(place.Z, box.Min.Z, box.Max.Z, around.Y));

        static float Inside(float at, float least, float most, float around) =>
            most - least <= 2 * around ? (least + most) / 2 : Math.Clamp(at, least + around, most - around);
    }

    internal Box BoundsOf(int building)
    {
        if (bounds.TryGetValue(building, out var box)) return box;

        Vector3[] corners = [.. from plan in buildingList.ElementAtOrDefault(building)?.buildingFloorsList ?? [] from room in plan.mapTileBuilderList
                                where room != null from corner in room.Corners select corner];
        return bounds[building] = corners.Length == 0 ? default : Box.Around(corners);
    }

    readonly Dictionary<int, Box> bounds = [];

    public void setCurrentBuildingByBuildingIndex(int newBuildingIndex)
    {
        for (int i = 0; i < buildingList.Count; i++) Show(buildingList[i].buildingFloorsParent?.SceneObject, i == newBuildingIndex);
    }

    public void setCurrentFloorByFloorNumber(int buildingIndex, int floorNumber) => ShowFloors(buildingIndex, (plan, _) => plan.floorNumber == floorNumber);
    public void setCurrentFloorByFloorIndex(int buildingIndex, int floorIndex) => ShowFloors(buildingIndex, (_, index) => index == floorIndex);

    /// <summary>The rooms' bodies, floor on floor, or their plan.</summary>
    public void enableOrDisabled3dMap(bool state, int buildingIndex)
    {
        foreach (var plan in buildingList.ElementAtOrDefault(buildingIndex)?.buildingFloorsList ?? []) Show(plan.mapPart3dMeshesParent, state);
    }

    public void set3dMapPartMeshColor(Color newColor, bool setOriginalColor, int buildingIndex, int floorIndex, int mapPartIndex)
    {
        if (PartAt(buildingIndex, floorIndex, mapPartIndex) is not { } part) return;

        if (setOriginalColor) part.setOriginal3dMapPartMaterialColor();
        else part.set3dMapPartMaterialColor(newColor);
    }

    internal void Keep3dMesh(mapTileBuilder part, SceneObject mesh)
    {
        if (FloorAt(part.mapPartBuildingIndex, part.mapPartFloorIndex) is not { } plan)
        {
            Log.Warning($"Map floor or map part {part.Name} not found");
            return;
        }
        if (plan.mapPart3dMeshesParent == null)
        {
            plan.mapPart3dMeshesParent = new($"Map Part3d Meshes Parent {plan.Name}");
            plan.mapPart3dMeshesParent.Transform.SetParent(buildingList[part.mapPartBuildingIndex].buildingMapParent ?? Transform);
        }
        mesh.Transform.SetParent(plan.mapPart3dMeshesParent.Transform);
    }

    /// <summary>Counts whatever makes it look different.</summary>
    internal int Changes { get; private set; }

    internal void HasChanged() => Changes++;

    void ShowFloors(int building, Func<floorInfo, int, bool> shown)
    {
        var floors = buildingList.ElementAtOrDefault(building)?.buildingFloorsList ?? [];
        for (int i = 0; i < floors.Count; i++) Show(floors[i].floor, shown(floors[i], i));
    }

    void Show(SceneObject what, bool state)
    {
        if (what == null || what.Active == state) return;

        what.Active = state;
        Changes++;
    }

    public class buildingInfo
    {
        public string Name = "";
        /// <summary>Holds all that belongs to its map, and within that its floors.</summary>
        public Transform buildingMapParent, buildingFloorsParent;
        /// <summary>From the lowest on.</summary>
        public List<floorInfo> buildingFloorsList = [];
        /// <summary>Where the players begin.</summary>
        public bool isCurrentMap;
        public bool isInterior;
        /// <summary>From where a player looks at it who leafs through the buildings.</summary>
        public Transform cameraPositionOnMapMenu;
    }

    public class floorInfo
    {
        public string Name = "";
        public int floorNumber;
        /// <summary>Stands at the height of its ground, and holds its rooms.</summary>
        public SceneObject floor;
        /// <summary>Else its rooms are found one by one.</summary>
        public bool floorEnabled = true;
        public List<mapTileBuilder> mapTileBuilderList = [];

        [RunTime] public SceneObject mapPart3dMeshesParent;
    }
}
