namespace Qorvel;

/// <summary>One object in a shop's menu.</summary>
public class vendorObjectSlotPanelInfo
{
    public string Name = "", categoryName = "";
    public Button button;
    public Label objectNameText, objectAmountAvailableText, objectPriceText, objectLevelText;
    public SceneObject pressedIcon;
}
