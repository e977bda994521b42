using System.Buffers.Binary;
using System.Collections.Concurrent;

namespace HollowHunt.Desktop;

/// <summary>Hears every press of a gamepad's button on Linux. The window itself only tells how things stand at the end of a frame.</summary>
/// <remarks>The system gives each button a number, but not the same one on all gamepads. What it means is learnt when the window tells of it, too.</remarks>
sealed class PadListener(string devicesBeginWith = "/dev/input/event")
{
    /// <summary>Bytes of an event, and where in them its kind, the button's number and its state are.</summary>
    const int Size = 24, KindAt = 16, NumberAt = 18, StateAt = 20;
    const short Press = 1;

    /// <summary>By the system's numbers: those that mean the same on nearly all gamepads.</summary>
    static readonly Dictionary<int, Engine.GamepadButton> usual = new()
    {
        [0x130] = Engine.GamepadButton.A, [0x131] = Engine.GamepadButton.B, [0x136] = Engine.GamepadButton.LeftBumper,
        [0x137] = Engine.GamepadButton.RightBumper, [0x13a] = Engine.GamepadButton.Back, [0x13b] = Engine.GamepadButton.Start,
    };

    readonly record struct Source(string Device, int Number);

    readonly ConcurrentQueue<(Source From, bool Down)> heard = new();
    readonly ConcurrentDictionary<string, bool> devices = new();
    readonly Dictionary<Source, (int Pad, Engine.GamepadButton Button)> meanings = [];
    /// <summary>What went down lately and isn't known yet, with the frame.</summary>
    readonly List<(Source From, int Frame)> unknown = [];
    readonly HashSet<Source> released = [];
    int? only;

    /// <summary>Listens to whatever the window takes for a gamepad now.</summary>
    /// <param name="connected">Which pads there are.</param>
    public void FindPads(params ReadOnlySpan<bool> connected)
    {
        if (!OperatingSystem.IsLinux()) return;

        only = connected.Count(true) == 1 ? connected.IndexOf(true) : null;
        meanings.Clear();
        foreach (var open in new DirectoryInfo("/proc/self/fd").EnumerateFileSystemInfos())
            if (open.LinkTarget is { } device && device.StartsWith(devicesBeginWith) && devices.TryAdd(device, true))
                new Thread(() => Listen(device)) { IsBackground = true, Name = "Gamepad" }.Start();
    }

    /// <summary>The next press or release of a known button since the last frame; pads are counted from 0.</summary>
    public bool Next(out (int Pad, Engine.GamepadButton Button, bool Down) change)
    {
        while (heard.TryDequeue(out var next))
        {
            if (meanings.TryGetValue(next.From, out var known))
            {
                change = (known.Pad, known.Button, next.Down);
                return true;
            }
            if (next.Down) unknown.Add((next.From, Time.FrameCount));
            else released.Add(next.From);
        }
        GuessWhatTheWindowMissed();
        change = default;
        return false;
    }

    /// <summary>False once this class tells of the button itself.</summary>
    public bool LeavesToWindow(int pad, Engine.GamepadButton button) => !meanings.ContainsValue((pad, button));

    /// <summary>The window says that this one has just gone down.</summary>
    public void Learn(int pad, Engine.GamepadButton button)
    {
        if (unknown.Count == 1) meanings[unknown[0].From] = (pad, button);
        unknown.Clear();
    }

    /// <summary>A button's first tap may be over before the window looks. It is told with the next frame.</summary>
    void GuessWhatTheWindowMissed()
    {
        for (int i = unknown.Count - 1; i >= 0; i--)
        {
            var (from, frame) = unknown[i];
            if (frame >= Time.FrameCount - 1) continue;

            unknown.RemoveAt(i);
            if (only is not { } pad || !released.Contains(from) || !usual.TryGetValue(from.Number, out var button) || !LeavesToWindow(pad, button)) continue;

            meanings[from] = (pad, button);
            heard.Enqueue((from, true));
            heard.Enqueue((from, false));
        }
        if (unknown.Count == 0) released.Clear();
    }

    void Listen(string device)
    {
        try
        {
            using FileStream file = new(device, FileMode.Open, FileAccess.Read, FileShare.ReadWrite, bufferSize: 0);
            var events = new byte[Size * 64];
            while (file.Read(events) is var length and > 0)
                for (int at = 0; at + Size <= length; at += Size)
                    if (BinaryPrimitives.ReadInt16LittleEndian(events.AsSpan(at + KindAt)) == Press)
                        heard.Enqueue((new(device, BinaryPrimitives.ReadUInt16LittleEndian(events.AsSpan(at + NumberAt))), events[at + StateAt] != 0));
        }
        // it was unplugged, or belongs to somebody else
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
        devices.TryRemove(device, out _);
    }
}
