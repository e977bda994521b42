using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace HollowHunt.Tests;

/// <summary>The pages in docs/ speak of the game as it is.</summary>
public partial class PagesTests
{
    static readonly string root = Path.GetFullPath(Path.Combine(Here(), "../../.."));

    static string Here([CallerFilePath] string here = "") => here;

    [GeneratedRegex(@"```.*?```", RegexOptions.Singleline)]
    private static partial Regex Recipes { get; }

    /// <summary>Whoever moves or renames something finds here which page still has its old name.</summary>
    [Fact]
    public void Whatever_the_pages_name_is_there()
    {
        string[] folders = ["engine", "kit", "game", "content", "desktop", "tests", "bench", "checks", "docs"];
        string[] files = [.. folders.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(root, folder), "*", SearchOption.AllDirectories))
            .Where(file => !Regex.IsMatch(file, @"[/\\](obj|bin)[/\\]")).Select(file => file.Replace('\\', '/'))];
        HashSet<string> words = [.. files.Where(file => file.EndsWith(".cs") && !file.EndsWith("PagesTests.cs"))
            .SelectMany(file => Words(File.ReadAllText(file)).Append(Path.GetFileNameWithoutExtension(file)))];
        string[] scenes = [.. SceneList.All.Select(scene => scene.Name)];
        List<string> lacking = [];
        foreach (string page in files.Where(file => file.EndsWith(".md")).Append(Path.Combine(root, "README.md")))
        {
            string text = File.ReadAllText(page), prose = Recipes.Replace(text, "");
            // a recipe names what it makes
            HashSet<string> made = [.. Recipes.Matches(text).SelectMany(recipe => Words(recipe.Value))];

            foreach (Match link in Regex.Matches(prose, @"\]\(([^)#:]+)[#)]"))
                if (!Path.Exists(Path.Combine(Path.GetDirectoryName(page), link.Groups[1].Value))) Lacks(link.Value);
            foreach (Match scene in Regex.Matches(text, "--scene (?:\"([^\"]+)\"|(\\w+))"))
                if (!scenes.Contains(scene.Groups[1].Value + scene.Groups[2].Value) && !made.Contains(scene.Groups[2].Value)) Lacks(scene.Value);
            foreach (Match name in Regex.Matches(prose, "`([^`\n]+)`"))
            {
                string code = name.Groups[1].Value;
                if (code.StartsWith("./")) continue;
                if (Regex.IsMatch(code, @"^[\w/.]+/[\w.]*$"))
                {
                    if (!files.Any(file => $"{file}/".Contains($"/{code}")) && !made.Contains(Path.GetFileNameWithoutExtension(code))) Lacks(code);
                }
                else if (!Regex.IsMatch(code, "[-\"]") && Words(code).Any(word => !words.Contains(word) && !made.Contains(word))) Lacks(code);
            }

            void Lacks(string what) => lacking.Add($"{Path.GetRelativePath(root, page)}: {what}");
        }
        Assert.True(lacking.Count == 0, "These are named in the pages, and aren't there:\n" + string.Join('\n', lacking));
    }

    static IEnumerable<string> Words(string text) => Regex.Matches(text, @"[A-Za-z_]\w+").Select(word => word.Value);
}
