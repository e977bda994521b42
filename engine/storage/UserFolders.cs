namespace Engine;

/// <summary>Where this user's files are kept: saves and settings in one folder, what can be made again in another.</summary>
public static class UserFolders
{
    const string Name = "hollow-hunt";

    static string data, cache;

    /// <summary>HOLLOW_HUNT_DATA moves it.</summary>
    public static string Data => data ??= Environment.GetEnvironmentVariable("HOLLOW_HUNT_DATA") is { Length: > 0 } moved
        ? Path.GetFullPath(moved)
        : Path.Combine(Known(Environment.SpecialFolder.LocalApplicationData), Name);

    /// <summary>HOLLOW_HUNT_CACHE moves it.</summary>
    public static string Cache => cache ??= Environment.GetEnvironmentVariable("HOLLOW_HUNT_CACHE") is { Length: > 0 } moved
        ? Path.GetFullPath(moved)
        : Path.Combine(SystemCache, Name);

    static string SystemCache
    {
        get
        {
            string home = Known(Environment.SpecialFolder.UserProfile);
            if (OperatingSystem.IsWindows()) return Path.Combine(Known(Environment.SpecialFolder.LocalApplicationData), "Cache");
            if (OperatingSystem.IsMacOS()) return Path.Combine(home, "Library", "Caches");
            return Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is ['/', ..] set ? set : Path.Combine(home, ".cache");
        }
    }

    static string Known(Environment.SpecialFolder folder) =>
        Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify);
}
