using HollowHunt;
using HollowHunt.Desktop;

using LogFile log = new();
Log.Info("Hollow Hunt");
using SoleOwner owner = new();

var options = Options.Of(args);
Scenes.BuildList.AddRange(options.Scene == null ? SceneList.Played : SceneList.All);
Settings.Apply();
HuntScene.Wandering = options.Wander ?? HuntScene.Wandering;
Window window = new(options);
if (!window.Open(owner.Keeps ? "Hollow Hunt" : "Hollow Hunt - nothing is kept, because another one is running"))
{
    Log.Error("There is no screen to open a window on");
    return 1;
}

if (options.Scene != null) Scenes.Load(options.Scene);
window.Run();
Preferences.Save();
return 0;
