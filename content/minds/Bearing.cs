namespace HollowHunt;

/// <summary>Brings a body that is seen into its <see cref="Form"/>, but while its face is shown.</summary>
public abstract class Bearing : Behaviour
{
    public Guise guise;

    Collider passes;

    protected Animator Animator { get; private set; }
    protected Mind Mind { get; private set; }

    /// <summary>The one that walks in its place.</summary>
    protected Transform Walker => guise.Transform;

    /// <summary>Whoever runs into the unseen one is touched by it; else <see cref="Touches"/> says who is.</summary>
    protected virtual bool IsSolid => true;

    /// <summary>Somebody turns round to it, and is to see its face.</summary>
    protected bool IsFaced => Mind.Now is Seizes;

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

        Take();
        if (IsSolid || Mind.Player is not { } player) return;

        if (passes != player.capsule)
        {
            passes = player.capsule;
            Physics.Ignore(guise.Get<playerController>().capsule, passes);
        }
        // whoever treads on it has been found
        Mind.IsTouched = Mind.Prey == player && Touches(player);
        if (Mind.IsTouched && Walker.SceneObject.Tag == Passers.Hunter) player.Get<JumpScare>()?.Seize(Mind.SceneObject);
    }

    protected virtual void Begin() { }

    /// <summary>In each frame, after its clips.</summary>
    protected abstract void Take();

    protected virtual bool Touches(playerController somebody) => false;
}
