using System.Runtime.InteropServices;

namespace HollowHunt.Desktop;

/// <summary>Says why the game ends before its first picture: into the log, and on Windows, where nobody looks for one, in a box of its own.</summary>
static class EarlyEnd
{
    const int MostLines = 3;
    const uint Error = 0x10, BeforeOthers = 0x10000;

    /// <summary>Somebody sits there and hasn't seen anything yet. The box would wait for ever where nobody does.</summary>
    public static bool IsAwaited { get; set; }

    public static void Tell(string why)
    {
        Log.Error(why);
        Show(why);
    }

    /// <summary>For what the log has already.</summary>
    public static void Show(string why)
    {
        if (IsAwaited && OperatingSystem.IsWindows())
            MessageBoxW(0, $"{string.Join('\n', why.Split('\n').Take(MostLines))}\n\n{LogFile.Place}", "Hollow Hunt", Error | BeforeOthers);
    }

    [DllImport("user32.dll", CharSet = CharSet.Unicode)] static extern int MessageBoxW(nint owner, string text, string title, uint kind);
}
