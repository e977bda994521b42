namespace HollowHunt;

/// <summary>Something to try out in the Yard. Whoever derives a class from this has given it a corner there: nothing else names it.</summary>
/// <remarks>Texts in other languages stand beside the class in a file of the same name, Climbing.csv: lines as in texts/texts.csv, without the first.</remarks>
public abstract class Exhibit
{
    /// <summary>Also what characters can do, in the order in which their corners lie.</summary>
    public static readonly Exhibit[] All =
    [
        .. from type in typeof(Exhibit).Assembly.GetTypes()
           where type.IsSubclassOf(typeof(Exhibit)) && !type.IsAbstract
           orderby type.Name
           select (Exhibit)Activator.CreateInstance(type),
    ];

    public abstract string Name { get; }

    /// <summary>What to do in its corner, where no key tells it. Guide.csv has it in other languages, as it has names that need no file of their own.</summary>
    public virtual string Hint => null;

    /// <summary>For whoever has no mouse in his hand.</summary>
    public virtual string HintOnGamepad => Hint;

    public abstract Corner Corner { get; }

    /// <summary>What it has outside its corner, along the avenue or in the corners of others. All of them stand by then.</summary>
    /// <param name="avenue">Its beginning, from which it leads ahead.</param>
    /// <param name="corners">By the names of the exhibits; few are there while one is tried out alone.</param>
    public virtual void BuildElsewhere(Site avenue, float length, IReadOnlyDictionary<string, Site> corners) { }
}
