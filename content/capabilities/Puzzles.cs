/*
 * Lets a character hold things before his eyes and work puzzles and padlocks, with or without a
 * mouse. Keys turns key presses into calls on the components that Give adds to the character. When
 * examining begins or ends, its events run Begin or End of ThingsBeforeEyes, which sets the blur,
 * the hint and PointerKeys. PointerKeys then makes mouse input out of the movement keys and the
 * space bar. A second camera is there for the thing itself, apart from the one whose picture is
 * blurred.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>
/// Looks at things closely: turns them before the eyes, drags pieces, and works padlocks. A mouse does it all, as do
/// the keys for walking or a gamepad.
/// </summary>
sealed class Puzzles : Capability
{
    public const string Farther = "Move it away", Nearer = "Bring it near", Turn = "Turn the piece", AsBefore = "As it was";

    public override string Name => "Puzzles";

    public override While During => While.Puzzle;

    /// <summary>
    /// Nothing here asks whether a puzzle, a padlock or an examined thing is in use; a key calls
    /// all that it lists. The flags differ in meaning: with Pressed and Released they say that the
    /// key is down or up, with Held and the wheel they give the direction, true for farther and
    /// false for nearer.
    /// </summary>
    public override KeyAction[] Keys =>
    [
        new(Farther, KeyCode.Equals, joystickButtons.TopDPadY)
        {
            Pressed = c => new() { { Pieces(c).puzzleObjectInputIncreaseObjectHolDistanceByButton, true } },
            Released = c => new() { { Pieces(c).puzzleObjectInputIncreaseObjectHolDistanceByButton, false } },
            Held = c => new() { { Examined(c).examineObjectInputSetZoomValue, true } },
            WheelAway = c =>
                new() { { Pieces(c).puzzleObjectInputSetObjectHolDistanceByMouseWheel, true }, { c.mainPadlockSystemPlayerManagement.inputRotateWheel, true } },
        },
        new(Nearer, KeyCode.Minus, joystickButtons.BottomDPadY)
        {
            Pressed = c => new() { { Pieces(c).puzzleObjectInputDecreaseObjectHolDistanceByButton, true } },
            Released = c => new() { { Pieces(c).puzzleObjectInputDecreaseObjectHolDistanceByButton, false } },
            Held = c => new() { { Examined(c).examineObjectInputSetZoomValue, false } },
            WheelNear = c => new()
            {
                { Pieces(c).puzzleObjectInputSetObjectHolDistanceByMouseWheel, false }, { c.mainPadlockSystemPlayerManagement.inputRotateWheel, false }
            },
        },
        new(Turn, KeyCode.M, joystickButtons.LeftTrigger)
        {
            Pressed = c => new() { { Pieces(c).puzzleObjectInputSetRotateObjectState, true } },
            Released = c => new() { { Pieces(c).puzzleObjectInputSetRotateObjectState, false } },
        },
        new(AsBefore, KeyCode.Backspace, joystickButtons.LeftStickClick)
        {
            Pressed = c => new() { Pieces(c).puzzleObjectInputResetPuzzle, Examined(c).examineObjectInputResetRotationAndPosition }
        },
        new("Read what it says", KeyCode.Return, joystickButtons.RightStickClick) { Pressed = c => new() { Examined(c).examineObjectInputCheckIfMessage } },
    ];

    /// <summary>
    /// Looked up when a key is used, not when Keys is built. The name hides the class
    /// HollowHunt.Pieces in here, which is why Give writes that one in full.
    /// </summary>
    static puzzleSystemPlayerManagement Pieces(playerComponentsManager character) => character.mainPuzzleSystemPlayerManagement;
    static examineObjectSystemPlayerManagement Examined(playerComponentsManager character) => character.mainExamineObjectSystemPlayerManagement;

    /// <summary>
    /// The character needs his camera and mainUsingDevicesSystem beforehand, as both are used
    /// without a check. A missing iconButton is allowed for: the hint then isn't added to the
    /// screen.
    /// </summary>
    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var eye = character.mainPlayerCamera.mainCamera;
        mouseCursorController pointer = new();
        // Off until Begin, or the keys for walking would move the pointer during play.
        PointerKeys keys = new() { Enabled = false };
        ThingsBeforeEyes view = new()
        {
            world = eye.Get<ScreenEffects>(), pointer = pointer, keys = keys, finder = character.mainUsingDevicesSystem,
            hint = HollowHunt.Pieces.KeyHint("E", "Put it back")
        };
        view.hint.Active = false;
        // beside the thing, where nothing bright lies behind it
        view.hint.Get<Pane>().AnchorMin = view.hint.Get<Pane>().AnchorMax = new(.86f, 0);
        view.finder.iconButton?.Transform.Parent.SceneObject.Add(view.hint);
        player.Add(new SceneObject("Pointer") { pointer, view });
        character.SceneObject.Add(keys);

        character.Add(new padlockSystemPlayerManagement());
        character.Add(new puzzleSystemPlayerManagement());
        character.Add(new examineObjectSystemPlayerManagement
        {
            useEventsOnStateChange = true, evenOnStateEnabled = { view.Begin }, eventOnStateDisabled = { view.End }
        });

        // Sees the Examined layer alone and has no backdrop, so the world stays visible around the
        // thing. Near is small so that what is held close isn't cut open. It starts disabled and
        // is handed to usingDevicesSystem below.
        Camera near = new()
        {
            FieldOfView = 46, Near = .02f, Far = 4, LayerMask = 1 << GameLayers.Examined, Backdrop = Backdrop.Nothing, Order = 1, Enabled = false
        };
        eye.SceneObject.Add(new SceneObject("Eye for things")
        {
            near,
            new SceneObject("Lamp")
            {
                Layer = GameLayers.Examined, Position = new(-.35f, .45f, -.1f),
                Parts = [new Light { Color = new(1, .93f, .82f), Intensity = 1.6f, Range = 3, Size = .8f }]
            },
        });
        character.mainUsingDevicesSystem.examinateDevicesCamera = near;
    }
}

/// <summary>While somebody holds a thing before his eyes, the world behind it blurs.</summary>
public class ThingsBeforeEyes : Behaviour
{
    const float Blurred = .6f;

    public ScreenEffects world;
    public mouseCursorController pointer;
    public PointerKeys keys;
    /// <summary>The other hints rest meanwhile.</summary>
    public SceneObject hint;
    public usingDevicesSystem finder;

    protected override void OnFrame()
    {
        // he may lay the gamepad down meanwhile
        if (hint.Active) hint.GetBelow<Label>().Text = finder.playerInput.LabelOf(finder.useDevicesActionName);
    }

    public void Begin() => Show(true);

    public void End() => Show(false);

    void Show(bool state)
    {
        world.Blur = state ? Blurred : 0;
        hint.Active = state;
        // the other stick turns the thing
        pointer.setUseRightOrLeftJoysticsAxis(!state);
        if (state) keys.Begin();
        else keys.End();
    }
}

/// <summary>A mouse for those who have none: the keys for walking move it, and the space bar is its button.</summary>
public class PointerKeys : Behaviour
{
    /// <summary>Pixels a second on a screen of 1080 rows.</summary>
    const float Speed = 560;

    public playerInputManager player;
    public puzzleSystemPlayerManagement puzzles;
    public examineObjectSystemPlayerManagement examined;

    bool presses;

    public void Begin() => Enabled = true;
    public void End() => Enabled = false;

    protected override void OnFrame()
    {
        if (player.isGameManagerPaused()) return;

        // Clamped so that a diagonal isn't faster, and scaled by the screen so that crossing it
        // takes equally long at any size: a frame of 1/60 second moves 560 / 60 = 9.3 pixels on
        // 1080 rows and 18.7 on 2160.
        var way = player.getRealMovementAxisInput().ClampLength(1) * (Speed * Time.FrameTime * Screen.Height / 1080);
        // what has no places to point at turns by these keys alone
        bool turns = way != default && examined is { examiningObject: true, currentExanimeObject.examinePlaceList.Count: 0 };
        // Stands before the return below, so that the button is also let go in a frame without
        // movement. Things without places to point at need it held while the keys turn them, since
        // there is no second hand on a mouse.
        Press(turns || Input.IsHeld(KeyCode.Space));
        // meanwhile the same keys turn the piece
        if (way == default || puzzles is { currentPuzzleSystem: { rotatingObject: true } }) return;

        // While a thing turns, the pointer stays where it is and just the movement is passed on.
        // Otherwise it is kept on the screen: at 1920 by 1080 it gets no farther than 1919, 1079.
        if (!turns) Input.MovePointer(Vector2.Clamp(Input.MousePosition + way, default, Screen.Size - Vector2.One));
        Devices.MoveMouse(way);
    }

    /// <summary>
    /// End disables this behaviour, and without the release here the button would stay down after
    /// the thing is put back.
    /// </summary>
    protected override void OnDisable() => Press(false);

    void Press(bool state)
    {
        // Passes on changes alone: a key held for a hundred frames presses once, and a button that
        // this class hasn't pressed is not released by it.
        if (presses == state) return;

        presses = state;
        if (state) Devices.Press(KeyCode.Mouse0);
        else Devices.Release(KeyCode.Mouse0);
    }
}
