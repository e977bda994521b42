namespace Mirthwell;

/// <summary>Spins about its own Z axis.</summary>
public class Rotate : Behaviour
{
    /// <summary>Degrees a second.</summary>
    public float spinSpeed = 500;

    protected override void OnFrame() => Transform.Turn(new Vector3(0, 0, spinSpeed * Time.FrameTime));
}
