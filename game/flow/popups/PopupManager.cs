/// <summary>Finds the scene's popups by their class.</summary>
public class PopupManager : Behaviour
{
    public Transform canvasPopup;
    public List<Popup> registeredPopups = [];

    public static PopupManager Instance;

    readonly Dictionary<Type, Popup> dicPopup = [];

    protected override void OnCreate()
    {
        Instance = this;
        // Inactive popups are taken in too, so they can be shown before they were ever active.
        // Those below the canvas come first and win over listed ones of the same class.
        List<Popup> below = canvasPopup == null ? [] : canvasPopup.GetAllBelow<Popup>(inactiveToo: true);
        // A popup that is both below the canvas and in the list comes by twice; the comparison
        // keeps it from being reported as its own duplicate.
        foreach (var popup in (IEnumerable<Popup>)[.. below, .. registeredPopups])
            if (!dicPopup.TryAdd(popup.GetType(), popup) && dicPopup[popup.GetType()] != popup)
                Log.Error($"Duplicate PopupId {popup.GetType().Name} found in PopupManager.");
    }

    /// <summary>The first one of a class counts.</summary>
    public void RegisterPopup<T>(T popup) where T : Popup
    {
        // The key is the object's own class, not T: Popup.OnCreate passes itself as a plain Popup,
        // which would put them all under one key.
        if (!dicPopup.TryAdd(popup.GetType(), popup) && dicPopup[popup.GetType()] != popup)
            Log.Warning($"Duplicate PopupId {popup.GetType().Name} found in PopupManager.");
    }

    /// <summary>Brings it to the front; one that is just leaving comes back.</summary>
    public T ShowPopup<T>() where T : Popup
    {
        if (Find<T>() is not { } popup) return null;

        // Setting Active on an active object would not open it again, and the closing tween would
        // still switch it off at its end. Open stops that tween.
        if (popup.IsClosing && popup.SceneObject.ActiveInScene) popup.Open();
        popup.SceneObject.Active = true;
        if (popup.Transform.Parent is { } parent) popup.Transform.SiblingIndex = parent.ChildCount - 1;
        return popup;
    }

    /// <summary>Gone at once, without its animation.</summary>
    public T HidePopup<T>() where T : Popup
    {
        if (Find<T>() is not { } popup) return null;

        popup.SceneObject.Active = false;
        return popup;
    }

    /// <summary>
    /// Gives null without a log entry; Find is the one that reports it.
    /// </summary>
    public T GetPopup<T>() where T : Popup => dicPopup.GetValueOrDefault(typeof(T)) as T;

    T Find<T>() where T : Popup
    {
        var popup = GetPopup<T>();
        if (popup == null) Log.Error($"Popup with id {typeof(T).Name} not found in PopupManager.");
        return popup;
    }
}
