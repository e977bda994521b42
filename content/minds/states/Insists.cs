namespace HollowHunt;

/// <summary>
/// Waits for a step of whoever still stands where it has left him alone before, and taps on what it carries. When it has waited for long enough it strikes
/// that, bows, and comes by itself.
/// </summary>
public sealed class Insists : MindState
{
    /// <summary>How many times it taps meanwhile.</summary>
    const int Taps = 3;

    /// <summary>Seconds for which it bows.</summary>
    const float Bows = 1.7f;

    /// <summary>Seconds after its bow for which it minds him whatever he does.</summary>
    const float Comes = 9;

    static readonly Sound tap = new("tap on silver", 3, i => Struck(1 + .04f * i, .5f).Loud(-24).Samples),
        served = new("served", () => Struck(1, 2.2f).With(Struck(.75f, 2.2f), 1, .34f).With(Struck(.5f, 2.6f), 1.2f, .68f).Loud(-14).Samples);

    float until;
    int taps;

    public override bool IsDue => Time.Now < until;
    public override float Pace => Pursuit.OnTheSpot;
    public override bool IsHushed => true;

    /// <summary>He has had his chance to go elsewhere.</summary>
    public bool IsWaiting => Temper.Waits > 0 && mind.HasEscapedHere;

    static Wave Struck(float tune, float rings)
    {
        var all = Knocks.Steel.Struck(4200, 3, tune);
        foreach (var (hertz, loud) in (ReadOnlySpan<(float, float)>)[(594, 1), (611, .6f), (1523, .5f), (2790, .3f)])
            all.With(Wave.Tone(rings, hertz * tune).Struck(rings), loud);
        return all.Normalized(1);
    }

    /// <param name="seconds">For which he has stood there.</param>
    public void Wait(float seconds)
    {
        if (seconds < Temper.Waits)
        {
            int due = (int)(seconds / Temper.Waits * (Taps + 1));
            if (due > taps) mind.Announce(tap);
            taps = due;
            return;
        }
        taps = 0;
        mind.HasEscapedHere = false;
        until = Time.Now + Bows;
        mind.Resent(Bows + Comes);
        mind.Announce(served);
    }

    public override void Begin() => mind.Get<playerActionSystem>().activateCustomAction(Actions.Greet);

    public override void GoOn()
    {
        var towards = (mind.Player.Transform.Position - Here).WithY(0);
        (legs as Striding)?.Face(towards);
        senses.lookAtDirection(towards);
    }
}
