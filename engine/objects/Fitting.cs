using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Remembers which types of components are what somebody looks for. There are a thousand, too many for the runtime to remember it.</summary>
static class Fitting<T> where T : class
{
    /// <summary>Each type stands at the first free place from its own on: its handle, with the last bit set if it fits.</summary>
    static long[] known = new long[16];
    static int count;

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
