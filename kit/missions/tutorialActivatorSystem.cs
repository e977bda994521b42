namespace Qorvel;

/// <summary>Shows a player how something is done, the first time that he gets there.</summary>
public class tutorialActivatorSystem : Behaviour
{
    public bool tutorialEnabled = true;
}
