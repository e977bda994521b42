namespace HollowHunt;

/// <summary>How one comes for its prey: it prowls until it sees somebody, then runs, and the longer the hunt lasts the faster.</summary>
public class Pursuit : Behaviour
{
    /// <summary>Metres from its goal to which it hurries, and from which on it creeps.</summary>
    const float Hurries = 50, Creeps = 20;

    /// <summary>How it goes to look after a noise before it is sent out, and through the rooms where it has lost somebody.</summary>
    const float Curious = .6f;

    /// <summary>In the first minute they don't know well where their prey is, and who sees it doesn't run yet: somebody gets to know the place first.</summary>
    const float Wakes = 1, Walks = .5f, Vague = 26;

    /// <summary>A pace at which one only turns.</summary>
    public const float OnTheSpot = .02f;

    /// <summary>The pace of a patrol, and the one from which everybody begins.</summary>
    const float Patrols = .5f, Begins = .12f;

    /// <summary>Seconds over which they set out when they are sent: no two of them go in step.</summary>
    const float OneByOne = 1.6f;

    public Creature creature;

    playerController body;
    AINavMesh legs;
    AIPatrolSystem patrol;
    findObjectivesSystem mind;
    Tracker tracker;
    float pace, minutes, unrest, going, waitsUntil;
    bool wasSent;

    protected override void OnStart()
    {
        (body, legs, patrol, mind, tracker) = (Get<playerController>(), Get<AINavMesh>(), Get<AIPatrolSystem>(), Get<findObjectivesSystem>(), Get<Tracker>());
        (pace, unrest) = (body.animSpeedMultiplier, Scenes.Find<Unrest>()?.times ?? 1);
    }

    protected override void OnFrame()
    {
        if (mind.isAIPaused()) return;

        bool sent = patrol.isPatrolPaused(), sees = mind.isOnSpotted();
        if (sent && !wasSent)
        {
            waitsUntil = Time.Now + Chance.Range(0, OneByOne);
            Get<HunterVoice>().Call();
        }
        wasSent = sent;
        Go(Asked() ?? Wanted(sent, sees));
        body.animSpeedMultiplier = Get<Lingering>().IsStill ? 0 : pace * (1 + creature.Temper.Rage * minutes);
        if (!sent) return;

        minutes += Time.FrameTime / 60 * unrest;
        tracker.Vague = Vague * (1 - minutes / Wakes);
    }

    /// <summary>By whatever holds it up or makes it hurry.</summary>
    float? Asked() =>
        Get<Encounter>().Pace ?? Get<Apparition>().Pace ?? Get<Manners>().Pace ?? Get<Lingering>().Pace ?? (Time.Now < waitsUntil ? OnTheSpot : null);

    float Wanted(bool sent, bool sees)
    {
        if (sees && minutes > Wakes) return 1;
        if (!sent && !mind.checkingNoiseActive) return legs.patrolling ? Patrols : 1;

        return MathF.Min(float.Lerp(Walks, 1, minutes / Wakes), sees ? 1 : sent && !tracker.IsSearching ? Prowl() : Curious);
    }

    /// <summary>Stops at once, and sets off as heavily as it is.</summary>
    void Go(float wanted)
    {
        if (legs.currentMovementDirection == default) going = 0;
        going = MathF.Min(wanted, MathF.Max(going, Begins) + Time.FrameTime / creature.Temper.Gathers);
        legs.enableCustomNavMeshSpeed(going);
    }

    float Prowl() => legs.getCurrentTarget() is { } goal
        ? float.Lerp(creature.Temper.Prowl, 1, Maths.Share(Creeps, Hurries, Vector3.Distance(goal.Position, Transform.Position)))
        : creature.Temper.Prowl;
}
