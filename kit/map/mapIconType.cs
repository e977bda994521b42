namespace Qorvel;

/// <summary>A kind of icon on the map.</summary>
public class mapIconType
{
    public string typeName = "";
    /// <summary>Copied for each.</summary>
    public SceneObject icon;
    public bool useCompassIcon;
    public SceneObject compassIconPrefab;
    public float verticalOffset;
}
