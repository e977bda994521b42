namespace HollowHunt;

/// <summary>A dark corridor with monsters near and far, to see what the player's lamp makes of them.</summary>
public static class Lamplight
{
    const float Length = 26, Width = 5, Height = 3.2f;

    public static readonly SceneRecipe Recipe = new("Lamplight", Build);

    static readonly Material floor = new() { Surface = SurfaceKind.Tiles, Color = new(.4f, .42f, .4f) };
    static readonly Material wall = new() { Surface = SurfaceKind.Plaster, Color = new(.5f, .52f, .46f), Wear = .7f };

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Air")
        {
            new Atmosphere
            {
                FogDensity = .02f, FogColor = new(.07f, .09f, .12f), AmbientAbove = new(.2f, .23f, .28f), AmbientAround = new(.15f, .17f, .2f),
                AmbientBelow = new(.11f, .12f, .13f)
            }
        };
        yield return Stage.Part("Wall", floor, new(0, -.1f, Length / 2), new(Width, .2f, Length));
        yield return Stage.Part("Wall", wall, new(0, Height + .1f, Length / 2), new(Width, .2f, Length));
        foreach (int side in (int[])[-1, 1])
        {
            yield return Stage.Part("Wall", wall, new(side * (Width + .2f) / 2, Height / 2, Length / 2), new(.2f, Height, Length));
            yield return Stage.Part("Wall", wall, new(0, Height / 2, side < 0 ? 0 : Length), new(Width, Height, .2f));
        }
        for (int i = 0; i < Bestiary.Monsters.Length; i++)
        {
            var monster = Scenery.Body(Bestiary.Monsters[i], Scenery.Only("Stand", Bestiary.Monsters[i].Stand));
            monster.Transform.SetLocalPose(new(i % 2 * 1.6f - .8f, 0, 3 + i * 2), Quaternion.Euler(0, 180, 0));
            yield return monster;
        }

        SceneObject eyes = new("Eyes")
        {
            Position = new(0, 1.62f, 1), Tag = "MainCamera", Parts = [new Camera { FieldOfView = 68 }, new ScreenEffects { Vignette = .35f, Noise = .15f }]
        };
        yield return eyes;
        yield return new("Hand") { new SceneObject("Lamp") { new Flashlight { View = eyes.Transform }, Flashlight.Lamp } };
    }
}
