namespace Qorvel;

/// <summary>Marks its object on the map.</summary>
public class mapObjectInformation : Behaviour
{
    public void addMapObject(string mapIconType) { }
    public void removeMapObject() { }
}
