/*
 * Reacts to presses on the marked places of an examined object. checkExaminePlaceInfo looks the
 * pressed transform up in examinePlaceList, checks its turn if pressPlacesInOrder is set, and
 * hands it to Press, which carries out whatever that place has switched on. The order asked for is
 * that of the list, and currentPlacePressedIndex holds the position due next.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Places on the thing that do something when they are pressed.</summary>
public partial class examineObjectSystem
{
    public List<examinePlaceInfo> examinePlaceList = [];
    /// <summary>A wrong one, and all begins anew.</summary>
    public bool pressPlacesInOrder;
    public bool useIncorrectPlacePressedMessage;
    public string incorrectPlacePressedMessage = "";
    /// <summary>Seconds.</summary>
    public float incorrectPlacePressedMessageDuration;

    [RunTime] public int currentPlacePressedIndex;

    public void checkExaminePlaceInfo(Transform examinePlaceToCheck)
    {
        int index = IndexOf(examinePlaceToCheck);
        // Unknown and disabled places are ignored; they don't count as wrong ones.
        if (index < 0) return;

        if (pressPlacesInOrder && index != currentPlacePressedIndex)
        {
            // The wrong press isn't taken as a new beginning. After places 0 and 1, pressing 0
            // again only resets, and 0 has to be pressed once more to start.
            currentPlacePressedIndex = 0;
            if (useIncorrectPlacePressedMessage) finder?.checkShowObjectMessage(incorrectPlacePressedMessage, incorrectPlacePressedMessageDuration);
            return;
        }
        // Moves on before Press, so events called there already see the next position.
        if (pressPlacesInOrder) currentPlacePressedIndex++;
        Press(examinePlaceList[index]);
    }

    public void setExaminePlaceEnabledState(Transform examinePlaceToCheck)
    {
        // Only switches a place off, and only the first one with this transform.
        if (examinePlaceList.Find(place => place.examinePlaceTransform == examinePlaceToCheck) is { } found) found.elementPlaceDisabled = true;
    }

    int IndexOf(Transform wanted) =>
        wanted == null ? -1 : examinePlaceList.FindIndex(place => !place.elementPlaceDisabled && place.examinePlaceTransform == wanted);

    void Press(examinePlaceInfo place)
    {
        if (place.showMessageOnPress) finder?.checkShowObjectMessage(place.messageOnPress, place.messageDuration);
        if (place.stopUseObjectOnPress) finder?.useDevice();
        if (place.disableObjectInteractionOnPress)
        {
            StayAway();
            if (place.removeObjectFromDevicesList) finder?.removeDeviceFromListExternalCall(SceneObject);
        }
        if (place.useEventOnPress)
        {
            // The event that carries the player comes before the plain one, and both need
            // useEventOnPress.
            if (place.sendPlayerOnEvent) place.eventToSendPlayer.Call(currentPlayer);
            place.eventOnPress.Call();
        }
        if (place.resumePlayerInteractionButtonOnPress) finder?.setUseDeviceButtonEnabledState(true, this);
        // Comes after resuming, so a place with both settings leaves the button paused.
        if (place.pausePlayerInteractionButtonOnPress) finder?.setUseDeviceButtonEnabledState(false, this);
        // From now on IndexOf passes over this place.
        if (place.disableElementPlaceAfterPress) place.elementPlaceDisabled = true;
        if (place.useSoundOnPress) AudioPlayer.PlayOneShot(place.soundOnPressAudioElement, SceneObject);
    }

    public class examinePlaceInfo
    {
        public string Name;
        /// <summary>By which those who press it name it.</summary>
        public Transform examinePlaceTransform;
        public bool showMessageOnPress;
        public string messageOnPress = "";
        /// <summary>Seconds.</summary>
        public float messageDuration;
        public bool useEventOnPress, sendPlayerOnEvent;
        public EventList eventOnPress = new();
        public EventList<SceneObject> eventToSendPlayer = new();
        public bool stopUseObjectOnPress, disableObjectInteractionOnPress, removeObjectFromDevicesList;
        /// <summary>Whether the player can still put it back by the button.</summary>
        public bool resumePlayerInteractionButtonOnPress, pausePlayerInteractionButtonOnPress;
        public bool disableElementPlaceAfterPress, elementPlaceDisabled;
        public bool useSoundOnPress;
        public Sound soundOnPress;
        public AudioElement soundOnPressAudioElement = new();
    }
}
