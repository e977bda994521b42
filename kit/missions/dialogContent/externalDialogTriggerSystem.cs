/*
 * Starts a speaker's conversation from outside, through the electronic device that a player would
 * use for it. The activate methods settle who speaks and to whom, and then all come to
 * startDialog. That one marks the speaker as played from outside, sets the conversation if asked,
 * and either begins it or urges on the one that is running.
 */
namespace Qorvel;

/// <summary>Has somebody speak without being asked: as one comes by, or when something happens.</summary>
public class externalDialogTriggerSystem : Behaviour
{
    public dialogContentSystem mainDialogContentSystem;
    public electronicDevice mainElectronicDevice;
    public bool setNewDialogIndex;
    public int newDialogIndex;
    public bool checkDialogContentSystemID;
    public int IDToCheck;

    public bool assignObjectManually, searchPlayerOnSceneIfNotAssigned;
    public SceneObject playerToConfigure;

    public void activateDialogByCharacter(SceneObject newCharacter)
    {
        // Nothing happens unless the character has the component and that one names its speaker.
        if (newCharacter?.Get<characterDialogContentSystem>() is not { mainDialogContentSystem: { } content } speaker) return;

        mainDialogContentSystem = content;
        if (checkDialogContentSystemID && content.dialogContentID != IDToCheck) return;

        mainElectronicDevice = speaker.mainElectronicDevice;
        activateDialog();
    }

    public void activateDialog()
    {
        // The search is tried only when a player is needed and none is set, and it finds one only
        // if searchPlayerOnSceneIfNotAssigned allows it.
        if (assignObjectManually && playerToConfigure == null) findPlayerOnScene();
        if (assignObjectManually && playerToConfigure == null) Log.Warning("WARNING: no object has been assigned manually on external dialog trigger system");
        else startDialog();
    }

    public void activateDialogToPlayer(SceneObject playerToCheck)
    {
        playerToConfigure = playerToCheck;
        if (playerToCheck != null) startDialog();
    }

    public void findPlayerOnScene()
    {
        if (searchPlayerOnSceneIfNotAssigned) playerToConfigure = Qorvel_Utils.findMainPlayerOnScene();
    }

    public void startDialog()
    {
        var content = mainDialogContentSystem;
        bool speaks = content is { dialogInProcess: true };
        if (content != null)
        {
            // Set before the device is activated, because the speaker's activateDialog looks at
            // this state.
            content.setPlayingExternalDialogState(true);
            if (setNewDialogIndex) content.setCompleteDialogIndex(newDialogIndex);
        }
        // If he is already speaking, this counts as the player's key to go on, with all the limits
        // of that key; the device is left alone.
        if (speaks) playerToConfigure?.Get<playerComponentsManager>()?.mainDialogSystem?.inputPlayNextDialogWioutPausingPlayer();
        else if (mainElectronicDevice != null)
        {
            mainElectronicDevice.setPlayerManually(playerToConfigure);
            // as if he had used it: it takes his view along, and gives it back
            if (playerToConfigure != null) mainElectronicDevice.setCurrentUser(playerToConfigure);
            mainElectronicDevice.activateDevice();
        }
    }
}
