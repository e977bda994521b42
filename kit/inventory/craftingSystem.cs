namespace Qorvel;

/// <summary>What a character can make out of what it has.</summary>
public class craftingSystem : Behaviour
{
    public bool useOnlyBlueprintsUnlocked;
    public List<string> blueprintsUnlockedList = [];
    public List<string> objectCategoriesToCraftAvailableAtAnyMoment = [];

    public void addNewBlueprintsUnlockedElement(string newBlueprintsUnlockedElement) { }
    public void setBlueprintsUnlockedListValue(List<string> newList) { }
    public void setUseOnlyBlueprintsUnlockedState(bool state) { }
    public bool anyObjectToCraftInTimeActive() => false;
    public List<craftObjectInTimeSimpleInfo> getCraftObjectInTimeInfoList() => null;
    public void setCraftObjectInTimeInfoList(List<craftObjectInTimeSimpleInfo> newCraftObjectInTimeSimpleInfoList) { }
}
