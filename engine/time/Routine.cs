namespace Engine;

/// <summary>What a routine yields: until when it rests.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, PhysicsStep, EndOfFrame, Seconds, RealSeconds, Until, Routine }

    internal readonly Kind For;
    internal readonly float Length;
    internal readonly object What;

    Wait(Kind kind, float length = 0, object what = null)
    {
        For = kind;
        Length = length;
        What = what;
    }

    public static Wait Frame => new(Kind.Frame);
    public static Wait PhysicsStep => new(Kind.PhysicsStep);
    /// <summary>After drawing.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);
    /// <summary>Game time: never over while the game stands still.</summary>
    public static Wait Seconds(float length) => new(Kind.Seconds, length);
    /// <summary>Goes on while the game stands still; any length above 0 takes one frame at least.</summary>
    public static Wait RealSeconds(float length) => new(Kind.RealSeconds, length);
    public static Wait Until(Func<bool> condition) => new(Kind.Until, 0, condition);
    /// <summary>Until another routine has ended.</summary>
    public static Wait EndOf(Routine routine) => new(Kind.Routine, 0, routine);
}

/// <summary>A sequence of steps with waits between them, owned by a behaviour whose object must stay active.</summary>
public sealed class Routine
{
    static readonly List<Routine> all = [];

    readonly Behaviour owner;
    readonly IEnumerator<Wait> steps;
    Wait wait;
    double until;
    int sinceFrame;

    Routine(Behaviour owner, IEnumerator<Wait> steps) => (this.owner, this.steps) = (owner, steps);

    public bool IsRunning { get; private set; } = true;

    public void Stop()
    {
        if (!IsRunning) return;

        IsRunning = false;
        owner.Routines.Remove(this);
    }

    internal static Routine Start(Behaviour owner, IEnumerator<Wait> steps)
    {
        if (owner == null || !owner.SceneObject.ActiveInScene)
        {
            if (!Scenes.Current.IsEnding) Log.Warning($"A routine can't start on {owner?.Name}: the object is inactive");
            return null;
        }

        Routine routine = new(owner, steps);
        (owner.Routines ??= []).Add(routine);
        routine.Advance();
        if (routine.IsRunning) all.Add(routine);
        return routine;
    }

    /// <summary>Goes on with the routines whose wait belongs to this moment of the frame and is over.</summary>
    internal static void Resume(Wait.Kind moment)
    {
        bool ended = false;
        for (int i = 0, count = all.Count; i < count; i++)
        {
            var routine = all[i];
            if (routine.IsRunning && routine.IsDue(moment)) routine.Advance();
            ended |= !routine.IsRunning;
        }
        if (ended) all.RemoveAll(static r => !r.IsRunning);
    }

    bool IsDue(Wait.Kind moment)
    {
        if (wait.For is Wait.Kind.PhysicsStep or Wait.Kind.EndOfFrame) return wait.For == moment;
        if (moment != Wait.Kind.Frame || sinceFrame >= Time.FrameCount) return false;

        return wait.For switch
        {
            Wait.Kind.Seconds => Time.Clock >= until && Time.Scale > 0,
            Wait.Kind.RealSeconds => Time.RealClock >= until,
            Wait.Kind.Until => ((Func<bool>)wait.What)(),
            Wait.Kind.Routine => wait.What is not Routine { IsRunning: true },
            _ => true,
        };
    }

    void Advance()
    {
        try
        {
            if (!steps.MoveNext())
            {
                Stop();
                return;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error, owner);
            Stop();
            return;
        }

        wait = steps.Current;
        sinceFrame = Time.FrameCount;
        until = (wait.For == Wait.Kind.RealSeconds ? Time.RealClock : Time.Clock) + wait.Length;
    }
}
