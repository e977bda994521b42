namespace Qorvel;

/// <summary>Turns keys, sticks and touches into one character's movement, view and actions.</summary>
public partial class playerInputManager : Behaviour;
