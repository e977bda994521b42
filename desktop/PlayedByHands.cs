using System.Diagnostics;

namespace HollowHunt.Desktop;

/// <summary>A game that goes the same way in every run, because steps in a file play it and nothing else has a say: no clock, no lot, no saved game.</summary>
sealed class PlayedByHands : IDisposable
{
    const string DataFolder = "HOLLOW_HUNT_DATA";
    const double LongestDelay = .2;

    readonly bool live;
    /// <summary>Where a new player's files are for now; null for those that the caller has named.</summary>
    readonly string data;
    Hands hands;
    string file;
    double due;

    public PlayedByHands(bool live)
    {
        this.live = live;
        Chance.Seed(1);
        Background.HoldsGame = true;
        if (Environment.GetEnvironmentVariable(DataFolder) is { Length: > 0 }) return;

        data = Directory.CreateTempSubdirectory("hollow-hunt-hands").FullName;
        Environment.SetEnvironmentVariable(DataFolder, data);
    }

    public void Dispose()
    {
        if (data != null) Directory.Delete(data, recursive: true);
    }

    /// <summary>Steps come one by one from whoever looks at what they did; the game stands still until the next.</summary>
    bool IsTyped => file == "-";

    /// <summary>False when there is something wrong with the file.</summary>
    public bool Read(string from)
    {
        file = from;
        try
        {
            hands = new(IsTyped ? "" : File.ReadAllText(file)) { Says = Console.Out.WriteLine, IsHeard = live };
            return true;
        }
        catch (Exception error) when (error is HandsException or IOException or UnauthorizedAccessException)
        {
            return Fail(error);
        }
    }

    /// <summary>False when a step couldn't be done.</summary>
    public bool In(Window window)
    {
        hands.Screenshot = window.TakePicture;
        try
        {
            while (Scenes.Current.Index < 0) window.Step(Hands.FrameTime);
            do
            {
                window.Step(Hands.FrameTime);
                if (live) KeepTime(window);
            }
            while (!GameLoop.IsQuitting && (GoesOn() || IsTyped && ReadsOn()));
            return true;
        }
        catch (HandsException error)
        {
            return Fail(error);
        }
        finally
        {
            window.Close();
        }
    }

    /// <summary>Who types hears what went wrong, and tries another step.</summary>
    bool GoesOn()
    {
        try
        {
            return hands.GoOn();
        }
        catch (HandsException error) when (IsTyped)
        {
            Fail(error);
            return false;
        }
    }

    bool ReadsOn()
    {
        while (Console.In.ReadLine() is { } line)
        {
            try
            {
                hands.Read(line);
                return true;
            }
            catch (HandsException error)
            {
                Fail(error);
            }
        }
        return false;
    }

    /// <summary>Shows as many frames as there is time for.</summary>
    void KeepTime(Window window)
    {
        due += Hands.FrameTime;
        double now = Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
        // a scene that took long to load is no reason to hurry
        if (now > due + LongestDelay) due = now;
        if (now > due) return;

        window.Show();
        while (due - Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency is var left and > 0) Thread.Sleep(left > .002 ? 1 : 0);
    }

    bool Fail(Exception error)
    {
        Console.Error.WriteLine($"{file}: {error.Message}");
        return false;
    }
}
