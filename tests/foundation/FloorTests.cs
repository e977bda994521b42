/*
 * Keeps the content folders in layers by failing when a source file uses one from a higher folder.
 * SourceUses gives pairs of files, FromContent cuts their paths down to the content folder, and
 * FloorOf turns the folder into its index in floors. A new folder must be entered there, at the
 * right height.
 */
namespace HollowHunt.Tests;

public class FloorTests
{
    /// <summary>The folders of the content, from the ground up: each uses only those before it. What lies beside them uses them all.</summary>
    static readonly string[] floors =
    [
        "texts", "sounds", "interface", "clips",
        "things", "creatures", "looks",
        "places", "effects", "maps", "pictures", "options",
        "characters", "minds",
        "weapons", "belongings", "vehicles",
        "yard", "capabilities", "exhibits", "house", "lives",
        "ads", "hunt", "village", "menu",
        "scenes", "hands",
    ];

    [Fact]
    public void No_folder_of_the_content_uses_one_that_stands_on_it()
    {
        // Collected, so that one run names all the faults.
        List<string> faults = [];
        var uses = new SourceUses(typeof(SceneList).Assembly).All.Select(use => (File: FromContent(use.File), Used: FromContent(use.Used)));
        // the compiler writes some itself
        foreach (var (file, used) in uses.Where(use => !use.File.StartsWith("obj/") && !use.Used.StartsWith("obj/")).Order())
            if (FloorOf(file) < FloorOf(used)) faults.Add($"{file} uses {used}, which stands above it: move down what it needs, or up what needs it");
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// A path without a content folder comes back whole, with forward slashes.
    /// </summary>
    static string FromContent(string path) => path.Replace('\\', '/').Split("/content/")[^1];

    static int FloorOf(string file)
    {
        // A file directly in content ranks above the last folder: it may use all, but no folder
        // may use it.
        if (!file.Contains('/')) return floors.Length;

        // For example, sounds is 1 and weapons 14, so sounds using weapons is a fault; equal
        // floors pass.
        int floor = Array.IndexOf(floors, file.Split('/')[0]);
        Assert.True(floor >= 0, $"{file} lies in a folder without a floor: give it one here");
        return floor;
    }
}
