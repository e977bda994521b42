namespace Qorvel;

/// <summary>Moves a character on ladders.</summary>
public class playerLadderSystem : Behaviour;
