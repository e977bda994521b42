namespace Engine;

/// <summary>A scene on its way.</summary>
public sealed class SceneLoading : IProgress<float>
{
    /// <summary>Who builds a place may remember things meanwhile, so nobody builds it twice at once.</summary>
    static readonly Lock alone = new();

    readonly Task<SceneObject[]> making;
    float made;

    internal SceneLoading(SceneRecipe recipe, int index, bool inBackground)
    {
        (Recipe, Index) = (recipe, index);
        making = inBackground ? Background.Run(Make) : null;
    }

    /// <summary>While false, a scene that is ready waits at progress 0.9.</summary>
    public bool MayActivate { get; set; } = true;

    /// <summary>From 0 to 0.9 while the scene is made, 1 when it runs.</summary>
    public float Progress => IsDone ? 1 : making is null || making.IsCompleted ? .9f : made * .9f;

    public bool IsDone { get; private set; }

    internal SceneRecipe Recipe { get; }
    internal int Index { get; }
    /// <summary>The game stands still until it is made.</summary>
    internal bool IsWaitedFor { get; set; }
    internal bool IsReady => MayActivate && (IsWaitedFor || making is not { IsCompleted: false });

    internal SceneObject[] Objects
    {
        get
        {
            try
            {
                return making is null ? Background.ForLater(Make) : making.Result;
            }
            catch (Exception error)
            {
                Log.Exception((error as AggregateException)?.InnerException ?? error);
                return [];
            }
        }
    }

    internal void Finish() => IsDone = true;

    void IProgress<float>.Report(float value) => made = Math.Clamp(value, 0, 1);

    SceneObject[] Make()
    {
        using var turn = alone.EnterScope();
        SceneObject[] objects = [.. Recipe.Build(this)];
        foreach (var ground in objects.SelectMany(root => root.GetAllBelow<NavSurface>())) ground.BakeAhead(objects);
        return objects;
    }
}
