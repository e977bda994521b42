namespace Engine;

/// <summary>What is made beside the game, on other cores, and waited for by somebody in it.</summary>
public static class Background
{
    /// <summary>The game stands still until each work is done, so that it goes the same way however fast the machine is.</summary>
    public static bool HoldsGame { get; set; }

    public static Task Run(Action work) => Begin(new Task(work));
    public static Task<T> Run<T>(Func<T> work) => Begin(new Task<T>(work));

    /// <summary>Makes what may be needed later, so that nobody waits for it then. A game that stands still meanwhile leaves it until then.</summary>
    public static void Prepare(Action work)
    {
        if (!HoldsGame) Task.Run(work);
    }

    static T Begin<T>(T work) where T : Task
    {
        if (HoldsGame) work.RunSynchronously(TaskScheduler.Default);
        else work.Start(TaskScheduler.Default);
        return work;
    }
}
