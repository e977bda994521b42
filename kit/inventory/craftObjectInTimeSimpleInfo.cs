namespace Qorvel;

/// <summary>An object that is being made and takes its time, as it is saved.</summary>
public class craftObjectInTimeSimpleInfo
{
    public string objectName = "", objectCategoryName = "";
    public int amount;
    /// <summary>Seconds.</summary>
    public float timeToCraftObject;
    public bool objectCreatedOnWorkbench;
    public int workbenchID;
}
