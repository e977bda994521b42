namespace Qorvel;

/// <remarks>What players see and hear of it.</remarks>
public partial class pickUpObject
{
    const string SourceName = "Pickup Object Audio Source";

    public Sound pickUpSound;
    public Audio.AudioElement pickUpSoundAudioElement;

    public bool showPickupInfoOnTaken = true;
    public bool usePickupIconOnTaken;
    public Texture pickupIcon;

    /// <summary>An icon floats over it, chosen from the manager's by these names.</summary>
    public bool usePickupIconOnScreen = true;
    public string pickupIconGeneralName = "", pickupIconName = "";

    pickUpManager icons;

    public void playPickupSound()
    {
        if (pickUpSoundAudioElement is null) return;

        // whoever takes it sounds: the thing itself is gone by then
        if ((applyDamage.getAudioSource(finder, SourceName) ?? finder?.Get<SoundSource>()) is { } source)
            (pickUpSoundAudioElement.audioSource, pickUpSoundAudioElement.audioSourceAssigned) = (source, true);
        Audio.AudioPlayer.PlayOneShot(pickUpSoundAudioElement, SceneObject);
    }

    /// <summary>Writes a line on the screen of the player who has it now.</summary>
    /// <param name="amount">Stands for "-AMOUNT-".</param>
    public void showRecieveInfo(string info, int amount = 0)
    {
        if (info == "" || !showPickupInfoOnTaken || !finderIsPlayer && !finderIsVehicle || messages == null) return;

        messages.recieveInfo(info, amount, usePickupIconOnTaken ? pickupIcon : null, usePickupIconOnTaken);
    }

    public void pausePickupIconState() => icons?.setPauseState(true, SceneObject);
    public void resumePickupIconState() => icons?.setPauseState(false, SceneObject);

    public void removePickupIcon()
    {
        icons?.removeTarget(SceneObject);
        icons = null;
        if (examiningObject && finderIsPlayer) Hub(player)?.mainUsingDevicesSystem?.setExamineteDevicesCameraState(false, false);
    }

    public void removePickupIconAndDisableObject()
    {
        removePickupIcon();
        SceneObject.Active = false;
    }

    protected override void OnDestroy() => icons?.removeTarget(SceneObject);

    void ShowIcon()
    {
        if (!usePickupIconOnScreen || icons != null || Qorvel_Utils.Manager<pickUpManager>() is not { } manager) return;

        icons = manager;
        icons.setPickUpIcon(SceneObject, pickupIconGeneralName, pickupIconName);
    }
}
