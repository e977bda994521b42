namespace HollowHunt;

/// <summary>Aims, and then goes straight on, past whoever steps aside; behind him it has to stand until it can turn.</summary>
public sealed class Rolls : MindState
{
    /// <summary>Metres within which there is no room to throw itself at him.</summary>
    const float Near = 2.8f;

    /// <summary>Metres from which on he is too far away for that.</summary>
    const float Far = 13;

    /// <summary>Metres that it rolls on beyond him.</summary>
    const float Beyond = 14;

    /// <summary>Seconds for which it aims.</summary>
    const float Aims = .9f;

    /// <summary>Seconds for which it can't turn after it has rolled.</summary>
    const float Stands = 3;

    /// <summary>Seconds until it may roll again.</summary>
    const float Again = 1.5f;

    /// <summary>Metres within which it has to pass somebody who let it come.</summary>
    const float Passes = 4;

    /// <summary>Degrees from straight ahead at which he is aside then.</summary>
    const float Aside = 40;

    /// <summary>Metres a second at which somebody gets away: it runs after him instead.</summary>
    const float Flees = 1.5f;

    Vector3 end;
    float since, stops, next, passed;

    /// <summary>It stands where that has led it.</summary>
    public bool HasPassed { get; private set; }

    /// <summary>It throws itself at whoever lets it come now.</summary>
    public bool IsReady => Time.Now > next && !mind.IsInEarnest && !mind.Mercy.IsDazed;

    bool IsAiming => Time.Now < since + Aims;

    public override bool IsDue => Time.Now < stops;
    public override float Pace => IsAiming || HasPassed ? Pursuit.OnTheSpot : Temper.Rolls;

    public override void Notice()
    {
        if (Temper.Rolls == 0 || IsDue || !IsReady || mind.Now is not Comes || mind.Distance is < Near or > Far
            || !mind.IsFaced || mind.Prey is not { } prey || mind.See(prey.SceneObject).Away > Flees) return;

        var way = (prey.Transform.Position - Here).WithY(0);
        var goal = Here + way + way.Normalized * Beyond;
        // only where nothing is in between
        if (NavMesh.Raycast(Here, prey.Transform.Position, NavMesh.AllAreas, out _)) return;

        end = NavMesh.Raycast(Here, goal, NavMesh.AllAreas, out var wall) ? wall.Position : goal;
        since = Time.Now;
        stops = since + Aims + Vector3.Distance(Here, end) / 6 + Stands;
        (HasPassed, passed) = (false, float.PositiveInfinity);
    }

    public override void Begin()
    {
        mind.Get<playerActionSystem>().activateCustomAction(Actions.Strike);
        errand.GoTo(end);
    }

    public override void GoOn()
    {
        if (HasPassed || IsAiming) return;

        passed = MathF.Min(passed, mind.Distance);
        if (Vector3.Distance(Here, end) < 1 || errand.HasArrived && Time.Now > since + Aims + .5f) Stop();
        // its eyes would lead it after him
        else if (!errand.IsLedByIt) errand.GoTo(end);
    }

    /// <summary>Whoever has let it come and isn't before it any more is gone.</summary>
    void Stop()
    {
        HasPassed = true;
        stops = Time.Now + Stands;
        if (passed < Passes && mind.Prey is { } prey
            && Vector3.Angle(mind.Transform.Forward, (prey.Transform.Position - Here).WithY(0)) > Aside)
        {
            mind.BelieveGone();
            // it would have to turn for that
            mind.IsBlind = true;
        }
    }

    public override void End()
    {
        next = Time.Now + Again;
        mind.IsBlind = false;
        errand.LeaveToEyes();
    }
}
