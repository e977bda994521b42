namespace HollowHunt;

/// <summary>Shows what stands on it from all sides, as long as somebody looks.</summary>
public class Turntable : Behaviour
{
    /// <summary>Degrees a second.</summary>
    const float Speed = 28;

    public Camera eye;
    public Light lamp;
    /// <summary>Behind its picture; null if that has none that comes and goes.</summary>
    public SceneObject mist;

    protected override void OnFrame()
    {
        lamp.Enabled = eye.Enabled;
        mist?.Active = Transform.Children.Count > 0;
        if (eye.Enabled) Transform.Rotation = Quaternion.About(Vector3.Up, Speed * Time.RealFrameTime) * Transform.Rotation;
    }
}
