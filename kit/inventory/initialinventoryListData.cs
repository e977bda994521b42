/*
 * Holds a starting inventory as one shared asset, whose entries give an object's name, its amount
 * and whether it is equipped.
 */
namespace Qorvel;

/// <summary>What several characters have at first.</summary>
public class initialinventoryListData : DataAsset
{
    public int ID;
    public List<initialInventoryObjectInfo> initialInventoryObjectInfoList = [];

    public class initialInventoryObjectInfo
    {
        public string Name = "";
        public int amount;
        public bool isEquipped;
        public bool addInventoryObject = true;
    }
}
