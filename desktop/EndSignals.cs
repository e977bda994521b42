using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace HollowHunt.Desktop;

/// <summary>Hears the system end the program: on Linux somebody logs out, closes its terminal or presses Ctrl+C there.</summary>
sealed unsafe class EndSignals : IDisposable
{
    readonly PosixSignalRegistration[] heard;
    bool isAsked;

    public EndSignals()
    {
        heard = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, Note))];
        if (OperatingSystem.IsLinux()) XSetIOErrorHandler(&LoseScreen);
    }

    public void Dispose() => Array.ForEach(heard, static signal => signal.Dispose());

    /// <summary>Whether it was asked to since the last time.</summary>
    public bool Take() => Interlocked.Exchange(ref isAsked, false);

    /// <summary>Comes on a thread of its own; the program would be gone after it.</summary>
    void Note(PosixSignalContext signal) => isAsked = signal.Cancel = true;

    /// <summary>Many who log out lose their screen before anybody asks. The window hears of it between two frames, and the program ends after this.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int LoseScreen(nint display)
    {
        // saving may need the screen, too
        XSetIOErrorHandler(null);
        GameLoop.Close();
        return 0;
    }

    [DllImport("libX11.so.6")] static extern nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
}
