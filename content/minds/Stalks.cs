namespace HollowHunt;

/// <summary>Comes after somebody whom it doesn't see.</summary>
public sealed class Stalks : MindState
{
    /// <summary>Metres from its goal from which on it hurries, and within which it creeps.</summary>
    const float Hurries = 50, Creeps = 20;

    /// <summary>Seconds after which it knows again where he is: so it comes after him, and rarely from ahead.</summary>
    const float News = 6;

    /// <summary>Metres by which its news is wrong at first: then it goes through the rooms there.</summary>
    const float Vague = 26, Sure = 2.5f;

    /// <summary>Minutes of a hunt after which one whose idea is vague by temper knows it exactly.</summary>
    const float Clears = 2;

    float newsAt;

    public override bool IsDue => mind.IsSentOut && mind.Prey != null;

    public override float Pace =>
        MathF.Min(mind.FastestPace, legs.getCurrentTarget() is { } goal
            ? float.Lerp(Temper.Prowl, 1, Maths.Share(Creeps, Hurries, Vector3.Distance(goal.Position, Here))) : Temper.Prowl);

    public override void GoOn()
    {
        senses.resetRayCastPositionLocalRotation();
        if (Time.Now < newsAt && !errand.HasArrived) return;

        newsAt = Time.Now + News;
        var prey = mind.Prey.Transform.Position;
        if (MathF.Max(Vague * (1 - mind.Awake), Temper.Vague * (1 - mind.Minutes / Clears)) is > Sure and var around) errand.GoThroughRooms(prey, around);
        else errand.GoTo(prey);
    }
}
