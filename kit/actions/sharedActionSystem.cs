namespace Qorvel;

/// <summary>Actions of two characters together.</summary>
public class sharedActionSystem : Behaviour
{
    [RunTime] public bool sharedActionActive;
}
