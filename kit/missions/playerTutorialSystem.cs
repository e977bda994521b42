namespace Qorvel;

/// <summary>Shows a player how things are done.</summary>
public class playerTutorialSystem : Behaviour;
