using Qorvel.Audio;

namespace Qorvel;

/// <summary>On and off, drivers who come and go, and the end.</summary>
public partial class vehicleController
{
    /// <summary>Slower than this, a vehicle that was left has come to rest.</summary>
    protected const float Resting = .5f;

    [RunTime] public bool ignoreToTurnOnOrOffInputActive;
    /// <summary>The driver has left, and it brakes by itself.</summary>
    [RunTime] public bool autobrakeActive;

    protected bool isHeld;

    public virtual void InitializeAudioElements() { }

    /// <summary>A driver has got on, or off.</summary>
    public virtual void changeVehicleState()
    {
        driving = !driving;
        if (!driving) turnOnOrOff(false, isTurnedOn);
        else
        {
            if (mainVehicleHUDManager is { autoTurnOnWhenGetOn: true }) turnOnOrOff(true, isTurnedOn);
            autobrakeActive = braking = false;
        }
        mainVehicleGravityControl?.changeGravityControlState(driving);
        rotatingVehicleIn2_5dToRight = rotatingVehicleIn2_5dToRLeft = false;
    }

    public virtual void passengerGettingOnOff() { }
    public virtual void checkVehicleStateOnPassengerGettingOnOrOff(bool state) { }

    public virtual void setEngineOnOrOffState()
    {
        if (mainVehicleHUDManager?.hasFuel() ?? true) turnOnOrOff(!isTurnedOn, isTurnedOn);
    }

    public virtual void turnOnOrOff(bool state, bool previouslyTurnedOn)
    {
        if (vehicleDestroyed && state && !previouslyTurnedOn) return;

        isTurnedOn = state;
        if (state) setTurnOnState();
        else setTurnOffState(previouslyTurnedOn);
    }

    public virtual void setTurnOnState() { }

    public virtual void setTurnOffState(bool previouslyTurnedOn)
    {
        (motorInput, boostInput) = (0, 1);
        horizontalAxis = verticalAxis = 0;
        if (usingBoost) StopBoost(true);
        usingImpulse = false;
    }

    public virtual void disableVehicle()
    {
        vehicleDestroyed = true;
        setTurnOffState(false);
        isTurnedOn = false;
        Enabled = false;
    }

    public virtual void fixDestroyedVehicle()
    {
        if (!vehicleDestroyed) return;

        vehicleDestroyed = false;
        Enabled = true;
    }

    /// <summary>Whoever wants out, and not to jump, can step off now.</summary>
    public virtual bool MayBeLeft => true;

    public virtual void startBrakeVehicleToStopCompletely() => isHeld = true;
    public virtual void endBrakeVehicleToStopCompletely() => isHeld = false;

    /// <summary>Somebody wants to get off: neither waves nor wind move what floats.</summary>
    protected void HoldStill()
    {
        const float holds = 6;
        if (!isHeld || mainRigidbody is not { } body) return;

        var rises = currentNormal * Vector3.Dot(body.Velocity, currentNormal);
        body.Velocity = Vector3.Blend(body.Velocity, rises, Time.PhysicsStep * holds);
        currentSpeed = body.Velocity.OnPlane(currentNormal).Length();
    }

    public virtual void activateAutoBrakeOnGetOff() => braking = autobrakeActive = true;

    public virtual void checkAutoBrakeOnGetOffState()
    {
        if (autobrakeActive && mainRigidbody?.Velocity.Length() < Resting) braking = autobrakeActive = false;
    }

    public virtual void changeGravityControlUse(bool state) => (usingGravityControl, usingImpulse) = (state, false);
    public void setIgnoreToTurnOnOrOffInputActiveState(bool state) => ignoreToTurnOnOrOffInputActive = state;

    /// <summary>Prepares the element's source, heard from where it is, and plays or stops it.</summary>
    protected void setAudioState(AudioElement element, float minDistance, float volume, bool loop, bool play, bool stop)
    {
        if (element?.audioSource is not { } source) return;

        source.NearDistance = minDistance;
        source.Volume = volume;
        source.Loop = loop;
        source.Spatial = 1;
        if (play) AudioPlayer.Play(element, SceneObject);
        if (stop) AudioPlayer.Stop(element, SceneObject);
    }
}
