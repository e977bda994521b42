/*
 * Gathers helpers for showing one of several objects, stepping through and shuffling lists,
 * changing scenes and finding objects or components by name. Most searches by name go through
 * Child, which sees direct children only; a path repeats that step for each part. Searches that
 * fail here log an error through Missing and give null, so callers have to check the result.
 */
using System.Globalization;

namespace Mirthwell;

/// <summary>The game's own small tools for lists, objects and scenes.</summary>
public static class Utils
{
    public static readonly Wait WAIT_1_SECOND = Wait.Seconds(1), WAIT_2_SECOND = Wait.Seconds(2), WAIT_3_SECOND = Wait.Seconds(3),
        WAIT_0_DOT_02_SECOND = Wait.Seconds(.02f), WAIT_0_DOT_2_SECOND = Wait.Seconds(.2f), WAIT_0_DOT_1_SECOND = Wait.Seconds(.1f);

    /// <summary>Leaves only this one active.</summary>
    public static void ShowIndex(IReadOnlyList<SceneObject> objects, int index)
    {
        // An index outside the list, such as -1, turns them all off.
        for (int i = 0; i < objects.Count; i++) objects[i].Active = i == index;
    }

    public static void ShowIndex<T>(IReadOnlyList<T> components, int index) where T : Component =>
        ShowIndex([.. components.Select(c => c.SceneObject)], index);

    public static void SetEnableChild(Transform parent, int index)
    {
        // An index past the last child changes nothing, whereas a negative one passes this check
        // and hides every child.
        if (index < parent.ChildCount) ShowIndex<Transform>(parent.Children, index);
    }

    /// <summary>
    /// Takes the action for the others first, while the overload for lists takes the chosen one
    /// first. Swapped arguments would still compile.
    /// </summary>
    public static void UpdateSelected(Transform parent, int index, Action<Transform> others, Action<Transform> chosen)
    {
        for (int i = 0; i < parent.ChildCount; i++) (i == index ? chosen : others)(parent.Children[i]);
    }

    public static void UpdateSelected<T>(IReadOnlyList<T> list, int index, Action<T> chosen, Action<T> others)
    {
        for (int i = 0; i < list.Count; i++) (i == index ? chosen : others)(list[i]);
    }

    /// <summary>
    /// Wraps round: in a list of 3, 2 is followed by 0. An empty list gives 0.
    /// </summary>
    public static int NextIndex<T>(IReadOnlyList<T> list, int current) => current + 1 >= list.Count ? 0 : current + 1;
    /// <summary>
    /// Wraps the other way: in a list of 3, 0 is preceded by 2. An empty list gives -1 for 0, which
    /// is no valid index.
    /// </summary>
    public static int PreviousIndex<T>(IReadOnlyList<T> list, int current) => current - 1 < 0 ? list.Count - 1 : current - 1;

    /// <summary>
    /// An empty list logs an error and gives the default of T; a null one throws.
    /// </summary>
    public static T RandomElement<T>(IReadOnlyList<T> list)
    {
        if (list.Count > 0) return Chance.Pick(list);

        Log.Error("Get randomPos element on a null list");
        return default;
    }

    public static void Shuffle<T>(IList<T> list)
    {
        for (int n = list.Count; n > 1;)
        {
            // The range is taken with the old n, and only then does n drop to the last unsettled
            // index. With 4 elements k comes from Range(0, 4) and is swapped with index 3, then
            // from Range(0, 3) with index 2. This needs Range to leave out its upper end, or k
            // could lie past the list.
            int k = Chance.Range(0, n--);
            (list[k], list[n]) = (list[n], list[k]);
        }
    }

    public static void ReloadScene() => Scenes.Load(Scenes.Current.Name);
    public static void ChangeScene(string sceneName) => Scenes.Load(sceneName);

    public static SceneObject GetChildGameObject(SceneObject parent, string name) =>
        Child(parent, name) ?? Missing<SceneObject>($"Not found object with name {name} in {parent.Name}'s childrens!");

    public static SceneObject FindObjectInChildren(SceneObject parent, string name) =>
        Child(parent, name) ?? Missing<SceneObject>($"Cant find {name} in {parent.Name}");

    public static SceneObject GetGameObjectWithPath(SceneObject root, string path)
    {
        // For "A/B" it looks for A right under the root, then for B right under A, and stops at
        // the first part that is missing, which has been logged by then.
        foreach (string name in path.Split('/'))
            if ((root = FindObjectInChildren(root, name)) is null) return null;
        return root;
    }

    /// <summary>
    /// The root itself counts as a match, and the search isn't limited to its direct children.
    /// </summary>
    public static SceneObject FindObjectIncludingInactive(SceneObject root, string name)
    {
        if (root.Name == name) return root;
        if (root.Transform.ChildCount == 0) return Missing<SceneObject>($"{root} have no child!");

        return root.Transform.FindBelow(name)?.SceneObject ?? Missing<SceneObject>($"Cant find {name} in {root.Name}");
    }

    public static SceneObject FindObjectInRoot(string name) => Scenes.FindObject(name);

    /// <summary>
    /// Looks only at the topmost objects of the current scene, not at what lies below them.
    /// </summary>
    public static SceneObject FindObjectInRootIncludingInactive(string name) =>
        Scenes.Current.RootObjects.FirstOrDefault(o => o.Name == name) ?? Missing<SceneObject>($"Cant find {name} in root");

    public static T GetChildComponent<T>(SceneObject parent, string name) where T : class
    {
        // A slash in the name makes it a path. A path that fails is logged twice, once for the
        // missing part and once below.
        var child = name.Contains('/') ? GetGameObjectWithPath(parent, name) : Child(parent, name);
        return child is null ? Missing<T>($"Not found object with name {name} in {parent.Name}'s childrens!") : GetComponentFromObject<T>(child);
    }

    /// <summary>
    /// The cast comes first so that T may be SceneObject itself, which then returns the object and
    /// searches for no component.
    /// </summary>
    public static T GetComponentFromObject<T>(SceneObject from) where T : class => from as T ?? from.Get<T>() ?? Missing<T>("Component not found!");

    public static T GetComponentWithPath<T>(SceneObject root, string path) where T : class
    {
        var found = GetGameObjectWithPath(root, path);
        if (found is null) return Missing<T>($"Cannot found any game object with path {path} in {root.Name}'s child!");

        return found.Get<T>() ?? Missing<T>($"Cannot found given type of component in object {found}!");
    }

    public static T GetOrCreateComponent<T>(SceneObject on) where T : Component, new() => on.Get<T>() ?? on.Add<T>();

    /// <summary>The English name of the player's region; empty where the language has none.</summary>
    public static string GetUserCountry()
    {
        var culture = SystemLanguage.Region;
        // RegionInfo throws for a culture without a region, such as "en", and for the invariant
        // one, so both are sorted out first; "en-US" gives "United States".
        return culture.IsNeutralCulture || culture.Equals(CultureInfo.InvariantCulture) ? "" : new RegionInfo(culture.Name).EnglishName;
    }

    static SceneObject Child(SceneObject parent, string name) => parent.Transform.Children.FirstOrDefault(c => c.Name == name)?.SceneObject;

    /// <summary>
    /// Returns null as a T so that a search can log its failure within a ?? expression.
    /// </summary>
    static T Missing<T>(string text) where T : class
    {
        Log.Error(text);
        return null;
    }
}
