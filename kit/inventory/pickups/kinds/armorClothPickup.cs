namespace Qorvel;

/// <summary>A piece of armour or clothing that lies there.</summary>
public class armorClothPickup : wieldedPickup
{
    public string objectName = "";
    /// <summary>The part of the body for which it is.</summary>
    public string categoryName = "";

    protected override string Called => objectName;
    public void setObjectName(string newName) => objectName = newName;
}
