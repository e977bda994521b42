namespace HollowHunt;

/// <summary>While the player has seen nobody for a while, the nearest who looks for him comes into his view, and into the light if there is any.</summary>
/// <remarks>Whoever is seen after such a quiet, by this or by chance, stands there for a moment before it comes.</remarks>
public class Apparition : Behaviour
{
    /// <summary>Seconds without a sight of anybody after which one shows itself, and for which it tries.</summary>
    const float Quiet = 12, Tries = 18;

    /// <summary>Seconds for which it stands and only turns to him, and metres from which on there is time for that.</summary>
    const float Stands = 2.2f, OnTheSpot = .05f, Close = 4;

    /// <summary>Metres at which it is seen best, far enough to run and near enough to be known; in a small room the door will do.</summary>
    const float Near = 11, Far = 27, AtTheDoor = 5;

    /// <summary>Metres that it goes for it at most, and how near to him on its way, as a share of where it will stand.</summary>
    const float Way = 40, Clear = .8f;

    const float Thinks = .25f;
    const int Spots = 24;

    static readonly Vector3 breast = new(0, 1.2f, 0);

    readonly NavPath way = new();
    Camera eyes;
    playerController player;
    Search legs;
    findObjectivesSystem mind;
    AIPatrolSystem patrol;
    float nextThought, comesUntil, standsUntil, lastSeen;

    /// <summary>How fast it is to go, or null while it does whatever it likes.</summary>
    public float? Pace => Time.Now < standsUntil ? OnTheSpot : Comes ? 1 : null;

    bool Comes => Time.Now < comesUntil;
    bool IsBusy => mind.isOnSpotted() || mind.possibleThreatDetected || Get<Tracker>() is not { IsSearching: false };

    protected override void OnStart()
    {
        (mind, patrol) = (Get<findObjectivesSystem>(), Get<AIPatrolSystem>());
        legs = new(mind);
        player = Qorvel_Utils.findMainPlayerOnScene()?.Get<playerController>();
        eyes = player?.Get<usingDevicesSystem>()?.mainCamera;
    }

    protected override void OnFrame()
    {
        if (eyes == null || mind.isAIPaused() || Time.Now < nextThought) return;

        nextThought = Time.Now + Thinks;
        // before the hunt they have other ways to meet him
        if (!patrol.isPatrolPaused()) lastSeen = Time.Now;
        else if (IsSeen(Transform.Position)) BeSeen();
        else if (!Comes && !IsBusy && IsNearest() && IsQuiet() && Stage() is { } place) Come(place);
        // it looks for nobody meanwhile
        Get<Tracker>().Enabled = !Comes || IsBusy;
    }

    void BeSeen()
    {
        if (IsQuiet() && Vector3.Distance(Transform.Position, player.Transform.Position) > Close) standsUntil = Time.Now + Stands;
        (lastSeen, comesUntil) = (Time.Now, 0);
    }

    void Come(Vector3 place)
    {
        comesUntil = Time.Now + Tries;
        legs.GoTo(place);
    }

    /// <summary>Nobody has been seen for a while, and nobody is on his way to be.</summary>
    bool IsQuiet() => !Others().Any(other => other != this && other.Comes || Time.Now < other.lastSeen + Quiet);

    bool IsNearest() => Others().Where(other => !other.IsBusy)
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

    bool IsWithinReach(Vector3 place, float far) =>
        NavMesh.FindPath(Transform.Position, place, NavMesh.AllAreas, way) && way.Length < Way && way.DistanceTo(player.Transform.Position) > far * Clear - 1;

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
