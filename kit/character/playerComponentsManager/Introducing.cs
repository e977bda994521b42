using System.Collections.Concurrent;
using System.Reflection;

namespace Qorvel;

/// <summary>The parts of a character find each other: whoever has a field for a kind of part that the hub knows is given it.</summary>
public partial class playerComponentsManager
{
    static readonly FieldInfo[] kinds = [.. typeof(playerComponentsManager).GetFields().Where(kind => typeof(Behaviour).IsAssignableFrom(kind.FieldType))];
    static readonly ConcurrentDictionary<Type, FieldInfo[]> placesOf = new();
    static readonly ConcurrentDictionary<Type, (FieldInfo Wish, FieldInfo Kind)[]> wishesOf = new();

    readonly HashSet<Behaviour> oneTooMany = [];

    protected override void OnCreate() => Introduce(SceneObject);

    /// <summary>Gives the character another part, which knows his others from then on, and they it from the next <see cref="Introduce"/> on.</summary>
    public T Add<T>(T part) where T : Behaviour
    {
        Learn(part);
        Tell(part);
        SceneObject.Add(part);
        return part;
    }

    /// <summary>Learns which parts the character has by now, and fills every empty field in which one of them needs another.</summary>
    /// <param name="all">What holds everything that is his: himself, his camera and his menus.</param>
    public void Introduce(SceneObject all)
    {
        if (all == null) return;

        // he and his camera are elsewhere while something carries them
        Behaviour[] parts = [.. ((SceneObject[])[all, SceneObject, mainPlayerCamera?.SceneObject]).Where(static one => one != null)
            .SelectMany(static one => one.GetAllBelow<Behaviour>(inactiveToo: true)).Distinct()];
        foreach (var part in parts) Learn(part);
        foreach (var part in parts) Tell(part);
    }

    void Tell(Behaviour part)
    {
        foreach (var (wish, kind) in wishesOf.GetOrAdd(part.GetType(), FindWishes))
            if (wish.GetValue(part) is null && kind.GetValue(this) is { } other) wish.SetValue(part, other);
    }

    void Learn(Behaviour part)
    {
        foreach (var place in placesOf.GetOrAdd(part.GetType(), FindPlaces))
        {
            if (place.GetValue(this) is not Behaviour { IsDestroyed: false } known) place.SetValue(this, part);
            else if (known != part && oneTooMany.Add(part)) Log.Warning($"WARNING: {SceneObject.Name} has a second {place.FieldType.Name}");
        }
    }

    static FieldInfo[] FindPlaces(Type part) =>
    [
        .. from kind in kinds
           where kind.FieldType.IsAssignableFrom(part) && (!IsWayToMove(kind) || kind.Name.StartsWith(part.Name.Replace("System", "")))
           select kind,
    ];

    static (FieldInfo, FieldInfo)[] FindWishes(Type part) =>
    [
        .. from wish in part.GetFields()
           where part != typeof(playerComponentsManager) && !wish.IsDefined(typeof(RunTimeAttribute)) && !wish.IsStatic && !wish.IsInitOnly
           let kind = Array.Find(kinds, kind => kind.FieldType == wish.FieldType && (!IsWayToMove(kind) || kind.Name == wish.Name))
           where kind is not null
           select (wish, kind),
    ];

    /// <summary>The only kind of which he can have several; the names of the fields tell them apart.</summary>
    static bool IsWayToMove(FieldInfo kind) => kind.FieldType == typeof(externalControllerBehavior);
}
