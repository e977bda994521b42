namespace HollowHunt;

/// <summary>Comes after somebody whom it doesn't see.</summary>
public sealed class Stalks : MindState
{
    /// <summary>Metres from its goal from which on it hurries.</summary>
    const float Hurries = 50;

    /// <summary>Metres within which it creeps.</summary>
    const float Creeps = 20;

    /// <summary>Seconds after which it knows again where he is: so it comes after him, and rarely from ahead.</summary>
    const float News = 6;

    /// <summary>Seconds after which it knows that again in earnest.</summary>
    const float InEarnest = 1.5f;

    /// <summary>Metres by which its news is wrong at first: then it goes through the rooms there.</summary>
    const float Vague = 26;

    /// <summary>Metres below which being wrong doesn't matter.</summary>
    const float Sure = 2.5f;

    /// <summary>Metres by which it is less wrong with each second for which he stays where he is, half asleep.</summary>
    const float Settles = 3;

    /// <summary>Metres by which it is less wrong with each such second, awake.</summary>
    const float Narrows = .5f;

    /// <summary>Metres within which he stays where he is.</summary>
    const float Stays = 4;

    /// <summary>Metres within which it goes to have a closer look at whoever sees it.</summary>
    const float Curious = 14;

    /// <summary>Metres a second at which somebody runs, and seconds after which it doesn't trail behind him any more, but hurries.</summary>
    const float Runs = 4;
    static readonly Vector2 trails = new(8, 20);

    float newsAt, since, ran;
    bool isCurious;
    Vector3 stays;

    public override bool IsDue => mind.IsSentOut && mind.Prey != null;

    public override float Pace => mind.IsInEarnest ? 1 :
        MathF.Min(mind.FastestPace, legs.getCurrentTarget() is { } goal
            ? float.Lerp(Temper.Prowl, 1, MathF.Max(Maths.Share(Creeps, Hurries, Vector3.Distance(goal.Position, Here)), Maths.Share(trails.X, trails.Y, ran)))
            : Temper.Prowl);

    public override void Notice()
    {
        if (!mind.IsSentOut) since = 0;
        ran = mind.Prey is { } prey && prey.Get<Body>().Velocity.Length() > Runs ? ran + Time.FrameTime : 0;
    }

    public override void GoOn()
    {
        senses.resetRayCastPositionLocalRotation();
        // nobody turns his back to whoever looks at him
        bool wasCurious = isCurious;
        isCurious = mind.Distance < Curious && mind.IsSeen && !mind.HasLostTrack;
        if (Time.Now < newsAt && !errand.HasArrived && (wasCurious || !isCurious)) return;

        newsAt = Time.Now + (mind.IsInEarnest ? InEarnest : News);
        var prey = Temper.Trails && !mind.IsInEarnest ? mind.State<Tracks>().Behind : mind.Prey.Transform.Position;
        if (since == 0 || Vector3.Distance(prey, stays) > Stays) (stays, since) = (prey, Time.Now);
        // whoever it has played with is soon found again
        float asleep = mind.Mercy.HasPlayed ? 0 : Vague * (1 - mind.Awake);
        float vague = isCurious ? 0
            : MathF.Max(MathF.Max(asleep, mind.Astray), mind.KnowsHim ? 0 : Temper.Vague * (1 - mind.Minutes / Temper.Clears));
        if (vague - float.Lerp(Settles, Narrows, mind.Awake) * (Time.Now - since) is > Sure and var around) errand.GoThroughRooms(prey, around);
        else errand.GoTo(prey);
    }
}
