namespace Mirthwell;

/// <summary>Takes what ads want done, from any thread, and does it in the next frame.</summary>
public class MainThreadScriptRunner : Behaviour
{
    readonly Queue<Action> mainThreadEvents = new();

    public void Run(Action action)
    {
        if (action is null) return;

        lock (mainThreadEvents) mainThreadEvents.Enqueue(action);
    }

    // each action leaves the queue before it runs, so that one that fails is not run again
    protected override void OnFrame()
    {
        while (Next() is { } action)
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                Log.Exception(error, this);
            }
        }
    }

    Action Next()
    {
        lock (mainThreadEvents) return mainThreadEvents.TryDequeue(out var action) ? action : null;
    }
}
