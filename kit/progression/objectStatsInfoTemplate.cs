namespace Qorvel;

/// <summary>The stats that menus show of a kind of thing.</summary>
public class objectStatsInfoTemplate : DataAsset
{
    public int ID;
    public bool usedOnObject;
    public List<string> usableObjectList = [];
    public List<objectStatInfo> objectStatInfoList = [];
}

public class objectStatsInfoTemplateData : DataAsset
{
    public int ID;
    public string description = "";
    public List<objectStatsInfoTemplate> objectStatsInfoTemplateList = [];
}

/// <summary>One stat as it is shown.</summary>
public class objectStatInfo
{
    public string Name = "";
    public bool statIsAmount = true;
    public Texture statIcon;
    public float currentFloatValue, maxFloatValue;
    public bool currentBoolState;
}
