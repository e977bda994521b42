/*
 * Counts time in whole seconds, carries them into minutes and hours, and sets the three hands from
 * these counters anew each frame, so the hands move in jumps.
 */
namespace Qorvel;

/// <summary>A clock whose three hands are its parts "seconds", "minutes" and "hours".</summary>
public class clock : Behaviour
{
    public int hours, minutes;
    /// <summary>Seconds that pass on it in one.</summary>
    public float speed = 1;

    [RunTime] public int seconds;

    Transform needleSeconds, needleMinutes, needleHours;
    float secInterval;

    protected override void OnStart()
    {
        needleSeconds = Transform.Find("seconds");
        needleMinutes = Transform.Find("minutes");
        needleHours = Transform.Find("hours");
    }

    protected override void OnFrame()
    {
        // The rest below one second is kept for the next frame. At speed 120 a frame of 0.02
        // seconds adds 2.4, which gives two ticks and leaves 0.4.
        for (secInterval += Time.FrameTime * speed; secInterval >= 1; secInterval--) Tick();
        Turn(needleSeconds, seconds * 6);
        Turn(needleMinutes, minutes * 6);
        Turn(needleHours, hours * 30);
    }

    void Tick()
    {
        if (++seconds < 60) return;

        (seconds, minutes) = (0, minutes + 1);
        // 23:59:59 becomes 0:00:00.
        if (minutes >= 60) (minutes, hours) = (0, (hours + 1) % 24);
    }

    void Turn(Transform needle, float angle)
    {
        if (needle != null) needle.LocalAngles = new(0, angle, 0);
    }
}
