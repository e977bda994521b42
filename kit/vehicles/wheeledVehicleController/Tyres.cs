namespace Qorvel;

/// <summary>Tyres that squeal, smoke and leave marks.</summary>
public abstract partial class wheeledVehicleController
{
    /// <summary>Slip from which on a tyre leaves marks, to the side and ahead.</summary>
    const float SlidesSideways = .25f, SlidesAhead = .5f;

    /// <summary>Metres a second squared to the side that tyres hold.</summary>
    const float Holds = 8.5f;

    /// <summary>Newton metres for each kilogram.</summary>
    const float TurningHelp = 4;

    [RunTime] public float currentSkidsVolume;

    /// <summary>Into a bend, and out of a spin that nobody has asked for with the hand brake.</summary>
    /// <param name="steers">Degrees that the front wheels are turned.</param>
    protected void HelpTurning(float steers, float wheelbase)
    {
        var turn = mainRigidbody.Rotation;
        float ahead = Vector3.Dot(mainRigidbody.Velocity, turn.Forward), spin = Vector3.Dot(mainRigidbody.AngularVelocity, turn.Up);
        // as fast as the wheels would have it, and no faster than tyres can hold
        float most = Holds / MathF.Max(MathF.Abs(ahead), 1), wanted = Math.Clamp(ahead * MathF.Tan(steers * Maths.Radians) / wheelbase, -most, most);
        float help = Math.Clamp((wanted - spin) * 4, -1, 1);
        if (MathF.Abs(help) > .01f && (!isBrakeActive() || help * spin > 0)) mainRigidbody.AddLocalTorque(new(0, help * TurningHelp * mainRigidbody.Mass, 0));
    }

    protected void Squeal(float sideways, float ahead, float otherAhead)
    {
        sideways = MathF.Abs(sideways);
        (ahead, otherAhead) = (MathF.Abs(ahead), MathF.Abs(otherAhead));
        bool slides = sideways > SlidesSideways || ahead > SlidesAhead || otherAhead > SlidesAhead;
        currentSkidsVolume = !anyOnGround ? currentSkidsVolume - 10 * Time.FrameTime
            : slides && mainRigidbody.Velocity.Length() > 1 ? sideways + (ahead + otherAhead) * .25f
            : currentSkidsVolume - Time.FrameTime;
        currentSkidsVolume = Math.Clamp(currentSkidsVolume, 0, 1);
        if (otherCarParts.skidAudio is { } sound) sound.Volume = currentSkidsVolume;
    }

    protected void LeaveMarks()
    {
        var velocity = mainRigidbody.Velocity;
        for (int i = 0; i < AllWheels.Count; i++)
        {
            var wheel = AllWheels[i];
            var ground = wheel.wheelCollider.Ground;
            (wheel.wheelSlipAmountSideways, wheel.wheelSlipAmountForward) = (MathF.Abs(ground.SlipSideways), MathF.Abs(ground.SlipAhead));
            bool slides = ground.Collider is not null && (wheel.wheelSlipAmountSideways > SlidesSideways || wheel.wheelSlipAmountForward > SlidesAhead);
            wheel.lastSkidmark = slides && velocity.Length() > 1 && skidMarksManager is { } marks
                ? marks.AddSkidMark(ground.Point + velocity * (2 * Time.FrameTime), ground.Normal,
                    wheel.wheelSlipAmountForward / 2.5f + wheel.wheelSlipAmountSideways * .5f, wheel.lastSkidmark) : -1;
            Play(wheel.wheelParticleSystem, slides);
        }
    }

    /// <summary>A wheel, and what is seen of it.</summary>
    public class RoadWheel
    {
        public string Name = "";
        public Wheel wheelCollider;
        public SceneObject wheelMesh, mudGuard, suspension;
        public Particles wheelParticleSystem;

        // from the wheel's mesh to the parts that go up and down with it
        Vector3 mudGuardOffset, suspensionOffset, mudGuardOriginalLocalEuler;

        /// <summary>Degrees.</summary>
        [RunTime] public float rotationValue;
        [RunTime] public float wheelSlipAmountSideways, wheelSlipAmountForward;
        [RunTime] public int lastSkidmark = -1;

        internal void Prepare()
        {
            if (wheelMesh == null) return;

            var middle = wheelMesh.Transform.LocalPosition;
            if (mudGuard != null) (mudGuardOffset, mudGuardOriginalLocalEuler) = (mudGuard.Transform.LocalPosition - middle, mudGuard.Transform.LocalAngles);
            if (suspension != null) suspensionOffset = suspension.Transform.LocalPosition - middle;
        }

        internal void Roll() => rotationValue = (rotationValue + Time.FrameTime * wheelCollider.Revolutions * 6) % 360;

        internal void TakeAlong(float steer)
        {
            var middle = wheelMesh.Transform.LocalPosition;
            if (mudGuard != null)
            {
                mudGuard.Transform.LocalPosition = middle + mudGuardOffset;
                mudGuard.Transform.LocalAngles = mudGuardOriginalLocalEuler + new Vector3(0, steer, 0);
            }
            if (suspension != null) suspension.Transform.LocalPosition = middle + suspensionOffset;
        }
    }
}
