using Qorvel.Audio;

namespace Qorvel;

/// <summary>A button that does the same at each press, or a lever that is either on or off.</summary>
public class simpleSwitch : Behaviour
{
    public bool buttonEnabled = true;
    /// <summary>A button; else a lever.</summary>
    public bool useSingleSwitch = true;
    public bool buttonUsesAnimation = true, notUsableWhileAnimationIsPlaying = true;
    public string switchAnimationName = "simpleSwitch";
    public float animationSpeed = 1;
    public ClipPlayer buttonAnimation;
    public Sound pressSound;
    public AudioElement pressAudioElement = new();
    public SoundSource audioSource;

    /// <summary>Otherwise it calls an operation by its name.</summary>
    public bool useEventLists = true;
    public EventList objectToCallFunctions = new(), turnOnEvent = new(), turnOffEvent = new();
    public SceneObject objectToActive;
    public string activeFunctionName = "";
    /// <summary>Tells that operation which switch it was.</summary>
    public bool sendThisButton;
    public bool sendCurrentUser;
    public deviceStringAction deviceStringActionManager;

    [RunTime, Kept] public bool switchTurnedOn;
    [RunTime] public SceneObject currentPlayer;

    protected override void OnStart()
    {
        audioSource ??= Get<SoundSource>();
        if (pressSound != null) pressAudioElement.clip = pressSound;
        if (audioSource != null) pressAudioElement.audioSource = audioSource;
        if (buttonUsesAnimation && switchAnimationName != "") buttonAnimation ??= Get<ClipPlayer>();
        deviceStringActionManager ??= Get<deviceStringAction>();
        if (!switchTurnedOn) return;

        setDeviceStringActionState(true);
        if (!buttonUsesAnimation || buttonAnimation?[switchAnimationName] is not { } clip) return;

        Move();
        clip.Time = clip.Length;
    }

    public void setCurrentUser(SceneObject newPlayer) => currentPlayer = newPlayer;
    public void setCurrentPlayer(SceneObject newPlayer) => currentPlayer = newPlayer;

    public void activateDevice()
    {
        if (!buttonEnabled
            || buttonUsesAnimation && (buttonAnimation == null || notUsableWhileAnimationIsPlaying && buttonAnimation.IsPlaying(switchAnimationName))) return;

        if (!useSingleSwitch)
        {
            switchTurnedOn = !switchTurnedOn;
            setDeviceStringActionState(switchTurnedOn);
        }
        Move();
        AudioPlayer.PlayOneShot(pressAudioElement, SceneObject);

        if (sendCurrentUser && currentPlayer != null) objectToActive?.Send("setCurrentUser", currentPlayer);
        if (useEventLists) (useSingleSwitch ? objectToCallFunctions : switchTurnedOn ? turnOnEvent : turnOffEvent).Call();
        else objectToActive?.Send(activeFunctionName, sendThisButton ? SceneObject : null);
    }

    public void turnSwitchOn()
    {
        if (!switchTurnedOn) activateDevice();
    }

    public void turnSwitchOff()
    {
        if (switchTurnedOn) activateDevice();
    }

    public void setButtonEnabledState(bool state) => buttonEnabled = state;
    public void triggerButtonEventFromEditor() => activateDevice();
    public void setDeviceStringActionState(bool state) => deviceStringActionManager?.changeActionName(state);

    /// <summary>A lever goes back the way it came.</summary>
    void Move()
    {
        if (!buttonUsesAnimation || buttonAnimation[switchAnimationName] is not { } clip) return;

        bool back = !useSingleSwitch && !switchTurnedOn, moves = buttonAnimation.IsPlaying(switchAnimationName);
        clip.Speed = back ? -animationSpeed : animationSpeed;
        if (back && !moves) clip.Time = clip.Length;
        if (moves && !useSingleSwitch) buttonAnimation.CrossFade(switchAnimationName);
        else buttonAnimation.Play(switchAnimationName);
    }
}
