using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace HollowHunt.Desktop;

/// <summary>Plays what the mixer makes, and looks for a sound device again whenever none asks for more.</summary>
static unsafe class SoundOutput
{
    const int BlockFrames = 1024;

    /// <summary>What comes from the middle is played at 11/16 of its loudness; this gives it back.</summary>
    const float Whole = 16 / 11f;

    /// <summary>Milliseconds after which a device that asks for nothing is lost, and from one look to the next.</summary>
    const int Patience = 1500, Look = 500;

    /// <summary>From one search to the next, at first and at most: each that fails takes 64 MB of addresses, which Linux's sound library keeps.</summary>
    const int Soon = 5000, Seldom = 30000;

    /// <summary>Also that of the thread on which a device asks, which is made by this one.</summary>
    const string ThreadName = "Sound device";

    // devices come and go, and some take seconds for it
    static readonly Thread watch = new(Watch) { Name = ThreadName, IsBackground = true };
    static readonly ManualResetEventSlim closes = new();
    static AudioStream stream;
    static long askedAt;

    public static void Open() => watch.Start();

    public static void Close()
    {
        closes.Set();
        if (watch.IsAlive) watch.Join(2000);
    }

    static void Watch()
    {
        SilenceComplaints();
        bool wasThere = true, hadFocus = true;
        long due = 0;
        int pause = Soon;
        do
        {
            // whoever comes back to the window may have seen to his sound
            if (Screen.HasFocus && !hadFocus) (due, pause) = (0, Soon);
            hadFocus = Screen.HasFocus;
            if (Environment.TickCount64 < due || Environment.TickCount64 - Volatile.Read(ref askedAt) < Patience) continue;

            Leave();
            bool isThere = Find();
            due = isThere ? 0 : Environment.TickCount64 + pause;
            pause = isThere ? Soon : Math.Min(pause * 2, Seldom);
            if (isThere && !wasThere) Log.Info("There is a sound device again");
            if (!isThere && wasThere) Log.Warning("There is no sound device: the game is silent");
            wasThere = isThere;
        }
        while (!closes.Wait(Look));
        Leave();
    }

    static bool Find()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;

        Raylib.SetAudioStreamBufferSizeDefault(BlockFrames);
        stream = Raylib.LoadAudioStream((uint)Engine.Sound.Rate, 32, 2);
        Raylib.SetAudioStreamVolume(stream, Whole);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        Volatile.Write(ref askedAt, Environment.TickCount64);
        return true;
    }

    static void Leave()
    {
        if (!Raylib.IsAudioDeviceReady()) return;

        Raylib.UnloadAudioStream(stream);
        var closing = Task.Run(Raylib.CloseAudioDevice);
        while (!closing.Wait(300)) WakeDevice();
    }

    /// <summary>On Linux, a device whose sound server has ended waits for it forever, also when it is told to close. Any signal wakes it.</summary>
    static void WakeDevice()
    {
        if (!OperatingSystem.IsLinux()) return;

        // somebody has to take the signal, or it is lost
        using var taken = PosixSignalRegistration.Create(PosixSignal.SIGWINCH, static _ => { });
        foreach (string thread in Directory.GetDirectories("/proc/self/task"))
            if (NameOf(thread) == ThreadName) SendSignal(Environment.ProcessId, int.Parse(Path.GetFileName(thread)), WindowChanged);
    }

    static string NameOf(string thread)
    {
        try
        {
            return File.ReadAllText(Path.Combine(thread, "comm")).TrimEnd();
        }
        // it has just ended
        catch (IOException)
        {
            return null;
        }
    }

    const int WindowChanged = 28;

    [DllImport("libc", EntryPoint = "tgkill")]
    static extern int SendSignal(int process, int thread, int signal);

    /// <summary>Linux's sound library fills the terminal where there is no device; one line in the log is enough.</summary>
    static void SilenceComplaints()
    {
        if (!NativeLibrary.TryLoad("libasound.so.2", out nint library) || !NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set))
            return;

        ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)set)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* block, uint frames)
    {
        Volatile.Write(ref askedAt, Environment.TickCount64);
        Mixer.Fill(new(block, (int)frames * 2));
    }
}
