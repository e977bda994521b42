using System.Diagnostics;

namespace HollowHunt.Tests;

/// <summary>One look at a scene, drawn as for a graphics card and as where there is none.</summary>
sealed record TwoWays(Picture WithCard, Picture Without)
{
    public const int Width = 640, Height = 360;

    /// <summary>Compared are squares of so many pixels: edges may lie a little beside each other.</summary>
    const int Square = 20;

    /// <summary>The share of full brightness by which a colour must differ to be another one.</summary>
    const float Other = .08f;

    /// <summary>For each square, by how much the colour differs that does so most.</summary>
    readonly float[] differences = Differences(WithCard, Without);

    /// <summary>The share of full brightness by which they differ, on average.</summary>
    public float Mean => differences.Average();

    /// <summary>The share of the picture that looks different, as where a lamp, a body or a shadow is missing.</summary>
    public float Different => differences.Count(static by => by > Other) / (float)differences.Length;

    /// <param name="views">Where each is looked at from, as a step of <see cref="Hands"/> says; "" is the player's own sight.</param>
    public static TwoWays[] Of(string scene, params string[] views) =>
        [.. Look(scene, views, "--card").Zip(Look(scene, views), static (card, none) => new TwoWays(card, none))];

    static float[] Differences(Picture one, Picture other)
    {
        var (a, b) = (one.Shrunk(Width / Square, Height / Square), other.Shrunk(Width / Square, Height / Square));
        var all = new float[a.Width * a.Height];
        for (int i = 0; i < all.Length; i++)
            for (int part = 0; part < 3; part++) all[i] = MathF.Max(all[i], MathF.Abs(a.Pixels[i * 4 + part] - b.Pixels[i * 4 + part]) / 255);
        return all;
    }

    /// <summary>Steps play the scene, so that it is the same to the last digit each time.</summary>
    static Picture[] Look(string scene, string[] views, params string[] more)
    {
        string folder = Directory.CreateTempSubdirectory("hollow-hunt-ways").FullName;
        try
        {
            // by then a scene has been faded in, and an eye is used to what it saw a moment before
            File.WriteAllLines(Path.Combine(folder, "steps.txt"),
                ["wait 1.5", .. views.SelectMany(static (view, i) => (string[])[view, $"picture {i}", "wait 1.1", $"picture {i}"])]);
            ProcessStartInfo start = new("xvfb-run", ["-a", "dotnet", Path.Combine(AppContext.BaseDirectory, "HollowHunt.dll"), "--scene", scene,
                "--size", $"{Width}x{Height}", "--quality", "Finest", "--hands", "steps.txt", .. more])
            {
                WorkingDirectory = folder, RedirectStandardOutput = true, RedirectStandardError = true
            };
            // each begins as a new player
            start.Environment.Remove("HOLLOW_HUNT_DATA");
            using var program = Process.Start(start);
            var said = program.StandardError.ReadToEndAsync();
            program.StandardOutput.ReadToEnd();
            program.WaitForExit();
            return program.ExitCode != 0 ? throw new InvalidOperationException($"{scene} can't be looked at:\n{said.Result}")
                : [.. views.Select((_, i) => Picture.FromPng(File.ReadAllBytes(Path.Combine(folder, $"{i}.png"))))];
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
