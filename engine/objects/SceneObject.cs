using System.Collections;

namespace Engine;

/// <summary>A thing in a scene or in a template: a name, a place, components and children.</summary>
/// <remarks>Templates and scenes are written as initialisers; a tree outside any scene does nothing until it is added or cloned.</remarks>
public sealed class SceneObject : EngineObject, IEnumerable
{
    readonly List<Component> components = [];
    bool active = true;

    public SceneObject(string name = "")
    {
        Name = name;
        Transform = new Transform();
        Attach(Transform);
    }

    public string Tag = "Untagged";

    /// <summary>From 0 to 31; see <see cref="Layers"/>.</summary>
    public int Layer;

    public Transform Transform { get; }

    /// <summary>Null for a template.</summary>
    public Scene Scene { get; internal set; }

    /// <summary>The object's own flag; an ancestor may still hold it inactive.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;

            active = value;
            if (Transform.Parent is { } parent) parent.Changes++;
            Life.ActivityChanged(this);
        }
    }

    /// <summary>Active itself, with all its ancestors, and in a scene.</summary>
    public bool ActiveInScene { get; internal set; }

    /// <summary>What its components were told: in the middle of a change not yet the same as <see cref="ActiveInScene"/>.</summary>
    internal bool IsAwake;

    /// <summary>From the moment it is destroyed, while its components are told; nothing wakes it any more.</summary>
    internal bool IsEnding;

    public IReadOnlyList<Component> Components => components;

    /// <summary>Where the object stands, for initialisers; the same as the transform's local values.</summary>
    public Vector3 Position { init => Transform.LocalPosition = value; }
    public Vector3 Angles { init => Transform.LocalAngles = value; }
    public Vector3 Scale { init => Transform.LocalScale = value; }

    /// <summary>Components and children, for initialisers that set more than these.</summary>
    public ReadOnlySpan<EngineObject> Parts
    {
        init
        {
            foreach (var part in value)
                if (part is SceneObject child) Add(child);
                else Add((Component)part);
        }
    }

    public void Add(Component component)
    {
        if (component.SceneObject is not null) throw new InvalidOperationException($"{component} belongs to an object already");

        Attach(component);
        if (ActiveInScene) Life.Begin(component);
    }

    public void Add(SceneObject child) => child.Transform.SetParent(Transform, keepWorldPose: false);

    public void Add(IEnumerable<SceneObject> children)
    {
        foreach (var child in children) Add(child);
    }

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Add(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type);
        Add(component);
        return component;
    }

    /// <summary>The first component of this type on the object itself.</summary>
    public T Get<T>() where T : class
    {
        if (MayHold<T>())
            foreach (var component in components)
                if (Fitting<T>.From(component) is { } found && !component.IsDestroyed) return found;
        return null;
    }

    public Component Get(Type type) => components.Find(c => type.IsInstanceOfType(c) && !c.IsDestroyed);

    public bool TryGet<T>(out T found) where T : class => (found = Get<T>()) is not null;

    public List<T> GetAll<T>() where T : class => Collect<T>([]);

    /// <summary>The first one on the object or below it, depth first.</summary>
    public T GetBelow<T>(bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !Active || !MayHold<T>()) return null;
        if (Get<T>() is { } own) return own;

        foreach (var child in Transform.Children)
            if (child.SceneObject.GetBelow<T>(inactiveToo) is { } found) return found;
        return null;
    }

    /// <summary>All on the object and below it, depth first.</summary>
    public List<T> GetAllBelow<T>(bool inactiveToo = false) where T : class
    {
        List<T> found = [];
        GetAllBelow(found, inactiveToo);
        return found;
    }

    public void GetAllBelow<T>(List<T> found, bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !Active || !MayHold<T>()) return;

        Collect(found);
        foreach (var child in Transform.Children) child.SceneObject.GetAllBelow(found, inactiveToo);
    }

    /// <summary>The first one on the object or above it.</summary>
    public T GetAbove<T>() where T : class
    {
        for (var at = Transform; at is not null; at = at.Parent)
            if (at.SceneObject.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Calls the operation of that name on every component that has it, with the argument or without one.</summary>
    /// <returns>Whether any component answered.</returns>
    public bool Send(string operation, object argument = null) => Messages.Send(components, operation, argument);

    public bool SendBelow(string operation, object argument = null)
    {
        bool answered = Send(operation, argument);
        foreach (var child in Transform.Children.ToArray()) answered |= child.SceneObject.SendBelow(operation, argument);
        return answered;
    }

    IEnumerator IEnumerable.GetEnumerator() => components.GetEnumerator();

    internal List<Component> OwnComponents => components;

    /// <summary>All steps that any of its components ever had.</summary>
    internal Steps Hears { get; private set; }

    internal void Detach(Component component) => components.Remove(component);

    void Attach(Component component)
    {
        component.SceneObject = this;
        components.Add(component);
        if (component is Behaviour behaviour) Hears |= StepLookup.Of(behaviour);
        Hold(KindMarks.Of(component.GetType()));
    }

    /// <summary>Marks of all that its components ever were, and of those below it: whoever looks for something rare passes by most of a scene.</summary>
    ulong held;

    bool MayHold<T>() where T : class => (held & Fitting<T>.Mark) != 0;

    /// <summary>What hangs on this now brings its own marks.</summary>
    internal void Hold(SceneObject child) => Hold(child.held);

    void Hold(ulong marks)
    {
        // whoever is above holds at least as much; several threads may be building what hangs on one object
        for (var at = this; at is not null && (at.held & marks) != marks; at = at.Transform.Parent?.SceneObject) Interlocked.Or(ref at.held, marks);
    }

    List<T> Collect<T>(List<T> found) where T : class
    {
        foreach (var component in components)
            if (Fitting<T>.From(component) is { } wanted && !component.IsDestroyed) found.Add(wanted);
        return found;
    }
}
