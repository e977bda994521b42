namespace Qorvel;

/// <summary>On the template of a category's button.</summary>
public class vendorCategorySlotPanel : Behaviour
{
    public vendorCategorySlotPanelInfo mainVendorCategorySlotPanelInfo = new();
}

/// <summary>On the template of an object's button.</summary>
public class vendorObjectSlotPanel : Behaviour
{
    public vendorObjectSlotPanelInfo mainVendorObjectSlotPanelInfo = new();
}

/// <summary>One category in a shop's menu.</summary>
public class vendorCategorySlotPanelInfo
{
    public string Name = "";
    public Label categoryNameText;
    public Image categoryIcon;
    public Button button;
    public SceneObject pressedIcon;
}

/// <summary>One object in a shop's menu.</summary>
public class vendorObjectSlotPanelInfo
{
    public string Name = "", categoryName = "";
    public Button button;
    public Label objectNameText, objectAmountAvailableText, objectPriceText, objectLevelText;
    public SceneObject pressedIcon;
}
