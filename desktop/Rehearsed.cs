using System.Reflection;
using System.Text;

namespace HollowHunt.Desktop;

/// <summary>Which scenes builds of the game have already shown to nobody, with the same shaders and driver: see <see cref="Window.Rehearse"/>.</summary>
static class Rehearsed
{
    static readonly string path = new MadeFiles("rehearsed", string.Concat(Shaders().Select(GpuProgram.Read)) + DriverFiles.Driver).PathFor(default, default);
    static readonly List<string> scenes = [.. Files.Read(path, Encoding.UTF8.GetString)?.Split('\n') ?? []];

    /// <summary>The title and the Yard, which each build shows anew: what its own start calls is noted meanwhile.</summary>
    const int Always = 2;

    /// <summary>Those that are still to come.</summary>
    public static string[] Left => [.. SceneList.Played.Select(scene => scene.Name).Where((name, i) => i < Always || !scenes.Contains(name))];

    public static void Add(string scene)
    {
        if (scenes.Contains(scene)) return;

        scenes.Add(scene);
        Files.WriteText(path, string.Join('\n', scenes));
    }

    static IEnumerable<string> Shaders() =>
        Assembly.GetExecutingAssembly().GetManifestResourceNames().Where(name => name.EndsWith(".frag") || name.EndsWith(".vert")).Order();
}
