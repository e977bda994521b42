/// <summary>Keys that try something out, for whoever builds the game. Players have none.</summary>
public class FunctionTester : LastingService<FunctionTester>
{
    /// <summary>Told by the command line, before any scene begins.</summary>
    public static bool IsWanted;

    readonly Dictionary<KeyCode, Action> dicAction = [];

    /// <summary>The last one counts.</summary>
    public static void Register(KeyCode key, Action action)
    {
        if (!IsWanted) return;

        if (Instance == null) Scenes.Current.Add(new SceneObject("Command Tester") { new FunctionTester() });
        Instance.dicAction[key] = action;
    }

    protected override void OnFrame()
    {
        foreach (var (key, action) in dicAction.ToArray())
            if (Input.WasPressed(key)) action?.Invoke();
    }
}
