namespace HollowHunt;

/// <summary>
/// It has come to somebody before it is time: it bends over him, looks at him from one side, jerks at him, and goes off into the dark. Then it comes from
/// somewhere else.
/// </summary>
/// <remarks>So does one that has still to find out whether he keeps to its rule. Whoever breaks that before its face has it start up.</remarks>
public sealed class Teases : MindState
{
    /// <summary>Metres before him at which it begins, and at which he has run away from it.</summary>
    const float Before = 2.6f, Lost = 4.2f;

    /// <summary>Seconds for which it looks at him from ahead, goes to one side, and looks from there; then it jerks at him.</summary>
    const float Looks = 1.1f, Steps = 1, Again = .8f, Jerks = .6f;

    /// <summary>Degrees by which it goes round him for that, and to which it cocks its head.</summary>
    static readonly Vector2 aside = new(40, 75), tilts = new(16, 30);

    /// <summary>Degrees by which it looks past him until it turns.</summary>
    const float Turned = 12;

    /// <summary>Seconds for which he has to break its rule.</summary>
    const float Doubts = .4f;

    float since, broken, side, tilt;
    Vector3 place;
    bool keeps, hasJerked;

    float Passed => Time.Now - since;

    public override bool IsDue => mind.Player != null && !mind.GoesOff && (mind.Now == this ? mind.Distance < Lost && mind.Prey != null
        : mind.Distance < Before && (senses.isOnSpotted() ? mind.State<Stares>().IsDazed || mind.Withholds
            : mind.Withholds && !mind.HasLostTrack && IsBeforeHim));

    bool IsBeforeHim => mind.Prey?.isCharacterVisibleToAI() == true && mind.IsClearTo(mind.Player);

    public override float Pace => Passed is > Looks and < Looks + Steps || Passed < Looks && mind.Distance > Temper.Bends ? .5f : Pursuit.OnTheSpot;
    public override bool IsHushed => true;
    public override float Cocks => Passed > Looks / 3 ? tilt : 0;

    Vector3 FromHim => (Here - mind.Player.Transform.Position).WithY(0).Normalized;

    public override void Begin()
    {
        (since, broken) = (Time.Now, 0);
        keeps = hasJerked = false;
        side = Chance.Range(aside) * (Chance.Share < .5f ? -1 : 1);
        tilt = Chance.Range(tilts) * (Chance.Share < .5f ? -1 : 1);
        // to where there is room
        if (!IsFree(At(side))) side = -side;
        place = At(0);
        errand.GoTo(place);
        Sounds.PlayAt(mind.creature.Feels, Here + Vector3.UnitY, group: SoundGroup.Danger);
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
        if (Passed > Looks && place != default)
        {
            if (IsFree(At(side))) errand.GoTo(At(side));
            place = default;
        }
        if (Passed < Looks + Steps + Again) return;

        if (!hasJerked)
        {
            hasJerked = true;
            mind.Get<playerActionSystem>().activateCustomAction(Actions.Strike);
        }
        if (Passed > Looks + Steps + Again + Jerks) mind.GoOff();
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
        errand.LeaveToEyes();
        if (mind.Distance < Lost || mind.IsInEarnest || mind.State<Rears>().IsDue) return;

        // whoever runs away from it is left in peace as well, if its card doesn't forbid that
        if (broken > 0) mind.Provoke();
        else mind.GoOff();
    }

    Vector3 At(float degrees) => mind.Player.Transform.Position + Quaternion.About(Vector3.UnitY, degrees) * FromHim * Temper.Bends;

    bool IsFree(Vector3 place) => !NavMesh.Raycast(Here, place, NavMesh.AllAreas, out _);
}
