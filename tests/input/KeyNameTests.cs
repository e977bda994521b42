using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace HollowHunt.Tests;

/// <summary>The words on a key are its name: whoever changes them must not have it vanish where somebody else asks for it.</summary>
public partial class KeyNameTests
{
    /// <summary>Words, where a constant would go along with the action or fail to compile.</summary>
    [GeneratedRegex("""
        (getButtonKey|LabelOf|HasButton|HoldsNow|WasPressed|KeyOf|KeyStrip\.\w+|(?<!Pieces\.)\b(Held)?Key)\("[^"]
            |isKeyboardButtonPressed\([^)]*"|[Aa]ction\.Name\s==\s"|(Action|Input)Name\s=\s"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex AsksByWords { get; }

    static string Here([CallerFilePath] string here = "") => here;

    [Fact]
    public void Nobody_asks_for_a_key_by_its_words()
    {
        string content = Path.GetFullPath("../../../content", Here());
        var asks = from file in Directory.EnumerateFiles(content, "*.cs", SearchOption.AllDirectories)
                   from line in File.ReadLines(file) where AsksByWords.IsMatch(line) select $"{Path.GetRelativePath(content, file)}: {line.Trim()}";
        Assert.True(!asks.Any(), "A constant beside the action tells whoever renames it that it is asked for here:\n" + string.Join('\n', asks));
    }

    [Fact]
    public void Whatever_everybody_asks_for_is_a_key_that_somebody_has()
    {
        var pages = Controls.Pages(Capability.WithEveryKey).ToArray();
        var names = pages.SelectMany(page => page.Actions).Select(action => action.Name).Concat(pages.Select(page => page.Name));
        var asked = typeof(KeyNames).GetFields().Where(field => field.IsLiteral).Select(field => (string)field.GetRawConstantValue());
        Assert.Empty(asked.Except(names));
    }
}
