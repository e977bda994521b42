namespace Qorvel;

/// <summary>What each way to move changes about a character's weapons and input.</summary>
public class externalControllerBehaviorManager : Behaviour
{
    public void setExternalControllerActive(string nameToCheck) { }
    public void setExternalControllerDeactive(string nameToCheck) { }
}
