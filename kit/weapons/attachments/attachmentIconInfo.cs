namespace Qorvel;

/// <summary>On the template of a place in the menu of attachments.</summary>
public class attachmentIconInfo : Behaviour
{
    public attachmentIcon attachmentIconManager = new();
}

/// <summary>What the menu shows of a place on a weapon.</summary>
public class attachmentIcon
{
    public Pane iconRectTransform;
    public Label attachmentNumberText, attachmentNameText;
    /// <summary>The grid that holds the slots.</summary>
    public Transform attachmentContent;
    /// <summary>Takes off what is there.</summary>
    public attachmentSlot notAttachmentButton = new();

    /// <summary>A dot on the weapon, and the line from here to there.</summary>
    public Transform attachmentPointTransform, attachmentLineTransform;
}
