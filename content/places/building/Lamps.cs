/*
 * Builds lamps out of simple shapes and gives them their light. A fixture is modelled around a
 * spot, in metres, and then calls Shine, which points a beam straight down, or Lit itself, as the
 * wall lamp does. Lit makes the object that holds the light. A candle is the exception: it glows
 * but lights nothing around it.
 */
namespace HollowHunt;

public static class Lamps
{
    /// <summary>
    /// The strongest channel is 1 in each, so a lamp's strength alone sets how bright its light is.
    /// </summary>
    public static readonly Color Warm = new(1, .74f, .42f), White = new(.9f, .96f, 1), Sick = new(.78f, 1, .7f), Red = new(1, .2f, .12f),
        Flame = new(1, .58f, .24f), Sodium = new(1, .6f, .2f);

    /// <summary>A shade on a cord, so many metres over the floor.</summary>
    public static Site HangingLamp(this Site at, float height, float cord, Color color, float strength = 7, float range = 14, bool failing = false,
        float haze = .13f)
    {
        // The cord is measured from the lamp, not from the ceiling: height 2.2 and cord .8 end at
        // 3. It starts .18 up, just inside the shade's narrow top, so it has to be longer than
        // that.
        at.Tube(Stuffs.Dark, new(0, height + .18f, 0), new(0, height + cord, 0), .012f, sides: 4, closed: false)
            .Tube(Stuffs.Iron, new(0, height, 0), new(0, height + .2f, 0), .26f, .06f, 12, closed: false)
            .Ball(Stuffs.Glow(color * 5), new(0, height + .03f, 0), new(.13f), 8);
        return at.Shine(height, color, strength, range, failing, haze: haze);
    }

    /// <summary>A long tube under the ceiling, along the spot's Z.</summary>
    public static Site TubeLamp(this Site at, float height, Color color, float strength = 5, float range = 12, bool failing = false)
    {
        at.Box(Stuffs.Steel, new(0, height - .03f, 0), new(.2f, .06f, 1.3f)).Box(Stuffs.Glow(color * 4), new(0, height - .08f, 0), new(.06f, .04f, 1.2f));
        // Starts below the tube, whose underside is at .1, because the light casts shadows and its
        // own fixture would block it.
        return at.Shine(height - .12f, color, strength, range, failing);
    }

    /// <summary>In a cage on the wall behind the spot.</summary>
    public static Site WallLamp(this Site at, float height, float wall, Color color, float strength = 3, float range = 9, bool failing = false)
    {
        // From here on the spot lies on the wall at the lamp's height, and that is what the caller
        // gets back.
        at = at.At(0, height, -wall);
        at.Box(Stuffs.Iron, new(0, 0, .04f), new(.16f, .26f, .08f)).Ball(Stuffs.Glow(color * 4), new(0, 0, .14f), new(.13f, .2f, .13f), 8);
        foreach (float y in (float[])[-.07f, .07f]) at.Box(Stuffs.Iron, new(0, y, .14f), new(.17f, .015f, .17f));
        // The cage reaches .225 from the wall, so the light starts in front of it and the bars
        // throw no shadows.
        at.At(0, .05f, .3f).Turned(pitch: 50).Lit(color, strength, range, 160, 70, failing);
        return at;
    }

    /// <summary>Stands on a place of the spot.</summary>
    public static Site Candle(this Site at, Vector3 foot, float tall, bool burns = true, Material wax = null)
    {
        at.Tube(wax ?? Stuffs.Paper, foot, foot + new Vector3(0, tall, 0), .028f, sides: 7);
        return burns ? at.Ball(Stuffs.Glow(Flame * 6), foot + new Vector3(0, tall + .04f, 0), new(.025f, .065f, .025f), 6) : at;
    }

    /// <summary>A grating in the ceiling, through which the night looks in.</summary>
    public static Site Skylight(this Site at, float height, Color color, float strength = 60, float size = 1.8f)
    {
        at.Box(Stuffs.Glow(color * 1.3f), new(0, height - .02f, 0), new(size, .03f, size));
        // Seven bars each way, a seventh of the size apart: for 1.8 that is about .26, with the
        // outermost at .77 of .9.
        for (int i = -3; i <= 3; i++)
            at.Box(Stuffs.Dark, new(i * size / 7, height - .06f, 0), new(.05f, .06f, size))
                .Box(Stuffs.Dark, new(0, height - .07f, i * size / 7), new(size, .05f, .05f));
        // The light starts just under the bars, which reach down to .095. At a height of 3 it
        // carries 6.6 metres, well past the floor.
        return at.Hum(Corners.Drip, .6f, 22).Shine(height - .1f, color, strength, height * 2.2f, angle: 52, haze: 1.5f);
    }

    /// <summary>Light that falls from so high, wide enough for a room.</summary>
    public static Site Shine(this Site at, float height, Color color, float strength, float range, bool failing = false, float angle = 150, float haze = .13f)
    {
        at.At(0, height, 0).Turned(pitch: 90).Lit(color, strength, range, angle, angle * .4f, failing, haze);
        return at;
    }

    /// <summary>Light from the spot ahead.</summary>
    /// <param name="haze">How much its beam shows, whatever its strength.</param>
    public static void Lit(this Site at, Color color, float strength, float range, float angle, float inner, bool failing = false, float haze = .13f)
    {
        SceneObject lamp = new("Lamp")
        {
            new Light
            {
                // Dividing by strength and range keeps beams equally visible: .13 with 7 and 14
                // gives about .0013. Neither may be zero.
                Kind = LightKind.Spot, Color = color, Intensity = strength, Range = range, Angle = angle, InnerAngle = inner, CastsShadows = true,
                Haze = haze / (strength * range)
            }
        };
        at.Put(lamp);
        if (!failing) return;

        lamp.Add(new FailingLamp());
        at.Hum(Corners.Buzz, .3f, 9);
    }
}
