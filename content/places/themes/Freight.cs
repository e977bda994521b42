namespace HollowHunt;

/// <summary>What a ship carries, and how all of it leans when she rolls: the ground under one's feet doesn't.</summary>
public static class Freight
{
    /// <summary>Degrees to either side, and seconds until she lies as she did.</summary>
    const float Leans = 3, Rolls = 9;

    static readonly Material
        kapok = new() { Surface = SurfaceKind.Cloth, Color = new(.62f, .25f, .07f), Size = 1.5f },
        soaked = new() { Surface = SurfaceKind.Cloth, Color = new(.3f, .09f, .02f), Size = 1.5f, Shine = .9f },
        hemp = new() { Surface = SurfaceKind.Cloth, Color = new(.56f, .45f, .29f) },
        shadow = new() { Surface = SurfaceKind.Plates, Color = new(.06f, .075f, .09f) },
        glitter = Stuffs.Glow(new(.27f, .33f, .4f)), puddle = new() { Surface = SurfaceKind.Plain, Color = new(.03f, .03f, .03f), Shine = 1 },
        red = new() { Surface = SurfaceKind.Metal, Color = new(.5f, .14f, .09f), SecondColor = new(.22f, .1f, .06f), Wear = .7f, Shine = .35f };

    /// <summary>Built apart about the spot, and leaning the way she rolls, along the world's X.</summary>
    public static SceneObject Rolling(this Site at, string name, Action<Site> build) =>
        at.North().Turned(pitch: -Leans).Moving(name, build, new ToAndFro { Turns = new(Leans * 2, 0, 0), Seconds = Rolls });

    /// <summary>Water around a hull of this size, so high; whoever looks out sees it come up and go down.</summary>
    public static void Sea(this Site at, Material water, float half, float beam, float level)
    {
        const float far = 220;
        at.At(0, level, 0).Rolling("Sea", own =>
        {
            foreach (int side in (int[])[-1, 1])
                own.Box(water, new(0, 0, side * (far + beam) / 2), new(far * 2, .02f, far - beam))
                    .Box(water, new(side * (far + half) / 2, 0, 0), new(far - half, .02f, beam * 2));
            foreach (var (x, z) in ((float, float)[])[(-34, 84), (46, 96), (8, -88), (-62, -104)]) own.At(x, 0, z).Turned(z > 0 ? 90 : 84).Sister();
            // the moon's way over the water, to whoever stands at the rail
            for (int i = 0; i < 60; i++)
            {
                var lot = own.At(i, 0, 0);
                float away = 30 + i * 2.6f;
                own.Turned(60).Box(glitter, new(lot.Luck(-.07f, .07f) * away, .02f, away), new(lot.Luck(.2f, 1, 1) * (1 + away * .03f), .01f, away * .0025f));
            }
            for (int i = 0; i < 9; i++) own.At(i * 13 - 50, 0, (i % 2 * 2 - 1) * (22 + i * 5 % 17)).Turned(70 + i * 5).Adrift();
        });
    }

    /// <summary>She goes where this one goes, and somebody has left a light on.</summary>
    static void Sister(this Site at)
    {
        at.Box(shadow, new(0, 2.6f, 0), new(9, 5.2f, 54)).At(0, 4.2f, 27).Turned(pitch: -24).Box(shadow, default, new(7, 5, 5));
        for (int i = 0; i < 6; i++) at.Box(shadow, new(0, 6.4f, i * 6 - 12), new(8.4f, at.Luck(2.4f, 7, i), 5.6f));
        at.Box(shadow, new(0, 9, -21), new(9, 8, 8)).Box(shadow, new(0, 14, -21), new(12, 2.4f, 5)).Rod(shadow, new(0, 5, 17), new(0, 19, 17), .4f)
            .Ball(Stuffs.Glow(Lamps.Warm * 6), new(0, 19, 17), new(.9f), 7);
        // one window, on whichever side she is seen from
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 4; i++)
                if (at.Luck(i + 20) < .45f || i == 2) at.Box(Stuffs.Glow(Lamps.Warm * 3), new(side * 4.5f, 11.4f, i * 1.8f - 23.7f), new(.1f, .9f, .9f));
    }

    /// <summary>A lifeboat with its lamp lit and nobody at the oars. It keeps up.</summary>
    static void Adrift(this Site at)
    {
        foreach (int side in (int[])[-1, 1])
        {
            at.At(side * .85f, .35f, 0).Turned(roll: side * -18).Box(kapok, default, new(.1f, .9f, 3.6f));
            foreach (int end in (int[])[-1, 1])
                at.At(side * .45f, .42f, end * 2.35f).Turned(side * end * -33, 0, side * -14).Box(kapok, default, new(.1f, .9f, 1.5f));
            at.Rod(Stuffs.Paper, new(side * .7f, .8f, .3f), new(side * 2.5f, .02f, -.5f), .07f);
        }
        for (int i = -1; i <= 1; i++) at.Box(Stuffs.Paper, new(0, .5f, i * 1.2f), new(1.6f, .06f, .3f));
        at.Rod(Stuffs.Dark, new(0, 0, 2.2f), new(0, 1.9f, 2.2f), .06f).Ball(Stuffs.Glow(Lamps.Flame * 6), new(0, 1.95f, 2.2f), new(.24f), 7);
    }

    /// <summary>A lamp that hangs straight down whatever the ship does.</summary>
    public static Site SwingingLamp(this Site at, float height, float cord, Color color, float strength, float range, bool failing = false)
    {
        at.At(0, height + cord, 0).Rolling("Shade", own => own.Rod(Stuffs.Dark, default, new(0, .18f - cord, 0), .02f)
            .Tube(Stuffs.Iron, new(0, -cord, 0), new(0, .2f - cord, 0), .26f, .06f, 12, closed: false)
            .Ball(Stuffs.Glow(color * 5), new(0, .03f - cord, 0), new(.13f), 8));
        return at.Shine(height, color, strength, range, failing);
    }

    /// <summary>Nobody has lashed it down: it rolls from one side to the other, and knocks there.</summary>
    public static Site LooseDrum(this Site at)
    {
        const float radius = .29f, half = .35f;
        at = at.North();
        at.At(0, radius, -half).Moving("Drum", own =>
        {
            own.Tube(red, new(-.45f, 0, 0), new(.45f, 0, 0), radius, sides: 14);
            foreach (float x in (float[])[-.42f, -.15f, .15f, .42f]) own.Tube(red, new(x - .015f, 0, 0), new(x + .015f, 0, 0), .305f, sides: 14, closed: false);
            own.Tube(Stuffs.Dark, new(.45f, .15f, 0), new(.46f, .15f, 0), .04f, sides: 6);
        }, new Trundling { Metres = half * 2, Radius = radius, Seconds = Rolls });
        return at.Solid(new(0, radius, 0), new(.9f, radius * 2, half * 2 + .3f), Ground.Metal).Hum(Corners.Rolling, .7f, 16);
    }

    /// <summary>Frames that hold a passage up, and the cables that run through it, from the spot along its +Z.</summary>
    public static Site Ribs(this Site at, Material paint, float length, float width, float height, int cables)
    {
        for (float z = .75f; z < length; z += 1.5f)
        {
            foreach (int side in (int[])[-1, 1]) at.Box(paint, new(side * (width / 2 - .05f), height / 2, z), new(.1f, height, .07f));
            at.Box(paint, new(0, height - .07f, z), new(width, .14f, .07f));
        }
        float tray = cables * (width / 2 - .3f);
        at.Box(Stuffs.Iron, new(tray, height - .2f, length / 2), new(.34f, .02f, length));
        for (int i = 0; i < 4; i++) at.Rod(i == 1 ? red : Stuffs.Dark, new(tray + (i - 1.5f) * .07f, height - .17f, 0),
            new(tray + (i - 1.5f) * .07f, height - .17f, length), .045f);
        return at.Pipe(red, .08f, new(-tray, height - .3f, 0), new(-tray, height - .3f, length));
    }

    /// <summary>Ropes on their pegs, each with the number of a place on deck, and hooks that still swing a little.</summary>
    public static void Lashings(Site at)
    {
        const int parts = 14;
        for (int i = 0; i < 4; i++)
        {
            var coil = at.At(i * .78f - 1.17f, at.Luck(1.15f, 1.4f, i), .05f);
            coil.Rod(Stuffs.Iron, new(0, .3f, -.03f), new(0, .34f, .07f), .035f).Box(red, new(0, .52f, -.01f), new(.2f, .15f, .02f));
            for (int stroke = 0; stroke <= i % 3; stroke++) coil.Plate(Stuffs.Paper, new(stroke * .05f - .05f, .52f, .002f), .018f, .1f);
            if (i == 2)
            {
                coil.Rod(Stuffs.Steel, new(0, .32f, .03f), new(0, -.3f, .03f), .025f).Rod(Stuffs.Steel, new(0, -.3f, .03f), new(.12f, -.42f, .03f), .04f)
                    .Rod(Stuffs.Steel, new(.12f, -.42f, .03f), new(.2f, -.26f, .03f), .035f);
                continue;
            }
            for (int turn = 0; turn < 3; turn++)
                for (int k = 0; k < parts; k++)
                {
                    var (y, x) = MathF.SinCos(k * MathF.Tau / parts);
                    var (nextY, nextX) = MathF.SinCos((k + 1.05f) * MathF.Tau / parts);
                    float wide = .2f + turn * .025f, tall = .36f + turn * .03f, deep = turn * .02f - .01f;
                    coil.Rod(hemp, new(x * wide, y * tall - .02f, deep), new(nextX * wide, nextY * tall - .02f, deep), .035f);
                }
        }
    }

    /// <summary>Life jackets side by side on three metres of floor, each with a name, like people who sleep.</summary>
    public static void Sleepers(Site at)
    {
        at = at.North();
        for (int i = 0; i < 18; i++)
            at.At((i % 6 - 2.5f) * .49f, 0, (i / 6 - 1) * .98f).Turned(at.Luck(-4, 4, i)).Jacket(kapok);
    }

    /// <summary>The last one, by itself in the light. Whoever it belongs to has only just taken it off.</summary>
    public static void Yours(Site at)
    {
        at = at.North();
        at.Tube(puddle, new(0, .002f, 0), new(0, .006f, 0), .62f, sides: 18).Tube(puddle, new(.5f, .002f, .35f), new(.5f, .006f, .35f), .3f, sides: 12)
            .Jacket(soaked);
        at.Put(new("Name")
        {
            Position = new(0, .106f, -.08f), Angles = new(90, 0, 0), Parts = [new WorldText { Text = "YOU", Size = .09f, Color = new(.08f, .07f, .07f) }]
        });
        for (int i = 0; i < 5; i++) at.At(-.3f - i * .55f, .004f, .2f + i % 2 * .22f).Turned(-80).Box(puddle, default, new(.1f, .004f, .27f));
    }

    static Site Jacket(this Site at, Material stuff)
    {
        foreach (int side in (int[])[-1, 1])
            at.Box(stuff, new(side * .105f, .05f, -.13f), new(.19f, .1f, .4f)).Box(stuff, new(side * .15f, .055f, .15f), new(.1f, .11f, .17f));
        at.Box(stuff, new(0, .06f, .29f), new(.4f, .12f, .13f)).Box(Stuffs.Dark, new(0, .055f, -.24f), new(.41f, .1f, .035f));
        return at.Box(Stuffs.Paper, new(0, .1f, -.08f), new(.24f, .008f, .09f));
    }
}

/// <summary>Rolls about its X along its Z, there and back.</summary>
public sealed class Trundling : Behaviour
{
    public float Metres, Radius, Seconds;

    Vector3 place;

    protected override void OnStart() => place = Transform.LocalPosition;

    protected override void OnFrame()
    {
        float share = (1 - MathF.Cos(Time.Now / Seconds * MathF.Tau)) / 2;
        Transform.SetLocalPose(place + new Vector3(0, 0, Metres * share), Quaternion.Euler(Metres * share / Radius * Maths.Degrees, 0, 0));
    }
}
