namespace Qorvel;

/// <summary>Base of the ways to move that take over from the character controller: climbing, swimming, flying and others.</summary>
public class externalControllerBehavior : Behaviour
{
    public string behaviorName;
    public bool externalControllerJumpEnabled;

    [Setting] protected bool behaviorCurrentlyActive;

    public bool isBehaviorCurrentlyActive() => behaviorCurrentlyActive;
    /// <summary>Moves the character for one physics step.</summary>
    public virtual void updateControllerBehavior() { }
    /// <summary>Gives the movement back to the controller.</summary>
    public virtual void disableExternalControllerState() { }
    public virtual void setJumpActiveForExternalForce() { }
    public virtual void setExtraImpulseForce(Vector3 forceAmount, bool useCameraDirection) { }
    public virtual void checkIfActivateExternalForce() { }
    public virtual void setExternalForceActiveState(bool state) { }
    public virtual void setExternalForceEnabledState(bool state) { }
    public virtual void checkChangeCameraViewStateOnExternalControllerBehavior() { }
}
