namespace HollowHunt.Desktop;

/// <summary>Work of a frame that all cores share. Whoever is free helps, and nobody is waited for who hasn't begun. Allocates nothing.</summary>
/// <param name="steps">Each does one of its parts, once all parts of the step before are done.</param>
sealed class SharedWork(params Action<int>[] steps) : IThreadPoolWorkItem
{
    /// <summary>The others have pictures to paint.</summary>
    static readonly int mostHelpers = Math.Min(Environment.ProcessorCount - 1, 4);

    /// <summary>The first part of each step, and of none.</summary>
    readonly int[] first = new int[steps.Length + 1];
    int left, done;

    /// <summary>Comes back when all parts are done.</summary>
    /// <param name="parts">Of each step.</param>
    /// <param name="helpers">For how many it is worth being woken, which takes as long as to look at a thousand triangles.</param>
    public void Do(ReadOnlySpan<int> parts, int helpers)
    {
        for (int i = 0; i < parts.Length; i++) first[i + 1] = first[i] + parts[i];
        done = 0;
        // one who comes late finds nothing left, or helps with what is next
        Volatile.Write(ref left, first[^1]);
        for (int i = Math.Min(helpers, mostHelpers); i > 0; i--) ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        Execute();
        WaitFor(first[^1]);
    }

    public void Execute()
    {
        for (int after; (after = Interlocked.Decrement(ref left)) >= 0;)
        {
            // whoever has just helped with the last part may find the next work begun
            int part = first[^1] - 1 - after, step = 0;
            while (part >= first[step + 1]) step++;
            WaitFor(first[step]);
            steps[step](part - first[step]);
            Interlocked.Increment(ref done);
        }
    }

    void WaitFor(int parts)
    {
        SpinWait wait = default;
        while (Volatile.Read(ref done) < parts) wait.SpinOnce(sleep1Threshold: -1);
    }
}
