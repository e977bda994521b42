namespace HollowHunt;

/// <summary>How the player feels harm: blood creeps in from the edges of the screen, and a gash opens on the side that it comes from.</summary>
public static class DamageScreen
{
    const float Reach = 940;

    /// <summary>Over everything but menus. Belongs among the player's parts.</summary>
    public static SceneObject Make(playerComponentsManager character)
    {
        Image blood = new() { Texture = edges.Value, TakesPointer = false };
        SceneObject overlay = new("Harm") { Pane.Fill(), blood },
            gash = new("Gash") { Pane.At(Align.Center, Reach, Reach), new Image { Texture = crescent.Value, Color = Look.Ember, TakesPointer = false } };
        overlay.Active = false;
        damageScreenSystem screen = new()
        {
            damageColor = Look.Blood * .45f, maxAlphaDamage = .92f, fadeToDamageColorSpeed = 9, fadeToTransparentSpeed = .5f, timeToStartToHeal = 1.5f,
            showDamageDirection = true, showAllDamageDirections = true, checkHealthAmountOnStart = true,
            damageScreen = overlay, damageImage = blood, damageDirectionIcon = gash,
        };
        character.SceneObject.Add(screen);
        character.mainHealth.useEventOnDamageWithAttacker = true;
        character.mainHealth.eventOnDamageWithAttacker.Add(screen.setDamageDirectionWithDamageScreen);
        return new("Damage Screen") { new Canvas { Order = -2 }, overlay };
    }

    /// <summary>Clear in the middle; soaks in from the edges in blots.</summary>
    static readonly Lazy<Texture> edges = new(() => Draw(320, 180, (x, y) =>
    {
        float far = MathF.Pow(MathF.Pow(MathF.Abs(x), 3.2f) + MathF.Pow(MathF.Abs(y), 3.2f), 1 / 3.2f);
        float blots = .16f * Blot(x * 1.78f, y, 3.1f) + .08f * Blot(y, x * 1.78f, 7.3f) + .04f * Blot(x * 1.78f, y, 17);
        return MathF.Pow(Maths.SmoothStep((far - .62f + blots) / .5f), 1.2f);
    }));

    /// <summary>From -1 to 1, in winding spots; the higher the number, the smaller.</summary>
    static float Blot(float x, float y, float fineness) =>
        MathF.Sin(x * fineness + 1.9f * MathF.Sin(y * fineness * .7f + 1)) * MathF.Sin(y * fineness * 1.1f + 2.1f * MathF.Sin(x * fineness * .6f + 4));

    /// <summary>A sharp inner edge, open to the outside; thickest where the harm comes from.</summary>
    static readonly Lazy<Texture> crescent = new(() => Draw(384, 384, (x, y) =>
    {
        const float HalfAngle = .7f, Inner = .7f;
        float aside = MathF.Abs(MathF.Atan2(x, y)) / HalfAngle;
        if (aside >= 1) return 0;

        float thick = .3f * (1 - aside * aside) * (.86f + .14f * MathF.Sin(aside * 23)), from = MathF.Sqrt(x * x + y * y) - Inner - .05f * aside * aside;
        return Math.Clamp(from / .012f, 0, 1) * Maths.SmoothStep(1 - from / MathF.Max(thick, .001f)) * (1 - aside * aside * .6f);
    }));

    /// <summary>White, as opaque as told for each place; the edges of the picture are at -1 and 1.</summary>
    static Texture Draw(int width, int height, Func<float, float, float> opacity)
    {
        Picture picture = new(width, height);
        for (int row = 0; row < height; row++)
            for (int column = 0; column < width; column++)
                picture[column, row] = Color.White.WithAlpha(opacity((column + .5f) * 2 / width - 1, 1 - (row + .5f) * 2 / height));
        return new(picture) { Name = "Harm" };
    }
}
