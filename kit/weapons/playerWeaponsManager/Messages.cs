using Qorvel.Localization;

namespace Qorvel;

/// <remarks>What the player is told when something can't be done.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Its first text says the message.</summary>
    public SceneObject weaponsMessageWindow;
    /// <summary>Seconds.</summary>
    public float weaponMessageDuration;
    /// <summary>Each follows the name of a thing.</summary>
    public string cantDropCurrentWeaponMessage = "", cantPickWeaponMessage = "", cantPickAttachmentMessage = "";

    Routine weaponMessageCoroutine;
    SceneObject shownMessage;

    public void showCantPickAttacmentMessage(string attachmentName) => TellOf(attachmentName, cantPickAttachmentMessage);

    void TellOf(string thing, string message) => showObjectMessage(
        $"{inventoryLocalizationManager.Say(thing)} {inventoryLocalizationManager.Say(message)}", weaponMessageDuration, weaponsMessageWindow);

    /// <summary>The latest message stays for its whole time; the one before it goes.</summary>
    public void showObjectMessage(string message, float messageDuration, SceneObject messagePanel)
    {
        if (messagePanel == null || !ActiveAndEnabled) return;

        stopShowObjectMessageCoroutine();
        usingDevicesManager?.checkDeviceName();
        shownMessage = messagePanel;
        if (messagePanel.GetBelow<Label>(inactiveToo: true) is { } text) text.Text = message;
        weaponMessageCoroutine = StartRoutine(Show());

        IEnumerator<Wait> Show()
        {
            messagePanel.Active = true;
            yield return Wait.Seconds(messageDuration);
            stopShowObjectMessageCoroutine();
        }
    }

    public void stopShowObjectMessageCoroutine()
    {
        shownMessage?.Active = false;
        shownMessage = null;
        StopRoutine(ref weaponMessageCoroutine);
    }
}
