namespace HollowHunt;

/// <summary>Right behind whoever doesn't see it, it waits until he looks round; all he hears is its breath. But it doesn't wait for long.</summary>
public sealed class Tails : MindState
{
    /// <summary>Metres within which it is at his back.</summary>
    const float Near = 3.4f;

    /// <summary>Metres from which on he has got away.</summary>
    const float Lost = 7;

    /// <summary>Metres that it keeps between them.</summary>
    const float Keeps = 2.4f;

    /// <summary>Seconds for which it waits behind him.</summary>
    const float Waits = 4;

    /// <summary>Seconds until it waits behind him again.</summary>
    const float Again = 20;

    /// <summary>Seconds for which it stands when he has seen it.</summary>
    const float Rears = .5f;

    /// <summary>The share of its pace at which it goes behind one who runs.</summary>
    const float Holds = .8f;

    /// <summary>Metres a second from which on somebody runs.</summary>
    const float Runs = 4;

    float until, next;

    bool Follows => senses.isOnSpotted() && mind.IsSentOut && mind.Prey != null;

    public override bool IsDue => Time.Now < until;
    public override bool IsHushed => true;
    public override bool Harms => false;
    public override float Pace => mind.Distance > Keeps ? mind.FastestPace
        : mind.Player.Get<Body>().Velocity.Length() > Runs ? mind.FastestPace * Holds : Pursuit.OnTheSpot;

    public override void Forget() => until = 0;

    public override void Notice()
    {
        if (!IsDue)
        {
            if (Time.Now < next || mind.Distance > Near || !Follows || mind.IsFaced) return;

            until = Time.Now + Waits;
            next = until + Again;
        }
        else if (mind.IsSeen)
        {
            Forget();
            mind.State<Stares>().For(Rears);
        }
        else if (mind.Distance > Lost || !Follows) Forget();
    }
}
