using System.Runtime.InteropServices;

namespace HollowHunt.Desktop;

/// <summary>
/// A driver compiles each way of drawing when it first meets it, and keeps that in files. The game comes with those that it left when the game was
/// built, so that even somebody's first picture needn't wait. A driver that knows nothing of this, or another than then, ignores it.
/// </summary>
static class DriverFiles
{
    const string Folder = "driver", Made = "foz_cache";

    /// <summary>Bytes after which all begins anew, because every change to a shader leaves its own.</summary>
    const long Most = 100 << 20;

    /// <summary>Whether the driver has been shown what it learnt when the game was built.</summary>
    public static bool AreOffered { get; private set; }

    /// <summary>What is learnt from now on goes into the game's own cache folder. Like all here, to be called before a window opens.</summary>
    public static void Keep()
    {
        string folder = Path.Combine(UserFolders.Cache, Folder);
        if (Found(folder).Sum(file => file.Length) > Most) Directory.Delete(folder, recursive: true);
        Tell("MESA_SHADER_CACHE_DIR", folder);
        Tell("MESA_DISK_CACHE_SINGLE_FILE", "true");
    }

    /// <summary>Has the driver look there, too.</summary>
    public static void Offer()
    {
        string[] newest = [.. Found(Path.Combine(MadeFiles.Delivered, Folder)).OrderByDescending(file => file.LastWriteTimeUtc).Take(2)
            .Select(file => Path.ChangeExtension(file.FullName, null)).Where(path => !path.Contains(','))];
        AreOffered = newest.Length > 0;
        if (!AreOffered) return;

        // the driver looks for them below a folder of its own, however deep that lies
        string root = string.Concat(Enumerable.Repeat("../", 40));
        Tell("MESA_DISK_CACHE_READ_ONLY_FOZ_DBS", string.Join(',', newest.Select(path => root + path.TrimStart('/'))));
        Tell("MESA_DISK_CACHE_SINGLE_FILE", "true");
    }

    /// <summary>Tells one driver from the next, before there is a window.</summary>
    public static string Driver
    {
        get
        {
            const string name = "libGLX_mesa.so.0";
            if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad(name, out _)) return "";

            if (File.ReadLines("/proc/self/maps").FirstOrDefault(static line => line.Contains(name)) is not { } line) return "";

            FileInfo file = new(line[line.IndexOf('/')..]);
            return FormattableString.Invariant($"{file.Length} {file.LastWriteTimeUtc.Ticks}");
        }
    }

    static FileInfo[] Found(string folder) =>
        OperatingSystem.IsLinux() && Directory.Exists(folder) ? new DirectoryInfo(folder).GetFiles(Made + ".foz", SearchOption.AllDirectories) : [];

    /// <summary>The driver doesn't see what this program's own environment is changed to.</summary>
    static void Tell(string name, string value)
    {
        if (OperatingSystem.IsLinux()) setenv(name, value, 0);
    }

    [DllImport("libc.so.6")] static extern int setenv(string name, string value, int replaces);
}
