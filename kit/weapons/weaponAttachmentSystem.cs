namespace Qorvel;

/// <summary>The attachments of one weapon, and where on it they go.</summary>
public class weaponAttachmentSystem : Behaviour;
