namespace Qorvel;

/// <summary>A look that characters can be given: options, applied one after the other.</summary>
public class characterAspectCustomizationTemplate : DataAsset
{
    public int characterAspectTemplateID;
    public List<characterCustomizationTypeInfo> characterCustomizationTypeInfoList = [];
}

public class characterAspectCustomizationTemplateData : DataAsset
{
    public int ID;
    public List<characterAspectCustomizationTemplate> characterAspectCustomizationTemplateList = [];
}

public class characterCustomizationTypeInfo
{
    public string Name = "";
    public List<characterCustomizationInfo> characterCustomizationInfoList = [];
}

/// <summary>One option of a look.</summary>
public class characterCustomizationInfo
{
    /// <summary>The element, the group or the shape that is meant.</summary>
    public string Name = "";
    /// <summary>Says which of the three: see the names of the kinds in <see cref="characterCustomizationManager"/>.</summary>
    public string typeName = "";
    /// <summary>What comes off first.</summary>
    public string categoryName = "";
    public int ID;
    public float floatValue;
    public bool useRandomFloatValue;
    /// <summary>Shown or hidden.</summary>
    public bool boolValue;
    public bool useRandomBoolValue;
    /// <summary>One of the group, drawn by lot.</summary>
    public bool useRandomObjectFromCategoryName;
    /// <summary>The whole group.</summary>
    public bool multipleElements;
}
