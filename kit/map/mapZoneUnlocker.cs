namespace Qorvel;

/// <summary>Uncovers a part of the map, like a map that is found.</summary>
public class mapZoneUnlocker : Behaviour
{
    public void unlockMapZone() { }
}
