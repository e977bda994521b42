namespace HollowHunt;

/// <summary>A hunter's persistence: where it has lost its prey it searches, and while it is sent after somebody it never rests.</summary>
public class Tracker : Behaviour
{
    /// <summary>Seconds for which it can tell where somebody went who has just turned a corner.</summary>
    const float GuessTime = 1;

    /// <summary>Metres to which it can smell whom it hunts.</summary>
    const float Scent = 2.5f;

    public findObjectivesSystem mind;
    /// <summary>Before the eyes; the head turns there while it has nobody to stare at.</summary>
    public headTrackTarget ahead;
    /// <summary>Seconds for which it follows somebody out of its sight.</summary>
    public float patience = 6;

    /// <summary>Seconds for which it looks through the rooms near the place where it lost somebody, and metres to those.</summary>
    const float SearchTime = 8, SearchWidth = 14;

    /// <summary>Seconds after which it knows again where somebody is whom it doesn't see: so it comes after its prey, and rarely from ahead.</summary>
    const float News = 12;

    /// <summary>Metres by which its news may be wrong: then it goes through the rooms there.</summary>
    [RunTime] public float Vague;

    /// <summary>Seconds for which it stands where it has heard something.</summary>
    const float ListenTime = 1.6f;

    /// <summary>It has lost its prey, and goes through the rooms around.</summary>
    [RunTime] public bool IsSearching;

    float lastContact, searchesUntil, newsAt;
    Vector3 lastSeen;
    Search search;

    protected override void OnStart()
    {
        Get<headTrack>()?.checkHeadTrackTarget(ahead);
        search = new(mind);
    }

    protected override void OnFrame()
    {
        if (mind.isAIPaused()) IsSearching = false;
        else if (mind.isOnSpotted()) Follow();
        else if (mind.possibleThreatDetected) return;
        else if (!mind.checkingNoiseActive) GoOn();
        // in a hunt nobody stands and listens for long
        else if (IsSentOut && mind.currentTimeCheckingNoise > ListenTime) SearchAround(Transform.Position);
    }

    /// <summary>Bound to the event that passes a lost target.</summary>
    public void LookFor(SceneObject lost)
    {
        if (mind.AIDead || !IsPrey(lost)) return;

        SearchAround(lastSeen);
    }

    void SearchAround(Vector3 place)
    {
        mind.resetCheckingNoiseState();
        IsSearching = true;
        searchesUntil = Time.Now + SearchTime;
        search.GoTo(lastSeen = place);
    }

    void Follow()
    {
        IsSearching = false;
        if (Time.Now <= mind.lastTimeEnemyVisible || mind.getDistanceToTarget() < Scent) lastContact = Time.Now;
        if (Time.Now <= lastContact + GuessTime) lastSeen = mind.getCurrentEnemyPosition();
        else if (Time.Now > lastContact + patience) mind.resetAITargets();
    }

    void GoOn()
    {
        var legs = mind.AINavMeshManager;
        if (IsSearching && legs.anyTargetToReach() && legs.getCurrentTarget() != mind.emptyTargetPositionTransform) IsSearching = false;
        if (IsSearching) search.LookAbout();
        if (!IsSentOut) LookAround();
        else if (Prey() is not { } prey) return;
        else if (IsSearching && Time.Now < searchesUntil) search.GoThroughRooms(lastSeen, SearchWidth);
        else if (prey.Get<playerController>() is { } player && !player.isCharacterVisibleToAI()) search.LookForHidden(player);
        else GoAfter(prey);
    }

    /// <summary>As after a noise; then it goes back to whatever it did.</summary>
    void LookAround()
    {
        if (!IsSearching || !search.HasArrived) return;

        mind.checkNoisePosition(Transform.Position, 1, true, -1);
        IsSearching = !mind.checkingNoiseActive;
    }

    void GoAfter(Transform prey)
    {
        IsSearching = false;
        mind.resetRayCastPositionLocalRotation();
        if (Time.Now < newsAt && !search.HasArrived) return;

        newsAt = Time.Now + News;
        if (Vague > Scent) search.GoThroughRooms(prey.Position, Vague);
        else search.GoTo(prey.Position);
    }

    /// <summary>The patrol rests while a map sends its monsters after the player.</summary>
    bool IsSentOut => mind.AIPatrolManager is { } patrol && patrol.isPatrolPaused();

    Transform Prey()
    {
        var player = Qorvel_Utils.findMainPlayerOnScene();
        return IsPrey(player) ? player.Transform : null;
    }

    bool IsPrey(SceneObject character) =>
        character is { ActiveInScene: true } && mind.factionManager.isCharacterEnemy(Qorvel_Utils.getCharacterFactionName(character))
            && !applyDamage.checkIfDead(character);
}
