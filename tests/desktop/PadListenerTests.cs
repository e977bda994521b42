/*
 * Lets a PadListener read button events from a named pipe. PlugIn makes the pipe and the listener
 * and has to come first, Happen writes one event, and the tests collect the changes with Next. A
 * number the listener can't place by itself stays unreported until Learn has told it the button.
 */
using System.Buffers.Binary;
using System.Diagnostics;
using HollowHunt.Desktop;

namespace HollowHunt.Tests;

/// <summary>A pipe stands for the gamepad, and the test for the window that tells of its slow presses.</summary>
public class PadListenerTests : SceneTest
{
    FileStream device;
    PadListener listener;

    /// <summary>
    /// The place of the true in the list is the number of the pad that is expected later: (false,
    /// true) gives pad 1, an empty list pad 0.
    /// </summary>
    void PlugIn(params ReadOnlySpan<bool> connected)
    {
        string pad = Path.Combine(UserFolders.Data, "event0");
        Directory.CreateDirectory(UserFolders.Data);
        using (var made = Process.Start("mkfifo", pad)) made.WaitForExit();
        // Opening a pipe only for writing would wait for a reader, and the listener comes after
        // this. Without a buffer each event goes out at once.
        device = new(pad, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite, 0);
        listener = new(pad);
        listener.FindPads(connected);
    }

    /// <summary>
    /// Writes a record of 24 bytes: the number of the button at byte 18, low byte first, and 1 for
    /// down or 0 for up at byte 20.
    /// </summary>
    void Happen(int number, byte down)
    {
        var told = new byte[24];
        told[16] = 1;
        BinaryPrimitives.WriteInt16LittleEndian(told.AsSpan(18), (short)number);
        told[20] = down;
        device.Write(told);
    }

    public override void Dispose()
    {
        device?.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(0x130, GamepadButton.A)]
    [InlineData(0x13b, GamepadButton.Start)]
    [InlineData(0x133, null)] // left on some, above on others
    public void A_first_tap_that_the_window_has_missed_counts_once(int number, GamepadButton? button)
    {
        PlugIn(false, true);
        Happen(number, 1);
        Happen(number, 0);
        List<(int, GamepadButton, bool)> heard = [];
        // All twenty rounds are run even when both changes are there, so that a tap counted twice
        // would show.
        for (int i = 0; i < 20; i++, Thread.Sleep(10))
        {
            while (listener.Next(out var change)) heard.Add(change);
            RunFrame();
        }
        Assert.Equal(button is { } known ? [(1, known, true), (1, known, false)] : [], heard);
    }

    [Fact]
    public void Taps_between_two_frames_are_heard_in_order_once_the_button_is_known()
    {
        PlugIn();
        Happen(48, 1);
        // Learn is repeated until the listener no longer leaves the button to the window, for 20
        // seconds at most.
        for (var since = Stopwatch.StartNew(); listener.LeavesToWindow(0, GamepadButton.A) && since.Elapsed.TotalSeconds < 20; Thread.Sleep(10))
        {
            Assert.False(listener.Next(out _), "nobody knows yet what it is");
            listener.Learn(0, GamepadButton.A);
        }
        // The first press is not among the changes expected below, so each round begins with a
        // release.
        for (int i = 0; i < 2; i++)
        {
            Happen(48, 0);
            Happen(48, 1);
        }
        List<bool> heard = [];
        for (var since = Stopwatch.StartNew(); heard.Count < 4 && since.Elapsed.TotalSeconds < 20; Thread.Sleep(10))
            while (listener.Next(out var change))
            {
                Assert.Equal((0, GamepadButton.A), (change.Pad, change.Button));
                heard.Add(change.Down);
            }
        Assert.Equal([false, true, false, true], heard);
    }
}
