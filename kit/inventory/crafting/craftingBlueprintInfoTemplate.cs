namespace Qorvel;

/// <summary>How an object is made, repaired and taken apart.</summary>
public class craftingBlueprintInfoTemplate : DataAsset
{
    public int ID;
    /// <summary>For each one that is made.</summary>
    public int amountObtained = 1;
    public bool isRawMaterial;

    public bool useObjectToPlace;
    public SceneObject objectToPlace;
    public Vector3 objectToPlacePositionOffset;
    public bool useCustomLayerMaskToPlaceObject;
    public int customLayerMaskToPlaceObject, layerMaskToAttachObject;
    public bool objectCanBeRotatedOnYAxis = true, objectCanBeRotatedOnXAxis;

    public bool craftObjectInTime;
    /// <summary>Seconds for each.</summary>
    public float timeToCraftObject;

    public List<craftingIngredientObjectInfo> craftingIngredientObjectInfoList = [], repairIngredientObjectInfoList = [];
    /// <summary>What is left of it when it is taken apart, broken or whole.</summary>
    public List<craftingIngredientObjectInfo> brokenIngredientObjectInfoList = [], disassembleIngredientObjectInfoList = [];

    public bool checkStatsInfoToCraft;
    public List<craftingStatInfo> craftingStatInfoToCraftList = [];
    public List<processMaterialInfo> processMaterialInfoList = [];
}

/// <summary>So much of an object.</summary>
public class craftingIngredientObjectInfo
{
    public string Name = "";
    public int amountRequired;
}

/// <summary>A stat that whoever makes the object must have.</summary>
public class craftingStatInfo
{
    public string statName = "";
    public int valueRequired;
    /// <summary>The work changes the stat by the next value, which is also the one that is needed.</summary>
    public bool useStatValue;
    public int statValueToUse;
}

/// <summary>What a machine makes of a material.</summary>
public class processMaterialInfo
{
    public string materialProcessedName = "", processName = "";
    public int materialAmountNeeded, materialAmountToObtain;
}
