namespace Engine;

/// <summary>A place to look from. The one with the highest priority is what a <see cref="CameraDirector"/> shows.</summary>
public sealed class VirtualCamera : Behaviour
{
    public int Priority = 10;
    public float FieldOfView = 60;

    /// <summary>Turned to this, if set.</summary>
    public Transform LookAt;

    public CameraNoise Noise = new();

    internal static readonly List<VirtualCamera> All = [];

    protected override void OnEnable() => All.Add(this);
    protected override void OnDisable() => All.Remove(this);
}

/// <summary>A hand that holds the camera: how far it shakes and how fast.</summary>
public sealed class CameraNoise
{
    public float Amplitude, Frequency = 1;
}

/// <summary>Beside a camera: shows what the foremost virtual camera sees, and glides from one to the next.</summary>
public sealed class CameraDirector : Behaviour
{
    /// <summary>Seconds that a change takes; 0 for a cut.</summary>
    public float BlendTime = 2;

    public VirtualCamera Shown { get; private set; }
}
