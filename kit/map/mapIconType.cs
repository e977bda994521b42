namespace Qorvel;

/// <summary>A kind of icon on the map.</summary>
public class mapIconType
{
    public string typeName = "";
    /// <summary>Copied for each.</summary>
    public SceneObject icon;
    /// <summary>Shows as long as no more is seen than that, in metres from the middle to the upper edge.</summary>
    public float mostZoom = float.PositiveInfinity;
    /// <summary>Its name is written beside it; else only once it is chosen.</summary>
    public bool showsName = true;
    /// <summary>The legend has a line for it.</summary>
    public bool isInLegend = true;
    /// <summary>What lies beyond the window stays at its edge.</summary>
    public bool staysAtEdge = true;
    public bool useCompassIcon;
    public SceneObject compassIconPrefab;
    public float verticalOffset;
}
