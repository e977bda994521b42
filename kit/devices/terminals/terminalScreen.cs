using Qorvel.Audio;

namespace Qorvel;

/// <summary>A device whose screen has pictures for keys. Its canvas needs a <see cref="deviceScreen"/>.</summary>
public abstract class terminalScreen : Behaviour
{
    /// <summary>Colour units a second, from one look of the screen to the next.</summary>
    const float TintSpeed = 3;

    /// <summary>Digits and letters can be typed as well.</summary>
    public bool allowToUseKeyboard;
    public Sound wrongPassSound, corretPassSound, keyPressSound;
    public AudioElement wrongPassAudioElement = new(), corretPassAudioElement = new(), keyPressAudioElement = new();
    public SoundSource audioSource;
    public Color unlockedColor = Color.White;
    public Image wallPaper;
    public Label stateText;
    public electronicDevice deviceManager;

    [RunTime] public bool usingDevice;
    [RunTime, Kept] public bool unlocked;
    /// <summary>The screen shows the colour of its state.</summary>
    [RunTime] public bool changedColor;
    [RunTime] public List<Image> keysList = [];
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public Camera mainCamera;

    protected override void OnStart()
    {
        deviceManager ??= Get<electronicDevice>();
        audioSource ??= Get<SoundSource>();
        foreach (var (element, sound)
            in new[] { (wrongPassAudioElement, wrongPassSound), (corretPassAudioElement, corretPassSound), (keyPressAudioElement, keyPressSound) })
        {
            if (sound != null) element.clip = sound;
            if (audioSource != null) element.audioSource = audioSource;
        }
    }

    /// <summary>Whoever is gone or leaves a broken terminal must not stay bound to it.</summary>
    protected override void OnDisable()
    {
        if (usingDevice) deviceManager?.cancelUseElectronicDevice();
    }

    /// <summary>An element was pressed.</summary>
    public abstract void checkButton(SceneObject button);

    public void getCurrentUser()
    {
        currentPlayer = deviceManager?.getCurrentPlayer();
        mainCamera = currentPlayer?.Get<playerComponentsManager>()?.getPlayerCamera()?.getMainCamera();
    }

    public void playSound(AudioElement sound) => AudioPlayer.PlayOneShot(sound, SceneObject);

    internal static bool IsPaused => gameManager.Instance is { gamePaused: true };

    protected void MakeKey(SceneObject element)
    {
        if (element?.Get<Image>() == null) return;

        var key = element.Get<Button>() ?? element.Add<Button>();
        key.Disabled = key.Normal;
        key.Clicked.AddListener(() => checkButton(element));
    }

    protected void Tint(Color goal)
    {
        if (changedColor) return;

        changedColor = Towards(wallPaper, goal) & Towards(stateText, goal);
    }

    internal static bool Towards(Graphic what, Color goal)
    {
        if (what == null) return true;

        var (now, end) = (new Vector4(what.Color.R, what.Color.G, what.Color.B, what.Color.A), new Vector4(goal.R, goal.G, goal.B, goal.A));
        float left = Vector4.Distance(now, end), step = TintSpeed * Time.FrameTime;
        what.Color = left <= step ? goal : Color.Lerp(what.Color, goal, step / left);
        return left <= step;
    }
}
