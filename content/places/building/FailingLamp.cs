namespace HollowHunt;

/// <summary>A lamp that burns unevenly and now and then nearly goes out.</summary>
/// <remarks>Light that comes and goes more than three times a second can throw some people into a fit. So it goes out twice, and one lamp at a time.</remarks>
public sealed class FailingLamp : Behaviour
{
    /// <summary>Seconds that one failure takes, and when in them the lamp is out.</summary>
    const float Fails = 1.1f;
    static readonly (float From, float To)[] outs = [(0, .12f), (.45f, .8f)];

    static float othersWaitUntil;

    /// <summary>Seconds between two failures, and the share of light that is left then.</summary>
    public float Every = 5, Left = .12f;

    Light lamp;
    float full, start, failedAt = float.MinValue, next;

    protected override void OnStart()
    {
        lamp = Get<Light>();
        full = lamp.Intensity;
        // neighbours don't fail together
        start = MathF.Abs(Transform.Position.X * 1.7f + Transform.Position.Z * .9f);
        next = Time.Now + Every - start % Every;
    }

    protected override void OnFrame()
    {
        float time = Time.Now;
        // the clock begins anew with the program only, but a test's does with each
        if (time >= next && time >= othersWaitUntil)
        {
            (failedAt, next) = (time, time + Every);
            othersWaitUntil = time + Fails;
        }
        float since = time - failedAt;
        bool isOut = false;
        foreach (var (from, to) in outs) isOut |= since >= from && since < to;
        lamp.Intensity = full * (isOut ? Left : .97f + .03f * MathF.Sin((time + start) * 47) * MathF.Sin((time + start) * 31));
    }
}
