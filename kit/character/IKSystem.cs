namespace Qorvel;

/// <summary>Places a character's hands, feet and head after the animation.</summary>
public class IKSystem : Behaviour
{
    [RunTime] public bool isThirdPersonView = true, fullBodyAwarenessActive, IKBodyPaused;

    public void stopAllMovementCoroutines() { }
    public void disableAllIKStates() { }
    public void enableOrDisableIKSystemManagerState(bool state) => Enabled = state;
    public void setIKBodyState(bool state, string IKBodyStateName) { }
}
