using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Remembers which types of components are what somebody looks for. There are a thousand, too many for the runtime to remember it.</summary>
static class Fitting<T> where T : class
{
    /// <summary>Each type stands at the first free place from its own on: its handle, with the last bit set if it fits.</summary>
    static long[] known = new long[16];
    static int count;

    /// <summary>Whatever fits has it among its <see cref="KindMarks"/>.</summary>
    public static readonly ulong Mark = typeof(T).IsGenericType ? ulong.MaxValue : KindMarks.MarkOf(typeof(T));

    public static T From(Component component)
    {
        long type = component.GetType().TypeHandle.Value;
        var all = known;
        for (int at = PlaceOf(type, all); all[at] != 0; at = at + 1 & all.Length - 1)
            if ((all[at] & ~1) == type) return (all[at] & 1) != 0 ? Unsafe.As<T>(component) : null;
        return Learn(component, type);
    }

    static int PlaceOf(long type, long[] all) => (int)((ulong)type * 0x9E3779B97F4A7C15 >> 40) & all.Length - 1;

    static T Learn(Component component, long type)
    {
        var found = component as T;
        lock (typeof(Fitting<T>))
        {
            var all = known;
            if (++count * 2 > all.Length)
            {
                // others read on in the old one
                all = new long[all.Length * 4];
                foreach (long entry in known)
                    if (entry != 0) Put(all, entry);
            }
            Put(all, type | (found is null ? 0L : 1));
            known = all;
        }
        return found;
    }

    static void Put(long[] all, long entry)
    {
        int at = PlaceOf(entry & ~1, all);
        while (all[at] != 0 && (all[at] & ~1) != (entry & ~1)) at = at + 1 & all.Length - 1;
        all[at] = entry;
    }
}

/// <summary>One of 64 marks for each type, so that a few of them tell quickly what an object can't be or have.</summary>
static class KindMarks
{
    static readonly ConcurrentDictionary<Type, ulong> known = new();

    public static ulong MarkOf(Type type) => 1ul << (type.GetHashCode() & 63);

    /// <summary>The marks of a component's type and of all that it derives from and implements.</summary>
    public static ulong Of(Type component) => known.GetOrAdd(component, static type =>
    {
        ulong all = 0;
        for (var at = type; at is not null; at = at.BaseType) all |= MarkOf(at);
        foreach (var role in type.GetInterfaces()) all |= MarkOf(role);
        return all;
    });
}
