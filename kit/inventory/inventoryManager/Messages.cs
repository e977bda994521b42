using Qorvel.Localization;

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

    Routine message, fullMessage;
    float toldAt = -1;
    SceneObject shownMessage;

    public void showInventoryFullMessage()
    {
        // he has been told already that it is too heavy
        if (toldAt == Time.RealNow) return;
        if (fullInventoryMessage != null && SceneObject.ActiveInScene) StartRoutine(ref fullMessage, ShowFor(fullInventoryMessage, fullInventoryMessageTime));
    }

    public void showObjectMessage(string message, float messageDuration) => showObjectMessage(message, messageDuration, usedObjectMessage);

    /// <summary>The latest message stays for its whole time; the one before it goes.</summary>
    public void showObjectMessage(string message, float messageDuration, SceneObject messagePanel)
    {
        if (string.IsNullOrEmpty(message) || messagePanel == null || !SceneObject.ActiveInScene) return;

        toldAt = Time.RealNow;
        usingDevicesManager?.checkDeviceName();
        if (shownMessage != null && shownMessage != messagePanel) shownMessage.Active = false;
        shownMessage = messagePanel;
        if (messagePanel.GetBelow<Label>(inactiveToo: true) is { } text) text.Text = inventoryLocalizationManager.Say(message);
        StartRoutine(ref this.message, ShowFor(messagePanel, messageDuration));
    }

    /// <summary>Nobody is left to do it when their time is over.</summary>
    void HideMessages()
    {
        shownMessage?.Active = false;
        fullInventoryMessage?.Active = false;
    }

    static IEnumerator<Wait> ShowFor(SceneObject panel, float seconds)
    {
        panel.Active = true;
        yield return Wait.RealSeconds(seconds);
        panel?.Active = false;
    }
}
