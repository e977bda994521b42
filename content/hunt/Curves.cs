namespace HollowHunt;

/// <summary>Has whoever runs round a corner lean into it, instead of turning upright like a figure on a clock.</summary>
public class Curves : Behaviour
{
    /// <summary>Degrees by which a body leans into a curve at most.</summary>
    const float Most = 15;

    /// <summary>How soon a body gives way to the curve.</summary>
    const float Follows = 9;

    /// <summary>Degrees for each metre a second and radian a second; as many as gravity asks for would have it fall over.</summary>
    const float Leans = 1.3f;

    /// <summary>All bones are below it.</summary>
    public Transform body;

    float heading, lean;

    protected override void OnFrame()
    {
        var ahead = Transform.Forward;
        float now = MathF.Atan2(ahead.X, ahead.Z), turned = MathF.IEEERemainder(now - heading, MathF.Tau);
        heading = now;
        // its face is being shown
        if (Get<Body>() is not { IsKinematic: false } moving || Time.FrameTime == 0 || !Transform.IsSeenClosely()) return;

        float wanted = Math.Clamp(turned / Time.FrameTime * moving.Velocity.WithY(0).Length() * Leans, -Most, Most);
        lean = float.Lerp(lean, wanted, MathF.Min(1, Time.FrameTime * Follows));
        body.LocalRotation = Quaternion.About(Vector3.UnitZ, -lean);
    }
}
