namespace Engine;

/// <summary>Animates all bodies once a frame, in the order in which they came.</summary>
static class Animation
{
    static readonly List<Animator> all = [];

    public static void Join(Animator animator) => all.Add(animator);
    public static void Leave(Animator animator) => all.Remove(animator);

    public static void Advance()
    {
        for (int i = 0; i < all.Count; i++)
        {
            var animator = all[i];
            try
            {
                animator.Advance(animator.InRealTime ? Time.RealFrameTime : Time.FrameTime);
            }
            catch (Exception error)
            {
                Log.Exception(error, animator);
            }
        }
    }

    public static void Clear() => all.Clear();
}
