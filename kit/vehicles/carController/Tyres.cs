/*
 * Carries the state of the wheel colliders over to what is seen and heard. TiltWheels comes first
 * in the physics step and moves driftAngle towards the sideways slip of a right powered wheel.
 * ShowWheels, after the frame, and TurnSteeringWheel, in vehicleUpdate, work a share of that angle
 * into what they show, while Squeal passes the slips on to its overload.
 */
namespace Qorvel;

/// <summary>How the wheels show, tilt and squeal.</summary>
public partial class carController
{
    void ShowWheels()
    {
        foreach (var wheel in wheelsList)
        {
            if (wheel.wheelMesh == null || wheel.wheelCollider is not { } felt) continue;

            wheel.Roll();
            felt.Pose(out var place, out _);
            float steer = wheel.steerable ? felt.SteerAngle + driftAngle / settings.steeringAssistanceDivider : 0;
            wheel.wheelMesh.Transform.SetPose(place, Quaternion.Normalize(felt.Transform.Rotation * Quaternion.Euler(wheel.rotationValue, steer, 0)));
            wheel.TakeAlong(wheel.steerable ? settings.steerAngleLimit * steerInput : 0);
        }
    }

    void TurnSteeringWheel()
    {
        if (otherCarParts.SteeringWheel is not { } hands) return;

        // It turns against the steering: at 20 degrees, with a drift of 10 and a divider of 5, it
        // stands at -16.
        float turn = 2 * driftAngle / settings.steeringAssistanceDivider - settings.steerAngleLimit * steerInput;
        if (MathF.Abs(turn) > .01f) hands.LocalAngles = hands.LocalAngles with { Z = turn };
    }

    /// <summary>A loaded wheel leans a little.</summary>
    void TiltWheels()
    {
        foreach (var wheel in wheelsList)
        {
            var felt = wheel.wheelCollider;
            felt.GroundLayers = settings.layer;
            if (wheel is { powered: true, rightSide: true })
                driftAngle = float.Lerp(driftAngle, Math.Clamp(felt.Ground.SlipSideways, settings.driftAngleLimit.X, settings.driftAngleLimit.Y), Share(2));

            // A load of half steerWheelRotationPercentage gives 0, the whole of it 1, or -1 on the
            // left side.
            float tilt = Maths.Lerp(-1, 1, felt.Ground.Load / settings.steerWheelRotationPercentage) * (wheel.leftSide ? -1 : 1);
            if (MathF.Abs(tilt - wheel.lastWheelColliderRotationValue) <= .01f) continue;

            wheel.lastWheelColliderRotationValue = tilt;
            felt.Transform.LocalAngles = felt.Transform.LocalAngles with { Z = tilt };
        }
    }

    void Squeal()
    {
        // Without such a wheel the default ground stands in, with no slip.
        var rear = wheelsList.FindLast(static wheel => wheel is { powered: true, rightSide: true })?.wheelCollider.Ground ?? default;
        var front = wheelsList.FindLast(static wheel => wheel is { steerable: true, rightSide: true })?.wheelCollider.Ground ?? default;
        Squeal(rear.SlipSideways, rear.SlipAhead, front.SlipAhead);
    }
}
