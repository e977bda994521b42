namespace HollowHunt;

/// <summary>Brings a body that is seen into its <see cref="Form"/>, but while its face is shown.</summary>
public abstract class Bearing : Behaviour
{
    public Guise guise;

    /// <summary>Metres that nobody goes in one frame.</summary>
    const float Leap = 1.5f;

    Collider passes;
    Vector3 was;

    /// <summary>It has been put elsewhere in this frame, and nothing of it comes after.</summary>
    protected bool WasPut { get; private set; }

    protected Animator Animator { get; private set; }
    protected Mind Mind { get; private set; }

    /// <summary>The one that walks in its place.</summary>
    protected Transform Walker => guise.Transform;

    /// <summary>Whoever runs into the unseen one is touched by it; else <see cref="Touches"/> says who is.</summary>
    public virtual bool IsSolid => true;

    /// <summary>Somebody turns round to it, and is to see its face.</summary>
    protected bool IsFaced => Mind.Now is Seizes;

    /// <summary>Metres to somebody whom it means to see it.</summary>
    const float Before = 2.6f;

    /// <summary>Metres a second at which it goes at the most while it stands before him.</summary>
    const float Stands = .8f;

    /// <summary>It stands before his eyes.</summary>
    protected bool IsBeforeHim => IsFaced || Mind.Now is not Tracks && Mind.Distance < Before && Mind.IsFaced && Walker.Get<Body>().Velocity.Length() < Stands;

    /// <summary>Shares in a second by which its face turns to his eyes.</summary>
    const float Quick = 4;

    /// <summary>Degrees by which its head turns at the most.</summary>
    const float Most = 80;

    readonly Dictionary<Transform, (Quaternion Before, Quaternion Now)> turns = [];
    float raised;

    /// <summary>How far it has raised its face to him, from 0 to 1.</summary>
    protected float Meets => Maths.SmoothStep(raised);

    /// <summary>Its face turns to his eyes.</summary>
    protected void LookUp()
    {
        if (raised == 0 || Mind.Player?.Get<usingDevicesSystem>()?.mainCamera is not { } eyes) return;

        var face = Mind.creature.Face;
        var head = Animator.GetBone(face.Bone);
        Turn(face.Bone.ToString(), before =>
        {
            head.LocalRotation = before;
            var looks = head.Rotation * Quaternion.Euler(face.Turn) * Vector3.UnitZ;
            var wanted = (eyes.Transform.Position - head.ToWorldPoint(face.Middle)).Normalized;
            float most = MathF.Min(1, Most / MathF.Max(Vector3.Angle(looks, wanted), 1));
            head.Rotation = Quaternion.Slerp(Quaternion.Identity, Quaternion.Between(looks, wanted), Meets * most) * head.Rotation;
            return head.LocalRotation;
        });
    }

    /// <summary>Turns a bone on from where its clip has it, also if that leaves it as it was.</summary>
    protected void Turn(string name, Func<Quaternion, Quaternion> turn)
    {
        var bone = Animator.GetBone(name);
        var before = turns.TryGetValue(bone, out var last) && bone.LocalRotation == last.Now ? last.Before : bone.LocalRotation;
        bone.LocalRotation = turn(before);
        turns[bone] = (before, bone.LocalRotation);
    }

    public static void Give(Guise guise)
    {
        foreach (var body in guise.bodies)
            if (Of(guise.creature.Beast.Form) is { } bearing)
            {
                bearing.guise = guise;
                body.SceneObject.Add(bearing);
            }
    }

    static Bearing Of(Form form) => form switch
    {
        Ripples ripples => new Rippling { form = ripples },
        Loops loops => new Looping { form = loops },
        Folds folds => new Folding { form = folds },
        Exposures pictures => new Exposing { form = pictures },
        Flutters wings => new Fluttering { form = wings },
        Seeps stain => new Seeping { form = stain },
        Tied rope => new ByTurns { form = rope },
        Spans line => new Spanning { form = line },
        Ticks beat => new Ticking { form = beat },
        Heaps hair => new Heaping { form = hair },
        Shines => new Shining(),
        Raises head => new Raising { form = head },
        Cartwheels legs => new Wheeling { form = legs },
        Stretches neck => new Stretching { form = neck },
        _ => null,
    };

    protected override void OnStart()
    {
        (Animator, Mind) = (Get<Animator>(), guise.Get<Mind>());
        Begin();
    }

    protected override void OnAfterFrame()
    {
        if (guise.IsShown) return;

        WasPut = Vector3.Distance(was, Walker.Position) > Leap;
        was = Walker.Position;
        raised = Maths.MoveTowards(raised, IsBeforeHim ? 1 : 0, Time.FrameTime * Quick);
        Take();
        if (IsSolid || Mind.Player is not { } player) return;

        if (passes != player.capsule)
        {
            passes = player.capsule;
            Physics.Ignore(guise.Get<playerController>().capsule, passes);
        }
        // whoever treads on it has been found
        Mind.IsTouched = Mind.Prey == player && Touches(player);
        if (Mind.IsTouched) Mind.Mercy.Take(player, Taken.Touched);
    }

    protected virtual void Begin() { }

    /// <summary>In each frame, after its clips.</summary>
    protected abstract void Take();

    public virtual bool Touches(playerController somebody) => false;

    /// <summary>Whoever walks into it is in its hands at once; one may do something else with him first.</summary>
    public virtual bool Catches(playerController somebody) => Touches(somebody);

    /// <summary>He is below all that hangs, or above all that stands.</summary>
    public virtual bool LetsPass(playerController somebody) => false;
}
