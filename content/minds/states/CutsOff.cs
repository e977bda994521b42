namespace HollowHunt;

/// <summary>While others are at his heels, it leaves them to it and comes to meet him from the other side.</summary>
public sealed class CutsOff : MindState
{
    /// <summary>Metres within which one is at his heels, and how many may do this at a time: somebody has to be left there.</summary>
    const float Heels = 16;
    const int Most = 2;

    /// <summary>Metres a second at which somebody runs.</summary>
    const float Runs = 3;

    /// <summary>Seconds after which it thinks again of where he runs.</summary>
    const float Thinks = .8f;

    /// <summary>Seconds after which it gives up when he has no longer run there.</summary>
    const float GivesUp = 3;

    /// <summary>Seconds after it has done so until it does so again.</summary>
    const float Again = 4;

    const int Rooms = 10;

    /// <summary>Metres of his way to where they would meet, at least.</summary>
    const float Soonest = 10;

    /// <summary>Metres of his way to where they would meet, at most.</summary>
    const float Latest = 50;

    /// <summary>How many times as long as his its own way there may be.</summary>
    const float Detour = 1.25f;

    /// <summary>Metres of his way ahead of him to which it doesn't come near on its own.</summary>
    const float Ahead = 9;

    /// <summary>Metres from there to its own way: he isn't to meet it too soon.</summary>
    const float Aside = 5;

    /// <summary>Metres from where one of them cuts him off to where another does.</summary>
    const float Between = 8;

    /// <summary>By how much sooner they have to meet elsewhere for it to change its mind.</summary>
    const float Better = .7f;

    /// <summary>Metres from which on it has got away from the others.</summary>
    const float Apart = 10;

    /// <summary>Metres at which it comes for him.</summary>
    const float Meets = 11;

    /// <summary>Seconds for which it stands when he has seen it.</summary>
    const float Rears = .5f;

    readonly NavPath his = new(), mine = new();
    Vector3 place;
    float nextThought, until;
    bool isApart;

    public override bool IsDue => Time.Now < until;
    public override float Pace => mind.FastestPace;

    public override void Forget() => until = 0;

    public override void Notice()
    {
        if (Time.Now < nextThought) return;

        nextThought = Time.Now + Thinks;
        if (!mind.IsSentOut || mind.Awake < 1 || mind.Prey is not { } prey || !prey.isCharacterVisibleToAI() || !IsDue && (mind.IsSeen || !IsLeftToOthers()))
            return;

        var runs = prey.Get<Body>().Velocity;
        if (runs.Length() > Runs && FindPlace(prey.Transform.Position, runs)) until = Time.Now + GivesUp;
    }

    bool IsLeftToOthers()
    {
        var others = Prompter.Hunters.Where(other => other != mind);
        return others.Count(static other => other.Now is CutsOff) < Most
            && others.Any(other => other.Now is Comes or Tails && other.Distance < MathF.Min(Heels, mind.Distance));
    }

    /// <summary>The room to which he may run where they would meet soonest.</summary>
    bool FindPlace(Vector3 him, Vector3 runs)
    {
        var rooms = SpawnManager.Instance?.patrol?.patrolList[0].wayPoints ?? [];
        float soonest = IsDue ? MeetsAt(place, him, runs, Latest) * Better : float.PositiveInfinity;
        for (int i = 0; i < Rooms && rooms.Count > 0; i++)
        {
            var room = Chance.Pick(rooms).Position;
            if (MeetsAt(room, him, runs, soonest) is var far && far < soonest) (place, soonest) = (room, far);
        }
        return soonest < float.PositiveInfinity;
    }

    /// <returns>Metres that the one of them has to go who has farther; without end if that is no place for it.</returns>
    float MeetsAt(Vector3 room, Vector3 him, Vector3 runs, float most)
    {
        most = MathF.Min(most, Latest);
        if (Vector3.Distance(room, him) > most || !NavMesh.FindPath(him, room, NavMesh.AllAreas, his) || his.Length < Soonest || his.Length > most
            || Vector3.Dot(his.At(1) - him, runs) < 0 || !NavMesh.FindPath(Here, room, NavMesh.AllAreas, mine)
            || mine.Length > MathF.Min(most, his.Length * Detour) || mine.DistanceTo(his.At(Ahead)) < Aside || IsTaken(room)) return float.PositiveInfinity;

        return MathF.Max(his.Length, mine.Length);
    }

    bool IsTaken(Vector3 room) =>
        Prompter.Hunters.Any(other => other != mind && other.Now is CutsOff cuts && Vector3.Distance(cuts.place, room) < Between);

    public override void Begin() => errand.GoTo(place);

    public override void GoOn()
    {
        isApart |= mind.Distance > Apart;
        if (mind.Prey?.isCharacterVisibleToAI() != true) Forget();
        else if (isApart && mind.IsSeen && mind.Distance < Meets)
        {
            Forget();
            mind.State<Stares>().For(Rears);
        }
        // its eyes are still on him, and would lead it back
        else if (errand.Goal != place || !errand.IsLedByIt && Vector3.Distance(Here, place) > 1) errand.GoTo(place);
    }

    public override void End()
    {
        isApart = false;
        nextThought = Time.Now + Again;
        errand.LeaveToEyes();
    }
}
