namespace Qorvel;

/// <summary>Takes control of another character, a vehicle or a thing.</summary>
public class overrideElementControlSystem : Behaviour
{
    public void stopOverride() { }
}
