/*
 * Judges whether a picture was taken from the right place, and guides people there by sound.
 * Entering the trigger makes somebody the current player, tells his phone about this place and
 * stores his distance as the scale for the beeps that OnPhysicsStep plays.
 * checkCurrentPlayerPosition is called for a picture and tests distance, direction and the things
 * that must be on it. The first picture that passes sets captureTakenCorrectly, which ends the
 * beeps and further checks.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A place from which a picture has to be taken, in one direction and with certain things on it. It beeps faster, the nearer somebody comes.</summary>
public class cameraPerspectiveSystem : Behaviour
{
    /// <summary>The lowest that a beep sounds.</summary>
    const float Lowest = .1f;

    public List<SceneObject> objectToLookList = [];
    /// <summary>Metres from the place, and degrees beside the direction.</summary>
    public float maxDistance, maxAngle;
    /// <summary>
    /// Pitch of the beep at the very place; it must not be below Lowest, because Math.Clamp throws
    /// when its bounds are reversed.
    /// </summary>
    public float maxPitchValue = 3;
    public int layerForUsers;
    public bool activateObjectOnCapture, disableObjectOnCapture;
    public List<SceneObject> objectToActiveList = [], objectToDisableList = [];
    public bool useCaptureSound, useProximitySound;
    public Sound captureSound, proximitySound;
    public AudioElement captureAudioElement = new(), proximityAudioElement = new();
    public SoundSource captureAudioSource, bipAudioSource;
    public bool useEventFunction;
    public EventList eventFunction = new();
    public Transform positionToStay, positionToLook;
    public bool showDebugPrint;

    [RunTime] public bool captureTakenCorrectly, playerInside;
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public smartphoneDevice smartphoneDeviceManager;

    float lastTimePlayed, triggerDistance, soundRate;

    protected override void OnStart()
    {
        Give(captureAudioElement, captureSound, captureAudioSource);
        Give(proximityAudioElement, proximitySound, bipAudioSource);

        static void Give(AudioElement element, Sound sound, SoundSource source)
        {
            // A sound or source set on this component replaces the one in the element; an empty
            // one leaves the element as it is.
            if (sound != null) element.clip = sound;
            if (source != null) element.audioSource = source;
        }
    }

    protected override void OnPhysicsStep()
    {
        // A player who was destroyed inside may not cause an exit, so the place is freed here for
        // the next one.
        if (playerInside && currentPlayer == null) playerInside = false;
        if (captureTakenCorrectly || !playerInside || !useProximitySound || Time.Now <= lastTimePlayed + soundRate) return;

        // The share of the entry distance that is left sets both pitch and pause. Entered at 8
        // metres and now at 2, it is .25: with maxPitchValue 3 the pitch is 1 + .75 * 2 = 2.5, and
        // the next beep comes after .25 seconds. At 16 metres the pitch would be -1 and is raised
        // to Lowest.
        float share = triggerDistance > 0 ? Vector3.Distance(currentPlayer.Transform.Position, positionToStay.Position) / triggerDistance : 0;
        if (bipAudioSource != null) bipAudioSource.Pitch = Math.Clamp(1 + (1 - share) * (maxPitchValue - 1), Lowest, maxPitchValue);
        AudioPlayer.PlayOneShot(proximityAudioElement, SceneObject);
        (lastTimePlayed, soundRate) = (Time.Now, share);
    }

    protected override void OnTriggerEnter(Collider other) => checkTriggerInfo(other, true);
    protected override void OnTriggerExit(Collider other) => checkTriggerInfo(other, false);

    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        if (col is null) return;

        var who = col.SceneObject;
        if (!Layers.Has(layerForUsers, who.Layer)) return;
        if (!isEnter)
        {
            if (who == currentPlayer) (currentPlayer, playerInside) = (null, false);
            return;
        }
        // The first one inside keeps the place; somebody who enters meanwhile has to enter again
        // after he has left.
        if (playerInside) return;

        (currentPlayer, playerInside) = (who, true);
        var rig = who.Get<playerComponentsManager>()?.mainPlayerCamera;
        // Searches below the character first, then below his camera, and finds a phone that is
        // inactive too.
        smartphoneDeviceManager = who.GetBelow<smartphoneDevice>(inactiveToo: true) ?? rig?.SceneObject.GetBelow<smartphoneDevice>(inactiveToo: true);
        smartphoneDeviceManager?.setCurrentPerspectiveSystem(this);
        triggerDistance = Vector3.Distance(who.Transform.Position, positionToStay.Position);
    }

    /// <summary>Somebody has taken a picture.</summary>
    public void checkCurrentPlayerPosition(Transform playerPosition, Transform cameraTransform, Camera deviceCamera)
    {
        if (playerPosition is null || cameraTransform is null || positionToStay is null || positionToLook is null) return;

        // maxDistance itself still passes, but maxAngle itself doesn't: with 10, an angle of 9.9
        // degrees is accepted and 10 is not. An empty objectToLookList asks for nothing.
        if (captureTakenCorrectly || Vector3.Distance(playerPosition.Position, positionToStay.Position) > maxDistance
            || Vector3.Angle(cameraTransform.Forward, positionToLook.Position - cameraTransform.Position) >= maxAngle
            || !objectToLookList.TrueForAll(thing => IsOnPicture(deviceCamera, thing))) return;

        // Set before the events, so that a picture they cause isn't counted again.
        captureTakenCorrectly = true;
        if (useCaptureSound)
        {
            // The sound follows slow motion: at half speed it has half its pitch.
            if (captureAudioSource != null) captureAudioSource.Pitch = Time.Scale;
            AudioPlayer.PlayOneShot(captureAudioElement, SceneObject);
        }
        if (activateObjectOnCapture) objectToActiveList.ForEach(thing => thing.Active = true);
        if (disableObjectOnCapture) objectToDisableList.ForEach(thing => thing.Active = false);
        if (useEventFunction) eventFunction.Call();
        smartphoneDeviceManager?.removeCurrentPerspectiveSystem();
        Log.If(showDebugPrint, "capture done correctly");
    }

    static bool IsOnPicture(Camera camera, SceneObject thing)
    {
        // An empty entry in the list counts as missing, and so the picture fails.
        if (camera == null || thing == null) return false;

        // A thing counts by its position, not its size: that point must lie in front of the camera
        // and strictly inside the edges.
        var place = camera.WorldToViewport(thing.Transform.Position);
        return place is { Z: > 0, X: > 0 and < 1, Y: > 0 and < 1 };
    }
}
