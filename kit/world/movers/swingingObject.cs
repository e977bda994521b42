namespace Qorvel;

/// <summary>Base of what swings to and fro around the place where it was at first.</summary>
public abstract class swingingObject : Behaviour
{
    public bool movementEnabled = true;
    /// <summary>Radians a second.</summary>
    public float speed;
    /// <summary>Metres from one end to the other.</summary>
    public float moveAmount;
    public Vector3 direction = Vector3.UnitY;
    /// <summary>Seen from its parent; otherwise from itself.</summary>
    public bool useLocalPosition;

    Vector3 originalPosition;

    protected override void OnStart() => originalPosition = useLocalPosition ? Transform.LocalPosition : Transform.Position;

    protected void Swing()
    {
        if (!movementEnabled) return;

        var off = direction * (moveAmount / 2 * MathF.Cos(Time.Now * speed));
        if (useLocalPosition) Transform.LocalPosition = originalPosition + off;
        else MoveTo(originalPosition + Vector3.Transform(off, Transform.Rotation));
    }

    protected virtual void MoveTo(Vector3 place) => Transform.Position = place;

    public void enableMovement() => movementEnabled = true;
    public void disableMovement() => movementEnabled = false;
    public void setMovementEnabledState(bool state) => movementEnabled = state;
    public void changeMovementEnabledState() => movementEnabled = !movementEnabled;
}
