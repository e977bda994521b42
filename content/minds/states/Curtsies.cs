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

    /// <summary>Metres a second below which somebody stands: while others hunt him as well there is no time to bow to him.</summary>
    const float Stands = .5f;

    /// <summary>Metres a second at which somebody is heard all the same as it looks up.</summary>
    const float Runs = 4.5f;

    /// <summary>Seconds that it takes to look up after a bow.</summary>
    const float LooksUp = .6f;

    float until, next;
    bool hears;

    public override bool IsDue => Time.Now < until && !mind.IsInEarnest;
    public override float Pace => Pursuit.OnTheSpot;
    public override bool IsHushed => true;

    public override void Notice()
    {
        if (Temper.Bows == 0 || Time.Now < next || mind.Now is not (Comes or Stares) || !mind.IsSentOut || mind.Distance < Near || !SeesHim()
            || mind.See(mind.Prey.SceneObject) is { IsShared: true, Speed: < Stands }) return;

        until = Time.Now + Temper.Bows;
        next = until + Again;
        hears = false;
    }

    bool SeesHim() => mind.Distance < Far && mind.Prey is { } prey && prey.isCharacterVisibleToAI() && mind.IsClearTo(prey, GameLayers.Opaque);

    public override void Begin() => mind.Get<playerActionSystem>().activateCustomAction(Actions.Greet);

    public override void GoOn() => hears |= Time.Now > until - LooksUp && mind.Prey is { } prey && mind.See(prey.SceneObject).Speed > Runs;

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
