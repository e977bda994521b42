namespace Engine;

/// <summary>Of several programs that use one data folder only the first may change it, or they would undo what the others keep there.</summary>
/// <remarks>Made when the program starts, and held until it ends; the system lets go of it when the program is killed.</remarks>
public sealed class SoleOwner : IDisposable
{
    static bool belongsToAnother;

    readonly FileStream sign;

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
            belongsToAnother = true;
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
        belongsToAnother = false;
    }

    internal static bool ForbidsChanging(string path) =>
        belongsToAnother && Path.GetFullPath(path).StartsWith(UserFolders.Data + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>What a program was writing when it was killed.</summary>
    static void RemoveUnfinished()
    {
        foreach (string file in Directory.EnumerateFiles(UserFolders.Data, "*.*.new",
            new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = 0 })) Files.Delete(file);
    }
}
