namespace Qorvel;

/// <summary>The blueprints of one category, named like the category of the objects.</summary>
public class craftingBlueprintInfoTemplateData : DataAsset
{
    public int ID;
    public string description = "";
    public List<craftingBlueprintInfoTemplate> craftingBlueprintInfoTemplateList = [];
}

/// <summary>All blueprints.</summary>
public class fullCraftingBlueprintInfoTemplateData : DataAsset
{
    public int ID;
    public List<craftingBlueprintInfoTemplateData> craftingBlueprintInfoTemplateDataList = [];
}
