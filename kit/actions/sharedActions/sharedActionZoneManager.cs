/*
 * Keeps one list of the scene's shared action zones: zones enter and leave it themselves, and at
 * the start it is filled anew from a search of the scene.
 */
namespace Qorvel;

/// <summary>Knows the places of a scene where two can do something together.</summary>
public class sharedActionZoneManager : basicSingleManager<sharedActionZoneManager>
{
    public bool sharedActionZonesEnabled = true;

    [RunTime] public List<sharedActionZone> sharedActionZoneList = [];

    public bool isSharedActionZonesEnabled() => sharedActionZonesEnabled;
    public void setSharedActionZonesEnabledState(bool state) => sharedActionZonesEnabled = state;
    public List<sharedActionZone> getSharedActionZoneList() => sharedActionZoneList;

    protected override void OnStart() => getAllSharedActionZonesOnScene();

    public void getAllSharedActionZonesOnScene()
    {
        // Emptied first, so that zones which had already entered themselves aren't listed twice.
        sharedActionZoneList.Clear();
        sharedActionZoneList.AddRange(Scenes.FindAll<sharedActionZone>());
    }
}
