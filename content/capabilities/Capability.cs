using System.Reflection;

namespace HollowHunt;

/// <summary>Something that characters can do, with all that belongs to it. Whoever derives a class from this has added one: nothing else names it.</summary>
/// <remarks>Texts in other languages stand beside the class in a file of the same name, Climbing.csv: lines as in texts/texts.csv, without the first.</remarks>
public abstract class Capability
{
    public static readonly Capability[] All =
    [
        .. from type in typeof(Capability).Assembly.GetTypes()
           where type.IsSubclassOf(typeof(Capability)) && !type.IsAbstract
           orderby type.Name
           select (Capability)Activator.CreateInstance(type),
    ];

    /// <summary>What its page of keys is called. Players' own keys are stored by it.</summary>
    public abstract string Name { get; }

    public virtual KeyAction[] Keys => [];

    /// <summary>What it adds to the movements of a body.</summary>
    public virtual Moves Moves(Creature who) => new();

    /// <summary>Gives a character the parts that it takes and tells them to the hub. What is on the screen belongs to the player, beside the character.</summary>
    public virtual void Give(playerComponentsManager character, SceneObject player) { }

    /// <summary>Ties its parts to those of others, which all have been given by then.</summary>
    public virtual void Connect(playerComponentsManager character) { }

    /// <summary>What to do in its corner, where no key tells it. Guide.csv has it in other languages.</summary>
    public virtual string Hint => null;

    /// <summary>Where it is tried out in the Yard; null for nowhere.</summary>
    public virtual Corner Corner => null;
}
