namespace HollowHunt;

/// <summary>Somebody lies under something where it doesn't fit: it gets down, reaches in and drags him out.</summary>
public sealed class DragsOut : MindState
{
    /// <summary>Metres to which its arm reaches.</summary>
    const float Reach = 2.2f;

    /// <summary>Metres below which nobody walks.</summary>
    const float Low = 1.8f;

    /// <summary>Seconds that it takes to get down; who crawls on meanwhile gets away.</summary>
    const float GetsDown = 1.3f;

    /// <summary>Metres over the ground at which there has to be a way in.</summary>
    const float Knees = .4f;

    /// <summary>Metres before it to where he dies.</summary>
    const float Before = .6f;

    /// <summary>Metres from there to ground on which somebody can stand.</summary>
    const float Beside = 1;

    static readonly Vector3 knee = new(0, Knees, 0);

    float since;

    /// <summary>He lies where it doesn't fit.</summary>
    public bool IsUnderSomething =>
        mind.Prey is { } prey && Physics.Ray(prey.Transform.Position + knee, Vector3.UnitY, Low - Knees, GameLayers.Ground, triggers: false);

    public override bool IsDue => since > 0;
    public override float Pace => Pursuit.OnTheSpot;

    public override void Notice()
    {
        if (!IsWithinReach()) since = 0;
        else if (since == 0) since = Time.Now;
    }

    bool IsWithinReach() => mind.Distance < Reach && mind.Mercy.Kills && senses.isOnSpotted()
        && mind.Prey is { } prey && prey.isCharacterVisibleToAI()
        && IsUnderSomething
        && !Physics.Line(Here + knee, prey.Transform.Position + knee, GameLayers.Ground, triggers: false);

    public override void Begin()
    {
        mind.Get<Animator>().CrossFade("Kneel", .35f, 0);
        Sounds.PlayAt(mind.creature.Feels, Here + knee, group: SoundGroup.Danger);
    }

    public override void GoOn()
    {
        var prey = mind.Prey;
        senses.lookAtDirection((prey.Transform.Position - Here).WithY(0).Normalized);
        if (Time.Now < since + GetsDown) return;

        since = 0;
        // he dies before it, not in there
        var way = (prey.Transform.Position - Here).WithY(0).Normalized;
        if (NavMesh.Sample(Here + way * Before, Beside, NavMesh.AllAreas, out var ground)) prey.Transform.Position = ground.Position;
        mind.Mercy.Take(prey, Taken.Held);
    }
}
