namespace HollowHunt;

/// <summary>A room of the house in which devices and puzzles are tried out. Whoever derives a class from this has added one: nothing else names it.</summary>
/// <remarks>Texts in other languages stand beside the class in a file of the same name, Study.csv: lines as in texts/texts.csv, without the first.</remarks>
public abstract class HouseRoom
{
    /// <summary>Metres from the threshold to the wall behind, and from one side wall to the other.</summary>
    public const float Deep = House.Cell * 3 - House.Wall, Wide = House.Cell * 3 - House.Wall;

    public static readonly HouseRoom[] All =
    [
        .. from type in typeof(HouseRoom).Assembly.GetTypes()
           where type.IsSubclassOf(typeof(HouseRoom)) && !type.IsAbstract
           orderby type.Name
           select (HouseRoom)Activator.CreateInstance(type),
    ];

    /// <summary>Stands over its door.</summary>
    public abstract string Name { get; }

    /// <summary>0 for the ground floor; the lift leads to 1.</summary>
    public virtual int Storey => 0;

    public virtual Room Shell => House.Plain;

    /// <summary>Builds what is in it, from the middle of its threshold and with +Z into the room. The hall lies behind.</summary>
    public abstract void Build(Site at);
}
