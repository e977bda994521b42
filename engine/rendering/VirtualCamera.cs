namespace Engine;

/// <summary>A place to look from. The one with the highest priority is what a <see cref="CameraDirector"/> shows.</summary>
public sealed class VirtualCamera : Behaviour
{
    public int Priority = 10;
    public float FieldOfView = 60;

    /// <summary>Turned to this, if set.</summary>
    public Transform LookAt;

    public CameraNoise Noise = new();

    protected override void OnEnable() => CameraDirector.Offered.Add(this);
    protected override void OnDisable() => CameraDirector.Offered.Remove(this);

    internal CameraView View
    {
        get
        {
            var rotation = LookAt != null ? Quaternion.Look(LookAt.Position - Transform.Position, Vector3.UnitY) : Transform.Rotation;
            return Noise.Shake(new(Transform.Position, rotation, FieldOfView));
        }
    }
}

/// <summary>Where a camera stands, how it is turned and how wide it sees.</summary>
record struct CameraView(Vector3 Position, Quaternion Rotation, float FieldOfView)
{
    public static CameraView Blend(in CameraView a, in CameraView b, float share) =>
        new(Vector3.Lerp(a.Position, b.Position, share), Quaternion.Slerp(a.Rotation, b.Rotation, share), Maths.Lerp(a.FieldOfView, b.FieldOfView, share));
}

/// <summary>A hand that holds the camera: how far it shakes and how fast.</summary>
public sealed class CameraNoise
{
    const float Metres = .03f, Degrees = 1;

    /// <summary>0 is still, 1 a calm hand.</summary>
    public float Amplitude;
    public float Frequency = 1;

    float time;

    internal CameraView Shake(CameraView view)
    {
        if (Amplitude <= 0) return view;

        time += Time.FrameTime * Frequency;
        Vector3 by = new(Wave(0), Wave(1), Wave(2)), turn = new(Wave(3), Wave(4), Wave(5));
        return view with
        {
            Position = view.Position + view.Rotation * by * (Amplitude * Metres),
            Rotation = view.Rotation * Quaternion.Euler(turn * (Amplitude * Degrees)),
        };
    }

    /// <summary>From -1 to 1, never quite the same again; each number has a way of its own.</summary>
    float Wave(int number)
    {
        float t = time * 2.3f + number * 17.1f;
        return (MathF.Sin(t) + MathF.Sin(t * 2.17f + number) * .6f + MathF.Sin(t * 4.71f - number) * .3f) / 1.9f;
    }
}
