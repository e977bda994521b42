namespace Qorvel;

/// <summary>Tells each time that its object is switched on.</summary>
public class onEnableCheckSystem : Behaviour
{
    public bool checkEnabled;
    public EventList eventOnEnabled = new();

    protected override void OnEnable()
    {
        if (checkEnabled) eventOnEnabled.Call();
    }
}
