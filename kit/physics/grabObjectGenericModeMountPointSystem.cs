/*
 * Answers lookups in a list of mount points, each with named reference positions below it. Names
 * must match exactly, the first match in list order wins, and a miss gives null instead of
 * failing. The lookups don't ask grabObjectsEnabled; that is left to the caller.
 */
namespace Qorvel;

/// <summary>Where a body that isn't human holds what it carries.</summary>
public class grabObjectGenericModeMountPointSystem : Behaviour
{
    public bool grabObjectsEnabled = true;
    public bool useCustomGrabbedObjectScaleMultiplier;
    public float customGrabbedObjectScaleMultiplier;
    public List<objectPointInfo> objectPointInfoList = [];

    public bool isGrabObjectsEnabled() => grabObjectsEnabled;
    public bool isUseCustomGrabbedObjectScaleMultiplierActive() => useCustomGrabbedObjectScaleMultiplier;
    /// <summary>
    /// Returns the number whether or not it is in use, and it is 0 until set, so ask
    /// isUseCustomGrabbedObjectScaleMultiplierActive first.
    /// </summary>
    public float getCustomGrabbedObjectScaleMultiplier() => customGrabbedObjectScaleMultiplier;
    public Transform getMountPointByName(string mountPointName) => Find(mountPointName)?.objectTransform;
    public Transform getDefaultMountPoint() => objectPointInfoList.Find(point => point.usePointAsDefault)?.objectTransform;
    /// <summary>
    /// Searches only below the named point, so two points may use the same reference name for
    /// different places.
    /// </summary>
    public Transform getReferencePositionByName(string mountPointName, string referencePositionName) =>
        Find(mountPointName)?.referencePositionInfoList.Find(thing => thing.Name == referencePositionName)?.referencePosition;

    objectPointInfo Find(string name) => objectPointInfoList.Find(point => point.Name == name);

    public class objectPointInfo
    {
        public string Name = "";
        public Transform objectTransform;
        public bool usePointAsDefault;
        /// <summary>How things of a name lie there.</summary>
        public List<referencePositionInfo> referencePositionInfoList = [];
    }

    public class referencePositionInfo
    {
        public string Name = "";
        public Transform referencePosition;
    }
}
