namespace HollowHunt;

/// <summary>Where somebody goes of his own accord, and how he looks about on his way.</summary>
public sealed class Errand(findObjectivesSystem senses)
{
    /// <summary>Seconds that it takes to set out.</summary>
    const float SetsOut = .5f;

    /// <summary>Seconds after which it gives a goal up.</summary>
    const float GivesUp = 40;

    /// <summary>Metres to a room at least.</summary>
    const float Next = 3;

    /// <summary>Degrees to which it looks aside.</summary>
    static readonly Vector2 aside = new(25, 80);

    /// <summary>Seconds for which it looks aside.</summary>
    static readonly Vector2 looks = new(.45f, 1.5f);

    float since, looksAside, looksUntil;

    AINavMesh Legs => senses.AINavMeshManager;

    public Vector3 Goal => senses.emptyTargetPositionTransform.Position;
    public bool HasArrived => !Legs.anyTargetToReach() || Legs.currentMovementDirection == default;
    /// <summary>And not by its patrol, a noise or its prey.</summary>
    public bool IsLedByIt => Legs.getCurrentTarget() == senses.emptyTargetPositionTransform;

    public bool IsOnItsWay => Time.Now < since + SetsOut && Legs.anyTargetToReach() || !HasArrived && IsLedByIt && Time.Now < since + GivesUp;

    public void GoTo(Vector3 place)
    {
        senses.emptyTargetPositionTransform.Position = place;
        Legs.setTarget(senses.emptyTargetPositionTransform);
        Legs.setTargetType(false, true);
        Legs.setPatrolState(false);
        Legs.setPatrolPauseState(true);
        since = Time.Now;
    }

    /// <summary>Whoever it sees leads it again.</summary>
    public void LeaveToEyes()
    {
        if (!senses.isOnSpotted()) return;

        Legs.setTarget(senses.getCurrentTargetToAttack().Transform);
        Legs.setTargetType(false, false);
    }

    /// <summary>From one to the next, a new one whenever it has arrived.</summary>
    public void GoThroughRooms(Vector3 around, float within)
    {
        if (IsOnItsWay) return;
        if (SpawnManager.Instance?.patrol?.patrolList[0].wayPoints is not { Count: > 0 } rooms)
        {
            // where nobody has told it of any, it looks about on foot all the same
            var step = Chance.InCircle * within;
            if (NavMesh.Sample(around + new Vector3(step.X, 0, step.Y), 1, NavMesh.AllAreas, out var ground)) GoTo(ground.Position);
            return;
        }

        var here = senses.Transform.Position;
        var near = rooms.FindAll(room => Vector3.Distance(room.Position, around) < within && Vector3.Distance(room.Position, here) > Next);
        GoTo(Chance.Pick(near.Count > 0 ? near : rooms).Position);
    }

    /// <summary>Into one corner after the other, as one who searches does.</summary>
    public void LookAbout()
    {
        if (Time.Now > looksUntil)
        {
            looksUntil = Time.Now + Chance.Range(looks);
            looksAside = Chance.Range(aside) * (looksAside > 0 ? -1 : 1);
        }
        senses.lookAtDirection(Quaternion.About(Vector3.UnitY, looksAside) * senses.Transform.Forward);
    }
}
