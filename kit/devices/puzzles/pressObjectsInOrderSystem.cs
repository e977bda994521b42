/*
 * Compares each press, by name, with the entry at correctPressedIndex: a match moves the index on,
 * a mismatch sets it back to 0, and passing the last entry opens the lock. Presses count only
 * after the system has been switched on, which also finds the camera and starts the Slide routine.
 * That routine casts rays from the fingers and calls the pointer events of the buttons they reach;
 * it does not call checkPressedPosition itself.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A lock of buttons, tiles or keys that open it when they are pressed in the right order.</summary>
public class pressObjectsInOrderSystem : Behaviour
{
    /// <summary>In the right order; one that comes twice stands here twice.</summary>
    public List<positionInfo> positionInfoList = [];
    public EventList allPositionsPressedEvent = new();
    public bool useIncorrectOrderSound;
    public Sound incorrectOrderSound;
    public AudioElement incorrectOrderAudioElement = new();
    public SoundSource mainAudioSource;

    /// <summary>A finger that slides over them presses each one that it comes to.</summary>
    public bool pressObjectsWhileMousePressed;
    public int pressObjectsLayer;

    [RunTime, Kept] public bool allPositionsPressed;
    [RunTime] public bool usingPressedObjectSystem, touching;
    /// <summary>The one that has to be pressed next.</summary>
    [RunTime] public int correctPressedIndex;
    [RunTime] public SceneObject currentObjectPressed, previousObjectPressed;

    Camera mainCamera;
    Routine sliding;

    protected override void OnStart()
    {
        if (mainAudioSource == null) mainAudioSource = Get<SoundSource>();
        if (mainAudioSource != null) incorrectOrderAudioElement.audioSource = mainAudioSource;
        if (incorrectOrderSound != null) incorrectOrderAudioElement.clip = incorrectOrderSound;
    }

    public void startOrStopPressedObjectSystem() => setUsingPressedObjectSystemState(!usingPressedObjectSystem);

    /// <summary>
    /// The old routine is stopped before a new one starts, so switching on twice leaves just one.
    /// The index is not touched, so a half-finished order is still there when the player comes
    /// back.
    /// </summary>
    public void setUsingPressedObjectSystemState(bool state)
    {
        usingPressedObjectSystem = state;
        stopUpdateCoroutine();
        touching = false;
        if (!state) return;

        // CameraOf gives null if any link between the player and his camera is missing, and then
        // the main player camera of the scene is used.
        mainCamera = CameraOf(Get<electronicDevice>()?.getCurrentPlayer()) ?? Qorvel_Utils.findMainPlayerCameraComponentOnScene();
        StartRoutine(ref sliding, Slide());
    }

    public void stopUpdateCoroutine() => StopRoutine(ref sliding);

    /// <summary>
    /// An empty list never opens, as the index is already at its end. A wrong press is not tried
    /// again as a first one: with the order A, B, pressing A, A leaves the index at 0, and A has to
    /// be pressed once more.
    /// </summary>
    public void checkPressedPosition(string positionName)
    {
        if (!usingPressedObjectSystem || allPositionsPressed || correctPressedIndex >= positionInfoList.Count) return;

        var next = positionInfoList[correctPressedIndex];
        if (next.positionName != positionName)
        {
            resetPressedObjects();
            if (useIncorrectOrderSound) AudioPlayer.PlayOneShot(incorrectOrderAudioElement, SceneObject);
            return;
        }

        next.positionActive = true;
        correctPressedIndex++;
        if (next.usePositionEvent && next.positionEvent.HasBoundCalls) next.positionEvent.Call();
        if (correctPressedIndex < positionInfoList.Count) return;

        // Set before the event, so that its listeners find the lock open and further presses are
        // ignored.
        allPositionsPressed = true;
        if (allPositionsPressedEvent.HasBoundCalls) allPositionsPressedEvent.Call();
    }

    /// <summary>
    /// Leaves allPositionsPressed as it is, so a lock that is open stays open.
    /// </summary>
    public void resetPressedObjects()
    {
        correctPressedIndex = 0;
        foreach (var position in positionInfoList) position.positionActive = false;
    }

    static Camera CameraOf(SceneObject player) => player?.Get<playerComponentsManager>()?.mainPlayerCamera?.getMainCamera();

    IEnumerator<Wait> Slide()
    {
        // This never ends by itself; stopUpdateCoroutine has to stop it.
        while (true)
        {
            if (pressObjectsWhileMousePressed && mainCamera != null)
                foreach (var touch in Fingers.Down) Follow(touch);
            yield return Wait.PhysicsStep;
        }
    }

    void Follow(Touch touch)
    {
        if (touch.Phase >= TouchPhase.Ended)
        {
            touching = false;
            return;
        }

        bool begins = touch.Phase == TouchPhase.Began;
        // Only a touch that begins turns this on. A finger that was already down when the system
        // was switched on therefore presses nothing by sliding.
        touching |= begins;
        var ray = mainCamera.ScreenRay(touch.Position);
        if (!touching || !Physics.Ray(ray.Origin, ray.Direction, out var hit, layers: pressObjectsLayer)) return;

        currentObjectPressed = hit.SceneObject;
        // A finger that rests on one object presses it once and not at every step. A ray that hits
        // nothing leaves the memory alone, so sliding off an object and back onto it is no new
        // press.
        if (currentObjectPressed == previousObjectPressed) return;

        previousObjectPressed = currentObjectPressed;
        // the first one is pressed by the finger itself
        if (begins || currentObjectPressed.Get<PointerEvents>() is not { } button) return;

        button.Entered.Call();
        button.Pressed.Call();
    }

    public class positionInfo
    {
        public string positionName;
        public bool usePositionEvent;
        public EventList positionEvent = new();
        /// <summary>Pressed since the last mistake.</summary>
        public bool positionActive;
    }
}
