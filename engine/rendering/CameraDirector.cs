namespace Engine;

/// <summary>Beside a camera: shows what the foremost virtual camera sees, and glides from one to the next. Without any, the camera is left alone.</summary>
public sealed class CameraDirector : Behaviour
{
    internal static readonly List<VirtualCamera> Offered = [];

    static readonly List<CameraDirector> directors = [];

    /// <summary>Seconds that a change takes; 0 for a cut.</summary>
    public float BlendTime = 2;

    CameraView from;
    float blended;

    public VirtualCamera Shown { get; private set; }

    protected override void OnEnable() => directors.Add(this);

    protected override void OnDisable()
    {
        directors.Remove(this);
        Shown = null;
    }

    /// <summary>After everything has moved, so that no camera lags behind what it follows.</summary>
    internal static void Advance()
    {
        foreach (var director in directors) director.Follow();
    }

    void Follow()
    {
        if (Get<Camera>() is not { } camera) return;

        // of two with the same priority the later one
        VirtualCamera foremost = null;
        foreach (var offered in Offered)
            if (foremost is null || offered.Priority >= foremost.Priority) foremost = offered;
        if (!ReferenceEquals(foremost, Shown))
        {
            (from, blended) = (new(Transform.Position, Transform.Rotation, camera.FieldOfView), Shown is null ? BlendTime : 0);
            Shown = foremost;
        }
        if (foremost is null) return;

        blended += Time.FrameTime;
        var view = foremost.View;
        if (blended < BlendTime) view = CameraView.Blend(from, view, Maths.SmoothStep(blended / BlendTime));
        Transform.SetPose(view.Position, view.Rotation);
        camera.FieldOfView = view.FieldOfView;
    }
}
