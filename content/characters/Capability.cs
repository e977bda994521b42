namespace HollowHunt;

/// <summary>Something that characters can do, with all that belongs to it. Whoever derives a class from this has added one: nothing else names it.</summary>
public abstract class Capability : Exhibit
{
    public new static readonly Capability[] All = [.. Exhibit.All.OfType<Capability>()];

    /// <summary>As they are in the largest place: there is no key anywhere that none of them has.</summary>
    public static readonly Capability[] WithEveryKey = [.. All.Select(static one => one.Among(Exhibit.All.Length))];

    /// <summary>Belongs to every place in which something is tried out, whatever else one can do there.</summary>
    public virtual bool IsEverywhere => false;

    /// <summary>These, and those that belong everywhere.</summary>
    public static Capability[] With(params IEnumerable<Capability> chosen) =>
        [.. chosen, .. All.Where(one => one.IsEverywhere && !chosen.Any(other => other.GetType() == one.GetType()))];

    /// <summary>What it is in a place with so many corners.</summary>
    public virtual Capability Among(int corners) => this;

    /// <summary>They have a page with its name, by which players' own keys are stored.</summary>
    public virtual KeyAction[] Keys => [];

    /// <summary>While what its keys hold, as far as they don't say so themselves.</summary>
    public virtual While During => 0;

    /// <summary>Whether its keys do anything where he is and with what he has by now; otherwise nobody is told of them.</summary>
    public virtual bool HasUse(playerComponentsManager who) => true;

    /// <summary>What it adds to the movements of a body.</summary>
    public virtual Moves Moves(Creature who) => new();

    /// <summary>
    /// Gives a character the parts that it takes; the hub introduces them to his others. What is on the screen belongs
    /// to the player, beside the character.
    /// </summary>
    public virtual void Give(playerComponentsManager character, SceneObject player) { }

    /// <summary>Settles what its parts have to agree on with those of others, which all have been given by then.</summary>
    public virtual void Connect(playerComponentsManager character) { }

    /// <summary>Where it is tried out in the Yard; null for nowhere.</summary>
    public override Corner Corner => null;
}
