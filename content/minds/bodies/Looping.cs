namespace HollowHunt;

/// <summary>
/// Goes in loops, and takes a measure each time it comes to see him. With each it is faster, and stands for less long. It harms nobody whose size it doesn't
/// have; with the last measure it has that, and comes.
/// </summary>
public sealed class Looping : Trailing
{
    public Loops form;

    /// <summary>Metres that each end goes at once, at a walk.</summary>
    const float Short = .9f;

    /// <summary>Metres that each end goes at once, at a run.</summary>
    const float Long = 1.85f;

    /// <summary>Metres a second at which it runs.</summary>
    const float Runs = 5;

    /// <summary>Its longest chord, as a share of it.</summary>
    const float Stretched = .97f;

    /// <summary>Metres by which an end is lifted that goes.</summary>
    const float Lifts = .1f;

    /// <summary>Metres a second below which it stands up.</summary>
    const float Stands = .3f;

    /// <summary>Seconds in which it stands up.</summary>
    const float Rises = .4f;

    /// <summary>Seconds for which it measures.</summary>
    const float Measures = 1.3f;

    /// <summary>Seconds without seeing him after which the next measure is another time.</summary>
    const float Loses = .8f;

    /// <summary>Seconds for which it measures right before him, where it always takes one.</summary>
    const float Snaps = .4f;

    /// <summary>Metres at which he gets away from one that looks at him.</summary>
    const float Away = 3.2f;

    static readonly Vector2 looks = new(1.2f, 2.4f);

    /// <summary>Seconds from one measure to the next.</summary>
    const float Again = 4;

    /// <summary>Seconds from one measure to the next while he stays in its sight.</summary>
    const float Stays = 9;

    /// <summary>How hard the last measure is felt.</summary>
    const float Tight = 1.6f;

    /// <summary>The share of its pace that it keeps meanwhile, the first time and the last.</summary>
    static readonly Vector2 keeps = new(.02f, .8f);

    /// <summary>By how many times each measure makes it faster.</summary>
    const float Faster = 1.1f;

    /// <summary>Degrees by which its arms go up when it stands.</summary>
    const float Raised = -50;

    /// <summary>Degrees by which its arms go aside with the tape.</summary>
    const float Spread = 62;

    /// <summary>Degrees by which the tape hangs down when it stands.</summary>
    const float Hangs = -84;

    /// <summary>Degrees by which the tape is drawn aside.</summary>
    const float Drawn = 80;

    static readonly Vector3 eyes = new(0, 1.5f, 0);

    /// <summary>How bright a pin gleams that has just been put in.</summary>
    const float Gleams = 9;

    /// <summary>Metres that a pin's gleam reaches.</summary>
    const float Far = 6;

    /// <summary>Seconds in which a pin's gleam fades.</summary>
    const float Fades = 1.2f;

    static readonly string[] sizes = ["Neck!", "Chest!", "Waist!", "Sleeve!", "It fits!"];

    /// <summary>The tape snaps back once for each measure, so that nobody has to count along.</summary>
    static readonly Sound[] spoken = [.. sizes.Select(static (size, i) => new Sound(size, () =>
    {
        const float each = .2f;
        var all = Wave.Silence(.1f);
        for (int snap = 0; snap <= i; snap++)
        {
            var steel = Knocks.Steel.Struck(5200 + 160 * snap, snap + 2, 2);
            all.With(Wave.Noise(.05f, snap + 3).High(1800).Struck(.03f).Normalized(1).With(steel, .7f, .02f), 1, snap * each);
        }
        return all.With(new Speech(205 * (1 + i * .09f), .1f, .8f).Say(size).Normalized(1), .9f, (i + 1) * each + .1f).Loud(-16).Samples;
    }))];

    readonly Light gleam = new() { Color = new(1, .97f, .88f), Intensity = 0, Range = Far };

    float[] behind;
    bool measures, hasLost, met, hasMet;
    float phase, before, reared, sawAt, tookAt = float.NegativeInfinity, until, spread, looksUntil;

    /// <summary>How many measures it has.</summary>
    public int Taken { get; private set; }

    protected override Lengthy Body => form;

    protected override void Begin()
    {
        base.Begin();
        behind = new float[Joints.Length];
        Mind.SparesHidden = MeasureHidden;
        Transform.SceneObject.Add(new SceneObject("Gleam") { Parts = [gleam] });
    }

    protected override void Take()
    {
        Follow();
        Look();
        float speed = Mind.Get<Body>().Velocity.WithY(0).Length(), stride = float.Lerp(Short, Long, MathF.Min(speed / Runs, 1));
        bool measures = Time.Now < until;
        reared = Maths.MoveTowards(reared, measures || speed < Stands ? 1 : 0, Time.FrameTime / Rises);
        spread = Maths.MoveTowards(spread, measures ? 1 : 0, Time.FrameTime / (Rises / 2));

        float last = phase;
        phase = (phase + (Gone - before) / stride) % 1;
        before = Gone;
        if (phase < last || phase >= .5f && last < .5f) Get<SoundSource>().PlayOnce(Mind.creature.Tread);
        // first its end comes, then its front goes
        float near = stride * (MathF.Min(phase, 1 - phase) - .25f), chord = Lengths.Sum() * Stretched - 2 * stride * MathF.Min(phase, 1 - phase);
        float lift = Lifts * MathF.Abs(MathF.Sin(phase * MathF.Tau));
        form.Lie(Lengths, near * (1 - reared), chord, Maths.SmoothStep(reared), phase < .5f ? new(0, lift) : new(lift, 0), Joints, behind, At);
        Lay(i => behind[i]);
        Show();
    }

    /// <summary>What it has in its hands, and how many pins are in its back.</summary>
    void Show()
    {
        for (int i = 0; i < 2; i++)
        {
            int side = i == 0 ? 1 : -1;
            Animator.GetBone(form.Arms[i]).LocalRotation = Quaternion.Euler(Raised * reared, 0, -side * Spread * spread);
            Animator.GetBone(form.Tape[i]).LocalRotation = Quaternion.Euler(Hangs * reared * (1 - spread), side * Drawn * spread, 0);
        }
        gleam.Intensity = MathF.Max(0, gleam.Intensity - Gleams / Fades * Time.FrameTime);
        if (gleam.Intensity > 0) gleam.Transform.Position = Animator.GetBone(form.Pins[Taken - 1]).Position + Vector3.UnitY * .3f;
        for (int i = 0; i < form.Pins.Length; i++)
        {
            var pin = Animator.GetBone(form.Pins[i]);
            pin.LocalPosition = pin.LocalPosition with { Y = i < Taken ? Loops.Out : 0 };
            pin.LocalRotation = Quaternion.Euler(i < Taken ? 0 : Loops.Lies, 0, 0);
        }
    }

    void Look()
    {
        bool hasHim = Taken == form.Pins.Length;
        // what touches him before that only wants to know how large he is
        Mind.Withholds = !hasHim;
        Mind.Share = Time.Now < until ? float.Lerp(keeps.X, keeps.Y, (float)Taken / form.Pins.Length) : 1;
        if (!Mind.IsSentOut || hasHim || Mind.IsInEarnest || Mind.Prey is not { } prey)
        {
            (measures, until) = (false, 0);
            return;
        }

        bool sees = Sees(prey), meets = Mind.Now is Teases;
        hasMet &= meets;
        if (meets && !met) looksUntil = Time.Now + Chance.Range(looks);
        met = meets;
        if (sees) sawAt = Time.Now;
        else if (Time.Now > sawAt + Loses) hasLost = true;
        if (measures)
        {
            // whoever is gone before the tape is round him has no size yet
            if (!sees) (measures, until) = (false, 0);
            else if (Time.Now > until) NoteDown(prey);
        }
        // the last one has to mean what it says
        else if (sees && !Mind.HasLostTrack && !(Taken == form.Pins.Length - 1 && Mind.Mercy.IsDazed)
            && (meets ? !hasMet && (Time.Now > looksUntil || Mind.Distance > Away) : Time.Now > tookAt + (hasLost ? Again : Stays)))
        {
            (measures, hasMet) = (true, meets);
            until = Time.Now + (meets ? Snaps : Measures);
            Get<SoundSource>().PlayOnce(Mind.creature.Feels);
        }
    }

    /// <summary>It knocks three times, at exactly his height.</summary>
    /// <returns>Whether it doesn't have his size yet.</returns>
    bool MeasureHidden()
    {
        if (Taken == form.Pins.Length || Mind.IsInEarnest || Mind.Prey is not { } prey) return false;

        Mind.Announce(Hinges.Knock);
        NoteDown(prey);
        return Taken < form.Pins.Length;
    }

    void NoteDown(playerController prey)
    {
        measures = hasLost = false;
        tookAt = Time.Now;
        Mind.Announce(spoken[Taken++]);
        gleam.Intensity = Gleams;
        Mind.Haste *= Faster;
        // each time it is drawn tighter
        prey.headBobManager?.setExternalShakeStateByName("Fall", Tight * Taken / form.Pins.Length);
        if (Taken < form.Pins.Length)
        {
            // that is all it wants for now
            if (Mind.Now is Teases) Mind.GoOff();
            return;
        }

        Mind.KnowsHim = true;
        Mind.Withholds = false;
        Mind.Provoke();
        Mind.State<Counts>().Know();
    }

    bool Sees(playerController prey)
    {
        var way = prey.Transform.Position - Walker.Position;
        return prey.isCharacterVisibleToAI() && way.Length() < Mind.Temper.Sight && Vector3.Angle(Walker.Forward, way.WithY(0)) < Mind.Temper.View / 2
            && !Physics.Line(Walker.Position + eyes, prey.Transform.Position + eyes, GameLayers.Opaque, triggers: false);
    }
}
