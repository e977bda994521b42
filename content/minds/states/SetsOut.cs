namespace HollowHunt;

/// <summary>Is sent after somebody, and hesitates: no two of them go in step.</summary>
public sealed class SetsOut : MindState
{
    /// <summary>Seconds.</summary>
    static readonly Vector2 hesitates = new(.05f, 1.6f);

    bool wasSent;
    float until;

    public override bool IsDue => Time.Now < until;
    public override float Pace => Pursuit.OnTheSpot;

    public override void Notice()
    {
        if (mind.IsSentOut && !wasSent) until = Time.Now + Chance.Range(hesitates);
        wasSent = mind.IsSentOut;
    }
}
