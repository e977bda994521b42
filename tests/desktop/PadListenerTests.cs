using System.Diagnostics;
using HollowHunt.Desktop;

namespace HollowHunt.Tests;

/// <summary>A pipe stands for the gamepad, and the test for the window that tells of its slow presses.</summary>
public class PadListenerTests : SceneTest
{
    [Fact]
    public void Taps_between_two_frames_are_heard_in_order_once_the_button_is_known()
    {
        string pad = Path.Combine(UserFolders.Data, "event0");
        Directory.CreateDirectory(UserFolders.Data);
        using (var made = Process.Start("mkfifo", pad)) made.WaitForExit();
        using FileStream device = new(pad, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite, 0);
        void Happen(byte number, byte down)
        {
            var told = new byte[24];
            told[16] = 1;
            (told[18], told[20]) = (number, down);
            device.Write(told);
        }
        PadListener listener = new(pad);
        listener.FindPads();

        Happen(48, 1);
        for (var since = Stopwatch.StartNew(); listener.LeavesToWindow(0, GamepadButton.A) && since.Elapsed.TotalSeconds < 20; Thread.Sleep(10))
        {
            Assert.False(listener.Next(out _), "nobody knows yet what it is");
            listener.Learn(0, GamepadButton.A);
        }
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
