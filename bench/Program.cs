using System.Diagnostics;
using System.Reflection;
using HollowHunt.Bench;

string wanted = args.FirstOrDefault() ?? "";
Room.Wishes = [.. args.Skip(1)];
var rooms = Assembly.GetExecutingAssembly().GetTypes().Where(t => t.IsSubclassOf(typeof(Room)))
    .Where(t => t.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase)).OrderBy(t => t.Name).ToList();

// each room in a fresh program: the game keeps static state, and one room's crowd would slow the next
if (rooms.Count > 1)
{
    int over = 0;
    foreach (var room in rooms)
    {
        using var program = Process.Start(Environment.ProcessPath, [Assembly.GetExecutingAssembly().Location, room.Name]);
        program.WaitForExit();
        over |= program.ExitCode;
    }
    return over;
}

Log.Written += (level, text) => { if (level != LogLevel.Info) Console.WriteLine($"{level}: {text}"); };
Environment.SetEnvironmentVariable("HOLLOW_HUNT_DATA", Directory.CreateTempSubdirectory("hollow-hunt-bench").FullName);
foreach (var room in rooms) ((Room)Activator.CreateInstance(room)).Measure();

Directory.Delete(UserFolders.Data, true);
return Room.AnyOver ? 1 : 0;
