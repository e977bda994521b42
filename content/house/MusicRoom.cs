/*
 * Builds a playable piano whose right tune opens a closet. Each key sends its name to two systems:
 * pianoSystem, which holds the sounds, and pressObjectsInOrderSystem, which holds the notes of
 * Tune as the order to press. PianoPlayer makes the same two calls for the number keys, so pointer
 * and keyboard play alike. When the whole order has been pressed, the device looks at the closet
 * door and sets it moving. The names of the keys tie all this together, so they have to match the
 * notes in Tune.
 */
namespace HollowHunt;

/// <summary>A piano that opens a closet to whoever knows the right tune. The radio plays it, and a sheet has it written down.</summary>
sealed class MusicRoom : HouseRoom
{
    /// <summary>
    /// Single spaces part the notes, since Split would make an empty note of a double one. Each has
    /// to be in names, or no key could strike it.
    /// </summary>
    internal const string Tune = "C E G A G E D";

    const float High = .78f, Wide1 = .072f;

    /// <summary>Of the octave in the middle, which has all that a tune needs.</summary>
    static readonly string[] names = ["C", "D", "E", "F", "G", "A", "B"];

    /// <summary>All white keys, in half tones from the C in the middle.</summary>
    static readonly int[] white = [-7, -5, -3, -1, 0, 2, 4, 5, 7, 9, 11, 12, 14, 16, 17];

    static readonly Material
        lacquer = new() { Surface = SurfaceKind.Wood, Color = new(.2f, .08f, .05f), Shine = .7f },
        ivory = new() { Surface = SurfaceKind.Plain, Color = new(.9f, .87f, .78f), Shine = .5f };

    /// <summary>
    /// One sound for each half tone from -7 to 17, 25 in all, as many as the 15 white and 10 black
    /// keys. Twelve half tones up double the pitch.
    /// </summary>
    static readonly Dictionary<int, Sound> strings = Enumerable.Range(white[0], white[^1] - white[0] + 1).ToDictionary(half => half,
        half => new Sound($"piano {half}", () => Song.Struck(Song.Pitch("C") * MathF.Pow(2, half / 12f), 2.2f).InRoom(.18f, 1.1f).Loud(-19).Samples)
        {
            Variety = 0
        });
    static readonly Sound wrong = new("wrong note", () => Wave.Tone(.5f, 82).Struck(.4f).With(Wave.Tone(.5f, 87).Struck(.4f)).Loud(-24).Samples);

    public override string Name => "Music room";

    public override void Build(Site at)
    {
        var door = at.At(-Wide / 2, 0, House.Wall / 2 + Deep).Closet(Shell.Walls, -1, Shell.Height);
        // Turned so that +Z points into the wall; the parts of the piano, at negative Z, stand out
        // into the room.
        var wall = at.At(Wide / 2, 0, Deep * .52f).Turned(90);
        Body(wall);
        Piano(wall, door);
        at.At(-Wide / 2 + .45f, 0, 2.6f).Table(Stuffs.Oak, .7f, 1.1f, .8f).At(0, .8f, 0).Turned(-90).Radio();
        at.At(0, 0, Deep * .5f).Box(new() { Surface = SurfaceKind.Plain, Color = new(.3f, .1f, .12f) }, new(0, .006f, 0), new(2.6f, .012f, 3.4f));
    }

    static void Body(Site wall)
    {
        // The front solid ends at .72, below the keys at .78, so that it does not cover their
        // colliders.
        wall.Box(lacquer, new(0, .64f, -.2f), new(1.5f, 1.28f, .36f)).Box(lacquer, new(0, High - .07f, -.52f), new(1.5f, .1f, .32f))
            .Solid(new(0, .64f, -.19f), new(1.5f, 1.28f, .38f), Ground.Wood).Solid(new(0, High / 2 - .03f, -.34f), new(1.5f, High - .06f, .68f), Ground.Wood);
        foreach (int side in (int[])[-1, 1])
            wall.Box(lacquer, new(side * .7f, High * .5f, -.62f), new(.07f, High, .07f))
                .Box(lacquer, new(side * .72f, High + .02f, -.5f), new(.06f, .12f, .34f));
        // Ends 2 mm under the keys and shows dark in the gaps between them.
        wall.Box(Stuffs.Dark, new(0, High - .012f, -.51f), new(white.Length * Wide1 * 1.02f, .02f, .25f));
        foreach (int side in (int[])[-1, 1]) wall.Box(lacquer, new(side * .62f, High + .005f, -.51f), new(.138f, .05f, .25f));
        wall.At(0, 0, -.6f).Shine(2.9f, Lamps.Warm, 4, 5, angle: 100);
    }

    void Piano(Site wall, simpleMoveObjectSystem door)
    {
        pianoSystem piano = new() { keyRotationAmount = 5, keyRotationSpeed = 22, songToPlay = Tune, playRate = .4f };
        // One entry for each note of the tune, repeats included: seven, with G and E twice.
        pressObjectsInOrderSystem order = new()
        {
            positionInfoList = [.. Tune.Split(' ').Select(name => new pressObjectsInOrderSystem.positionInfo { positionName = name })],
            pressObjectsWhileMousePressed = true, pressObjectsLayer = 1, useIncorrectOrderSound = true, incorrectOrderSound = wrong,
        };
        SceneObject keys = new("Keys") { Position = new(0, High - Usable.High, -.38f) };
        for (int i = 0; i < white.Length; i++)
        {
            // Centres the row: the first of 15 keys lies at -.504, the eighth at 0, the last at
            // .504.
            float x = (i - (white.Length - 1) / 2f) * Wide1;
            // The C in the middle is at index 4, so indices 4 to 10 get the places 0 to 6 and the
            // others -1.
            int named = Array.IndexOf(white, 0) is var c && i >= c && i < c + names.Length ? i - c : -1;
            // Keys outside that octave are named by their half tone, such as 12 for the next C.
            // That is no note of the tune, so the tune counts in the middle octave only.
            Put(Key(x, named), white[i], named < 0 ? $"{white[i]}" : names[named]);
            // A black key stands only where two white ones are two half tones apart: between 0 and
            // 2 comes 1, between 4 and 5 none.
            if (i + 1 < white.Length && white[i + 1] - white[i] == 2) Put(BlackKey(x + Wide1 / 2), white[i] + 1, $"{white[i] + 1}");
        }
        // Starting and leaving the device calls both systems, so that sound and order are on and
        // off together. The Board's .62 takes back the -.62 of the device, which leaves the keys
        // measured from the wall.
        var device = wall.Prepare([.. strings.Values]).Prepare(wrong).At(0, 0, -.62f)
            .Device("Piano", "Play", new("View") { Position = new(0, High + .5f - Usable.High, -.22f), Angles = new(52, 0, 0) },
            new() { piano.startOrStopUsingPiano, order.startOrStopPressedObjectSystem }, true, piano, order,
            new SceneObject("Board") { Position = new(0, 0, .62f), Parts = [keys] }, new PianoPlayer { piano = piano, order = order, names = names },
            DeviceKeys.Of(("Point at a key", [DeviceKeys.Pointing]), ("Strike it", [DeviceKeys.Pressing])));
        // Has to follow the making of the device, whose view is turned to the door while it opens.
        order.allPositionsPressedEvent.Add(device.LooksAt(door.objectToMove, new() { door.activateMovement }).Begin);

        void Put(SceneObject key, int half, string name)
        {
            key.Add(new PointerEvents { Pressed = { { piano.checkPressedKey, name }, { order.checkPressedPosition, name } } });
            piano.keyInfoList.Add(new() { keyName = name, keySound = strings[half], keyTransform = key.Transform });
            keys.Add(key);
        }
    }

    static SceneObject BlackKey(float x)
    {
        Vector3 size = new(.04f, .05f, .15f), middle = new(0, size.Y / 2, -size.Z / 2);
        return new("Black key")
        {
            Position = new(x, 0, 0), Parts = [new MeshRenderer { Mesh = new MeshBuilder().Box(middle, size).Build("Black key"), Material = Stuffs.Dark },
                new BoxCollider { Center = middle, Size = size }]
        };
    }

    /// <summary>From its far end, about which it dips, towards the player.</summary>
    /// <param name="named">Its place in the octave whose names are written on it, with the number that plays it; -1 in the others.</param>
    static SceneObject Key(float x, int named)
    {
        const float length = .24f, thick = .03f;
        SceneObject key = new("Key")
        {
            Position = new(x, 0, 0),
            Parts =
            [
                new MeshRenderer
                {
                    // The mesh is 5 mm narrower than the spacing, which shows a gap, but the
                    // collider only 2 mm, so that pointing between two keys hardly ever misses.
                    Mesh = new MeshBuilder().Box(new(0, thick / 2, -length / 2), new(Wide1 - .005f, thick, length)).Build("Key"),
                    Material = ivory, CastsShadows = false
                },
                new BoxCollider { Center = new(0, thick / 2, -length / 2), Size = new(Wide1 - .002f, thick, length) },
            ],
        };
        if (named >= 0)
        {
            Write(names[named], .042f, -length + .065f, Look.Titles);
            // The number is the place plus one, 1 for C to 7 for B; PianoPlayer takes the one off
            // again.
            Write($"{named + 1}", .03f, -length + .022f, Look.Texts);
        }
        return key;

        void Write(string text, float size, float ahead, Font font) => key.Add(new SceneObject("Letter")
        {
            Position = new(0, thick + .0008f, ahead), Angles = new(90, 0, 0),
            Parts = [new WorldText { Text = text, Size = size, Color = new(.2f, .12f, .1f), Font = font }]
        });
    }
}

/// <summary>Plays a piano with the number keys.</summary>
public class PianoPlayer : Behaviour
{
    public pianoSystem piano;
    public pressObjectsInOrderSystem order;
    public string[] names;

    protected override void OnFrame()
    {
        // Does nothing unless the piano is in use by a player who has a playerInputManager.
        if (!piano.usingPiano || Get<electronicDevice>().getCurrentPlayer()?.Get<playerInputManager>() is not { } player) return;
        // Zero or less is taken as no key pressed. Above that, the number less one is the index in
        // names.
        if (player.checkNumberInput(names.Length + 1) is not (> 0 and var number)) return;

        piano.checkPressedKey(names[number - 1]);
        order.checkPressedPosition(names[number - 1]);
    }
}
