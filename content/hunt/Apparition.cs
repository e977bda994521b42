namespace HollowHunt;

/// <summary>While the player has seen nobody for a while, the nearest who looks for him comes into his view, far off in the light, and stands there.</summary>
public class Apparition : Behaviour
{
    /// <summary>Seconds without a sight of anybody after which one shows itself, and for which it tries.</summary>
    const float Quiet = 14, Tries = 14;

    /// <summary>Seconds for which it is seen standing, before it goes on.</summary>
    const float Stands = 2.2f;

    /// <summary>Metres at which it is seen: far enough to run, near enough to be known.</summary>
    const float Near = 11, Far = 27;

    /// <summary>Metres that it goes for it at most, and to the player on its way.</summary>
    const float Way = 34, Clear = 9;

    const float Thinks = .25f;
    const int Spots = 24;

    static readonly Vector3 breast = new(0, 1.2f, 0);

    readonly NavPath way = new();
    Camera eyes;
    playerController player;
    Search legs;
    findObjectivesSystem mind;
    float nextThought, until, seenFor, lastSeen;
    bool comes;

    protected override void OnStart()
    {
        mind = Get<findObjectivesSystem>();
        legs = new(mind);
        player = Qorvel_Utils.findMainPlayerOnScene()?.Get<playerController>();
        eyes = player?.Get<usingDevicesSystem>()?.mainCamera;
    }

    protected override void OnFrame()
    {
        if (eyes == null || mind.isAIPaused()) return;

        if (comes && (Time.Now > until || mind.isOnSpotted() || mind.possibleThreatDetected || !IsSentOut)) Leave();
        if (comes && legs.HasArrived) (mind.AINavMeshManager as Striding)?.Face((player.Transform.Position - Transform.Position).WithY(0));
        if (Time.Now < nextThought) return;

        nextThought = Time.Now + Thinks;
        bool seen = IsSeen(Transform.Position);
        if (seen) lastSeen = Time.Now;
        if (!IsSentOut) lastSeen = Time.Now;
        if (!comes)
        {
            if (IsItsTurn() && Stage() is { } place) Come(place);
            return;
        }

        if (!seen) return;

        // it stands wherever it is seen first
        if (seenFor == 0) legs.GoTo(Transform.Position);
        seenFor += Thinks;
        if (seenFor > Stands) Leave();
    }

    bool IsSentOut => Get<AIPatrolSystem>().isPatrolPaused();

    /// <summary>The nearest of those who have nothing better to do, when none has been seen for long.</summary>
    bool IsItsTurn()
    {
        if (!IsSentOut || IsBusy || player.isPlayerDead() || !player.isCharacterVisibleToAI()) return false;

        float own = Vector3.DistanceSquared(Transform.Position, player.Transform.Position);
        foreach (var other in SpawnManager.Instance?.monstersSpawned ?? [])
        {
            if (other.Get<Apparition>() is not { } another) continue;
            if (another.comes || another.mind.isOnSpotted() || Time.Now < another.lastSeen + Quiet) return false;
            if (another != this && !another.IsBusy && Vector3.DistanceSquared(other.Transform.Position, player.Transform.Position) < own) return false;
        }
        return true;
    }

    bool IsBusy => mind.isOnSpotted() || mind.possibleThreatDetected || Get<Tracker>() is not { IsSearching: false };

    void Come(Vector3 place)
    {
        (comes, until, seenFor) = (true, Time.Now + Tries, 0);
        Get<Tracker>().Enabled = false;
        legs.GoTo(place);
    }

    void Leave()
    {
        comes = false;
        // the next look for one takes as long again, whether this one was seen or not
        lastSeen = Time.Now;
        Get<Tracker>().Enabled = true;
    }

    bool IsSeen(Vector3 feet) =>
        eyes.WorldToViewport(feet + breast) is { X: > .04f and < .96f, Y: > 0 and < 1, Z: > 0 and < Far + 8 } && IsFree(feet);

    bool IsFree(Vector3 feet) => !Physics.Line(eyes.Transform.Position, feet + breast, GameLayers.Ground, triggers: false);

    /// <summary>Of the spots that he looks at, the brightest that it reaches without meeting him.</summary>
    Vector3? Stage()
    {
        Vector3? best = null;
        float brightest = 0;
        for (int i = 0; i < Spots; i++)
        {
            var towards = (eyes.Transform.Rotation * Quaternion.About(Vector3.UnitY, Chance.Range(-32f, 32f)) * Vector3.UnitZ).WithY(0).Normalized;
            var there = player.Transform.Position + towards * Chance.Range(Near, Far);
            if (!NavMesh.Sample(there, 1.5f, NavMesh.AllAreas, out var ground) || !IsSeen(ground.Position)) continue;

            float light = .05f + Light(ground.Position + breast);
            if (light > brightest && IsWithinReach(ground.Position)) (best, brightest) = (ground.Position, light);
        }
        return best;
    }

    bool IsWithinReach(Vector3 place) =>
        NavMesh.FindPath(Transform.Position, place, NavMesh.AllAreas, way) && way.Length < Way && way.DistanceTo(player.Transform.Position) > Clear;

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
