namespace HollowHunt;

/// <summary>No table is a refuge: where no way leads on, a hunter leaps at its prey, or down to where one does.</summary>
public class Leaping : Behaviour
{
    const float Farthest = 2.8f, Highest = 1.5f, Deepest = 3;

    /// <summary>Seconds between two looks for a place to leap to.</summary>
    const float Hesitation = .4f;

    /// <summary>What stands between two places where one can look across.</summary>
    const float Railing = 1;

    /// <summary>Metres a second when it leaves the ground, and how much higher than its goal it jumps.</summary>
    const float Speed = 4, Clearance = .4f;

    public AINavMesh legs;
    /// <summary>It knows of nobody up there.</summary>
    public bool staysDown;

    readonly NavPath way = new();
    Vector3 direction;
    float looksAgain, landsAfter;

    protected override void OnFrame()
    {
        if (legs.navMeshPaused) direction = default;
        else if (direction != default) Fly();
        else if (IsHeldUp && Time.Now > looksAgain)
        {
            looksAgain = Time.Now + Hesitation;
            var prey = legs.currentTarget.Position;
            if (!legs.patrolling && !staysDown && !IsWithinReach(prey) && CanLeapTo(prey)) LeapTo(prey);
            else if (!legs.canReachCurrentTarget) LeapDownTowards(prey);
        }
    }

    /// <summary>At the end of its path, but not where it wants to be.</summary>
    bool IsHeldUp =>
        legs.followingTarget && legs.currentTarget != null && legs.onGround && legs.desiredVelocity == default && legs.getRemainingPathDistanceToTarget() < 1
        && !legs.moveNavMeshPausedDuringAction;

    bool IsWithinReach(Vector3 place) => Vector3.Distance(place, Transform.Position) < 1.4f && MathF.Abs(place.Y - Transform.Position.Y) < .3f;

    bool CanLeapTo(Vector3 place)
    {
        var way = place - Transform.Position;
        return way.WithY(0).Length() < Farthest && way.Y is > -Deepest and < Highest
            && !Physics.Line(Transform.Position + new Vector3(0, 1.2f, 0), place + new Vector3(0, 1, 0), GameLayers.Ground, triggers: false);
    }

    void LeapDownTowards(Vector3 goal)
    {
        Vector3 best = default;
        float shortest = float.MaxValue;
        for (int i = 0; i < 8; i++)
        {
            var edge = Transform.Position + Quaternion.About(Vector3.Up, i * 45) * new Vector3(0, 0, 1.4f);
            if (!Physics.Ray(edge + new Vector3(0, .5f, 0), Vector3.Down, out var ground, Deepest, GameLayers.Ground, triggers: false)
                || !CanLeapTo(ground.Point)
                || !NavMesh.FindPath(ground.Point, goal, NavMesh.AllAreas, way) || way.Status != NavStatus.Complete || way.Length >= shortest) continue;

            (best, shortest) = (ground.Point, way.Length);
        }
        if (shortest < float.MaxValue) LeapTo(best);
    }

    void LeapTo(Vector3 place)
    {
        var controller = legs.playerControllerManager;
        var way = place - Transform.Position;
        var knee = new Vector3(0, .5f, 0);
        bool hurdle = Physics.Line(Transform.Position + knee, place + knee, GameLayers.Ground, triggers: false);
        float gravity = -Physics.Gravity.Y, height = MathF.Max(way.Y, hurdle ? Railing : 0) + Clearance;
        float seconds = MathF.Sqrt(2 * height / gravity) + MathF.Sqrt(2 * (height - way.Y) / gravity);
        // a body gathers speed only slowly in the air
        direction = way.WithY(0).Normalized * Math.Clamp(1.3f * way.WithY(0).Length() / (Speed * seconds), .2f, 1);
        landsAfter = Time.Now + seconds / 2;
        controller.setAirSpeedValue(Speed);
        controller.setJumpPower(MathF.Sqrt(2 * gravity * height));
        legs.moveNavMesh(direction, false, true);
    }

    void Fly()
    {
        legs.moveNavMesh(direction, false, false);
        if (Time.Now < landsAfter || !legs.onGround) return;

        direction = default;
        legs.setOriginalJumpPower();
        legs.resetStuckDetection();
    }
}
