namespace Qorvel;

/// <summary>How far and how fast a door swings whose leaf somebody holds.</summary>
public class movableDoor : Behaviour
{
    /// <summary>Of the leaf towards where it shall be, in shares a second.</summary>
    public float rotationSpeed;
    /// <summary>In degrees: the widest on the positive side, and the least on the other, which counts down from 360.</summary>
    public Vector2 limitXAxis;
}
