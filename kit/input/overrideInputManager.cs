namespace Qorvel;

/// <summary>The input of a thing that a player can control.</summary>
public class overrideInputManager : Behaviour;
