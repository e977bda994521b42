namespace Qorvel;

/// <summary>Places a character's hands, feet and head after the animation.</summary>
public class IKSystem : Behaviour
{
    public void stopAllMovementCoroutines() { }
    public void disableAllIKStates() { }
}
