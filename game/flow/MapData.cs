public enum MapId { Map1, Map2, Map3, Map4, Map5, Map6, Map7, Map8, Map9, Map10, Map11, Map12, Map13, Map14, Map15, Map16 }

/// <summary>A place as the draw shows it, and the scene that it opens.</summary>
public class MapData : DataAsset
{
    public MapId id;
    public string mapName = "";
    public string description = "";
    public Texture sprDemo;
    public string sceneName = "";
}
