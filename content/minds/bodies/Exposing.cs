namespace HollowHunt;

/// <summary>Takes a picture now and then, and waltzes in between.</summary>
public sealed class Exposing : Bearing
{
    public Exposures form;

    /// <summary>Seconds for which its lamp whines before a flash.</summary>
    const float Whines = 1.7f;

    /// <summary>Seconds for which all is white in a flash.</summary>
    const float Burns = .1f;

    /// <summary>Seconds in which the flash goes out.</summary>
    const float Fades = .5f;

    /// <summary>Degrees from straight ahead that get into the picture.</summary>
    const float Frame = 65;

    /// <summary>Degrees by which a face may be turned from it and is in the picture all the same.</summary>
    const float Faces = 80;

    /// <summary>Degrees by which it turns in its waltz.</summary>
    const float Turns = 24;

    /// <summary>How often it turns in a second, for each metre that it goes.</summary>
    const float Bars = .42f;

    const float Bright = 13;

    /// <summary>Metres a second from which on somebody runs.</summary>
    const float Runs = 3.5f;

    static readonly Vector3 eyes = new(0, 1.45f, 0), lens = new(0, .24f, .4f);

    static readonly Sound whine = new("capacitor", () => Wave.Tone(Whines, t => 700 + 1500 * t).With(Wave.Tone(Whines, t => 1408 + 2990 * t), .4f)
            .Shape(t => t / Whines).Loud(-24).Samples),
        flash = new("flash powder", () => Wave.Noise(.03f, 3).High(2000).Struck(.02f).With(Wave.Noise(.7f, 5).Band(t => 2400 - 2600 * t, .7f).Struck(.4f), .8f)
            .Loud(-15).Samples);

    /// <summary>Lights what gets into the picture, and lays the shadow of whoever turns his back before his feet.</summary>
    readonly Light light = new()
    {
        Kind = LightKind.Spot, Color = new(.86f, .92f, 1), Range = 45, Size = 6, Angle = 2 * Frame, InnerAngle = Frame * 1.6f, CastsShadows = true,
        Enabled = false
    };
    float since, known, waltz, taken = float.MinValue;
    bool whines;

    /// <summary>Seconds to the next picture.</summary>
    public float Until => form.Every - since;

    protected override void Begin()
    {
        Animator.GetBone(form.Lamp).SceneObject.Add(new SceneObject("Flash") { Position = new(0, .34f, .1f), Parts = [light] });
        light.Holder = Walker;
        since = Chance.Range(0, form.Every / 2);
    }

    protected override void Take()
    {
        waltz += Walker.Get<Body>().Velocity.WithY(0).Length() * Bars * Time.FrameTime;
        Transform.Rotation *= Quaternion.Euler(0, Turns * MathF.Sin(waltz * MathF.Tau), 5 * MathF.Sin(waltz * MathF.Tau * 1.5f));
        since += Time.FrameTime;
        // whoever stands before it hasn't long to wait, but it blinds him only once
        if (Mind.Now is Teases && Time.Now - taken > form.Every / 2) since = MathF.Max(since, form.Every - Whines);
        light.Intensity = Bright * (1 - Maths.Share(Burns, Burns + Fades, Time.Now - taken));
        light.Enabled = light.Intensity > 0;
        light.Transform.Rotation = Quaternion.Look(Walker.Forward);
        if (!whines && since > form.Every - Whines)
        {
            whines = true;
            Get<SoundSource>().PlayOnce(whine);
        }
        if (since > form.Every) Expose();
        Mind.IsBlind = Time.Now > known;
        Mind.KnowsHim = !Mind.IsBlind;
        // it knows nobody whose face it hasn't got; but it catches whoever runs
        Mind.Withholds = Mind.IsBlind && Mind.Prey is { } prey && Mind.See(prey.SceneObject).Speed < Runs;
    }

    void Expose()
    {
        (since, whines) = (0, false);
        taken = Time.Now;
        Get<SoundSource>().PlayOnce(flash);
        if (Mind.Prey is not { } prey || !IsInPicture(prey)) return;

        var eye = prey.Get<usingDevicesSystem>()?.mainCamera;
        var looks = eye?.Transform.Forward ?? prey.Transform.Forward;
        if (Vector3.Angle(looks.WithY(0), (Walker.Position - prey.Transform.Position).WithY(0)) < Faces)
        {
            known = Time.Now + form.Knows;
            Mind.Provoke();
            if (eye is { Enabled: true }) Dazzled.By(Animator.GetBone("Front").ToWorldPoint(lens), eye);
        }
        // a back is nobody's
        else
        {
            known = 0;
            Mind.BelieveGone();
        }
    }

    bool IsInPicture(playerController prey)
    {
        var way = prey.Transform.Position - Walker.Position;
        return way.Length() < Mind.Temper.Sight && Vector3.Angle(Walker.Forward, way.WithY(0)) < Frame
            && !Physics.Line(Walker.Position + eyes, prey.Transform.Position + eyes, GameLayers.Opaque, triggers: false);
    }
}
