namespace Engine;

/// <summary>A part of an object: what it is, knows or does.</summary>
public abstract class Component : EngineObject
{
    /// <summary>The object that the component sits on; stays readable after destruction.</summary>
    public SceneObject SceneObject { get; internal set; }

    public Transform Transform => SceneObject?.Transform;

    public override string Name
    {
        get => SceneObject?.Name ?? "";
        set { if (SceneObject is not null) SceneObject.Name = value; }
    }

    public string Tag => SceneObject?.Tag;

    public T Get<T>() where T : class => SceneObject.Get<T>();
    public T GetBelow<T>(bool inactiveToo = false) where T : class => SceneObject.GetBelow<T>(inactiveToo);
    public T GetAbove<T>() where T : class => SceneObject.GetAbove<T>();
    public List<T> GetAllBelow<T>(bool inactiveToo = false) where T : class => SceneObject.GetAllBelow<T>(inactiveToo);

    internal LifeStage Stage;
}

enum LifeStage : byte { Waiting, Created, Ended }

/// <summary>Copied when its object is cloned, though it is no public field or property.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SettingAttribute : Attribute;

/// <summary>Not copied when its object is cloned, though it is public.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RunTimeAttribute : Attribute;
