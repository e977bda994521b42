namespace Qorvel;

/// <summary>Something that is pushed along a rail by whoever holds it.</summary>
public class railMechanism : Behaviour
{
    public float displaceRailSpeed = 1;

    [RunTime] public bool usingRail;

    public void setUsingRailState(bool state) => usingRail = state;
}
