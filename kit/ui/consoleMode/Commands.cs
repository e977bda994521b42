/*
 * Carries out a typed line. checkCurrentCommand tidies it, keeps it in the history, picks the
 * longest command that fits, reads its parameters from the end and calls its events. The name and
 * amount stay behind in fields, from which spawnObject takes them, so that method depends on the
 * last line whose parameters were read.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>What is typed is done if it is on the list, word for word and with all it takes; and some things that a list can have on it.</summary>
public partial class consoleMode
{
    /// <summary>Where what is spawned appears, and how far around.</summary>
    public Transform spawnPosition;
    public float maxRadiusToInstantiate;

    [RunTime] public string previousTextWritten = "";

    readonly List<Collider> around = [];
    string currentName;
    int currentAmount;

    /// <returns>Whether something was done.</returns>
    public bool checkCurrentCommand(string currentCommand)
    {
        // Makes single blanks of any run and drops those at the ends, as Fits compares with
        // exactly one blank after the name. Null becomes an empty line.
        string line = string.Join(' ', (currentCommand ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries));
        createNewCommandText("> " + line);
        if (line == "") return false;

        previousTextWritten = line;
        previousCommandList.Add(line);
        // One past the newest, so that the first press of the up arrow brings back this very line.
        // Wrong commands are kept too, and can be corrected.
        previousCommandListIndex = previousCommandList.Count;
        resetAutocompleteParameters();

        // of two that fit the longer one is meant
        if (Available.Where(command => Fits(command, line)).MaxBy(static command => command.Name.Length) is not { } found)
        {
            Tell(incorrectCommandMessage);
            return false;
        }
        // Only what follows the name is passed on: for a command named "spawn", "spawn crate 3"
        // leaves " crate 3".
        if (!ReadParameters(found, line[found.Name.Length..], out bool flag))
        {
            Tell(found.incorrectParametersText);
            return false;
        }

        Log.If(showDebugPrint, $"{found.Name}: {currentName} {currentAmount} {flag}");
        // Either the plain event or one for each parameter that the command has, in the order
        // amount, yes or no, name.
        if (!found.eventSendValues) found.eventToCall.Call();
        else
        {
            if (found.containsAmount) found.eventToCallAmount.Call(currentAmount);
            if (found.containsBool) found.eventToCallBool.Call(flag);
            if (found.containsName) found.eventToCallName.Call(currentName);
        }
        Tell(found.commandExecutedText);
        return true;
    }

    /// <summary>Some of what was named last, before the player.</summary>
    public void spawnObject()
    {
        // An amount of 0 passes ReadParameters and is turned away only here, with the same message
        // as an unknown name.
        if (Scenes.Find<prefabsManager>() is not { } prefabs || prefabs.getPrefabGameObject(currentName) is not { } template || currentAmount <= 0)
        {
            Tell("That object doesn't exist");
            return;
        }

        float above = prefabs.getPrefabSpawnOffset(currentName);
        for (int i = 0; i < currentAmount; i++)
        {
            var made = template.Clone(FreePlace() + Vector3.Up * above, spawnPosition.Rotation);
            made.Active = true;
        }
    }

    public void showSpawnObjectsList()
    {
        foreach (string name in NamesToSpawn()) createNewCommandText(name);
    }

    public static IEnumerable<string> NamesToSpawn() =>
        Scenes.Find<prefabsManager>()?.prefabTypeInfoList.SelectMany(static type => type.prefabInfoList).Select(static prefab => prefab.Name) ?? [];

    /// <summary>
    /// Spares by tag alone: whatever has health and neither of these two tags is killed.
    /// </summary>
    public void killAllEnemies() => Kill(static who => who.SceneObject.Tag is not ("Player" or "friend"));
    public void killAllCharacters() => Kill(static _ => true);

    public void destroyAllVehicles()
    {
        foreach (var vehicle in Scenes.FindAll<vehicleHUDManager>()) vehicle.destroyVehicle();
    }

    static void Kill(Func<health, bool> whom)
    {
        foreach (var life in Scenes.FindAll<health>())
            if (!life.dead && whom(life)) life.killByButton();
    }

    /// <summary>
    /// The blank after the name keeps "spawn" from fitting "spawner 2". A command without
    /// parameters fits only when nothing follows it.
    /// </summary>
    static bool Fits(commandInfo command, string line) => line.Equals(command.Name, StringComparison.OrdinalIgnoreCase)
        || command.TakesParameters && line.StartsWith(command.Name + " ", StringComparison.OrdinalIgnoreCase);

    /// <summary>The number stands last, a yes or no before it, and the rest is a name.</summary>
    bool ReadParameters(commandInfo command, string rest, out bool flag)
    {
        // Taken from the end, so a name may have several words: "large crate 3" gives 3 first and
        // leaves "large crate".
        List<string> words = [.. rest.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        (currentAmount, flag) = (0, false);
        // Digits only: "-3", "+3" and "1,000" fail, as does a missing number, for which TakeLast
        // gives an empty text.
        if (command.containsAmount && !(int.TryParse(TakeLast(words), NumberStyles.None, CultureInfo.InvariantCulture, out currentAmount)
            && currentAmount <= command.mostAmount)) return false;
        if (command.containsBool && !bool.TryParse(TakeLast(words), out flag)) return false;

        currentName = string.Join(' ', words);
        // A name must be there exactly when the command wants one; words left over otherwise make
        // the line wrong.
        return command.containsName == (currentName != "");
    }

    static string TakeLast(List<string> words)
    {
        if (words.Count == 0) return "";

        string last = words[^1];
        // Shortens the caller's list, so each call gets the word before the last one taken.
        words.RemoveAt(words.Count - 1);
        return last;
    }

    /// <summary>Not in a wall, nor in what has just been made.</summary>
    Vector3 FreePlace()
    {
        const float room = .35f;
        var middle = spawnPosition.Position;
        // Each try starts higher, from 0 up to 1.65 at the twelfth, in case the ground around is
        // full. The line from the middle rules out places behind a wall. If all fail, the middle
        // is taken, free or not.
        for (int tries = 0; tries < 12; tries++)
        {
            var aside = Chance.InCircle * maxRadiusToInstantiate;
            var place = middle + new Vector3(aside.X, tries * .15f, aside.Y);
            if (!Physics.Line(middle, place, triggers: false) && Physics.OverlapSphere(place, room, around, triggers: false) == 0) return place;
        }
        return middle;
    }
}
