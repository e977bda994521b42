/*
 * Shows each entry of Things.All twice: as an object on the table and as a named picture in an
 * inventory bar on the screen. Table and bar both take their width from the number of things, and
 * both follow the order of the list, so a new thing finds its place in each without further
 * changes.
 */
namespace HollowHunt;

/// <summary>All things on a table, to be looked at from close by.</summary>
public static class ThingsScene
{
    public static readonly SceneRecipe Recipe = new("Things", Build);

    const float TableHeight = .9f, Step = .9f;

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Air") { new Atmosphere { FogDensity = 0, AmbientAbove = new(.5f, .53f, .58f), AmbientAround = new(.42f, .43f, .45f), AmbientBelow = new(.3f, .28f, .26f) } };
        yield return new("Lamp") { Position = new(-1.5f, 3.2f, -1.5f), Parts = [new Light { Intensity = 9, Range = 14, Color = new(1, .95f, .86f), CastsShadows = true }] };
        // One cube of side 1 serves table, floor and wall; Scale gives each its size.
        var table = new MeshBuilder().Box(default, Vector3.One).Build("Table");
        float width = Things.All.Length * Step;
        // Half the thickness is taken off the height, so the top lies exactly at TableHeight.
        yield return new("Table") { Position = new(0, TableHeight - .03f, 0), Scale = new(width + .4f, .06f, .9f), Parts = [new MeshRenderer { Mesh = table, Material = new() { Surface = SurfaceKind.Planks, Color = new(.45f, .36f, .28f) } }] };
        yield return new("Floor") { Position = new(0, -.05f, 0), Scale = new(14, .1f, 14), Parts = [new MeshRenderer { Mesh = table, Material = new() { Surface = SurfaceKind.Concrete, Color = new(.5f, .5f, .5f) } }] };
        yield return new("Wall") { Position = new(0, 1.5f, 1.3f), Scale = new(14, 3.2f, .1f), Parts = [new MeshRenderer { Mesh = table, Material = new() { Surface = SurfaceKind.Plaster, Color = new(.5f, .54f, .55f) } }] };
        for (int i = 0; i < Things.All.Length; i++)
        {
            var thing = Things.All[i].Make();
            // Each thing stands in the middle of its own step: four things make a width of 3.6 and
            // stand at x = -1.35 to 1.35. Its lowest solid point is brought to .02 above the
            // table, so one that reaches down to -.1 is placed at 1.02. Min needs at least one
            // solid part and throws on none.
            thing.Transform.LocalPosition = new((i + .5f) * Step - width / 2, TableHeight + .02f - Things.All[i].Solid.Min(part => part.Min.Y), 0);
            thing.Transform.LocalRotation = Quaternion.Euler(0, 90, 0);
            yield return thing;
        }
        yield return Pieces.Screen("Inventory", 0, new SceneObject("Bag")
        {
            Pane.At(Align.Bottom, 0, 20, Things.All.Length * 130 + 20, 176), new Image { Color = Look.Board, Radius = Look.Radius },
            Things.All.Select((thing, i) => new SceneObject(thing.Name)
            {
                Pane.At(Align.Left, 10 + i * 130, 0, 130, 160),
                new SceneObject("Picture") { Pane.Fill(5, 30, 5, 0), new Image { Texture = Photographs.Of(thing), KeepsAspect = true } },
                new SceneObject("Name") { Pane.At(Align.Bottom, 0, 0, 130, 30), new Label { Text = thing.Name, Size = Look.SmallSize, Align = Align.Center } },
            }),
        });
        yield return new("Eyes") { Position = new(0, 1.3f, -1.2f), Angles = new(15, 0, 0), Tag = "MainCamera", Parts = [new Camera { FieldOfView = 45, Near = .03f }] };
    }
}
