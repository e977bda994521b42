/// <summary>A component of which there is one for the whole run: the first keeps its object across scenes, later ones remove theirs.</summary>
public abstract class LastingService<T> : Behaviour where T : LastingService<T>
{
    public static T Instance;

    protected bool IsTheOne => ReferenceEquals(Instance, this);

    protected sealed override void OnCreate()
    {
        if (Instance != null)
        {
            SceneObject.Destroy();
            return;
        }

        Instance = (T)this;
        Scenes.Keep(SceneObject);
        Begin();
    }

    /// <summary>Once in a run, at the creation of the first.</summary>
    protected virtual void Begin() { }
}
