/*
 * Puts together the house and the scene that is played in it. Place sorts the rooms by storey, and
 * Build handles one storey: it has Draw write a floor plan as text, gives each letter in it a
 * meaning, and lets FloorPlan raise the walls. Then each room furnishes itself from its own
 * doorway. The lift and the lawn are shared by both storeys and are added once. Draw, the letters
 * and the positions in Build rest on the same grid and must be changed together.
 */
using System.Text;

namespace HollowHunt;

/// <summary>Two storeys with a lift: on each of them a hall leads past as many rooms as there are.</summary>
public static class House
{
    /// <summary>
    /// One step of the grid. A room takes 3 by 3 cells, so 8.4 m each way between the middles of
    /// its walls, and the hall is one cell wide.
    /// </summary>
    public const float Cell = 2.8f, Wall = .24f, Storey = 3.6f;

    static readonly Material
        plaster = new() { Surface = SurfaceKind.Plaster, Color = new(.82f, .77f, .66f), Wear = .2f },
        panels = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .25f, .17f), Wear = .3f },
        parquet = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .35f, .21f), Wear = .2f },
        carpet = new() { Surface = SurfaceKind.Plain, Color = new(.42f, .13f, .12f) },
        brick = new() { Surface = SurfaceKind.Bricks, Color = new(.5f, .3f, .23f), Wear = .4f },
        lawn = new() { Surface = SurfaceKind.Grass, Color = new(.32f, .42f, .2f) };

    public static readonly Room Plain = new()
    {
        Floor = parquet, Walls = plaster, Wainscot = panels, WainscotHeight = .95f, Skirting = Stuffs.Oak, Ceiling = plaster, Outside = brick,
        Underfoot = Ground.Wood
    };

    /// <summary>
    /// Must stay below Plain, as static fields are set from top to bottom and this one copies it.
    /// </summary>
    static readonly Room hall = Plain with { Floor = carpet, Underfoot = Ground.Concrete };

    /// <summary>
    /// The letters that Draw writes into walls. The lift's opening takes its size from Lift, so
    /// that the hole fits the doors.
    /// </summary>
    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.5f, 0, 2.2f), ['l'] = new(Lift.DoorWidth, 0, Lift.DoorHeight), ['w'] = new(1.7f, .95f, 2.3f, 3)
    };

    public static readonly SceneRecipe Recipe = new("House", () =>
    {
        var player = PlayerTemplate.Make(capabilities: Skills);
        player.Transform.SetLocalPose(new(0, 0, Cell * 1.6f), Quaternion.Identity);
        player.GetBelow<Flashlight>().SceneObject.Get<Light>().Enabled = false;
        return
        [
            .. Place(), player, Companion.Make("Milo", Followers.Milo, Fighter.Fists, new(.7f, 0, Cell * 2.6f), 180),
            .. Stage.Day(0, Beds.Rooms), new("Factions") { Factions.Make() },
            new("Game") { new gameManager { saveInputFileName = "House Input File", defaultInputSaveFileName = "Default House Input File" } },
        ];
    });

    /// <summary>What whoever visits the house can do besides using things.</summary>
    internal static readonly Capability[] Skills = Capability.With(new Carrying(), new Puzzles(), new Followers());

    /// <summary>With all rooms, or with a few alone. North is +Z; the lift stands at the south end.</summary>
    public static IEnumerable<SceneObject> Place(params HouseRoom[] rooms)
    {
        // No rooms given means all of them.
        if (rooms.Length == 0) rooms = HouseRoom.All;

        Site site = new();
        // Only storeys 0 and 1 are built, so a room with another number is left out. A storey
        // without rooms still gets its hall.
        for (int storey = 0; storey < 2; storey++) Build(site.At(0, storey * Storey, 0), storey, [.. rooms.Where(room => room.Storey == storey)]);
        Lift.Build(site);
        site.Block(lawn, new(0, -.76f, 0), new(300, 1, 300), Ground.Grass);
        return [.. site.Finish(), new("Ground") { new NavSurface { BakedLayers = GameLayers.Built } }];
    }

    static void Build(Site at, int storey, HouseRoom[] rooms)
    {
        // Rounded up, so 5 rooms need 3 pairs; at least one, so that there is a hall even with no
        // rooms.
        int pairs = Math.Max(1, (rooms.Length + 1) / 2);
        // The shaft has no ceiling below and no floor above, which leaves it open from one storey
        // to the other.
        Dictionary<char, Room> letters = new()
        {
            ['h'] = hall,
            ['s'] = storey == 0 ? hall with { Floor = Stuffs.Plates, Ceiling = null, Height = Storey, Wainscot = null }
                : hall with { Floor = null, Wainscot = null },
        };
        // Capitals for rooms keep clear of the small letters for hall, shaft and openings.
        for (int i = 0; i < rooms.Length; i++) letters[(char)('A' + i)] = rooms[i].Shell;
        // Moves the plan so that the shaft's cell lies around z = 0 on both storeys. With 2 pairs
        // it is 7 rows or 19.6 m deep; moved by 8.4 it begins at -1.4, and the shaft ends at 1.4.
        new FloorPlan(Draw(rooms.Length, pairs))
        {
            Columns = 7, Cell = Cell, Wall = Wall, Storey = Storey, Rooms = letters, Openings = openings, Frames = Stuffs.Oak
        }.Build(at.At(0, 0, pairs * 3 * Cell / 2));

        for (int pair = 0; pair < pairs; pair++) at.At(0, 0, (pair * 3 + 2) * Cell).TubeLamp(hall.Height, Lamps.Warm, 6, 11);
        for (int i = 0; i < rooms.Length; i++)
        {
            // Even rooms lie to the west, odd ones to the east. Whole division gives both of a
            // pair the same z: rooms 0 and 1 have their doors at 2 cells, rooms 2 and 3 at 5. The
            // turn makes +Z lead from the door into the room.
            int side = i % 2 == 0 ? -1 : 1;
            var door = at.At(side * Cell / 2, 0, (i / 2 * 3 + 2) * Cell).Turned(side * 90);
            door.Put(new("Sign")
            {
                Position = new(0, 2.5f, -Wall / 2 - .03f), Parts = [new WorldText { Text = rooms[i].Name, Size = .2f, Color = new(.2f, .13f, .08f) }]
            });
            door.At(0, 0, Cell * 1.5f).TubeLamp(rooms[i].Shell.Height, Lamps.White, 6, 12);
            rooms[i].Build(door);
        }
    }

    /// <summary>Rooms stand in pairs, the first ones in the south. The last may be alone.</summary>
    static string Draw(int count, int pairs)
    {
        const string border = "+--+--+--+--+--+--+--+\n";
        StringBuilder plan = new(border);
        // The text begins in the north, so the last pair is written first.
        for (int pair = pairs - 1; pair >= 0; pair--)
        {
            for (int row = 0; row < 3; row++)
            {
                var (left, leftDoor, leftWindow) = Side(pair * 2, row);
                var (right, rightDoor, rightWindow) = Side(pair * 2 + 1, row);
                plan.Append($"{leftWindow}{left}  {left}  {left} {leftDoor}h {rightDoor}{right}  {right}  {right} {rightWindow}\n");
                if (row < 2) plan.Append("+  +  +  +  +  +  +  +\n");
            }
            // Between pairs the hall stays open; after the southernmost one comes the door of the
            // lift.
            plan.Append(pair > 0 ? "+--+--+--+  +--+--+--+\n" : "+--+--+--+ll+--+--+--+\n");
        }
        return plan.Append("         |s |\n         +--+").ToString();

        (char Room, char Door, char Window) Side(int i, int row) =>
            i >= count ? (' ', '|', '|') : ((char)('A' + i), row == 1 ? 'd' : '|', row == 1 ? 'w' : '|');
    }
}
