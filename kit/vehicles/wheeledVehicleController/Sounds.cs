namespace Qorvel;

/// <summary>The engine, as one hears and sees it; horn, blows and boost.</summary>
public abstract partial class wheeledVehicleController
{
    /// <summary>Metres a second from which on a blow is heard.</summary>
    public int collisionForceLimit = 5;

    readonly List<Particles> boostingParticles = [];

    public override void InitializeAudioElements()
    {
        var parts = otherCarParts;
        Bind(parts.engineStartAudioElement, parts.engineStartClip, parts.engineStartAudio);
        Bind(parts.engineAudioElement, parts.engineClip, parts.engineAudio);
        Bind(parts.engineEndAudioElement, parts.engineEndClip, parts.engineAudio);
        Bind(parts.skidAudioElement, parts.skidClip, parts.skidAudio);
        Bind(parts.hornAudioElement, parts.hornClip, parts.hornAudio);
        parts.crashAudioElements = Bound(parts.crashClips, parts.crashAudio);
        foreach (var gear in gearsList) Bind(gear.gearShiftingAudioElement, gear.gearShiftingClip, parts.gearShiftingSound);
    }

    public override void setTurnOnState()
    {
        setAudioState(otherCarParts.engineAudioElement, 5, 0, true, true, false);
        setAudioState(otherCarParts.skidAudioElement, 5, 0, true, true, false);
        setAudioState(otherCarParts.engineStartAudioElement, 5, .7f, false, true, false);
    }

    public override void setTurnOffState(bool previouslyTurnedOn)
    {
        base.setTurnOffState(previouslyTurnedOn);
        if (previouslyTurnedOn)
        {
            setAudioState(otherCarParts.engineAudioElement, 5, 0, false, false, true);
            setAudioState(otherCarParts.engineEndAudioElement, 5, 1, false, true, false);
        }
        steerInput = 0;
    }

    public override void changeGravityControlUse(bool state)
    {
        base.changeGravityControlUse(state);
        if (state) changeGear(0);
    }

    public override void disableVehicle()
    {
        Silence(stop: true);
        if (skidMarksManager is { } marks) marks.setSkidsEnabledState(false);
        base.disableVehicle();
        stopVehicleParticles();
    }

    public override void fixDestroyedVehicle()
    {
        if (vehicleDestroyed && skidMarksManager is { } marks) marks.setSkidsEnabledState(true);
        base.fixDestroyedVehicle();
    }

    public void stopVehicleParticles()
    {
        foreach (var wheel in AllWheels) Play(wheel.wheelParticleSystem, false);
        foreach (var exhaust in otherCarParts.normalExhaust) Play(exhaust, false);
        foreach (var exhaust in otherCarParts.heavyExhaust) Play(exhaust, false);
    }

    public override void pressHorn()
    {
        base.pressHorn();
        setAudioState(otherCarParts.hornAudioElement, 5, 1, false, true, false);
    }

    /// <summary>The vehicle passes on what it runs into.</summary>
    public override void setCollisionDetected(Contact currentCollision)
    {
        SoundBlow(currentCollision, collisionForceLimit, otherCarParts.crashAudioElements);
    }

    public override void inputJump()
    {
        if (!CanDrive || !isTurnedOn || !vehicleControllerSettings.canJump) return;

        if (usingHoverBoardWaypoint) JumpOffRail();
        else jumpInputPressed = true;
    }

    // on a rail one can only let go

    public override void inputHoldOrReleaseJump(bool holdingButton)
    {
        if (!usingHoverBoardWaypoint || !holdingButton) base.inputHoldOrReleaseJump(holdingButton);
    }

    public override void inputHoldOrReleaseTurbo(bool holdingButton)
    {
        if (!usingHoverBoardWaypoint || !holdingButton) base.inputHoldOrReleaseTurbo(holdingButton);
    }

    public override void inputSetTurnOnState()
    {
        if (CanDrive && mainVehicleHUDManager is { canSetTurnOnState: true }) setEngineOnOrOffState();
    }

    public override void usingBoosting() => ShowBoosting(boostingParticles);

    void Silence(bool stop)
    {
        setAudioState(otherCarParts.engineAudioElement, 5, 0, true, false, stop);
        setAudioState(otherCarParts.skidAudioElement, 5, 0, true, false, stop);
        setAudioState(otherCarParts.engineStartAudioElement, 5, .7f, false, false, stop);
    }

    /// <summary>Louder the more the motor pushes, and higher the faster it turns.</summary>
    protected void Hum(float push, float minRPM, float maxRPM)
    {
        if (otherCarParts.engineAudio is not { } sound || vehicleDestroyed) return;

        sound.Volume = isTurnedOn ? float.Lerp(sound.Volume, Math.Clamp(push, .35f, .85f), Share(5)) : sound.Volume;
        sound.Pitch = float.Lerp(sound.Pitch, 1 + Math.Clamp((currentRPM - minRPM / 1.5f) / (minRPM + maxRPM), 0, 1), Share(5));
    }

    /// <param name="fast">From this speed on, and with so much push, it smokes heavily.</param>
    protected void Smoke(float fast, float push)
    {
        foreach (var exhaust in otherCarParts.normalExhaust) Play(exhaust, isTurnedOn && currentSpeed < fast);
        foreach (var exhaust in otherCarParts.heavyExhaust) Play(exhaust, isTurnedOn && currentSpeed > fast && motorInput > push);
    }
}
