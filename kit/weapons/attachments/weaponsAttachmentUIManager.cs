namespace Qorvel;

/// <summary>What the menu of weapon attachments is made of.</summary>
public class weaponsAttachmentUIManager : Behaviour
{
    /// <summary>Templates for the whole menu, for a place and for an attachment.</summary>
    public SceneObject weaponAttachmentsMenu, attachmentInfoGameObject, attachmentSlotGameObject;

    public SceneObject attachmentHoverInfoPanelGameObject;
    public Label attachmentHoverInfoText;

    /// <summary>Draws the weapons of first person.</summary>
    public Camera weaponsCamera;
}
