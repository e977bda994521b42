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

    public Creature creature;

    playerController body;
    AINavMesh legs;
    AIPatrolSystem patrol;
    findObjectivesSystem mind;
    Tracker tracker;
    float pace, minutes, unrest;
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
        if (sent && !wasSent) Get<HunterVoice>().Call();
        wasSent = sent;
        if ((Get<Encounter>().Pace ?? Get<Apparition>().Pace) is { } asked) legs.enableCustomNavMeshSpeed(asked);
        else if (sees && minutes > Wakes || !sent && !mind.checkingNoiseActive) legs.disableCustomNavMeshSpeed();
        else legs.enableCustomNavMeshSpeed(MathF.Min(float.Lerp(Walks, 1, minutes / Wakes), sees ? 1 : sent && !tracker.IsSearching ? Prowl() : Curious));
        if (!sent) return;

        minutes += Time.FrameTime / 60 * unrest;
        tracker.Vague = Vague * (1 - minutes / Wakes);
        body.animSpeedMultiplier = pace * (1 + creature.Temper.Rage * minutes);
    }

    float Prowl() => legs.getCurrentTarget() is { } goal
        ? float.Lerp(creature.Temper.Prowl, 1, Maths.Share(Creeps, Hurries, Vector3.Distance(goal.Position, Transform.Position)))
        : creature.Temper.Prowl;
}
