namespace HollowHunt;

/// <summary>One thing that somebody does who looks for somebody.</summary>
/// <remarks>Its numbers stand at its top; those in which one monster differs from the next stand in its <see cref="Temper"/>.</remarks>
public abstract class MindState
{
    protected Mind mind;
    protected findObjectivesSystem senses;
    protected AINavMesh legs;
    protected Errand errand;

    protected Temper Temper => mind.Temper;
    protected Vector3 Here => mind.Transform.Position;

    public void BelongTo(Mind owner)
    {
        mind = owner;
        senses = owner.Senses;
        legs = owner.Senses.AINavMeshManager;
        errand = owner.Errand;
    }

    /// <summary>There is a reason for it now.</summary>
    public abstract bool IsDue { get; }

    /// <summary>As "tell" says it.</summary>
    public override string ToString() => GetType().Name.ToLowerInvariant();

    /// <summary>.5 is its walk, 1 its chase.</summary>
    public virtual float Pace => 1;

    /// <summary>It has come to rest: now only its eyes move.</summary>
    public virtual bool IsStill => false;

    /// <summary>Its anger doesn't drive it.</summary>
    public virtual bool IsCalm => false;

    /// <summary>It only looks, though it has found somebody: nobody runs, and nothing is heard but its breath.</summary>
    public virtual bool IsHushed => false;

    /// <summary>Whoever it touches meanwhile may die of that.</summary>
    public virtual bool Harms => true;

    /// <summary>Degrees by which it lays its head on one side.</summary>
    public virtual float Cocks => 0;

    /// <summary>It does so for effect, and could come instead.</summary>
    public virtual bool IsPlay => false;

    /// <summary>In every frame, whatever it does: what must not escape it.</summary>
    public virtual void Notice() { }

    public virtual void Begin() { }
    /// <summary>In every frame while it does this.</summary>
    public virtual void GoOn() { }
    public virtual void End() { }

    /// <summary>It has found somebody: what it meant to do before doesn't matter any more.</summary>
    public virtual void Forget() { }
}
