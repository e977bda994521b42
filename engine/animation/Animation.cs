namespace Engine;

/// <summary>Takes part in the animation step of a frame.</summary>
interface IAnimated
{
    void Animate();
}

/// <summary>Animates everything once a frame, in the order in which it came.</summary>
static class Animation
{
    static readonly List<IAnimated> all = [];

    public static void Join(IAnimated animated) => all.Add(animated);

    public static void Leave(IAnimated animated)
    {
        int place = all.IndexOf(animated);
        if (place >= 0) all[place] = null; // others may be having their turn
    }

    public static void Advance()
    {
        for (int i = 0, count = all.Count; i < count; i++)
        {
            try
            {
                all[i]?.Animate();
            }
            catch (Exception error)
            {
                Log.Exception(error, all[i] as EngineObject);
            }
        }
        all.RemoveAll(static a => a is null);
    }
}
