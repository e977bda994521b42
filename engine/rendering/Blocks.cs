namespace Engine;

/// <summary>A list that only grows, for millions of entries: it never moves what it has, which would take as long as making it.</summary>
sealed class Blocks<T> where T : unmanaged
{
    const int First = 16, Most = 1024;

    readonly List<T[]> full = [];
    T[] last = new T[First];
    int before, used;

    public int Count => before + used;

    public void Add(in T entry)
    {
        if (used == last.Length) Grow();
        last[used++] = entry;
    }

    public void AddAll(ReadOnlySpan<T> entries)
    {
        foreach (ref readonly var entry in entries) Add(entry);
    }

    void Grow()
    {
        full.Add(last);
        before += used;
        (last, used) = (new T[Math.Min(before, Most)], 0);
    }

    public TPart[] Each<TPart>(Func<T, TPart> part)
    {
        var all = GC.AllocateUninitializedArray<TPart>(Count);
        int at = 0;
        foreach (var block in full)
            foreach (ref readonly var entry in block.AsSpan()) all[at++] = part(entry);
        foreach (ref readonly var entry in last.AsSpan(0, used)) all[at++] = part(entry);
        return all;
    }
}
