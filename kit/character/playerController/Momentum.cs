namespace Qorvel;

/// <summary>The speed that others gave the character: it goes on with it in the air, and on the ground until its feet have braked it.</summary>
/// <remarks>
/// Its own movements cover their way exactly, so that feet don't slide; this comes on top. Whoever wants to move somebody
/// calls <see cref="externalForce"/>; what simply hits the body is felt as well.
/// </remarks>
public partial class playerController
{
    /// <summary>Metres a second by which a body on its feet is pushed without giving way.</summary>
    const float Firmness = 2;
    /// <summary>Metres a second squared by which feet brake; those that run along brake less.</summary>
    const float Grip = 14, GripRunning = 4, FastestBraking = 46;

    /// <summary>Metres a second, beside what its own movement covers and what it stands on.</summary>
    [RunTime] public Vector3 momentum;

    /// <summary>What the body was told since the last physics step; null where others tell it.</summary>
    Vector3? wantedVelocity;
    /// <summary>The speed of its own movement on the ground, and with its momentum.</summary>
    Vector3 ownSpeed, went;

    /// <summary>Faster, something is moved at once to somewhere else.</summary>
    const float FastestCarrier = 40;

    /// <summary>What the character hung on in the last frame, where, and how fast that was.</summary>
    Transform carrier;
    Vector3 placeOnCarrier, placeBefore, carrierSpeed;

    /// <summary>Added once to the speed, in metres a second.</summary>
    public void externalForce(Vector3 newValue) => pushOnce = newValue;

    public void addExternalForce(Vector3 forceDirection)
    {
        if (mainRigidbody is null) return;

        mainRigidbody.AddForce(forceDirection * mainRigidbody.Mass, ForceMode.Impulse);
        // on the ground it is felt in the feet
        if (!playerOnGround) momentum += forceDirection.OnPlane(playerTransform.Up);
    }

    /// <summary>What moved the body goes on; what only stopped it is over.</summary>
    void FeelPushes()
    {
        if (wantedVelocity is not { } wanted) return;

        wantedVelocity = null;
        if (jump && !playerOnGround) StayAsLow(wanted);
        // what throws somebody from a platform gives him his whole speed
        if (!playerOnGround || actionActive || lastJumpActivatedExternally) return;

        var push = mainRigidbody.Velocity - wanted;
        float strength = push.Length(), moved = strength < Firmness ? 0 : Vector3.Dot(mainRigidbody.Velocity - surfaceVelocity, push) / strength;
        if (moved > Firmness) TakePush(push * MathF.Min(1, moved / strength));
    }

    /// <summary>An edge that is met in a jump only stops: it doesn't turn the run into a higher jump.</summary>
    void StayAsLow(Vector3 wanted)
    {
        var push = mainRigidbody.Velocity - wanted;
        float lift = Vector3.Dot(push, playerTransformUp);
        if (lift <= 0 || getVerticalSpeed() <= 0 || CarriedByOthers || actionActive || lastJumpActivatedExternally) return;

        bool stops = Vector3.Dot(push.OnPlane(playerTransformUp), wanted) < 0 && Vector3.Dot(mainRigidbody.Velocity, push) < Firmness * push.Length();
        if (stops) mainRigidbody.Velocity -= playerTransformUp * lift;
    }

    /// <summary>A strong push upwards lifts the character off its feet.</summary>
    void TakePush(Vector3 push)
    {
        momentum += push.OnPlane(playerTransformUp);
        if (playerOnGround && Rises()) playerOnGround = false;
    }

    void BrakeMomentum()
    {
        if (momentum == Vector3.Zero) return;

        float speed = momentum.Length();
        // what is left of it would soon be too small to reckon with
        if (speed < 1e-4f)
        {
            momentum = Vector3.Zero;
            return;
        }
        bool runsAlong = Vector3.Dot(currentMoveInput, momentum) > speed / 2;
        if (playerOnGround) momentum *= MathF.Max(0, 1 - (runsAlong ? GripRunning : Grip) * currentFixedUpdateDeltaTime / speed);
        // a wall has stopped it, or the character steers against it
        else momentum *= Math.Clamp(Vector3.Dot(mainRigidbody.Velocity, momentum) / (speed * speed), 0, 1);
    }

    /// <summary>Whoever starts running takes over what carries him, instead of becoming faster by it.</summary>
    Vector3 WithMomentum(Vector3 speed)
    {
        float carried = momentum.Length();
        if (carried > 0)
        {
            float caughtUp = Vector3.Dot(speed - ownSpeed, momentum) / carried;
            momentum *= 1 - Math.Clamp(caughtUp / carried, 0, 1);
        }
        ownSpeed = speed;
        if (fullBodyAwarenessActive && !actionActive) BrakeOwnRun(speed + momentum);
        return went = speed + momentum;
    }

    /// <summary>Whoever leaves what he hung on goes on as fast as it carried him.</summary>
    void FollowCarrier()
    {
        var parent = playerTransform.Parent;
        if (parent == null && carrier == null) return;
        // what turns him to another ground doesn't carry him, and vehicles have their own way of letting somebody out
        if (characterRotatingToSurface || driving)
        {
            carrier = null;
            ForgetMomentum();
            return;
        }

        if (parent != carrier)
        {
            if (carrier != null && carrier.SceneObject != playerManagersParentGameObject) LeaveCarrier();
            (carrier, carrierSpeed) = (parent, Vector3.Zero);
        }
        else if (Time.FrameTime > 0 && parent != null)
            carrierSpeed = ((parent.ToWorldPoint(placeOnCarrier) - placeBefore) / Time.FrameTime).ClampLength(FastestCarrier);
        placeBefore = playerTransform.Position;
        placeOnCarrier = parent?.ToLocalPoint(placeBefore) ?? default;
    }

    void LeaveCarrier()
    {
        momentum += carrierSpeed.OnPlane(playerTransform.Up);
        if (!playerOnGround) mainRigidbody.Velocity += carrierSpeed;
    }

    /// <summary>Who looks out of his head runs back without turning round: nor do his legs stop him at once.</summary>
    void BrakeOwnRun(Vector3 goes)
    {
        float pace = went.Length();
        if (pace < 1) return;

        float tooMuch = Vector3.Dot(went - goes, went) / pace - FastestBraking * Time.FrameTime;
        if (tooMuch > 0) momentum += went * (tooMuch / pace);
    }

    void ForgetMomentum()
    {
        momentum = ownSpeed = went = Vector3.Zero;
        wantedVelocity = null;
    }
}
