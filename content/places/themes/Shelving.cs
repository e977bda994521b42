namespace HollowHunt;

/// <summary>Iron cases with books on both sides. All of one length share some meshes, so that floors full of them can be drawn at once.</summary>
public static class Shelving
{
    public const float High = 2.12f, Deep = .46f;

    /// <summary>Metres along a lane, and of those that make half of a way through.</summary>
    public const float Long = 3.96f, Short = 1.94f;

    const int Kinds = 2, Levels = 2, Boards = 5;
    const float Foot = .1f, Apart = (High - Foot - .04f) / Boards;

    /// <summary>How large a picture of one side is, in pixels.</summary>
    const int Wide = 512, Tall = 128;

    static readonly Color iron = new(.13f, .115f, .1f), gilt = new(.75f, .55f, .22f), page = new(.66f, .56f, .4f);

    /// <summary>Floor by floor: of whoever reads, and then as a life goes on, from milk to soot.</summary>
    static readonly Color[][] bindings =
    [
        [new(.4f, .12f, .08f), new(.46f, .26f, .12f), new(.3f, .16f, .09f), new(.55f, .38f, .18f), new(.24f, .1f, .1f), new(.6f, .5f, .34f),
            new(.2f, .19f, .12f), new(.36f, .2f, .13f)],
        [new(.74f, .66f, .5f), new(.78f, .58f, .46f), new(.68f, .56f, .36f), new(.8f, .74f, .6f)],
        [new(.55f, .1f, .06f), new(.5f, .09f, .06f), new(.6f, .13f, .07f), new(.62f, .48f, .28f)],
        [new(.6f, .4f, .1f), new(.66f, .47f, .14f), new(.72f, .66f, .52f), new(.5f, .31f, .09f)],
        [new(.07f, .06f, .06f), new(.1f, .08f, .07f), new(.05f, .045f, .05f), new(.16f, .13f, .11f)],
    ];

    static readonly Dictionary<(float Length, int Kind, int Floor), (Mesh[] Meshes, Material Stuff)> made = [];

    /// <summary>Along the spot's X.</summary>
    public static Site Bookcase(this Site at, float length = Long)
    {
        at.Put(Case(length, (int)(at.Luck(17) * Kinds), FloorOf(at)));
        return at.Solid(new(0, High / 2, 0), new(length, High, Deep), Ground.Metal);
    }

    static int FloorOf(Site at) => Math.Clamp((int)MathF.Round(at.Origin.Y / Stacks.Storey), 0, bindings.Length - 1);

    /// <summary>What is seen of one, with its foot at the middle.</summary>
    static SceneObject Case(float length, int kind, int floor)
    {
        lock (made)
        {
            if (!made.TryGetValue((length, kind, floor), out var one))
                made[(length, kind, floor)] = one = ([.. Enumerable.Range(0, Levels).Select(level => Build(length, kind, floor, level)), Far(length)],
                    new() { Surface = SurfaceKind.Sand, Size = .35f, Shine = .25f, Wear = .3f, Texture = new(Painted(length, kind, floor)) });
            return new("Bookcase") { new MeshRenderer { Meshes = one.Meshes, Material = one.Stuff, CastsShadows = false } };
        }
    }

    static Mesh Build(float length, int kind, int floor, int level)
    {
        MeshBuilder mesh = new() { Color = iron };
        mesh.Box(new(0, High / 2, 0), new(length - .02f, High - .04f, .03f));
        foreach (int end in (int[])[-1, 1]) mesh.Box(new(end * (length / 2 - .02f), High / 2, 0), new(.04f, High, Deep));
        for (int board = 0; board <= Boards; board++) mesh.Box(new(0, Foot + board * Apart, 0), new(length - .06f, .025f, Deep - .02f));
        foreach (var book in Books(length, kind, floor, level)) Add(mesh, book, level == 0);
        var made = mesh.Build("Bookcase");
        Array.Fill(made.Uvs, white);
        return made;
    }

    /// <summary>From afar a picture of the books stands for them, with as many corners as a box.</summary>
    static Mesh Far(float length)
    {
        var mesh = new MeshBuilder().Box(new(0, High / 2, 0), new(length, High, Deep - .06f)).Build("Bookcase");
        mesh.Colors = new Color[mesh.Positions.Length];
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            var (at, side) = (mesh.Positions[i], mesh.Normals[i].Z);
            // the picture has both sides, one over the other
            mesh.Uvs[i] = side == 0 ? white : new(at.X / length + .5f, (at.Y / High + (side < 0 ? 1 : 0)) / 2);
            mesh.Colors[i] = side == 0 ? iron : Color.White;
        }
        return mesh;
    }

    /// <summary>What has no picture is seen through the white corner of it.</summary>
    static readonly Vector2 white = new(2f / Wide, 1 - 1f / Tall);

    /// <summary>Both sides as they look from straight ahead.</summary>
    static Picture Painted(float length, int kind, int floor)
    {
        Picture picture = new(Wide, Tall * 2);
        Fill(0, 0, length, High * 2, iron);
        foreach (int side in (int[])[0, 1])
            for (int board = 0; board <= Boards; board++) Fill(0, Foot + board * Apart - .0125f + side * High, length, .025f, iron * 1.3f);
        foreach (var book in Books(length, kind, floor, Levels - 1))
            Fill(book.Left + length / 2, book.Foot + (book.Side < 0 ? High : 0), book.Wide - .003f, book.High, book.Color);
        for (int y = 0; y < 3; y++)
            for (int x = 0; x < 5; x++) picture[x, y] = Color.White;
        return picture;

        void Fill(float left, float foot, float wide, float high, Color color)
        {
            int Across(float x) => Math.Clamp((int)MathF.Round(x / length * Wide), 0, Wide);
            int Down(float y) => Math.Clamp((int)MathF.Round((2 - y / High) * Tall), 0, Tall * 2);
            for (int y = Down(foot + high); y < Down(foot); y++)
                for (int x = Across(left); x < Across(left + wide); x++) picture[x, y] = color.WithAlpha(1);
        }
    }

    /// <param name="Side">1 or -1: the side of the case from which it is seen.</param>
    /// <param name="Front">How far its back stands before the middle of the case.</param>
    readonly record struct Book(float Left, float Foot, float Wide, float High, float Front, int Side, Color Color, Color Title);

    /// <summary>What stands on the boards. From farther away a few wide ones stand for all.</summary>
    static IEnumerable<Book> Books(float length, int kind, int floor, int level)
    {
        Random chance = new(kind * 31 + (int)(length * 10));
        float Between(float least, float most) => least + (most - least) * chance.NextSingle();
        float half = length / 2 - .07f, least = level == 0 ? .035f : .055f;
        var bound = bindings[floor];
        foreach (int side in (int[])[-1, 1])
            for (int board = 0; board < Boards; board++)
                for (float x = -half, wide; x < half - least; x += wide)
                {
                    wide = MathF.Min(Between(least, least * 2.3f), half - x);
                    float high = Apart * Between(.62f, .9f), front = Deep / 2 - Between(.015f, .07f);
                    var color = bound[chance.Next(bound.Length)] * Between(.75f, 1.15f);
                    // somebody has it at home
                    if (chance.NextSingle() < .05f) continue;

                    var title = level > 0 ? default : chance.NextSingle() < .6f ? gilt : page;
                    yield return new(x, Foot + board * Apart + .0125f, wide, high, front, side, color, title);
                }
    }

    static void Add(MeshBuilder mesh, in Book book, bool hasTitle)
    {
        int side = book.Side;
        Vector3 low = new(book.Left, book.Foot, book.Front * side), up = new(0, book.High, 0), along = new(book.Wide - .003f, 0, 0),
            back = new(0, 0, -side * (book.Front - .02f));
        mesh.Color = book.Color;
        Face(low, up, along, new(0, 0, side));
        // lit as if light fell between them
        Face(low + up, back, along, Vector3.UnitY);
        mesh.Color = book.Color * .5f;
        Face(low, up, back, -Vector3.UnitX);
        Face(low + along, up, back, Vector3.UnitX);
        if (!hasTitle) return;

        mesh.Color = book.Title;
        Vector3 before = new(0, 0, side * .0015f);
        Face(low + up * .74f + before, up * .09f, along, new(0, 0, side));
        if (book.Wide > .055f) Face(low + up * .16f + before, up * .03f, along, new(0, 0, side));

        void Face(Vector3 corner, Vector3 up, Vector3 along, Vector3 towards)
        {
            bool turns = Vector3.Dot(Vector3.Cross(up, along), towards) < 0;
            if (turns) mesh.Quad(corner + along, corner + along + up, corner + up, corner, towards);
            else mesh.Quad(corner, corner + up, corner + up + along, corner + along, towards);
        }
    }

    /// <summary>A bay between two lanes, in the middle of a cell. Two cases on wheels hang on one chain: as one way shuts, the other opens.</summary>
    public static void RollingBay(Site at)
    {
        const float half = 2;
        at = at.North();
        foreach (int side in (int[])[-1, 1]) at.At(0, 0, side * half).Bookcase();
        bool isWestOpen = at.Luck(3) < .5f;
        doorSystem west = RollingCase(at.At(-half, 0, 0).Turned(90), isWestOpen), east = RollingCase(at.At(half, 0, 0).Turned(-90), !isWestOpen);
        foreach (int side in (int[])[-1, 1])
            at.Rod(Stuffs.Steel, new(-half, High + .2f, side * .07f), new(half, High + .2f, side * .07f), .03f);
        at.Put(new("Chain") { new OnOneChain { one = west, other = east } });
    }

    /// <summary>Half of it is a way through, which a case on wheels shuts. The spot is in the middle, between two lanes.</summary>
    static doorSystem RollingCase(Site at, bool isOpen)
    {
        const float rail = Deep / 2 + .2f, thick = .3f;
        at.At(-1, 0, 0).Bookcase(Short);
        foreach (float y in (float[])[.015f, High + .06f]) at.Box(Stuffs.Steel, new(0, y, rail), new(3.9f, .03f, .05f));
        at.Box(Stuffs.Iron, new(0, High + .12f, .1f), new(3.96f, .08f, .7f)).Box(Stuffs.Iron, new(1.96f, High / 2, 0), new(.06f, High, Deep))
            .Solid(new(1.97f, High / 2, 0), new(.06f, High, Deep), Ground.Metal);

        doorSystem door = new()
        {
            doorTypeInfo = doorSystem.doorType.button, openSpeed = 3.4f, tagListToOpen = Passers.All,
            doorState = isOpen ? doorSystem.doorCurrentState.opened : doorSystem.doorCurrentState.closed,
            openSound = Paperwork.Rolls, closeSound = Paperwork.Rolls
        };
        var prompt = Usable.Prompt("Shelf on wheels", "Roll it aside", "Roll it shut");
        door.deviceStringActionManager = prompt;
        electronicDevice device = new() { useOnlyForTrigger = true, functionToUseDevice = { door.changeDoorsStateByButton } };
        door.useEventOnOpenAndClose = true;
        door.openEvent = new() { device.reloadDeviceStringActionOnPlayer };
        door.closeEvent = new() { device.reloadDeviceStringActionOnPlayer };
        SceneObject opened = new("Opened") { Position = new(-.98f, -Usable.High, 0) };
        var books = Case(Short, (int)(at.Luck(5) * Kinds), FloorOf(at));
        books.Transform.LocalScale = new(1, 1, thick / Deep);
        Site wheel = new();
        wheel.At(-.99f, 1.05f, .14f).Wheel(Stuffs.RedRust, .24f);
        SceneObject leaf = new("Leaf")
        {
            Position = new(.98f, -Usable.High, 0), Layer = GameLayers.Doors,
            Parts = [new BoxCollider { Center = new(0, High / 2, 0), Size = new(Short, High, thick) }, new DoorLeaf { door = door }, books,
                .. wheel.Finish()],
        };
        door.doorsInfo.Add(new() { doorMesh = leaf, openedPosition = opened });
        at.Prepare(Paperwork.Rolls, Hinges.Blow, Hinges.Shut).Put(new("Rolling case")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable, Position = new(0, Usable.High, rail),
            Parts =
            [
                new BoxCollider { IsTrigger = true, Center = new(1, 1 - Usable.High, 0), Size = new(Short, 1.6f, 2.4f) }, door, device, prompt,
                new SoundSource { NearDistance = 2, FarDistance = 30 }, new Pushed { Holds = 5 }, leaf, opened
            ],
        });
        return door;
    }
}

/// <summary>Of two cases on wheels one always stands open, and the other shut.</summary>
public sealed class OnOneChain : Behaviour
{
    public doorSystem one, other;

    protected override void OnFrame()
    {
        Pull(one, other);
        Pull(other, one);
    }

    static void Pull(doorSystem leads, doorSystem follows)
    {
        if (leads.enter && !follows.exit && follows.isDoorOpened()) follows.closeDoors();
        if (leads.exit && !follows.enter && follows.isDoorClosed()) follows.openDoors();
    }
}
