namespace HollowHunt;

/// <summary>A street at night whose gate needs two at once. They are seen from the side, in one picture or, once they part, in two.</summary>
public static class StreetForTwo
{
    public static readonly SceneRecipe Recipe = new("Street for two", Build);

    /// <summary>Metres from one to the other at which the picture divides: both still stand well within it.</summary>
    const float Parts = 9;

    const float Deep = 3, High = 8, Begins = -19, Ends = 21, Roof = 1.4f, GateAt = 15, GateHigh = 2.2f;

    static readonly Material
        wall = new() { Surface = SurfaceKind.Bricks, Color = new(.34f, .26f, .24f), SecondColor = new(.2f, .17f, .17f), Size = .9f, Wear = .5f },
        street = new() { Surface = SurfaceKind.Concrete, Color = new(.36f, .36f, .36f), Wear = .6f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.44f, .32f, .2f), Wear = .4f };

    static IEnumerable<SceneObject> Build()
    {
        Site at = new(square: 32);
        // it goes on beyond its ends, where the picture does
        const float more = 12, middle = (Begins + Ends) / 2, wide = Ends - Begins + more * 2;
        at.Block(street, new(middle, -.9f, 0), new(wide, 1.8f, Deep)).Block(wall, new(middle, High / 2 - 1, Deep / 2 + .2f), new(wide, High + 2, .4f));
        foreach (float x in (float[])[Begins, Ends])
            at.Block(boards, new(x, 1.6f, 0), new(.2f, 3.2f, Deep), Ground.Wood).Solid(new(x, High / 2, 0), new(.2f, High, Deep));
        for (float x = Begins - 5; x < Ends + more; x += 7) at.At(x, 0, Deep / 2).Turned(180).WallLamp(3.4f, 0, Lamps.Sodium, 9, 11);

        // up to a low roof on the left, over crates on the right
        for (int i = 1; i < 3; i++) at.Block(boards, new(-8 - i * 1.3f, i * Roof / 4, 0), new(1.3f, i * Roof / 2, Deep), Ground.Wood);
        at.Block(boards, new((-11.25f + Begins) / 2, Roof / 2, 0), new(-11.25f - Begins, Roof, Deep), Ground.Wood);
        at.Block(Stuffs.Crate, new(6.5f, .35f, 0), new(1.1f, .7f, Deep - .6f), Ground.Wood);
        MeshRenderer[] plates = [ApartTogether.Plate(at, -15, Roof), ApartTogether.Plate(at, 11.5f)];

        at.Block(wall, new(GateAt, (GateHigh + High) / 2 + .05f, 0), new(.3f, High - GateHigh, Deep));
        var gate = at.At(GateAt, GateHigh / 2, 0).Moving("Gate", bars =>
        {
            for (float z = -1.4f; z < 1.5f; z += .2f) bars.Rod(Stuffs.Iron, new(0, -GateHigh / 2, z), new(0, GateHigh / 2, z), .04f);
            foreach (float y in (float[])[-.8f, .8f]) bars.Rod(Stuffs.Iron, new(0, y, -1.45f), new(0, y, 1.45f), .05f);
        }, new Body { IsKinematic = true }, new BoxCollider { Size = new(.2f, GateHigh, Deep) });
        SoundSource voice = new() { NearDistance = 20, FarDistance = 60 };
        gate.Add(voice);
        at.At(18.4f, 0, .8f).Bench(Stuffs.Oak);

        dynamicSplitScreenSystem division = new()
        {
            dynamicSplitScreenActive = false, splitDistance = Parts, using2_5dView = true, movingOnXAxis = true,
            // the line leans a little when one stands higher
            closeScreenRotationClampValues = new(60, 120), farScreenRotationClampValues = new(80, 100),
        };
        var players = SharedPicture.Two(division);
        var task = ApartTogether.Task();
        at.At(18.4f, 0, -.3f).Goal(players, task);
        Views views = new(at);
        var side = views.FromTheSide("From the side", new(0, 2.9f, -11.5f), 2.3f, default, Vector3.UnitX);
        (side.useDifferentCameraFov, side.fovValue) = (true, 40);
        foreach (var part in at.Finish()) yield return part;
        foreach (var part in KeysAndGates.Night()) yield return part;

        yield return new("Players")
        {
            players, new ApartTogether.BothPlates { players = players, plates = plates, gate = gate, voice = voice, task = task, sinks = GateHigh + .05f }
        };
        yield return task;
        yield return new("Division") { division, DividedPicture.Make(division) };
        yield return new("Beginning") { new SharedPicture { players = players, views = views.System, view = side, mark = Above, passes = true } };
        yield return WhoPlaysWhat.Make(SharedPicture.Marks);
    }

    /// <summary>Points to whoever is meant, over his head.</summary>
    static SceneObject Above(Color color) => new("Mark")
    {
        Position = new(0, 2.05f, 0),
        Parts = [new MeshRenderer
        {
            Mesh = new MeshBuilder().Cylinder(default, new(0, .2f, 0), .01f, .11f, 12).Build("Mark"), CastsShadows = false,
            Material = new(Shader.UnlitTransparent) { Color = color.WithAlpha(.85f) }
        }]
    };
}
