using System.Runtime.InteropServices;

namespace HollowHunt.Desktop;

/// <summary>When frames begin: in step with the display, so that each picture stands on it for as long as the next.</summary>
/// <remarks>
/// Whoever is as fast as the display waits for it when he shows his picture. The clock runs a little faster, and counts only where nothing holds him up:
/// behind other windows, or with a driver that never waits.
/// </remarks>
sealed unsafe class FramePace
{
    int each = 1;
    bool isHeld = true;

    /// <summary>When the next frame may begin, in seconds.</summary>
    public double Next { get; private set; }

    /// <summary>How many of the display's pictures one of the game's stands for if about so many a second are wanted: one of 75, two of 144.</summary>
    /// <param name="limit">0 for as many as the display has.</param>
    public static int Each(int limit, int rate) => limit > 0 ? Math.Max((int)(rate / (float)limit + .36f), 1) : 1;

    /// <summary>Seconds for a picture that stands for so many of the display's.</summary>
    /// <param name="isHeld">The display sees to it; its rate is told without what comes after the point.</param>
    public static double Period(int each, int rate, bool isHeld) => each / (rate + (isHeld ? 1.0 : 0));

    /// <summary>Seconds from one frame to the next on a display with so many pictures.</summary>
    public double Follow(int limit, int rate)
    {
        if (Each(limit, rate) is var wanted && wanted != each) isHeld = Hold(each = wanted) || each == 1;
        return Period(each, rate, isHeld);
    }

    /// <summary>After one that came late, the next one comes the sooner.</summary>
    /// <param name="least">The share of its time that each gets in any case.</param>
    public void Begin(double now, double period, double least = .5) => Next = Math.Max(Next + period, now + period * least);

    /// <summary>Has the display show each picture for so many of its own; false where the driver can't.</summary>
    static bool Hold(int each)
    {
        if (OperatingSystem.IsWindows())
            return wglGetProcAddress("wglSwapIntervalEXT") is var change and not 0 && ((delegate* unmanaged<int, int>)change)(each) != 0;
        if (!OperatingSystem.IsLinux() || glXGetCurrentDisplay() is var display && display == 0) return false;

        string known = Marshal.PtrToStringAnsi(glXQueryExtensionsString(display, XDefaultScreen(display))) ?? "";
        return known.Contains("GLX_SGI_swap_control") && ((delegate* unmanaged<int, int>)glXGetProcAddressARB("glXSwapIntervalSGI"))(each) == 0;
    }

    [DllImport("opengl32.dll")] static extern nint wglGetProcAddress(string name);
    [DllImport("libGL.so.1")] static extern nint glXGetProcAddressARB(string name);
    [DllImport("libGL.so.1")] static extern nint glXGetCurrentDisplay();
    [DllImport("libGL.so.1")] static extern nint glXQueryExtensionsString(nint display, int screen);
    [DllImport("libX11.so.6")] static extern int XDefaultScreen(nint display);
}
