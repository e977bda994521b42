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

    readonly record struct Source(string Device, int Number);

    readonly ConcurrentQueue<(Source From, bool Down)> heard = new();
    readonly ConcurrentDictionary<string, bool> devices = new();
    readonly Dictionary<Source, (int Pad, Engine.GamepadButton Button)> meanings = [];
    /// <summary>What went down lately and isn't known yet, with the frame.</summary>
    readonly List<(Source From, int Frame)> unknown = [];

    /// <summary>Listens to whatever the window takes for a gamepad now.</summary>
    public void FindPads()
    {
        if (!OperatingSystem.IsLinux()) return;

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
        }
        unknown.RemoveAll(static press => press.Frame < Time.FrameCount - 1);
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
