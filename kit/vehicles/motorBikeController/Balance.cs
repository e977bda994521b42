namespace Qorvel;

/// <summary>Stays upright and leans into bends, until a blow throws it over.</summary>
public partial class motorBikeController
{
    /// <summary>Metres from its long axis at which a bike's mass lies, about.</summary>
    const float Slimness = .25f;

    /// <summary>Seconds that it lies still before its rider has it up again.</summary>
    const float Patience = .8f;

    /// <summary>Radians a second squared with which it begins to fall.</summary>
    const float Tipping = 25;

    /// <summary>Metres a second from which on it leans fully.</summary>
    const float LeansFrom = 8;

    /// <summary>Kilometres an hour at which it falls without a rider.</summary>
    const float RollsAlone = 6;

    /// <summary>Its square is how hard it is held upright, in newton metres a radian.</summary>
    public float stabilitySpeed = 220;
    /// <summary>How early it feels that it is going to tip, in relation to that.</summary>
    public float stabilityForce = 36;
    /// <summary>Falls when it runs into something faster than <see cref="enginedVehicleController.collisionForceLimit"/>, until a rider picks it up.</summary>
    public bool canBeDropped;

    [RunTime] public bool dropped;
    /// <summary>The body leans by itself, and no foot holds it.</summary>
    [RunTime] public bool adjustChassisLean = true;

    float fellAt, fallsTo, heldTips;

    protected override void OnContactEnter(Contact contact)
    {
        // the ground may hit as hard as it likes
        var normal = contact.Normal;
        float blow = Vector3.Dot(contact.RelativeVelocity, normal);
        if (!canBeDropped || dropped || mainRigidbody == null || MathF.Abs(blow) < collisionForceLimit || Vector3.Dot(normal, currentNormal) > .7f) return;

        dropped = true;
        fellAt = Time.Now;
        fallsTo = Vector3.Dot(normal, Transform.Right) > 0 ? -1 : 1;
    }

    void HoldUpright()
    {
        // whoever has left it while it rolled kept it upright
        if (canBeDropped && !dropped && !driving && currentSpeed > RollsAlone && mainIKDrivingSystem?.isVehicleEmpty() != false)
        {
            dropped = true;
            fellAt = Time.Now;
            fallsTo = steerInput < 0 ? 1 : -1;
        }
        if (dropped)
        {
            // nobody keeps it on two wheels
            if (Vector3.Dot(mainRigidbody.Rotation.Up, currentNormal) > .7f)
                mainRigidbody.AddTorque(mainRigidbody.Rotation.Forward * (fallsTo * Tipping * Time.PhysicsStep), ForceMode.VelocityChange);
            if (!driving || currentSpeed > 5) fellAt = Time.Now;
            if (Time.Now < fellAt + Patience) return;

            dropped = false;
        }
        if (mainRigidbody.IsSleeping) return;

        var ahead = mainRigidbody.Rotation.Forward;
        float off = Vector3.SignedAngle(mainRigidbody.Rotation.Up, currentNormal.OnPlane(ahead), ahead) * Maths.Radians;
        float tips = Vector3.Dot(mainRigidbody.AngularVelocity, ahead);
        // as it will stand at the end of the step, or so stiff a spring would shake a light bike to pieces
        float stiffness = stabilitySpeed * stabilitySpeed * Time.PhysicsStep / (mainRigidbody.Mass * Slimness * Slimness);
        // whatever pushed it over in the last step, as the tyres do in a bend, will do so again
        float pushed = Math.Clamp(tips - heldTips, -3, 3);
        heldTips = (tips + pushed + stiffness * off) / (1 + stiffness * (stabilityForce / stabilitySpeed + Time.PhysicsStep)) - pushed;
        if (MathF.Abs(heldTips - tips) > .002f) mainRigidbody.AddTorque(ahead * (heldTips - tips), ForceMode.VelocityChange);
        else heldTips = tips;
    }

    /// <summary>Comes down on both wheels, if it doesn't fall too fast.</summary>
    void LevelInAir()
    {
        if (anyOnGround || !settings.preserveDirectionWhileInAir || currentSpeed <= 5 || Vector3.Dot(mainRigidbody.Velocity, currentNormal) <= -20) return;

        float off = Transform.ToLocalDirection(Vector3.Cross(currentNormal.Normalized, Transform.Up)).X;
        mainRigidbody.Rotation =
            Quaternion.Normalize(mainRigidbody.Rotation * Quaternion.Euler(-MathF.Asin(Math.Clamp(off, -1, 1)) * Maths.Degrees * Time.FrameTime, 0, 0));
    }

    void LeanIntoBend()
    {
        var spin = Transform.ToLocalDirection(mainRigidbody.AngularVelocity);
        // at a walk one only turns the bars
        float side = Math.Clamp(Vector3.Dot(mainRigidbody.Velocity, Transform.Forward) / LeansFrom, -1, 1);
        Vector2 most = settings.chassisLeanLimit;
        verticalLean = Math.Clamp(float.Lerp(verticalLean, spin.X * settings.chassisLean.Y, Share(5)), -most.Y, most.Y);
        horizontalLean = Math.Clamp(float.Lerp(horizontalLean, dropped ? 0 : -spin.Y * side * settings.chassisLean.X, Share(3)), -most.X, most.X);
        if (adjustChassisLean && otherCarParts.chassis?.Transform is { } chassis) chassis.LocalRotation = Quaternion.Euler(verticalLean, 0, horizontalLean);
    }

    /// <summary>The wheels lean with the body.</summary>
    void ShowWheels()
    {
        var lean = otherCarParts.chassis?.Transform is { } chassis ? chassis.LocalRotation : Quaternion.Identity;
        foreach (var wheel in wheelsList)
        {
            if (wheel.wheelMesh == null || wheel.wheelCollider is not { } felt) continue;

            wheel.Roll();
            felt.Pose(out var place, out _);
            var middle = Transform.ToWorldPoint(Vector3.Transform(Transform.ToLocalPoint(place), lean));
            var upright = Transform.Rotation * lean;
            wheel.wheelMesh.Transform.SetPose(middle, Quaternion.Normalize(upright * Quaternion.Euler(wheel.rotationValue, felt.SteerAngle, 0)));
            wheel.TakeAlong(felt.SteerAngle);
        }
        if (otherCarParts.steeringHandlebar is { } bar && frontWheel is not null)
            bar.LocalRotation = Quaternion.Euler(0, frontWheel.wheelCollider.SteerAngle, 0);
    }
}
