using System.Reflection;
using HollowHunt.Bench;

Log.Written += (level, text) => { if (level != LogLevel.Info) Console.WriteLine($"{level}: {text}"); };
Environment.SetEnvironmentVariable("HOLLOW_HUNT_DATA", Directory.CreateTempSubdirectory("hollow-hunt-bench").FullName);

string wanted = args.FirstOrDefault() ?? "";
var rooms = Assembly.GetExecutingAssembly().GetTypes().Where(t => t.IsSubclassOf(typeof(Room)))
    .Where(t => t.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase)).OrderBy(t => t.Name);

foreach (Type room in rooms) ((Room)Activator.CreateInstance(room)).Measure();

Directory.Delete(UserFolders.Data, true);
return Room.AnyOver ? 1 : 0;
