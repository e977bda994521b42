namespace HollowHunt;

/// <summary>Until the hunt is on, whoever meets the player stops a few metres away, looks at him, and goes.</summary>
/// <remarks>
/// Shortly before it begins, all withdraw; and when one finds him for the first time, it looks at him before it runs. Until then its touch harms nobody,
/// wherever somebody runs into it.
/// </remarks>
public class Encounter : Behaviour
{
    /// <summary>Metres from which on it stands, and by how much sooner for each metre a second at which the two come nearer.</summary>
    const float Stands = 7, Sooner = 1.1f, Fastest = 12;

    /// <summary>Metres from which on it is driven away, wherever it looks.</summary>
    const float TooNear = 4;

    /// <summary>Seconds for which it looks, and for which it then cares for nobody.</summary>
    static readonly Vector2 looks = new(1.6f, 3.2f);
    const float Turns = 6;

    /// <summary>Seconds before the hunt in which it withdraws, and metres from the player at which it may stay.</summary>
    const float Withdraws = 9, Apart = 26;

    /// <summary>Seconds for which it looks at its prey, once in a hunt; and it only turns to it meanwhile.</summary>
    const float FirstLook = 4, OnTheSpot = .05f;

    /// <summary>Later it takes so many seconds to know him: nobody dies of a corner behind which somebody stood.</summary>
    const float Recognizes = 1.5f;

    /// <summary>Seconds after which it thinks again about its way, and how many ways it thinks of.</summary>
    const float Thinks = .6f;
    const int Ways = 12;

    /// <summary>Metres of a way that count.</summary>
    const float Ahead = 16;

    static readonly Vector3 breast = new(0, 1.2f, 0);

    readonly NavPath way = new();
    factionSystemCustom sides;
    AIPatrolSystem patrol;
    findObjectivesSystem mind;
    Search legs;
    playerController player;
    float distance, looksUntil, caresAgain, thinksAgain, knowsFrom;
    bool stands, goes, hasFound;

    /// <summary>How fast it is to go, or null while it does whatever it likes.</summary>
    public float? Pace { get; private set; }

    protected override void OnStart()
    {
        (patrol, mind) = (Get<AIPatrolSystem>(), Get<findObjectivesSystem>());
        legs = new(mind);
        sides = Scenes.Find<factionSystemCustom>();
        player = Qorvel_Utils.findMainPlayerOnScene()?.Get<playerController>();
        distance = float.PositiveInfinity;
    }

    protected override void OnFrame()
    {
        Pace = null;
        if (mind.isAIPaused() || player == null) return;

        bool hunts = mind.factionManager.isCharacterEnemy(Factions.Survivors);
        if (hunts) Find();
        else Meet();
        SceneObject.Tag = hunts && Time.Now >= knowsFrom ? Passers.Hunter : Passers.Wanderer;
        if (goes) Pace = distance < TooNear * 2 ? 1 : .65f;
    }

    void Find()
    {
        End();
        // where there is no half minute before a hunt, it knows him from the first
        if (sides == null) knowsFrom = 0;
        else if (!mind.isOnSpotted()) knowsFrom = Time.Now + (hasFound ? Recognizes : FirstLook);
        else if (Time.Now >= knowsFrom) hasFound = true;
        else if (!hasFound) Pace = OnTheSpot;
    }

    void Meet()
    {
        hasFound = false;
        // whoever has him in sight at the very moment looks at him first, too
        knowsFrom = Time.Now + FirstLook;
        var (here, there) = (Transform.Position, player.Transform.Position);
        float before = distance;
        distance = Vector3.Distance(here, there);
        // faster than that is only who was put there
        float nearer = (before - distance) / MathF.Max(Time.FrameTime, .001f) is > 0 and < Fastest and var speed ? speed : 0;
        bool withdraws = sides != null && sides.SecondsUntilHunt < Withdraws && distance < Apart;
        if (goes) GoOn(withdraws);
        else if (stands) Look(there - here);
        else if (withdraws || distance < TooNear) Go();
        else if (Time.Now > caresAgain && distance < Stands + nearer * Sooner && SeesEachOther(here, there)) Stand();
    }

    /// <summary>It is busy with him, or leaves him alone after that.</summary>
    public bool IsOver => stands || goes || Time.Now < caresAgain;

    /// <summary>From wherever it is seen.</summary>
    public void Greet()
    {
        if (!stands && !goes) Stand();
    }

    static bool SeesEachOther(Vector3 here, Vector3 there) => !Physics.Line(here + breast, there + breast, GameLayers.Ground, triggers: false);

    void Stand()
    {
        (stands, looksUntil) = (true, Time.Now + Chance.Range(looks));
        Forget();
        mind.AINavMeshManager.removeTarget();
        Get<HunterVoice>()?.Call();
    }

    void Look(Vector3 towards)
    {
        (mind.AINavMeshManager as Striding)?.Face(towards.WithY(0));
        mind.lookAtDirection(towards);
        if (Time.Now > looksUntil || distance < TooNear) Go();
    }

    void Go()
    {
        (stands, goes, thinksAgain) = (false, true, 0);
        Forget();
    }

    /// <summary>What it has heard doesn't matter any more.</summary>
    void Forget()
    {
        mind.canHearNoises = false;
        mind.resetCheckingNoiseState();
        mind.AINavMeshManager.setPatrolState(false);
        mind.AINavMeshManager.setPatrolPauseState(true);
    }

    void GoOn(bool withdraws)
    {
        if (thinksAgain > 0 && !withdraws && distance > Stands && (legs.HasArrived || distance > Apart))
        {
            End();
            patrol.resumePatrolStateOnAI();
            return;
        }
        if (Time.Now < thinksAgain) return;

        thinksAgain = Time.Now + Thinks;
        if (legs.HasArrived || Room(mind.emptyTargetPositionTransform.Position) < MathF.Min(distance, TooNear) - 1) legs.GoTo(WayOut());
    }

    /// <summary>Where it gets without passing the player, if there is such a place.</summary>
    Vector3 WayOut()
    {
        var (best, most) = (Transform.Position, MathF.Min(distance, TooNear) * .5f);
        var places = patrol.patrolPath?.patrolList[0].wayPoints ?? [];
        for (int i = 0; i < Ways && places.Count > 0; i++)
        {
            var place = Chance.Pick(places).Position;
            float room = MathF.Min(Room(place), Apart) + .3f * MathF.Min(Vector3.Distance(place, player.Transform.Position), Apart);
            if (room > most) (best, most) = (place, room);
        }
        return best;
    }

    /// <summary>Metres to which a way leads to the player.</summary>
    float Room(Vector3 place) =>
        NavMesh.FindPath(Transform.Position, place, NavMesh.AllAreas, way) ? way.DistanceTo(player.Transform.Position, Ahead) : 0;

    void End()
    {
        if (!stands && !goes) return;

        stands = goes = false;
        caresAgain = Time.Now + Turns;
        mind.canHearNoises = true;
    }
}
