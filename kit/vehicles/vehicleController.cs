/*
 * Gives neutral answers, 0 for speeds and motor input and no reaction to camera or rotation
 * requests, so that a kind of vehicle overrides only what it needs.
 */
namespace Qorvel;

/// <summary>Drives one kind of vehicle.</summary>
public class vehicleController : Behaviour
{
    public virtual float getCurrentSpeed() => 0;
    public virtual float getMaxForwardSpeed() => 0;
    /// <summary>Below 0 in reverse.</summary>
    public virtual float getMotorInput() => 0;
    public virtual void setUseRightDirectionForCameraDirectionState(bool state) { }
    public virtual void setUseForwardDirectionForCameraDirectionState(bool state) { }
    public virtual void setAddExtraRotationPausedState(bool state) { }
}
