/*
 * Builds a house of three storeys from drawn plans and fills a map from the same plans, so that
 * walls and map agree in outline, name and colour. The recipe goes through the storeys from the
 * ground up, and site, chart and capsule gather their share of each one before site and chart are
 * finished. Two devices act on the result: Capsule.Send moves a capsule through a tube and tells
 * the map its new floor, and Elevation.Turn switches the map between front and top view.
 */
namespace HollowHunt;

/// <summary>A house whose map is made from the plans that it is built from: up the stairs, and up the next ones.</summary>
public static class ThreeFloors
{
    const float Storey = 3.6f;

    /// <summary>Where a tube leads through all floors.</summary>
    static readonly Vector3 Post = new(-5.6f, 0, 4.6f);

    static readonly Material glass = new(Shader.LitTransparent) { Color = new(.7f, .8f, .8f, .18f), Shine = .8f };

    /// <summary>
    /// A room has no ceiling because the floor of the next storey closes it. An open one lacks the
    /// floor too, for the stairs to come up through.
    /// </summary>
    static readonly Room room = House.Plain with { Ceiling = null, Height = Storey - .25f }, open = room with { Floor = null };

    /// <summary>
    /// An underscore marks the well over the stairs of the storey below, so the two must keep the
    /// same cell: stairs in the third column of the ground floor, the well in the third column
    /// above. The other room letters need a name in the dictionary, from which their rooms are
    /// made.
    /// </summary>
    static readonly (string Name, string Plan, Dictionary<char, string> Rooms)[] storeys =
    [
        ("Ground floor", """
            +--+--+--+--+
            |a  a ds  k |
            +  +  +  +--+
            |a  a |s^|c |
            +--+--+  +  +
            |b  b |s^|c |
            +  +  +  +dd+
            |b  b ds  s d
            +--+--+--+--+
            """, new() { ['a'] = "Kitchen", ['b'] = "Parlour", ['c'] = "Larder", ['s'] = "Hall", ['k'] = "Corner" }),
        ("First floor", """
            +--+--+--+--+
            |a  a dh |o |
            +  +  +  +--+
            |a  a |_ |s^|
            +dd+--+  +  +
            |b  b |_ |s^|
            +  +  +--+  +
            |b  b dg  s w
            +--+--+--+--+
            """, new() { ['a'] = "Library", ['b'] = "Bedroom", ['h'] = "Landing", ['g'] = "Passage", ['s'] = "Stairs", ['o'] = "Linen room" }),
        ("Second floor", """
            +--+--+--+--+
            |a  a dh  h |
            +  +  +--+  +
            |a  a |c |_ |
            +--+--+  +  +
            |b  b |c |_ |
            +  +  +dd+--+
            |b  b dh  h w
            +--+--+--+--+
            """, new() { ['a'] = "Studio", ['b'] = "Attic", ['h'] = "Gallery", ['c'] = "Box room" }),
    ];

    public static readonly SceneRecipe Recipe = new("Three floors", () =>
    {
        Capability[] skills = Capability.With(new Mapping(), new Guide());
        Site site = new();
        Chart chart = new();
        Capsule capsule = new();
        var house = chart.Building("House");
        Color[] washes = [Chart.Sand, Chart.Rose, Chart.Sage, Chart.Ochre, Chart.Sky, Chart.Stone];
        for (int i = 0; i < storeys.Length; i++)
        {
            // The colour is picked by storey plus the letter's place among the names, and starts
            // over after six. On the first floor the bedroom is 1 + 1 = 2, Sage, and the linen
            // room 1 + 5 = 6, which wraps to 0, Sand.
            var (name, drawing, names) = storeys[i];
            // walls are painted as the room is on the map
            Color WashOf(char letter) => washes[(i + names.Keys.Index().First(each => each.Item == letter).Index) % washes.Length];
            // The top storey has nothing above it, so it alone gets a ceiling.
            var rooms = names.Keys.ToDictionary(letter => letter,
                letter => room with { Ceiling = i == 2 ? room.Floor : null, Walls = new(room.Walls) { Color = WashOf(letter) } });
            rooms['_'] = open with { Ceiling = i == 2 ? room.Floor : null };
            FloorPlan plan = new(drawing) { Storey = Storey, Rooms = rooms, Frames = Stuffs.Oak, Steps = Stuffs.Oak };
            plan.Build(site.At(0, i * Storey, 0));
            var floor = chart.Floor(house, name, i * Storey);
            foreach (var (letter, outline) in plan.Outlines()) chart.NameRoom(floor, chart.Room(floor, names[letter], WashOf(letter), i == 0, outline));
            // Added from the ground up, since Send takes the index for the storey and reads the
            // height from the transform.
            capsule.floors.Add(floor.floor.Transform);
            // Each storey has its own device, but they all send the one capsule.
            site.At(Post.X, i * Storey, Post.Z).Device("Capsule", "Send it up, or down again", null, null, capsule.Send);
            foreach (int side in (int[])[-1, 1]) site.At(side * 4, i * Storey, 0).TubeLamp(Storey - .4f, Lamps.Warm, 7, 12);
        }
        site.Block(Stuffs.Stone, new(0, -.76f, 0), new(90, 1, 90));
        site.Put(chart.Finish());
        capsule.info.buildingParent = house.buildingMapParent;
        // The tube ends at 3.6 * 2.6 = 9.36. The capsule's highest stop is 7.2 + 1.1 = 8.3, so it
        // stays inside.
        site.At(Post).Tube(glass, default, new(0, Storey * 2.6f, 0), .09f, sides: 12).Put(new("Capsule")
        {
            Position = new(0, Capsule.High, 0),
            Parts =
            [
                new MeshRenderer
                {
                    Mesh = new MeshBuilder().Cylinder(new(0, -.12f, 0), new(0, .12f, 0), .07f, sides: 12).Build("Capsule"), Material = Stuffs.RedRust
                },
                new mapObjectInformation { typeName = MapIcons.Chest, mapObjectName = "Capsule" }, capsule.info, capsule,
            ],
        });
        Elevation drawn = new() { map = new() { mapCameraMovementType = (int)mapSystem.mapCameraMovement.XY } };
        site.At(3, 0, -6.5f).Block(Stuffs.Oak, new(0, .6f, 0), new(.08f, 1.2f, .08f), Ground.Wood).Box(Stuffs.Paper, new(0, 1.25f, 0), new(.5f, .36f, .03f))
            .Put(new("Elevation") { drawn.map, drawn });
        site.At(3, 0, -6.5f).Device("Elevation", "Have the map from the front, or from above", null, drawn.map.setCurrentPlayer, drawn.Turn);

        var player = PlayerTemplate.Make(fromBehind: false, capabilities: skills);
        player.Transform.SetLocalPose(new(2, .05f, -6), Quaternion.Identity);
        return
        [
            .. site.Finish(), player, .. Stage.Day(0, Beds.Rooms), new("Factions") { Factions.Make() },
            new("Game") { new gameManager { saveInputFileName = "House Input File", defaultInputSaveFileName = "Default House Input File" } },
        ];
    });
}

/// <summary>Goes from floor to floor through its tube, on the map as well.</summary>
public class Capsule : Behaviour
{
    /// <summary>
    /// How far above a floor the capsule stops. Its first position uses this too, so it starts
    /// level with its later stops.
    /// </summary>
    public const float High = 1.1f;

    const float Seconds = .7f;

    public List<Transform> floors = [];
    public buildingAndFloorObjectInfoSystem info = new();

    int floor, way = 1;

    public void Send()
    {
        // Turns round at either end: with three floors the calls lead to 1, 2, 1, 0, 1. It takes
        // at least two floors, because with one the turned step would leave the list.
        if (floor + way < 0 || floor + way >= floors.Count) way = -way;
        floor += way;
        // The floor has to be set before the info is passed on below. The map is told at once,
        // while the capsule is still on its way.
        info.floorParent = floors[floor];
        info.setCurrentObjectToChangeBuildingInfo(SceneObject);
        info.setBuildingAndFloorInfoToObject();
        Sounds.PlayAt(Signals.Roll, Transform.Position);
        // Just the height changes, which keeps the capsule in its tube.
        Transform.MoveTo(Transform.Position.WithY(floors[floor].Position.Y + High), Seconds);
    }
}

/// <summary>A drawing of the house from the front, and whoever has read it sees his map like that.</summary>
public class Elevation : Behaviour
{
    public setMapOrientationSystem map;

    public void Turn()
    {
        // The field holds the view that comes next, not the one shown. It is read before anything
        // changes: the first use finds XY, shows the front and leaves XZ behind, so the second
        // goes back to the view from above.
        bool toFront = map.mapCameraMovementType == (int)mapSystem.mapCameraMovement.XY;
        map.setMapOrientation();
        // a plan has no height
        mapCreator.Instance?.enableOrDisabled3dMap(toFront, 0);
        map.mapCameraMovementType = (int)(toFront ? mapSystem.mapCameraMovement.XZ : mapSystem.mapCameraMovement.XY);
    }
}
