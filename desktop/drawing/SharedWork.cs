namespace HollowHunt.Desktop;

/// <summary>Work of a frame that all cores share. Whoever is free helps, and nobody is waited for who hasn't begun. Allocates nothing.</summary>
/// <remarks>Helpers never wait for each other: what they would wait for may need one of them, as a mesh does that is still being read.</remarks>
/// <param name="work">Does one of its parts.</param>
sealed class SharedWork(Action<int> work) : IThreadPoolWorkItem
{
    /// <summary>The others have pictures to paint.</summary>
    static readonly int mostHelpers = Math.Min(Environment.ProcessorCount - 1, 4);

    int left, unfinished;

    /// <summary>Comes back when all parts are done.</summary>
    /// <param name="helpers">For how many it is worth being woken, which takes as long as to look at a thousand triangles.</param>
    public void Do(int parts, int helpers)
    {
        unfinished = parts;
        // one who comes late finds nothing left, or helps with what is next
        Volatile.Write(ref left, parts);
        for (int i = Math.Min(Math.Min(helpers, mostHelpers), parts - 1); i > 0; i--) ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        Execute();
        SpinWait wait = default;
        while (Volatile.Read(ref unfinished) > 0) wait.SpinOnce(sleep1Threshold: -1);
    }

    public void Execute()
    {
        for (int part = Interlocked.Decrement(ref left); part >= 0; part = Interlocked.Decrement(ref left))
        {
            work(part);
            Interlocked.Decrement(ref unfinished);
        }
    }
}
