/// <summary>Does what is queued, one thing a frame; a new scene begins with an empty queue.</summary>
public class MainThreadManager : Behaviour
{
    public static MainThreadManager Instance;

    readonly Queue<Action> actions = [];

    protected override void OnCreate() => Instance = this;
    protected override void OnEnable() => Scenes.Loaded += OnSceneChanged;
    protected override void OnDisable() => Scenes.Loaded -= OnSceneChanged;

    public void ExecuteInUpdate(Action action) => actions.Enqueue(action);

    protected override void OnFrame()
    {
        if (actions.TryDequeue(out var action)) action?.Invoke();
    }

    void OnSceneChanged(Scene scene) => actions.Clear();
}
