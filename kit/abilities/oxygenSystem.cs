namespace Qorvel;

/// <summary>How long a character can hold its breath.</summary>
public class oxygenSystem : Behaviour
{
    public bool firstPersonActive;
}
