/*
 * Shows each entry of Things.All twice, as a real object on a flight of steps and as a photograph
 * in a grid on the screen. Both follow the list's order and grow with its length. Place and the
 * loop that builds the steps use the same measures, so that things stand on them and not in them.
 * A rifle with all its attachments hangs above the last step.
 */
namespace HollowHunt;

/// <summary>All things on steps, to be looked at from close by, and below them their pictures.</summary>
public static class ThingsScene
{
    public static readonly SceneRecipe Recipe = new("Things", Build);

    /// <summary>
    /// Place divides whole numbers first: thing 9 is third in row 1, at x -.95, y 1.14 and z .75.
    /// </summary>
    const int InRow = 7, Tiles = 11;
    const float Step = .95f, Deep = .75f, High = .34f, Tile = 124;

    /// <summary>Where a thing stands.</summary>
    static Vector3 Place(int i) => new((i % InRow - (InRow - 1) / 2f) * Step, .8f + i / InRow * High, i / InRow * Deep);

    static IEnumerable<SceneObject> Build()
    {
        // Rounds up, so that a row only partly filled still gets its step: 15 things need 3 rows.
        // The height of the inventory below is found in the same way.
        int rows = (Things.All.Length + InRow - 1) / InRow;
        yield return new("Air")
        {
            new Atmosphere { FogDensity = 0, AmbientAbove = new(.5f, .53f, .58f), AmbientAround = new(.42f, .43f, .45f), AmbientBelow = new(.3f, .28f, .26f) }
        };
        foreach (float x in (float[])[-2.2f, 2.2f]) yield return new("Lamp")
        {
            Position = new(x, 3.4f, -1.8f), Parts = [new Light { Intensity = 9, Range = 14, Color = new(1, .95f, .86f), CastsShadows = x < 0 }]
        };

        Material planks = new() { Surface = SurfaceKind.Planks, Color = new(.45f, .36f, .28f) };
        yield return Block("Floor", new() { Surface = SurfaceKind.Concrete, Color = new(.5f, .5f, .5f) }, new(0, -.05f, 0), new(16, .1f, 16));
        yield return Block("Wall", new() { Surface = SurfaceKind.Plaster, Color = new(.5f, .54f, .55f) }, new(0, 1.9f, rows * Deep + .1f), new(16, 4, .1f));
        // Each step is a block from the floor up to .8 + row * High, the very height that Place
        // gives.
        for (int row = 0; row < rows; row++)
            yield return Block("Step", planks, new(0, .4f + row * High / 2, row * Deep), new(InRow * Step + .2f, .8f + row * High, Deep));

        for (int i = 0; i < Things.All.Length; i++)
        {
            var thing = Things.All[i].Make();
            // Lifts the thing by its lowest point, so it stands on the step wherever its origin
            // is: a lowest y of -.1 raises it by .105. Solid must not be empty, as Min would
            // throw.
            thing.Transform.SetLocalPose(Place(i) + new Vector3(0, .005f - Things.All[i].Solid.Min(part => part.Min.Y), 0), Quaternion.Euler(0, 90, 0));
            yield return thing;
        }

        // a rifle with everything on it
        var full = Rifle.Thing.Make();
        full.Transform.SetLocalPose(new(0, .8f + rows * High + .25f, rows * Deep - .2f), Quaternion.Euler(0, 90, 0));
        full.Transform.Piece("Magazine").SceneObject.Active = false;
        // Hangs a fresh copy of each thing that has a mount on the rifle, so the ones on the steps
        // stay there. The rifle must know each such mount.
        foreach (var part in Things.All)
            if (part.Fits is { } mount && part != Rifle.Magazine) full.Get<ThingParts>().Mount(mount).SceneObject.Add(part.Make());
        yield return full;

        yield return Pieces.Screen("Inventory", 0, new SceneObject("Bag")
        {
            Pane.At(Align.Bottom, 0, 10, Tiles * Tile, (Things.All.Length + Tiles - 1) / Tiles * Tile), new Image { Color = Look.Board, Radius = Look.Radius },
            Things.All.Select((thing, i) => new SceneObject(thing.Name)
            {
                Pane.At(Align.TopLeft, i % Tiles * Tile, i / Tiles * Tile, Tile, Tile),
                new SceneObject("Picture") { Pane.Fill(8, 8, 8, 8), new Image { Texture = Photographs.Of(thing), KeepsAspect = true } },
            }),
        });
        yield return new("Eyes")
        {
            Position = new(0, 2.3f, -3.4f), Angles = new(16, 0, 0), Tag = "MainCamera", Parts = [new Camera { FieldOfView = 58, Near = .03f }]
        };
    }

    static SceneObject Block(string name, Material material, Vector3 middle, Vector3 size) =>
        new(name) { Position = middle, Parts = [new MeshRenderer { Mesh = new MeshBuilder().Box(default, size).Build(name), Material = material }] };
}
