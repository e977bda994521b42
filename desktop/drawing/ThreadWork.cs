using System.Diagnostics;
using System.Runtime.InteropServices;

namespace HollowHunt.Desktop;

/// <summary>How much this thread has worked, whatever else the machine does meanwhile.</summary>
static unsafe class ThreadWork
{
    const int OfThread = 3;

    public static double Milliseconds
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;

            long* time = stackalloc long[2];
            clock_gettime(OfThread, time);
            return time[0] * 1000.0 + time[1] / 1e6;
        }
    }

    [DllImport("libc")] static extern int clock_gettime(int clock, long* time);
}
