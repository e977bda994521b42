namespace Qorvel.Localization;

/// <summary>Reads a file of translations: a line for each text, a column for each language, the key in the first.</summary>
public class localizationFileLoader
{
    const string BetweenTitles = "\",\"";

    string mainFileText;

    public void loadFile(string filePath, bool useResourcesPath) =>
        mainFileText = (useResourcesPath ? BuiltInTexts.Find(filePath) : Files.ReadText(filePath)) ?? "";

    /// <summary>The texts of one language by their keys; null for a language that the file lacks.</summary>
    public Dictionary<string, string> GetDictionaryValues(string attributeID)
    {
        if (mainFileText is null)
        {
            Log.Warning("WARNING: Dictionary not found when updating file, make sure to create a localization file before");
            return null;
        }

        string[] lines = mainFileText.Split('\n');
        int column = Array.FindIndex(lines[0].Split(BetweenTitles), title => title.Contains(attributeID));
        return column < 0 ? null : Column(lines.Skip(1), column);
    }

    /// <summary>Reads a file without titles.</summary>
    public Dictionary<string, string> GetDictionaryValues(int column) => Column(mainFileText.Split('\n'), column);

    static Dictionary<string, string> Column(IEnumerable<string> lines, int column)
    {
        Dictionary<string, string> texts = [];
        // a language that the file doesn't have
        if (column < 0) return texts;

        foreach (string line in lines)
            if (Cells(line) is var cells && cells.Count > column) texts.TryAdd(cells[0], cells[column]);
        return texts;
    }

    /// <summary>A comma within quotes belongs to the text.</summary>
    static List<string> Cells(string line)
    {
        List<string> cells = [];
        int quotesLeft = line.Count(c => c == '"'), start = 0;
        for (int i = 0; i < line.Length; i++)
        {
            if (line[i] == '"') quotesLeft--;
            if (line[i] != ',' || quotesLeft % 2 != 0) continue;

            cells.Add(Trim(line[start..i]));
            start = i + 1;
        }
        cells.Add(Trim(line[start..]));
        return cells;
    }

    static string Trim(string cell) => cell.TrimStart(' ', '"').TrimEnd('\r', '"');
}
