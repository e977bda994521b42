using HollowHunt;
using HollowHunt.Desktop;

using LogFile log = new();
Log.Info("Hollow Hunt");

var options = Options.From(args);
Scenes.BuildList.Add(Showroom.Recipe);
Scenes.BuildList.Add(Samples.Recipe);
Window window = new(options);
if (window.Open("Hollow Hunt"))
{
    Scenes.Load(options.Scene ?? Scenes.BuildList[0].Name);
    window.Run();
}
