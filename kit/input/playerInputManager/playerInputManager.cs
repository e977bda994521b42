namespace Qorvel;

/// <summary>Turns keys, sticks and touches into one character's movement, view and actions.</summary>
public partial class playerInputManager : Behaviour
{
    public Vector2 getPlayerMovementAxis() => Vector2.Zero;
    public Vector2 getPlayerRawMovementAxis() => Vector2.Zero;
    public Vector2 getPlayerMovementAxisWithoutCheckingEnabled() => Vector2.Zero;
    public Vector2 getPlayerRawMovementAxisWithoutCheckingEnabled() => Vector2.Zero;
    public void overrideInputValues(Vector2 newInputValues, bool overrideInputState) { }
}
