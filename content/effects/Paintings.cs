namespace HollowHunt;

/// <summary>Pictures for effects, made from noise: puffs, flames, chips, drops and holes. Several stand side by side, so that no two look alike.</summary>
static class Paintings
{
    public const int Variants = 4;

    public static readonly Texture
        Puffs = Row(64, (p, seed) =>
        {
            // lumps around a soft middle, lit from above
            float lumps = Clouds(p * 2.1f, seed, 4), far = p.Length() + (lumps - .5f) * .9f;
            float there = Soft(.95f, .1f, far) * (.55f + .45f * Soft(.3f, .75f, lumps));
            return Grey(.78f + .3f * (lumps - .5f) + .14f * p.Y, there * Soft(1, .8f, p.Length()));
        }),
        Foam = Row(64, (p, seed) =>
        {
            // white lace round dark holes
            float lace = Soft(.16f, .01f, MathF.Abs(Clouds(p * 3.4f, seed, 3) - .5f)), froth = Soft(.5f, .75f, Clouds(p * 1.6f, seed + 5, 4));
            return Grey(.94f, MathF.Max(lace * .8f, froth) * Soft(1, .3f, p.Length()));
        }),
        Flames = Row(64, (p, seed) =>
        {
            // tongues that lick upwards
            var bent = p + new Vector2((Clouds(new(p.X * 1.5f, p.Y * 1.2f), seed, 3) - .5f) * 1.1f, 0);
            float lick = Clouds(new(bent.X * 3.2f, bent.Y * 1.3f - seed), seed + 7, 4),
                far = (bent * new Vector2(1.15f + .5f * MathF.Max(p.Y, 0), .95f)).Length();
            float heat = Soft(1, .25f, far + (lick - .5f) * 1.1f) * Soft(1, .8f, p.Length());
            return new(1, .55f + .45f * heat, .25f + .75f * heat * heat, heat);
        }),
        Flashes = Row(64, (p, seed) =>
        {
            // rays of hot gas, each of its own length
            float angle = MathF.Atan2(p.Y, p.X), far = p.Length();
            float rays = Clouds(new(MathF.Cos(angle) * 1.9f + seed * 3, MathF.Sin(angle) * 1.9f), seed, 2);
            float reach = .22f + .95f * MathF.Pow(Soft(.42f, .74f, rays), 1.5f);
            float light = MathF.Pow(MathF.Max(1 - far / reach, 0), 1.3f) + .8f * MathF.Pow(MathF.Max(1 - far * 2.4f, 0), 2);
            return new(1, .8f + .2f * light, .55f + .45f * light, MathF.Min(light, 1) * Soft(1, .85f, far));
        }),
        Chips = Row(32, (p, seed) =>
        {
            // a shard with a light and a dark side
            var (sin, cos) = MathF.SinCos(seed * 2.4f);
            Vector2 turned = new(p.X * cos - p.Y * sin, p.X * sin + p.Y * cos);
            float edge = MathF.Abs(turned.X) * (1.7f + seed % 3 * .6f) + MathF.Abs(turned.Y) * 1.05f + (Clouds(p * 3, seed, 2) - .5f) * .5f;
            return Grey(turned.X > .05f ? .6f : .95f, Soft(.95f, .8f, edge));
        }),
        Drops = Row(32, (p, seed) =>
        {
            float lumps = Clouds(p * 1.8f, seed, 2), far = (p * new Vector2(1.25f, 1)).Length() + (lumps - .5f) * 1.2f;
            // wet: a spark of light on one side
            float wet = Soft(.3f, .1f, (p - new Vector2(-.2f, .25f)).Length());
            return Grey(.62f + .38f * wet, Soft(.75f, .6f, far) * Soft(1, .85f, p.Length()));
        });

    /// <summary>Every picture from the lower left (-1, -1) to the upper right (1, 1).</summary>
    public static Texture Row(int size, Func<Vector2, int, Color> paint, int variants = Variants)
    {
        Picture picture = new(size * variants, size);
        Parallel.For(0, size, y =>
        {
            for (int x = 0; x < size * variants; x++) picture[x, y] = paint(new((x % size + .5f) / size * 2 - 1, 1 - (y + .5f) / size * 2), x / size + 1);
        });
        return new(picture);
    }

    public static Color Grey(float light, float there) => new(light, light, light, there);

    /// <summary>From 0 to 1 between two borders, softly; downwards when the first is the larger.</summary>
    public static float Soft(float from, float to, float x)
    {
        float t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>Noise from 0 to 1, rough at so many sizes.</summary>
    public static float Clouds(Vector2 p, int seed, int sizes)
    {
        float sum = 0, weight = .5f, all = 0;
        for (int i = 0; i < sizes; i++, weight /= 2, p *= 2.03f)
        {
            sum += Noise(p, seed * 31 + i) * weight;
            all += weight;
        }
        return sum / all;
    }

    static float Noise(Vector2 p, int seed)
    {
        float x = MathF.Floor(p.X), y = MathF.Floor(p.Y), u = Soft(0, 1, p.X - x), v = Soft(0, 1, p.Y - y);
        return float.Lerp(float.Lerp(Lot(x, y), Lot(x + 1, y), u), float.Lerp(Lot(x, y + 1), Lot(x + 1, y + 1), u), v);

        float Lot(float x, float y)
        {
            uint n = (uint)((int)x * 73856093 ^ (int)y * 19349663 ^ seed * 83492791);
            n = (n ^ n >> 15) * 2246822519u;
            n = (n ^ n >> 13) * 3266489917u;
            return (n ^ n >> 16) / (float)uint.MaxValue;
        }
    }
}
