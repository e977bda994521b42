namespace HollowHunt;

/// <summary>Right behind whoever runs from it, it waits until he looks round; all he hears is its breath. But it doesn't wait for long.</summary>
public sealed class Tails : MindState
{
    /// <summary>Metres within which it is at his back, and from which on he has got away; and the distance that it keeps.</summary>
    const float Near = 3.4f, Lost = 7, Keeps = 2.4f;

    /// <summary>Seconds for which it waits, and until it does so again.</summary>
    const float Waits = 4, Again = 20;

    /// <summary>Seconds for which it stands when he has seen it.</summary>
    const float Rears = .5f;

    /// <summary>Metres a second of one who runs, and how much slower it goes for not running into him.</summary>
    const float Runs = 4, Holds = .8f;

    float until, next;

    bool Runner => senses.isOnSpotted() && mind.IsSentOut && mind.Player is { } prey && prey.Get<Body>().Velocity.Length() > Runs;

    public override bool IsDue => Time.Now < until;
    public override float Pace => mind.FastestPace * (mind.Distance < Keeps ? Holds : 1);

    public override void Forget() => until = 0;

    public override void Notice()
    {
        if (!IsDue)
        {
            if (Time.Now < next || mind.Distance > Near || !Runner || mind.IsSeen) return;

            until = Time.Now + Waits;
            next = until + Again;
        }
        else if (mind.IsSeen)
        {
            Forget();
            mind.State<Stares>().For(Rears);
        }
        else if (mind.Distance > Lost || !Runner) Forget();
    }
}
