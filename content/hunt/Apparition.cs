namespace HollowHunt;

/// <summary>While the player has seen nobody for a while, the nearest who is free comes into his view, and into the light if there is any.</summary>
/// <remarks>
/// Before the hunt it greets him and goes. In the hunt whoever is seen after such a quiet, by this or by chance, stands there for a moment before it comes.
/// </remarks>
public class Apparition : Behaviour
{
    /// <summary>Seconds without a sight of anybody after which one shows itself, and for which it tries.</summary>
    const float Quiet = 12, Tries = 18;

    /// <summary>The same before the hunt, where one should know soon who is here; and how long before it nobody comes any more.</summary>
    const float QuietBefore = 6, Withdrawn = 12;

    /// <summary>Seconds for which it stands and only turns to him, and metres from which on there is time for that.</summary>
    const float Stands = 2.2f, OnTheSpot = .05f, Close = 4;

    /// <summary>Metres at which it is seen best, far enough to run and near enough to be known; in a small room the door will do.</summary>
    const float Near = 11, Far = 27, AtTheDoor = 5;

    /// <summary>Metres that it goes for it at most, in the hunt and before, and how near to him on its way, as a share of where it will stand.</summary>
    const float Way = 40, WayBefore = 60, Clear = .8f;

    /// <summary>Seconds for which it waits there for a look, and metres from the place at which it has arrived.</summary>
    const float Waits = 3, There = 1;

    const float Thinks = .25f;
    const int Spots = 24;

    static readonly Vector3 breast = new(0, 1.2f, 0);

    readonly NavPath way = new();
    Camera eyes;
    playerController player;
    Search legs;
    findObjectivesSystem mind;
    AIPatrolSystem patrol;
    Encounter encounter;
    factionSystemCustom sides;
    float nextThought, comesUntil, standsUntil, lastSeen;

    /// <summary>How fast it is to go, or null while it does whatever it likes.</summary>
    public float? Pace => Time.Now < standsUntil ? OnTheSpot : Comes ? 1 : null;

    bool Comes => Time.Now < comesUntil;
    bool HasArrived => Get<AINavMesh>() is { agent.RemainingDistance: < There } feet && feet.currentMovementDirection == default;
    bool IsBusy => mind.isOnSpotted() || mind.possibleThreatDetected || Get<Tracker>() is not { IsSearching: false };

    protected override void OnStart()
    {
        (mind, patrol) = (Get<findObjectivesSystem>(), Get<AIPatrolSystem>());
        (encounter, sides) = (Get<Encounter>(), Scenes.Find<factionSystemCustom>());
        legs = new(mind);
        player = Qorvel_Utils.findMainPlayerOnScene()?.Get<playerController>();
        eyes = player?.Get<usingDevicesSystem>()?.mainCamera;
    }

    protected override void OnFrame()
    {
        if (eyes == null || Time.Now < nextThought) return;

        nextThought = Time.Now + Thinks;
        if (mind.isAIPaused()) lastSeen = Time.Now;
        else if (!mind.factionManager.isCharacterEnemy(Factions.Survivors)) ComeBeforeHunt();
        else if (IsSeen(Transform.Position)) BeSeen();
        else if (Comes && HasArrived) comesUntil = MathF.Min(comesUntil, Time.Now + Waits);
        else if (!Comes && !IsBusy && IsNearest() && IsQuiet(Quiet) && Stage() is { } place) Come(place);
        // it looks for nobody meanwhile
        Get<Tracker>().Enabled = !Comes || IsBusy;
    }

    void ComeBeforeHunt()
    {
        bool seen = IsSeen(Transform.Position), late = sides != null && sides.SecondsUntilHunt < Withdrawn;
        if (seen) lastSeen = Time.Now;
        if (comesUntil > 0 && (seen || late || !Comes || encounter.IsOver))
        {
            comesUntil = 0;
            if (seen) encounter.Greet();
            else if (!encounter.IsOver) patrol.resumePatrolStateOnAI();
        }
        else if (!seen && !late && !Comes && !IsBusy && !encounter.IsOver && IsNearest() && IsQuiet(QuietBefore) && Stage() is { } place) Come(place);
    }

    void BeSeen()
    {
        if (IsQuiet(Quiet) && Vector3.Distance(Transform.Position, player.Transform.Position) > Close) standsUntil = Time.Now + Stands;
        (lastSeen, comesUntil) = (Time.Now, 0);
    }

    void Come(Vector3 place)
    {
        comesUntil = Time.Now + Tries;
        legs.GoTo(place);
    }

    /// <summary>Nobody has been seen for a while, and nobody is on his way to be.</summary>
    bool IsQuiet(float seconds) => !Others().Any(other => other != this && other.Comes || Time.Now < other.lastSeen + seconds);

    bool IsNearest() => Others().Where(other => !other.IsBusy && !other.encounter.IsOver)
        .MinBy(other => Vector3.DistanceSquared(other.Transform.Position, player.Transform.Position)) == this;

    static IEnumerable<Apparition> Others() =>
        (SpawnManager.Instance?.monstersSpawned ?? []).Select(hunter => hunter.Get<Apparition>()).Where(other => other != null);

    bool IsSeen(Vector3 feet) => Shows(eyes, feet);

    /// <summary>Whether somebody who stands there is in the picture, and nothing hides him.</summary>
    public static bool Shows(Camera eyes, Vector3 feet) =>
        eyes.WorldToViewport(feet + breast) is { X: > .04f and < .96f, Y: > 0 and < 1, Z: > 0 and < Far + 8 }
            && !Physics.Line(eyes.Transform.Position, feet + breast, GameLayers.Ground, triggers: false);

    /// <summary>Of the spots that he looks at, the brightest that it reaches without meeting him.</summary>
    Vector3? Stage()
    {
        if (player.isPlayerDead() || !player.isCharacterVisibleToAI()) return null;

        Vector3? best = null;
        float most = 0;
        for (int i = 0; i < Spots; i++)
        {
            float far = Chance.Range(AtTheDoor, Far);
            var towards = (eyes.Transform.Rotation * Quaternion.About(Vector3.UnitY, Chance.Range(-32f, 32f)) * Vector3.UnitZ).WithY(0).Normalized;
            if (!NavMesh.Sample(player.Transform.Position + towards * far, 1.5f, NavMesh.AllAreas, out var ground) || !IsSeen(ground.Position)) continue;

            float good = .1f + Light(ground.Position + breast) + (far > Near ? 1 : 0);
            if (good > most && IsWithinReach(ground.Position, far)) (best, most) = (ground.Position, good);
        }
        return best;
    }

    float Longest => mind.factionManager.isCharacterEnemy(Factions.Survivors) ? Way : WayBefore;

    bool IsWithinReach(Vector3 place, float far) =>
        NavMesh.FindPath(Transform.Position, place, NavMesh.AllAreas, way) && way.Length < Longest
            && way.DistanceTo(player.Transform.Position) > far * Clear - 1;

    static float Light(Vector3 place)
    {
        float light = 0;
        foreach (var lamp in Drawing.Lights)
        {
            float far = Vector3.Distance(lamp.Transform.Position, place);
            if (lamp.Kind != LightKind.Directional && far < lamp.Range) light += lamp.Intensity * (1 - far / lamp.Range);
        }
        return light;
    }
}
