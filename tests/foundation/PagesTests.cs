/*
 * Reads the Markdown pages and compares them with the source tree. The first test looks up links,
 * scene names and names in backticks, gathers what is missing and reports it at the end. The
 * second looks for each C# recipe in the files under content and tests/recipes. Both start from
 * root, which comes from the place where this source was compiled, so the tree must be there when
 * they run.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace HollowHunt.Tests;

/// <summary>The pages in docs/ speak of the game as it is.</summary>
public partial class PagesTests
{
    /// <summary>
    /// The path starts with the file itself, so the first step up only drops its name. The next two
    /// leave foundation and tests.
    /// </summary>
    static readonly string root = Path.GetFullPath(Path.Combine(Here(), "../../.."));

    /// <summary>
    /// The compiler fills in the path of the calling file, which is this one.
    /// </summary>
    static string Here([CallerFilePath] string here = "") => here;

    /// <summary>
    /// The lazy match ends at the next fence, so the prose between two recipes is not swallowed.
    /// Singleline lets it run over line ends.
    /// </summary>
    [GeneratedRegex(@"```.*?```", RegexOptions.Singleline)]
    private static partial Regex Recipes { get; }

    /// <summary>Whoever moves or renames something finds here which page still has its old name.</summary>
    [Fact]
    public void Whatever_the_pages_name_is_there()
    {
        string[] folders = ["engine", "kit", "game", "content", "desktop", "tests", "bench", "checks", "docs"];
        // Build output is left out, since old names may live on there. With forward slashes the
        // paths compare with those in the pages on any system.
        string[] files = [.. folders.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(root, folder), "*", SearchOption.AllDirectories))
            .Where(file => !Regex.IsMatch(file, @"[/\\](obj|bin)[/\\]")).Select(file => file.Replace('\\', '/'))];
        // These tests don't count as a source of names, or a word used here would vouch for
        // itself. A file's name counts as well as its contents.
        HashSet<string> words = [.. files.Where(file => file.EndsWith(".cs") && !file.EndsWith("PagesTests.cs"))
            .SelectMany(file => Words(File.ReadAllText(file)).Append(Path.GetFileNameWithoutExtension(file)))];
        string[] scenes = [.. SceneList.All.Select(scene => scene.Name)];
        List<string> lacking = [];
        // The README lies in the root, which is not among the folders.
        foreach (string page in files.Where(file => file.EndsWith(".md")).Append(Path.Combine(root, "README.md")))
        {
            string text = File.ReadAllText(page), prose = Recipes.Replace(text, "");
            // a recipe names what it makes
            HashSet<string> made = [.. Recipes.Matches(text).SelectMany(recipe => Words(recipe.Value))];

            // The target ends at a #, so guide.md#start is looked up as guide.md, from the folder
            // of the page. Targets with a colon, such as web addresses, and bare anchors don't
            // match.
            foreach (Match link in Regex.Matches(prose, @"\]\(([^)#:]+)[#)]"))
                if (!Path.Exists(Path.Combine(Path.GetDirectoryName(page), link.Groups[1].Value))) Lacks(link.Value);
            // Recipes are searched here too, unlike for links and names.
            foreach (Match scene in Regex.Matches(text, "--scene (?:\"([^\"]+)\"|(\\w+))"))
            {
                // One of the two groups is empty, so this gives the name with or without quotes.
                string called = scene.Groups[1].Value + scene.Groups[2].Value;
                if (!scenes.Contains(called) && !made.Contains(Words(called).First())) Lacks(scene.Value);
            }
            foreach (Match name in Regex.Matches(prose, "`([^`\n]+)`"))
            {
                string code = name.Groups[1].Value;
                if (code.StartsWith("./")) continue;
                // Something like kit/health.cs or engine/ is taken for a path. Other names are
                // split into words that must all occur in the code or a recipe, unless they hold a
                // dash or a quotation mark.
                if (Regex.IsMatch(code, @"^[\w/.]+/[\w.]*$"))
                {
                    // The slash in front makes the path begin at a whole folder name.
                    if (!files.Any(file => $"{file}/".Contains($"/{code}")) && !made.Contains(Path.GetFileNameWithoutExtension(code))) Lacks(code);
                }
                else if (!Regex.IsMatch(code, "[-\"]") && Words(code).Any(word => !words.Contains(word) && !made.Contains(word))) Lacks(code);
            }

            void Lacks(string what) => lacking.Add($"{Path.GetRelativePath(root, page)}: {what}");
        }
        Assert.True(lacking.Count == 0, "These are named in the pages, and aren't there:\n" + string.Join('\n', lacking));
    }

    /// <summary>Whoever follows a recipe to the letter gets what builds and plays: it stands in a file, word for word.</summary>
    [Fact]
    public void Recipes_are_code_that_is_compiled()
    {
        string[] code = [.. ((string[])["content", "tests/recipes"]).SelectMany(folder => Directory.EnumerateFiles(Path.Combine(root, folder), "*.cs",
            SearchOption.AllDirectories)).Select(file => Plain(File.ReadAllText(file)))];
        foreach (string page in Directory.EnumerateFiles(Path.Combine(root, "docs/recipes")))
            foreach (Match recipe in Regex.Matches(File.ReadAllText(page), "```csharp\n(.*?)```", RegexOptions.Singleline))
                Assert.True(code.Any(file => file.Contains(Plain(recipe.Groups[1].Value))),
                    $"{Path.GetFileName(page)}: no file has this\n{recipe.Groups[1].Value}");

        // however far it stands to the right
        static string Plain(string text) => Regex.Replace(text.Trim(), @"\s+", " ");
    }

    /// <summary>
    /// A word has at least two characters, so a lone letter such as the T of a generic type is not
    /// looked up.
    /// </summary>
    static IEnumerable<string> Words(string text) => Regex.Matches(text, @"[A-Za-z_]\w+").Select(word => word.Value);
}
