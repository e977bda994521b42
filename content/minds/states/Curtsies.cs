namespace HollowHunt;

/// <summary>Bows to whom it comes to see, with its eyes on the ground. Whoever is out of its sight when it looks up has never been there.</summary>
public sealed class Curtsies : MindState
{
    /// <summary>Seconds from one bow to the next.</summary>
    const float Again = 12;

    /// <summary>Metres from him from which on there is time for a bow.</summary>
    const float Near = 3.5f;

    /// <summary>Metres at which he has gone in the open, too.</summary>
    const float Far = 17;

    /// <summary>Metres a second below which somebody stands.</summary>
    const float Stands = .5f;

    /// <summary>Metres at which its hat would strike whoever stands there while others hunt him as well: he is bowed to from anywhere else.</summary>
    const float Brushes = 1.8f;

    /// <summary>Seconds after which it looks up from a bow to him, if he hasn't stirred by then: there is no time for more.</summary>
    const float Briefly = 2.2f;

    /// <summary>Metres a second at which somebody is heard all the same as it looks up.</summary>
    const float Runs = 4.5f;

    /// <summary>Seconds that it takes to look up after a bow.</summary>
    const float LooksUp = .6f;

    float since, until, next;
    bool hears, hasStirred;

    public override bool IsDue => Time.Now < until && !mind.IsInEarnest;
    public override float Pace => Pursuit.OnTheSpot;
    public override bool IsHushed => true;

    public override void Notice()
    {
        // while it only plays with somebody, it has a bow among its visits
        if (Temper.Bows == 0 || Time.Now < next || mind.Now is not (Comes or Stares) || !mind.IsSentOut || !SeesHim()
            || (StandsAmongMany ? mind.Mercy.IsDazed || mind.Distance < Brushes : mind.Distance < Near)) return;

        since = Time.Now;
        until = since + Temper.Bows;
        next = until + Again;
        hears = hasStirred = false;
    }

    /// <summary>He only stands there, and others hunt him as well.</summary>
    bool StandsAmongMany => !mind.IsAlone && Speed < Stands;

    float Speed => mind.Prey is { } prey ? mind.See(prey.SceneObject).Speed : 0;

    bool SeesHim() => mind.Distance < Far && mind.Prey is { } prey && prey.isCharacterVisibleToAI() && mind.IsClearTo(prey, GameLayers.Opaque);

    public override void Begin() => mind.Get<playerActionSystem>().activateCustomAction(Actions.Greet);

    public override void GoOn()
    {
        hasStirred |= !StandsAmongMany;
        hears |= Time.Now > until - LooksUp && Speed > Runs;
        if (!hasStirred && Time.Now > since + Briefly) until = Time.Now;
    }

    public override void End()
    {
        if (Time.Now < until) return;

        if (!hears && !SeesHim())
        {
            mind.BelieveGone();
            return;
        }
        mind.State<Comes>().Hear();
        if (!mind.Mercy.IsDazed) mind.Provoke();
    }
}
