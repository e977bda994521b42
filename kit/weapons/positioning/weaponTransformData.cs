namespace Qorvel;

/// <summary>The poses of one weapon, for others of its kind.</summary>
public class weaponTransformData : DataAsset
{
    /// <summary>-1 while it holds none.</summary>
    public int weaponID = -1;
    public List<objectsTransformInfo> objectsTransformInfoList = [];
}
