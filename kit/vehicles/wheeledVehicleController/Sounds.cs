/*
 * Adds tyres, gears and jumping to what the base vehicle does when it starts, stops, breaks or is
 * repaired. Most methods here extend a base method, and their place before or after the base call
 * matters where both touch the same state. Hum is called with the motor's push and shapes the
 * engine's sound from it and from currentRPM.
 */
namespace Qorvel;

/// <summary>What one hears of tyres and gears, besides the engine.</summary>
public abstract partial class wheeledVehicleController
{
    public override void InitializeAudioElements()
    {
        base.InitializeAudioElements();
        Bind(otherCarParts.skidAudioElement, otherCarParts.skidClip, otherCarParts.skidAudio);
        foreach (var gear in gearsList) Bind(gear.gearShiftingAudioElement, gear.gearShiftingClip, otherCarParts.gearShiftingSound);
    }

    public override void setTurnOnState()
    {
        // Squeal later sets only the volume of the skid source and never starts it.
        setAudioState(otherCarParts.skidAudioElement, 5, 0, true, true, false);
        base.setTurnOnState();
    }

    public override void setTurnOffState(bool previouslyTurnedOn)
    {
        base.setTurnOffState(previouslyTurnedOn);
        steerInput = 0;
    }

    public override void changeGravityControlUse(bool state)
    {
        base.changeGravityControlUse(state);
        // ChangeGearByItself does nothing under gravity control, so the gear must be brought down
        // here.
        if (state) changeGear(0);
    }

    public override void disableVehicle()
    {
        if (skidMarksManager is { } marks) marks.setSkidsEnabledState(false);
        base.disableVehicle();
    }

    public override void fixDestroyedVehicle()
    {
        // vehicleDestroyed is read before the base method runs, so the answer is the state at the
        // time of the call.
        if (vehicleDestroyed && skidMarksManager is { } marks) marks.setSkidsEnabledState(true);
        base.fixDestroyedVehicle();
    }

    public override void stopVehicleParticles()
    {
        base.stopVehicleParticles();
        foreach (var wheel in AllWheels) Play(wheel.wheelParticleSystem, false);
    }

    public override void inputJump()
    {
        if (!CanDrive || !isTurnedOn || !vehicleControllerSettings.canJump) return;

        // On a rail the jump happens at once; otherwise only a wish is noted, which JumpFromGround
        // clears.
        if (usingHoverBoardWaypoint) JumpOffRail();
        else jumpInputPressed = true;
    }

    protected override void Silence(bool stop)
    {
        base.Silence(stop);
        setAudioState(otherCarParts.skidAudioElement, 5, 0, true, false, stop);
    }

    /// <summary>Louder the more the motor pushes, and higher the faster it turns.</summary>
    protected void Hum(float push, float minRPM, float maxRPM)
    {
        if (otherCarParts.engineAudio is not { } sound || vehicleDestroyed) return;

        sound.Volume = isTurnedOn ? float.Lerp(sound.Volume, Math.Clamp(push, .35f, .85f), Share(5)) : sound.Volume;
        // With minRPM 900 and maxRPM 6000, the pitch heads for 1 up to 600 revolutions, 1.5 at
        // 4050 and 2 from 7500 on.
        sound.Pitch = float.Lerp(sound.Pitch, 1 + Math.Clamp((currentRPM - minRPM / 1.5f) / (minRPM + maxRPM), 0, 1), Share(5));
    }
}
