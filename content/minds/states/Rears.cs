namespace HollowHunt;

/// <summary>He never leaves his place, or has just done what its card forbids: it starts back, draws itself up, and comes for him.</summary>
public sealed class Rears : MindState
{
    /// <summary>Metres from him to which it starts back.</summary>
    const float Back = 4.6f;

    /// <summary>Metres a second at which it starts back.</summary>
    const float Quickly = 7;

    /// <summary>Seconds for which that takes, and until it does so again.</summary>
    static readonly Vector2 stands = new(1.2f, 1.9f);
    const float Again = 7;

    float since, until;

    public override bool IsDue => Time.Now < until;
    public override float Pace => Pursuit.OnTheSpot;
    public override bool IsHushed => true;
    public override bool Harms => false;

    /// <summary>Whoever lets it go round him sees it coming.</summary>
    public void Start()
    {
        if (Time.Now < until + Again) return;

        since = Time.Now;
        until = since + Chance.Range(stands);
    }

    public override void Begin()
    {
        mind.Get<playerActionSystem>().activateCustomAction(Actions.Strike);
        errand.LeaveToEyes();
    }

    public override void GoOn()
    {
        var away = (Here - mind.Player.Transform.Position).WithY(0);
        (legs as Striding)?.Face(-away);
        senses.lookAtDirection(-away);
        // less and less
        if (away.Length() < Back) mind.StepBack(away, Quickly * MathF.Max(1 - (Time.Now - since) * 1.4f, 0));
    }
}
