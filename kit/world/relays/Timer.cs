namespace Qorvel;

/// <summary>A phase that rises from 0 to 1 again and again, and is told in each frame.</summary>
public class Timer : Behaviour
{
    /// <summary>Seconds of a round, at least and at most.</summary>
    public float timerMin = 3, timerMax = 10;
    public bool randomStart;
    public EventList<float> timerEvent = new();

    /// <summary>Seconds that a round takes.</summary>
    [RunTime] public float timer = 10;

    float phase;

    public float TheTime
    {
        get => phase;
        set
        {
            phase = value > 1 ? 0 : value;
            timerEvent.Call(phase);
        }
    }

    protected override void OnStart()
    {
        timer = Chance.Range(timerMin, timerMax);
        if (randomStart) TheTime = Chance.Share;
    }

    protected override void OnFrame()
    {
        if (timer > 0) TheTime += Time.FrameTime / timer;
    }
}
