namespace HollowHunt;

/// <summary>What a firearm lets one hear, from the shot to the click of an empty chamber.</summary>
public static class Gunfire
{
    const int Versions = 5;

    /// <param name="boom">Hertz of the blast: 60 is a cannon, 200 a toy.</param>
    /// <param name="crack">Hertz of the first sharp edge.</param>
    /// <param name="tail">Seconds until the air is calm again.</param>
    /// <param name="metal">Hertz of its moving parts: the heavier, the deeper.</param>
    /// <param name="loud">In LUFS, one shot alone: who fires faster than one can count them is heard as if each were louder.</param>
    public static ThingSounds Of(string name, float boom, float crack, float tail, float metal, int seed = 1, Drill drill = null, float loud = -13) => new()
    {
        Use = new($"{name} shot", Versions, i => Shot(boom, crack, tail, seed * 9 + i).With(Clack(metal, .07f, seed + i), .12f, .035f).Loud(loud).Samples),
        Silenced = new($"{name} silenced shot", Versions, i => Hushed(boom, seed + i).With(Clack(metal, .09f, seed + i), .5f, .012f).Loud(-20).Samples),
        Empty = new($"{name} click", () => Clack(metal * 1.3f, .05f, seed + 3).Loud(-26).Samples),
        Cock = new($"{name} cocked",
            () => Slide(metal, seed).With(Clack(metal, .1f, seed), 1, .1f).With(Clack(metal * .8f, .12f, seed + 1), 1.2f, .24f).Loud(-24).Samples),
        Reload = new($"{name} reloaded",
            () => Bolt(Magazine(metal, seed, drill ?? Drill.Handgun), metal, seed, drill ?? Drill.Handgun).Loud(-24).Samples),
        Adding = [new($"{name} loaded again", () => Magazine(metal, seed, drill ?? Drill.Handgun).Loud(-24).Samples)],
        Draw = new($"{name} drawn", () => Cloth(.22f, seed).With(Clack(metal * .9f, .04f, seed + 2), .35f, .16f).Loud(-28).Samples),
        Keep = new($"{name} put away", () => Cloth(.3f, seed + 4).With(Clack(metal * .7f, .05f, seed + 7), .3f, .22f).Loud(-30).Samples),
        Hit = new($"{name} dropped", () => Clack(metal * .55f, .22f, seed + 8).With(Clack(metal * .7f, .15f, seed + 9), .5f, .13f)
            .With(Clack(metal, .08f, seed), .25f, .21f).Loud(-20).Samples),
    };

    /// <summary>Seconds that one shell takes.</summary>
    public const float EachShell = .42f;

    /// <summary>Shells into a tube, and a stroke of the pump.</summary>
    public static Sound Shells(int count, bool pumps) => new($"{count} shells", () =>
    {
        float end = count * EachShell + .08f;
        var all = Wave.Silence(end + .55f);
        for (int i = 0; i < count; i++)
            all.With(Slide(900, i + 3), .5f, .3f + i * EachShell).With(Clack(1150 + 40 * (i % 3), .09f, i + 60), 1, .39f + i * EachShell);
        if (pumps) all.With(Clack(800, .12f, 71), 1.5f, end + .13f).With(Slide(1000, 72), .8f, end + .16f).With(Clack(950, .13f, 73), 1.5f, end + .28f);
        return all.Loud(-24).Samples;
    });

    /// <summary>A cylinder swings out, is emptied by a push and filled, and snaps in while it turns.</summary>
    public static readonly Sound Cylinder = new("revolver reloaded", () =>
    {
        var all = Wave.Silence(2.1f).With(Clack(2300, .03f, 81), .6f, .1f).With(Clack(1250, .09f, 82), .8f, .23f).With(Slide(1900, 83), .8f, .3f);
        for (int i = 0; i < 6; i++) all.With(Clack(2700 + 130 * (i % 4), .04f, 84 + i), .35f, 1.08f + i * .034f);
        for (int i = 0; i < 4; i++) all.With(Clack(3100, .015f, 91 + i), .3f, 1.6f + i * .05f);
        return all.With(Clack(1400, .14f, 95), 1.5f, 1.71f).Loud(-24).Samples;
    });

    /// <summary>Something heavy grinds along a tube, and a catch takes hold of it.</summary>
    public static readonly Sound RocketGoesIn = new("launcher reloaded", () =>
        Wave.Silence(2.4f).With(Clack(520, .1f, 101), .7f, 1.2f)
            .With(Wave.Noise(.7f, 102).Band(t => 420 + 350 * t, 1.5f).Swell(.25f, .2f).Normalized(.7f), .8f, 1.3f)
            .With(Clack(340, .3f, 103), 1.6f, 1.98f).With(Clack(1500, .05f, 104), .5f, 2.12f).Loud(-22).Samples);

    /// <summary>Its catch, out, and in: pushed, rocked until it catches, or slapped.</summary>
    static Wave Magazine(float metal, int seed, Drill drill)
    {
        var all = Wave.Silence(drill.Ends).With(Clack(metal * 1.1f, .06f, seed + 5), 1, Drill.Opens - .02f).With(Slide(metal * .7f, seed), .5f, Drill.Opens);
        // hooked in, it scrapes round until it catches
        if (drill.Rocks > 0) all.With(Clack(metal * 1.5f, .03f, seed + 8), .5f, drill.There).With(Slide(metal * .5f, seed + 9), .7f, drill.In - .1f);
        else all.With(Slide(metal * .8f, seed + 1), .6f, drill.There);
        all.With(Clack(metal * .7f, .14f, seed + 6), drill.Slaps > 0 ? .45f : 1.3f, drill.In);
        if (drill.Slaps > 0)
            all.With(Wave.Noise(.06f, seed + 10).Low(900).Struck(.035f).Normalized(1), 1.5f, drill.Slaps)
                .With(Clack(metal * .6f, .16f, seed + 7), 1.3f, drill.Slaps);
        return all;
    }

    /// <summary>Drawn and let go, or only let go.</summary>
    static Wave Bolt(Wave all, float metal, int seed, Drill drill)
    {
        if (drill.Draws > 0) all.With(Slide(metal, seed + 2), .8f, drill.Draws);
        return all.With(Slide(metal * 1.4f, seed + 3), .5f, drill.Lets - .01f).With(Clack(metal, .12f, seed), 1.4f, drill.Lets + .04f);
    }

    /// <summary>A crack, a blast that sinks, a push against the chest, and whatever stands around answers one after the other.</summary>
    static Wave Shot(float boom, float crack, float tail, int seed)
    {
        Random chance = new(seed);
        // more powder burns longer
        float burns = MathF.Sqrt(130 / boom);
        var edge = Wave.Noise(.012f, seed).High(crack * .5f).Struck(.01f).Normalized(1);
        var blast = Wave.Noise(.2f * burns, seed + 1).Low(t => crack * 2 * MathF.Exp(-t * 26 / burns) + boom * 4).High(boom).Struck(.16f * burns).Normalized(1);
        var thump = Wave.Tone(.16f, t => boom * (.8f + 1.6f * MathF.Exp(-t * 40))).Struck(.13f);
        var push = Wave.Noise(.2f * burns, seed + 3).Band(t => boom * (4 + 3 * MathF.Exp(-t * 30)), .8f).Struck(.17f * burns).Normalized(1);
        var shot = edge.With(blast, 1.1f).With(thump, .7f).With(push, 1.2f).Drive(3);

        var air = Wave.Noise(tail * 1.5f, seed + 2).Band(t => 330 + 1500 * MathF.Exp(-t * 5 / tail), .6f)
            .Shape(t => MathF.Min(1, t * 40) * MathF.Exp(-t * 4.5f / tail)).Normalized(1);
        for (int wall = 0; wall < 6; wall++)
        {
            float at = (.05f + .11f * wall + .07f * chance.NextSingle()) * tail;
            air.With(Wave.Noise(.12f, seed + 4 + wall).Band(1500 - 190 * wall, .8f).Struck(.1f).Normalized(1), .75f * MathF.Exp(-at * 3 / tail), at);
        }
        return shot.With(air, .3f, .018f);
    }

    /// <summary>Gas that leaks out slowly.</summary>
    static Wave Hushed(float boom, int seed) =>
        Wave.Noise(.16f, seed).Band(t => 1700 * MathF.Exp(-t * 12) + 300, .8f).Struck(.13f)
            .With(Wave.Tone(.09f, t => boom * (.8f + MathF.Exp(-t * 60))).Struck(.08f), .7f);

    /// <summary>Steel on steel: a tick and a short unclean ring.</summary>
    internal static Wave Clack(float hertz, float ring, int seed)
    {
        var tick = Wave.Noise(.012f, seed).High(1800).Struck(.01f);
        foreach (var (off, loud) in (ReadOnlySpan<(float, float)>)[(1, .5f), (1.62f, .35f), (2.41f, .25f), (3.87f, .15f)])
            tick.With(Wave.Tone(ring + .01f, hertz * off * (1 + .013f * (seed % 5))).Struck(ring / off), loud);
        return tick.With(Wave.Tone(.05f, t => 190 * (.6f + MathF.Exp(-t * 80))).Struck(.04f), .5f);
    }

    static Wave Slide(float hertz, int seed) => Wave.Noise(.1f, seed + 11).Band(t => hertz * (1.1f + 3 * t), 2).Swell(.03f, .05f).Normalized(.5f);

    static Wave Cloth(float seconds, int seed) => Wave.Noise(seconds, seed).Band(t => 900 + 1500 * t, .8f).Swell(seconds * .4f, seconds * .5f).Normalized(.7f);
}
