/*
 * Builds an office with a desk, shelves and a computer that gives away the vault's number. The
 * computer has two panels: the locked one with the entry and a keyboard on the screen, and the
 * unlocked one, which is hidden at first and shows Vault.Code. electronicDevice starts the
 * computerDevice and passes the unlocking on to it, while the computerDevice holds the texts and
 * panels it works with. The note on the desk and the computer both read Password, so they agree if
 * it changes.
 */
namespace HollowHunt;

/// <summary>A computer that knows the number of the vault. Its password is on a note that somebody left.</summary>
sealed class Office : HouseRoom
{
    /// <summary>
    /// Its characters have to be in keys, since both the keyboard on the screen and the list of
    /// allowed keys come from there.
    /// </summary>
    public const string Password = "otter";

    const float Broad = .46f, High = .34f, Key = 78;

    /// <summary>
    /// One string for each row, one character for each key; the character is both the key's name
    /// and what is written on it.
    /// </summary>
    static readonly string[] keys = ["1234567890", "qwertyuiop", "asdfghjkl", "zxcvbnm"];

    static readonly Color screen = new(.05f, .1f, .13f), plate = new(.16f, .24f, .28f), light = new(.55f, .9f, .85f);

    static readonly Material desk = new() { Surface = SurfaceKind.Wood, Color = new(.33f, .2f, .12f), Shine = .45f },
        leather = new() { Surface = SurfaceKind.Cloth, Color = new(.16f, .24f, .18f) };

    public override string Name => "Office";
    public override int Storey => 1;

    public override void Build(Site at)
    {
        var place = at.At(0, 0, HouseRoom.Deep - 1.1f);
        place.Block(desk, new(0, .75f, 0), new(2.1f, .05f, .95f), Ground.Wood).Box(leather, new(0, .778f, -.05f), new(1.2f, .008f, .6f));
        foreach (int side in (int[])[-1, 1]) place.Block(desk, new(side * .82f, .36f, .05f), new(.42f, .72f, .8f), Ground.Wood);
        place.Tube(Stuffs.Dark, new(0, .77f, .2f), new(0, 1, .2f), .03f).Box(Stuffs.Dark, new(0, .79f, .2f), new(.26f, .02f, .2f));
        Computer(place.At(0, 1.16f, .1f));

        // a note beside the screen
        place.Box(Stuffs.Paper, new(.52f, .785f, -.12f), new(.2f, .002f, .14f));
        place.Put(new("Note")
        {
            Position = new(.52f, .79f, -.12f), Angles = new(90, 0, 0),
            Parts = [new WorldText { Text = $"Password: {Password}", Size = .03f, Widest = .18f, Color = new(.15f, .15f, .3f) }]
        });
        foreach (int side in (int[])[-1, 1]) Shelf(at.At(side * (HouseRoom.Wide / 2 - .2f), 0, 2).Turned(side * 90));
        at.At(-2, 0, 2.6f).Turned(35).Bench(Stuffs.Oak);
    }

    static void Computer(Site at)
    {
        // Digits are allowed under two names, such as 1 from the rows of keys and alpha1, along
        // with the named keys for editing and entering.
        computerDevice computer = new()
        {
            locked = true, code = Password, allowToUseKeyboard = true, disableUseDeviceActionButton = true, unlockedColor = new(.35f, .95f, .5f),
            keyPressSound = Screens.Key, corretPassSound = Screens.Right, wrongPassSound = Screens.Wrong, numberLetterToStartToMovePasswordText = 16,
            passwordTextMoveDistacePerLetter = 20,
            allowedKeysList = [.. keys.SelectMany(row => row).Select(key => key.ToString()), .. Enumerable.Range(0, 10).Select(digit => "alpha" + digit),
                "space", "backspace", "delete", "return", "enter", "capslock", "leftshift"],
        };
        electronicDevice device = new() { functionToUseDevice = { computer.activateComputer }, unlockFunctionCall = { computer.unlockComputer } };

        var frame = Screens.Frame(plate);
        computer.wallPaper = frame.Get<Image>();
        computer.stateText = new() { Text = "Locked", Size = 40, Color = light, Align = Align.Left };
        computer.currentCode = new() { Text = "Password", Size = 46, Color = Look.Bone, Wraps = false };
        SceneObject keyboard = new("Keyboard") { Pane.Fill() };
        for (int row = 0; row < keys.Length; row++)
            for (int i = 0; i < keys[row].Length; i++)
            {
                string key = keys[row][i].ToString();
                // Keys are 86 apart and each row is centred: ten keys run from -387 to 387, nine
                // from -344 to 344. Rows go down from 60 to -198.
                keyboard.Add(Screens.Pressable(key, key, new((i - (keys[row].Length - 1) / 2f) * (Key + 8), 60 - row * (Key + 8)), new(Key), plate));
            }
        // Shares the last row, whose seven letters reach out to 258, so at 352 these two keys stay
        // 16 clear of them. The first argument is a name from allowedKeysList, the second is what
        // is shown.
        keyboard.Add(Screens.Pressable("capslock", "⇧", new(-352, 60 - 3 * (Key + 8)), new(Key), plate));
        keyboard.Add(Screens.Pressable("backspace", "←", new(352, 60 - 3 * (Key + 8)), new(Key), plate));
        keyboard.Add(Screens.Pressable("return", "Log in", new(320, 210), new(220, 90), new(.15f, .4f, .32f)));

        computer.keyboard = keyboard;
        // The entry does not wrap, so the Mask cuts off what runs past its 620.
        computer.computerLockedContent = new("Locked content")
        {
            Pane.Fill(),
            new SceneObject("Entry")
            {
                Pane.At(Align.Center, -120, 210, 620, 90), new Image { Color = Color.Black.WithAlpha(.5f), Radius = 14 }, new Mask(),
                Screens.Words(computer.currentCode, default, new(600, 90))
            },
            keyboard,
        };
        computer.computerUnlockedContent = new("Unlocked content")
        {
            Pane.Fill(), Screens.Words(new() { Text = "Things to remember", Size = 54, Color = light }, new(0, 130), new(800, 80)),
            Screens.Words(new() { Text = $"The vault opens with {Vault.Code}.", Size = 48, Color = Look.Bone }, new(0, 10), new(840, 140)),
        };
        // Must start hidden, as the computer starts locked and this panel holds the vault's
        // number.
        computer.computerUnlockedContent.Active = false;
        at.Screen("Computer", "Use", Broad, High, device,
        [
            Screens.Field(screen), frame, computer.computerLockedContent, computer.computerUnlockedContent,
            Screens.Words(computer.stateText, new(-200, 295), new(440, 60)),
            Screens.Pressable("Leave", "Leave", new(320, 293), new(220, 64), plate, new() { device.cancelUseElectronicDevice }),
        ], computer);
    }

    static void Shelf(Site at)
    {
        for (int board = 0; board < 5; board++)
        {
            at.Box(desk, new(0, .1f + board * .45f, 0), new(2.4f, .035f, .32f));
            // The fifth board is the top of the shelf and carries no books.
            if (board == 4) break;

            // Each book moves x on by its own thickness, so the loop has no step of its own. The
            // last starts before 1.1 and is at most .07 thick, so it ends by 1.17, short of the
            // side at 1.18.
            for (float x = -1.1f; x < 1.1f;)
            {
                float thick = at.Luck(.03f, .07f, (int)(x * 100) + board * 1000), tall = at.Luck(.22f, .36f, (int)(x * 100) + board * 777);
                // The share drawn here has to stay below 1, since times the length it becomes an
                // index. A book's base is at .12 above the shelf's lowest point, just over the
                // board's top at .1175.
                at.Box(Books[(int)(at.Luck((int)(x * 300) + board) * Books.Length)], new(x + thick / 2, .12f + board * .45f + tall / 2, 0),
                    new(thick - .004f, tall, .2f));
                x += thick;
            }
        }
        foreach (int side in (int[])[-1, 1]) at.Box(desk, new(side * 1.2f, 1, 0), new(.035f, 2, .32f));
        // One solid for the whole shelf, so single books and boards need none.
        at.Solid(new(0, 1, 0), new(2.45f, 2, .32f), Ground.Wood);
    }

    static readonly Material[] Books = [.. new Color[]
    {
        new(.4f, .12f, .1f), new(.14f, .22f, .32f), new(.2f, .28f, .16f), new(.5f, .4f, .25f), new(.2f, .14f, .18f)
    }.Select(color => new Material { Surface = SurfaceKind.Cloth, Color = color })];
}
