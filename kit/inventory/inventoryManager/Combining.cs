namespace Qorvel;

/// <summary>Makes one thing of two, or lets one change the other.</summary>
public partial class inventoryManager
{
    public SceneObject combinedObjectMessage;
    public float combineObjectMessageTime;
    public string unableToCombineMessage = "", notEnoughSpaceToCombineMessage = "";
    public string canBeCombinedButObjectIsFullMessage = "These objects can be combined, but -OBJECTNAME- is full";

    /// <summary>The next slot that is chosen is combined with the present one.</summary>
    [RunTime] public bool combiningObjects;

    public void setCombiningObjectsState(bool state) { }
    public void combineCurrentObject() { }
    /// <summary>An object tells how much of it went into the other.</summary>
    public void setCombineObjectsWithNewBehaviorResult(int amountPicked, bool combinedSuccessfully) { }
    public inventoryInfo getCurrentFirstObjectToCombine() => null;
    public inventoryInfo getCurrentSecondObjectToCombine() => null;
}
