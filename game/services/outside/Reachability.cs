namespace Mirthwell;

/// <summary>Whether the outside world can be reached. The game needs none of it, so it always can; a test may cut the line.</summary>
public static class Reachability
{
    public static bool IsReachable { get; set; } = true;
}
