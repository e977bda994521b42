namespace HollowHunt;

/// <summary>Until the hunt is on, it stops a few metres from the player and looks at him. Then it goes.</summary>
public sealed class Meets : MindState
{
    /// <summary>Metres from him from which on it stands.</summary>
    const float Stands = 7;

    /// <summary>Metres more for each metre a second at which the two come nearer.</summary>
    const float Sooner = 1.1f;

    /// <summary>Metres a second: faster than that is only who was put there.</summary>
    const float Fastest = 12;

    /// <summary>Seconds for which it looks, and for which it then cares for nobody.</summary>
    static readonly Vector2 looks = new(1.6f, 3.2f);
    const float Turns = 6;

    /// <summary>Seconds for which it stands behind him, or wherever else he doesn't look, until he does.</summary>
    const float Waits = 4.5f;

    bool stands, isNoticed;
    float until, caresAgain;

    /// <summary>It is busy with him, or leaves him alone after that.</summary>
    public bool IsOver => stands || Time.Now < caresAgain;

    public override bool IsHushed => true;
    public override bool IsDue => !mind.IsHunting && mind.Player != null && (stands || Time.Now > caresAgain
        && mind.Distance < Stands + (mind.Nears is > 0 and < Fastest ? mind.Nears * Sooner : 0) && SeesHim);

    bool SeesHim => mind.IsClearTo(mind.Player);

    /// <summary>From wherever it is seen.</summary>
    public void Greet() => stands = true;

    public override void Begin()
    {
        (stands, isNoticed) = (true, false);
        until = Time.Now + Waits;
        mind.TakeOver();
        legs.removeTarget();
    }

    public override void GoOn()
    {
        var towards = mind.Player.Transform.Position - Here;
        (legs as Striding)?.Face(towards.WithY(0));
        senses.lookAtDirection(towards);
        if (!isNoticed && mind.IsSeen) (isNoticed, until) = (true, Time.Now + Chance.Range(looks));
        if (Time.Now > until) mind.State<Leaves>().Go();
    }

    public override void End()
    {
        (stands, caresAgain) = (false, Time.Now + Turns);
        mind.LetGo();
    }
}
