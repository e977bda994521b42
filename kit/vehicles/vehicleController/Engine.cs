namespace Qorvel;

/// <summary>On and off, drivers who come and go, and the end.</summary>
public partial class vehicleController
{
    [RunTime] public bool ignoreToTurnOnOrOffInputActive;

    public virtual void InitializeAudioElements() { }
    public virtual void changeVehicleState() { }
    public virtual void passengerGettingOnOff() { }
    public virtual void checkVehicleStateOnPassengerGettingOnOrOff(bool state) { }
    public virtual void setEngineOnOrOffState() { }
    public virtual void turnOnOrOff(bool state, bool previouslyTurnedOn) { }
    public virtual void setTurnOnState() { }
    public virtual void setTurnOffState(bool previouslyTurnedOn) { }
    public virtual void disableVehicle() { }
    public virtual void fixDestroyedVehicle() { }
    public virtual void startBrakeVehicleToStopCompletely() { }
    public virtual void endBrakeVehicleToStopCompletely() { }
    public virtual void activateAutoBrakeOnGetOff() { }
    public virtual void changeGravityControlUse(bool state) => (usingGravityControl, usingImpulse) = (state, false);
    public void setIgnoreToTurnOnOrOffInputActiveState(bool state) => ignoreToTurnOnOrOffInputActive = state;
}
