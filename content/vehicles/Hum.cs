/*
 * Blends two looping sounds by one load, which follows throttle, boost and speed, and plays a
 * third once when the motor starts or stops. OnCreate needs both loops set; OnFrame then needs the
 * drive and a fastest above zero.
 */
namespace HollowHunt;

/// <summary>A motor without gears: it idles, and works the harder the more its driver asks of it and the faster it goes.</summary>
sealed class Hum : Behaviour
{
    /// <summary>Seconds in which it follows.</summary>
    const float Follows = .22f;

    public vehicleController drive;
    public Sound idle, work;
    /// <summary>Metres a second.</summary>
    public float fastest;

    readonly SoundSource idles = new() { Loop = true, Volume = 0, NearDistance = 5, FarDistance = 70 },
        works = new() { Loop = true, Volume = 0, NearDistance = 5, FarDistance = 110 }, once = new() { NearDistance = 5, FarDistance = 60 };
    float load;
    bool ran;

    protected override void OnCreate()
    {
        (idles.Sound, works.Sound) = (idle, work);
        foreach (var source in (SoundSource[])[idles, works, once]) SceneObject.Add(new SceneObject("Motor") { Position = Outfit.Sounds, Parts = [source] });
        if (Drawing.Painter == null) return;

        Background.Prepare(idle.Prepare);
        Background.Prepare(work.Prepare);
    }

    protected override void OnFrame()
    {
        bool runs = drive.isTurnedOn && !drive.vehicleDestroyed;
        if (runs != ran) once.PlayOnce(runs ? Motors.Starter : Motors.Dies);
        ran = runs;
        // Capping share at 1 keeps a frame longer than .22 seconds from overshooting the target.
        float speed = MathF.Min(drive.getCurrentSpeed() / fastest, 1), share = MathF.Min(1, Time.FrameTime / Follows);
        // Full throttle at top speed makes .7 + .3 = 1, and with boost 1.175.
        load += ((runs ? .7f * MathF.Abs(drive.motorInput) * (drive.usingBoost ? 1.25f : 1) + .3f * speed : 0) - load) * share;
        // The idling gives way to the work: from .36 at rest to .2 at a load of 1.
        idles.Volume += ((runs ? .36f - .16f * load : 0) - idles.Volume) * share;
        works.Volume = load;
        idles.Pitch = .9f + load;
        works.Pitch = .45f + .7f * load;
        // A loop stops only once it has faded below .01, so the motor dies away without a click.
        foreach (var source in (SoundSource[])[idles, works])
        {
            if (runs && !source.IsPlaying) source.Play();
            else if (!runs && source.IsPlaying && source.Volume < .01f) source.Stop();
        }
    }
}
