/*
 * Turns the driver's input into steering angles, motor torque and brake torque on the wheel
 * colliders. Steer runs from vehicleUpdate and leaves steerInput and currentRearRPM for the
 * physics step. There MeasureSpeed must come before RunEngine, and RunEngine before Drive, since
 * they hand on currentSpeed and reversing; Brake runs ahead of them and works with what the step
 * before left. Park comes last, because it overwrites the torques of a car that nobody drives.
 */
namespace Qorvel;

/// <summary>Steering, gears, the motor and the brakes.</summary>
public partial class carController
{
    /// <summary>Metres between the axles, about.</summary>
    const float Wheelbase = 2.6f;

    /// <summary>Revolutions at which a powered wheel gets no more torque.</summary>
    const float FastestWheel = 3000;

    /// <summary>Revolutions of all powered wheels together.</summary>
    [RunTime] public float currentRearRPM;
    /// <summary>Somebody wants it to stop altogether.</summary>
    [RunTime] public bool externalBrakeActive;
    [RunTime] public float driftAngle, acceleration;

    float lastVelocity;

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

    void Brake()
    {
        // round a planet there is nothing else that keeps it from getting faster and faster
        bool tooFast = currentSpeed > vehicleControllerSettings.maxForwardSpeed && mainVehicleGravityControl is { circumnavigableSurfaceFound: true };
        // It coasts when too fast, or without input outside a gear change. Backward input brakes
        // only until RunEngine finds the car reversing.
        bool brakes = isBrakeActive() || externalBrakeActive, coasts = tooFast || MathF.Abs(motorInput) <= .05f && !changingGear,
            slows = motorInput < 0 && !reversing;
        // a driver who slides with the hand brake still steers, and an empty car just has to stop
        float steered = externalBrakeActive || autobrakeActive ? 1.5f : .1f;
        // The first case that holds wins, and a wheel that both steers and drives counts as
        // steering. With brake at 4000, the hand brake gives steerable wheels 400 and powered ones
        // 60000; rolling without input gives each wheel 160; an input of -.5 gives 2000 and 1000.
        foreach (var wheel in wheelsList)
            wheel.wheelCollider.BrakeTorque = settings.brake * (
                brakes ? wheel.steerable ? steered : wheel.powered ? 15 : 0
                // who stops on a slope stays there
                : coasts ? currentSpeed < Resting * Shown ? 1 : 1 / 25f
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
        // Left shares count plus, right ones minus, and a wheel in the air counts as 1. Left .6
        // and right .4 make .2, so with antiRoll at 10000 the left wheel gets -2000 along its own
        // up axis and the right one 2000.
        float difference = 0;
        foreach (var wheel in wheelsList)
            if (isOn(wheel))
                difference += (wheel.wheelCollider.IsGrounded ? wheel.wheelCollider.Sunk / wheel.wheelCollider.Travel : 1)
                    * (wheel.leftSide ? 1 : wheel.rightSide ? -1 : 0);
        foreach (var wheel in wheelsList)
            if (isOn(wheel) && wheel.wheelCollider.IsGrounded)
                mainRigidbody.AddForceAt(wheel.wheelCollider.Transform.Up * (settings.antiRoll * difference * (wheel.leftSide ? -1 : 1)),
                    wheel.wheelCollider.Transform.Position);
    }

    void HelpTurning()
    {
        if (wheelsList.TrueForAll(static wheel => !wheel.powered || wheel.wheelCollider.IsGrounded))
            HelpTurning(steerInput * settings.steerAngleLimit, Wheelbase);
    }

    void MeasureSpeed()
    {
        var velocity = mainRigidbody.Velocity;
        currentSpeed = velocity.Length() * Shown;
        float ahead = Vector3.Dot(velocity, mainRigidbody.Rotation.Forward);
        acceleration = (ahead - lastVelocity) / Time.PhysicsStep;
        lastVelocity = ahead;
        // Going from 10 to 10.2 metres a second in .02 seconds is an acceleration of 10, hence a
        // drag of .2. Slowing down is negative and clamps to 0.
        if (!isInWater) mainRigidbody.Drag = Math.Clamp(acceleration / 50, 0, 1);
    }

    void RunEngine()
    {
        settings.steerAngleLimit = Maths.Lerp(defSteerAngle, settings.highSpeedSteerAngle, currentSpeed / settings.highSpeedSteerAngleAtSpeed);
        // Two powered wheels at 300 make 600, and by default 600 * 10 + 1000 is 7000: held to 6000
        // in gear 0, and 3500 in gear 1.
        currentRPM = Math.Clamp((MathF.Abs(currentRearRPM) * settings.gearShiftRate + settings.minRPM) / (currentGear + 1), settings.minRPM, settings.maxRPM);
        reversing = currentRearRPM < 20 && motorInput <= 0;
        Hum(reversing ? MathF.Abs(motorInput) : motorInput, settings.minRPM, settings.maxRPM);
    }

    void Drive()
    {
        // Past a limit the torque stays 0 and is still written below, or the wheels would keep
        // pulling with their last value.
        float spin = MathF.Abs(currentRearRPM * .5f), torque = 0;
        if (reversing)
            torque = currentSpeed < settings.maxBackWardSpeed && spin < settings.rearEngineTorque + 500 && !usingGravityControl
                ? motorInput * settings.rearEngineTorque : 0;
        else if (currentSpeed <= vehicleControllerSettings.maxForwardSpeed && spin <= FastestWheel && !usingGravityControl)
            torque = TorqueByGear(settings.useCurves) * boostInput * settings.engineTorque * Math.Clamp(motorInput, 0, 1);
        foreach (var wheel in wheelsList)
            if (wheel.powered) wheel.wheelCollider.MotorTorque = torque;
    }

    void Park()
    {
        // A wreck is held only if autoBrakeIfVehicleDestroyed is set; otherwise a driver or
        // another brake keeps this from overwriting what Drive and Brake have set.
        if (vehicleDestroyed ? !vehicleControllerSettings.autoBrakeIfVehicleDestroyed : driving || externalBrakeActive || autobrakeActive) return;

        // once it stands, no slope is too steep
        float holds = currentSpeed < Resting * Shown ? settings.brake : settings.brake / 10;
        foreach (var wheel in wheelsList) (wheel.wheelCollider.MotorTorque, wheel.wheelCollider.BrakeTorque) = (0, holds);
    }
}
