using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace HollowHunt.Desktop;

/// <summary>Hears every press of a mouse button on Linux. The window itself forgets one that is over before the next frame.</summary>
sealed unsafe class ClickListener
{
    const int GenericEvent = 35, RawPress = 15, RawRelease = 16, AllMasterDevices = 1;

    [StructLayout(LayoutKind.Sequential)]
    struct Event
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension, Kind;
        public uint Cookie;
        public RawEvent* Data;
        // room for the largest event that there is
        fixed byte rest[136];
    }

    [StructLayout(LayoutKind.Sequential)]
    struct RawEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension, Kind;
        public nuint Time;
        public int Device, Source, Button;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct EventMask
    {
        public int Device, Length;
        public byte* Bits;
    }

    readonly ConcurrentQueue<(int Button, bool Down)> heard = new();

    /// <summary>False where the window has to do; it then tells of no button.</summary>
    public bool Works { get; }

    /// <summary>Whether there is a screen at all; the window library breaks down without one.</summary>
    public static bool HasScreen
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return true;

            nint display = NativeLibrary.TryLoad("libX11.so.6", out _) ? XOpenDisplay(null) : 0;
            if (display != 0) XCloseDisplay(display);
            return display != 0;
        }
    }

    public ClickListener()
    {
        if (!OperatingSystem.IsLinux()) return;

        try
        {
            nint display = XOpenDisplay(null);
            if (display == 0 || XQueryExtension(display, "XInputExtension", out int extension, out _, out _) == 0) return;

            byte* bits = stackalloc byte[4];
            bits[RawPress / 8] |= 1 << RawPress % 8;
            bits[RawRelease / 8] |= 1 << RawRelease % 8;
            EventMask mask = new() { Device = AllMasterDevices, Length = 4, Bits = bits };
            if (XISelectEvents(display, XDefaultRootWindow(display), &mask, 1) != 0) return;

            new Thread(() => Listen(display, extension)) { IsBackground = true, Name = "Mouse buttons" }.Start();
            Works = true;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException) { }
    }

    /// <summary>The next press or release since the last frame; 1 is the left button, 2 the middle, 3 the right one.</summary>
    public bool Next(out (int Button, bool Down) change) => heard.TryDequeue(out change);

    void Listen(nint display, int extension)
    {
        Event happened;
        while (XNextEvent(display, &happened) == 0)
        {
            if (happened.Type != GenericEvent || happened.Extension != extension || XGetEventData(display, &happened) == 0) continue;

            heard.Enqueue((happened.Data->Button, happened.Kind == RawPress));
            XFreeEventData(display, &happened);
        }
    }

    [DllImport("libX11.so.6")] static extern nint XOpenDisplay(string name);
    [DllImport("libX11.so.6")] static extern int XCloseDisplay(nint display);
    [DllImport("libX11.so.6")] static extern nint XDefaultRootWindow(nint display);
    [DllImport("libX11.so.6")] static extern int XQueryExtension(nint display, string name, out int code, out int firstEvent, out int firstError);
    [DllImport("libX11.so.6")] static extern int XNextEvent(nint display, Event* happened);
    [DllImport("libX11.so.6")] static extern int XGetEventData(nint display, Event* happened);
    [DllImport("libX11.so.6")] static extern void XFreeEventData(nint display, Event* happened);
    [DllImport("libXi.so.6")] static extern int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
