using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;

namespace HollowHunt;

/// <summary>Whatever is shaped from clay and kept in a static field: bodies, clothes, things and figures.</summary>
public static class Sculptures
{
    static readonly Type[] kinds = [typeof(Creature), typeof(Beast), typeof(Garment), typeof(Thing), typeof(Lazy<Mesh[]>), typeof(Lazy<Mesh>)];

    /// <summary>Puts those into the cache folder that aren't there yet: first what most scenes show, and last those that hunt, who come later.</summary>
    /// <param name="seconds">None is begun after so many. What is left is made when it is first seen, or the next time.</param>
    public static void Make(float seconds)
    {
        var clock = Stopwatch.StartNew();
        // what isn't carried belongs to few places: vehicles, and parts of them
        var all = Kept().OrderBy(static made => made switch
        {
            _ when Hunts(made) => 3,
            Thing { Description: null } => 2,
            Thing => 1,
            _ => 0,
        }).SelectMany(Work);
        Parallel.ForEach(Partitioner.Create(all, EnumerablePartitionerOptions.NoBuffering), (work, state) =>
        {
            if (clock.Elapsed.TotalSeconds < seconds) work();
            else state.Stop();
        });
    }

    static bool Hunts(object made) => Array.Exists(Bestiary.Monsters, monster => ReferenceEquals(made, monster) || ReferenceEquals(made, monster.Beast));

    static IEnumerable<object> Kept() =>
        from type in typeof(Sculptures).Assembly.GetTypes()
        where !type.ContainsGenericParameters
        from field in type.GetFields(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.DeclaredOnly)
        where kinds.Contains(field.FieldType.IsArray ? field.FieldType.GetElementType() : field.FieldType)
        from made in field.GetValue(null) switch { null => [], IEnumerable several => several.Cast<object>(), object one => [one] }
        where made != null
        select made;

    static IEnumerable<Action> Work(object made) => made switch
    {
        Creature creature => [() => _ = creature.Meshes],
        Beast beast => [() => _ = beast.Meshes],
        Garment garment => [() => _ = garment.Cloth, () => _ = garment.Steels],
        Thing thing => thing.Model.Pieces.Select(piece => (Action)(() => _ = piece.Meshes)),
        Lazy<Mesh[]> levels => [() => _ = levels.Value],
        Lazy<Mesh> mesh => [() => _ = mesh.Value],
        _ => [],
    };
}
