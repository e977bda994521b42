namespace Qorvel;

/// <summary>On the template of an attachment in the menu.</summary>
public class attachmentSlotInfo : Behaviour
{
    public attachmentSlot attachmentSlotManager = new();
}

/// <summary>The button that puts one attachment on.</summary>
public class attachmentSlot
{
    public Button slotButton;
    public Label attachmentNameText;
    public SceneObject attachmentSelectedIcon;
    public Transform attachmentHoverInfoPanelPosition;
}
