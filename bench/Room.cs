using System.Diagnostics;
using System.Reflection;

namespace HollowHunt.Bench;

/// <summary>The figures of one room of the house. Each room has a file here, and a new one is found by itself.</summary>
abstract class Room
{
    const double WarmUpSeconds = 0.5, MeasuredSeconds = 1;

    public static bool AnyOver { get; private set; }

    /// <summary>What was asked for after the room's name.</summary>
    public static string[] Wishes { get; set; } = [];

    public abstract void Measure();

    /// <summary>Prints the median of many runs beside the most that it may be.</summary>
    protected void Measure(string what, double limit, string unit, Func<double> value)
    {
        Runs(value, WarmUpSeconds); // until the compiler has seen which code is hot
        var values = Runs(value, MeasuredSeconds);
        values.Sort();
        Figure(what, values[values.Count / 2], limit, unit);
    }

    protected void Figure(string what, double value, double limit, string unit) => Tell(what, value, unit, $"limit {limit,6}", value > limit);

    /// <summary>For what may neither be too much nor too little.</summary>
    protected void Within(string what, double value, double least, double most, string unit) =>
        Tell(what, value, unit, $"limits {least:0.#} to {most:0.#}", !(value >= least && value <= most));

    void Tell(string what, double value, string unit, string limit, bool isOutside)
    {
        AnyOver |= isOutside;
        Console.WriteLine($"{GetType().Name,-12} {what,-60} {value,10:0.###} {unit,-6} {limit} {(isOutside ? "OVER" : "")}");
    }

    static List<double> Runs(Func<double> value, double seconds)
    {
        var values = new List<double>();
        long start = Stopwatch.GetTimestamp();
        do values.Add(value());
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < seconds);
        return values;
    }

    /// <summary>The game keeps static state and runs on one core, so several programs share what there is to play.</summary>
    /// <param name="wishes">What each of them is asked for.</param>
    /// <param name="reads">Its lines, several at once.</param>
    protected void Share(int programs, Func<int, string[]> wishes, Action<string> reads)
    {
        var all = Enumerable.Range(0, programs).Select(part => Process.Start(new ProcessStartInfo(Environment.ProcessPath,
            [Assembly.GetExecutingAssembly().Location, GetType().Name, .. wishes(part)]) { RedirectStandardOutput = true })).ToList();
        Parallel.ForEach(all, new() { MaxDegreeOfParallelism = programs }, program =>
        {
            while (program.StandardOutput.ReadLine() is { } line) reads(line);
            program.WaitForExit();
            // one that breaks off has found nothing, which looks like a clean run
            if (program.ExitCode != 0) throw new InvalidOperationException($"{GetType().Name}: a program ended with {program.ExitCode} before its last line.");
        });
    }

    protected static double Milliseconds(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>What the processor spends on the work, however many others want it at the same time.</summary>
    protected static double ProcessorMilliseconds(Action work)
    {
        var before = Environment.CpuUsage.TotalTime;
        work();
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
    }

    /// <summary>What the work allocates, on this thread.</summary>
    protected static double Bytes(Action work)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
