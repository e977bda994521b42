using System.Diagnostics;
using System.Globalization;
using HollowHunt;
using HollowHunt.Desktop;

// the process may have built the game before it
long programStart = Stopwatch.GetTimestamp();

if (args.Contains("--keys"))
{
    Console.WriteLine($"Free on foot: {string.Join(", ", Controls.FreeKeys())}");
    return 0;
}
if (Array.IndexOf(args, "--sculpt") is var at and >= 0)
{
    Sculptures.Make(float.Parse(args[at + 1], CultureInfo.InvariantCulture));
    return 0;
}
var options = Options.Of(args);
using PlayedByHands played = options.Hands == null ? null : new(options.Live);
using LogFile log = new() { OnlyAsErrors = played != null };
if (played?.Read(options.Hands) == false) return 1;

EarlyEnd.IsAwaited = options is { Hands: null, Picture: null, Measures: false, Rehearses: 0 };
AppDomain.CurrentDomain.UnhandledException += (_, crash) => EarlyEnd.Show($"{crash.ExceptionObject}");
Log.Info($"Hollow Hunt {GameVersion.Text}");
using SoleOwner owner = new();
OpenAlready.owner = owner;
// whoever tries out a scene has nothing to lose
bool waits = SoleOwner.BelongsToAnother && options.Scene == null;

// a page in a small window leaves the other one to be seen
if (!waits) Settings.Apply();
Settings.TriesOut = options.Scene != null;
FunctionTester.IsWanted = options.HasShortcuts;
HuntScene.Wandering = options.Wander ?? HuntScene.Wandering;
Window window = new(options, programStart);
// other cores find the scenes, and make the first, while the window opens
var finding = Background.Run(FindScenes);
bool isOpen = window.Open(owner.Keeps || waits ? "Hollow Hunt"
    : $"Hollow Hunt - nothing is kept, because {(SoleOwner.BelongsToAnother ? "another one is running" : "its folder can't be written")}");
if (!finding.Result) return 1;
if (!isOpen)
{
    EarlyEnd.Tell("There is no screen to open a window on");
    return 1;
}

if (options.Rehearses > 0)
{
    window.Rehearse(options.Rehearses);
    return 0;
}
if (options.Hunters.Length > 0) Scenes.Current.Add(new("Spawner") { new SpawnManager { monsters = Catalogue.Named(options.Hunters) } });
bool isPlayed = played == null && options is { Picture: null, Measures: false } && Scenes.IndexOf(options.Scene) >= 0;
// whoever waits for it sees how far it is
if (isPlayed) Preferences.Set(new QorvelLoadingScreenSystem().sceneToLoadAsyncPrefsName, Scenes.IndexOf(options.Scene));
if (options.Scene != null && !Scenes.Load(isPlayed ? GameScenes.LoadingScreen : options.Scene) && played != null) return 1;
if (played != null) return played.In(window) ? 0 : 1;
if (options.Scene != null && !isPlayed) window.GetReady();

window.Run();
Preferences.Save();
return 0;

bool FindScenes()
{
    // all others take a while to find; whoever waits does so in one of them
    bool isOfGame = options.Scene == null && !waits || Array.Exists(SceneList.Played, scene => scene.Name == options.Scene);
    Scenes.BuildList.AddRange(isOfGame ? SceneList.Played : SceneList.All);
    if (options.Rehearses > 0) return true;
    if (options.Scene == null) Scenes.LoadInBackground(waits ? OpenAlready.Recipe.Name : GameScenes.MainMenu);
    else if (Scenes.IndexOf(options.Scene) < 0)
    {
        var names = Scenes.BuildList.Select(scene => scene.Name).Order();
        EarlyEnd.Tell($"There is no scene called \"{options.Scene}\". These can be opened:\n  {string.Join("\n  ", names)}");
        return false;
    }
    // a scene asks for them as it is made
    else if (options is { Hands: null, Hunters: [] }) Scenes.BeginAhead(options.Scene);
    return true;
}
