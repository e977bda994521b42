namespace Engine;

/// <summary>How a scene is made. The recipe runs outside the game's steps, perhaps on another thread: it only makes objects.</summary>
public sealed record SceneRecipe(string Name, Func<IProgress<float>, IEnumerable<SceneObject>> Build)
{
    public SceneRecipe(string name, Func<IEnumerable<SceneObject>> build) : this(name, _ => build()) { }
}

/// <summary>The scenes that can be loaded, the one that runs, and searches in it.</summary>
public static class Scenes
{
    static Scene kept = new("Kept", -1);
    static SceneLoading next, ahead;

    /// <summary>Scenes are loaded by their name or their place in this list.</summary>
    public static List<SceneRecipe> BuildList { get; } = [];

    public static Scene Current { get; private set; } = new("", -1);

    /// <summary>After the OnCreate of all that came with a scene, before their OnStart.</summary>
    public static event Action<Scene> Loaded;

    /// <summary>The place in the build list, or -1.</summary>
    public static int IndexOf(string name) => BuildList.FindIndex(s => s.Name == name);

    /// <summary>Changes to the scene at the end of the frame.</summary>
    /// <returns>False for an unknown scene; the current one then stays.</returns>
    public static bool Load(int index) => Begin(index, inBackground: false) is not null;
    public static bool Load(string name) => Load(Known(name));

    /// <summary>Makes the scene while this one goes on; null for an unknown scene.</summary>
    public static SceneLoading LoadInBackground(int index) => Begin(index, inBackground: true);
    public static SceneLoading LoadInBackground(string name) => LoadInBackground(Known(name));

    /// <summary>Begins to make a scene that is about to be loaded, while the program is still getting ready.</summary>
    public static void BeginAhead(string name)
    {
        if (IndexOf(name) is var index and >= 0) ahead = new(BuildList[index], index, inBackground: true);
    }

    /// <summary>Takes the object out of its parent and keeps it when the scene changes.</summary>
    public static void Keep(SceneObject root) => root?.Transform.Settle(null, kept, keepWorldPose: true);

    /// <summary>The first one in the order of the hierarchy, depth first.</summary>
    public static T Find<T>(bool inactiveToo = false) where T : class
    {
        foreach (var scene in (ReadOnlySpan<Scene>)[Current, kept])
            for (int i = 0; i < scene.Roots.Count; i++)
                if (scene.Roots[i].GetBelow<T>(inactiveToo) is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool inactiveToo = false) where T : class
    {
        List<T> found = [];
        foreach (var scene in (ReadOnlySpan<Scene>)[Current, kept])
            for (int i = 0; i < scene.Roots.Count; i++) scene.Roots[i].GetAllBelow(found, inactiveToo);
        return found;
    }

    /// <summary>The first active object with this name.</summary>
    public static SceneObject FindObject(string name) => FindAll<Transform>().Find(t => t.Name == name)?.SceneObject;

    public static List<SceneObject> FindAllTagged(string tag) => FindAll<Transform>().FindAll(t => t.Tag == tag).ConvertAll(t => t.SceneObject);

    /// <summary>Whether the frame ends with a change, which may take long.</summary>
    internal static bool IsChanging => next is { IsReady: true };

    /// <summary>Carries out a change of scenes that is due.</summary>
    internal static void Change()
    {
        if (!IsChanging) return;

        var loading = next;
        next = null;
        Current.End();

        // whoever changed it did so for his own scene
        Physics.Gravity = Physics.Earth;
        Current = new(loading.Recipe.Name, loading.Index);
        Time.SceneLoadedAt = Time.RealClock;
        Mixer.SeenIn = 2;
        Current.AddAll(loading.Objects);
        loading.Finish();
        Loaded?.Invoke(Current);
    }

    static int Known(string name)
    {
        int index = IndexOf(name);
        if (index < 0) Log.Error($"There is no scene \"{name}\" in the build list");
        return index;
    }

    static SceneLoading Begin(int index, bool inBackground)
    {
        if (index < 0 || index >= BuildList.Count)
        {
            if (index != -1) Log.Error($"There is no scene {index} in the build list");
            return null;
        }
        if (ahead?.Index == index) (next, ahead) = (ahead, null);
        else next = new(BuildList[index], index, inBackground);
        next.IsWaitedFor = !inBackground;
        return next;
    }
}
