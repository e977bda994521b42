/*
 * Builds a house and its map from the same drawings. For each storey the recipe turns a drawing
 * into a FloorPlan, builds that into the site and passes its outlines to the chart, so walls and
 * map can't drift apart. Site and chart gather all storeys and are finished only after the loop,
 * the chart first, since its result is put into the site.
 */
namespace HollowHunt;

/// <summary>A house whose map is made from the plans that it is built from: up the stairs, and up the next ones.</summary>
public static class ThreeFloors
{
    const float Storey = 3.6f;

    /// <summary>
    /// Rooms have no ceiling of their own because the floor of the next storey covers them; .25 of
    /// the storey's height is left for it. The open kind lacks a floor too, for the space above
    /// stairs.
    /// </summary>
    static readonly Room room = House.Plain with { Ceiling = null, Height = Storey - .25f }, open = room with { Floor = null };

    /// <summary>
    /// Cells marked '_' must lie above the '^' cells of the storey below, or a floor would close
    /// off the stairs. Each other letter in a drawing needs a name in its dictionary.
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
        var house = chart.Building("House");
        Color[] washes = [Chart.Sand, Chart.Rose, Chart.Sage, Chart.Ochre, Chart.Sky, Chart.Stone];
        for (int i = 0; i < storeys.Length; i++)
        {
            var (name, drawing, names) = storeys[i];
            // walls are painted as the room is on the map
            Color WashOf(char letter) => washes[(i + names.Keys.Index().First(each => each.Item == letter).Index) % washes.Length];
            var rooms = names.Keys.ToDictionary(letter => letter,
                letter => room with { Ceiling = i == 2 ? room.Floor : null, Walls = new(room.Walls) { Color = WashOf(letter) } });
            // Added apart from the named rooms, as '_' has no name and no wash. Only the top
            // storey, i == 2, gets a ceiling, made as its floor is.
            rooms['_'] = open with { Ceiling = i == 2 ? room.Floor : null };
            FloorPlan plan = new(drawing) { Storey = Storey, Rooms = rooms, Frames = Stuffs.Oak, Steps = Stuffs.Oak };
            plan.Build(site.At(0, i * Storey, 0));
            var floor = chart.Floor(house, name, i * Storey);
            // Looks up each outline's letter among the names and throws if one is missing.
            foreach (var (letter, outline) in plan.Outlines()) chart.Room(floor, names[letter], WashOf(letter), i == 0, outline);
            foreach (int side in (int[])[-1, 1]) site.At(side * 4, i * Storey, 0).TubeLamp(Storey - .4f, Lamps.Warm, 7, 12);
        }
        site.Block(Stuffs.Stone, new(0, -.76f, 0), new(90, 1, 90));
        site.Put(chart.Finish());

        // Player and controls get the same array of skills, so both work with the same Mapping and
        // Guide.
        var player = PlayerTemplate.Make(fromBehind: false, capabilities: skills);
        player.Transform.SetLocalPose(new(2, .05f, -6), Quaternion.Identity);
        return
        [
            .. site.Finish(), player, .. Stage.Day(0, Beds.Rooms), Controls.Manager(skills), Languages.Make(), new("Factions") { Factions.Make() },
            new("Game") { new gameManager { saveInputFileName = "House Input File" } },
            new("Players") { new playerCharactersManager { searchPlayersAtStart = true } },
        ];
    });
}
