namespace Qorvel;

/// <summary>What a piece of armour or clothing does for whoever wears it.</summary>
public class armorClothPieceTemplate : DataAsset
{
    public int ID;
    public string fullSetName = "";
    public List<armorClothStatsInfo> armorClothStatsInfoList = [];
}

public class armorClothPieceTemplateData : DataAsset
{
    public int ID;
    public List<armorClothPieceTemplate> armorClothPieceTemplateList = [];
}

/// <summary>What several pieces do together, besides.</summary>
public class fullArmorClothTemplate : DataAsset
{
    public int ID;
    public List<string> fullArmorPiecesList = [];
    public List<armorClothStatsInfo> armorClothStatsInfoList = [];
}

public class fullArmorClothTemplateData : DataAsset
{
    public int ID;
    public List<fullArmorClothTemplate> fullArmorClothTemplateList = [];
}
