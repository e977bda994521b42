namespace Engine;

public enum Ease { Linear, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InSine, OutSine, InOutSine, InBack, OutBack }

/// <summary>Carries a value from here to there over time.</summary>
/// <example><code>Tween.Run(panel, .3f, share => panel.Opacity = share).WithEase(Ease.OutBack).InRealTime();</code></example>
public sealed class Tween
{
    static readonly List<Tween> all = [];

    readonly EngineObject owner;
    readonly Action<float> step;
    readonly float seconds;
    float delay, passed;
    int loops = 1;
    bool yoyo, realTime;
    Ease ease = Ease.OutQuad;
    Action done;
    readonly int sinceFrame = Time.FrameCount;

    Tween(EngineObject owner, float seconds, Action<float> step)
    {
        this.owner = owner;
        this.seconds = seconds;
        this.step = step;
    }

    public bool IsRunning { get; private set; } = true;

    /// <summary>Calls the step with a share that goes from 0 to 1; ends early when the owner is destroyed.</summary>
    public static Tween Run(EngineObject owner, float seconds, Action<float> step)
    {
        Tween tween = new(owner, seconds, step);
        all.Add(tween);
        return tween;
    }

    public static Tween Run(EngineObject owner, float from, float to, float seconds, Action<float> step) =>
        Run(owner, seconds, share => step(from + (to - from) * share));

    /// <summary>Calls once after so many seconds.</summary>
    public static Tween After(EngineObject owner, float seconds, Action call, bool realTime = false)
    {
        var tween = Run(owner, 0, static _ => { }).WithDelay(seconds).Then(call);
        tween.realTime = realTime;
        return tween;
    }

    public Tween WithEase(Ease value) => With(() => ease = value);
    public Tween WithDelay(float value) => With(() => delay = value);
    public Tween InRealTime() => With(() => realTime = true);
    public Tween Then(Action call) => With(() => done += call);

    /// <summary>So many passes, or -1 for ever; with yoyo every second one runs back.</summary>
    public Tween Loop(int count = -1, bool yoyo = false) => With(() => (loops, this.yoyo) = (count, yoyo));

    /// <summary>Stays where it is and calls nobody.</summary>
    public void Stop() => IsRunning = false;

    /// <summary>Jumps to the end.</summary>
    public void Finish()
    {
        if (!IsRunning) return;

        IsRunning = false;
        step(yoyo && loops % 2 == 0 ? 0 : 1);
        done?.Invoke();
    }

    /// <summary>Stops all that runs on this owner.</summary>
    public static void StopAll(EngineObject owner)
    {
        foreach (var tween in all)
            if (ReferenceEquals(tween.owner, owner)) tween.Stop();
    }

    public static float Shape(Ease ease, float t)
    {
        const float back = 1.70158f;
        float u = 1 - t;
        return ease switch
        {
            Ease.InQuad => t * t,
            Ease.OutQuad => 1 - u * u,
            Ease.InOutQuad => t < .5f ? 2 * t * t : 1 - 2 * u * u,
            Ease.InCubic => t * t * t,
            Ease.OutCubic => 1 - u * u * u,
            Ease.InOutCubic => t < .5f ? 4 * t * t * t : 1 - 4 * u * u * u,
            Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
            Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
            Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
            Ease.InBack => t * t * ((back + 1) * t - back),
            Ease.OutBack => 1 + u * u * (-u * (back + 1) + back),
            _ => t,
        };
    }

    internal static void Advance()
    {
        for (int i = 0, count = all.Count; i < count; i++)
        {
            var tween = all[i];
            if (!tween.IsRunning) continue;

            try
            {
                tween.Step();
            }
            catch (Exception error)
            {
                Log.Exception(error, tween.owner);
                tween.Stop();
            }
        }
        all.RemoveAll(static t => !t.IsRunning);
    }

    Tween With(Action change)
    {
        change();
        return this;
    }

    void Step()
    {
        if (owner is { IsDestroyed: true })
        {
            Stop();
            return;
        }

        // one made during this frame begins with the next
        if (sinceFrame == Time.FrameCount) return;

        passed += realTime ? Time.RealFrameTime : Time.FrameTime;
        float at = passed - delay;
        if (at < 0 || at == 0 && !realTime && Time.Scale == 0) return;

        int pass = seconds <= 0 ? int.MaxValue : (int)(at / seconds);
        if (loops >= 0 && pass >= loops)
        {
            Finish();
            return;
        }

        float share = seconds <= 0 ? 1 : at / seconds - pass;
        step(Shape(ease, yoyo && pass % 2 == 1 ? 1 - share : share));
    }
}

/// <summary>Movements that menus and scares use often.</summary>
public static class TweenMoves
{
    public static Tween MoveTo(this Transform target, Vector3 to, float seconds)
    {
        var from = target.Position;
        return Tween.Run(target, seconds, share => target.Position = Vector3.Lerp(from, to, share));
    }

    public static Tween ScaleTo(this Transform target, Vector3 to, float seconds)
    {
        var from = target.LocalScale;
        return Tween.Run(target, seconds, share => target.LocalScale = from + (to - from) * share);
    }

    /// <summary>Swells by so much, swings and comes back to its size.</summary>
    public static Tween PunchScale(this Transform target, Vector3 by, float seconds, int swings = 10, float spring = 1)
    {
        var size = target.LocalScale;
        return Tween.Run(target, seconds, share =>
        {
            float swing = MathF.Cos(share * swings * MathF.PI / 2) * (1 - share);
            target.LocalScale = size + by * (swing < 0 ? swing * spring : swing) * MathF.Min(share * 12, 1);
        }).WithEase(Ease.Linear);
    }

    /// <summary>Trembles about its place, less and less, and ends where it was.</summary>
    public static Tween ShakePosition(this Transform target, float seconds, Vector3 strength, int perSecond = 10, bool fade = true)
    {
        var home = target.LocalPosition;
        var from = Vector3.Zero;
        var to = Vector3.Zero;
        int shake = -1;
        return Tween.Run(target, seconds, share =>
        {
            float at = share * seconds * perSecond;
            if ((int)at != shake)
            {
                shake = (int)at;
                from = to;
                to = Chance.OnSphere * strength;
            }
            float left = share >= 1 ? 0 : fade ? 1 - share : 1;
            target.LocalPosition = home + Vector3.Lerp(from, to, at - (int)at) * left;
        }).WithEase(Ease.Linear);
    }
}
