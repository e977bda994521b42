namespace HollowHunt;

public static class GameVersion
{
    public static string Text { get; } = typeof(GameVersion).Assembly.GetName().Version.ToString(3);
}
