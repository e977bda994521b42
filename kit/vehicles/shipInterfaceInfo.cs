namespace Qorvel;

/// <summary>The instruments of a vehicle.</summary>
public class shipInterfaceInfo : Behaviour
{
    public void enableOrDisableInterface(bool state) { }
    public void shipEnginesState(bool state) { }
}
