namespace Qorvel;

/// <summary>Fires the chosen weapon.</summary>
public partial class vehicleWeaponSystem
{
    /// <summary>What can be hit, and what is marked by hits.</summary>
    public int layer, targetForScorchLayer;
    public bool useCustomIgnoreTags;
    public List<string> customTagsToIgnoreList = [];
    public bool projectilesPoolEnabled = true;
    public int maxAmountOfPoolElementsOnWeapon = 30;

    public void inputHoldOrReleaseShootWeapon(bool holdingButton) { }
    public void inputShootWeapon() { }
}
