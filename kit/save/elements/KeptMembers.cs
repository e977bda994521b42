/*
 * Finds the marked fields and properties of an object's components by reflection, and hands each
 * out as a Value that can be read and set as a float. On walks the components and In walks one
 * record, calling itself for the entries of marked lists. Of supplies the marked members of a type
 * and remembers them in known, so each type is searched through once in normal use.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Qorvel;

/// <summary>Reads and sets what is marked as <see cref="KeptAttribute"/>.</summary>
static class KeptMembers
{
    /// <summary>
    /// DeclaredOnly limits a search to one class. Of climbs to the base classes itself, which also
    /// reaches their private fields and lists nothing inherited twice.
    /// </summary>
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, MemberInfo[]> known = new();

    /// <summary>One value, under a name that it has to itself on its object.</summary>
    public readonly record struct Value(string Name, object Of, MemberInfo Member)
    {
        Type Kind => Member is FieldInfo own ? own.FieldType : ((PropertyInfo)Member).PropertyType;

        public float Now => Convert.ToSingle(Read(Member, Of), CultureInfo.InvariantCulture);

        public void Set(float value)
        {
            // ChangeType can't make an enum from a float, hence the separate way. The cast cuts
            // off decimals, while ChangeType rounds to a whole number and takes anything but 0 as
            // true.
            object converted = Kind.IsEnum ? Enum.ToObject(Kind, (int)value) : Convert.ChangeType(value, Kind, CultureInfo.InvariantCulture);
            if (Member is FieldInfo own) own.SetValue(Of, converted);
            else ((PropertyInfo)Member).SetValue(Of, converted);
        }
    }

    public static bool AreOn(SceneObject thing)
    {
        foreach (var part in thing.Components)
            if (Of(part.GetType()).Length > 0) return true;
        return false;
    }

    public static IEnumerable<Value> On(SceneObject thing)
    {
        Dictionary<string, int> kinds = [];
        foreach (var part in thing.Components)
        {
            if (part.IsDestroyed || Of(part.GetType()).Length == 0) continue;

            string kind = part.GetType().Name;
            // The second component of a kind gets a number, as in "door 2.open". Names thus depend
            // on the order of components, and destroyed or unmarked ones don't count.
            int number = kinds[kind] = kinds.GetValueOrDefault(kind) + 1;
            foreach (var value in In(part, number == 1 ? kind : $"{kind} {number}")) yield return value;
        }
    }

    static IEnumerable<Value> In(object record, string path)
    {
        foreach (var member in Of(record.GetType()))
        {
            string name = $"{path}.{member.Name}";
            if (Read(member, record) is not IList list)
            {
                yield return new(name, record, member);
                continue;
            }
            // An empty entry is skipped but keeps its number, so the third entry is named 3 even
            // if the second is null.
            for (int i = 0; i < list.Count; i++)
                if (list[i] is { } entry)
                    foreach (var value in In(entry, $"{name} {i + 1}")) yield return value;
        }
    }

    static object Read(MemberInfo member, object of) => member is FieldInfo own ? own.GetValue(of) : ((PropertyInfo)member).GetValue(of);

    static MemberInfo[] Of(Type type) => type == typeof(object) ? [] : known.GetOrAdd(type, static type =>
        [.. Kept(type.GetProperties(Own)), .. Kept(type.GetFields(Own)), .. Of(type.BaseType)]);

    static IEnumerable<MemberInfo> Kept(MemberInfo[] members) => members.Where(static member => member.IsDefined(typeof(KeptAttribute), false));
}
