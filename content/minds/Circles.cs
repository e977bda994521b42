namespace HollowHunt;

/// <summary>While a hunt begins it harms nobody who lets it come close: it looks at him, cocks its head, and goes round him to look again.</summary>
/// <remarks>So does one that has still to find out whether he keeps to its rule. Whoever breaks that here has it start up.</remarks>
public sealed class Circles : MindState
{
    /// <summary>Metres before him at which it stops, and that it keeps on its way; and from another of them.</summary>
    const float Before = 2.6f, Keeps = 2.3f, Between = 1.3f;

    /// <summary>Seconds for which it looks from one side, and after which it cocks its head.</summary>
    static readonly Vector2 looks = new(1.3f, 2.8f), cocks = new(.35f, .9f);

    /// <summary>Degrees to which it does so, and by which it goes round him; seconds that this may take.</summary>
    static readonly Vector2 tilts = new(14, 30), rounds = new(45, 130);
    const float Longest = 4;

    /// <summary>Degrees round him to where its next step leads, and metres within which it has come too near for one.</summary>
    const float Step = 40, TooNear = 1.7f;

    float side = 1, tilt, cocksAt, looksUntil, goesUntil, left;
    Vector3 from;
    bool keeps;

    bool Goes => Time.Now < goesUntil;

    public override bool IsDue => mind.Player != null && (mind.Distance < Before || mind.Now == this && Goes && mind.Distance < Before * 1.5f)
        && (senses.isOnSpotted() ? mind.State<Stares>().IsDazed || mind.Withholds : mind.Withholds && !mind.HasLostTrack && IsBeforeHim);

    bool IsBeforeHim => mind.Prey?.isCharacterVisibleToAI() == true && mind.IsClearTo(mind.Player);

    public override float Pace => Goes ? .5f : Pursuit.OnTheSpot;
    public override bool IsHushed => true;
    public override float Cocks => !Goes && Time.Now > cocksAt ? tilt : 0;

    Vector3 FromHim => (Here - mind.Player.Transform.Position).WithY(0).Normalized;

    public override void Begin()
    {
        keeps = false;
        mind.State<Stares>().Wonder();
        Look();
    }

    public override void GoOn()
    {
        bool kept = keeps;
        keeps = mind.Prey is { } prey && !mind.Notices(prey.SceneObject);
        if (kept && !keeps) mind.Provoke();
        if (!Goes)
        {
            if (!senses.isOnSpotted())
            {
                (legs as Striding)?.Face(-FromHim);
                senses.lookAtDirection(-FromHim);
            }
            if (Time.Now < looksUntil) return;

            // to the side where there is room
            if (!IsFree(Next())) side = -side;
            from = FromHim;
            left = Chance.Range(rounds);
            goesUntil = Time.Now + Longest;
        }
        left -= MathF.Abs(Vector3.SignedAngle(from, FromHim, Vector3.UnitY));
        from = FromHim;
        var next = Next();
        // between walls there is only one way
        if (mind.Distance < TooNear && !IsFree(next)) next = mind.Player.Transform.Position + FromHim * Keeps;
        if (left > 0 && IsFree(next)) errand.GoTo(next);
        else Look();
    }

    public override void End()
    {
        goesUntil = 0;
        errand.LeaveToEyes();
    }

    void Look()
    {
        goesUntil = 0;
        (looksUntil, cocksAt) = (Time.Now + Chance.Range(looks), Time.Now + Chance.Range(cocks));
        tilt = Chance.Range(tilts) * (tilt > 0 ? -1 : 1);
        if (senses.isOnSpotted()) errand.LeaveToEyes();
        else legs.removeTarget();
    }

    Vector3 Next() => mind.Player.Transform.Position + Quaternion.About(Vector3.UnitY, Step * side) * FromHim * Keeps;

    bool IsFree(Vector3 place) => !NavMesh.Raycast(Here, place, NavMesh.AllAreas, out _)
        && !Prompter.Hunters.Any(other => other != mind && Vector3.Distance(other.Transform.Position, place) < Between);
}
