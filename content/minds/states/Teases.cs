namespace HollowHunt;

/// <summary>
/// It has come to somebody before it is time: it looks at him, goes round him or darts at him, and goes off into the dark. Then it comes from somewhere else.
/// </summary>
/// <remarks>
/// Its page says in which ways, and it never does the same twice running. So does one that has still to find out whether he keeps to its rule. Whoever breaks
/// that before its face has it start up.
/// </remarks>
public sealed class Teases : MindState
{
    /// <summary>Metres at which he has run away from it.</summary>
    const float Lost = 4.2f;

    /// <summary>Seconds for which it goes to a place at the most.</summary>
    const float Takes = 1.6f;

    /// <summary>Metres from a place at which it has arrived there.</summary>
    const float There = .15f;

    /// <summary>Metres from a place at which it has gone by there.</summary>
    const float By = .5f;

    /// <summary>Metres before its goal at which it comes to rest.</summary>
    const float Short = .6f;

    /// <summary>Seconds for which a gesture lasts at least.</summary>
    const float Jerks = .5f;

    /// <summary>Seconds that it takes to find out whether he keeps to its rule.</summary>
    static readonly Vector2 finds = new(2.9f, 4);

    /// <summary>Degrees to which it cocks its head, and by which it looks past him until it turns.</summary>
    static readonly Vector2 tilts = new(8, 30);
    const float Turned = 12;

    /// <summary>Seconds for which he has to break its rule.</summary>
    const float Doubts = .4f;

    Visit visit;
    int deed;
    float since, until, knows, broken, side, tilt;
    Vector3 place;
    bool keeps, isThere, hasEnded;

    /// <summary>What it does when it comes to him next.</summary>
    Visit Next => visit ??= Chance.Pick(Temper.Visits);
    Visit.Deed Deed => visit.Deeds[deed];

    public override bool IsDue => mind.Player != null && !mind.GoesOff && (mind.Now == this ? mind.Distance < Lost && mind.Prey != null
        : mind.Distance < Next.From && (senses.isOnSpotted() ? mind.Mercy.IsDazed || mind.Withholds
            : mind.Withholds && !mind.HasLostTrack && IsBeforeHim));

    bool IsBeforeHim => mind.Prey?.isCharacterVisibleToAI() == true && mind.IsClearTo(mind.Player);

    public override float Pace => isThere ? Pursuit.OnTheSpot : Deed.Pace;
    public override bool IsHushed => true;
    public override bool Harms => false;
    public override float Cocks => isThere ? tilt : 0;

    Vector3 FromHim => (Here - mind.Player.Transform.Position).WithY(0).Normalized;

    public override void Begin()
    {
        (broken, keeps) = (0, false);
        knows = Time.Now + Chance.Range(finds);
        side = Chance.Share < .5f ? -1 : 1;
        Do(0);
        Sounds.PlayAt(mind.creature.Feels, Here + Vector3.UnitY, group: SoundGroup.Danger);
    }

    void Do(int next)
    {
        (deed, since) = (next, Time.Now);
        isThere = hasEnded = false;
        tilt = Chance.Range(tilts) * (Chance.Share < .5f ? -1 : 1);
        float aside = Chance.Range(Deed.Aside);
        // to where there is room
        if (!IsFree(At(side * aside))) side = -side;
        place = IsFree(At(side * aside)) ? At(side * aside) : Here;
        errand.GoTo(place + (place - Here).WithY(0).Normalized * Short);
    }

    public override void GoOn()
    {
        // with each step it would come nearer
        if (Vector3.Angle(mind.Transform.Forward, -FromHim) > Turned) (legs as Striding)?.Face(-FromHim);
        senses.lookAtDirection(-FromHim);
        if (IsProvoked())
        {
            mind.Provoke();
            return;
        }
        if (!isThere)
        {
            bool stays = Deed.Stays.Y > 0;
            isThere = Time.Now > since + Takes || Vector3.Distance(Here, place) < (stays ? There : By)
                || Deed.Aside == default && mind.Distance < Temper.Bends + Deed.Off;
            if (!isThere) return;

            until = Time.Now + Chance.Range(Deed.Stays) * Temper.Tarries;
            if (stays) legs.removeTarget();
        }
        if (Time.Now < until) return;

        if (!hasEnded && Deed.Ends != Visit.Gesture.None)
        {
            hasEnded = true;
            until = Time.Now + Jerks;
            mind.Get<playerActionSystem>().activateCustomAction(Deed.Ends == Visit.Gesture.Greets ? Actions.Greet : Actions.Strike);
        }
        else if (deed < visit.Deeds.Length - 1) Do(deed + 1);
        else if (!mind.Get<playerActionSystem>().actionActive && (Time.Now > knows || !mind.Withholds)) mind.GoOff();
    }

    /// <summary>He does what its card forbids, or has just left off doing what it says.</summary>
    bool IsProvoked()
    {
        if (mind.Prey is not { } prey) return false;

        // a step of its own may lose him as well
        bool kept = keeps, minds = mind.Notices(prey.SceneObject);
        keeps = mind.IsBlind;
        // whoever runs to and fro turns round now and then
        broken = MathF.Max(broken + (mind.IsDefiedBy(prey.SceneObject) ? Time.FrameTime : -Time.FrameTime / 2), 0);
        return kept && minds || broken > Doubts;
    }

    public override void End()
    {
        // never the same twice running
        var last = visit;
        visit = Chance.Pick([.. Temper.Visits.Where(other => other != last)]) ?? last;
        errand.LeaveToEyes();
        if (mind.Distance < Lost || mind.IsInEarnest || mind.State<Rears>().IsDue) return;

        // whoever runs away from it is left in peace as well, if its card doesn't forbid that
        if (broken > 0) mind.Provoke();
        else mind.GoOff();
    }

    Vector3 At(float degrees) =>
        mind.Player.Transform.Position + Quaternion.About(Vector3.UnitY, degrees) * FromHim * (Temper.Bends + Deed.Off);

    bool IsFree(Vector3 place) => !NavMesh.Raycast(Here, place, NavMesh.AllAreas, out _);
}
