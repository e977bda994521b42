/*
 * Builds a panel for hacking a device and looks after it while the game runs. HackPanel puts
 * together the terminal, its canvas and the points it slides between, and adds a SlidesBack, which
 * returns the panel when the hack is left and then hides it. Hackable works on the device's side:
 * it watches whether the terminal can begin and opens or closes the device to match. Both watchers
 * only read the terminal's state and leave the hack itself to it.
 */
namespace HollowHunt;

/// <summary>Panels that slide out of a device and are hacked by directions.</summary>
public static class HackPanels
{
    const int Size = 64;

    /// <summary>Left, right, up and down.</summary>
    static readonly Texture[] arrows = [Arrow(-1, 0), Arrow(1, 0), Arrow(0, 1), Arrow(0, -1)];

    /// <param name="device">Whoever uses it hacks, and comes in.</param>
    /// <param name="hacked">What comes of it, as of a mistake.</param>
    public static SceneObject HackPanel(this Site at, SceneObject device, EventList hacked, EventList failed)
    {
        const float wide = .3f, high = .2f;
        // Eyes and the slid-out point are placed in the panel's own space, .34 to the right of
        // where the content starts.
        SceneObject eyes = new("Eyes") { Position = new(.34f, 0, -.36f) }, slidOut = new("Slid out") { Position = new(.34f, 0, 0) },
            hud = new("Directions") { Pane.At(Align.Center, 0, 20, 560, 130) };
        // Four pictures, 135 apart and centred: -202.5, -67.5, 67.5 and 202.5.
        for (int i = 0; i < arrows.Length; i++) hud.Add(new SceneObject("Direction") { Pane.At(Align.Center, (i - 1.5f) * 135, 0, 110, 110), new Image() });
        // The clip's name has to match hackingAnimation below. It squeezes the directions to a
        // hundredth of their height in .35 seconds.
        hud.Add(new ClipPlayer { Clips = [new("close", .35f) { Tracks = [new("") { Scale = [(0, Vector3.One), (.35f, new(1, .01f, 1))] }] }] });

        var ground = Screens.Field(new(.12f, .07f, .04f), 16);
        Pane filled = new() { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Size = default };
        Slider time = new() { Bar = filled, Most = 100, Interactable = false };
        hackTerminal hack = new()
        {
            typeTime = .7f, hackingAnimation = "close", electronicDeviceGameObject = device, objectToHack = device, icons = arrows, hackHud = hud,
            hackedColor = new(.06f, .3f, .12f), backGround = ground.Get<Image>(), timeSlider = time,
            hackText = new() { Size = 40, Color = new(1, .75f, .4f), IsPlain = true },
            currentPasswordText = new() { Size = 34, Color = Look.Ash, IsPlain = true, Spacing = .3f },
            hackTerminalTargetTransform = slidOut.Transform, correctHackedlyFunction = hacked, incorrectlyHackedFunction = failed,
            content = new("Content")
            {
                new SceneObject("Case") { Parts = [.. new Site().Box(Stuffs.Dark, new(0, 0, .018f), new(wide + .02f, high + .02f, .02f)).Finish()] },
                new SceneObject("Canvas")
                {
                    Scale = new(Screens.Unit),
                    Parts =
                    [
                        new Pane { Size = new Vector2(wide, high) / Screens.Unit }, new Canvas { Space = CanvasSpace.World }, ground, hud,
                        new SceneObject("Time")
                        {
                            Pane.At(Align.Center, 0, -85, 540, 16), time, new Image { Color = Color.Black.WithAlpha(.6f), Radius = 8, TakesPointer = false },
                            new SceneObject("Filled") { filled, new Image { Color = Look.Ember, Radius = 8, TakesPointer = false } },
                        },
                    ],
                },
            },
        };
        // The texts are made together with the terminal, so they can join the canvas only now. The
        // search has to include inactive objects, or a hidden content would yield nothing.
        var canvas = hack.content.GetBelow<Canvas>(inactiveToo: true).SceneObject;
        canvas.Add(Screens.Words(hack.hackText, new(0, 145), new(560, 60)));
        canvas.Add(Screens.Words(hack.currentPasswordText, new(0, -145), new(560, 50)));
        // Content and slid-out point become children of the same object, so SlidesBack can compare
        // their local positions.
        return at.Put(new("Hack panel")
        {
            Position = new(0, 0, .02f),
            Parts = [hack, new moveCameraToDevice { cameraPosition = eyes, disableAllDynamicUIElements = false, disableSecondaryPlayerHUD = false },
                hack.content, slidOut, eyes, new SlidesBack { hack = hack }]
        });
    }

    static Texture Arrow(int x, int y)
    {
        // Drawn for any of the four directions by measuring each pixel along and across the arrow,
        // so x and y must be one step along a single axis.
        Picture picture = new(Size, Size);
        for (int row = 0; row < Size; row++)
            for (int column = 0; column < Size; column++)
            {
                // ahead and aside, from -1 to 1
                float right = (column + .5f) / Size * 2 - 1, up = 1 - (row + .5f) / Size * 2, ahead = right * x + up * y, aside = MathF.Abs(right * y - up * x);
                // Above zero inside the arrow: the larger of the head, from -.05 to its tip at
                // .85, and the shaft, .24 to either side from -.8 to .1. They overlap, so no gap
                // shows between them.
                float inside = MathF.Max(MathF.Min(.85f - ahead - aside, ahead + .05f), MathF.Min(.24f - aside, MathF.Min(ahead + .8f, .1f - ahead)));
                // One pixel is 1/32 of the measure, so the edge fades over about a pixel: on the
                // line itself the alpha is .5, and at the centre, .1 inside, it is full.
                picture[column, row] = Color.White.WithAlpha(Math.Clamp(inside * Size / 2 + .5f, 0, 1));
            }
        return new(picture);
    }
}

/// <summary>Takes a panel back into its device whenever nobody hacks.</summary>
public class SlidesBack : Behaviour
{
    /// <summary>Metres a second.</summary>
    const float Speed = .5f;

    public hackTerminal hack;

    Vector3 home;
    /// <summary>
    /// Turns true once the panel is active while nobody hacks; from then on this class moves it
    /// both out and back.
    /// </summary>
    bool wasOut;

    /// <summary>
    /// The content must still lie in the device at this moment, since this is the place it returns
    /// to.
    /// </summary>
    protected override void OnStart() => home = hack.content.Transform.LocalPosition;

    protected override void OnFrame()
    {
        // the first time it comes out by itself
        if (!hack.content.Active || hack.usingPanel && !wasOut) return;

        var panel = hack.content.Transform;
        // The .34 metres take about .7 seconds, and a hack taken up again halfway turns the panel
        // round where it is.
        panel.LocalPosition = Vector3.MoveTowards(panel.LocalPosition, hack.usingPanel ? hack.hackTerminalTargetTransform.LocalPosition : home,
            Speed * Time.FrameTime);
        wasOut = true;
        // MoveTowards ends exactly on its goal, so the comparison holds. Hidden, the panel is left
        // alone by the check at the top.
        if (!hack.usingPanel && panel.LocalPosition == home) hack.content.Active = false;
    }
}

/// <summary>Can be used as long as its panel takes a hack.</summary>
public class Hackable : Behaviour
{
    public electronicDevice device;
    public enemyHackPanel panel;
    public deviceStringAction prompt;

    protected override void OnFrame()
    {
        // A device in use stays usable, even if its terminal can't begin another hack meanwhile.
        bool can = device.usingDevice || panel.hackTerinalManager.CanBegin;
        // The rest runs only on a change, so the device isn't taken off the list in every frame.
        if (device.deviceCanBeUsed == can) return;

        device.deviceCanBeUsed = prompt.iconEnabled = can;
        // whoever stands there is told so at once
        device.removeDeviceFromListWithoutDisablingDevice();
        // Looking around again lets a player who hasn't moved find the device. With nobody there,
        // the chain ends without doing anything.
        if (can) device.currentPlayer?.Get<playerComponentsManager>()?.mainUsingDevicesSystem?.lookAround();
    }
}
