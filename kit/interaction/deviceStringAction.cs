namespace Qorvel;

/// <summary>What a usable thing is called, and what can be done with it.</summary>
public class deviceStringAction : Behaviour
{
    public string deviceName;
    public string deviceAction;

    public void setDeviceAction(string newDeviceAction) => deviceAction = newDeviceAction;
}
