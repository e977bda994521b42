namespace Qorvel;

/// <summary>One kind of object that can be owned.</summary>
public class inventoryInfo
{
    public string Name = "New Object";
    public SceneObject inventoryGameObject;
    public string objectInfo = "New Description";
    public Texture icon;
    public int amountPerUnit;
    public bool storeTotalAmountPerUnit;
    public bool canBeDropped;
    public bool canBeDiscarded;
    public bool canBeExamined;
    public bool canBeCombined;
    public SceneObject objectToCombine;
    public bool useNewBehaviorOnCombine;
    public bool useOneUnitOnNewBehaviourCombine;
    public string newBehaviorOnCombineMessage;
    public bool canBeSold;
    public float sellPrice;
    public float vendorPrice;
    public float weight;
}
