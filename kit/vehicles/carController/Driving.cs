namespace Qorvel;

/// <summary>Steering, gears, the motor and the brakes.</summary>
public partial class carController
{
    /// <summary>Seconds that a change of gear takes.</summary>
    const float ShiftTime = .5f;

    /// <summary>Revolutions at which a powered wheel gets no more torque.</summary>
    const float FastestWheel = 3000;

    [RunTime] public int currentGear;
    /// <summary>Revolutions of all powered wheels together, and of the motor.</summary>
    [RunTime] public float currentRearRPM, currentRPM;
    /// <summary>Somebody wants it to stop altogether.</summary>
    [RunTime] public bool externalBrakeActive;
    [RunTime] public float steerInput, driftAngle, acceleration;

    float defSteerAngle, lastVelocity;

    static float Share(float rate) => Math.Clamp(rate * Time.FrameTime, 0, 1);

    /// <summary>Each call is a change of its own.</summary>
    public void changeGear(int gear) => StartRoutine(ChangeGear(gear));

    public override void startBrakeVehicleToStopCompletely() => braking = externalBrakeActive = true;
    public override void endBrakeVehicleToStopCompletely() => braking = externalBrakeActive = false;

    void Steer()
    {
        steerInput = float.Lerp(steerInput, horizontalAxis, Share(settings.steerInputSpeed));
        currentRearRPM = 0;
        foreach (var wheel in wheelsList)
        {
            if (wheel.steerable) wheel.wheelCollider.SteerAngle = settings.steerAngleLimit * steerInput * (wheel.reverseSteer ? -1 : 1);
            if (wheel.powered) currentRearRPM += wheel.wheelCollider.Revolutions;
        }
    }

    void ChangeGearByItself()
    {
        if (changingGear || usingGravityControl || gearsList.Count == 0) return;

        if (currentGear < gearsList.Count - 1 && currentSpeed >= gearsList[currentGear].gearSpeed && currentRearRPM > 0) changeGear(currentGear + 1);
        else if (currentGear > 0 && currentSpeed < gearsList[currentGear - 1].gearSpeed) changeGear(currentGear - 1);
    }

    IEnumerator<Wait> ChangeGear(int gear)
    {
        changingGear = true;
        if (gear >= 0 && gear < gearsList.Count) setAudioState(gearsList[gear].gearShiftingAudioElement, 5, .3f, false, true, false);
        yield return Wait.Seconds(ShiftTime);
        changingGear = false;
        currentGear = Math.Clamp(gear, 0, Math.Max(gearsList.Count - 1, 0));
    }

    void Brake()
    {
        bool brakes = isBrakeActive(), coasts = MathF.Abs(motorInput) <= .05f && !changingGear, slows = motorInput < 0 && !reversing;
        foreach (var wheel in wheelsList)
            wheel.wheelCollider.BrakeTorque = settings.brake * (
                brakes ? wheel.steerable ? .1f : wheel.powered ? 15 : 0
                : coasts ? 1 / 25f
                : slows ? wheel.steerable ? MathF.Abs(motorInput) : wheel.powered ? MathF.Abs(motorInput) * .5f : 0 : 0);
    }

    /// <summary>Stiffens each axle, so that the car leans less.</summary>
    void HoldAgainstRoll()
    {
        HoldAxle(static wheel => wheel.steerable);
        HoldAxle(static wheel => wheel.powered);
    }

    void HoldAxle(Predicate<Wheels> isOn)
    {
        float difference = 0;
        foreach (var wheel in wheelsList)
            if (isOn(wheel)) difference += (wheel.wheelCollider.IsGrounded ? wheel.wheelCollider.Sunk / wheel.wheelCollider.Travel : 1) * (wheel.leftSide ? 1 : wheel.rightSide ? -1 : 0);
        foreach (var wheel in wheelsList)
            if (isOn(wheel) && wheel.wheelCollider.IsGrounded)
                mainRigidbody.AddForceAt(wheel.wheelCollider.Transform.Up * (settings.antiRoll * difference * (wheel.leftSide ? -1 : 1)), wheel.wheelCollider.Transform.Position);
    }

    void HelpTurning()
    {
        if (wheelsList.TrueForAll(static wheel => !wheel.powered || wheel.wheelCollider.IsGrounded)) mainRigidbody.AddLocalTorque(new(0, steerInput * 5000, 0));
    }

    void MeasureSpeed()
    {
        var velocity = mainRigidbody.Velocity;
        currentSpeed = velocity.Length() * Shown;
        float ahead = Vector3.Dot(velocity, mainRigidbody.Rotation.Forward);
        acceleration = (ahead - lastVelocity) / Time.PhysicsStep;
        lastVelocity = ahead;
        mainRigidbody.Drag = Math.Clamp(acceleration / 50, 0, 1);
    }

    void RunEngine()
    {
        settings.steerAngleLimit = Maths.Lerp(defSteerAngle, settings.highSpeedSteerAngle, currentSpeed / settings.highSpeedSteerAngleAtSpeed);
        currentRPM = Math.Clamp((MathF.Abs(currentRearRPM) * settings.gearShiftRate + settings.minRPM) / (currentGear + 1), settings.minRPM, settings.maxRPM);
        reversing = currentRearRPM < 20 && motorInput <= 0;
        if (otherCarParts.engineAudio is not { } sound || vehicleDestroyed) return;

        float push = reversing ? MathF.Abs(motorInput) : motorInput;
        sound.Volume = isTurnedOn ? float.Lerp(sound.Volume, Math.Clamp(push, .35f, .85f), Share(5)) : sound.Volume;
        sound.Pitch = float.Lerp(sound.Pitch, 1 + Math.Clamp((currentRPM - settings.minRPM / 1.5f) / (settings.minRPM + settings.maxRPM), 0, 1), Share(5));
    }

    void Drive()
    {
        float spin = MathF.Abs(currentRearRPM * .5f), torque = 0;
        if (reversing) torque = currentSpeed < settings.maxBackWardSpeed && spin < settings.rearEngineTorque + 500 && !usingGravityControl ? motorInput * settings.rearEngineTorque : 0;
        else if (currentSpeed <= vehicleControllerSettings.maxForwardSpeed && spin <= FastestWheel && !usingGravityControl)
            torque = (settings.useCurves && currentGear < gearsList.Count ? gearsList[currentGear].engineTorqueCurve.At(currentSpeed) : 1) * boostInput * settings.engineTorque * Math.Clamp(motorInput, 0, 1);
        foreach (var wheel in wheelsList)
            if (wheel.powered) wheel.wheelCollider.MotorTorque = torque;
    }

    void Park()
    {
        if (vehicleDestroyed ? !vehicleControllerSettings.autoBrakeIfVehicleDestroyed : driving || externalBrakeActive || autobrakeActive) return;

        foreach (var wheel in wheelsList) (wheel.wheelCollider.MotorTorque, wheel.wheelCollider.BrakeTorque) = (0, settings.brake / 10);
    }
}
