using Qorvel.Localization;

namespace Qorvel;

/// <summary>A panel that is hacked by repeating a row of directions before the time is over.</summary>
public class hackTerminal : Behaviour
{
    /// <summary>Seconds until whoever is done looks up.</summary>
    const float LookUp = 1;

    /// <summary>How fast the bar of time empties, and how much of a swipe has to go in its direction.</summary>
    const float Emptying = 15, Straight = .906f;

    const string Begins = "Hacking...", Done = "Hacked Successfully!", Failed = "Hack failed!";

    /// <summary>On the bar of time, each second.</summary>
    public float timerSpeed = 10;
    /// <summary>Seconds for a whole message.</summary>
    public float typeTime;
    /// <summary>Seconds between two of the letters that flicker behind a message.</summary>
    public float characterChangeRate = .1f;
    /// <summary>Pixels.</summary>
    public float minSwipeDist = 50;
    /// <summary>After a mistake one looks up at once.</summary>
    public bool resetAfterIncorrectHack;
    /// <summary>Closes what shows the directions, and opens it backwards.</summary>
    public string hackingAnimation = "";
    /// <summary>Whoever uses this device hacks.</summary>
    public SceneObject electronicDeviceGameObject;
    /// <summary>The terminal that the code on the panel belongs to.</summary>
    public SceneObject objectToHack;
    /// <summary>Left, right, up and down. There are as many directions to enter.</summary>
    public Texture[] icons = [];
    public EventList correctHackedlyFunction = new(), incorrectlyHackedFunction = new();

    /// <summary>Has a picture for each direction.</summary>
    public SceneObject hackHud;
    public Label hackText, currentPasswordText;
    /// <summary>Slides out of the device, to this place beside it.</summary>
    public SceneObject content;
    public Transform hackTerminalTargetTransform;
    public Image backGround;
    public Color hackedColor = Color.White;
    public Slider timeSlider;
    public moveCameraToDevice cameraMovementManager;

    [RunTime] public bool usingPanel, hacked;
    /// <summary>It takes directions.</summary>
    [RunTime] public bool checkHackState;
    [RunTime] public List<int> order = [];
    [RunTime] public int currentButtonIndex;

    static readonly Color open = new(1, 1, 1, .5f);

    readonly List<Image> iconsImage = [];
    ClipPlayer hackHudAnimation;
    playerInputManager playerInput;
    Vector3 closedPlace;
    Quaternion closedTurn;
    Routine slide, lookUp;
    bool sliding, slidOut, panelClosed, emptying, closing, tinting, keyPressed;
    Vector2? swipeStart;

    string finalText = "";
    char flicker;
    int typed;
    float typedAt, flickeredAt;

    public bool CanBegin => !usingPanel && !hacked && icons.Length > 0;

    protected override void OnStart()
    {
        getCameraMovementManager();
        if (this.Lacks(hackHud) || this.Lacks(content)) return;

        iconsImage.AddRange(hackHud.GetAllBelow<Image>(inactiveToo: true));
        hackHudAnimation = hackHud.Get<ClipPlayer>();
        hackHud.Active = content.Active = false;
        setTextContent(new('#', objectToHack?.Get<accessTerminal>()?.code.Length ?? 0));
        (closedPlace, closedTurn) = (content.Transform.LocalPosition, content.Transform.LocalRotation);
    }

    protected override void OnFrame()
    {
        if (checkHackState && !terminalScreen.IsPaused && hackHudAnimation?.IsPlaying(hackingAnimation) != true) Play();
        if (emptying) Empty();
        if (closing && hackHudAnimation?.IsPlaying(hackingAnimation) != true) usingPanel = closing = hackHud.Active = false;
        if (finalText != "" && hackHud.Active) Write();
        if (tinting) tinting = !terminalScreen.Towards(backGround, hackedColor);
        if (hacked && panelClosed && !sliding && !usingPanel && lookUp == null) SceneObject.Active = false;
    }

    /// <remarks>The view must not stay with a panel that is gone.</remarks>
    protected override void OnDisable()
    {
        if (checkHackState) stopHacking();
    }

    public void getCameraMovementManager() => cameraMovementManager ??= Get<moveCameraToDevice>();
    public void setTextContent(string newText)
    {
        if (currentPasswordText != null) currentPasswordText.Text = newText;
    }

    /// <summary>The device has taken its user's eyes already, and will give them back.</summary>
    public void hasMoveCameraToDevice()
    {
        getCameraMovementManager();
        cameraMovementManager?.hasSecondMoveCameraToDevice();
    }

    public void activeHack()
    {
        if (!CanBegin) return;

        content.Active = hackHud.Active = true;
        moveHackTerminal(true);
        setCurrentPlayer();
        StopRoutine(ref lookUp);
        cameraMovementManager?.moveCamera(true);
        PlayHud(opens: true);
        timeSlider.Value = timeSlider.Least;
        setHackText(Begins);

        order.Clear();
        for (int i = 0; i < icons.Length; i++)
        {
            order.Add(Chance.Range(0, icons.Length));
            if (i < iconsImage.Count) (iconsImage[i].Texture, iconsImage[i].Color) = (icons[order[i]], open);
        }
        currentButtonIndex = 0;
        swipeStart = null;
        keyPressed = true;
        emptying = closing = false;
        checkHackState = usingPanel = true;
    }

    public void setCurrentPlayer()
    {
        var device = electronicDeviceGameObject?.Get<electronicDevice>();
        var player = device?.getCurrentPlayer();
        playerInput = player?.Get<playerInputManager>();
        if (cameraMovementManager == null) return;

        cameraMovementManager.UsedThrough = device;
        cameraMovementManager.setCurrentPlayer(player);
    }

    /// <param name="button">0 left, 1 right, 2 up, 3 down; -1 when the time is over.</param>
    public void checkButton(int button)
    {
        if (!checkHackState) return;
        if (button != order[currentButtonIndex])
        {
            incorretlyHacked();
            return;
        }

        if (currentButtonIndex < iconsImage.Count) iconsImage[currentButtonIndex].Color = Color.White;
        if (++currentButtonIndex < order.Count) return;

        (hacked, tinting) = (true, backGround != null);
        setHackText(Done);
        disableHack(true);
        correctHackedlyFunction.Call();
    }

    public void incorretlyHacked()
    {
        setHackText(Failed);
        disableHack(!resetAfterIncorrectHack);
        incorrectlyHackedFunction.Call();
    }

    /// <summary>Whoever hacks goes away, or is made to.</summary>
    public void stopHacking()
    {
        if (!checkHackState && lookUp == null) return;

        bool failed = checkHackState;
        EndInput();
        StopRoutine(ref lookUp);
        // whoever has used the device already got his eyes back from there
        if (cameraMovementManager is { secondMoveCameraToDevice: true }) cameraMovementManager.stopMovement();
        else cameraMovementManager?.moveCamera(false);
        if (!failed) return;

        setHackText(Failed);
        incorrectlyHackedFunction.Call();
    }

    /// <param name="state">In a moment, and not at once.</param>
    public void disableHack(bool state)
    {
        EndInput();
        if (state) StartRoutine(ref lookUp, LookUpSoon());
        else cameraMovementManager?.moveCamera(false);
    }

    /// <summary>It comes out once, and goes back for good.</summary>
    public void moveHackTerminal(bool state)
    {
        if (content is null || hackTerminalTargetTransform is null || (state ? slidOut : !slidOut || panelClosed)) return;

        if (state) slidOut = true;
        else panelClosed = true;
        StartRoutine(ref slide,
            Slide(state ? hackTerminalTargetTransform.LocalPosition : closedPlace, state ? hackTerminalTargetTransform.LocalRotation : closedTurn));
    }

    public void setHackText(string text)
    {
        if (hackText is null) return;

        finalText = UIElementsLocalizationManager.Say(text);
        hackText.Text = "";
        (typed, typedAt) = (0, Time.Now);
    }

    void EndInput()
    {
        checkHackState = false;
        currentButtonIndex = 0;
        emptying = true;
    }

    void Play()
    {
        int direction = Steered();
        if (direction < 0) direction = Swiped();
        if (direction >= 0)
        {
            checkButton(direction);
            return;
        }

        timeSlider.Value += Time.FrameTime * timerSpeed;
        if (timeSlider.Value >= timeSlider.Most) checkButton(-1);
    }

    /// <summary>One direction for each time that the stick leaves its rest.</summary>
    int Steered()
    {
        var axis = playerInput?.getPlayerRawMovementAxis() ?? default;
        if (keyPressed)
        {
            keyPressed = axis.LengthSquared() > 1e-10f;
            if (keyPressed) return -1;
        }

        int direction = axis.X < 0 || Input.WasPressed(KeyCode.LeftArrow) ? 0
            : axis.X > 0 || Input.WasPressed(KeyCode.RightArrow) ? 1
            : axis.Y > 0 || Input.WasPressed(KeyCode.UpArrow) ? 2
            : axis.Y < 0 || Input.WasPressed(KeyCode.DownArrow) ? 3 : -1;
        if (direction >= 0) keyPressed = true;
        return direction;
    }

    int Swiped()
    {
        if (!touchJoystick.checkTouchPlatform() && Follow(Input.MouseTouch) is >= 0 and var byMouse) return byMouse;

        foreach (var touch in Input.Touches)
            if (Follow(touch) is >= 0 and var direction) return direction;
        return -1;
    }

    int Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began) swipeStart ??= touch.Position;
        if (touch.Phase != TouchPhase.Ended || swipeStart is not { } start) return -1;

        swipeStart = null;
        var way = touch.Position - start;
        if (way.Length() <= minSwipeDist) return -1;

        way = Vector2.Normalize(way);
        return way.Y > Straight ? 2 : way.Y < -Straight ? 3 : way.X < -Straight ? 0 : way.X > Straight ? 1 : -1;
    }

    void Empty()
    {
        timeSlider?.Value -= Emptying * Time.FrameTime;
        if (timeSlider is { } time && time.Value > time.Least) return;

        (emptying, closing) = (false, true);
        PlayHud(opens: false);
    }

    void PlayHud(bool opens)
    {
        if (hackHudAnimation?[hackingAnimation] is not { } clip) return;

        hackHudAnimation.Stop();
        (clip.Speed, clip.Time) = opens ? (-1, clip.Length) : (1, 0);
        hackHudAnimation.Play(hackingAnimation);
    }

    /// <summary>Letter by letter, with another one that flickers behind.</summary>
    void Write()
    {
        if (Time.Now >= flickeredAt + characterChangeRate) (flicker, flickeredAt) = ((char)Chance.Range('*', '~'), Time.Now);
        float each = typeTime / finalText.Length;
        for (; typed < finalText.Length && (finalText[typed] == ' ' || Time.Now >= typedAt + each); typed++)
            if (finalText[typed] != ' ') typedAt += each;
        hackText.Text = finalText[..typed] + flicker;
        if (typed < finalText.Length) return;

        (hackText.Text, finalText) = (finalText, "");
    }

    IEnumerator<Wait> LookUpSoon()
    {
        yield return Wait.Seconds(LookUp);
        lookUp = null;
        cameraMovementManager?.moveCamera(false);
    }

    IEnumerator<Wait> Slide(Vector3 place, Quaternion turn)
    {
        sliding = true;
        var panel = content.Transform;
        var (from, fromTurn) = (panel.LocalPosition, panel.LocalRotation);
        for (float passed = 0; passed < 1;)
        {
            yield return Wait.Frame;
            passed = Math.Min(passed + Time.FrameTime, 1);
            panel.SetLocalPose(Vector3.Lerp(from, place, passed), Quaternion.Blend(fromTurn, turn, passed));
        }
        sliding = false;
    }
}
