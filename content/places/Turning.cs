namespace HollowHunt;

/// <summary>Turns its object for ever, in degrees a second about the object's own axes.</summary>
public sealed class Turning : Behaviour
{
    public Vector3 Speed;

    protected override void OnFrame() => Transform.Turn(Speed * Time.FrameTime);
}
