namespace HollowHunt;

/// <summary>Runs from whoever runs at it, and harms nobody until it has thought better of it: each time that is sooner.</summary>
public sealed class Scatters : MindState
{
    /// <summary>Metres from which on it runs from whoever runs at it.</summary>
    const float Near = 9;

    /// <summary>Metres a second at which he has to come.</summary>
    const float AtIt = 3.2f;

    /// <summary>Metres that it runs.</summary>
    const float Away = 7;

    /// <summary>Metres that he has to come: a step in its direction scares nobody.</summary>
    const float Charges = 1;

    /// <summary>Seconds for which it runs less long each time.</summary>
    const float Less = 1;

    /// <summary>Seconds for which it runs at the least.</summary>
    const float Least = 1.5f;

    /// <summary>Seconds until it does so again.</summary>
    const float Again = 3;

    /// <summary>Metres within which he is still among them.</summary>
    const float Among = 3;

    /// <summary>Seconds for which it goes on while he is among them.</summary>
    const float Longer = 2;

    float until, next, charged;
    int times;

    /// <remarks>Nobody is caught among them who has only run after them for too long.</remarks>
    public override bool IsDue => !mind.IsInEarnest && (Time.Now < until || mind.Now == this && mind.Distance < Among && Time.Now < until + Longer);
    public override bool Harms => false;
    /// <summary>Whoever runs at it now has it run.</summary>
    public bool IsAfraid => Time.Now > next && !mind.IsInEarnest;
    /// <summary>He runs at it, and it is about to run.</summary>
    public bool IsCharged => charged > 0 && IsAfraid;

    public override void Notice()
    {
        if (Temper.Scatters == 0) return;

        // he may look over his shoulder meanwhile
        float comes = mind.IsSentOut && mind.Distance < Near && mind.Prey is { } prey && (mind.IsFaced || charged > 0) ? -mind.See(prey.SceneObject).Away : 0;
        charged = comes > AtIt ? charged + comes * Time.FrameTime : 0;
        if (charged < Charges || !IsAfraid) return;

        until = Time.Now + MathF.Max(Temper.Scatters - Less * times++, Least);
        next = until + Again;
    }

    public override void Begin()
    {
        mind.Tire();
        Run();
    }

    public override void GoOn()
    {
        if (errand.HasArrived) Run();
    }

    public override void End()
    {
        // it comes again from somewhere else
        mind.GoOff();
    }

    void Run()
    {
        var away = (Here - mind.Player.Transform.Position).WithY(0).Normalized;
        for (int i = 0; i < 8; i++)
            if (NavMesh.Sample(Here + Quaternion.About(Vector3.UnitY, Chance.Range(-70, 70)) * away * Away, 2, NavMesh.AllAreas, out var ground))
            {
                errand.GoTo(ground.Position);
                return;
            }
    }
}
