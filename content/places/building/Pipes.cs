/*
 * Builds the machinery of waterworks: pipes, valves, pumps and tanks, put together from tubes and
 * boxes around a spot on the floor. Larger things use smaller ones, a valve its wheel and a pump
 * its pipe. What is seen and what bodies bump into are made separately, the latter as a few plain
 * boxes by Solid, so a change to a shape's size has to be made in both.
 */
namespace HollowHunt;

public static class Pipes
{
    /// <summary>From corner to corner, with a joint at each and a flange now and then.</summary>
    public static Site Pipe(this Site at, Material material, float radius, params ReadOnlySpan<Vector3> corners)
    {
        // Takes corners in pairs, so fewer than two build nothing. Balls cover the open ends where
        // two stretches meet; the first and last ends stay open and should lie inside something.
        for (int i = 1; i < corners.Length; i++)
        {
            Vector3 from = corners[i - 1], way = corners[i] - from, ahead = way.Normalized;
            at.Tube(material, from, corners[i], radius, sides: 12, closed: false);
            if (i < corners.Length - 1) at.Ball(material, corners[i], new(radius * 2.3f), 12);
            // Flanges sit at 1, 5, 9 metres and so on, but not within the last half metre: a
            // stretch of 6 gets two, one of 1.5 none.
            for (float far = 1; far < way.Length() - .5f; far += 4)
                at.Tube(material, from + ahead * far, from + ahead * (far + .08f), radius * 1.3f, sides: 12);
        }
        return at;
    }

    /// <summary>A wheel that turns about the spot's Z.</summary>
    public static Site Wheel(this Site at, Material material, float radius)
    {
        // Counts the pieces of the rim, 30 degrees each. Real spokes go to every third corner,
        // which makes four.
        const int spokes = 12;
        for (int i = 0; i < spokes; i++)
        {
            Vector3 Rim(int k) => new(MathF.Cos(k * MathF.Tau / spokes) * radius, MathF.Sin(k * MathF.Tau / spokes) * radius, 0);
            at.Tube(material, Rim(i), Rim(i + 1), radius * .09f, sides: 6, closed: false);
            if (i % 3 == 0) at.Tube(material, default, Rim(i), radius * .06f, sides: 5, closed: false);
        }
        return at.Tube(material, new(0, 0, -radius * .3f), new(0, 0, radius * .12f), radius * .15f, sides: 8);
    }

    /// <summary>A stand with a wheel that shuts water off.</summary>
    public static Site Valve(this Site at, Material material)
    {
        at.Tube(material, default, new(0, .9f, 0), .16f, .1f).Tube(material, default, new(0, .08f, 0), .3f)
            .Solid(new(0, .6f, 0), new(.4f, 1.2f, .4f), Ground.Metal);
        // Pitched so that the wheel's Z points up and it lies flat, with the longer end of its hub
        // towards the stand.
        at.At(0, 1.05f, 0).Turned(pitch: -90).Wheel(Stuffs.RedRust, .38f);
        return at;
    }

    /// <summary>A pump as tall as a man, with its motor; its pipe goes up to the ceiling.</summary>
    public static Site Pump(this Site at, Material paint, float ceiling)
    {
        at.Block(Stuffs.Stone, new(0, .2f, 0), new(2.2f, .4f, 3.4f));
        at.Tube(paint, new(0, 1.15f, -1.5f), new(0, 1.15f, .1f), .6f, sides: 18)
            .Tube(Stuffs.Iron, new(0, 1.15f, -1.62f), new(0, 1.15f, -1.5f), .64f, sides: 18);
        for (int i = 0; i < 9; i++)
        {
            // Nine cooling ribs fan over the motor's upper side, from -1.4 to 1.4 radians, with
            // the fifth on top. Each is rolled by its own angle, so it stands straight out from
            // the shell, half sunk into it.
            var (sin, cos) = MathF.SinCos(i * .35f - 1.4f);
            at.At(sin * .6f, 1.15f + cos * .6f, -.7f).Turned(roll: -(i * .35f - 1.4f) * Maths.Degrees).Box(paint, default, new(.03f, .09f, 1.2f));
        }
        // The casing's radius of .75 around 1.15 brings it down to .4, exactly the top of the
        // base.
        at.Tube(Stuffs.Steel, new(0, 1.15f, .1f), new(0, 1.15f, .6f), .12f).Tube(paint, new(-.35f, 1.15f, .95f), new(.35f, 1.15f, .95f), .75f, sides: 20)
            .Tube(paint, new(-.42f, 1.15f, .95f), new(.42f, 1.15f, .95f), .4f, sides: 16);
        at.Box(Stuffs.Iron, new(0, .5f, -.7f), new(.9f, .3f, 1.3f)).Box(Stuffs.Iron, new(0, .5f, .95f), new(.6f, .3f, .9f));
        // The pipe begins inside the casing, which hides its open end; the ceiling has to be
        // higher than 1.7.
        at.Pipe(paint, .24f, new(0, 1.7f, 1.1f), new(0, ceiling, 1.1f)).Solid(new(0, 1.2f, -.2f), new(1.5f, 2, 3.1f), Ground.Metal);
        return at;
    }

    /// <summary>Round, riveted and taller than a man.</summary>
    public static Site Tank(this Site at, Material paint, float radius = 1.5f, float height = 2.9f)
    {
        at.Tube(paint, new(0, .3f, 0), new(0, height, 0), radius, sides: 24).Tube(Stuffs.Stone, default, new(0, .3f, 0), radius + .15f, sides: 24);
        // Hoops are spread from .5 up to .2 below the top: at 2.9 they start at .5, 1.6 and 2.7.
        for (int i = 0; i < 3; i++)
            at.Tube(paint, new(0, .5f + i * (height - .7f) / 2, 0), new(0, .6f + i * (height - .7f) / 2, 0), radius + .04f, sides: 24, closed: false);
        // The rungs don't follow the height: the last is at 2.58, so a much lower tank would need
        // fewer.
        for (int i = 0; i < 7; i++) at.Box(Stuffs.Iron, new(0, .6f + i * .33f, radius + .09f), new(.4f, .03f, .03f));
        foreach (int x in (int[])[-1, 1]) at.Box(Stuffs.Iron, new(x * .2f, height / 2 + .1f, radius + .09f), new(.04f, height, .04f));
        // Two square boxes, one turned by 45 degrees, stand in for the round shell. Their outline
        // lies between about .95 and 1.24 of the radius.
        return at.Solid(new(0, height / 2, 0), new(radius * 1.75f, height, radius * 1.75f), Ground.Metal).Turned(45)
            .Solid(new(0, height / 2, 0), new(radius * 1.75f, height, radius * 1.75f), Ground.Metal);
    }
}
