namespace Engine;

/// <summary>Of several programs that use one data folder only the first may change it, or they would undo what the others keep there.</summary>
/// <remarks>Made when the program starts, and held until it ends; the system lets go of it when the program is killed.</remarks>
public sealed class SoleOwner : IDisposable
{
    readonly FileStream sign;

    /// <summary>This program isn't the first, and keeps nothing.</summary>
    public static bool BelongsToAnother { get; private set; }

    public SoleOwner()
    {
        string path = Path.Combine(UserFolders.Data, ".in-use");
        try
        {
            Directory.CreateDirectory(UserFolders.Data);
            sign = new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(path))
        {
            BelongsToAnother = true;
            Log.Warning($"Another game uses {UserFolders.Data}, so this one keeps nothing: neither settings nor saved games");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Nothing can be kept in {UserFolders.Data}: {e.Message}");
        }
        if (Keeps) RemoveUnfinished();
    }

    /// <summary>Whether this program keeps what its player does.</summary>
    public bool Keeps => sign is not null;

    public void Dispose()
    {
        sign?.Dispose();
        BelongsToAnother = false;
    }

    internal static bool ForbidsChanging(string path) =>
        BelongsToAnother && Path.GetFullPath(path).StartsWith(UserFolders.Data + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>What a program was writing when it was killed.</summary>
    static void RemoveUnfinished()
    {
        foreach (string file in Directory.EnumerateFiles(UserFolders.Data, "*.*.new",
            new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = 0 })) Files.Delete(file);
    }
}
