namespace HollowHunt;

/// <summary>
/// Whoever is behind a shut door when she comes to the last number isn't counted, but she would like to know: she comes to the other side, tries the handle,
/// and goes. Behind the same door that helps twice.
/// </summary>
public sealed class TriesDoors : MindState
{
    /// <summary>How many times she only tries it; metres from there to him at most, and those of her way.</summary>
    const int Times = 2;
    const float Hears = 14, Longest = 45;

    /// <summary>Seconds in which she gets to a door at most.</summary>
    const float Comes = 14;

    /// <summary>Seconds for which she stands before it.</summary>
    const float Stands = 4.6f;

    /// <summary>Seconds from one time at which she tries its handle to the next.</summary>
    const float Each = 1.5f;

    /// <summary>Metres from the place before it at which she is there.</summary>
    const float There = .7f;

    /// <summary>Degrees by which it looks past it until it turns.</summary>
    const float Turned = 12;

    readonly NavPath way = new();
    doorSystem door;
    Vector3 before;
    float until, next;
    int times;
    bool isThere;

    public override bool IsDue => Time.Now < until && mind.IsSentOut && !mind.IsInEarnest && mind.Prey is { } prey && prey.isCharacterVisibleToAI();
    public override float Pace => isThere ? Pursuit.OnTheSpot : 1;
    public override bool IsHushed => true;

    /// <returns>Whether there is such a door near him.</returns>
    public bool Come(Vector3 him)
    {
        if (IsDue) return true;
        if (!NavMesh.FindPath(Here, him, NavMesh.AllAreas, way)
            || way.Length > Longest && !(mind.Vanish() && NavMesh.FindPath(Here, him, NavMesh.AllAreas, way)) || Counts.LastDoor(way) is not { } last
            || Vector3.Distance(last.Before, him) > Hears) return false;

        times = last.Door == door ? times + 1 : 1;
        (door, before) = last;
        if (times > Times)
        {
            // now she counts what is behind it as well
            times = 0;
            mind.State<Counts>().Find();
            return true;
        }
        until = Time.Now + Comes;
        isThere = false;
        return true;
    }

    public override void Begin()
    {
        mind.TakeOver();
        errand.GoTo(before);
    }

    public override void GoOn()
    {
        if (!isThere)
        {
            if (Vector3.Distance(Here, before) > There) return;

            isThere = true;
            legs.removeTarget();
            (until, next) = (Time.Now + Stands, Time.Now + Each / 2);
        }
        var towards = (door.Transform.Position - Here).WithY(0);
        // with each step it would come nearer, and lean on it
        if (Vector3.Angle(mind.Transform.Forward, towards) > Turned) (legs as Striding)?.Face(towards);
        senses.lookAtDirection(towards);
        if (!door.isDoorClosed())
        {
            until = 0;
            mind.State<Counts>().Find();
        }
        else if (Time.Now > next)
        {
            next = Time.Now + Each;
            door.Get<Pushed>()?.Try(Here);
        }
    }

    public override void End()
    {
        mind.LetGo();
        if (until > 0 && Time.Now >= until) mind.State<Counts>().Overlook();
    }

    public override void Forget() => until = 0;
}
