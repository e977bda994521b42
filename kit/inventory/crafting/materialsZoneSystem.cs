/*
 * Holds the data of a place that yields materials, with one entry for each material and its
 * present and greatest amount.
 */
namespace Qorvel;

/// <summary>A place with raw materials: a rock, a tree.</summary>
public class materialsZoneSystem : Behaviour
{
    public bool materialsZoneEnabled = true;
    /// <summary>Blows get something out of it.</summary>
    public bool canBeExtractedByExternalElementsEnabled = true;
    public int materialExtractionAmount;
    public List<materialZoneInfo> materialZoneInfoList = [];

    /// <summary>
    /// Stored, not worked out from the amounts: a change to materialAmount leaves this flag and
    /// materialsZoneFull as they were. A new zone begins as full.
    /// </summary>
    [RunTime] public bool materialsZoneEmpty;
    [RunTime] public bool materialsZoneFull = true;

    public void checkMaterialZoneToExtractExternally() { }
    public void setMaterialsZoneFullState(bool state) { }

    public class materialZoneInfo
    {
        public string materialName = "";
        public int maxMaterialAmount, materialAmount;
        public bool useInfiniteMaterialAmount;
        public bool useCustomMaterialExtractionAmount;
        public int customMaterialExtractionAmount;
        public int materialID;
    }
}
