namespace Mirthwell;

/// <summary>Files of the game's own; a path lies in the data folder unless it is said to be absolute.</summary>
public static class FileUtilities
{
    public static string GetWritablePath(string fileName, string folderName)
    {
        if (string.IsNullOrEmpty(folderName)) return Path.Combine(UserFolders.Data, fileName);

        string folder = Path.Combine(UserFolders.Data, folderName);
        if (!Directory.Exists(folder))
        {
            Log.Info("Folder not exist: " + folder);
            Log.Info("Create folder: " + folder);
            Directory.CreateDirectory(folder);
        }
        return Path.Combine(folder, fileName);
    }

    public static bool IsFileExist(string fileName, bool isAbsolutePath = false) =>
        !string.IsNullOrEmpty(fileName) && File.Exists(Resolve(fileName, isAbsolutePath));

    public static byte[] LoadFile(string path, bool isAbsolutePath = false) =>
        IsFileExist(path, isAbsolutePath) ? Files.Read(Resolve(path, isAbsolutePath), bytes => bytes) : null;

    /// <returns>The full path; null when nothing was written.</returns>
    public static string SaveFile(byte[] bytes, string path, bool isAbsolutePath = false)
    {
        if (string.IsNullOrEmpty(path)) return null;

        string full = Resolve(path, isAbsolutePath);
        return Files.Write(full, bytes) ? full : null;
    }

    /// <summary>The record in a JSON file, with all of it that can be read; a damaged file is set aside.</summary>
    public static T DeserializeObjectFromFile<T>(string path, string key = null, bool isAbsolutePath = false) where T : class, new()
    {
        if (!IsFileExist(path, isAbsolutePath))
        {
            Log.Info(path + " not exist, returning null");
            return default;
        }

        string damage = null, full = Resolve(path, isAbsolutePath);
        var record = Files.Read(full, bytes => JsonRecord.Read<T>(bytes, out damage));
        if (damage is not null) Files.SetAside(full, damage);
        return record;
    }

    static string Resolve(string path, bool isAbsolutePath) => isAbsolutePath ? path : GetWritablePath(path, "");
}
