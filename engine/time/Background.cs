using System.Collections.Concurrent;

namespace Engine;

/// <summary>What is made beside the game, on other cores, and waited for by somebody in it.</summary>
public static class Background
{
    /// <summary>The game stands still until each work is done, so that it goes the same way however fast the machine is.</summary>
    public static bool HoldsGame { get; set; }

    /// <summary>What this thread makes is for later, and no part of the running scene.</summary>
    [ThreadStatic] static bool isForLater;
    internal static bool IsForLater => isForLater;

    public static Task Run(Action work) => Run<object>(() =>
    {
        work();
        return null;
    });

    public static Task<T> Run<T>(Func<T> work) => Begin(new Task<T>(() => ForLater(work)));

    internal static T ForLater<T>(Func<T> work)
    {
        bool before = isForLater;
        isForLater = true;
        try
        {
            return work();
        }
        finally
        {
            isForLater = before;
        }
    }

    /// <summary>Most cores are left to those who wait for something.</summary>
    static readonly TaskScheduler unhurried =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(Environment.ProcessorCount / 4, 1)).ConcurrentScheduler;

    static readonly ConcurrentQueue<Action> later = [];

    /// <summary>Makes what may be needed later, so that nobody waits for it then. A game that stands still meanwhile leaves it until then.</summary>
    /// <param name="soon">It is needed within a moment.</param>
    public static void Prepare(Action work, bool soon = false)
    {
        if (HoldsGame) return;

        if (soon) Task.Run(work);
        else later.Enqueue(work);
    }

    /// <summary>Once a frame, so that a new scene shows itself first.</summary>
    internal static void BeginLater()
    {
        while (later.TryDequeue(out var work)) Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.DenyChildAttach, unhurried);
    }

    static T Begin<T>(T work) where T : Task
    {
        if (HoldsGame) work.RunSynchronously(TaskScheduler.Default);
        else work.Start(TaskScheduler.Default);
        return work;
    }
}
