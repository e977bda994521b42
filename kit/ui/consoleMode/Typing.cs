/*
 * Builds the typed line key by key. ReadKeys passes characters and special keys to
 * checkKeyPressed, which writes, deletes, recalls an earlier line, completes the current one or
 * hands it to checkCurrentCommand. Completions and Ready both draw on the available commands, the
 * first for a line that was begun, the second for a choice of whole lines.
 */
namespace Qorvel;

/// <summary>The line that is being typed: what was typed before comes back with the arrows, and names end by themselves with the tab key.</summary>
public partial class consoleMode
{
    public string tabKeyName = "tab", deleteKeyName = "delete", spaceKeyName = "space", backSpaceKeyName = "backspace", returnKeyName = "return",
        enterKeyName = "enter", downArrowKeyName = "downarrow", upArrowKeyName = "uparrow", alphaKeyName = "alpha";
    /// <summary>Characters besides letters and digits.</summary>
    public string allowedKeysList = " -'";
    /// <summary>Of a line.</summary>
    public int mostCharacters = 80;

    /// <summary>The oldest first.</summary>
    [RunTime] public List<string> previousCommandList = [];
    /// <summary>
    /// Equal to the list's length after a new line, which means that none is recalled yet.
    /// </summary>
    [RunTime] public int previousCommandListIndex;

    // a press of the tab key goes on from the one before
    string currentAutocompleteCommandFound;
    int currentAutocompleteCommandIndex;

    void ReadKeys()
    {
        // as the keyboard of the player has them
        foreach (char typed in Input.Typed)
        {
            checkKeyPressed(typed switch { '\b' => backSpaceKeyName, '\n' => returnKeyName, ' ' => spaceKeyName, _ => typed.ToString() });
            // A command may have closed the console; the characters after it must not go into the
            // line.
            if (!consoleOpened) return;
        }
        foreach (var key in (KeyCode[])[KeyCode.Tab, KeyCode.UpArrow, KeyCode.DownArrow, KeyCode.Delete])
            if (Input.WasPressed(key)) checkKeyPressed(key.ToString());
    }

    /// <summary>By the key's name, or what it writes.</summary>
    public void checkKeyPressed(string keyPressed)
    {
        if (string.IsNullOrEmpty(keyPressed)) return;

        // Key codes come as "UpArrow" or "Tab" and the names are in small letters, so a name set
        // with capitals would match nothing.
        string key = keyPressed.ToLowerInvariant();
        if (key == tabKeyName)
        {
            // Returns before the reset below, which would forget the text that the completions
            // started from.
            Complete();
            ShowLine();
            return;
        }

        resetAutocompleteParameters();
        // Names are tried before single characters. "Alpha5" becomes "alpha5" and writes its last
        // character, 5; a single character is written as it came, so capitals stay.
        if (key == upArrowKeyName) Recall(-1);
        else if (key == downArrowKeyName) Recall(1);
        else if (key == deleteKeyName || key == backSpaceKeyName) currentTextWritten = currentTextWritten[..Math.Max(currentTextWritten.Length - 1, 0)];
        else if (key == returnKeyName || key == enterKeyName)
        {
            string line = currentTextWritten;
            currentTextWritten = "";
            checkCurrentCommand(line);
        }
        else if (key == spaceKeyName) Write(' ');
        else if (key.StartsWith(alphaKeyName, StringComparison.Ordinal) && key.Length == alphaKeyName.Length + 1) Write(key[^1]);
        else if (key.Length == 1) Write(keyPressed[0]);
        ShowLine();
    }

    public void resetAutocompleteParameters() => (currentAutocompleteCommandFound, currentAutocompleteCommandIndex) = (null, -1);

    /// <summary>What the line could become, in the order in which the tab key goes through it.</summary>
    public string[] Completions(string start)
    {
        // Blanks at the end are kept, because they matter: "spawn" is completed to "spawn ", and
        // only then do the names that may follow it appear.
        start = start.TrimStart();
        var names = from command in Available
                    where command.namesToComplete is not null && start.StartsWith(command.Name + " ", StringComparison.OrdinalIgnoreCase)
                    from name in command.namesToComplete() select $"{command.Name} {name}{(command.containsAmount ? " " : "")}";
        // Only longer texts count, so a line that is already whole isn't offered again.
        return [.. Available.Select(static command => command.Name + (command.TakesParameters ? " " : "")).Concat(names)
            .Where(each => each.Length > start.Length && each.StartsWith(start, StringComparison.OrdinalIgnoreCase))];
    }

    /// <summary>Whole lines, for those who choose instead of typing.</summary>
    public IEnumerable<string> Ready()
    {
        // Without parameters the bare name is enough, a yes or no gives two lines, and names give
        // one each, with an amount of 1 if one is needed. A command whose names aren't known gives
        // none.
        foreach (var command in Available)
            if (!command.TakesParameters) yield return command.Name;
            else if (command.containsBool && !command.containsName)
                foreach (string answer in (string[])["true", "false"]) yield return $"{command.Name} {answer}";
            else
                foreach (string name in command.namesToComplete?.Invoke() ?? []) yield return $"{command.Name} {name}{(command.containsAmount ? " 1" : "")}";
    }

    void Complete()
    {
        if (currentTextWritten.Trim() == "") return;

        // Remembers what was typed, since the line itself is overwritten below and the next press
        // has to search with the same start.
        currentAutocompleteCommandFound ??= currentTextWritten;
        string[] all = Completions(currentAutocompleteCommandFound);
        if (all.Length == 0) return;

        // Starts at -1, so with two completions the presses give 0, 1, 0 and so on.
        currentAutocompleteCommandIndex = (currentAutocompleteCommandIndex + 1) % all.Length;
        currentTextWritten = all[currentAutocompleteCommandIndex];
    }

    void Write(char typed)
    {
        // A character that isn't allowed, or is one too many, is dropped silently.
        if (currentTextWritten.Length < mostCharacters && (char.IsLetterOrDigit(typed) || allowedKeysList.Contains(typed))) currentTextWritten += typed;
    }

    void Recall(int by)
    {
        if (previousCommandList.Count == 0) return;

        // With three lines the index starts at 3: up gives 2, the newest, then 1 and 0, and stays
        // there. Down stops at the newest and doesn't return to an empty line.
        previousCommandListIndex = Math.Clamp(previousCommandListIndex + by, 0, previousCommandList.Count - 1);
        currentTextWritten = previousCommandList[previousCommandListIndex];
    }
}
