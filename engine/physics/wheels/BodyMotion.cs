using Jitter2.LinearMath;

namespace Engine;

/// <summary>How a body is going to move in the coming step, while several push it and want to agree.</summary>
struct BodyMotion
{
    public Vector3 Velocity, Spin;
    readonly Vector3 center, lightness;
    readonly JSymmetricMatrix easeOfTurning;

    public BodyMotion(Body body, Vector3 velocity, Vector3 spin)
    {
        Velocity = velocity;
        Spin = spin;
        center = body.Real.Position;
        if (body.IsKinematic) return;

        (lightness, easeOfTurning) = (body.Real.Data.InverseMassVector, body.Real.Data.InverseInertiaWorld);
    }

    public readonly Vector3 At(Vector3 point) => Velocity + Vector3.Cross(Spin, point - center);

    public readonly Push Towards(Vector3 direction, Vector3 point)
    {
        var arm = Vector3.Cross(point - center, direction);
        Vector3 turn = JVector.Transform(arm, easeOfTurning);
        // what can't be pushed is as good as infinitely heavy, but nothing may be divided by 0
        return new(direction, arm, direction * lightness, turn, MathF.Max(Vector3.Dot(direction * direction, lightness) + Vector3.Dot(arm, turn), 1e-9f));
    }

    /// <summary>How fast the point goes that way.</summary>
    public readonly float Speed(in Push push) => Vector3.Dot(Velocity, push.Direction) + Vector3.Dot(Spin, push.Arm);

    /// <summary>Brings what has been pushed that way up to so much, in newton seconds.</summary>
    public void Take(ref Push push, float impulse)
    {
        float more = impulse - push.Impulse;
        push.Impulse = impulse;
        Velocity += push.Move * more;
        Spin += push.Turn * more;
    }
}

/// <summary>A push at a point, what an impulse of 1 changes, and how much it is by now.</summary>
record struct Push(Vector3 Direction, Vector3 Arm, Vector3 Move, Vector3 Turn, float Ease)
{
    public float Impulse;
}
