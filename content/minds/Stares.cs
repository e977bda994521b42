namespace HollowHunt;

/// <summary>Stands and looks at him before it comes: when it first finds him, when he turns up close by, and when it is seen after a long quiet.</summary>
/// <remarks>Until it knows him its touch harms nobody, wherever somebody runs into it.</remarks>
public sealed class Stares : MindState
{
    /// <summary>Seconds: once in a hunt, when it has found him; and rigid, before somebody who is so many metres away.</summary>
    const float AtFirst = 4, Rigid = .3f, Near = 8;

    /// <summary>Seconds that it takes later to know him: nobody dies of a corner behind which somebody stood.</summary>
    const float Recognizes = 1.5f;

    /// <summary>How quickly its head comes round.</summary>
    const float Snaps = 26;

    /// <summary>Seconds after which nothing moves any more of one who lurks, but his eyes.</summary>
    const float Settles = .6f;

    factionSystemCustom hunt;
    headTrack head;
    float since, until, knowsFrom, usualTurn;
    bool hasFound, sees;

    public override bool IsDue => Time.Now < until || sees && !hasFound && Time.Now < knowsFrom;
    public override float Pace => Pursuit.OnTheSpot;
    public override bool IsStill => Temper.Lurks && Time.Now > since + Settles;

    public void For(float seconds) => until = Time.Now + seconds;

    public override void Notice()
    {
        hunt ??= Scenes.Find<factionSystemCustom>();
        bool saw = sees;
        sees = senses.isOnSpotted();
        if (sees && !saw && senses.getDistanceToTarget() < Near) For(Rigid);

        if (!mind.IsHunting) hasFound = false;
        // where there is no half minute before a hunt, it knows him from the first
        if (hunt == null) knowsFrom = 0;
        else if (!sees || !mind.IsHunting) knowsFrom = Time.Now + (hasFound ? Recognizes : AtFirst);
        else if (Time.Now >= knowsFrom) hasFound = true;
        mind.SceneObject.Tag = mind.IsHunting && Time.Now >= knowsFrom ? Passers.Hunter : Passers.Wanderer;
    }

    public override void Begin()
    {
        since = Time.Now;
        head ??= mind.Get<headTrack>();
        (usualTurn, head.rotationSpeed) = (head.rotationSpeed, Snaps);
        if (!sees) legs.removeTarget();
    }

    public override void GoOn()
    {
        if (sees || mind.Player == null) return;

        var towards = mind.Player.Transform.Position - Here;
        (legs as Striding)?.Face(towards.WithY(0));
        senses.lookAtDirection(towards);
    }

    public override void End() => head.rotationSpeed = usualTurn;
}
