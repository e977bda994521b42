using System.Globalization;

namespace HollowHunt.Desktop;

/// <summary>How long all processors together work for each step of a picture, told beside a fixed picture that is drawn the same for ever.</summary>
/// <remarks>A busy or slower machine takes longer for both, so their ratio tells whether drawing has become dearer.</remarks>
static unsafe class Costs
{
    /// <summary>This share of the frames, the dearest, says more about the machine than about the picture.</summary>
    const float Stray = .05f;

    const string Fixed = "the fixed picture";

    static readonly Dictionary<string, List<double>> steps = [];
    static readonly Dictionary<string, double> frame = [];
    static GpuProgram program;
    static Target fixedPicture;
    static double last;

    /// <summary>Makes every step wait until it is drawn, which takes longer by the clock.</summary>
    public static bool AreCounted { get; private set; }

    static double Worked => Environment.CpuUsage.TotalTime.TotalMilliseconds;

    public static void Begin()
    {
        program = new("whole.vert", "fixed.frag");
        fixedPicture = new(256, 256, Gl.Rgba16F);
        AreCounted = true;
        Gl.Finish();
        last = Worked;
    }

    /// <summary>Says what was done since the last call.</summary>
    public static void After(string step)
    {
        if (!AreCounted) return;

        Gl.Finish();
        double now = Worked;
        frame[step] = frame.GetValueOrDefault(step) + now - last;
        last = now;
    }

    public static void EndFrame()
    {
        After("the rest");
        fixedPicture.Use();
        program.Use();
        Gl.DrawArrays(Gl.Triangles, 0, 3);
        After(Fixed);
        foreach (var (step, took) in frame)
        {
            if (!steps.TryGetValue(step, out var all)) steps[step] = all = [];
            all.Add(took);
        }
        frame.Clear();
    }

    public static string Told()
    {
        var costs = steps.ToDictionary(step => step.Key, step => step.Value.Order().Take((int)(step.Value.Count * (1 - Stray))).Average());
        double unit = costs[Fixed], all = costs.Values.Sum() - unit;
        string each = string.Join(", ", costs.Where(cost => cost.Key != Fixed).Select(cost => string.Create(CultureInfo.InvariantCulture,
            $"{cost.Key} {cost.Value / unit:0.00}")));
        return string.Create(CultureInfo.InvariantCulture, $"It costs {all / unit:0.00} fixed pictures of {unit:0.0} ms: {each}");
    }
}
