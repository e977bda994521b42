namespace HollowHunt;

/// <summary>Goes in loops, and takes a measure each time it comes to see him. With each it is faster, and with the last one it has his size.</summary>
public sealed class Looping : Trailing
{
    public Loops form;

    /// <summary>Metres that each end goes at once, at a walk and at a run, metres a second at which it runs, and its longest chord as a share of it.</summary>
    const float Short = .9f, Long = 1.85f, Runs = 5, Stretched = .97f;

    /// <summary>Metres by which an end is lifted that goes.</summary>
    const float Lifts = .1f;

    /// <summary>Metres a second below which it stands up, and in how many seconds.</summary>
    const float Stands = .3f, Rises = .4f;

    /// <summary>Seconds for which it measures, the share of its pace that it keeps, and seconds without seeing him after which that is another time.</summary>
    const float Measures = 1.3f, Keeps = .02f, Again = 4;

    /// <summary>By how many times each measure makes it faster.</summary>
    const float Faster = 1.1f;

    /// <summary>Degrees by which its arms go up when it stands, and aside with the tape, which hangs down until then.</summary>
    const float Raised = -50, Spread = 62, Hangs = -84, Drawn = 80;

    static readonly Vector3 eyes = new(0, 1.5f, 0);

    static readonly string[] sizes = ["Neck!", "Chest!", "Waist!", "Sleeve!", "It fits!"];
    static readonly Sound[] spoken = [.. sizes.Select(static (size, i) => new Speech(205 * (1 + i * .06f), .1f, .8f).Of(size))];

    float[] behind;
    bool measures;
    float phase, before, reared, sawAt = float.NegativeInfinity, until, spread;

    /// <summary>How many measures it has.</summary>
    public int Taken { get; private set; }

    protected override Lengthy Body => form;

    protected override void Begin()
    {
        base.Begin();
        behind = new float[Joints.Length];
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
        for (int i = 0; i < form.Pins.Length; i++)
        {
            var pin = Animator.GetBone(form.Pins[i]);
            pin.LocalPosition = pin.LocalPosition with { Y = i < Taken ? Loops.Out : Loops.In };
        }
    }

    void Look()
    {
        Mind.Share = Time.Now < until ? Keeps : 1;
        if (!Mind.IsSentOut || Mind.Prey is not { } prey) return;
        bool sees = Sees(prey);
        if (Mind.IsInEarnest) (measures, until) = (false, 0);
        if (measures)
        {
            // whoever is gone before the tape is round him has no size yet
            if (!sees) (measures, until) = (false, 0);
            else if (Time.Now > until) NoteDown();
        }
        else if (sees && !Mind.IsInEarnest && Time.Now > sawAt + Again && Taken < form.Pins.Length)
        {
            measures = true;
            until = Time.Now + Measures;
            Get<SoundSource>().PlayOnce(Mind.creature.Feels);
        }
        if (sees) sawAt = Time.Now;
    }

    void NoteDown()
    {
        measures = false;
        Get<SoundSource>().PlayOnce(spoken[Taken++]);
        Mind.Haste *= Faster;
        Mind.KnowsHim = Taken == form.Pins.Length;
    }

    bool Sees(playerController prey)
    {
        var way = prey.Transform.Position - Walker.Position;
        return prey.isCharacterVisibleToAI() && way.Length() < Mind.Temper.Sight && Vector3.Angle(Walker.Forward, way.WithY(0)) < Mind.Temper.View / 2
            && !Physics.Line(Walker.Position + eyes, prey.Transform.Position + eyes, GameLayers.Opaque, triggers: false);
    }
}
