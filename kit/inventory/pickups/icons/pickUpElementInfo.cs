namespace Qorvel;

/// <summary>Pickups of one category: their templates, and the icons that float over them.</summary>
public class pickUpElementInfo
{
    public string pickUpType = "New Pickup Type";
    public List<pickUpTypeElementInfo> pickUpTypeList = [];
    /// <summary>For those that have none of their own.</summary>
    public bool useGeneralIcon;
    public Texture generalIcon;
    public bool useCustomIconPrefab;
    public SceneObject customIconPrefab;

    public class pickUpTypeElementInfo
    {
        public string Name = "New Pickup";
        public SceneObject pickUpObject;
        public Texture pickupIcon;
        public bool useCustomIconPrefab;
        public SceneObject customIconPrefab;
    }
}
