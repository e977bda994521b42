/*
 * Builds a vault in which a partition with a locked door and then a fence of beams stand between
 * the entrance and the gold. Build makes each thing before whatever works it: the door goes to
 * Keypad, the list from Fence to a push button, and the camera to Guard. A right code or a
 * successful hack reaches the door through the terminal and its device, while the button calls
 * disableLaser on the beams. Guard's desk steers the camera and shows the texture that it draws
 * into.
 */
namespace HollowHunt;

/// <summary>Behind a locked door lies gold, and before the gold are beams. A guard's desk shows them, and switches them off.</summary>
sealed class Vault : HouseRoom
{
    /// <summary>
    /// Digits only, since the keypad has no keys for letters.
    /// </summary>
    public const string Code = "4071";

    /// <summary>Metres from the threshold to the wall with the door, and to the beams.</summary>
    const float Partition = 4.2f, Beams = 6;

    /// <summary>
    /// The gap in the wall, the door itself and the triggers around it take their size from these,
    /// so they change together.
    /// </summary>
    const float DoorWidth = 1.3f, DoorHeight = 2.15f;

    static readonly Material
        steel = new() { Surface = SurfaceKind.Metal, Color = new(.42f, .45f, .48f), Metal = .6f, Shine = .5f, Wear = .3f },
        gold = new() { Surface = SurfaceKind.Plain, Color = new(1, .72f, .25f), Metal = .9f, Shine = .8f },
        beam = new(Shader.Glowing) { Color = new(3, .25f, .15f) };

    static readonly Color panel = new(.08f, .1f, .12f), key = new(.24f, .28f, .32f), cyan = new(.35f, .85f, 1, .8f);

    public override string Name => "Vault";
    public override int Storey => 1;
    /// <summary>
    /// The with expression makes a changed copy and leaves House.Plain as it is.
    /// </summary>
    public override Room Shell => House.Plain with { Floor = Stuffs.Plates, Underfoot = Ground.Metal, Wainscot = steel, WainscotHeight = 1.1f };

    public override void Build(Site at)
    {
        var wall = at.At(0, 0, Partition);
        // The wall is made of a piece on either side and one above the door. Were the room 7.3
        // wide, beside would be 3 and the centres would lie at 2.15 on either side, so the right
        // piece would reach from .65, the edge of the door, to 3.65, the wall of the room.
        float height = Shell.Height, beside = (HouseRoom.Wide - DoorWidth) / 2;
        foreach (int side in (int[])[-1, 1]) wall.Block(steel, new(side * (DoorWidth + beside) / 2, height / 2, 0), new(beside, height, House.Wall));
        // Fills what is left above the door: in a room 3 high it would be .85 high with its centre
        // at 2.575, from 2.15 up to 3.
        wall.Block(steel, new(0, (height + DoorHeight) / 2, 0), new(DoorWidth, height - DoorHeight, House.Wall));

        var door = Door(wall);
        Keypad(wall.At(1.25f, 1.42f, -House.Wall / 2 - .035f), door);
        var fence = Fence(at.At(0, 0, Beams));
        // On the near side of the partition, while the beams are behind it, so they can be
        // switched off before anybody goes through the door.
        at.At(-1.5f, 1.3f, Partition - House.Wall / 2 - .02f).PushButton("Beams", "Switch off", new(1.8f, .2f, .15f), new() { objectToCallFunctions = fence });
        // The camera is made first, as an argument, because Guard looks up its picture through
        // camera.SceneObject, which needs the camera to be in the scene.
        Guard(at.At(-HouseRoom.Wide / 2 + .05f, 1.5f, 2.1f).Turned(-90), Camera(at.At(3.3f, 2.6f, HouseRoom.Deep - .4f).Turned(205)));
        Hoard(at.At(0, 0, HouseRoom.Deep - .7f));
    }

    static doorSystem Door(Site at)
    {
        // Unlocking doesn't open it, as openDoorWhenUnlocked is off. Opening is left to the panel
        // of light, with openOnTrigger and the tag Player.
        doorSystem door = new() { doorTypeInfo = doorSystem.doorType.hologram, locked = true, tagListToOpen = ["Player"], openDoorWhenUnlocked = false };
        // Comes before the lines that use door.SceneObject, since the door must be on an object by
        // then.
        at.WallDoor(steel, DoorWidth, DoorHeight, door);
        // notices people on both sides, so that nobody is shut in
        door.SceneObject.Layer = GameLayers.Usable;
        // 2.6 deep about the middle of the wall, so it reaches 1.3 to either side.
        door.SceneObject.Add(new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(DoorWidth, 1.8f, 2.6f) });

        Label words = new() { Size = 45, Color = Look.Bone };
        SceneObject ring = new("Ring") { Pane.At(Align.Center, 0, 0, 310, 310), new Image { Color = cyan, Radius = 155, Line = 5 } },
            dial = new("Dial") { Pane.At(Align.Center, 0, 0, 250, 250), Turns(6) };
        for (int i = 0; i < 12; i++)
        {
            // Steps of 30 degrees, with the sine for x and the cosine for y, so the marks start at
            // the top and go clockwise: i = 3 gives (125, 0). The 125 is half of the dial's 250,
            // which puts them on its rim.
            float angle = i * MathF.Tau / 12;
            dial.Add(new SceneObject("Mark")
            {
                Pane.At(Align.Center, MathF.Sin(angle) * 125, MathF.Cos(angle) * 125, 13, 13), new Image { Color = cyan, Radius = 6.5f }
            });
        }
        SceneObject light = new("Hologram")
        {
            Pane.Fill(), new ClipPlayer(),
            new SceneObject("Ground") { Pane.At(Align.Center, 0, 0, 350, 350), new Image { Color = cyan.WithAlpha(.025f), Radius = 175 } }, ring, dial
        };
        // The name in hologramInside must match the clip that Turns puts on the dial. The label
        // and the objects listed here are the same ones that the canvas below holds.
        hologramDoor shown = new()
        {
            doorManager = door, openOnTrigger = true, tagListToOpen = ["Player"], unlockedText = "Unlocked", lockedText = "Locked",
            openText = "Open", hologramText = [words], holograms = [light], hologramCentralRing = [dial], hologramIdle = "idle", hologramInside = "turn",
            lockedColor = new(1, .3f, .2f), lockedSound = Screens.Wrong,
        };
        // Door and panel refer to each other, so one of the two links can be set only when both
        // exist.
        door.hologramDoorManager = shown;
        // Its trigger lies on the near side alone, from .1 to 1.5 in front of the wall's middle
        // and from .2 to 1.8 above the floor.
        at.Put(new("Panel of light")
        {
            Position = new(0, 1.3f, -.3f), Layer = GameLayers.Usable,
            Parts =
            [
                new BoxCollider { IsTrigger = true, Center = new(0, -.3f, -.5f), Size = new(DoorWidth, 1.6f, 1.4f) }, shown,
                new SoundSource { FarDistance = 12 },
                new SceneObject("Canvas")
                {
                    Scale = new(.002f),
                    Parts = [new Pane { Size = new(450, 450) }, new Canvas { Space = CanvasSpace.World }, light, Screens.Words(words, default, new(250, 65))]
                },
            ],
        });
        return door;
    }

    /// <summary>A turn in so many seconds.</summary>
    static ClipPlayer Turns(float seconds) =>
        new() { Clips = [new("turn", seconds) { Tracks = [new("") { Angles = [(0, default), (seconds, new(0, 0, 360))] }] }] };

    static void Keypad(Site at, doorSystem door)
    {
        const float wide = .22f, high = .34f;
        accessTerminal terminal = new()
        {
            code = Code, allowToUseKeyboard = true, unlockedColor = new(.35f, .95f, .5f), waitDelayAfterUnlock = 1.4f, useMoveCameraToDevice = true,
            keyPressSound = Screens.Key, corretPassSound = Screens.Right, wrongPassSound = Screens.Wrong,
        };
        // The link from keypad to door: the device starts the terminal when somebody uses it, and
        // calls unlockDoor when the code is solved. The terminal gets its labels and keys below,
        // before at.Screen puts it into the scene.
        electronicDevice device = new()
        {
            functionToUseDevice = { terminal.activateTerminal }, unlockFunctionCall = { door.unlockDoor }, stopUsingDeviceWhenUnlock = true
        };
        var frame = Screens.Frame(new(.6f, .22f, .16f), 20);
        terminal.wallPaper = frame.Get<Image>();
        terminal.stateText = new() { Text = "Locked", Size = 34, Color = new(1, .45f, .35f) };
        terminal.currectCode = new() { Size = 84, Color = Look.Bone, IsPlain = true, Spacing = .2f };
        terminal.keys = new("Keys") { Pane.Fill() };
        for (int digit = 0; digit < 10; digit++)
        {
            // Places count from 0, three to a row, so digit 5 gets place 4: column 1, row 1, at
            // (0, -10). Zero takes place 10 instead of 9, which puts it under the 8 in the middle
            // of the last row, at (0, -210).
            int place = digit == 0 ? 10 : digit - 1;
            terminal.keys.Add(Screens.Pressable(digit.ToString(), digit.ToString(), new((place % 3 - 1) * 120, 90 - place / 3 * 100), new(108, 88), key));
        }
        // Takes the free place to the right of the zero, in the same row.
        terminal.hackActiveButton = Screens.Pressable("Hack", "Hack", new(120, -210), new(108, 88), new(.45f, .22f, .1f));

        var pad = at.Screen("Keypad", "Enter a number", wide, high, device,
        [
            Screens.Field(panel, 20), frame, Screens.Words(terminal.stateText, new(0, 295), new(400, 50)),
            new("Display") { Pane.At(Align.Center, 0, 215, 380, 110), new Image { Color = Color.Black.WithAlpha(.6f), Radius = 12 } },
            Screens.Words(terminal.currectCode, new(0, 215), new(380, 110)), terminal.keys, terminal.hackActiveButton,
        ], terminal);
        // Follows the screen because it needs the pad. The first list runs after a successful
        // hack, and shows the code before it unlocks; the second runs after a failed one.
        terminal.hackPanel = at.At(0, -.02f, 0)
            .HackPanel(pad, new() { terminal.showPasswordOnHackPanel, terminal.unlockAccessTerminal }, new() { terminal.endHack });
    }

    /// <returns>What switches it off.</returns>
    static EventList Fence(Site at)
    {
        // Gathers disableLaser of the three beams, so whoever holds the list switches them off
        // with one call.
        EventList off = new();
        foreach (float height in (float[])[.35f, .95f, 1.55f])
        {
            // The shift binds tighter than the bar: Characters is a layer's index and is made a
            // mask here, while Ground goes in as a mask already.
            laserDevice device = new()
            {
                layer = GameLayers.Ground | 1 << GameLayers.Characters, canDamagePlayer = true, damageAmount = 1.2f, maxWidth = .05f, minWidth = .5f
            };
            off.Add(device.disableLaser);
            // Turned so that its Z runs across the room from the left wall. The dark tube ends at
            // .05 and the beam starts at .06, just outside it.
            var from = at.At(-HouseRoom.Wide / 2 + .03f, height, 0).Turned(90);
            from.Tube(Stuffs.Dark, new(0, 0, -.03f), new(0, 0, .05f), .05f);
            from.Put(new("Beam") { Position = new(0, 0, .06f), Parts = [new LineRenderer { Material = beam }, device] });
        }
        return off;
    }

    static securityCamera Camera(Site at)
    {
        // Head hangs in neck, so that tilting and turning have an object each and don't mix. The
        // lens draws into a texture of 640 by 400, the ratio of the desk's .8 by .5 screen, and
        // starts disabled.
        SceneObject head = new("Head")
        {
            Parts = [new SceneObject("Shape") { Parts = [.. Shape().Finish()] },
                new SceneObject("Lens") { Position = new(0, 0, .2f), Parts = [new Camera { FieldOfView = 65, Target = new(640, 400), Enabled = false }] }]
        },
            neck = new("Neck") { head };
        securityCamera camera = new()
        {
            baseX = head, baseY = neck, sensitivity = .7f, clampTiltX = new(35, 20), clampTiltY = new(60, 60), zoomLimit = new(20, 65), zoomSpeed = 35
        };
        at.Tube(Stuffs.Steel, new(0, .1f, 0), new(0, .4f, 0), .025f);
        at.Turned(pitch: 14).Put(new("Camera") { camera, neck });
        return camera;

        static Site Shape() => new Site().Box(Stuffs.Steel, default, new(.12f, .12f, .3f)).Tube(Stuffs.Dark, new(0, 0, .14f), new(0, 0, .18f), .045f);
    }

    static void Guard(Site at, securityCamera camera)
    {
        // The stick and both zoom knobs must be on the layer Knobs, as the mask has no other.
        securityCameraControl desk = new()
        {
            layer = 1 << GameLayers.Knobs, dragDistance = 60, clampTiltX = new(25, 25), clampTiltZ = new(25, 25), securityCameraManager = camera,
            zoomActionsPage = KeyNames.LookingPage, zoomInActionName = KeyNames.LeanRight, zoomOutActionName = KeyNames.LeanLeft,
        };
        var stick = new Site().Rod(Stuffs.Dark, default, new(0, .11f, 0), .016f).Ball(Stuffs.RedRust, new(0, .13f, 0), new(.05f));
        desk.joystick = new("Stick")
        {
            Layer = GameLayers.Knobs,
            Parts = [new SphereCollider { Center = new(0, .1f, 0), Radius = .06f }, new SceneObject("Shape") { Parts = [.. stick.Finish()] }]
        };
        // The stick is nested in two objects, one for each axis, so that each can be turned
        // without disturbing the other. The outer one also carries the place on the desk.
        SceneObject ahead = new("Forward and back") { desk.joystick }, aside = new("To the sides") { Position = new(0, -.42f, -.26f), Parts = [ahead] };
        (desk.joystickAxisX, desk.joystickAxisZ) = (aside.Transform, ahead.Transform);
        (desk.zoomOutButton, desk.zoomInButton) = (Knob(-.17f, "-"), Knob(.17f, "+"));

        // The block's top is at -.45, and the plate of .03 on it ends at -.42, which is the height
        // where the stick stands.
        at.Block(Stuffs.Iron, new(0, -.95f, -.2f), new(.9f, 1, .42f), Ground.Metal).Box(steel, new(0, -.435f, -.24f), new(.86f, .03f, .44f));
        electronicDevice device = new()
        {
            useEventOnStartUsingDevice = true, eventOnStartUsingDevice = { desk.activateSecurityControl }, useEventOnStopUsingDevice = true,
            eventOnStopUsingDevice = { desk.deactivateSecurityCameraControl }
        };
        var board = at.Screen("Security camera", "Watch", .8f, .5f, new(0, -.06f, -.85f), device,
        [
            Screens.Field(new(.03f, .05f, .05f)),
            new("Picture") { Pane.Fill(16, 16, 16, 16), new Image { Texture = camera.SceneObject.GetBelow<Camera>().Target } },
        ], desk, DeviceKeys.Of(("Turn the camera", [DeviceKeys.Walking]), ("Zoom", [KeyNames.LeanLeft, KeyNames.LeanRight])));
        foreach (var part in (SceneObject[])[aside, desk.zoomInButton, desk.zoomOutButton]) board.Add(part);

        static SceneObject Knob(float x, string sign) => new("Zoom " + sign)
        {
            Position = new(x, -.4f, -.28f), Layer = GameLayers.Knobs,
            Parts =
            [
                new BoxCollider { Size = new(.07f, .05f, .07f) },
                new SceneObject("Shape") { Parts = [.. new Site().Tube(Stuffs.Dark, new(0, -.03f, 0), new(0, .015f, 0), .03f, sides: 16).Finish()] },
                new SceneObject("Sign")
                {
                    Position = new(0, .018f, 0), Angles = new(90, 0, 0), Parts = [new WorldText { Text = sign, Size = .05f, Color = Look.Bone }]
                },
            ],
        };
    }

    static void Hoard(Site at)
    {
        at.Block(Stuffs.Oak, new(0, .3f, 0), new(2.4f, .6f, .8f), Ground.Wood);
        // Rows of 8, 7, 6 and 5 bars. Row 0 runs from x = -.7 to .7 and row 1 from -.6 to .6, so a
        // bar lies over the gap between two. The 2f matters: whole numbers would make 7 / 2 into 3
        // and push the row aside. Rows rise by .075 for bars of .07, which leaves .005 between
        // them.
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 8 - row; i++) at.Box(gold, new((i - (7 - row) / 2f) * .2f, .64f + row * .075f, 0), new(.17f, .07f, .4f));
        at.Shine(2.7f, Lamps.Warm, 5, 5, angle: 70);
    }
}
