/*
 * Runs the use of a padlock from the first touch to its opening. activatePadlock begins or ends
 * the use, and meanwhile OnFrame hands fingers and keys to the wheels. When a turned wheel
 * completes the code, checkNumber calls setLockedState, which opens the lock, raises the events
 * and sends the user away. OnStart must have run before a wheel turns, since it works out the
 * angles.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A lock with wheels of numbers that opens when they show its code.</summary>
public partial class padlockSystem : Behaviour
{
    /// <summary>One digit for each wheel.</summary>
    public string correctCode = "";
    public bool useEventsOnUnlock;
    public EventList eventOnUnlock = new();
    /// <summary>Whoever opened it steps back before the events, not after them.</summary>
    public bool callEventsAfterActivateUnlock;
    /// <summary>Seconds before he does.</summary>
    public float waitDelayAfterUnlock;

    public Sound corretPassSound, keyPressSound;
    public AudioElement corretPassAudioElement = new(), keyPressAudioElement = new();
    public SoundSource audioSource;
    public electronicDevice deviceManager;
    public examineObjectSystem examineObjectManager;

    [RunTime] public bool usingDevice;
    [RunTime, Kept] public bool unlocked;
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public playerInputManager playerInput;

    padlockSystemPlayerManagement user;

    protected override void OnStart()
    {
        // With 10 numbers a wheel turns 36 degrees for each. At least 1 is taken, so that 0
        // doesn't divide.
        anglePerWheel = 360 / Math.Max(numbersPerWheel, 1);
        // Turning sets only the roll by the number, and takes pitch and yaw from here.
        foreach (var wheel in wheels) wheel.pitchAndYaw = wheel.wheelTransform.LocalAngles;
        if (audioSource == null) audioSource = Get<SoundSource>();
        if (audioSource != null) corretPassAudioElement.audioSource = keyPressAudioElement.audioSource = audioSource;
        if (corretPassSound != null) corretPassAudioElement.clip = corretPassSound;
        if (keyPressSound != null) keyPressAudioElement.clip = keyPressSound;
        if (deviceManager == null) deviceManager = Get<electronicDevice>();
        if (examineObjectManager == null) examineObjectManager = Get<examineObjectSystem>();
        // A lock that was already open when kept starts without its collider, as setLockedState
        // would have left it.
        if (unlocked && Get<Collider>() is { } own) own.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (!usingDevice || unlocked || playerInput is { } input && input.isGameManagerPaused()) return;

        FollowFingers();
        FollowKeys();
    }

    /// <summary>
    /// The same call begins and ends the use, by turns.
    /// </summary>
    public void activatePadlock()
    {
        usingDevice = !usingDevice;
        if (usingDevice)
        {
            currentPlayer = deviceManager?.getCurrentPlayer();
            var hub = currentPlayer?.Get<playerComponentsManager>();
            (playerInput, user) = (hub?.mainPlayerInputManager, hub?.mainPadlockSystemPlayerManagement);
            user?.setCurrentPadlockSystem(this);
        }
        else LetGo();
        // On leaving, user is still the one found at the beginning, so the same character is told
        // that he is free.
        user?.setUsingPadlockState(usingDevice);
    }

    /// <summary>
    /// Only true has an effect; false leaves the lock as it is.
    /// </summary>
    public void setLockedState(bool state)
    {
        if (!state) return;

        AudioPlayer.PlayOneShot(corretPassAudioElement, SceneObject);
        // Set before the events and before anybody leaves, so that no further input turns a wheel
        // and checkNumber doesn't open the lock twice.
        unlocked = true;
        // OnFrame no longer follows the fingers once unlocked, so a wheel still held must be
        // released here to give the examined object its rotation back.
        LetGo();
        if (Get<Collider>() is { } own) own.Enabled = false;

        // With a delay this only starts the wait, and the events below still come before he steps
        // back.
        if (callEventsAfterActivateUnlock) checkStopUsingDevice();
        if (useEventsOnUnlock) eventOnUnlock.Call();
        deviceManager?.unlockObject();
        if (!callEventsAfterActivateUnlock) checkStopUsingDevice();
    }

    public void checkStopUsingDevice()
    {
        if (waitDelayAfterUnlock > 0) StartRoutine(StopLater());
        else StopUse();
    }

    public void changeExamineObjectState(bool state) => examineObjectManager?.setRotationState(state);

    IEnumerator<Wait> StopLater()
    {
        yield return Wait.Seconds(waitDelayAfterUnlock);
        StopUse();
    }

    // whoever has left by himself must not begin anew
    void StopUse()
    {
        if (usingDevice) deviceManager?.stopUsindDevice();
    }
}
