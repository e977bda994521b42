/*
 * Shows texts on HUD panels and hides them after a time or on request. The public show methods
 * pick a messageInfo by name or index and go through Show to the routine Showing, which fills the
 * label, raises the event and opens the panel. Each message keeps its own routine and
 * showingMessage flag, so different messages can be up side by side. showMessagePanelManually uses
 * the name last given to setMessagePanelNameManually, which therefore has to be called first.
 */
namespace Qorvel;

/// <summary>Shows a player short messages.</summary>
public class showMessageOnHUDSystem : Behaviour
{
    public List<messageInfo> messageInfoList = [];
    /// <summary>Stands in a text for the key of an action.</summary>
    public string actionNameField = "-ACTION NAME-";
    /// <summary>The message whose panel shows texts of others.</summary>
    public string panelForCustomMessageName = "Custom Message";
    public playerInputManager playerInput;

    string currentPanelNameManually;

    // nobody is left to do it when their time is over
    protected override void OnDisable()
    {
        // Messages without a duration are left open here; they wait for hideMessagePanel.
        foreach (var message in messageInfoList)
            if (message is { showingMessage: true, useMessageDuration: true }) message.messagePanel.Active = message.showingMessage = false;
    }

    public void showMessagePanel(string messageName)
    {
        if (Free(messageName) is { } message) Show(message, message.messageContent);
    }

    public void showCustomMessagePanel(string messageContent) => ShowIn(panelForCustomMessageName, messageContent);
    public void setMessagePanelNameManually(string messageName) => currentPanelNameManually = messageName;
    public void showMessagePanelManually(string messageContent) => ShowIn(currentPanelNameManually, messageContent);

    /// <summary>
    /// Doesn't ask Free, so a message that is already up is shown again even with
    /// dontActivateMessageIfShowing. An index outside the list does nothing.
    /// </summary>
    public void showObjectMessage(int messageIndex)
    {
        if (messageInfoList.ElementAtOrDefault(messageIndex) is { } message) Show(message, message.messageContent);
    }

    public void hideMessagePanel(string messageName)
    {
        if (messageInfoList.Find(m => m.Name == messageName) is not { } message) return;

        // Stopped first, or the pending wait could close the panel after somebody has shown it
        // again.
        StopRoutine(ref message.messageCoroutine);
        message.messagePanel.Active = message.showingMessage = false;
    }

    /// <summary>
    /// A message that is up counts as taken only with dontActivateMessageIfShowing. If two share a
    /// name and the first is taken, the second is used.
    /// </summary>
    messageInfo Free(string name) => messageInfoList.Find(m => m.Name == name && !(m.showingMessage && m.dontActivateMessageIfShowing));

    void ShowIn(string name, string text)
    {
        if (!string.IsNullOrEmpty(text) && Free(name) is { } message) Show(message, text);
    }

    /// <summary>
    /// Showing calls Contains on the text, so a null content is turned into an empty one.
    /// </summary>
    void Show(messageInfo message, string text) => StartRoutine(ref message.messageCoroutine, Showing(message, text ?? ""));

    IEnumerator<Wait> Showing(messageInfo message, string text)
    {
        // "Press -ACTION NAME-" with the label E reads "Press E"; without playerInput the marker
        // stays in the text.
        if (message.checkForInputActionOnText && playerInput != null && text.Contains(actionNameField))
            text = text.Replace(actionNameField, playerInput.LabelOf(message.includedActionNameOnText));
        message.messageText.Text = text;
        message.showingMessage = true;
        message.eventOnMessage.Call();
        message.messagePanel.Active = true;
        yield return Wait.Seconds(message.messageDuration);

        // Without useMessageDuration the wait runs out all the same, but the panel stays open and
        // showingMessage stays true.
        if (message.useMessageDuration) message.messagePanel.Active = message.showingMessage = false;
    }

    /// <summary>A message and the panel that shows it.</summary>
    public class messageInfo
    {
        public string Name;
        public string messageContent;
        /// <summary>Else it stays until somebody hides it.</summary>
        public bool useMessageDuration = true;
        public float messageDuration;
        public SceneObject messagePanel;
        public Label messageText;
        public bool dontActivateMessageIfShowing;
        public bool checkForInputActionOnText;
        public string includedActionNameOnText;
        public EventList eventOnMessage = new();
        [RunTime] public bool showingMessage;
        internal Routine messageCoroutine;
    }
}
