namespace HollowHunt;

/// <summary>A motor at work: it climbs in each gear, falls back when it is changed, and falls silent when nobody pushes it.</summary>
public class Exhaust : Behaviour
{
    /// <summary>Revolutions a minute of a motor that idles.</summary>
    const float Idle = 1000;

    /// <summary>Seconds in which it follows.</summary>
    const float Follows = .15f;

    public wheeledVehicleController drive;
    public Sound motor;

    readonly SoundSource pipe = new() { Loop = true, Volume = 0, NearDistance = 5, FarDistance = 90 };

    protected override void OnCreate()
    {
        pipe.Sound = motor;
        SceneObject.Add(pipe);
        if (Drawing.Painter != null) Background.Prepare(motor.Prepare);
    }

    protected override void OnFrame()
    {
        bool runs = drive.isTurnedOn && !drive.vehicleDestroyed;
        float turns = drive.currentRPM / Idle, share = MathF.Min(1, Time.FrameTime / Follows);
        float wanted = runs ? Maths.Share(1, 2.5f, turns) * (.35f + .65f * MathF.Min(1, MathF.Abs(drive.motorInput))) : 0;
        pipe.Volume += (wanted - pipe.Volume) * share;
        pipe.Pitch += (MathF.Max(1, turns) / Motors.Working - pipe.Pitch) * share;
        if (runs && !pipe.IsPlaying) pipe.Play();
        else if (!runs && pipe.IsPlaying && pipe.Volume < .01f) pipe.Stop();
    }
}
