namespace HollowHunt;

/// <summary>Those for whom --hunters asks, awake and a few steps away, with nobody to hunt: to see what they cost beside the same hall without them.</summary>
public static class CloseBy
{
    const float Length = 16, Width = 9, Height = 3.6f;

    public static readonly SceneRecipe Recipe = new("Close by", Build);

    static readonly Material floor = new() { Surface = SurfaceKind.Planks, Color = new(.46f, .36f, .27f), Wear = .6f },
        wall = new() { Surface = SurfaceKind.Plaster, Color = new(.5f, .5f, .44f), Wear = .7f };

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Air") { new Atmosphere { FogDensity = .02f, FogColor = new(.09f, .11f, .12f) } };
        yield return Stage.Part("Floor", floor, new(0, -.5f, Length / 2), new(Width, 1, Length));
        yield return Stage.Part("Ceiling", floor, new(0, Height + .5f, Length / 2), new(Width, 1, Length));
        foreach (int side in (int[])[-1, 1])
        {
            yield return Stage.Part("Wall", wall, new(side * Width / 2, Height / 2, Length / 2), new(.2f, Height, Length));
            yield return Stage.Part("Wall", wall, new(0, Height / 2, (side + 1) * Length / 2), new(Width, Height, .2f));
            yield return new("Lamp")
            {
                Position = new(side * 2, Height - .3f, 7 + side * 3),
                Parts = [new Light { Color = new(1, .84f, .62f), Intensity = 4, Range = 10, CastsShadows = true }]
            };
        }
        yield return new("Factions") { Factions.Make() };
        var asked = SpawnManager.Instance?.monsters ?? [];
        foreach (var (i, who) in Bestiary.Monsters.Where(who => asked.Exists(one => one.Name == who.Name)).Index())
        {
            var (hunter, body) = Hunter.Make(who);
            body.Transform.SetPose(new((i % 4 - 1.5f) * 1.7f, 0, 4.6f + i % 2 * 1.2f + i / 4 * 2), Quaternion.Euler(0, 180, 0));
            yield return hunter;
        }
        yield return Stage.Eyes(new(0, 1.65f, 1), default, 65, new ScreenEffects { Vignette = .35f, Noise = .15f });
    }
}
