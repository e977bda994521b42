/*
 * Builds a character's touch controls as one tree of scene objects and hands the parts to its
 * input manager. Make puts together the stick, the view area and the panel of action buttons,
 * using one helper for each kind. The three are switched off separately while the root around them
 * stays active, so showing them means switching on each of the three.
 */
namespace HollowHunt;

/// <summary>What the player holds on a touch screen: a stick on the left, the view on the right, and a button for each action.</summary>
public static class TouchControls
{
    /// <summary>Actions name their buttons by it.</summary>
    public const string Panel = "Actions";

    /// <summary>Gives a character its touch controls; they stay hidden until touch is switched on.</summary>
    public static SceneObject Make(playerComponentsManager character)
    {
        var player = character.mainPlayerInputManager;
        var run = Button(KeyNames.Run, Align.BottomRight, 270, 60, 120);
        // The ring goes into the run button itself, so it fills that button and moves with it.
        run.Add(Going(character.mainPlayerController));
        // Look and walk carry their touchJoystick on the outermost object, which is where Get is
        // asked for it below.
        SceneObject look = View(), walk = Stick(), actions = new(Panel)
        {
            Pane.Fill(),
            Button(KeyNames.Jump, Align.BottomRight, 90, 90, 150), run, Button(KeyNames.Crouch, Align.BottomRight, 60, 270, 120),
            Button(KeyNames.Use, Align.BottomRight, 250, 230, 150), Button(KeyNames.Flashlight, Align.BottomRight, 70, 430, 110),
            Button(KeyNames.Pause, Align.TopRight, 50, 50, 90),
        };
        // The input manager gets this outer panel, while the panel system lists the inner one
        // under the name in Panel.
        SceneObject panel = new("Touch Panel") { Pane.Fill(), actions };
        player.touchPanel = panel;
        player.touchMovementControl = walk.Get<touchJoystick>();
        player.touchCameraControl = look.Get<touchJoystick>();
        player.mainPlayerInputPanelSystem = new() { touchPanelsInfoList = [new() { Name = Panel, touchPanel = actions }] };
        look.Active = walk.Active = panel.Active = false;
        // buttons lie over what turns the view
        return new("Touch Controls") { new Canvas { Order = -1 }, new editControlPosition(), player.mainPlayerInputPanelSystem, look, walk, panel };
    }

    /// <summary>
    /// The transparent image covers the whole 560 by 480 area, and rim and knob take no pointer, so
    /// a touch on them is left to that area.
    /// </summary>
    static SceneObject Stick()
    {
        Image rim = new() { Color = Faint, Radius = 999, Line = 3, TakesPointer = false }, knob = new() { Color = Faint, Radius = 999, TakesPointer = false };
        SceneObject stickBase = new("Base") { Pane.At(Align.Center, 230, 230), rim }, stick = new("Stick") { Pane.At(Align.Center, 100, 100), knob };
        return new("Walk")
        {
            Pane.At(Align.BottomLeft, 40, 40, 560, 480), new Image { Color = Color.Clear },
            new touchJoystick
            {
                stickBase = stickBase, stick = stick, showJoystick = true, dragDistance = 90,
                useChaneColor = true, changeColorSpeed = 12, regularBaseColor = Faint, regularStickColor = Faint, pressedBaseColor = Clear,
                pressedStickColor = Clear,
            },
            stickBase, stick,
        };
    }

    static SceneObject View() => new("Look")
    {
        new Pane { AnchorMin = new(.4f, 0), AnchorMax = Vector2.One, Size = default }, new Image { Color = Color.Clear },
        // half the screen's width turns round once
        new touchJoystick { touchPad = true, dragDistance = 20, touchPadHorizontalExtraValue = 4, touchPadVerticalExtraValue = 2.5f },
    };

    /// <summary>
    /// The action's name serves as both object name and label. Sizes above 100 get the larger text:
    /// 110 gives 24, 90 gives 20.
    /// </summary>
    static SceneObject Button(string action, Align corner, float x, float y, float size) => new(action)
    {
        Pane.At(corner, x, y, size, size),
        new Image { Color = Faint, Radius = 999 },
        new touchButtonListener { changeColorOnPress = true, colorChangeSpeed = 16, releaseColor = Faint, pressColor = Look.Ember.WithAlpha(.6f) },
        new SceneObject("Text")
        {
            Pane.Fill(), new Label { Text = action, Font = Look.Texts, Size = size > 100 ? 24 : 20, Color = Look.Bone.WithAlpha(.85f), TakesPointer = false }
        },
    };

    /// <summary>A ring that is there while the player moves; a spark goes round it while he runs.</summary>
    static SceneObject Going(playerController who)
    {
        // The dot sits at the top edge of an object that fills the button, so turning that object
        // carries the dot round the rim.
        SceneObject spark = new("Spark")
        {
            Pane.Fill(), new Mirthwell.Rotate { spinSpeed = -300 },
            new SceneObject("Dot") { Pane.At(Align.Top, 0, -6, 14, 14), new Image { Color = Look.Ember, Radius = 7, TakesPointer = false } }
        };
        return new("Going")
        {
            Pane.Fill(), new CanvasGroup(), new ButtonRunVisual { playerController = who, rotate = spark },
            new Image { Color = Look.Ember.WithAlpha(.5f), Radius = 999, Line = 3, TakesPointer = false }, spark
        };
    }

    /// <summary>
    /// Bone at low opacity, for controls at rest.
    /// </summary>
    static Color Faint => Look.Bone.WithAlpha(.16f);
    /// <summary>
    /// Still visible, at .4 opacity, and used for the pressed stick; Color.Clear above is the fully
    /// transparent one.
    /// </summary>
    static Color Clear => Look.Bone.WithAlpha(.4f);
}
