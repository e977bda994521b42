namespace Qorvel;

/// <summary>A part for a weapon.</summary>
public class weaponAttachmentPickup : pickupType
{
    public string weaponName = "", attachmentName = "";
}
