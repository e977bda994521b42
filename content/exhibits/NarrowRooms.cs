/*
 * Builds a roofed house of three rooms side by side, each 2.8 wide, from walls, lintel and roof
 * that are made through Fading. Build lays out the plan in the coordinates of its site, and Wall
 * turns two end points into one box that is both drawn and solid.
 */
namespace HollowHunt;

/// <summary>Rooms without room for a camera: their walls fade for whoever looks at himself from behind.</summary>
sealed class NarrowRooms : Exhibit
{
    public static readonly SceneRecipe Recipe = new("Narrow rooms", () => Yard.Build(new NarrowRooms(), new CloseCombat()));

    const float Height = 2.5f, Thick = .14f, DoorTop = 2.1f;

    static readonly Material boards = new() { Surface = SurfaceKind.Planks, Color = new(.44f, .36f, .27f), Wear = .5f },
        floor = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .25f, .16f), Wear = .4f };

    public override string Name => "Narrow rooms";
    public override string Hint => "Look at yourself from behind in there";

    public override Corner Corner => new(11, 10, Build);

    /// <summary>One way leads through three rooms, to somebody who waits in the last.</summary>
    static void Build(Site at)
    {
        at.Block(floor, new(0, .02f, 5), new(8.4f, .04f, 6), Ground.Wood);
        // The front leaves x from -3.4 to -2.3 open as the door; the lintel fills that gap from
        // 2.1 up to 2.5.
        Wall(at, -4.2f, 2, -3.4f, 2);
        Wall(at, -2.3f, 2, 4.2f, 2);
        at.Fading("Lintel", Ground.Wood, wall => wall.Block(boards, new(-2.85f, (DoorTop + Height) / 2, 2), new(1.1f, Height - DoorTop, Thick), Ground.Wood));
        Wall(at, -4.2f, 8, 4.2f, 8);
        Wall(at, -4.2f, 2, -4.2f, 8);
        Wall(at, 4.2f, 2, 4.2f, 8);
        // This wall stops short of the back and the next one starts short of the front, so the way
        // winds through the rooms.
        Wall(at, -1.4f, 2, -1.4f, 6.6f);
        Wall(at, 1.4f, 3.4f, 1.4f, 8);
        at.Fading("Roof", Ground.Wood, roof => roof.Block(boards, new(0, Height + .05f, 5), new(8.8f, .1f, 6.4f), Ground.Wood));
        foreach (float x in (float[])[-2.8f, 0, 2.8f]) at.At(x, 0, 5).HangingLamp(Height, .35f, Lamps.Warm, 4, 6);
        at.Put(Dummy.Make(new(2.8f, .04f, 7), 1.6f));
    }

    /// <summary>
    /// Ends must be given in ascending order along an axis: a negative or zero difference becomes
    /// Thick. From (-1.4, 2) to (-1.4, 6.6) the size is .14 by 2.5 by 4.6.
    /// </summary>
    static void Wall(Site at, float x1, float z1, float x2, float z2) => at.Fading("Wall", Ground.Wood, wall =>
    {
        Vector3 middle = new((x1 + x2) / 2, Height / 2, (z1 + z2) / 2), size = new(MathF.Max(x2 - x1, Thick), Height, MathF.Max(z2 - z1, Thick));
        wall.Wall(boards, middle, size, 0, Height).Solid(middle, size, Ground.Wood);
    });
}
