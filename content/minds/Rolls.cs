namespace HollowHunt;

/// <summary>Aims, and then goes straight on, past whoever steps aside; behind him it has to stand until it can turn.</summary>
public sealed class Rolls : MindState
{
    /// <summary>Metres from which it does so, and that it goes on beyond him.</summary>
    const float Near = 4, Far = 12, Beyond = 6;

    /// <summary>Seconds for which it aims, can't turn afterwards, and does without this then.</summary>
    const float Aims = .9f, Stands = 3, Again = 6;

    Vector3 end;
    float since, stops, next;

    /// <summary>It throws itself at whoever stands before it now.</summary>
    public bool IsReady => Time.Now > next && mind.State<Stares>().MayKill;

    bool IsAiming => Time.Now < since + Aims;

    public override bool IsDue => Time.Now < stops;
    public override float Pace => IsAiming || HasArrived ? Pursuit.OnTheSpot : Temper.Rolls;

    bool HasArrived => Vector3.Distance(Here, end) < 1 || errand.HasArrived && Time.Now > since + Aims + .5f;

    public override void Notice()
    {
        if (Temper.Rolls == 0 || IsDue || Time.Now < next || mind.Now is not Comes || mind.SceneObject.Tag != Passers.Hunter
            || mind.Distance is < Near or > Far || Temper.Arm > 0 && !mind.IsFaced || mind.Prey is not { } prey) return;

        var way = (prey.Transform.Position - Here).WithY(0);
        var goal = Here + way + way.Normalized * Beyond;
        // only where nothing is in between
        if (NavMesh.Raycast(Here, prey.Transform.Position, NavMesh.AllAreas, out _)) return;

        end = NavMesh.Raycast(Here, goal, NavMesh.AllAreas, out var wall) ? wall.Position : goal;
        since = Time.Now;
        stops = since + Aims + Vector3.Distance(Here, end) / 6 + Stands;
    }

    public override void Begin() => errand.GoTo(end);

    public override void GoOn()
    {
        // its eyes would lead it after him
        if (!HasArrived && !errand.IsLedByIt) errand.GoTo(end);
        if (HasArrived && !IsAiming) stops = MathF.Min(stops, Time.Now + Stands);
    }

    public override void End()
    {
        next = Time.Now + Again;
        errand.LeaveToEyes();
        // whoever is behind it now has let it come
        if (mind.Prey is { } prey && Vector3.Dot(prey.Transform.Position - Here, mind.Transform.Forward) < 0) mind.BelieveGone();
    }
}
