namespace Qorvel;

/// <summary>Tells the player for a moment what became of a thing.</summary>
public partial class inventoryManager
{
    /// <summary>Its first text says the message.</summary>
    public SceneObject usedObjectMessage;
    /// <summary>Seconds of real time.</summary>
    public float usedObjectMessageTime;
    public SceneObject fullInventoryMessage;
    public float fullInventoryMessageTime = 2;

    public void showInventoryFullMessage() { }
    public void showObjectMessage(string message, float messageDuration) => showObjectMessage(message, messageDuration, usedObjectMessage);
    public void showObjectMessage(string message, float messageDuration, SceneObject messagePanel) { }
}
