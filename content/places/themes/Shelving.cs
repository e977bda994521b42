namespace HollowHunt;

/// <summary>Iron cases with books on both sides. All of one length share some meshes, so that floors full of them can be drawn at once.</summary>
public static class Shelving
{
    public const float High = 2.12f, Deep = .46f;

    /// <summary>Metres along a lane, and of those that make half of a way through.</summary>
    public const float Long = 3.96f, Short = 1.94f;

    const int Kinds = 2, Levels = 4, Boards = 5;
    const float Foot = .1f;

    static readonly Material stuff = new() { Surface = SurfaceKind.Sand, Size = .35f, Shine = .25f, Wear = .3f };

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

    static readonly Dictionary<(float Length, int Kind, int Floor), Mesh[]> made = [];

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
            if (!made.TryGetValue((length, kind, floor), out var meshes))
            {
                meshes = [.. Enumerable.Range(0, Levels).Select(level => Build(length, kind, floor, level))];
                made[(length, kind, floor)] = meshes;
            }
            return new("Bookcase") { new MeshRenderer { Meshes = meshes, Material = stuff, CastsShadows = false } };
        }
    }

    static Mesh Build(float length, int kind, int floor, int level)
    {
        MeshBuilder mesh = new() { Color = iron };
        mesh.Box(new(0, High / 2, 0), new(length - .02f, High - .04f, .03f));
        foreach (int end in (int[])[-1, 1]) mesh.Box(new(end * (length / 2 - .02f), High / 2, 0), new(.04f, High, Deep));
        float apart = (High - Foot - .04f) / Boards;
        for (int board = 0; board <= Boards; board++) mesh.Box(new(0, Foot + board * apart, 0), new(length - .06f, .025f, Deep - .02f));
        Random chance = new(kind * 31 + (int)(length * 10));
        foreach (int side in (int[])[-1, 1])
            for (int board = 0; board < Boards; board++)
                Row(mesh, chance, length / 2 - .07f, Foot + board * apart + .0125f, apart, side, bindings[floor], level);
        return mesh.Build("Bookcase");
    }

    /// <summary>What stands on one board. From afar a few wide ones stand for all.</summary>
    static void Row(MeshBuilder mesh, Random chance, float half, float foot, float apart, int side, Color[] bound, int level)
    {
        float Between(float least, float most) => least + (most - least) * chance.NextSingle();
        float least = (float[])[.035f, .055f, .21f, .7f] is var thin ? thin[level] : 0, most = least * 2.3f;
        for (float x = -half; x < half - least;)
        {
            float wide = MathF.Min(Between(least, most), half - x), high = apart * Between(.62f, .9f), front = Deep / 2 - Between(.015f, .07f);
            var color = bound[chance.Next(bound.Length)] * Between(.75f, 1.15f);
            // somebody has it at home
            if (chance.NextSingle() < .05f)
            {
                x += wide;
                continue;
            }

            Vector3 low = new(x, foot, front * side), up = new(0, high, 0), along = new(wide - .003f, 0, 0), back = new(0, 0, -side * (front - .02f));
            mesh.Color = color;
            Face(low, up, along, new(0, 0, side));
            if (level < 2)
            {
                // lit as if light fell between them
                Face(low + up, back, along, Vector3.UnitY);
                mesh.Color = color * .5f;
                Face(low, up, back, -Vector3.UnitX);
                Face(low + along, up, back, Vector3.UnitX);
            }
            if (level == 0)
            {
                mesh.Color = chance.NextSingle() < .6f ? gilt : page;
                Vector3 out1 = new(0, 0, side * .0015f);
                Face(low + up * .74f + out1, up * .09f, along, new(0, 0, side));
                if (wide > .055f) Face(low + up * .16f + out1, up * .03f, along, new(0, 0, side));
            }
            x += wide;
        }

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
