namespace HollowHunt;

/// <summary>Swings, hops and looks, all on the beat.</summary>
public sealed class Ticking : Bearing
{
    public Ticks form;

    /// <summary>Minutes of a hunt in which its weight slides down.</summary>
    const float Slides = 3.5f;

    /// <summary>Degrees to which it swings.</summary>
    const float Swings = 34;

    /// <summary>The share of a beat for which it is in the air.</summary>
    const float Air = .42f;

    /// <summary>Metres that it gets off the ground in a beat.</summary>
    const float Lift = .3f;

    /// <summary>Metres a second from which on somebody moves, at first.</summary>
    const float Moves = 1.2f;

    /// <summary>Metres a second from which on somebody moves, at last.</summary>
    const float Trembles = .35f;

    /// <summary>Seconds for which it follows somebody who has moved.</summary>
    const float Follows = 5;

    /// <summary>Seconds for which it goes more slowly when it has looked right at him and nothing moved.</summary>
    const float Doubts = 4;

    /// <summary>The share of its pace at which it goes when it has looked right at him and nothing moved.</summary>
    const float Hesitant = .5f;

    /// <summary>Metres to which it looks elsewhere for somebody who hasn't moved: whoever only rests far away hasn't fooled it.</summary>
    const float Fooled = 14;

    /// <summary>The share that each visit leaves of the metres to which it looks for him elsewhere, while he stays where he was.</summary>
    const float Nearer = .58f;

    /// <summary>By how much lower its weight is with each visit to somebody who stays where he was.</summary>
    const float Lower = .2f;

    /// <summary>Seconds in which its rod stands still before somebody who turns round to it.</summary>
    const float Rests = .2f;

    /// <summary>Metres around it in which it takes somebody.</summary>
    const float Within = .62f;

    /// <summary>The share of its swing from which on its eyes open.</summary>
    const float Opens = .88f;

    /// <summary>The share of its swing from which on its eyes are open.</summary>
    const float Open = .97f;

    static readonly Vector3 eyes = new(0, 1.5f, 0);

    Vector3 from, to;
    float passed, knows, doubts, fast, rests;
    int side = 1;

    /// <summary>Seconds to the next beat.</summary>
    public float Until { get; private set; }

    public override bool IsSolid => false;

    protected override void Begin() => from = to = Walker.Position;

    protected override void Take()
    {
        float wanted = Mind.IsSentOut ? MathF.Min(MathF.Max(Mind.Minutes / Slides, Mind.Visits * Lower), 1) : 0;
        fast = Maths.MoveTowards(fast, wanted, Time.FrameTime * Lower);
        float beat = float.Lerp(form.Beat.X, form.Beat.Y, fast);
        rests = Maths.MoveTowards(rests, IsFaced ? 1 : 0, Time.FrameTime / Rests);
        if (!IsFaced) passed += Time.FrameTime / beat;
        else (from, to) = (Walker.Position, Walker.Position);
        if (passed >= 1) Beat(beat);
        Until = (1 - passed) * beat;

        // sets down just as it is heard
        float air = Math.Clamp((passed - 1 + Air) / Air, 0, 1);
        if (air == 0) to = Walker.Position + Walker.Get<Body>().Velocity.WithY(0) * (Air * beat);
        if (WasPut) from = to = Walker.Position;
        float far = MathF.Min(Vector3.Distance(from, to), 1);
        Transform.Position = Vector3.Lerp(from, to, air) + new Vector3(0, Lift * far * MathF.Sin(air * MathF.PI), 0);
        Transform.Rotation *= Quaternion.Euler(far * 14 * MathF.Sin(air * MathF.Tau), 0, 0);

        Animator.GetBone(form.Rod).LocalRotation = Quaternion.Euler(0, 0, side * Swings * (1 - rests) * MathF.Cos(passed * MathF.PI));
        Animator.GetBone(form.Weight).LocalPosition = new(0, float.Lerp(form.High.X, form.High.Y, fast), 0);
        Mind.IsBlind = Time.Now > knows;
        // whoever it has seen is looked at all the time
        float looks = Mind.IsBlind ? Maths.SmoothStep((MathF.Abs(MathF.Cos(passed * MathF.PI)) - Opens) / (Open - Opens)) : 1;
        foreach (string lid in form.Lids) Animator.GetBone(lid).LocalRotation = Quaternion.Euler(Ticks.Shut * (1 - looks), 0, 0);
        Mind.Haste = Mind.IsBlind && Time.Now < doubts ? Hesitant : 1;
    }

    void Beat(float beat)
    {
        passed -= 1;
        side = -side;
        from = to;
        Get<SoundSource>().PlayOnce(Mind.creature.Tread);
        if (Mind.Prey is not { } prey) return;

        Mind.KnowsHim = Mind.Visits > 0;
        if (Mind.Distance > Mind.Temper.Sight
            || Physics.Line(Transform.Position + eyes, prey.Transform.Position + eyes, GameLayers.Opaque, triggers: false)) return;

        if (Mind.See(prey.SceneObject).Speed > float.Lerp(Moves, Trembles, fast))
        {
            knows = Time.Now + MathF.Max(Follows, beat * 1.3f);
            if (Mind.Now is Teases) Mind.Provoke();
            return;
        }

        doubts = Time.Now + Doubts;
        if (!Mind.HasLostTrack && Mind.Distance < Fooled * MathF.Pow(Nearer, Mind.Visits)) Mind.BelieveGone();
    }

    public override bool Touches(playerController somebody)
    {
        var way = somebody.Transform.Position - Transform.Position;
        return MathF.Abs(way.Y) < 1.4f && way.WithY(0).Length() < Within;
    }
}
