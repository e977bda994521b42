namespace Qorvel;

/// <summary>What the menu of weapon attachments is made of.</summary>
public class weaponsAttachmentUIManager : Behaviour;
