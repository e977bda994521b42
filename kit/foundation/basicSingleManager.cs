namespace Qorvel;

/// <summary>A manager of which a scene has one: the first registers itself, another one goes away.</summary>
public abstract class basicSingleManager<T> : Behaviour where T : basicSingleManager<T>
{
    static T instance;

    public static T Instance => instance == null ? null : instance;

    protected override void OnCreate() => getComponentInstance();

    public void getComponentInstance()
    {
        if (instance == null) instance = (T)this;
        else if (instance != this) SceneObject.Destroy();
    }

    public void getComponentInstanceOnApplicationPlaying() => getComponentInstance();
}

/// <summary>A manager that a scene can do without until somebody asks for it by its name.</summary>
public interface INamedManager
{
    static abstract string getMainManagerName();
}
