namespace HollowHunt;

/// <summary>One thing that somebody does in a fight. Its numbers stand at its top.</summary>
public abstract class FightState
{
    protected FightMind mind;
    protected findObjectivesSystem senses;

    protected Skill Skill => mind.skill;
    protected FightHands Hands => mind.hands;
    protected Reading Foe => mind.Foe;
    protected Vector3 Here => mind.Transform.Position;

    public void BelongTo(FightMind owner) => (mind, senses) = (owner, owner.Senses);

    /// <summary>There is a reason for it now.</summary>
    public abstract bool IsDue { get; }

    /// <summary>As "tell" says it.</summary>
    public override string ToString() =>
        string.Concat(GetType().Name.Select(static (letter, i) => i > 0 && char.IsUpper(letter) ? " " + letter : $"{letter}")).ToLowerInvariant();

    /// <summary>The brain of whatever he fights with strikes, covers him and steps meanwhile; else only this does.</summary>
    public virtual bool LetsBrain => false;

    /// <summary>In every frame, whatever he does: what must not escape him.</summary>
    public virtual void Notice() { }

    /// <summary>Something has hit him, in spite of all.</summary>
    public virtual void BeStruck(float damage) { }

    public virtual void Begin() { }
    /// <summary>In every frame while he does this.</summary>
    public virtual void GoOn() { }
    public virtual void End() { }
}
