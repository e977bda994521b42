using static HollowHunt.Paintings;

namespace HollowHunt;

/// <summary>What feet press into snow: the left one and the right one of somebody.</summary>
public static class Footprints
{
    /// <summary>Seconds until new snow lies on them.</summary>
    const float Seen = 50;

    public static readonly SceneObject[]
        OfShoes = Pair("Shoeprint", .33f, static p =>
        {
            float sole = Far(p, new(.02f, .3f), new(.34f, .6f)), heel = Far(p, new(0, -.6f), new(.27f, .33f));
            float tread = .5f + .5f * MathF.Sin(p.Y * 34);
            return (MathF.Min(sole, heel), tread * .3f);
        }),
        OfBareFeet = Pair("Bare footprint", .3f, static p =>
        {
            float ball = Far(p, new(.02f, .22f), new(.34f, .3f)), edge = Far(p, new(.08f, -.2f), new(.17f, .5f));
            float heel = Far(p, new(.02f, -.62f), new(.24f, .28f));
            float foot = MathF.Min(ball, MathF.Min(edge, heel));
            for (int toe = 0; toe < 5; toe++)
                foot = MathF.Min(foot, Far(p, new(-.27f + toe * .14f, .7f - toe * toe * .022f), new Vector2(.085f, .11f) * (toe == 0 ? 1.35f : 1)));
            return (foot, 0);
        }),
        OfWetShoes = Pair("Wet shoeprint", .33f, static p =>
            (MathF.Min(Far(p, new(.02f, .3f), new(.34f, .6f)), Far(p, new(0, -.6f), new(.27f, .33f))), 0), Dries);

    /// <summary>Seconds until a wet one is gone.</summary>
    const float Dries = 14;

    /// <summary>How far a point lies outside an oval: 1 on its line, less within it.</summary>
    static float Far(Vector2 point, Vector2 middle, Vector2 half) => ((point - middle) / half).Length();

    /// <param name="shape">Of the right foot: how far outside it a point lies, and how dark it is there.</param>
    static SceneObject[] Pair(string name, float metres, Func<Vector2, (float Far, float Dark)> shape, float seen = Seen)
    {
        Material material = new(Shader.Stain)
        {
            Texture = Row(64, (p, side) =>
            {
                var (far, dark) = shape(side == 1 ? p with { X = -p.X } : p);
                far += (Clouds(p * 4, side, 2) - .5f) * .25f;
                // what was pressed aside stands round it and catches the light
                float trodden = Soft(1.05f, .9f, far);
                if (seen < Seen) return Marks.Change(.62f, trodden, new(.9f, .95f, 1));

                float rim = Soft(1.5f, 1.1f, far) * Soft(1, .85f, MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Y)));
                return Marks.Change(float.Lerp(1.35f, .5f - dark, trodden), MathF.Max(trodden, rim * .6f), new(.94f, .97f, 1));
            }, variants: 2)
        };
        return [Print(0), Print(1)];

        SceneObject Print(int side)
        {
            MeshRenderer picture = new() { Material = material, CastsShadows = false, Mesh = Marks.Flat(name, metres, new(side * .5f, 0, .5f, 1)) };
            return new(name)
            {
                new fadeObject { meshRenderer = picture, vanishAtOnce = true, delayToVanishAtOnce = seen, sendObjectToPoolSystemToDisable = true },
                // a foot comes down on its toes, and prints are placed a little off the ground
                new SceneObject("Picture") { Position = new(0, -.0115f, -metres * .3f), Parts = [picture] }
            };
        }
    }
}
