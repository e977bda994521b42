namespace Qorvel;

/// <summary>How the wheels show, squeal, smoke and leave marks.</summary>
public partial class carController
{
    /// <summary>Slip from which on a tyre leaves marks, to the side and ahead.</summary>
    const float SlidesSideways = .25f, SlidesAhead = .5f;

    [RunTime] public float currentSkidsVolume;

    void ShowWheels()
    {
        foreach (var wheel in wheelsList)
        {
            if (wheel.wheelMesh == null || wheel.wheelCollider is not { } felt) continue;

            wheel.rotationValue = (wheel.rotationValue + Time.FrameTime * felt.Revolutions * 6) % 360;
            felt.Pose(out var place, out _);
            float steer = wheel.steerable ? felt.SteerAngle + driftAngle / settings.steeringAssistanceDivider : 0;
            wheel.wheelMesh.Transform.SetPose(place, Quaternion.Normalize(felt.Transform.Rotation * Quaternion.Euler(wheel.rotationValue, steer, 0)));
            wheel.TakeAlong(settings.steerAngleLimit * steerInput);
        }
    }

    void TurnSteeringWheel()
    {
        if (otherCarParts.SteeringWheel is not { } hands) return;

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

            float tilt = Maths.Lerp(-1, 1, felt.Ground.Load / settings.steerWheelRotationPercentage) * (wheel.leftSide ? -1 : 1);
            if (MathF.Abs(tilt - wheel.lastWheelColliderRotationValue) <= .01f) continue;

            wheel.lastWheelColliderRotationValue = tilt;
            felt.Transform.LocalAngles = felt.Transform.LocalAngles with { Z = tilt };
        }
    }

    void Squeal()
    {
        var rear = wheelsList.FindLast(static wheel => wheel is { powered: true, rightSide: true })?.wheelCollider.Ground ?? default;
        var front = wheelsList.FindLast(static wheel => wheel is { steerable: true, rightSide: true })?.wheelCollider.Ground ?? default;
        float sideways = MathF.Abs(rear.SlipSideways), ahead = MathF.Abs(rear.SlipAhead), frontAhead = MathF.Abs(front.SlipAhead);
        bool slides = sideways > SlidesSideways || ahead > SlidesAhead || frontAhead > SlidesAhead;
        currentSkidsVolume = !anyOnGround ? currentSkidsVolume - 10 * Time.FrameTime
            : slides && mainRigidbody.Velocity.Length() > 1 ? sideways + (ahead + frontAhead) * .25f
            : currentSkidsVolume - Time.FrameTime;
        currentSkidsVolume = Math.Clamp(currentSkidsVolume, 0, 1);
        if (otherCarParts.skidAudio is { } sound) sound.Volume = currentSkidsVolume;
    }

    void LeaveMarks()
    {
        var velocity = mainRigidbody.Velocity;
        foreach (var wheel in wheelsList)
        {
            var ground = wheel.wheelCollider.Ground;
            (wheel.wheelSlipAmountSideways, wheel.wheelSlipAmountForward) = (MathF.Abs(ground.SlipSideways), MathF.Abs(ground.SlipAhead));
            bool slides = ground.Collider is not null && (wheel.wheelSlipAmountSideways > SlidesSideways || wheel.wheelSlipAmountForward > SlidesAhead);
            wheel.lastSkidmark = slides && velocity.Length() > 1 && skidMarksManager is { } marks
                ? marks.AddSkidMark(ground.Point + velocity * (2 * Time.FrameTime), ground.Normal, wheel.wheelSlipAmountForward / 2.5f + wheel.wheelSlipAmountSideways * .5f, wheel.lastSkidmark) : -1;
            Play(wheel.wheelParticleSystem, slides);
        }
    }

    static void Play(Particles particles, bool state)
    {
        if (particles == null || particles.IsPlaying == state) return;

        if (state) particles.Play();
        else particles.Stop();
    }
}
