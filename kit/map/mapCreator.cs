namespace Qorvel;

/// <summary>The map of a level: its buildings, floors and rooms.</summary>
public class mapCreator : basicSingleManager<mapCreator>, INamedManager
{
    public static string getMainManagerName() => "Map Creator";
    public void addNewPlayer(mapSystem newMapSystem, SceneObject newPlayer, bool callingFunctionOnEditor) { }
}
