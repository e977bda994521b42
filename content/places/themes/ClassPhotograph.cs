namespace HollowHunt;

/// <summary>The picture for which the whole school was called together.</summary>
public static class ClassPhotograph
{
    const float Width = 5, Deep = .55f, Step = .25f, High = 2.8f;
    const int Rows = 3;

    static readonly Material
        linen = new() { Surface = SurfaceKind.Plain, Color = new(.62f, .6f, .54f), Wear = .6f },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .4f, .16f), Metal = .7f, Shine = .6f };

    /// <summary>Flat and black in any light; those farther behind are a little paler.</summary>
    static readonly Material[] shades = [Hideouts.Black, Stuffs.Glow(new(.025f, .022f, .018f)), Stuffs.Glow(new(.05f, .043f, .034f))];

    /// <summary>Everybody's shoes stand in their place before a sheet, and the camera still waits for them. The spot is the front of the lowest step.</summary>
    public static Site Photograph(this Site at, Material wood)
    {
        for (int row = 0; row < Rows; row++)
        {
            float top = Step * (row + 1);
            at.Block(wood, new(0, top / 2, -Deep * (row + .5f)), new(Width, top, Deep), Ground.Wood);
            for (int i = -1; i <= 1; i++) Traces.Shoes(at.At(i * 1.68f, top, -Deep * (row + .8f)));
        }

        float back = -Deep * Rows - .08f;
        at.Block(linen, new(0, High / 2 + .1f, back), new(Width + .3f, High, .05f), Ground.Wood)
            .Tube(Stuffs.Oak, new(-Width / 2 - .3f, High + .12f, back), new(Width / 2 + .3f, High + .12f, back), .045f, sides: 8);
        foreach (int side in (int[])[-1, 1])
            at.Rod(Stuffs.Iron, new(side * (Width / 2 + .2f), 0, back), new(side * (Width / 2 + .2f), High + .15f, back), .06f);

        foreach (int side in (int[])[0, 180]) Burnt(at.At(0, 0, back).Turned(side));

        var sitters = at.Moving("Everybody", Everybody);
        sitters.Active = false;
        at.At(.5f, 0, 3.9f).Turned(180).Camera(sitters);
        return at;
    }

    /// <summary>The flash has left those who stood there on the sheet, through which it shows, and stays that bright between them.</summary>
    static void Burnt(Site at)
    {
        for (int row = Rows - 1; row >= 0; row--)
            for (int i = 0; i < 9; i++)
            {
                var one = at.At((i - 4) * .55f + row % 2 * .24f - .1f, 1.55f + row * .42f + at.Luck(-.05f, .05f, i + row * 9), .0265f + (Rows - row) * .001f);
                one.Bust(scorched[row], scorched[row], .78f);
            }
        for (int i = 0; i < 5; i++) at.Box(Stuffs.Oak, new((i - 2) * 1.25f, High + .02f, .04f), new(.12f, .1f, .05f));
        at.Box(Stuffs.Oak, new(0, .14f, .03f), new(Width + .3f, .08f, .03f));
    }

    static readonly Material[] scorched = [.. ((float[])[.16f, .26f, .38f]).Select(grey => new Material { Color = new(grey * 1.05f, grey, grey * .88f) })];

    /// <summary>On three legs, with a cloth for the photographer, and beside it the lamp that flashes.</summary>
    static void Camera(this Site at, SceneObject sitters)
    {
        for (int i = 0; i < 3; i++) at.Turned(i * 120).Rod(Stuffs.Oak, new(0, 1.25f, 0), new(0, 0, -.42f), .04f);
        at.Box(Stuffs.Oak, new(0, 1.4f, 0), new(.34f, .32f, .12f)).Box(Stuffs.Oak, new(0, 1.4f, .27f), new(.24f, .24f, .04f))
            .Tube(Stuffs.Dark, new(0, 1.4f, .05f), new(0, 1.4f, .27f), .16f, .12f, 4)
            .Tube(brass, new(0, 1.4f, .28f), new(0, 1.4f, .38f), .055f, .065f, 12).Box(Stuffs.Oak, new(0, 1.23f, .12f), new(.2f, .03f, .4f));
        at.Tube(Stuffs.Dark, new(0, 1.05f, -.2f), new(0, 1.56f, -.06f), .17f, .13f, 7).Ball(Stuffs.Dark, new(0, 1.5f, 0), new(.36f, .24f, .4f), 9)
            .Solid(new(0, .8f, 0), new(.5f, 1.6f, .5f), Ground.Wood);

        at = at.At(-.55f, 0, .1f);
        at.Rod(Stuffs.Iron, default, new(0, 1.75f, 0), .03f).Tube(Stuffs.Steel, new(0, 1.8f, -.03f), new(0, 1.8f, .01f), .06f, sides: 12).Tube(Stuffs.Steel,
            new(0, 1.8f, 0), new(0, 1.8f, .12f), .05f, .2f, 14, closed: false).Ball(Stuffs.Glow(Lamps.Warm * 4), new(0, 1.8f, .08f), new(.07f), 8);
        at.At(0, 1.8f, .2f).Turned(pitch: 8).Prepare(SelfTimer.Charge, SelfTimer.Flash).Put(new("Flash")
        {
            new Light { Kind = LightKind.Spot, Color = Lamps.Warm, Range = 16, Angle = 100, InnerAngle = 60, CastsShadows = true },
            new SoundSource { NearDistance = 3, FarDistance = 22 }, new SelfTimer { sitters = sitters },
        });
    }

    /// <summary>Whoever belongs to the shoes, and one more.</summary>
    static void Everybody(Site at)
    {
        for (int row = 0; row < Rows; row++)
            for (int i = 0; i < 12; i++)
                at.At((i - 5.5f) * .42f, Step * (row + 1), -Deep * (row + .6f))
                    .Somebody(shades[row], at.Luck(.95f, 1.08f, row * 12 + i) + row * .12f, at.Luck(row * 12 + i + 50) < .5f);

        // behind them all, with a hand for two of them
        at = at.At(.6f, 0, -Deep * Rows + .05f);
        var shade = shades[^1];
        at.Tube(shade, default, new(0, 2.1f, 0), .16f, .12f, 8).Tube(shade, new(0, 2.05f, 0), new(0, 2.35f, .02f), .05f, sides: 6)
            .Ball(shade, new(.03f, 2.46f, .05f), new(.19f, .3f, .2f), 10);
        foreach (int side in (int[])[-1, 1])
            at.Tube(shade, new(side * .1f, 2.1f, 0), new(side * .75f, 2.22f, .05f), .055f, .045f, 6)
                .Tube(shade, new(side * .75f, 2.22f, .05f), new(side * 1.05f, 1.62f, .25f), .045f, .03f, 6);
    }

    static void Somebody(this Site at, Material shade, float tall, bool inDress)
    {
        at.Tube(shade, new(0, tall * .3f, 0), new(0, tall * .62f, 0), inDress ? .17f : .11f, .09f, 7)
            .Tube(shade, new(0, tall * .6f, 0), new(0, tall * .82f, 0), .09f, .12f, 7)
            .Tube(shade, new(0, tall * .8f, 0), new(0, tall * .9f, 0), .045f, sides: 6).Ball(shade, new(0, tall * .92f, 0), new(.16f, .2f, .17f), 8);
        foreach (int side in (int[])[-1, 1])
            at.Tube(shade, new(side * .06f, 0, 0), new(side * .06f, tall * .45f, 0), .045f, .06f, 6)
                .Tube(shade, new(side * .12f, tall * .8f, 0), new(side * .17f, tall * .44f, .02f), .04f, .03f, 5);
    }
}

/// <summary>Takes a picture as soon as somebody looks that way. For as long as it flashes, everybody is there.</summary>
public sealed class SelfTimer : Behaviour
{
    /// <summary>Metres from which it takes notice, and the cosine of how far from the middle of the picture one may see it.</summary>
    const float Near = 13, Seen = .6f;

    /// <summary>Seconds until it flashes, for which it does, and until it is ready again.</summary>
    const float Charges = 1.2f, Flashes = .3f, Rests = 24;

    const float Ready = 5, Bright = 90;

    public static readonly Sound Charge = new("flash charges", () => Wave.Tone(Charges, t => 900 + 2600 * t * t)
        .With(Wave.Tone(Charges, 100, Wave.Saw).Band(900, 1.5f), .3f).Swell(.5f, .03f).Loud(-26).Samples);
    public static readonly Sound Flash = new("flash", () => Wave.Noise(.25f, 5).Struck(.05f)
        .With(Wave.Tone(.3f, t => 90 * (1 + MathF.Exp(-t * 60))).Struck(.2f), .8f).InRoom(.3f, 2.2f).Loud(-16).Samples);

    /// <summary>Seen only in the flash.</summary>
    public SceneObject sitters;

    Light lamp;
    SoundSource sound;
    float flashAt = float.NegativeInfinity;

    protected override void OnStart() => (lamp, sound) = (Get<Light>(), Get<SoundSource>());

    protected override void OnFrame()
    {
        float since = Time.Now - flashAt;
        if (since > Rests && IsSeen())
        {
            flashAt = Time.Now + Charges;
            sound.PlayOnce(Charge, .5f);
            return;
        }

        bool flashes = since is >= 0 and < Flashes;
        if (flashes && !sitters.Active) sound.PlayOnce(Flash);
        sitters.Active = flashes;
        lamp.Intensity = flashes ? Bright * (1 - since / Flashes) : since < 0 ? Ready * -since / Charges : Ready * Math.Clamp(since / 4, 0, 1);
    }

    bool IsSeen()
    {
        if (Camera.Main is not { } camera) return false;

        var way = sitters.Transform.Position - camera.Transform.Position;
        return way.Length() < Near && Vector3.Dot(camera.Transform.Forward, way.Normalized) > Seen;
    }
}
