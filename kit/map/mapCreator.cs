namespace Qorvel;

/// <summary>The map of a level: its buildings, floors and rooms.</summary>
public class mapCreator : Behaviour
{
    public static mapCreator Instance { get; private set; }

    public static string getMainManagerName() => "Map Creator";
    public void addNewPlayer(mapSystem newMapSystem, SceneObject newPlayer, bool callingFunctionOnEditor) { }
}
