namespace Qorvel;

/// <summary>Swings about where it hangs: by whoever jumps at it, and by whoever throws his weight about on it.</summary>
public class SwingingRope : Behaviour
{
    /// <summary>Metres; also those of a rope that nobody hangs on.</summary>
    public float length = 5;
    /// <summary>Degrees.</summary>
    public float most = 38;

    const float Gravity = 9.8f, Damping = .5f, Shortest = 1.5f;

    /// <summary>Where the end of a rope of one metre is away from where it would hang still, and how fast that changes.</summary>
    Vector2 aside, speed;
    Quaternion rest;

    protected override void OnStart() => rest = Transform.LocalRotation;

    /// <summary>Somebody so far below its upper end moves it.</summary>
    /// <param name="push">By which his speed changes, in metres a second.</param>
    public void Push(Vector3 push, float below) => speed += new Vector2(push.X, push.Z) / MathF.Max(below, Shortest);

    protected override void OnPhysicsStep()
    {
        if (aside == default && speed == default) return;

        speed -= aside * (Gravity / length * Time.FrameTime);
        speed *= 1 - Damping * Time.FrameTime;
        aside += speed * Time.FrameTime;
        float far = aside.Length(), widest = MathF.Sin(most * Maths.Radians);
        if (far > widest) (aside, speed) = (aside * (widest / far), speed * .6f);
        if (far < .002f && speed.Length() < .004f) aside = speed = default;

        Vector3 down = Vector3.Normalize(new(aside.X, -MathF.Sqrt(MathF.Max(0, 1 - aside.LengthSquared())), aside.Y));
        var parent = Transform.Parent?.Rotation ?? Quaternion.Identity;
        Transform.Rotation = Quaternion.Normalize(Quaternion.Between(-Vector3.UnitY, down) * parent * rest);
    }
}
