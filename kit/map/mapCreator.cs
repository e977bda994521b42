namespace Qorvel;

/// <summary>The map of a level: its buildings, floors and rooms, and what is marked there for all players.</summary>
public class mapCreator : basicSingleManager<mapCreator>, INamedManager
{
    public static string getMainManagerName() => "Map Creator";

    public void addNewPlayer(mapSystem newMapSystem, SceneObject newPlayer, bool callingFunctionOnEditor) { }

    public void addMapObject(
        bool visibleInAllBuildings, bool visibleInAllFloors, bool calculateFloorAtStart, SceneObject obj, string type, int ID, int mapPartIndex, Vector3 offset,
        float extraIconSizeOnMap,
        float verticalOffset, int buildingIndex, bool followCameraRotation, bool followObjectRotation, bool setCustomCompassSettings, bool useCompassIcon,
        SceneObject compassIconPrefab) { }

    public void removeMapObject(SceneObject obj, bool isPathElement) { }
    public void changeMapObjectIconFloor(SceneObject objectToSearch, int newFloorIndex) { }
    public void changeMapObjectIconFloorByPosition(SceneObject objectToSearch) { }
    public void enableOrDisableSingleMapIconByID(int ID, bool value) { }
}
