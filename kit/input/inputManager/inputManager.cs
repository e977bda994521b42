namespace Qorvel;

/// <summary>The scene's table of actions, with the key, button and touch button of each.</summary>
public partial class inputManager : Behaviour;
