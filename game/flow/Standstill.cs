namespace Mirthwell;

/// <summary>Several can make time stand still, an ad and another window in front; it goes on once nobody does any more.</summary>
public static class Standstill
{
    static readonly HashSet<object> holders = [];
    static float scale = 1;

    public static void Begin(object holder)
    {
        if (holders.Count == 0) scale = Time.Scale;
        holders.Add(holder);
        Time.Scale = 0;
    }

    public static void End(object holder)
    {
        if (holders.Remove(holder) && holders.Count == 0) Time.Scale = scale;
    }
}
